using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Tools;

/// <summary>The rendered sounds. They are not committed: a build makes them, and makes them again when a recipe has changed.</summary>
static class SoundFiles
{
    /// <summary>The recipes are all files beside this one.</summary>
    public static void Update()
    {
        string root = Output.SourceRoot();
        using var recipes = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string file in Directory.GetFiles(Path.Combine(root, "tools", "Sound"), "*.cs").Order(StringComparer.Ordinal))
            recipes.AppendData(File.ReadAllBytes(file));
        var output = new Output();
        new Sounds().Write(output);
        int made = Update(Path.Combine(root, "assets"), Convert.ToHexString(recipes.GetHashAndReset()), output.allWaves);
        Console.WriteLine($"{made} sounds rendered");
    }

    /// <summary>Renders all sounds unless the folder has those of this version. Returns how many were made.</summary>
    public static int Update(string assets, string version, IReadOnlyDictionary<string, Func<byte[]>> sounds)
    {
        string folder = Path.Combine(assets, "Sound"),
            mark = Path.Combine(folder, "version.txt");
        if (File.Exists(mark) && File.ReadAllText(mark) == version && sounds.Keys.All(path => File.Exists(Path.Combine(assets, path))))
            return 0;
        if (Directory.Exists(folder))
            Directory.Delete(folder, true);
        // One at a time, as some take a hundred times as long as others.
        Parallel.ForEach(
            Partitioner.Create(sounds, EnumerablePartitionerOptions.NoBuffering),
            sound =>
            {
                string file = Path.Combine(assets, sound.Key);
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
                File.WriteAllBytes(file, sound.Value());
            }
        );
        // Written last, so that a build that was stopped begins again.
        File.WriteAllText(mark, version);
        return sounds.Count;
    }

    /// <summary>Writes the sounds of the source tree to another folder, packed.</summary>
    public static void Pack(string folder)
    {
        string assets = Path.Combine(Output.SourceRoot(), "assets");
        if (Directory.Exists(folder))
            Directory.Delete(folder, true);
        Parallel.ForEach(
            Partitioner.Create(Directory.GetFiles(Path.Combine(assets, "Sound"), "*.wav", SearchOption.AllDirectories), true),
            file =>
            {
                string packed = Path.Combine(folder, Path.ChangeExtension(Path.GetRelativePath(assets, file), ".qoa"));
                Directory.CreateDirectory(Path.GetDirectoryName(packed)!);
                File.WriteAllBytes(packed, PackedSound.Pack(File.ReadAllBytes(file)));
            }
        );
    }
}
