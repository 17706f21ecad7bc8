using Shop;

/// <summary>All goods that the server has told of: one record for each, which every screen shares.</summary>
public sealed partial class ShopManager : Singleton<ShopManager>
{
    List<GoodsData>? lstGoods;

    ShopManager() { }

    public void Initialize()
    {
        lstGoods = [];
        linkInfo.Reset();
        // It may be another player now. The store hands each his open receipts again.
        lstRestore.Clear();
        iapUnit = null;
    }

    public void Destroy()
    {
        lstGoods = null;
        linkInfo.Reset();
    }

    public void Clear() => lstGoods?.Clear();

    public GoodsData? GetGoods(int uid) => lstGoods?.Find(g => g.goodsUID == uid);

    public GoodsData? AddGoods(GoodsData? data)
    {
        if (data == null || lstGoods == null)
            return null;
        lstGoods.Add(data);
        return data;
    }

    public List<GoodsData> GetGoodsList(CategoryType category) => lstGoods?.FindAll(g => g.mainCategory == category) ?? [];

    /// <summary>An offer that the user has never taken and still can: the first, or the one that ends first.</summary>
    public GoodsData? GetAnyGoodsByCategory(CategoryType category, bool isLeastTime)
    {
        var open = GetGoodsList(category).Where(static g => g.buyCount <= 0 && !g.remainTimer.isExpire);
        return isLeastTime ? open.MinBy(static g => g.remainTimer.expireTime) : open.FirstOrDefault();
    }

    public GoodsData UpdateGoods(GoodsData data)
    {
        if (GetGoods(data.goodsUID) is { } listed)
        {
            listed.Copy(data);
            return listed;
        }
        lstGoods?.Add(data);
        return data;
    }

    // Nothing in the game uses this.
    public void RemoveGoods(int uid)
    {
        if (GetGoods(uid) is { } goods)
            lstGoods!.Remove(goods);
    }
}
