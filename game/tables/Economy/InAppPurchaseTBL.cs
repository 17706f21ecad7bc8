/// <summary>What a real-money price code stands for in the stores.</summary>
public sealed record InAppPurchaseData(int iapCode, string androidProd, string iosProd, string currency, string currencySymbol, int price);

public sealed class InAppPurchaseTBL : ListTable<InAppPurchaseTBL, InAppPurchaseData>
{
    InAppPurchaseTBL() { }

    protected override InAppPurchaseData Read(Cells c) => new(c.Int(), c.Text(), c.Text(), c.Text(), c.Text(), c.Int());

    public static InAppPurchaseData? GetData(int iapCode) => Find(d => d.iapCode == iapCode);
}
