/*
 * Plays live matches between a server and one or two clients in a LiveRig, breaks the connection
 * at chosen states, and checks that the clients go on or reach the lobby. The tests move time on
 * with RunUntil, WaitFor and PlayTurns, whose conditions are looked at as the rig runs. What a
 * client or the server knows is read with Get and changed with Do on that side, so the same
 * static, such as LiveClient.state, answers for whichever person is asked. The server is the
 * referee: its score, turns and decisions are what the clients are held against.
 */
using Bench.Relay;
using Match;
using Net;
using static Match.GameStateType;
using Flag = Tarq.Mechanism.Option.Flag;
using Person = Bench.Relay.LiveRig.Person;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Tests.Reconnecting;

/// <summary>Users of a live match lose their connection, leave, or come back. The bench's "cuts" cuts them off at any moment.</summary>
public sealed class ReconnectTests : LiveMatchTest
{
    /// <summary>Each seed takes every other state; together they cut both clients off in all.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void A_client_that_is_cut_off_comes_back_and_the_other_never_hangs(int seed)
    {
        using var rig = Rig(seed, delay: 60);
        var (host, guest) = StartPair(rig, innings: 9);
        GameStateType[] states = [StadiumInfo, BatterAdmission, Ready2Hit, Throw, Hit, Control, TurnEnd, ChangeInning];
        // The seed's parity picks the states and seed / 2 picks who is cut off first. Seed 2 cuts
        // the guest at StadiumInfo, the host at Ready2Hit, the guest at Hit and the host at
        // TurnEnd; seed 4 takes the same states with the sides swapped. Seeds 3 and 5 do so for
        // the other four.
        for (int i = seed % 2; i < states.Length; i += 2)
            CutOff((i / 2 + seed / 2) % 2 == 0 ? host : guest, states[i]);

        // Once a side leads, there are pitchers of record to come back to.
        while (Decisions() == "0 0 0")
            PlayTurns(rig, host, 10);
        CutOff(guest, Ready2Hit);
        // The guest has just come back and the host was there all along, yet both must hold the
        // decisions that the server has.
        Assert.All(rig.persons, person => Assert.Equal(Decisions(), person.game.Get(static () => LiveClient.decisions)));
        Assert.DoesNotContain(rig.Faults(), static fault => fault.Contains("an error is logged") || fault.Contains("Exception"));

        string Decisions() => rig.server.Get(static () => LiveServer.current.decisions);

        // Follows one person through a whole reconnection in the order in which his client passes
        // its states: cut off, Reconnect, StartWait, and then a full turn. That turn shows that he
        // can play on and not merely that he is connected.
        void CutOff(Person cut, GameStateType state)
        {
            WaitFor(rig, cut, state);
            cut.line.Cut();
            WaitFor(rig, cut, Reconnect);
            rig.RunUntil("what he waits for", () => cut.game.Get(static () => new ScreenUser().Sees("GameBottomUI")), mostSeconds: 1);
            WaitFor(rig, cut, StartWait);
            PlayTurns(rig, cut, 1);
            // A client may end a turn a moment before the referee does.
            rig.RunUntil("the next pitch", () => rig.isBeforePitch, mostSeconds: 60);
            Assert.Empty(rig.Disagreements());
            // Compared as a pair, so a failure shows both clients' scores beside the server's.
            Assert.Equal((rig.boxScore, rig.boxScore), (host.boxScore, guest.boxScore));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_is_cut_off_as_the_last_play_ends_still_gets_the_result(bool both)
    {
        using var rig = Rig(2, delay: 60);
        var (host, guest) = StartPair(rig, innings: 1);
        // Read before the match is decided, so that a reward shows up as a difference at the end.
        long gold = Gold(guest);
        rig.RunUntil("the last play", () => rig.server.Get(static () => LiveServer.current.isDecided), mostSeconds: 60 * 60);
        // The line is cut as soon as the server knows the winner, before the clients are waited
        // for, so the result has to reach the guest after he is back.
        guest.line.Cut();
        if (both)
            host.line.Cut();
        // The host doesn't wait for the guest, who sees the last play's celebration later.
        rig.RunUntil("the host's end", () => host.isOver, mostSeconds: 90);
        rig.RunUntil("the guest's end", () => guest.isOver, mostSeconds: 90);
        Assert.Equal(rig.boxScore, guest.boxScore);
        Assert.True(Gold(guest) > gold);
    }

    [Fact]
    public void Who_comes_back_too_late_finds_the_lobby()
    {
        using var rig = Rig(2, delay: 60);
        var (host, guest) = StartPair(rig, innings: 9);
        WaitFor(rig, guest, Ready2Hit);
        guest.line.Cut();
        // The text is taken from the host's own game, so the comparison holds in whatever language
        // that runs.
        string notice = host.game.Get(static () => Manage.Utility.GetString(GProtocol.AX.otherHasLeftText));
        rig.RunUntil("the notice", () => host.game.Get(static () => ToastPopupUI.main!.txtMessage.text) == notice, mostSeconds: 5);
        // The number is read out here, so that what runs on the server needs nothing of the
        // guest's client.
        int late = guest.account;
        // Has the server give up on the guest at once, so his return is too late however quick it
        // is.
        rig.server.Do(() => LiveServer.current.GiveUpOn(late));
        rig.RunUntil("the lobby", () => guest.isInLobby, mostSeconds: 20);
        // The host must be able to play on without him.
        PlayTurns(rig, host, 1);
    }

    [Fact]
    public void A_run_counts_also_when_the_fielding_client_is_cut_off_before_it_has_told_the_relay()
    {
        using var rig = Rig(3, delay: 300);
        var (host, guest) = StartPair(rig, innings: 9);
        // A match may have no run but home runs; with these errors it has many.
        foreach (var person in rig.persons)
        {
            WaitFor(rig, person, StadiumInfo);
            // Set in both clients, as either may be the one whose fielders play the ball.
            person.game.Do(static () =>
            {
                PlayEngine.OPTION.AddFlag(Flag.Always_Fumble, true);
                PlayEngine.OPTION.AddFlag(Flag.Always_ThrowError, true);
            });
        }
        rig.RunUntil("a run", () => guest.game.Get(HasUntoldRun), mostSeconds: 60 * 60);
        host.line.Cut();
        PlayTurns(rig, guest, 1);
        // The guest has seen the run before the server was told. An empty list means that the
        // server didn't have to set him right.
        Assert.Empty(guest.corrections);

        // Picks the short time in which the guest is at bat, the ball is live and his engine has a
        // runner safely home, while the record of the play doesn't yet have him as scored. Cutting
        // the host, who fields, at this moment leaves the run known to the guest but not yet
        // reported.
        static bool HasUntoldRun() =>
            LiveClient.state == Control
            && LiveClient.match!.attackTeam.isMyTeam
            && Match.Instance.matchProtocol!.play is { isBallDead: false } play
            && play.runners.Exists(static runner =>
                !runner.hasScored && PlayEngine.GetRunner(RunnerRole.Of(runner.index)) is { isScore: true, isOut: false }
            );
    }

    /// <summary>A client that has just taken the fielders over may still see them end their play.</summary>
    [Fact]
    public void Nobody_is_called_out_once_the_relay_has_ended_the_turn()
    {
        using var rig = Rig(3);
        var (host, _) = StartPair(rig, innings: 9);
        rig.RunUntil("the relay's end of a turn", () => host.game.Get(HasEndedTurn));
        // Both counts are taken within one call, with the report of a catch in centre field
        // between them, so no step of the game can come in and change the outs for another reason.
        var (before, after) = host.game.Get(static () =>
        {
            int outs = LiveClient.match!.gameInfo.outCount;
            PlayEngine.CALLBACK_MANAGER.OnJudgeReport(Tarq.Mechanism.AI_REPORT.eAR_FLY_CATCH, E_PLAYER_POSITION.ePP_CF, default);
            return (outs, LiveClient.match.gameInfo.outCount);
        });
        Assert.Equal(before, after);

        // The play is gone from the protocol but the client is still in TurnEnd: a late report can
        // arrive just here.
        static bool HasEndedTurn() =>
            LiveClient.state == TurnEnd
            && Match.Instance.matchProtocol!.play == null
            && LiveClient.match!.gameInfo.hitResult is HitResult.Ball or HitResult.Strike;
    }

    [Fact]
    public void When_the_servers_are_killed_both_clients_find_the_lobby()
    {
        using var rig = Rig(4);
        var (host, guest) = StartPair(rig, innings: 1);
        WaitFor(rig, host, Throw);
        rig.server.Do(static () => LiveServer.current.Restart());
        rig.RunUntil("the lobby", () => host.isInLobby && guest.isInLobby, mostSeconds: 20);
    }

    [Fact]
    public void A_friendly_match_that_was_left_goes_on_where_it_stood()
    {
        using var rig = Rig(5);
        var host = rig.Enter();
        rig.StartFriendly(host, 0, innings: 3);
        PlayTurns(rig, host, 6);
        float tiredness = Tiredness(host);
        Assert.True(tiredness > 0);
        host.game.Do(static () =>
        {
            AppScene.Load(SceneType.MainMenuScene);
            NetworkManager.Inst.Disconnect(SERVER_TYPE.ASERVER);
        });
        // The lobby counts only once three seconds have passed, so that the wait doesn't end on
        // what was true before the disconnection took effect.
        double later = rig.seconds + 3;
        rig.RunUntil("the lobby", () => host.isInLobby && rig.seconds > later);
        host.game.Do(static () => LiveClient.current.GoOn());
        WaitFor(rig, host, Wait);
        // Every fielder is at his place.
        Assert.InRange(host.game.Get(() => Distance(E_PLAYER_POSITION.ePP_P, E_PLAYER_POSITION.ePP_C)), 17, 21);
        Assert.InRange(host.game.Get(() => Distance(E_PLAYER_POSITION.ePP_LF, E_PLAYER_POSITION.ePP_RF)), 50, 120);
        PlayTurns(rig, host, 2);
        // Only the turns played after the return are compared, the last two on each side.
        Assert.Equal(rig.turns[^2..], host.turns[^2..]);
        // He may have rested between two innings, but isn't as fresh as at the start.
        Assert.InRange(Tiredness(host), tiredness / 2, 1);

        static float Distance(E_PLAYER_POSITION one, E_PLAYER_POSITION other) =>
            System.Numerics.Vector3.Distance(
                PlayEngine.GetActor(one)!.model!.transform!.position,
                PlayEngine.GetActor(other)!.model!.transform!.position
            );

        // Zero is fresh and one is exhausted: a stamina rate of 0.8 gives 0.2, and after the
        // return at least 0.1 must be left of it.
        static float Tiredness(Person person) => 1 - person.game.Get(static () => LiveClient.match!.homeTeam.pitcher!.staminaRate);
    }

    [Fact]
    public void When_both_are_cut_off_for_long_the_match_waits_for_them()
    {
        using var rig = Rig(5, delay: 60);
        var (host, guest) = StartPair(rig, innings: 9);
        PlayTurns(rig, host, 3);
        WaitFor(rig, host, Control);
        foreach (var person in rig.persons)
            person.line.BreakDown(steps: 600);
        rig.RunUntil("the lobby", () => host.isInLobby && guest.isInLobby, mostSeconds: 20);
        // Ten minutes pass with nobody there. The limit of eleven leaves the wait room to end by
        // its condition.
        double later = rig.seconds + 10 * 60;
        rig.RunUntil("later", () => rig.seconds > later, mostSeconds: 11 * 60);
        foreach (var person in rig.persons)
            person.game.Do(static () => LiveClient.current.GoOn());
        PlayTurns(rig, host, 3);
        // The clients may write down a turn a little after the server, so they get three seconds
        // to catch up.
        rig.RunUntil("the same score for all", () => host.turns[^1] == rig.turns[^1] && guest.turns[^1] == rig.turns[^1], mostSeconds: 3);
    }
}
