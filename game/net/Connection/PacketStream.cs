using System.Buffers.Binary;
using System.Security.Cryptography;

/// <summary>A packet as it came, its body in the clear.</summary>
public readonly record struct ReceivedPacket(ushort type, byte[] body);

/// <summary>The bytes can no longer be trusted: the connection has to go.</summary>
public sealed class BrokenStreamException(string message) : Exception(message);

/// <summary>
/// One connection's packets in both directions: sequence numbers, checksum and cipher.
/// Header, little-endian: uint16 size with header, byte cipher, byte sequence, uint16 sum of the body's bytes, uint16 message.
/// </summary>
public sealed class PacketStream
{
    byte[] buffer = new byte[NetworkConstants.DEFAULT_BUFFER_SIZE];
    int start,
        end;

    public int sendCount { get; private set; }
    int recvCount { get; set; }
    public AESCipher? cipher { get; set; }

    /// <summary>Bytes that wait for the rest of their packet.</summary>
    public int buffered => end - start;

    /// <summary>Appends a packet to what is about to be sent.</summary>
    public void Frame(MemoryStream to, ushort type, PACKET_ENCRYPT_TYPE encryption, ReadOnlySpan<byte> body)
    {
        sendCount = Next(sendCount);
        byte sequence = (byte)sendCount;
        ReadOnlySpan<byte> travels = encryption switch
        {
            PACKET_ENCRYPT_TYPE.pET_AES => cipher!.Encrypt(body),
            PACKET_ENCRYPT_TYPE.pET_XOR => AESCipher.DecryptXOR(body, sequence),
            _ => body,
        };
        Span<byte> header = stackalloc byte[NetworkConstants.HEADER_SIZE];
        BinaryPrimitives.WriteUInt16LittleEndian(header, checked((ushort)(travels.Length + NetworkConstants.HEADER_SIZE)));
        header[2] = (byte)encryption;
        header[3] = sequence;
        BinaryPrimitives.WriteUInt16LittleEndian(header[4..], Sum(travels));
        BinaryPrimitives.WriteUInt16LittleEndian(header[6..], type);
        to.Write(header);
        to.Write(travels);
    }

    /// <summary>Room for bytes that are about to arrive; <see cref="Arrived"/> says how many did.</summary>
    public Span<byte> Room(int atLeast)
    {
        if (start == end)
            start = end = 0;
        if (buffer.Length - end < atLeast)
        {
            int kept = end - start;
            var target = kept + atLeast > buffer.Length ? new byte[Math.Max(kept + atLeast, buffer.Length * 2)] : buffer;
            Buffer.BlockCopy(buffer, start, target, 0, kept);
            (buffer, start, end) = (target, 0, kept);
        }
        return buffer.AsSpan(end);
    }

    public void Arrived(int count) => end += count;

    public void Append(ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(Room(bytes.Length));
        Arrived(bytes.Length);
    }

    /// <summary>Takes the next whole packet, if there is one. A packet that fails a check ends the stream.</summary>
    public bool Take(out ReceivedPacket packet)
    {
        packet = default;
        var waiting = buffer.AsSpan(start, end - start);
        if (waiting.Length < NetworkConstants.HEADER_SIZE)
            return false;
        int size = BinaryPrimitives.ReadUInt16LittleEndian(waiting);
        if (size > waiting.Length)
            return false;

        recvCount = Next(recvCount);
        byte sequence = waiting[3];
        if (sequence != recvCount)
            throw Broken($"Network!! Packet sequence error!! btSequence:{sequence}, m_RecvCount:{recvCount}");
        if (size < NetworkConstants.HEADER_SIZE)
            throw Broken($"Network!! Packet size error!! size:{size}");
        var body = waiting[NetworkConstants.HEADER_SIZE..size];
        ushort sum = Sum(body),
            sent = BinaryPrimitives.ReadUInt16LittleEndian(waiting[4..]);
        if (sum != sent)
            throw Broken($"Network!! Packet Check sum error!! usCheckSum:{sum}, packetCheckSum:{sent}");

        packet = new(BinaryPrimitives.ReadUInt16LittleEndian(waiting[6..]), Decipher(body, waiting[2], sequence));
        start += size;
        return true;
    }

    byte[] Decipher(ReadOnlySpan<byte> body, byte encryption, byte sequence)
    {
        switch ((PACKET_ENCRYPT_TYPE)encryption)
        {
            case PACKET_ENCRYPT_TYPE.pET_XOR:
                return AESCipher.DecryptXOR(body, sequence);
            case PACKET_ENCRYPT_TYPE.pET_AES:
                if (cipher == null)
                    throw Broken("text is not a valid string!(Decrypt)");
                try
                {
                    return cipher.Decrypt(body);
                }
                catch (CryptographicException e)
                {
                    throw Broken(e.Message);
                }
            default:
                return body.ToArray();
        }
    }

    BrokenStreamException Broken(string why)
    {
        start = end = 0;
        return new(why);
    }

    static int Next(int count) => count < NetworkConstants.MAX_PACKET_SEQUENCE ? count + 1 : 1;

    static ushort Sum(ReadOnlySpan<byte> bytes)
    {
        uint sum = 0;
        foreach (byte b in bytes)
            sum += b;
        return (ushort)sum;
    }
}
