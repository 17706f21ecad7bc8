/*
 * Lets the user choose the price of a card before it is listed. Apply starts the form at the
 * standard price and fills the rows of current offers. Typing, the step and limit buttons and a
 * click on a row all lead to SetRegPrice, which checks the price against minPrice and maxPrice;
 * regPrice holds the accepted number, and the input field shows it. OnClickRegist passes the
 * result to onClickSellRegistConfirm. Init has to run before Apply, because it creates the row
 * pool.
 */
using System.Globalization;

namespace Market;

/// <summary>The form in which a card gets its price, beside the prices that others ask.</summary>
public sealed class PlayerSellRegistPopupUI : PopupUI
{
    const int costsText = 5000359,
        tooLowText = 5000351,
        tooHighText = 5000352,
        noPriceText = 5000356,
        onlyDigitsText = 5000353,
        blueCharacters = 3;

    public PlayerCard_Small playerCard = null!;
    public Text label_UpperLimitValue = null!,
        label_LowerLimitValue = null!,
        label_StandardValue = null!,
        label_CommissionDesc = null!,
        label_GrowthLost = null!,
        label_NoOffers = null!;

    /// <summary>Holds the plain number. While nobody types, the formatted price is shown in its place.</summary>
    public InputField inputField = null!;
    public Text label_Formatted = null!;
    public ScrollRect scroll = null!;
    public GameObject template = null!;
    public Action<PlayerBase, long, SellRegistInfo, SellScene.RegistType>? onClickSellRegistConfirm;

    RowPool<SellRegistListItemUI> goPool = null!;
    SellRegistInfo info = new();
    SellScene.RegistType? registType;
    PlayerBase? registPlayer;

    /// <summary>The last price that was accepted, and the step of the buttons.</summary>
    long regPrice,
        unitValue;

