using Bench.Matches;
using Engine;
using Match;

namespace Tests.Presentation;

/// <summary>Whoever plays all evening needs no more memory than for the second match.</summary>
public class LeftoverTests : EngineTest
{
    readonly Mixer mixer = new();

    [Fact]
    public void A_match_leaves_no_object_and_no_voice_behind()
    {
        Host.platform = new HeadlessPlatform { sound = new MixedSound(mixer) };
        // The first match brings what stays for good.
        PlayAndLeave(1);
        var before = Objects();
        int voices = mixer.voiceCount;
        PlayAndLeave(2);
        Assert.Equal(before, Objects());
        Assert.Equal(voices, mixer.voiceCount);
    }

    [Fact]
    public void Nothing_holds_the_objects_of_a_match_that_was_left()
    {
        Host.platform = new HeadlessPlatform { sound = new MixedSound(mixer) };
        var left = PlayAndLeave(1);
        GC.Collect();
        Assert.Empty(left.Select(static o => o.Target).OfType<object>());
    }

    /// <summary>Leaves in the middle of a play, with all its people and sounds.</summary>
    /// <returns>The objects of the match.</returns>
    List<WeakReference> PlayAndLeave(int seed)
    {
        List<WeakReference> left;
        using (var stage = new MatchStage(seed, runFrame: World.Step))
        {
            Assert.True(stage.RunUntil(() => stage.match.gameInfo.outCount == 2 && stage.state == GameStateType.Control));
            left = ObjectsOf(stage);
        }
        Assert.NotEqual(0, mixer.voiceCount);
        Scenes.Load("Gallery");
        Frames(10);
        // Voices fade out in the next piece that the speakers ask for.
        mixer.Mix(new float[1000]);
        return left;
    }

    /// <summary>The match and the topmost objects of its scene, without holding them.</summary>
    internal static List<WeakReference> ObjectsOf(MatchStage stage) =>
        [
            .. World
                .rootObjects.Where(static root => !root.survivesScenes)
                .Append<object>(stage.match)
                .Select(static o => new WeakReference(o)),
        ];

    static string[] Objects() => [.. World.rootObjects.SelectMany(Below).Order(StringComparer.Ordinal)];

    static IEnumerable<string> Below(GameObject at) =>
        Enumerable
            .Range(0, at.transform.childCount)
            .SelectMany(i => Below(at.transform[i].gameObject))
            .Select(path => $"{at.name}/{path}")
            .Prepend(at.name);
}
