using State = PlayerBase.Training.State;

namespace Net;

/// <summary>What an answer did to one of the user's cards. Making the record applies the change.</summary>
public abstract class GrowthResult
{
    /// <summary>Set only while <see cref="isValid"/>.</summary>
    public readonly PlayerBase destCard;
    public bool isValid { get; protected init; }

    protected GrowthResult(long uid, string logTag)
    {
        var card = GProtocol.userTeam.players.FindCard(uid);
        (destCard, isValid) = (card!, card != null);
        if (!isValid)
            Log.Break("{0} CARD isn't exists!! : uID({1})", logTag, uid);
    }
}

public sealed class EnchantResult : GrowthResult
{
    public readonly bool isSuccess;
    public readonly int oldEnchantValue,
        curEnchantValue,
        maxEnchant;
    public readonly int[] changeStats = new int[(int)PlayerStat.Max];
    int restoreCount { get; set; }
    bool isRestoreEnd { get; set; }

    public int maxRestoreCount => EnchantRestoreTBL.restoreMaxCount;
    public int remainRestoreCount => maxRestoreCount - restoreCount;
    public bool isRestorable => !isRestoreEnd && remainRestoreCount > 0;
    public int needRestoreCost => EnchantRestoreTBL.GetNeedCost(restoreCount + 1);

    public EnchantResult(long uid, bool success, int oldLevel, int newLevel, int maxLevel, bool isLoad)
        : base(uid, "ENCHNAT")
    {
        if (!isValid)
            return;
        (isSuccess, oldEnchantValue, curEnchantValue, maxEnchant) = (success, oldLevel, newLevel, maxLevel);
        if (isLoad)
            destCard.SetEnchant(oldLevel);
        int[] before = Layer();
        destCard.SetEnchant(newLevel);
        changeStats = [.. Layer().Zip(before, static (now, then) => now - then)];
        SetRestoreCount(success ? maxRestoreCount : 0, oldLevel == newLevel);
    }

    int[] Layer() => [.. destCard.playerStats.Get(PlayerBase.StatCategory.Enchant)?.stats ?? new int[(int)PlayerStat.Max]];

    public void SetRestoreCount(int count, bool isEnd) => (restoreCount, isRestoreEnd) = (count, isEnd);
}

public sealed class PotentialGrade : GrowthResult
{
    readonly int oldGradeTID,
        curGradeTID;

    public PotentialGrade(long uid, int grade)
        : base(uid, "[POTENTIAL]")
    {
        if (!isValid)
            return;
        (oldGradeTID, curGradeTID) = (destCard.potential.gradeTID, grade);
        destCard.SetPotentialGrade(grade);
    }

    public void SetStat(PlayerStat stat, int maxStep, int curStep) => destCard?.SetPotentialStatUnit(stat, maxStep, curStep);
}

public sealed class PotentialGrowUp : GrowthResult
{
    public readonly PlayerBase.Potential.Stat stat = null!;
    readonly int oldStep;
    public readonly bool isSuccess;

    public PotentialGrowUp(long uid, PlayerStat type, int step, bool success)
        : base(uid, "[POTENTIAL]")
    {
        if (!isValid)
            return;
        if (destCard.potential.GetStat(type) is not { } entry)
        {
            Log.Break("[POTENTIAL] {0} isn't exists!! : {1}", type, destCard);
            isValid = false;
            return;
        }
        (stat, oldStep, isSuccess) = (entry, entry.curStep, success);
        destCard.SetPotentialStatStep(type, step);
    }
}

public sealed class TrainingResult : GrowthResult
{
    public readonly PlayerBase.Training.Step step = null!;
    public readonly List<State> results = [];
    readonly State targetState;
    public readonly int tryCount;
    public int[] bonusStats { get; private set; } = new int[(int)PlayerStat.Max];

    public TrainingResult(long uid, int noStep, State target, int tries)
        : base(uid, "[TRAINING]")
    {
        if (!isValid)
            return;
        (step, targetState, tryCount) = (destCard.training.GetStep(noStep, true)!, target, tries);
        if (step.stats.Count > 0)
            Log.Break("!! ERROR !!");
    }

    public void SetTrainingResult(State state, int[] stats, int[] bonus)
    {
        destCard.SetTrainingStepValue(step.no, state, stats);
        bonusStats = bonus;
    }

    public void SetRelayResult(State state) => results.Add(state);
}

public sealed class TrainingReset : GrowthResult
{
    public readonly int noStep;

    public TrainingReset(long uid, int step)
        : base(uid, "[TRAINING]")
    {
        if (!isValid)
            return;
        noStep = step;
        destCard.SetTrainingStepClear(step);
        // After a failed upgrade, only its result has kept the step open.
        destCard.training.Reset(destCard.enchant);
    }
}
