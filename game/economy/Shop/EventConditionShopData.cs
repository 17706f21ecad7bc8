/// <summary>An offer that waits to be shown.</summary>
public sealed class EventConditionShopData(Shop.GoodsData goods) : IEventUIData
{
    public readonly Shop.GoodsData goods = goods;

    public int orderNo { get; set; }
    public Action? onFinish { get; set; }
    public bool isClosedInClient { get; set; }

    /// <summary>There is no popup for offers yet: the next event may come at once.</summary>
    public void Begin() => Finish();

    public void Finish() => onFinish?.Invoke();
}
