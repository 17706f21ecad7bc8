/*
 * Exchanges the states of the two users, the state of the match and latency probes, and settles
 * which client plays for an absent user. The receivers whose names end in an underscore only pass
 * on what they read; OnRecv_E_USER_STATUS uses one of them and then acts on the running match. It
 * stores both states, lets StandIn judge each team against the other, and finally refreshes
 * control and takes over play. The outcome is the main-client flag in gameInfo, which several of
 * these steps write, so their order matters.
 */
using Match;

namespace Net;

partial class GProtocol
{
    partial class AX
    {
        public record struct MatchStatus(MatchPlayerStatus away, MatchPlayerStatus home);

        /// <summary>
        /// Tells only the user's own state; the event that comes in has both sides.
        /// </summary>
        public sealed class N_USER_STATUS : Notice
        {
            public MatchPlayerStatus userState;

            public override void Fields(Wire w) => w.Byte(ref userState);
        }

        public sealed class E_USER_STATUS : Event
        {
            public MatchPlayerStatus away,
                home;

            public override void Fields(Wire w) => w.Byte(ref away).Byte(ref home);
        }

        public sealed class E_MATCH_STATUS : Event
        {
            public MatchNetStatus state;

            public override void Fields(Wire w) => w.Byte(ref state);
        }

        public sealed class N_MATCH_SYNC : Notice;

        public sealed class E_MATCH_LATENCY : Event
        {
            /// <summary>
            /// Has its counterpart in N_MATCH_LATENCY. The receiver hands the probe to its caller
            /// and sends nothing back itself.
            /// </summary>
            public uint echo;
            public uint latency;

            public override void Fields(Wire w) => w.UInt(ref echo).UInt(ref latency);
        }

        public sealed class N_MATCH_LATENCY : Notice
        {
            public uint echo;

            public override void Fields(Wire w) => w.UInt(ref echo);
        }

        public static Result OnSend_N_USER_STATUS(MatchPlayerStatus userState) => Send(new N_USER_STATUS { userState = userState });

        public static Result OnSend_N_MATCH_SYNC() => Send(new N_MATCH_SYNC());

        public static Result OnSend_N_MATCH_LATENCY(uint echo) => Send(new N_MATCH_LATENCY { echo = echo });

        public static Result OnRecv_E_MATCH_LATENCY(PacketReader reader, out E_MATCH_LATENCY probe) => Recv(reader, out probe);

        /// <summary>Only reads: for the screens before a match.</summary>
        public static Result OnRecv_E_USER_STATUS_(PacketReader reader, out MatchStatus status)
        {
            var result = Recv(reader, out E_USER_STATUS e);
            status = new(e.away, e.home);
            return result;
        }

        public static Result OnRecv_E_MATCH_STATUS_(PacketReader reader, out MatchNetStatus state)
        {
            var result = Recv(reader, out E_MATCH_STATUS e);
            state = e.state;
            return result;
        }

        internal const int otherHasLeftText = 112000048;
        const float noticeSeconds = 4;

        /// <summary>The computer plays a side whose user does not; this decides on which client.</summary>
        public static Result OnRecv_E_USER_STATUS(PacketReader reader)
        {
            var result = OnRecv_E_USER_STATUS_(reader, out var status);
            // With no match running there is nobody to control, so the states are read and
            // dropped.
            if (gameMgr is not { awayTeam: var away, homeTeam: var home } match)
                return result;
            // Taken before SetControl overwrites the state, as the notice at the end needs to know
            // that the other user was there until now.
            bool wasOtherThere = match.opTeam.matchPlayerState is MatchPlayerStatus.Play or MatchPlayerStatus.View;
            // Also remembered from before the change, to find out below which decisions are new to
            // this client.
            var (hadRunners, hadFielders) = (match.attackTeam.isDecidedHere, match.defenseTeam.isDecidedHere);
            match.gameInfo.NetMatch_PlayerStatus = away.isMyTeam ? status.away : status.home;
            // Both teams are set before either StandIn: that method reads the states of both, and
            // a later SetControl could clear the main-client flag it has just set.
            SetControl(home, status.home);
            SetControl(away, status.away);
            // Called both ways round, since it deals only with the absence of the user of its
            // first team.
            StandIn(home, away);
            StandIn(away, home);
            // With both users merely watching, neither has a better claim, so the home side's
            // client becomes the main one and the other does not.
            if (status is { away: MatchPlayerStatus.View, home: MatchPlayerStatus.View })
            {
                match.gameInfo.SetMainClient(home.isMyTeam);
                match.OnSynchMatchState();
            }
            match.RefreshControlType();
            // True only for a part that passes to this client now: decided elsewhere before and
            // here after gives true, here both times gives false, so play under way is not taken
            // over twice.
            match.TakeOverPlay(!hadRunners && match.attackTeam.isDecidedHere, !hadFielders && match.defenseTeam.isDecidedHere);
            // After the last out everybody leaves, which needs no notice.
            if (wasOtherThere && match.opTeam.matchPlayerState == MatchPlayerStatus.Disconnect && !match.gameInfo.IsGameEnd())
                ToastPopupUI.Open(otherHasLeftText, noticeSeconds);
            return result;
        }

        static void SetControl(Team team, MatchPlayerStatus status)
        {
            team.matchPlayerState = status;
            team.controlType = status == MatchPlayerStatus.Play ? ControlType.Player : ControlType.AI;
            // Either user's absence clears the flag at first. StandIn then sets it again on the
            // client that has to step in.
            if (status != MatchPlayerStatus.Play)
                team.gameMgr.gameInfo.SetMainClient(false);
        }

        /// <summary>Makes this client the main one when it has to play for <paramref name="team"/>.</summary>
        static void StandIn(Team team, Team other)
        {
            var match = team.gameMgr;
            // A state that no case matches, such as Play, changes nothing.
            switch (team.matchPlayerState)
            {
                case MatchPlayerStatus.View when other.isControl:
                // A user who has left is also replaced when the other one only watches, whereas
                // one who watches is replaced only by a side in control.
                case MatchPlayerStatus.Disconnect when other.isControl || other.matchPlayerState == MatchPlayerStatus.View:
                    match.gameInfo.SetMainClient(true);
                    match.OnSynchMatchState();
                    break;
                // The two tests concern different clients: the first is for the one facing the
                // waiting user, the second for the waiting user's own. That one goes to Wait only
                // from None, so a match that already has a state keeps it.
                case MatchPlayerStatus.Wait:
                    if (other.isMyTeam)
                        match.gameInfo.SetMainClient(true);
                    if (team.isMyTeam && match.GetGameState() == GameStateType.None)
                        match.SetGameState(GameStateType.Wait, true);
                    break;
                // While a user is still getting ready, the opponent's client is the main one.
                // Unlike in the first two cases, OnSynchMatchState is not called.
                case MatchPlayerStatus.Init or MatchPlayerStatus.Ready or MatchPlayerStatus.Loading when other.isMyTeam:
                    match.gameInfo.SetMainClient(true);
                    break;
            }
        }
    }
}
