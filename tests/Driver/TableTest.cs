namespace Tests.Driver;

/// <summary>Loads tables from lines written in the test.</summary>
public abstract class TableTest : EngineTest
{
    readonly TableFiles files = new();

    protected void Write(string file, params string[] lines) => files.Add("TBL/" + file, string.Join('\n', lines));

    /// <summary>Tables come from the assets again.</summary>
    protected void DropFiles() => files.Dispose();

    protected void Load(ITable table, string line, params string[] more)
    {
        Write(table.GetType().Name[..^3], [line, .. more]);
        Load([table]);
    }
}
