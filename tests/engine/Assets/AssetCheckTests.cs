/*
 * Loads the game's own layouts, tables, atlases, motions and animators and checks that what they
 * name can be found. The tests walk a folder or a table and add what they find wrong to the
 * inherited errors, with path and mostly a line, instead of stopping at the first fault. Each test
 * ends with NoFaults, which also fails on what loading logged. Tests that need the game's
 * component classes register their assembly before they load anything.
 */
using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using Engine;

namespace Tests.EngineTests;

/// <summary>Proves every reference in the game's own assets: a slip in them shows nowhere else.</summary>
public class AssetCheckTests : EngineTest
{
    /// <summary>Where layouts lie, besides the scenes.</summary>
    static readonly string[] layoutFolders = ["UIs", "Camera", "Effect", "Stadium", "Video"];

    /// <summary>
    /// Cuts off ".xml", since Assets.Load takes paths without an ending: "UIs/Shop.xml" becomes
    /// "UIs/Shop". Whoever reads the raw file with Assets.Read must add it again.
    /// </summary>
    static IEnumerable<string> Files(string below) => Assets.List(below).Where(f => f.EndsWith(".xml")).Select(f => f[..^4]);

    /// <summary>Errors are the faults that loading logs, each with its file and line.</summary>
    void NoFaults() => None(TakeErrors());

    [Fact]
    public void Every_layout_finds_all_that_it_names()
    {
        // ITable serves only to reach the game's assembly. Layouts name component classes from it,
        // so this must come before the first load.
        Layouts.Register(typeof(ITable).Assembly);
        int layouts = 0;
        foreach (string path in layoutFolders.SelectMany(Files))
        {
            // What leaves its class to the layouts that use it is checked with them.
            if (Encoding.UTF8.GetString(Assets.Read(path + ".xml")!).Contains("component=\"{"))
                continue;
            var made = Assets.Load<GameObject>(path);
            // A path that gives no object is passed over and not counted; only what loading logged
            // about it can fail the test.
            if (made == null)
                continue;
            layouts++;
            // A component that occurs many times in one layout would repeat the same line, so
            // duplicates are dropped.
            foreach (string missing in Missing(made).Distinct())
                errors.Add($"{path}.xml: no control for {missing}");
        }
        // With a wrong or empty folder the loop would check nothing and the test would pass, so a
        // minimum is asked for.
        Assert.True(layouts > 10);
        // Layouts.Scene takes the name without its folder: "Scenes/Main" is asked for as "Main".
        foreach (string path in Files("Scenes"))
            Assert.NotNull(Layouts.Scene(path["Scenes/".Length..]));
        NoFaults();
    }

    [Fact]
    public void Every_panel_that_code_opens_has_a_layout()
    {
        Layouts.Register(typeof(ITable).Assembly);
        int panels = 0;
        // The static fields of an open generic type cannot be read by reflection, so such types
        // are left out.
        foreach (var type in typeof(ITable).Assembly.GetTypes().Where(t => !t.ContainsGenericParameters))
        foreach (
            var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        )
            if (field.FieldType == typeof(UIResc))
            {
                panels++;
                if (((UIResc)field.GetValue(null)!).GetObject() == null)
                    errors.Add($"{type.Name}.{field.Name} names a layout that is not there");
            }
        // The lower bound fails the test if the search by reflection stops finding the fields.
        Assert.InRange(panels, 10, 10000);
        NoFaults();
    }

    [Fact]
    public void Every_text_exists_and_no_panel_has_colours_or_font_sizes_of_its_own()
    {
        // The first column of each row is the id of a text. A table that cannot be loaded counts
        // as empty, so its ids are then reported as missing.
        var known = new[] { "TBL/UIString", "TBL/PlanString", "TBL/ProductString", "System/app_string" }
            .SelectMany(table => (Assets.Load<TextAsset>(table)?.text ?? "").Split('\n'))
            .Select(row => row.Split(',')[0])
            .ToHashSet();
        // A camera is no panel: its ground has the colour of dirt.
        foreach (string path in layoutFolders.Where(folder => folder != "Camera").SelectMany(Files))
        {
            string[] lines = Encoding.UTF8.GetString(Assets.Read(path + ".xml")!).Split('\n');
            for (int i = 0; i < lines.Length; i++)
            {
                // Takes "#" and at least five digits between quotes, brackets, commas or spaces:
                // "#12345" is looked up, while "#12AB34" is not matched because of its letters.
                foreach (System.Text.RegularExpressions.Match id in Regex.Matches(lines[i], @"[""(, ]#(\d{5,})[""), ]"))
                    if (!known.Contains(id.Groups[1].Value))
                        errors.Add($"{path}.xml({i + 1}): there is no text {id.Groups[1].Value}");
                // An id written without "#" would be shown as a plain number. Fewer than six
                // digits pass, as they may be meant as a number.
                if (Regex.Match(lines[i], @"\b(text|title|hint)=""(\d{6,})""") is { Success: true } bare)
                    errors.Add($"{path}.xml({i + 1}): {bare.Value} is a number, the text with that id is #{bare.Groups[2].Value}");
                // fontSize="24" and textColor="#1A2B3C" are reported; a name such as color="night"
                // passes.
                if (Regex.Match(lines[i], @"\b(font|fontSize|\w*[cC]olor)=""(\d+|#[0-9A-Fa-f]{6})""") is { Success: true } own)
                    errors.Add($"{path}.xml({i + 1}): {own.Value} belongs into styles.xml");
            }
        }
        NoFaults();
    }

