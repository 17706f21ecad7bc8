/// <summary>
/// Gives the limits and prices that features share, each a whole number named by a
/// CommonConfigType. The table declares its data to be a single line and ends its reading through
/// Loaded, after which GetValue answers by type.
/// </summary>
public enum CommonConfigType
{
    /// <summary>
    /// The numbers run without a gap from 0 to 20, so Max is their count, 21. A member put in
    /// between shifts all that follow.
    /// </summary>
    LoginTime,
    NewUser_Maintain,
    ReturnUser_Maintain,
    ReturnUser_Define,
    DailyMission_NumberCurrent,
    DailyMission_NumberRecv,
    DailyMission_ChangeDate,
    Default_Gold,
    Default_Cash,
    Friend_Max_Resist,
    Friend_Max_Receive,
    Friend_Max_Send,
    Friend_Recommend,
    Friend_RefreshTime,
    FriendlyMatch_AcceptTime,
    FriendlyMatch_StartTime,
    FriendlyMatch_RelayTime,
    SPECIALMISSION_NEWUSER_TERM,
    SPECIALMISSION_RETURNUSER_TERM,
    REG_MARKET_UNLOCK_ITEM,
    REG_MARKET_UNLOCK_COST,
    Max,
}

/// <summary>Limits and prices that several features share: one line of numbers.</summary>
public sealed class CommonConfigTBL : ConstTable<CommonConfigTBL, CommonConfigType, int>
{
    CommonConfigTBL() { }

    protected override bool OneLine => true;

    protected override bool AtEnd() => Loaded();

    public static int GetValue(CommonConfigType type) => GetData(type);
}
