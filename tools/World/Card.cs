using Engine;

namespace Tools;

/// <summary>The families of cards. Growth tables have their rows by kind and title.</summary>
public sealed record CardFamily(int number, int kind, int title, Languages name, string key)
{
    public static readonly IReadOnlyList<CardFamily> all =
    [
        new(1, 1, 1, new("시즌", "Season", "Temporada", "シーズン", "賽季"), "season"),
        new(2, 2, 1, new("올스타", "All-Star", "Estelar", "オールスター", "全明星"), "allstar"),
        new(3, 2, 2, new("월간 스타", "Monthly Star", "Estrella del mes", "月間スター", "月度之星"), "month"),
    ];
}

/// <summary>A grade is a band of the mean of six stats.</summary>
public sealed record CardGrade(int id, int min, int max, Languages name)
{
    public static readonly IReadOnlyList<CardGrade> all =
    [
        new(1, 0, 66, new("브론즈", "Bronze", "Bronce", "ブロンズ", "銅牌")),
        new(2, 67, 73, new("실버", "Silver", "Plata", "シルバー", "銀牌")),
        new(3, 74, 77, new("골드", "Gold", "Oro", "ゴールド", "金牌")),
        new(4, 78, 82, new("플래티넘", "Platinum", "Platino", "プラチナ", "白金")),
        new(5, 83, 999, new("레전드", "Legend", "Leyenda", "レジェンド", "傳奇")),
    ];
}

/// <summary>One card: a person in one year, of one family.</summary>
public sealed record Card(Person person, int year, CardFamily family, int overall, string month = "")
{
    public const int thisYear = 2024;
    public int id => family.number * 1_000_000 + (year - 2000) * 10_000 + person.id;
    public int grade => CardGrade.all.First(g => overall <= g.max).id;

    // contact, power, eye, running, fielding, throwing; each line sums to 0
    static readonly Dictionary<Place, int[]> batterShapes = new()
    {
        [Place.C] = [-1, 2, 0, -14, 6, 7],
        [Place.FB] = [3, 9, 3, -11, -1, -3],
        [Place.SB] = [3, -7, 1, 5, 3, -5],
        [Place.TB] = [0, 5, 0, -7, 0, 2],
        [Place.SS] = [0, -6, -2, 4, 4, 0],
        [Place.LF] = [2, 4, 1, 0, -3, -4],
        [Place.CF] = [0, -3, -1, 6, 2, -4],
        [Place.RF] = [0, 5, -1, -2, -3, 1],
        [Place.DH] = [6, 12, 6, -10, -9, -5],
    };

    // control, stuff, movement, mental, stamina, recovery; a starter lasts, a reliever comes back soon
    static readonly Dictionary<Place, int[]> pitcherShapes = new()
    {
        [Place.SP] = [2, 0, 1, 0, 9, -12],
        [Place.RP] = [0, 5, 3, 0, -16, 8],
        [Place.CP] = [1, 9, 3, 6, -22, 3],
    };

    /// <summary>All twelve, pitching first. What somebody doesn't do stays near the lowest value, 40.</summary>
    public int[] Stats()
    {
        // The same person leans the same way every year; a year adds little of its own.
        var lasting = RowChance.Of("Shape", person.id);
        var yearly = RowChance.Of("PlayerStat", id);
        int[] shape = person.isPitcher ? pitcherShapes[person.place] : batterShapes[person.place];
        double[] lean = [.. shape.Select(s => s + lasting.Normal(0, 4.5) + yearly.Normal(0, 1.2))];
        double mean = lean.Average();
        int[] own = [.. lean.Select(l => Math.Clamp((int)Math.Round(overall + l - mean), 40, 99))];
        // Rounding and the limits must not move the mean, or the card would change its grade.
        for (int at = 0, missing = overall * 6 - own.Sum(); missing != 0; at = (at + 1) % 6)
            if (own[at] + Math.Sign(missing) is >= 40 and <= 99)
            {
                own[at] += Math.Sign(missing);
                missing -= Math.Sign(missing);
            }
        int[] other = [.. Enumerable.Range(0, 6).Select(_ => 40 + lasting.Int(0, person.isPitcher ? 9 : 4))];
        return person.isPitcher ? [.. own, .. other] : [.. other, .. own];
    }

