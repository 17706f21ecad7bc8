/*
 * Plays live matches between clients and a relay and checks that they agree, and that slow, idle,
 * frozen or damaging participants don't stop the match. A test builds a rig, lets persons enter,
 * starts a friendly match and drives all of them through the rig until a state or condition comes.
 * Static objects such as LiveClient and Match.Instance belong to one person's program, so they are
 * reached inside game.Do or game.Get. Conditions take a limit in seconds where the delay itself is
 * under test.
 */
using Bench.Relay;
using Match;
using static Match.GameStateType;
using Flag = Tarq.Mechanism.Option.Flag;
using Person = Bench.Relay.LiveRig.Person;

namespace Tests.LiveMatches;

public sealed class LiveMatchTests : LiveMatchTest
{
    /// <summary>
    /// Key of the text, which is looked up in the client's own program for the comparison.
    /// </summary>
    const int textSlowLine = 1100098;

    static bool SeesNotice(Person person) => person.game.Get(static () => new ScreenUser().Sees("GameInformationUI/Notice"));

    static bool IsToldToWait(Person person) => person.game.Get(static () => new ScreenUser().Sees("NetMatchTimerUI/Waiting"));

    [Theory]
    [InlineData(150, false)]
    [InlineData(0, true)]
    public void After_every_turn_the_clients_have_the_referees_score_outs_and_runners(int delay, bool againstComputer)
    {
        using var rig = Rig(1, delay);
        var host = rig.Enter();
        // Taken before the match, as the reward at the end is measured against it.
        long gold = Gold(host);
        // An account of 0 stands for the computer as opponent. Otherwise a second person enters
        // here, before the match starts, and is then part of rig.persons.
        rig.StartFriendly(host, againstComputer ? 0 : rig.Enter().account, innings: 1);
        foreach (var person in rig.persons)
            person.game.Do(static () => LiveClient.current.WatchPicture());
        rig.PlayToEnd([.. rig.persons]);

        EngineTest.None(rig.Faults());
        // Without a lower bound, lists that are all empty would pass the comparisons below.
        Assert.InRange(rig.turns.Length, 6, 500);
        foreach (var person in rig.persons)
        {
            Assert.Equal(rig.turns, person.turns);
            Assert.Equal(rig.boxScore, person.boxScore);
            // Corrections of other kinds are tolerated; a client that has to be corrected in its
            // fielding has worked out the play differently from the referee.
            Assert.DoesNotContain(person.corrections, static play => play.StartsWith("fielding"));
            Assert.DoesNotContain(person.flaws, static flaw => flaw.Contains(Bench.Matches.Fault.runnerJumps));
            // Before a pitch all are put into their places, and a stealer on his lead.
            Assert.DoesNotContain(person.jumps, static jump => !jump.Contains("BatterAdmission") && !jump.Contains("ThrowStart"));
        }
        Assert.True(Gold(host) > gold);
    }

    [Theory]
    [InlineData(Flag.Always_Fumble)]
    [InlineData(Flag.Always_Juggle)]
    [InlineData(Flag.Always_ThrowError)]
    public void Errors_stand_in_all_three_books(Flag mishap)
    {
        // The lambda below captures this plain number and turns it back into a flag inside the
        // person's program.
        int flag = (int)mishap;
        using var rig = Rig(8, delay: 60);
        var (host, guest) = StartPair(rig, innings: 9);
        foreach (var person in rig.persons)
        {
            WaitFor(rig, person, StadiumInfo);
            person.game.Do(() => Tarq.Mechanism.Instance.OPTION.AddFlag((Flag)flag, true));
        }
        // Even with the flag set, an error needs a ball in play, so the turns go on in blocks of
        // 20 until the referee's box score has one.
        do PlayTurns(rig, host, 20);
        while (!rig.boxScore.Contains("Error"));
        // In mid-play one client may still lag behind the referee. Once both wait for the next
        // pitch, the three box scores can be compared.
        rig.RunUntil("the next pitch", () => host.state == Ready2Hit && guest.state == Ready2Hit);
        Assert.Equal((rig.boxScore, rig.boxScore), (host.boxScore, guest.boxScore));
    }

