/*
 * Keeps the client's picture of ranked play, held in vsAction, in step with the server. A load
 * answer fills the season, the record, the timers and the first page of the user ranking; further
 * pages arrive through the ranker request and replace the page shown. When a week ends, the server
 * sends an event unasked, which moves vsAction to the new season and hands the old week's figures
 * to the caller. Entering and leaving the queue only yield a result, while tickets and match
 * records go through readers that take vsAction as their target.
 */
using Versus;

namespace Net;

/// <summary>Ranked games: the week, its rankings and the queue.</summary>
partial class GProtocol
{
    public sealed class R_PVPACTION_LOAD : Request<A_PVPACTION_LOAD>;

    public sealed class A_PVPACTION_LOAD : Answer
    {
        public int season,
            rankPoint,
            win,
            lose,
            draw,
            streak,
            maxStreak;
        public int rank,
            streakRank,
            prevRank,
            prevStreakRank;
        /// <summary>
        /// Lengths of time in seconds, each of which feeds a timer in vsAction: the season, the
        /// ticket refill and the penalty for bad behaviour.
        /// </summary>
        public int seasonSec,
            refillSec,
            penaltySec;

        /// <summary>Above 0 while the user waits for an opponent.</summary>
        public int inQueue;
        /// <summary>
        /// Page 1 of the ranking by user, which spares a separate ranker request after loading.
        /// </summary>
        public List<RankerRow> rankers = [];

        public override void Fields(Wire w)
        {
            // Sixteen values would fit an int-only layout, so nothing but this order tells them
            // apart; a new field has to go where the server puts it.
            w.Int(ref season).Int(ref rankPoint).Int(ref win).Int(ref lose).Int(ref draw).Int(ref streak).Int(ref maxStreak);
            w.Int(ref rank).Int(ref streakRank).Int(ref prevRank).Int(ref prevStreakRank);
            w.Int(ref seasonSec).Int(ref refillSec).Int(ref penaltySec).Int(ref inQueue).List(ref rankers);
        }
    }

    public static Result OnSend_R_PVPACTION_LOAD() => Send(new R_PVPACTION_LOAD());

    /// <param name="isAcitveWaitingUI">The user is still in the queue.</param>
    public static Result OnRecv_A_PVPACTION_LOAD(PacketReader reader, out bool isAcitveWaitingUI)
    {
        var result = Recv(reader, out A_PVPACTION_LOAD a);
        // Needs a value before the early return because it is an out parameter. A count of 0 gives
        // false, 1 or more gives true.
        isAcitveWaitingUI = a.inQueue > 0;
        if (result.isFailed)
            return result;
        // Ranked play is switched on before the first use of vsAction below; keep it ahead of the
        // setters.
        vsMgr.SetAction(true);
        var info = vsAction.actionInfo;
        info.SetSeason(a.season);
        info.SetSeasonTimer(a.seasonSec);
        info.SetRankPoint(a.rankPoint);
        info.SetRank(a.rank, a.streakRank);
        info.SetPrevRank(a.prevRank, a.prevStreakRank);
        info.SetStreakWinCount(a.streak, a.maxStreak);
        info.SetMatchResult(a.win, a.lose, a.draw);
        vsAction.ticketInfo.SetRefillTime(a.refillSec, isChecking: true);
        vsAction.badBehaviour.SetTimer(a.penaltySec);
        // The answer has no rows for the winning streaks, so only their page number goes back to
        // 1. Their rows come with a later A_PVPACTION_RANKER.
        vsAction.ranks.SetPageNo(RankType.StreakWin, 1);
        SetRankers(RankType.User, 1, a.rankers);
        return result;
    }

    static void SetRankers(RankType type, int pageNo, List<RankerRow> rows)
    {
        // Clears the list of this type before adding, so a page replaces the one before it instead
        // of growing the list. An empty page therefore leaves an empty list.
        vsAction.ranks.SetPageNo(type, pageNo);
        vsAction.ranks.ClearRank(type);
        rows.ForEach(row => vsAction.ranks.AddRank(type, row.ToRank()));
    }

    public sealed class R_PVPACTION_RANKER : SafeRequest<A_PVPACTION_RANKER>
    {
        public RankType rankType;
        public int pageNo;

        public override void Fields(Wire w) => w.Byte(ref rankType).Int(ref pageNo);
    }

    public sealed class A_PVPACTION_RANKER : Answer
    {
        /// <summary>
        /// The answer repeats the type and the page, so the handler files the rows by what arrived
        /// and needs no memory of what was asked.
        /// </summary>
        public RankType rankType;
        public int total,
            pageNo;
        public List<RankerRow> rankers = [];

        public override void Fields(Wire w) => w.Byte(ref rankType).Int(ref total).Int(ref pageNo).List(ref rankers);
    }

