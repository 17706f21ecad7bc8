using static AISimulationDataType;

namespace Tools;

/// <summary>Odds of a simulated game. Each pair is for a rating difference of 50 points either way; average players get the midpoint, which matches a real league.</summary>
sealed class SimulationOdds : Topic
{
    static readonly Sheet<AISimulationDataType> odds = new()
    {
        { APM_DEFAULT_VALUE_MIN, APM_DEFAULT_VALUE_MAX, -50, 50 },
        // Two of three times the batter is out: a third of them strike out, a third on the ground, a third in the air.
        { APM_OUT_PER_MIN, APM_OUT_K_PER_MAX, 89.7, 50.7, 56, 13 },
        { APM_OUT_I_PER_MIN, APM_OUT_I_PER_MAX, 44, 24 },
        // With a man on first, two of five grounders are double plays; other runners go on three out of five.
        { APM_OUT_InD_PER_MIN, APM_OUT_InD_PER_MAX, 69, 22 },
        { APM_OUT_I_RUN_TRY_PER_MIN, APM_OUT_I_RUN_SUC_PER_MAX, 95, 25, 100, 85 },
        // On a fly a quarter of the men on second and three of four on third go, and hardly one of them is caught.
        { APM_OUT_O_RUN_TRY_PER_MIN, APM_OUT_O_HOME_SUC_PER_MAX, 55, -5, 100, 90, 100, 45, 100, 90 },
        { APM_BB_PER_MIN, APM_HB_PER_MAX, 13.3, 1.6, 0.3, 2 },
        // Of the hits 14 in a hundred leave the park, 20 are doubles, 2 triples.
        { APM_HIT_HR_PER_MIN, APM_HIT_3B_PER_MAX, 27.5, -3.5, 28.3, 9.5, 4, 0 },
        { APM_HIT_PLUSBASE_TRY_PER_MIN, APM_HIT_PLUSBASE_SUC_PER_MAX, 25, 90, 88, 100 },
        // Only the quick ones steal, and three of four succeed.
        { APM_STEAL_1BR_TRY_PER_MIN, APM_STEAL_1BR_SUC_PER_MAX, 50, -21, 101, 57 },
        { APM_STEAL_2BR_TRY_PER_MIN, APM_STEAL_2BR_SUC_PER_MAX, 9, -6, 100, 55 },
        { APM_STEAL_3BR_TRY_PER_MIN, APM_STEAL_3BR_SUC_PER_MAX, 1, -0.9, 45, 5 },
        // Of a hundred grounders and hits, the weakest fielders misplay so many, and the best.
        { APM_ERROR_COUNT_MIN, APM_ERROR_COUNT_MAX, 6.6, 0.4 },
        { APM_PITCHING_STAMINA_MINUS_MIN, APM_PITCHING_COUNT_MAX, 0.5, 0.8, 3, 6 },
    };

    public override void Write(Output output) => odds.WriteOneLine(output, "AISimulationData");
}
