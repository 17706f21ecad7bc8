/*
 * Turns XML elements into animation clips, and gives the controller reader its number parsing and
 * fault messages. Load and LoadAll find the source of a path; Read then walks one clip element,
 * sending each attribute of a Move through ReadTrack to ReadCurve for values that blend or
 * ReadSteps for values that switch. Both get their times from ReadKeys. A running latest time is
 * passed by reference through these methods and becomes the clip's length when none is given. A
 * faulty track comes back as null after its fault is logged, so the rest of the clip still loads.
 */
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads clips from XML. Faults are logged with file and line, and left out.</summary>
sealed class ClipReader(string file)
{
    static readonly Dictionary<string, Func<float, float>> eases = new(StringComparer.OrdinalIgnoreCase)
    {
        ["linear"] = Ease.Linear,
        ["in"] = Ease.In,
        ["out"] = Ease.Out,
        ["inOut"] = Ease.InOut,
        ["outCubic"] = Ease.OutCubic,
        ["outBack"] = Ease.OutBack,
    };

    public void Error(XObject at, string what) => Log.Fault($"{file}({((IXmlLineInfo)at).LineNumber}): {what}");

    /// <summary>
    /// A missing attribute gives the fallback silently, a malformed one gives it after a logged
    /// fault.
    /// </summary>
    public float Number(XElement e, string name, float otherwise)
    {
        if (e.Attribute(name) is not { } a)
            return otherwise;
        if (Values.TryFloat(a.Value, out float value))
            return value;
        Error(a, $"{name}=\"{a.Value}\" is not a number");
        return otherwise;
    }

    /// <summary>Finds a clip: "Panel/Open" is the file "Panel/Open.xml", or else the clip "Open" among those in "Panel.xml".</summary>
    public static AnimationClip? Load(string path)
    {
        // A file of its own comes first; its name serves as the clip's name unless the root has a
        // name attribute.
        if (Assets.Read(path + ".xml") != null)
            return LayoutFile.Parse(path + ".xml") is { } root ? new ClipReader(path + ".xml").Read(root, Path.GetFileName(path)) : null;
        // Splits at the last slash: "UI/Panel/Open" looks for "Open" among the clips of
        // "UI/Panel". A path without a slash has no such second place to look.
        int slash = path.LastIndexOf('/');
        return slash < 0
            ? null
            : LoadAll(path[..slash]).FirstOrDefault(c => c.name.Equals(path[(slash + 1)..], StringComparison.OrdinalIgnoreCase));
    }

    public static IReadOnlyList<AnimationClip> LoadAll(string path)
    {
        // Clips made by code come before an XML file of the same path.
        if (CodeAssets.Make(path) is IReadOnlyList<AnimationClip> made)
            return made;
        if (Assets.Read(path + ".xml") == null || LayoutFile.Parse(path + ".xml") is not { } root)
            return [];
        var reader = new ClipReader(path + ".xml");
        return [.. root.Elements("Clip").Select(e => reader.Read(e, "Clip"))];
    }

    public AnimationClip Read(XElement e, string name)
    {
        var tracks = new List<Track>();
        var events = new List<ClipEvent>();
        Curve? rootPosition = null,
            rootTurn = null;
        // The latest time of any valid key list or event so far. Keys up to 0.3 and an event at
        // 0.5 give a length of 0.5, unless the length attribute says otherwise.
        float last = 0;
        foreach (var part in e.Elements())
        {
            var ease = Ease.Linear;
            if (part.Attribute("ease") is { } how && !eases.TryGetValue(how.Value, out ease!))
            {
                Error(how, $"ease=\"{how.Value}\" is none of {string.Join(", ", eases.Keys)}");
                // The failed lookup has set ease to null, so it must be put back before the tracks
                // use it.
                ease = Ease.Linear;
            }
            switch (part.Name.LocalName)
            {
                case "Event":
                    if (part.Attribute("call") is not { } call)
                        Error(part, "an event needs call=\"METHOD\"");
                    else
                        events.Add(new(Number(part, "at", 0), call.Value, part.Attribute("value")?.Value));
                    last = MathF.Max(last, Number(part, "at", 0));
                    break;
                case "Root":
                    foreach (var a in part.Attributes())
                        if (a.Name.LocalName == "position")
                            rootPosition = ReadCurve(a, 3, ease, ref last);
                        else if (a.Name.LocalName == "turn")
                            rootTurn = ReadCurve(a, 1, ease, ref last);
                        else if (a.Name.LocalName != "ease")
                            Error(a, $"a root has position and turn, no {a.Name.LocalName}");
                    break;
                case "Move":
                    string target = part.Attribute("target")?.Value ?? "";
                    // One Move may animate several things at once: each attribute other than
                    // target and ease is a track, and all share the same ease.
                    foreach (var a in part.Attributes())
                        if (a.Name.LocalName is not ("target" or "ease") && ReadTrack(a, target, ease, ref last) is { } track)
                            tracks.Add(track);
                    break;
                default:
                    Error(part, $"a clip has Move, Root and Event, no {part.Name.LocalName}");
                    break;
            }
        }
        return new AnimationClip(e.Attribute("name")?.Value ?? name, Number(e, "length", last), e.Attribute("loop")?.Value == "true")
        {
            tracks = [.. tracks],
            events = [.. events],
            rootPosition = rootPosition,
            rootTurn = rootTurn,
        };
    }

