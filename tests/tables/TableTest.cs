using Tests.App;

namespace Tests.Tables;

/// <summary>Loads tables from lines written in the test; they are empty again afterwards.</summary>
public abstract class TableTest : EngineTest
{
    readonly TableFiles files = new();

    protected void Write(string file, params string[] lines) => files.Add("TBL/" + file, string.Join('\n', lines));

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
        files.Dispose();
        base.Dispose();
    }
}
