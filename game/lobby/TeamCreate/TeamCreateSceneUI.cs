/*
 * Leads a new player from the welcome to the founding of his account. TeamCreateSceneUI owns four
 * panels, each in a slot of its own, and the panels report to it through callbacks instead of
 * calling each other. The welcome page gives way to the team page, whose choice comes back as a
 * team ID and opens either the roster preview or the last question. A yes there ends in
 * OnConfirmed, which adds the nation and passes both IDs to the scene through onCreate.
 */
namespace TeamCreate;

/// <summary>The way to the first club: a welcome, the choice, and a last question.</summary>
public sealed class TeamCreateSceneUI : UIManager
{
    /// <summary>
    /// The values are slot numbers and their order matters: Open puts those below
    /// TeamReviewPopupUI, 0 and 1, under rootScene and the popups, 2 and 3, under rootPopup.
    /// </summary>
    enum UIType
    {
        WelcomePageUI,
        TeamSelectPageUI,
        TeamReviewPopupUI,
        TeamConfirmPopupUI,
        Max,
    }

    public GameObject rootScene = null!,
        rootPopup = null!;
    /// <summary>
    /// Takes the team first, then the nation; TeamCreateScene sets it to send the request.
    /// </summary>
    public Action<int, int>? onCreate;
    int selTeamTID,
        nationTID;

    public override void Init()
    {
        // Max comes after the last panel, so its value, 4, is the number of slots needed.
        NewBases((int)UIType.Max);
        base.Init();
        MainUI.SetScenePopupDepth(rootPopup);
        if (Open<TeamCreateWelcomePageUI>(UIType.WelcomePageUI, true) is { } welcome)
            welcome.onClickNextStep = OnSelectTeamPage;
        // Made and filled now but kept hidden, so the page is ready when the player leaves the
        // welcome.
        if (Open<TeamSelectUI>(UIType.TeamSelectPageUI, false) is { } select)
        {
            select.onReviewTeam = OnReviewTeam;
            select.onSelectTeam = OnSelectTeam;
            select.Apply(Manage.Utility.GetFirstTeamTIDByLeagueInfo(1, 1));
        }
        MainTopUI.Hide();
        MainBottomUI.Hide();
        selTeamTID = 0;
    }

    static UIResc GetResc(UIType type) =>
        type switch
        {
            UIType.WelcomePageUI => new("UIs/TeamCreate", "TeamCreateWelcomePageUI"),
            UIType.TeamSelectPageUI => new("UIs/TeamSelect", "TeamSelectUI"),
            UIType.TeamReviewPopupUI => new("UIs/TeamSelect", "RosterPreviewPopupUI"),
            UIType.TeamConfirmPopupUI => new("UIs/TeamSelect", "TeamConfirmPopupUI"),
            _ => default,
        };

    T? Open<T>(UIType type, bool isShown)
        where T : UIBase
    {
        var panel = Active<T>((int)type, GetResc(type), type < UIType.TeamReviewPopupUI ? rootScene : rootPopup, false);
        panel?.SetActive(isShown);
        return panel;
    }

    void OnSelectTeamPage()
    {
        Inactive((int)UIType.WelcomePageUI);
        Open<TeamSelectUI>(UIType.TeamSelectPageUI, true);
    }

    void OnReviewTeam(int teamTID) => Open<RosterPreviewPopupUI>(UIType.TeamReviewPopupUI, true)?.Apply(teamTID);

    void OnSelectTeam(int teamTID)
    {
        // An ID below 1, such as the 0 that selTeamTID starts from, is no club, and no question
        // opens for it.
        if (teamTID < 1)
            return;
        // Kept for OnConfirmed, as the popup's onCreate carries no arguments.
        selTeamTID = teamTID;
        if (Open<TeamConfirmPopupUI>(UIType.TeamConfirmPopupUI, true) is not { } confirm)
            return;
        confirm.Apply(teamTID);
        confirm.onCreate = OnConfirmed;
    }

    void OnConfirmed()
    {
        // The player isn't asked for a nation; it is looked up when he confirms.
        nationTID = Manage.Utility.GetRegionNationTID();
        // The scene ends with the answer, whatever it is; until then the team must not be founded again.
        gameObject.GetOrAdd<CanvasGroup>().interactable = false;
        onCreate?.Invoke(selTeamTID, nationTID);
    }

