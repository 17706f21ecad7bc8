public static class NetworkConstants
{
    public const int HEADER_SIZE = 8;
    public const int MAX_PACKET_SEQUENCE = 200;
    public const int DEFAULT_BUFFER_SIZE = 16384;

    /// <summary>Identifiers below it belong to the network layer.</summary>
    public const int MAX_SYSTEM_PROTOCOL = 100;

    /// <summary>The longest body, as it travels: the header's size field has 16 bits.</summary>
    public const int MAX_BODY_SIZE = ushort.MaxValue - HEADER_SIZE;

    /// <summary>By this the servers know the client. A setting: client and servers must have the same one.</summary>
    public static Guid ConnectUUID { get; set; } = new("6f0c2f5e-3b1d-4a86-9d57-2c81e4b7a930");
}
