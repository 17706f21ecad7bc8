namespace Shop;

/// <summary>Two small goods in the room of one.</summary>
public sealed class ShopGoodsTwinUI : UIBase
{
    public List<ShopGoodsUI> goodsUI = [];
    public Action<GoodsData>? onClick;

    /// <summary>Adds the halves that are in use to <paramref name="slots"/>.</summary>
    public void Apply(GoodsData? first, GoodsData? second, List<ShopGoodsUI> slots)
    {
        if (goodsUI.Count < 2)
        {
            Log.Error("ShopGoodsTwinUI - goods Array is Null or Empty");
            return;
        }
        foreach (var (i, slot) in goodsUI.Index())
        {
            var goods = i == 0 ? first : second;
            slot.SetActive(goods != null);
            if (goods == null)
                continue;
            slot.Init();
            slot.Apply(goods);
            slot.onClick = OnClickGoods;
            slots.Add(slot);
        }
    }

    void OnClickGoods(GoodsData goods) => onClick?.Invoke(goods);
}
