/// <summary>
/// Describes the weather and the times of day that a match can have, and draws one of either by
/// weight. WeightedTable holds the rows both by TID and in a list with the sum of their weights,
/// and its AddData and Destroy keep the three in step. The two tables built on it add only the
/// reading of a row.
/// </summary>
public enum WeatherType
{
    None,
    Sunny,
    Clouding,
    Drizzle,
    Max,
}

public enum TimeType
{
    Day,
    Sunset,
    Night,
    Max,
}

/// <summary>Something that is drawn by weight.</summary>
public interface IWeighted
{
    int TID { get; }
    int prob { get; }
}

/// <summary>Rows of which one is drawn by weight.</summary>
public abstract class WeightedTable<TBL, D> : KeyedTable<TBL, int, D>
    where TBL : WeightedTable<TBL, D>
    where D : class, IWeighted
{
    readonly List<D> lstData = [];
    int probMax;

    protected override int Key(D row) => row.TID;

    public override void AddData(D row)
    {
        base.AddData(row);
        lstData.Add(row);
        probMax += row.prob;
    }

    /// <summary>
    /// The total has to go with the rows, or a second load would add to it and some draws would
    /// match no row.
    /// </summary>
    public override void Destroy()
    {
        base.Destroy();
        lstData.Clear();
        probMax = 0;
    }

    public static D? GetData(int TID) => Find(TID, "({1}) is not exists!");

    public static IReadOnlyDictionary<int, D> GetDicData() => Inst.datas;

    public static IReadOnlyList<D> GetListData() => Inst.lstData;

    /// <summary>
    /// With weights 50, 30 and 20, a draw of 60 passes the first row, becomes 10 and falls in the
    /// second. No rows, or only weights of 0, give null.
    /// </summary>
    public static D? GetRadomData()
    {
        int at = Inst.probMax > 0 ? Chance.Show.Int(0, Inst.probMax) : 0;
        foreach (var row in Inst.lstData)
        {
            if (at < row.prob)
                return row;
            at -= row.prob;
        }
        return null;
    }
}

public sealed class WeatherSettingData(Cells c) : IWeighted
{
    public int TID { get; } = c.Int();
    public int prob { get; } = c.Int();
    public readonly int temp_Min = c.Int();
    public readonly int temp_Max = c.Int();
    public readonly bool weatherActive = c.Flag();
    public readonly string weatherIcon = c.Text();
    public readonly int nameTID = c.Int();

    public WeatherType weatherType => ConvertWeatherType(TID);

    /// <summary>
    /// The enum keeps None at 0, so TIDs 1 to 3 cast directly; 0 and other numbers give Max.
    /// </summary>
    WeatherType ConvertWeatherType(int type) => type is >= 1 and <= 3 ? (WeatherType)type : WeatherType.Max;
}

/// <summary>The kinds of weather.</summary>
public sealed class WeatherSettingTBL : WeightedTable<WeatherSettingTBL, WeatherSettingData>
{
    WeatherSettingTBL() { }

    protected override WeatherSettingData Read(Cells c) => new(c);
}

public sealed class TimeSettingData(Cells c) : IWeighted
{
    public int TID { get; } = c.Int();
    public int prob { get; } = c.Int();
    public readonly bool timeActive = c.Flag();
    public readonly int nameTID = c.Int();

    /// <summary>
    /// Day is 0 in the enum while TIDs begin at 1, hence the shift: 1 gives Day and 3 gives Night.
    /// </summary>
    TimeType ConvertTimeType(int type) => type is >= 1 and <= 3 ? (TimeType)(type - 1) : TimeType.Max;

    // Nothing in the game uses this.
    public TimeType timeType => ConvertTimeType(TID);
}

/// <summary>The times of day.</summary>
public sealed class TimeSettingTBL : WeightedTable<TimeSettingTBL, TimeSettingData>
{
    TimeSettingTBL() { }

    protected override TimeSettingData Read(Cells c) => new(c);
}
