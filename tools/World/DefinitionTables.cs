/*
 * Fills nine lookup tables, from card kinds to team strength, through the one Output that Write
 * hands to its helpers. The rows come from the fixed lists at the top of the class and from
 * CardFamily, CardGrade, Pitches and Lineups. Words go in through output.Name, which takes a text
 * id with the words in five languages and returns the number that the row stores. Many of those
 * ids are a base plus a list index or a position number, so reordering a list shifts ids as well
 * as rows. The number given to output.Table matches the values in each of its rows.
 */
namespace Tools;

/// <summary>The vocabulary of cards: kinds, grades, positions and pitches with their names.</summary>
sealed class DefinitionTables : Topic
{
    /// <summary>Positions in the order of their tables: how it is written on the field, number, short and full name.</summary>
    static readonly (string key, int number, Languages name)[] positions =
    [
        ("P", 1, new("투수", "Pitcher", "Lanzador", "投手", "投手")),
        ("C", 2, new("포수", "Catcher", "Receptor", "捕手", "捕手")),
        ("1B", 3, new("1루수", "First base", "Primera base", "一塁手", "一壘手")),
        ("2B", 4, new("2루수", "Second base", "Segunda base", "二塁手", "二壘手")),
        ("3B", 5, new("3루수", "Third base", "Tercera base", "三塁手", "三壘手")),
        ("SS", 6, new("유격수", "Shortstop", "Campocorto", "遊撃手", "游擊手")),
        ("LF", 7, new("좌익수", "Left field", "Jardín izquierdo", "左翼手", "左外野手")),
        ("CF", 8, new("중견수", "Center field", "Jardín central", "中堅手", "中外野手")),
        ("RF", 9, new("우익수", "Right field", "Jardín derecho", "右翼手", "右外野手")),
        ("DH", 0, new("지명타자", "Designated hitter", "Designado", "指名打者", "指定打擊")),
        ("SP", 10, new("선발투수", "Starter", "Abridor", "先発投手", "先發投手")),
        ("RP", 11, new("중간계투", "Reliever", "Relevista", "中継ぎ", "中繼投手")),
        ("CP", 12, new("마무리투수", "Closer", "Cerrador", "抑え", "終結者")),
        ("Max", 13, new("벤치", "Bench", "Banca", "ベンチ", "板凳")),
    ];

    /// <summary>
    /// Best first, without gap or overlap from 100 down to 0. The index makes both the row's id
    /// (index + 1) and its text id: 85 falls under A, which is row 2 with penalty 4.
    /// </summary>
    static readonly (int min, int max, int penalty, string letter)[] competence =
    [
        (90, 100, 0, "S"),
        (80, 89, 4, "A"),
        (70, 79, 8, "B"),
        (60, 69, 12, "C"),
        (50, 59, 16, "D"),
        (40, 49, 24, "E"),
        (0, 39, 50, "F"),
    ];

    /// <summary>
    /// Best first like competence, and again the index makes ids. The top range ends at 999, so a
    /// value over 100 still finds a grade; 76 is the last B and 77 the first A.
    /// </summary>
    static readonly (int min, int max, string letter)[] pitchGrades =
    [
        (85, 999, "S"),
        (77, 84, "A"),
        (69, 76, "B"),
        (61, 68, "C"),
        (0, 60, "D"),
    ];

    // Sums of six stats over 14 batters, 12 pitchers, or all 26.
    static readonly (string letter, int mean)[] powers = [("D", 0), ("C", 66), ("B", 72), ("A", 78), ("S", 86), ("SS", 95)];

    /// <summary>No team can reach it: fully grown cards with the best decks come to 135.</summary>
    const int powerLimit = 140;

    public override void Write(Output output)
    {
        WriteKinds(output);
        WritePositions(output);
        WriteRoster(output);
        WritePitches(output);
        WritePower(output);
    }