    /// <summary>Controls that a component declares as always there ("= null!") and that the layout gives nothing for.</summary>
    static IEnumerable<string> Missing(GameObject root)
    {
        // Reads the compiler's nullability notes: a field declared "Image icon" counts as NotNull
        // and is checked, while "Image? icon" may stay empty.
        var nullability = new NullabilityInfoContext();
        foreach (var c in root.GetAllInChildren<Component>())
        {
            // Components of the engine's own assembly are skipped; only the game's classes are
            // checked.
            if (c.GetType().Assembly == typeof(Component).Assembly)
                continue;
            // GetFields without flags gives the public fields, inherited ones included, so private
            // fields are not checked.
            foreach (var field in c.GetType().GetFields())
                if (
                    IsControl(field.FieldType)
                    && field.GetValue(c) == null
                    && nullability.Create(field).ReadState == NullabilityState.NotNull
                )
                    yield return $"{c.GetType().Name}.{field.Name} ({field.FieldType.Name})";
        }
    }

    /// <summary>
    /// IsSubclassOf is false for Component itself and for arrays and lists, so fields of these
    /// types are not looked at.
    /// </summary>
    static bool IsControl(Type type) => type == typeof(GameObject) || type.IsSubclassOf(typeof(Component));

    [Fact]
    public void Every_animator_and_motion_finds_all_that_it_names()
    {
        Layouts.Register(typeof(ITable).Assembly);
        // An empty list of clips is reported here, so that a motion file without clips fails the
        // test too.
        foreach (string path in Files("Motions"))
            if (ClipReader.LoadAll(path).Count == 0)
                errors.Add($"{path}.xml: there are no clips in it");
        // A controller comes back even from a file with wrong names, so being there is not enough:
        // the names are proved by NoFaults.
        foreach (string path in Files("Animators"))
            Assert.NotNull(Assets.Load<AnimatorController>(path));
        NoFaults();
    }

    [Fact]
    public void Every_sprite_can_be_drawn()
    {
        int sprites = 0;
        foreach (string path in Files("Atlas"))
        {
            var atlas = (ArtAtlas)Assets.Load<SpriteAtlas>(path)!;
            foreach (string name in atlas.names)
            {
                sprites++;
                var image = atlas.GetSprite(name)!.image!;
                // At most 64 pixels a side keep the painting cheap: 100 becomes 64. Rounding up
                // keeps a side of 0.5 at one pixel instead of none.
                int w = (int)MathF.Ceiling(Math.Min(image.size.X, 64)),
                    h = (int)MathF.Ceiling(Math.Min(image.size.Y, 64));
                // An image that is transparent everywhere has only zero bytes; a single other byte
                // is enough to pass.
                if (!image.Paint(w, h).Any(b => b != 0))
                    errors.Add($"{path}.xml: '{name}' shows nothing");
            }
        }
        // Fails if the atlases are not found, when the loop would have nothing to check.
        Assert.True(sprites > 60);
        NoFaults();
    }

    /// <summary>
    /// Each case gives a table, a column counted from 0 and the folder that the column's value is
    /// put behind. One column may need pictures in two folders, as ClubEmblemDesign does.
    /// </summary>
    [Theory]
    [InlineData("Item", 7, "Texture/ItemIcon/")]
    [InlineData("Item", 8, "Common/")]
    [InlineData("TeamResource", 1, "TeamMark32/")]
    [InlineData("TeamResource", 2, "TeamMark64/")]
    [InlineData("TeamResource", 3, "Texture/TeamMark/TeamMark256/")]
    [InlineData("TeamResource", 4, "Texture/TeamMark/TeamMark256_P/")]
    [InlineData("UserInfoNationList", 3, "Flag/")]
    [InlineData("ClubEmblemDesign", 1, "ClubEmblem/")]
    [InlineData("ClubEmblemDesign", 1, "Texture/Club/Emblem/")]
    [InlineData("SeasonDifficulty", 3, "Texture/Season/")]
    [InlineData("PlayerDefineKind", 5, "PlayerCard/")]
    [InlineData("PlayerDefineKind", 6, "PlayerCard/")]
    [InlineData("PlayerDefineKind", 7, "PlayerCard/")]
    [InlineData("PlayerDefineKind", 8, "PlayerCard/")]
    [InlineData("PlayerDefineKind", 9, "PlayerCard/")]
    [InlineData("PlayerDefineKind", 10, "PlayerCard/")]
    [InlineData("PlayerDefinePositionGrade", 5, "TeamManage/")]
    [InlineData("ConditionShop", 2, "Texture/Banner/")]
    [InlineData("SpecialPriceShop", 2, "Texture/Banner/")]
    [InlineData("AttendList", 5, "Texture/Banner/")]
    public void Every_picture_that_a_table_names_exists(string table, int column, string folder)
    {
        // Drops empty rows, such as the one after a last line break, which would have no such
        // column to read.
        string[] rows = Assets.Load<TextAsset>("TBL/" + table)!.text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < rows.Length; i++)
        {
            string path = folder + rows[i].Split(',')[column];
            // The folder decides the type: below "Texture/" the path is loaded as a Texture,
            // elsewhere as a Sprite.
            if ((folder.StartsWith("Texture/") ? Assets.Load<Texture>(path) : (object?)Assets.Load<Sprite>(path)) == null)
                errors.Add($"TBL/{table}.csv({i + 1}): there is no picture {path}");
        }
        NoFaults();
    }
}
