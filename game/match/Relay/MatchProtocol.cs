/*
 * Applies the relay's messages to the local game and sends this client's own requests and status
 * back. RegisterRecvActions must run first, since it ties message types to methods; those
 * registered through On get their message already read. A handler typically writes the relay's
 * values into gameInfo and the teams, then calls Request, because entering the state acts on those
 * values. Three things outlive a single message: the running play, settled by a score or turn end
 * and dropped at the turn end; nextRunners, held until the pitch; and lastChange, which keeps a
 * substitution from being applied twice.
 */
using Net;
using Tarq.Mechanism;
using static Net.GProtocol.AX;

namespace Match;

/// <summary>
/// The messages of a live match. Both clients play every state, but each decision is made on the client that controls its side and
/// repeated on the other. The relay's events move both from state to state.
/// </summary>
public sealed partial class MatchProtocol(GameManager gameMgr) : CallBackManager.Sender
{
    readonly GameManager gameMgr = gameMgr;

    /// <summary>The number of the last substitution that was applied; a client that returns is told all of them again.</summary>
    int? lastChange;

    /// <summary>Who is on which base at the next pitch, if the relay has said so since the last one.</summary>
    RunnerCards? nextRunners;

    GameInterface gameInterface => gameMgr.gameInterface;
    PlayerManager playerMgr => gameMgr.playerMgr;
    GameInfo gameInfo => gameMgr.gameInfo;
    GameAct gameAct => gameMgr.gameAct;
    /// <summary>
    /// Looked up on each use, because the two teams swap roles with the half inning. A team kept in
    /// a variable across SetHalfInning could be the wrong side.
    /// </summary>
    Team defenseTeam => gameMgr.defenseTeam;
    Team attackTeam => gameMgr.attackTeam;
    /// <summary>
    /// Read afresh each time. GoesOnIn depends on that: it may request Control and checks the state
    /// right afterwards.
    /// </summary>
    GameStateType state => gameMgr.GetGameState();

    /// <summary>
    /// False outside a network game, so the sending methods that test it stay silent there.
    /// </summary>
    bool isAttackControl => gameMgr.isNetworkGame && attackTeam.isDecidedHere;
    bool isDefenseControl => gameMgr.isNetworkGame && defenseTeam.isDecidedHere;

    MatchPlayerStatus userStatus => gameMgr.isViewGame ? MatchPlayerStatus.View : MatchPlayerStatus.Play;

    public void RegisterRecvActions(PacketHandlerEx handler)
    {
        handler.Register(PROTOCOL_TYPE_AX.A_ACCOUNT_LOGIN, Recv_A_ACCOUNT_LOGIN);
        handler.Register(PROTOCOL_TYPE_AX.E_USER_STATUS, static reader => OnRecv_E_USER_STATUS(reader));
        handler.Register(PROTOCOL_TYPE_AX.E_PVPSIMUL_MATCHEND, static reader => Recv_E_PVPSIMUL_MATCHEND(reader));
        handler.Register(PROTOCOL_TYPE_AX.E_PVPACTION_MATCHEND, static reader => Recv_E_PVPACTION_MATCHEND(reader));
        handler.Register(PROTOCOL_TYPE_AX.E_EXERCISE_MATCHEND, static reader => OnRecv_E_EXERCISE_MATCHEND(reader));
        On<E_MATCH_DATA>(handler, Recv_E_MATCH_DATA);
        On<E_MATCH_STATUS>(handler, Recv_E_MATCH_STATUS);
        On<E_MATCH_INFO>(handler, Recv_E_MATCH_INFO);
        On<E_MATCH_WAIT>(handler, _ => Request(GameStateType.GameWait));
        On<E_MATCH_PITCHER_ADMISSION>(handler, _ => Request(GameStateType.PitcherAdmission));
        On<E_MATCH_BATTER_ADMISSION>(handler, Recv_E_MATCH_BATTER_ADMISSION);
        On<E_MATCH_RUNNER_INFO>(handler, Recv_E_MATCH_RUNNER_INFO);
        On<E_MATCH_BALL_COUNT>(handler, Recv_E_MATCH_BALL_COUNT);
        On<E_MATCH_READY2HIT>(handler, Recv_E_MATCH_READY2HIT);
        On<E_MATCH_SCORE>(handler, Recv_E_MATCH_SCORE);
        On<E_MATCH_TURNEND>(handler, Recv_E_MATCH_TURNEND);
        On<E_MATCH_INNING_CHANGE>(handler, Recv_E_MATCH_INNING_CHANGE);
        On<E_MATCH_PAUSE>(handler, Recv_E_MATCH_PAUSE);
        On<E_MATCH_PLAYER_CHANGE>(handler, Recv_E_MATCH_PLAYER_CHANGE);
        On<E_MATCH_CHANGEPLAYER>(handler, _ => Request(GameStateType.ChangePlayer));
        RegisterPitchActions(handler);
        RegisterPlayActions(handler);
    }