    /// <summary>
    /// Every family is crossed with every grade, so the first table has one row for each pair. Art
    /// names are built from the grade's id or the family's key, so a new grade or family needs
    /// pictures under those names.
    /// </summary>
    static void WriteKinds(Output output)
    {
        var kinds = output.Table("PlayerDefineKind", 11);
        foreach (var family in CardFamily.all)
        foreach (var grade in CardGrade.all)
            kinds.Row(
                family.kind,
                family.title,
                output.Name(
                    TextId.cardKind + family.kind,
                    family.kind == 1 ? family.name : new("스페셜", "Special", "Especial", "スペシャル", "特別")
                ),
                output.Name(TextId.cardKind + family.number * 10, family.name),
                grade.id,
                $"card_frame_{grade.id}",
                $"card_back_{grade.id}",
                $"card_{family.key}",
                $"card_icon_{grade.id}",
                $"icon_{family.key}",
                $"draft_{grade.id}"
            );

        var grades = output.Table("PlayerDefineCardGrade", 7);
        foreach (var g in CardGrade.all)
            grades.Row(
                g.id,
                g.min,
                g.max,
                output.Name(TextId.cardGrade + g.id, g.name),
                ColorId.cardGrade + g.id,
                ColorId.cardGrade + g.id,
                ColorId.cardPosition
            );
    }

    /// <summary>
    /// The first table lists its names as full, then short, the second as short, then full.
    /// Swapping Full and Short to make the two look alike would change what the columns hold.
    /// </summary>
    static void WritePositions(Output output)
    {
        var fields = output.Table("PlayerDefinePositionId", 3);
        foreach (var (key, number, name) in positions)
            fields.Row(key, Full(output, number), Short(output, number));

        // Here "P" and "B" stand for pitchers and batters as a whole. "B" is not in positions, so
        // Short and Full would throw for 20; its texts are therefore given here under the offset
        // 20.
        var cards = output.Table("PlayerDefineCardPositionId", 3);
        cards.Row("P", Short(output, 1), Full(output, 1));
        cards.Row(
            "B",
            output.Name(TextId.positionShort + 20, Languages.Same("B")),
            output.Name(TextId.position + 20, new("타자", "Batter", "Bateador", "打者", "打者"))
        );
        // The keys are found again in positions to get their numbers, so both lists must spell
        // them alike; First throws on a key it can't find. "Max", the bench, is left out here.
        foreach (string key in new[] { "SP", "RP", "CP", "DH", "C", "1B", "2B", "3B", "SS", "LF", "CF", "RF" })
            cards.Row(
                key,
                Short(output, positions.First(p => p.key == key).number),
                Full(output, positions.First(p => p.key == key).number)
            );

        var penalties = output.Table("PlayerDefinePositionGrade", 7);
        for (int i = 0; i < competence.Length; i++)
        {
            var (min, max, penalty, letter) = competence[i];
            penalties.Row(
                i + 1,
                min,
                max,
                output.Name(TextId.competence + i, Languages.Same(letter)),
                ColorId.Letter(letter),
                $"grade_{letter.ToLowerInvariant()}",
                penalty
            );
        }
    }

    /// <summary>
    /// The text id follows the position's number, not its index: DH stands tenth in the list but
    /// takes offset 0. A number that is missing from positions throws.
    /// </summary>
    static int Full(Output output, int number) => output.Name(TextId.position + number, positions.First(p => p.number == number).name);

    /// <summary>What players read for a key of the tables.</summary>
    static string Abbreviation(string key) =>
        key switch
        {
            "SR" => "SU",
            "CP" => "CL",
            _ => key,
        };

    /// <summary>
    /// The bench has the key "Max", which is not meant for reading, so 13 gets words of its own.
    /// The others show one abbreviation in all languages, after Abbreviation has changed it: 12 has
    /// the key "CP" and reads "CL".
    /// </summary>
    static int Short(Output output, int number) =>
        output.Name(
            TextId.positionShort + number,
            number == 13
                ? new("벤치", "BN", "BN", "控え", "替補")
                : Languages.Same(Abbreviation(positions.First(p => p.number == number).key))
        );

