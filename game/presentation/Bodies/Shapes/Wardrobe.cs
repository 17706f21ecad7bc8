/*
 * Turns a piece name, words joined by underscores, into a body part with a mesh and materials.
 * Describe matches the words and returns a cache key, a shape builder and the materials; Wear puts
 * these on an object, and Part wraps Wear in a template. Names that Heads knows bypass Describe.
 * Meshes are shared through one dictionary and may be built on a worker thread, while materials
 * are made anew for each call, so club and skin colours need no mesh of their own.
 */
using Tarq.Model;
using static Bodies.Paints;

namespace Bodies;

/// <summary>Makes the part resources that the equipment table names, such as "jersey_PCL_home_slim": a shape, and its colours.</summary>
static class Wardrobe
{
    /// <summary>A club's colours and lettering.</summary>
    public sealed record Club(Color main, Color second, string name, LetteringFont? font = null, SpriteImage? mark = null)
    {
        /// <summary>
        /// Goes 45% of the way from the main colour to the dark one: a channel of 0.8 against a
        /// dark 0.2 gives 0.53.
        /// </summary>
        public Color undershirt => Color.Lerp(main, darkColor, 0.45f);

        public Color Cloth(bool isHome) => isHome ? homeWhite : main;
    }

    /// <summary>Of helmets and dark glasses.</summary>
    public const float gloss = 0.25f;

    static readonly Color homeWhite = Color.Parse("#ECE8E2"),
        roadGrey = Color.Parse("#C9CCDC"),
        ash = Color.Parse("#D9A05E"),
        ebony = Color.Parse("#3A2A2C"),
        gold = Color.Parse("#F2C75C");

    /// <summary>
    /// The index of a word here is cast to bodyType, so the order must match the numbers of that
    /// enum.
    /// </summary>
    static readonly string[] builds = ["normal", "heavy", "strong", "slim"];
    /// <summary>
    /// Keyed by the text that Describe composes. An entry stays once it is made.
    /// </summary>
    static readonly Dictionary<string, Lazy<Mesh>> shapes = [];

    /// <summary>The club whose outfits have that code.</summary>
    public static Club? FindClub(string code) =>
        ClubOf(TeamPartsTBL.GetDicData().Values.FirstOrDefault(row => row.name.StartsWith($"{code} ")));

    /// <summary>
    /// Null when there is no outfit or its team has no row; Part then falls back to neutral
    /// colours.
    /// </summary>
    public static Club? ClubOf(TeamPartsData? outfit)
    {
        if (outfit == null || TeamInfoTBL.GetData(outfit.groupTID) is not { } team)
            return null;
        // A colour without a row becomes the dark one, so a gap in the table does not stop the
        // outfit.
        static Color Of(int colorTID) => TeamColorTBL.GetData(colorTID)?.color ?? darkColor;
        return new(
            Of(team.teamMainColorTID),
            Of(team.teamSubColorTID),
            Manage.Utility.GetString(team.teamTeamNameNo, (int)Option.Language.Type.ENG),
            new(outfit.nameFont),
            MarkOf(outfit.groupTID)
        );
    }

    /// <summary>What its caps show, in white on black.</summary>
    static SpriteImage? MarkOf(int team) =>
        TeamResourceTBL.GetData(team)?.emblem_64.Split('_')[0] is { } emblem
            ? AssetManager.LoadAsset<SpriteAtlas>("Atlas", "Portrait", true)?.ExpectSprite($"{emblem} #000000 #FFFFFF")?.image
            : null;

    /// <summary>
    /// The first builder given for a key wins and later ones are ignored, so the key must name
    /// everything the builder depends on: side, build, socks, flaps. Leave one out and two
    /// different pieces would share a mesh.
    /// </summary>
    public static Lazy<Mesh> Shape(string key, Action<Loft> shape)
    {
        if (!shapes.TryGetValue(key, out var known))
            shapes[key] = known = Build(key, shape);
        return known;
    }

    /// <summary>Begins while the match loads: a new man's whole outfit takes longer than a frame.</summary>
    public static Lazy<Mesh> Build(string name, Action<Loft> shape)
    {
        // Lazy runs the builder once even if the worker and a caller ask together; whoever comes
        // second waits for the result.
        var mesh = new Lazy<Mesh>(() => Loft.Build(name, Skeleton.bindPoses, shape));
        // Without a window nothing is started ahead, and the mesh is built when its value is first
        // read.
        if (Host.hasWindow)
            Task.Run(() => mesh.Value);
        return mesh;
    }

    /// <param name="tone">From 1, light, to 5.</param>
    public static BodyMaterial Skin(int tone) => Plain(skin, Heads.SkinColor(tone));

    public static BodyMaterial Plain(int paint, Color color) => Material((paint, new(color)));

