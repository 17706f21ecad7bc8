namespace SpecialMission;

public enum UserType
{
    NewUser,
    ReturnUser,
    Max,
}

/// <summary>A special mission and the step that the user is on.</summary>
public sealed class Unit(SpecialMissionData specialMissionData)
{
    public readonly SpecialMissionData specialMissionData = specialMissionData;

    ExpireTimer endTimer { get; set; }

    // Nothing in the game uses these.
    public SpecialMissionListData? specialMissionListData { get; set; }

    public void SetEndTimer(int seconds) => endTimer = new(seconds);
}

/// <summary>The user's special missions.</summary>
public sealed class Info(int capacity)
{
    readonly List<Unit> list = new(capacity);

    public void Clear() => list.Clear();

    public void Add(Unit unit) => list.Add(unit);
}
