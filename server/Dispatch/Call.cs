using Net;

namespace Server;

/// <summary>One unit of work: a message, a timer or a lost connection. It commits as a whole, and sends its messages only after that.</summary>
sealed class Call(Servers servers, Connection? connection, int account)
{
    readonly Dictionary<int, (Account current, Account loaded)> accounts = [];
    bool inTransaction;
    int changesAtBegin;

    public readonly Servers servers = servers;
    public readonly Connection? connection = connection;
    public readonly List<(Connection to, Body message)> events = [];
    public readonly List<Action> afterCommit = [];

    public Db db
    {
        get
        {
            if (!inTransaction)
            {
                servers.db.Begin();
                (inTransaction, changesAtBegin) = (true, servers.db.totalChanges);
            }
            return servers.db;
        }
    }

    /// <summary>The account that this message signs in, if it does.</summary>
    public int signsIn { get; private set; }

    public Account me => Find(account) ?? throw new Refusal(Reason.NotSignedIn);

    public void SignIn(int id)
    {
        signsIn = account = id;
        afterCommit.Add(() => servers.SignIn(connection!, id));
    }

    public Account? Find(int id)
    {
        if (accounts.TryGetValue(id, out var known))
            return known.current;
        var found = Account.Load(db, id);
        if (found != null)
            accounts[id] = (found, found with { });
        return found;
    }

    public void Push(int to, Body message)
    {
        var server = Catalogue.Of(message.GetType()).tag.serverType;
        bool isSigningIn = to == signsIn && connection?.server == server;
        if ((isSigningIn ? connection : servers.Find(server, to)) is { } there)
            events.Add((there, message));
    }

    public Handlers Create(Type feature)
    {
        var handlers = (Handlers)Activator.CreateInstance(feature, true)!;
        handlers.call = this;
        return handlers;
    }

    /// <summary>The features that override a method of <see cref="Handlers"/>.</summary>
    public IEnumerable<Handlers> Overriding(string hook) => Features.Overriding(hook).Select(Create);

    /// <summary>Lets every feature settle what has come due for an account, and count its badges.</summary>
    public void CatchUp(Account who)
    {
        foreach (var feature in Overriding(nameof(Handlers.CatchUp)))
            feature.CatchUp(who);
        CountBadges(who);
    }

    void CountBadges(Account who)
    {
        foreach (var feature in Overriding(nameof(Handlers.CountBadges)))
            feature.CountBadges(who);
    }

    /// <summary>Does the work, commits, changes what is in memory, and sends. After an exception none of it has happened.</summary>
    public void Run(Action work)
    {
        List<(Connection to, PacketWriter body)> packed;
        try
        {
            work();
            if (inTransaction)
                Save();
            LimitNews();
            // Packed before the commit, so that a message that is too long rolls everything back.
            packed = events.ConvertAll(static e => (e.to, Connection.Pack(e.message)));
            if (inTransaction)
                db.Commit();
        }
        catch
        {
            if (inTransaction)
                db.Rollback();
            throw;
        }
        // By index: a change may start a timer, which adds to the list.
        for (int i = 0; i < afterCommit.Count; i++)
            RunCommitted(afterCommit[i]);
        foreach (var (to, body) in packed)
            to.Send(body);
    }

    /// <summary>A client takes one message in each fixed step, so news without end would leave it no time for anything else.</summary>
    void LimitNews()
    {
        // What belongs to a live match is the referee's business, and who has left or just comes is not refused. A notice to the match
        // server isn't either: its match has gone on already, and no client would send it again.
        if (
            connection is { account: > 0 } from
            && from.account == account
            && events.Exists(e => e.to.server != SERVER_TYPE.ASERVER && !e.to.peer.Equals(from.peer))
            && (from.server != SERVER_TYPE.ASERVER || events[0].message is Answer)
            && !servers.news.Take(from.peer)
        )
            throw new Refusal(Reason.NotNow);
    }

    void Save()
    {
        if (db.totalChanges != changesAtBegin)
            foreach (var (who, _) in accounts.Values.Where(static a => !a.current.computer).ToArray())
                CountBadges(who);
        foreach (var (current, loaded) in accounts.Values)
            if (current != loaded)
                current.Save(db);
        Calendar.Save(db);
    }

    /// <summary>An error after the commit must not be reported to the client as a failure.</summary>
    static void RunCommitted(Action change)
    {
        try
        {
            change();
        }
        catch (Exception e)
        {
            Log.Error($"after a commit : {e}");
        }
    }
}
