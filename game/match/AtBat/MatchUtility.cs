namespace Match;

/// <summary>The sums that the rules of a match share.</summary>
public static partial class MatchUtility
{
    public static float Ratio(float min, float max, float value, bool unclamped = false)
    {
        float ratio = (value - min) / (max - min);
        return unclamped ? ratio : Math.Clamp(ratio, 0, 1);
    }

    /// <summary>Where a stat stands between the lowest and the highest.</summary>
    public static float Ratio_Stat(float value) => Ratio(GameGlobal.minStatusLimit, GameGlobal.maxStatusLimit, value);

    public static float LerpByStat(float min, float max, float stat) => min + (max - min) * Ratio_Stat(stat);
}
