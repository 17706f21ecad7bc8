namespace Bench.Hands;

/// <summary>Chooses among controls: rather those that were seldom used, and those that have led to such ones before.</summary>
sealed class Curiosity(Random random)
{
    /// <summary>What is left of a control's appeal for the one that leads to it.</summary>
    const double fading = 0.7;

    readonly Dictionary<string, int> uses = [];
    readonly Dictionary<string, double> promises = [];
    string? last;

    public int controlsUsed => uses.Count;

    public Target Choose(List<Target> targets)
    {
        // A long list is not worth more than a button.
        var kinds = targets.GroupBy(static target => target.name).ToList();
        if (last != null)
            promises[last] = fading * kinds.Max(kind => Appeal(kind.Key));
        double left = random.NextDouble() * kinds.Sum(kind => Weight(kind.Key));
        var chosen = kinds.Find(kind => (left -= Weight(kind.Key)) <= 0) ?? kinds[^1];
        last = chosen.Key;
        uses[last] = uses.GetValueOrDefault(last) + 1;
        return chosen.ElementAt(random.Next(chosen.Count()));
    }

    /// <summary>What comes next is not the work of the last control.</summary>
    public void LoseTrack() => last = null;

    double Appeal(string name) => Math.Max(1.0 / (1 + uses.GetValueOrDefault(name)), promises.GetValueOrDefault(name));

    double Weight(string name) => Math.Pow(Appeal(name), 2);
}
