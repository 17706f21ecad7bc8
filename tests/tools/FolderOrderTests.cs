using System.Reflection.Metadata;

namespace Tests;

/// <summary>A folder of game/ uses those below it, never those above.</summary>
public class FolderOrderTests
{
    /// <summary>From the lowest up; folders on one line may use each other. Those that are not here serve all and may use all.</summary>
    static readonly string[] order =
    [
        "records",
        "tables",
        "model",
        "mechanism",
        "match",
        "ui",
        "matchui season economy club lobby teammanage versus devtools",
    ];

    static int Floor(string folder) => Array.FindIndex(order, line => line.Split(' ').Contains(folder));

    static string InGame(string file) => file.Split("/game/")[^1];

    static string Folder(string file) => InGame(file).Split('/')[0];

    [Fact]
    public void No_folder_uses_one_above_it()
    {
        var game = typeof(GameAssembly).Assembly;
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(game.Location, "pdb")));
        var upward = new SourceReferences(game, symbols.GetMetadataReader(), file => Floor(Folder(file)))
            .All()
            .Where(use => Floor(Folder(use.file)) is >= 0 and var floor && floor < Floor(Folder(use.usedFile)))
            .GroupBy(use => $"{InGame(use.file)} -> {Folder(use.usedFile)}", use => use.used)
            .Select(uses => $"{uses.Key}: {string.Join(", ", uses.Distinct())}")
            .ToList();
        Assert.True(
            upward.Count == 0,
            "These use a folder above their own. Move what they need down:\n" + string.Join('\n', upward.Order())
        );
    }
}
