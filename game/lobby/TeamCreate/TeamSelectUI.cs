/// <summary>Thirty clubs by league and division: a page for each division, and all clubs of the league at a glance.</summary>
public sealed class TeamSelectUI : UIBase
{
    const int firstText = 1900002;

    /// <summary>
    /// Division IDs count from 1, while pages, pools and go_Team count from 0: division 3 is page
    /// 2.
    /// </summary>
    const int divisions = 3;
    const string atlas = "TeamCreate";

    public sealed class LeagueSelectTabUI
    {
        const float faded = 0.3f;

        public RawImage? tex_LeagueLogo;
        public Image? sprite_Bg,
            img_Line;
        public CanvasGroup? go_Active;
        int currLeagueID { get; set; }

        /// <summary>
        /// The chosen league's tab is opaque, with background and line; another one fades to 0.3
        /// and loses both.
        /// </summary>
        public void Apply(int leagueID, int selLeagueID)
        {
            currLeagueID = leagueID;
            bool isSelected = leagueID == selLeagueID;
            UIUtil.SetRawImage(tex_LeagueLogo, Manage.Utility.GetTextureLeagueMark256Primary(leagueID));
            UIUtil.SetAlpha(go_Active, isSelected ? 1 : faded);
            UIUtil.SetAlpha(sprite_Bg, isSelected ? 1 : 0);
            UIUtil.SetActive(img_Line, isSelected);
        }
    }

    public sealed class DivisionSelectTabUI
    {
        const float faded = 0.6f;

        public Text? label_Division;
        public Image? sprite_Page;

        public void SetSelected(bool value)
        {
            UIUtil.SetColor(label_Division, value ? 1 : 11);
            UIUtil.SetColor(sprite_Page, value ? 1 : 11);
            UIUtil.SetAlpha(label_Division, value ? 1 : faded);
            UIUtil.SetAlpha(sprite_Page, value ? 1 : 0);
        }
    }

    public sealed class LeagueDivisionUI
    {
        public Image? sprite_League;
        public Text? label_Division,
            label_DivisionName;

        public void Apply(int leagueID, int divisionID)
        {
            // League 1 has its own picture and colour; any other ID gets the second pair.
            UIUtil.SetImage(sprite_League, UIUtil.GetAtlas(atlas), leagueID == 1 ? "bg_kestrel" : "bg_osprey");
            UIUtil.SetColor(label_Division, leagueID == 1 ? 21 : 15);
            UIUtil.SetText(label_DivisionName, Manage.Utility.GetDivisionString(divisionID));
        }
    }

    /// <summary>
    /// onChangeTeam follows the player's choices only: Apply sets the first club without calling
    /// it.
    /// </summary>
    public Action<int>? onChangeTeam,
        onReviewTeam,
        onSelectTeam;
    public ScrollSnap scrollSnap = null!;
    public List<LeagueSelectTabUI> tog_LeagueSelectTab = [];
    public LeagueMapInfoUI uiLeagueMapInfo = null!;
    public List<DivisionSelectTabUI> uiDivisionSelectTab = [];
    public List<LeagueDivisionUI> uiLeagueDivision = [];
    public List<Text> unit_Strings = [];
    public GameObject[] go_Team = new GameObject[divisions];
    /// <summary>
    /// The entries are null until Init has made the pools, which is why Init must run before Apply.
    /// </summary>
    readonly GameObjectPool?[] go_Pool_DivisionTeam = new GameObjectPool?[divisions];
    /// <summary>
    /// The club items now on show, of all three divisions together. 15 is a starting capacity, not
    /// a limit.
    /// </summary>
    readonly List<TeamListTabItemUI> uis = new(15);
    /// <summary>
    /// These describe one choice: code that changes the league or division must also choose a club
    /// that belongs there.
    /// </summary>
    int selTeamTID,
        selLeagueID,
        selDivisionID;

    /// <summary>The page turns to a club that was chosen on the map, and must not choose another one.</summary>
    bool isScrolledForce;

    public override void Init()
    {
        base.Init();
        // The text IDs are consecutive, so the order of the labels counts: the third one gets
        // 1900002 + 2 = 1900004.
        for (int i = 0; i < unit_Strings.Count; i++)
            UIUtil.SetText(unit_Strings[i], firstText + i);
        var item = new UIResc("UIs/TeamSelect", "TeamListTabUI").GetObject();
        for (int i = 0; i < divisions; i++)
            go_Pool_DivisionTeam[i] = GameObjectPool.MakeComponent(go_Team[i], item, 5, 1);
        uiLeagueMapInfo.Init();
        uiLeagueMapInfo.onClickSelectTeam = OnSelect_TeamByMap;
        scrollSnap.onPageChanged.AddListener(OnPageChanged);
    }

    public void Apply(int teamID)
    {
        // An unknown ID falls back to the first club of league 1, division 1. If that is missing
        // too, nothing changes.
        if ((TeamInfoTBL.GetData(teamID) ?? TeamInfoTBL.GetFirstTeamByLeagueInfo(1, 1)) is not { } team)
            return;
        (selTeamTID, selLeagueID, selDivisionID) = (team.teamTID, team.leagueID, team.divisionID);
        SetLeagueTabs();
        // The items must exist before RefreshByDivision, which marks the chosen one among them.
        SetTeamListTab(selLeagueID);
        scrollSnap.SetPage(0);
        RefreshByDivision();
    }

