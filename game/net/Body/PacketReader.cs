using System.Text;

/// <summary>A received message body. Reading past its end raises an error.</summary>
public class PacketRead
{
    readonly MemoryStream stream;
    readonly BinaryReader reader;

    public SERVER_TYPE serverType { get; } = SERVER_TYPE.SERVER_MAX;
    public ushort packetType { get; }

    /// <summary>Bytes not read yet.</summary>
    public int left => (int)(stream.Length - stream.Position);

    public PacketRead(byte[] body)
    {
        stream = new MemoryStream(body, false);
        reader = new BinaryReader(stream, Encoding.Unicode);
    }

    public PacketRead(NetworkAction? action)
        : this(action?.body ?? [])
    {
        if (action != null)
            (serverType, packetType) = (action.ServerType, action.packetType);
    }

    public PacketRead(Packet.Tag tag, byte[] body)
        : this(body) => (serverType, packetType) = tag;

    public bool ReadBoolean() => reader.ReadByte() != 0;

    public byte ReadByte() => reader.ReadByte();

    public short ReadInt16() => reader.ReadInt16();

    public ushort ReadUInt16() => reader.ReadUInt16();

    public int ReadInt32() => reader.ReadInt32();

    public uint ReadUInt32() => reader.ReadUInt32();

    public long ReadInt64() => reader.ReadInt64();

    public float ReadFloat() => reader.ReadSingle();

    public double ReadDouble() => reader.ReadDouble();

    public Guid ReadGuid() => new(Exactly(16));

    public string ReadString() => Encoding.Unicode.GetString(Exactly(ReadUInt16()));

    public string ReadStringA() => Encoding.ASCII.GetString(Exactly(ReadUInt16()));

    /// <summary>The next bytes, or all that remain when there are fewer.</summary>
    public byte[] ReadBytes(int count) => reader.ReadBytes(count);

    /// <summary>Cuts a text at its first NUL, then trims it.</summary>
    public static string ExtendedTrim(string text)
    {
        int end = text.IndexOf('\0');
        return (end < 0 ? text : text[..end]).Trim();
    }

    byte[] Exactly(int count) =>
        count <= left ? reader.ReadBytes(count) : throw new EndOfStreamException($"{count} bytes were expected, {left} are left");

    // Nothing in the game uses this.
    public string ReadFixedString(int nLength) => ExtendedTrim(Encoding.Unicode.GetString(Exactly(nLength)));
}

/// <summary>What every handler and message reader gets.</summary>
public class PacketReader : PacketRead
{
    public PacketReader(byte[] body)
        : base(body) { }

    public PacketReader(NetworkAction? action)
        : base(action) { }

    public PacketReader(Packet.Tag tag, byte[] body)
        : base(tag, body) { }
}
