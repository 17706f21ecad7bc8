/*
 * Chooses a FontFace for a rune and a weight, and remembers the answer. For tries the families of
 * Preferred in turn, then asks the system for a font with the glyph, and last takes a default that
 * may lack it, so callers get a face in each case. What is found by family name outlives a change
 * of language, but the choices by rune follow the order of Preferred and are dropped with it.
 */
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Finds the fonts of the system: first the preferred families of the language, then any that has the glyph.
/// </summary>
static class Fonts
{
    /// <summary>
    /// A null records that the system lacks a family, so that it is asked only once. Matching and
    /// Default keep their faces here too, under keys of another form.
    /// </summary>
    static readonly Dictionary<string, FontFace?> byFamily = [];
    static readonly Dictionary<(int rune, bool bold), FontFace> byRune = [];
    static DeviceLanguage shown = DeviceLanguage.English;

    /// <summary>Han characters look different in each language that uses them.</summary>
    public static DeviceLanguage language
    {
        get => shown;
        set
        {
            // Setting the same language again must not make texts be shaped anew.
            if (shown == value)
                return;
            shown = value;
            version++;
            byRune.Clear();
            World.Touch();
        }
    }

    /// <summary>Incremented when texts must be shaped again.</summary>
    public static int version { get; private set; }

    /// <summary>
    /// HarfBuzz can pick regional forms within one font by this tag, so it matters even where the
    /// face stays the same.
    /// </summary>
    public static Language shapingLanguage =>
        shown switch
        {
            DeviceLanguage.Korean => korean,
            DeviceLanguage.Japanese => japanese,
            DeviceLanguage.Chinese => chinese,
            DeviceLanguage.Spanish => spanish,
            _ => english,
        };

    static readonly Language korean = new("ko"),
        japanese = new("ja"),
        chinese = new("zh-hant"),
        spanish = new("es"),
        english = new("en");

    /// <summary>
    /// The order is the priority: the first family that is present and has the glyph wins. Korean,
    /// Spanish and English share the last list.
    /// </summary>
    static string[] Preferred =>
        shown switch
        {
            DeviceLanguage.Japanese => ["Noto Sans CJK JP", "Noto Sans JP", "Yu Gothic UI", "Meiryo", "Hiragino Sans", "Segoe UI"],
            DeviceLanguage.Chinese => ["Noto Sans CJK TC", "Noto Sans TC", "Microsoft JhengHei UI", "Microsoft JhengHei", "PingFang TC"],
            _ => ["Noto Sans CJK KR", "Noto Sans KR", "Segoe UI", "Malgun Gothic", "Apple SD Gothic Neo", "Noto Sans", "DejaVu Sans"],
        };

    public static FontFace For(int rune, bool bold)
    {
        if (byRune.TryGetValue((rune, bold), out var known))
            return known;
        FontFace? found = null;
        foreach (string family in Preferred)
            if (Family(family, bold) is { } face && face.Has(rune))
            {
                found = face;
                break;
            }
        // Matching gives null when the system finds no font for the rune. Default does not check
        // for the glyph, which is why CanShow asks Has once more.
        found ??= Matching(rune, bold) ?? Default(bold);
        return byRune[(rune, bold)] = found;
    }

    /// <summary>False for control characters, and for letters of which this machine has no picture. Marks that join others may have none.</summary>
    public static bool CanShow(Rune rune) => !Rune.IsControl(rune) && (!Rune.IsLetter(rune) || For(rune.Value, false).Has(rune.Value));

    static SKFontStyle Style(bool bold) => bold ? SKFontStyle.Bold : SKFontStyle.Normal;

    static FontFace? Family(string family, bool bold)
    {
        string key = family + (bold ? " bold" : "");
        if (byFamily.TryGetValue(key, out var known))
            return known;
        var typeface = SKFontManager.Default.MatchFamily(family, Style(bold));
        // A system may answer with another family than the one it was asked for.
        bool isIt = typeface != null && typeface.FamilyName.StartsWith(family, StringComparison.OrdinalIgnoreCase);
        // The test by prefix accepts "Microsoft JhengHei UI" as an answer to "Microsoft JhengHei".
        return byFamily[key] = isIt ? new FontFace(typeface!, bold) : null;
    }

    static FontFace? Matching(int rune, bool bold)
    {
        var typeface = SKFontManager.Default.MatchCharacter(null, Style(bold), null, rune);
        if (typeface == null)
            return null;
        // The weight found may differ from the one asked for, and bold decides whether FontFace
        // thickens it, so the key holds both. Runes that lead to the same font thus share one
        // face.
        string key = $"{typeface.FamilyName}/{typeface.FontWeight}/{bold}";
        return byFamily.TryGetValue(key, out var known) && known != null ? known : byFamily[key] = new FontFace(typeface, bold);
    }

    static FontFace Default(bool bold)
    {
        // Now a family counts even without the glyph. Skia's default typeface serves only when no
        // preferred family is present.
        foreach (string family in Preferred)
            if (Family(family, bold) is { } face)
                return face;
        string key = bold ? "* bold" : "*";
        return byFamily.TryGetValue(key, out var known) && known != null
            ? known
            : (byFamily[key] = new FontFace(SKTypeface.Default, bold))!;
    }
}
