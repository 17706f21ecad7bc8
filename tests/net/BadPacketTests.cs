using Bench;
using Net;

namespace Tests.NetLayer;

public class BadPacketTests
{
    /// <summary>Whatever comes, the client either takes it or ends the connection; it never hangs, and keeps nothing.</summary>
    [Fact]
    public void The_client_survives_a_hundred_thousand_bad_packets()
    {
        var messages = Catalogue.all.Where(e => e.body.Name[0] is 'A' or 'E').ToArray();
        var bad = new BadPackets(1);
        PacketStream from = new(), to = new();
        long before = 0;
        int ended = 0, taken = 0;
        for (int i = 0; i < 100_000; i++)
        {
            if (i == 1000) before = GC.GetTotalMemory(true);
            to.Append(bad.Next(Frame, messages, out _));
            try
            {
                while (to.Take(out var packet))
                {
                    taken++;
                    Read(packet);
                }
            }
            catch (BrokenStreamException)
            {
                ended++;
                (from, to) = (new(), new());
            }
            Assert.True(to.buffered <= ushort.MaxValue);
            // A damaged length swallows what follows: begin anew now and then.
            if (to.buffered > 0 && i % 3 == 0) (from, to) = (new(), new());
        }
        Assert.True(ended > 10_000 && taken > 10_000, $"{ended} {taken}");
        Assert.True(GC.GetTotalMemory(true) - before < 1 << 20);

        byte[] Frame(ushort type, byte[] body)
        {
            var bytes = new MemoryStream();
            from.Frame(bytes, type, PACKET_ENCRYPT_TYPE.pET_NONE, body);
            return bytes.ToArray();
        }
    }

    static void Read(ReceivedPacket packet)
    {
        if (Catalogue.Find(new(SERVER_TYPE.GSERVER, packet.type)) is not { } entry) return;
        var body = (Body)Activator.CreateInstance(entry.body)!;
        // A short body is the one thing that may go wrong; a random date is the other.
        try { body.Exchange(new Wire(new PacketReader(packet.body))); }
        catch (Exception e) when (e is EndOfStreamException or ArgumentException) { }
    }
}
