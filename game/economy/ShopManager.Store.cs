using Pylon;
using Shop;

// The way into the shop, and what the platform's store has told.
public sealed partial class ShopManager
{
    /// <summary>The tab that the shop opens next.</summary>
    public CategoryType linkCategory { get; private set; }
    readonly List<StoreProduct> lstIAPPrd = [];
    /// <summary>Paid for, but not yet known to the server; the oldest first.</summary>
    public readonly Queue<StoreReceipt> lstRestore = [];

    public void SetLink(CategoryType category) => linkCategory = category;
    public void ClearLink() => linkCategory = CategoryType.None;

    public void AddVODA4Product(StoreProduct product) => lstIAPPrd.Add(product);
    public StoreProduct? GetVODA4ProductInfo(string marketPid) => lstIAPPrd.Find(p => p.marketPid == marketPid);

    /// <summary>The receipts wait here until the shop can send them.</summary>
    public void RestoreStart() { }
}
