using System.Net;
using System.Text.Json;

/// <summary>What client and servers of a home must agree on. The file "network.json" there may change it; without one all is as built in.</summary>
public static class NetworkSettings
{
    sealed record Document(Guid? identity, string? listen);

    /// <summary>Where the servers listen: on this machine only, unless the file says otherwise.</summary>
    public static IPAddress listenAddress { get; private set; } = IPAddress.Loopback;

    public static void Load(string home)
    {
        string file = Path.Combine(home, "network.json");
        if (!File.Exists(file))
            return;
        try
        {
            var found = JsonSerializer.Deserialize<Document>(File.ReadAllText(file));
            if (found?.listen is { } listen)
                listenAddress = IPAddress.Parse(listen);
            if (found?.identity is { } identity)
                NetworkConstants.ConnectUUID = identity;
        }
        catch (Exception e) when (e is JsonException or FormatException)
        {
            throw new InvalidDataException($"{file} : {e.Message}", e);
        }
    }
}
