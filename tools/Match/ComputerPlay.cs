using Match;
using static AIBatterPlayType;
using static AIPitcherPlayType;

namespace Tools;

/// <summary>How well the computer bats and pitches. Two values stand for the easiest and the hardest level; the user's own side plays as on the normal one.</summary>
sealed class ComputerPlay : Topic
{
    static readonly double[] levels =
    [
        .. Enumerable
            .Range(0, (int)GameLevel.Max)
            .Select(level => ((level == (int)GameLevel.User ? (int)GameLevel.Normal : level) - 1) / 11.0),
    ];

    // Batters in general swing at seven of ten strikes and three of ten balls. What follows are factors of that.
    static readonly Sheet<AIBatterPlayType> batter = new()
    {
        // By what the pitch is and what he takes it for: a strike seen and missed, a ball taken for a strike and seen.
        { Swing_CASE1, 0.95, 1.04 },
        { Swing_CASE2, 0.72, 0.78 },
        { Swing_CASE3, 0.46, 0.3 },
        { Swing_CASE4, 0.32, 0.22 },
        // Patient at first, free when ahead, protecting with two strikes, hardly ever at 3-0.
        { Swing_0B0S, Swing_3B0S, 0.72, 1.12, 0.95, 1.1, 0.85, 0.12 },
        { Swing_PITCHING_BEST, Swing_PITCHING_BAD_BALL, 0.95, 1, 1.02, 1.05, 1.15, 1.05, 1, 0.8 },
        { Swing_LOCATION_CENTER_C, Swing_LOCATION_OUT_L, 1.12, 0.98, 0.95, 1.02, 0.88, 0.93, 0.97, 0.85, 0.87 },
        // Close to the edge he takes more strikes and chases more balls. Further out he lets them go.
        { SWING_STRIKE_DISTANCE_AREA1_MAX, SWING_BALL_DISTANCE_AREA1_MIN, 1, 0.85, 1.1, 1.7 },
        { Swing_BALL_DISTANCE_AREA1, Swing_BALL_DISTANCE_AREA5, 1, 0.9, 0.6, 0.3, 0.08 },
        // Where he meets the ball, in metres before the plate: the earliest, then the latest. A third of his swings come too early or too late to be fair.
        { Swing_Timing_Max_Elaborate_Max, 3.2, 3 },
        { Swing_Timing_Max_Elaborate_Min, 4, 3.6 },
        { Swing_Timing_Min_Elaborate_Max, -1.2, -0.8 },
        { Swing_Timing_Min_Elaborate_Min, -1.8, -1.4 },
        { Hit_Fucus_Acuity_Concentrat_Max, Hit_Fucus_Acuity_Concentrat_Min, 2.4, 1.3 },
        // Swings and misses outright, in percent, by how well the pitch was thrown: the best batter, then the worst.
        { SWING_RELEASE_BEST_MAX, 12, 4 },
        { SWING_RELEASE_BEST_MIN, 29, 17 },
        { SWING_RELEASE_GOOD_MAX, 8, 2.5 },
        { SWING_RELEASE_GOOD_MIN, 20, 12 },
        { SWING_RELEASE_NORMAL_MAX, 5, 2 },
        { SWING_RELEASE_NORMAL_MIN, 14, 8 },
        { SWING_RELEASE_BAD_MAX, 3, 0.5 },
        { SWING_RELEASE_BAD_MIN, 8, 4 },
        { SWING_RELEASE_MISS_MAX, 3, 0.5 },
        { SWING_RELEASE_MISS_MIN, 8, 4 },
        // Unused by the game.
        { Prediction_Success_Per_Max, 40, 70 },
        { Prediction_Success_Per_Min, 10, 30 },
        { Swing_STRIKE_SWING_EYE_MAX, Swing_BALL_SWING_EYE_MIN, 1, 0.9, 0.6, 1 },
    };

    static readonly Sheet<AIPitcherPlayType> pitcher = new()
    {
        // Releases in percent, the coolest head, then the most nervous one. What is left is a miss that hangs in the middle; a bad one ends in the dirt.
        { Pitcher_Release_Best_Max, 24, 44 },
        { Pitcher_Release_Best_Min, 6, 16 },
        { Pitcher_Release_Good_Max, 42, 40 },
        { Pitcher_Release_Good_Min, 34, 38 },
        { Pitcher_Release_Normal_Max, 31, 14 },
        { Pitcher_Release_Normal_Min, 52, 40 },
        { Pitcher_Release_Bad_Max, 1.5, 1 },
        { Pitcher_Release_Bad_Min, 4, 3 },
        { Pitcher_Release_Best_Fatigue_Max, Pitcher_Release_Bad_Fatigue_Min, 1, 1, 1, 1, 1, 1, 1, 1 },
        // How often he aims for the zone: mostly when behind, at 0-2 he wants to be chased.
        { AIPitchingInside_0S2B, AIPitchingInside_First, 58, 68, 62, 56, 26, 45, 50 },
        { Pitcher_Pickoff_1B_Max, Pitcher_Pickoff_2B_Min, 12, 2, 3, 0.5 },
        { Pitcher_Stuff_Protage, 0.92, 1.12 },
        { PITCHER_CENTERPITCH, 0 },
        // In the zone: how often the outermost third of a cell, then the middle one; the rest goes towards the centre. Outside: metres from the corner.
        { PITCHER_LINEPITCH1_CONTROL_MAX, 45, 62 },
        { PITCHER_LINEPITCH1_CONTROL_MIN, 14, 24 },
        { PITCHER_LINEPITCH2_CONTROL_MAX, PITCHER_LINEPITCH3_CONTROL_MIN, 30, 32, 15, 50 },
        { PITCHER_LINEPITCH1_BEST_STUFF, 1.08 },
        { PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MAX, PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN, 0.06, 0.13 },
    };

    public override void Write(Output output)
    {
        batter.WriteLevels(output, "AIBatterPlay", levels);
        pitcher.WriteLevels(output, "AIPitcherPlay", levels);
    }
}
