using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>One attribute, and the element that wrote it: an included layout gets settings from several files.</summary>
sealed record Setting(string name, string value, Markup writer)
{
    /// <summary>Bindings add up where an element is written in several places; all else replaces what was there.</summary>
    static bool AddsUp(string name) => name is "field" or "component" || Binding.IsEvent(name);

    public static void Put(List<Setting> settings, Setting added)
    {
        int old = AddsUp(added.name) ? -1 : settings.FindIndex(s => s.name == added.name);
        if (old < 0)
            settings.Add(added);
        else
            settings[old] = added;
    }
}

/// <summary>An element of a layout file, with styles, repetitions and included layouts worked in.</summary>
sealed class Markup(string tag, string file, int line, Markup? above)
{
    public readonly string tag = tag,
        file = file;
    public readonly int line = line;

    /// <summary>The element written around this one in the same file.</summary>
    public readonly Markup? above = above;
    public readonly List<Setting> settings = [];
    public readonly List<Markup> children = [];
    Markup? became;
    Plan? made;

    /// <summary>What this element was made into; an including element shares that of the included root.</summary>
    public Plan? plan
    {
        get => became != null ? became.plan : made;
        set => made = value;
    }

    public string? this[string name] => settings.Find(s => s.name == name)?.value;

    /// <summary>Names an unknown class; follow-up errors on it and below it are suppressed.</summary>
    public bool lacksClass;
    public bool isInDoubt => lacksClass || above?.isInDoubt == true;

    /// <summary>How many faults were found in all files so far.</summary>
    public static int faults { get; private set; }

    public void Error(string what)
    {
        faults++;
        Log.Fault($"{file}({line}): {what}");
    }

    public void Become(Markup other) => became = other;

    public string? Take(string name) => Take(name, out _);

    /// <param name="writer">Whom to tell when the value won't do.</param>
    public string? Take(string name, out Markup writer)
    {
        writer = this;
        if (settings.Find(s => s.name == name) is not { } taken)
            return null;
        settings.Remove(taken);
        writer = taken.writer;
        return taken.value;
    }

    public Markup? Find(string wanted)
    {
        if (this["name"] == wanted)
            return this;
        foreach (var child in children)
            if (child.Find(wanted) is { } found)
                return found;
        return null;
    }
}

/// <summary>Reads layout files into markup.</summary>
sealed class LayoutFile
{
    const int deepest = 24;

    static readonly Dictionary<string, XElement?> parsed = [];

    readonly string file;
    readonly Dictionary<string, string> arguments;
    readonly int depth;

    LayoutFile(string file, Dictionary<string, string> arguments, int depth) =>
        (this.file, this.arguments, this.depth) = (file, arguments, depth);

    public static void Forget() => parsed.Clear();

