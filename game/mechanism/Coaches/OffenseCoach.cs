namespace Tarq.Mechanism;

/// <summary>An order to a coach. A time of -1, or one that is past, means at once.</summary>
public sealed record CoachBehaviourInfo(CoachBehaviour behaviour, float actTime = -1, int param = 0);

/// <summary>A base coach. He follows the play and gives signs, and has no part in its outcome.</summary>
public sealed partial class OffenseCoach
{
    sealed record RewindInfo(
        CoachBehaviourInfo? hitTimeBehav,
        CoachBehaviourInfo? hitTimeReserv,
        CoachObject.RecordTransform recordTransform
    );

    readonly CoachAct[] acts;
    RewindInfo? rewindInfo;

    CoachBehaviourInfo? currentBehav { get; set; }

    /// <summary>The one order that waits for its time.</summary>
    CoachBehaviourInfo? reserveBehav { get; set; }
    public GameObject go { get; }
    CoachObject cObj { get; }
    E_PLAYER_POSITION coachPosition { get; }
    public CoachAnimation coachAnim { get; }
    CoachMove coachMove { get; }
    CoachRotate coachRotate { get; }

    public OffenseCoach(GameObject go, E_PLAYER_POSITION coachRole, int uniformTID)
    {
        this.go = go;
        coachPosition = coachRole;
        var body = new ActorObject();
        body.Setting(go, false);
        cObj = new CoachObject(body);
        cObj.Initialize(uniformTID, coachRole);

        coachAnim = new CoachAnimation(coachRole, go);
        coachMove = new CoachMove(coachRole, GetFootPos, SetPosition, coachAnim.SetFloat);
        coachRotate = new CoachRotate(coachRole, coachAnim.SetFloat, coachAnim.SetTrigger);
        acts = [coachAnim, coachMove, coachRotate];
        foreach (var act in acts)
            act.Initialize();
    }

    public CoachBehaviour curbehaviour => currentBehav?.behaviour ?? CoachBehaviour.None;
    public float CurTime => OffenseManager.Now;
    public GameObject? goBody => cObj.GetBody();
    public bool is1B => coachPosition == E_PLAYER_POSITION.ePP_COACH_1B;
    public MBaseType manageMBase => is1B ? MBaseType.Base1 : MBaseType.Base3;

    /// <summary>The runner who began the play on his base.</summary>
    public RunnerAI? runnerOnBase => Instance.GetRunner(AIFunc.RoleOnBase(manageMBase));

    public void Initialize() => Reset(false);

    /// <summary>Back in his box, or next to the base when a runner is on it.</summary>
    public void Reset(bool onRunner)
    {
        SetPosition(CoachFunc.GetCoachMovePos(onRunner ? CoachPosType.Operate : CoachPosType.Common, is1B));
        cObj.Reset();
        coachAnim.Reset(onRunner);
        coachMove.Reset();
        coachRotate.Reset();
        rewindInfo = null;
        currentBehav = reserveBehav = null;
    }

    public void Update(float fTime)
    {
        if (currentBehav == null)
            return;
        if (reserveBehav?.actTime < fTime)
        {
            // First, since an order that is already being carried out changes less.
            currentBehav = reserveBehav;
            SetCoachBehaviour(currentBehav);
        }
        foreach (var act in acts)
            act.Update(fTime);
    }

    public void ReserveBehaviour(CoachBehaviourInfo behaviourInfo) => reserveBehav = behaviourInfo;

    /// <summary>Ends his walk and his turn, unless he is told again to do what he is doing at the end of a play.</summary>
    void StopMoveAndRotate(CoachBehaviour newBehav)
    {
        if (newBehav == curbehaviour && newBehav is CoachBehaviour.TurnEnd or CoachBehaviour.InningEnd)
            return;
        coachMove.SetMoveStop();
        coachRotate.SetStopRotate();
    }

    public void RewindRecord()
    {
        rewindInfo = new RewindInfo(currentBehav, reserveBehav, cObj.RecordObjectTransform());
        foreach (var act in acts)
            act.HitTimeRecord();
    }

    public void OnRewind(float hitTime)
    {
        if (rewindInfo != null)
        {
            (currentBehav, reserveBehav) = (rewindInfo.hitTimeBehav, rewindInfo.hitTimeReserv);
            cObj.SetRecordedTransform(rewindInfo.recordTransform);
        }
        foreach (var act in acts)
            act.OnRewind(hitTime);
    }

    public Vector3 GetFootPos() => cObj.GetFootStepPos;

    public Vector3 GetPosition() => cObj.GetPosition;

    void SetPosition(Vector3 pos) => cObj.SetPosition(pos);

    public void SetWaitPosition() => SetPosition(Utility.GetDefaultPosition(coachPosition, false));

    public void SetActive(bool flag) => go.SetActive(flag);

    public void RefreshShadow() => cObj.RefreshShadow(coachPosition);

    public void Pause() => coachAnim.Pause();

    public void UnPause() => coachAnim.UnPause();
}
