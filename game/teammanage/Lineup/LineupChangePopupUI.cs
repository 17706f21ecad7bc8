using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>Picks the card that leaves a place and the one that takes it. The page that has opened it sends the request.</summary>
public sealed class LineupChangePopupUI : PopupUI
{
    const int replaceText = 1910024,
        numberAndPositionText = 1911064,
        benchOnlyTradesWithRegularsText = 1911107,
        isOnRosterText = 1911108;

    public enum TabType
    {
        None = -1,
        Lineup,
        Inven,
        Max,
    }

    enum SelectType
    {
        None = -1,
        Out,
        In,
        Max,
    }

    public Text label_Change = null!,
        label_Position = null!,
        label_op = null!;
    public Button btn_Change = null!;
    public Image changeSprite = null!;
    public LineupChangePlayerListUI lstPlayerUI = null!;
    public LineupChangeSelectPlayersUI selectUI = null!;
    public GameObject popupRoot = null!;

    /// <summary>Gets the card that goes out and the one that comes in.</summary>
    public Action<PlayerBase, PlayerBase>? onClickChange;
    readonly PlayerBase?[] selPlayer = new PlayerBase?[(int)SelectType.Max];
    ChangeCheckPopupUI? checkPopupUI;
    TabType selectTab = TabType.None;
    SelectType latestPick = SelectType.None;
    PlayerSortUI.Sort sortType = PlayerSortUI.Sort.Max;
    bool isBatter,
        isDH,
        isAscending;

    protected override int titleTID => 1911006;

    PlayerBase? outPick => selPlayer[(int)SelectType.Out];
    PlayerBase? inPick => selPlayer[(int)SelectType.In];
    List<PlayerBase> lineup => LineupSlots.Read(isBatter, isDH);

    public override void Init()
    {
        base.Init();
        lstPlayerUI.Init();
        lstPlayerUI.onClickCard = OnClickCard;
        lstPlayerUI.onClickLineup = () => ChangeTab(TabType.Lineup);
        lstPlayerUI.onClickInven = () => ChangeTab(TabType.Inven);
        lstPlayerUI.sortUI.onSort = OnSort;
        selectUI.Init();
        selectUI.onClickCard = OnClickCard;
        SetText(label_Change, replaceText);
    }

    void InitVariable()
    {
        Array.Clear(selPlayer);
        (sortType, isAscending) = (PlayerSortUI.Sort.Overall, false);
        selectUI.Clear();
    }

    public void Apply(bool forBatters, bool withDH, TabType tab, PlayerBase card)
    {
        InitVariable();
        (isBatter, isDH, selectTab) = (forBatters, withDH, tab);
        selectUI.SetSubAbilityType(isBatter);
        SetTargetPlayer(card, IsBench(card));
        // For a card of the reserve, too, the question is now whose place it takes.
        selectTab = TabType.Lineup;
        SetPlayers();
        SetTitlePosition();
        SetEnableChangeBtn();
    }

    bool IsBench(PlayerBase card) => lineup.IndexOf(card) >= LineupCountDefine.BatterLineupCount && isBatter;

    /// <summary>A picked card is put back. Another one takes the next place, unless it is refused.</summary>
    void SetTargetPlayer(PlayerBase card, bool isBench)
    {
        if (Array.IndexOf(selPlayer, card) is >= 0 and var picked)
        {
            SetPick((SelectType)picked, null);
            return;
        }
        var place = isBench ? SelectType.In : nextPlace;
        if (IsChangeRoster(card, PartnerOf(place)))
            SetPick(place, card);
        else
            ToastPopupUI.Open(benchOnlyTradesWithRegularsText);
    }

    void SetPick(SelectType type, PlayerBase? card)
    {
        selPlayer[(int)type] = card;
        if (card != null)
            latestPick = type;
        selectUI.Apply((int)type, card);
    }

    /// <summary>With both picks made, another candidate takes the place of the latest one, so that they can be compared.</summary>
    SelectType nextPlace =>
        selectTab == TabType.Inven ? SelectType.In
        : outPick == null ? SelectType.Out
        : inPick == null ? SelectType.In
        : latestPick;

    PlayerBase? PartnerOf(SelectType place) => place == SelectType.In ? outPick : inPick;

    /// <summary>Within the roster two can trade places, unless both sit on the bench.</summary>
    bool IsChangeRoster(PlayerBase card, PlayerBase? partner)
    {
        if (!card.isIncludeRoster || partner is not { isIncludeRoster: true })
            return true;
        bool sitOnBench = isBatter && !LineupSlots.IsStarter(partner, true) && !LineupSlots.IsStarter(card, true);
        return !sitOnBench && IsSatisfyPosition(partner, card);
    }

    bool IsSatisfyPosition(PlayerBase a, PlayerBase b) => isBatter ? IsSatisfyByBatterPosition(a, b) : IsSatisfyByPitcherPosition(a, b);

    bool IsExistRoster() => outPick is { isIncludeRoster: true } && inPick != null;

    /// <summary>False when the line-up would hold two cards of one player.</summary>
    bool IsExistPlayer() => !lineup.Exists(other => other != outPick && other != inPick && other.uPlayerID == inPick!.uPlayerID);

