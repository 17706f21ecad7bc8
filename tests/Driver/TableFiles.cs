/*
 * Swaps the static source of the table reader for texts held in memory, until Dispose puts back
 * the one found at construction.
 */
using System.Text;
using Engine;

namespace Tests.Driver;

/// <summary>Tables made of texts, for as long as this lives.</summary>
sealed class TableFiles : IDisposable
{
    readonly Func<string, string, bool, TextAsset?> before = Table.CSVReader.source;
    readonly Dictionary<string, string> files = [];

    /// <summary>
    /// Path "TBL" and file "X" look up "TBL/X", so Add needs that whole name.
    /// </summary>
    public TableFiles() => Table.CSVReader.source = (path, file, _) => Find(path.Length == 0 ? file : $"{path}/{file}");

    /// <summary>
    /// An unknown name gives null; the earlier source isn't asked.
    /// </summary>
    TextAsset? Find(string name) => files.TryGetValue(name, out string? text) ? new TextAsset(name, Encoding.UTF8.GetBytes(text)) : null;

    public TableFiles Add(string name, string text)
    {
        files[name] = text;
        return this;
    }

    public void Dispose() => Table.CSVReader.source = before;
}
