using System.Text;

namespace Tools;

static class Program
{
    /// <summary>Writes all generated assets into the assets folder of the source tree.</summary>
    static int Main()
    {
        string assets = Path.Combine(Output.SourceRoot(), "assets");
        int written = 0;
        var output = Topic.GenerateAll();
        var files = output
            .files.Select(f => (f.path, bytes: Encoding.UTF8.GetBytes(f.text)))
            .Concat(output.allWaves.Select(w => (path: w.Key, bytes: w.Value())));
        foreach (var (path, bytes) in files)
        {
            string file = Path.Combine(assets, path);
            if (File.Exists(file) && File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
            Console.WriteLine(path);
            written++;
        }
        Console.WriteLine($"{written} files changed");
        return 0;
    }
}
