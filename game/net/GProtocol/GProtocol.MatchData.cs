/*
 * Sets up a match from the data the server keeps of it, in one form for GX and one for AX. Both
 * set the match mode, make a game loader, make a data loader from it, and apply that to the match
 * data manager before the game loader is applied. Without a manager, or when the data cannot be
 * applied, they return Failed whatever Recv said. GX can also meet a game that is already over,
 * while AX marks matches that run in step between clients and takes in their final figures.
 */
using Match;

namespace Net;

partial class GProtocol
{
    partial class GX
    {
        /// <summary>The client code of match data whose game is already over: its result is shown, and nothing is played.</summary>
        public const short matchIsOver = 1;

        public sealed class E_MATCH_DATA : Event
        {
            public int matchNo;
            public KeptMatch match = new();

            /// <summary>
            /// The argument is evaluated first, so matchNo goes over the wire before the match. AX
            /// does the same with its state.
            /// </summary>
            public override void Fields(Wire w) => match.Fields(w.Int(ref matchNo), hasProgress: true);
        }

        public static Result OnRecv_E_MATCH_DATA(PacketReader reader)
        {
            var result = Recv(reader, out E_MATCH_DATA e);
            var match = e.match;
            Match.Info.OnMatchMode(match.matchMode);
            var gameLoader = match.ToGameLoader();
            // True only for a season game while the season says one is being played; with no
            // seasonInfo the pattern fails and it is false.
            gameLoader.isContinue = match.matchMode == GameMode.Season && seasonMgr.seasonInfo is { isMatchPlaying: true };
            var dataLoader = match.ToDataLoader(gameLoader);
            (dataLoader.gameNo, dataLoader.passInning, dataLoader.isAllStar) = (e.matchNo, match.startInning, match.isAllStar);
            dataLoader.awayTeamData.teamName = dataLoader.homeTeamData.teamName = "";

            if (Match.Info.matchDataMgr is not { } dataMgr || !dataLoader.ApplyMatchData(dataMgr))
                return Result.Failed;
            // Quick games do without this step here; AX makes no such exception.
            if (match.matchStyle != PlayStyle.Quick)
                dataMgr.ApplyGameLoader(gameLoader);
            if (!gameLoader.IsGameEnd())
                return result;
            gameLoader.ApplyMatchResult(dataMgr);
            // Still an OK result, but with a client code by which the caller can tell a finished
            // game from one to be played.
            return new Result(reader, Result.okValue, matchIsOver);
        }
    }

    partial class AX
    {
        public sealed class E_MATCH_DATA : Event
        {
            public MatchNetStatus state;
            public KeptMatch match = new();

            public override void Fields(Wire w) => match.Fields(w.Byte(ref state), hasProgress: false);
        }

        /// <param name="activeStartUI">The match has not begun, so its start screen comes first.</param>
        public static Result OnRecv_E_MATCH_DATA(PacketReader reader, out bool activeStartUI)
        {
            var result = Recv(reader, out E_MATCH_DATA e);
            var match = e.match;
            Match.Info.OnMatchMode(match.matchMode);
            // Compares by the order of the enum, so a new state has to be placed on the correct
            // side of Intro.
            activeStartUI = e.state < MatchNetStatus.Intro;
            // A friendly counts as live unless it is simulated: ExerciseMatch with Simul gives
            // false here, and so isSyncMode false as well.
            bool isLiveFriendly = match.matchMode == GameMode.ExerciseMatch && match.matchStyle != PlayStyle.Simul;
            bool isSyncMode = match.matchMode == GameMode.NetworkMatch_Action || isLiveFriendly;
            var gameLoader = match.ToGameLoader();
            (gameLoader.isNetSyncMode, gameLoader.isContinue) = (isSyncMode, e.state != MatchNetStatus.Init);
            var dataLoader = match.ToDataLoader(gameLoader);
            (dataLoader.startInning, dataLoader.isSyncMode) = (match.startInning, isSyncMode);

            if (Match.Info.matchDataMgr is not { } dataMgr || !dataLoader.ApplyMatchData(dataMgr))
                return Result.Failed;
            dataMgr.ApplyGameLoader(gameLoader);
            return result;
        }

        /// <summary>Takes over the final figures that end a match-end event.</summary>
        static void OnRecv_PVPMatchResult(KeptResult final)
        {
            // With no manager or no loader there is nothing to end, and the figures are dropped.
            if (Match.Info.matchDataMgr?.gameLoader is { } loader)
                final.Apply(loader);
        }
    }
}
