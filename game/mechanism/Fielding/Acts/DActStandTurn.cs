/*
 * Setup gives the time after which he is at rest; from then on Update compares his facing with the
 * target at intervals and reports a turn when the angle is large enough. It doesn't write the
 * transform: the turn goes out as a trigger and an angle.
 */
namespace Tarq.Mechanism;

/// <summary>A fielder at rest keeps facing the play.</summary>
public sealed class DActStandTurn(
    Transform targetTransform,
    AnimationTriggerDelegate SetTrigger,
    AnimationParameterDelegateFloat SetParameter
) : DAct(D_ACT_TYPE.StandTurn)
{
    float StartTime = float.MaxValue;
    float RecheckTime;

    public void Setup(float fTime)
    {
        Start = End = false;
        StartTime = fTime;
        // Lets the first Update after the start time check at once.
        RecheckTime = float.MinValue;
    }

    /// <returns>True when he must turn now.</returns>
    public bool Update(float fTime, Vector3 TargetPos, bool bLeftHand)
    {
        if (End || !(fTime > StartTime))
            return false;
        Start = true;
        return fTime >= RecheckTime && CalcStandTurn(fTime, TargetPos, bLeftHand);
    }

    bool CalcStandTurn(float fTime, Vector3 target, bool isLeftHand)
    {
        DPlayerFunc.CalcDirection(targetTransform.forward, isLeftHand, (target - targetTransform.position).Flat(), out float angle);
        bool mustTurn = MathF.Abs(angle) >= DDefine.Stand_Turn_Minimum_Angle;
        // Without this wait, a turn just begun would be triggered again in the next step.
        RecheckTime = fTime + (mustTurn ? DDefine.Stand_Turn_Restart_Time : DDefine.Stand_Turn_Recheck_Time);
        if (mustTurn)
        {
            SetTrigger("Turn");
            SetParameter("TurnAngle", angle);
        }
        return mustTurn;
    }
}
