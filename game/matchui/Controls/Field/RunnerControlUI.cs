/*
 * Lets the batting side direct its runners by hand. The press handlers go through Order or
 * OrderAll, which play the click and pass the command to gameInterface. The panel keeps no orders
 * itself: OnUpdate asks AIFunc on each call which bases have runners ordered to them, and shows
 * the matching pictures. It is offered only in Control, in a manual game with auto running off.
 */
using Tarq.Mechanism;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Sends runners on or back, one or all.</summary>
public sealed class RunnerControlUI : StatePanel
{
    const int homeText = 9000016,
        firstText = 9000017,
        secondText = 9000018,
        thirdText = 9000019,
        allGoText = 9000021,
        allBackText = 9000022;

    public enum runnerItem
    {
        FB,
        SB,
        TB,
        HB,
    }

    /// <summary>
    /// In the order first, second, third, home, as SetString assigns the captions by position.
    /// </summary>
    public List<ControlItem> item_advance = [];

    /// <summary>The orders to go on to second, to third and home.</summary>
    public List<ControlItem> item_orders = [];
    public ControlItem item_advanceAll = null!,
        item_returnAll = null!;

    public override void Init() => SetString();

    void SetString()
    {
        ControlItem.SetCaptions(item_advance, firstText, secondText, thirdText, homeText);
        item_advanceAll.SetText(allGoText);
        item_returnAll.SetText(allBackText);
    }

    public void OnAdvance2B() => Order(BaseType.Base_2, true);

    public void OnAdvance3B() => Order(BaseType.Base_3, true);

    public void OnAdvanceHB() => Order(BaseType.Base_H, true);

    public void OnReturn1B() => Order(BaseType.Base_1, false);

    public void OnReturn2B() => Order(BaseType.Base_2, false);

    public void OnReturn3B() => Order(BaseType.Base_3, false);

    public void OnAdvanceAll() => OrderAll(true);

    public void OnReturnAll() => OrderAll(false);

    /// <summary>
    /// The base is the runner's destination, not where he stands; isAdvance tells going on from
    /// going back.
    /// </summary>
    static void Order(BaseType to, bool isAdvance)
    {
        AppSound.PlayUISound(UIEffectSound.Select);
        gameInterface.OnRun(to, isAdvance);
    }

    static void OrderAll(bool isAdvance)
    {
        AppSound.PlayUISound(UIEffectSound.Select);
        gameInterface.OnRunAll(isAdvance);
    }

    public override void OnUpdate(GameStateType state)
    {
        if (isPlayDecided)
            SetActive(false);
        // Entry 0 stands for Base2, entry 1 for Base3 and entry 2 for Base2 + 2, home. First base
        // has no entry, so the list must start with second.
        for (int i = 0; i < item_orders.Count; i++)
            item_orders[i].ShowPicture(AIFunc.IsOrderedTo(MBaseType.Base2 + i));
    }

    /// <summary>
    /// A big home run needs no orders, so the panel stays hidden for it.
    /// </summary>
    protected override bool IsShownIn(GameStateType state) =>
        state == GameStateType.Control && gameMgr.isManualGame && isBatting && !gameMgr.isAutoRun && !isBigHomeRun;
}
