using static GameConfigType;
using static GameSpeedType;
using static IngameCommonData;

namespace Tools;

/// <summary>What a match takes from the level of play, and how fast it runs.</summary>
sealed class LevelTables : Topic
{
    static readonly Sheet<GameConfigType> config = new()
    {
        // Points on every stat: a good day is worth half a card grade.
        { ConditionEffectBest, ConditionEffectWorst, 6, 3, 0, -3, -6 },
        // What is left of a pitcher's stats, by fifths of his stamina. Only steps of 0.05 down to 0.75 give the same whole stat everywhere.
        { StaminaEffect1st, StaminaEffect5th, 1, 0.95, 0.9, 0.85, 0.75 },
        // The swings divide the zone into thirds.
        { HitBlendDeadZone_X, HitBlendDeadZone_Y, 0.33, 0.33 },
        // The rest is unused: the match takes these from its own tables, which they mirror, in metres, seconds, degrees and percent.
        { ContactBoxMax, 0.34, 0.3, 0.26 },
        { ContactBoxMin, 0.18, 0.15, 0.12 },
        { ContactBoxExtMax, 0.5, 0.45, 0.4 },
        { ContactBoxExtMin, 0.3, 0.26, 0.22 },
        { ThrowDistance, StrikeZonePosY, 18.44, 0.5, 0.6, 0.45 },
        { StrikeZoneBeginPerone, StrikeZoneEndPerone, 0, 1 },
        { StealStartTimeMax, StealStartTimeMinAI, 0.6, 0.2, 0.6, 0.2 },
        { CatcherMotionZone_Width, CatcherMotionZone_PosY, 0.9, 1.1, 0.2 },
        { LeftBuntLFoulDegree, LeftBuntRInfieldDegree, -60, 60, -45, 45, -25, 25 },
        { RightBuntRFoulDegree, RightBuntLInfieldDegree, 60, -60, 45, -45, 25, -25 },
        { BuntFoulDegreeRatioMax, BuntLineDegreeRatioMin, 30, 10, 60, 30 },
        { BuntZone_Height_Degree_HI, BuntZone_Height_Degree_OFFSET, 35, -35, 5 },
        { Bunt_Power_Max, Bunt_Power_Min, 70, 40 },
        { StatCompareMin, StatCompareOffsetMax, -80, 80, -10, 10 },
        { StrikeZoneDistance1, StrikeZoneDistance4, 0.07, 0.15, 0.25, 0.4 },
        { PenaltyPower1, PenaltyPower5, 0.97, 0.92, 0.84, 0.72, 0.55 },
        { Pitching_Control_Best, Pitching_Control_Fail, 0.02, 0.05, 0.1, 0.25 },
        { PenaltyPowerConstMove, 0.9 },
        { Hit_Positon_LH_Degree_Max, Hit_Positon_LR_Degree_Max, 50, 15, -20, -45, 0, 45 },
        { Hit_Timing_Degree_Fast_Max, Hit_Timing_Degree_Slow_Max, -60, 60 },
        { Hit_Manual_Contect_Degree_LR_Max, Hit_Manual_Contect_Degree_LH_Min, 15, 5, 15, 5 },
        { Hit_Zone_Contect_Degree_LR_Max, Hit_Zone_Contect_Degree_Ran_L, 20, 8, 10, 35, -10, -35, 8, 8 },
        { Hit_Zone_BattingEye_Degree_LH_Max, Hit_Zone_BattingEye_Degree_LH_Correct, 12, 4, 8 },
        { Hit_Batter_Power_Outskirt, Hit_Batter_Power_Base, 0.7, 1, 0.85 },
        { Hit_Manual_Contect_Variable, Hit_Timing_Power_Variable, 1, 1, 1, 1, 1 },
        { Hit_Pitcher_Speed_Max, Hit_Pitcher_Power_Variable3, 160, 110, 1, 0.95, 0.9 },
        { Ball_Penalty_Decreas_Eye_Max, Ball_Penalty_Decreas_Eye_Min, 0.6, 0.1 },
        { Hit_Zone_Minus_Power_LH_Degree_Max, Hit_Zone_Minus_Power_LH_Per_Power_Min, -5, -40, 1, 0.5, 0.9, 0.4 },
        { Hit_Manual_Power_LH_Degree_Max, Hit_Manual_Power_LH_Modify_Min, 35, 15, 1, 0.8 },
        { Hit_Zone_Plus_Power_LH_Degree_Max, Hit_Zone_Plus_Power_LH_Per_Contact_Min, 60, 20, 1, 0.5, 0.9, 0.4 },
        { Hit_Manual_Plus_Power_LH_Degree_Max, Hit_Manual_Plus_Power_LH_Modify_Min, 50, 20, 1, 0.8 },
        { Hit_Foul_Backnet_Default_Angle, Hit_Foul_Backnet_Plus_Angle_Min, 60, 30, 10, 25, 5 },
        { STEAL_STARTTIME_WORST_MAX, STEAL_STARTTIME_BEST_MIN_AI, 0.7, 0.4, 0.4, 0.1, 0.7, 0.4, 0.4, 0.1 },
        { S_ZONE_BATTING_EYE_MIN, S_ZONE_BATTING_EYE_MAX_START, 0.1, 0.9, 0.2, 0.6 },
        { Condition_Best_Probability, Condition_Worst_Probability, 10, 20, 40, 20, 10 },
    };

    // Above 2 the play engine skips the catchers' and fielders' motions and only computes their times, so a watched game stays below.
    // A game that is simulated on the relay can't be cut short, so it runs as a time lapse of about three minutes.
    static readonly Sheet<GameSpeedType> speeds = new()
    {
        { Versus_Speed, Versus_Defense_Speed, 1, 1, 1 },
        { AutoPlay_Speed, AutoPlay_Defense_Speed, 1.5, 1, 1.2 },
        { ManualPlay_Speed, ManualPlay_Defense_Speed, 1, 1, 1 },
        { SimulationPlay_Speed, Net_SimulationPlay_Speed, 2, 6 },
    };

    static readonly Sheet<IngameCommonData> common = new()
    {
        // Against a person: 20 s for each decision and three pauses of a minute. After half a minute without input a player only watches.
        { VsUser_ActionLimitTime, VsUser_SubstituteTime, 20, 3, 60 },
        { VsUser_WatchGame_ConversionTime, 30 },
        { VsUser_PlayerInfoTime, 3 },
        // Milliseconds; five slow answers in a row bring the warning, or the end.
        { NetworkLaytencyTime_WarningPing, NetworkLaytency_CheckTime, 400, 1500, 5 },
        // Three innings at the end make a save when they cost no more than this many runs.
        { Inn3_SaveCondition, 3 },
        // A play is over when for so long nobody could do anything more.
        { PlayTimeOver, 1.3 },
        // Points of stamina that pitchers regain in a game in which they rest, by their stat: a starter's 80 take four or five games.
        { NotPlay_Recovery_40, NotPlay_Recovery_150, 10, 40 },
        // Unused by the game.
        { Team_LimitScore, 30 },
        { Longhit_Checker, 90 },
        { AIPiching_DelayTime, Limint_MaxInning, 1, 1.5, 12 },
        { PitchInfoTime, ReadayTime, 2, 3 },
    };

    public override void Write(Output output)
    {
        config.WriteLevels(output, "GameConfig", 0, 0.5, 1);
        speeds.WriteOneLine(output, "GameSpeed");
        common.WriteLines(output, "IngameCommon");
    }
}
