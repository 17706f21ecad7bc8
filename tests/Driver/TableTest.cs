namespace Tests.Driver;

/// <summary>Loads tables from lines written in the test.</summary>
public abstract class TableTest : EngineTest
{
    readonly TableFiles files = new();

    protected void Write(string file, params string[] lines) => files.Add("TBL/" + file, string.Join('\n', lines));

    /// <summary>A line of the table of players. Each of its columns is known here alone.</summary>
    protected static string PlayerLine(
        int card,
        int person,
        int position,
        int team = 3,
        int title = 1,
        int year = 2025,
        int name = 500,
        int parts = 4,
        string month = "-",
        int isExcluded = 0,
        int isTwoway = 0
    ) => $"{card},1,{title},{person},{year},{team},{name},21,{position},0,1,2,photo,path,{parts},{month},{isExcluded},{isTwoway},0";

    /// <summary>Tables come from the assets again.</summary>
    protected void DropFiles() => files.Dispose();

    protected void Load(ITable table, string line, params string[] more)
    {
        Write(table.GetType().Name[..^3], [line, .. more]);
        Load([table]);
    }
}
