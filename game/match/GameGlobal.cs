/// <summary>The few match constants that are no table data, and the limits of player stats.</summary>
public sealed class GameGlobal : Singleton<GameGlobal>
{
    GameGlobal() { }

    public static float minStatusLimit => DefaultCommonTBL.GetData(DefaultCommonData.Stat_Min);
    public static float maxStatusLimit => DefaultCommonTBL.GetData(DefaultCommonData.Stat_Max);
}
