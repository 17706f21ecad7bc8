using System.Reflection;
using System.Text.RegularExpressions;

namespace Tests.Tools;

/// <summary>The pages for those who change the code name files, classes and members. All of them have to be there.</summary>
public partial class PagesTests
{
    const BindingFlags any =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    static readonly string root = global::Tools.Output.SourceRoot();

    public static TheoryData<string> pages =>
        [
            "README.md",
            .. new[] { "docs", "engine", "game", "server", "tools" }
                .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*.md", SearchOption.AllDirectories))
                .Select(file => Path.GetRelativePath(root, file)),
        ];

    static readonly ILookup<string, Type> types = new[]
    {
        typeof(Engine.World).Assembly,
        typeof(global::GameAssembly).Assembly,
        typeof(Server.Servers).Assembly,
        typeof(global::Tools.Topic).Assembly,
        typeof(Bench.Matches.MatchStage).Assembly,
        typeof(EngineTest).Assembly,
    }
        .SelectMany(assembly => assembly.GetTypes())
        .ToLookup(type => type.Name.Split('`')[0]);

    static readonly HashSet<string> members =
    [
        .. types.SelectMany(group => group).SelectMany(type => type.GetMembers(any)).Select(member => member.Name),
    ];

    /// <summary>The names of files, with and without their ending, and of folders.</summary>
    static readonly HashSet<string> files =
    [
        .. new[] { "assets", "bench", "desktop", "engine", "game", "server", "tests", "tools" }
            .SelectMany(folder => Directory.EnumerateFileSystemEntries(Path.Combine(root, folder), "*", SearchOption.AllDirectories))
            .SelectMany(file => new[] { Path.GetFileName(file), Path.GetFileNameWithoutExtension(file) }),
    ];

    /// <summary>What stands between backticks and is one name: a path, or identifiers with dots.</summary>
    [GeneratedRegex(@"(?<!`)`([A-Za-z][\w./-]*[\w/])`(?!`)")]
    private static partial Regex Name();

    [GeneratedRegex(@"\]\(([^)#:]+)(#[^)]*)?\)")]
    private static partial Regex Link();

    /// <summary>A member after its type, or a type after its namespace.</summary>
    static bool IsMember(string[] path) =>
        path is [.., var before, var last]
        && (
            types[before].Any(type => type.GetMember(last, any).Length > 0)
            || types[last].Any(type => type.FullName == string.Join('.', path))
        );

    [Theory]
    [MemberData(nameof(pages))]
    public void What_a_page_names_is_there(string page)
    {
        string text = File.ReadAllText(Path.Combine(root, page)),
            folder = Path.Combine(root, Path.GetDirectoryName(page)!);
        bool IsPath(string path) => new[] { root, folder, Path.Combine(root, "assets") }.Any(from => Path.Exists(Path.Combine(from, path)));

        bool IsThere(string name) =>
            IsPath(name) || files.Contains(name) || types.Contains(name) || members.Contains(name) || IsMember(name.Split('.'));

        var names = Name()
            .Matches(text)
            .Select(match => match.Groups[1].Value)
            // The others are words of a command, of a layout or of an example.
            .Where(name => name.Contains('/') || char.IsUpper(name[0]) || name.EndsWith(".cs"))
            .Where(name => !name.EndsWith('_') && !name.StartsWith("artifacts/"));
        var links = Link().Matches(text).Select(link => link.Groups[1].Value).Where(path => !Path.Exists(Path.Combine(folder, path)));
        Assert.Equal([], links.Concat(names.Where(name => !IsThere(name))).Distinct());
    }
}
