namespace Match;

/// <summary>The running match.</summary>
public static class Instance
{
    /// <summary>Nothing when no match runs.</summary>
    public static GameManager? gameMgr { get; private set; }
}