    List<PlayerBase> GetPlayers()
    {
        var cards = selectTab == TabType.Lineup ? lineup : UserInfo.Inst.team.players.GetNonRosterPlayers();
        var partner = PartnerOf(nextPlace);
        return cards.FindAll(card =>
            card.isPitcher != isBatter && (partner == null || selPlayer.Contains(card) || IsSatisfyPosition(partner, card))
        );
    }

    void SetPlayers()
    {
        var cards = GetPlayers();
        if (selectTab == TabType.Inven)
            PlayerSortUI.GetSortPlayers(cards, sortType, isAscending);
        lstPlayerUI.Apply(selectTab, cards, isBatter);
        lstPlayerUI.sortUI.Apply(sortType, isAscending);
        lstPlayerUI.SetSelectPlayer(outPick, inPick);
    }

    void SetEnableChangeBtn() => btn_Change.interactable = IsExistRoster();

    void SetTitlePosition()
    {
        bool hasBoth = outPick != null && inPick != null;
        string entering = inPick == null ? "-" : GetPlayerCardPositionText(inPick.mainPosition, true);
        changeSprite.Show(hasBoth);
        label_op.Show(hasBoth);
        label_op.text = entering;
        label_Position.text = outPick == null ? entering : PlaceName(outPick);
    }

    string PlaceName(PlayerBase card) =>
        isBatter && LineupSlots.IsStarter(card, true)
            ? GetStringFormat(numberAndPositionText, card.batterIndex + 1, GetPlayerCardPositionText(card.position, true))
            : GetPlayerRosterPositionText(card, true);

    void ChangeTab(TabType tab)
    {
        if (tab == selectTab)
            return;
        selectTab = tab;
        // A bench card comes in for a regular, but leaves for one of the reserve.
        if (tab == TabType.Inven && outPick == null && inPick is { isIncludeRoster: true } benchCard)
        {
            SetPick(SelectType.In, null);
            SetPick(SelectType.Out, benchCard);
            SetTitlePosition();
        }
        SetPlayers();
        Sounds.Ok();
    }

    void OnSort(PlayerSortUI.Sort type, bool ascending)
    {
        (sortType, isAscending) = (type, ascending);
        SetPlayers();
    }

    void OnClickCard(PlayerBase card)
    {
        var partner = PartnerOf(nextPlace);
        SetTargetPlayer(card, false);
        // The list offers those who can trade places with him.
        if (PartnerOf(nextPlace) == partner)
            lstPlayerUI.SetSelectPlayer(outPick, inPick);
        else
            SetPlayers();
        SetTitlePosition();
        SetEnableChangeBtn();
    }

    public void OnClickChange()
    {
        Sounds.Ok();
        if (!IsExistRoster())
            return;
        // When two of the line-up trade places, either may end up out of position, or both.
        List<(PlayerBase card, int percent)> losses = [(inPick!, inPick!.competence.GetPenalty(outPick!.position))];
        if (inPick.isIncludeRoster)
            losses.Add((outPick, outPick.competence.GetPenalty(inPick.position)));
        losses.RemoveAll(static loss => loss.percent == 0);
        if (!IsExistPlayer())
            ToastPopupUI.Open(isOnRosterText);
        else if (!IsSatisfyPosition(outPick, inPick))
            return;
        else if (losses.Count == 0)
            OnChangeComplete();
        else
            TeamManageSceneUI.OpenChild(ref checkPopupUI, popupRoot)?.Apply(losses, OnChangeComplete);
    }

    void OnChangeComplete()
    {
        OnClose();
        onClickChange?.Invoke(outPick!, inPick!);
    }

    public override bool Shuts() => checkPopupUI is { isActive: true } ? checkPopupUI.Shuts() : base.Shuts();
}

/// <summary>Asks before cards are put at positions that cost them some of their ratings.</summary>
public sealed class ChangeCheckPopupUI : QuestionPopupUI
{
    const int replaceText = 1910024,
        heLosesRatingsText = 1911060,
        heLosesFieldingText = 114000014,
        bothLoseRatingsText = 114000041,
        bothLoseFieldingText = 114000042;

    public PlayerCard_Small cardSmall = null!;
    Action? onClick;

    protected override int titleTID => 1911059;
    protected override (int, int) answerTIDs => (replaceText, cancelText);

    /// <param name="losses">One card, or the two that trade places.</param>
    public void Apply(List<(PlayerBase card, int percent)> losses, Action onOk)
    {
        var (card, percent) = losses.MaxBy(static loss => loss.percent);
        cardSmall.SetPlayer(card);
        if (losses is [var first, var second])
        {
            int text = card.isPitcher ? bothLoseRatingsText : bothLoseFieldingText;
            SetText(label_Desc, text, first.card.name, first.percent, second.card.name, second.percent);
        }
        else
            SetText(label_Desc, card.isPitcher ? heLosesRatingsText : heLosesFieldingText, percent);
        onClick = onOk;
    }

    protected override void Accept()
    {
        OnClose();
        onClick?.Invoke();
    }
}
