using static E_PLAYER_POSITION;
using static Tarq.Mechanism.E_PARAMETER_JUDGE;

namespace Tarq.Mechanism;

/// <summary>An umpire's body and the acts that it plays. Umpires show calls; runners and fielders decide them.</summary>
public sealed class Judge
{
    /// <summary>The share of the remaining angle that a smooth turn covers in each step.</summary>
    const float TurnPerStep = 0.1f;

    readonly List<JudgeAct> ActList = [];
    Vector3 Rotate_target;
    GameObject? HandObj;
    GameObject? OriHelmetObj;
    GameObject? NewHelmet;

    GameObject playerObject { get; set; } = null!;
    GameObject? playerRootDummy { get; set; }
    GameObject? playerFootStep { get; set; }
    GameObject? playerShadow { get; set; }
    public Animator animator { get; private set; } = null!;
    public E_PLAYER_POSITION playerRole { get; private set; }

    /// <summary>His next out or safe call is a close one.</summary>
    public bool isCompete { get; set; }

    /// <summary>He stands inside the diamond.</summary>
    public bool isInside { get; private set; }
    public bool needMove { get; private set; }
    public bool needLerpRotate { get; set; }

    /// <summary>The signal of his next animation act.</summary>
    E_PARAMETER_JUDGE aniParamType { get; set; }

    /// <summary>Where he stood and looked at the pitch, for the rewind to the hit.</summary>
    public Vector3 Rewind_StartPos { get; private set; }
    public Vector3 Rewind_RotatePos { get; private set; }

    public MBaseType ownBase => playerRole == ePP_JUDGE_H ? MBaseType.BaseH : (MBaseType)(playerRole - ePP_JUDGE_H);

    public Vector3 standingPoint =>
        playerRole switch
        {
            ePP_JUDGE_1B => new(23, 0, 22),
            ePP_JUDGE_2B => new(7, 0, 50),
            ePP_JUDGE_3B => new(-23, 0, 22),
            _ => new(0, 0, -2.6f),
        };

    static DHitCatchManager hitCatch => Instance.DEFENSE_MANAGER.HIT_CATCH_MANAGER;

    public bool Initialize(E_PLAYER_POSITION eRole, GameObject go)
    {
        (playerObject, playerRole) = (go, eRole);
        if (go.GetComponent<Animator>() is not { } found)
        {
            Engine.Log.Error($"Player.Initialize() Not found Animator Component! : {go.name} / eRole({eRole})");
            return false;
        }
        animator = found;
        playerRootDummy = go.Find("Root_Dummy");
        playerFootStep = go.Find("Bip001 Pelvis");
        playerShadow = go.Find("ShadowPlane");
        SetOriginalPosition();
        return true;
    }

    public void Reset()
    {
        // A cut-scene or a wait may have hidden him.
        SetActive(true);
        isCompete = needMove = needLerpRotate = false;
        if (playerRole == ePP_JUDGE_H && Instance.GetRunner(ePP_BATTER) is { } batter)
            animator.SetBool(nameof(bLeft), batter.isLeftHand);
        ForcePlayAnimation(playerRole == ePP_JUDGE_H ? "JUDGEMENT.Process.CH_basic" : "JUDGEMENT.Process.JD_basic");
        ClearActs();
        SetOriginalPosition();
    }

    public void SetIsInside(bool flag) => isInside = flag;

    public void SetNeedMove(bool flag) => needMove = flag;

    public void SetAnimParamType(E_PARAMETER_JUDGE type) => aniParamType = type;

    public void SetRewind_StartPos(Vector3 pos) => Rewind_StartPos = pos;

    public void SetRewind_RotatePos(Vector3 pos) => Rewind_RotatePos = pos;

    public void SetOriginalPosition()
    {
        SetPos(standingPoint);
        TurnTowards(-standingPoint, 1);
    }

    public Vector3 GetPos() => playerObject.transform.position;

