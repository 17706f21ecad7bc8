/*
 * Shows the reserve cards of one kind and lets the player choose some of them to grow, swap,
 * inspect or release. The scene supplies the cards and counts through Apply, and the panel answers
 * through its callbacks. selectPbs holds the choice: the list rows, the preview and the visible
 * buttons all follow it. So a change to it has to be followed by ApplySelection, and by a refresh
 * of the rows.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

public sealed class PlayerInvenSceneUI : UIBase
{
    const int battersText = 1910015,
        pitchersText = 1910016,
        releaseText = 1910017,
        addRoomText = 1910018,
        cardsText = 1910019,
        cardCountText = 1910020,
        nobodyInReserveText = 1910021,
        chooseCardsToReleaseText = 1910022,
        noMoreRoomCanBeAddedText = 1911011,
        cardsByPlaceText = 1911125;

    /// <summary>
    /// Batter and Pitcher are also the places of their tabs in tabUIs.
    /// </summary>
    public enum Type
    {
        None = -1,
        Batter,
        Pitcher,
        Max,
    }

    public List<ToggleBtn> tabUIs = [];
    public PlayerSortUI sortUI = null!;
    public CardListUI list = null!;
    public ChosenCardUI chosenUI = null!;
    public Button btn_Growup = null!,
        btn_Change = null!,
        btn_Detail = null!,
        btn_Remove = null!;
    public Text label_Remove = null!,
        label_AddInven = null!,
        label_PlayerCntTitle = null!,
        label_PlayerCnt = null!;
    public RectTransform rt_ToolTip = null!;
    public Action<Type>? onChangeTab;
    public Action<PlayerBase>? onGrowup,
        onChangeLineup,
        onDetail;
    public Action<List<PlayerBase>>? onRemove;
    public Action? onAddInven;

    /// <summary>In the order of the clicks.</summary>
    readonly List<PlayerBase> selectPbs = [];
    /// <summary>
    /// Worked out anew with each Apply, from the present limit.
    /// </summary>
    bool isAddInven;
    int rosterCount,
        nonRosterCount;

    public override void Init()
    {
        tabUIs[(int)Type.Batter].SetString(battersText);
        tabUIs[(int)Type.Pitcher].SetString(pitchersText);
        Controls.SetTexts(
            (label_Remove, releaseText),
            (label_AddInven, addRoomText),
            (label_PlayerCntTitle, cardsText),
            (list.label_Empty, nobodyInReserveText)
        );
        list.onClick = OnClickCard;
        // Rows get the live selection whenever they are drawn, so refreshing the list is enough to
        // update their marks.
        list.onDrawn = row => row.CheckAllSelectCard(selectPbs);
    }

    public void Apply(Type type, List<PlayerBase> cards, int onRoster, int inReserve, int maxCount)
    {
        // The old choice may hold cards that are no longer in the new list, so it is dropped
        // before the buttons are set.
        selectPbs.Clear();
        ApplySelection();
        sortUI.SetActive(cards.Count > 0);
        foreach (var (i, tab) in tabUIs.Index())
            tab.SetIcon(i == (int)type);
        list.SetPlayerData(cards);
        SetPlayerCount(onRoster, inReserve, maxCount);
    }

    public void SetSortUI(PlayerSortUI.Sort selectType, bool isAscending) => sortUI.Apply(selectType, isAscending);

    void SetPlayerCount(int onRoster, int inReserve, int maxCount)
    {
        (rosterCount, nonRosterCount) = (onRoster, inReserve);
        // False when the table has no row for this limit, or when the row adds 0.
        isAddInven = InvenAddCountPopupUI.StepAt(maxCount) is { addInvenValue: not 0 };
        SetText(label_PlayerCnt, cardCountText, rosterCount + nonRosterCount, maxCount);
    }

    void ApplySelection()
    {
        // Previews the card clicked last, or null when nothing is chosen.
        chosenUI.Apply(selectPbs.LastOrDefault());
        // These actions take one card, so their buttons show only for a choice of exactly one.
        foreach (var button in (Button[])[btn_Growup, btn_Change, btn_Detail])
            button.Show(selectPbs.Count == 1);
        btn_Remove.Show(selectPbs.Count > 0);
    }

    /// <summary>
    /// Works as a switch: Remove succeeds for a chosen card and ends the test, and a new card goes
    /// to the end. Once 255 are chosen, a further card is ignored, but chosen ones can still be
    /// taken out.
    /// </summary>
    void OnClickCard(PlayerBase card)
    {
        // A request counts its cards in one byte.
        if (!selectPbs.Remove(card) && selectPbs.Count < byte.MaxValue)
            selectPbs.Add(card);
        list.RefreshItems();
        ApplySelection();
    }

    public void OnClickBatter() => onChangeTab?.Invoke(Type.Batter);

    public void OnClickPitcher() => onChangeTab?.Invoke(Type.Pitcher);

    /// <summary>
    /// The index needs a choice; ApplySelection keeps this button hidden unless one card is
    /// selected.
    /// </summary>
    public void OnClickGrow() => onGrowup?.Invoke(selectPbs[0]);

    public void OnClickPlayerDetail() => onDetail?.Invoke(selectPbs[0]);

    public void OnClickChangeLineup() => onChangeLineup?.Invoke(selectPbs[0]);

    /// <summary>
    /// Locked cards can be chosen but are left out of a release: of three with one locked, two go
    /// on.
    /// </summary>
    List<PlayerBase> GetRemovePlayers() => selectPbs.FindAll(static card => !card.isLock);

    public void OnClickRemove()
    {
        Sounds.Ok();
        if (GetRemovePlayers() is { Count: > 0 } cards)
            onRemove?.Invoke(cards);
        else if (selectPbs.Count == 0)
            ToastPopupUI.Open(chooseCardsToReleaseText);
    }

    public void OnClickAddInven()
    {
        Sounds.Ok();
        if (isAddInven)
            onAddInven?.Invoke();
        else
            ToastPopupUI.Open(noMoreRoomCanBeAddedText);
    }

    /// <summary>
    /// Splits the total by place, using the counts of the last Apply: 60 as 25 on the roster and 35
    /// in reserve.
    /// </summary>
    public void OnClickTooltip()
    {
        Sounds.Ok();
        ToolTipUI.Active(
            rt_ToolTip,
            GetStringFormat(cardsByPlaceText, rosterCount + nonRosterCount, rosterCount, nonRosterCount),
            ToolTipUI.AlignType.Left
        );
    }
}
