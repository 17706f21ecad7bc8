using static AddPitcherData;
using static CorrectionStatValueData;
using static DefaultPitcherData;

namespace Tools;

/// <summary>Control, misses and stamina of pitchers, and what the two players' stats do to each other.</summary>
sealed class PitchingConstants : Topic
{
    static readonly Sheet<DefaultPitcherData> pitcher = new()
    {
        // A pitch misses its target by a part of the pitcher's range: three of ten within a third of it, hardly one beyond it. First the rings, as shares of the range.
        { PitchingTensionBoundary1, 0.3 },
        { PitchingTensionBoundary2, 0.55 },
        { PitchingTensionBoundary3, 0.8 },
        { PitchingTensionBoundary4, 1 },
        { PitchingTensionBoundary5, 1.3 },
        // How many pitches land in each ring, as shares of 1. The last ring gets the rest.
        { PitchingTensionBoundary1Prob, 0.3 },
        { PitchingTensionBoundary2Prob, 0.3 },
        { PitchingTensionBoundary3Prob, 0.2 },
        { PitchingTensionBoundary4Prob, 0.12 },
        // That range, in balls of 0.072 m: wider towards the edge and outside, where he goes for the corners.
        { PitchingControlDirectionCenter, 1.4 },
        { PitchingControlDirectionBorder, 1.8 },
        { PitchingControlDirectionOutMost, 2 },
        // Shares of 1 for each pitch. Of those on the batter's side few hit him; as many only miss by far, since from 0.48 m on he is in the way. Each team hits one in two games.
        { PitchingCarelessPitchDefault, 0.018 }, // hangs in the middle
        { PitchingHitByPitchDefault, 0.004 }, // hits the batter, of those far enough inside
        { PitchingPastballDefault, 0.02 }, // gets away, of the low ones
        // Where a pitch can do so, in metres.
        { PitchingPastballLocationHeight, 0.4 }, // aimed lower than this
        { PitchingHitByPitchLocationIncourse, 0.2 }, // aimed farther inside than this
        // A bad pitch has less of everything, as shares.
        { PitchingCarelessPitchBallPower, 0.75 },
        { PitchingCarelessPitchBallSpeed, 0.99 },
        { PitchingCarelessPitchBallBreaking, 0.4 },
        // Where a pitch that gets away bounces to, and how hard: behind the catcher, some ten metres.
        { PitchingPastballHAngle_Max, 35 }, // degrees upwards
        { PitchingPastballHAngle_Min, 10 },
        { PitchingPastballLAngle, 145 }, // degrees round from the field, between these two
        { PitchingPastballRAngle, 215 },
        { PitchingPastballPower_Max, 90 }, // in the force of hits
        { PitchingPastballPower_Min, 50 },
        // What a pitch takes from the bat's force before the stats count, as shares.
        { PitchingFastBallPowerDefault, 0.03 },
        { PitchingBreakingBallPowerDefault, 0.04 },
        { PitchingBallPowerRand, 0.6 }, // at least this share of the difference between stuff and power counts, by luck
        { PitchingBallSpeedRand, 0.03 }, // how much slower a pitch may be, by luck
        // Factors on the speed, by release.
        { PitchingRelease_Best_Speed, 1.01 },
        { PitchingRelease_Good_Speed, 1 },
        { PitchingRelease_Normal_Speed, 0.99 },
        { PitchingRelease_Bad_Speed, 0.98 },
        { PitchingRelease_Miss_Speed, 0.97 },
        // Factors on the stuff, by release.
        { PitchingRelease_Best_Stuff, 1.1 },
        { PitchingRelease_Good_Stuff, 1.03 },
        { PitchingRelease_Normal_Stuff, 0.97 },
        { PitchingRelease_Bad_Stuff, 0.8 },
        { PitchingRelease_Miss_Stuff, 0.75 },
        // The user's gauge, in percent: 70 are a normal release, the next 12 a perfect one, the rest too late.
        { PitchingRelease_Normal_GAGE_CONST, 78 },
        { PitchingRelease_Perfect_GAGE_CONST, 20 },
        { PitchingRelease_Normal_GAGE_DOWN, 10 }, // four fifths of this are taken from both
        // Stamina is a pitcher's stat: a starter's 80 last for some 100 pitches, a reliever's 54 for 30. Most goes with every pitch, by his role.
        { PITCH_DECREASE_STAMINA_SP, 0.5 },
        { PITCH_DECREASE_STAMINA_RP, 1.55 },
        { PITCH_DECREASE_STAMINA_CP, 1.6 },
        // A little depends on the release: at the lowest stat, then at the highest.
        { DecreaseStamina_Missing_Min, 0.3 },
        { DecreaseStamina_Missing_Max, 0.2 },
        { DecreaseStamina_Normal_Min, 0.2 },
        { DecreaseStamina_Normal_Max, 0.12 },
        { DecreaseStamina_Good_Min, 0.15 },
        { DecreaseStamina_Good_Max, 0.08 },
        { DecreaseStamina_Perfect_Min, 0.1 },
        { DecreaseStamina_Perfect_Max, 0.05 },
        { DecreaseStamina_Bad_Min, 0.3 },
        { DecreaseStamina_Bad_Max, 0.2 },
        // And on what came of the pitch.
        { Throw_Decrease_Con, 0.05 }, // nothing
        { Hit_Decrease_Con, 0.5 },
        { HR_Decrease_Con, 1.2 },
        // Sitting through an inning gives a pitch or two back, more after a long one of the own side.
        { RECOVERY_INN_PROTAGE_MAX, 0.7 }, // factor for the slowest to recover
        { RECOVERY_INN_PROTAGE_MIN, 1.4 }, // for the quickest
        { RECOVERY_INN_VARIABLE_BASIC, 100 }, // divides the length of the inning, which is batters times pitches by outs
        { RECOVERY_INN_VARIABLE_DECREASE_CON, 1 }, // multiplies it
        { RECOVERY_INN_BASIC, 0.7 }, // points that any inning gives
        { RECOVERY_INN_LIMIT, 2 }, // points that it gives at most
        // Nothing reads these.
        { PitchingTensionBoundary5Prob, 0.08 },
        { PitchingPickOffDecreaseStamina, 0.2 },
        { PitchingRelease_Miss_GAGE_CONST, 10 },
        { PitchingRelease_Perfect_GAGE_DOWN, 10 },
        { PitchingRelease_Miss_GAGE_UP, 5 },
        { Hold_Decrease_Con, 0.1 },
    };

