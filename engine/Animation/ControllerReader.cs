/*
 * Builds an animator controller from XML in two passes. Read walks the elements in document order,
 * making clips, parameters, layers, machines and states, and queues in a list of actions whatever
 * refers to something by name. Once the walk is over the queue runs in the order it was filled, so
 * transitions, motions and parameter references can point to things declared further down. Target
 * and Below resolve names of states and machines, Parameter those of parameters. A ClipReader for
 * the same path reads the clips and numbers and logs the faults.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads controllers from XML. Faults are logged with file and line, and left out.</summary>
sealed class ControllerReader
{
    /// <summary>
    /// The first sign found in the text wins, so the longer ones must stand before those they
    /// contain. With "=" first, "Speed &gt;= 2" would split into "Speed &gt;" and "2".
    /// </summary>
    static readonly (string sign, Comparison how)[] signs =
    [
        ("!=", Comparison.IsNot),
        (">=", Comparison.AtLeast),
        ("<=", Comparison.AtMost),
        ("=", Comparison.Is),
        (">", Comparison.Above),
        ("<", Comparison.Below),
    ];

    readonly ClipReader clips;
    readonly AnimatorController made;
    /// <summary>
    /// Clips by name, case-sensitive. It mirrors made.clipList, and both are filled only by Keep.
    /// </summary>
    readonly Dictionary<string, AnimationClip> known = [];
    /// <summary>
    /// Work that needs the whole document read first. Look up a name only from inside one of these
    /// actions, or things declared later will not be found.
    /// </summary>
    readonly List<Action> later = [];

    ControllerReader(string path)
    {
        clips = new(path + ".xml");
        made = new(Path.GetFileName(path));
    }

    public static AnimatorController? Load(string path) =>
        Assets.Read(path + ".xml") != null && LayoutFile.Parse(path + ".xml") is { } root ? new ControllerReader(path).Read(root) : null;

    AnimatorController Read(XElement root)
    {
        foreach (var e in root.Elements())
            switch (e.Name.LocalName)
            {
                case "Clip":
                    Keep(clips.Read(e, "Clip"));
                    break;
                case "Clips":
                    var all = ClipReader.LoadAll(e.Attribute("from")?.Value ?? "");
                    if (all.Count == 0)
                        clips.Error(e, $"there are no clips in '{e.Attribute("from")?.Value}'");
                    // A clip whose name is already taken is passed over, so the earlier
                    // declaration wins.
                    foreach (var clip in all)
                        Keep(clip);
                    break;
                case "Float":
                case "Int":
                case "Bool":
                case "Trigger":
                    AddParameters(e);
                    break;
                case "Layer":
                    var layer = new AnimatorLayer(Machine(e, e.Attribute("name")?.Value ?? "Layer", null), clips.Number(e, "weight", 1));
                    made.layers.Add(layer);
                    // Queued after everything that the layer's machine has queued, so by the time
                    // it runs the layer's own transitions and motions are resolved.
                    later.Add(layer.Index);
                    break;
                default:
                    clips.Error(e, $"a controller has Clip, Clips, Float, Int, Bool, Trigger and Layer, no {e.Name.LocalName}");
                    break;
            }
        // Transitions may refer to states declared later.
        foreach (var action in later)
            action();
        return made;
    }

    void Keep(AnimationClip clip)
    {
        if (known.TryAdd(clip.name, clip))
            made.clipList.Add(clip);
    }

    /// <summary>Several of a kind may share an element: name="bHit bOut".</summary>
    void AddParameters(XElement e)
    {
        // The element's name must equal a ParameterKind member, or Parse throws; the cases in Read
        // let only four names through.
        var kind = Enum.Parse<ParameterKind>(e.Name.LocalName);
        // Values of every kind are stored as a float, with true as 1 and a missing value as 0.
        float initial = e.Attribute("value")?.Value is "true" ? 1 : clips.Number(e, "value", 0);
        // The count before adding is the index the new parameter will get, so index and list must
        // grow together. Of two with one name, the first stays.
        foreach (string name in Names(e))
            if (made.parameterIndex.TryAdd(name, made.parameterList.Count))
                made.parameterList.Add(new(name, kind, initial));
            else
                clips.Error(e, $"there are two parameters '{name}'");
    }

    static string[] Names(XElement e) => (e.Attribute("name")?.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Gives -1 after logging an unknown name; callers test for a negative index or store it as
    /// "none".
    /// </summary>
    int Parameter(XObject at, string name)
    {
        if (made.parameterIndex.TryGetValue(name, out int index))
            return index;
        clips.Error(at, $"there is no parameter '{name}'");
        return -1;
    }

    StateMachine Machine(XElement e, string name, StateMachine? parent)
    {
        // The path starts with the layer's name: a state Run in machine Move of layer Base is
        // "Base.Move.Run".
        var machine = new StateMachine(name, parent == null ? name : $"{parent.path}.{name}", parent);
        foreach (var part in e.Elements())
            switch (part.Name.LocalName)
            {
                case "Machine":
                    // The element is read anew for each of its names, so name="A B" gives two
                    // separate machines, each with its own copies of the states inside.
                    foreach (string inner in Names(part).DefaultIfEmpty("Machine"))
                        machine.machines.Add(Machine(part, inner, machine));
                    // Shared with the State case below: whichever of the two kinds yields
                    // something first in the document becomes the machine's first.
                    machine.first ??= machine.machines[0];
                    AddCases(part, machine);
                    break;
                case "State":
                    foreach (string state in Names(part))
                        machine.states.Add(MakeState(part, state, machine));
                    machine.first ??= machine.states.FirstOrDefault();
                    AddCases(part, machine);
                    break;
                case "Any":
                    AddWay(part, machine.fromAny, machine);
                    break;
                case "Entry":
                    AddWay(part, machine.entries, machine);
                    break;
                case "Behaviour":
                    AddBehaviour(part, machine.behaviours);
                    break;
                default:
                    clips.Error(part, $"a state machine has Machine, State, Any, Entry and Behaviour, no {part.Name.LocalName}");
                    break;
            }
        return machine;
    }

    /// <summary>on="3 5" enters here when the machine's enterBy parameter has one of these values. With several names, each has one value.</summary>
    void AddCases(XElement e, StateMachine machine)
    {
        if (e.Attribute("on") is not { } on)
            return;
        string[] names = Names(e);
        // name="A" on="3 5" enters A for both values, while name="A B" on="3 5" enters A for 3 and
        // B for 5. With several names, the counts must match.
        if (Values.Floats(on.Value) is not { } values || names.Length > 1 && values.Length != names.Length)
        {
            clips.Error(on, "on needs numbers, one for each name where there are several");
            return;
        }
        later.Add(() =>
        {
            // Only the element directly around this one is asked for enterBy, unlike speedBy and
            // mirrorBy, which are inherited. An unknown parameter is logged and adds no entries.
            int parameter = Parameter(on, e.Parent!.Attribute("enterBy")?.Value ?? "");
            for (int i = 0; i < values.Length && parameter >= 0; i++)
            {
                var way = new Transition { conditions = [new(parameter, Comparison.Is, values[i])] };
                (way.state, way.machine) = Below(machine, names[names.Length > 1 ? i : 0]);
                // Entry elements are queued in the same way, so the entries keep their document
                // order.
                machine.entries.Add(way);
            }
        });
    }

    /// <summary>The parameter that a state, or the nearest machine around it, names in an attribute; -1 for none.</summary>
    int Inherited(XElement e, string attribute) =>
        e.AncestorsAndSelf().Attributes(attribute).FirstOrDefault() is { Value: not "" } by ? Parameter(by, by.Value) : -1;

    State MakeState(XElement e, string name, StateMachine machine)
    {
        var state = new State(name, $"{machine.path}.{name}", machine) { speed = clips.Number(e, "speed", 1) };
        // Waits because a parameter may be declared below the layer. The nearest attribute counts
        // even when empty, so speedBy="" on a state cancels the one on its machine.
        later.Add(() => (state.speedBy, state.mirrorBy) = (Inherited(e, "speedBy"), Inherited(e, "mirrorBy")));
        // A Blend takes precedence over the clip attribute. Without either, the state's own name
        // is the name of its clip.
        if (e.Element("Blend") is { } blend)
            later.Add(() => state.motion = ReadBlend(blend));
        else
            later.Add(() => state.motion = new() { clips = [Clip(e, e.Attribute("clip")?.Value ?? name)] });
        foreach (var part in e.Elements())
            switch (part.Name.LocalName)
            {
                case "To":
                    AddWay(part, state.transitions, machine);
                    break;
                case "Behaviour":
                    AddBehaviour(part, state.behaviours);
                    break;
                // Already queued above; the case is here so that a Blend is not reported as
                // unknown.
                case "Blend":
                    break;
                default:
                    clips.Error(part, $"a state has To, Behaviour and Blend, no {part.Name.LocalName}");
                    break;
            }
        return state;
    }

    /// <summary>A clip by local name or by path; a state without a clip only has a length.</summary>
    AnimationClip Clip(XElement e, string name)
    {
        // Clips of this controller come before assets, and only a name with a slash is looked up
        // as an asset.
        if (known.TryGetValue(name, out var clip))
            return clip;
        clip = name.Contains('/') ? Assets.Load<AnimationClip>(name) : null;
        if (clip == null)
        {
            // Only an element that names a clip and gives no length is a fault. A state without
            // the clip attribute silently gets an empty clip, of length 0 if none is given.
            if (e.Attribute("clip") != null && e.Attribute("length") == null)
                clips.Error(e, $"there is no clip '{name}'; a state without one needs a length");
            clip = new(name, clips.Number(e, "length", 0), e.Attribute("loop")?.Value == "true");
        }
        // The key is the clip's own name, so one loaded by path is known afterwards under that
        // name. If the name is taken, the caller still gets this clip.
        Keep(clip);
        return clip;
    }

    Motion ReadBlend(XElement e)
    {
        if (e.Attribute("like") is { } like)
        {
            // Searches the whole document, so the model may stand in another layer. It is read
            // again into a motion of its own, and a model that is itself "like" another is
            // followed further.
            if (e.Document!.Descendants("Blend").FirstOrDefault(other => other.Attribute("name")?.Value == like.Value) is { } model)
                return ReadBlend(model);
            clips.Error(like, $"there is no blend '{like.Value}'");
        }
        string[] by = (e.Attribute("by")?.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var parts = e.Elements("Part").ToArray();
        // Logged only: the motion is still built, with -1 for a missing parameter.
        if (by.Length is < 1 or > 2 || parts.Length == 0)
            clips.Error(e, "a blend needs by=\"PARAMETER\" or two of them, and a Part for each clip");
        // clips and places run in parallel, one entry for each Part. at="0.5" is the point (0.5,
        // 0), at="1 -1" is (1, -1), and anything else falls to the origin.
        return new()
        {
            byX = by.Length > 0 ? Parameter(e, by[0]) : -1,
            byY = by.Length > 1 ? Parameter(e, by[1]) : -1,
            clips = [.. parts.Select(p => Clip(p, p.Attribute("clip")?.Value ?? ""))],
            places =
            [
                .. parts.Select(p =>
                    Values.Floats(p.Attribute("at")?.Value ?? "0") switch
                    {
                        [var x] => new Vector2(x, 0),
                        [var x, var y] => new(x, y),
                        _ => default,
                    }
                ),
            ],
        };
    }

    /// <summary>
    /// The attributes that need no lookup are read at once; target and conditions wait for the
    /// queue. The transition joins its list only when both are resolved, so a faulty one leaves
    /// nothing behind.
    /// </summary>
    void AddWay(XElement e, List<Transition> to, StateMachine from)
    {
        var way = new Transition
        {
            fade = clips.Number(e, "fade", 0),
            offset = clips.Number(e, "offset", 0),
            again = e.Attribute("again")?.Value == "true",
            after = e.Attribute("after") == null ? null : clips.Number(e, "after", 1),
        };
        later.Add(() =>
        {
            string name = e.Attribute("state")?.Value ?? "";
            (way.state, way.machine) = Target(name, from);
            if (way.state == null && way.machine == null)
            {
                clips.Error(e, $"there is no state or machine '{name}'");
                return;
            }
            // Null means a fault that is already logged, while an empty array means that there are
            // no conditions.
            if (ReadConditions(e) is not { } conditions)
                return;
            way.conditions = conditions;
            // A transition without conditions is taken when the state has finished playing.
            if (conditions.Length == 0 && to != from.entries)
                way.after ??= 1;
            to.Add(way);
        });
    }

    /// <summary>By name in the nearest machine around, by a path from there, by the full path, or by a name that stands anywhere.</summary>
    (State?, StateMachine?) Target(string name, StateMachine from)
    {
        // Goes outwards from the nearest machine, so a local name hides the same name further out.
        for (var m = from; m != null; m = m.parent)
            if (Below(m, name) is var found && found != default)
                return found;
        // For the full path "Base.Move.Run", the layer's name and the dot are cut off and
        // "Move.Run" is sought below its root.
        foreach (var layer in made.layers)
            if (
                name.StartsWith(layer.root.name + ".", StringComparison.Ordinal)
                && Below(layer.root, name[(layer.root.name.Length + 1)..]) is var found
                && found != default
            )
                return found;
        // The last resort searches the whole layer that from belongs to, but for states only, and
        // takes the first with that name.
        var top = from;
        while (top.parent != null)
            top = top.parent;
        return (top.allStates.FirstOrDefault(s => s.name == name), null);
    }

    static (State?, StateMachine?) Below(StateMachine machine, string name)
    {
        int dot = name.IndexOf('.');
        // Takes one machine off the path at each call: "Move.Run" goes into Move and seeks Run
        // there. A missing machine on the way gives a pair of nulls.
        if (dot > 0)
            return machine.machines.Find(m => m.name == name[..dot]) is { } inner ? Below(inner, name[(dot + 1)..]) : default;
        return (machine.states.Find(s => s.name == name), machine.machines.Find(m => m.name == name));
    }

    /// <summary>"Idle, !bHit, nEndType = 2, Speed > 0.5": all must hold.</summary>
    Condition[]? ReadConditions(XElement e)
    {
        if (e.Attribute("when") is not { } when)
            return [];
        var conditions = new List<Condition>();
        foreach (string text in when.Value.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            // Without any sign this yields the default pair, whose null sign marks a bare name.
            var (sign, how) = signs.FirstOrDefault(s => text.Contains(s.sign));
            // "Idle" becomes Idle and 1, "!bHit" becomes bHit and 0, and "nEndType = 2" is split
            // at its sign.
            string[] sides =
                sign == null ? [text.TrimStart('!'), text[0] == '!' ? "0" : "1"] : text.Split(sign, StringSplitOptions.TrimEntries);
            int parameter = Parameter(when, sides[0]);
            // One bad condition refuses the whole list; leaving it out would let the transition be
            // taken too easily.
            if (parameter < 0)
                return null;
            if (
                !Values.TryFloat(
                    sides[1] switch
                    {
                        "true" => "1",
                        "false" => "0",
                        var other => other,
                    },
                    out float value
                )
            )
            {
                clips.Error(when, $"'{text}' does not compare with a number");
                return null;
            }
            // A bare name needs Is set here, because how is then just the enum's default value.
            conditions.Add(new(parameter, sign == null ? Comparison.Is : how, value));
        }
        return [.. conditions];
    }

    /// <summary>
    /// Stores the type together with its parsed settings, one for each attribute but class. A bad
    /// setting is logged and skipped while the behaviour is still added; an unknown class adds
    /// nothing.
    /// </summary>
    void AddBehaviour(XElement e, List<BehaviourPlace> to)
    {
        string name = e.Attribute("class")?.Value ?? "";
        if (ComponentTypes.FindBehaviour(name, out string problem) is not { } type)
        {
            clips.Error(e, problem);
            return;
        }
        var settings = new List<(MemberPath, object?)>();
        foreach (var a in e.Attributes())
        {
            if (a.Name.LocalName == "class")
                continue;
            if (MemberPath.Find(type, a.Name.LocalName, false, out problem) is not { } member)
            {
                clips.Error(a, problem);
                continue;
            }
            object? value = Values.Parse(a.Value, member.type, out string? expected);
            // Failure is told by expected and not by a null value, so a null that parsed without
            // complaint is kept as a setting.
            if (expected != null)
                clips.Error(a, $"{a.Name.LocalName}=\"{a.Value}\" is not {expected}");
            else
                settings.Add((member, value));
        }
        to.Add(new(type, settings));
    }
}
