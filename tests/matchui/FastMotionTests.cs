/*
 * Watches simulated matches at high speed and checks that the displays keep pace with the batters.
 * RunHalfInning calls a look function at each check of the stage, and that function compares the
 * panels with the state of the moment. The first test does so with the details open and then
 * closed, carrying the last batter over in calledOut; the second orders a certain batted ball and
 * reads the row it leaves in the play-by-play.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Match.UI;

namespace Tests.MatchUI;

public sealed class FastMotionTests : HandTest
{
    /// <summary>The next batter is there at once, long before the result of the last one has been seen.</summary>
    [Fact]
    public void What_is_shown_of_a_batter_does_not_run_into_the_next_ones_turn()
    {
        stage = new MatchStage(3, PlayStyle.Simul);
        stage.RunUntil(() => stage.state == GameStateType.Ready2Hit);
        // One fixed step in a frame, though the simulation runs fast.
        stage.frameTime = Clock.fixedDelta / Clock.timeScale;
        user.Press("SimulDetailViewUI/ShowDetails");
        var details = Panel<SimulDetailViewUI>();
        Match.Player? calledOut = null;
        RunHalfInning(() =>
        {
            // Remembers who batted last, because after the third out the card must go on showing
            // him although the next half is being prepared.
            if (stage.state == GameStateType.TurnEnd)
                calledOut = Hud.batter;
            else if (stage.state == GameStateType.Throw)
            {
                // He may make the third out on his first pitch.
                calledOut = Hud.batter;
                Assert.Equal(calledOut!.name, details.batterBlock.card.playerBase!.name);
            }
            else if (info.outCount >= 3)
            {
                Assert.Equal(calledOut!.name, details.batterBlock.card.playerBase!.name);
                // Also for one who opens them only now.
                details.OnClickDetial();
                details.OnClickDetial();
            }
        });

        // Pressed again, the button closes the details, and the large call of the result can be
        // watched instead.
        user.Press("SimulDetailViewUI/ShowDetails");
        var call = Panel<TurnResultUI>();
        int firstPitches = 0;
        RunHalfInning(() =>
        {
            if (stage.state == GameStateType.TurnEnd)
                calledOut = Hud.batter;
            else if (stage.state == GameStateType.Throw && Hud.batter != calledOut)
            {
                firstPitches++;
                Assert.False(call.isActive, $"\"{call.label_Result.text}\" stands over the next batter's first pitch");
            }
        });
        // Without such a moment the check above would never have run.
        Assert.True(firstPitches > 0);
    }

    /// <summary>
    /// The numbers are the text and the colour expected in the row. Both kinds of out share theirs,
    /// so the row does not tell them apart.
    /// </summary>
    [Theory]
    [InlineData("single", 9001029, 15)]
    [InlineData("groundout", 9001026, SimulDetailViewUI.outColor)]
    [InlineData("fly out", 9001026, SimulDetailViewUI.outColor)]
    public void The_play_by_play_names_a_hit_and_an_out(string play, int text, int color)
    {
        stage = new MatchStage(1, PlayStyle.Simul);
        stage.Begin(new());
        stage.RunUntil(() => stage.state == GameStateType.Ready2Hit);
        stage.frameTime = Clock.fixedDelta / Clock.timeScale;
        user.Press("SimulDetailViewUI/ShowDetails");
        var hit = play switch
        {
            "single" => BattedBall.Liner(-27, 66),
            "groundout" => BattedBall.Grounder(13, 36),
            _ => BattedBall.Fly(0, 90),
        };
        // Ordered once the batter is ready, so that it applies to his coming turn.
        stage.Order(new() { hit = hit });
        var row = Panel<SimulDetailViewUI>().lst_SituationUIs[0];
        // The row is filled only after the play, hence the wait until it is switched on.
        Assert.True(stage.RunUntil(() => row.root.activeSelf));
        Assert.Equal((Manage.Utility.GetString(text), ColorRegister.GetColor(color)), (row.label_Result.text, row.sprite_Result.color));
    }

    /// <summary>
    /// Ends when the other side's first batter is ready, not at the third out, so the change of
    /// sides is watched too. The look comes before the test for the end and therefore also sees the
    /// last moment.
    /// </summary>
    void RunHalfInning(Action look)
    {
        var half = info.inningType;
        stage.RunUntil(() =>
        {
            look();
            return info.inningType != half && stage.state == GameStateType.Ready2Hit;
        });
    }
}
