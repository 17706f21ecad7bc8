namespace Bench.Matches;

/// <summary>
/// How often something happens in played matches that the scorer doesn't write down, beside the range of a real league.
/// Whoever watches the plays adds to it.
/// </summary>
sealed class PlayRates
{
    static readonly Dictionary<string, (double least, double most)> realLeague = new()
    {
        // Of the singles to the outfield with a man on first and nobody on second.
        ["first-to-third"] = (0.22, 0.33),
        // Of the runners from first who try for home on a double.
        ["home-from-first-out"] = (0, 0.06),
        // A match.
        ["outs-at-home"] = (0.15, 0.4),
        // Of the throws to a base.
        ["pick-offs-wild"] = (0, 0.02),
    };

    readonly Dictionary<string, (int count, int cases)> seen = [];

    public void Add(string name, bool happened) => Add(name, happened ? 1 : 0, 1);

    public void Add(string name, int count, int cases)
    {
        var before = seen.GetValueOrDefault(name);
        seen[name] = (before.count + count, before.cases + cases);
    }

    public void Print()
    {
        foreach (var (name, (least, most)) in realLeague)
        {
            var (count, cases) = seen.GetValueOrDefault(name);
            double value = (double)count / cases;
            string outside = value < least || value > most ? " OUTSIDE" : "";
            Console.WriteLine(
                FormattableString.Invariant($"{$"{name} {value:F3}", -26} (real {least} to {most}; {count} of {cases}){outside}")
            );
        }
    }
}
