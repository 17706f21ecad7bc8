namespace Tarq.Mechanism;

/// <summary>One throw. Times are on the defense clock, angles in degrees.</summary>
public sealed class DThrowInfo
{
    public DPlayer? Player;
    public DPlayer? TargetPlayer;
    public DThrowMotionInfo? MotionInfo;
    public MBaseType TargetBase;

    /// <summary>The side toward which the thrower turns.</summary>
    public DEFENSE_DIRECTION Dir;
    public Vector3 vDir;
    public Vector3 TargetPos;

    /// <summary>The start of the throwing motion.</summary>
    public float Time = -1;

    /// <summary>The release.</summary>
    public float BallStartTime = -1;

    /// <summary>Seconds in the air.</summary>
    public float RealReachTime;

    /// <summary>Seconds that the thrower waits before he starts.</summary>
    public float WaitTime;

    /// <summary>The end of the follow-through.</summary>
    public float DelayEndTime;

    /// <summary>The elevation.</summary>
    public float LHAngle;

    /// <summary>The angle between the thrower's run and the throw.</summary>
    public float LRAngle;

    /// <summary>Metres a second.</summary>
    public float Speed;
    public bool IsThrowWide;
    public bool IsThrowBound;
    public bool IsOnBaseCatch;
    public bool IsToss;
    public bool IsCancelDelay;
    public bool IsAfterRunningCatch;
    public bool IsAfterDivingCatch;
    public bool IsAfterBareHandCatch;

    /// <summary>A pick-off.</summary>
    public bool IsHold;

    /// <summary>Thrown around the field after the play.</summary>
    public bool IsRounding;
    public bool IsCatcherStealThrow;
    public bool IsCatcherNotoutBlockThrow_L;
    public bool IsCatcherNotoutBlockThrow_R;
    public bool IsEasyTo1B_SS_3B;
    public bool IsEasyTo1B_P;
    public bool IsEasyTo1B_Common;
    public bool IsOnHitCatch;

    public bool IsNotOutBlockThrow => IsCatcherNotoutBlockThrow_L || IsCatcherNotoutBlockThrow_R;

    public void Init()
    {
        Player = TargetPlayer = null;
        MotionInfo = null;
        TargetBase = MBaseType.None;
        Dir = DEFENSE_DIRECTION.None;
        vDir = TargetPos = Vector3.Zero;
        Time = BallStartTime = -1;
        RealReachTime = WaitTime = DelayEndTime = LHAngle = LRAngle = Speed = 0;
        ClearKind();
        IsOnBaseCatch = IsCatcherNotoutBlockThrow_L = IsCatcherNotoutBlockThrow_R = false;
        IsEasyTo1B_SS_3B = IsEasyTo1B_P = IsEasyTo1B_Common = IsOnHitCatch = false;
    }

    /// <summary>Makes it a plain throw that is on target.</summary>
    public void ClearKind()
    {
        IsToss = IsHold = IsCatcherStealThrow = IsCancelDelay = IsRounding = false;
        IsAfterRunningCatch = IsAfterDivingCatch = IsAfterBareHandCatch = false;
        IsThrowWide = IsThrowBound = false;
    }

    /// <summary>The thrower's bits of the flag word.</summary>
    public int GetFlags()
    {
        var flags = D_THROW_FLAG.None;
        if (IsToss)
            flags |= D_THROW_FLAG.THROW_IS_TOSS;
        if (IsCatcherNotoutBlockThrow_L)
            flags |= D_THROW_FLAG.THROW_NOT_OUT_BLOCK_L;
        if (IsCatcherNotoutBlockThrow_R)
            flags |= D_THROW_FLAG.THROW_NOT_OUT_BLOCK_R;
        return (int)flags;
    }

    /// <summary>Sets the flags whose bits are set, and clears none.</summary>
    public void ParseFlag(int param)
    {
        var flags = (D_THROW_FLAG)param;
        IsToss |= flags.HasFlag(D_THROW_FLAG.THROW_IS_TOSS);
        IsCatcherNotoutBlockThrow_L |= flags.HasFlag(D_THROW_FLAG.THROW_NOT_OUT_BLOCK_L);
        IsCatcherNotoutBlockThrow_R |= flags.HasFlag(D_THROW_FLAG.THROW_NOT_OUT_BLOCK_R);
    }
}
