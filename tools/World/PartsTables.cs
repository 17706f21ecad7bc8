/*
 * Fills the tables that say which pieces clubs, persons and base coaches wear, then lists those
 * pieces. TeamSet, PersonSet and WriteCoach build rows and ask Piece or Pair for ids, and Piece
 * notes what it hands out in the shared dictionary. The item table is written from that
 * dictionary, so it has to come after them. In a person's row a 0 stands where no piece is given.
 */
namespace Tools;

/// <summary>What bodies on the field wear: the uniform sets of the clubs, the looks of every person, and the list of all pieces.</summary>
sealed class PartsTables : Topic
{
    /// <summary>
    /// The index is a person's build, and also the row of PlayerScale less one. The widths in Write
    /// and the ranges of four in TeamSet must keep the same length and order.
    /// </summary>
    static readonly string[] builds = ["normal", "heavy", "strong", "slim"];
    /// <summary>
    /// Filled as a side effect of Piece; being sorted, it gives the item table in order of id.
    /// </summary>
    readonly SortedDictionary<int, (string name, partsType kind, string folder)> pieces = [];

    /// <summary>Gives a piece its id; the same piece keeps one. Owner 0 is nobody's own gear, else a club.</summary>
    int Piece(partsType kind, string name, int owner = 0, int variant = 0)
    {
        // Kind, owner and variant each get their own digits: kind value 3, club 12, variant 21
        // gives 400,000 + 1,200 + 21 = 401221. A variant must stay below 100 or it runs into the
        // next owner; the highest in use is 73.
        int id = ((int)kind + 1) * 100_000 + owner * 100 + variant;
        // An owner other than 0 must be the id of one of Clubs.sides, or First throws.
        var piece = (name, kind, owner == 0 ? "Parts/Common" : $"Parts/{Clubs.sides.First(c => c.id == owner).code}");
        // Asking again for the same piece is normal and changes nothing. The same id with another
        // name or folder stops the run, as two pieces would otherwise share one entry.
        if (!pieces.TryAdd(id, piece) && pieces[id] != piece)
            throw new InvalidOperationException($"piece {id} is both {name} and {pieces[id].name}");
        return id;
    }

    /// <summary>A piece for the left side, then the same for the right.</summary>
    int[] Pair(partsType left, string name, int owner = 0, int variant = 0) =>
        [Piece(left, $"{name}_L", owner, variant), Piece(left + 1, $"{name}_R", owner, variant)];

    /// <summary>
    /// The order matters: a piece first asked for after the item loop would have an id in some row
    /// but no entry in PartsItem.
    /// </summary>
    public override void Write(Output output)
    {
        // 69 is the number of cells that TeamSet yields once its nested arrays are laid flat, and
        // 49 is that of PersonSet. A cell added there changes the count here.
        var teams = output.Table("TeamParts", 69);
        foreach (var club in Clubs.sides)
        foreach (bool home in new[] { true, false })
            teams.Row(TeamSet(club, home));

        var people = output.Table("PlayerParts", 49);
        foreach (var person in People.all)
            people.Row(PersonSet(person));
        WriteCoach(output);

        var items = output.Table("PartsItem", 6);
        foreach (var (id, (name, kind, folder)) in pieces)
            items.Row(id, name, (int)kind, 0, name, folder);

        // One shape for each build. Uniforms come in the sizes of the builds and limbs must keep their reach, so only the head changes.
        var shapes = output.Table("PlayerScale");
        // One width for each entry of builds, so heavy gets 1.06 and slim 0.98.
        float[] widths = [1, 1.06f, 1.03f, 0.98f];
        for (int i = 0; i < builds.Length; i++)
            shapes.Row(i + 1, i, builds[i], 1, Head(widths[i]));

        var skins = output.Table("PlayerSkinResource", 4);
        // The five skins match the range 1 to 5 that People draws for a face.
        for (int skin = 1; skin <= 5; skin++)
            skins.Row(skin, $"skin_hand_{skin}", $"skin_arm_{skin}", "Parts/Skin");
    }

    /// <summary>
    /// The width fills the first and third of the last three numbers; the middle one stays 1.
    /// </summary>
    static object[] Head(float width) => ["Bip001 Head", 0, 0.09f, 0.015f, 0, 0, 0, width, 1, width];

