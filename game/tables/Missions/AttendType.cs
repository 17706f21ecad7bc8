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
