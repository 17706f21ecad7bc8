/*
 * Shows one ranking entry, either as a row or as the leader beside his card. PopularPlayerListUI
 * fills it through Apply and then gives rows their index, line number and callbacks. A click sends
 * lstIdx; the list decides on the selection and answers with SetSelect. The purchase button sends
 * the playerTID that Apply has stored.
 */
using Tarq.UI;

namespace Market;

/// <summary>An entry of a ranking. While it is selected, a button to its offers stands in place of the price.</summary>
public sealed class PopularPlayerListItemUI : UIBase
{
    const int riseText = 5000107,
        wishesText = 5000108;

    public Unit.UnitPlayerUI unit_PlayerUI = null!;
    public Text label_Price = null!,
        label_Special = null!;
    public GameObject group_PriceInfo = null!;

    // The leader beside his card has none of these.
    public Text? label_LineNo;
    public UISprite? sprite_BG;
    public Button? button_MovePurchase;

    public Action<int>? onClick,
        onPurchaseScene;

    int playerTID;

    public int lstIdx { get; private set; }

    public void Apply(PopularPlayerListUI.Type type, DefaultInfo info, PriceType priceType)
    {
        playerTID = info.playerTID;
        unit_PlayerUI.Apply(info);
        // A price type outside the three named ones, such as PRICE_BEST, takes the best price,
        // which is read only from a BestPriceList.Data entry. With another kind of entry the price
        // is null and the label gets an empty text.
        long? price = priceType switch
        {
            PriceType.PRICE_MIN => info.minPrice,
            PriceType.PRICE_STANDARD => info.standardPrice,
            PriceType.PRICE_MAX => info.maxPrice,
            _ => (info as BestPriceList.Data)?.bestPrice,
        };
        UIUtil.SetText(label_Price, $"{price:n0}");
        UIUtil.SetActive(label_Special, type != PopularPlayerListUI.Type.BestPrice);
        // The cast cuts off any fraction, so a scale of 12.7 would read 12. An entry of neither
        // kind leaves the label's text as it was.
        if (info is BestIncreaseList.Data increase)
            UIUtil.SetText(label_Special, riseText, (int)increase.increaseScale);
        else if (info is BestWishList.Data wish)
            UIUtil.SetText(label_Special, wishesText, wish.wishCount);
    }

    public void SetIdx(int index) => lstIdx = index;

    public void SetText_LineNo(string text) => UIUtil.SetText(label_LineNo, text);

    public void SetSelect(bool isSelected)
    {
        UIUtil.SetActive(button_MovePurchase, isSelected);
        UIUtil.SetActive(group_PriceInfo, !isSelected);
        UIUtil.UpdateState(sprite_BG, isSelected ? State.Pressed : State.Normal);
        Colors.PaintTexts(unit_PlayerUI, isSelected);
    }

    public void OnClick() => onClick?.Invoke(lstIdx);

    public void OnPurchaseScene() => onPurchaseScene?.Invoke(playerTID);
}
