/*
 * Reads the style sheets on first use and answers lookups of colours, state colours and styles
 * from static dictionaries. Each lookup calls Read, which adds the built-in colours, then the
 * shared sheet, then the sheets of the folder. Entries are resolved while they are read, so a
 * colour or base style has to be defined before its use, in the same sheet or an earlier one.
 * Forget empties everything, and the next lookup reads the sheets again.
 */
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>The colours, the looks of controls in their states and the named sets of settings that layouts are written with.</summary>
static class StyleSheet
{
    /// <summary>The shared sheet. Each feature may add one of its own to <see cref="folder"/>.</summary>
    public const string file = "styles.xml";
    const string folder = "Styles/";

    static readonly Dictionary<string, Color> colors = [];
    static readonly Dictionary<string, StateColors> states = [];
    static readonly Dictionary<string, List<Setting>> styles = [];
    /// <summary>
    /// Guards the three dictionaries together: they are filled in one go by Read and emptied in one
    /// go by Forget.
    /// </summary>
    static bool isRead;

    /// <summary>
    /// Compares by exact case, so "styles/a.xml" doesn't count as a sheet while "Styles/a.xml"
    /// does.
    /// </summary>
    public static bool IsSheet(string path) => path == file || path.StartsWith(folder, StringComparison.Ordinal);

    public static void Forget()
    {
        // Style lists handed out earlier stay as they were, since a new reading builds new lists;
        // whoever keeps one must call Find again to see changes.
        isRead = false;
        colors.Clear();
        states.Clear();
        styles.Clear();
    }

    /// <summary>The settings of a style, those it is based on first; null when there is no such style.</summary>
    public static IReadOnlyList<Setting>? Find(string name)
    {
        Read();
        return styles.GetValueOrDefault(name);
    }

    public static StateColors? States(string name)
    {
        Read();
        return states.GetValueOrDefault(name);
    }

    /// <summary>"#rrggbb" or a name of the sheet, either with an alpha after it: "night 0.92".</summary>
    public static bool TryColor(string text, out Color color)
    {
        // Comes back here while a sheet is being read, as colours and states are parsed through
        // this method; Read then returns at once.
        Read();
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        color = Color.clear;
        if (parts.Length is 0 or > 2)
            return false;
        // Names of the sheet go first, so a defined name wins over any spelling that
        // Color.TryParse would know.
        if (!colors.TryGetValue(parts[0], out color) && !Color.TryParse(parts[0], out color))
            return false;
        if (parts.Length == 1)
            return true;
        // The colour is already filled in when the alpha fails, so callers must go by the result
        // and not by the colour.
        if (!Values.TryFloat(parts[1], out float alpha))
            return false;
        color = color.WithAlpha(alpha);
        return true;
    }

    static void Read()
    {
        if (isRead)
            return;
        // Must be set before the sheets are read: ReadSheet calls TryColor, which calls Read again
        // and would otherwise recurse without end.
        isRead = true;
        // Added before any sheet, so these names count as taken and a sheet that defines "white"
        // gets an error.
        colors["white"] = Color.white;
        colors["black"] = Color.black;
        colors["clear"] = Color.clear;
        // The shared sheet goes first so that the sheets of the folder can build on its colours
        // and styles.
        ReadSheet(file);
        foreach (string path in Assets.List(folder))
            ReadSheet(path);
    }

    static void ReadSheet(string path)
    {
        if (LayoutFile.Parse(path) is not { } sheet)
            return;
        foreach (var e in sheet.Elements())
        {
            var at = new Markup(e.Name.LocalName, path, ((IXmlLineInfo)e).LineNumber, null);
            string? name = e.Attribute("name")?.Value;
            if (name == null)
            {
                at.Error($"<{at.tag}> needs a name");
                continue;
            }
            // The first definition stays and the later one is skipped, also across sheets.
            if (IsDefined(at.tag, name))
            {
                at.Error($"there is a <{at.tag}> '{name}' already");
                continue;
            }
            switch (at.tag)
            {
                case "Color":
                    if (!TryColor(e.Attribute("value")?.Value ?? "", out var color))
                        at.Error($"colour '{name}' needs a value such as #1E3350");
                    // Stored even after an error, so later uses of the name still find an entry.
                    colors[name] = color;
                    break;
                case "States":
                    states[name] = ReadStates(e, at);
                    break;
                case "Style":
                    styles[name] = ReadStyle(e, at);
                    break;
                default:
                    at.Error($"<{at.tag}> is none of Color, States, Style");
                    break;
            }
        }
    }

    /// <summary>
    /// Names are separate for each kind: a colour and a style may both be called "night".
    /// </summary>
    static bool IsDefined(string tag, string name) =>
        tag switch
        {
            "Color" => colors.ContainsKey(name),
            "States" => states.ContainsKey(name),
            _ => styles.ContainsKey(name),
        };

    static StateColors ReadStates(XElement e, Markup at)
    {
        Color Of(string state, Color otherwise)
        {
            if (e.Attribute(state)?.Value is not { } text)
                return otherwise;
            if (!TryColor(text, out var color))
                at.Error($"'{text}' is not a colour");
            return color;
        }
        // White when absent. The other states fall back to this one, so a sheet with only normal
        // and pressed gives highlighted, selected and disabled the normal colour.
        var normal = Of("normal", Color.white);
        return new StateColors
        {
            normal = normal,
            highlighted = Of("highlighted", normal),
            pressed = Of("pressed", normal),
            selected = Of("selected", normal),
            disabled = Of("disabled", normal),
        };
    }

    /// <summary>
    /// Flattens the bases into a new list, so finding a style needs no walk through its ancestors.
    /// The style itself is registered only after this returns, so it can't be its own base and no
    /// cycle can form.
    /// </summary>
    static List<Setting> ReadStyle(XElement e, Markup at)
    {
        var made = new List<Setting>();
        foreach (string of in (e.Attribute("base")?.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (styles.TryGetValue(of, out var inherited))
                foreach (var s in inherited)
                    Setting.Put(made, s);
            else
                at.Error($"there is no style '{of}' above this one");
        // Own attributes go in after those of the bases, which are put in the order that "base"
        // names them.
        foreach (var a in e.Attributes())
            if (a.Name.LocalName is not ("name" or "base"))
                Setting.Put(made, new Setting(a.Name.LocalName, a.Value, at));
        return made;
    }
}
