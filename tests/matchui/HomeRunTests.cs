/*
 * Checks that one skip during a home run still counts its runs and leaves out the dugout scene, by
 * noting the states in which the steps of the staged play end.
 */
using Bench.Matches;
using Match;
using Match.UI;

namespace Tests.MatchUI;

public sealed class HomeRunTests : EngineTest
{
    [Fact]
    public void One_press_skips_the_trot_and_the_dugout_and_the_runs_count()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = "1" });
        HashSet<GameStateType> seen = [];
        // Add is true only on the first step in a state, so the skip is pressed once.
        stage.onStepEnds = () =>
        {
            // The home run ties or breaks the game, so that the dugout would celebrate it.
            if (seen.Add(stage.state) && stage.state == GameStateType.HomeRun)
                HandPlayer.display.GetInChildren<GameHomerunUI>()!.OnHomerunUISkip();
        };
        var homeRun = stage.Play(new() { hit = BattedBall.Fly(-25, 122) });
        Assert.Equal((2, true, false), (homeRun!.runs, seen.Contains(GameStateType.Score), seen.Contains(GameStateType.HomeRunDugout)));
    }
}