    [Fact]
    public void A_substitution_reaches_both_and_the_computer_plays_for_a_user_who_idles()
    {
        using var rig = Rig(3);
        var (host, guest) = StartPair(rig, innings: 9);
        // An idle client makes no moves by itself, which leaves the host's to the test.
        host.game.Do(static () => LiveClient.current.isIdle = true);
        WaitFor(rig, host, Ready2Hit);
        // The window is minimized for a moment. The match has gone on, and he gets back in.
        host.game.Do(static () => Engine.World.Pause(true));
        host.game.Do(static () => Engine.World.Pause(false));
        Assert.Equal(Reconnect, host.state);
        WaitFor(rig, host, Ready2Hit);
        foreach (var person in rig.persons)
            person.game.Do(static () => Match.Instance.OnBack());
        WaitFor(rig, host, Pause);
        rig.RunUntil(
            "both menus, without the notice of the other one's",
            () => IsInMenu(host) && IsInMenu(guest) && !SeesNotice(host) && !SeesNotice(guest),
            mostSeconds: 3
        );
        // Names the seventh pitcher as coming in and the current one as going out, and returns the
        // newcomer's id, by which the guest's copy of the team is checked later.
        int reliever = host.game.Get(static () =>
        {
            var team = LiveClient.match!.homeTeam;
            Match.Instance.OnChangePlayer([new(1, team.pitchers[6]!.cardTID, team.pitcher!.cardTID)]);
            return team.pitchers[6]!.cardTID;
        });
        // The other one still looks into his own menu, which has paused the match for both.
        rig.RunUntil("the end of his pause", () => !host.game.Get(static () => LiveClient.match!.gameInfo.isMyPause), 3);
        rig.Step();
        // The host has left his menu, but the match stays paused until the guest resumes too. The
        // change of player is shown after that.
        Assert.Equal((false, true, Pause), (IsInMenu(host), IsInMenu(guest), host.state));
        Assert.True(SeesNotice(host), "He isn't told that the other one's pause goes on.");
        guest.game.Do(static () => new ScreenUser().Press("GamePauseUI/Resume"));
        WaitFor(rig, guest, ChangePlayer);
        Assert.Equal(
            (reliever, 1),
            guest.game.Get(static () => (LiveClient.match!.homeTeam.pitcher!.cardTID, LiveClient.match.homeTeam.pauseCount))
        );

        // He takes the ball and never lets go; then he does nothing at all.
        WaitFor(rig, host, Ready2Hit);
        host.game.Do(static () => Match.Instance.gameInterface!.OnPitchRelease());
        PlayTurns(rig, host, 1);
        rig.RunUntil("the warning", () => host.game.Get(static () => new ScreenUser().Sees("IdleWarningUI/Box")), mostSeconds: 90);
        // The warning comes first and changes nothing yet: the host still plays himself. The
        // switch to the computer has a limit of its own below.
        Assert.False(host.game.Get(static () => LiveClient.match!.isViewGame || new ScreenUser().Sees("NetMatchTimerUI/Clock")));
        rig.RunUntil("the switch", () => host.game.Get(static () => LiveClient.match!.isViewGame), mostSeconds: 90);
        Assert.True(host.game.Get(static () => new ScreenUser().Sees("GameMenuUI/StandIn")));
        PlayTurns(rig, host, 2);
        Assert.True(guest.game.Get(static () => LiveClient.match!.opTeam.isAI));

        WaitFor(rig, host, TurnEnd);
        host.game.Do(static () =>
        {
            // Ends the idling before the button is pressed, or the client would go on making no
            // moves after taking over again.
            LiveClient.current.isIdle = false;
            new ScreenUser().Press("GameMenuUI/Play");
        });
        PlayTurns(rig, host, 2);
        Assert.False(guest.game.Get(static () => LiveClient.match!.opTeam.isAI));
        EngineTest.None(rig.Faults());
    }

    /// <summary>
    /// Tells the menu by its resume button.
    /// </summary>
    static bool IsInMenu(Person person) => person.game.Get(static () => new ScreenUser().Sees("GamePauseUI/Resume"));

    [Fact]
    public void A_user_who_waits_for_the_other_is_told_so()
    {
        using var rig = Rig(3);
        var (host, guest) = StartPair(rig, innings: 9);
        foreach (var person in rig.persons)
            person.game.Do(static () => LiveClient.current.isIdle = true);

        // The batter is ready at once, and the pitcher lets the countdown run out.
        WaitFor(rig, guest, Ready2Hit);
        // Just the guest, who bats, acts here. The notice is due to him and not to the host, for
        // whom the match is waiting.
        guest.game.Do(static () => Match.Instance.gameInterface!.OnBatterReady());
        rig.RunUntil("the notice", () => IsToldToWait(guest), 3);
        Assert.False(IsToldToWait(host));

        // Both score a sacrifice only when they know of the bunt.
        WaitFor(rig, guest, ThrowWait);
        // The bunt is pressed before the pitch and released during it. Each change has to reach
        // the pitcher's client too, within 3 seconds.
        guest.game.Do(static () => Match.Instance.gameInterface!.OnPressBunt(BuntType.Left));
        WaitFor(rig, guest, Throw);
        rig.RunUntil("the bunt", () => IsBunt(guest) && IsBunt(host), 3);
        guest.game.Do(static () => Match.Instance.gameInterface!.OnReleaseBunt(BuntType.Left));
        rig.RunUntil("the change of mind", () => !IsBunt(guest) && !IsBunt(host), 3);

        // False as well while there is no play, since the pattern doesn't match null.
        static bool IsBunt(Person person) => person.game.Get(static () => Match.Instance.matchProtocol!.play is { isBunt: true });
    }

