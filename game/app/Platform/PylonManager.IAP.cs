/*
 * Runs three store flows, each a chain of callbacks. Connecting to the market leads to the product
 * list, which fills ShopManager. Restoring puts unfinished purchases in ShopManager's queue and
 * starts working through it. An engagement event from a store promotion leads to a check of the
 * promoted product and then to its purchase, and needs the listener that PylonManager.OnAuthSetup
 * registers.
 */
using System.Text.Json.Nodes;
using Pylon;

public static partial class PylonManager
{
    /// <summary>The platform's store: products, unfinished purchases, and what it promotes.</summary>
    public static class IAP
    {
        static string promoteMarketPid { get; set; } = "";

        /// <summary>
        /// Products are asked for once the market is connected; when connecting fails, the chain
        /// ends and no products are added.
        /// </summary>
        public static void VODA4_MarketConnect() => Store.MarketConnect(onVODA4MarketConnectCB);

        static void onVODA4MarketConnectCB(Result result)
        {
            if (result.isSuccess)
                Store.GetProductInfo(onVODA4ProductInfoCB);
        }

        static void onVODA4ProductInfoCB(Result result, List<StoreProduct> products, int balance)
        {
            Log.Info($"[Debug.Log] getProductInfo - errorCode : {result.errorCode}");
            if (!result.isSuccess)
                ToastPopupUI.Open(result.errorMessage, 0, isActiveBlock: true, isSkip: true);
            else
                foreach (var product in products)
                    ShopManager.Inst.AddVODA4Product(product);
        }

        public static void VODA4_Restore() => Store.Restore(onVODA4RestoreCB);

        /// <summary>
        /// Except drops receipts that equal a queued one and also repeats within the answer: with A
        /// queued, an answer of A, B, B adds B once.
        /// </summary>
        static void onVODA4RestoreCB(Result result, List<StoreReceipt> receipts)
        {
            Log.Info($"[Debug.Log] VODA4 Restore called - resultCode : {result.errorCode}");
            if (!result.isSuccess)
            {
                // Owning nothing is the ordinary outcome for most visits, so it is not shown as an
                // error.
                if (result.errorCode != Result.nothingOwned)
                    ToastPopupUI.Open(result.errorMessage, 0, isActiveBlock: true, isSkip: true);
                return;
            }
            // Asked for at every visit of the lobby: what waits already must not be sent twice.
            foreach (var receipt in receipts.Except(ShopManager.Inst.lstRestore).ToList())
                ShopManager.Inst.lstRestore.Enqueue(receipt);
            // Looks at what the platform returned, not at what was new, so receipts left in the
            // queue from an earlier visit get started again too.
            if (receipts.Count > 0)
                ShopManager.Inst.RestoreStart();
        }

        public static void VODA4_TransactionFinish(string marketPid, Action<Result, string>? answer) =>
            Store.TransactionFinish(marketPid, answer);

        static void onVODA4TransactionMultiFinish(List<Result> results, List<string> marketPids) =>
            Setup.Log($"{string.Join(", ", results)}; {string.Join(", ", marketPids)}");

        static void onIAPCheckPromotePurchase(Result result, string marketPid)
        {
            if (result.isSuccess)
                promoteMarketPid = marketPid;
        }

        /// <summary>
        /// Called from OnAuthSetup after a successful setup; onEngagementCB is not reached without
        /// it.
        /// </summary>
        public static void PylonPromotion_SetEngagementListener() => Promotion.SetEngagementListener(onEngagementCB);

        public static Result PylonPromotion_SetEngagementReady(bool ready) => Promotion.SetEngagementReady(ready);

        /// <summary>The store has offered something outside the game, and the user wants it.</summary>
        static void onEngagementCB(Result result, Promotion.EngagementType type, Promotion.EngagementState state, JsonObject? param)
        {
            // All three must hold: a success, a store promotion, and the End state. Other states
            // of the same promotion are passed over, so one promotion does not start a purchase at
            // each stage.
            if (!result.isSuccess || type != Promotion.EngagementType.StorePromotion || state != Promotion.EngagementState.End)
                return;
            Store.CheckPromotePurchase(
                static (checkedResult, marketPid) =>
                {
                    // A failed check or purchase is logged by IsSuccess and shown to nobody.
                    if (IsSuccess(checkedResult))
                        Store.Purchase(marketPid, "", static (bought, _) => IsSuccess(bought));
                }
            );
        }

        // Nothing in the game uses these.
        public static void VODA4_TransactionMultiFinish(List<string> marketPids) =>
            Store.TransactionMultiFinish(marketPids, onVODA4TransactionMultiFinish);

        public static void VODA4_CheckPromotePurchase() => Store.CheckPromotePurchase(onIAPCheckPromotePurchase);

        public static void ShowCodeMessage(int detailedCode) { }
    }
}
