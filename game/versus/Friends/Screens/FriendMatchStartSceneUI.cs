/*
 * Runs the screen before a friendly match, on which both teams are compared and their managers
 * choose mode and starters. Apply draws everything from a MatchInfo, and the setters for mode,
 * state and starter redraw a part when just that has changed. Clicks and drop-downs change nothing
 * here but go out through the public actions. When the state becomes MatchStart, the comparison
 * gets onPlayMatch to call at the end of its countdown.
 */
using Match;

namespace Friend.UIs;

/// <summary>Both teams before a friendly match, with what their managers can choose and how ready they are.</summary>
public sealed partial class FriendMatchStartSceneUI : UIBase
{
    const int friendlyGameText = 4010101;

    const float countdownSeconds = 5;

    public GameObject root_CompareUI = null!;
    public Text label_Stadium = null!;
    public MatchModeUI matchModeUI = new();
    public MatchStartUI matchStartUI = new();
    public UserStateUI awayUserStateUI = new(),
        homeUserStateUI = new();

    /// <summary>The countdown has ended.</summary>
    public Action? onPlayMatch;

    /// <summary>The host's Start, or the guest's Ready.</summary>
    public Action? onStartMatch;
    public Action? onInviteMatch;
    public Action<MatchMode>? onChangeMatchMode;
    public Action<FieldType, int>? onChangeStarter;

    TeamCompareUI? teamCompareUI;
    MatchCompareUI? matchCompareUI;

    public override void Init()
    {
        base.Init();
        // Both views are loaded from the same root, once, even if Init runs again. Either may be
        // null, hence the checks wherever they are used.
        teamCompareUI ??= TeamCompareUI.Load(root_CompareUI);
        matchCompareUI ??= MatchCompareUI.Load(root_CompareUI);
        matchCompareUI?.SetTitle(friendlyGameText);
        matchModeUI.InitUIs(OnChangeMatchMode);
        awayUserStateUI.InitUIs(OnChangeAwayStarter);
        homeUserStateUI.InitUIs(OnChangeHomeStarter);
    }

    public void Apply(MatchInfo fmInfo)
    {
        // The data must come first: it fills the drop-downs with starters, and SetMatchStarter can
        // select one only after that.
        SetMatchData(fmInfo.dataMgr);
        SetMatchMode(fmInfo);
        SetMatchState(fmInfo);
        SetMatchStarter(fmInfo);
    }

    public void SetMatchMode(MatchInfo fmInfo)
    {
        matchModeUI.SetMatchMode(fmInfo.mode);
        matchStartUI.SetMatchState(fmInfo);
    }

    public void SetMatchState(MatchInfo fmInfo)
    {
        matchModeUI.SetMatching(fmInfo);
        matchStartUI.SetMatchState(fmInfo);
        awayUserStateUI.SetAwayState(fmInfo);
        homeUserStateUI.SetHomeState(fmInfo);
        if (fmInfo.state != MatchState.MatchStart || matchCompareUI == null)
            return;
        // The action is copied at this moment, so onPlayMatch must be set before the state becomes
        // MatchStart, and before the Apply that follows.
        matchCompareUI.onMatchStart = onPlayMatch;
        matchCompareUI.Apply(true, countdownSeconds, MatchCompareUI.userRows);
    }

    public void SetMatchStarter(MatchInfo fmInfo)
    {
        // Both teams are needed; if one is missing, or there is no data yet, the screen keeps what
        // it shows.
        if (fmInfo.dataMgr is not { awayTeam: { } away, homeTeam: { } home })
            return;
        teamCompareUI?.Refresh(isOnlyStarter: true);
        awayUserStateUI.SetStarter(away.starter);
        homeUserStateUI.SetStarter(home.starter);
    }

    void SetMatchData(DataManager dataMgr)
    {
        if (dataMgr is not { awayTeam: { } away, homeTeam: { } home })
            return;
        teamCompareUI?.Apply(away, home);
        awayUserStateUI.SetStarters(away);
        homeUserStateUI.SetStarters(home);
        // Here the comparison is applied with false; SetMatchState applies it with true when the
        // match starts.
        matchCompareUI?.Apply(false, countdownSeconds, MatchCompareUI.userRows);
        matchCompareUI?.SetUI_UserCompare(dataMgr);
        // For an unknown stadium the label keeps its text.
        if (StadiumTBL.GetData(dataMgr.setInfo.stadiumTID) is { } stadium)
            UIUtil.SetText(label_Stadium, stadium.nameStringTID);
    }

    public void OnClickMatch() => onStartMatch?.Invoke();

    public void OnClickInvite() => onInviteMatch?.Invoke();

    /// <summary>
    /// The options were filled in the order of MatchMode, so the index is the mode.
    /// </summary>
    void OnChangeMatchMode(int value) => onChangeMatchMode?.Invoke((MatchMode)value);

    void OnChangeAwayStarter(int value) => onChangeStarter?.Invoke(FieldType.Away, value);

    void OnChangeHomeStarter(int value) => onChangeStarter?.Invoke(FieldType.Home, value);
}
