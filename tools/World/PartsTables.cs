namespace Tools;

/// <summary>What bodies on the field wear: the uniform sets of the clubs, the looks of every person, and the list of all pieces.</summary>
sealed class PartsTables : Topic
{
    /// <summary>Kinds of pieces by the numbers that the game uses.</summary>
    enum Kind
    {
        face = 0, hair = 1, beard = 2, goggle = 3, neckless = 4, jersey = 5, pants = 6, sleeve_L = 7, sleeve_R = 8, sleeve_short_L = 9, sleeve_short_R = 10, hand_L = 11, hand_R = 12, spike = 13,
        helmet = 100, bat_L = 101, bat_R = 102, arm_band_L = 103, arm_band_R = 104, elbow_guard_L = 105, elbow_guard_R = 106, foot_guard_L = 107, foot_guard_R = 108, glove_batter_L = 109, glove_batter_R = 110,
        glove_runner_L = 200, glove_runner_R = 201,
        cap = 300, glove_pitcher_L = 301, glove_pitcher_R = 302, glove_1stbase_L = 303, glove_1stbase_R = 304, glove_infield_L = 305, glove_infield_R = 306, glove_outfield_L = 307, glove_outfield_R = 308,
        catcher_helmet = 400, catcher_chest_guard = 401, catcher_foot_guard = 402, catcher_glove_L = 403, catcher_glove_R = 404,
    }

    static readonly string[] builds = ["normal", "heavy", "strong", "slim"];
    readonly SortedDictionary<int, (string name, Kind kind, string folder)> pieces = [];

    /// <summary>Gives a piece its id; the same piece keeps one. Owner 0 is nobody's own gear, else a club.</summary>
    int Piece(Kind kind, string name, int owner = 0, int variant = 0)
    {
        int id = ((int)kind + 1) * 100_000 + owner * 100 + variant;
        var piece = (name, kind, owner == 0 ? "Parts/Common" : $"Parts/{Clubs.sides.First(c => c.id == owner).code}");
        if (!pieces.TryAdd(id, piece) && pieces[id] != piece) throw new InvalidOperationException($"piece {id} is both {name} and {pieces[id].name}");
        return id;
    }

    /// <summary>A piece for the left side, then the same for the right.</summary>
    int[] Pair(Kind left, string name, int owner = 0, int variant = 0) =>
        [Piece(left, $"{name}_L", owner, variant), Piece(left + 1, $"{name}_R", owner, variant)];

    public override void Write(Output output)
    {
        var teams = output.Table("TeamParts", 69);
        foreach (var club in Clubs.sides)
            foreach (bool home in new[] { true, false })
                teams.Row(TeamSet(club, home));

        var people = output.Table("PlayerParts", 49);
        foreach (var person in People.all) people.Row(Looks(person));
        WriteCoach(output);

        var items = output.Table("PartsItem", 6);
        foreach (var (id, (name, kind, folder)) in pieces) items.Row(id, name, (int)kind, 0, name, folder);

        // One shape for each build. It widens or narrows two bones; everything else follows the skeleton.
        var shapes = output.Table("PlayerScale");
        (float chest, float legs)[] widths = [(1, 1), (1.14f, 1.1f), (1.08f, 1.05f), (0.94f, 0.95f)];
        for (int i = 0; i < builds.Length; i++)
            shapes.Row(i + 1, i, builds[i], 2, Bone("Bip001 Spine1", widths[i].chest), Bone("Bip001 Pelvis", widths[i].legs));

        var skins = output.Table("PlayerSkinResource", 4);
        for (int skin = 1; skin <= 5; skin++) skins.Row(skin, $"skin_hand_{skin}", $"skin_arm_{skin}", "Parts/Skin");
    }

    static object[] Bone(string name, float width) => [name, 0, 0, 0, 0, 0, 0, width, 1, width];

