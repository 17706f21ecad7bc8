using System.Text.Json;

/// <summary>Where the servers on this machine listen. They take free ports and write them into the home folder.</summary>
public sealed record ServerPorts(int game, int match, int club, int content)
{
    public const string host = "127.0.0.1";

    /// <summary>The ports to use; all 0 while no server has told them.</summary>
    public static ServerPorts current { get; set; } = new(0, 0, 0, 0);

    public string contentAddress => $"http://{host}:{content}";

    /// <summary>Answers the caller's public address.</summary>
    public string echoAddress => contentAddress + "/ip";

    static string FileIn(string home) => Path.Combine(home, "ports.json");

    public static ServerPorts? Read(string home)
    {
        try
        {
            return JsonSerializer.Deserialize<ServerPorts>(File.ReadAllText(FileIn(home)));
        }
        catch (Exception e) when (e is IOException or JsonException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Written whole or not at all: another process may be reading.</summary>
    public void Write(string home) => KeptFile.Write(FileIn(home), JsonSerializer.SerializeToUtf8Bytes(this));
}
