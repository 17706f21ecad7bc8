using static Match.GameStateType;

namespace Match;

/// <summary>Skips the presentation states at a touch, once their skip delay has passed.</summary>
public sealed class GameJumper
{
    readonly CustomTimer delayTimer = new();
    float delayTime;
    float touchedAt = float.NegativeInfinity;

    static GameManager gameMgr => Instance.match;

    /// <summary>The skip delay of the current state has passed.</summary>
    public bool takesTouches => !delayTimer.Active;

    /// <summary>Whether the user has touched a scene to skip it in the last real seconds. What he presses so soon may still mean that scene.</summary>
    public bool HasSkipped(float seconds) => Clock.realTime < touchedAt + seconds;

    public void Initialize()
    {
        delayTime = 0;
        delayTimer.Active = true;
    }

    public void SetSkipDelayTime()
    {
        delayTime = GetDelayTime();
        if (delayTime > 0)
            delayTimer.Active = true;
    }

    public float GetDelayTime()
    {
        var state = gameMgr.GetGameState();
        bool hasNoDelay = state is AirView or HomeRunDugout;
        return !hasNoDelay && StateTimings.Find(state) is { } row ? IngameDirectionInfoTBL.GetSkipDelayTime(row) : 0;
    }

    public void Update()
    {
        bool isTouched = Input.touches.Any(static touch => touch.phase == TouchPhase.Began);
        if (isTouched && OnSingleSkip(gameMgr.GetGameState(), out _) != Max)
            touchedAt = Clock.realTime;
        if (delayTimer.Active)
        {
            delayTimer.AddDeltaTime();
            if (delayTimer.Time > delayTime)
                delayTimer.Active = false;
        }
        else if (isTouched)
            OnSkip();
    }

    public bool OnSkip()
    {
        var state = gameMgr.GetGameState();
        bool fromGameEndDirection = false;
        var target = gameMgr.curModuleType switch
        {
            PlayModuleType.NetPlay => OnNetworkSkip(state),
            PlayModuleType.SinglePlay => OnSingleSkip(state, out fromGameEndDirection),
            _ => Max,
        };
        if (target != Max)
            gameMgr.SetGameState(target, fromGameEndDirection: fromGameEndDirection);
        return true;
    }

    /// <summary>The state that follows a presentation; Max when there is nothing to skip.</summary>
    public static GameStateType OnSingleSkip(GameStateType currState, out bool fromGameEndDirection)
    {
        fromGameEndDirection = currState is Draw or Champion;
        return currState switch
        {
            MatchInfo or StadiumInfo or CasterInfo or WeatherInfo => DefenseLineupInfo,
            DefenseLineupInfo => PitcherAdmission,
            PitcherAdmission => AttackLineupInfo,
            AttackLineupInfo => ChangeModule,
            BatterAdmission => PlayerCompare,
            PlayerCompare or ChangePlayer => Ready2Hit,
            HomeRun or RunBattedIn or GoodBye_HomeRun => Score,
            ChangeInning => ChangeInningEnd,
            WinningDefense or GoodBye_Hit or GoodBye_BaseRunning => Champion,
            Draw or Champion => GameEnd,
            _ => Max,
        };
    }

    /// <summary>Only the introduction is skipped here; anything else the relay server ends for both clients.</summary>
    static GameStateType OnNetworkSkip(GameStateType currState)
    {
        if (currState is MatchInfo or StadiumInfo or CasterInfo or WeatherInfo)
            return DefenseLineupInfo;
        if (currState is PitcherAdmission or AttackLineupInfo or PlayerCompare or HomeRun or ChangeInning or ChangePlayer)
            Instance.matchProtocol?.OnSend_N_MATCH_SYNC();
        return Max;
    }
}
