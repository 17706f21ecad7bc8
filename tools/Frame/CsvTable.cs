using System.Globalization;
using System.Text;

namespace Tools;

/// <summary>Writes one table. The game's reader has no quoting and stops at an empty line, so commas and empty rows are refused.</summary>
public sealed class CsvTable(string name, int columns, StringBuilder text)
{
    public int rows { get; private set; }

    /// <summary>Adds a line. Arrays and lists among the cells are spread; true is 1; an enumeration member must be turned into its name or number first.</summary>
    public void Row(params object[] cells)
    {
        int start = text.Length,
            count = 0;
        foreach (object cell in cells)
            Add(cell, ref count);
        rows++;
        if (text.Length == start)
            throw Wrong("an empty line would end the table");
        if (columns > 0 && count != columns)
            throw Wrong($"{count} cells instead of {columns}");
        text.Append('\n');
    }

    void Add(object cell, ref int count)
    {
        if (cell is System.Collections.IEnumerable many and not string)
        {
            foreach (object one in many)
                Add(one, ref count);
            return;
        }
        string value = cell switch
        {
            string s => s,
            bool b => b ? "1" : "0",
            Enum e => throw Wrong($"{e} says neither number nor name"),
            IFormattable f => f.ToString(null, CultureInfo.InvariantCulture),
            _ => throw Wrong($"{cell} is no cell"),
        };
        if (value.AsSpan().IndexOfAny(',', '\n', '\r') >= 0)
            throw Wrong($"'{value}' holds a comma or a line break");
        if (count++ > 0)
            text.Append(',');
        text.Append(value);
    }

    InvalidOperationException Wrong(string what) => new($"{name}, line {Math.Max(rows, 1)}: {what}");
}
