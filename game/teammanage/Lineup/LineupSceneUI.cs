/*
 * Draws the line-up panels and reports button presses to the scene. A subclass's Apply starts with
 * ClearValue, places the cards through AddCard or SetPlayer, and ends with ApplyPlayerInfo, which
 * shows strength, price and selection. The base class keeps the views in lstCards and the chosen
 * card in selectPb, so a click only updates the marks and buttons without rebuilding the cards.
 * Batters fill fixed places plus a pooled bench; pitchers fill two pooled rows.
 */
using static Manage.Utility;
using Mark = PlayerCard_Small.SelectType;

namespace TeamManage;

/// <summary>The cards of a line-up, their strength and price, and the buttons for the chosen one.</summary>
public abstract class LineupSceneUI : UIBase
{
    const int seeTotalsText = 1910008,
        valueText = 1910010,
        autoLineupText = 1910012;

    public Unit.UnitPowerUI powerUI = null!;
    public ChosenCardUI chosenUI = null!;
    public Text label_Price = null!,
        label_PriceTitle = null!,
        label_TotalPower = null!,
        label_AutoLineup = null!;
    public GameObject go_SelectBtn = null!;
    public Action? onTotalPower,
        onAutoLineup;
    public Action<PlayerBase>? onGrowup,
        onChangeLineup,
        onPlayerDetail;
    /// <summary>
    /// The views now on show, whether fixed or pooled, so that SelectCardUI can reach them all.
    /// </summary>
    readonly List<PlayerCard_Small> lstCards = [];
    PlayerBase? selectPb;

    protected abstract bool isBatter { get; }

    public override void Init() =>
        Controls.SetTexts((label_TotalPower, seeTotalsText), (label_PriceTitle, valueText), (label_AutoLineup, autoLineupText));

    protected GameObjectPool MakeCardPool() => GameObjectPool.MakeComponent(gameObject, Manage.Card.Utility.goPlayerSmallCard, 5, 1)!;

    /// <summary>
    /// Must run before cards are added. Otherwise views from the last drawing would stay in the
    /// list and be entered again. The choice is dropped too, as its card may be gone.
    /// </summary>
    protected void ClearValue()
    {
        lstCards.Clear();
        selectPb = null;
    }

    protected void AddCard(PlayerCard_Small view, PlayerBase card, bool isGrow)
    {
        view.SetPlayer(card, isGrow, false);
        view.SetTradeLock(true);
        LineupSlots.Tag(view, isBatter);
        view.onClickCard.Set(OnClickCard);
        lstCards.Add(view);
    }

    protected void SetPlayer(IEnumerable<PlayerBase> cards, GameObjectPool pool, GameObject row, bool isGrow)
    {
        // Empties the row first, so that cards from an earlier call don't pile up in it.
        pool.Remove(row);
        foreach (var (i, card) in cards.Index())
        {
            var view = pool.AddChild<PlayerCard_Small>(row)!;
            view.gameObject.name = $"Card{i + 1}";
            AddCard(view, card, isGrow);
        }
    }

    /// <summary>
    /// Comes last in Apply, because marking the selection needs the views that AddCard has
    /// collected.
    /// </summary>
    protected void ApplyPlayerInfo(List<PlayerBase> cards)
    {
        ApplyPower(cards);
        ApplyPrice(cards);
        SelectCardUI();
    }

    void ApplyPower(List<PlayerBase> cards) => powerUI.SetPower(0, LineupSlots.PowerType(isBatter), cards, true);

    void ApplyPrice(List<PlayerBase> cards) => label_Price.text = GetNumberString(cards.Sum(CardPrice.Of));

    /// <summary>
    /// With nothing chosen, the marks on the cards go out and the buttons are hidden.
    /// </summary>
    void SelectCardUI()
    {
        foreach (var view in lstCards)
            view.SetSelectIcon(Mark.Basic, view.playerBase == selectPb);
        chosenUI.Apply(selectPb);
        go_SelectBtn.SetActive(selectPb != null);
    }

    void OnClickCard(PlayerBase? card)
    {
        selectPb = card == selectPb ? null : card;
        SelectCardUI();
        Sounds.Ok();
    }

    /// <summary>
    /// Without a chosen card the press does nothing, so the scene's handlers get a card that isn't
    /// null.
    /// </summary>
    void WithSelection(Action<PlayerBase>? action)
    {
        if (selectPb != null)
            action?.Invoke(selectPb);
    }

