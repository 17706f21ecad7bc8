using Tarq.Mechanism;

namespace Match;

/// <summary>Builds, owns and steps all parts of one match.</summary>
public sealed partial class GameManager
{
    public GameManager() => IUtility.SetGameManager(this);

    public GameInfo gameInfo { get; private set; } = null!;
    GameState gameState { get; set; } = null!;
    public GameModule gameModule { get; private set; } = null!;
    public GameInterface gameInterface { get; private set; } = null!;
    public GameAct gameAct { get; private set; } = null!;
    public GameRecorder gameRecorder { get; private set; } = null!;
    public GameSituation gameSituation { get; private set; } = null!;

    /// <summary>The plays of a networked match since the last turn's end.</summary>
    public GameSituation sendSituation { get; private set; } = null!;

    /// <summary>Null in a real-time match.</summary>
    public GameKeeper? gameKeeper { get; private set; }
    public GameJumper gameJumper { get; private set; } = null!;
    GameMission gameMission { get; set; } = null!;
    public PlayerManager playerMgr { get; private set; } = null!;
    public HomerunDerbyBallManager? homerunDerbyBallMgr { get; private set; }
    public Team awayTeam { get; private set; } = null!;
    public Team homeTeam { get; private set; } = null!;

    // A match that is simulated without a scene has none of these.
    public GameModuleUI gameModuleUI { get; private set; } = null!;
    public GameSound gameSound { get; private set; } = null!;
    public GameForceSystem gameForce { get; private set; } = null!;
    RescCaching rescCaching { get; set; } = null!;
    public BallManager ballMgr { get; private set; } = null!;
    public StadiumManager stadiumMgr { get; private set; } = null!;
    public GameDirection gameDirection { get; private set; } = null!;

    /// <summary>Runs from the start of the pitcher's motion to the hit.</summary>
    public CustomTimer FromPitcherThrowTimer { get; } = new();

    public Team attackTeam => gameInfo.inningType == InningType.Top ? awayTeam : homeTeam;
    public Team defenseTeam => gameInfo.inningType == InningType.Top ? homeTeam : awayTeam;
    public Team myTeam => homeTeam.isMyTeam ? homeTeam : awayTeam;
    public Team opTeam => homeTeam.isMyTeam ? awayTeam : homeTeam;
    public GameCamera gameCamera => GameCamera.Inst;

    public PlayModuleType curModuleType => gameModule?.moduleType ?? PlayModuleType.Max;
    public bool isNetworkGame => curModuleType is PlayModuleType.NetPlay or PlayModuleType.NetView;
    public bool isLocalGame => !isNetworkGame;
    public bool isSimulationGame => curModuleType is PlayModuleType.SingleSimulation or PlayModuleType.NetSimulation;
    public bool isNetSimulGame => curModuleType == PlayModuleType.NetSimulation;
    public bool isViewGame => curModuleType is PlayModuleType.SingleView or PlayModuleType.NetView;
    public bool isManualGame => curModuleType is PlayModuleType.SinglePlay or PlayModuleType.NetPlay;
    public bool isHomerunDerby => curModuleType == PlayModuleType.HomerunDerby;

    public bool isWithDH => gameInfo.isWithDH;
    public bool isAllStar => gameInfo.isAllStar;
    public bool isTieBreaking => gameInfo.isTieBreaking;
    public bool isCatcherLead => global::Option.Match.isCatcherLead;
    public bool isAutoTracking => global::Option.Match.isAutoTracking;
    public bool isAutoContact => global::Option.Match.unitContact == global::Option.Match.Contact.Auto;
    public bool isAutoThrow => isLocalGame && global::Option.Match.isAutoThrow;
    public bool isAutoRun => isLocalGame && global::Option.Match.isAutoRun;

    /// <summary>A networked match never stands still.</summary>
    public bool pause => isLocalGame && gameInfo.pause;

