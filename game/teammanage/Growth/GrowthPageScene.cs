using static Manage.Utility;

namespace TeamManage;

/// <summary>The order of a growth page's list.</summary>
public enum Sort
{
    Grade,
    PlayerName,
    Team,
    Position,
    Overall,
    Customize,
    Max,
}

/// <summary>Which cards a growth page lists: those on the roster, or the others.</summary>
public enum PlayerType
{
    Lineup,
    Inven,
    Max,
}

/// <summary>A page that develops one card, which is chosen from a list.</summary>
public abstract class GrowthPageScene<TPanel>(TeamManageScene scene, SceneType type) : SubScene<TPanel>(scene, type, isRoot: false)
    where TPanel : UIBase
{
    protected PlayerType currentType = PlayerType.Max;
    protected Sort sort = Sort.Max;

    protected static PlayerType GetType(PlayerBase? card) => card is { isIncludeRoster: false } ? PlayerType.Inven : PlayerType.Lineup;

    /// <summary>The cards of the current tab.</summary>
    protected List<PlayerBase> GetCards() =>
        currentType == PlayerType.Lineup ? userTeam.players.GetRosterPlayers() : userTeam.players.GetNonRosterPlayers();

    /// <summary>Sorts the list in place: by grade and overall the best come first.</summary>
    protected List<PlayerBase> GetSortPlayers(List<PlayerBase> cards)
    {
        var key = sort switch
        {
            Sort.PlayerName => PlayerSortUI.Sort.PlayerName,
            Sort.Team => PlayerSortUI.Sort.Team,
            Sort.Position => PlayerSortUI.Sort.Position,
            Sort.Overall => PlayerSortUI.Sort.Overall,
            _ => PlayerSortUI.Sort.Grade,
        };
        return PlayerSortUI.GetSortPlayers(cards, key, isAscending: sort is not (Sort.Grade or Sort.Overall));
    }
}

/// <summary>A card list with a drop-down for its order.</summary>
public abstract class SortedListUI : UIBase
{
    const int overallText = 1910025,
        nameText = 1910026,
        teamText = 1910027,
        positionText = 1910028,
        gradeText = 1910029,
        openStepsText = 1910131;

    public CardListUI list = null!;
    public Tarq.UI.UIDropdown dropDown = null!;
    public Action<Sort>? onClickSort;
    Sort shownSort;

    /// <summary>The orders up to this one are offered.</summary>
    protected virtual Sort lastSort => Sort.Position;

    static int GetSortStringID(Sort sort) =>
        sort switch
        {
            Sort.Grade => gradeText,
            Sort.PlayerName => nameText,
            Sort.Team => teamText,
            Sort.Position => positionText,
            Sort.Overall => overallText,
            Sort.Customize => openStepsText,
            _ => 0,
        };

    public override void Init()
    {
        List<string> options = [.. Enumerable.Range(0, (int)lastSort + 1).Select(static i => GetString(GetSortStringID((Sort)i)))];
        dropDown.Setting(OnValueChanged, options, 0);
    }

    /// <summary>Shows an order without reporting it.</summary>
    public void ResetSort(Sort sort)
    {
        shownSort = sort;
        dropDown.value = (int)sort;
    }

    void OnValueChanged(int index)
    {
        if ((Sort)index == shownSort)
            return;
        shownSort = (Sort)index;
        Sounds.Ok();
        onClickSort?.Invoke(shownSort);
    }
}

/// <summary>The panel of the training and potential pages: the chosen card on the left, the list on the right.</summary>
public abstract class GrowthPageUI : SortedListUI
{
    const int rosterText = 1910070,
        reserveText = 1910071;

    public Unit.UnitTabUI tab_Players = null!;
    public PlayerCard_Small card = null!;
    public Text label_Non = null!,
        label_NonDesc = null!;
    public Action<PlayerType>? onClickTabs;
    public PlayerBase? selectPb { get; protected set; }

    public override void Init()
    {
        base.Init();
        tab_Players.SetTab(0, (int)PlayerType.Lineup, rosterText);
        tab_Players.SetTab(1, (int)PlayerType.Inven, reserveText);
        tab_Players.onSelect = OnClickTabs;
        list.onClick = OnClickCard;
        list.onDrawn = row => row.CheckAllSelectCard(selectPb);
    }

    public void SelectTab(PlayerType type) => tab_Players.SelectTab((int)type);

    public void ApplyPlayers(List<PlayerBase> cards, bool isRefresh = false) => list.SetPlayerData(cards, isRefresh);

    public void OnMoveToSelectCard() => list.ScrollTo(selectPb);

    /// <summary>Shows a card on the left, or the hint to choose one.</summary>
    public abstract void RefreshInfo(PlayerBase? pb);

    void OnClickTabs(int index) => onClickTabs?.Invoke((PlayerType)index);

    protected virtual void OnClickCard(PlayerBase pb)
    {
        RefreshInfo(pb);
        list.RefreshItems();
    }
}