    protected override int titleTID => 5000341;

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_CommissionDesc, costsText, PriceRules.registCommissionPer, PriceRules.purchaseCommissionPer);
        goPool = new(gameObject, template, scroll);
    }

    public void Apply(SellRegistInfo info, SellScene.RegistType registType)
    {
        (this.info, this.registType) = (info, registType);
        // A first listing brings the user's own card; otherwise a card for display is built from
        // the table id and upgrade level in info.
        registPlayer = registType is SellScene.RegistType.FIRST(var card) ? card : info.BuildCard();
        playerCard.SetPlayer(registPlayer, isGrow: false, isLock: false);
        UIUtil.SetActive(label_GrowthLost, Utility.LosesGrowth(registPlayer));
        UIUtil.SetText(label_UpperLimitValue, $"{info.maxPrice:N0}");
        UIUtil.SetText(label_LowerLimitValue, $"{info.minPrice:N0}");
        UIUtil.SetText(label_StandardValue, $"{info.standardPrice:N0}");
        // The opening price is set directly, without the check and the toast of SetRegPrice.
        regPrice = info.standardPrice;
        // The step depends on the standard price and stays the same however far the user moves
        // from it.
        unitValue = MarketAtomicPriceTBL.GetPriceUnitValue(info.standardPrice);
        SetInputField(regPrice);
        SetRegItems();
    }

    /// <summary>Null empties the field.</summary>
    void SetInputField(long? price)
    {
        // A null price turns into an empty string here, which CheckPriceEntered later takes as no
        // price.
        inputField.text = $"{price}";
        string text = $"{price:N0}";
        // Min keeps the slices within short texts: "50" becomes wholly blue, while "1,250,000"
        // splits into "1,2" and "50,000", as the separator counts too.
        int blue = Math.Min(blueCharacters, text.Length);
        UIUtil.SetText(label_Formatted, $"<color=#2f63ff>{text[..blue]}</color><color=#000000>{text[blue..]}</color>");
    }

    protected override void OnLateFrame()
    {
        // Exactly one of the two texts is drawn: the plain number while the field has the focus,
        // the formatted one otherwise.
        label_Formatted.enabled = !inputField.isFocused;
        inputField.textComponent!.enabled = inputField.isFocused;
    }

    void SetRegItems()
    {
        goPool.ClearPool();
        UIUtil.SetActive(label_NoOffers, info.datas.Count == 0);
        foreach (var data in info.datas)
        {
            var row = goPool.Add();
            row.onCopy = OnCopy;
            row.Apply(data);
        }
    }

    /// <summary>A price beyond the band is refused, and the last one stays.</summary>
    bool SetRegPrice(long price)
    {
        // Both ends of the band are allowed prices.
        if (price < info.minPrice || price > info.maxPrice)
        {
            ToastPopupUI.Open(price < info.minPrice ? tooLowText : tooHighText);
            return false;
        }
        regPrice = price;
        return true;
    }

    void OnCopy(long price)
    {
        // After a refusal the field is not rewritten, so it still shows what it did before the
        // click.
        if (SetRegPrice(price))
            SetInputField(regPrice);
    }

    public void OnClickUpperLimitCopy() => OnCopy(info.maxPrice);

    public void OnClickLowerLimitCopy() => OnCopy(info.minPrice);

    public void OnReset() => OnCopy(info.standardPrice);

    public void OnDown() => Step(-unitValue);

    public void OnUp() => Step(unitValue);

    /// <summary>
    /// Steps count from regPrice, not from the text in the field. With 1000 accepted and a unit of
    /// 50, OnDown asks for 950; if minPrice is 980, that is refused and 1000 stays. Max keeps the
    /// request from going below zero.
    /// </summary>
    void Step(long by)
    {
        if (CheckPriceEntered())
            OnCopy(Math.Max(0, regPrice + by));
    }

    bool CheckPriceEntered()
    {
        // The text is tested rather than regPrice, because regPrice keeps the last accepted price
        // even after the field was emptied.
        if (inputField.text.Length == 0)
            ToastPopupUI.Open(noPriceText);
        return inputField.text.Length > 0;
    }

    public void OnEndInput()
    {
        // This style takes a sign and surrounding blanks but no separators, so "1,000" fails, as
        // do an empty field and a number too large for a long.
        if (long.TryParse(inputField.text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long price))
        {
            if (SetRegPrice(price))
            {
                SetInputField(regPrice);
                return;
            }
        }
        else
            ToastPopupUI.Open(onlyDigitsText);
        // Both kinds of refusal end here with an empty field, which blocks the step buttons and
        // OnClickRegist until a price is set again.
        SetInputField(null);
        // The focus returns only when Enter ended the input, so a click elsewhere does not pull
        // the user back into the field.
        if (Input.WentDown(Key.Enter))
            inputField.FocusAgain();
    }

    public void OnClickRegist()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        inputField.EndEdit();
        // The checks run in this order and stop at the first failure, so a missing price is
        // reported before the gold is looked at. The gold has to cover the listing fee, not the
        // price.
        if (
            registPlayer == null
            || registType == null
            || !CheckPriceEntered()
            || !Shop.Utility.IsEnoughMoney(MoneyType.Gold, PriceRules.Fee(regPrice))
        )
            return;
        onClickSellRegistConfirm?.Invoke(registPlayer, regPrice, info, registType);
        OnClose();
    }
}

/// <summary>A price at which the card is on sale now; a click takes it over.</summary>
public sealed class SellRegistListItemUI : UIBase
{
    public Text label_RegPrice = null!,
        label_RegCount = null!;
    public Action<long>? onCopy;

    SellRegistInfo.Data data;

    public void Apply(SellRegistInfo.Data data)
    {
        this.data = data;
        UIUtil.SetText(label_RegPrice, $"{data.amount:N0}");
        UIUtil.SetText(label_RegCount, $"{data.count:N0}");
    }

    /// <summary>
    /// Hands over the amount shown in this row. The form still checks it, so an offer outside the
    /// band of this card is refused with a toast.
    /// </summary>
    public void OnClickCopy() => onCopy?.Invoke(data.amount);
}
