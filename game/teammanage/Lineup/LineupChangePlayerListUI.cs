/*
 * Switches between two scrolling card lists, the line-up and the reserve, and marks the two picks
 * of an exchange in them. Apply sets the mode, shows the matching list and hands it the cards;
 * each drawn row then passes through ApplyScrollItem, which adds the place tag and the marks.
 * Clicks on cards and tabs are only passed on to the owner's callbacks, and the owner answers with
 * Apply or SetSelectPlayer.
 */
using static UIUtil;
using Mark = PlayerCard_Small.SelectType;

namespace TeamManage;

/// <summary>The candidates of an exchange, on two tabs: the line-up itself and the reserve.</summary>
public sealed class LineupChangePlayerListUI : UIBase
{
    const int lineupText = 1910013,
        reserveText = 1910014,
        pitchingStaffText = 1910030,
        nobodyCanTakeThisPlaceText = 1911070;

    public PlayerSortUI sortUI = null!;
    public List<ToggleBtn> btn_Tabs = [];
    public CardListUI scroll_Lineup = null!,
        scroll_Inven = null!;
    public Action? onClickLineup,
        onClickInven;
    public Action<PlayerBase>? onClickCard;
    PlayerBase? outPick,
        inPick;

    /// <summary>The line-up is shown; its cards carry a tag with their place.</summary>
    bool isTag;
    bool isBatter;

    /// <summary>
    /// Follows isTag, so Apply has to set that before it reaches for the list.
    /// </summary>
    CardListUI shownList => isTag ? scroll_Lineup : scroll_Inven;

    public override void Init()
    {
        btn_Tabs[(int)LineupChangePopupUI.TabType.Inven].SetString(reserveText);
        foreach (var list in (CardListUI[])[scroll_Lineup, scroll_Inven])
        {
            SetText(list.label_Empty, nobodyCanTakeThisPlaceText);
            // The callback is read at the time of the click, so the owner may set onClickCard
            // after Init.
            list.onClick = card => onClickCard?.Invoke(card);
            list.onDrawn = ApplyScrollItem;
        }
    }

    public void Apply(LineupChangePopupUI.TabType tab, List<PlayerBase> cards, bool forBatters)
    {
        (isTag, isBatter) = (tab == LineupChangePopupUI.TabType.Lineup, forBatters);
        btn_Tabs[(int)LineupChangePopupUI.TabType.Lineup].SetString(isBatter ? lineupText : pitchingStaffText);
        // The line-up keeps the order it is given, and an empty reserve has nothing to sort.
        sortUI.SetActive(!isTag && cards.Count > 0);
        SetActiveLineup(isTag);
        shownList.SetPlayerData(cards);
        SetToggles(tab);
    }

    void SetActiveLineup(bool isLineup)
    {
        scroll_Lineup.SetActive(isLineup);
        scroll_Inven.SetActive(!isLineup);
    }

    void SetToggles(LineupChangePopupUI.TabType tab)
    {
        // The buttons must stand in the order of TabType: Lineup at 0, Inven at 1.
        foreach (var (i, button) in btn_Tabs.Index())
            button.SetIcon(i == (int)tab);
    }

    public void SetSelectPlayer(PlayerBase? leaving, PlayerBase? entering)
    {
        (outPick, inPick) = (leaving, entering);
        // The picks are stored first because ApplyScrollItem reads them while rows are drawn.
        shownList.RefreshItems();
    }

    void ApplyScrollItem(RecycleCardItem row)
    {
        if (isTag)
            row.ApplyForLineUp(isBatter);
        SetSelectCardUI(row);
    }

    void SetSelectCardUI(RecycleCardItem row)
    {
        row.OnSelectPlayer(outPick, Mark.Out);
        row.OnSelectPlayer(inPick, Mark.In);
    }

    public void OnClickLineup() => onClickLineup?.Invoke();

    public void OnClickInven() => onClickInven?.Invoke();
}
