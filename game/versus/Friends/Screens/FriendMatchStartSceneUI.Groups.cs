/*
 * Holds the three groups of controls on the screen before a friendly match: the choice of mode
 * with the invitation, the start button, and the state of each manager. They keep no copy of the
 * match; each setter works out what to show from the MatchInfo it is given. Choices go back
 * through the callbacks passed to InitUIs. The host manages the home team and the guest the away
 * team, which decides whose controls are shown.
 */
using Match;

namespace Friend.UIs;

partial class FriendMatchStartSceneUI
{
    /// <summary>
    /// beforeStatesText is no text of its own but the number just before the state texts, which is
    /// why it equals notReadyYetText. State.Online, with value 1, takes 4010110 and State.Start,
    /// with value 6, takes 4010115.
    /// </summary>
    const int inviteText = 4010102,
        chooseKindOfGameText = 4010106,
        startGameText = 4010107,
        imReadyText = 4010108,
        notReadyYetText = 4010109,
        beforeStatesText = 4010109;

    /// <summary>The kind of match, and the invitation.</summary>
    public sealed class MatchModeUI
    {
        public Text label_Info = null!,
            label_Desc = null!;
        public GameObject root_Invite = null!;
        public Dropdown dd_Style = null!;
        public Button btn_Invite = null!;

        public void InitUIs(Action<int> onChange)
        {
            UIUtil.SetText(label_Desc, chooseKindOfGameText);
            UIUtil.SetButtonName(btn_Invite, inviteText);
            // The index of an option is cast to MatchMode and back, so the modes must be numbered
            // from 0 without gaps.
            dd_Style.Fill([.. Enum.GetValues<MatchMode>().Select(Utility.GetMatchModeText)], onChange);
        }

        /// <summary>The host chooses until he starts.</summary>
        public void SetMatching(MatchInfo fmInfo)
        {
            bool canChoose = fmInfo is { isHost: true, isStarting: false };
            // Once the match is agreed, the mode is shown as text to host and guest alike; until
            // the start the host has the drop-down as well.
            UIUtil.SetActive(label_Info, fmInfo.isMatchingOk);
            UIUtil.SetActive(label_Desc, canChoose);
            UIUtil.SetActive(dd_Style, canChoose);
            UIUtil.SetActive(root_Invite, fmInfo is { isHost: true, isMatchingOk: false });
        }

        public void SetMatchMode(MatchMode mode)
        {
            UIUtil.SetText(label_Info, Utility.GetMatchModeText(mode));
            // A simulation offers no invitation, even while root_Invite is active.
            UIUtil.SetActive(btn_Invite, mode != MatchMode._09_Simulation);
            dd_Style.value = (int)mode;
        }
    }

    /// <summary>The button with which the host starts and the guest gets ready.</summary>
    public sealed class MatchStartUI
    {
        public Button btn_Start = null!;
        public GameObject go_Effect = null!;

        public void SetMatchState(MatchInfo fmInfo)
        {
            // The host's button waits for canStart. The guest's is a switch: it offers imReadyText
            // until he is ready and then notReadyYetText, with which he can take it back. Once the
            // match is starting, both are disabled.
            if (fmInfo.isHost)
                SetButtonName(startGameText, !fmInfo.isStarting && fmInfo.canStart);
            else
                SetButtonName(fmInfo.isAwayReady ? notReadyYetText : imReadyText, !fmInfo.isStarting);
        }

        void SetButtonName(int stringID, bool isEnabled)
        {
            UIUtil.SetButtonName(btn_Start, stringID);
            UIUtil.SetButtonEnabled(btn_Start, isEnabled);
            UIUtil.SetActive(go_Effect, isEnabled);
        }
    }

    /// <summary>What one of the two managers is doing. While the user prepares, it is his choice of a starter.</summary>
    public sealed class UserStateUI
    {
        /// <summary>
        /// The numbers pick the texts after beforeStatesText, so a state added or moved here needs
        /// its text at the same place.
        /// </summary>
        enum State
        {
            None,
            Online,
            Offline,
            Standby,
            Prepare,
            Ready,
            Start,
        }

        const int starterCount = 5;

        public Tarq.UI.UILabel label_State = null!;
        public Dropdown dd_Starter = null!;

        public void InitUIs(Action<int> onChange) => dd_Starter.onValueChanged.AddListener(onChange);

        public void SetStarters(TeamInfo team)
        {
            dd_Starter.ClearOptions();
            // There are five options even if the lineup has fewer pitchers, so the index of an
            // option stays equal to the place in the rotation.
            dd_Starter.AddOptions(Enumerable.Range(0, starterCount).Select(i => StarterText(team, i)));
        }

        /// <summary>His place in the rotation and his name.</summary>
        static string StarterText(TeamInfo team, int index)
        {
            string place = PlayerDefineRosterPositionIdTBL.GetData(PlayerRosterPosition.SP1 + index) is { } row
                ? Manage.Utility.GetString(row.fullStrTID)
                : "";
            // A place without a pitcher shows the place alone.
            return team.GetLineupPitcher(index) is { } pitcher ? $"{place}: {Manage.Utility.GetPlayerNameText(pitcher.cardTID)}" : place;
        }

        public void SetStarter(int index) => dd_Starter.value = index;

        public void SetAwayState(MatchInfo fmInfo)
        {
            // The arm for isSingle stands first and wins over every state: without an opponent the
            // away side is Offline, even when the match starts.
            var state = fmInfo.state switch
            {
                _ when fmInfo.isSingle => State.Offline,
                MatchState.Matching => State.Online,
                MatchState.MatchReady => fmInfo.isAwayReady ? State.Ready : State.Prepare,
                MatchState.MatchStart => State.Start,
                _ => State.None,
            };
            SetUserState(state, isOwn: !fmInfo.isHost);
        }

        public void SetHomeState(MatchInfo fmInfo)
        {
            // The home side is the host's, so the same moment reads Prepare on his screen and
            // Standby on the guest's.
            var state = fmInfo.state switch
            {
                MatchState.Matching or MatchState.MatchReady => fmInfo.isHost ? State.Prepare : State.Standby,
                MatchState.MatchStart => State.Start,
                _ => State.None,
            };
            SetUserState(state, isOwn: fmInfo.isHost);
        }

        void SetUserState(State state, bool isOwn)
        {
            // The drop-down replaces the label on the user's own side while he prepares. A guest
            // who gets ready moves from Prepare to Ready and so loses his choice of starter until
            // he takes it back.
            bool isChoosing = isOwn && state == State.Prepare;
            UIUtil.SetActive(dd_Starter, isChoosing);
            UIUtil.SetActive(label_State, !isChoosing);
            UIUtil.SetText(label_State, GetUserStateText(state));
            UIUtil.UpdateState(label_State, state is State.Online or State.Ready or State.Start ? 1 : 0);
        }

        static string GetUserStateText(State state) => state == State.None ? "" : Manage.Utility.GetString(beforeStatesText + (int)state);
    }
}
