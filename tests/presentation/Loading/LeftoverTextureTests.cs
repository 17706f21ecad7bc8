using Bench.Matches;
using Engine;
using Match;

namespace Tests.Presentation;

/// <summary>The same as <see cref="LeftoverTests"/> for what only the window has.</summary>
public class LeftoverTextureTests : WindowTest
{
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

    /// <summary>The bytes of all textures during the match.</summary>
    long PlayAndLeave(int seed)
    {
        long used;
        using (var stage = new MatchStage(seed, runFrame: World.Step))
        {
            Assert.True(stage.RunUntil(() => stage.state == GameStateType.Control));
            window.Draw();
            used = window.textureBytes;
        }
        Scenes.Load("Gallery");
        for (int i = 0; i < 10; i++)
            window.Frame(1 / 60f);
        window.Draw();
        return used;
    }
}