    /// <summary>At the highest stat, then at the lowest.</summary>
    static readonly Sheet<AddPitcherData> growth = new()
    {
        { Add_ScoringPositionControlDirection_Max, -0.9 }, // balls of 0.072 m by which he misses
        { Add_ScoringPositionControlDirection_Min, 0.7 },
        { Add_PitchingBallPowerRand_Max, 0.4 }, // how much more of the difference between stuff and power may count
        { Add_PitchingBallPowerRand_Min, 0 },
        // Shares of 1 for each pitch.
        { Add_CarelessPitch_Max, -0.014 }, // hangs in the middle
        { Add_CarelessPitch_Min, 0.01 },
        { Add_HitByPitch_Max, -0.003 }, // hits the batter
        { Add_HitByPitch_Min, 0.002 },
        { Add_Pastball_Max, -0.012 }, // gets away
        { Add_Pastball_Min, 0.01 },
        // Shares of the bat's force: the best take a tenth off a hit, the worst add a little.
        { Add_FastBallPower_Max, 0.06 },
        { Add_FastBallPower_Min, -0.03 },
        { Add_BreakingBallPower_Max, 0.06 },
        { Add_BreakingBallPower_Min, -0.03 },
        // Nothing reads these.
        { Add_NormalTensionValue_Max, -0.1 },
        { Add_NormalTensionValue_Min, 0.1 },
        { Add_ScoringPositionTensionValue_Max, -0.1 },
        { Add_ScoringPositionTensionValue_Min, 0.1 },
        { Add_NormalControlDirection_Max, -0.9 },
        { Add_NormalControlDirection_Min, 0.7 },
    };

    // Differences from -80 to 80, pitcher less batter; the limits are percent of what is corrected.
    static readonly Sheet<CorrectionStatValueData> corrections = new()
    {
        // Differences between the two stats, pitcher less batter.
        { Stat_Variation_Max, -80 }, // the lowest that counts
        { Stat_Variation_Min, 80 }, // the highest
        // At the ends of the differences, percent by which each of these changes.
        { HittedFastBallSpeed_Limit, 6 }, // force of a hit off a fastball
        { HittedBreakingBallSpeed_Limit, 6 }, // off a breaking ball
        { PinchPitchDirection_Limit, 25 }, // how far pitches miss their target
        { CareLessPitch_Limit, 40 }, // pitches that hang
        { HBPPitch_Limit, 30 }, // that hit the batter
        { PastPitch_Limit, 30 }, // that get away
        // Nothing reads these.
        { NormalPitchTension_Limit, 25 },
        { NormalPitchDirection_Limit, 25 },
        { NormalGuessRange_Limit, 25 },
        { PinchPitchTension_Limit, 25 },
        { PinchGuessRange_Limit, 25 },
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
