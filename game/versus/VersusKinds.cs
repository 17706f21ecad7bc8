namespace Versus;

/// <summary>Has the values of <see cref="Match.MatchResult"/>; <c>max</c> means not played yet.</summary>
public enum MatchResult : byte
{
    Win,
    Lose,
    Draw,
    max = 255,
}

/// <summary>How new league opponents are asked for.</summary>
public enum RerollEnemy : byte
{
    None,
    Free,
    Paid,
    AD,
    MatchFinish,
}

/// <summary>The pages of the scene.</summary>
public enum SceneType
{
    Simul,
    Action,
    MatchStart,
    MatchResult,
    Max,
}

/// <summary>The popups of the scene; their slots follow those of the pages.</summary>
public enum PopupType
{
    VersusAIRefreshPopupUI = SceneType.Max,
    SimulSeasonStartPopupUI,
    SimulPassBuyPopupUI,
    SimulPassPopupUI,
    SimulRecordMissionPopupUI,
    ActionWeekRewardCheckPopupUI,
    ActionWeekResultPopupUI,
    ActionWeekStartingUI,
    ActionMatchingUI,
    VersusRecordPopupUI,
    MatchRecordPopupUI,
    Max,
}

/// <summary>What an answer or event asks of the current page.</summary>
public enum RefreshID
{
    RefreshSimul,
    RefreshAction,
    RefreshRecord,
    RefreshPassReward,
    RefreshSimulMission,
    RefreshSimulSeasonStart,
    RefreshActionWeekEnd,
    MatchingStart,
    MatchingBreak,
}
