namespace Net;

/// <summary>A field or a list that no packet can carry.</summary>
public sealed class BodyException(string message) : Exception(message);

/// <summary>A run of fields that both sides read and write through one list of them.</summary>
public interface IFields
{
    void Fields(Wire w);
}

/// <summary>Reads or writes one field of a row.</summary>
public delegate void Each<T>(Wire w, ref T item);

/// <summary>
/// Goes through the fields of a body, one after the other: a call names a field's width for the writer and for the reader.
/// Where a field is wider in memory than in the packet, a value that doesn't fit raises an error.
/// </summary>
public sealed class Wire
{
    readonly PacketRead? from;
    readonly PacketWriter? to;

    public Wire(PacketRead from) => this.from = from;

    public Wire(PacketWriter to) => this.to = to;

    public bool isReading => from != null;

    /// <summary>When reading, the bytes that are left: for the few bodies that may end early.</summary>
    public int left => from?.left ?? 0;

    public Wire Bool(ref bool v)
    {
        if (from != null)
            v = from.ReadBoolean();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire Byte(ref byte v)
    {
        if (from != null)
            v = from.ReadByte();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire Short(ref short v)
    {
        if (from != null)
            v = from.ReadInt16();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire UShort(ref ushort v)
    {
        if (from != null)
            v = from.ReadUInt16();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire Int(ref int v)
    {
        if (from != null)
            v = from.ReadInt32();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire UInt(ref uint v)
    {
        if (from != null)
            v = from.ReadUInt32();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire Long(ref long v)
    {
        if (from != null)
            v = from.ReadInt64();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire Float(ref float v)
    {
        if (from != null)
            v = from.ReadFloat();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire Double(ref double v)
    {
        if (from != null)
            v = from.ReadDouble();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire Guid(ref Guid v)
    {
        if (from != null)
            v = from.ReadGuid();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire Text(ref string v)
    {
        if (from != null)
            v = from.ReadString();
        else
            to!.Serialize(v);
        return this;
    }

    public Wire Ascii(ref string v)
    {
        if (from != null)
            v = from.ReadStringA();
        else
            to!.SerializeA(v);
        return this;
    }

    /// <summary>Local time, as an OLE date.</summary>
    public Wire Date(ref DateTime v)
    {
        if (from != null)
            v = DateTime.FromOADate(from.ReadDouble());
        else
            to!.Serialize(v.ToOADate());
        return this;
    }

    /// <summary>A fixed count of raw bytes, without a length before them.</summary>
    public Wire Bytes(ref byte[] v, int count)
    {
        if (from != null)
        {
            v = from.ReadBytes(count);
            if (v.Length < count)
                throw new EndOfStreamException();
        }
        else if (v.Length == count)
            to!.Serialize(v);
        else
            throw new BodyException($"{v.Length} bytes don't fill a field of {count}");
        return this;
    }

    // Narrow in the packet, an int in memory

    public Wire Byte(ref int v)
    {
        if (from != null)
            v = from.ReadByte();
        else
            to!.Serialize((byte)Fit(v, byte.MaxValue));
        return this;
    }

    public Wire UShort(ref int v)
    {
        if (from != null)
            v = from.ReadUInt16();
        else
            to!.Serialize((ushort)Fit(v, ushort.MaxValue));
        return this;
    }

    public Wire Int(ref long v)
    {
        if (from != null)
            v = from.ReadInt32();
        else
            to!.Serialize(v is >= int.MinValue and <= int.MaxValue ? (int)v : throw Wide(v));
        return this;
    }

    // Enumerations by their number

    public Wire Byte<E>(ref E v)
        where E : struct, Enum
    {
        int n = ToInt(v);
        Byte(ref n);
        if (from != null)
            v = (E)Enum.ToObject(typeof(E), n);
        return this;
    }

    public Wire Int<E>(ref E v)
        where E : struct, Enum
    {
        int n = ToInt(v);
        Int(ref n);
        if (from != null)
            v = (E)Enum.ToObject(typeof(E), n);
        return this;
    }

    // Rows

    public Wire Row<T>(ref T row)
        where T : IFields, new()
    {
        if (from != null)
            row = new T();
        row.Fields(this);
        return this;
    }

    /// <summary>A byte count, then the rows.</summary>
    public Wire List<T>(ref List<T> rows)
        where T : IFields, new() => List(ref rows, static (w, ref row) => w.Row(ref row));

    public Wire List<T>(ref List<T> items, Each<T> each)
    {
        int count = items.Count;
        Byte(ref count);
        return Items(ref items, count, each);
    }

    /// <summary>A 16-bit count, then the rows.</summary>
    public Wire LongList<T>(ref List<T> rows)
        where T : IFields, new() => LongList(ref rows, static (w, ref row) => w.Row(ref row));

    public Wire LongList<T>(ref List<T> items, Each<T> each)
    {
        int count = items.Count;
        UShort(ref count);
        return Items(ref items, count, each);
    }

    /// <summary>A fixed count of rows, which is not written before them.</summary>
    public Wire Rows<T>(ref List<T> rows, int count)
        where T : IFields, new() => Rows(ref rows, count, static (w, ref row) => w.Row(ref row));

    public Wire Rows<T>(ref List<T> items, int count, Each<T> each)
    {
        if (!isReading && items.Count != count)
            throw new BodyException($"{items.Count} rows where there must be {count}");
        return Items(ref items, count, each);
    }

    Wire Items<T>(ref List<T> items, int count, Each<T> each)
    {
        if (isReading)
        {
            items = [];
            for (int i = 0; i < count; i++)
            {
                T item = default!;
                each(this, ref item);
                items.Add(item);
            }
            return this;
        }
        foreach (var written in items)
        {
            var item = written;
            each(this, ref item);
        }
        return this;
    }

    static int ToInt<E>(E v)
        where E : struct, Enum => Convert.ToInt32(v);

    static int Fit(int v, int most) => v >= 0 && v <= most ? v : throw Wide(v);

    static BodyException Wide(long v) => new($"{v} doesn't fit its field");
}
