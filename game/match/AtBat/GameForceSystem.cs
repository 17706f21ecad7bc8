namespace Match;

/// <summary>While active, replaces the chance in an at-bat by fixed values. The match never starts it; tests and tools do.</summary>
public sealed class GameForceSystem
{
    public HitForceData hitForce { get; private set; } = new();
    public PitchForceData pitchForce { get; private set; } = new();
    public DefenseForceData defenseForce { get; private set; } = new();
    public bool isActive { get; private set; }

    public void Start() => isActive = true;

    public void End() => isActive = false;

    public void Reset()
    {
        End();
        hitForce = new();
        pitchForce = new();
        defenseForce = new();
    }

    // Nothing in the game uses these.
    public RunForceData runForce { get; } = new();
    public StatForceData statForce { get; } = new();
}

/// <summary>The next contact. A forced miss wins over a forced hit.</summary>
public sealed class HitForceData
{
    public Vector3 hitPosition = new(0, 0, 1);
    public float LHValue;
    public float LRValue;
    public float hitForce;
    public bool isForceHit;
    public bool isHitMiss;
}

/// <summary>The next pitch.</summary>
public sealed class PitchForceData
{
    public PitchRelease pitchRelease = PitchRelease.Max;
    public PitchType pitchType;
    public Vector3 pitchPosition;
    public bool isForcePitch;
    public bool isHitByPitch;

    // Nothing in the game uses these.
    public bool isForceRelease;
    public bool isBalls;
}

public sealed class RunForceData
{
    // Nothing in the game uses this.
    public float StealDelayTime;
}

/// <summary>Position ratings by card, for each side.</summary>
public sealed class StatForceData
{
    readonly Dictionary<int, List<int>> awayPosition = [];
    readonly Dictionary<int, List<int>> homePosition = [];

    /// <summary>A card keeps the first list that it is given.</summary>
    public void SetPosition(int cardTID, bool bAway, List<int> ratings)
    {
        if (cardTID >= 1)
            (bAway ? awayPosition : homePosition).TryAdd(cardTID, ratings);
    }

    public int GetPosition(int cardTID, PlayerPosition position, bool bAway) =>
        (bAway ? awayPosition : homePosition).TryGetValue(cardTID, out var ratings) ? ratings[(int)position] : -1;

    // Nothing in the game uses these.
    public bool isHomeAdjust;
    public bool isAwayAdjust;
    public bool isStart;
}

// Nothing in the game uses these.

public sealed class DefenseForceData;

public sealed class PitchingData
{
    public HitResult result;
    public Vector2 pitchPos;
}
