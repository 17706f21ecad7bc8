using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// Who is in which slot, and who is at or on the way to which base.
public sealed partial class OffenseManager
{
    public RunnerAI? batter => runnerAI[0];

    /// <summary>The batter and the runners behind one another, the batter first.</summary>
    public SlotWalk Runners => new(runnerAI, 0, 3);
    public SlotWalk RunnersLeadFirst => new(runnerAI, 3, 0);
    public SlotWalk BaseRunners => new(runnerAI, 1, 3);
    public SlotWalk BaseRunnersLeadFirst => new(runnerAI, 3, 1);

    /// <summary>Walks the filled slots in a range, without allocating.</summary>
    public struct SlotWalk(RunnerAI?[] slots, int first, int last)
    {
        readonly int step = last < first ? -1 : 1;
        int taken;

        public RunnerAI Current { get; private set; } = null!;

        public readonly SlotWalk GetEnumerator() => this;

        public bool MoveNext()
        {
            while (taken <= Math.Abs(last - first))
            {
                if (slots[first + step * taken++] is { } runner)
                {
                    Current = runner;
                    return true;
                }
            }
            return false;
        }
    }

    static int SlotOf(E_PLAYER_POSITION position) => (int)AIFunc.ConvertPositionToRunnerIndex(position);

    public RunnerAI? GetRunner(int index) => index is >= 0 and < Slots ? runnerAI[index] : null;

    public RunnerAI? GetRunner(E_PLAYER_POSITION position) => GetRunner(SlotOf(position));

    public void SetRunner(RunnerAI? runner)
    {
        if (runner != null && SlotOf(runner.playerRole) is >= 0 and var slot)
            runnerAI[slot] = runner;
    }

    public void ClearRunner(bool includeBatter)
    {
        for (var role = includeBatter ? ePP_BATTER : ePP_RUNNER_1B; role <= ePP_RUNNER_3B; role++)
            DestroyRunner(role);
    }

    public void DestroyRunner(E_PLAYER_POSITION position)
    {
        if (GetRunner(position) is not { } runner)
            return;
        runner.playerRole = ePP_NONE;
        runner.SetActive(false);
        runnerAI[SlotOf(position)] = null;
    }

    /// <summary>Moves a runner to the slot of another role; with no role he only leaves his slot.</summary>
    public void RefreshRunnerRole(E_PLAYER_POSITION src, E_PLAYER_POSITION dst)
    {
        if (src == dst || SlotOf(dst) == (int)runnerIndex.IndexError || GetRunner(src) is not { } runner)
            return;
        runnerAI[SlotOf(src)] = null;
        if (dst == ePP_NONE)
            return;
        runnerAI[SlotOf(dst)] = runner;
        runner.playerRole = dst;
        if (runner.model?.gameObject is { } body)
            body.name = dst.ToString();
    }

    /// <summary>The role of the runner who last held a base; with isReach only while he still belongs to it.</summary>
    public E_PLAYER_POSITION GetOnBaseRunner(MBaseType targetBase, bool isReach)
    {
        foreach (var runner in Runners)
        {
            if (!runner.isOut && runner.currentBase == targetBase)
                return !isReach || runner.isBaseReach ? runner.playerRole : ePP_NONE;
        }
        return ePP_NONE;
    }

    /// <summary>The role of the foremost runner whose target is a base.</summary>
    public E_PLAYER_POSITION GetRunnerAheadToBase(MBaseType targetBase)
    {
        if (targetBase > MBaseType.BaseH)
            return ePP_NONE;
        if (targetBase == MBaseType.Base1 && info.isHit && batter != null)
        {
            // Once the batter is out on a catch, the play at first is on the runner who has to get back there.
            if (batter.isOut && GetRunner(ePP_RUNNER_1B) is { isOut: false, runState: RunDirection.Return1B })
                return ePP_RUNNER_1B;
            if (batter.runState == RunDirection.RunTo1B || (!batter.isOut && batter.runState == RunDirection.OnBatterBox))
                return ePP_BATTER;
        }
        foreach (var runner in RunnersLeadFirst)
        {
            if (targetBase == MBaseType.BaseH && runner.runState == RunDirection.OnBaseH)
                break;
            if (!runner.isOut && runner.targetBase == targetBase)
                return runner.playerRole;
        }
        return ePP_NONE;
    }

    /// <summary>The runner who runs to a base, returns to it or stands on it.</summary>
    public RunnerAI? GetRunnerByCurrentTargetBase(MBaseType currBase, bool isJudge)
    {
        if (currBase == MBaseType.BaseH)
            return GetHomeRunner(isJudge);
        foreach (var runner in Runners)
        {
            // He is running to it, returning to it, or on it.
            if ((int)runner.runState - (int)currBase is 0 or 4 or 8)
                return runner;
        }
        return null;
    }

    /// <summary>An umpire's call may also concern a runner who has scored already.</summary>
    RunnerAI? GetHomeRunner(bool isJudge)
    {
        RunnerAI? scored = null;
        foreach (var runner in RunnersLeadFirst)
        {
            if (runner.isOut || runner.runState is not (RunDirection.OnBaseH or RunDirection.RunToH))
                continue;
            if (!runner.isScore)
                return runner;
            if (isJudge)
                scored = runner;
        }
        return scored ?? (GetRunner(ePP_RUNNER_3B) is { isSteal: true } stealer ? stealer : null);
    }

    // Nothing in the game uses this.
    public RunnerAI? GetNextBasePlayer(MBaseType nextBase) => Array.Find(runnerAI, runner => runner?.reserveBase == nextBase);
}
