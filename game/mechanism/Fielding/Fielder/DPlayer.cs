using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

public delegate Vector3 BallOrBallCatcherPosDelegate();

/// <summary>A fielder: his abilities, his state in the play, and the timed acts that move and animate his body.</summary>
public sealed partial class DPlayer : Component
{
    readonly Dictionary<DEFENSE_REWIND_TIMING, Vector3> RecordedPosition = [];
    readonly Dictionary<DEFENSE_REWIND_TIMING, Quaternion> RecordedRotation = [];
    Actor? actor;

    /// <summary>The point that he faces while at rest.</summary>
    public BallOrBallCatcherPosDelegate? ballOrCatcherPos;

    public DEFENSE_STATE_TYPE State { get; set; }
    public bool IsHitCatchState { get; set; }
    public bool IsThrowCatchState { get; set; }

    /// <summary>The motion of his latest catch, of a batted ball or a throw.</summary>
    public int StateParameter { get; set; }
    float CurTime { get; set; }
    public float BallHaveTime { get; set; }
    public float CatchDelayEndTime { get; set; }

    /// <summary>Until then a received throw may flow straight into the next.</summary>
    public float ThrowCatchToThrowMotionEndTime { get; set; }

    /// <summary>When his catch, throw or tag motion is over.</summary>
    public float EndMotionTime { get; set; }
    float PitcherRecoredNormalizedTime { get; set; }

    // What he does once the play is over; -1 for nothing.
    public int goDugoutType { get; private set; } = -1;
    public float goDugoutTime { get; private set; } = -1;
    public float roundingStartTime { get; private set; } = -1;
    public ROUNDING_TYPE RoundingType { get; private set; }
    public int RoundingParameter { get; private set; } = -1;

    public bool OriginalFeetBaseCover { get; set; }
    public bool NoHustleFlag { get; private set; }
    public float BestHustleTime { get; private set; } = float.MaxValue;
    public float BestBackupTime { get; private set; } = float.MaxValue;

    /// <summary>Differs from play to play.</summary>
    public int playKey { get; private set; }
    public bool Fumbled { get; private set; }
    public bool Juggled { get; private set; }

    public ActorObject? model => actor?.model;
    public Animator? animator => actor?.animator;
    public bool isLeftHand => actor is { isLeftHand: true };
    public bool isHomeTeam => actor is { isHomeTeam: true };
    public bool isInfielder => actor is { isInfielder: true };
    public E_PLAYER_POSITION DefenseRole => actor?.playerRole ?? ePP_NONE;

    /// <summary>The pitcher and the catcher are late to start after a hit.</summary>
    public bool OnDelay => DefenseRole is ePP_P or ePP_C;
    public bool IsBallHaveState => State is DEFENSE_STATE_TYPE.HaveBall or DEFENSE_STATE_TYPE.CatcherCatch;
    public Vector3 FootStepPos => model?.footStep_byPelvis == null ? transform.position.Flat() : model.GetFootStepPos_YZero();
    public Vector3 FootStepPosY => model?.GetFootStepPos() ?? transform.position;
    public Vector3 ThrowHandPos => (model?.throwHand?.transform ?? transform).position;
    public Vector3 GlovePos => (model?.glove?.transform ?? transform).position;

    public Actor? GetActor() => actor;

    Vector3 GetFootStepPos() => FootStepPos;

    public Vector3 GetPlayerPosNoY() => transform.position.Flat();

    public Vector3 forwadVector() => transform.forward;

    public void SetPlayer(Actor actor)
    {
        this.actor = actor;
        ReadAbilities(actor.actorAttrib);
    }

    protected override void OnFrame() => CheckStatRefresh();

    /// <param name="fullReset">Also forgets the play so far; otherwise only what he was about to do.</param>
    public void Reset(bool fullReset)
    {
        State = DEFENSE_STATE_TYPE.None;
        StateParameter = 0;
        NoHustleFlag = false;
        BestHustleTime = BestBackupTime = float.MaxValue;
        StopHeadLookAt();
        ActList.Clear();
        if (!fullReset)
            return;

        // Several steps may pass between two frames: a play must not depend on the frame rate.
        CheckStatRefresh();
        actor?.IKStateMachineHash = -1;
        InitMoundChecker();
        MoundCheckException = DefenseRole == ePP_P;
        SetParameterBool("ShouldRotate_OnExit", false);
        Fumbled = Juggled = OriginalFeetBaseCover = false;
        DeactiveCheckOutSide();
        CheckOutSideBeforePos = Vector3.Zero;
        goDugoutTime = -1;
        goDugoutType = -1;
        ForgetRounding();
        CatchDelayEndTime = EndMotionTime = 0;
    }

    public void RenewBestHustle(float t) => BestHustleTime = MathF.Min(BestHustleTime, t);

    public void RenewBestBackup(float t) => BestBackupTime = MathF.Min(BestBackupTime, t);

    public void SetNoHustle(bool flag) => NoHustleFlag = flag;

    public void SetFumbled(bool flag) => Fumbled = flag;

    public void SetJuggled(bool flag) => Juggled = flag;

    public void RenewPlayKey()
    {
        int old = playKey;
        while (playKey == old)
            playKey = Chance.Show.Int(0, int.MaxValue);
    }

    /// <param name="time">Seconds from now.</param>
    public void SetupGoDugoutType(int type, float time) => (goDugoutType, goDugoutTime) = (type, CurTime + time);

    /// <param name="time">Seconds from now.</param>
    public void SetupRoundingStartTime(float time, ROUNDING_TYPE type, int parameter)
    {
        roundingStartTime = CurTime + time;
        SetRoundingType(type, parameter);
    }

    /// <summary>What the motion of a catch has planned holds for that ball alone.</summary>
    public void ForgetRounding()
    {
        roundingStartTime = -1;
        SetRoundingType(ROUNDING_TYPE.None, -1);
    }

    public void SetRoundingType(ROUNDING_TYPE type, int parameter) => (RoundingType, RoundingParameter) = (type, parameter);

    /// <summary>The pitcher's stride has carried him off his body's place, so his feet count.</summary>
    /// <param name="secondsAgo">He is put back to where he was then.</param>
    public void RecordPosition(DEFENSE_REWIND_TIMING timing, float secondsAgo = 0)
    {
        if (model == null)
            return;
        RecordedPosition[timing] =
            DefenseRole == ePP_P ? FootStepPos
            : secondsAgo > 0 ? PlaceAt(CurTime - secondsAgo)
            : transform.position;
        RecordedRotation[timing] = transform.rotation;
    }

    public Vector3 GetRecordPosition(DEFENSE_REWIND_TIMING timing) => RecordedPosition.GetValueOrDefault(timing);

    public Quaternion GetRecordRotation(DEFENSE_REWIND_TIMING timing) => RecordedRotation.GetValueOrDefault(timing, Quaternion.Identity);

    public void RecordThrowNormalizedTime()
    {
        if (animator?.CurrentState().normalizedTime is > 0 and float time)
            PitcherRecoredNormalizedTime = time;
    }

    // Nothing in the game uses this.
    public void SetOriginalFeetBaseCover(bool flag) => OriginalFeetBaseCover = flag;
}