    void SetLeagueTabs()
    {
        for (int i = 0; i < tog_LeagueSelectTab.Count; i++)
            tog_LeagueSelectTab[i].Apply(i + 1, selLeagueID);
    }

    void SetTeamListTab(int leagueID)
    {
        // Each item goes back to the pool it came from, which only its division tells. This has to
        // happen before the list is cleared, or the items would be lost to the pools.
        foreach (var item in uis)
            go_Pool_DivisionTeam[item.division]!.Push(item.gameObject);
        uis.Clear();
        for (int i = 0; i < divisions; i++)
        {
            // A division without a list of clubs just stays empty; the others are still filled.
            if (Manage.Utility.GetTeamTIDsByLeagueInfo(leagueID, i + 1, true) is not { } teams)
                continue;
            foreach (int team in Enumerable.Reverse(teams))
            {
                if (go_Pool_DivisionTeam[i]!.AddChild<TeamListTabItemUI>(go_Team[i]) is not { } item)
                    continue;
                // The index of the pool, needed when the item is pushed back at the next change of
                // league.
                item.division = i;
                // Leaves the item unmarked, so the caller has to run RefreshItems afterwards.
                item.Apply(team);
                item.onClick = OnSelect_TeamByTab;
                uis.Add(item);
            }
        }
    }

    void RefreshByDivision()
    {
        for (int i = 0; i < uiDivisionSelectTab.Count; i++)
            uiDivisionSelectTab[i].SetSelected(i + 1 == selDivisionID);
        for (int i = 0; i < uiLeagueDivision.Count; i++)
            uiLeagueDivision[i].Apply(selLeagueID, i + 1);
        RefreshMap();
        RefreshItems();
    }

    void RefreshMap() => uiLeagueMapInfo.Apply(selLeagueID, selDivisionID, selTeamTID);

    /// <summary>
    /// Goes through all items, so the club chosen before loses its mark in the same pass.
    /// </summary>
    void RefreshItems() => uis.ForEach(item => item.SetSelectTeam(item.teamID == selTeamTID));

    public void OnSelect_Kestrel() => OnSelectLeague(1);

    public void OnSelect_Osprey() => OnSelectLeague(2);

    void OnSelectLeague(int leagueID)
    {
        // Without this, a press on the current league would replace the chosen club with the first
        // of its division.
        if (leagueID == selLeagueID)
            return;
        AppSound.PlayUISound(UIEffectSound.TabSelect);
        SetToggleLeague(leagueID);
    }

    void SetToggleLeague(int leagueID)
    {
        // The list can't be built without pools, so a league chosen before Init is ignored.
        if (go_Pool_DivisionTeam[0] == null)
            return;
        selLeagueID = leagueID;
        // The division is kept and the club is not: from a club in league 1, division 2, the
        // choice moves to the first club of league 2, division 2.
        selTeamTID = Manage.Utility.GetFirstTeamTIDByLeagueInfo(leagueID, selDivisionID);
        SetLeagueTabs();
        SetTeamListTab(leagueID);
        RefreshByDivision();
        scrollSnap.GoToPage(selDivisionID - 1);
        onChangeTeam?.Invoke(selTeamTID);
    }

    /// <summary>
    /// Takes a division ID, not a page index. Turning the page does the rest: for 2 it goes to page
    /// 1, and OnPageChanged makes that division 2 again, picks its first club and refreshes.
    /// </summary>
    public void OnSelect_Division(int index)
    {
        selDivisionID = index;
        scrollSnap.GoToPage(index - 1);
    }

    void OnPageChanged(int currPage)
    {
        // The turn was started by OnSelect_TeamByMap, which has already set and shown the club.
        // Going on would replace it with the first of the division. The flag covers a single turn.
        if (isScrolledForce)
        {
            isScrolledForce = false;
            return;
        }
        selDivisionID = currPage + 1;
        selTeamTID = Manage.Utility.GetFirstTeamTIDByLeagueInfo(selLeagueID, selDivisionID);
        RefreshByDivision();
        onChangeTeam?.Invoke(selTeamTID);
    }

    /// <summary>
    /// Leaves league, division and page alone and redraws only the map; the caller brings the items
    /// up to date.
    /// </summary>
    void OnSelect_Team(int teamTID)
    {
        if (teamTID == selTeamTID)
            return;
        selTeamTID = teamTID;
        RefreshMap();
        onChangeTeam?.Invoke(teamTID);
    }

    void OnSelect_TeamByTab(int teamID)
    {
        if (teamID == selTeamTID)
            return;
        OnSelect_Team(teamID);
        RefreshItems();
    }

