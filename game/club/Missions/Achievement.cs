using static MissionAchievementData;

namespace Mission;

/// <summary>All achievements, as one load answer reported them.</summary>
public sealed class Achievement(int capacity)
{
    public sealed class Unit(MissionAchievementData data)
    {
        public readonly MissionAchievementData data = data;

        /// <summary>How many levels have been claimed.</summary>
        public int level { get; private set; }
        public int curValue { get; private set; }
        public int endValue => GetEndValue();

        /// <summary>The index of the level in play: the next one to claim, or the last.</summary>
        public int levelIndex => Math.Min(level, MAX_LEVEL - 1);

        public void SetCurValue(int value) => curValue = value;

        public void SetLevel(int value) => level = Math.Clamp(value, 0, MAX_LEVEL);

        int GetEndValue() => data.conditions[levelIndex];

        public int GetGroup(Group group) => data.groups[(int)group];

        public State GetState() =>
            level >= MAX_LEVEL ? State.Complete
            : curValue < endValue ? State.Progress
            : State.Clear;

        public override string ToString() =>
            $"Lv({level}). Achiev({curValue}/{endValue}/<color=yellow>{Manage.Utility.GetString(data.smallName)}</color>)";
    }

    public readonly List<Unit> list = new(capacity);

    /// <summary>Levels claimed.</summary>
    public int completeCount { get; private set; }

    /// <summary>Achievements whose next reward is ready.</summary>
    public int notiCount { get; private set; }
    public int totalCount => list.Count * MAX_LEVEL;

    /// <summary>An achievement that is there already keeps its unit.</summary>
    public Unit Add(MissionAchievementData data)
    {
        var unit = Get(data.tID);
        if (unit == null)
            list.Add(unit = new(data));
        return unit;
    }

    public Unit? Get(int tID) => list.Find(unit => unit.data.tID == tID);

    public Unit? Get(Unit unit) => Get(unit.data.tID);

    /// <summary>Recounts the totals.</summary>
    public void Refresh()
    {
        completeCount = list.Sum(static unit => unit.level);
        notiCount = list.Count(static unit => unit.GetState() == State.Clear);
    }
}
