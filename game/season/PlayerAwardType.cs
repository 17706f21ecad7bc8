/// <summary>What a player can win in a season.</summary>
public enum PlayerAwardType
{
    /// <summary>
    /// Numbers follow from position, from None at 0 to MaxType at 28, so an award put in between
    /// shifts all later ones.
    /// </summary>
    None, Golden_P, Golden_C, Golden_1B, Golden_2B, Golden_3B, Golden_SS, Golden_LF, Golden_CF, Golden_RF, Golden_DH,
    Batter_AVG, Batter_Hits, Batter_Homerun, Batter_Steal, Batter_RBI,
    Pitcher_Win, Pitcher_Save, Pitcher_WHIP, Pitcher_Innings, Pitcher_SO, Pitcher_ERA, Pitcher_Hold,
    Season_MVP, Best_Pitcher, Best_Batter, Best_Closer, Series_MVP, MaxType,
}
