namespace Match;

/// <summary>Short ways to the constants of an at-bat; the kind of name says which table holds it.</summary>
static class AtBatTables
{
    public static float Value(DefaultCommonData name) => DefaultCommonTBL.GetData(name);

    public static float Value(DefaultBatterData name) => DefaultBatterTBL.GetData(name);

    public static float Value(DefaultPitcherData name) => DefaultPitcherTBL.GetData(name);

    public static float Value(DefaultRunnerConstType name) => DefaultRunnerConstTBL.GetData(name);

    public static float Value(CorrectionStatValueData name) => CorrectionStatValueTBL.GetData(name);

    /// <summary>A value by a stat, between column <paramref name="min"/> and the column before it, which has the highest.</summary>
    public static float ByStat(AddBatterData min, float stat) =>
        MatchUtility.LerpByStat(AddBatterTBL.GetData(min), AddBatterTBL.GetData(min - 1), stat);

    /// <inheritdoc cref="ByStat(AddBatterData, float)"/>
    public static float ByStat(AddPitcherData min, float stat) =>
        MatchUtility.LerpByStat(AddPitcherTBL.GetData(min), AddPitcherTBL.GetData(min - 1), stat);

    /// <summary>The fraction is kept between 0 and 1.</summary>
    public static float Lerp(float from, float to, float fraction) => from + (to - from) * Math.Clamp(fraction, 0, 1);
}
