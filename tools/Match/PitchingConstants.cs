using static AddPitcherData;
using static CorrectionStatValueData;
using static DefaultPitcherData;

namespace Tools;

/// <summary>Control, misses and stamina of pitchers, and what the two players' stats do to each other.</summary>
sealed class PitchingConstants : Topic
{
    static readonly Sheet<DefaultPitcherData> pitcher = new()
    {
        // A pitch misses its target by a part of the pitcher's range: three of ten within a third of it, hardly one beyond it.
        { PitchingTensionBoundary1, PitchingTensionBoundary5, 0.3, 0.55, 0.8, 1, 1.3 },
        { PitchingTensionBoundary1Prob, PitchingTensionBoundary5Prob, 0.3, 0.3, 0.2, 0.12, 0.08 },
        // That range, in balls of 0.072 m: wider towards the edge and outside, where he goes for the corners.
        { PitchingControlDirectionCenter, PitchingControlDirectionOutMost, 1.4, 1.8, 2 },
        // Shares of 1 for each pitch: one of fifty hangs in the middle, one of fifty low ones gets away. Of those on the batter's side few hit him; as many only miss by far, since from 0.48 m on he is in the way. Each team hits one in two games.
        { PitchingCarelessPitchDefault, PitchingPastballDefault, 0.018, 0.004, 0.02 },
        { PitchingPastballLocationHeight, PitchingHitByPitchLocationIncourse, 0.4, 0.2 },
        // A bad pitch has less of everything.
        { PitchingCarelessPitchBallPower, PitchingCarelessPitchBallBreaking, 0.75, 0.96, 0.4 },
        // Where a pitch that gets away bounces to, and how hard: behind the catcher, some ten metres.
        { PitchingPastballHAngle_Max, PitchingPastballPower_Min, 35, 10, 145, 215, 90, 50 },
        // What a pitch takes from the bat's force before the stats count, as shares.
        { PitchingFastBallPowerDefault, PitchingBallSpeedRand, 0.03, 0.04, 0.6, 0.03 },
        // By release, from the best to a miss: speed, then stuff.
        { PitchingRelease_Best_Speed, PitchingRelease_Miss_Speed, 1.02, 1, 0.98, 0.95, 0.93 },
        { PitchingRelease_Best_Stuff, PitchingRelease_Miss_Stuff, 1.1, 1.03, 0.97, 0.8, 0.75 },
        // The user's gauge: 70 of 100 are a normal release, the next 12 a perfect one, the rest too late.
        { PitchingRelease_Perfect_GAGE_CONST, PitchingRelease_Miss_GAGE_UP, 20, 78, 10, 10, 10, 5 },
        // Stamina is a pitcher's stat: a starter's 80 last for some 100 pitches, a reliever's 54 for 30. Most goes with every pitch, a little depends on the release.
        { PITCH_DECREASE_STAMINA_SP, PITCH_DECREASE_STAMINA_CP, 0.5, 1.55, 1.6 },
        { DecreaseStamina_Missing_Min, DecreaseStamina_Bad_Max, 0.3, 0.2, 0.2, 0.12, 0.15, 0.08, 0.1, 0.05, 0.3, 0.2 },
        { PitchingPickOffDecreaseStamina, 0.2 },
        { Throw_Decrease_Con, Hold_Decrease_Con, 0.05, 0.5, 1.2, 0.1 },
        // Sitting through an inning gives a pitch or two back, more after a long one of the own side. The first two are for the slowest and the quickest to recover.
        { RECOVERY_INN_PROTAGE_MAX, RECOVERY_INN_LIMIT, 0.7, 1.4, 100, 1, 0.7, 2 },
    };

    /// <summary>At the highest stat, then at the lowest.</summary>
    static readonly Sheet<AddPitcherData> growth = new()
    {
        { Add_NormalTensionValue_Max, Add_ScoringPositionTensionValue_Min, -0.1, 0.1, -0.1, 0.1 },
        { Add_NormalControlDirection_Max, Add_NormalControlDirection_Min, -0.9, 0.7 },
        { Add_ScoringPositionControlDirection_Max, Add_ScoringPositionControlDirection_Min, -0.9, 0.7 },
        { Add_PitchingBallPowerRand_Max, Add_PitchingBallPowerRand_Min, 0.4, 0 },
        { Add_CarelessPitch_Max, Add_Pastball_Min, -0.014, 0.01, -0.003, 0.002, -0.012, 0.01 },
        // The best take a tenth off a hit, the worst add a little.
        { Add_FastBallPower_Max, Add_BreakingBallPower_Min, 0.06, -0.03, 0.06, -0.03 },
    };

    // Differences from -80 to 80, pitcher less batter; the limits are percent of what is corrected.
    static readonly Sheet<CorrectionStatValueData> corrections = new()
    {
        { Stat_Variation_Max, Stat_Variation_Min, -80, 80 },
        { HittedFastBallSpeed_Limit, HittedBreakingBallSpeed_Limit, 6, 6 },
        { NormalPitchTension_Limit, PinchGuessRange_Limit, 25, 25, 25, 25, 25, 25 },
        { CareLessPitch_Limit, PastPitch_Limit, 40, 30, 30 },
    };

    public override void Write(Output output)
    {
        pitcher.WriteLines(output, "DefaultPitcher");
        growth.WriteLines(output, "AddPitcher");
        corrections.WriteLines(output, "CorrectionStatValue");
        // In favour of the batter above 0: the whole correction at one end of the differences, none when both are equal.
        var versus = output.Table("CorrectionStatVs", 1);
        for (int difference = -80; difference <= 80; difference++)
            versus.Row(-difference * 1.25);
    }
}
