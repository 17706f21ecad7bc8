/// <summary>An offer that waits to be shown.</summary>
public sealed class EventConditionShopData(Shop.GoodsData goods) : IEventUIData
{
    readonly Shop.GoodsData goods = goods;
    Shop.ConditionShopPopupUI? popup;

    /// <summary>Closed after its time. He was told that it doesn't come back.</summary>
    bool isGone;

    public int orderNo { get; set; }
    public Action? onFinish { get; set; }

    /// <summary>One that he can't pay for doesn't open by itself: it waits behind its button in the lobby.</summary>
    public bool isClosedInClient
    {
        get => field || isGone;
        set;
    } = !goods.IsAffordable;

    public bool isOpen => popup is { isActive: true };

    public void Begin()
    {
        popup = Shop.ConditionShopPopupUI.Open(goods, Finish);
        Log.Info($"[ConditionShop] - {goods.goodsUID} has opened");
    }

    public void Finish()
    {
        isGone = goods.IsOver;
        onFinish?.Invoke();
    }
}
