using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>A file of the folder Shaders, which holds both stages, with the names that are defined for it (parted by spaces).</summary>
public sealed record Shader(string name, string defines = "")
{
    const string include = "#include ";

    internal static readonly Dictionary<string, Vector4> globals = [];

    /// <summary>Those that wait for the next picture, which draws with them for the first time.</summary>
    internal static readonly List<Shader> expected = [];

    /// <summary>
    /// Transparent scenery that doesn't show yet will be drawn with these. A driver completes a shader when it first draws with it, which takes
    /// longer than a frame, so the next picture of a scene draws with each of them where nobody sees it.
    /// </summary>
    public static void Expect(params ReadOnlySpan<Shader> shaders) => expected.AddRange(shaders);

    /// <summary>Sets the vec4 of this name in every shader that has one.</summary>
    public static void SetGlobal(string name, Vector4 value)
    {
        globals[name] = value;
        World.Touch();
    }

    public static void SetGlobal(string name, Color value) => SetGlobal(name, new Vector4(value.r, value.g, value.b, value.a));

    public static Vector4 GetGlobal(string name) => globals.GetValueOrDefault(name);

    /// <param name="stage">VERTEX or FRAGMENT, which is defined as well.</param>
    internal string Source(string stage)
    {
        var source = new StringBuilder("#version 330\n");
        foreach (string word in $"{stage} {defines}".Split(' ', StringSplitOptions.RemoveEmptyEntries))
            source.Append($"#define {word}\n");
        Append(source, name);
        return source.ToString();
    }

    static void Append(StringBuilder source, string name)
    {
        if (Assets.Read($"Shaders/{name}.glsl") is not { } file)
        {
            Log.Fault($"there is no shader '{name}'");
            return;
        }
        foreach (string line in Encoding.UTF8.GetString(file).Split('\n'))
            if (line.StartsWith(include))
                Append(source, line[include.Length..].Trim());
            else
                source.Append(line).Append('\n');
    }
}
