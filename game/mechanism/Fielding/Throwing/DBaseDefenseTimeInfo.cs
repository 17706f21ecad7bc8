namespace Tarq.Mechanism;

/// <summary>How the play at one base would go, and when the ball would be there. Times are on the defense clock.</summary>
public sealed class DBaseDefenseTimeInfo
{
    public DEFENSE_STATE_TYPE Type;

    /// <summary>The fielder with the ball.</summary>
    public DPlayer? Player;

    /// <summary>The receiver, or the fielder with the ball when he carries it.</summary>
    public DPlayer? Target;
    public MBaseType Base;
    public float StartTime;

    /// <summary>When the ball leaves the hand.</summary>
    public float ActionStartTime;

    /// <summary>Seconds from the start until the ball is at the base.</summary>
    public float ReachTime;

    /// <summary>When a ball that goes through the cut-off man is at the base.</summary>
    public float RelayExpectTime;

    /// <summary>Seconds that the thrower waits for his receiver.</summary>
    public float FrontDelay;
    public bool ThrowError;
    public bool ThrowBound;

    /// <summary>A pick-off.</summary>
    public bool Hold;
    public bool Toss;
    public bool CatcherStealThrow;
    public bool ThrowTargetRunCatch;
    public bool easyTo1B_SS_3B;
    public bool easyTo1B_P;
    public bool easyTo1B_Common;
    public bool CatcherNotoutBlockThrow;
    public bool RunForTag;
    public bool tagNeed;

    /// <summary>The throw follows the catch without the usual pause.</summary>
    public bool CancelDelay;
    public bool PlayerOnRunningCatch;
    public Vector3 RunCatchMoveVector;
    public float throwLRAngle;
    public bool PlayerOnDivingCatch;
    public bool HoldThrowCatch;
    public bool HomeTagBangBangPlay;
    public bool PlayerOnBareHandCatch;
    public bool PlayerOnHitCatch;

    /// <summary>Clears all but how the ball was caught, which every play sets anew.</summary>
    public void Init()
    {
        Type = DEFENSE_STATE_TYPE.None;
        Player = Target = null;
        Base = MBaseType.None;
        StartTime = ActionStartTime = ReachTime = RelayExpectTime = FrontDelay = throwLRAngle = 0;
        ThrowError = ThrowBound = Hold = Toss = CatcherStealThrow = ThrowTargetRunCatch = false;
        easyTo1B_SS_3B = easyTo1B_P = easyTo1B_Common = CatcherNotoutBlockThrow = false;
        RunForTag = tagNeed = CancelDelay = HoldThrowCatch = HomeTagBangBangPlay = false;
    }

    /// <summary>The clock time at which the ball is at the base.</summary>
    public float GetReachTime() => StartTime + ReachTime;

    public float GetReachTimeFromNow(float CurTime, bool bRunnerForce) => GetReachTime() - CurTime + TagTime(bRunnerForce);

    public float GetRelayExpectTimeFromNow(float CurTime, bool bRunnerForce) => RelayExpectTime - CurTime + TagTime(bRunnerForce);

    float TagTime(bool runnerIsForced) => runnerIsForced || Type == DEFENSE_STATE_TYPE.Tag ? 0 : DDefine.Default_Tag_Ready_Time;
}
