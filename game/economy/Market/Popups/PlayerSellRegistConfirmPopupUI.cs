/*
 * Shows price, listing fee and sale commission once more, and sends the listing off when the user
 * agrees. Apply stores the card, the price, the info and the kind of listing, and the buttons work
 * from these fields, so it has to run first. OnClickConfirm tells a first listing from a repeated
 * one, while OnClose hands the info back to onClickClose.
 */
namespace Market;

/// <summary>Repeats price and fee before a card is listed. Closing it leads back to the price form.</summary>
public sealed class PlayerSellRegistConfirmPopupUI : PopupUI
{
    const int questionText = 5000363,
        feeText = 5000361,
        commissionText = 117700027;

    public PlayerCard_Small playerCard = null!;
    public Text label_Desc = null!,
        label_CommissionDesc = null!,
        label_CommisionValue = null!,
        label_TotalMoneyValue = null!,
        label_ShareDesc = null!,
        label_ShareValue = null!,
        label_GrowthLost = null!;

    /// <summary>Takes the card's uid and the price.</summary>
    public Action<long, long>? onClickRegist;

    /// <summary>Takes the listing's number, the price, the card's table id and its upgrade level.</summary>
    public Action<long, long, int, int>? onClickRegistAgain;
    public Action<SellRegistInfo>? onClickClose;

    PlayerBase? pb;
    SellRegistInfo info = new();
    SellScene.RegistType? registType;
    long regPrice;

    protected override int titleTID => 5000362;

    public void Apply(PlayerBase pb, long regPrice, SellRegistInfo info, SellScene.RegistType registType)
    {
        (this.pb, this.regPrice, this.info, this.registType) = (pb, regPrice, info, registType);
        playerCard.SetPlayer(pb, isGrow: false, isLock: false);
        UIUtil.SetText(label_Desc, questionText, PriceRules.hoursOnSale);
        UIUtil.SetActive(label_GrowthLost, Utility.LosesGrowth(pb));
        UIUtil.SetText(label_TotalMoneyValue, $"{regPrice:N0}");
        UIUtil.SetText(label_CommissionDesc, feeText, PriceRules.registCommissionPer);
        // Fee and commission are worked out from the price and cut to whole gold: at 3 percent, a
        // price of 1050 gives 31.5 and shows 31.
        UIUtil.SetText(label_CommisionValue, $"{PriceRules.Fee(regPrice):N0}");
        UIUtil.SetText(label_ShareDesc, commissionText, PriceRules.purchaseCommissionPer);
        UIUtil.SetText(label_ShareValue, $"{PriceRules.Commission(regPrice):N0}");
    }

    public void OnClickConfirm()
    {
        // A repeated listing is named by its earlier trade number, with the card described by
        // info; a first one needs only the uid of the card.
        if (registType is SellScene.RegistType.AGAIN(var earlier))
            onClickRegistAgain?.Invoke(earlier.tradeNo, regPrice, info.playerTID, info.playerEnchant);
        else if (pb != null)
            onClickRegist?.Invoke(pb.cardUID, regPrice);
        // Hides the popup without OnClose, which would also invoke onClickClose as if the user had
        // turned back.
        SetActive(false);
    }

    public override void OnClose()
    {
        base.OnClose();
        onClickClose?.Invoke(info);
    }
}
