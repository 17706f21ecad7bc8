namespace Tools;

static class Program
{
    /// <summary>Writes all generated assets into the assets folder of the source tree.</summary>
    static int Main()
    {
        string assets = Path.Combine(Output.SourceRoot(), "assets");
        int written = 0;
        foreach (var (path, text) in Topic.GenerateAll().files)
        {
            string file = Path.Combine(assets, path);
            if (File.Exists(file) && File.ReadAllText(file) == text) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
            Console.WriteLine(path);
            written++;
        }
        Console.WriteLine($"{written} files changed");
        return 0;
    }
}