    [Fact]
    public void When_the_other_ones_program_stands_still_in_a_play_he_is_waited_for_and_then_replaced()
    {
        using var rig = Rig(3);
        var (host, guest) = StartPair(rig, innings: 9);
        WaitFor(rig, host, Throw);
        // A frozen person's program stands still while the rig runs the others, as if it hung.
        // Null lets it go on.
        rig.frozen = guest;
        rig.RunUntil("the notice to the pitcher", () => IsToldToWait(host), mostSeconds: 6);
        // Waiting must not carry the host on into the next state without the guest.
        Assert.Equal(Throw, host.state);
        rig.frozen = null;

        WaitFor(rig, guest, Control);
        rig.frozen = host;
        WaitFor(rig, guest, ControlEnd);
        rig.RunUntil("the notice", () => IsToldToWait(guest), mostSeconds: 5);
        // One step may be waited out for him. Of the next one he doesn't even hear.
        int turns = guest.turnCount;
        // The count has to rise by two: the first turn may be the one in which the host froze, and
        // the second shows that the match goes on without him. The limit allows for two full steps
        // of the referee and 40 seconds of play.
        rig.RunUntil("the next turns", () => guest.turnCount > turns + 1, mostSeconds: 2 * Server.Referee.stepSeconds + 40);
    }

    [Fact]
    public void The_score_between_two_halves_stands_until_both_users_go_on()
    {
        using var rig = Rig(1);
        var (host, _) = StartPair(rig, innings: 1);
        WaitFor(rig, host, ChangeInning);
        // Neither skips the score.
        foreach (var person in rig.persons)
            person.game.Do(static () => LiveClient.current.isIdle = true);
        WaitFor(rig, host, ChangeInningEnd);
        // Looks at every single step, so that a score that vanishes even briefly before the state
        // ends is noticed.
        while (host.state == ChangeInningEnd)
        {
            Assert.True(host.game.Get(static () => new ScreenUser().Sees("GameInningChangeUI")));
            rig.Step();
        }
        Assert.False(host.game.Get(static () => new ScreenUser().Sees("GameInningChangeUI")));
    }

    [Fact]
    public void A_slow_line_is_reported_and_further_readings_leave_the_open_popup_alone()
    {
        const string mark = "opened once";
        using var rig = Rig(1, delay: 800);
        var (host, _) = StartPair(rig, innings: 9);
        rig.RunUntil("the popup", () => host.game.Get(static () => MessagePopupUI.main is { isActive: true }), mostSeconds: 90);
        Assert.Equal(host.game.Get(static () => Manage.Utility.GetString(textSlowLine)), Message());

        // Marks the open popup. If a later reading of the slow line opened it again, its text
        // would replace the mark.
        host.game.Do(static () => MessagePopupUI.main!.label_Msg.text = mark);
        PlayTurns(rig, host, 2);
        Assert.Equal(mark, Message());

        string Message() => host.game.Get(static () => MessagePopupUI.main!.label_Msg.text);
    }

    [Fact]
    public void A_simulated_match_ends_once_and_with_the_relays_record()
    {
        using var rig = Rig(7, delay: 150);
        var host = rig.Enter();
        long gold = Gold(host);
        // The 0 is again the computer as opponent.
        rig.StartFriendly(host, 0, innings: 0);
        // Only the last inning is played: the record skips the others before the client gets it for the start.
        rig.RunUntil("the change of style", () => rig.server.Get(static () => LiveServer.current.SkipToInning(9)));
        WaitFor(rig, host, GameEnd);
        // Kept from the moment the client ends, to be compared with the relay's record after the
        // rewards and one more step. A second ending or a late change would show there.
        string atTheEnd = host.boxScore;
        rig.RunUntil("the rewards", () => Gold(host) > gold, mostSeconds: 5);
        rig.Step();
        Assert.Equal((GameEnd, atTheEnd), (host.state, rig.boxScore));
    }

    [Fact]
    public void Damaged_messages_crash_and_hang_neither_the_relay_nor_the_other_client()
    {
        using var rig = Rig(6);
        // Declared after the rig and therefore disposed before it, while the rig still exists.
        using var vandal = new Vandal(rig, 6, innings: 9);
        vandal.Run(3000);
        EngineTest.None(vandal.crashes);
        // Shows that the match was really played under the damaged messages; a match that never
        // began would have no crashes either.
        Assert.NotEmpty(rig.turns);
    }
}