    /// <summary>
    /// Unlike a club tab, the map can lead to another division, so the division is looked up and
    /// everything is refreshed.
    /// </summary>
    void OnSelect_TeamByMap(int teamTID)
    {
        if (teamTID == selTeamTID)
            return;
        selTeamTID = teamTID;
        selDivisionID = Manage.Utility.GetDivisionIDByTeamTID(teamTID);
        RefreshByDivision();
        // The scroll view reports only a change of page.
        isScrolledForce = scrollSnap.currentPage != selDivisionID - 1;
        // The flag must be set before the turn, in case the page change is reported at once. From
        // page 0 to a club in division 3 it is true and OnPageChanged clears it. For a club on the
        // current page it stays false, or the player's next swipe would be swallowed.
        scrollSnap.GoToPage(selDivisionID - 1);
        onChangeTeam?.Invoke(teamTID);
    }

    public void OnClick_RosterReview()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        onReviewTeam?.Invoke(selTeamTID);
    }

    public void OnClick_Next()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        onSelectTeam?.Invoke(selTeamTID);
    }

    // Nothing in the game uses this.
    public void SetNaviInfo() { }
}

/// <summary>A club in the row of its division.</summary>
public sealed class TeamListTabItemUI : UIBase
{
    public Unit.UnitTeamUI unit_Team = null!;
    public Image sprite_Selected = null!;
    public Action<int>? onClick;
    /// <summary>
    /// Index from 0, unlike the division IDs; TeamSelectUI sets it and finds the item's pool by it.
    /// </summary>
    internal int division;

    public int teamID { get; private set; }

    public void Apply(int teamID)
    {
        this.teamID = teamID;
        unit_Team.Apply(teamID);
        SetSelectTeam(false);
    }

    public void SetSelectTeam(bool value)
    {
        UIUtil.SetActive(sprite_Selected, value);
        // teamNames needs at least two entries; each has its own pair of colours for chosen and
        // not chosen.
        UIUtil.SetColor(unit_Team.teamNames[0].text, value ? 11 : 10);
        UIUtil.SetColor(unit_Team.teamNames[1].text, value ? 1 : 11);
    }

    public void OnClick()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        onClick?.Invoke(teamID);
    }
}

/// <summary>All clubs of a league by their emblems; those of the chosen division stand out.</summary>
public sealed class LeagueMapInfoUI : UIBase
{
    public sealed class TeamInfoUI
    {
        const float faded = 0.2f;

        public RawImage? tex_TeamLogo;
        public GameObject? go_Selected;
        public Button? btn_Team;
        public int teamTID { get; private set; }

        public void Apply(int teamTID, int selTeamTID)
        {
            this.teamTID = teamTID;
            UIUtil.SetRawImage(tex_TeamLogo, Manage.Utility.GetTextureTeamMark256Primary(teamTID));
            UIUtil.SetActive(go_Selected, teamTID == selTeamTID);
        }

        /// <summary>
        /// Compares by the teamTID that Apply has stored, so Apply must come first. Emblems of
        /// other divisions fade to 0.2.
        /// </summary>
        public void SetHighlightDivision(int divisionID) =>
            UIUtil.SetAlpha(tex_TeamLogo, Manage.Utility.GetDivisionIDByTeamTID(teamTID) == divisionID ? 1 : faded);
    }

    public sealed class LeagueTeamInfoUI
    {
        public GameObject? go_LeagueGroup;
        public List<TeamInfoUI> lstTeamInfo = [];
        int leagueID { get; set; }

        public void Apply(int leagueID, int selLeagueID, int divisionID, int selTeamTID)
        {
            this.leagueID = leagueID;
            var teams = TeamInfoTBL.GetTeamListByLeagueID(leagueID, true);
            // Stops at the shorter of the two lists, so emblems and clubs needn't match in number.
            for (int i = 0; i < lstTeamInfo.Count && i < teams.Count; i++)
            {
                lstTeamInfo[i].Apply(teams[i].teamTID, selTeamTID);
                lstTeamInfo[i].SetHighlightDivision(divisionID);
            }
            // Each league's group is filled, but only the chosen league's is shown.
            UIUtil.SetActive(go_LeagueGroup, leagueID == selLeagueID);
        }
    }

    public Action<int>? onClickSelectTeam;
    public List<LeagueTeamInfoUI> lstTeamInfoUI = [];
    int selLeagueID,
        selDivisionID,
        selTeamTID;

    public void Apply(int leagueID, int divisionID, int teamTID)
    {
        (selLeagueID, selDivisionID, selTeamTID) = (leagueID, divisionID, teamTID);
        // The place in the list gives the league ID: entry 0 is league 1.
        for (int i = 0; i < lstTeamInfoUI.Count; i++)
            lstTeamInfoUI[i].Apply(i + 1, selLeagueID, selDivisionID, selTeamTID);
    }

    public override void Init()
    {
        base.Init();
        // The ID is read at the click, not here. The buttons can therefore be wired before Apply
        // has assigned any club, and they follow each later change.
        foreach (var team in lstTeamInfoUI.SelectMany(static league => league.lstTeamInfo))
            UIUtil.SetButtonAction(team.btn_Team, () => OnClick_SelectTeam(team.teamTID));
    }

    void OnClick_SelectTeam(int teamTID) => onClickSelectTeam?.Invoke(teamTID);
}
