using static AISimulationDataType;

namespace Tools;

/// <summary>Odds of a simulated game. Each pair is for a rating difference of 50 points either way; average players get the midpoint, which matches a real league.</summary>
sealed class SimulationOdds : Topic
{
    static readonly Sheet<AISimulationDataType> odds = new()
    {
        // The rating differences that the pairs stand for.
        { APM_DEFAULT_VALUE_MIN, -50 },
        { APM_DEFAULT_VALUE_MAX, 50 },
        // Two of three times the batter is out: a third of them strike out, a third on the ground, a third in the air.
        { APM_OUT_PER_MIN, 89.6 },
        { APM_OUT_PER_MAX, 50.6 },
        { APM_OUT_K_PER_MIN, 56 }, // of outs: strikeouts
        { APM_OUT_K_PER_MAX, 13 },
        { APM_OUT_I_PER_MIN, 44 }, // of outs: grounders
        { APM_OUT_I_PER_MAX, 24 },
        // With a man on first, two of five grounders are double plays; other runners go on three out of five.
        { APM_OUT_InD_PER_MIN, 69 }, // double plays
        { APM_OUT_InD_PER_MAX, 22 },
        { APM_OUT_I_RUN_TRY_PER_MIN, 95 }, // goes on a grounder
        { APM_OUT_I_RUN_TRY_PER_MAX, 25 },
        { APM_OUT_I_RUN_SUC_PER_MIN, 100 }, // is safe
        { APM_OUT_I_RUN_SUC_PER_MAX, 85 },
        // On a fly a quarter of the men on second and three of four on third go, and hardly one of them is caught.
        { APM_OUT_O_RUN_TRY_PER_MIN, 55 }, // to third
        { APM_OUT_O_RUN_TRY_PER_MAX, -5 },
        { APM_OUT_O_RUN_SUC_PER_MIN, 100 },
        { APM_OUT_O_RUN_SUC_PER_MAX, 90 },
        { APM_OUT_O_HOME_TRY_PER_MIN, 100 }, // home
        { APM_OUT_O_HOME_TRY_PER_MAX, 45 },
        { APM_OUT_O_HOME_SUC_PER_MIN, 100 },
        { APM_OUT_O_HOME_SUC_PER_MAX, 90 },
        { APM_BB_PER_MIN, 13.3 }, // walks
        { APM_BB_PER_MAX, 1.6 },
        { APM_HB_PER_MIN, 0.3 }, // hit by a pitch: by the pitcher's control alone
        { APM_HB_PER_MAX, 1.75 },
        // Of the hits 14 in a hundred leave the park, 20 are doubles, 2 triples.
        { APM_HIT_HR_PER_MIN, 27.5 },
        { APM_HIT_HR_PER_MAX, -3.5 },
        { APM_HIT_2B_PER_MIN, 28.3 },
        { APM_HIT_2B_PER_MAX, 9.5 },
        { APM_HIT_3B_PER_MIN, 4 },
        { APM_HIT_3B_PER_MAX, 0 },
        // Runners who take one base more on a hit, and are safe.
        { APM_HIT_PLUSBASE_TRY_PER_MIN, 32 },
        { APM_HIT_PLUSBASE_TRY_PER_MAX, 97 },
        { APM_HIT_PLUSBASE_SUC_PER_MIN, 88 },
        { APM_HIT_PLUSBASE_SUC_PER_MAX, 100 },
        // Only the quick ones steal, and three of four succeed. Second, third, home.
        { APM_STEAL_1BR_TRY_PER_MIN, 50 },
        { APM_STEAL_1BR_TRY_PER_MAX, -21 },
        { APM_STEAL_1BR_SUC_PER_MIN, 101 },
        { APM_STEAL_1BR_SUC_PER_MAX, 57 },
        { APM_STEAL_2BR_TRY_PER_MIN, 9 },
        { APM_STEAL_2BR_TRY_PER_MAX, -6 },
        { APM_STEAL_2BR_SUC_PER_MIN, 100 },
        { APM_STEAL_2BR_SUC_PER_MAX, 55 },
        { APM_STEAL_3BR_TRY_PER_MIN, 1 },
        { APM_STEAL_3BR_TRY_PER_MAX, -0.9 },
        { APM_STEAL_3BR_SUC_PER_MIN, 45 },
        { APM_STEAL_3BR_SUC_PER_MAX, 5 },
        // A team's errors in a game are drawn between the first number and one that is lower the better its fielders are: the second plus one for the best.
        { APM_ERROR_COUNT_MIN, 2.1 },
        { APM_ERROR_COUNT_MAX, -3 },
        // Nothing reads these.
        { APM_PITCHING_STAMINA_MINUS_MIN, 0.5 },
        { APM_PITCHING_STAMINA_MINUS_MAX, 0.8 },
        { APM_PITCHING_COUNT_MIN, 3 },
        { APM_PITCHING_COUNT_MAX, 6 },
    };

    public override void Write(Output output) => odds.WriteOneLine(output, "AISimulationData");
}