    object[] TeamSet(Club club, bool home)
    {
        string side = home ? "home" : "away",
            code = club.code;
        // Moves the variants of the away uniform past those of the home one, whose last digit is
        // the build, 0 to 3.
        int away = home ? 0 : 10;
        // The names hold no side, so the home and away rows of a club ask for the same pieces and
        // share their ids.
        int[] Undershirts(int body) =>
            [
                .. Pair(partsType.sleeve_L, $"sleeve_{code}_{builds[body]}", club.id, body),
                .. Pair(partsType.sleeve_short_L, $"sleeve_short_{code}_{builds[body]}", club.id, body),
            ];
        // The four sorts of pants share one kind and must differ by variant. Steps of 20 leave
        // room for home and away: the guard_R pants of the away side in build 3 are 60 + 10 + 3 =
        // 73.
        int[] Uniform(int body) =>
            [
                Piece(partsType.jersey, $"jersey_{code}_{side}_{builds[body]}", club.id, away + body),
                Piece(partsType.pants, $"pants_{code}_{side}_{builds[body]}", club.id, away + body),
                Piece(partsType.pants, $"pants_socks_{code}_{side}_{builds[body]}", club.id, 20 + away + body),
                Piece(partsType.pants, $"pants_guard_L_{code}_{side}_{builds[body]}", club.id, 40 + away + body),
                Piece(partsType.pants, $"pants_guard_R_{code}_{side}_{builds[body]}", club.id, 60 + away + body),
            ];
        // The cells stand in column order. The two Select calls are lazy, so those sleeves and
        // uniforms enter the dictionary when the row's cells are enumerated, not when this method
        // returns.
        return
        [
            home ? club.homeParts : club.awayParts,
            $"{code} {side}",
            Card.thisYear,
            club.id,
            $"dugout_{code}",
            Enumerable.Range(0, 4).Select(Undershirts),
            Piece(partsType.spike, $"spike_{code}", club.id),
            Piece(partsType.helmet, $"helmet_L_{code}", club.id, 0),
            Piece(partsType.helmet, $"helmet_R_{code}", club.id, 1),
            Piece(partsType.helmet, $"helmet_both_{code}", club.id, 2),
            Piece(partsType.helmet, $"helmet_guard_L_{code}", club.id, 3),
            Piece(partsType.helmet, $"helmet_guard_R_{code}", club.id, 4),
            Pair(partsType.bat_L, "bat_ash"),
            Piece(partsType.cap, $"cap_{code}", club.id, 0),
            Piece(partsType.cap, $"cap_snapback_{code}", club.id, 1),
            Pair(partsType.glove_pitcher_L, "glove_pitcher_brown"),
            Pair(partsType.glove_1stbase_L, "glove_first_brown"),
            Pair(partsType.glove_infield_L, "glove_infield_brown"),
            Pair(partsType.glove_outfield_L, "glove_outfield_brown"),
            Piece(partsType.catcher_helmet, $"catcher_helmet_{code}", club.id),
            Piece(partsType.catcher_chest_guard, $"catcher_chest_{code}", club.id),
            Piece(partsType.catcher_foot_guard, $"catcher_legs_{code}", club.id),
            Pair(partsType.catcher_glove_L, "glove_catcher_brown"),
            Enumerable.Range(0, 4).Select(Uniform),
            Lettering(club),
            1,
            1,
        ];
    }

