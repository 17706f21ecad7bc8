using Market;

/// <summary>What the server last said of the user's part in the market, and the result of his last search.</summary>
public sealed class MarketManager : Singleton<MarketManager>
{
    /// <summary>Makes the purchase page open on the search result; that page clears it.</summary>
    public bool _isSearchType;

    MarketManager() { }

    public List<int> lstWishCard { get; } = [];
    public SellHistoryInfoList sellHistoryInfoList { get; } = new();
    public List<PurchaseHistoryInfo> PurchaseHistoryInfoList { get; } = [];

    /// <summary>The offers of the card that was asked for last, by upgrade level.</summary>
    public List<RegCntInfo> regCntInfoList { get; } = [];

    /// <summary>Reads the card and team tables when the manager is first used.</summary>
    public Search search { get; } = new();
    public List<PlayerBase> searchPlayerList { get; } = [];

    /// <summary>The day of the standard prices, as yyyyMMdd.</summary>
    int standardDate { get; set; }

    public void Clear()
    {
        lstWishCard.Clear();
        sellHistoryInfoList.Clear();
        PurchaseHistoryInfoList.Clear();
    }

    /// <summary>False when the card is on the list already, or is unknown.</summary>
    public bool AddWish(int playerTID)
    {
        if (playerTID == 0 || IsWish(playerTID))
            return false;
        lstWishCard.Add(playerTID);
        return true;
    }

    /// <summary>Returns whether the card is on the list afterwards.</summary>
    public bool ToggleWish(int playerTID)
    {
        if (AddWish(playerTID))
            return true;
        lstWishCard.Remove(playerTID);
        return false;
    }

    public bool IsWish(int playerTID) => lstWishCard.Contains(playerTID);

    public int GetWishListCount() => lstWishCard.Count;

    public void SetStandardDate(int standardDate) => this.standardDate = standardDate;

    public DateTime GetStandardDateTime() => Market.Utility.ToDate(standardDate);
}