    /// <summary>
    /// The tag comes from the type itself, so message and handler cannot be paired wrongly. The
    /// message is read even when the action ignores it.
    /// </summary>
    static void On<E>(PacketHandlerEx handler, Action<E> action)
        where E : Event, new() => handler.Register(Catalogue.Of(typeof(E)).tag, reader => action(Read<E>(reader)));

    void Request(GameStateType next) => gameMgr.SetGameState(next, true);

    public void OnSend_N_MATCH_SYNC() => GProtocol.AX.OnSend_N_MATCH_SYNC();

    public void OnSend_N_USER_STATUS(MatchPlayerStatus status) => GProtocol.AX.OnSend_N_USER_STATUS(status);

    /// <param name="bDecease">Not sent: the relay knows which pauses count.</param>
    public void OnSend_N_MATCH_PAUSE(bool bAway, bool pause, bool bDecease) =>
        Notify(new N_MATCH_PAUSE { fieldType = Side(bAway), pause = pause });

    /// <summary>
    /// Changes nothing here. The line-up is altered when the relay answers with
    /// E_MATCH_PLAYER_CHANGE.
    /// </summary>
    public void OnSend_N_MATCH_PLAYER_CHANGE(bool bAway, List<ChangeData> datas) =>
        Notify(new N_MATCH_PLAYER_CHANGE { wanted = WantedChanges.Of(Side(bAway), datas) });

    static FieldType Side(bool isAway) => isAway ? FieldType.Away : FieldType.Home;

