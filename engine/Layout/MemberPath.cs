/*
 * Resolves a written path once against a type by reflection, then reads or sets the value at its
 * end on instances of that type. Find splits the text into steps, each a member or an item index,
 * and tracks the type reached so far, in which the next part is looked up; a part that doesn't fit
 * gives null and a message. Get walks the steps down and stops at null. Set goes down recursively,
 * and each level hands back the object that the level above has to hold. Steps change only inside
 * Find, so a found path can be used again for many objects.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>A member path inside a component: "label_Title", "buttons[2]", "record.label" or "mOptions.0.mTarget".</summary>
sealed class MemberPath
{
    /// <summary>
    /// An index that no text can give, since a part must start with a digit; Set turns it into a
    /// real place through FreePlace.
    /// </summary>
    const int append = -1;

    /// <summary>
    /// A step with a member reads that field or property and ignores the index; without one it is
    /// an item of a list or array. The type is that of the value after the step.
    /// </summary>
    readonly record struct Step(MemberInfo? member, int index, Type type);

    readonly List<Step> steps = [];

    /// <summary>The member's type.</summary>
    public Type type { get; private set; }

    public string text { get; }

    MemberPath(Type owner, string text) => (type, this.text) = (owner, text);

    /// <summary>With <paramref name="toLists"/> a path that ends at a list means its next free place.</summary>
    public static MemberPath? Find(Type owner, string text, bool toLists, out string problem)
    {
        var path = new MemberPath(owner, text);
        // Brackets become dots, so "buttons[2]" and "buttons.2" give the same parts, "buttons" and
        // "2". Split returns at least one part, so a path that gets past the loop has at least one
        // step.
        foreach (string part in text.Replace("[", ".").Replace("]", "").Split('.'))
        {
            if (part.Length > 0 && char.IsAsciiDigit(part[0]))
            {
                // The limit of 9999 also bounds how far Set can grow a list for one index. "2x"
                // starts with a digit but fails to parse, so it ends here and isn't tried as a
                // member name.
                if (ItemType(path.type) is not { } item || !int.TryParse(part, out int index) || index > 9999)
                {
                    problem = $"{Say(path.type)} has no item '{part}'";
                    return null;
                }
                path.Add(new(null, index, item));
                continue;
            }
            if (MemberOf(path.type, part) is not { } member)
            {
                problem = $"{Say(path.type)} has no field '{part}'";
                return null;
            }
            path.Add(new(member, 0, TypeOf(member)));
        }
        // The place is left open because it depends on the list that Set meets at that moment, not
        // on the type.
        if (toLists && ItemType(path.type) is { } last)
            path.Add(new(null, append, last));
        // A property without a setter is accepted when it holds a list, because Write then refills
        // the list it returns.
        if (path.steps[^1].member is PropertyInfo { CanWrite: false } && ItemType(path.type) == null)
        {
            problem = $"'{text}' of {Say(owner)} can't be set";
            return null;
        }
        problem = "";
        return path;
    }

    /// <summary>
    /// The path's type must move along with the steps: Find looks up the next part in it.
    /// </summary>
    void Add(Step step)
    {
        steps.Add(step);
        type = step.type;
    }

    public void Set(object owner, object? value) => Set(owner, value, 0);

    public object? Get(object? owner)
    {
        foreach (var (member, index, _) in steps)
        {
            if (owner == null)
                return null;
            // An index outside the list, the append step included, gives null instead of an
            // exception.
            owner =
                member != null ? Read(member, owner)
                : owner is IList list && index >= 0 && index < list.Count ? list[index]
                : null;
        }
        return owner;
    }

    /// <summary>The method that sets the value, when the path is no more than one property.</summary>
    public MethodInfo? setter => steps.Count == 1 && steps[0].member is PropertyInfo p ? p.GetSetMethod(true) : null;

    /// <summary>Returns the owner or its replacement: arrays grow, and structs are copied.</summary>
    object Set(object owner, object? value, int at)
    {
        var (member, index, _) = steps[at];
        bool isLast = at == steps.Count - 1;
        if (member != null)
        {
            if (isLast)
            {
                Write(member, owner, value);
                return owner;
            }
            // Whatever is missing on the way down is created, so "record.label" can be set while
            // record is still null.
            object? old = Read(member, owner);
            object inner = Set(old ?? Make(TypeOf(member)), value, at + 1);
            // A newly made object or a grown array is a new reference and would be lost if the
            // member didn't get it.
            if (!ReferenceEquals(inner, old))
                Write(member, owner, inner);
            return owner;
        }
        var list = (IList)owner;
        int place = index == append ? FreePlace(list) : index;
        if (list.Count <= place)
        {
            var item = steps[at].type;
            if (list is Array array)
            {
                // An array can't grow in place: index 4 in an array of 2 makes one of 5, with the
                // old items in front. The caller gets it as the returned owner and must store it.
                var longer = Array.CreateInstance(item, place + 1);
                array.CopyTo(longer, 0);
                owner = list = longer;
            }
            else
                while (list.Count <= place)
                    list.Add(item.IsValueType ? Activator.CreateInstance(item) : null);
        }
        list[place] = isLast ? value : Set(list[place] ?? Make(steps[at].type), value, at + 1);
        return owner;
    }

    /// <summary>Gaps left by an indexed entry are filled before the list grows.</summary>
    static int FreePlace(IList list)
    {
        int i = list.Count;
        while (i > 0 && list[i - 1] == null)
            i--;
        return i;
    }

    /// <summary>
    /// An array starts empty and is lengthened by Set; other types need a constructor without
    /// parameters, which may be private.
    /// </summary>
    static object Make(Type type) => type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0) : Activator.CreateInstance(type, true)!;

    static object? Read(MemberInfo member, object owner) =>
        member is FieldInfo f ? f.GetValue(owner) : ((PropertyInfo)member).GetValue(owner);

    static void Write(MemberInfo member, object owner, object? value)
    {
        if (member is FieldInfo f)
            f.SetValue(owner, value);
        else if (!((PropertyInfo)member).CanWrite)
        {
            // Without a setter the list itself stays and only its contents are replaced, so the
            // value must be something that can be enumerated.
            var list = (IList)Read(member, owner)!;
            list.Clear();
            foreach (object? item in (IEnumerable)value!)
                list.Add(item);
        }
        else
            ((PropertyInfo)member).SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary>The element type of a list or an array; null for anything else.</summary>
    public static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    static Type TypeOf(MemberInfo member) => member is FieldInfo f ? f.FieldType : ((PropertyInfo)member).PropertyType;

    /// <summary>A field or property by its name; letter case counts only between two that differ in nothing else.</summary>
    public static MemberInfo? MemberOf(Type type, string name)
    {
        const BindingFlags open = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
        // The exact spelling is tried through the whole chain of base types before case is
        // ignored, so an exact match in a base type beats a looser one in a derived type.
        // DeclaredOnly makes each turn see one type, which also reaches private members of base
        // types.
        foreach (var spelling in new[] { BindingFlags.Default, BindingFlags.IgnoreCase })
            for (var t = type; t != null && t != typeof(object); t = t.BaseType)
            {
                // The engine's own private members can't be set from a layout.
                var hidden = t.Assembly == typeof(MemberPath).Assembly ? BindingFlags.Default : BindingFlags.NonPublic;
                foreach (var member in t.GetMember(name, MemberTypes.Field | MemberTypes.Property, open | spelling | hidden))
                    if (member is FieldInfo || ((PropertyInfo)member).GetIndexParameters().Length == 0)
                        return member;
            }
        return null;
    }

    /// <summary>
    /// Names a type for messages: a generic one loses its arity mark and shows its first argument,
    /// as in "List&lt;String&gt;".
    /// </summary>
    static string Say(Type type) => type.IsGenericType ? $"{type.Name.Split('`')[0]}<{type.GetGenericArguments()[0].Name}>" : type.Name;
}
