using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>Signs players in, and creates the accounts of new ones with their first cards.</summary>
sealed class Login : Handlers
{
    const int maxPlayerIDLength = 64;

    /// <summary>Starting points of a new account: enough for two days.</summary>
    const int startTraining = 500,
        startPotential = 150;

    [BeforeSignIn]
    public A_ACCOUNT_LOGIN R_ACCOUNT_LOGIN(R_ACCOUNT_LOGIN m)
    {
        if (m.playerID.Length is 0 or > maxPlayerIDLength || m.playerID == "0")
            throw Refuse(Reason.Wrong);
        if (m.clientVersion != Host.version)
            throw Refuse(otherVersion);
        int id = Find(m.playerID);
        if (id == 0)
        {
            connection.newPlayer = (Pylon.Auth.Digest(m.playerID), m.language);
            throw Refuse(newAccount);
        }
        call.SignIn(id);
        me.language = m.language;
        if (now - me.seen > UserData.comebackAfterSeconds)
            me.returned = now;
        me.seen = now;
        SendUserData();
        return new()
        {
            accountID = id,
            loginToken = Tickets.Issue(db, id, connection.token),
            address = connection.address,
            port = (ushort)call.servers.ports.game,
        };
    }

    /// <summary>The account of a player id, or 0.</summary>
    int Find(string playerID)
    {
        // Older releases stored the id itself, not its digest.
        if (playerID.Length <= maxPlayerIDLength)
            db.Run($"UPDATE account SET player = {Pylon.Auth.Digest(playerID)} WHERE player = {playerID} AND NOT computer");
        return db.One($"SELECT id FROM account WHERE player = {Pylon.Auth.Digest(playerID)}", r => r.Int());
    }

    /// <summary>
    /// For the logins of the match and club servers: the player's account. Refuses unless he is signed in on the game server
    /// from the same address.
    /// </summary>
    internal int Identify(string playerID)
    {
        int id = Find(playerID);
        bool isSignedIn = call.servers.Find(SERVER_TYPE.GSERVER, id) is { } game && game.peer.Equals(connection.peer);
        return isSignedIn ? id : throw Refuse(Reason.Wrong);
    }

    [BeforeSignIn]
    public A_ACCOUNT_CREATE R_ACCOUNT_CREATE(R_ACCOUNT_CREATE m)
    {
        if (connection.newPlayer is not ({ } player, var language))
            throw Refuse(Reason.NotSignedIn);
        if (TeamInfoTBL.Find(m.teamTID) is not { isBase: true } || !TeamCreateLineupTBL.all.TryGetValue(m.teamTID, out var lineup))
            throw Refuse(Reason.Wrong);
        if (m.nationTID != 0 && UserInfoNationListTBL.Find(n => n.nationID == m.nationTID) == null)
            throw Refuse(Reason.Wrong);
        // Another connection of this player may have created the account meanwhile.
        if (db.Any($"SELECT 1 FROM account WHERE player = {player}"))
            throw Refuse(Reason.NotNow);

        if (!connection.isFromHere && !call.servers.teams.Take(connection.peer))
            throw Refuse(Reason.NotNow);

        string name = FreeName();
        int gold = CommonConfigTBL.GetValue(CommonConfigType.Default_Gold);
        int cash = CommonConfigTBL.GetValue(CommonConfigType.Default_Cash);
        int id = (int)
            db.Insert(
                $"""
                INSERT INTO account (player, name, key, nation, team, gold, cash, training, potential, inventory, created, seen)
                VALUES ({player}, {name}, {Account.KeyOf(name)}, {m.nationTID}, {m.teamTID},
                    {gold}, {cash}, {startTraining}, {startPotential},
                    {ManageInventoryTBL.all[0].currCount}, {now}, {now})
                """
            );
        Lineups.Found(db, id, lineup);
        call.SignIn(id);
        me.language = language;
        SendUserData();
        return new();
    }

    void SendUserData()
    {
        Managers.CreateIfMissing(db);
        Cards.CountProgress(db, me.id);
        Progress.Reach(me, Mission.MissionKind.UserLevel, me.level);
        call.CatchUp(me);
        var events = UserData.Load(db, me);
        foreach (var feature in call.Overriding(nameof(OnLogin)))
            feature.OnLogin(events);
        events.ForEach(Push);
    }

    string FreeName()
    {
        for (int n = db.One($"SELECT count(*) + 1 FROM account WHERE NOT computer", r => r.Int()); ; n++)
            if (!Profile.IsTaken(db, $"Manager{n}"))
                return $"Manager{n}";
    }

    protected internal override void OnDisconnected()
    {
        if (connection.server == SERVER_TYPE.GSERVER)
            me.seen = now;
    }

    /// <summary>The client asks on every new day, and when it has lost a connection: it may have missed news.</summary>
    public A_USER_LOGIN R_USER_LOGIN(R_USER_LOGIN m)
    {
        me.seen = now;
        Feature<Matches>().OnRelayLost(me);
        Push(new E_NOTIFY_UPDATE { rows = Notices.Load(db, me.id, leastCount: 0) });
        call.CatchUp(me);
        var (type, seconds) = UserData.Period(me);
        return new()
        {
            userType = type,
            periodSec = seconds,
            dailySec = Calendar.secondsToNextDay,
        };
    }
}
