namespace Attendance;

/// <summary>Why the tracks are loaded: the popup opens on the first, or keeps the one shown.</summary>
public enum LoadType
{
    OPEN,
    REFRESH,
    MAX,
}
