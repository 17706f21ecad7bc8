namespace Bodies;

/// <summary>All motions of people by name, in the sets that controllers ask for: <c>&lt;Clips from="Bodies/Fielding"/&gt;</c>.</summary>
public static partial class Repertoire
{
    public sealed record Entry(string name, Take take, Side strong = Side.R);

    static readonly Dictionary<string, Lazy<Entry[]>> sets = new()
    {
        ["Fielding"] = new(() => [.. Fielders(), .. Battery(), .. HitCatches(), .. Throws(), .. Receipts(), .. Tags()]),
        ["Batting"] = new(() => [.. Batters()]),
        ["Running"] = new(() => [.. Runners()]),
        ["Plain"] = new(() => [.. Everybody()]),
        ["Scenes"] = new(() => [.. Scenes()]),
    };

    /// <summary>The special batting and pitching forms, by the names that the tables give them.</summary>
    static readonly Dictionary<string, Lazy<Entry[]>> forms = new()
    {
        ["P_R"] = new(() => PitchingForm(Side.R, overhand)),
        ["P_L"] = new(() => PitchingForm(Side.L, overhand)),
        ["P11000001"] = new(() => PitchingForm(Side.R, sidearm)),
        ["P11000004"] = new(() => PitchingForm(Side.L, sidearm)),
        ["P11000002"] = new(() => PitchingForm(Side.R, submarine)),
        ["P11000005"] = new(() => PitchingForm(Side.L, submarine)),
        ["P11000006"] = new(() => PitchingForm(Side.R, overTheTop)),
        ["P11000007"] = new(() => PitchingForm(Side.L, overTheTop)),
        ["B00000001"] = new(() => BattingForm(Side.R, "wait", "ready", "hit")),
        ["B00000002"] = new(() => BattingForm(Side.L, "wait", "ready", "hit")),
    };

    static readonly double[] armSlots = [overhand, sidearm, submarine];

    public static IEnumerable<Entry> all => sets.Values.Concat(forms.Values).SelectMany(set => set.Value);

    /// <summary>Every known stance, swing and delivery once.</summary>
    public static IEnumerable<string> styles =>
        [
            .. Enumerable
                .Range(0, Math.Max(Stance.known.Length, SwingStyle.known.Length))
                .Select(i => BattingStyle('R', i % Stance.known.Length, i % SwingStyle.known.Length)),
            .. Enumerable.Range(0, Delivery.known.Length).Select(i => PitchingStyle('R', i, 0)),
        ];

    /// <summary>The name of a form that belongs to few players: the tables choose its parts by their numbers.</summary>
    public static string BattingStyle(char side, int stance, int swing) => $"B{side}{stance:00}{swing:00}";

    /// <param name="armSlot">0 over, 1 side, 2 under.</param>
    public static string PitchingStyle(char side, int delivery, int armSlot) => $"P{side}{delivery:00}{armSlot:00}";

    /// <summary>What a name from <see cref="BattingStyle"/> or <see cref="PitchingStyle"/> stands for; null for any other.</summary>
    public static Entry[]? Style(string name)
    {
        if (name is not [('B' or 'P') and var role, ('L' or 'R') and var hand, _, _, _, _] || !int.TryParse(name[2..], out int numbers))
            return null;
        var side = hand == 'L' ? Side.L : Side.R;
        var (first, second) = Math.DivRem(numbers, 100);
        return role == 'B'
            ? BattingForm(side, "wait", "ready", "hit", Stance.known[first], SwingStyle.known[second])
            : PitchingForm(side, armSlots[second], Delivery.known[first]);
    }

    internal static AnimationClip[]? Clips(string set) => sets.GetValueOrDefault(set) is { } entries ? ToClips(entries.Value) : null;

    internal static AnimatorController? Form(string name)
    {
        if (forms.TryGetValue(name, out var entries))
            return new(name, ToClips(entries.Value));
        if (Style(name) is not { } style)
            return null;
        if (solvesAhead)
            Prepare(style);
        return new(name, ToClips(style));
    }

