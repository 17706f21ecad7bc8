/*
 * Runs the table generator once, on first use, and serves its TBL files as cells. Rows hands out a
 * table, Int and Number parse a cell, and Keys and Points check references between tables on top
 * of them.
 */
using Tools;

namespace Tests.Driver;

/// <summary>The generated tables as rows of cells.</summary>
static class Generated
{
    /// <summary>
    /// Keyed by bare file name, so a repeated name would throw. Trailing newlines go first, or the
    /// last row would be one empty cell that Int cannot parse.
    /// </summary>
    static readonly Lazy<Dictionary<string, string[][]>> tables = new(() =>
        Topic
            .GenerateAll()
            .files.Where(f => f.path.StartsWith("TBL/"))
            .ToDictionary(
                f => Path.GetFileNameWithoutExtension(f.path),
                f => f.text.TrimEnd('\n').Split('\n').Select(l => l.Split(',')).ToArray()
            )
    );

    public static string[][] Rows(string table) => tables.Value[table];

    public static int Int(this string[] row, int column) => int.Parse(row[column]);

    public static double Number(this string[] row, int column) =>
        double.Parse(row[column], System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// Duplicates collapse in the set, so its size does not prove that keys are unique.
    /// </summary>
    public static HashSet<int> Keys(string table, int column = 0) => [.. Rows(table).Select(r => r.Int(column))];

    /// <summary>Every value of a column, but 0, must be a key of the other table.</summary>
    public static void Points(string from, int column, string to, int keyColumn = 0)
    {
        var keys = Keys(to, keyColumn);
        foreach (var row in Rows(from))
            Assert.True(row.Int(column) == 0 || keys.Contains(row.Int(column)), $"{from} {row[0]}: {row[column]} is not in {to}");
    }
}
