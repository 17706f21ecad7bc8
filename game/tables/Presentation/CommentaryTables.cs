/*
 * Holds three tables that say what commentators may speak: the situations with their priority and
 * groups of clips, the clips of each group, and the languages. A caller looks up a situation in
 * CommentatorTBL, then takes a group number from it to CommentatorListTBL; the tables do not call
 * one another. Either lookup reports a missing entry and gives null.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>What the commentators speak about.</summary>
public enum CommentarySituation
{
    /// <summary>
    /// Rows name a situation by its number, so the order here is part of the data: Openning is 1
    /// and Pitching 7, and a member put in between would shift those after it.
    /// </summary>
    Openning = 1,
    InningChange,
    Closing,
    BatterAdmission,
    BatterChange,
    PitcherChange,
    Pitching,
    Ball,
    Strike,
    SwingOut,
    BaseOnBalls,
    HitByPitch,
    WildPitch,
    Hold,
    FoulBall,
    Bunt,
    InField,
    OutField,
    BallCatchByDefender,
    Hit,
    Homerun,
    Error,
    Hustle,
    DefenderThrow,
    DefenderThrowResult,
    DoublePlay,
    SwingStrike,
    StrikeOut,
    Foul,
    FoulFlyOut,
    HoldJudge,
    Steal,
    StealSuccess,
    StealFail,
    GainPoint,
    LostPoint,
    Max,
}

/// <summary>Who speaks about a situation, and its priority.</summary>
public sealed class CommentatorData(Cells c)
{
    /// <summary>
    /// Initializers run from top to bottom and each takes the next cells, so the fields must stay
    /// in column order.
    /// </summary>
    public readonly CommentarySituation TypeID = c.EnumByNumber<CommentarySituation>();
    public readonly int Priority = c.Skip().Int();

    /// <summary>Groups of clips; 0 for none.</summary>
    public readonly int[] CommentatorList = c.Many(10, () => c.IntOr(0));
}

/// <summary>The commentary of each situation.</summary>
public sealed class CommentatorTBL : ListTable<CommentatorTBL, CommentatorData>
{
    CommentatorTBL() { }

    protected override CommentatorData Read(Cells c) => new(c);

    /// <summary>
    /// With two rows for one situation, the first in the list is used.
    /// </summary>
    bool TryGetValue(CommentarySituation type, [NotNullWhen(true)] out CommentatorData? data) =>
        (data = datas.Find(row => row.TypeID == type)) != null;

    public static CommentatorData? GetCommentatorData(CommentarySituation Situtation)
    {
        if (!Inst.TryGetValue(Situtation, out var data))
            Log.Error($"[TBL] {Inst} : type({Situtation}) is not exists!");
        return data;
    }
}

/// <summary>A clip and the test that lets it be spoken.</summary>
public sealed record CommentatorListData(string FileName, int Func, int Param);

/// <summary>The clips of each group of commentary.</summary>
public sealed class CommentatorListTBL : TableBase<CommentatorListTBL>
{
    readonly Dictionary<int, List<CommentatorListData>> dicData = [];

    CommentatorListTBL() { }

    protected override int Rows => dicData.Count;

    protected override bool AddLine(Cells c)
    {
        AddData(c.Int(), new(c.Text(), c.Skip().Int(), c.Int()));
        return true;
    }

    /// <summary>
    /// Rows of a group need not stand together: groups 5, 7, 5 give two lists, and that of 5 has
    /// two clips in file order.
    /// </summary>
    void AddData(int groupID, CommentatorListData data)
    {
        if (dicData.TryGetValue(groupID, out var clips))
            clips.Add(data);
        else
            dicData.Add(groupID, [data]);
    }

    public override void Destroy() => dicData.Clear();

    public static IReadOnlyDictionary<int, List<CommentatorListData>> all => Inst.dicData;

    /// <summary>
    /// The list is the table's own, so a caller that changes it changes the table.
    /// </summary>
    public static List<CommentatorListData>? GetCommentatorListData(int groupTID)
    {
        if (Inst.dicData.TryGetValue(groupTID, out var clips))
            return clips;
        Missing("groupTID({1}) is not exists!", groupTID);
        return null;
    }
}

/// <summary>The languages in which commentary is spoken.</summary>
public sealed class CommentatorLanguageTBL : TableBase<CommentatorLanguageTBL>
{
    readonly List<Option.Language.Type> data = [];

    CommentatorLanguageTBL() { }

    protected override int Rows => data.Count;

    protected override bool AddLine(Cells cells)
    {
        data.Add(cells.EnumByName<Option.Language.Type>());
        return true;
    }

    public override void Destroy() => data.Clear();

    public static bool IsExists(Option.Language.Type type) => Inst.data.Contains(type);
}
