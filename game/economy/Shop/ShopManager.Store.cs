using System.Diagnostics.CodeAnalysis;
using Pylon;
using Shop;
using Shop.Unit;

// The way into the shop, and what the platform's store has told.
public sealed partial class ShopManager
{
    public readonly GoodsLinkInfo linkInfo = new();
    readonly List<StoreProduct> lstIAPPrd = [];
    IAPUnit? iapUnit;

    /// <summary>Paid for, but not yet known to the server; the oldest first.</summary>
    public readonly Queue<StoreReceipt> lstRestore = [];

    public void SetLink(CategoryType category) => linkInfo.SetLinkInfo(category);

    public void ClearLink() => linkInfo.Reset();

    /// <summary>The store tells its products anew at each login.</summary>
    public void AddVODA4Product(StoreProduct product)
    {
        lstIAPPrd.RemoveAll(known => known.marketPid == product.marketPid);
        lstIAPPrd.Add(product);
    }

    public StoreProduct? GetVODA4ProductInfo(string marketPid) => lstIAPPrd.Find(p => p.marketPid == marketPid);

    public void SetIAP(IAPUnit unit) => iapUnit = unit;

    public CategoryType GetIAPCategory() => iapUnit?.category_IAPCompleted ?? CategoryType.None;

    /// <summary>The server has taken the order: now the store takes the payment.</summary>
    public void IAPPurchase() => iapUnit?.OnSendPurchase();

    /// <summary>The server has credited a receipt: that of the pending purchase, or one left over from before.</summary>
    public void IAPComplete(CategoryType category, string marketPID, int goodsUID)
    {
        DropReceipt(marketPID);
        if (IsPending(marketPID))
        {
            iapUnit.SetIAPCompletedCategory(category);
            iapUnit.OnCompleteIAP();
            iapUnit = null;
        }
        else
        {
            PylonManager.IAP.VODA4_TransactionFinish(marketPID, IAPUnit.onVODA4TransactionFinishCB);
            if (GetGoods(goodsUID) is { } goods)
                goods.buyCount++;
        }
        RestoreStart();
    }

    /// <summary>The server has refused a receipt. The others wait for the next restore, unless the user is waiting for one of them.</summary>
    public void IAPRefused(string marketPID)
    {
        // The server names no product when it can't read the receipt, or fails itself.
        if (marketPID.Length == 0 && lstRestore.TryPeek(out var sent))
            marketPID = sent.marketPid;
        DropReceipt(marketPID);
        if (IsPending(marketPID))
            iapUnit = null;
        else if (iapUnit is { isPaid: true })
            RestoreStart();
    }

    /// <summary>Sends the oldest receipt. It stays in the queue until it is answered, so a send that is refused loses nothing.</summary>
    public void RestoreStart()
    {
        if (!Packet.IsWaiting(new(Net.PROTOCOL_TYPE.R_IAP_PURCHASE)) && lstRestore.TryPeek(out var receipt))
            Net.GProtocol.OnSend_R_IAP_PURCHASE((byte)Setup.zone, receipt.receiptText);
    }

    [MemberNotNullWhen(true, nameof(iapUnit))]
    bool IsPending(string marketPID) => iapUnit is { isPaid: true } && iapUnit.marketPID == marketPID;

    void DropReceipt(string marketPID)
    {
        if (lstRestore.TryPeek(out var receipt) && receipt.marketPid == marketPID)
            lstRestore.Dequeue();
    }
}
