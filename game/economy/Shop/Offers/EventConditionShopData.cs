/// <summary>An offer that waits to be shown.</summary>
public sealed class EventConditionShopData(Shop.GoodsData goods) : IEventUIData
{
    readonly Shop.GoodsData goods = goods;
    Shop.ConditionShopPopupUI? popup;

    public int orderNo { get; set; }
    public Action? onFinish { get; set; }
    public bool isClosedInClient { get; set; }
    /// <summary>
    /// False before Begin, after the popup is hidden, and when Open gave no popup.
    /// </summary>
    public bool isOpen => popup is { isActive: true };

    public void Begin()
    {
        // Finish goes in as the popup's callback, so closing the offer runs onFinish; for bought
        // goods that happens before popup is assigned.
        popup = Shop.ConditionShopPopupUI.Open(goods, Finish);
        Log.Info($"[ConditionShop] - {goods.goodsUID} has opened");
    }

    public void Finish() => onFinish?.Invoke();
}
