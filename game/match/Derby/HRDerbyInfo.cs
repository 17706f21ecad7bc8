namespace Match;

public enum HRDerbyStatus
{
    Waiting,
    Playing,
    Ending,
}

/// <summary>The kinds of hit that a derby tells apart. Nothing in the game uses it.</summary>
public enum HRGameResult
{
    Hit,
    Homerun,
    Combo,
    Crash,
    Cycling,
    BullsEye,
    PoleHit,
    Max,
}

/// <summary>Where a derby stands.</summary>
public sealed class HRDerbyInfo(int noMaxRound)
{
    public int noMaxRound = noMaxRound;

    public HRDerbyStatus status { get; private set; }

    /// <summary>From 1; 0 before the first round.</summary>
    public int roundNumber { get; private set; }

    /// <summary>The current pairing is a rematch after a tie.</summary>
    public bool isDrawRound { get; private set; }

    /// <summary>Seconds left in the pairing that the user is playing.</summary>
    public float remainTime { get; set; }
    public int concentrate { get; set; }

    public int roundIndex
    {
        get => roundNumber - 1;
        set => roundNumber = value + 1;
    }
    public bool isPlaying => status == HRDerbyStatus.Playing;
    public bool isEnding => status == HRDerbyStatus.Ending;

    public void Reset(int noRound, bool isDraw) => (status, roundNumber, isDrawRound) = (GetStatus(noRound), noRound, isDraw);

    HRDerbyStatus GetStatus(int noRound) =>
        noRound == 0 ? HRDerbyStatus.Waiting
        : noRound > noMaxRound ? HRDerbyStatus.Ending
        : HRDerbyStatus.Playing;

    // Nothing in the game uses these.
    public int resultRound => roundNumber - 1;
    public bool isWaiting => status == HRDerbyStatus.Waiting;
}
