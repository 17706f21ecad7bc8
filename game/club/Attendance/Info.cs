namespace Attendance;

/// <summary>The user's tracks, as one load answer reported them.</summary>
public sealed class Info(int capacity)
{
    public const string logTag = "[Attendance]";

    public List<Unit> list { get; private set; } = new(capacity);

    public void Add(Unit unit) => list.Add(unit);

    public Unit? Get(int attendID)
    {
        var unit = list.Find(unit => unit.attendID == attendID);
        if (unit == null)
            Tarq.Log.Error(logTag, "attendID({0}) does not exist..!!", attendID);
        return unit;
    }

    public Unit? Get(int attendGroupID, int attendID)
    {
        var unit = list.Find(unit => unit.attendGroupID == attendGroupID && unit.attendID == attendID);
        if (unit == null)
            Tarq.Log.Error(logTag, "attendGroupID({0}), attendID({1}) does not exist..!!", attendGroupID, attendID);
        return unit;
    }

    /// <summary>Keeps the tracks that get a tab, in the order of their groups.</summary>
    public void Optimize() => list = [.. list.Where(static unit => unit.isValid).OrderBy(static unit => unit.attendGroupID)];
}
