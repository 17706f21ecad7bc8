/*
 * Turns the markup of a layout into a tree of plans, from which objects can be built again and
 * again. Compile runs Make down the elements in document order; each element gets a Plan with its
 * pieces (components to add), their setters (values) and its bindings (links applied once the
 * objects exist). Settings are used up along the way: the early steps take those they know out of
 * the element, and Set treats the rest as members of a piece. Pieces must therefore be added
 * before fields, events and settings look for them. References to other objects wait in a list
 * until the whole tree is made. A fault is reported on the markup that wrote it, and compiling
 * goes on without that part.
 */
using System.Reflection;

namespace Engine;

/// <summary>Makes plans from markup: finds classes, members, handlers and named objects once, and reports what is missing.</summary>
sealed class LayoutCompiler
{
    /// <summary>
    /// Tags that differ from their class name, or that have no class. A null says the tag is known
    /// but adds no component of its own; a tag that is not listed here is looked up as a class by
    /// AddControl.
    /// </summary>
    static readonly Dictionary<string, Type?> tags = new()
    {
        ["Object"] = null,
        ["Node"] = null,
        ["Scene"] = null,
        ["Panel"] = null,
        ["Input"] = typeof(InputField),
        ["Scroll"] = typeof(ScrollRect),
        ["Line"] = typeof(LineGraphic),
        ["Row"] = typeof(HorizontalLayout),
        ["Column"] = typeof(VerticalLayout),
        ["Grid"] = typeof(GridLayout),
    };

    /// <summary>Short names of settings, and the members that they may mean.</summary>
    static readonly Dictionary<string, string[]> shortNames = new()
    {
        ["font"] = ["fontSize"],
        ["align"] = ["alignment", "childAlignment"],
        ["gap"] = ["spacing"],
        ["cell"] = ["cellSize"],
    };

    /// <summary>
    /// Checks of references put off by Set. They run in the order they were added, when all plans
    /// have their children and the final types of their pieces.
    /// </summary>
    readonly List<Action> later = [];
    /// <summary>
    /// Running numbers for one compilation. An object takes its number before its children do, and
    /// its pieces are numbered before theirs, so a subtree covers one unbroken range of each.
    /// </summary>
    int objects,
        pieces;

    /// <summary>
    /// Faults don't stop it, so the caller compares Markup.faults before and after to know whether
    /// the plan is whole. The markup's settings are consumed, so the same tree can't be compiled
    /// twice.
    /// </summary>
    public static Plan? Compile(Markup root)
    {
        var compiler = new LayoutCompiler();
        var plan = compiler.Make(root, null);
        // Named objects may stand further down in the file.
        foreach (var action in compiler.later)
            action();
        return plan;
    }

