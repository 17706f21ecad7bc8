/*
 * Packets are framed by one PacketStream and fed into a second, which must give back the same type
 * and body. Both hold ciphers with the same key. Framing advances the sender's sequence number, so
 * packets must be appended in the order they were framed; xUnit builds a new pair for each case,
 * so numbering starts at 1 every time.
 */
using System.Buffers.Binary;

namespace Tests.NetLayer;

public class PacketStreamTests
{
    readonly PacketStream from = new() { cipher = new AESCipher() },
        to = new();

    public PacketStreamTests() => to.cipher = new AESCipher(from.cipher!.GetKey());

    byte[] Frame(byte[] body, PACKET_ENCRYPT_TYPE encryption = PACKET_ENCRYPT_TYPE.pET_NONE, ushort type = 7700)
    {
        var bytes = new MemoryStream();
        from.Frame(bytes, type, encryption, body);
        return bytes.ToArray();
    }

    /// <summary>
    /// The header takes 8 bytes and XOR keeps the body's length. AES pads to blocks of 16 and adds
    /// a full block when the body already fits: 16 bytes become 32, plus 8 makes 40.
    /// </summary>
    [Theory]
    [InlineData(0, PACKET_ENCRYPT_TYPE.pET_NONE, 8)]
    [InlineData(5, PACKET_ENCRYPT_TYPE.pET_NONE, 13)]
    [InlineData(0, PACKET_ENCRYPT_TYPE.pET_AES, 24)]
    [InlineData(5, PACKET_ENCRYPT_TYPE.pET_AES, 24)]
    [InlineData(16, PACKET_ENCRYPT_TYPE.pET_AES, 40)]
    [InlineData(5, PACKET_ENCRYPT_TYPE.pET_XOR, 13)]
    public void A_packet_arrives_as_it_was_sent(int length, PACKET_ENCRYPT_TYPE encryption, int size)
    {
        var body = Enumerable.Range(1, length).Select(i => (byte)i).ToArray();
        byte[] bytes = Frame(body, encryption);
        Assert.Equal(size, bytes.Length);
        Assert.Equal(size, BinaryPrimitives.ReadUInt16LittleEndian(bytes));
        Assert.Equal((byte)encryption, bytes[2]);
        Assert.Equal(1, bytes[3]);

        // Byte by byte: only the last one completes it.
        for (int i = 0; i < bytes.Length; i++)
        {
            Assert.False(to.Take(out _));
            to.Append(bytes.AsSpan(i, 1));
        }
        Assert.True(to.Take(out var packet));
        Assert.Equal(7700, packet.type);
        Assert.Equal(body, packet.body);
    }

    [Fact]
    public void Sequence_numbers_run_from_1_to_200_and_begin_again()
    {
        // 401 packets pass the wrap twice: i = 199 gives 200, i = 200 and i = 400 give 1.
        for (int i = 0; i < 401; i++)
        {
            byte[] bytes = Frame([9]);
            Assert.Equal(i % 200 + 1, bytes[3]);
            to.Append(bytes);
        }
        int taken = 0;
        while (to.Take(out _))
            taken++;
        Assert.Equal(401, taken);
    }

    [Fact]
    public void The_sum_runs_over_at_65536()
    {
        byte[] bytes = Frame(Enumerable.Repeat((byte)255, 300).ToArray());
        // 300 times 255 is 76500; less 65536 that leaves 10964, which is 0x2AD4.
        Assert.Equal(0x2AD4, BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(4)));
    }

    [Theory]
    [InlineData(3, 2)] // sequence
    [InlineData(4, 0)] // sum
    [InlineData(9, 77)] // body
    [InlineData(0, 7)] // size below the header's
    public void A_damaged_packet_ends_the_stream_and_nothing_after_it_arrives(int at, byte value)
    {
        byte[] bytes = Frame([1, 2, 3]),
            next = Frame([4]);
        bytes[at] = value;
        to.Append(bytes);
        to.Append(next);
        Assert.Throws<BrokenStreamException>(() => to.Take(out _));
        // The intact second packet is dropped too.
        Assert.Equal(0, to.buffered);
    }
}
