using System.Text.Json;

/// <summary>
/// Why the servers of this machine can't run. Their process writes it into the home folder; the login of the client, which is another
/// process, tells the player.
/// </summary>
/// <param name="text">The id of the text that says it; the detail goes into it.</param>
public sealed record StartProblem(int text, string detail)
{
    public const int newerSave = 101000025,
        serversCantStart = 101000026,
        networkSettings = 101000027,
        portIsTaken = 101000028,
        damagedGame = 101000029;

    /// <summary>Null while the servers run or are being started. The login takes it away to have them started again.</summary>
    public static StartProblem? current { get; set; }

    public string ToText() => Manage.Utility.GetStringFormat(text, detail);

    static string FileIn(string home) => Path.Combine(home, "problem.json");

    /// <summary>Where not even this can be written, the login finds that out by itself.</summary>
    public void Write(string home)
    {
        try
        {
            KeptFile.Write(FileIn(home), JsonSerializer.SerializeToUtf8Bytes(this));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"the problem can't be written for the login: {e.Message}");
        }
    }

    /// <summary>Reads what was written, once.</summary>
    public static StartProblem? Take(string home)
    {
        try
        {
            string file = FileIn(home);
            if (!File.Exists(file))
                return null;
            var found = JsonSerializer.Deserialize<StartProblem>(File.ReadAllBytes(file));
            File.Delete(file);
            return found;
        }
        catch (Exception e) when (e is IOException or JsonException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}

/// <summary>Thrown where a start can't go on, with what the player is told.</summary>
public sealed class StartProblemException(int text, string detail) : Exception(detail)
{
    public StartProblem problem { get; } = new(text, detail);
}
