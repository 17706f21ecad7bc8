using Bench.Matches;
using Engine;
using Match;
using Net;
using Tarq.Mechanism;
using static Net.GProtocol;

namespace Bench.Relay;

/// <summary>
/// A real client in a copy of the game of its own, under the watcher. In place of the lobby's screens it answers the servers as a user
/// would who wants to play a friendly match.
/// </summary>
public sealed class LiveClient
{
    public static LiveClient current { get; private set; } = null!;

    readonly int relayPort,
        seed;
    readonly LiveBot bot;
    GameStateType lastState;
    bool hasAskedForStyle;

    /// <summary>How the play had ended here before the relay said so.</summary>
    string? ownView;

    public readonly MatchWatcher watcher;

    /// <summary>Score, outs and runners at the end of each turn.</summary>
    public readonly List<string> turns = [];

    /// <summary>Plays that this client had seen end in another way than the referee.</summary>
    public readonly List<string> corrections = [];

    /// <summary>The warnings of records that were not sent or not played.</summary>
    public readonly List<string> dropped = [];

    MotionWatch? picture;

    /// <summary>Who has jumped in the picture, if it is watched. What the play has to put elsewhere must be drawn on its way.</summary>
    public string[] jumps => picture?.jumps ?? [];

    public void WatchPicture() => picture = new() { seed = seed, countsSoftened = false };

    public bool isSignedIn { get; private set; }
    public bool isIdle { get; set; }

    public void GiveOrders(int seed) => bot.restless = new(seed);

    /// <summary>How many orders of each kind he has given at random.</summary>
    public string orders => string.Join(", ", bot.restless?.counts.Select(static order => $"{order.Value} x {order.Key}") ?? []);

    /// <summary>The innings that he asks for as a host; 0 for a simulated match.</summary>
    public int innings { get; set; }

    public static GameManager? match => Match.Instance.isLoading ? null : Match.Instance.gameMgr;
    public static bool isInLobby => AppScene.sceneType == SceneType.MainMenuScene && match == null;
    public static GameStateType state => match?.GetGameState() ?? GameStateType.None;

    /// <param name="relayPort">Taken in place of the one that the game server names.</param>
    LiveClient(string home, int gamePort, int relayPort, int seed)
    {
        (this.relayPort, this.seed, bot, watcher) = (relayPort, seed, new(seed), new(seed));
        Engine.Log.enabled = false;
        Host.dataFolder = Directory.CreateDirectory(home).FullName;
        Prefs.file = Path.Combine(home, "preferences.json");
        Host.platform = new HeadlessPlatform();
        Scenes.source = Layouts.Scene;
        AppMaster.Checking();
        NetworkManager.Inst.Initialize(new NetworkActionDelegate());
        Pylon.Auth.SignIn(Pylon.Provider.Guest, static (_, _) => { });
        Listen();
        netMgr.UpdateServerInfo(SERVER_TYPE.GSERVER, ServerPorts.host, (ushort)gamePort);
        netMgr.ConnectToServerEx(
            static _ => OnSend_R_ACCOUNT_LOGIN(GameGlobal.GetPlayerID(), Host.version, "", 0, 0, 0),
            SERVER_TYPE.GSERVER
        );
        World.onFixedStepped += OnStepped;
        Engine.Log.written += OnLog;
    }

    public static void Start(string home, int gamePort, int relayPort, int seed) => current = new(home, gamePort, relayPort, seed);

    /// <summary>Takes the messages over from whatever scene is open.</summary>
    public void Listen()
    {
        var table = new PacketHandlerEx("[LIVE]");
        table.SetSubHandler(CProtocol.globalHandler);
        ListenForLogin(table);
        ListenForMatch(table);
        netMgr.RegistRecvCallback(table.OnRecvMessageEx);
    }

    void ListenForLogin(PacketHandlerEx table)
    {
        const int teams = 30;
        table.Register(
            PROTOCOL_TYPE.A_ACCOUNT_LOGIN,
            r => Then(OnRecv_A_ACCOUNT_LOGIN(r).isFailed, () => OnSend_R_ACCOUNT_CREATE(Chance.Play.Int(0, teams) + 1, 1))
        );
        table.Register(PROTOCOL_TYPE.A_ACCOUNT_CREATE, static r => OnRecv_A_ACCOUNT_CREATE(r));
        table.Register(PROTOCOL_TYPE.E_LOAD_USERDATA, static r => OnRecv_E_LOAD_USERDATA(r));
        table.Register(PROTOCOL_TYPE.E_LOAD_PLAYERDATA, static r => OnRecv_E_LOAD_PLAYERDATA(r));
        table.Register(PROTOCOL_TYPE.E_LOAD_ITEMDATA, static r => OnRecv_E_LOAD_ITEMDATA(r));
        table.Register(PROTOCOL_TYPE.E_LOAD_NOTIFYDATA, static r => OnRecv_E_LOAD_NOTIFYDATA(r));
        table.Register(PROTOCOL_TYPE.E_LOAD_CRMDATA, r => isSignedIn = OnRecv_E_LOAD_CRMDATA(r).isOK);
    }

