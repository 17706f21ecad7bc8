/*
 * Keeps the league data in vsSimul in step with the server's answers: season, tickets, opponents,
 * record missions and season pass. OnRecv_A_PVPSIMUL_LOAD sets these up together, and later
 * answers change one part: a refill the tickets, a reroll the opponents, a claim the missions or
 * the pass. SetReceived and OnRead_PVPSIMUL_PLAYER serve both the load and one later answer, while
 * RecvTickets and RecvRecord take the mode as an argument and so aren't tied to vsSimul. Claimed
 * rewards reach the caller under the key "RecvInfos".
 */
using Versus;
using State = Versus.PassReward.State;

namespace Net;

/// <summary>League play: opponents, tickets, the season pass and the record missions.</summary>
partial class GProtocol
{
    public sealed class R_PVPSIMUL_LOAD : Request<A_PVPSIMUL_LOAD>;

    public sealed class A_PVPSIMUL_LOAD : Answer
    {
        public int season,
            passExp,
            win,
            lose,
            draw;

        /// <summary>1 when the premium pass has been bought.</summary>
        public byte passBuy;
        /// <summary>
        /// Of these times, seasonSec drives the timer of the pass, refillSec that of the tickets
        /// and freeRefreshSec that of the opponent list.
        /// </summary>
        public int passTerm,
            seasonSec,
            refillSec,
            freeRefreshSec;
        public List<OpponentRow> opponents = [];
        public List<RecordMissionRow> missions = [];
        public List<PassRewardRow> received = [];

        public override void Fields(Wire w)
        {
            // Takes up two places in the message that have no field here, one after draw and one
            // after freeRefreshSec. Without them the values that follow would land in the wrong
            // fields.
            int unused = 0;
            w.Int(ref season).Int(ref passExp).Int(ref win).Int(ref lose).Int(ref draw).Int(ref unused).Byte(ref passBuy);
            w.Int(ref passTerm).Int(ref seasonSec).Int(ref refillSec).Int(ref freeRefreshSec).Int(ref unused);
            w.List(ref opponents).List(ref missions).List(ref received);
        }
    }

    public static Result OnSend_R_PVPSIMUL_LOAD() => Send(new R_PVPSIMUL_LOAD());

    /// <summary>
    /// A refusal changes nothing. Otherwise the opponents and the pass rewards from an earlier load
    /// are replaced, so loading again doesn't double them.
    /// </summary>
    public static Result OnRecv_A_PVPSIMUL_LOAD(PacketReader reader)
    {
        var result = Recv(reader, out A_PVPSIMUL_LOAD a);
        if (result.isFailed)
            return result;
        vsMgr.matchDataMgr.ApplyGameMode(GameMode.NetworkMatch_Simul);
        vsMgr.SetAction(false);
        vsSimul.simulInfo.SetSeason(a.season);
        vsSimul.simulInfo.SetMatchResult(a.win, a.lose, a.draw);
        vsSimul.ticketInfo.SetRefillTime(a.refillSec, isChecking: true);
        vsSimul.aiRefreshInfo.SetRefreshTime(a.freeRefreshSec);
        OnRead_PVPSIMUL_PLAYER(a.opponents);
        a.missions.ForEach(static row => vsSimul.missions.SetMission(row.type, row.recordValue, row.rewardClass));

        var pass = vsSimul.seasonPass;
        pass.SetSeason(a.season, a.passExp, a.passTerm);
        pass.SetTimer(a.seasonSec);
        pass.SetPassBuy(a.passBuy == 1);
        // The rewards are rebuilt from the pass's own rows, and clearing first keeps a second load
        // from adding them twice. If rows is null the pass is left without rewards.
        pass.Clear();
        pass.rows?.ForEach(row => pass.AddPassReward(new(row.rank, row.rewardType)));
        // Has to follow the rebuilding, because it sets the states of rewards that AddPassReward
        // has just put in.
        SetReceived(a.received, otherwise: State.Normal);
        return result;
    }

