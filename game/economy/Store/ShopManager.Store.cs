using Pylon;
using Shop;

// The way into the shop, and what the platform's store has told.
public sealed partial class ShopManager
{
    public readonly GoodsLinkInfo linkInfo = new();
    readonly List<StoreProduct> lstIAPPrd = [];

    /// <summary>Paid for, but not yet known to the server; the oldest first.</summary>
    public readonly Queue<StoreReceipt> lstRestore = [];

    public void SetLink(CategoryType category) => linkInfo.SetLinkInfo(category);

    public void ClearLink() => linkInfo.Reset();

    public void AddVODA4Product(StoreProduct product) => lstIAPPrd.Add(product);

    public StoreProduct? GetVODA4ProductInfo(string marketPid) => lstIAPPrd.Find(p => p.marketPid == marketPid);

    /// <summary>The receipts wait here until the shop can send them.</summary>
    public void RestoreStart() { }
}
