using static Manage.Utility;
using static UIUtil;
using Mark = PlayerCard_Small.SelectType;

namespace TeamManage;

public sealed class PlayerInvenSceneUI : UIBase
{
    const int battersText = 1910015,
        pitchersText = 1910016,
        releaseText = 1910017,
        releaseCountText = 114000029,
        cardIsLockedText = 114000032,
        addRoomText = 1910018,
        cardsText = 1910019,
        cardCountText = 1910020,
        nobodyInReserveText = 1910021,
        chooseCardsToReleaseText = 1910022,
        noMoreRoomCanBeAddedText = 1911011,
        cardsByPlaceText = 1911125;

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
        btn_Detail = null!;
    public Toggle toggle_Several = null!;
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

    /// <summary>The card that is looked at.</summary>
    PlayerBase? selectPb;

    /// <summary>Marked for release, which takes a switch of its own: looking at a card never marks it.</summary>
    readonly List<PlayerBase> removePbs = [];
    bool isSeveral => toggle_Several.isOn;
    bool isAddInven;
    int rosterCount,
        nonRosterCount;

    public override void Init()
    {
        tabUIs[(int)Type.Batter].SetString(battersText);
        tabUIs[(int)Type.Pitcher].SetString(pitchersText);
        Controls.SetTexts((label_AddInven, addRoomText), (label_PlayerCntTitle, cardsText), (list.label_Empty, nobodyInReserveText));
        list.onClick = OnClickCard;
        list.onDrawn = ShowMarks;
    }

    public void Apply(Type type, List<PlayerBase> cards, bool isRefresh, int onRoster, int inReserve, int maxCount)
    {
        selectPb = null;
        DropMarks();
        ApplySelection();
        sortUI.SetActive(cards.Count > 0);
        foreach (var (i, tab) in tabUIs.Index())
            tab.SetIcon(i == (int)type);
        list.SetPlayerData(cards, isRefresh);
        SetPlayerCount(onRoster, inReserve, maxCount);
    }

    public void SetSortUI(PlayerSortUI.Sort selectType, bool isAscending) => sortUI.Apply(selectType, isAscending);

    void SetPlayerCount(int onRoster, int inReserve, int maxCount)
    {
        (rosterCount, nonRosterCount) = (onRoster, inReserve);
        isAddInven = InvenAddCountPopupUI.StepAt(maxCount) is { addInvenValue: not 0 };
        SetText(label_PlayerCnt, cardCountText, rosterCount + nonRosterCount, maxCount);
    }

    void ApplySelection()
    {
        chosenUI.Apply(selectPb);
        foreach (var button in (Button[])[btn_Growup, btn_Change, btn_Detail])
            button.Show(selectPb != null);
        SetText(label_Remove, isSeveral ? releaseCountText : releaseText, removePbs.Count);
    }

    /// <summary>Marks outlast sorting and a look at the other tab, but not what keeps a card from being released.</summary>
    void DropMarks()
    {
        var reserve = UserInfo.Inst.team.players.GetNonRosterPlayers();
        removePbs.RemoveAll(card => !isSeveral || card.isLock || !reserve.Contains(card));
    }

    public void RefreshLocks()
    {
        DropMarks();
        ShowSelection();
    }

    void ShowMarks(RecycleCardItem row)
    {
        row.CheckAllSelectCard(removePbs, Mark.Out);
        if (selectPb != null && !removePbs.Contains(selectPb))
            row.OnSelectPlayer(selectPb, Mark.Basic);
    }

    void OnClickCard(PlayerBase card)
    {
        if (isSeveral)
            MarkForRelease(card);
        selectPb = !isSeveral && card == selectPb ? null : card;
        ShowSelection();
    }

    void MarkForRelease(PlayerBase card)
    {
        if (removePbs.Remove(card))
            return;
        if (card.isLock)
            ToastPopupUI.Open(cardIsLockedText);
        // A request counts its cards in one byte.
        else if (removePbs.Count < byte.MaxValue)
            removePbs.Add(card);
    }

    void ShowSelection()
    {
        list.RefreshItems();
        ApplySelection();
    }

    public void OnChangeSeveral()
    {
        Sounds.Ok();
        removePbs.Clear();
        ShowSelection();
    }

    public void OnClickBatter() => onChangeTab?.Invoke(Type.Batter);

    public void OnClickPitcher() => onChangeTab?.Invoke(Type.Pitcher);

    public void OnClickGrow() => onGrowup?.Invoke(selectPb!);

    public void OnClickPlayerDetail() => onDetail?.Invoke(selectPb!);

    public void OnClickChangeLineup() => onChangeLineup?.Invoke(selectPb!);

    public void OnClickRemove()
    {
        Sounds.Ok();
        List<PlayerBase> cards =
            isSeveral ? [.. removePbs]
            : selectPb != null ? [selectPb]
            : [];
        if (cards.Count == 0)
            ToastPopupUI.Open(chooseCardsToReleaseText);
        else if (cards.Exists(static card => card.isLock))
            ToastPopupUI.Open(cardIsLockedText);
        else
            onRemove?.Invoke(cards);
    }

    public void OnClickAddInven()
    {
        Sounds.Ok();
        if (isAddInven)
            onAddInven?.Invoke();
        else
            ToastPopupUI.Open(noMoreRoomCanBeAddedText);
    }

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