    /// <summary>
    /// A reward has a free and a premium half, and otherwise is the state for a half not marked as
    /// received. A row with free true and premium false gives Complete and Normal after a load, but
    /// Complete and None after a claim.
    /// </summary>
    static void SetReceived(List<PassRewardRow> rows, State otherwise)
    {
        foreach (var row in rows)
            vsSimul.seasonPass.SetPassRewardState(row.passRankNo, row.passRewardType, StateOf(row.free), StateOf(row.premium));

        State StateOf(bool isReceived) => isReceived ? State.Complete : otherwise;
    }

    /// <summary>
    /// Replaces the whole list, so opponents from before a reroll don't linger. expPoint is used
    /// twice, for the account and for versusExp.
    /// </summary>
    static void OnRead_PVPSIMUL_PLAYER(List<OpponentRow> rows)
    {
        vsSimul.players.ClearPlayers();
        foreach (var row in rows)
            vsSimul.players.AddPlayer(
                new()
                {
                    account = new(row.accountID, row.accountName, row.nationTID, row.expPoint),
                    teamTID = row.teamTID,
                    power = row.power,
                    versusExp = row.expPoint,
                    result = row.result,
                    winBonusPoint = row.winBonusPoint,
                    slotIndex = row.slotIndex,
                    division = row.division,
                }
            );
    }

    public sealed class E_PVPSIMUL_END : Event
    {
        public int endSeasonNo,
            newSeasonNo;

        public override void Fields(Wire w) => w.Int(ref endSeasonNo).Int(ref newSeasonNo);
    }

    public static Result OnRecv_E_PVPSIMUL_END(PacketReader reader, out int endSeasonNo)
    {
        WaitingUI.Active(false);
        var result = Recv(reader, out E_PVPSIMUL_END e);
        // The ended season goes to the caller while the new one is set at once: when 4 gives way
        // to 5, the caller gets 4 and simulInfo gets 5.
        endSeasonNo = e.endSeasonNo;
        vsSimul.simulInfo.SetSeason(e.newSeasonNo);
        return result;
    }

    public sealed class R_PVPSIMUL_TICKETREFILL : Request<A_PVPSIMUL_TICKETREFILL>;

    /// <summary>
    /// Has no fields of its own: they come from TicketRefillAnswer, as does the Apply that
    /// RecvTickets calls.
    /// </summary>
    public sealed class A_PVPSIMUL_TICKETREFILL : TicketRefillAnswer;

    public static Result OnSend_R_PVPSIMUL_TICKETREFILL() => Send(new R_PVPSIMUL_TICKETREFILL());

    public static Result OnRecv_A_PVPSIMUL_TICKETREFILL(PacketReader reader) => RecvTickets<A_PVPSIMUL_TICKETREFILL>(reader, vsSimul);

    /// <summary>
    /// A picks the message to read and mode picks whose tickets it is applied to. A refusal leaves
    /// the tickets as they were.
    /// </summary>
    static Result RecvTickets<A>(PacketReader reader, Mode mode)
        where A : TicketRefillAnswer, new()
    {
        var result = Recv(reader, out A a);
        if (result.isOK)
            a.Apply(mode.ticketInfo);
        return result;
    }

    public sealed class R_PVPSIMUL_REROLLENEMY : Request<A_PVPSIMUL_REROLLENEMY>
    {
        public RerollEnemy reRollType;

        /// <summary>Those on offer now.</summary>
        public List<(int accountID, byte division)> opponents = [];

        public override void Fields(Wire w) =>
            w.Byte(ref reRollType).List(ref opponents, static (w, ref row) => w.Int(ref row.accountID).Byte(ref row.division));
    }

    public sealed class A_PVPSIMUL_REROLLENEMY : Answer
    {
        public RerollEnemy reRollType;
        public int freeRefreshSec;
        public long gold,
            cash;
        public List<OpponentRow> opponents = [];

