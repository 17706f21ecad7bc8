/*
 * Holds the two questions asked before a request is sent: what to train a step for, and whether to
 * give up its result. Apply fills a popup with the step, a check for money and a callback, and
 * must run before Accept can. Accept tests the price and, if the user can pay, closes the popup
 * and calls back. If not, the popup stays open and nothing is sent.
 */
using static Manage.Utility;
using static UIUtil;
using State = PlayerBase.Training.State;

namespace TeamManage;

/// <summary>The grade to train for, and how many tries it may take.</summary>
public sealed class PlayerTrainingOptionPopupUI : QuestionPopupUI
{
    const int aOrBetterText = 1910090,
        chanceText = 114000020,
        trainText = 1910082,
        trainForText = 1910085,
        triesText = 1910086,
        gemsText = 1910087,
        trainingPointsText = 1910088,
        howTriesEndText = 1910089,
        perfectSText = 1910091,
        oneTryText = 1910092,
        upTo10Text = 1910093;

    public Text label_Target = null!,
        label_Count = null!,
        label_Cost = null!,
        label_CostVal = null!,
        label_TargetCost = null!,
        label_TargetCostVal = null!;
    public Unit.UnitTabUI tab_Target = null!,
        tab_Count = null!;
    public Image sprite_Cost = null!,
        sprite_TargetCost = null!;
    Action<int, State>? onClickOk;
    Func<MoneyType, long, bool> onIsEnoughMoney = null!;
    /// <summary>
    /// step is 0 until Apply. The other two are tab indices, which Apply leaves alone, so the last
    /// choice holds when the popup is applied again.
    /// </summary>
    int step,
        selectTarget,
        selectCount;

    protected override int titleTID => 1910084;
    protected override (int, int) answerTIDs => (trainText, cancelText);

    public override void Init()
    {
        base.Init();
        Controls.SetTexts(
            (label_Target, trainForText),
            (label_Count, triesText),
            (label_Cost, gemsText),
            (label_TargetCost, trainingPointsText),
            (label_Desc, howTriesEndText)
        );
        Controls.SetMoneyIcon(sprite_Cost, MoneyType.Cash);
        Controls.SetMoneyIcon(sprite_TargetCost, MoneyType.Training);
        // The tabs' order is a rule shared with GetTarget and SetChance: index 0 is Good, index 1
        // is Perfect.
        tab_Target.Setting(selectTarget, OnSelectTarget, aOrBetterText, perfectSText);
        tab_Count.Setting(selectCount, OnSelectCount, oneTryText, upTo10Text);
    }

    public void Apply(int no, Func<MoneyType, long, bool> isEnoughMoney, Action<int, State> onOk)
    {
        (step, onIsEnoughMoney, onClickOk) = (no, isEnoughMoney, onOk);
        // Costs and chances are looked up by step, so they follow its assignment.
        ApplyCost();
        SetChance(0, State.Good);
        SetChance(1, State.Perfect);
    }

    /// <summary>How likely a try reaches the target, or more.</summary>
    void SetChance(int tab, State target)
    {
        // Adds up the weights of all results from the given state up to Perfect; a result without
        // a table row counts as 0.
        int Weight(State from) =>
            Enumerable.Range((int)from, State.Perfect - from + 1).Sum(result => TrainingStepPerTBL.GetData(step, result)?.probability ?? 0);
        // With weights of 70, 25 and 5 for None, Good and Perfect, the target Good gives 30 / 100
        // = 30% and Perfect 5%. Math.Max prevents a division by zero when the step has no weights,
        // and the cast keeps the fraction.
        double chance = (double)Weight(target) / Math.Max(1, Weight(State.None));
        // The text ids are adjacent, so the tab index picks the name: 1910090 + 1 is 1910091, the
        // same as perfectSText.
        SetText(tab_Target.tabs[tab].tab_Name, chanceText, GetString(aOrBetterText + tab), $"{chance:0%}");
    }

    /// <summary>
    /// The second tab stands for an upper limit, and the price shown and checked is the one for
    /// that full number.
    /// </summary>
    int GetCount() => selectCount == 0 ? 1 : GrowthRules.manyTries;

    State GetTarget() => selectTarget == 0 ? State.Good : State.Perfect;

    long GetPoint() => GrowthRules.TrainingCost(step, GetCount()).points;

    long GetCost() => GrowthRules.TrainingCost(step, GetCount()).cash;

    void ApplyCost()
    {
        SetText(label_CostVal, Manage.Item.Utility.GetPriceText(MoneyType.Cash, GetCost()));
        SetText(label_TargetCostVal, Manage.Item.Utility.GetPriceText(MoneyType.Training, GetPoint()));
    }

    void OnSelectTarget(int index) => selectTarget = index;

    void OnSelectCount(int index)
    {
        selectCount = index;
        // Before Apply there is no step to look up a price for, so the choice is just stored;
        // Apply shows the cost later.
        if (step > 0)
            ApplyCost();
    }

    protected override void Accept()
    {
        // Both currencies must suffice. If the cash does not, the points are not checked at all.
        if (!onIsEnoughMoney(MoneyType.Cash, GetCost()) || !onIsEnoughMoney(MoneyType.Training, GetPoint()))
            return;
        OnClose();
        onClickOk?.Invoke(GetCount(), GetTarget());
    }
}

/// <summary>Asks before a step's result is given up.</summary>
public sealed class PlayerTrainingResetPopupUI : QuestionPopupUI
{
    const int resetText = 1910083,
        whatResetTakesText = 1910095,
        costText = 1910096;

    public Image sprite_Grade = null!,
        sprite_Cost = null!;
    public Text label_Step = null!,
        label_CostName = null!,
        label_Cost = null!;
    Action? onClickOk;
    Func<MoneyType, long, bool> onIsEnoughMoney = null!;
    /// <summary>
    /// Kept from Apply, so that Accept checks the same amount that the label shows.
    /// </summary>
    long resetCost;

    protected override int titleTID => 1910094;
    protected override (int, int) answerTIDs => (resetText, cancelText);

    public override void Init()
    {
        base.Init();
        SetText(label_CostName, costText);
        Controls.SetMoneyIcon(sprite_Cost, MoneyType.Cash);
    }

    public void Apply(int no, State state, Func<MoneyType, long, bool> isEnoughMoney, Action onOk)
    {
        (onIsEnoughMoney, onClickOk) = (isEnoughMoney, onOk);
        // A step without a table row costs 0.
        resetCost = TrainingStepTBL.GetData(no)?.initCost ?? 0;
        SetText(label_Cost, Manage.Item.Utility.GetPriceText(MoneyType.Cash, resetCost));
        label_Step.text = $"{no}";
        SetText(label_Desc, whatResetTakesText, GetString(TrainingGrade.GetGradeStringID(state)), no);
        SetImage(sprite_Grade, SpriteAtlasType.TeamManage, TrainingInfoUI.GetStepBg(state));
    }

    protected override void Accept()
    {
        if (!onIsEnoughMoney(MoneyType.Cash, resetCost))
            return;
        // Closed before the callback, so the popup is out of the way of whatever the callback
        // opens or hides.
        OnClose();
        onClickOk?.Invoke();
    }
}
