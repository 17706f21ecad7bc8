namespace Tarq.Mechanism;

/// <summary>The official scorer: a mishap is an error when it cost the defense a play.</summary>
public sealed class DErrorJudgeManager(DefenseManager dManager)
{
    DPlayer? targetPlayer;

    // The best play before the mishap.
    MBaseType targetBase;
    bool b21DoublePossible;
    bool b41DoublePossible;

    public bool SetupDone => targetPlayer != null;

    DTimeExpectManager Plays => dManager.TIME_EXPECT_MANAGER;

    public void Reset()
    {
        targetPlayer = null;
        targetBase = MBaseType.None;
        b21DoublePossible = b41DoublePossible = false;
    }

    public void RecordBeforeError(DPlayer? target)
    {
        if (target == null)
            return;
        targetPlayer = target;
        targetBase = BestBase();
        b21DoublePossible = Plays.b21Double;
        b41DoublePossible = Plays.b41Double;
    }

    /// <summary>Called when the ball is picked up again.</summary>
    public void Judge(DPlayer? target)
    {
        if (target == null || target != targetPlayer)
            return;

        bool lostPlay = BestBase() != targetBase;
        bool lostDoublePlay = (b21DoublePossible && !Plays.b21Double) || (b41DoublePossible && !Plays.b41Double);
        if (targetBase != MBaseType.None && (lostPlay || lostDoublePlay))
            target.AddErrorCount();
    }

    /// <summary>Called when a throw gets away; a thrower is charged once a play at most.</summary>
    public void ThrowErrorJudge(DPlayer? target, MBaseType Base)
    {
        if (target is { ErrorCount: 0 } && Base.IsBase() && AIFunc.RunnerHeadingFor(Base) != null)
            target.AddErrorCount();
    }

    MBaseType BestBase() => Plays.SelectBestDefense_Situation(false, MBaseType.None, true)?.Base ?? MBaseType.None;
}
