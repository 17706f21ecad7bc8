/// <summary>Numbers of the season: limits of automatic play, the home-run derby, the quick-play ticket.</summary>
public enum SeasonModeDefineType
{
    MaxSimulationCount,
    MaxCompleteCount,
    Homerun_PlayTime,
    Homerun_TimeCount,
    Homerun_PlayTime_Rematch,
    Homerun_BonusTime_Distance,
    Homerun_BonusTime,
    Homerun_Focus_Default,
    Homerun_Focus_Max,
    Homerun_Focus_Swing,
    Homerun_Focus_Looking,
    Homerun_Focus_Homerun,
    /// <summary>
    /// By their names these nine entries divide a stat from 100 down to 0: eight bands of ten
    /// values, then 20 to 0 with 21.
    /// </summary>
    Homerun_Focus_Stat_100_91,
    Homerun_Focus_Stat_90_81,
    Homerun_Focus_Stat_80_71,
    Homerun_Focus_Stat_70_61,
    Homerun_Focus_Stat_60_51,
    Homerun_Focus_Stat_50_41,
    Homerun_Focus_Stat_40_31,
    Homerun_Focus_Stat_30_21,
    Homerun_Focus_Stat_20_0,
    Homerun_AI_HitChance,
    Homerun_AI_HitChance_Rematch,
    Homerun_PitcherTID,
    Homerun_StadiumTID,
    Homerun_BallSpeed,
    Complete_ItemTID,
    /// <summary>
    /// Numbering starts at 0, so this equals the number of constants before it, 27. A new constant
    /// has to stand above it to be counted.
    /// </summary>
    Max,
}

/// <summary>The constants of the season.</summary>
public sealed class SeasonModeDefineTBL : ConstTable<SeasonModeDefineTBL, SeasonModeDefineType, int>
{
    SeasonModeDefineTBL() { }

    protected override bool OneLine => true;

    protected override bool AtEnd() => Loaded();

    /// <summary>
    /// Callers name the constant by its enumeration value and get a plain int, whatever unit that
    /// constant is in.
    /// </summary>
    public static int GetValue(SeasonModeDefineType type) => GetData(type);
}
