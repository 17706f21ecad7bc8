using Net;

namespace Tests.Driver;

public static class PackedBody
{
    /// <summary>The message as it comes from a server.</summary>
    public static PacketReader Packed(this Body message)
    {
        var writer = new PacketWriter(null, 16);
        message.Exchange(new Wire(writer));
        return new(Catalogue.Of(message.GetType()).tag, writer.body.ToArray());
    }
}
