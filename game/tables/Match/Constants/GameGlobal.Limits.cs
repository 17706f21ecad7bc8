/// <summary>The limits of player stats.</summary>
partial class GameGlobal
{
    public static float minStatusLimit => DefaultCommonTBL.GetData(DefaultCommonData.Stat_Min);
    public static float maxStatusLimit => DefaultCommonTBL.GetData(DefaultCommonData.Stat_Max);

    /// <summary>
    /// Math.Clamp throws if the minimum is above the maximum, so Stat_Min must not exceed Stat_Max
    /// in the table.
    /// </summary>
    public static float LimitStat(float stat) => Math.Clamp(stat, minStatusLimit, maxStatusLimit);
}
