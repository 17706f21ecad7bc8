using Pylon;

namespace Shop.Unit;

/// <summary>One purchase through the store: the server takes the order, the store the payment, the server the receipt; then the store is told to finish.</summary>
public sealed class IAPUnit
{
    const int unavailableTID = 117020005,
        unfinishedTID = 117020006,
        canceledTID = 117020009;

    readonly int iapCode,
        goodsUID;
    readonly InAppPurchaseData? data;
    public readonly string marketPID;
    Action? onComplete;

    public CategoryType category_IAPCompleted { get; private set; }

    /// <summary>The store has given its receipt.</summary>
    public bool isPaid { get; private set; }

    public IAPUnit(int goodsUID, int iapCode, Action? onComplete)
    {
        this.goodsUID = goodsUID;
        this.iapCode = iapCode;
        this.onComplete = onComplete;
        data = InAppPurchaseTBL.GetData(iapCode);
        marketPID = (Host.kind == PlatformKind.IPhone ? data?.iosProd : data?.androidProd) ?? "";
    }

    public void SetIAPCompletedCategory(CategoryType category) => category_IAPCompleted = category;

    public void TryPurchase()
    {
        if (data == null || ShopManager.Inst.GetVODA4ProductInfo(marketPID) == null)
            ToastPopupUI.Open(unavailableTID);
        // A receipt names only its product: a new order for it would take the place of the one that is paid for.
        else if (Store.IsUnfinished(marketPID))
        {
            ToastPopupUI.Open(unfinishedTID);
            PylonManager.IAP.VODA4_Restore();
        }
        else
            Net.GProtocol.OnSend_R_IAP_START(goodsUID);
    }

    public void OnSendPurchase()
    {
        if (ShopManager.Inst.GetVODA4ProductInfo(marketPID) is { } product)
            Store.Purchase(product.marketPid, "", onVODA4PurchaseCB, ShopManager.Inst.GetGoods(goodsUID)?.OfferName);
    }

    public void onVODA4PurchaseCB(Result result, StoreReceipt? receipt)
    {
        if (!result.isSuccess || receipt == null)
        {
            if (result.errorCode != Result.declined)
                ToastPopupUI.Open(result.errorCode == Result.canceled ? Manage.Utility.GetString(canceledTID) : result.errorMessage);
            return;
        }
        isPaid = true;
        ShopManager.Inst.lstRestore.Enqueue(receipt);
        ShopManager.Inst.RestoreStart();
    }

    public void OnCompleteIAP()
    {
        Store.TransactionFinish(marketPID, onVODA4TransactionFinishCB);
        onComplete?.Invoke();
    }

    public static void onVODA4TransactionFinishCB(Result result, string marketPID)
    {
        if (result.isSuccess)
            Log.Output("transaction finished : {0}", marketPID);
        else
            ToastPopupUI.Open(result.errorMessage);
    }

    // Nothing in the game uses this.
    public void SetCompleteAction(Action? action) => onComplete = action;
}
