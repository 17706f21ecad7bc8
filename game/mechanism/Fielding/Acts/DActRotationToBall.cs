/*
 * Setup arms the turn; the first Update inside its window fixes the facings at both ends, and
 * later ones blend between them, so the ball's further flight doesn't bend the turn.
 */
namespace Tarq.Mechanism;

/// <summary>A turn toward where the ball is when the turn starts.</summary>
public sealed class DActRotationToBall(Transform targetTransform) : DAct(D_ACT_TYPE.RotationToBall)
{
    Quaternion qStart = Quaternion.Identity,
        qEnd = Quaternion.Identity;
    float fStartTime = -1;
    float fTargetTime = float.MaxValue;

    public void Setup(float fStart, float fDuration) => (fStartTime, fTargetTime) = (fStart, fStart + fDuration);

    public void Update(float CurTime, Vector3 BallPos)
    {
        if (!Start)
        {
            // A start of zero or less means that nothing is set, and a turn whose end has already
            // passed doesn't begin.
            if (fStartTime <= 0 || CurTime < fStartTime || CurTime > fTargetTime)
                return;
            Start = true;
            qStart = Vec.LookRotation(targetTransform.forward);
            qEnd = Vec.LookRotation((BallPos - targetTransform.position).Flat());
        }
        targetTransform.rotation = Vec.Lerp(qStart, qEnd, (CurTime - fStartTime) / (fTargetTime - fStartTime));
        if (CurTime > fTargetTime)
        {
            fStartTime = -1;
            Start = false;
        }
    }
}
