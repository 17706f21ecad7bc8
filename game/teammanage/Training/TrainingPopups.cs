using static Manage.Utility;
using static UIUtil;
using State = PlayerBase.Training.State;

namespace TeamManage;

/// <summary>The grade to train for, and how many tries it may take.</summary>
public sealed class PlayerTrainingOptionPopupUI : QuestionPopupUI
{
    const int goodText = 1910090,
        chanceText = 114000020;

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
    int step,
        selectTarget,
        selectCount;

    protected override int titleTID => 1910084;
    protected override (int, int) answerTIDs => (1910082, cancelText);

    public override void Init()
    {
        base.Init();
        Controls.SetTexts(
            (label_Target, 1910085),
            (label_Count, 1910086),
            (label_Cost, 1910087),
            (label_TargetCost, 1910088),
            (label_Desc, 1910089)
        );
        Controls.SetMoneyIcon(sprite_Cost, MoneyType.Cash);
        Controls.SetMoneyIcon(sprite_TargetCost, MoneyType.Training);
        tab_Target.Setting(selectTarget, OnSelectTarget, 1910090, 1910091);
        tab_Count.Setting(selectCount, OnSelectCount, 1910092, 1910093);
    }

    public void Apply(int no, Func<MoneyType, long, bool> isEnoughMoney, Action<int, State> onOk)
    {
        (step, onIsEnoughMoney, onClickOk) = (no, isEnoughMoney, onOk);
        ApplyCost();
        SetChance(0, State.Good);
        SetChance(1, State.Perfect);
    }

    /// <summary>How likely a try reaches the target, or more.</summary>
    void SetChance(int tab, State target)
    {
        int Weight(State from) =>
            Enumerable.Range((int)from, State.Perfect - from + 1).Sum(result => TrainingStepPerTBL.GetData(step, result)?.probability ?? 0);
        double chance = (double)Weight(target) / Math.Max(1, Weight(State.None));
        SetText(tab_Target.tabs[tab].tab_Name, chanceText, GetString(goodText + tab), $"{chance:0%}");
    }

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
        if (step > 0)
            ApplyCost();
    }

    protected override void Accept()
    {
        if (!onIsEnoughMoney(MoneyType.Cash, GetCost()) || !onIsEnoughMoney(MoneyType.Training, GetPoint()))
            return;
        OnClose();
        onClickOk?.Invoke(GetCount(), GetTarget());
    }
}

/// <summary>Asks before a step's result is given up.</summary>
public sealed class PlayerTrainingResetPopupUI : QuestionPopupUI
{
    public Image sprite_Grade = null!,
        sprite_Cost = null!;
    public Text label_Step = null!,
        label_CostName = null!,
        label_Cost = null!;
    Action? onClickOk;
    Func<MoneyType, long, bool> onIsEnoughMoney = null!;
    long resetCost;

    protected override int titleTID => 1910094;
    protected override (int, int) answerTIDs => (1910083, cancelText);

    public override void Init()
    {
        base.Init();
        SetText(label_CostName, 1910096);
        Controls.SetMoneyIcon(sprite_Cost, MoneyType.Cash);
    }

    public void Apply(int no, State state, Func<MoneyType, long, bool> isEnoughMoney, Action onOk)
    {
        (onIsEnoughMoney, onClickOk) = (isEnoughMoney, onOk);
        resetCost = TrainingStepTBL.GetData(no)?.initCost ?? 0;
        SetText(label_Cost, Manage.Item.Utility.GetPriceText(MoneyType.Cash, resetCost));
        label_Step.text = $"{no}";
        SetText(label_Desc, 1910095, GetString(TrainingGrade.GetGradeStringID(state)), no);
        SetImage(sprite_Grade, SpriteAtlasType.TeamManage, TrainingInfoUI.GetStepBg(state));
    }

    protected override void Accept()
    {
        if (!onIsEnoughMoney(MoneyType.Cash, resetCost))
            return;
        OnClose();
        onClickOk?.Invoke();
    }
}
