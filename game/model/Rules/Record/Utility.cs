/*
 * Answers questions about a statistic from its row in rows: its name, how its value is read from
 * each kind of record, the form of its text and its order of leaders. The overloads that take an
 * IRecord choose by the record's runtime type and pass on to the typed ones. Text is made by Pair
 * for the two statistics that join two others, and by Text for the rest. Sorting follows the order
 * of leaders if the row has one, and otherwise the value that GetRecordValue reads.
 */
using Type = UnitS.Record.Type;

namespace Manage.Record;

/// <summary>How statistics are named, read, written and ordered.</summary>
public static partial class Utility
{
    const string nothing = "-";

    /// <summary>
    /// Null for a type without a row, so each caller picks its own fallback: 0, an empty string or
    /// a dash.
    /// </summary>
    static Row? Find(Type type) => rows.GetValueOrDefault(type);

    public static int GetRecordNameID(Type type) => Find(type)?.name ?? 0;

    public static string GetRecordName(Type type) => Find(type) is { } row ? Manage.Utility.GetString(row.name) : "";

    /// <summary>
    /// Both markers are excluded: B_MinRange is 100 and B_MaxRange 126, so 101 to 125 pass.
    /// </summary>
    public static bool IsBatterRecord(Type type) => type is > Type.B_MinRange and < Type.B_MaxRange;

    public static bool IsPitcherRecord(Type type) => type is > Type.P_MinRange and < Type.P_MaxRange;

    /// <summary>
    /// In each arm r has its concrete type, so the call binds to the typed overload and does not
    /// come back here. A null record matches no arm and gives 0.
    /// </summary>
    public static float GetRecordValue(Type type, IRecord? record) =>
        record switch
        {
            BatterRecord r => GetRecordValue(type, r),
            PitcherRecord r => GetRecordValue(type, r),
            TotalRecord r => GetRecordValue(type, r),
            RealRecord r => GetRecordValue(type, r),
            _ => 0,
        };

    // Runs a game, and the OPS of a real season, can only be written.
    public static float GetRecordValue(Type type, BatterRecord? record) => type == Type.B_ARuns ? 0 : Value(Find(type)?.batter, record);

    static float GetRecordValue(Type type, PitcherRecord? record) => Value(Find(type)?.pitcher, record);

    static float GetRecordValue(Type type, TotalRecord? record) => Value(Find(type)?.total, record);

    public static float GetRecordValue(Type type, RealRecord? record) => type == Type.B_OPS ? 0 : Value(Find(type)?.real, record);

    /// <summary>
    /// A statistic that this kind of record cannot read and a null record both give 0, so the
    /// number alone does not tell them from a real zero.
    /// </summary>
    static float Value<T>(Func<T, float>? read, T? record)
        where T : class => read == null || record == null ? 0 : read(record);

    /// <summary>
    /// A null IRecord gives a dash here, while a typed overload given null goes on to Text and can
    /// give the statistic's zero.
    /// </summary>
    public static string GetRecordValueString(Type type, IRecord? record) =>
        record switch
        {
            BatterRecord r => GetRecordValueString(type, r),
            PitcherRecord r => GetRecordValueString(type, r),
            TotalRecord r => GetRecordValueString(type, r),
            RealRecord r => GetRecordValueString(type, r),
            _ => nothing,
        };

    /// <summary>
    /// Passes no innings text, so a row with a batter reader must not have Form.Innings: Text would
    /// call a null delegate.
    /// </summary>
    public static string GetRecordValueString(Type type, BatterRecord? record) => Text(type, Find(type)?.batter, record, null);

    /// <summary>
    /// Pair gives null for all but the two joined statistics, and only then is Text asked.
    /// </summary>
    public static string GetRecordValueString(Type type, PitcherRecord? record) =>
        Pair(type, record, GetRecordValueString) ?? Text(type, Find(type)?.pitcher, record, static r => r.InningString);

    public static string GetRecordValueString(Type type, TotalRecord? record) =>
        Pair(type, record, GetRecordValueString) ?? Text(type, Find(type)?.total, record, static r => r.InningString);

    public static string GetRecordValueString(Type type, RealRecord? record) =>
        Pair(type, record, GetRecordValueString) ?? Text(type, Find(type)?.real, record, static r => r.InningString);

    /// <summary>
    /// The text delegate is the caller's own overload, so each half is read from the same record
    /// and written in the form of its own row.
    /// </summary>
    static string? Pair<T>(Type type, T? record, Func<Type, T?, string> text)
        where T : class =>
        type switch
        {
            Type.P_WIN_LOSE => $"{text(Type.P_Win, record)}-{text(Type.P_Lose, record)}",
            Type.P_SAVE_HOLD => $"{text(Type.P_Save, record)}-{text(Type.P_Hold, record)}",
            _ => null,
        };