    void Recv_A_ACCOUNT_LOGIN(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_A_ACCOUNT_LOGIN_AX(reader)))
            OnSend_N_USER_STATUS(MatchPlayerStatus.Init);
    }

    /// <summary>The match was interrupted here, and has gone on without this client.</summary>
    void Recv_E_MATCH_DATA(E_MATCH_DATA e)
    {
        OnSend_N_USER_STATUS(userStatus);
        e.match.ToGameLoader().ApplyRecords(gameMgr);
        ApplyStamina(gameMgr.awayTeam, e.match.away);
        ApplyStamina(gameMgr.homeTeam, e.match.home);
        gameMgr.gameRecorder.awayTeam.RefreshRecords();
        gameMgr.gameRecorder.homeTeam.RefreshRecords();
    }

    /// <summary>Only the relay knows what the pitches have cost that this client has missed.</summary>
    static void ApplyStamina(Team team, KeptTeam kept)
    {
        // A card that FindPitcher does not know is skipped, so the list may hold other players
        // too.
        foreach (var player in kept.players)
            team.FindPitcher(player.cardTID)?.playerBase.SetStaminaScale(player.staminaScale);
    }

    void Recv_E_MATCH_STATUS(E_MATCH_STATUS e)
    {
        if (e.state == MatchNetStatus.Intro)
            Request(GameStateType.StadiumInfo);
    }

    /// <summary>
    /// Brings a client to the relay's current position in the match. Inning and half come first,
    /// since TakeTheField reads the half to choose the sides.
    /// </summary>
    void Recv_E_MATCH_INFO(E_MATCH_INFO e)
    {
        OnSend_N_USER_STATUS(userStatus);
        // This only adds a sync and the waiting state. Everything below is applied whatever the
        // status is.
        if (e.state is MatchNetStatus.Ready or MatchNetStatus.Wait)
        {
            OnSend_N_MATCH_SYNC();
            Request(GameStateType.StartWait);
        }
        gameInfo.SetInning(e.inning);
        gameInfo.SetInningType(e.inningType);
        SetCounts(e.outCount, e.strikeCount, e.ballCount);
        foreach (var row in e.scores)
            gameInfo.gameScore.SetInningScore(row.inning, (InningType)row.side, row.runs);
        // After the scores, which say whose pitchers these are.
        gameMgr.gameRecorder.ApplyPitchers(e.winPitcherID, e.losePitcherID, e.savePitcherID, 0, 0);
        SetBattingOrders(e.awayBatterIndex, e.homeBatterIndex);
        (gameMgr.awayTeam.pauseCount, gameMgr.homeTeam.pauseCount) = (e.awayPauseCount, e.homePauseCount);
        // The substitutions that this client has missed are not presented.
        gameAct.change.Clear();
        // The batter is created separately afterwards, because TakeTheField sets up only the
        // pitcher, the defenders and the coaches. The batting orders must already be set by then.
        TakeTheField();
        playerMgr.CreateBatter();
    }

    /// <summary>
    /// The order is outs, strikes, balls. All three are plain ints, so a swapped pair would still
    /// compile.
    /// </summary>
    void SetCounts(int outs, int strikes, int balls)
    {
        gameInfo.SetOutCount(outs);
        gameInfo.SetStrikeCount(strikes);
        gameInfo.SetBallCount(balls);
    }

    void SetBattingOrders(int away, int home)
    {
        gameMgr.awayTeam.SetBattingOrder(away);
        gameMgr.homeTeam.SetBattingOrder(home);
    }

    /// <summary>Replaces whoever is on the field with the sides of the half inning in play.</summary>
    void TakeTheField()
    {
        // Must come first: it assigns the sides from the half inning, and the creation below works
        // for those sides. The old fielders and runners are cleared before new ones are made, and
        // Setup is raised once the defenders exist.
        gameMgr.ChangeInning(gameInfo.inningType, bSimulator: false, bEnvChangeForce: true);
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Clear);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ClearRunner, 1);
        playerMgr.CreatePitcher();
        playerMgr.CreateDefender();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Setup);
        gameMgr.SetupCoaches();
    }

    /// <summary>
    /// Both the batter's admission and the runner message call this. Going from the top to the
    /// bottom of the 3rd, whichever arrives first changes the sides; the second finds the same half
    /// and leaves the field alone.
    /// </summary>
    void SetHalfInning(int inning, InningType half)
    {
        // Compared before anything is assigned, since the lines below overwrite the old half.
        bool isOtherHalf = half != gameInfo.inningType;
        if (isOtherHalf)
            gameInfo.ChangeInning();
        // Set after ChangeInning, so the relay's inning and half are what remains, and before
        // TakeTheField, which reads the half.
        gameInfo.inning = inning;
        gameInfo.inningType = half;
        if (isOtherHalf)
            TakeTheField();
    }

    void Recv_E_MATCH_BATTER_ADMISSION(E_MATCH_BATTER_ADMISSION e)
    {
        // The change of innings is ended before the new sides take the field.
        if (state == GameStateType.ChangeInning)
            Request(GameStateType.ChangeInningEnd);
        // Has to precede the searches below: batterTID is looked up in the side now batting and
        // pitcherTID in the side now fielding.
        SetHalfInning(e.inning, e.inningType);
        if (attackTeam.FindBatter(e.batterTID) is { } batter)
        {
            batter.playerAttribute.RefreshAttributes();
            foreach (var counter in e.batting)
                batter.recorder?.SetRecord((BatterRecord.Type)counter.type, counter.value);
        }
        if (defenseTeam.FindPitcher(e.pitcherTID) is { } pitcher)
        {
            pitcher.playerAttribute.RefreshAttributes();
            pitcher.playerBase.SetStaminaScale(e.staminaScale);
        }
        attackTeam.SetBattingOrder(e.batterIndex);
        // Whoever still holds the batter's role from the last turn is removed before the bases are
        // filled and the next batter steps in.
        PlayEngine.DestroyRunner(E_PLAYER_POSITION.ePP_BATTER);
        gameAct.change.SynchRunner(e.runners.first, e.runners.second, e.runners.third);
        Request(GameStateType.BatterAdmission);
    }

    void Recv_E_MATCH_RUNNER_INFO(E_MATCH_RUNNER_INFO e)
    {
        SetHalfInning(e.inning, e.inningType);
        // Only kept here; Recv_E_MATCH_READY2HIT puts the runners on their bases. If two such
        // messages come before a pitch, the later one counts.
        nextRunners = e.runners;
    }

    void Recv_E_MATCH_BALL_COUNT(E_MATCH_BALL_COUNT e)
    {
        defenseTeam.pitcher?.pitchCount = e.pitchCount;
        SetCounts(e.outCount, e.strikeCount, e.ballCount);
        // The counts above are applied even if this pitcher is not found; only his records are
        // skipped.
        if (defenseTeam.FindPitcher(e.pitcherTID) is not { } pitcher)
            return;
        pitcher.playerAttribute.RefreshAttributes();
        foreach (var counter in e.pitching)
            pitcher.recorder?.SetRecord((PitcherRecord.Type)counter.type, counter.value, false);
    }

    void Recv_E_MATCH_READY2HIT(E_MATCH_READY2HIT e)
    {
        defenseTeam.FindPlayer(e.pitcherTID)?.playerBase.SetStaminaScale(e.staminaScale);
        // Not before: each message takes a frame, and the camera still shows the last play.
        if (nextRunners is { } runners)
            gameAct.change.SynchRunner(runners.first, runners.second, runners.third);
        // Forgotten once used, otherwise the next pitch would put the runners back where they
        // stood at this one. While it is null the bases are left as they are.
        nextRunners = null;
        Request(GameStateType.Ready2Hit);
    }

    void Recv_E_MATCH_SCORE(E_MATCH_SCORE e)
    {
        // Outs and result are settled before the runs are added and the Score state is entered.
        SettlePlay();
        // The relay sends totals, while AddScore takes the difference for the batting side. With 5
        // from the relay and 3 here, 2 are added; a total already reached adds 0.
        int points = gameInfo.inningType == InningType.Bottom ? e.homeScore - gameInfo.homeScore : e.awayScore - gameInfo.awayScore;
        gameInfo.AddScore(points);
        if (e.awayScore != gameInfo.awayScore)
            Log.Error("diff away score");
        if (e.homeScore != gameInfo.homeScore)
            Log.Error("diff home score");
        Request(GameStateType.Score);
    }

    void Recv_E_MATCH_TURNEND(E_MATCH_TURNEND e)
    {
        // Does nothing if a score has already settled this play, because SettlePlay skips a
        // settled one.
        SettlePlay();
        if (play != null)
            GameRecorder.OnPlay(play);
        // Cleared only after the recorder has had it. From here on, late calls through play?. have
        // no effect until another play begins.
        play = null;
        Request(GameStateType.TurnEnd);
    }

    void Recv_E_MATCH_INNING_CHANGE(E_MATCH_INNING_CHANGE e)
    {
        SetBattingOrders(e.awayBatterIndex, e.homeBatterIndex);
        Request(GameStateType.ChangeInning);
    }

    void Recv_E_MATCH_PAUSE(E_MATCH_PAUSE e)
    {
        (gameMgr.awayTeam.pauseCount, gameMgr.homeTeam.pauseCount) = (e.awayPauseCount, e.homePauseCount);
        (gameInfo.isMyPause, gameInfo.isOtherPause) = gameMgr.awayTeam.isMyTeam
            ? (e.isAwayPause, e.isHomePause)
            : (e.isHomePause, e.isAwayPause);
        // The pause ends only when neither side holds one. If one side is done and the other is
        // not, it goes on.
        if (!e.isAwayPause && !e.isHomePause)
        {
            Resume();
            return;
        }
        // Entering the state again would throw away what the user has changed in his line-up so far.
        if (state == GameStateType.Pause)
            return;
        // Reached only on entering the pause, so a further message during it does not restart the
        // time for substitutions.
        gameInfo.changePlayerTime = IngameCommonTBL.GetData(IngameCommonData.VsUser_SubstituteTime);
        gameMgr.gameSound.PlaySound(EffectSoundType.CallTime);
        Request(GameStateType.Pause);
        PlayEngine.Pause();
    }

    void Resume()
    {
        gameInterface.OnPauseClose();
        gameInfo.pause = false;
        gameMgr.gameSound.UnPause();
        PlayEngine.UnPause();
        // The computer's substitution was refused, since its side has just gone back to its user: the batter steps in after all.
        if (state == GameStateType.BatterAdmission && gameAct.change.manager.IsChanged())
        {
            // Emptied before the state is entered again, so that the refused substitution is no
            // longer pending there.
            gameAct.change.manager.Clear();
            Request(GameStateType.BatterAdmission);
        }
    }

    void Recv_E_MATCH_PLAYER_CHANGE(E_MATCH_PLAYER_CHANGE e)
    {
        var team = e.row.fieldType == FieldType.Away ? gameMgr.awayTeam : gameMgr.homeTeam;
        if (team.isMyTeam)
            gameInfo.isMyPause = false;
        // Starts from the number of changes already loaded with the match, or 0 without a loader,
        // so a returning client does not repeat those.
        lastChange ??= Instance.dataMgr?.gameLoader?.changeCount ?? 0;
        // With lastChange at 2 and rows 1 to 4, only 3 and 4 are fresh, and the count then becomes
        // 4. This holds as long as the numbers run without gaps. One count serves both teams.
        var fresh = e.row.changes.FindAll(row => row.seqNO > lastChange);
        lastChange += fresh.Count;
        var changeList = fresh.ConvertAll(static row => new ChangeData(row.inning, row.inCardTID, row.outCardTID));
        gameAct.change.ChangePlayer(team, changeList);
        // Only the client that decides for this side asks the relay to end its pause. The game
        // resumes when the relay's own pause message says so.
        if (team.isDecidedHere)
            OnSend_N_MATCH_PAUSE(team == gameMgr.awayTeam, pause: false, bDecease: false);
        // The other user's pause may go on, but nothing more can be substituted in this one: its menu must not come back.
        if (team.isMyTeam && gameInfo.pause)
            gameInterface.OnPauseClose();
    }
}
