using Shop;

/// <summary>All goods that the server has told of: one record for each, which every screen shares.</summary>
public sealed partial class ShopManager : Singleton<ShopManager>
{
    List<GoodsData>? lstGoods;

    ShopManager() { }

    public void Initialize() => lstGoods = [];
    public void Destroy() => lstGoods = null;
    public void Clear() => lstGoods?.Clear();

    public GoodsData? GetGoods(int uid) => lstGoods?.Find(g => g.goodsUID == uid);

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
}
