/*
 * Shows one listing and, by its state, the button that goes with it. Apply keeps the info object
 * and sets the row from it; OnFrame watches the end time and calls Apply again when a running
 * listing expires. The click methods hand that same object to the callbacks, so Apply must come
 * before a click.
 */
namespace Market;

/// <summary>One listing, with the one action that its state allows.</summary>
public sealed class SellHistoryListItemUI : UIBase
{
    const int hoursText = 5000325;
    const int mostHours = 24;

    public TradedCardUI card = null!;
    public Text label_Time = null!,
        label_SellPrice = null!,
        label_Selling = null!;
    public Button button_RegistAgain = null!,
        button_SellComplete = null!,
        button_SellFail = null!;
    public Action<SellHistoryInfo>? onClickRegistAgainPrepare,
        onClickSellComplete,
        onClickSellFail;

    SellHistoryInfo? info;

    public void Apply(SellHistoryInfo info)
    {
        this.info = info;
        card.Apply(info);
        UIUtil.SetText(label_SellPrice, $"{info.regPrice:N0}");
        // Adds 1 and cuts the fraction, then keeps the result between 1 and 24: 2.5 hours left
        // read 3, half an hour reads 1, and a full 24 hours would give 25 but read 24.
        UIUtil.SetText(label_Time, hoursText, Math.Clamp((int)(info.endTimer.totalHours + 1), 1, mostHours));
        UIUtil.SetActive(label_Time, info.state == TradeState.REGIST);
        UIUtil.SetActive(label_Selling, info.state == TradeState.REGIST);
        UIUtil.SetActive(button_RegistAgain, info.state == TradeState.REGIST);
        UIUtil.SetActive(button_SellFail, info.state == TradeState.FAIL);
        UIUtil.SetActive(button_SellComplete, info.state == TradeState.FINISH);
    }

    /// <summary>A listing whose time runs out while it is shown turns unsold, without a request.</summary>
    protected override void OnFrame()
    {
        // The pattern also fails on null, so frames before the first Apply do nothing.
        if (info is not { state: TradeState.REGIST, endTimer.isExpire: true })
            return;
        // Changes the listing itself, so whoever shares the object sees FAIL too. The check above
        // then stops later frames from applying it again.
        info.state = TradeState.FAIL;
        Apply(info);
    }

    public void OnClickRegistAgain() => onClickRegistAgainPrepare?.Invoke(info!);

    public void OnClickSellComplete() => onClickSellComplete?.Invoke(info!);

    public void OnClickSellFail() => onClickSellFail?.Invoke(info!);
}
