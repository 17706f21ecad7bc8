using System.Reflection;

namespace Engine;

/// <summary>A link between two objects of a layout, made once all its objects exist.</summary>
abstract class Binding(Markup writer)
{
    public readonly Markup writer = writer;
    public abstract void Apply(Built built);

    /// <summary>Events that a control raises itself, by the names that layouts use.</summary>
    public static readonly Dictionary<string, string> controlEvents = new()
    {
        ["click"] = "onClick",
        ["change"] = "onValueChanged",
        ["end"] = "onEndEdit",
    };

    /// <summary>Events of the pointer that any object can listen to.</summary>
    public static readonly Dictionary<string, TriggerType> pointerEvents = new()
    {
        ["click"] = TriggerType.PointerClick,
        ["press"] = TriggerType.PointerDown,
        ["release"] = TriggerType.PointerUp,
        ["enter"] = TriggerType.PointerEnter,
        ["exit"] = TriggerType.PointerExit,
        ["beginDrag"] = TriggerType.BeginDrag,
        ["drag"] = TriggerType.Drag,
        ["endDrag"] = TriggerType.EndDrag,
    };

    public static bool IsEvent(string name) => controlEvents.ContainsKey(name) || pointerEvents.ContainsKey(name);

    /// <summary>The value that a member of some type gets from an object.</summary>
    protected static object? As(GameObject? o, Type type) =>
        o == null ? null
        : type == typeof(GameObject) ? o
        : type == typeof(ITemplate) ? o.template
        : o.GetComponent(type);
}

/// <summary>field="label_Title": a control that a component above it keeps.</summary>
sealed class FieldBinding(Markup writer, Piece owner, MemberPath path, Plan control) : Binding(writer)
{
    public override void Apply(Built built)
    {
        // A copy of the control alone does not take its original's place.
        if (built.Has(owner) && built[owner] is { } to)
            path.Set(to, As(built[control], path.type));
    }
}

/// <summary>A row that a component makes copies of; it is never part of the scene itself.</summary>
sealed class TemplateBinding(Markup writer, Piece owner, MemberPath path, Plan row) : Binding(writer)
{
    public override void Apply(Built built)
    {
        if (built.Has(owner) && built[owner] is { } to)
            path.Set(to, As(new LayoutTemplate(row, built).Make(), path.type));
    }
}

/// <summary>A setting that names another object of the layout.</summary>
sealed class ReferenceBinding(Markup writer, Piece owner, MemberPath path, Plan target) : Binding(writer)
{
    public override void Apply(Built built)
    {
        if (built[owner] is { } to)
            path.Set(to, As(built[target], path.type));
    }
}

/// <summary>click="OnHold(2)": a method that runs when a control is used.</summary>
sealed class EventBinding(
    Markup writer,
    Piece source,
    MemberInfo? member,
    TriggerType trigger,
    Piece owner,
    MethodInfo method,
    object?[] constants,
    Type? ownPart
) : Binding(writer)
{
    public override void Apply(Built built)
    {
        if (built[source] is not { } from || built[owner] is not { } target)
            return;
        var arguments = ownPart != null ? [As(from.gameObject, ownPart)] : constants;
        // A method with more parameters than there are constants also gets the event's value.
        bool takesValue = method.GetParameters().Length > arguments.Length;
        void Call(object? value) => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, takesValue ? [value] : arguments, null);
        if (member != null)
            ((IUIEvent)(member is FieldInfo f ? f.GetValue(from)! : ((PropertyInfo)member).GetValue(from)!)).Bind(Call);
        else
            ((EventTrigger)from).triggers.Add(new(trigger, Call));
    }
}
