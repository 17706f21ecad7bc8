using Net;

namespace Bench;

/// <summary>Bad packets for the client's reader, without a network between.</summary>
public static class ReaderBench
{
    /// <summary>Whatever comes is taken or ends the connection. Answers how often each happened; anything else raises an error.</summary>
    public static (int taken, int ended) Run(int count, int seed)
    {
        var messages = Catalogue.all.Where(static e => e.body.Name[0] is 'A' or 'E').ToArray();
        var bad = new BadPackets(seed);
        PacketStream from = new(),
            to = new();
        int taken = 0,
            ended = 0;
        for (int i = 0; i < count; i++)
        {
            to.Append(bad.Next(Frame, messages, out _));
            try
            {
                for (; to.Take(out var packet); taken++)
                    Read(packet);
            }
            catch (BrokenStreamException)
            {
                ended++;
                (from, to) = (new(), new());
            }
            if (to.buffered > ushort.MaxValue)
                throw new InvalidOperationException($"{to.buffered} bytes wait for a packet that can't be so long");
            // A damaged length swallows what follows: begin anew now and then.
            if (to.buffered > 0 && i % 3 == 0)
                (from, to) = (new(), new());
        }
        return (taken, ended);

        byte[] Frame(ushort type, byte[] body)
        {
            var bytes = new MemoryStream();
            from.Frame(bytes, type, PACKET_ENCRYPT_TYPE.pET_NONE, body);
            return bytes.ToArray();
        }
    }

    static void Read(ReceivedPacket packet)
    {
        var entry = Catalogue.Find(new(SERVER_TYPE.GSERVER, packet.type)) ?? Catalogue.Find(new(SERVER_TYPE.CSERVER, packet.type));
        if (entry == null)
            return;
        var body = (Body)Activator.CreateInstance(entry.body)!;
        // A body may be too short, or a date may lie outside the calendar: the dispatch of the client takes both.
        try
        {
            body.Exchange(new Wire(new PacketReader(packet.body)));
        }
        catch (Exception e) when (e is EndOfStreamException or ArgumentException) { }
    }
}
