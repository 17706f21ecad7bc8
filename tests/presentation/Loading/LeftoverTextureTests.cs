using Bench.Matches;
using Engine;
using Match;

namespace Tests.Presentation;

/// <summary>The same as <see cref="LeftoverTests"/> for what only the window has.</summary>
public class LeftoverTextureTests : WindowTest
{
    List<WeakReference> left = [];

    [WindowFact]
    public void A_match_leaves_no_texture_behind()
    {
        // The first match brings what stays for good.
        long inFirst = PlayAndLeave(1),
            before = window.textureBytes;
        Assert.True(inFirst > before);
        PlayAndLeave(2);
        Assert.Equal(before, window.textureBytes);
    }

    /// <summary>What the window keeps of its last picture would hold the whole scene, just when memory is given back.</summary>
    [WindowFact]
    public void The_window_holds_no_object_of_a_match_that_was_left()
    {
        PlayAndLeave(1);
        Host.UnloadUnused();
        window.Frame(1 / 60f);
        Assert.Empty(left.Select(static o => o.Target).OfType<object>());
    }

    /// <summary>The bytes of all textures during the match.</summary>
    long PlayAndLeave(int seed)
    {
        long used;
        using (var stage = new MatchStage(seed, runFrame: World.Step))
        {
            Assert.True(stage.RunUntil(() => stage.state == GameStateType.Control));
            window.Draw();
            used = window.textureBytes;
            left = LeftoverTests.ObjectsOf(stage);
        }
        Scenes.Load("Gallery");
        for (int i = 0; i < 10; i++)
            window.Frame(1 / 60f);
        window.Draw();
        return used;
    }
}
