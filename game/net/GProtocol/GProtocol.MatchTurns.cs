/*
 * Carries a running match's reports to two receivers, GX and AX, and applies their answers to the
 * match. Both declare their own sealed message types, but the fields sit in shared abstract bases
 * and the work in shared helpers, so a change to a base or helper reaches both. The senders build
 * their reports from gameMgr.gameKeeper or from the caller's list of changes. RecvInningChange and
 * RecvPlayerChange write what was answered into the match. The style messages belong to GX alone
 * and share the counter openStyleChanges between sending and receiving.
 */
using Match;

namespace Net;

// The reports of a match that a server keeps. The game server and the relay take the same ones under different identifiers.
partial class GProtocol
{
    partial class GX
    {
        public sealed class N_MATCH_TURN_END : TurnEndNotice;

        public sealed class R_MATCH_INNING_CHANGE : InningChangeRequest<A_MATCH_INNING_CHANGE>;

        public sealed class A_MATCH_INNING_CHANGE : InningChangeAnswer;

        public sealed class R_MATCH_PLAYER_CHANGE : PlayerChangeRequest<A_MATCH_PLAYER_CHANGE>;

        public sealed class A_MATCH_PLAYER_CHANGE : PlayerChangeAnswer;

        public sealed class R_MATCH_STYLE : SafeRequest<A_MATCH_STYLE>
        {
            public PlayStyle style;

            public override void Fields(Wire w) => w.Byte(ref style);
        }

        public sealed class A_MATCH_STYLE : Answer
        {
            public PlayStyle style;

            public override void Fields(Wire w) => w.Byte(ref style);
        }

        public static Result OnSend_N_MATCH_TURN_END() => SendTurnEnd(static turn => new N_MATCH_TURN_END { turn = turn });

        public static Result OnSend_R_MATCH_INNING_CHANGE() =>
            SendInningChange(static report => Send(new R_MATCH_INNING_CHANGE { report = report }));

        public static Result OnRecv_A_MATCH_INNING_CHANGE(PacketReader reader) => RecvInningChange<A_MATCH_INNING_CHANGE>(reader);

        public static Result OnSend_R_MATCH_PLAYER_CHANGE(FieldType fieldType, List<ChangeData> changeList) =>
            LogUnsent(Send(new R_MATCH_PLAYER_CHANGE { wanted = WantedChanges.Of(fieldType, changeList) }), playerChangeSender);

        public static Result OnRecv_A_MATCH_PLAYER_CHANGE(PacketReader reader) => RecvPlayerChange<A_MATCH_PLAYER_CHANGE>(reader);

        /// <summary>Takes no lock: the latest style counts.</summary>
        public static Result OnSend_R_MATCH_STYLE(PlayStyle style)
        {
            // Write may give no writer, in which case there is nothing to send and the result is
            // Failed.
            var result = Write(new R_MATCH_STYLE { style = style }) is { } writer ? new(writer, writer.SendPacket(false)) : Result.Failed;
            // Only a style that was really sent is counted, because only that one will bring an
            // answer to count down again.
            if (result.isOK && gameMgr?.gameInfo is { } info)
                info.openStyleChanges++;
            return LogUnsent(result, nameof(OnSend_R_MATCH_STYLE));
        }

        public static Result OnRecv_A_MATCH_STYLE(PacketReader reader)
        {
            var result = Recv(reader, out A_MATCH_STYLE a);
            if (gameMgr?.gameInfo is not { } info)
                return result;
            // Counts down on a failed answer too; otherwise the count would stay above 0 and later
            // answers would not be compared. With two changes under way the first answer takes it
            // from 2 to 1 and is not compared, the second takes it to 0 and is.
            info.openStyleChanges--;
            // An earlier answer tells of a style that the user has left again, or is about to leave.
            if (result.isOK && info.openStyleChanges <= 0 && !info.isStyleOpen && info.playStyle != a.style)
                Log.Error("[INGAME] PlaySytle is Different Server : {0} != Client : {1}", a.style, info.playStyle);
            return result;
        }
    }

    partial class AX
    {
        public sealed class N_MATCH_TURN_END : TurnEndNotice;

        public sealed class R_MATCH_INNING_CHANGE : InningChangeRequest<A_MATCH_INNING_CHANGE>;

        public sealed class A_MATCH_INNING_CHANGE : InningChangeAnswer;

        public sealed class R_MATCH_PLAYER_CHANGE : PlayerChangeRequest<A_MATCH_PLAYER_CHANGE>;

        public sealed class A_MATCH_PLAYER_CHANGE : PlayerChangeAnswer;

        public sealed class N_MATCH_END : Notice;

        public static Result OnSend_N_INGAME_TURNEND() =>
            SendTurnEnd(static turn =>
            {
                Log.Output("Send - {0}", nameof(N_MATCH_TURN_END));
                return new N_MATCH_TURN_END { turn = turn };
            });

        public static Result OnSend_R_MATCH_INGAME_INNING_CHANGE() =>
            SendInningChange(static report => Send(new R_MATCH_INNING_CHANGE { report = report }));

        public static Result OnRecv_A_MATCH_INGAME_INNING_CHANGE(PacketReader reader) => RecvInningChange<A_MATCH_INNING_CHANGE>(reader);

        public static Result OnSend_R_MATCH_INGAME_PLAYER_CHANGE(FieldType fieldType, List<ChangeData> changeList) =>
            LogUnsent(Send(new R_MATCH_PLAYER_CHANGE { wanted = WantedChanges.Of(fieldType, changeList) }), playerChangeSender);

