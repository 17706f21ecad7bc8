using Bench.Hands;

namespace Tests.App;

/// <summary>A short run of the bench's random hands. When it fails, "bench -- hands N SEED FROM" repeats it with the whole log.</summary>
public class RandomHandsTests : EngineTest
{
    [Fact]
    public void Random_hands_meet_no_fault()
    {
        List<string> report = [];
        var (faults, scenes) = RandomHands.Play(home, 1500, 1, report.Add);
        // The run has judged them: answers that were lost with their connection are no faults.
        TakeErrors();
        Assert.True(faults == 0, string.Join('\n', report));
        Assert.True(scenes.Length >= 9, $"It has only been in {string.Join(", ", scenes)}");
    }
}
