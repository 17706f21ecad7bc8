/*
 * Tests pausing and what can be done from the pause menu: the back key, a pause in mid play,
 * substitutions, and the change between playing, watching and simulating. Each test stages a half
 * inning with Begin, then acts mainly through the screen user. Visible panels are checked along
 * with the state of the match itself, since a menu could close while the match stays paused.
 */
using Engine;
using Match;
using Match.UI;

namespace Tests.MatchUI;

public sealed class PauseTests : HandTest
{
    /// <summary>
    /// The two frames let the popups open or close before a test looks at them.
    /// </summary>
    void Back()
    {
        AppMaster.OnBack();
        Frames(2);
    }

    [Fact]
    public void The_back_key_closes_one_popup_at_a_time_and_does_not_open_the_pause_again()
    {
        Begin(InningType.Top);
        Back();
        foreach (string choice in new[] { "SoundOptions", "Substitute" })
        {
            user.Press($"GamePauseUI/{choice}");
            // The popup hides the pause menu, and going back must bring it up again with the match
            // still paused.
            Assert.False(user.Sees("GamePauseUI"));
            Back();
            Assert.True(user.Sees("GamePauseUI") && info.pause);
        }
        user.Strike(Key.Space);
        Back();
        Assert.False(user.Sees("GamePauseUI") || info.pause);
        WaitFor(GameStateType.Ready2Hit);
    }

    [Fact]
    public void A_match_that_is_paused_in_mid_play_shows_the_popup_and_throws_nothing_meanwhile()
    {
        Begin(InningType.Bottom);
        user.Wait(0.5f);
        // The user pitches in the bottom half, so the key starts his delivery and the pause falls
        // into it.
        user.Strike(Key.Space);
        // Pausing and at once returning must still leave the match held: after 3 seconds the
        // release state is unchanged, and only Resume lets the ball go.
        World.Pause(true);
        World.Pause(false);
        user.Wait(3);
        Assert.Equal(GameStateType.ThrowRelease, stage.state);
        Assert.False(Panel<ActionPlayUI>().pauseUI.playerChange.interactable);
        user.Press("GamePauseUI/Resume");
        WaitFor(GameStateType.Throw);
    }

    [Fact]
    public void The_back_key_pauses_and_resumes_between_two_pitches_only()
    {
        Begin(InningType.Top);
        Back();
        Assert.True(user.Sees("GamePauseUI") && info.pause);
        user.Wait(3);
        Assert.Equal(GameStateType.Ready2Hit, stage.state);
        Back();
        Assert.False(user.Sees("GamePauseUI") || info.pause);
        Assert.True(keys.PlayUntil(() => stage.state == GameStateType.Control));
        // With the ball in play the back key opens no pause, unlike at Ready2Hit above.
        Back();
        Assert.False(user.Sees("GamePauseUI") || info.pause);
    }

    [Fact]
    public void A_pinch_runner_comes_in_and_the_match_goes_on()
    {
        Begin(InningType.Top, bases: "1");
        user.Strike(Key.P);
        user.Press("GamePauseUI/Substitute");
        user.Press("PlayerChangeUI/Batter/Pick");
        // The later pick replaces the batter's, so the bench player comes in for the runner on
        // first.
        user.Press("PlayerChangeUI/Runner1/Pick");
        var best = Panel<PlayerChangeUI>().go_Bench.transform[0].GetComponent<PlayerChangeSubCardUI>()!;
        // Read before the change, to be compared with the runner on first afterwards.
        int incoming = best.playerChangeData!.cardTID;
        user.Wait(0.4f);
        mouse.Tap(Bench.Matches.HandPlayer.MiddleOf(best), Key.None);
        user.Press("PlayerChangeUI/Change");

        Assert.False(user.Sees("GamePauseUI") || info.pause);
        Assert.True(keys.PlayUntil(() => stage.state == GameStateType.Ready2Hit));
        Assert.Equal(incoming, Instance.GetPlayer(E_PLAYER_POSITION.ePP_RUNNER_1B)!.cardTID);
    }

    [Fact]
    public void Fielders_swap_but_a_fresh_pitcher_stays()
    {
        Begin(InningType.Bottom);
        var team = stage.match.defenseTeam;
        var shortstop = team.GetDefender(PlayerPosition.SS);
        user.Strike(Key.P);
        user.Press("GamePauseUI/Substitute");
        user.Press("PlayerChangeUI/Fielder1/Pick");
        Assert.Equal(Manage.Utility.GetStringFormat(9001059, 3), Panel<PlayerChangeUI>().label_SelectDesc.text);
        user.Press("PlayerChangeUI/Fielder6/Pick");
        // One fielder alone cannot be changed; had the pitcher been picked, he and the shortstop
        // would already make a pair.
        Assert.False(Panel<PlayerChangeUI>().button_Change.interactable);
        user.Press("PlayerChangeUI/Fielder4/Pick");
        user.Press("PlayerChangeUI/Change");
        Assert.Same(shortstop, team.GetDefender(PlayerPosition.SB));
    }

    [Fact]
    public void The_user_changes_between_playing_watching_and_simulating()
    {
        Begin(InningType.Top);
        user.Press("GameMenuUI/Watch");
        Assert.Equal((true, false), (user.Sees("ViewPlayUI"), user.Sees("BatterUI")));
        user.Press("GameMenuUI/Pause");
        user.Press("GamePauseUI/Resume");

        // A second press takes the request back for good, also from one who bats only and from the third inning on.
        var menu = Panel<ViewPlayUI>().menuUI;
        info.RestorePlayStyle(PlayStyle.Attack | PlayStyle.AI, 2);
        // The first press asks for play by hand, the second withdraws it, and the style and the
        // passed inning of 2 must come back as they were.
        menu.OnManualMode();
        menu.OnManualMode();
        Assert.Equal(
            (PlayModuleType.SingleView, PlayStyle.Attack | PlayStyle.AI, 2),
            (stage.match.gameModule.nextModuleType, info.playStyle, info.passInning)
        );

        menu.OnSimulationMode();
        Assert.True(keys.PlayUntil(() => user.Sees("SimulPlayUI")));
        Back();
        user.Press("GamePauseUI/Resume");
        user.Press("GameMenuUI/Play");
        Assert.True(keys.PlayUntil(() => stage.match.isManualGame && stage.state == GameStateType.Ready2Hit));
        Assert.True(keys.PlayUntil(() => stage.state == GameStateType.TurnEnd));
        Assert.False(user.Sees("SimulPlayUI") || user.Sees("ViewPlayUI"));
    }
}
