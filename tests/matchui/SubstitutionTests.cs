using Bench.Matches;
using Match;
using Match.UI;

namespace Tests.MatchUI;

public sealed class SubstitutionTests : EngineTest
{
    [Fact]
    public void Who_comes_into_the_game_is_introduced_by_name()
    {
        // In a close ninth the computer changes somebody sooner or later.
        for (int seed = 1; seed <= 10; seed++)
        {
            using var stage = new MatchStage(seed);
            stage.Begin(
                new()
                {
                    inning = 9,
                    half = InningType.Bottom,
                    bases = "23",
                    outs = 1,
                }
            );
            stage.RunUntil(() => stage.state is GameStateType.ChangePlayer or GameStateType.Throw);
            if (stage.state != GameStateType.ChangePlayer)
                continue;
            stage.Frame();
            var panel = HandPlayer.display.GetInChildren<GameAdmissionUI>()!;
            Assert.True(panel.isActive);
            Assert.Equal(stage.match.gameAct.change.newcomer!.name, panel.label_Name.text);
            return;
        }
        Assert.Fail("nobody was changed");
    }
}
