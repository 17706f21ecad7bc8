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
        { ConditionEffectBest, 6 },
        { ConditionEffectGood, 3 },
        { ConditionEffectNormal, 0 },
        { ConditionEffectBad, -3 },
        { ConditionEffectWorst, -6 },
        // What is left of a pitcher's stats, by fifths of his stamina. Only steps of 0.05 down to 0.75 give the same whole stat everywhere.
        { StaminaEffect1st, 1 },
        { StaminaEffect2nd, 0.95 },
        { StaminaEffect3rd, 0.9 },
        { StaminaEffect4th, 0.85 },
        { StaminaEffect5th, 0.75 },
        // The swings divide the zone into thirds: shares of 1 from its middle.
        { HitBlendDeadZone_X, 0.33 },
        { HitBlendDeadZone_Y, 0.33 },
        // Nothing reads these.
        { ContactBoxMax, 0.34, 0.3, 0.26 },
        { ContactBoxMin, 0.18, 0.15, 0.12 },
        { ContactBoxExtMax, 0.5, 0.45, 0.4 },
        { ContactBoxExtMin, 0.3, 0.26, 0.22 },
        { ThrowDistance, 18.44 },
        { StrikeZoneWidth, 0.5 },
        { StrikeZoneHeight, 0.6 },
        { StrikeZonePosY, 0.45 },
        { StrikeZoneBeginPerone, 0 },
        { StrikeZoneEndPerone, 1 },
        { StealStartTimeMax, 0.6 },
        { StealStartTimeMin, 0.2 },
        { StealStartTimeMaxAI, 0.6 },
        { StealStartTimeMinAI, 0.2 },
        { CatcherMotionZone_Width, 0.9 },
        { CatcherMotionZone_Height, 1.1 },
        { CatcherMotionZone_PosY, 0.2 },
        { LeftBuntLFoulDegree, -60 },
        { LeftBuntRFoulDegree, 60 },
        { LeftBuntLLineDegree, -45 },
        { LeftBuntRLineDegree, 45 },
        { LeftBuntLInfieldDegree, -25 },
        { LeftBuntRInfieldDegree, 25 },
        { RightBuntRFoulDegree, 60 },
        { RightBuntLFoulDegree, -60 },
        { RightBuntRLineDegree, 45 },
        { RightBuntLLineDegree, -45 },
        { RightBuntRInfieldDegree, 25 },
        { RightBuntLInfieldDegree, -25 },
        { BuntFoulDegreeRatioMax, 30 },
        { BuntFoulDegreeRatioMin, 10 },
        { BuntLineDegreeRatioMax, 60 },
        { BuntLineDegreeRatioMin, 30 },
        { BuntZone_Height_Degree_HI, 35 },
        { BuntZone_Height_Degree_LO, -35 },
        { BuntZone_Height_Degree_OFFSET, 5 },
        { Bunt_Power_Max, 70 },
        { Bunt_Power_Min, 40 },
        { StatCompareMin, -80 },
        { StatCompareMax, 80 },
        { StatCompareOffsetMin, -10 },
        { StatCompareOffsetMax, 10 },
        { StrikeZoneDistance1, 0.07 },
        { StrikeZoneDistance2, 0.15 },
        { StrikeZoneDistance3, 0.25 },
        { StrikeZoneDistance4, 0.4 },
        { PenaltyPower1, 0.97 },
        { PenaltyPower2, 0.92 },
        { PenaltyPower3, 0.84 },
        { PenaltyPower4, 0.72 },
        { PenaltyPower5, 0.55 },
        { Pitching_Control_Best, 0.02 },
        { Pitching_Control_Power, 0.05 },
        { Pitching_Control_Normal, 0.1 },
        { Pitching_Control_Fail, 0.25 },
        { PenaltyPowerConstMove, 0.9 },
        { Hit_Positon_LH_Degree_Max, 50 },
        { Hit_Positon_LH_Degree_Mid, 15 },
        { Hit_Positon_LH_Degree_Min, -20 },
        { Hit_Positon_LR_Degree_Min, -45 },
        { Hit_Positon_LR_Degree_Mid, 0 },
        { Hit_Positon_LR_Degree_Max, 45 },
        { Hit_Timing_Degree_Fast_Max, -60 },
        { Hit_Timing_Degree_Slow_Max, 60 },
        { Hit_Manual_Contect_Degree_LR_Max, 15 },
        { Hit_Manual_Contect_Degree_LR_Min, 5 },
        { Hit_Manual_Contect_Degree_LH_Max, 15 },
        { Hit_Manual_Contect_Degree_LH_Min, 5 },
        { Hit_Zone_Contect_Degree_LR_Max, 20 },
        { Hit_Zone_Contect_Degree_LR_Min, 8 },
        { Hit_Zone_Contect_Degree_H_Min, 10 },
        { Hit_Zone_Contect_Degree_H_Max, 35 },
        { Hit_Zone_Contect_Degree_L_Min, -10 },
        { Hit_Zone_Contect_Degree_L_Max, -35 },
        { Hit_Zone_Contect_Degree_Ran_H, 8 },
        { Hit_Zone_Contect_Degree_Ran_L, 8 },
        { Hit_Zone_BattingEye_Degree_LH_Max, 12 },
        { Hit_Zone_BattingEye_Degree_LH_Min, 4 },
        { Hit_Zone_BattingEye_Degree_LH_Correct, 8 },
        { Hit_Batter_Power_Outskirt, 0.7 },
        { Hit_Batter_Power_Center, 1 },
        { Hit_Batter_Power_Base, 0.85 },
        { Hit_Manual_Contect_Variable, 1 },
        { Hit_Manual_Power_Variable, 1 },
        { Hit_Zone_Contect_Variable, 1 },
        { Hit_Zone_Power_Variable, 1 },
        { Hit_Timing_Power_Variable, 1 },
        { Hit_Pitcher_Speed_Max, 160 },
        { Hit_Pitcher_Speed_Min, 110 },
        { Hit_Pitcher_Power_Variable1, 1 },
        { Hit_Pitcher_Power_Variable2, 0.95 },
        { Hit_Pitcher_Power_Variable3, 0.9 },
        { Ball_Penalty_Decreas_Eye_Max, 0.6 },
        { Ball_Penalty_Decreas_Eye_Min, 0.1 },
        { Hit_Zone_Minus_Power_LH_Degree_Max, -5 },
        { Hit_Zone_Minus_Power_LH_Degree_Min, -40 },
        { Hit_Zone_Minus_Power_LH_Modify_Max, 1 },
        { Hit_Zone_Minus_Power_LH_Modify_Min, 0.5 },
        { Hit_Zone_Minus_Power_LH_Per_Power_Max, 0.9 },
        { Hit_Zone_Minus_Power_LH_Per_Power_Min, 0.4 },
        { Hit_Manual_Power_LH_Degree_Max, 35 },
        { Hit_Manual_Power_LH_Degree_Min, 15 },
        { Hit_Manual_Power_LH_Modify_Max, 1 },
        { Hit_Manual_Power_LH_Modify_Min, 0.8 },
        { Hit_Zone_Plus_Power_LH_Degree_Max, 60 },
        { Hit_Zone_Plus_Power_LH_Degree_Min, 20 },
        { Hit_Zone_Plus_Power_LH_Modify_Max, 1 },
        { Hit_Zone_Plus_Power_LH_Modify_Min, 0.5 },
        { Hit_Zone_Plus_Power_LH_Per_Contact_Max, 0.9 },
        { Hit_Zone_Plus_Power_LH_Per_Contact_Min, 0.4 },
        { Hit_Manual_Plus_Power_LH_Degree_Max, 50 },
        { Hit_Manual_Plus_Power_LH_Degree_Min, 20 },
        { Hit_Manual_Plus_Power_LH_Modify_Max, 1 },
        { Hit_Manual_Plus_Power_LH_Modify_Min, 0.8 },
        { Hit_Foul_Backnet_Default_Angle, 60 },
        { Hit_Foul_Backnet_Protage_Contact_Max, 30 },
        { Hit_Foul_Backnet_Protage_Contact_Min, 10 },
        { Hit_Foul_Backnet_Plus_Angle_Max, 25 },
        { Hit_Foul_Backnet_Plus_Angle_Min, 5 },
        { STEAL_STARTTIME_WORST_MAX, 0.7 },
        { STEAL_STARTTIME_WORST_MIN, 0.4 },
        { STEAL_STARTTIME_BEST_MAX, 0.4 },
        { STEAL_STARTTIME_BEST_MIN, 0.1 },
        { STEAL_STARTTIME_WORST_MAX_AI, 0.7 },
        { STEAL_STARTTIME_WORST_MIN_AI, 0.4 },
        { STEAL_STARTTIME_BEST_MAX_AI, 0.4 },
        { STEAL_STARTTIME_BEST_MIN_AI, 0.1 },
        { S_ZONE_BATTING_EYE_MIN, 0.1 },
        { S_ZONE_BATTING_EYE_MAX, 0.9 },
        { S_ZONE_BATTING_EYE_MIN_START, 0.2 },
        { S_ZONE_BATTING_EYE_MAX_START, 0.6 },
        { Condition_Best_Probability, 10 },
        { Condition_Good_Probability, 20 },
        { Condition_Normal_Probability, 40 },
        { Condition_Bad_Probability, 20 },
        { Condition_Worst_Probability, 10 },
    };

    // Above 2 the play engine skips the catchers' and fielders' motions and only computes their times, so a watched game stays below.
    // Simulated games run as a time lapse: of two minutes alone, of three on the relay, where both clients must keep up. Sooner than that a
    // result costs a ticket. The server refuses a game that took less time than these speeds allow.
    static readonly Sheet<GameSpeedType> speeds = new()
    {
        // Factors on the clock: between pitches, during a pitch, during a play.
        { Versus_Speed, 1 }, // against a person
        { Versus_Throw_Speed, 1 },
        { Versus_Defense_Speed, 1 },
        { AutoPlay_Speed, 1.5 }, // watched
        { AutoPlay_Throw_Speed, 1 },
        { AutoPlay_Defense_Speed, 1.2 },
        { ManualPlay_Speed, 1 }, // played
        { ManualPlay_Throw_Speed, 1 },
        { ManualPlay_Defense_Speed, 1 },
        // Simulated before the user's eyes: alone, and on the relay.
        { SimulationPlay_Speed, 10 },
        { Net_SimulationPlay_Speed, 6 },
    };

    static readonly Sheet<IngameCommonData> common = new()
    {
        // Against a person.
        { VsUser_ActionLimitTime, 20 }, // s for each decision
        { VsUser_SubstituteCount, 3 }, // pauses in a game
        { VsUser_SubstituteTime, 60 }, // s that a pause may last
        { VsUser_WatchGame_ConversionTime, 30 }, // s without input after which a player only watches
        { VsUser_PlayerInfoTime, 3 }, // s that a new player's card shows
        // Slow answers, in milliseconds.
        { NetworkLaytencyTime_WarningPing, 400 }, // bring a warning
        { NetworkLaytencyTime_ForceMovePing, 1500 }, // end the match
        { NetworkLaytency_CheckTime, 5 }, // how many in a row
        { Inn3_SaveCondition, 3 }, // earned runs that three innings at the end may cost and still make a save
        { PlayTimeOver, 1.3 }, // s in which nobody could do anything more, until a play is over
        { Limint_MaxInning, 12 }, // the last inning of a game on the relay
        // Points of stamina that pitchers regain in a game in which they rest, by their stat: a starter's 80 take four or five games.
        { NotPlay_Recovery_40, 10 }, // at a stat of 40
        { NotPlay_Recovery_150, 40 }, // at 150
        // Nothing reads these.
        { Team_LimitScore, 30 },
        { Longhit_Checker, 90 },
        { AIPiching_DelayTime, 1 },
        { AIPiching_DelayTime_Runner, 1.5 },
        { PitchInfoTime, 2 },
        { ReadayTime, 3 },
    };

    public override void Write(Output output)
    {
        config.WriteLevels(output, "GameConfig", 0, 0.5, 1);
        speeds.WriteOneLine(output, "GameSpeed");
        common.WriteLines(output, "IngameCommon");
    }
}
