using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Fallbacks for what a faulty layout lacks, so that the panel's code runs and the rest of the screen works.</summary>
static class StandIns
{
    const int deepest = 4;

    static readonly NullabilityInfoContext nullability = new();
    static readonly Sprite sprite = new("missing", Vector2.One);
    static readonly Texture texture = new(1, 1, new byte[4]);

    /// <summary>Pictures that show nothing: without one a plain area would be drawn.</summary>
    public static object? Asset(Type type) =>
        type == typeof(Sprite) ? sprite
        : type == typeof(Texture) ? texture
        : null;

    /// <summary>Gives a component hidden controls for its required fields ("= null!") that are unbound.</summary>
    public static void Fill(Component c, int depth = 0)
    {
        if (c.GetType().Assembly == typeof(Component).Assembly || depth > deepest)
            return;
        foreach (var field in c.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            var type = field.FieldType;
            if (type != typeof(GameObject) && !type.IsSubclassOf(typeof(Component)) || type.IsAbstract || field.GetValue(c) != null)
                continue;
            if (nullability.Create(field).ReadState == NullabilityState.NotNull)
                field.SetValue(c, Make(type, depth));
        }
    }

    static object? Make(Type type, int depth)
    {
        var made = CodeTemplate.Make(
            "missing",
            o =>
            {
                o.AddComponent<RectTransform>();
                if (type != typeof(GameObject))
                    Fill(o.AddComponent(type), depth + 1);
            }
        );
        return type == typeof(GameObject) ? made : made.GetComponent(type);
    }
}
