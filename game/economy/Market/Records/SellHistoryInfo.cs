using System.Diagnostics.CodeAnalysis;

namespace Market;

public enum TradeState
{
    None,

    /// <summary>On sale.</summary>
    REGIST,

    /// <summary>Ended unsold.</summary>
    FAIL,

    /// <summary>Sold; the proceeds wait to be collected.</summary>
    FINISH,
}

/// <summary>One of the user's listings, or what it brought when it was collected.</summary>
public sealed class SellHistoryInfo : DefaultInfo
{
    public TradeState state { get; set; }

    /// <summary>An OLE date.</summary>
    public double regDate { get; init; }
    public ExpireTimer endTimer { get; private set; }
    public long regPrice { get; private set; }

    /// <summary>What the market kept of the price.</summary>
    public long tradeCommision { get; init; }
    public long returnGold { get; init; }

    public void SetRegPrice(long price) => regPrice = price;

    public void SetRemainTime(int remainTime) => endTimer = new(remainTime);
}

/// <summary>The user's listings in every state.</summary>
public sealed class SellHistoryInfoList
{
    public List<SellHistoryInfo> lstData { get; } = [];

    public void Add(SellHistoryInfo info) => lstData.Add(info);

    public void Clear() => lstData.Clear();

    public bool Remove(SellHistoryInfo info) => lstData.Remove(info);

    public bool TryGetValue([NotNullWhen(true)] out SellHistoryInfo? info, long tradeNo)
    {
        info = lstData.Find(sale => sale.tradeNo == tradeNo);
        return info != null;
    }
}
