using Net;
using static Net.GProtocol;
using Language = Option.Language.Type;

namespace Server;

/// <summary>This request or notice may come before the player has signed in.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeforeSignInAttribute : System.Attribute;

/// <summary>
/// The server side of one feature. Each public method handles the message of its name: it takes the body and returns the answer.
/// Every message, timer and lost connection gets a new object and its own transaction; pushed events are sent after the commit.
/// </summary>
public abstract partial class Handlers
{
    internal Call call = null!;

    /// <summary>The transaction begins at the first use, so a message that is only relayed has none.</summary>
    protected Db db => call.db;
    protected Connection connection => call.connection ?? throw new InvalidOperationException("a timer has no connection");

    /// <summary>The player who asks. Changes to it are saved with the message.</summary>
    protected Account me => call.me;
    protected static long now => Calendar.now;
    protected Progress Progress => new(call);

    /// <summary>Any account: one object for each account and message, saved like <see cref="me"/>. Refuses an unknown id.</summary>
    protected Account Who(int id) => call.Find(id) ?? throw Refuse(Reason.Wrong);

    protected static Refusal Refuse(byte result, Answer? answer = null) => new(result, answer);

    /// <summary>Sends an event to the client that asked.</summary>
    protected void Push(Body message) => Push(connection, message);

    protected void Push(Connection to, Body message) => call.events.Add((to, message));

    /// <summary>Sends an event to a player if he is signed in on the server that the message belongs to.</summary>
    protected void Push(int account, Body message) => call.Push(account, message);

    /// <summary>Shows a player a text in his language, whatever scene he is in.</summary>
    protected void ShowNotice(int account, int textID)
    {
        Push(
            account,
            new GProtocol.E_BROADCAST_NOTICE
            {
                korean = In(Language.KOR),
                english = In(Language.ENG),
                japanese = In(Language.JPN),
                chinese = In(Language.CHI),
                spanish = In(Language.SPA),
            }
        );

        string In(Language language) => StringTBL.GetString(textID, (int)language);
    }

    /// <summary>Whether a person is signed in on the game server.</summary>
    protected bool IsSignedIn(int account) => call.servers.Find(SERVER_TYPE.GSERVER, account) != null;

    protected bool IsOnline(Account who) => who.computer ? Managers.IsOnline(who.id) : IsSignedIn(who.id);

    /// <summary>How long ago a person or computer manager was last online; 0 only while he is.</summary>
    protected int SecondsAway(Account who) =>
        IsOnline(who) ? 0
        : who.computer ? Managers.SecondsAway(who.id)
        : (int)Math.Clamp(now - who.seen, 1, int.MaxValue);

    /// <summary>Another feature, in the same transaction.</summary>
    protected T Feature<T>()
        where T : Handlers => (T)call.Create(typeof(T));

    /// <summary>The servers' one object of a class: state that is not stored. Change it only in <see cref="AfterCommit"/>.</summary>
    protected T Memory<T>()
        where T : class, new() => call.servers.Memory<T>();

    /// <summary>Runs once the transaction is committed, and never after a refusal or an error. It must not use the database.</summary>
    protected void AfterCommit(Action change) => call.afterCommit.Add(change);

    /// <summary>Starts a timer if this transaction commits. It runs in a transaction of its own, and is lost when the servers stop.</summary>
    protected void Later<T>(double seconds, Action<T> work)
        where T : Handlers
    {
        var servers = call.servers;
        AfterCommit(() => servers.Schedule(seconds, work));
    }

    /// <summary>Sets a badge's count and tells its player, if it has changed.</summary>
    /// <param name="ends">When the badge goes away by itself; never, unless given.</param>
    protected void Badge(int account, GameNotiType kind, int count, long ends = Notices.never)
    {
        var old = Notices.Get(db, account, kind);
        if (old == (count, ends) || old.count == 0 && count == 0)
            return;
        var update = Notices.Set(db, account, kind, count, ends);
        // A login sends all badges anyway.
        if (call.signsIn != account)
            Push(account, update);
    }

    /// <summary>Raises a badge's count.</summary>
    protected void AddBadge(int account, GameNotiType kind, int count) =>
        Badge(account, kind, Notices.Get(db, account, kind).count + count);

    /// <summary>Settles all that has come due, however long ago. Called at login, in the lobby and before this class's own requests.</summary>
    protected internal virtual void CatchUp(Account who) { }

    /// <summary>Sets the badges that follow from stored state. Called at login, in the lobby and before a commit that changed any row.</summary>
    protected internal virtual void CountBadges(Account who) { }

    /// <summary>Fills in, or adds to, the events that follow a login.</summary>
    protected internal virtual void OnLogin(List<Event> events) { }

    /// <summary>Fills in this feature's part of the lobby's summary.</summary>
    protected internal virtual void Summarize(A_MAINMENU_LOAD summary) { }

    /// <summary>
    /// <see cref="me"/> is no longer signed in on <see cref="connection"/>: it closed, or he signed in on another one, which is then
    /// already in use. Called for each of the three servers.
    /// </summary>
    protected internal virtual void OnDisconnected() { }
}
