/// <summary>A range of a statistic and the points it earns; the upper end is not in it.</summary>
public sealed class FloatRecordPoint(Cells c)
{
    readonly float minValue = c.Float();
    readonly float maxValue = c.Float();
    public readonly int point = c.Int();

    public bool IsRange(float value) => minValue <= value && value < maxValue;
}

/// <summary>A range of a count and the points it earns; both ends are in it.</summary>
public sealed class Int32RecordPoint(Cells c)
{
    readonly int minValue = c.Int();
    readonly int maxValue = c.Int();
    public readonly int point = c.Int();

    public bool IsRange(int value) => minValue <= value && value <= maxValue;
}

/// <summary>Ranges in the order in which they are tried.</summary>
public sealed class FloatRecordPointList
{
    readonly List<FloatRecordPoint> lstPoint = [];

    public int Count => lstPoint.Count;

    public void Add(FloatRecordPoint record) => lstPoint.Add(record);

    public void Clear() => lstPoint.Clear();

    /// <summary>0 when no range holds the value.</summary>
    public int GetPoint(float value) => lstPoint.Find(record => record.IsRange(value))?.point ?? 0;
}

/// <summary>Ranges in the order in which they are tried.</summary>
public sealed class Int32RecordPointList
{
    readonly List<Int32RecordPoint> lstPoint = [];

    public int Count => lstPoint.Count;

    public void Add(Int32RecordPoint record) => lstPoint.Add(record);

    public void Clear() => lstPoint.Clear();

    /// <summary>0 when no range holds the value.</summary>
    public int GetPoint(int value) => lstPoint.Find(record => record.IsRange(value))?.point ?? 0;
}