    static void WriteRoster(Output output)
    {
        var slots = output.Table("PlayerDefineRosterPositionId", 3);
        // Counts the slots written so far and numbers their texts. SP1 to SP5 take 0 to 4, MR1 to
        // MR4 take 5 to 8, LR, SR and CP 9 to 11, the nine batting places 12 to 20 and the bench
        // 21 to 26. A slot put in between moves the ids of all that follow.
        int at = 0;
        void Slot(string key, Languages full)
        {
            slots.Row(key, output.Name(TextId.rosterShort + at, Languages.Same(Abbreviation(key))), output.Name(TextId.roster + at, full));
            at++;
        }
        for (int i = 1; i <= 5; i++)
            Slot($"SP{i}", new($"{i}선발", $"Starter {i}", $"Abridor {i}", $"先発{i}", $"第{i}先發"));
        for (int i = 1; i <= 4; i++)
            Slot($"MR{i}", new($"중간계투 {i}", $"Middle relief {i}", $"Relevo medio {i}", $"中継ぎ{i}", $"中繼{i}"));
        Slot("LR", new("롱릴리프", "Long relief", "Relevo largo", "ロングリリーフ", "長中繼"));
        Slot("SR", new("셋업맨", "Setup man", "Preparador", "セットアッパー", "佈局投手"));
        Slot("CP", positions.First(p => p.key == "CP").name);
        foreach (string key in new[] { "DH", "C", "1B", "2B", "3B", "SS", "LF", "CF", "RF" })
            Slot(key, positions.First(p => p.key == key).name);
        for (int i = 1; i <= 6; i++)
            Slot($"SUB{i}", new($"벤치 {i}", $"Bench {i}", $"Banca {i}", $"ベンチ{i}", $"替補{i}"));
    }

    static void WritePitches(Output output)
    {
        // The array counts for six of the 18 values: seven stand before it and five after it.
        var pitches = output.Table("PlayerDefinePitch", 18);
        foreach (var p in Pitches.all)
            // A mark more for every ten points of the pitch's mean; the offsets are metres at the plate for movement 100 and 40.
            pitches.Row(
                p.id,
                p.isFast ? 0 : 1,
                p.name.korean,
                output.Name(p.nameText, p.name),
                output.Name(p.shortText, Languages.Same(p.code)),
                p.isFast ? "P_throw_1" : "P_throw_2",
                p.turn,
                new[] { 60, 70, 80, 255, 0, 0 },
                p.sideways,
                p.sideways / 2,
                p.upright,
                p.upright / 2,
                1
            );

        var grades = output.Table("PlayerDefinePitchGrade", 6);
        for (int i = 0; i < pitchGrades.Length; i++)
        {
            var (min, max, letter) = pitchGrades[i];
            grades.Row(
                i + 1,
                min,
                max,
                output.Name(TextId.pitchGrade + i, Languages.Same(letter)),
                ColorId.Letter(letter),
                $"grade_{letter.ToLowerInvariant()}"
            );
        }
    }

    /// <summary>
    /// A mean becomes a sum by six stats and the number of cards, and each range ends one below the
    /// next one's start. For 14 batters, C runs from 66 * 84 = 5544 to 72 * 84 - 1 = 6047. SS has
    /// no successor and ends at 140 * 84 = 11760. The means must therefore rise along the list.
    /// </summary>
    static void WritePower(Output output)
    {
        var table = output.Table("ManageTeamPower", 5);
        foreach (var (type, cards) in new[] { (1, Lineups.batters + Lineups.pitchers), (2, Lineups.batters), (3, Lineups.pitchers) })
            for (int i = 0; i < powers.Length; i++)
                table.Row(
                    type,
                    powers[i].mean * 6 * cards,
                    i + 1 < powers.Length ? powers[i + 1].mean * 6 * cards - 1 : powerLimit * 6 * cards,
                    i + 1,
                    output.Name(TextId.powerGrade + i, Languages.Same(powers[i].letter))
                );
    }
}