    /// <summary>
    /// Each paint number may appear once, since ToDictionary throws on a duplicate. With no
    /// arguments the material has no paints of its own, as for spikes and wrist bands.
    /// </summary>
    public static BodyMaterial Material(params (int number, Paint paint)[] paints) =>
        new("", paints.ToDictionary(one => one.number, one => one.paint));

    /// <summary>A template of the part; null for an unknown name. Common gear needs no club.</summary>
    public static GameObject? Part(string name, Club? club)
    {
        club ??= new(darkColor, paleColor, "");
        // Describe serves here only as a test of the name: it returns the builder without running
        // it, so no mesh is made. The test must come before the template, because Wear takes
        // Describe's answer without checking for null.
        if (!Heads.Knows(name) && Describe(name.Split('_'), club, Looks.anybody) == null)
            return null;
        return CodeTemplate.Make(
            name,
            made =>
            {
                var part = Wear(made, name, club, Looks.anybody);
                if (name.StartsWith("bat_"))
                {
                    // The broken bat has a key of its own, so it does not take the place of the
                    // whole one, and uses the same side so that both sit in the same hand.
                    var side = SideOf(name.Split('_'));
                    part.maskedShape = Shape($"broken bat {side}", loft => GearShapes.Bat(loft, side, true));
                }
                var setting = made.AddComponent<PartsItemSetting>();
                setting.SetMeshObject(made);
                // Slots and materials are paired by position and the pairing stops at the shorter
                // list, so the order of materials in Describe matters. Only a jersey gets the back
                // name and the numbers.
                foreach (var (slot, material) in setting.parts!.materials.Zip(part.sharedMaterials))
                    (slot.material, slot.backName, slot.backNumber, slot.frontNumber) = (
                        material,
                        IsJersey(name),
                        IsJersey(name),
                        IsJersey(name)
                    );
            }
        );
    }

    static bool IsJersey(string name) => name.StartsWith("jersey_");

    /// <summary>
    /// A name without the word L counts as right, including pieces that have no side.
    /// </summary>
    static Side SideOf(string[] words) => words.Contains("L") ? Side.L : Side.R;

    /// <summary>Puts on a piece by its name.</summary>
    public static BodyPart Wear(GameObject on, string piece, Club club, Looks looks)
    {
        var part = on.AddComponent<BodyPart>();
        part.boneNames = Skeleton.names;
        // Contains, not StartsWith, for helmets, so that "catcher_helmet" counts as well.
        part.isHat = piece.StartsWith("cap") || piece.Contains("helmet");
        // Head pieces must leave here, before the lookup below. Any other name has to be one that
        // Describe knows, or reading its value throws.
        if (Heads.Knows(piece))
        {
            Heads.Fit(part, piece, looks);
            return part;
        }
        var (key, shape, materials) = Describe(piece.Split('_'), club, looks)!.Value;
        (part.shape, part.sharedMaterials) = (Shape(key, shape), materials);
        return part;
    }

