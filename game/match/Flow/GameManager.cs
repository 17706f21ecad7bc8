/*
 * Holds the parts of one match and drives them through its life: the constructor builds them,
 * Initialize fills them with the match's data, the update methods step them and Destroy takes them
 * down. The parts get this manager and reach each other through it. What kind of match it is
 * follows from the current play module, and who attacks from the half-inning in gameInfo, so
 * neither is stored here. States are stepped in FixedUpdate, while Update serves the ball, the
 * panels, the picture, the sound and the skipping by touch.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>Builds, owns and steps all parts of one match.</summary>
public sealed partial class GameManager
{
    readonly GameState gameState;
    readonly RescCaching rescCaching = new();
    /// <summary>
    /// Initialize sets it and Destroy reads it, so scene parts are taken down only where their
    /// set-up was at least begun.
    /// </summary>
    bool hasScene;

    /// <summary>
    /// Every part is there from the start, also in a match that is simulated without a scene. Its sound, cut-scenes
    /// and panels then have nothing loaded, and do nothing.
    /// </summary>
    public GameManager()
    {
        // Registered before the parts are built and withdrawn in Destroy only after they are gone,
        // so the manager can be found through IUtility all that time.
        IUtility.SetGameManager(this);
        gameState = new(this);
        (awayTeam, homeTeam) = (new(this), new(this));
        gameAct = new(this);
        gameModule = new(this);
        playerMgr = new(this);
        gameInterface = new(this);
    }

    public GameInfo gameInfo { get; } = new();
    public GameModule gameModule { get; }
    public GameInterface gameInterface { get; }
    public GameAct gameAct { get; }
    public GameRecorder gameRecorder { get; } = new();
    public GameSituation gameSituation { get; } = new();

    /// <summary>The plays of a networked match since the last turn's end.</summary>
    public GameSituation sendSituation { get; } = new();
    public GameJumper gameJumper { get; } = new();
    public PlayerManager playerMgr { get; }
    public Team awayTeam { get; }
    public Team homeTeam { get; }
    public GameModuleUI gameModuleUI { get; } = new();
    public GameSound gameSound { get; } = new();
    public GameForceSystem gameForce { get; } = new();
    public StadiumManager stadiumMgr { get; } = new();
    public GameDirection gameDirection { get; } = new();
    public BallManager ballMgr => PlayEngine.BALL_MANAGER;
    public GameCamera gameCamera => GameCamera.Inst;

    /// <summary>Null in a real-time match.</summary>
    public GameKeeper? gameKeeper { get; private set; }

    /// <summary>Null but in the home-run derby.</summary>
    public HomerunDerbyBallManager? homerunDerbyBallMgr { get; private set; }

    /// <summary>Runs from the start of the pitcher's motion to the hit.</summary>
    public CustomTimer FromPitcherThrowTimer { get; } = new();

    /// <summary>
    /// Nothing has to be swapped between half-innings: changing gameInfo.inningType turns both
    /// teams' roles at once. In the top the away team attacks; with any other value, Max included,
    /// the home team does. The two conditions must stay mirrored, or one team would hold both
    /// roles.
    /// </summary>
    public Team attackTeam => gameInfo.inningType == InningType.Top ? awayTeam : homeTeam;
    public Team defenseTeam => gameInfo.inningType == InningType.Top ? homeTeam : awayTeam;
    /// <summary>
    /// Only the home team is asked. If it isn't the user's, the away team counts as his, even where
    /// neither is marked.
    /// </summary>
    public Team myTeam => homeTeam.isMyTeam ? homeTeam : awayTeam;
    public Team opTeam => homeTeam.isMyTeam ? awayTeam : homeTeam;

    /// <summary>
    /// Max until the first module is in place. Till then isLocalGame is true, and the flags that
    /// name a module are false.
    /// </summary>
    public PlayModuleType curModuleType => gameModule.moduleType;
    public bool isNetworkGame => curModuleType is PlayModuleType.NetPlay or PlayModuleType.NetView;
    /// <summary>
    /// Local means only that the module is neither NetPlay nor NetView. NetSimulation therefore
    /// counts as local: it can be paused, and the automatic options apply to it.
    /// </summary>
    public bool isLocalGame => !isNetworkGame;
    public bool isSimulationGame => curModuleType is PlayModuleType.SingleSimulation or PlayModuleType.NetSimulation;
    public bool isNetSimulGame => curModuleType == PlayModuleType.NetSimulation;
    public bool isViewGame => curModuleType is PlayModuleType.SingleView or PlayModuleType.NetView;
    /// <summary>
    /// The derby is neither manual, view nor simulation; it has to be asked for by isHomerunDerby.
    /// </summary>
    public bool isManualGame => curModuleType is PlayModuleType.SinglePlay or PlayModuleType.NetPlay;
    public bool isHomerunDerby => curModuleType == PlayModuleType.HomerunDerby;

    public bool isWithDH => gameInfo.isWithDH;
    public bool isAllStar => gameInfo.isAllStar;
    public bool isCatcherLead => global::Option.Match.isCatcherLead;
    public bool isAutoContact => global::Option.Match.unitContact == global::Option.Match.Contact.Auto;
    /// <summary>
    /// The user's option counts in local matches only. In NetPlay and NetView this is false
    /// whatever he has chosen, and the same holds for isAutoRun.
    /// </summary>
    public bool isAutoThrow => isLocalGame && global::Option.Match.isAutoThrow;
    public bool isAutoRun => isLocalGame && global::Option.Match.isAutoRun;

    /// <summary>A networked match never stands still.</summary>
    public bool pause => isLocalGame && gameInfo.pause;

    /// <summary>
    /// Both teams' data must be in dataMgr before the call. The module isn't chosen here, so
    /// curModuleType stays as it was until ChangeModule. The result is true on each path that
    /// returns.
    /// </summary>
    public bool Initialize(DataManager dataMgr, bool simulator)
    {
        PlayEngine.Initialize();
        // The first pitch is aimed at the zone's centre, so the zone comes first.
        MatchUtility.CalcStrikeZone();
        gameInfo.Reset(dataMgr.setInfo);
        awayTeam.Initialize(dataMgr.awayTeam!);
        homeTeam.Initialize(dataMgr.homeTeam!);
        gameAct.Reset();
        // Set before the scene is loaded, so that Destroy also clears a scene whose loading broke
        // off with an exception.
        hasScene = !simulator;
        if (hasScene)
            InitializeScene(dataMgr);
        playerMgr.Initialize(simulator);
        gameRecorder.Initialize();
        gameJumper.Initialize();
        // In sync mode gameKeeper stays null, which is why Destroy asks for it with a null check.
        if (!dataMgr.isSyncMode)
            gameKeeper = new(this);
        ConnectPlayEngine(dataMgr.setInfo.stadiumTID);
        return true;
    }

    void InitializeScene(DataManager dataMgr)
    {
        gameSound.Initialize();
        gameCamera.Initialize();
        rescCaching.Initialize(dataMgr);
        gameDirection.Initialize();
    }

    /// <summary>
    /// Gives the play engine its ways back into the match: actions, sounds, the sender and the
    /// ball's reports. PlayEngine.Initialize must have run before, and the stadium's ID must be
    /// known, as the side of the home dugout is derived from it.
    /// </summary>
    void ConnectPlayEngine(int stadiumTID)
    {
        var ports = PlayEngine.CALLBACK_MANAGER;
        ports.SetAction(new GameAction(this));
        ports.SetSoundPlayAction(new SoundPlay_FromMechanism(this));
        // The protocol is read once, at this moment. Replacing Instance.matchProtocol later
        // doesn't repeat this call.
        ports.SetSender(Instance.matchProtocol);
        PlayEngine.BALL_MANAGER.SetReportCallBack(ActState.OnBallReport);
        PlayEngine.INFO_CONTAINER.SetStadiumTID(stadiumTID);
        PlayEngine.INFO_CONTAINER.SetHomeDugOut1B(MatchUtility.IsHomeDugOut1B(stadiumTID));
    }

    /// <summary>Also takes down a match whose set-up failed halfway.</summary>
    public void Destroy()
    {
        awayTeam.Destroy();
        homeTeam.Destroy();
        playerMgr.Destroy();
        gameKeeper?.Clear();
        gameSituation.Destroy();
        sendSituation.Destroy();
        gameRecorder.Destroy();
        if (hasScene)
            DestroyScene();
        // The parts go first, while the manager is still registered and the play engine still
        // exists; ballMgr, for one, belongs to the engine.
        IUtility.SetGameManager(null);
        PlayEngine.Destroy();
    }

    void DestroyScene()
    {
        rescCaching.Destroy();
        stadiumMgr.Destory();
        gameCamera.Destroy();
        gameSound.Destroy();
    }

    /// <summary>
    /// A pause holds back the jumper too: its skip delay stands still, and a touch during the pause
    /// skips nothing.
    /// </summary>
    public void Update()
    {
        if (pause)
            return;
        ballMgr.Update();
        // Steps only the module UI. Pending states wait for FixedUpdate.
        gameState.Update();
        gameDirection.Update();
        gameCamera.Update();
        gameSound.Update();
        // A skip found here requests its state without force, so the new state is entered in a
        // later fixed step and not in this frame.
        gameJumper.Update();
    }

    /// <summary>
    /// Not held back by a pause, unlike the other two steps.
    /// </summary>
    public void LateUpdate()
    {
        awayTeam.LateUpdate();
        homeTeam.LateUpdate();
    }

    /// <summary>
    /// The order matters: the ball moves first, then the players, and then the state machine, so
    /// the module judges the positions of this same step.
    /// </summary>
    public void FixedUpdate()
    {
        if (pause)
            return;
        // The runners are rewound to this time, so it must not depend on the frame rate.
        if (FromPitcherThrowTimer.Active)
            FromPitcherThrowTimer.AddDeltaTime();
        ballMgr.FixedUpdate(Clock.fixedDelta);
        playerMgr.Update();
        // Updates the module and then enters a pending state. The camera and the events below
        // therefore already meet the new state.
        gameState.FixedUpdate();
        gameCamera.FixedUpdate();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.FixedUpdate);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.FixedUpdate);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.FixedUpdate);
        PlayEvents.Raise(COACH_EVENT_TYPE.FixedUpdate);
        // Asked after the state step, which may just have switched the module. The derby's ball
        // manager is supplied from outside and may still be null.
        if (isHomerunDerby)
            homerunDerbyBallMgr?.FixedUpdate();
    }

    public void SetHomerunDerbyBallManager(HomerunDerbyBallManager? manager) => homerunDerbyBallMgr = manager;

    // Nothing in the game uses these.
    public bool isTieBreaking => gameInfo.isTieBreaking;
    public bool isAutoTracking => global::Option.Match.isAutoTracking;
}
