using System.Collections;

namespace Tools;

/// <summary>Numbers by the members of an enumeration that ends with Max: none may be missing, none comes twice.</summary>
public sealed class Sheet<E> : IEnumerable
    where E : struct, Enum
{
    readonly double[]?[] rows = new double[Convert.ToInt32(Enum.Parse<E>("Max"))][];

    /// <summary>One value; for a table with levels of play also one for each, or two: for the easiest and the hardest.</summary>
    public void Add(E member, params double[] values)
    {
        int at = Convert.ToInt32(member);
        if (rows[at] != null)
            throw new InvalidOperationException($"{member} comes twice");
        rows[at] = values;
    }

    public double this[E member] => Row(Convert.ToInt32(member))[0];

    double[] Row(int at) => rows[at] ?? throw new InvalidOperationException($"{Enum.ToObject(typeof(E), at)} has no value");

    IEnumerable<(E member, double[] values)> all => rows.Select((_, at) => ((E)Enum.ToObject(typeof(E), at), Row(at)));

    /// <summary>Single precision, as the game reads it: no digits that computing left behind.</summary>
    static object Cell(double value) => value == Math.Truncate(value) ? (long)value : (float)Math.Round(value, 5);

    /// <summary>A line for each member; its name follows the value and is there for people.</summary>
    public void WriteLines(Output output, string file)
    {
        var table = output.Table(file, 2);
        foreach (var (member, values) in all)
            table.Row(Cell(values.Single()), member.ToString());
    }

    /// <summary>A line for each member: number, name, value.</summary>
    public void WriteThirdColumn(Output output, string file)
    {
        var table = output.Table(file, 3);
        foreach (var (member, values) in all)
            table.Row(Convert.ToInt32(member), member.ToString(), Cell(values.Single()));
    }

    /// <summary>All in one line.</summary>
    public void WriteOneLine(Output output, string file) =>
        output.Table(file, rows.Length).Row(all.Select(row => Cell(row.values.Single())));

    /// <summary>A line for each member with a value for each level of play. Two values stand for the easiest and the hardest; each level has its place between them.</summary>
    public void WriteLevels(Output output, string file, params double[] places)
    {
        var table = output.Table(file, places.Length);
        foreach (var (member, values) in all)
            table.Row(
                places.Select(
                    (place, level) =>
                        Cell(
                            values.Length == 1 ? values[0]
                            : values.Length == places.Length ? values[level]
                            : values.Length == 2 ? values[0] + (values[1] - values[0]) * place
                            : throw new InvalidOperationException($"{member} has {values.Length} values for {places.Length} levels")
                        )
                )
            );
    }

    IEnumerator IEnumerable.GetEnumerator() => rows.GetEnumerator();
}
