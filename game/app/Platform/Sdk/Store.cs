using Manage;

namespace Pylon;

/// <summary>A step of the store's prices, in the money of the user's country.</summary>
public sealed record StoreProduct(string marketPid, Currency currency, double price)
{
    public string displayPrice => currency.TextOf(price);
    public string number => currency.NumberOf(price);
    public bool isAffordable => PocketMoney.Covers(price);
}

/// <summary>Proof of a payment; the game's server gets the text as it stands.</summary>
public sealed record StoreReceipt(string marketPid, string transactionId, string receiptText);

/// <summary>
/// A shop that takes only <see cref="PocketMoney"/>. What is paid for stays open until the game has finished it, also over a restart.
/// </summary>
public static class Store
{
    const int pocketMoneyText = 101000068,
        declinedText = 101000069,
        okText = 1001001,
        cancelText = 1001002,
        purchaseText = 101000062,
        buyNoRealMoneyText = 101000063;

    static bool isConnected;

    /// <summary>The home of the servers that check the receipts, when it is not the player's own folder.</summary>
    public static string? serversHome { get; set; }

    /// <summary>Of the player who is signed in; those of others on this device wait for them.</summary>
    static List<Records.Transaction> unfinished => Records.inst.open.FindAll(static t => t.player == Records.inst.current);

    /// <summary>The game has asked for a purchase outside its own shop.</summary>
    static string promotedPid { get; set; } = "";

    public static void MarketConnect(Action<Result> answer)
    {
        isConnected = true;
        Setup.Answer(() => answer(Result.OK));
    }

    public static void GetProductInfo(Action<Result, List<StoreProduct>, int> answer) =>
        Setup.Answer(() =>
        {
            if (isConnected)
                answer(Result.OK, Products(), 0);
            else
                answer(Result.Failed(Result.notSetUp, "the store is not connected"), [], 0);
        });

    static List<StoreProduct> Products() => [.. InAppPurchaseTBL.all.Where(p => p.androidProd.Length > 0).Select(ProductOf)];

    static StoreProduct ProductOf(InAppPurchaseData row) => new(row.androidProd, Currency.current, Currency.current.PriceOf(row.price));

    /// <summary>By the number that goods name as their price; null for one that the store doesn't have.</summary>
    public static StoreProduct? ProductOf(int iapCode) => InAppPurchaseTBL.GetData(iapCode) is { } row ? ProductOf(row) : null;

    /// <summary>A purchase of this product is paid for and not yet finished.</summary>
    public static bool IsUnfinished(string marketPid) => unfinished.Exists(t => t.marketPid == marketPid);

    /// <param name="title">What is bought, since a product is only a price step.</param>
    public static void Purchase(string marketPid, string payload, Action<Result, StoreReceipt?> answer, string? title = null)
    {
        if (!isConnected || Products().Find(p => p.marketPid == marketPid) is not { } product)
        {
            Setup.Answer(() => answer(Result.Failed(1, "there is no such product"), null));
            return;
        }
        if (!product.isAffordable)
        {
            View.Show(
                Utility.GetString(purchaseText),
                $"{title ?? product.marketPid}\n{product.displayPrice}\n\n{Utility.GetStringFormat(declinedText, PocketMoney.leftText)}",
                _ => answer(Result.Declined(), null),
                Utility.GetString(okText)
            );
            return;
        }
        View.Show(
            Utility.GetString(purchaseText),
            $"{title ?? product.marketPid}\n{product.displayPrice}\n\n{Utility.GetStringFormat(pocketMoneyText, PocketMoney.leftText)}",
            choice =>
            {
                if (choice == 0)
                    Pay(product, payload, answer);
                else
                    answer(Result.Canceled(), null);
            },
            Utility.GetString(buyNoRealMoneyText),
            Utility.GetString(cancelText)
        );
    }

    static void Pay(StoreProduct product, string payload, Action<Result, StoreReceipt?> answer)
    {
        var paid = new Records.Transaction
        {
            id = Guid.NewGuid().ToString("n"),
            marketPid = product.marketPid,
            player = Records.inst.current,
        };
        try
        {
            string player = Auth.Digest(paid.player.ToString());
            paid.receipt = SignedReceipt.Sign(serversHome ?? Host.dataFolder, player, paid.id, paid.marketPid, payload).ToText();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            answer(Result.Failed(1, e.Message), null);
            return;
        }
        Records.inst.open.Add(paid);
        PocketMoney.Spend(product.price);
        var saved = Records.inst.Save();
        answer(saved, saved.isSuccess ? Receipt(paid) : null);
    }

    static StoreReceipt Receipt(Records.Transaction paid) => new(paid.marketPid, paid.id, paid.receipt);

    public static void Restore(Action<Result, List<StoreReceipt>> answer)
    {
        List<StoreReceipt> receipts = [.. unfinished.Select(Receipt)];
        Setup.Answer(() => answer(receipts.Count > 0 ? Result.OK : Result.Failed(1, "nothing is owned", Result.nothingOwned), receipts));
    }

    /// <summary>Finishes the oldest open purchase of a product.</summary>
    public static void TransactionFinish(string marketPid, Action<Result, string>? answer)
    {
        var finished = Finish(marketPid);
        Setup.Answer(() => answer?.Invoke(finished, marketPid));
    }

    public static void TransactionMultiFinish(List<string> marketPids, Action<List<Result>, List<string>> answer)
    {
        List<Result> results = [.. marketPids.Select(Finish)];
        Setup.Answer(() => answer(results, marketPids));
    }

    static Result Finish(string marketPid)
    {
        if (unfinished.Find(t => t.marketPid == marketPid) is not { } paid)
            return Result.Failed(1, "there is no open purchase of this product");
        Records.inst.open.Remove(paid);
        return Records.inst.Save();
    }

    public static void CheckPromotePurchase(Action<Result, string> answer)
    {
        string pid = promotedPid;
        promotedPid = "";
        Setup.Answer(() => answer(pid.Length > 0 ? Result.OK : Result.Failed(1, "nothing was promoted"), pid));
    }
}
