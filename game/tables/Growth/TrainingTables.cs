/// <summary>A step of training: the enchant level that opens it and what a try and a reset need.</summary>
public sealed class TrainingStepData(Cells c)
{
    public readonly int step = c.Int();
    public readonly int enchant = c.Int();
    public readonly int needPoint = c.Int();
    public readonly int initCost = c.Int();
}

/// <summary>The steps of training.</summary>
public sealed class TrainingStepTBL : ListTable<TrainingStepTBL, TrainingStepData>
{
    TrainingStepTBL() { }

    protected override TrainingStepData Read(Cells c) => new(c);

    public static IReadOnlyList<TrainingStepData> GetDatas() => Inst.datas;

    public static TrainingStepData? GetData(int step) => Find(row => row.step == step, "TrainingStep({1}) is not exists!", step);
}

/// <summary>What a step of training gains at each result.</summary>
public sealed class TrainingStepPerData(Cells c)
{
    readonly int step = c.Int();
    readonly int result = c.Int();

    /// <summary>The weight of this result among those of its step.</summary>
    public readonly int probability = c.Int();
    public readonly int stat = c.Skip(9).Int();

    public short key => MakeKey(step, result);

    public static short MakeKey(int step, int result) => (short)(step << 4 | result);
}

/// <summary>The gains of training.</summary>
public sealed class TrainingStepPerTBL : KeyedTable<TrainingStepPerTBL, short, TrainingStepPerData>
{
    TrainingStepPerTBL() { }

    protected override TrainingStepPerData Read(Cells c) => new(c);

    protected override short Key(TrainingStepPerData row) => row.key;

    public static int GetStat(int step, int result) => Find(TrainingStepPerData.MakeKey(step, result))?.stat ?? 0;

    public static TrainingStepPerData? GetData(int step, int result) =>
        Find(TrainingStepPerData.MakeKey(step, result)) ?? Missing("step({1}) Result({2}) is not exists!", step, result);
}
