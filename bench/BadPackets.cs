using Net;

namespace Bench;

/// <summary>Packets as no sound program sends them: cut, changed, random, and whole ones with a random body.</summary>
public sealed class BadPackets(int seed)
{
    readonly Random random = new(seed);

    public enum Kind
    {
        Changed,
        Cut,
        Noise,
        RandomBody,
    }

    /// <summary>The next bad packet for a stream.</summary>
    /// <param name="frame">Frames a body as that stream's next packet.</param>
    /// <param name="messages">What the other side knows.</param>
    public byte[] Next(Func<ushort, byte[], byte[]> frame, IReadOnlyList<Entry> messages, out Kind kind)
    {
        var message = messages[random.Next(messages.Count)];
        var body = new byte[random.Next(4) == 0 ? random.Next(3000) : random.Next(40)];
        random.NextBytes(body);
        // Small numbers get further: they pass for counts and lengths.
        if (random.Next(2) == 0)
            for (int i = 0; i < body.Length; i++)
                body[i] = (byte)(body[i] % 3);
        kind = (Kind)random.Next(4);
        byte[] packet = frame(message.tag.packetType, body);
        switch (kind)
        {
            case Kind.Changed:
                for (int n = random.Next(1, 4); n > 0; n--)
                    packet[random.Next(packet.Length)] ^= (byte)random.Next(1, 256);
                break;
            case Kind.Cut:
                packet = packet[..random.Next(packet.Length)];
                break;
            case Kind.Noise:
                random.NextBytes(packet);
                break;
        }
        return packet;
    }
}
