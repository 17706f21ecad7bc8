/// <summary>An account level: the experience it takes and what reaching it gives.</summary>
public sealed class UserLevelData
{
    const int rewardCount = 4;

    public readonly int level;

    /// <summary>Experience to the next level; below 1 for the last.</summary>
    public readonly int upPoint;
    readonly int openContentsID;
    readonly int marketSelingValue;
    public readonly List<ItemUnit> rewards = new(rewardCount);

    /// <summary>All the experience at which the level begins.</summary>
    public long startPoint { get; internal set; }

    public UserLevelData(Cells c)
    {
        level = c.Int();
        upPoint = c.Int();
        openContentsID = c.Int();
        marketSelingValue = c.Int();
        for (int i = 0; i < rewardCount; i++)
            if ((item: c.Int(), count: c.Long()) is { item: > 0, count: > 0 } reward)
                rewards.Add(new(reward.item, reward.count));
    }
}

/// <summary>The account levels, from the first.</summary>
public sealed class UserLevelTBL : ListTable<UserLevelTBL, UserLevelData>
{
    /// <summary>The experience that a finished game gives; the levels are spaced by it.</summary>
    public const int expPerGame = 100;

    long total;

    UserLevelTBL() { }

    protected override UserLevelData Read(Cells c) => new(c);

    public override void AddData(UserLevelData row)
    {
        row.startPoint = total;
        total += Math.Max(0, row.upPoint);
        base.AddData(row);
    }

    public override void Destroy()
    {
        base.Destroy();
        total = 0;
    }

    public static UserLevelData? GetData(int level) => Find(row => row.level == level, "Level({1}) is not exists!", level);

    public static UserLevelData? GetDataFromExp(long exp) =>
        Inst.datas.FindLast(row => row.startPoint <= exp) ?? Missing("Level( exp.{1} ) is not exists!", exp);

    public static int GetLevelFromExp(long exp) => GetDataFromExp(exp)?.level ?? 0;

    public static long GetMinExpFromLevel(int level) => GetData(level)?.startPoint ?? 0;
}
