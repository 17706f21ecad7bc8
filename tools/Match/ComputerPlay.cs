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
        // By what the pitch is and what he takes it for.
        { Swing_CASE1, 0.865, 0.95 }, // a strike seen
        { Swing_CASE2, 0.59, 0.645 }, // a strike taken for a ball
        { Swing_CASE3, 0.755, 0.528 }, // a ball taken for a strike
        { Swing_CASE4, 0.247, 0.172 }, // a ball seen
        // By the count: patient at first, free when ahead, protecting with two strikes, hardly ever at 3-0.
        { Swing_0B0S, 0.72 },
        { Swing_0B2S, 1.12 },
        { Swing_3B1S, 0.95 },
        { Swing_3B2S, 1.1 },
        { Swing_2B0S, 0.85 },
        { Swing_3B0S, 0.12 },
        // By the release: of strikes, then of balls.
        { Swing_PITCHING_BEST, 0.95 },
        { Swing_PITCHING_GOOD, 1 },
        { Swing_PITCHING_NORMAL, 1.02 },
        { Swing_PITCHING_BAD, 1.05 },
        { Swing_PITCHING_BEST_BALL, 1.15 },
        { Swing_PITCHING_GOOD_BALL, 1.05 },
        { Swing_PITCHING_NORMAL_BALL, 1 },
        { Swing_PITCHING_BAD_BALL, 0.8 },
        // By where it comes: in the middle, inside, outside; each level, high and low.
        { Swing_LOCATION_CENTER_C, 1.12 },
        { Swing_LOCATION_CENTER_H, 0.98 },
        { Swing_LOCATION_CENTER_L, 0.95 },
        { Swing_LOCATION_IN_C, 1.02 },
        { Swing_LOCATION_IN_H, 0.88 },
        { Swing_LOCATION_IN_L, 0.93 },
        { Swing_LOCATION_OUT_C, 0.97 },
        { Swing_LOCATION_OUT_H, 0.85 },
        { Swing_LOCATION_OUT_L, 0.87 },
        // Close to the edge of the zone, by eye: the best, then the worst take more strikes and chase more balls.
        { SWING_STRIKE_DISTANCE_AREA1_MAX, 1 },
        { SWING_STRIKE_DISTANCE_AREA1_MIN, 0.85 },
        { SWING_BALL_DISTANCE_AREA1_MAX, 1.1 },
        { SWING_BALL_DISTANCE_AREA1_MIN, 1.7 },
        // Further out he lets them go: by rings, as in DefaultCommonData.
        { Swing_BALL_DISTANCE_AREA1, 1 },
        { Swing_BALL_DISTANCE_AREA2, 0.9 },
        { Swing_BALL_DISTANCE_AREA3, 0.6 },
        { Swing_BALL_DISTANCE_AREA4, 0.3 },
        { Swing_BALL_DISTANCE_AREA5, 0.08 },
        // Where he meets the ball, in metres before the plate. A third of his swings come too early or too late to be fair.
        { Swing_Timing_Max_Elaborate_Max, 3.54, 3.34 }, // the earliest: the best batter
        { Swing_Timing_Max_Elaborate_Min, 4.34, 3.94 }, // the worst
        { Swing_Timing_Min_Elaborate_Max, -0.6, -0.2 }, // the latest: the best
        { Swing_Timing_Min_Elaborate_Min, -1.2, -0.8 }, // the worst
        // Metres by which he may be wrong about a pitch's place.
        { Hit_Fucus_Acuity_Concentrat_Max, 0.04 }, // the best eye
        { Hit_Fucus_Acuity_Concentrat_Min, 0.33 }, // the worst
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
        // Nothing reads these.
        { Prediction_Success_Per_Max, 40, 70 },
        { Prediction_Success_Per_Min, 10, 30 },
        { Swing_STRIKE_SWING_EYE_MAX, 1 },
        { Swing_STRIKE_SWING_EYE_MIN, 0.9 },
        { Swing_BALL_SWING_EYE_MAX, 0.6 },
        { Swing_BALL_SWING_EYE_MIN, 1 },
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
        // Factors on them.
        { Pitcher_Release_Best_Fatigue_Min, 1 },
        { Pitcher_Release_Good_Fatigue_Min, 1 },
        { Pitcher_Release_Normal_Fatigue_Min, 1 },
        { Pitcher_Release_Bad_Fatigue_Min, 1 },
        // Percent of pitches that he aims for the zone, by the count: mostly when behind, at 0-2 he wants to be chased.
        { AIPitchingInside_0S2B, 58 },
        { AIPitchingInside_0S3B, 72 },
        { AIPitchingInside_1S3B, 66 },
        { AIPitchingInside_2S3B, 60 },
        { AIPitchingInside_2S0B, 26 },
        { AIPitchingInside_def, 45 },
        { AIPitchingInside_First, 50 },
        // Percent of pitches before which he tries to pick a runner off: who steals best, then worst.
        { Pitcher_Pickoff_1B_Max, 12 },
        { Pitcher_Pickoff_1B_Min, 2 },
        { Pitcher_Pickoff_2B_Max, 3 },
        { Pitcher_Pickoff_2B_Min, 0.5 },
        { Pitcher_Stuff_Protage, 0.92, 1.12 }, // factor on his stuff
        { PITCHER_CENTERPITCH, 0 }, // above 0 he throws only down the middle
        // In the zone, percent for the outermost third of a cell, then for the middle one; the rest goes towards the centre. By control: the best, then the worst.
        { PITCHER_LINEPITCH1_CONTROL_MAX, 45, 62 },
        { PITCHER_LINEPITCH1_CONTROL_MIN, 14, 24 },
        { PITCHER_LINEPITCH2_CONTROL_MAX, 30 },
        { PITCHER_LINEPITCH2_CONTROL_MIN, 32 },
        { PITCHER_LINEPITCH1_BEST_STUFF, 1.08 }, // factor on the stuff of a perfect pitch on the edge
        // Outside the zone, metres from the corner: the best control, then the worst.
        { PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MAX, 0.06 },
        { PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN, 0.13 },
        // Nothing reads these.
        { Pitcher_Release_Best_Fatigue_Max, 1 },
        { Pitcher_Release_Good_Fatigue_Max, 1 },
        { Pitcher_Release_Normal_Fatigue_Max, 1 },
        { Pitcher_Release_Bad_Fatigue_Max, 1 },
        { PITCHER_LINEPITCH3_CONTROL_MAX, 15 },
        { PITCHER_LINEPITCH3_CONTROL_MIN, 50 },
    };

    public override void Write(Output output)
    {
        batter.WriteLevels(output, "AIBatterPlay", levels);
        pitcher.WriteLevels(output, "AIPitcherPlay", levels);
    }
}
