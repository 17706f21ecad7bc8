namespace Attendance;

/// <summary>Whom an attendance event is for.</summary>
public enum AttendType
{
    AllUser = 1,
    NewUser,
    ReturnUser,
    FirstPaidUser,
    AttendPaidUser,
    AchievClearUser,
    MAX,
}

public enum RefreshID
{
    ATTEND_REWARD,
    ATTEND_PURCHASE,
    MAX,
}

/// <summary>Why the tracks are loaded: the popup opens on the first, or keeps the one shown.</summary>
public enum LoadType
{
    OPEN,
    REFRESH,
    MAX,
}