    /// <summary>Legs alone, without the sense for stealing.</summary>
    public int RunSpeed() =>
        Math.Clamp((int)Math.Round((person.isPitcher ? 52 : Stats()[9]) + RowChance.Of("RunSpeed", person.id).Normal(0, 4)), 40, 99);

    /// <summary>Five slots of pitch and six values. The first two slots are fastballs, as the match expects.</summary>
    public (Pitch? pitch, int[] values)[] Repertoire()
    {
        var none = ((Pitch?)null, new int[6]);
        if (!person.isPitcher)
            return [none, none, none, none, none];
        var chance = RowChance.Of("Repertoire", person.id);
        string second = new[] { "two-seam", "sinker", "cutter" }[chance.Weighted(0.35, 0.3, 0.35)];
        var breaking = new List<string> { "slider", "curve", "change-up", "splitter", "sweeper", "knuckle-curve", "forkball" };
        double[] weights = [0.3, 0.2, 0.25, 0.08, 0.08, 0.05, 0.04];
        var chosen = new List<string> { "four-seam", second };
        int count = person.place == Place.SP ? 2 + chance.Weighted(0.4, 0.6) : 1 + chance.Weighted(0.55, 0.45);
        while (chosen.Count < 2 + count)
        {
            string one = breaking[chance.Weighted(weights)];
            if (!chosen.Contains(one))
                chosen.Add(one);
        }
        // Few ever learn it, and for them it is the pitch that they live on.
        if (RowChance.Of("Knuckleball", person.id).Weighted(0.98, 0.02) == 1)
            chosen[2] = "knuckleball";
        int[] stats = Stats();
        return [.. Enumerable.Range(0, 5).Select(slot => slot < chosen.Count ? Throw(Pitches.Of(chosen[slot]), slot, stats) : none)];
    }

    (Pitch?, int[]) Throw(Pitch pitch, int slot, int[] stats)
    {
        var chance = RowChance.Of("PlayerBallStat", $"{id}/{slot}");
        // The best pitches stand first; the last one is for show.
        int Near(double value, double spread = 3) => Math.Clamp((int)Math.Round(value + chance.Normal(0, spread)), 40, 99);
        double fade = slot * 1.5 - 2;
        int speed = Near(stats[1] + (person.place == Place.SP ? 0 : 4) - (person.armSlot * 6), 4);
        return (
            pitch,
            [Near(stats[0] - fade), Near(stats[1] - fade), Near(stats[2] - fade), Math.Max(40, speed - 5), speed, Math.Min(99, speed + 4)]
        );
    }

    /// <summary>How well he plays C, 1B, 2B, 3B, SS, LF, CF, RF, SP, RP, CP, from 0 to 100; 90 and more costs him nothing.</summary>
    public int[] Competence()
    {
        int[] usual = person.place switch
        {
            Place.C => [100, 55, 0, 0, 0, 0, 0, 0, 0, 0, 0],
            Place.FB => [0, 100, 0, 50, 0, 62, 0, 50, 0, 0, 0],
            Place.SB => [0, 50, 100, 75, 76, 52, 0, 0, 0, 0, 0],
            Place.TB => [0, 76, 66, 100, 66, 54, 0, 0, 0, 0, 0],
            Place.SS => [0, 0, 87, 85, 100, 0, 52, 0, 0, 0, 0],
            Place.LF => [0, 62, 0, 0, 0, 100, 64, 84, 0, 0, 0],
            Place.CF => [0, 0, 50, 0, 0, 92, 100, 90, 0, 0, 0],
            Place.RF => [0, 56, 0, 0, 0, 88, 74, 100, 0, 0, 0],
            Place.DH => [0, 64, 0, 0, 0, 60, 0, 52, 0, 0, 0],
            Place.SP => [0, 0, 0, 0, 0, 0, 0, 0, 100, 80, 0],
            Place.RP => [0, 0, 0, 0, 0, 0, 0, 0, 52, 100, 84],
            _ => [0, 0, 0, 0, 0, 0, 0, 0, 0, 94, 100],
        };
        var chance = RowChance.Of("PlayerPosition", person.id);
        return [.. usual.Select(v => v is 0 or 100 ? v : Math.Clamp((int)Math.Round(v + chance.Normal(0, 5)), 40, 98))];
    }
}
