using Engine;
using Match;
using Tarq.Mechanism;
using Flag = Tarq.Mechanism.Option.Flag;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Matches;

/// <summary>
/// The match scene with real bodies and animators and without servers. It plays a whole match, or single pitches from a given situation,
/// always under a <see cref="MatchWatcher"/>. It uses only what the game offers to anyone: commands, forced outcomes and option flags.
/// </summary>
public class MatchStage : IDisposable
{
    public const int averageStat = 70;

    const int teams = 30,
        starters = 5,
        middleDifficulty = 3,
        longestLoading = 5000;

    /// <summary>Where the staged batter meets the ball, in metres before the plate.</summary>
    const float contactDepth = 0.3f;

    readonly Action<float> runFrame;
    StagedPitch? pitch;
    GameStateType lastState;

    /// <summary>Around the game's share of each fixed step, without the watcher's.</summary>
    public Action? onStepBegins,
        onStepEnds;

    /// <summary>Real seconds of a frame. Long frames are the quickest; the fixed steps are the same at any length.</summary>
    public float frameTime = 0.1f;

    public readonly MatchWatcher watcher;

    /// <summary>The last staged pitch.</summary>
    public PlayTrace? trace { get; private set; }

    public GameManager match => Match.Instance.match;
    public GameStateType state => match.GetGameState();

    /// <param name="seed">Chooses the two teams and seeds all chance.</param>
    /// <param name="runFrame">Runs one frame of a window; without it the stage is headless.</param>
    /// <param name="setUp">Changes the set-up before the match is loaded.</param>
    public MatchStage(int seed, PlayStyle style = PlayStyle.AI, Action<float>? runFrame = null, Action<DataManager>? setUp = null)
    {
        this.runFrame = runFrame ?? World.Step;
        if (runFrame == null)
            Host.platform = new HeadlessPlatform();
        AppMaster.Checking();
        Info.matchDataMgr = BuildMatch(seed, style);
        setUp?.Invoke(Info.matchDataMgr);
        Chance.Play.Seed(seed);
        Chance.Show.Seed(seed);
        watcher = new MatchWatcher(seed);
        Load();
        World.onFixedStepped += OnStepped;
    }

    public static DataManager BuildMatch(int seed, PlayStyle style)
    {
        var choice = new Random(seed);
        int away = choice.Next(teams),
            home = (away + 1 + choice.Next(teams - 1)) % teams;
        var data = GameLoadScene.BuildTestData(away + 1, home + 1, middleDifficulty, choice.Next(starters));
        data.SetPlayStyle(style);
        data.SetModuleType(DataManager.GetDefaultModuleType(GameMode.Season, style));
        return data;
    }

    /// <summary>Ends before the match's first fixed step, whatever the frame rate.</summary>
    void Load()
    {
        var load = Scenes.Load(nameof(GamePlayScene));
        for (int frames = 0; !load.isDone || AppScene.scene is not GamePlayScene { isLoading: false, isDestroyed: false }; frames++)
        {
            if (frames > longestLoading)
                break;
            runFrame(0);
        }
        if (Match.Instance.gameMgr == null || Match.Instance.isLoading)
        {
            watcher.Dispose();
            throw new InvalidOperationException($"The match did not load.\n{string.Join('\n', watcher.faults)}");
        }
    }

    public void Frame()
    {
        onStepBegins?.Invoke();
        runFrame(frameTime);
    }

    /// <summary>False when the match ended or got stuck first; the watcher then says where.</summary>
    public bool RunUntil(Func<bool> condition)
    {
        while (!condition() && !watcher.isStuck && state != GameStateType.GameExit)
            Frame();
        return condition();
    }

    public bool PlayToEnd() => RunUntil(() => state == GameStateType.GameExit);

