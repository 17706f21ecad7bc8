using System.Globalization;

/// <summary>The cells of one line, taken from left to right. What does not parse says where it stands.</summary>
public sealed class Cells(string file, int line, string[] cells)
{
    int at;

    public int count => cells.Length;
    /// <summary>How many cells were taken.</summary>
    public int taken => at;
    public bool more => at < cells.Length;

    public string Text() => at < cells.Length ? cells[at++] : throw Wrong("a cell", "the end of the line");
    public Cells Skip(int n = 1) { at += n; return this; }

    public int Int() => Read<int>(int.TryParse, "a whole number");
    public byte Byte() => Read<byte>(byte.TryParse, "a number from 0 to 255");
    public short Short() => Read<short>(short.TryParse, "a 16-bit number");
    public ushort UShort() => Read<ushort>(ushort.TryParse, "a 16-bit number");
    public uint UInt() => Read<uint>(uint.TryParse, "a whole number from 0");
    public long Long() => Read<long>(long.TryParse, "a whole number");
    public float Float() => Read<float>(float.TryParse, "a number", NumberStyles.Float);
    public double Double() => Read<double>(double.TryParse, "a number", NumberStyles.Float);

    /// <summary>True when the cell is 1.</summary>
    public bool Flag() => Int() == 1;
    public Vector3 Vector() => new(Float(), Float(), Float());

    /// <summary>An enumeration cell that holds the member's number.</summary>
    public T EnumByNumber<T>() where T : struct, Enum => (T)Enum.ToObject(typeof(T), Int());

    /// <summary>An enumeration cell that holds the member's name; letter case counts.</summary>
    public T EnumByName<T>() where T : struct, Enum
    {
        string text = Text();
        return Enum.TryParse<T>(text, out var value) ? value : throw Wrong($"a member of {typeof(T).Name}", text, 1);
    }

    /// <summary>All cells that are left.</summary>
    public T[] Rest<T>(Func<T> read)
    {
        var all = new List<T>();
        while (more) all.Add(read());
        return [.. all];
    }

    public T[] Many<T>(int n, Func<T> read)
    {
        var all = new T[n];
        for (int i = 0; i < n; i++) all[i] = read();
        return all;
    }

    delegate bool Parser<T>(string text, NumberStyles styles, IFormatProvider culture, out T value);

    T Read<T>(Parser<T> parse, string wanted, NumberStyles styles = NumberStyles.Integer)
    {
        string text = Text();
        return parse(text, styles, CultureInfo.InvariantCulture, out var value) ? value : throw Wrong(wanted, text, 1);
    }

    FormatException Wrong(string wanted, string found, int back = 0) =>
        new($"{file}, line {line}, column {at - back + 1}: {wanted} was expected, not '{found}'");
}