    void ListenForMatch(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.E_MATCH_SERVER, r => Then(OnRecv_E_MATCH_SERVER(r).isOK, Connect));
        table.Register(PROTOCOL_TYPE.E_EXERCISE_INVITE, OnInvited);
        table.Register(
            PROTOCOL_TYPE_AX.A_ACCOUNT_LOGIN,
            static r => Then(OnRecv_A_ACCOUNT_LOGIN_AX(r).isOK, static () => AX.OnSend_N_USER_STATUS(MatchPlayerStatus.Init))
        );
        table.Register(PROTOCOL_TYPE_AX.E_MATCH_DATA, OnMatchData);
        table.Register(PROTOCOL_TYPE_AX.E_EXERCISE_MATCHSTYLE, static r => Then(AX.OnRecv_E_EXERCISE_MATCHSTYLE(r).isOK, OnStyleSet));
        table.Register(PROTOCOL_TYPE_AX.A_EXERCISE_INVITE, static r => AX.OnRecv_A_EXERCISE_INVITE(r));
        table.Register(PROTOCOL_TYPE_AX.E_USER_STATUS, static _ => Then(!isHost, static () => AX.OnSend_N_EXERCISE_MATCHREADY(1)));
        table.Register(PROTOCOL_TYPE_AX.E_EXERCISE_MATCHREADY, static _ => Then(isHost, static () => AX.OnSend_N_EXERCISE_MATCHSTART()));
        table.Register(PROTOCOL_TYPE_AX.E_EXERCISE_MATCHSTART, static r => Then(AX.OnRecv_E_EXERCISE_MATCHSTART(r).isOK, LoadMatch));
    }

    static bool isHost => Info.matchDataMgr!.homeTeam!.myTeam;

    static void Then(bool condition, Action action)
    {
        if (condition)
            action();
    }

    void Connect()
    {
        serverInfo.svrPort = (ushort)relayPort;
        hasAskedForStyle = false;
        AX.ConnectAndLogin(static () => Engine.Log.Warning("the relay can't be reached"));
    }

    void OnInvited(PacketReader reader)
    {
        GX.OnRecv_E_EXERCISE_INVITE(reader, out var invite);
        invite.Accept();
        Connect();
    }

    void OnMatchData(PacketReader reader)
    {
        AX.OnRecv_E_MATCH_DATA(reader, out bool isBeforeStart);
        if (!isBeforeStart || Info.gameMode != GameMode.ExerciseMatch)
            LoadMatch();
        else if (isHost && !hasAskedForStyle)
            AX.OnSend_N_EXERCISE_MATCHSTYLE(
                innings == 0 ? PlayStyle.Simul : PlayStyle.PlayAll,
                (byte)(innings == 0 ? 9 : innings),
                BallCountRule.Normal
            );
        hasAskedForStyle = true;
    }

    static void OnStyleSet()
    {
        if (Info.matchDataMgr!.playStyle == PlayStyle.Simul)
            AX.OnSend_N_EXERCISE_MATCHSTART();
        else
            AX.OnSend_R_EXERCISE_INVITE();
    }

    static void LoadMatch()
    {
        // As the page of the set-up does. The pages after the match ask for it.
        if (Info.gameMode == GameMode.ExerciseMatch && Friend.Utility.BuildFromMatchData(out var friendly))
            FriendManager.Inst.SetMatch(friendly);
        AppScene.Load(SceneType.GamePlayScene, true);
    }

    /// <summary>From the lobby he goes on with the match that he was cut off from for too long.</summary>
    public void GoOn()
    {
        Listen();
        GX.OnSend_N_EXERCISE_MATCH_CONTINUE();
    }

    public static void Frame()
    {
        // A connection opens beside the game, whose clock must not leave it behind.
        while (NetworkManager.Inst.isConnecting)
            Thread.Sleep(1);
        World.Step(LiveRig.stepSeconds);
        if (match != null && GameCamera.Inst.camera != null)
            current.picture?.Step();
    }

    void OnLog(LogLevel level, string text)
    {
        if (text.Contains("Dropped") || text.Contains("failed - Game Status"))
            dropped.Add(text[(text.IndexOf('\t') + 1)..]);
    }

    void OnStepped()
    {
        if (match is not { } running)
            return;
        // What it misses while it is away is not the watcher's to count.
        if (state is GameStateType.Reconnect or GameStateType.StartWait or GameStateType.Wait)
            watcher.Restart();
        watcher.Check(running);
        if (state == GameStateType.ControlEnd)
            ownView = Describe(running, pendingRuns: MatchWatcher.Runners().Count(static runner => runner.isScore && !runner.isOut));
        else if (state == GameStateType.TurnEnd && lastState != state)
            OnTurnEnd(running);
        else if (state is not (GameStateType.TurnEnd or GameStateType.Score))
            ownView = null;
        lastState = state;
        if (!isIdle)
            bot.Step(running);
    }

    void OnTurnEnd(GameManager running)
    {
        turns.Add(Describe(running, 0));
        if (ownView == null)
            return;
        // The run that wins the game stops the others where they are by the rules; here they may have gone on.
        bool isOver = running.gameInfo.IsGameEnd();
        if (isOver ? WithoutBases(ownView) != WithoutBases(turns[^1]) : ownView != turns[^1])
            corrections.Add(
                $"turn {turns.Count}{bot.restless?.lastOrders}, {(running.defenseTeam.isMyTeam ? "fielding" : "batting")}: {ownView} became {turns[^1]} ({running.gameInfo.hitResult})"
            );
    }

    static string WithoutBases(string turn) => turn.Split(", bases")[0];

    static string Describe(GameManager running, int pendingRuns)
    {
        var info = running.gameInfo;
        bool isAwarded = info.hitResult is HitResult.Balls or HitResult.HitByPitch;
        var bases = new int[3];
        int free = 0;
        foreach (var runner in MatchWatcher.Runners().Where(static runner => !runner.isOut && !runner.isScore))
        {
            // Runners who are awarded a base are still on their way to it.
            int at = Math.Max((int)runner.currentBase, isAwarded ? free + (runner.startBase == MBaseType.None ? 1 : 0) : 0);
            if (at is >= 1 and <= 3)
                bases[at - 1] = runner.actor.cardTID;
            free = at + 1;
        }
        bool isTop = info.inningType == InningType.Top;
        int away = info.awayScore + (isTop ? pendingRuns : 0),
            home = info.homeScore + (isTop ? 0 : pendingRuns);
        return LiveServer.Describe(info.inning, info.inningType, away, home, info.outCount, bases);
    }

    /// <summary>The counters of the match, running or finished, as <see cref="LiveServer.boxScore"/> writes the referee's.</summary>
    public static string boxScore =>
        match is { gameRecorder: var running }
            ? LiveServer.Describe(running.awayTeam.GetTeamRecord(), running.homeTeam.GetTeamRecord())
            : LiveServer.Describe(Info.matchDataMgr!.gameResult.awayTeamRecord!, Info.matchDataMgr.gameResult.homeTeamRecord!);

    /// <summary>As <see cref="LiveServer.standing"/>.</summary>
    public static string standing
    {
        get
        {
            var (running, info) = (match!, match!.gameInfo);
            return $"{Describe(running, 0)}, {info.ballCount}-{info.strikeCount}, batter {running.attackTeam.curBattingOrder}";
        }
    }

    /// <summary>As <see cref="LiveServer.stamina"/>.</summary>
    public static int[] stamina => [match!.awayTeam.pitcher!.staminaScale, match.homeTeam.pitcher!.staminaScale];

    /// <summary>As <see cref="LiveServer.decisions"/>.</summary>
    public static string decisions
    {
        get
        {
            var recorder = match!.gameRecorder;
            return $"{recorder.winPitcherTID} {recorder.losePitcherTID} {recorder.savePitcherTID}";
        }
    }

    public string[] Faults(bool onlyLooks) =>
        [.. watcher.faults.Where(fault => fault.isOnlyLooks == onlyLooks).Select(static fault => $"{fault}")];

    public void End()
    {
        World.onFixedStepped -= OnStepped;
        Engine.Log.written -= OnLog;
        watcher.Dispose();
        World.Clear();
        NetworkManager.Inst.Release();
    }
}
