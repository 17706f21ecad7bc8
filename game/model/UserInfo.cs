/// <summary>
/// Keeps the signed-in user's name, nation, level, team and money in one singleton. Money sits in
/// an array with a place for each MoneyType, so Max must stay last: it gives the array its length.
/// </summary>
public enum MoneyType { Gold, Cash, Training, Potential, Mileage, Max }

/// <summary>The signed-in user.</summary>
public sealed class UserInfo : Singleton<UserInfo>
{
    readonly long[] moneys = new long[(int)MoneyType.Max];

    UserInfo() { }

    public string accountName { get; set; } = "";
    public int accountNationTID { get; set; }
    public (int value, long expPoint) accountLevel { get; set; }
    public (int teamTID, int none) team { get; set; }

    public long gold => GetMoney(MoneyType.Gold);
    public long cash => GetMoney(MoneyType.Cash);
    /// <summary>
    /// A type out of range reads as 0, whereas SetMoney throws for it.
    /// </summary>
    public long GetMoney(MoneyType type) => type is >= 0 and < MoneyType.Max ? moneys[(int)type] : 0;
    public void SetMoney(MoneyType type, long value) => moneys[(int)type] = value;
}
