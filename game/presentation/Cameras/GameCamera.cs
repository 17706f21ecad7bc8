using Tarq.Mechanism;

namespace Match;

/// <summary>Drives the one camera of a match: applies named set-ups and follows the play. The game manager steps it.</summary>
public sealed partial class GameCamera : Singleton<GameCamera>
{
    public const float defaultTargetY = ACamera.defaultTargetY;

    /// <summary>The field of view, in degrees, to which the camera opens for a throw to the infield.</summary>
    const float throwToInfieldView = 13;

    readonly Dictionary<CameraActionType, ACamera> dicCamera = [];
    GameObject? goCamera;
    public GameObject? goTarget;
    public CameraActionType actionType;

    /// <summary>The name of the present set-up.</summary>
    public string cameraType = "";
    public CameraSetter? cameraSetter;
    DepthOfFieldSetter? _dofSetter;

    // The movers on the camera's object, each from its first use on.
    SmoothLookAt? _camLookAt;
    SmoothMove? _camMove;
    SmoothPositionLook? _camPosLook;
    SmoothFov? _camSmoothFov;
    SmoothNear? _camSmoothNear;
    SmoothRotate? _camRotate;

    /// <summary>A locked camera stays as it is.</summary>
    public bool isLock;
    float shakeCycleTime = 0.15f;
    float shakeTime;

    /// <summary>Degrees a second by which the field of view changes in a shake.</summary>
    float shake_intensity = 20;
    float originFov;
    bool isShaked;

    /// <summary>Seconds since the present set-up was applied.</summary>
    public float curCamTime;

    /// <summary>After an error the camera drifts over to its target.</summary>
    bool isAfterError;
    Vector3 targetAfterError;

    /// <summary>As the last step left it, so also over several changes of the set-up.</summary>
    CameraShot stepShot;

    GameCamera() { }

    public GameManager? gameMgr => Instance.gameMgr;
    public static bool isMatchPaused => Inst.gameMgr?.gameInfo.pause == true;
    public Camera? camera => goCamera?.GetComponent<Camera>();
    public Vector3 TargetPos => goTarget?.transform.position ?? Vector3.Zero;
    public bool isActiveName => cameraSetter?.isActiveName ?? false;
    public bool isActiveCatcherArm => cameraSetter?.isActiveCatcherArm ?? false;

    SmoothLookAt? camLookAt => _camLookAt ??= goCamera?.GetOrAdd<SmoothLookAt>();
    public SmoothMove? camMove => _camMove ??= goCamera?.GetOrAdd<SmoothMove>();
    public SmoothPositionLook? camPosLook => _camPosLook ??= goCamera?.GetOrAdd<SmoothPositionLook>();
    public SmoothFov? camSmoothFov => _camSmoothFov ??= goCamera?.GetOrAdd<SmoothFov>();
    public SmoothNear? camSmoothNear => _camSmoothNear ??= goCamera?.GetOrAdd<SmoothNear>();
    SmoothRotate? camRotate => _camRotate ??= goCamera?.GetOrAdd<SmoothRotate>();

    /// <summary>It is added after the movers, and so steps after them.</summary>
    public BallFraming? camFraming => goCamera?.GetOrAdd<BallFraming>();

    public void Initialize()
    {
        Destroy();
        goCamera = World.Find("BatterCamera");
        if (goCamera == null || camera == null)
        {
            Engine.Log.Error(goCamera == null ? "[CAMERA] object find failed!" : "[CAMERA] camera find failed!");
            return;
        }
        isLock = false;
        cameraSetter = new();
        cameraSetter.Initialize(goCamera);
        _dofSetter = DepthOfFieldSetter.Setup(camera, goCamera);
        curCamTime = 0;
        LoadCameraNumbers();
        AddACamera(CameraActionType.TraceTarget, new TraceTargetCamera());
        AddACamera(CameraActionType.TraceHit, new TraceHitCamera());
        AddACamera(CameraActionType.TraceHomerun, new HomerunCamera());
        AddACamera(CameraActionType.BatterLink, new BatterLinkCamera());
        AddACamera(CameraActionType.WildPitch, new WildPitchCamera());
        AddACamera(CameraActionType.StealDefense, new StealDefenseCamera());
        AddACamera(CameraActionType.NotOut, new NotOutCamera());
    }

    public void Destroy()
    {
        goCamera = goTarget = null;
        cameraType = "";
        actionType = CameraActionType.None;
        cameraSetter?.Destroy();
        cameraSetter = null;
        _dofSetter = null;
        (_camLookAt, _camMove, _camPosLook) = (null, null, null);
        (_camSmoothFov, _camSmoothNear, _camRotate) = (null, null, null);
        dicCamera.Clear();
        (shakeTime, isShaked, isAfterError) = (0, false, false);
    }

    void AddACamera(CameraActionType type, ACamera behaviour, bool force = false)
    {
        if (dicCamera.TryAdd(type, behaviour))
            return;
        Engine.Log.Error($"already exist camera : {type}");
        if (force)
            dicCamera[type] = behaviour;
    }

