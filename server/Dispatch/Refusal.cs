using Net;

namespace Server;

/// <summary>Why a request was refused, where its message has no codes of its own. A refusal changes nothing.</summary>
public static class Reason
{
    // They are used like the members of an enumeration, and named like them.
#pragma warning disable IDE1006

    /// <summary>The request names something that isn't there, or isn't the player's.</summary>
    public const byte Wrong = 101;
    public const byte NoMoney = 102;
    public const byte NoItem = 103;

    /// <summary>No room for what would come.</summary>
    public const byte Full = 104;

    /// <summary>Not now: already done, or not yet.</summary>
    public const byte NotNow = 105;

    public const byte NotSignedIn = 253;
    public const byte Fault = 254;
    public const byte NoSuchRequest = 255;

#pragma warning restore IDE1006
}

/// <summary>Aborts a message: its transaction is rolled back and the result is sent to the client.</summary>
public sealed class Refusal(byte result, Answer? answer = null) : Exception($"refused: {result}")
{
    public byte result { get; } = result;

    /// <summary>For the few answers that say more than the result.</summary>
    public Answer? answer { get; } = answer;
}
