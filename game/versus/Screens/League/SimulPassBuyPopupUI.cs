namespace Versus;

/// <summary>Offers the premium pass; price and purchase are the shop's.</summary>
public sealed class SimulPassBuyPopupUI : PopupUI
{
    const int cancelText = 1001002;

    public Text label_Cancle = null!;
    public Shop.ShopGoodsUI goodsUI = null!;

    protected override int titleTID => 2001204;

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_Cancle, cancelText);
        goodsUI.Init();
        goodsUI.SetActive(false);
    }

    /// <summary>Closes when the pass has been bought.</summary>
    public void Apply(Shop.GoodsData goods)
    {
        if (goods.buyCount > 0)
        {
            OnClose();
            return;
        }
        goodsUI.Apply(goods);
        // The same answer has just refreshed the pass, which is open behind it.
        transform.SetAsLastSibling();
    }
}
