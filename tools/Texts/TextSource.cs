namespace Tools;

/// <summary>One line of a file of texts.</summary>
public sealed record TextLine(string file, int line, int id, Languages text);

/// <summary>
/// The texts written by hand, a file for each feature: id, Korean, English, Spanish, Japanese and Chinese, parted by bars.
/// A backslash and n break the line; what begins with # is a remark.
/// </summary>
public static class TextSource
{
    public static IEnumerable<TextLine> ReadAll() =>
        Directory.GetFiles(Path.Combine(Output.SourceRoot(), "assets", "Texts"), "*.txt").Order(StringComparer.Ordinal).SelectMany(Read);

    static IEnumerable<TextLine> Read(string path)
    {
        string file = Path.GetFileName(path);
        int line = 0;
        foreach (string text in File.ReadLines(path))
        {
            line++;
            if (text.Length == 0 || text[0] == '#')
                continue;
            string[] cells = text.Split(" | ");
            if (cells.Length != 6 || !int.TryParse(cells[0], out int id))
                throw new FormatException($"{file}, line {line}: an id and five texts are needed, parted by ' | '");
            yield return new(file, line, id, new(cells[1], cells[2], cells[3], cells[4], cells[5]));
        }
    }
}
