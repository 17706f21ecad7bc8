namespace Tools;

/// <summary>Where the nine stand, and when the computer shifts them.</summary>
sealed class Formations : Topic
{
    const double degree = Math.PI / 180;

    /// <summary>Metres from home plate and degrees from the middle, first base to the right. With a runner behind them, first and third baseman stay at the bag.</summary>
    sealed record Formation(
        int group,
        string icon,
        Languages name,
        (double far, double angle)[] infield,
        (double far, double angle)[] outfield,
        bool holds = true
    );

    // First, second, third, short; left, centre, right.
    static readonly (double, double)[] usual = [(35, 34), (45, 15), (35, -33), (45, -13)],
        deep = [(88, -28), (95.5, 0), (87, 28)];

    static readonly Formation[] all =
    [
        new(FieldingConstants.formation, "formation_normal", new("기본 수비", "Standard", "Normal", "通常守備", "標準守備"), usual, deep),
        new(
            FieldingConstants.homeRunFormation,
            "formation_normal",
            new("기본 수비", "Standard", "Normal", "通常守備", "標準守備"),
            usual,
            deep,
            false
        ),
        new(
            3,
            "formation_double",
            new("병살 수비", "Double play", "Doble play", "併殺シフト", "雙殺守備"),
            [(34, 34), (41, 12), (33, -32), (41, -11)],
            deep
        ),
        new(
            4,
            "formation_in",
            new("전진 수비", "Infield in", "Cuadro adelantado", "前進守備", "前進守備"),
            [(28, 32), (31, 13), (28, -32), (31, -13)],
            [(84, -27), (90, 0), (83, 27)],
            false
        ),
        new(
            5,
            "formation_guard",
            new("장타 대비", "No doubles", "Sin dobles", "長打警戒", "防長打守備"),
            [(35, 41), (46, 14), (35, -41), (46, -14)],
            [(97, -30), (105, 0), (96, 30)]
        ),
        new(
            6,
            "formation_left",
            new("좌측 시프트", "Shift left", "Cargado a la izquierda", "左シフト", "左側布陣"),
            [(36, 31), (45, 6), (35, -38), (46, -22)],
            [(93, -31), (99, -6), (88, 22)]
        ),
        new(
            7,
            "formation_right",
            new("우측 시프트", "Shift right", "Cargado a la derecha", "右シフト", "右側布陣"),
            [(35, 39), (46, 23), (36, -30), (45, -5)],
            [(89, -22), (99, 6), (92, 31)]
        ),
    ];

    // A shift's ranges: score, inning, outs, bases (empty, 1, 2, 3, 12, 13, 23, full), the batter's hand (1 left, 2 right) and power. The first that holds is taken.
    static readonly (int group, int score, int inning, int outs, string bases, int hand, int power)[] shifts =
    [
        // One run decides a late game: cut it down at the plate.
        (4, 1, 8, 1, "00010110", 0, 0),
        // The winning run is on third.
        (4, 0, 9, 1, "00000001", 0, 0),
        (3, 99, 1, 1, "01001101", 0, 0),
        (5, 1, 9, 2, "11101000", 0, 0),
        // Most grounders are pulled, and those of strong hitters are the hardest. With a man on, the infield stays near its bases.
        (7, 99, 1, 2, "10000000", 1, 88),
        (6, 99, 1, 2, "10000000", 2, 88),
    ];

    public override void Write(Output output)
    {
        var table = output.Table("DefenseFormation", 30);
        foreach (var club in Clubs.all)
        foreach (var one in all)
            table.Row(
                club.stadium % 1000 * 100 + one.group,
                club.stadium,
                one.group,
                output.Name(TextId.formation + one.group, one.name),
                one.icon,
                0,
                18.44,
                0,
                -1.6,
                one.infield.Select(Place),
                one.outfield.Select(Place),
                one.group,
                one.holds,
                18.2,
                20.2,
                one.holds,
                -18.2,
                20.2
            );

        var rules = output.Table("AutoDefenseFormation", 32);
        for (int i = 0; i < shifts.Length; i++)
        {
            var (group, score, inning, outs, bases, hand, power) = shifts[i];
            rules.Row(
                i + 1,
                group,
                -score,
                score,
                inning,
                99,
                0,
                outs,
                0,
                2,
                0,
                3,
                bases.Select(c => c - '0'),
                0,
                999,
                0,
                999,
                0,
                999,
                hand,
                0,
                999,
                power,
                999,
                1
            );
        }
    }

    static double[] Place((double far, double angle) at) =>
        [Math.Round(at.far * Math.Sin(at.angle * degree), 1), Math.Round(at.far * Math.Cos(at.angle * degree), 1)];
}
