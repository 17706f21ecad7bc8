/*
 * Carries three kinds of throw in one layout: an ordinary throw, a rounding and a juggle. The two
 * From methods fill it, from a throw with its receipt or from a rounding, and Fields writes or
 * reads the same sequence. MPlaySetter checks IsValid and then tells the kinds apart by targetBase
 * and isRounding.
 */
using Net;
using static Tarq.Mechanism.RecordFields;

namespace Tarq.Mechanism;

/// <summary>A throw and its receipt, as they travel.</summary>
public struct EventDefenderThrow : IFields
{
    public E_PLAYER_POSITION throwPlayerRole;
    public E_PLAYER_POSITION throwTargetRole;
    /// <summary>
    /// The value Juggle makes the receiver play a juggle, whatever isRounding says, since it is
    /// tested first.
    /// </summary>
    public MBaseType targetBase;
    public Vector3 targetPosition;
    public float fThrowStartTime;
    /// <summary>
    /// On the defense clock. The receiver compares it with its own time to see how late the throw
    /// is.
    /// </summary>
    public float fBallStartTime;

    /// <summary>Seconds in the air.</summary>
    public float fBallReachTime;
    public float WaitTime;
    public float fThrowAngle;
    public float fThrowSpeed;
    public bool bThrowWide;
    public bool bThrowBound;
    public bool bOnBaseCatch;
    public bool bTargetRunCatch;
    public int motionParameter;

    /// <summary>The <see cref="D_THROW_FLAG"/> word.</summary>
    public int catchMotionParameter;
    public bool isRounding;

    /// <summary>
    /// Both ends of the throw must be fielders, so a record whose thrower or target was missing in
    /// From isn't meant to be played.
    /// </summary>
    public readonly bool IsValid =>
        Utility.IsDefenser(throwPlayerRole)
        && Utility.IsDefenser(throwTargetRole)
        && Enum.IsDefined(targetBase)
        && ArePlausible(targetPosition.X, targetPosition.Y, targetPosition.Z)
        && ArePlausible(fThrowStartTime, fBallStartTime, fBallReachTime, WaitTime, fThrowAngle, fThrowSpeed);

    /// <summary>
    /// Every field travels for every kind of throw, even those that a rounding leaves at their
    /// defaults. Leaving one out for a single kind would shift all that follows it.
    /// </summary>
    public void Fields(Wire w)
    {
        w.Byte(ref throwPlayerRole).Byte(ref throwTargetRole).Byte(ref targetBase).Point(ref targetPosition);
        w.Float(ref fThrowStartTime).Float(ref fBallStartTime).Float(ref fBallReachTime).Float(ref WaitTime);
        w.Float(ref fThrowAngle).Float(ref fThrowSpeed);
        w.Bool(ref bThrowWide).Bool(ref bThrowBound).Bool(ref bOnBaseCatch).Bool(ref bTargetRunCatch);
        w.Int(ref motionParameter).Int(ref catchMotionParameter).Bool(ref isRounding);
    }

    /// <summary>
    /// The receipt adds its own flags to those of the throw, so that catchMotionParameter holds
    /// both in one word. A throw without a motion sends 0.
    /// </summary>
    public static EventDefenderThrow From(DThrowInfo info, DThrowCatchInfo receipt) =>
        new()
        {
            throwPlayerRole = info.Player?.DefenseRole ?? E_PLAYER_POSITION.ePP_NONE,
            throwTargetRole = info.TargetPlayer?.DefenseRole ?? E_PLAYER_POSITION.ePP_NONE,
            targetBase = info.TargetBase,
            targetPosition = info.TargetPos,
            fThrowStartTime = info.Time,
            fBallStartTime = info.BallStartTime,
            fBallReachTime = info.RealReachTime,
            WaitTime = info.WaitTime,
            fThrowAngle = info.LHAngle,
            fThrowSpeed = info.Speed,
            bThrowWide = info.IsThrowWide,
            bThrowBound = info.IsThrowBound,
            bOnBaseCatch = info.IsOnBaseCatch,
            bTargetRunCatch = receipt.IsRunCatch,
            motionParameter = info.MotionInfo?.ParameterValue ?? 0,
            catchMotionParameter = receipt.GetFlags(info.GetFlags()),
        };

    /// <summary>
    /// Only the two roles, the time and the motion are known for a rounding. The rest stays at its
    /// default, and the receiver uses none of it on that path.
    /// </summary>
    public static EventDefenderThrow From(DThrowRoundingInfo rounding) =>
        new()
        {
            throwPlayerRole = rounding.throwPlayer,
            throwTargetRole = rounding.targetPlayer,
            fThrowStartTime = rounding.time,
            motionParameter = rounding.motionParam,
            isRounding = true,
        };
}
