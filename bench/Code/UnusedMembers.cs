using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Engine;

namespace Bench;

/// <summary>
/// Lists what is written in game/ and used nowhere. A name in a text, an asset or a test counts as use, since layouts and tables
/// bind by name. What stands below a line that says so is known, and left out.
/// </summary>
public static partial class UnusedMembers
{
    static readonly string repository = Path.GetDirectoryName(Path.GetFullPath(Assets.root))!;

    [Command("unused", "the members of game/ that nothing uses")]
    static int Run(string[] args)
    {
        var found = Find();
        foreach (var type in found.GroupBy(static member => member.DeclaringType!).OrderBy(static type => $"{type.Key}"))
            Console.WriteLine($"{type.Key, -60} {string.Join(' ', type.Select(Described).Order())}");
        Console.WriteLine($"{found.Count} in all");
        return found.Count == 0 ? 0 : 1;
    }

    /// <summary>A method with what it takes, since another of its name may be in use.</summary>
    public static string Described(MemberInfo member) =>
        member is MethodInfo method
            ? $"{method.Name}({string.Join(", ", method.GetParameters().Select(static given => given.ParameterType.Name))})"
            : member.Name;

    public static List<MemberInfo> Find()
    {
        var game = typeof(GameAssembly).Assembly;
        Assembly[] users = [game, typeof(Server.Servers).Assembly, typeof(Tools.Pitches).Assembly, typeof(Program).Assembly];
        var methods = users.SelectMany(static user => user.GetTypes()).SelectMany(CompiledCode.Methods).Where(IsWritten).ToList();
        var used = methods.SelectMany(UsedBy).ToHashSet();
        var names = NamesInFiles().Concat(methods.SelectMany(CompiledCode.Texts).SelectMany(Words)).ToHashSet();
        names.UnionWith(MarkedNames());
        return
        [
            .. game.GetTypes()
                .Where(static type => !type.Name.Contains('<') && !type.IsEnum && !typeof(Delegate).IsAssignableFrom(type))
                .SelectMany(static type => type.GetMembers(CompiledCode.declared))
                .Where(member =>
                    IsAskedAbout(member) && !names.Contains(member.Name) && !Accessors(member).Any(part => used.Contains(Key(part)))
                ),
        ];
    }

    /// <summary>The compiler writes members of its own into records, which use every property.</summary>
    static bool IsWritten(MethodBase method) =>
        method.Name.Contains('<')
        || method.DeclaringType!.Name.Contains('<')
        || !method.IsDefined(typeof(CompilerGeneratedAttribute), false);

    static IEnumerable<(Module, int)> UsedBy(MethodBase method) =>
        CompiledCode.Members(method).OfType<MemberInfo>().Where(member => Key(member) != Key(method)).Select(Key);

    /// <summary>The same for every instance of a generic type or method.</summary>
    static (Module, int) Key(MemberInfo member) => (member.Module, member.MetadataToken);

    static MemberInfo[] Accessors(MemberInfo member) =>
        member switch
        {
            PropertyInfo property => property.GetAccessors(true),
            EventInfo happening => [happening.AddMethod!],
            _ => [member],
        };

    static bool IsAskedAbout(MemberInfo member) =>
        !member.Name.Contains('<')
        && !member.IsDefined(typeof(CompilerGeneratedAttribute), false)
        && !member.CustomAttributes.Any(static mark => mark.AttributeType.Assembly == typeof(GameAssembly).Assembly)
        && member switch
        {
            // Calls of a conditional method are left out of the build.
            MethodInfo method => !method.IsSpecialName && !method.IsDefined(typeof(ConditionalAttribute), false) && IsOwn(method),
            PropertyInfo property => property.GetAccessors(true).All(IsOwn) && !IsParameter(property),
            FieldInfo field => !field.IsLiteral,
            EventInfo => true,
            _ => false,
        };

    /// <summary>Neither an override nor what an interface asks for, which others call by another name.</summary>
    static bool IsOwn(MethodInfo method) => method.GetBaseDefinition() == method && !IsAskedFor(method, method.DeclaringType!);

    static bool IsAskedFor(MethodInfo method, Type type) =>
        !type.IsInterface && type.GetInterfaces().Any(face => type.GetInterfaceMap(face).TargetMethods.Contains(method));

    /// <summary>A record that is written in one line has its parameters as properties.</summary>
    static bool IsParameter(PropertyInfo property) =>
        property.DeclaringType!.GetConstructors().SelectMany(static made => made.GetParameters()).Any(given => given.Name == property.Name);

    static IEnumerable<string> NamesInFiles() =>
        Directory
            .EnumerateFiles(Assets.root, "*", SearchOption.AllDirectories)
            .Where(static file => Path.GetExtension(file) is ".xml" or ".json" or ".txt" or ".csv")
            .Concat(SourcesIn("desktop"))
            .Concat(SourcesIn("tests"))
            .SelectMany(static file => Words(File.ReadAllText(file)));

    /// <summary>The names below a line such as "Nothing in the game uses these."</summary>
    static IEnumerable<string> MarkedNames() =>
        SourcesIn("game")
            .Select(File.ReadAllText)
            .SelectMany(static text => Mark().Matches(text).Select(mark => text[mark.Index..]))
            .SelectMany(static text => Words(text[..(text.IndexOf("\n}") is > 0 and var end ? end : text.Length)]));

    static IEnumerable<string> SourcesIn(string folder) =>
        Directory.EnumerateFiles(Path.Combine(repository, folder), "*.cs", SearchOption.AllDirectories);

    static IEnumerable<string> Words(string text) => Word().Matches(text).Select(static word => word.Value);

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex(@"Nothing (in the game )?(uses|opens) ")]
    private static partial Regex Mark();
}
