/*
 * Shows the record of a game under two rows of tabs, one for the kind of record and one for the
 * side whose players are listed. The public Apply methods, for a match against a user and for a
 * season game, check their data and pass it to the private one, which keeps the result and fills
 * all groups. Choosing another side refills the player lists from that kept result. Init has to
 * come first, because it prepares the tabs and lists.
 */
using Match;

/// <summary>The full record of a game: its summary, and each side's batters and pitchers.</summary>
public sealed class MatchRecordPopupUI : PopupUI
{
    const int awayText = 1100031,
        homeText = 1100032,
        firstTabText = 1701041;

    enum TabType
    {
        Record,
        Batter,
        Pitcher,
        Max,
    }

    public static readonly UIResc uiResc = new("UIs/MatchResult", "MatchRecordPopupUI");

    public Unit.UnitTabUI uiTabs = null!,
        uiFieldTabs = null!;
    public MatchRecordGameInfoUI group_RecordUI = null!;
    public MatchRecordPlayerInfoUI group_BatterUI = null!,
        group_PitcherUI = null!;

    /// <summary>
    /// Kept for OnSelectField, which needs it to list the other side.
    /// </summary>
    GameResult? gameResult;

    /// <summary>The side whose players are listed.</summary>
    FieldType fieldType = FieldType.Home;

    protected override int titleTID => 1701040;

    public override void Init()
    {
        base.Init();
        uiTabs.onSelect = OnSelectTab;
        // One number serves as position, value and text offset: Batter is 1 and takes text
        // 1701042. Max only ends the loop.
        for (var tab = TabType.Record; tab < TabType.Max; tab++)
            uiTabs.SetTab((int)tab, (int)tab, firstTabText + (int)tab);
        uiTabs.SelectTab((int)TabType.Record);
        uiFieldTabs.onSelect = OnSelectField;
        uiFieldTabs.SetTab(0, (int)FieldType.Away, awayText);
        uiFieldTabs.SetTab(1, (int)FieldType.Home, homeText);
        uiFieldTabs.SelectTab((int)FieldType.Home);
        group_BatterUI.Init();
        group_PitcherUI.Init();
    }

    public void Apply(DataManager? dataMgr)
    {
        if (dataMgr is { awayTeam: { } away, homeTeam: { } home })
            Apply(dataMgr.gameResult, away, home, dataMgr.gameMode is GameMode.NetworkMatch_Action or GameMode.NetworkMatch_Simul);
    }

    public void Apply(SeasonManager? seasonMgr)
    {
        // Without a result or one of the teams nothing is changed. An all-star game is shown
        // without season figures.
        if (seasonMgr?.GetUserMatchPlay() is { matchResult: { } result, awayTeam: { } away, homeTeam: { } home } game)
            Apply(result, away, home, !game.isAllStar);
    }

    void Apply(GameResult result, TeamInfo away, TeamInfo home, bool isPutSeason)
    {
        (gameResult, fieldType) = (result, MatchResultUI.UserSide(away, home));
        // fieldType already holds the new side here, so a callback from this selection finds no
        // change, and the lists are filled once, below.
        uiFieldTabs.SelectTab((int)fieldType);
        SetGameRecord(result, fieldType, away, home, isPutSeason);
        SetTeamRecord(result, fieldType);
    }

    void SetGameRecord(GameResult result, FieldType myFieldType, TeamInfo away, TeamInfo home, bool isPutSeason) =>
        group_RecordUI.Apply(result, myFieldType, away.seasonRecords, home.seasonRecords, isPutSeason);

    void SetTeamRecord(GameResult? result, FieldType side)
    {
        // Any side but Away means the home team, so FieldType.Max, for a game without a team of
        // the user, lists the home players.
        if ((side == FieldType.Away ? result?.awayTeamRecord : result?.homeTeamRecord) is not { } team)
            return;
        group_BatterUI.Apply(false, team);
        group_PitcherUI.Apply(true, team);
    }

    /// <summary>
    /// The summary shows both teams at once and needs no choice of side.
    /// </summary>
    void OnSelectTab(int tab) => UIUtil.SetActive(uiFieldTabs, tab != (int)TabType.Record);

    void OnSelectField(int side)
    {
        if (fieldType == (FieldType)side)
            return;
        fieldType = (FieldType)side;
        SetTeamRecord(gameResult, fieldType);
    }

    /// <summary>
    /// Lets go of the result and sets a side that neither tab stands for, so no earlier choice is
    /// carried over.
    /// </summary>
    public override void OnClose()
    {
        (gameResult, fieldType) = (null, FieldType.Max);
        base.OnClose();
    }
}
