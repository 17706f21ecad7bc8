namespace Pylon;

/// <summary>What came of a call: a detailed code, a short one, and a text for the log.</summary>
public sealed record Result(int detailedCode, int errorCode, string errorMessage)
{
    // Detailed codes
    public const int conflict = -1200007,
        notSetUp = -1200012,
        accountChanged = -1200045,
        needsSignIn = -1200046,
        invalidChange = -1200060,
        listClosed = -1200104;

    // Short codes
    public const int canceled = -6,
        declined = -7,
        nothingOwned = 10;

    public static readonly Result OK = new(0, 0, "");

    public static Result Failed(int detailedCode, string message, int errorCode = 1) => new(detailedCode, errorCode, message);

    public static Result Canceled(int detailedCode = canceled) => new(detailedCode, canceled, "canceled");

    /// <summary>The store has refused, and told the user why.</summary>
    public static Result Declined() => new(declined, declined, "declined");

    public bool isSuccess => errorCode == 0;

    public override string ToString() => $"{detailedCode} {errorCode} {errorMessage}".TrimEnd();
}

/// <summary>The ways to sign in.</summary>
public enum Provider
{
    Guest = 0,
    Account = 1,
    Facebook = 2,
    Naver = 3,
    Google = 4,
    Auto = 13,
}

public sealed record PlayerInfo(long playerId, string playerName, string did, string playerToken, IReadOnlyCollection<Provider> providers);

/// <summary>What the platform is told before it is used.</summary>
public static class Setup
{
    public enum Zone
    {
        sandbox,
        test,
        real,
    }

    public static string gameLanguage = "en";
    public static Zone zone;
    public static bool useLog;
    public static string serverId = "";

    /// <summary>A line through the platform's own log, which has a switch.</summary>
    public static void Log(string text)
    {
        if (useLog)
            Engine.Log.Info("[PYLON] " + text);
    }

    /// <summary>Answers on the main thread and never inside the call that asked.</summary>
    internal static void Answer(Action answer) => World.Post(answer);
}