    public void OnClickGrowup() => WithSelection(onGrowup);

    public void OnClickChangeLineup() => WithSelection(onChangeLineup);

    public void OnClickPlayerDetail() => WithSelection(onPlayerDetail);

    public void OnClickTotalPower() => onTotalPower?.Invoke();

    public void OnClickAutoLineup() => onAutoLineup?.Invoke();
}

/// <summary>The nine starters on the field, and the bench.</summary>
public sealed class BatterLineupSceneUI : LineupSceneUI
{
    const int benchText = 1910007,
        designatedHitterText = 1910009,
        battingOrderText = 1910011;

    /// <summary>By position, from the designated hitter to right field.</summary>
    public List<PlayerCard_Small> lineupPlayerUIs = [];
    public GameObject go_BenchRoot = null!,
        go_WithDH = null!;
    public Image sprite_DHCheck = null!;
    public Text label_ChangeIdx = null!,
        label_Bench = null!,
        label_DH = null!;
    public Action? onChangeDH,
        onChangeIdx;
    GameObjectPool goPool = null!;

    protected override bool isBatter => true;

    public override void Init()
    {
        base.Init();
        go_WithDH.SetActive(Config.isWithoutDH);
        goPool = MakeCardPool();
        Controls.SetTexts((label_Bench, benchText), (label_DH, designatedHitterText), (label_ChangeIdx, battingOrderText));
    }

    public void Apply(bool isDH, List<PlayerBase> cards)
    {
        ClearValue();
        ApplyDH(isDH);
        // The sorted copy serves the layout alone; strength and price get the cards in their given
        // order.
        ApplyPlayers(SortList(cards));
        ApplyPlayerInfo(cards);
    }

    void ApplyDH(bool isDH) => sprite_DHCheck.Show(isDH);

    /// <summary>
    /// True sorts above false in descending order, so a pitcher in the line-up comes first and
    /// takes the designated hitter's place. The others follow by batterPosition, which must rank
    /// the starters before the bench, since ApplyPlayers splits the list by count.
    /// </summary>
    static List<PlayerBase> SortList(List<PlayerBase> cards) =>
        [.. cards.OrderByDescending(static card => card.isPitcher).ThenBy(static card => card.batterPosition)];

    void ApplyPlayers(List<PlayerBase> cards)
    {
        foreach (var (view, card) in lineupPlayerUIs.Zip(cards))
            AddCard(view, card, isGrow: true);
        // What the fixed places don't take goes to the bench: with nine views and thirteen cards,
        // the last four.
        SetPlayer(cards.Skip(lineupPlayerUIs.Count), goPool, go_BenchRoot, isGrow: false);
    }

    public void OnClickDH() => onChangeDH?.Invoke();

    public void OnClickChangeIdx() => onChangeIdx?.Invoke();
}

/// <summary>The rotation and the bullpen.</summary>
public sealed class PitcherLineupSceneUI : LineupSceneUI
{
    const int rotationText = 1900008,
        bullpenText = 1900009;

    public GameObject go_Starting = null!,
        go_Relief = null!;
    public Text label_Starting = null!,
        label_Relief = null!;
    /// <summary>
    /// One pool for each row, since SetPlayer empties a row through the pool it is given.
    /// </summary>
    GameObjectPool go_Pool_S = null!,
        go_Pool_R = null!;

    protected override bool isBatter => false;

    public override void Init()
    {
        base.Init();
        (go_Pool_S, go_Pool_R) = (MakeCardPool(), MakeCardPool());
        Controls.SetTexts((label_Starting, rotationText), (label_Relief, bullpenText));
    }

    public void Apply(List<PlayerBase> cards)
    {
        // Called once for both rows; a second call between them would lose the rotation's views
        // from the selection.
        ClearValue();
        SetPlayer(GetPlayers(cards, isSP: true), go_Pool_S, go_Starting, isGrow: true);
        SetPlayer(GetPlayers(cards, isSP: false), go_Pool_R, go_Relief, isGrow: true);
        ApplyPlayerInfo(cards);
    }

    /// <summary>
    /// Comparing with isSP splits the staff in two: a card is in the rotation or in the bullpen,
    /// never in both, and keeps its order within the group.
    /// </summary>
    static List<PlayerBase> GetPlayers(List<PlayerBase> cards, bool isSP) =>
        cards.FindAll(card => LineupSlots.IsStarter(card, false) == isSP);
}
