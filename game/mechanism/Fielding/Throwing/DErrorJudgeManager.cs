namespace Tarq.Mechanism;

/// <summary>Tells the match of each ball that gets away from a fielder. Whether it was an error shows only when the play is over.</summary>
public static class DErrorJudgeManager
{
    /// <summary>He drops the ball.</summary>
    public static void RecordBeforeError(DPlayer? target) => Report(target, MBaseType.None);

    /// <summary>His throw gets away.</summary>
    public static void ThrowErrorJudge(DPlayer? target, MBaseType Base)
    {
        if (Base.IsBase())
            Report(target, Base);
    }

    static void Report(DPlayer? fielder, MBaseType target)
    {
        if (fielder != null)
            Instance.CALLBACK_MANAGER.OnJudgeReport(AI_REPORT.eAR_DEFENDER_MISPLAY, fielder.DefenseRole, target);
    }
}