    ACamera? CurACamera()
    {
        if (actionType is CameraActionType.None or CameraActionType.Max)
            return null;
        if (!dicCamera.TryGetValue(actionType, out var behaviour))
            Engine.Log.Error($"<color=green>not exist camera : {actionType}</color>");
        return behaviour;
    }

    /// <summary>Cuts to a set-up. The present one is never restarted.</summary>
    public void ActiveCamera(string type, bool mirror = false, GameObject? target = null)
    {
        if (isLock || type == cameraType || camera is not { } lens || cameraSetter == null)
            return;
        camMove!.Stop();
        camRotate!.Stop();
        camPosLook!.Stop();
        camSmoothFov!.Stop();
        camSmoothNear!.Stop();
        camFraming!.enabled = false;
        FPSDisplay.cameraType = type;
        curCamTime = 0;
        cameraType = type;
        actionType = cameraSetter.ApplyCamera(lens, type, mirror);
        // A shake that goes on over the cut must not bring the old lens back.
        if (isShaking && cameraSetter.curCameraData != null)
            originFov = lens.fieldOfView;
        SetTarget(target);
        if (CurACamera() is { } behaviour)
            behaviour.Setup(target);
        else
            SetSmoothLookAt(null);
        lens.GetComponent<FixedMotion>()?.Restart();
        if (CameraShot.Of(lens).IsCutFrom(stepShot))
            FixedMotion.Cut();
        PlayEngine.EVENT_MANAGER?.OnEvent_Defense(DEFENSE_EVENT_TYPE.Catcher_Camera_Parts_Set, isActiveCatcherArm ? 1 : 0);
    }

    public void SetTarget(GameObject? target)
    {
        if (isLock)
            return;
        goTarget = target;
        isAfterError = false;
        _dofSetter?.Apply(cameraSetter?.curCameraData, target);
    }

    public void SetLookAt(Vector3 point) => goCamera?.transform.LookAt(point);

    public void SetLookAt(GameObject? target)
    {
        if (!isLock && target != null)
            SetLookAt(target.transform.position);
    }

    public void SetSmoothLookAt(GameObject? target)
    {
        if (isLock || cameraSetter?.curCameraData is not { } row || camLookAt is not { } follower)
            return;
        follower.camNo = row.no;
        follower.SetTarget(target);
        if (target == null)
            return;
        follower.SetOffset(row.offset);
        follower.SetDamping(row.damping);
    }

    bool isShaking => shakeTime > 0 || isShaked;

    public void Shake()
    {
        if (isLock || camera == null || !Option.Match.isVibrate)
            return;
        if (!isShaking)
            originFov = camera.fieldOfView;
        shakeTime = 2 * shakeCycleTime;
    }

    /// <summary>Opens a long lens in so many seconds.</summary>
    public void SetupThrowToInfieldCam(float t)
    {
        if (!isLock && camera?.fieldOfView < throwToInfieldView)
            camSmoothFov!.Set(-1, throwToInfieldView, 0, t);
    }

    public void SetLock(bool value) => isLock = value;

    public void ActiveGameCamera(bool value) => goCamera?.SetActive(value);

    public void FixedUpdate()
    {
        curCamTime += Clock.fixedDelta;
        if (goCamera == null)
            return;
        if (!isLock)
        {
            UpdateTraceCamera();
            UpdateFOV();
            UpdateShake();
        }
        stepShot = CameraShot.Of(camera!);
    }

    /// <summary>All following is done on the fixed step, or by the movers themselves.</summary>
    public void Update() { }

    void UpdateTraceCamera()
    {
        if (CurACamera() is not { } behaviour)
            return;
        behaviour.UpdateTrace();
        if (!isAfterError)
            return;
        targetAfterError += (TargetPos - targetAfterError) * Clock.fixedDelta;
        SetLookAt(targetAfterError);
    }

    void UpdateFOV() => CurACamera()?.UpdateFOV();

    /// <summary>The field of view swings in a triangle wave, and comes back exactly.</summary>
    void UpdateShake()
    {
        if (!isShaking || camera is not { } lens)
            return;
        isShaked = shakeTime > 0;
        if (!isShaked)
        {
            BallFraming.SetView(lens, originFov);
            return;
        }
        shakeTime -= Clock.fixedDelta;
        float half = shakeCycleTime / 2;
        BallFraming.SetView(lens, originFov + (half - MathF.Abs(shakeTime % shakeCycleTime - half)) * shake_intensity);
    }

    // Nothing in the game uses these.
    public void ReloadCameraData() => cameraSetter?.LoadCameraData();

    public void CheckDefenderCamera(bool overrun)
    {
        if (!cameraType.Contains("TraceCamera") && (overrun || actionType != CameraActionType.BatterLink))
            gameMgr?.gameDirection.PlayDirection(IngameDirectionType.DefenseCamera, E_PLAYER_POSITION.TOTAL, false);
    }

    public void SetAfterError(bool value)
    {
        isAfterError = value;
        if (value)
            targetAfterError = TargetPos;
    }
}
