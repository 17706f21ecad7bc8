/*
 * Reports what collected sales brought in. Apply does all the work: it adds up commission and
 * proceeds over the whole list, then picks the wording for one sale or for several from the number
 * of entries. The first entry lends its card to the picture and, when it is the only one, its
 * trade number to the label.
 */
namespace Market;

/// <summary>What one sale, or several together, brought in.</summary>
public sealed class PlayerSellCompletePopupUI : PopupUI
{
    const int moreCardsText = 5000333,
        listingText = 5000327,
        cardsSoldText = 5000335,
        numberText = 5000324,
        cardCountText = 5000334,
        commissionText = 5000337;

    public PlayerCard_Small playerCard = null!;
    public Text label_TradeNoDesc = null!,
        label_TradeNoValue = null!,
        label_SellPriceValue = null!,
        label_CommissionDesc = null!,
        label_CommissionValue = null!,
        label_CommissionSaleValue = null!,
        label_TotalMoneyValue = null!,
        label_PlusCount = null!;

    protected override int titleTID => 5000332;

    public void Apply(List<SellHistoryInfo> infos)
    {
        // A null or empty list ends here, so no sound is played and the labels keep their texts.
        if (infos is not [var first, ..])
            return;
        AppSound.PlayUISound(UIEffectSound.Reward);
        bool isOne = infos.Count == 1;
        long commission = infos.Sum(static info => info.tradeCommision);
        long proceeds = infos.Sum(static info => info.returnGold);
        playerCard.SetPlayer(first.BuildCard(), isGrow: false, isLock: false);
        UIUtil.SetActive(label_PlusCount, !isOne);
        // Counts the cards beyond the one pictured: four sales give 3.
        UIUtil.SetText(label_PlusCount, moreCardsText, infos.Count - 1);
        UIUtil.SetText(label_TradeNoDesc, isOne ? listingText : cardsSoldText);
        UIUtil.SetText(label_TradeNoValue, isOne ? numberText : cardCountText, isOne ? first.tradeNo : infos.Count);
        // The gross price is put together from its two parts, so 50 of commission and 950 of
        // proceeds show as 1000.
        UIUtil.SetText(label_SellPriceValue, $"{commission + proceeds:N0}");
        UIUtil.SetText(label_CommissionDesc, commissionText, PriceRules.purchaseCommissionPer);
        UIUtil.SetText(label_CommissionValue, isOne ? $"- {commission:N0}" : $"{commission:N0}");
        UIUtil.SetText(label_CommissionSaleValue, isOne ? "+ 0" : "0");
        UIUtil.SetText(label_TotalMoneyValue, $"{proceeds:N0}");
    }
}
