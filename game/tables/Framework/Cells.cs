using System.Globalization;

/// <summary>The cells of one line, taken from left to right. What does not parse says where it stands.</summary>
public sealed class Cells(string file, int line, string text)
{
    int at;

    public Cells(string text)
        : this("", 1, text) { }

    /// <summary>How many cells were taken.</summary>
    int taken { get; set; }
    public string fileName => file;
    public int count => text.AsSpan().Count(',') + 1;
    public bool more => at <= text.Length;

    public string Text() => Next().ToString();

    public Cells Skip(int n = 1)
    {
        for (int i = 0; i < n; i++)
            Next();
        return this;
    }

    public int Int() => Number<int>("a whole number");

    /// <summary>An empty cell stands for the given number.</summary>
    public int IntOr(int empty)
    {
        var cell = Next();
        return cell.Length == 0 ? empty : Parse<int>(cell, "a whole number");
    }

    public byte Byte() => Number<byte>("a number from 0 to 255");

    public short Short() => Number<short>("a 16-bit number");

    public long Long() => Number<long>("a whole number");

    public float Float() => Number<float>("a number");

    public double Double() => Number<double>("a number");

    /// <summary>True when the cell is 1.</summary>
    public bool Flag() => Int() == 1;

    /// <summary>True or False, in any letter case.</summary>
    public bool Bool()
    {
        var cell = Next();
        return bool.TryParse(cell, out bool value) ? value : throw Wrong("True or False", cell);
    }

    public Vector3 Vector() => new(Float(), Float(), Float());

    public T Number<T>(string wanted = "a number")
        where T : struct, INumberBase<T> => Parse<T>(Next(), wanted);

    T Parse<T>(ReadOnlySpan<char> cell, string wanted)
        where T : struct, INumberBase<T>
    {
        var styles = typeof(T) == typeof(float) || typeof(T) == typeof(double) ? NumberStyles.Float : NumberStyles.Integer;
        return T.TryParse(cell, styles, CultureInfo.InvariantCulture, out var value) ? value : throw Wrong(wanted, cell);
    }

    /// <summary>An item's id, then how many.</summary>
    public ItemUnit Item() => new(Int(), Int());

    /// <summary>An enumeration cell that holds the member's number.</summary>
    public T EnumByNumber<T>()
        where T : struct, Enum => (T)Enum.ToObject(typeof(T), Int());

    /// <summary>An enumeration cell that holds the member's name; letter case counts.</summary>
    public T EnumByName<T>()
        where T : struct, Enum
    {
        var cell = Next();
        return Enum.TryParse<T>(cell, out var value) ? value : throw Wrong($"a member of {typeof(T).Name}", cell);
    }

    public T[] Many<T>(int n, Func<T> read)
    {
        var all = new T[n];
        for (int i = 0; i < n; i++)
            all[i] = read();
        return all;
    }

    ReadOnlySpan<char> Next()
    {
        if (!more)
            throw new FormatException($"{file}, line {line}, column {taken + 1}: a cell was expected, not the end of the line");
        var rest = text.AsSpan(at);
        int end = rest.IndexOf(',');
        if (end < 0)
            end = rest.Length;
        at += end + 1;
        taken++;
        return rest[..end];
    }

    /// <summary>Says what is wrong with the line as a whole, such as a key that comes again: keys stand first.</summary>
    public FormatException Refused(string why) => new($"{file}, line {line}, column 1: {why}");

    FormatException Wrong(string wanted, ReadOnlySpan<char> found) =>
        new($"{file}, line {line}, column {taken}: {wanted} was expected, not '{found}'");
}
