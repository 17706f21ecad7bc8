using System.Text;

namespace Tools;

/// <summary>The files that the topics write, by their path under assets.</summary>
public sealed class Output
{
    readonly SortedDictionary<string, StringBuilder> texts = new(StringComparer.Ordinal);
    readonly SortedDictionary<int, Languages> names = [];
    readonly SortedDictionary<string, Func<byte[]>> waves = new(StringComparer.Ordinal);

    public IEnumerable<(string path, string text)> files => texts.Select(t => (t.Key, t.Value.ToString()));

    /// <summary>A new table file; with a number of columns, every row must have that many.</summary>
    public CsvTable Table(string name, int columns = 0) => new(name, columns, New($"TBL/{name}.csv"));

    /// <summary>A new file of any other kind.</summary>
    public void Text(string path, string text) => New(path).Append(text.ReplaceLineEndings("\n"));

    /// <summary>A sound, rendered on demand.</summary>
    public void Wave(string path, Func<byte[]> render) => waves.Add(path, render);

    public IReadOnlyDictionary<string, Func<byte[]>> allWaves => waves;

    /// <summary>Gives a text that the tables need an id; the string tables take it up. Returns the id.</summary>
    public int Name(int id, Languages text)
    {
        if (!names.TryAdd(id, text) && names[id] != text)
            throw new InvalidOperationException($"text {id} has two meanings");
        return id;
    }

    public IReadOnlyDictionary<int, Languages> allNames => names;

    StringBuilder New(string path)
    {
        var text = new StringBuilder();
        return texts.TryAdd(path, text) ? text : throw new InvalidOperationException($"{path} is written twice");
    }

    /// <summary>The folder of the source tree, found upwards from the program.</summary>
    public static string SourceRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
            if (File.Exists(Path.Combine(at.FullName, "Pennant.slnx")))
                return at.FullName;
        throw new DirectoryNotFoundException("The program does not lie inside the source tree.");
    }
}
