namespace Market;

/// <summary>The offers of one card at one upgrade level.</summary>
public class RegCntInfo : DefaultInfo
{
    public int regCount { get; init; }
}

/// <summary>The price history of one card.</summary>
public sealed class SearchInfo : RegCntInfo
{
    public List<TradeReportData> lstTradeReport { get; private set; } = [];

    public void SetTradeReportList(List<TradeReportData> reports) => lstTradeReport = reports;
}
