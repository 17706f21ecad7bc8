using System.Numerics;
using System.Xml;

namespace Engine;

/// <summary>
/// An atlas that a file of names describes: each sprite is a piece of a vector file in Art/, in one look. The piece itself
/// says which part of its plane it fills (data-box) and which border is never stretched (data-border).
/// Colours after a sprite's name paint it in those: "portrait-cap-1 #A8322C #FFD98A".
/// </summary>
sealed class ArtAtlas : SpriteAtlas
{
    const string white = "#FFFFFF";

    sealed record Entry(SvgSheet sheet, string piece, string? size, string? fill, string? color);

    readonly Dictionary<string, Entry> entries = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, Sprite?> made = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<string> names => entries.Keys;

    ArtAtlas() { }

    public static ArtAtlas? Read(string atlas) => Read(atlas, $"Atlas/{atlas}.xml");

    /// <summary>A file that stands for a folder of pictures.</summary>
    public static ArtAtlas? ReadFolder(string path) => Read(path, path + ".xml");

    static ArtAtlas? Read(string atlas, string file)
    {
        if (LayoutFile.Parse(file) is not { } root)
            return null;
        var read = new ArtAtlas { name = atlas };
        foreach (var e in root.Elements())
        {
            string? Of(string setting) => (string?)e.Attribute(setting);
            var at = new Markup(e.Name.LocalName, file, ((IXmlLineInfo)e).LineNumber, null);
            string from = Of("from") ?? "";
            if (Art(from) is not { } sheet)
            {
                at.Error($"there is no drawing 'Art/{from}.svg'");
                continue;
            }
            if (at.tag == "All")
            {
                // piece="emblem-*" takes only some, name="*_64" gives them other names.
                string begin = Of("piece")?.TrimEnd('*') ?? "";
                foreach (string id in sheet.ids)
                    if (sheet.Note(id, "data-box") != null && id.StartsWith(begin, StringComparison.Ordinal))
                        read.entries[Of("name")?.Replace("*", id[begin.Length..]) ?? id] = new(sheet, id, Of("size"), null, null);
                continue;
            }
            string? name = Of("name"),
                piece = Of("piece") ?? name;
            if (at.tag != "Sprite" || name == null)
                at.Error("expected <Sprite name=\"...\"> or <All>");
            else if (piece!.Split(' ').FirstOrDefault(p => !sheet.Has(p)) is { } missing)
                at.Error($"'Art/{from}.svg' has no piece '{missing}'");
            else
                read.entries[name] = new(sheet, piece!, Of("size"), Paint(at, Of("fill")), Paint(at, Of("color")));
        }
        return read;
    }

    static string? Paint(Markup at, string? name)
    {
        if (name == null)
            return null;
        string? hex = Hex(name);
        if (hex == null)
            at.Error($"'{name}' is not a colour");
        return hex;
    }

    static SvgSheet? Art(string name) => Assets.Sheet($"Art/{name}");

    public override Sprite? GetSprite(string name)
    {
        if (made.TryGetValue(name, out var sprite))
            return sprite;
        string[] words = name.Split(' ');
        if (!entries.TryGetValue(words[0], out var entry))
            return made[name] = null;
        if (words.Length > 1)
            entry = entry with { fill = Hex(words[1]) ?? entry.fill, color = Hex(words[^1]) ?? entry.color };
        return made[name] = Make(name, entry);
    }

    static string? Hex(string name) =>
        StyleSheet.TryColor(name, out var c)
            ? $"#{(int)(c.r * 255 + 0.5f):X2}{(int)(c.g * 255 + 0.5f):X2}{(int)(c.b * 255 + 0.5f):X2}"
            : null;

    static Sprite Make(string name, Entry e)
    {
        // Several pieces lie on top of each other, the first one lowest.
        string[] pieces = e.piece.Split(' ');
        string first = pieces[0];
        var box = Values.Floats(e.sheet.Note(first, "data-box") ?? "") is [var x, var y, var w, var h]
            ? new Rect(x, y, w, h)
            : e.sheet.Bounds(first);
        var size =
            e.size != null && Values.Floats(e.size) is [var width, .. var rest]
                ? new Vector2(width, rest.Length > 0 ? rest[0] : width * box.height / box.width)
                : box.size;
        Values.TryMargin(e.sheet.Note(first, "data-border") ?? "", out var m);
        // Without colours of its own a piece is white, so that the image showing it can tint it.
        var layers = Array.ConvertAll(pieces, p => new SpriteImage(e.sheet, p, box, e.fill ?? white, e.color ?? white));
        return new Sprite(name, size, new(m.X, m.W, m.Z, m.Y)) { image = layers.Length == 1 ? layers[0] : SpriteImage.Stack(layers) };
    }
}