    /// <summary>Skips the introduction, makes all players average and brings up the batter of a situation. Call it once, before any frame.</summary>
    public void Begin(Situation situation)
    {
        frameTime = Clock.fixedDelta / 2;
        RunUntil(() => state != GameStateType.None);
        foreach (var player in new[] { match.awayTeam, match.homeTeam }.SelectMany(team => team.batters.Concat(team.pitchers)))
            for (var stat = PlayerStat.P_Control; stat < PlayerStat.Max; stat++)
                player?.playerAttribute.SetHomerunDerbyStat(stat, averageStat);
        SetScore(situation);
        SetField(situation);
        match.gameForce.Start();
        match.SetGameState(GameStateType.BatterAdmission);
        watcher.Restart();
        // A new batter refreshes everyone's legs from his card, so they are set after that.
        RunUntil(() => state is GameStateType.BatterAdmission or GameStateType.ChangePlayer);
        foreach (var runner in MatchWatcher.Runners())
        {
            int speed = SpeedOf(runner.playerRole, situation) ?? averageStat;
            runner.actor.actorAttrib.SetAttrib(ActorAttributeType.R_Default_Speed, MatchUtility.Ratio_Stat(speed));
        }
    }

    static int? SpeedOf(E_PLAYER_POSITION role, Situation situation) =>
        role == E_PLAYER_POSITION.ePP_BATTER ? situation.batterSpeed
        : role == RunnerOn(situation.bases.Max()) ? situation.leadRunnerSpeed ?? situation.runnerSpeed
        : situation.runnerSpeed;

    void SetScore(Situation situation)
    {
        var info = match.gameInfo;
        info.gameScore.AddScore(situation.awayScore, InningType.Top);
        info.gameScore.AddScore(situation.homeScore, InningType.Bottom);
        info.SetInning(situation.inning);
        info.SetInningType(situation.half);
        info.SetOutCount(situation.outs);
        info.SetBallCount(situation.balls);
        info.SetStrikeCount(situation.strikes);
    }

