using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace Table;

/// <summary>Reads the lines of a table: cells between commas, no header, no quoting; an empty line ends the file.</summary>
public sealed class CSVReader : IDisposable
{
    /// <summary>Finds a table's text: (folder, file, built-in copy only). The asset layer puts the downloaded bundle first.</summary>
    public static Func<string, string, bool, TextAsset?> source = static (path, file, res) =>
        AssetManager.LoadAsset<TextAsset>(path, file, !res);

    MemoryStream? ms;
    TextReader? sr;

    /// <summary>The line last read, from 1.</summary>
    public int line { get; private set; }

    public bool Open(string path, string file, bool res)
    {
        if (Open(source(path, file, res)))
            return true;
        Log.Error("Table open falied! >> file : {0}/{1}, {2}", path, file, !res);
        return false;
    }

    public bool Open(string path, bool res)
    {
        int cut = path.LastIndexOf('/');
        if (Open(cut < 0 ? source("", path, res) : source(path[..cut], path[(cut + 1)..], res)))
            return true;
        Log.Error("Table open falied! >> file : {0}, {1}", path, !res);
        return false;
    }

    public bool Open(TextReader? reader, string key)
    {
        sr = reader;
        return string.IsNullOrEmpty(key) ? reader != null : reader?.ReadLine()?.Contains(key) ?? false;
    }

    bool Open(TextAsset? asset)
    {
        if (asset == null)
            return false;
        ms = new MemoryStream(asset.bytes, false);
        sr = new StreamReader(ms, Encoding.UTF8);
        line = 0;
        return true;
    }

    public bool ReadLine([NotNullWhen(true)] out string? text)
    {
        text = sr?.ReadLine();
        line++;
        if (string.IsNullOrEmpty(text))
            text = null;
        return text != null;
    }

    public bool ReadLine([NotNullWhen(true)] out string[]? cells)
    {
        cells = ReadLine(out string? text) ? text.Split(',') : null;
        return cells != null;
    }

    /// <summary>The cells of all lines that are left.</summary>
    /// <param name="file">Named when a cell does not parse.</param>
    public IEnumerable<Cells> Lines(string file)
    {
        while (ReadLine(out string? text))
            yield return new(file, line, text);
    }

    /// <summary>Reads a first line such as "Ver.20191206"; any other first line is read again as the first row.</summary>
    public bool ReadVersion(out int version)
    {
        version = 0;
        if (ReadLine(out string? text) && text.StartsWith("Ver.", StringComparison.Ordinal))
        {
            version = int.Parse(text.AsSpan(4), NumberStyles.Integer, CultureInfo.InvariantCulture);
            return true;
        }
        if (ms != null)
        {
            ms.Position = 0;
            sr = new StreamReader(ms, Encoding.UTF8);
            line = 0;
        }
        return false;
    }

    void Close()
    {
        sr?.Dispose();
        ms?.Dispose();
        (sr, ms) = (null, null);
    }

    public void Dispose() => Close();
}