    object[] PersonSet(Person person)
    {
        // The draws below are taken from one source in the order written, so a draw added or moved
        // can change the looks that follow it. Pitchers skip some draws that batters make.
        var chance = RowChance.Of("PlayerParts", person.id);
        var looks = person.looks;
        int arms = chance.Weighted(0.4, 0.3, 0.3),
            trousers = chance.Weighted(0.75, 0.25);
        // He guards the arm and the leg that face the pitcher.
        bool leftSide = person.bats != 'L';
        // Gives one id of the pair and a 0 for the other side. A switch hitter counts as a
        // right-handed batter here and wears it on the left. Pair runs before the draw, so both
        // pieces are listed even if this person wears neither.
        int[] Guard(partsType left, string name, double often)
        {
            int[] both = Pair(left, name);
            bool worn = !person.isPitcher && chance.value < often;
            return [worn && leftSide ? both[0] : 0, worn && !leftSide ? both[1] : 0];
        }
        int[] Worn(int[] pair, double often) => chance.value < often ? pair : [0, 0];
        // Drawn once, so that the gloves for all positions are of one leather.
        string leather = chance.Pick(["brown", "black", "tan"]);
        // Brown gloves are variant 0 and already stand in the club's row, so a person with brown
        // has zeros here. Black is variant 1 and tan is 2.
        int[] Glove(partsType left, string name) =>
            leather == "brown" ? [0, 0] : Pair(left, $"glove_{name}_{leather}", 0, leather == "black" ? 1 : 2);
        // The build plus one is the id of his row in PlayerScale. The weights 0.7, 0, 0.3 can give
        // 0 or 2 but not 1.
        return
        [
            person.id,
            person.build + 1,
            Style(person),
            arms,
            trousers,
            person.isPitcher ? 0 : chance.Weighted(0.7, 0, 0.3),
            0,
            // His looks say which face, glasses, beard and hair he has.
            Piece(partsType.face, "face"),
            looks.trinket is Trinket.Shades or Trinket.Glasses ? Piece(partsType.goggle, "glasses") : 0,
            Pair(partsType.hand_L, "hand"),
            Pair(partsType.sleeve_short_L, "arm"),
            0,
            0,
            looks.beard == "" ? 0 : Piece(partsType.beard, "beard"),
            Piece(partsType.hair, "hair"),
            looks.trinket == Trinket.Chain ? Piece(partsType.neckless, "chain") : 0,
            0,
            chance.value < 0.35 ? Pair(partsType.bat_L, "bat_black", 0, 1) : [0, 0],
            Worn(Pair(partsType.arm_band_L, "arm_band"), 0.25),
            Guard(partsType.elbow_guard_L, "elbow_guard", 0.5),
            Guard(partsType.foot_guard_L, "foot_guard", 0.6),
            Worn(Pair(partsType.glove_batter_L, "glove_batter"), 0.9),
            Worn(Pair(partsType.glove_runner_L, "glove_runner"), 0.3),
            Glove(partsType.glove_pitcher_L, "pitcher"),
            Glove(partsType.glove_1stbase_L, "first"),
            Glove(partsType.glove_infield_L, "infield"),
            Glove(partsType.glove_outfield_L, "outfield"),
            0,
            0,
            0,
            0,
            0,
        ];
    }

    /// <summary>Of names, back and front numbers.</summary>
    static string[] Lettering(Club club)
    {
        // The remainder picks the kind, so club 1 has Block and club 5 has Jersey; the three cells
        // share it.
        string kind = new[] { "Jersey", "Block", "Round", "Slant", "Outline" }[club.id % 5];
        return [kind, kind, kind];
    }

    /// <summary>The folders and names of his own motions, batting left, batting right and pitching; empty for all but the best and best known.</summary>
    static string[] Style(Person person)
    {
        // Three pairs of folder and motion: cells 0 and 1 for batting left, 2 and 3 for batting
        // right, 4 and 5 for pitching.
        string[] cells = ["", "", "", "", "", ""];
        if (!People.withStyle.Contains(person))
            return cells;
        var chance = RowChance.Of("Style", person.id);
        void Own(int column, string folder, string motion) => (cells[column], cells[column + 1]) = (folder, motion);
        if (person.isPitcher)
        {
            int delivery = chance.Int(0, Bodies.Delivery.known.Length);
            Own(4, "Pitcher", Bodies.Repertoire.PitchingStyle(person.throwsLeft ? 'L' : 'R', delivery, person.armSlot));
            return cells;
        }
        // Drawn once before the loop, so a switch hitter has the same stance and swing on both
        // sides and fills four cells, while others fill two.
        int stance = chance.Int(0, Bodies.Stance.known.Length),
            swing = chance.Int(0, Bodies.SwingStyle.known.Length);
        foreach (var (column, side) in new[] { (0, 'L'), (2, 'R') })
            if (person.bats == side || person.bats == 'B')
                Own(column, "Batter", Bodies.Repertoire.BattingStyle(side, stance, swing));
        return cells;
    }

    /// <summary>Base coaches share one body; what is not here comes from the club.</summary>
    void WriteCoach(Output output)
    {
        var coach = output.Table("CoachParts", 2);
        // The same names and variants as in PersonSet, so these calls return the ids that persons
        // already use.
        int[] hands = Pair(partsType.hand_L, "hand"),
            sleeves = Pair(partsType.sleeve_short_L, "arm");
        (string part, int value)[] parts =
        [
            ("Scale", 2),
            ("arm", 0),
            ("pants", 0),
            ("helmet", 3),
            ("face", Piece(partsType.face, "face")),
            ("beard", 0),
            ("goggle", 0),
            ("hair", Piece(partsType.hair, "hair")),
            ("neckless", 0),
            ("underShirtHalfL", sleeves[0]),
            ("underShirtHalfR", sleeves[1]),
            ("spike", 0),
            ("neck", 0),
            ("hand_L", hands[0]),
            ("hand_R", hands[1]),
        ];
        foreach (var (part, value) in parts)
            coach.Row(part, value);
    }
}