    static string Text<T>(Type type, Func<T, float>? read, T? record, Func<T, string>? innings)
        where T : class
    {
        // Tested before the record: a statistic that this kind of record does not have shows a
        // dash, while one that it has shows a zero when there is no record.
        if (read == null)
            return nothing;
        if (record == null)
            return GetRecordValueStringZero(type);
        // The row must exist here, since the reader came from it. Forms without an arm are written
        // as whole numbers, and the cast drops any fraction.
        return Find(type)!.form switch
        {
            Form.Innings => innings!(record),
            Form.Thousandths => RecordCalc.AverageString(read(record)),
            Form.Hundredths => RecordCalc.FigureString(read(record)),
            _ => Manage.Utility.GetNumberString((long)read(record)),
        };
    }

    /// <summary>
    /// Writes zero in the statistic's own form. Form.Pair is answered here but has no arm in Text,
    /// because Pair deals with those types before Text is reached.
    /// </summary>
    public static string GetRecordValueStringZero(Type type) =>
        type == Type.B_ARuns
            ? "0"
            : Find(type)?.form switch
            {
                Form.Count or Form.Innings => "0",
                Form.Thousandths => RecordCalc.AverageString(0),
                Form.Hundredths => RecordCalc.FigureString(0),
                Form.Pair => "0-0",
                _ => nothing,
            };

    /// <summary>Whether a player has done enough to stand on the list of leaders.</summary>
    public static bool IsValidBatterRecord(Type type, BatterRecord? record) =>
        record != null && record[BatterRecord.Type.Game] > 0 && Find(type) is { batters: not null } row && row.batterNeeds!(record) > 0;

    /// <summary>
    /// The checks stop at the first that fails. The last one wants more than zero in the field that
    /// the row names in pitcherNeeds, and is reached only for statistics with an order of pitchers.
    /// </summary>
    public static bool IsValidPitcherRecord(Type type, PitcherRecord? record) =>
        record != null && record[PitcherRecord.Type.Game] > 0 && Find(type) is { pitchers: not null } row && record[row.pitcherNeeds] > 0;

    /// <summary>The order of the leaders, the best first. Null for what has no list of leaders.</summary>
    public static Comparison<BatterRecord>? BatterOrder(Type type) => Find(type)?.batters;

    public static Comparison<PitcherRecord>? PitcherOrder(Type type) => Find(type)?.pitchers;

    // Ascending is the order of the leaders; what has none goes by its value, the most first.

    public static bool SortBatterRecordByType(Type type, ref List<BatterRecord>? records, bool ascending) =>
        Sort(type, BatterOrder(type), records, ascending);

    /// <summary>
    /// The caller's variable keeps its list: the ref is not assigned. False means that the list was
    /// null or empty.
    /// </summary>
    public static bool SortPitcherRecordByType(Type type, ref List<PitcherRecord>? records, bool ascending) =>
        Sort(type, PitcherOrder(type), records, ascending);

    static bool Sort<T>(Type type, Comparison<T>? order, List<T>? records, bool ascending)
        where T : IRecord
    {
        if (records is not { Count: > 0 })
            return false;
        records.Arrange(Compare, ascending);
        return true;

        // Without an order, right is compared with left, so 30 stands before 10, and equal values
        // stay equal. With an order, a tie goes to the smaller uniqueID, which keeps the result
        // the same from one sort to the next.
        int Compare(T left, T right) =>
            order == null ? GetRecordValue(type, right).CompareTo(GetRecordValue(type, left))
            : order(left, right) is not 0 and var first ? first
            : left.uniqueID.CompareTo(right.uniqueID);
    }

    /// <summary>
    /// Runs for each 27 outs, which is nine innings: 3 runs in 18 outs give 3 * 27 / 18 = 4.5. No
    /// outs give 0 instead of a division by zero.
    /// </summary>
    public static float ERA(int games, int pruns, int outs) => outs == 0 ? 0 : pruns * 27f / outs;

    public static float Inning(int outs) => RecordCalc.Inning(outs);

    public static int AB(int bat, int sacrificeHit, int balls, int ballD) => RecordCalc.AB(bat, sacrificeHit, balls, ballD);

    /// <summary>
    /// The cast comes before the division, so 1 hit in 4 gives 0.25 and not 0. No hits in no
    /// at-bats is 0 / 0, which is NaN and becomes 0.
    /// </summary>
    public static float AVG(int hit, int ab) => (float)hit / ab is var avg && float.IsNaN(avg) ? 0 : avg;

    public static float AVG(int bat, int sacrificeHit, int balls, int ballD, int hit1, int hit2, int hit3, int hr) =>
        RecordCalc.AVG(bat, sacrificeHit, balls, ballD, hit1, hit2, hit3, hr);
}
