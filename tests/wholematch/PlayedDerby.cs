/*
 * Plays pairings of a home run derby in the match scene, with HandPlayer swinging and ScreenUser
 * pressing the buttons. The constructor hooks three static GameKeeper reports; each hook answers
 * okay at once and queues the real reply. RunUntil carries the replies out between frames, so
 * waits that depend on one must go through it and not through user.Wait. SetUp, handed to the
 * stage, builds the season and the bracket; PlayPairing then goes from the start screen over the
 * pitches to the result, and Dispose must run to release the hooks and the shared season.
 */
using Bench.Matches;
using Engine;
using Match;
using Match.UI;
using Season;

namespace Tests.WholeMatches;

/// <summary>A derby in the match scene, batted through the real input. Its reports are answered here, by the server's rules.</summary>
sealed class PlayedDerby : IDisposable
{
    /// <summary>
    /// pairingSeconds is set as the user's time in Start and expected again on the start screen.
    /// mostPitches is a stop for a pairing that long home runs keep extending.
    /// </summary>
    const int seed = 5,
        pairingSeconds = 25,
        mostPitches = 100;

    readonly ScreenUser user = new();
    /// <summary>
    /// Replies wait here in the order of their reports. Running them inside the report would change
    /// the match while it is still in the middle of sending.
    /// </summary>
    readonly Queue<Action> answers = [];
    readonly HashSet<string> seen = [];
    readonly Action<string> look;
    readonly MatchStage stage;
    readonly HandPlayer player;

    /// <summary>
    /// Empty until the stage has called SetUp.
    /// </summary>
    public HRDerby derby { get; private set; } = null!;
    public List<(int round, int pairing)> reported { get; } = [];
    /// <summary>
    /// Rises when the reply to a play report is carried out, not at the moment of the throw.
    /// </summary>
    public int pitches { get; private set; }
    public GameStateType state => stage.state;

    public PlayedDerby(Action<string> look)
    {
        this.look = look;
        stage = new MatchStage(seed, PlayStyle.PlayAll, World.Step, SetUp);
        player = new(stage, HandPlayer.Device.Mouse, seed)
        {
            timingError = 0.01f,
            aimError = 0.02f,
            onLook = Look,
        };
        GameKeeper.onSendHrMatchStart = round => Answer(() => Start(round));
        GameKeeper.onSendHrMatchEnd = round => Answer(() => End(round));
        GameKeeper.onSendHrMatchPlay = (_, _) => Answer(() => pitches++);
    }

    void SetUp(DataManager data)
    {
        var season = SeasonManager.Inst;
        season.Start(1, data.awayTeamTID);
        season.ApplyHomerunDerby();
        var manager = season.hrDerbyMgr!;
        var teams = new[] { data.awayTeam!, data.homeTeam! };
        // Both lists run from the strongest batter down, with the away team first. The user's team
        // is the away team.
        var sluggers = teams
            .Select(team => team.players.OfType<PlayerBase>().OrderByDescending(card => card.GetStat(PlayerStat.B_Power)).ToList())
            .ToList();
        manager.ApplyRanker(Factory.Player.BuildSeasonPlayer(sluggers[0][0].cardTID, 5), 1, teams[0].teamTID, true);
        // The seven opponents are the home batters at list positions 2 to 8, so the home team
        // needs at least nine batters.
        for (int number = 2; number <= 8; number++)
            manager.ApplyRanker(sluggers[1][number], number, teams[1].teamTID, false);
        manager.ApplyInfo(1, false);
        manager.OnHRDerbyStart(data, season.seasonInfo);
        data.SetModuleType(PlayModuleType.HomerunDerby);
        // Read only after OnHRDerbyStart has run with the rankers and the info in place.
        derby = manager.hrDerby;
    }

    Net.Result Answer(Action answer)
    {
        answers.Enqueue(answer);
        return new(Net.Result.okValue);
    }

    /// <summary>
    /// The round is set playing and given its time before the state changes, since PlayPairing
    /// expects both once MatchInfo stands.
    /// </summary>
    void Start(HRDerbyRound round)
    {
        round.OnPlaying();
        round.GetUserPlayer()!.SetRemainTime(pairingSeconds);
        stage.match.SetGameState(GameStateType.MatchInfo);
    }

    void End(HRDerbyRound round)
    {
        reported.Add((round.noRound, round.noMatch));
        // Read before the round is changed below, because the reset needs it afterwards.
        bool isDraw = round.isDraw;
        if (isDraw)
            round.OnRematch();
        else
            derby.rounds.SetPlayer(round);
        // Comes after SetPlayer, so that isRoundEnd takes this result into account. In round 1 the
        // number passed stays 1 until the round is complete and is then 2.
        derby.info.Reset(derby.roundNumber + (derby.isRoundEnd ? 1 : 0), isDraw);
        stage.match.gameInterface.OnHRDerbyMatchEnd();
    }