        public static Result OnRecv_A_MATCH_INGAME_PLAYER_CHANGE(PacketReader reader) => RecvPlayerChange<A_MATCH_PLAYER_CHANGE>(reader);

        /// <summary>
        /// Has no fields and goes to AX alone; GX has no such message.
        /// </summary>
        public static Result OnSend_N_MATCH_END() => Send(new N_MATCH_END());
    }

    public abstract class TurnEndNotice : Notice
    {
        public TurnReport turn = new();

        public override void Fields(Wire w) => w.Row(ref turn);
    }

    /// <summary>
    /// The constraint ties a request to an answer of the same kind, so a request paired with a
    /// player change answer doesn't compile.
    /// </summary>
    public abstract class InningChangeRequest<A> : SafeRequest<A>
        where A : InningChangeAnswer, new()
    {
        public InningReport report;

        public override void Fields(Wire w) => w.Row(ref report);
    }

    public abstract class InningChangeAnswer : Answer
    {
        public HalfInning half;

        public override void Fields(Wire w) => w.Row(ref half);
    }

    public abstract class PlayerChangeRequest<A> : SafeRequest<A>
        where A : PlayerChangeAnswer, new()
    {
        public WantedChanges wanted = new();

        public override void Fields(Wire w) => w.Row(ref wanted);
    }

    public abstract class PlayerChangeAnswer : Answer
    {
        public GrantedChanges granted = new();

        public override void Fields(Wire w) => w.Row(ref granted);
    }

    /// <summary>
    /// GX uses this name as well, so a log line with it doesn't tell which of the two sends failed.
    /// The inning change logs the same way.
    /// </summary>
    const string playerChangeSender = nameof(AX.OnSend_R_MATCH_INGAME_PLAYER_CHANGE);

    /// <summary>
    /// The way out for senders that find no match or no keeper: nothing is sent, and the caller
    /// gets a failed result.
    /// </summary>
    static Result NoKeeper()
    {
        TagLog<Log>.Break("!!!--ERROR--!!!");
        return Result.Failed;
    }

    /// <summary>
    /// Hands the result on unchanged. A send that failed because it was locked is left out of the
    /// log, as that is no error.
    /// </summary>
    static Result LogUnsent(Result result, string sender)
    {
        if (result.isFailed && !result.isLocked)
            Log.Error("[INGAME] {0} error!", sender);
        return result;
    }

    /// <summary>What could not be queued goes with the next report.</summary>
    static Result SendTurnEnd(Func<TurnReport, Notice> message)
    {
        if (gameMgr?.gameKeeper is not { } keeper)
            return NoKeeper();
        var result = Send(message(TurnReport.Of(keeper)));
        // The report is read from the keeper before this, and the keeper is emptied only once the
        // send is OK. Emptying it earlier would lose the turn.
        if (result.isOK)
            keeper.Reset();
        return result;
    }

    /// <summary>
    /// Takes a function that both builds and sends, so that the concrete request type, and with it
    /// the answer type, is still known where Send is called. Unlike SendTurnEnd it leaves the
    /// keeper as it is.
    /// </summary>
    static Result SendInningChange(Func<InningReport, Result> send) =>
        gameMgr?.gameKeeper is { } keeper
            ? LogUnsent(send(InningReport.Of(keeper)), nameof(AX.OnSend_R_MATCH_INGAME_INNING_CHANGE))
            : NoKeeper();

    static Result RecvInningChange<A>(PacketReader reader)
        where A : InningChangeAnswer, new()
    {
        // Comes before the answer is read, so that a failed answer lifts the pause too. Below the
        // return it would be skipped then.
        GameKeeper.UnPauseInningChange();
        var result = Recv(reader, out A a);
        if (result.isFailed || gameMgr is not { gameKeeper: not null, gameInfo: var info })
            return result;
        // Both parts count: the same inning with another inningType is also a change. When they
        // agree, the client has already moved on and ChangeInning must not run again.
        if ((info.inningType, info.inning) != (a.half.inningType, a.half.inning))
        {
            info.ChangeInning();
            // Set after ChangeInning, so that the server's number stands whatever the change made
            // of it. The inningType is not copied from the answer.
            info.inning = a.half.inning;
        }
        return result;
    }

    static Result RecvPlayerChange<A>(PacketReader reader)
        where A : PlayerChangeAnswer, new()
    {
        var result = Recv(reader, out A a);
        // Without a match or its gameAct there is nothing to apply the answer to, and the result
        // goes back as it came.
        if (gameMgr is not { gameAct.change: var change } match)
            return result;
        if (result.isFailed)
        {
            // After a refusal the collected changes are dropped and the match is put into TurnEnd,
            // so it goes on with the players it has.
            change.Clear();
            Log.Error("[INGAME] OnRecv_A_MATCH_INGAME_PLAYER_CHANGE error! code : {0}", result.server);
            match.SetGameState(GameStateType.TurnEnd, true);
            return result;
        }
        // What gets applied is the list that the server granted, not the one that was asked for.
        var changeList = a.granted.changes.ConvertAll(static row => new ChangeData(row.inning, row.inCardTID, row.outCardTID));
        // Any fieldType other than Home counts as the away team.
        var team = a.granted.fieldType == FieldType.Home ? match.homeTeam : match.awayTeam;
        change.ChangePlayer(team, changeList);
        // A new pitcher may decide who gets the win or the save, and whoever resumes the match here has to know it.
        GameKeeper.OnSend_INGAME_TURNEND();
        return result;
    }
}