    /// <summary>The root element of an XML asset; null, with an error in the log, when it can't be read.</summary>
    public static XElement? Parse(string file)
    {
        string key = file.ToLowerInvariant();
        if (parsed.TryGetValue(key, out var known))
            return known;
        XElement? root = null;
        if (Assets.Read(file) is { } bytes)
        {
            try
            {
                using var reader = XmlReader.Create(
                    new MemoryStream(bytes),
                    new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit, IgnoreComments = true }
                );
                root = XDocument.Load(reader, LoadOptions.SetLineInfo).Root;
            }
            catch (XmlException e)
            {
                Log.Fault($"{file}({e.LineNumber}): {e.Message}");
            }
        }
        parsed[key] = root;
        return root;
    }

    /// <summary>The markup of a layout such as "UIs/Frame/Button"; null when there is no such file.</summary>
    public static Markup? Read(string path, Dictionary<string, string>? arguments = null, int depth = 0)
    {
        string file = path + ".xml";
        if (Parse(file) is not { } root)
            return null;
        return new LayoutFile(file, arguments ?? [], depth).Convert(root, null, []).FirstOrDefault();
    }

    static IEnumerable<string> Places(XElement root) =>
        from a in root.DescendantsAndSelf().Attributes()
        from piece in a.Value.Split('{').Skip(1)
        let end = piece.IndexOfAny(['}', '|'])
        where end > 0
        select piece[..end];

    /// <summary>An element as it stands, none when its condition fails, several when it repeats.</summary>
    IEnumerable<Markup> Convert(XElement e, Markup? above, Dictionary<string, string> counters)
    {
        int line = ((IXmlLineInfo)e).LineNumber;
        var written = new Markup(e.Name.LocalName, file, line, above);
        int times = 1;
        if (e.Attribute("repeat") is { } repeat && (!int.TryParse(Fill(repeat.Value, counters), out times) || times is < 0 or > 1000))
        {
            written.Error($"repeat=\"{repeat.Value}\" is not a number of times");
            times = 1;
        }
        for (int i = 0; i < times; i++)
        {
            var one = i == 0 ? written : new Markup(written.tag, file, line, above);
            var inner = counters;
            if (e.Attribute("repeat") != null)
                inner = new(counters) { ["i"] = i.ToString(), ["n"] = (i + 1).ToString() };
            bool isWanted = true;
            foreach (var a in e.Attributes())
            {
                string name = a.Name.LocalName,
                    value = Fill(a.Value, inner);
                if (name == "repeat")
                    continue;
                if (name == "if")
                {
                    isWanted = value is not ("" or "false" or "0");
                    continue;
                }
                // An unfilled placeholder drops the whole setting.
                if (value.Length == 0 && a.Value.Length > 0)
                    continue;
                one.settings.Add(new(name, value, one));
            }
            if (!isWanted)
                continue;
            ApplyStyles(one);
            foreach (var child in e.Elements())
                one.children.AddRange(Convert(child, one, inner));
            yield return one.tag != "Template" && one["layout"] != null ? Include(one) : one;
        }
    }

    /// <summary>Fills placeholders such as "{text|None}" with the file's arguments, the repetition index, or the default after the bar.</summary>
    string Fill(string text, Dictionary<string, string> counters)
    {
        for (int start = text.IndexOf('{'); start >= 0; start = text.IndexOf('{', start))
        {
            int end = text.IndexOf('}', start);
            if (end < 0)
                break;
            string[] place = text[(start + 1)..end].Split('|', 2);
            string value =
                counters.GetValueOrDefault(place[0]) ?? arguments.GetValueOrDefault(place[0]) ?? (place.Length > 1 ? place[1] : "");
            text = text[..start] + value + text[(end + 1)..];
            start += value.Length;
        }
        return text;
    }

    static void ApplyStyles(Markup e)
    {
        if (e.Take("style") is not { } names)
            return;
        var own = e.settings.ToArray();
        e.settings.Clear();
        foreach (string name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (StyleSheet.Find(name) is { } style)
                foreach (var s in style)
                    Setting.Put(e.settings, s);
            else
                e.Error($"there is no style '{name}' in {StyleSheet.file}");
        foreach (var s in own)
            Setting.Put(e.settings, s);
    }

    /// <summary>The included layout's root with the settings and children that the including element gives it.</summary>
    Markup Include(Markup use)
    {
        string path = use.Take("layout")!;
        if (depth > deepest)
        {
            use.Error($"'{path}' includes itself");
            return use;
        }
        if (Parse(path + ".xml") is not { } document)
        {
            use.Error($"there is no layout '{path}'");
            return use;
        }

        var places = Places(document).ToHashSet();
        var given = use.settings.Where(s => places.Contains(s.name)).ToDictionary(s => s.name, s => s.value);
        if (Read(path, given, depth + 1) is not { } root)
            return use;
        foreach (var s in use.settings)
            if (!places.Contains(s.name))
                Setting.Put(root.settings, s);
        use.Become(root);

        // Only the slots of this file: what is put into them may hold slots of the file that includes it.
        var slots = new List<(Markup parent, Markup slot)>();
        FindSlots(root, slots);
        foreach (var part in use.children.Where(c => c.tag == "Part"))
        {
            if (part["name"] is not { } name || root.Find(name) is not { } target)
            {
                part.Error($"'{path}' has no object '{part["name"]}'");
                continue;
            }
            foreach (var s in part.settings)
                if (s.name != "name")
                    Setting.Put(target.settings, s);
            target.children.AddRange(part.children);
            part.Become(target);
        }
        foreach (var children in use.children.Where(c => c.tag != "Part").GroupBy(c => c.Take("slot")))
        {
            int i = slots.FindIndex(s => s.slot["name"] == children.Key);
            if (i < 0)
            {
                if (children.Key != null)
                    use.Error($"'{path}' has no slot '{children.Key}'");
                root.children.AddRange(children);
                continue;
            }
            var (parent, slot) = slots[i];
            parent.children.InsertRange(parent.children.IndexOf(slot), children);
        }
        foreach (var (parent, slot) in slots)
            parent.children.Remove(slot);
        return root;
    }

    static void FindSlots(Markup at, List<(Markup, Markup)> into)
    {
        foreach (var child in at.children)
            if (child.tag == "Slot")
                into.Add((at, child));
            else
                FindSlots(child, into);
    }
}