    Plan Make(Markup e, Plan? parent)
    {
        bool isRect = e.tag is not ("Node" or "Scene");
        var plan = new Plan(e.Take("name") ?? e.tag, isRect, e)
        {
            parent = parent,
            firstObject = objects++,
            firstPiece = pieces,
        };
        // Must be set before anything is bound: handlers and fields climb the markup through
        // 'above' and read the pieces from the plan of each element they pass, this one included.
        e.plan = plan;
        plan.isActive = Flag(e, "active", true);
        // A layer that is absent or not a number is taken from the parent, or is 0 at the root; a
        // bad number is not reported.
        plan.layer = int.TryParse(e.Take("layer"), out int layer) ? layer : parent?.layer ?? 0;
        plan.placement = Placement.Read(e, isRect);

        AddControl(e, plan);
        // Several files may each add components to one element. Every piece remembers the element
        // that wrote it, because names without a class prefix are looked up only on components
        // written by the element being searched.
        foreach (var s in Take(e, "component"))
        foreach (string name in s.value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries))
            if (ComponentTypes.Find(name, out string problem) is { } type)
                Add(plan, type, s.writer, true);
            else
            {
                s.writer.Error(problem);
                s.writer.lacksClass = true;
            }
        AddHelpers(e, plan);
        // Fields go before events and settings, since Fits may swap a piece's type for a subclass,
        // whose members can then be set too.
        foreach (var s in Take(e, "field"))
            BindFields(s, plan);
        foreach (var s in e.settings.Where(s => Binding.IsEvent(s.name)).ToArray())
            BindEvent(s, plan);
        // Events are still in the list after being bound, so they are skipped here. Whatever else
        // is left must name a member, or Set reports it.
        foreach (var s in e.settings)
            if (!Binding.IsEvent(s.name))
                Set(s, plan);
        foreach (var child in e.children)
        {
            // Include replaces the slots of an included layout. One that is still here, as when a
            // layout with slots is loaded by itself, makes no object, and its content is dropped.
            if (child.tag == "Slot")
                continue;
            if (child.tag == "Template")
                MakeTemplate(child, plan);
            else if (child.tag == "Part")
                child.Error("a Part stands directly below an element that includes a layout");
            else
                plan.children.Add(Make(child, plan));
        }
        // The ends are exclusive. A root with two childless children has firstObject 0 and
        // lastObject 3; the children have 1 to 2 and 2 to 3. The rows of templates count within
        // their parent's range as well.
        plan.lastObject = objects;
        plan.lastPiece = pieces;
        return plan;
    }

    Piece Add(Plan plan, Type type, Markup writer, bool isNamed)
    {
        var piece = new Piece(type, writer, isNamed) { id = pieces++ };
        plan.pieces.Add(piece);
        return piece;
    }

    void AddControl(Markup e, Plan plan)
    {
        // The class search runs only for tags missing from the table, so "Node" with its null
        // entry gives no error. An unknown tag is reported but still becomes an object.
        if (!tags.TryGetValue(e.tag, out var type) && (type = ComponentTypes.Find(e.tag, out string problem)) == null)
            e.Error(problem);
        bool isControl = type != null && (type.IsSubclassOf(typeof(Selectable)) || type.IsAssignableTo(typeof(ScrollRect)));
        // An empty value counts as no picture, so an including layout can cancel the picture that
        // a style or the included root gives.
        bool hasPicture = e["sprite"] is not (null or "") || e["color"] is not (null or "") || e["colors"] is not (null or "");
        if (isControl || e.tag == "Panel" && hasPicture)
        {
            // The Image is added before the control because Set gives a setting to the first piece
            // that has the member: "color" thus reaches the picture.
            var image = Add(plan, typeof(Image), e, false);
            // A control without a look of its own still catches touches.
            if (!hasPicture)
                image.setters.Add(new(MemberPath.Find(typeof(Image), "color", false, out _)!, Color.clear, null));
        }
        if (type == null)
            return;
        var control = Add(plan, type, e, false);
        // Points the control at its own object, where the binding picks the component that fits
        // targetGraphic, such as the Image added above. Writing targetGraphic="" prevents this
        // default, and Set then skips the empty value, so the member is left alone.
        if (type.IsSubclassOf(typeof(Selectable)) && e["targetGraphic"] == null)
            plan.bindings.Add(new ReferenceBinding(e, control, MemberPath.Find(type, "targetGraphic", false, out _)!, plan));
    }

    /// <summary>Settings that add a helper component: a layout element or a content fitter.</summary>
    void AddHelpers(Markup e, Plan plan)
    {
        // Created at the first wish and then shared, so that min, preferred, flexible and
        // ignoreLayout end up on one LayoutElement.
        Piece? element = null,
            fitter = null;
        foreach (string wish in new[] { "min", "preferred", "flexible" })
            if (e.Take(wish) is { } text)
            {
                element ??= Add(plan, typeof(LayoutElement), e, false);
                // The numbers 100 and -1 for "min" become minWidth 100 and minHeight -1. Any other
                // count than two is an error and sets neither.
                if (Values.Floats(text) is not [var w, var h])
                {
                    e.Error($"{wish}=\"{text}\" needs a width and a height; -1 is no wish");
                    continue;
                }
                Put(element, wish + "Width", w);
                Put(element, wish + "Height", h);
            }
        if (Flag(e, "ignoreLayout", false))
            Put(element ?? Add(plan, typeof(LayoutElement), e, false), "ignoreLayout", true);
        foreach (string axis in (e.Take("fit") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (axis is "width" or "height")
                Put(fitter ??= Add(plan, typeof(ContentFitter), e, false), axis == "width" ? "fitWidth" : "fitHeight", true);
            else
                e.Error($"fit=\"{axis}\" is neither width nor height");

        // Without a layout group, stretch, columns and rows are not taken out of the settings, so
        // Set looks for members of those names and reports them when there are none.
        if (plan.pieces.Find(p => p.type.IsAssignableTo(typeof(LayoutGroup))) is not { } group)
            return;
        foreach (string axis in (e.Take("stretch") ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (axis is "width" or "height")
            {
                Put(group, axis == "width" ? "controlWidth" : "controlHeight", true);
                Put(group, axis == "width" ? "expandWidth" : "expandHeight", true);
            }
            else
                e.Error($"stretch=\"{axis}\" is neither width nor height");
        foreach (string way in new[] { "columns", "rows" })
            if (e.Take(way) is { } text)
                if (int.TryParse(text, out int count))
                {
                    Put(group, "constraint", way == "columns" ? GridConstraint.FixedColumns : GridConstraint.FixedRows);
                    Put(group, "constraintCount", count);
                }
                else
                    e.Error($"{way}=\"{text}\" is not a number");
    }

    /// <summary>
    /// For values known here in code; a piece whose type lacks the member gets an error instead of
    /// a setter.
    /// </summary>
    static void Put(Piece piece, string member, object value)
    {
        if (MemberPath.Find(piece.type, member, false, out string problem) is { } path)
            piece.setters.Add(new(path, value, null));
        else
            piece.writer.Error(problem);
    }

    /// <summary>
    /// Takes all settings of the name, where Markup.Take removes just the first: "field" and
    /// "component" may occur several times on one element.
    /// </summary>
    static List<Setting> Take(Markup e, string name)
    {
        var taken = e.settings.FindAll(s => s.name == name);
        e.settings.RemoveAll(s => s.name == name);
        return taken;
    }

    static bool Flag(Markup e, string name, bool otherwise)
    {
        // The error goes to the writer of the setting, which may be an element of another file
        // than this one.
        if (e.Take(name, out var writer) is not { } text)
            return otherwise;
        if (text is "true" or "false")
            return text == "true";
        writer.Error($"{name}=\"{text}\" is neither true nor false");
        return otherwise;
    }

    // Fields of the components above

    void BindFields(Setting s, Plan plan)
    {
        foreach (string field in s.value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // FindField has already reported a missing field, or kept quiet below an unknown
            // class.
            if (FindField(s.writer, field) is not var (owner, path))
                continue;
            if (Fits(plan, path.type, true))
                plan.bindings.Add(new FieldBinding(s.writer, owner, path, plan));
            else
                s.writer.Error($"'{field}' of {owner.type.Name} is a {path.type.Name}, which this element has not");
        }
    }

    /// <summary>Finds the field for the control on the nearest enclosing component that has it.</summary>
    static (Piece, MemberPath)? FindField(Markup writer, string field)
    {
        // The first pass tries the whole text as a member path, nearest element first. It accepts
        // only components that the element itself names: an including element shares the plan of
        // the included root, whose own components must not catch this file's fields. The first
        // failure is kept, as it concerns the nearest component.
        string? problem = null;
        for (var at = writer.above; at != null; at = at.above)
            foreach (var piece in at.plan?.pieces ?? [])
                if (piece.isNamed && piece.writer == at)
                {
                    if (MemberPath.Find(piece.type, field, true, out string why) is { } path)
                        return (piece, path);
                    problem ??= why;
                }
        // The second pass reads the part before the first dot as a class: "MailUI.title" looks for
        // 'title' on a MailUI above. Here pieces from any writer count, including those added for
        // tags.
        int dot = field.IndexOf('.');
        if (dot > 0)
            for (var at = writer.above; at != null; at = at.above)
                foreach (var piece in at.plan?.pieces ?? [])
                    if (IsCalled(piece.type, field[..dot]))
                        if (MemberPath.Find(piece.type, field[(dot + 1)..], true, out problem) is { } path)
                            return (piece, path);
        if (!writer.isInDoubt)
            writer.Error(problem ?? $"no component above takes field '{field}'");
        return null;
    }

    static bool IsCalled(Type type, string name)
    {
        // Base classes count too, so a game class that extends InputField also answers to
        // "InputField". Component itself is excluded, as it would match everything.
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
            if (t.Name == name)
                return true;
        return false;
    }

    /// <summary>A field may ask for a class of the game that extends the engine's control: then the object gets that one.</summary>
    static bool Fits(Plan plan, Type wanted, bool extend = false)
    {
        // Any object can supply these three, whatever pieces it has.
        if (wanted == typeof(GameObject) || wanted == typeof(ITemplate) || wanted == typeof(Transform))
            return true;
        if (wanted == typeof(RectTransform))
            return plan.isRect;
        if (plan.pieces.Exists(p => p.type.IsAssignableTo(wanted)))
            return true;
        // Only a piece that came from a tag or a helper may be extended, not one named in
        // "component". If a field wants a subclass of InputField and the element is an <Input>,
        // its piece becomes that subclass; an abstract class can't be created, so it is refused.
        if (!extend || wanted.IsAbstract || plan.pieces.FindLast(p => !p.isNamed && wanted.IsSubclassOf(p.type)) is not { } piece)
            return false;
        // Changed in place, so the piece keeps its number and the setters it already has.
        piece.type = wanted;
        return true;
    }

    void MakeTemplate(Markup e, Plan parent)
    {
        if (e.children is not [var row])
        {
            e.Error("a Template holds exactly one element");
            return;
        }
        if (e["field"] == null)
            e.Error("a Template needs the field that its row goes to");
        // The row knows its parent, for the layer and for names, but is not put among the parent's
        // children, so it is not built along with them.
        var plan = Make(row, parent);
        foreach (var s in e.settings)
        {
            if (s.name != "field")
            {
                e.Error($"a Template takes only a field, no '{s.name}'");
                continue;
            }
            // The binding belongs to the parent's plan, which is built with the scene; the row's
            // plan is only what it makes copies from.
            foreach (string field in s.value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (FindField(e, field) is var (owner, path))
                    if (Fits(plan, path.type, true))
                        parent.bindings.Add(new TemplateBinding(e, owner, path, plan));
                    else
                        e.Error($"'{field}' of {owner.type.Name} is a {path.type.Name}, which this row has not");
        }
    }

    // Handlers

    void BindEvent(Setting s, Plan plan)
    {
        MemberInfo? member = null;
        Piece? source = null;
        // "click" is in both tables: a control's own onClick is preferred, and an object without
        // one falls back to the pointer. When no piece matches, member is left null, which makes
        // EventBinding use the trigger.
        if (Binding.controlEvents.TryGetValue(s.name, out string? name))
            source = plan.pieces.Find(p => (member = MemberPath.MemberOf(p.type, name)) != null);
        Binding.pointerEvents.TryGetValue(s.name, out var trigger);
        if (source == null)
        {
            // "change" and "end" have no pointer counterpart, so they need a control that raises
            // them.
            if (!Binding.pointerEvents.ContainsKey(s.name))
            {
                s.writer.Error($"nothing here has the event '{s.name}'");
                return;
            }
            // One EventTrigger serves all pointer events of the object.
            source = plan.pieces.Find(p => p.type == typeof(EventTrigger)) ?? Add(plan, typeof(EventTrigger), s.writer, false);
        }
        BindHandler(s, plan, source, member, trigger);
    }

    void BindHandler(Setting s, Plan plan, Piece source, MemberInfo? member, TriggerType trigger)
    {
        string text = s.value.Trim(),
            constant = "";
        // "MailUI.OnHold(2, 3)" splits into the name "MailUI.OnHold" and the constants "2" and
        // "3"; "OnHold()" has none. Commas always separate, so a text constant can't contain one.
        // The constants are cut off before the dot is sought, so "(0.5)" does no harm.
        int open = text.IndexOf('(');
        if (open > 0 && text.EndsWith(')'))
            (text, constant) = (text[..open], text[(open + 1)..^1]);
        string[] constants = constant.Length == 0 ? [] : constant.Split(',', StringSplitOptions.TrimEntries);
        int dot = text.LastIndexOf('.');
        string? owner = dot < 0 ? null : text[..dot];
        string wanted = text[(dot + 1)..],
            problem = owner == null ? "no component here or above" : $"no component '{owner}' here or above";

        // Starts at the writing element itself, unlike FindField, and goes outwards until some
        // method fits. A component with the wrong method or parameters doesn't end the search; it
        // only replaces the message.
        for (var at = s.writer; at != null; at = at.above)
            foreach (var piece in at.plan?.pieces ?? [])
            {
                // Without an owner, only components named by this very element count. With one,
                // any piece of that class does, and just the last part is compared: "Game.MailUI"
                // is sought as "MailUI".
                if (owner == null ? !piece.isNamed || piece.writer != at : !IsCalled(piece.type, owner.Split('.')[^1]))
                    continue;
                var methods = piece
                    .type.GetMethods()
                    .Where(m => m.Name == wanted)
                    .OrderByDescending(m => m.GetParameters().Length)
                    .ToArray();
                if (methods.Length == 0)
                {
                    problem = $"{piece.type.Name} has no public method '{wanted}'";
                    continue;
                }
                // A method that can take the event's value goes before one that can't.
                var value = member == null ? typeof(PointerEvent) : ValueType(member);
                foreach (var method in methods)
                    if (Fit(method, constants, value, plan) is var (arguments, ownPart))
                    {
                        plan.bindings.Add(new EventBinding(s.writer, source, member, trigger, piece, method, arguments, ownPart));
                        return;
                    }
                problem =
                    $"{piece.type.Name}.{wanted} takes ({string.Join(", ", methods[0].GetParameters().Select(p => $"{p.ParameterType.Name} {p.Name}"))}), not ({constant})";
            }
        if (!s.writer.isInDoubt)
            s.writer.Error($"{s.name}=\"{s.value}\": {problem}");
    }

    static Type? ValueType(MemberInfo member)
    {
        // An event of a generic type passes a value of its first type argument; a plain one passes
        // none, hence null.
        var type = member is FieldInfo f ? f.FieldType : ((PropertyInfo)member).PropertyType;
        return type.IsGenericType ? type.GetGenericArguments()[0] : null;
    }

    /// <summary>
    /// Gives the constants and the type of the control's own part to pass, or null when the method
    /// can't be called this way. Equal counts mean that each constant must parse as its parameter.
    /// </summary>
    static (object?[], Type?)? Fit(MethodInfo method, string[] constants, Type? value, Plan plan)
    {
        var places = method.GetParameters();
        var given = new object?[constants.Length];
        if (places.Length == constants.Length)
        {
            for (int i = 0; i < given.Length; i++)
            {
                given[i] = Values.Parse(constants[i], places[i].ParameterType, out string? expected);
                if (expected != null)
                    return null;
            }
            return (given, null);
        }
        if (places.Length != 1 || constants.Length != 0)
            return null;
        var type = places[0].ParameterType;
        // Empty arguments for a method with one parameter tell EventBinding to pass on the event's
        // value. This is tried before the control's own part.
        if (value != null && value.IsAssignableTo(type))
            return (given, null);
        // A handler may ask for the control that was used.
        return (type == typeof(GameObject) || type.IsAssignableTo(typeof(Component))) && Fits(plan, type) ? (given, type) : null;
    }

    // Values

    void Set(Setting s, Plan plan)
    {
        int dot = s.name.IndexOf('.');
        string member = s.name;
        // A bare name reaches only the pieces that come from the tag and helpers; a component
        // named in "component" needs its class in front, as in "MailUI.speed".
        IEnumerable<Piece> candidates = plan.pieces.Where(p => !p.isNamed);
        if (dot > 0)
        {
            candidates = plan.pieces.Where(p => IsCalled(p.type, s.name[..dot]));
            member = s.name[(dot + 1)..];
            if (!candidates.Any())
            {
                if (!s.writer.isInDoubt && !plan.markup.isInDoubt)
                    User(s, plan).Error($"{s.name}: this element has no component '{s.name[..dot]}'");
                return;
            }
        }
        // Each meaning is tried on all candidates before the next: "align" looks for alignment
        // everywhere, then for childAlignment. The first match takes the setting.
        foreach (string name in shortNames.GetValueOrDefault(member, [member]))
        foreach (var piece in candidates)
            if (MemberPath.Find(piece.type, name, false, out _) is { } path)
            {
                // An event that only this component has: MailUI.onClosed="OnRefresh".
                if (path.type.IsAssignableTo(typeof(IUIEvent)))
                    BindHandler(s, plan, piece, MemberPath.MemberOf(piece.type, name), default);
                else
                    Set(s, plan, piece, path);
                return;
            }
        // Serves the message alone: if a named component has the member, the writer is told to add
        // its class.
        var named = plan.pieces.Find(p => p.isNamed && MemberPath.MemberOf(p.type, s.name) != null);
        User(s, plan)
            .Error(
                named != null
                    ? $"write {named.type.Name}.{s.name} for a value of {named.type.Name}"
                    : $"<{plan.markup.tag}> has no setting '{s.name}'"
            );
    }

    /// <summary>A style may suit other elements, so the error is reported at the element that uses it.</summary>
    static Markup User(Setting s, Plan plan) => StyleSheet.IsSheet(s.writer.file) ? plan.markup : s.writer;

    void Set(Setting s, Plan plan, Piece piece, MemberPath path)
    {
        // An empty value cancels what a style or an included layout sets.
        if (s.value.Length == 0 && path.type != typeof(string))
            return;
        // Comes before the reference case, since a GameObject may be either: with a slash it is
        // the path of a layout, without one the name of an object here.
        if (AssetSource(s, path.type, plan.markup) is { } asset)
        {
            piece.setters.Add(new(path, null, asset));
            return;
        }
        if (path.type == typeof(GameObject) || path.type.IsAssignableTo(typeof(Component)) || path.type.IsInterface)
        {
            // Looks the name up after the tree is complete; "." means this object itself. Fits may
            // not change a type here, so the target must already have the wanted part.
            later.Add(() =>
            {
                var target = s.value == "." ? plan : plan.Near(s.value);
                if (target == null)
                    s.writer.Error($"{s.name}: there is no object '{s.value}' here");
                else if (!Fits(target, path.type))
                    s.writer.Error($"{s.name}: '{s.value}' has no {path.type.Name}");
                else
                    plan.bindings.Add(new ReferenceBinding(s.writer, piece, path, target));
            });
            return;
        }
        // Parsed now even where the value is made anew for each copy, so that a bad one is
        // reported once, at compile time.
        object? value = Values.Parse(s.value, path.type, out string? expected);
        if (expected != null)
        {
            s.writer.Error($"{s.name}=\"{s.value}\": expected {expected}");
            return;
        }
        // An id such as "#100001" is stored as a function, so the text is asked for when the
        // setter is applied and not while compiling.
        if (path.type == typeof(string) && Layouts.IsTextId(s.value, out int id))
            piece.setters.Add(new(path, null, () => Layouts.text(id)));
        else if (MemberPath.ItemType(path.type) is { } item)
            // Each copy needs a list of its own.
            piece.setters.Add(
                new(path, null, () => item == typeof(string) ? Layouts.Texts(s.value, path.type) : Values.Parse(s.value, path.type, out _))
            );
        else
            piece.setters.Add(new(path, value, null));
    }

    /// <summary>Pictures, sounds and other layouts are asked for by their path when an object is built.</summary>
    static Func<object?>? AssetSource(Setting s, Type type, Markup e)
    {
        if (!Assets.IsAsset(type) || type == typeof(GameObject) && !s.value.Contains('/'))
            return null;
        // Both variables are shared by all objects built from this plan, so the asset is loaded
        // once and a missing one is logged once, with the same substitute or null returned from
        // then on.
        object? found = null;
        bool isMissing = false;
        return () =>
        {
            if (found != null || isMissing)
                return found;
            found = Assets.Load(s.value, type);
            if (!(isMissing = found == null))
                return found;
            s.writer.Error($"{s.name}: there is no {type.Name} '{s.value}'");
            // A surface keeps its colour.
            return found = e["color"] == null && e["colors"] == null ? StandIns.Asset(type) : null;
        };
    }
}