    Track? ReadTrack(XAttribute a, string target, Func<float, float> ease, ref float last)
    {
        string name = a.Name.LocalName;
        TrackKind? kind = name switch
        {
            "position" => TrackKind.Position,
            "turn" => TrackKind.Turn,
            "scale" => TrackKind.Scale,
            "active" => TrackKind.Active,
            _ => null,
        };
        // An object is either active or not, so these keys switch at their times and take no ease.
        if (kind == TrackKind.Active)
            return ReadSteps(a, typeof(bool), ref last) is { } flags ? new(target, TrackKind.Active, steps: flags) : null;
        if (kind != null)
            return ReadCurve(a, 3, ease, ref last) is { } curve ? new(target, kind.Value, curve: curve) : null;

        // Short names for the properties that panels animate most.
        name = name switch
        {
            "at" => "RectTransform.anchoredPosition",
            "alpha" => "CanvasGroup.alpha",
            _ => name,
        };
        // Only the first dot separates the component from the member, so what follows may itself
        // hold dots.
        int dot = name.IndexOf('.');
        if (dot < 0)
        {
            Error(a, $"'{name}' is none of position, turn, scale, active, at, alpha or COMPONENT.member");
            return null;
        }
        // Whichever of the two lookups fails first leaves its reason in problem; the second does
        // not run if the first fails.
        if (
            ComponentTypes.Find(name[..dot], out string problem) is not { } component
            || MemberPath.Find(component, name[(dot + 1)..], false, out problem) is not { } member
        )
        {
            Error(a, problem);
            return null;
        }
        // The count of floats that one key of this member fills. Zero means that its values cannot
        // be split into numbers, so they are kept whole and switched instead of blended.
        int width = Numbers.WidthOf(member.type);
        if (width == 0)
            return ReadSteps(a, member.type, ref last) is { } steps ? new(target, TrackKind.Member, component, member, steps: steps) : null;
        return ReadCurve(a, width, ease, ref last, member.type) is { } values
            ? new(target, TrackKind.Member, component, member, curve: values)
            : null;
    }

    /// <summary>"0: 1 1; 0.3: 2 1" as times and the texts after them; one value alone holds from the start.</summary>
    List<(float time, string value)>? ReadKeys(XAttribute a, ref float last)
    {
        var keys = new List<(float time, string value)>();
        foreach (string key in a.Value.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            int colon = key.IndexOf(':');
            float time = 0;
            // A key without a colon keeps time 0, so it can stand alone or first. Times must
            // strictly rise: "0: 1; 0: 2" is refused, and with it the whole attribute.
            if (colon >= 0 && !Values.TryFloat(key[..colon], out time) || keys.Count > 0 && time <= keys[^1].time)
            {
                Error(a, $"'{key}' does not begin with a time after the one before it");
                return null;
            }
            // Without a colon the index is -1, and the slice from 0 takes the whole text as the
            // value.
            keys.Add((time, key[(colon + 1)..].Trim()));
        }
        if (keys.Count == 0)
        {
            Error(a, $"{a.Name.LocalName} has no keys");
            return null;
        }
        // Raised only once all keys are good, so a refused list does not lengthen the clip.
        last = MathF.Max(last, keys[^1].time);
        return keys;
    }

    /// <summary>
    /// With a type, a key's text is parsed as that type and split into floats; without one it must
    /// be plain numbers. One bad key drops the whole curve.
    /// </summary>
    Curve? ReadCurve(XAttribute a, int width, Func<float, float> ease, ref float last, Type? type = null)
    {
        if (ReadKeys(a, ref last) is not { } keys)
            return null;
        var values = new float[keys.Count][];
        for (int i = 0; i < values.Length; i++)
        {
            values[i] = new float[width];
            // For the plain kinds, a text with exactly width numbers is taken as it stands. A lone
            // number is spread only where three are wanted: turn="90" becomes 0 0 90, scale="2"
            // becomes 2 2 2. The root's turn has width 1 and stays a single number.
            if (type != null && Values.Parse(keys[i].value, type, out _) is { } value)
                Numbers.Split(value, values[i]);
            else if (type == null && Values.Floats(keys[i].value) is { } numbers && numbers.Length == width)
                values[i] = numbers;
            // A single number is a uniform scale, or a rotation in the canvas plane.
            else if (type == null && width == 3 && Values.Floats(keys[i].value) is [var one])
                values[i] = a.Name.LocalName == "turn" ? [0, 0, one] : [one, one, one];
            else
            {
                Error(a, $"'{keys[i].value}' is not {(type == null ? $"{width} numbers" : $"a {type.Name}")}");
                return null;
            }
        }
        return new KeyedCurve([.. keys.Select(k => k.time)], values, ease);
    }

    Steps? ReadSteps(XAttribute a, Type type, ref float last)
    {
        if (ReadKeys(a, ref last) is not { } keys)
            return null;
        var values = new object?[keys.Count];
        for (int i = 0; i < values.Length; i++)
        {
            // For asset types the key's text is a path to load. A null from either way counts as a
            // fault, so the steps hold no null.
            values[i] = Assets.IsAsset(type) ? Assets.Load(keys[i].value, type) : Values.Parse(keys[i].value, type, out _);
            if (values[i] == null)
            {
                Error(a, $"'{keys[i].value}' is no {type.Name}");
                return null;
            }
        }
        return new([.. keys.Select(k => k.time)], values);
    }
}