        public override void Fields(Wire w)
        {
            // Fills the place between freeRefreshSec and gold, so that both balances and the
            // opponents are read from the right position.
            int unused = 0;
            w.Byte(ref reRollType).Int(ref freeRefreshSec).Int(ref unused).Long(ref gold).Long(ref cash).List(ref opponents);
        }
    }

    /// <summary>
    /// The opponents are read from vsSimul.players at the moment of sending, with gameIndex going
    /// out as accountID. The list itself stays as it is until the answer comes.
    /// </summary>
    public static Result OnSend_R_PVPSIMUL_REROLLENEMY(RerollEnemy reRollType) =>
        Send(
            new R_PVPSIMUL_REROLLENEMY
            {
                reRollType = reRollType,
                opponents = vsSimul.players.lstPlayer.ConvertAll(static player => (player.gameIndex, player.division)),
            }
        );

    /// <summary>
    /// The new waiting time, the balances and the new opponents are applied together. After a
    /// refusal the old opponents stay on offer.
    /// </summary>
    public static Result OnRecv_A_PVPSIMUL_REROLLENEMY(PacketReader reader)
    {
        var result = Recv(reader, out A_PVPSIMUL_REROLLENEMY a);
        if (result.isFailed)
            return result;
        vsSimul.aiRefreshInfo.SetRefreshTime(a.freeRefreshSec);
        SetGoldCash(a.gold, a.cash);
        OnRead_PVPSIMUL_PLAYER(a.opponents);
        return result;
    }

    /// <summary>Tickets for watching an advertisement. The game has none, so the server refuses it.</summary>
    public sealed class R_PVPSIMUL_ADREFILL : Request<A_PVPSIMUL_ADREFILL>;

    public sealed class A_PVPSIMUL_ADREFILL : Answer
    {
        public PairRow unused;

        public override void Fields(Wire w) => w.Row(ref unused);
    }

    /// <summary>
    /// Reads the answer and hands back its result; nothing from it is applied.
    /// </summary>
    public static Result OnRecv_A_PVPSIMUL_ADREFILL(PacketReader reader) => Recv<A_PVPSIMUL_ADREFILL>(reader);

    public sealed class R_PVPSIMUL_MATCHSTART : Request<A_PVPSIMUL_MATCHSTART>
    {
        public byte slotNo;

        public override void Fields(Wire w) => w.Byte(ref slotNo);
    }

    public sealed class A_PVPSIMUL_MATCHSTART : Answer
    {
        public byte slotNo;
        public ItemRow usedTickets;

        public override void Fields(Wire w) => w.Byte(ref slotNo).Row(ref usedTickets);
    }

    public static Result OnSend_R_PVPSIMUL_MATCHSTART(byte slotNo) => Send(new R_PVPSIMUL_MATCHSTART { slotNo = slotNo });

    public static Result OnRecv_A_PVPSIMUL_MATCHSTART(PacketReader reader)
    {
        var result = Recv(reader, out A_PVPSIMUL_MATCHSTART a);
        // The tickets are taken here and not on sending, so a refused start leaves the local count
        // alone. Which item and how many come from the answer.
        if (result.isOK)
            userItems.UseItem(a.usedTickets.itemTID, a.usedTickets.count);
        return result;
    }

    public sealed class R_PVPSIMUL_MISSIONREWARD : Request<A_PVPSIMUL_MISSIONREWARD>
    {
        public Versus.Mission.Type missionType;
        public int missionClass;

        /// <summary>
        /// The mission type goes as an Int, unlike reRollType, which goes as a Byte. The widths are
        /// part of the message's layout and can't be changed on one side alone.
        /// </summary>
        public override void Fields(Wire w) => w.Int(ref missionType).Int(ref missionClass);
    }

    public sealed class A_PVPSIMUL_MISSIONREWARD : Answer
    {
        public Versus.Mission.Type missionType;
        public int rewardClass;
        public List<ItemRow> items = [];

