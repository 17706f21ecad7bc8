using System.Text;
using Engine;
using Table;

namespace Tests.Tables;

/// <summary>Loads tables from lines written in the test; they are empty again afterwards.</summary>
public abstract class TableTest : EngineTest
{
    readonly Func<string, string, bool, TextAsset?> real = CSVReader.source;
    readonly Dictionary<string, string> files = [];

    protected TableTest() => CSVReader.source = (path, file, _) =>
        files.TryGetValue(file, out string? text) ? new TextAsset(file, Encoding.UTF8.GetBytes(text)) : null;

    protected void Write(string file, params string[] lines) => files[file] = string.Join('\n', lines);

    /// <summary>Loads all through the manager, which catches and logs what goes wrong.</summary>
    protected static void Load(params ITable[] tables)
    {
        TableManager.Inst.Destroy();
        foreach (var table in tables)
        {
            table.Destroy();
            TableManager.Inst.Register(table);
        }
        TableManager.Inst.Initialize(false);
    }

    protected void Load(ITable table, string line, params string[] more)
    {
        Write(table.GetType().Name[..^3], [line, .. more]);
        Load([table]);
    }

    public override void Dispose()
    {
        TableManager.Inst.Destroy();
        CSVReader.source = real;
        base.Dispose();
    }
}