    public void SetPos(Vector3 pos) => playerObject.transform.position = pos;

    /// <summary>Turns him about the vertical by a share of the angle to a direction.</summary>
    public void TurnTowards(Vector3 direction, float share)
    {
        var body = playerObject.transform;
        if (direction.Flat() != Vector3.Zero)
            body.rotation = Quaternion.Slerp(body.rotation, Vec.LookRotation(direction.Flat()), share);
    }

    public void SetActive(bool active) => playerObject.SetActive(active);

    void ForcePlayAnimation(string state) => animator.Play(state);

    public void Pause() => animator.speed = 0;

    public void UnPause() => animator.speed = 1;

    E_PARAMETER_JUDGE CallSignal(bool isOut) =>
        (isOut, isCompete) switch
        {
            (true, true) => tOut_Dynamic,
            (true, false) => tOut_Normal,
            (false, true) => tSafe_Dynamic,
            (false, false) => tSafe_Normal,
        };

    public void ClearActs() => ActList.Clear();

    /// <summary>Adds an act. Later acts are played after earlier ones in each step, so they win.</summary>
    public void SetActList(
        JUDGEMENT_ACTION_TYPE actionType,
        float startTime,
        float endTime,
        Vector3 startPos,
        Vector3 endPos,
        float angle = 0,
        bool isLerp = false,
        int rand = 0
    )
    {
        switch (actionType)
        {
            case JUDGEMENT_ACTION_TYPE.SetPos:
                ActList.Add(new JudgeSetPosAct(endPos));
                break;
            case JUDGEMENT_ACTION_TYPE.Move:
                ActList.Add(new JudgeMoveAct(startTime, endTime, startPos, endPos));
                break;
            case JUDGEMENT_ACTION_TYPE.Rotate:
                ActList.Add(new JudgeRotateAct(startTime, startPos, endPos, isLerp));
                Rotate_target = endPos;
                break;
            case JUDGEMENT_ACTION_TYPE.Animation:
                ActList.Add(new JudgeAnimationAct(startTime, aniParamType, angle, rand));
                break;
        }
    }

    public void Update(float curTime)
    {
        foreach (var act in ActList)
            act.Update(this, curTime);
        ActList.RemoveAll(static act => act.End);

        if (JudgeManager.isFlyInTheAir)
            TurnTowards(hitCatch.CatchPos - Rewind_StartPos, Clock.delta);
        if (needLerpRotate)
            TurnTowards(Rotate_target - GetPos(), TurnPerStep);
    }

    /// <summary>The signed angle in degrees from where he faces to a point.</summary>
    public float Calc_Angle(Vector3 target) => CalculateUtility.GetAngleXZ(playerObject.transform.forward, (target - GetPos()).Flat());

    /// <summary>The loose pitch is picked up on the first-base side.</summary>
    public bool bCalc_WildPitch_Dir() => Instance.DEFENSE_MANAGER.LOSE_BALL_CATCH_MANAGER.CatchPos.X > 0;

    public void SetStateMachineObject(GameObject hand, GameObject wornHelmet, GameObject helmetInHand) =>
        (HandObj, OriHelmetObj, NewHelmet) = (hand, wornHelmet, helmetInHand);

    /// <summary>Keeps the mask that he has pulled off in his hand.</summary>
    public void Update_StateMachineOjbect()
    {
        if (HandObj == null || NewHelmet is not { isDestroyed: false })
            return;
        NewHelmet.transform.rotation = HandObj.transform.rotation;
        NewHelmet.transform.position = HandObj.transform.position;
    }

    public void ShowWornHelmet() => OriHelmetObj?.SetActive(true);

    // Nothing in the game uses these.
    public void SetOut(bool bOut) => animator.SetTrigger(CallSignal(bOut).ToString());

    public IReadOnlyList<JudgeAct> GetActList() => ActList;

    public float Calc_Turn_To_Ball_Angle() => Calc_Angle(hitCatch.CatchPos);
}
