/// <summary>Who stands where in a play: nine fielders, batter and runners, umpires, coaches.</summary>
public enum E_PLAYER_POSITION
{
    ePP_NONE,
    ePP_P,
    ePP_C,
    ePP_1B,
    ePP_2B,
    ePP_3B,
    ePP_SS,
    ePP_LF,
    ePP_CF,
    ePP_RF,
    ePP_DEF_MAX = ePP_RF,
    ePP_BATTER,
    ePP_RUNNER_1B,
    ePP_RUNNER_2B,
    ePP_RUNNER_3B,
    ePP_JUDGE_H,
    ePP_JUDGE_1B,
    ePP_JUDGE_2B,
    ePP_JUDGE_3B,
    ePP_COACH_1B,
    ePP_COACH_3B,
    ePP_RUNNER_TOTAL,
    TOTAL,
}

/// <summary>The batter and the runners by number: 0 is the batter, 1 to 3 are the men who were on these bases when the play began.</summary>
public static class RunnerRole
{
    public static E_PLAYER_POSITION Of(int number) => E_PLAYER_POSITION.ePP_BATTER + number;

    public static int RunnerNumber(this E_PLAYER_POSITION role) => role - E_PLAYER_POSITION.ePP_BATTER;
}