    void Look(string screen)
    {
        if (seen.Add(screen))
            look(screen);
    }

    /// <summary>
    /// At most one reply is carried out per check, and always before the condition is looked at.
    /// The wait can therefore end with replies still queued.
    /// </summary>
    void RunUntil(Func<bool> condition) =>
        user.Until(
            "the derby goes on",
            () =>
            {
                if (answers.TryDequeue(out var answer))
                    answer();
                return condition();
            }
        );

    /// <summary>From the start screen to the result, which it leaves.</summary>
    /// <param name="rivalHomeRuns">Replaces the opponent's rolls.</param>
    public void PlayPairing(bool swings, int rivalHomeRuns)
    {
        var versus = HandPlayer.display.GetInChildren<HRDerbyVersusUI>()!;
        // MatchInfo alone is not enough: isPlaying shows that the reply in Start has run, and the
        // missing next state that no change is pending.
        RunUntil(() =>
            state == GameStateType.MatchInfo && derby.GetPlayerRound()!.isPlaying && stage.match.GetNextGameState() == GameStateType.None
        );
        var rival = derby.GetPlayerRound()!.GetAIPlayer()!;
        // Clears the simulated rolls and fixes the home runs, so that the outcome depends on the
        // user's batting alone.
        rival.SetSimul(0, 0);
        rival.SetHomerun(rivalHomeRuns, 0, 0, 0);
        user.Wait(1);
        Assert.Equal(pairingSeconds, derby.info.remainTime);
        Look("start");
        user.Press("HRDerbyVersusUI/Next");
        while (true)
        {
            RunUntil(() => state is GameStateType.Throw or GameStateType.GameEnd);
            if (state == GameStateType.GameEnd)
                break;
            Assert.True(pitches < mostPitches, "Long home runs bring more time than the pitches take.");
            int before = derby.GetPlayerRound()!.GetUserPlayer()!.totalCount;
            // Without swings the pitches go by until the time is up.
            if (swings)
                player.Swing(stage.match.homerunDerbyBallMgr!.GetOnPitchBall()!, below: 0.06f);
            RunUntil(() => state != GameStateType.Throw);
            if (stage.match.gameInfo.hitResult == HitResult.Homerun)
                WatchHomeRun(before);
        }
        // GameEnd can be reached while the reply in End is still queued, and the result needs it.
        RunUntil(() => answers.Count == 0 && state == GameStateType.GameEnd);
        user.Wait(0.5f);
        Look("result");
        user.Press("HRDerbyVersusUI/Next");
        user.Wait(0.5f);
        // After the result the versus screen may be gone or may show the schedule; only in the
        // second case is there another page to leave.
        if (versus is { isActive: true, uiState: HRDerbyVersusUI.UIState.SCHEDULE, isDestroyed: false })
        {
            Look("bracket");
            user.Press("HRDerbyVersusUI/Next");
        }
    }

    /// <summary>It is told, and counts, as soon as the ball is hit.</summary>
    void WatchHomeRun(int before)
    {
        var batter = derby.GetPlayerRound()!.GetUserPlayer()!;
        RunUntil(() => ScreenUser.Shown<HRDerbyHomerunUI>() != null);
        // The count must already have risen while the ball is in flight, before TurnEnd.
        Assert.Equal((GameStateType.Hit, before + 1), (state, batter.totalCount));
        Assert.False(ScreenUser.Shown<HRDerbyHomerunUI>()!.label_Distance.text == "");
        // The spark of full focus belongs to the swing button.
        Assert.False(user.Sees("BatterControlUI_HomerunDerby/Focused"));
        user.Wait(0.4f);
        Look("home-run");
        RunUntil(() => state == GameStateType.TurnEnd);
        user.Wait(0.3f);
        Assert.Null(ScreenUser.Shown<HRDerbyHomerunUI>());
        Assert.Equal($"{before + 1}", ScreenUser.Shown<HRDerbyRecordUI>()!.myPlayerUI.label_HomerunCount.text);
        Look("home-run-over");
    }

    /// <summary>
    /// The hooks are static and would otherwise keep calling into this derby during a later match.
    /// </summary>
    public void Dispose()
    {
        (GameKeeper.onSendHrMatchStart, GameKeeper.onSendHrMatchEnd, GameKeeper.onSendHrMatchPlay) = (null, null, null);
        stage.Dispose();
        SeasonManager.Inst.Cleanup();
    }
}
