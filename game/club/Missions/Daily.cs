/*
 * Holds the day's missions with their progress, the time left and the season number. Units are
 * made by Add and found by tID, and the setters record what the server reports. State isn't stored
 * but worked out from the progress and the claim whenever it is asked for.
 */
namespace Mission;

/// <summary>The day's missions, as one load answer reported them.</summary>
public sealed class Daily(int capacity)
{
    public sealed class Unit(MissionDailyData data)
    {
        public readonly MissionDailyData data = data;

        public int curValue { get; private set; }
        public bool isRecv { get; private set; }
        public int endValue => data.condition;
        public bool isLink => data.link != ContentsID._00000_None;

        public void SetCurValue(int value) => curValue = value;

        public void SetRecv(bool value) => isRecv = value;

        /// <summary>
        /// A claim outweighs the count. Unclaimed, 2 of 3 is Progress and 3 of 3 is Clear; a goal
        /// of 0 is Clear from the start.
        /// </summary>
        public State GetState() =>
            isRecv ? State.Complete
            : curValue < endValue ? State.Progress
            : State.Clear;

        public override string ToString() => $"Daily({curValue}/{endValue}) - Recv({isRecv})";
    }

    public readonly List<Unit> list = new(capacity);

    /// <summary>Until the missions start anew.</summary>
    public ExpireTimer remainTimer { get; private set; }
    public int seasonNo { get; private set; }

    /// <summary>A mission that is there already keeps its unit.</summary>
    public Unit Add(MissionDailyData data)
    {
        var unit = Get(data.tID);
        if (unit == null)
            list.Add(unit = new(data));
        return unit;
    }

    public Unit? Get(int tID) => list.Find(unit => unit.data.tID == tID);

    public Unit? Get(Unit unit) => Get(unit.data.tID);

    public void SetRemainTimer(int seconds) => remainTimer = new(seconds);

    public void SetSeasonNo(int value) => seasonNo = value;
}
