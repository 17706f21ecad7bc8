/*
 * Matches the state of a game against table rows, for the computer's decisions and for cut-scenes.
 * AISituationTBL finds a row by its id or by the state itself, and both ways of comparing end in
 * the private IsEquals, which holds the rules for wildcards and score bounds. AIRunnerConditionTBL
 * holds the chances to steal, found by base and steal chance, with or without a situation number.
 */
using Tarq.Mechanism;

/// <summary>
/// The numbers are the counts themselves, None being 0 and Three 3, so IsEquals can compare them
/// with plain integers after a cast.
/// </summary>
public enum ballCountType
{
    Any = -1,
    None,
    One,
    Two,
    Three,
}

/// <summary>How the side that decides stands.</summary>
public enum ScoreType
{
    /// <summary>
    /// Callers pass the score type as an integer, so these numbers must stay: 0 for a draw, 1 for a
    /// lead, 2 for chasing.
    /// </summary>
    Any = -1,
    Draw,
    Lead,
    Chase,
}

/// <summary>A situation of a game; what is negative stands for any.</summary>
public sealed class AISituationData(Cells c)
{
    /// <summary>
    /// The fields are read in the order in which they stand, so their order is that of the columns.
    /// </summary>
    public readonly int id = c.Int();
    public readonly int mode = c.Int();
    public readonly BaseRunnerState runnerState = c.EnumByNumber<BaseRunnerState>();
    public readonly ballCountType outCount = c.EnumByNumber<ballCountType>();
    public readonly ballCountType strikeCount = c.EnumByNumber<ballCountType>();
    public readonly ballCountType ballCount = c.EnumByNumber<ballCountType>();
    public readonly ScoreType scoreType = c.EnumByNumber<ScoreType>();

    /// <summary>Own runs less the other side's; for cut-scenes the difference alone.</summary>
    public readonly int scoreUnitMin = c.Int();
    /// <summary>
    /// Both bounds are inclusive and a negative one is open: 1 and 3 accept 1 to 3, while 1 and -1
    /// accept 1 and above.
    /// </summary>
    public readonly int scoreUnitMax = c.Int();

    public override string ToString() =>
        $"{nameof(AISituationData)}, {id}, {runnerState}, out({outCount}), strike({strikeCount}), ball({ballCount}), score({scoreType}, {scoreUnitMin}~{scoreUnitMax})";
}

/// <summary>Situations that the computer's decisions and the directions of a match go by.</summary>
public sealed class AISituationTBL : ListTable<AISituationTBL, AISituationData>
{
    AISituationTBL() { }

    /// <summary>
    /// Rows of both files end up in one table, so an id should occur only once across the two for
    /// GetData to be unambiguous.
    /// </summary>
    protected override string[] Files => ["AISituation", "IngameDirectionSituation"];

    protected override AISituationData Read(Cells c) => new(c);

    public static AISituationData? GetData(int id) => Find(row => row.id == id, "tID({1}) isn't exists!", id);

    /// <summary>
    /// Balls come before strikes here, but after them in the row. All counts are integers, so the
    /// compiler does not notice swapped arguments.
    /// </summary>
    public static AISituationData? GetData(
        BaseRunnerState baseState,
        int outCount,
        int ballCount,
        int strikeCount,
        int scoreType,
        int scoreUnit,
        int mode
    ) => Find(row => IsEquals(row, baseState, outCount, ballCount, strikeCount, scoreType, scoreUnit, mode));

    /// <summary>
    /// An unknown id gives a null row, which counts as no match, so the result is false.
    /// </summary>
    public static bool IsEquals(
        int id,
        BaseRunnerState baseState,
        int outCount,
        int ballCount,
        int strikeCount,
        int scoreType,
        int scoreUnit,
        int mode
    ) => IsEquals(GetData(id), baseState, outCount, ballCount, strikeCount, scoreType, scoreUnit, mode);

    static bool IsEquals(
        AISituationData? it,
        BaseRunnerState baseState,
        int outCount,
        int ballCount,
        int strikeCount,
        int scoreType,
        int scoreUnit,
        int mode
    )
    {
        // Only -1 is a wildcard here, whereas the mode and the score bounds accept any negative
        // number as one.
        static bool Fits(int wanted, int found) => wanted == -1 || wanted == found;
        // A row with One out, any strikes and a score from 1 to 3 fits one out and a score of 2;
        // with a score of 4 it fails at the last test.
        return it != null
            && (it.mode < 0 || it.mode == mode)
            && Fits((int)it.runnerState, (int)baseState)
            && Fits((int)it.outCount, outCount)
            && Fits((int)it.strikeCount, strikeCount)
            && Fits((int)it.ballCount, ballCount)
            && Fits((int)it.scoreType, scoreType)
            && (it.scoreUnitMin < 0 || scoreUnit >= it.scoreUnitMin)
            && (it.scoreUnitMax < 0 || scoreUnit <= it.scoreUnitMax);
    }
}

/// <summary>How often a runner of the computer tries to steal.</summary>
public sealed class AIRunnerConditionData(Cells c)
{
    /// <summary>The base he stands on, as <see cref="MBaseType"/>.</summary>
    public readonly int runnerBase = c.Int();
    readonly int runnerSpeedMin = c.Int();
    readonly int runnerSpeedMax = c.Int();
    public readonly int stealChance = c.Int();

    /// <summary>Fractions of 1.</summary>
    readonly float stealTryMin = c.Float();
    /// <summary>
    /// Must stay behind stealTryMin, since the initializers read the cells in this order.
    /// </summary>
    public readonly float stealTryMax = c.Float();
    public readonly int situationID = c.Int();

    public override string ToString() =>
        string.Join(
            ", ",
            nameof(AIRunnerConditionData),
            (MBaseType)runnerBase,
            $"speed({runnerSpeedMin}~{runnerSpeedMax})",
            $"steal({stealChance}, {stealTryMin:F2}~{stealTryMax:F2})",
            $"situation({situationID})"
        );
}

/// <summary>The computer's readiness to steal, by base, race and situation.</summary>
public sealed class AIRunnerConditionTBL : ListTable<AIRunnerConditionTBL, AIRunnerConditionData>
{
    AIRunnerConditionTBL() { }

    protected override AIRunnerConditionData Read(Cells c) => new(c);

    /// <summary>
    /// Ignores the situation, so the row found may belong to any of them; use the overload below
    /// where it matters.
    /// </summary>
    public static AIRunnerConditionData? GetData(int runnerBase, int stealChance) =>
        Find(row => row.runnerBase == runnerBase && row.stealChance == stealChance);

    /// <summary>
    /// All three must be equal. There is no wildcard: a row with situation -1 is found only by
    /// asking for -1.
    /// </summary>
    public static AIRunnerConditionData? GetData(int runnerBase, int stealChance, int situationID) =>
        Find(row => row.runnerBase == runnerBase && row.stealChance == stealChance && row.situationID == situationID);
}