    public override void Clear()
    {
        for (int i = 0; i < slotCount; i++)
            Remove(i);
        base.Clear();
    }
}

/// <summary>The first words to a new player.</summary>
public sealed class TeamCreateWelcomePageUI : UIBase
{
    const int welcomeText = 1900001;

    public Action? onClickNextStep;
    public Text desc = null!;

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(desc, welcomeText);
    }

    public void OnClickNextStep()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        onClickNextStep?.Invoke();
    }
}

/// <summary>The players that a club starts with.</summary>
public sealed class RosterPreviewPopupUI : UIBase
{
    const int pitchersText = 1900012,
        battersText = 1900013,
        rosterText = 1900014;

    public PopupFrameUI uiFrame = null!;
    public Unit.UnitTeamUI uiTeam = null!;
    public Unit.UnitTabUI uiTabs = null!;
    public User.UIs.TeamLineupUI uiPitchers = null!,
        uiBatters = null!;

    public override void Init()
    {
        base.Init();
        uiFrame.Init(OnClick_Close);
        uiFrame.SetTitle(rosterText);
        uiTabs.SetTab(0, 0, pitchersText);
        uiTabs.SetTab(1, 1, battersText);
        uiTabs.SelectTab(0);
        uiPitchers.InitUIs(isPitcher: true, isAllPitcher: false);
        uiBatters.InitUIs(isPitcher: false, isAllPitcher: false);
    }

    public void Apply(int teamTID)
    {
        // Back to the pitchers, whatever tab was open for the club seen before.
        uiTabs.SelectTab(0);
        uiTeam.Apply(teamTID);
        uiPitchers.Apply(Manage.Utility.GetPitchersByTeamTID(teamTID), true, false);
        // The last argument is the one that UserRosterPopupUI fills with isWithDH, so this preview
        // lists the batters as without DH.
        uiBatters.Apply(Manage.Utility.GetBattersByTeamTID(teamTID), false, false);
    }

    void OnClick_Close() => SetActive(false);

    public override bool Shuts()
    {
        OnClick_Close();
        return true;
    }
}

/// <summary>Asks once more before the account is founded.</summary>
public sealed class TeamConfirmPopupUI : UIBase
{
    const int yesText = 1001009,
        noText = 1001010,
        startWithThisTeamText = 1900007;

    public Action? onCreate;
    public PopupFrameUI uiFrame = null!;
    public RawImage tex_LeagueLogo = null!;
    public Text txt_LeagueDivision = null!,
        txt_Desc = null!,
        txt_Ok = null!,
        txt_Cancel = null!;
    public Unit.UnitTeamUI unit_TeamInfo = null!;

    public override void Init()
    {
        base.Init();
        uiFrame.Init();
        uiFrame.SetActiveTitle(false);
        UIUtil.SetText(txt_Desc, startWithThisTeamText);
        UIUtil.SetText(txt_Ok, yesText);
        UIUtil.SetText(txt_Cancel, noText);
    }

    public void Apply(int teamTID)
    {
        unit_TeamInfo.Apply(teamTID);
        // For an ID without a table row, the logo and the league line stay as they were; the club
        // panel has already been given the ID.
        if (TeamInfoTBL.GetData(teamTID) is not { } team)
            return;
        UIUtil.SetRawImage(tex_LeagueLogo, Manage.Utility.GetTextureLeagueMark256Primary(team.leagueID));
        UIUtil.SetText(txt_LeagueDivision, Manage.Utility.GetLeagueAndDivisionStirng(team.leagueID, team.divisionID));
        UIUtil.SetText(txt_Desc, startWithThisTeamText);
    }

    public void OnClick_Ok()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        // The popup doesn't hide itself after a yes. OnConfirmed, set here by TeamCreateSceneUI,
        // decides what follows.
        onCreate?.Invoke();
    }

    public void OnClick_Close()
    {
        AppSound.PlayUISound(UIEffectSound.Cancel);
        SetActive(false);
    }

    /// <summary>
    /// Ends like OnClick_Close, but without its sound.
    /// </summary>
    public override bool Shuts()
    {
        SetActive(false);
        return true;
    }
}