        public override void Fields(Wire w) => w.Int(ref missionType).Int(ref rewardClass).List(ref items);
    }

    public static Result OnSend_R_PVPSIMUL_MISSIONREWARD(Versus.Mission.Type missionType, int missionClass) =>
        Send(new R_PVPSIMUL_MISSIONREWARD { missionType = missionType, missionClass = missionClass });

    /// <param name="received">The reward lines, as "RecvInfos"; empty after a refusal.</param>
    public static Result OnRecv_A_PVPSIMUL_MISSIONREWARD(PacketReader reader, out DObject received)
    {
        // Made before the answer is read, so the caller gets an object and not null even after a
        // refusal.
        received = new();
        var result = Recv(reader, out A_PVPSIMUL_MISSIONREWARD a);
        if (result.isFailed)
            return result;
        // The class comes from the answer and not from the missionClass that was sent.
        vsSimul.missions.SetRewardClass(a.missionType, a.rewardClass);
        received["RecvInfos"] = ReceiveEach(a.items);
        return result;
    }

    public sealed class R_PVPSIMUL_PASSREWARD : Request<A_PVPSIMUL_PASSREWARD>
    {
        public int passTermNo;
        public List<PassRewardRow> wanted = [];

        public override void Fields(Wire w) => w.Int(ref passTermNo).List(ref wanted);
    }

    public sealed class A_PVPSIMUL_PASSREWARD : Answer
    {
        public List<PassRewardRow> received = [];
        public List<ItemRow> items = [];

        public override void Fields(Wire w) => w.List(ref received).List(ref items);
    }

    /// <summary>
    /// A half of a reward is asked for when its state is Use. With stateFree at Use and
    /// statePremium at Normal, the row goes out with true and false.
    /// </summary>
    public static Result OnSend_R_PVPSIMUL_PASSREWARD(int passTermNo, List<PassReward> lstReward) =>
        Send(
            new R_PVPSIMUL_PASSREWARD
            {
                passTermNo = passTermNo,
                wanted = lstReward.ConvertAll(static reward => new PassRewardRow(
                    reward.passRankNo,
                    reward.passRewardType,
                    reward.stateFree == State.Use,
                    reward.statePremium == State.Use
                )),
            }
        );

    /// <param name="received">The reward lines, as "RecvInfos"; empty after a refusal.</param>
    public static Result OnRecv_A_PVPSIMUL_PASSREWARD(PacketReader reader, out DObject received)
    {
        received = new();
        var result = Recv(reader, out A_PVPSIMUL_PASSREWARD a);
        if (result.isFailed)
            return result;
        // A half that the row doesn't mark as received is passed on as None, where the load passes
        // Normal.
        SetReceived(a.received, otherwise: State.None);
        received["RecvInfos"] = ReceiveEach(a.items);
        return result;
    }

    public sealed class R_PVPSIMUL_RECORD : SafeRequest<A_PVPSIMUL_RECORD>;

    public sealed class A_PVPSIMUL_RECORD : VersusRecordAnswer;

    public static Result OnSend_R_PVPSIMUL_RECORD() => Send(new R_PVPSIMUL_RECORD());

    public static Result OnRecv_A_PVPSIMUL_RECORD(PacketReader reader) => RecvRecord<A_PVPSIMUL_RECORD>(reader, vsSimul);

    /// <summary>
    /// Works like RecvTickets, with mode picking the record to fill. Apply is also given the id of
    /// the user's own team.
    /// </summary>
    static Result RecvRecord<A>(PacketReader reader, Mode mode)
        where A : VersusRecordAnswer, new()
    {
        var result = Recv(reader, out A a);
        if (result.isOK)
            a.Apply(mode.record, userTeam.teamTID);
        return result;
    }

    // Nothing in the game uses this.
    public static Result OnSend_R_PVPSIMUL_ADREFILL() => Send(new R_PVPSIMUL_ADREFILL());
}
