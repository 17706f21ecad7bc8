/*
 * Takes the height difference between the rubber and the ground under the pitcher when a state
 * begins, then lowers his posed body by it in every IK pass. The lowering can ease in and can
 * later be taken back, as the public settings choose.
 */
namespace Tarq.Mechanism;

/// <summary>The delivery keeps the pitcher at the rubber's height; afterwards this lowers him on to the slope where he stands.</summary>
public sealed class PlayerDefenderFeetCalibrate : PlayerStateMachineBase
{
    public bool newSetup = true,
        bounceBackOption;

    /// <summary>In seconds.</summary>
    public float DurationTime = 0.2f,
        bounceBackStartTime,
        bounceBackTime;
    float fTime,
        yDiff;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (dPlayer == null)
            return;
        Claim(state);
        // Has to be read before SetMoundCheckHeightModify replaces it below. Without newSetup this
        // height is used as it stands and applied in full from the first pass.
        yDiff = dPlayer.MoundCheckYModify;
        if (!newSetup || yDiff == 0)
            return;
        fTime = 0;
        // A stored height of 0.25 over ground at 0.1 leaves 0.15 to go down.
        yDiff -= DPlayerFunc.GetMoundCheckPosition(animator.transform.position.Flat(), 0).Y;
        dPlayer.SetMoundCheckException(false);
        dPlayer.SetMoundCheckHeightModify(yDiff);
    }

    public override void OnStateIK(Animator animator, StateInfo state, int layer)
    {
        if (dPlayer == null || !HasClaim(state))
            return;
        fTime += Clock.delta;
        float lowered = yDiff;
        // Eases in from nothing: halfway through DurationTime the factor is 1 - cos(45°), about
        // 0.29, and at its end 1.
        if (newSetup && DurationTime > 0 && fTime <= DurationTime)
            lowered *= 1 - MathF.Cos(fTime / DurationTime * MathF.PI / 2);
        if (bounceBackOption && fTime > bounceBackStartTime)
        {
            // Replaces the eased value and fades the full one out: with a start of 0.5 and a time
            // of 0.2, half is left at 0.6 seconds.
            lowered = Vec.Lerp(yDiff, 0, (fTime - bounceBackStartTime) / bounceBackTime);
            dPlayer.SetMoundCheckHeightModify(lowered);
        }
        if (lowered != 0)
            animator.bodyPosition -= new Vector3(0, lowered, 0);
    }
}
