using Net;

namespace Server;

/// <summary>Why a request was refused, where its message has no codes of its own. A refusal changes nothing.</summary>
public static class Reason
{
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
}

/// <summary>Ends a message: all its changes are taken back and the result goes to the client.</summary>
public sealed class Refusal(byte result, Answer? answer = null) : Exception($"refused: {result}")
{
    public byte result { get; } = result;

    /// <summary>For the few answers that say more than the result.</summary>
    public Answer? answer { get; } = answer;
}

/// <summary>This request or notice may come before the player has signed in.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeforeSignInAttribute : System.Attribute;

/// <summary>
/// Handles the messages of one topic: a method has the name of its message, takes its body and answers with the other.
/// Each message gets a new object, and a transaction of its own; what it pushes leaves after the answer.
/// </summary>
public abstract class Handlers
{
    internal Call call = null!;

    protected Db db => call.db;
    protected Connection connection => call.connection;

    /// <summary>The player who asks. What is changed here is saved with the message.</summary>
    protected Account me => call.me;
    protected static long now => Account.now;

    protected static Refusal Refuse(byte result, Answer? answer = null) => new(result, answer);

    /// <summary>Sends an event to the client that asked.</summary>
    protected void Push(Body message) => call.events.Add((connection, message));

    /// <summary>Sends an event to another player, when he is there.</summary>
    protected void Push(int account, Body message)
    {
        if (call.servers.Find(Catalogue.Of(message.GetType()).tag.serverType, account) is { } there)
            call.events.Add((there, message));
    }
}

/// <summary>One message on its way.</summary>
sealed class Call(Servers servers, Connection connection)
{
    Account? loaded,
        mine;
    int account = connection.account;

    public readonly Servers servers = servers;
    public readonly Connection connection = connection;
    public readonly List<(Connection to, Body message)> events = [];
    public Db db => servers.db;

    /// <summary>The account that this message signs in, if it does.</summary>
    public int signsIn { get; private set; }

    public void SignIn(int id) => signsIn = account = id;

    public Account me
    {
        get
        {
            if (mine == null)
            {
                mine = Account.Load(db, account) ?? throw new Refusal(Reason.NotSignedIn);
                loaded = mine with { };
            }
            return mine;
        }
    }

    public void Save()
    {
        if (mine != null && mine != loaded)
            mine.Save(db);
    }
}
