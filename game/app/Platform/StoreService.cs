using System.Globalization;

namespace Tarqworks.IAP;

/// <summary>A product of a store, as texts.</summary>
public sealed class Product(
    string pid,
    string marketPID,
    string productName,
    string currency,
    string currencySymbol,
    string price,
    string amount
)
{
    // Value-added tax in Korea.
    const double withTax = 1.1;

    string PID { get; set; } = pid;
    string marketPID { get; set; } = marketPID;
    string productName { get; set; } = productName;
    string currency { get; set; } = currency;
    string currencySymbol { get; set; } = currencySymbol;
    string price { get; set; } = price;
    string dispAmount { get; set; } = amount;

    /// <summary>The price that the user pays: only won are shown with their tax.</summary>
    public string GetUseMoney(bool addSurtax)
    {
        if (!addSurtax || currency != "KRW" || !double.TryParse(price, NumberStyles.Float, CultureInfo.InvariantCulture, out double amount))
            return dispAmount;
        if (LoginSeq_CdnCheck.appConfig?.KRWTax == true)
            amount *= withTax;
        return $"{currencySymbol}{amount:n0}";
    }

    // Nothing in the game uses this.
    public string toString() =>
        $"[IAP] Product\nPID : {PID}, marketID : {marketPID}, productName : {productName}, currency : {currency}, price : {price}";
}

/// <summary>The answers of a store service.</summary>
public static class IAP
{
    public delegate void OnInitialize(Result result);
    public delegate void OnGetProducts(Result result, List<Product> products);
    public delegate void OnPurchase(Result result);
    public delegate void OnRemain(Result result);
}

public interface IIAP
{
    void Initialize(IAP.OnInitialize answer);
    void Purchase(string PID, IAP.OnPurchase answer);
    void Remain(IAP.OnRemain answer);

    // Nothing in the game uses these.
    void GetProducts(IAP.OnGetProducts answer);
    Product? ProductInfo(string PID);
    void SetInitialiedIAP(bool isSuccess);
    bool IsInitializedIAP();
}
