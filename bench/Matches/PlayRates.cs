namespace Bench.Matches;

/// <summary>
/// How often something happens in played matches that the scorer doesn't write down, beside the range of a real league.
/// Whoever watches the plays adds to it.
/// </summary>
sealed class PlayRates
{
    public const string groundersPastUsual = "grounders-past-usual",
        groundersPastShift = "grounders-past-shift";
    const string shiftHelps = "shift-helps";

    /// <summary>A range is missing where the figure follows from the rules of play, whatever the tables say.</summary>
    static readonly Dictionary<string, (double least, double most)?> realLeague = new()
    {
        // Of the singles to the outfield with a man on first and nobody on second.
        ["first-to-third"] = (0.22, 0.33),
        // Of the runners from first who try for home on a double.
        ["home-from-first-out"] = (0, 0.06),
        // A match.
        ["outs-at-home"] = (0.15, 0.4),
        // Of the throws to a base.
        ["pick-offs-wild"] = (0, 0.02),
        // More than 15 degrees to that side, of all grounders and of all flies.
        ["grounders-pulled"] = (0.45, 0.62),
        ["grounders-opposite"] = (0.08, 0.22),
        ["flies-pulled"] = null,
        ["flies-opposite"] = (0.28, 0.45),
        // How much higher the average on grounders is against the usual infield.
        [shiftHelps] = null,
        // Of the relievers.
        ["relievers-with-bases-empty"] = (0, 0.08),
        ["relievers-at-inning"] = (0.5, 1),
        // Of the ninth innings with a lead of one to three.
        ["closer-starts-ninth"] = (0.6, 1),
        // More than 5 mph below the same man's average, of all four-seamers.
        ["slow-fastballs"] = (0, 0.03),
    };

    readonly Dictionary<string, (int count, int cases)> seen = [];

    public void Add(string name, bool happened) => Add(name, happened ? 1 : 0, 1);

    public void Add(string name, int count, int cases)
    {
        var before = seen.GetValueOrDefault(name);
        seen[name] = (before.count + count, before.cases + cases);
    }

    double Share(string name)
    {
        var (count, cases) = seen.GetValueOrDefault(name);
        return (double)count / cases;
    }

    public void Print()
    {
        foreach (var (name, real) in realLeague)
        {
            var (count, cases) = seen.GetValueOrDefault(name == shiftHelps ? groundersPastShift : name);
            double value = name == shiftHelps ? Share(groundersPastUsual) - Share(groundersPastShift) : Share(name);
            string range = real is var (least, most) ? FormattableString.Invariant($"real {least} to {most}; ") : "",
                outside = value < real?.least || value > real?.most ? " OUTSIDE" : "";
            Console.WriteLine(FormattableString.Invariant($"{$"{name} {value:F3}", -26} ({range}{count} of {cases}){outside}"));
        }
    }
}
