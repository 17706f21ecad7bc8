using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>Signs players in and founds their teams.</summary>
sealed class Login : Handlers
{
    const int longestPlayerID = 64;

    /// <summary>What a new account begins with, beside its gold and gems: enough for two days.</summary>
    const int startTraining = 500,
        startPotential = 150;

    [BeforeSignIn]
    public A_ACCOUNT_LOGIN R_ACCOUNT_LOGIN(R_ACCOUNT_LOGIN m)
    {
        if (m.playerID.Length is 0 or > longestPlayerID || m.playerID == "0")
            throw Refuse(Reason.Wrong);
        int id = db.One($"SELECT id FROM account WHERE player = {m.playerID}", r => r.Int());
        if (id == 0)
        {
            connection.newPlayer = m.playerID;
            throw Refuse(newAccount);
        }
        call.SignIn(id);
        me.language = m.language;
        if (now - me.seen > UserData.longAbsence)
            me.returned = now;
        me.seen = now;
        foreach (var e in UserData.Load(db, me))
            Push(e);
        return new()
        {
            accountID = id,
            loginToken = Tickets.Issue(db, id, connection.token),
            address = connection.address,
            port = (ushort)call.servers.ports.game,
        };
    }

    [BeforeSignIn]
    public A_ACCOUNT_CREATE R_ACCOUNT_CREATE(R_ACCOUNT_CREATE m)
    {
        if (connection.newPlayer is not { } player)
            throw Refuse(Reason.NotSignedIn);
        if (TeamInfoTBL.Find(m.teamTID) is not { isBase: true } || !TeamCreateLineupTBL.all.TryGetValue(m.teamTID, out var lineup))
            throw Refuse(Reason.Wrong);
        if (m.nationTID != 0 && UserInfoNationListTBL.Find(n => n.nationID == m.nationTID) == null)
            throw Refuse(Reason.Wrong);
        // Another connection may have been quicker.
        if (db.Any($"SELECT 1 FROM account WHERE player = {player}"))
            throw Refuse(Reason.NotNow);

        string name = FreeName();
        int id = (int)
            db.Insert(
                $"""
                INSERT INTO account (player, name, key, nation, team, gold, cash, training, potential, inventory, created, seen)
                VALUES ({player}, {name}, {Account.KeyOf(name)}, {m.nationTID}, {m.teamTID},
                    {CommonConfigTBL.GetValue(CommonConfigType.Default_Gold)}, {CommonConfigTBL.GetValue(
                    CommonConfigType.Default_Cash
                )}, {startTraining}, {startPotential},
                    {ManageInventoryTBL.all[0].currCount}, {now}, {now})
                """
            );
        foreach (var entry in lineup.players)
            AddPlayer(id, entry);
        call.SignIn(id);
        foreach (var e in UserData.Load(db, me))
            Push(e);
        return new();
    }

    void AddPlayer(int account, TeamCreateLineupData.Player entry)
    {
        long card = db.Insert(
            $"INSERT INTO card (account, card, enchant, maxEnchant) VALUES ({account}, {entry.cardTID}, {entry.enchant}, {entry.enchant})"
        );
        if (PlayerDefinePositionIdTBL.IsPitcher(entry.posDHo))
        {
            Place(0, entry.idxDHo, entry.posDHo, card);
            return;
        }
        Place(1, entry.idxDHo, entry.posDHo, card);
        if (entry.posDHx != PlayerPosition.DH)
        {
            Place(2, entry.idxDHx, entry.posDHx, card);
            return;
        }
        // Without a designated hitter the pitcher has his place, and he sits on the last one of the bench.
        Place(2, entry.idxDHx, PlayerPosition.DH, null);
        Place(2, 14, PlayerPosition.Max, card);

        void Place(int list, int slot, PlayerPosition position, long? card) =>
            db.Run($"INSERT INTO lineup VALUES ({account}, {list}, {slot}, {position}, {card})");
    }

    string FreeName()
    {
        for (int n = db.One($"SELECT ifnull(max(id), 0) + 1 FROM account", r => r.Int()); ; n++)
            if (!Profile.IsTaken(db, $"Manager{n}"))
                return $"Manager{n}";
    }

    /// <summary>The client asks on every new day.</summary>
    public A_USER_LOGIN R_USER_LOGIN(R_USER_LOGIN m)
    {
        me.seen = now;
        var (type, seconds) = UserData.Period(me);
        return new()
        {
            userType = type,
            periodSec = seconds,
            dailySec = UserData.DailySeconds(),
        };
    }
}
