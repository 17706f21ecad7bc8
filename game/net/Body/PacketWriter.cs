/*
 * Builds a message body in a memory stream and hands it to the NetworkManager's send queue. The
 * Serialize overloads append fields in call order, without names or types, so the reader must take
 * them in the same order and widths. Packet type, encryption and server are set apart from the
 * body through _HeaderEx and _SendServer, and must be set before SendPacket, which checks them
 * together with the length.
 */
using System.Text;

/// <summary>A message body that is being written; all numbers little-endian.</summary>
public sealed class PacketWriter
{
    readonly NetworkManager? manager;
    readonly MemoryStream? buffer;
    readonly BinaryWriter writer;

    public PacketWriter(NetworkManager? manager, MemoryStream buffer)
    {
        (this.manager, this.buffer) = (manager, buffer);
        // The last argument leaves the buffer open when the writer is disposed, so its lifetime
        // stays with whoever supplied it.
        writer = new BinaryWriter(buffer, Encoding.Unicode, true);
    }

    public PacketWriter(NetworkManager? manager, int capacity)
        : this(manager, new MemoryStream(capacity)) { }

    public ushort packetType { get; private set; }
    public PACKET_ENCRYPT_TYPE encryptType { get; private set; } = PACKET_ENCRYPT_TYPE.pET_NONE;
    public SERVER_TYPE serverType { get; private set; } = SERVER_TYPE.SERVER_MAX;
    /// <summary>
    /// The cap stops the cast from wrapping: 70000 would otherwise become 4464.
    /// </summary>
    ushort packetSize => (ushort)Math.Min(length, ushort.MaxValue);

    /// <summary>The body's bytes so far.</summary>
    public ReadOnlySpan<byte> body => buffer!.GetBuffer().AsSpan(0, (int)length);

    /// <summary>
    /// Counts up to the position, not the stream's Length, so a rewound buffer shows only the new
    /// message and not older bytes behind it. The body must therefore start at position 0.
    /// </summary>
    long length => buffer?.Position ?? 0;

    /// <summary>False when the body, as it will travel, is longer than a packet can say.</summary>
    public bool fits => (encryptType == PACKET_ENCRYPT_TYPE.pET_AES ? (length / 16 + 1) * 16 : length) <= NetworkConstants.MAX_BODY_SIZE;

    public PacketWriter _HeaderEx(ushort type, PACKET_ENCRYPT_TYPE encryption)
    {
        (packetType, encryptType) = (type, encryption);
        return this;
    }

    public PacketWriter _SendServer(SERVER_TYPE server)
    {
        serverType = server;
        return this;
    }

    public void Serialize(bool value) => writer.Write(value);

    public void Serialize(byte value) => writer.Write(value);

    /// <summary>
    /// Writes no length, so the reader has to know the count beforehand.
    /// </summary>
    public void Serialize(byte[] value) => writer.Write(value);

    public void Serialize(short value) => writer.Write(value);

    public void Serialize(ushort value) => writer.Write(value);

    public void Serialize(int value) => writer.Write(value);

    public void Serialize(uint value) => writer.Write(value);

    public void Serialize(long value) => writer.Write(value);

    public void Serialize(float value) => writer.Write(value);

    public void Serialize(double value) => writer.Write(value);

    public void Serialize(Guid value) => writer.Write(value.ToByteArray());

    /// <summary>
    /// The length in front counts bytes, not characters: "AB" is written as 4, then four bytes of
    /// UTF-16.
    /// </summary>
    public void Serialize(string value) => WriteText(Encoding.Unicode.GetBytes(value));

    /// <summary>Text of one byte a character; what is not ASCII becomes a question mark.</summary>
    public void SerializeA(string value) => WriteText(Encoding.ASCII.GetBytes(value));

    void WriteText(byte[] bytes)
    {
        // Checked before anything is written, since a cast length would wrap and the reader would
        // lose its place in the fields that follow.
        if (bytes.Length > ushort.MaxValue)
            throw new Net.BodyException($"a text of {bytes.Length} bytes doesn't fit");
        writer.Write((ushort)bytes.Length);
        writer.Write(bytes);
    }

    public bool SendPacket(SERVER_TYPE server, bool bSystem) => _SendServer(server).SendPacket(bSystem);

    /// <summary>Queues a copy of the body; the buffer is then free for the next message.</summary>
    public bool SendPacket(bool bSystem)
    {
        if (manager == null || buffer == null)
            return false;
        // SERVER_MAX is the initial value, so it means that no server was chosen.
        if (serverType == SERVER_TYPE.SERVER_MAX)
        {
            Log.Error($"##Network : Send-Server set error : PacketType({packetType})");
            return false;
        }
        // AES padding adds 1 to 16 bytes, so a 32-byte body is measured as (32 / 16 + 1) * 16 =
        // 48.
        if (!fits)
        {
            Log.Error($"##Network : Packet too long : PacketType({packetType}) {length}");
            return false;
        }
        return manager.AppendNetworkSendQ(packetType, encryptType, buffer, packetSize, bSystem, serverType);
    }
}
