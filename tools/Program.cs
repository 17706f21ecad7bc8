using System.Text;

namespace Tools;

static class Program
{
    /// <summary>Writes all generated assets into the source tree; with --texts only the string tables, as the build does.</summary>
    static int Main(string[] args)
    {
        try
        {
            Save(args is ["--texts"] ? JoinTexts() : Topic.GenerateAll());
            return 0;
        }
        catch (FormatException e)
        {
            // In the form that MSBuild shows as an error.
            Console.Error.WriteLine($"assets : error : {e.Message}");
            return 1;
        }
    }

    static Output JoinTexts()
    {
        var output = new Output();
        StringTables.JoinTexts(output);
        return output;
    }

    static void Save(Output output)
    {
        string assets = Path.Combine(Output.SourceRoot(), "assets");
        int written = 0;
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
    }
}
