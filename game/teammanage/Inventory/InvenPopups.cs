/*
 * Two questions of the card inventory: whether to buy more room, and whether to release cards.
 * Each gets its data and a callback through Apply, and runs the callback from Accept after closing
 * itself. The first looks up its price in a table by the present room and checks the money before
 * it lets the callback run.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>Offers room for more cards.</summary>
public sealed class InvenAddCountPopupUI : QuestionPopupUI
{
    const int askForRoomText = 1911008,
        cardCountText = 1911009,
        notEnoughGemsText = 1911072,
        costText = 1911076;

    /// <summary>
    /// The accepting button repeats the title's text.
    /// </summary>
    protected override (int, int) answerTIDs => (titleTID, cancelText);

    public Text label_CntSrc = null!,
        label_CntDest = null!,
        label_CostTitle = null!,
        label_Cost = null!;
    public Image sprite_Cost = null!;
    Action? onClick;
    MoneyType moneyType;
    long needValue;

    protected override int titleTID => 1910018;

    /// <summary>
    /// Matches the exact count, not a range, and gives null when no row starts from it.
    /// PlayerInvenSceneUI uses it too, to decide whether room can be added.
    /// </summary>
    public static ManageInventoryData? StepAt(int curCount) => ManageInventoryTBL.Find(row => row.currCount == curCount);

    public override void Init()
    {
        base.Init();
        SetText(label_CostTitle, costText);
    }

    public void Apply(int curCount, Action onOk)
    {
        if (StepAt(curCount) is not { } step)
            return;
        onClick = onOk;
        SetDesc(curCount, step.addInvenValue);
        SetCost(step.itemUID, step.itemValue);
    }

    /// <summary>
    /// addCount is the increase, not the new total: 50 with 10 more shows 50 and 60.
    /// </summary>
    void SetDesc(int curCount, int addCount)
    {
        SetText(label_Desc, askForRoomText, addCount);
        SetText(label_CntSrc, cardCountText, curCount);
        SetText(label_CntDest, cardCountText, curCount + addCount);
    }

    /// <summary>
    /// Keeps the currency and the price, since Accept needs them after the texts are drawn.
    /// </summary>
    void SetCost(int itemUID, long cost)
    {
        (moneyType, needValue) = (Manage.Item.Utility.GetMoneyType(itemUID), cost);
        SetText(label_Cost, Manage.Item.Utility.GetPriceText(moneyType, cost));
        Controls.SetMoneyIcon(sprite_Cost, moneyType);
    }

    protected override void Accept()
    {
        OnClose();
        // The callback runs only if the money suffices at the moment of accepting; otherwise a
        // toast says so.
        if (Manage.Item.Utility.IsEnoughMoney(moneyType, needValue))
            onClick?.Invoke();
        else
            ToastPopupUI.Open(notEnoughGemsText);
    }
}

/// <summary>Asks before cards are released, and says what they bring.</summary>
public sealed class PlayerRemovePopupUI : QuestionPopupUI
{
    const int releaseText = 1910017,
        releaseOneText = 1911013,
        releaseManyText = 1911014,
        trainingPointsYouGetText = 1911015;

    public PlayerCard_Small cardSmall = null!;
    public Text label_CostTitle = null!,
        label_Cost = null!;
    public Image sprite_Cost = null!;
    Action? onClick;

    protected override int titleTID => 1910017;
    protected override (int, int) answerTIDs => (releaseText, cancelText);

    public override void Init()
    {
        base.Init();
        SetText(label_CostTitle, trainingPointsYouGetText);
        Controls.SetMoneyIcon(sprite_Cost, MoneyType.Training);
    }

    /// <summary>
    /// Needs at least one card, as the first one supplies the picture and the name.
    /// </summary>
    public void Apply(List<PlayerBase> lstPb, Action onOk)
    {
        onClick = onOk;
        cardSmall.SetPlayer(lstPb[0], isGrow: false, isLock: true);
        // With three cards, the text gets the first name and 2 for the others.
        SetText(label_Desc, lstPb.Count == 1 ? releaseOneText : releaseManyText, lstPb[0].fullName, lstPb.Count - 1);
        label_Cost.text = GetNumberString(GrowthRules.ReleaseValue(lstPb));
    }

    protected override void Accept()
    {
        OnClose();
        onClick?.Invoke();
    }
}