    static AnimationClip[] ToClips(Entry[] entries) => [.. entries.Select(entry => entry.take.ToClip(entry.name, entry.strong))];

    static bool solvesAhead;

    /// <summary>Ends when all takes are solved that were begun on other threads.</summary>
    public static Task prepared { get; private set; } = Task.CompletedTask;

    /// <summary>
    /// Solves all takes on other threads, so that no play has to wait for one; from now on also those of the forms that are loaded later.
    /// Without this, each take is solved when it is first needed, which most are not in a match without a window.
    /// </summary>
    public static Task PrepareInBackground()
    {
        solvesAhead = true;
        return Prepare(all);
    }

    static Task Prepare(IEnumerable<Entry> entries)
    {
        BoneSamples[] samples = [.. entries.Select(entry => entry.take.samples).Distinct()];
        var task = Task.Run(() => Parallel.ForEach(samples, new() { MaxDegreeOfParallelism = 2 }, one => one.Prepare()));
        return prepared = Task.WhenAll(prepared, task);
    }

    /// <summary>Standing to sprinting, numbered as <see cref="Tarq.Mechanism.MatchGait"/> counts them.</summary>
    static IEnumerable<Entry> GaitsOf(string prefix, Outfit outfit) =>
        Tarq.Mechanism.MatchGait.speeds.Select(
            (speed, i) => new Entry($"{prefix}_{i}", i == 0 ? Stances.Stand(outfit, 2) : Gaits.Loop(speed, outfit))
        );

    /// <summary>One take for each quarter of the circle, from behind on the left to behind on the right.</summary>
    static IEnumerable<Entry> Around(string prefix, Func<int, Take> make) =>
        new[] { -180, -90, 0, 90, 180 }.Select(degrees => new Entry($"{prefix}_{degrees}", make(degrees)));

    /// <summary>Nine takes for a blend over the strike zone.</summary>
    static IEnumerable<Entry> Zone(string prefix, Func<int, int, Take> make) =>
        from y in new[] { -1, 0, 1 }
        from x in new[] { -1, 0, 1 }
        select new Entry($"{prefix}_{x + 1}{y + 1}", make(x, y));

    static IEnumerable<Entry> Everybody()
    {
        const double coachWalk = 1.8,
            coachTurn = 1.75;
        var point = Signals.Point();
        return
        [
            .. GaitsOf("gait", Outfit.Plain),
            .. Around("walk", degrees => Footwork.Walk(degrees, coachWalk, Outfit.Plain)),
            .. Around("turn", degrees => Gaits.Turn(degrees, coachTurn, Outfit.Plain)),
            new("stand", Stances.Stand(Outfit.Plain)),
            new("Directing_Motion", Stances.Stand(Outfit.Plain)),
            new("hands_on_hips", Stances.HandsOnHips()),
            new("hang_head", Stances.HandsOnHips(10, -3)),
            new("hands_on_knees", Stances.HandsOnKnees()),
            new("behind_plate", Stances.HandsOnKnees(.1)),
            new("kneel", Stances.Kneel()),
            new("strike", point),
            new("point", point),
            new("point_left", point, strong: Side.L),
            new("out", Signals.Out()),
            new("punch_out", Signals.PunchOut()),
            new("safe", Signals.Safe()),
            new("safe_close", Signals.SafeClose()),
            new("hands_up", Signals.HandsUp()),
            new("windmill", Signals.Windmill()),
            new("down", Signals.Down()),
            new("clap", Signals.Clap()),
            new("fist_pump", Signals.FistPump()),
            new("cheer", Signals.Cheer()),
            new("duck", Signals.Duck(Outfit.Plain)),
            new("foul_catch_try", Signals.ReachForFoul()),
            new("foul_dodge", Signals.Flinch(Outfit.Plain)),
            new("watch", Signals.Watch(Outfit.Plain, 70, 4)),
        ];
    }
}