    object[] TeamSet(Club club, bool home)
    {
        string side = home ? "home" : "away", code = club.code;
        int away = home ? 0 : 10;
        int[] Undershirts(int body) =>
        [
            .. Pair(Kind.sleeve_L, $"sleeve_{code}_{builds[body]}", club.id, body),
            .. Pair(Kind.sleeve_short_L, $"sleeve_short_{code}_{builds[body]}", club.id, body),
        ];
        int[] Uniform(int body) =>
        [
            Piece(Kind.jersey, $"jersey_{code}_{side}_{builds[body]}", club.id, away + body),
            Piece(Kind.pants, $"pants_{code}_{side}_{builds[body]}", club.id, away + body),
            Piece(Kind.pants, $"pants_socks_{code}_{side}_{builds[body]}", club.id, 20 + away + body),
            Piece(Kind.pants, $"pants_guard_L_{code}_{side}_{builds[body]}", club.id, 40 + away + body),
            Piece(Kind.pants, $"pants_guard_R_{code}_{side}_{builds[body]}", club.id, 60 + away + body),
        ];
        return
        [
            home ? club.homeParts : club.awayParts, $"{code} {side}", Card.ThisYear, club.id, $"dugout_{code}",
            Enumerable.Range(0, 4).Select(Undershirts), Piece(Kind.spike, $"spike_{code}", club.id),
            Piece(Kind.helmet, $"helmet_L_{code}", club.id, 0), Piece(Kind.helmet, $"helmet_R_{code}", club.id, 1), Piece(Kind.helmet, $"helmet_both_{code}", club.id, 2),
            Piece(Kind.helmet, $"helmet_guard_L_{code}", club.id, 3), Piece(Kind.helmet, $"helmet_guard_R_{code}", club.id, 4), Pair(Kind.bat_L, "bat_ash"),
            Piece(Kind.cap, $"cap_{code}", club.id, 0), Piece(Kind.cap, $"cap_snapback_{code}", club.id, 1),
            Pair(Kind.glove_pitcher_L, "glove_pitcher_brown"), Pair(Kind.glove_1stbase_L, "glove_first_brown"), Pair(Kind.glove_infield_L, "glove_infield_brown"), Pair(Kind.glove_outfield_L, "glove_outfield_brown"),
            Piece(Kind.catcher_helmet, $"catcher_helmet_{code}", club.id), Piece(Kind.catcher_chest_guard, $"catcher_chest_{code}", club.id), Piece(Kind.catcher_foot_guard, $"catcher_legs_{code}", club.id),
            Pair(Kind.catcher_glove_L, "glove_catcher_brown"),
            Enumerable.Range(0, 4).Select(Uniform), "Jersey", "JerseyNumber", "JerseyNumber", 1, 1,
        ];
    }

    object[] Looks(Person person)
    {
        var chance = RowChance.Of("PlayerParts", person.id);
        var face = person.face;
        int arms = chance.Weighted(0.4, 0.3, 0.3), trousers = chance.Weighted(0.75, 0.25);
        // He guards the arm and the leg that face the pitcher.
        bool leftSide = person.bats != 'L';
        int[] Guard(Kind left, string name, double often)
        {
            int[] both = Pair(left, name);
            bool worn = !person.isPitcher && chance.value < often;
            return [worn && leftSide ? both[0] : 0, worn && !leftSide ? both[1] : 0];
        }
        int[] Worn(int[] pair, double often) => chance.value < often ? pair : [0, 0];
        string leather = chance.Pick(["brown", "black", "tan"]);
        int[] Glove(Kind left, string name) => leather == "brown" ? [0, 0] : Pair(left, $"glove_{name}_{leather}", 0, leather == "black" ? 1 : 2);
        return
        [
            person.id, person.build + 1, "", "", "", "", "", "", arms, trousers, person.isPitcher ? 0 : chance.Weighted(0.7, 0, 0.3), 0,
            Piece(Kind.face, $"face_{face.skin}", 0, face.skin), chance.value < 0.05 ? Piece(Kind.goggle, "goggle") : 0, Pair(Kind.hand_L, "hand"), Pair(Kind.sleeve_short_L, "arm"), 0, 0,
            face.beard ? Piece(Kind.beard, $"beard_{face.hairColor}", 0, face.hairColor) : 0, Piece(Kind.hair, $"hair_{face.hair}_{face.hairColor}", 0, face.hair * 10 + face.hairColor),
            chance.value < 0.12 ? Piece(Kind.neckless, "chain") : 0, 0,
            chance.value < 0.35 ? Pair(Kind.bat_L, "bat_black", 0, 1) : [0, 0], Worn(Pair(Kind.arm_band_L, "arm_band"), 0.25), Guard(Kind.elbow_guard_L, "elbow_guard", 0.5), Guard(Kind.foot_guard_L, "foot_guard", 0.6),
            Worn(Pair(Kind.glove_batter_L, "glove_batter"), 0.9), Worn(Pair(Kind.glove_runner_L, "glove_runner"), 0.3),
            Glove(Kind.glove_pitcher_L, "pitcher"), Glove(Kind.glove_1stbase_L, "first"), Glove(Kind.glove_infield_L, "infield"), Glove(Kind.glove_outfield_L, "outfield"),
            0, 0, 0, 0, 0,
        ];
    }

    /// <summary>Base coaches share one body; what is not here comes from the club.</summary>
    void WriteCoach(Output output)
    {
        var coach = output.Table("CoachParts", 2);
        int[] hands = Pair(Kind.hand_L, "hand"), sleeves = Pair(Kind.sleeve_short_L, "arm");
        (string part, int value)[] parts =
        [
            ("Scale", 2), ("arm", 0), ("pants", 0), ("helmet", 3), ("face", Piece(Kind.face, "face_2", 0, 2)), ("beard", 0), ("goggle", 0), ("hair", Piece(Kind.hair, "hair_1_1", 0, 11)), ("neckless", 0),
            ("underShirtHalfL", sleeves[0]), ("underShirtHalfR", sleeves[1]), ("spike", 0), ("neck", 0), ("hand_L", hands[0]), ("hand_R", hands[1]),
        ];
        foreach (var (part, value) in parts) coach.Row(part, value);
    }
}
