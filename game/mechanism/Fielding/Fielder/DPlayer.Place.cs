/*
 * Puts the fielder's body in its place, with two corrections that work independently. Near the
 * mound his height is sampled from the ground at intervals; the sampling starts by itself when his
 * feet come within the mound's radius and ends when they leave it, unless the pitcher's exception
 * is on. While the wall check is on, each step is tested from the last good place, and a step that
 * fails is refused or undone.
 */
namespace Tarq.Mechanism;

// Placing the body: on the slope of the mound, and never inside a wall.
public sealed partial class DPlayer
{
    /// <summary>Seconds between two samples of the mound's height.</summary>
    const float MoundCheckInterval = 0.016f;

    float MoundCheckTimerTick;

    /// <summary>The last place that was inside the field.</summary>
    Vector3 CheckOutSideBeforePos;

    bool ActivateMoundCheck { get; set; }

    /// <summary>The pitcher is in a motion that sets its own height.</summary>
    public bool MoundCheckException { get; private set; }
    public float MoundCheckYModify { get; private set; }
    bool CheckOutSide { get; set; }

    /// <summary>
    /// Measured from his feet, which a motion can carry away from the transform's own position.
    /// </summary>
    float DistanceFromMound => Vec.FlatDistance(FootStepPos, Utility.MoundPos);

    /// <summary>
    /// Off the mound, fielders other than the pitcher are put at height zero, whatever height is
    /// passed in. The pitcher keeps the given height, plus the correction unless the exception is
    /// on.
    /// </summary>
    public void SetPosition(Vector3 p)
    {
        if (model == null)
            transform.position = p;
        else if (ActivateMoundCheck)
            model.SetPosition(DPlayerFunc.GetMoundCheckPosition(p, MoundCheckYModify));
        else if (DefenseRole == E_PLAYER_POSITION.ePP_P)
            model.SetPosition(MoundCheckException ? p : p + Vector3.UnitY * MoundCheckYModify);
        else
            model.SetPosition(p.Flat());
    }

    /// <summary>Places him at exactly this height.</summary>
    void SetPosition_Y(Vector3 p)
    {
        if (model == null)
            transform.position = p;
        else
            model.SetPosition(p);
    }

    /// <summary>
    /// A step that fails the check is dropped whole: he stays where he is and doesn't slide along
    /// the wall.
    /// </summary>
    public void SetPosition_CheckOutSide(Vector3 p)
    {
        if (!CheckOutSide || TryStepTo(p))
            SetPosition(p);
    }

    public void SetRotation(Quaternion q) => transform.rotation = q;

    /// <param name="deactiveTime">Seconds for which he is kept off the walls; no limit unless above 0.</param>
    public void ActiveCheckOutSide(float deactiveTime)
    {
        CheckOutSide = true;
        // The first step is tested from here; an older place could lie far off and make a good
        // step fail.
        CheckOutSideBeforePos = FootStepPos;
        if (deactiveTime > 0)
            DInvokeManager.Invoke(nameof(DeactiveCheckOutSide), DeactiveCheckOutSide, deactiveTime);
    }

    public void DeactiveCheckOutSide()
    {
        CheckOutSide = false;
        animator?.appliesRootMotion = true;
    }

    /// <summary>
    /// Moves the last good place along only on success, so repeated failures are all tested from
    /// the same point.
    /// </summary>
    bool TryStepTo(Vector3 p)
    {
        if (Utility.Move_PlayerPos_Check_Outside(CheckOutSideBeforePos, p))
            return false;
        CheckOutSideBeforePos = p;
        return true;
    }

    void KeepInsideField()
    {
        if (!CheckOutSide || TryStepTo(FootStepPos))
            return;
        SetPosition(CheckOutSideBeforePos);
        // Otherwise the motion would push him out again. It stays off until DeactiveCheckOutSide,
        // even if later steps pass.
        animator?.appliesRootMotion = false;
    }

    void FollowMound()
    {
        if (!ActivateMoundCheck)
        {
            if (!MoundCheckException)
                Verify_MoundCheck();
            return;
        }
        MoundCheckTimerTick += Clock.delta;
        if (MoundCheckTimerTick > MoundCheckInterval)
        {
            StandOnMound();
            // Keeps the remainder. With steps of 0.010 s, the second call reaches 0.020, samples,
            // and carries 0.004 over. A call takes at most one sample.
            MoundCheckTimerTick -= MoundCheckInterval;
        }
        if (DistanceFromMound > DDefine.Mound_Radius)
        {
            // Must come before SetPosition, which would otherwise take the height from the ground
            // ray again.
            ActivateMoundCheck = false;
            SetPosition(GetPlayerPosNoY());
        }
    }

    /// <summary>
    /// The height is already worked out, so it goes in as it is; SetPosition would cast the ray a
    /// second time.
    /// </summary>
    void StandOnMound() => SetPosition_Y(DPlayerFunc.GetMoundCheckPosition(transform.position, MoundCheckYModify));

    void Verify_MoundCheck()
    {
        if (DistanceFromMound >= DDefine.Mound_Radius)
            return;
        ActiveMoundCheck();
        // Sets the height at once, without waiting for the first interval to pass.
        StandOnMound();
    }

    public void ActiveMoundCheck()
    {
        ActivateMoundCheck = true;
        MoundCheckTimerTick = 0;
    }

    /// <summary>
    /// Clears the height correction whichever way the flag goes, so call SetMoundCheckHeightModify
    /// afterwards. Once the flag is off, FollowMound may start sampling again.
    /// </summary>
    public void SetMoundCheckException(bool flag)
    {
        MoundCheckYModify = 0;
        MoundCheckException = flag;
        if (flag)
            ActivateMoundCheck = false;
    }

    public void SetMoundCheckHeightModify(float h) => MoundCheckYModify = h;

    /// <summary>
    /// Leaves MoundCheckException alone; Reset sets that by role right after this call.
    /// </summary>
    public void InitMoundChecker()
    {
        ActivateMoundCheck = false;
        MoundCheckTimerTick = 0;
        MoundCheckYModify = 0;
    }

    // Nothing in the game uses this.
    public void SetPosition_Force(Vector3 p) => transform.position = p;
}
