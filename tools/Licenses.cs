using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Tools;

/// <summary>
/// The licences of all packages in a published game, whole, as most of them ask. A package brings its own text, or names a licence whose
/// text lies in tools/Licenses; a file there with the name of a package goes before both.
/// </summary>
public static partial class Licenses
{
    static string Ours(string name) => Path.Combine(Output.SourceRoot(), "tools", "Licenses", name + ".txt");

    [GeneratedRegex("^(licen[sc]e|copying)", RegexOptions.IgnoreCase)]
    private static partial Regex License();

    [GeneratedRegex("notice", RegexOptions.IgnoreCase)]
    private static partial Regex Notices();

    /// <summary>Packages with the same text share it.</summary>
    /// <param name="program">The program's .deps.json, which lists its packages.</param>
    /// <param name="folders">Where the packages of this machine lie, with semicolons between them.</param>
    public static string Join(string program, string folders)
    {
        var texts =
            from package in JsonNode.Parse(File.ReadAllText(program))!["libraries"]!.AsObject()
            where (string?)package.Value!["type"] is "package" or "runtimepack"
            // "SkiaSharp/4.159.0", "runtimepack.Microsoft.NETCore.App.Runtime.linux-x64/10.0.12"
            let name = package.Key.Replace("runtimepack.", "")
            from text in Texts(name.Split('/')[0], FindPackage(name, folders))
            group name by text;
        return string.Join("\n\n\n", texts.Select(same => $"{new string('=', 80)}\n{string.Join("\n", same)}\n\n{same.Key}")) + "\n";
    }

    static string FindPackage(string name, string folders) =>
        folders
            .Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(folder => Path.Combine(folder, name.ToLowerInvariant()))
            .FirstOrDefault(Directory.Exists)
        ?? throw new FormatException($"The package {name} is not in {folders}");

    static IEnumerable<string> Texts(string package, string folder)
    {
        var files = Directory.GetFiles(folder).Order(StringComparer.Ordinal).ToLookup(file => License().IsMatch(Path.GetFileName(file)));
        string[] licenses = File.Exists(Ours(package)) ? [Ours(package)] : [.. files[true]];
        var notices = files[false].Where(file => Notices().IsMatch(Path.GetFileName(file)));
        return (licenses.Length > 0 ? licenses.Select(Read) : [Named(package, folder)]).Concat(notices.Select(Read));
    }

    static string Read(string file) => File.ReadAllText(file).ReplaceLineEndings("\n").Trim('\n');

    /// <summary>The text of the licence that a package only names, below its copyright.</summary>
    static string Named(string package, string folder)
    {
        var facts = XDocument
            .Load(Path.Combine(folder, package.ToLowerInvariant() + ".nuspec"))
            .Descendants()
            .ToLookup(e => e.Name.LocalName);
        string? license = facts["license"].FirstOrDefault()?.Value;
        if (license == null || !File.Exists(Ours(license)))
            throw new FormatException($"The package {package} has no licence text. Add its text as {Ours(package)}");
        string owner = facts["copyright"].Concat(facts["authors"]).First().Value;
        return $"{(owner.Contains('©') ? "" : "© ")}{owner}\n\n{Read(Ours(license))}";
    }
}
