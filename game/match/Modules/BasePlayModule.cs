using Tarq.Mechanism;

namespace Match;

/// <summary>
/// The base of all play modules. Each state has an enter, an update and an exit handler, and a module overrides those in which it differs.
/// Most states end when their play time has passed; a handler that stops the timer holds its state until something else requests the next.
/// </summary>
public partial class BasePlayModule : Module
{
    public const float tripleSpeed = 3;

    readonly Dictionary<GameStateType, Handlers> handlers;

    /// <summary>How long the current state has lasted, in game seconds.</summary>
    protected readonly CustomTimer timer = new();

    /// <summary>A celebration in the dugout is due after the score is shown.</summary>
    protected bool hrDugoutDirection;

    /// <summary>The cut-in for a run batted in is playing.</summary>
    protected bool rbiDirection;

    /// <summary>The steal camera may still give way to the view of the defense.</summary>
    protected bool enableStealCam;

    public BasePlayModule() => handlers = ListHandlers();

    protected GameInfo gameInfo => gameMgr.gameInfo;
    protected GameAct gameAct => gameMgr.gameAct;
    protected GameSound gameSound => gameMgr.gameSound;
    protected GameCamera gameCamera => gameMgr.gameCamera;
    protected GameDirection gameDirection => gameMgr.gameDirection;
    protected GameInterface gameInterface => gameMgr.gameInterface;
    protected Team defenseTeam => gameMgr.defenseTeam;
    protected Team attackTeam => gameMgr.attackTeam;
    protected Player pitcher => defenseTeam.pitcher!;
    protected Player batter => attackTeam.curBatter!;
    protected BallManager ballMgr => gameMgr.ballMgr;
    protected PlayerManager playerMgr => gameMgr.playerMgr;
    protected StadiumManager stadiumMgr => gameMgr.stadiumMgr;
    protected static GameResult gameResult => Instance.dataMgr!.gameResult;

    protected bool isHomeBatting => gameInfo.inningType == InningType.Bottom;
    protected bool isAttackDecidedHere => attackTeam.isDecidedHere;
    protected static int runnersOnBase => AIFunc.GetRunnerCount(RunnerCountType.normal);
    protected static int runsOfPlay => AIFunc.GetRunnerCount(RunnerCountType.score);

    public override PlayModuleType GetModuleType() => PlayModuleType.None;

    public override bool Initialize(GameManager gm)
    {
        base.Initialize(gm);
        gameCamera.ActiveGameCamera(true);
        return true;
    }

    /// <summary>Keeps the game manager: a handler may still be running when its module is replaced.</summary>
    public override void Destroy() { }

    public static void SetTimeScale(float timeScale) => Clock.timeScale = timeScale;

    public override void OnEnter(GameStateType type)
    {
        SetTimeScale(ChooseTimeScale(type));
        timer.Active = true;
        if (!KeepsDirection(type))
            gameDirection.Clear();
        gameMgr.gameJumper.SetSkipDelayTime();
        handlers.GetValueOrDefault(type)?.Enter();
    }

    public override void OnUpdate(GameStateType type)
    {
        if (!timer.Active)
            return;
        timer.AddDeltaTime();
        handlers.GetValueOrDefault(type)?.Update();
    }

    public override void OnExit(GameStateType type)
    {
        handlers.GetValueOrDefault(type)?.Exit();
        if (type == GameStateType.TurnEnd)
            hrDugoutDirection = rbiDirection = false;
    }

    float ChooseTimeScale(GameStateType type)
    {
        // A live match has the pace of both users.
        if (Option.Match.isSpeed3X && !gameMgr.isNetworkGame)
            return tripleSpeed;
        return GetModuleType() switch
        {
            PlayModuleType.SingleSimulation => GameSpeedTBL.GetData(GameSpeedType.SimulationPlay_Speed),
            PlayModuleType.NetSimulation => GameSpeedTBL.GetData(GameSpeedType.Net_SimulationPlay_Speed),
            _ => CalcTimeScale(type),
        };
    }

    static bool KeepsDirection(GameStateType type) =>
        type
            is GameStateType.StadiumInfo
                or GameStateType.CasterInfo
                or GameStateType.WeatherInfo
                or GameStateType.Control
                or GameStateType.Score;