    public bool Initialize(DataManager dataMgr, bool simulator)
    {
        PlayEngine.Initialize();
        // The first pitch is aimed at the zone's centre, so the zone comes first.
        MatchUtility.CalcStrikeZone();
        gameInfo = new();
        gameInfo.Reset(dataMgr.setInfo);
        gameState = new(this);
        (awayTeam, homeTeam) = (new(this), new(this));
        awayTeam.Initialize(dataMgr.awayTeam!);
        homeTeam.Initialize(dataMgr.homeTeam!);
        gameAct = new(this);
        gameModule = new(this);
        if (!simulator)
            InitializeScene(dataMgr);
        playerMgr = new(this);
        playerMgr.Initialize(simulator);
        gameRecorder = new(this);
        gameRecorder.Initialize();
        gameInterface = new(this);
        (gameSituation, sendSituation) = (new(), new());
        gameJumper = new();
        gameJumper.Initialize();
        gameMission = dataMgr.gameMission;
        if (!simulator)
            stadiumMgr = new();
        if (!dataMgr.isSyncMode)
            gameKeeper = new(this);
        ConnectPlayEngine(dataMgr.setInfo.stadiumTID);
        return true;
    }

    void InitializeScene(DataManager dataMgr)
    {
        gameModuleUI = new();
        gameForce = new();
        gameSound = new();
        gameSound.Initialize();
        gameCamera.Initialize();
        rescCaching = new();
        rescCaching.Initialize(dataMgr);
        ballMgr = PlayEngine.BALL_MANAGER;
        gameDirection = new();
        gameDirection.Initialize();
    }

    void ConnectPlayEngine(int stadiumTID)
    {
        var ports = PlayEngine.CALLBACK_MANAGER;
        ports.SetAction(new GameAction(this));
        ports.SetSoundPlayAction(new SoundPlay_FromMechanism(this));
        ports.SetSender(Instance.matchProtocol);
        PlayEngine.BALL_MANAGER.SetReportCallBack(ActState.OnBallReport);
        PlayEngine.INFO_CONTAINER.SetStadiumTID(stadiumTID);
        PlayEngine.INFO_CONTAINER.SetHomeDugOut1B(MatchUtility.IsHomeDugOut1B(stadiumTID));
    }

    /// <summary>Also takes down a match whose set-up failed halfway.</summary>
    public void Destroy()
    {
        awayTeam?.Destroy();
        homeTeam?.Destroy();
        rescCaching?.Destroy();
        stadiumMgr?.Destory();
        playerMgr?.Destroy();
        gameKeeper?.Clear();
        gameSituation?.Destroy();
        sendSituation?.Destroy();
        gameRecorder?.Destroy();
        if (gameSound != null)
        {
            gameCamera.Destroy();
            gameSound.Destroy();
        }
        (awayTeam, homeTeam, gameDirection, stadiumMgr, playerMgr, ballMgr, rescCaching) = (
            null!,
            null!,
            null!,
            null!,
            null!,
            null!,
            null!
        );
        (gameMission, gameJumper, gameForce, gameKeeper, gameSituation, sendSituation) = (null!, null!, null!, null, null!, null!);
        (gameRecorder, gameSound, gameAct, gameInterface, homerunDerbyBallMgr) = (null!, null!, null!, null!, null);
        (gameModuleUI, gameModule, gameState, gameInfo) = (null!, null!, null!, null!);
        IUtility.SetGameManager(null);
        PlayEngine.Destroy();
    }

    public void Update()
    {
        if (pause)
            return;
        ballMgr.Update();
        gameState.Update();
        gameDirection.Update();
        gameCamera.Update();
        gameSound.Update();
        gameJumper.Update();
    }

    public void LateUpdate()
    {
        awayTeam.LateUpdate();
        homeTeam.LateUpdate();
    }

    public void FixedUpdate()
    {
        if (pause)
            return;
        // The runners are rewound to this time, so it must not depend on the frame rate.
        if (FromPitcherThrowTimer.Active)
            FromPitcherThrowTimer.AddDeltaTime();
        ballMgr.FixedUpdate(Clock.fixedDelta);
        playerMgr.Update();
        gameState.FixedUpdate();
        gameCamera.FixedUpdate();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.FixedUpdate);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.FixedUpdate);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.FixedUpdate);
        PlayEvents.Raise(COACH_EVENT_TYPE.FixedUpdate);
        if (isHomerunDerby)
            homerunDerbyBallMgr?.FixedUpdate();
    }

    public void SetHomerunDerbyBallManager(HomerunDerbyBallManager? manager) => homerunDerbyBallMgr = manager;
}
