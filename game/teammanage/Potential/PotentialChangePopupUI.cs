/*
 * Asks which grade to draw for and how often, then passes both to the callback given to Apply.
 * Apply keeps the card, limits the tabs to better grades and shows the price of one draw; choosing
 * a target also rewrites the description. Accept checks that the user can pay for the whole number
 * of draws before it closes the popup and calls back. The popup sends no request itself.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>The grade to draw for, and how many draws it may take.</summary>
public sealed class PotentialChangePopupUI : QuestionPopupUI
{
    const int drawForText = 1910116,
        gradeBText = 1910117,
        gradeAText = 1910118,
        gradeSText = 1910119,
        drawsText = 1910120,
        onceText = 1910121,
        upTo10Text = 1910122,
        gradeMayFallText = 1910123,
        allStepsReachedAreLostText = 1910124,
        costOfEachDrawText = 1910125,
        drawText = 1910126,
        notEnoughGemsText = 1910133,
        howDrawingStopsText = 114000034,
        bestGradeMayFallText = 1910134,
        howDrawingStopsAtBestText = 1910135;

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
    /// <summary>
    /// These are tab indexes, not values; ConvertGrade and ConvertCount translate them. Apply
    /// chooses a new target but leaves the count as it was.
    /// </summary>
    int selectTarget,
        selectCount;

    /// <summary>The price of one draw.</summary>
    long upCost;

    protected override int titleTID => 1910115;
    protected override (int, int) answerTIDs => (drawText, cancelText);

    public override void Init()
    {
        base.Init();
        Controls.SetTexts(
            (label_Target, drawForText),
            (label_Count, drawsText),
            (label_Warning, allStepsReachedAreLostText),
            (label_Cost, costOfEachDrawText)
        );
        Controls.SetMoneyIcon(sprite_Cost, MoneyType.Cash);
        tab_Target.Setting(selectTarget, OnSelectTarget, gradeBText, gradeAText, gradeSText);
        tab_Count.Setting(selectCount, index => selectCount = index, onceText, upTo10Text);
    }

    /// <param name="card">One whose grade can still get better.</param>
    public void Apply(PlayerBase card, Action<int, int> onOk)
    {
        (pb, onClickOk) = (card, onOk);
        ApplyTargets(card);
        ApplyCost(card);
    }

    /// <summary>Only better grades than the card has are to be drawn for; the next one is chosen.</summary>
    void ApplyTargets(PlayerBase card)
    {
        // The result is the tab index of the next better grade. A card of grade B gives B + 1 - B
        // = 1, so the tab for B is disabled, those for A and S stay open, and A is chosen.
        int next = card.potential.gradeTID + 1 - (int)PotentialGradeData.Type.B;
        foreach (var (i, tab) in tab_Target.tabs.Index())
            SetButtonEnabled(tab.tab_Button, i >= next);
        tab_Target.SelectTab(next);
    }

    /// <summary>
    /// This relies on the tabs standing in the order B, A, S and on the grades' numbers rising by
    /// one in that order: index 2 gives B + 2.
    /// </summary>
    int ConvertGrade() => (int)PotentialGradeData.Type.B + selectTarget;

    int ConvertCount() => selectCount == 0 ? 1 : GrowthRules.manyTries;

    void ApplyDesc(PlayerBase card)
    {
        // A card of grade C has no lower grade to fall to, so its text leaves out that warning.
        bool mayFall = card.potential.gradeTID != (int)PotentialGradeData.Type.C;
        // Nothing is better than an S.
        bool isBest = ConvertGrade() == (int)PotentialGradeData.Type.S;
        SetText(
            label_Desc,
            (isBest, mayFall) switch
            {
                (true, true) => bestGradeMayFallText,
                (true, false) => howDrawingStopsAtBestText,
                (false, true) => gradeMayFallText,
                (false, false) => howDrawingStopsText,
            },
            Manage.Card.Utility.GetPotentialGrade(card.potential.gradeTID),
            Manage.Card.Utility.GetPotentialGrade(ConvertGrade())
        );
    }

    /// <summary>The server isn't told the target, so every draw has one price.</summary>
    void ApplyCost(PlayerBase card)
    {
        upCost = PotentialGradeTBL.GetData(card.cardKindTID, card.cardTitleTID)?.cost ?? 0;
        SetText(label_CostVal, Manage.Item.Utility.GetPriceText(MoneyType.Cash, upCost));
    }

    void OnSelectTarget(int index)
    {
        selectTarget = index;
        // There is no card before Apply, so a choice made earlier is only stored and no
        // description is written.
        if (pb != null)
            ApplyDesc(pb);
    }

    protected override void Accept()
    {
        // The user must be able to pay for the full number of draws, even though a run ends early
        // once the target is reached. At a price of 30, a single draw needs 30, and a run needs 30
        // times GrowthRules.manyTries.
        if (!Manage.Item.Utility.IsEnoughMoney(MoneyType.Cash, upCost * ConvertCount()))
        {
            ToastPopupUI.Open(notEnoughGemsText);
            return;
        }
        // The popup closes before the callback starts the draws, and a refusal above leaves it
        // open so that another count can be chosen.
        OnClose();
        onClickOk?.Invoke(ConvertGrade(), ConvertCount());
    }
}
