using System.Net;
using System.Text.Json;

/// <summary>What client and servers of a home must agree on. The file "network.json" there may change it; without one all is as built in.</summary>
public static class NetworkSettings
{
    sealed record Document(Guid? identity, string? listen, ushort? port, string? server);

    /// <summary>Where the servers listen: on this machine only, unless the file says otherwise.</summary>
    public static IPAddress listenAddress { get; private set; } = IPAddress.Loopback;

    /// <summary>The game server's port, so that another machine can be told it; 0 for any free one.</summary>
    public static int gamePort { get; private set; }

    /// <summary>The game server of another machine, in place of the home's own.</summary>
    public static ConnectAddress? server { get; private set; }

    /// <summary>Players on other machines use the servers of this one.</summary>
    public static bool isHost => server == null && !IPAddress.IsLoopback(listenAddress);

    /// <summary>Why the file can't be used; null when it can.</summary>
    public static string? problem { get; private set; }

    /// <summary>Like <see cref="Load"/>, but leaves a problem to be told by the login.</summary>
    public static bool TryLoad(string home)
    {
        problem = null;
        try
        {
            Load(home);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            problem = e.Message;
            Log.Error(e.Message);
        }
        return problem == null;
    }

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
            gamePort = found?.port ?? 0;
            server = found?.server is { } text ? ParseServer(text) : null;
            if (found?.identity is { } identity)
                NetworkConstants.ConnectUUID = identity;
        }
        catch (JsonException e)
        {
            // The whole message speaks to programmers.
            throw new InvalidDataException($"{file}, line {e.LineNumber + 1}{e.Path?.Replace("$.", ", ").Trim('$')}", e);
        }
        catch (FormatException e)
        {
            throw new InvalidDataException($"{file} : {e.Message}", e);
        }
    }

    static ConnectAddress ParseServer(string text) =>
        Uri.TryCreate($"tcp://{text}", UriKind.Absolute, out var uri) && uri.Port > 0
            ? new(uri.IdnHost, (ushort)uri.Port)
            : throw new FormatException($"The server '{text}' is not an address and a port.");
}
