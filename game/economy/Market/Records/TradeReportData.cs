namespace Market;

/// <summary>The price of one day, given as yyyyMMdd.</summary>
public sealed record TradeReportData(int tradedDay, long tradedPrice)
{
    public DateTime GetDateTime() => Utility.ToDate(tradedDay);
}
