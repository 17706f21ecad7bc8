namespace Mission;

/// <summary>The levels of the tree of achievements.</summary>
public enum Group
{
    Large,
    Middle,
    Small,
    MAX,
}

/// <summary>Whether a reward can be claimed. The daily list is in this order.</summary>
public enum State
{
    None,

    /// <summary>The goal is met and the reward waits.</summary>
    Clear,
    Progress,
    Complete,
    MAX,
}

public enum SceneType
{
    DailyMission,
    Achievement,
    Max,
}

/// <summary>The slots of the scene's panel after those of its pages.</summary>
public enum PopupType
{
    Reward = SceneType.Max,
    Max,
}

public enum RefreshID
{
    MISSION_LOAD,
    MISSION_REWARD,
    MISSION_UPDATE,
    ACHIEVEMENT_LOAD,
    ACHIEVEMENT_REWARD,
    Max,
}

public static class Define
{
    public const string uiPath = "UIs/Mission";
    public static readonly UIResc uiSceneRC = new(uiPath, nameof(MissionSceneUI));
}

/// <summary>The log of missions and achievements.</summary>
public abstract class Log : TagLog<Log>, ILogTag
{
    public static string logChunk => "<color=orange>[Mission]</color>";
}
