/*
 * Guides the exchange of two cards. Apply resets the state, places the card it was opened with and
 * draws the list; after that, clicks go through OnClickCard to SetTargetPlayer, which fills,
 * clears or refuses one of the two slots in selPlayer. The picks outlast a change of tab, so one
 * card can come from the line-up and the other from the reserve. OnClickChange checks the pair,
 * asks through ChangeCheckPopupUI if the new position costs ratings, and OnChangeComplete then
 * closes the popup and reports both cards.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>Picks the card that leaves a place and the one that takes it. The page that has opened it sends the request.</summary>
public sealed class LineupChangePopupUI : PopupUI
{
    const int replaceText = 1910024,
        numberAndPositionText = 1911064,
        regularOnlyTradesWithBenchText = 1911061,
        starterOnlyTradesWithRelieverText = 1911062,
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
    /// <summary>
    /// Indexed by SelectType: 0 holds the card that goes out, 1 the one that comes in. Null is an
    /// empty slot.
    /// </summary>
    readonly PlayerBase?[] selPlayer = new PlayerBase?[(int)SelectType.Max];
    ChangeCheckPopupUI? checkPopupUI;
    TabType selectTab = TabType.None;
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
        // Runs at each Apply, so picks and sorting from an earlier opening don't carry over. The
        // sort starts at Overall, descending.
        Array.Clear(selPlayer);
        (sortType, isAscending) = (PlayerSortUI.Sort.Overall, false);
        selectUI.Clear();
    }

    public void Apply(bool forBatters, bool withDH, TabType tab, PlayerBase card)
    {
        InitVariable();
        (isBatter, isDH, selectTab) = (forBatters, withDH, tab);
        // Comes before the first pick, because drawing a pick in selectUI depends on whether
        // batters or pitchers are compared. The mode fields are set earlier still, as IsBench
        // reads the line-up through them.
        selectUI.SetSubAbilityType(isBatter);
        SetTargetPlayer(card, IsBench(card));
        SetPlayers();
        SetTitlePosition();
        SetEnableChangeBtn();
    }

    /// <summary>
    /// The regulars come first in the batting line-up, so with nine of them index 9 is the first
    /// bench place. A card that isn't in the line-up gives -1 and counts as not on the bench, as
    /// does any pitcher's page card.
    /// </summary>
    bool IsBench(PlayerBase card) => lineup.IndexOf(card) >= LineupCountDefine.BatterLineupCount && isBatter;

    /// <summary>
    /// A click has one of four results: it takes back a pick, is ignored, is refused with a
    /// message, or fills a slot. Out is filled only from the line-up tab, while it is empty and the
    /// popup wasn't opened on a bench card; otherwise the card goes to In. Opening on a bench card
    /// therefore fills In, and the next card clicked on that tab fills Out.
    /// </summary>
    void SetTargetPlayer(PlayerBase card, bool isBench)
    {
        // The index found is also the slot: a click on the card at index 1 empties In.
        if (Array.IndexOf(selPlayer, card) is >= 0 and var picked)
            SetPick((SelectType)picked, null);
        else if (IsExistSelectPlayer())
            return;
        else if (!IsChangeRoster(card))
            ToastPopupUI.Open(
                !isBatter ? starterOnlyTradesWithRelieverText
                : LineupSlots.IsStarter(card, true) ? regularOnlyTradesWithBenchText
                : benchOnlyTradesWithRegularsText
            );
        else
            SetPick(selectTab == TabType.Lineup && !isBench && outPick == null ? SelectType.Out : SelectType.In, card);
    }

    /// <summary>
    /// The array and the comparison beside the list must change together, so picks are set through
    /// here.
    /// </summary>
    void SetPick(SelectType type, PlayerBase? card)
    {
        selPlayer[(int)type] = card;
        selectUI.Apply((int)type, card);
    }

    /// <summary>The picks are complete, as far as this tab can fill them.</summary>
    bool IsExistSelectPlayer() => inPick != null && (selectTab == TabType.Inven || outPick != null);

    /// <summary>Within the roster a regular trades places with one from the bench, and a starting pitcher with one from the bullpen.</summary>
    bool IsChangeRoster(PlayerBase card)
    {
        // The rule applies only if the new card and exactly one pick are on the roster; a card
        // from the reserve passes here. With a regular picked, a bench player who fits the
        // position is accepted and another regular is refused.
        var rosterPicks = Array.FindAll(selPlayer, static pick => pick is { isIncludeRoster: true });
        if (!card.isIncludeRoster || rosterPicks is not [{ } other])
            return true;
        return IsSatisfyPosition(other, card) && LineupSlots.IsStarter(other, isBatter) != LineupSlots.IsStarter(card, isBatter);
    }

    bool IsSatisfyPosition(PlayerBase a, PlayerBase b) => isBatter ? IsSatisfyByBatterPosition(a, b) : IsSatisfyByPitcherPosition(a, b);

    /// <summary>
    /// The card that goes out must hold a roster place, while the one that comes in may be from
    /// anywhere. This governs both the button and OnClickChange.
    /// </summary>
    bool IsExistRoster() => outPick is { isIncludeRoster: true } && inPick != null;

    /// <summary>False when the line-up would hold the same card twice. A player may have cards of several years there.</summary>
    bool IsExistPlayer() => !lineup.Exists(other => other != outPick && other != inPick && other.cardTID == inPick!.cardTID);

    List<PlayerBase> GetPlayers()
    {
        bool isLineup = selectTab == TabType.Lineup;
        var cards = isLineup ? lineup : UserInfo.Inst.team.players.GetNonRosterPlayers();
        // In the line-up either pick narrows the list, so the partner can be found whichever side
        // was filled first. In the reserve only the outgoing card does, so the list stays the same
        // while the user tries different replacements.
        var pick = isLineup ? outPick ?? inPick : outPick;
        // Picked cards stay listed even if they don't fit, so that a click can take them back.
        // FindAll makes a new list, which SetPlayers may sort without disturbing its source.
        return cards.FindAll(card =>
            card.isPitcher != isBatter && (pick == null || selPlayer.Contains(card) || IsSatisfyPosition(pick, card))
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

    /// <summary>
    /// With both picks the title shows the outgoing card's place, the sign and the incoming card's
    /// position. With one it shows that card alone, and with none a dash.
    /// </summary>
    void SetTitlePosition()
    {
        bool hasBoth = outPick != null && inPick != null;
        string entering = inPick == null ? "-" : GetPlayerCardPositionText(inPick.mainPosition, true);
        changeSprite.Show(hasBoth);
        label_op.Show(hasBoth);
        label_op.text = entering;
        label_Position.text = outPick == null ? entering : PlaceName(outPick);
    }

    /// <summary>
    /// batterIndex counts from zero, so index 3 is shown as number 4. Bench players and pitchers
    /// have no batting number here and get their roster position instead.
    /// </summary>
    string PlaceName(PlayerBase card) =>
        isBatter && LineupSlots.IsStarter(card, true)
            ? GetStringFormat(numberAndPositionText, card.batterIndex + 1, GetPlayerCardPositionText(card.position, true))
            : GetPlayerRosterPositionText(card, true);

    void ChangeTab(TabType tab)
    {
        if (tab == selectTab)
            return;
        // The picks are left alone; only the list of candidates is rebuilt for the new tab.
        selectTab = tab;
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
        // Whom the list offers depends on the picks, but the reserve only on the card that goes out.
        bool keepsList = selectTab == TabType.Inven && card != outPick;
        // Must follow the computation of keepsList: a click on the outgoing card empties outPick,
        // and a comparison made afterwards would miss that the reserve needs a new filter.
        SetTargetPlayer(card, false);
        if (keepsList)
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
        // Measured for the incoming card at the position the outgoing card leaves. Both are
        // non-null after the check above.
        int penalty = inPick!.competence.GetPenalty(outPick!.position);
        // A duplicate card is refused with a message before the position is considered. Without a
        // penalty the exchange completes at once; otherwise it waits for the user's answer.
        if (!IsExistPlayer())
            ToastPopupUI.Open(isOnRosterText);
        else if (!IsSatisfyPosition(outPick, inPick))
            return;
        else if (penalty == 0)
            OnChangeComplete();
        else
            TeamManageSceneUI.OpenChild(ref checkPopupUI, popupRoot)?.Apply(inPick, penalty, OnChangeComplete);
    }

    void OnChangeComplete()
    {
        // The picks are read after closing, so OnClose must not clear them.
        OnClose();
        onClickChange?.Invoke(outPick!, inPick!);
    }

    /// <summary>
    /// While the question is open it takes the request to close, and this popup stays.
    /// </summary>
    public override bool Shuts() => checkPopupUI is { isActive: true } ? checkPopupUI.Shuts() : base.Shuts();
}

/// <summary>Asks before a card is put at a position that costs it some of its ratings.</summary>
public sealed class ChangeCheckPopupUI : QuestionPopupUI
{
    const int replaceText = 1910024,
        heLosesRatingsText = 1911060,
        heLosesFieldingText = 114000014;

    public PlayerCard_Small cardSmall = null!;
    Action? onClick;

    protected override int titleTID => 1911059;
    protected override (int, int) answerTIDs => (replaceText, cancelText);

    public void Apply(PlayerBase card, int percent, Action onOk)
    {
        cardSmall.SetPlayer(card);
        SetText(label_Desc, card.isPitcher ? heLosesRatingsText : heLosesFieldingText, percent);
        onClick = onOk;
    }

    /// <summary>
    /// The question closes before the callback runs, because the callback closes the popup beneath
    /// it.
    /// </summary>
    protected override void Accept()
    {
        OnClose();
        onClick?.Invoke();
    }
}
