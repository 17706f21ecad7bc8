/*
 * Searches the game and server sources as plain text. A constant marked "not read" in the match
 * tables must not be named in any source outside them.
 */
using System.Text.RegularExpressions;

namespace Tests.Tools;

/// <summary>The enumerations of constants say which of them have no effect.</summary>
public partial class ConstantsTests
{
    /// <summary>
    /// Exactly four spaces must stand before the name and a comma right after it, so a mark written
    /// in another layout is not found.
    /// </summary>
    [GeneratedRegex(@"^    (\w+), // not read", RegexOptions.Multiline)]
    private static partial Regex NotRead();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [Fact]
    public void No_code_names_a_constant_that_is_marked_as_not_read()
    {
        string root = global::Tools.Output.SourceRoot();
        var sources = new[] { "game", "server" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories))
            .Where(file => !file.Contains("/obj/"))
            .ToLookup(file => file.Contains("/game/tables/Match/"), File.ReadAllText);
        string[] marked = [.. sources[true].SelectMany(text => NotRead().Matches(text)).Select(match => match.Groups[1].Value)];
        Assert.NotEmpty(marked);
        // Whole words are compared without their type, so the same word in a comment or on another
        // type counts as a use.
        var named = sources[false].SelectMany(text => Word().Matches(text)).Select(match => match.Value).ToHashSet();
        Assert.Equal([], marked.Where(named.Contains));
    }
}