    void SetField(Situation situation)
    {
        var batting = match.attackTeam;
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Clear);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ClearRunner);
        PlayEvents.Raise(COACH_EVENT_TYPE.Clear);
        PlayEngine.SetAllActorActive(false, false);
        match.playerMgr.CreatePitcher();
        match.playerMgr.CreateDefender();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Setup);
        PlayEvents.Raise(
            situation.half == InningType.Top ? COACH_EVENT_TYPE.SetupAway : COACH_EVENT_TYPE.SetupHome,
            batting.teamInfo.uniformTID
        );
        batting.SetBattingOrder(0);
        // The runners are the batters who were up last.
        foreach (char taken in situation.bases)
        {
            var runner = batting.batters[9 - (taken - '0')]!;
            runner.playerAttribute.SetHomerunDerbyStat(PlayerStat.R_Steal, situation.runnerSpeed ?? averageStat);
            match.playerMgr.CreateRunner(RunnerOn(taken), runner.cardTID);
            GameRecorder.OnEnterAtBat(runner, match.defenseTeam.pitcher);
        }
    }

    static E_PLAYER_POSITION RunnerOn(char digit) => E_PLAYER_POSITION.ePP_BATTER + (digit - '0');

    /// <summary>The next pitch comes as told.</summary>
    public void Order(StagedPitch staged)
    {
        (pitch, trace) = (staged, new PlayTrace());
        SetFlags(staged.flags);
        // After an earlier pitch the next one may be waiting for its orders already.
        if (state == GameStateType.Ready2Hit)
            OrderPitch(staged);
    }

    /// <summary>Plays the next pitch as told, to the end of its turn. Null when the match got stuck.</summary>
    public PlayOutcome? Play(StagedPitch staged)
    {
        var info = match.gameInfo;
        int outsBefore = info.outCount,
            runsBefore = info.awayScore + info.homeScore,
            logged = match.gameSituation.count;
        Order(staged);
        if (!RunUntil(() => state == GameStateType.TurnEnd))
            return null;
        int outs = info.outCount - outsBefore;
        var result = info.hitResult;
        bool isGameOver = info.IsGameEnd(),
            isHalfOver = isGameOver || info.outCount >= 3;
        var holders = trace!.holders.ToArray();
        pitch = null;
        if (!RunUntil(() => state != GameStateType.TurnEnd))
            return null;
        string bases = isHalfOver ? "" : string.Concat("123".Where(digit => PlayEngine.GetRunner(RunnerOn(digit)) != null));
        var situations = Enumerable.Range(logged, match.gameSituation.count - logged).Select(i => match.gameSituation[i]!.situation);
        var ofPlay = situations.Where(static type => type is not (GameSituationType.CHANGE_IN or GameSituationType.CHANGE_OUT));
        return new(outs, info.awayScore + info.homeScore - runsBefore, bases, result, [.. ofPlay], holders, isGameOver);
    }

    static void SetFlags(Flag[] wanted)
    {
        for (var flag = Flag.None; flag < Flag.Max; flag++)
            PlayEngine.OPTION.AddFlag(flag, wanted.Contains(flag));
        PlayEngine.OPTION.AddFlag(Flag.Disable_Juggle, !wanted.Contains(Flag.Always_Juggle));
        PlayEngine.OPTION.AddFlag(Flag.Disable_ThrowError, !wanted.Contains(Flag.Always_ThrowError));
    }

    void OnStepped()
    {
        if (Match.Instance.gameMgr == null)
            return;
        onStepEnds?.Invoke();
        watcher.Check(match);
        GiveOrders();
        onStepBegins?.Invoke();
    }

    /// <summary>After each fixed step and not between frames, since a state may last less than a frame.</summary>
    void GiveOrders()
    {
        bool isEntered = state != lastState;
        lastState = state;
        if (pitch == null)
            return;
        trace?.Record(match);
        if (state == GameStateType.Ready2Hit)
            OrderPitch(pitch);
        else if (state == GameStateType.ThrowStart && isEntered)
            OrderBatter(pitch);
        else if (state == GameStateType.Throw && pitch.hit is { isBunt: true } bunt)
            Bunt(bunt);
        else if (state == GameStateType.Throw && match.attackTeam.isControl && (pitch.misses || pitch.hit != null))
            SwingForUser();
    }

    void OrderPitch(StagedPitch staged)
    {
        var act = match.gameAct;
        var force = match.gameForce;
        force.Reset();
        force.Start();
        var middle = MatchUtility.strikeZoneCenter;
        bool isLeftHand = match.attackTeam.curBatter!.isLeftHand;
        const float wideOfPlate = 0.4f;
        force.pitchForce.isForcePitch = !staged.isInDirt;
        force.pitchForce.pitchPosition = middle with { X = staged.isOutsideZone ? wideOfPlate * (isLeftHand ? -1 : 1) : 0 };
        force.pitchForce.isHitByPitch = staged.hitsBatter;
        force.hitForce.isHitMiss = staged.misses;
        // A bad release ends in the dirt.
        if (staged.isInDirt)
            act.pitching.SelectPitch(act.pitching.pitchTID, new(0, middle.Y), PitchRelease.Bad);
        staged.hit?.Aim(force.hitForce, match.ballMgr, isLeftHand);
        if (staged.steals is { } steals)
            foreach (char digit in "123")
                match.gameInterface.OnSteal(RunnerOn(digit), steals.Contains(digit));
        act.hold.SelectHoldBase(staged.pickOff);
    }

    void OrderBatter(StagedPitch staged)
    {
        match.gameAct.batting.ResetBattingAI();
        if (staged.misses || staged.hit is { isBunt: false })
            match.gameAct.batting.ForceSwingAI(contactDepth);
    }

    /// <summary>The computer's batter swings by himself, a user's only when told.</summary>
    void SwingForUser()
    {
        var ball = match.ballMgr;
        if (ball.FindPosition((ball.pitchTiming + GameGlobal.Inst.swingHitTiming) / match.gameInfo.ballReachTime).Z <= contactDepth)
            match.gameInterface.OnSwing(false);
    }

    void Bunt(BattedBall bunt)
    {
        var info = match.gameInfo;
        if (!info.isBuntReady)
            match.gameInterface.OnPressBunt(bunt.direction < 0 ? BuntType.Left : BuntType.Right);
        var ball = match.ballMgr;
        if (ball.FindPosition((ball.pitchTiming + GameGlobal.Inst.buntHitTiming) / info.ballReachTime).Z <= contactDepth)
            match.gameInterface.OnBunt(false);
    }

    public virtual void Dispose()
    {
        World.onFixedStepped -= OnStepped;
        World.FindAll<GamePlayScene>().FirstOrDefault()?.gameObject.DestroyNow();
        Info.matchDataMgr = null;
        watcher.Dispose();
    }
}
