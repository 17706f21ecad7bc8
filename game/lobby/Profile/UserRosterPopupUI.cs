/*
 * Shows another user's profile, lineup pitchers and lineup batters on three tabs. Init prepares
 * the tabs and lists, and each Open fills them from the account and team passed in. The batters
 * can be switched between the lineups with and without DH, which changes only this view.
 */
namespace User;

/// <summary>Another user with his pitchers and batters.</summary>
public sealed class UserRosterPopupUI : PopupUI
{
    const int overviewText = 4000002,
        pitchersText = 4000006,
        battersText = 4000007;

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(UserRosterPopupUI));

    public Unit.UnitTabUI uiTabs = null!;
    public UIs.UserInfoUI uiUser = null!;
    public UIs.TeamLineupUI uiPitchers = null!,
        uiBatters = null!;
    Team? team;
    /// <summary>
    /// Apply sets it from the team; OnWithDH then flips it for the display alone.
    /// </summary>
    bool isWithDH = true;

    protected override int titleTID => 4000035;

    public static void Open(UserTeamInfo info) => Open(info.account, info.team);

    static void Open(Account account, Team team) => MainUI.ActiveUI<UserRosterPopupUI>(UI.UserRosterPopupUI, rUI)?.Apply(account, team);

    public override void Init()
    {
        base.Init();
        uiTabs.SetTab(0, 0, overviewText);
        uiTabs.SetTab(1, 1, pitchersText);
        uiTabs.SetTab(2, 2, battersText);
        uiTabs.SelectTab(0);
        uiUser.InitUIs();
        uiPitchers.InitUIs(isPitcher: true, isAllPitcher: false);
        uiBatters.InitUIs(isPitcher: false, isAllPitcher: false);
    }

    void Apply(Account account, Team team)
    {
        this.team = team;
        isWithDH = team.isWithDH;
        uiTabs.SelectTab(0);
        uiUser.Apply(account, team);
        uiPitchers.Apply(team.roster.GetLineupPitchers(), true, false);
        SetLineupBatters();
    }

    public void OnWithDH()
    {
        isWithDH = !isWithDH;
        SetLineupBatters();
    }

    void SetLineupBatters()
    {
        // The team is null before the first Apply, and a switch until then only flips the flag.
        if (team != null)
            uiBatters.Apply(isWithDH ? team.roster.GetLineupBatters() : team.roster.GetLineupBatters(0), false, isWithDH);
    }
}
