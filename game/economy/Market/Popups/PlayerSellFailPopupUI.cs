/*
 * Holds the listing given to Apply until the user picks one of two buttons. Both go through
 * Choose, which hands the listing to the matching callback and then closes the popup.
 */
namespace Market;

/// <summary>Offers to take an unsold card back, or to list it again.</summary>
public sealed class PlayerSellFailPopupUI : PopupUI
{
    const int numberText = 5000324;

    public PlayerCard_Small playerCard = null!;
    public Text label_TradeNoValue = null!;
    public Action<SellHistoryInfo>? onClickPlayerRecall,
        onClickRegistAgainPrepare;

    SellHistoryInfo? info;

    protected override int titleTID => 5000326;

    public void Apply(SellHistoryInfo info)
    {
        this.info = info;
        UIUtil.SetText(label_TradeNoValue, numberText, info.tradeNo);
        playerCard.SetPlayer(info.BuildCard());
    }

    public void OnClickPlayerRecall() => Choose(onClickPlayerRecall);

    public void OnClickRegistAgainPrepare() => Choose(onClickRegistAgainPrepare);

    void Choose(Action<SellHistoryInfo>? callback)
    {
        if (info != null)
            callback?.Invoke(info);
        // Reached with or without a listing or a callback, so either button closes the popup.
        OnClose();
    }
}