    /// <summary>In game seconds.</summary>
    public virtual float GetPlayTime(GameStateType type) =>
        type switch
        {
            GameStateType.Wait => 10,
            GameStateType.ThrowWait => 2,
            GameStateType.Hit => 0.7f,
            GameStateType.ThrowEnd => GetThrowEndTime(),
            GameStateType.Hold or GameStateType.AppPause or GameStateType.GameWait or GameStateType.Reconnect => 3,
            GameStateType.Control => IngameCommonTBL.GetData(IngameCommonData.PlayTimeOver),
            // After a foul the pitcher has a longer way back.
            GameStateType.TurnEnd => gameInfo.turnResult == TurnResult.Foul ? 1.4f : 1,
            _ => StateTimings.Find(type) is { } row ? IngameDirectionInfoTBL.GetPlayTime(row) : 0,
        };

    float GetThrowEndTime()
    {
        const float shortest = 0.1f;
        float time = IngameDirectionInfoTBL.GetPlayTime(
            gameInfo.hitResult switch
            {
                HitResult.StrikeOut when gameInfo.outCount < 3 => IngameDirectionInfo.DirectionThrowEnd_StrikeOut,
                HitResult.StrikeOut => IngameDirectionInfo.DirectionThrowEnd_StrikeOut_InningChange,
                HitResult.Balls when gameInfo.isIBB => IngameDirectionInfo.DirectionThrowEnd_IntentionalBB,
                HitResult.Balls => IngameDirectionInfo.DirectionThrowEnd_BaseOnBall,
                HitResult.HitByPitch => IngameDirectionInfo.DirectionThrowEnd_HitByPitch,
                _ => IngameDirectionInfo.DirectionThrowEnd_Common,
            }
        );
        // When a run is forced in, the score takes over part of the walk.
        bool forcesRun = gameInfo.hitResult is HitResult.Balls or HitResult.HitByPitch && runnersOnBase >= 3;
        return forcesRun
            ? MathF.Max(shortest, time - IngameDirectionInfoTBL.GetPlayTime(IngameDirectionInfo.DirectionScoreTime) - 1)
            : time;
    }

    protected bool IsTimeOver(GameStateType state) => GetPlayTime(state) < timer.Time;

    /// <summary>The change happens at the end of this fixed step.</summary>
    protected void Next(GameStateType state) => gameMgr.SetGameState(state);

    /// <summary>The change happens inside this call.</summary>
    protected void NextNow(GameStateType state) => gameMgr.SetGameState(state, force: true);

    protected void StopAndNext(GameStateType state)
    {
        timer.Active = false;
        Next(state);
    }

    protected void NextWhenOver(GameStateType state, GameStateType next)
    {
        if (IsTimeOver(state))
            Next(next);
    }

    protected void StopAndNextWhenOver(GameStateType state, GameStateType next)
    {
        if (IsTimeOver(state))
            StopAndNext(next);
    }

    /// <summary>The length of the cut scene; 0 when none plays.</summary>
    protected float PlayDirection(IngameDirectionType type, E_PLAYER_POSITION role = E_PLAYER_POSITION.TOTAL) =>
        gameDirection.PlayDirection(type, role, false);

    protected static void PlayBGM(BGMSoundType music) => AppSound.PlayBGMSound(music, true, 0, 0);

    protected static void StopBGM(BGMSoundType music) => AppSound.StopBGMSound(music, 0);

    protected void CreateFielders()
    {
        playerMgr.CreatePitcher();
        playerMgr.CreateDefender();
    }

    protected static void HideEveryone() => PlayEngine.SetAllActorActive(active: false, runnerExeption: false);

    protected void ActivePitcherCamera() => gameCamera.ActivePitcherCamera(pitcher.isLeftHand);

    /// <summary>The view of the user's side before a pitch.</summary>
    protected virtual void ActiveAtBatCamera()
    {
        if (attackTeam.isMyTeam)
            gameCamera.ActiveBatterCamera(batter.isLeftHand);
        else
            ActivePitcherCamera();
    }
}
