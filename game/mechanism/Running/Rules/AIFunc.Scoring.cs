using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// When an arrival is final and when a run counts.
public static partial class AIFunc
{
    /// <summary>True when there is nothing to settle: the base is an award, or the runner is out.</summary>
    public static bool CheckVaildBaseReach(bool isForce, bool isOut) =>
        info.hitResult switch
        {
            HitResult.HitByPitch or HitResult.GroundDouble => true,
            HitResult.Balls => isForce,
            _ => info.IsInfieldFly || isOut,
        };

    /// <summary>Awards and outs need no settling.</summary>
    static bool IsValidBaseReach_HitResult(RunnerAI runner) =>
        !runner.isOut && info.hitResult is not (HitResult.GroundDouble or HitResult.Homerun or HitResult.HitByPitch);

    /// <summary>A runner who arrives has only gone back to his base, after a pitch that nobody has hit.</summary>
    static bool isPlainPitch => info.hitResult <= HitResult.Ball && !info.StealOrHoldOrWildPitch;

    /// <summary>Settles a runner's arrival: scores him or lets his run wait, and tells the match.</summary>
    public static void IsValidBaseReach(RunnerAI? runner)
    {
        if (runner == null || !IsValidBaseReach_HitResult(runner))
            return;
        if (isPlainPitch)
        {
            ReportReach(runner);
            return;
        }
        bool isAwarded = info.hitResult == HitResult.Balls && runner.isForce;
        if (isAwarded || info.outCount > 2)
            return;
        if (runner.currentBase == MBaseType.BaseH)
            info.SetLastScoreRunner(runner.playerRole);
        if (runner.playerRole == ePP_BATTER)
            SettleBatter(runner);
        else if (offense.batter is { } batter)
            SettleBaseRunner(runner, batter);
    }

    static void SettleBatter(RunnerAI batter)
    {
        if (info.hitResult == HitResult.FlyOut || batter.isJudgeResultWait || !batter.isBaseReach)
            return;
        if (IsValidScore(ePP_BATTER))
            batter.SetScore(true);
        ReportReach(batter);

        for (int cell = 3; cell >= 1; cell--)
        {
            var role = offense.GetJudgewaitScoreRunner(cell);
            if (offense.GetRunner(role) is not { } waiting || !IsValidScore(role))
                continue;
            waiting.SetScore(true);
            offense.ResetJudgewaitScoreRunner(cell);
            ReportReach(waiting);
        }
    }

    static void SettleBaseRunner(RunnerAI runner, RunnerAI batter)
    {
        if (info.outCount > 1 && info.hitResult == HitResult.FlyOut && !batter.isOut)
            return;
        bool scores = IsValidScore(runner.playerRole);
        // Once he has had first base he can't take the run back any more, even if he runs on.
        if (batter is { isOut: false, isBaseReach: false, currentBase: MBaseType.None })
        {
            if (scores)
            {
                runner.SetScore(false);
                offense.SetJudgewaitScoreRunner(runner.playerRole);
            }
            else if (runner.currentBase < MBaseType.BaseH)
                ReportReach(runner);
        }
        else if (!batter.isJudgeResultWait)
        {
            if (scores)
                runner.SetScore(true);
            ReportReach(runner);
        }
    }

    /// <summary>No run counts after the third out, or once the home side has won.</summary>
    static bool IsValidScore(MBaseType runnerBase, bool runnerOut) =>
        info.outCount <= 2 && runnerBase >= MBaseType.BaseH && !runnerOut && !Utility.IsWorkOff(true);

    static bool IsValidScore(E_PLAYER_POSITION pos) =>
        offense.GetRunner(pos) is { } runner && IsValidScore(runner.currentBase, runner.isOut);

    /// <summary>No run scores on a play whose third out is a force or a fly.</summary>
    public static void Verify_NotScore_OnRunnerOut(E_PLAYER_POSITION position, bool isForce)
    {
        if (!isForce)
            return;
        foreach (var runner in offense.Runners)
            runner.SetScore(false);
    }

    /// <summary>An out has decided the runs that were waiting: they count.</summary>
    public static void Verify_CompleteRunner()
    {
        // The foremost first: his may be the run that ends the game.
        for (int cell = 3; cell >= 1; cell--)
        {
            if (offense.GetRunner(offense.GetJudgewaitScoreRunner(cell)) is not { } runner)
                continue;
            if (IsValidScore(runner.playerRole))
                runner.SetScore(true);
            offense.ResetJudgewaitScoreRunner(cell);
            ReportReach(runner);
        }
    }

    static void ReportReach(RunnerAI runner) =>
        Instance.CALLBACK_MANAGER.OnJudgeReport(AI_REPORT.eAR_ATTACKER_BASE_REACH, runner.playerRole, MBaseType.None);
}
