using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>The grade to draw for, and how many draws it may take.</summary>
public sealed class PotentialChangePopupUI : QuestionPopupUI
{
    public Text label_Target = null!,
        label_Count = null!,
        label_Warning = null!,
        label_Cost = null!,
        label_CostVal = null!;
    public Unit.UnitTabUI tab_Target = null!,
        tab_Count = null!;
    public Image sprite_Cost = null!;

    /// <summary>Gets the grade and the number of draws.</summary>
    Action<int, int>? onClickOk;
    PlayerBase? pb;
    int selectTarget,
        selectCount;

    /// <summary>The price of one draw.</summary>
    long upCost;

    protected override int titleTID => 1910115;
    protected override (int, int) answerTIDs => (1910126, cancelText);

    public override void Init()
    {
        base.Init();
        Controls.SetTexts((label_Target, 1910116), (label_Count, 1910120), (label_Warning, 1910124), (label_Cost, 1910125));
        Controls.SetMoneyIcon(sprite_Cost, MoneyType.Cash);
        tab_Target.Setting(selectTarget, OnSelectTarget, 1910117, 1910118, 1910119);
        tab_Count.Setting(selectCount, index => selectCount = index, 1910121, 1910122);
    }

    public void Apply(PlayerBase card, Action<int, int> onOk)
    {
        (pb, onClickOk) = (card, onOk);
        ApplyDesc(card);
        ApplyCost(card);
    }

    int ConvertGrade() => (int)PotentialGradeData.Type.B + selectTarget;

    int ConvertCount() => selectCount == 0 ? 1 : GrowthRules.manyTries;

    void ApplyDesc(PlayerBase card) =>
        SetText(
            label_Desc,
            1910123,
            Manage.Card.Utility.GetPotentialGrade(card.potential.gradeTID),
            Manage.Card.Utility.GetPotentialGrade(ConvertGrade())
        );

    /// <summary>The server isn't told the target, so every draw has one price.</summary>
    void ApplyCost(PlayerBase card)
    {
        upCost = PotentialGradeTBL.GetData(card.cardKindTID, card.cardTitleTID)?.cost ?? 0;
        SetText(label_CostVal, Manage.Item.Utility.GetPriceText(MoneyType.Cash, upCost));
    }

    void OnSelectTarget(int index)
    {
        selectTarget = index;
        if (pb != null)
            ApplyDesc(pb);
    }

    protected override void Accept()
    {
        if (!Manage.Item.Utility.IsEnoughMoney(MoneyType.Cash, upCost * ConvertCount()))
        {
            ToastPopupUI.Open(1910133);
            return;
        }
        OnClose();
        onClickOk?.Invoke(ConvertGrade(), ConvertCount());
    }
}
