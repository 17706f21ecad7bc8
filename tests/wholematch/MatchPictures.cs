using Bench.Matches;
using Engine;
using Match;

namespace Tests.WholeMatches;

/// <summary>A match in the window. Only the moments that are written to artifacts/ are drawn.</summary>
public class MatchPictures : WindowTest
{
    [WindowFact]
    public void The_loading_page()
    {
        AppMaster.Checking();
        GameLoadingPageUI.Open();
        GameLoadingPageUI.Doing(0.6f);
        Frames(2);
        Save("match-loading");
        Assert.Equal("Warming up 60%", GameLoadingPageUI.main!.txt_Loading.text);
    }

    [WindowFact]
    public void Nine_innings_run_in_the_window()
    {
        using var stage = new MatchStage(1, runFrame: World.Step);
        var drawn = new HashSet<GameStateType>();
        var last = GameStateType.None;
        bool hasEnded = stage.RunUntil(() =>
        {
            // From the second frame of a state on, its camera stands.
            if (stage.state == last && drawn.Add(last))
                Save($"match-{drawn.Count:00}-{last}");
            last = stage.state;
            return last == GameStateType.GameExit;
        });
        Assert.True(hasEnded, string.Join('\n', stage.watcher.faults));
        Assert.Superset(
            new HashSet<GameStateType> { GameStateType.ThrowStart, GameStateType.Throw, GameStateType.Hit, GameStateType.Control },
            drawn
        );
    }
}