    public static Result OnSend_R_PVPACTION_RANKER(RankType rankType, int pageNo) =>
        Send(new R_PVPACTION_RANKER { rankType = rankType, pageNo = pageNo });

    public static Result OnRecv_A_PVPACTION_RANKER(PacketReader reader)
    {
        var result = Recv(reader, out A_PVPACTION_RANKER a);
        // On failure the page already on show stays as it is.
        if (result.isOK)
            SetRankers(a.rankType, a.pageNo, a.rankers);
        return result;
    }

    public sealed class E_PVPACTION_END : Event
    {
        public int endSeasonNo,
            newSeasonNo,
            prevScore,
            rankPoint,
            prevRank,
            prevStreakRank;
        public int prevWin,
            prevLose,
            prevDraw,
            prevMaxWinning;
        public List<ItemRow> items = [];

        public override void Fields(Wire w)
        {
            // Takes up the int that lies between prevMaxWinning and the items. Without it the list
            // would be read from the wrong place.
            int unused = 0;
            w.Int(ref endSeasonNo).Int(ref newSeasonNo).Int(ref prevScore).Int(ref rankPoint).Int(ref prevRank).Int(ref prevStreakRank);
            w.Int(ref prevWin).Int(ref prevLose).Int(ref prevDraw).Int(ref prevMaxWinning).Int(ref unused).List(ref items);
        }
    }

    /// <param name="week">The figures of the week that has ended.</param>
    public static Result OnRecv_E_PVPACTION_END(PacketReader reader, out DObject week)
    {
        var result = Recv(reader, out E_PVPACTION_END e);
        // These values are applied whatever the result says. The event carries two season numbers:
        // the new one goes to actionInfo, the ended one only into week.
        vsAction.actionInfo.SetSeason(e.newSeasonNo);
        vsAction.actionInfo.SetRankPoint(e.rankPoint);
        vsAction.actionInfo.SetPrevRank(e.prevRank, e.prevStreakRank);
        // The keys are plain strings that the reader of week has to spell the same way. The old
        // ranks are not among them; they went to SetPrevRank above.
        week = new()
        {
            ["EndSeasonNo"] = e.endSeasonNo,
            ["PrevScore"] = e.prevScore,
            ["PrevWin"] = e.prevWin,
            ["PrevLose"] = e.prevLose,
            ["PrevDraw"] = e.prevDraw,
            ["PrevMaxWinning"] = e.prevMaxWinning,
        };
        // The rewards go straight into the user's data, and no reward lines are built for the
        // caller.
        e.items.ForEach(Receive);
        return result;
    }

    public sealed class R_PVPACTION_TICKETREFILL : Request<A_PVPACTION_TICKETREFILL>;

    public sealed class A_PVPACTION_TICKETREFILL : TicketRefillAnswer;

    public static Result OnSend_R_PVPACTION_TICKETREFILL() => Send(new R_PVPACTION_TICKETREFILL());

    /// <summary>
    /// The shared reader does the work; passing vsAction makes it refill the tickets of ranked
    /// play.
    /// </summary>
    public static Result OnRecv_A_PVPACTION_TICKETREFILL(PacketReader reader) => RecvTickets<A_PVPACTION_TICKETREFILL>(reader, vsAction);

    public sealed class R_PVPACTION_ENTER_Q : Request<A_PVPACTION_ENTER_Q>;

    public sealed class A_PVPACTION_ENTER_Q : Answer;

    public static Result OnSend_R_PVPACTION_ENTER_Q() => Send(new R_PVPACTION_ENTER_Q());

    /// <summary>
    /// Only the result comes back, so the caller has to show or hide the waiting state itself.
    /// </summary>
    public static Result OnRecv_A_PVPACTION_ENTER_Q(PacketReader reader) => Recv<A_PVPACTION_ENTER_Q>(reader);

    public sealed class R_PVPACTION_EXIT_Q : Request<A_PVPACTION_EXIT_Q>;

    public sealed class A_PVPACTION_EXIT_Q : Answer;

    public static Result OnSend_R_PVPACTION_EXIT_Q() => Send(new R_PVPACTION_EXIT_Q());

    public static Result OnRecv_A_PVPACTION_EXIT_Q(PacketReader reader) => Recv<A_PVPACTION_EXIT_Q>(reader);

    public sealed class R_PVPACTION_RECORD : SafeRequest<A_PVPACTION_RECORD>;

    public sealed class A_PVPACTION_RECORD : VersusRecordAnswer;

    public static Result OnSend_R_PVPACTION_RECORD() => Send(new R_PVPACTION_RECORD());

    public static Result OnRecv_A_PVPACTION_RECORD(PacketReader reader) => RecvRecord<A_PVPACTION_RECORD>(reader, vsAction);
}