    /// <summary>The key under which the shape is shared, the shape, and its material slots. A skin slot comes first, to be replaced by the wearer's.</summary>
    static (string key, Action<Loft> shape, BodyMaterial[] materials)? Describe(string[] words, Club club, Looks looks)
    {
        var side = SideOf(words);
        // FindIndex gives -1 when no build is named, which Max turns into 0, "normal".
        // "jersey_PCL_home_slim" gives 3.
        var build = (bodyType)Math.Max(0, Array.FindIndex(builds, words.Contains));
        bool isHome = words.Contains("home"),
            hasSocks = words.Contains("socks");
        var (bare, under) = (Skin(looks.skin), Plain(pads, club.undershirt));
        // A helmet is named after the batter who wears it; its flap is on his other side.
        Side[] flaps = words.Contains("both") ? Skeleton.sides : [side.Other()];
        // The first match wins, so "sleeve_short" must stand before the general sleeve. Word
        // counts separate others: "arm_L" is an arm and "arm_band_L" a band; a glove with three
        // words is a batter's or runner's, one with four has a hide. "catcher_helmet" misses the
        // helmet case because that looks at the first word.
        return words switch
        {
            ["chain"] => ("chain", GearShapes.Chain, [Plain(leather, gold)]),
            ["jersey", ..] => ($"jersey {build}", loft => BodyShapes.Jersey(loft, build), [Jersey(club, isHome)]),
            ["pants", ..] => ($"pants {build} {hasSocks}", loft => BodyShapes.Trousers(loft, build, hasSocks), [Trousers(club, isHome)]),
            ["sleeve", "short", ..] => (
                $"half sleeve {side} {build}",
                loft => BodyShapes.Arm(loft, side, build, pads, skin),
                [bare, under]
            ),
            ["sleeve", ..] => ($"sleeve {side} {build}", loft => BodyShapes.Arm(loft, side, build, pads, pads), [under]),
            ["arm", "band", _] => ($"band {side}", loft => GearShapes.WristBand(loft, side), [Material()]),
            ["arm", _] => ($"arm {side}", loft => BodyShapes.Arm(loft, side, build, skin, skin), [bare]),
            ["hand", _] => ($"hand {side}", loft => BodyShapes.Hand(loft, side, skin), [bare]),
            ["spike", ..] => ("spikes", BodyShapes.Spikes, [Material()]),
            ["helmet", ..] => (
                $"helmet {flaps.Length} {side} {words[1] == "guard"}",
                loft => GearShapes.Helmet(loft, flaps, words[1] == "guard"),
                [Headwear(club)]
            ),
            ["cap", ..] => ("cap", GearShapes.Cap, [Headwear(club)]),
            ["bat", var kind, _] => ($"bat {side}", loft => GearShapes.Bat(loft, side), [Plain(wood, kind == "black" ? ebony : ash)]),
            ["elbow", ..] => ($"elbow guard {side}", loft => GearShapes.ElbowGuard(loft, side), [Material()]),
            ["foot", ..] => ($"foot guard {side}", loft => GearShapes.FootGuard(loft, side), [Material()]),
            ["glove", "batter" or "runner", _] => ($"gloved hand {side}", loft => BodyShapes.Hand(loft, side, pale), [Material()]),
            ["glove", var kind, var hide, _] => (
                $"glove {side} {kind is "catcher" or "first"}",
                loft => GearShapes.Glove(loft, side, kind is "catcher" or "first"),
                [bare, Leather(hide)]
            ),
            ["catcher", "helmet", ..] => ("mask", GearShapes.Mask, [Headwear(club)]),
            ["catcher", "chest", ..] => ("chest guard", GearShapes.ChestGuard, [Guards(club)]),
            ["catcher", "legs", ..] => ("shin guards", GearShapes.ShinGuards, [Guards(club)]),
            _ => null,
        };
    }

    /// <summary>White at home, the club's colour on the road; its name across the chest, and a placket down the front.</summary>
    static BodyMaterial Jersey(Club club, bool isHome)
    {
        // The ink changes with the cloth: the main colour on white at home, the second colour on
        // the road, where the cloth itself has the main colour and would swallow it.
        var (cloth, ink) = (club.Cloth(isHome), isHome ? club.main : club.second);
        // The name is put in capitals only when the club has lettering of its own; otherwise it is
        // printed as written.
        Print.Mark[] marks =
        [
            club.font?.lettering is { } own
                ? new(club.name.ToUpperInvariant(), true, 0, 1.345f, 0.085f, 0.29f, own)
                : new(club.name, true, 0, 1.345f, 0.085f, 0.29f),
            new(null, true, 0, 1.1f, 0.225f, 0.008f),
            new(null, true, 0, 1.43f, 0.12f, 0.008f),
        ];
        return Material((jersey, new(cloth, ink: ink)), (trim, new(ink)), (pads, new(club.undershirt)))
            .Set(BodyMaterial.clubPrint, new Print(marks));
    }

    static BodyMaterial Trousers(Club club, bool isHome) =>
        Material((trousers, new(isHome ? homeWhite : roadGrey)), (team, new(club.main)), (trim, new(club.second)));

    /// <summary>
    /// Serves helmet, cap and catcher's mask alike. Without an emblem the first letter of the name
    /// is printed, and the check for an empty name keeps the range from throwing for the neutral
    /// club that Part makes.
    /// </summary>
    static BodyMaterial Headwear(Club club) =>
        Material(
                (team, new(club.main, ink: club.second)),
                (trim, new(club.second)),
                (shell, new(club.main, gloss, club.second)),
                (pads, new(club.undershirt))
            )
            .Set(
                BodyMaterial.clubPrint,
                new Print([
                    club.mark != null
                        ? new("", true, 0, 1.775f, 0.085f, 0.085f, picture: club.mark)
                        : new(club.name == "" ? "" : club.name[..1], true, 0, 1.79f, 0.075f, 0.06f),
                ])
            );

    /// <summary>
    /// The shell paint equals that of Headwear, so a catcher's guards match his mask.
    /// </summary>
    static BodyMaterial Guards(Club club) =>
        Material((shell, new(club.main, gloss, club.second)), (pads, new(club.undershirt)), (trim, new(club.second)));

    static BodyMaterial Leather(string hide)
    {
        // Any hide other than black or tan gets the brown, so an unknown word still yields a
        // glove.
        var color = Color.Parse(
            hide switch
            {
                "black" => "#3A3038",
                "tan" => "#D49A54",
                _ => "#B06C35",
            }
        );
        return Material((leather, new(color)), (pocket, new(Color.Lerp(color, darkColor, 0.45f))));
    }
}
