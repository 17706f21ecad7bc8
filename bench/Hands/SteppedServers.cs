using Engine;
using Net;
using Server;
using Server.Content;

namespace Bench.Hands;

/// <summary>The servers of a home, stepped with the client's frames. They live in a <see cref="SeparateGame"/>.</summary>
static class SteppedServers
{
    const int spareCards = 40;

    static Servers servers = null!;
    static ContentServer content = null!;
    static string home = "";

    /// <summary>Starts them, and returns their step.</summary>
    public static Action<float> Start(string folder, Action<string> onError)
    {
        Engine.Log.enabled = false;
        ServerProcess.LoadTables();
        Engine.Log.written += (level, text) =>
        {
            if (level == LogLevel.Error)
                onError(text);
        };
        (home, content) = (folder, new(Assets.root));
        new ServerPorts(0, 0, 0, content.port).Write(home);
        servers = Servers.Start(home);
        return static seconds =>
        {
            World.Step(seconds);
            servers.Step();
        };
    }

    /// <summary>Closes a connection: at once, or when the next request has been handled and its answer is not yet sent.</summary>
    public static void Cut(int account, int server, bool losesAnswer)
    {
        if (servers.Find((SERVER_TYPE)server, account) is not { } connection)
            return;
        if (losesAnswer)
            servers.Schedule(0, (Benefactor _) => connection.Close());
        else
            connection.Close();
    }

    public static void Restart()
    {
        servers.Dispose();
        servers = Servers.Start(home);
    }

    /// <summary>Makes an account rich in everything, or takes its money away.</summary>
    public static void SetFortune(int account, bool isRich)
    {
        if (Account.Load(servers.db, account) != null)
            servers.Run((Benefactor benefactor) => benefactor.SetFortune(isRich), account);
    }

    /// <summary>
    /// What comes to him by itself, and then shows only in the client that starts last: buyers of his cards, a club that admits him,
    /// applicants to his own, and personal offers, which are made when he comes to the lobby.
    /// </summary>
    public static (int sales, int club, long nextApplicant, int offers) NewsOf(int account)
    {
        var club = StoredClub.Of(servers.db, account);
        return (
            Listing.Of(servers.db, account).Count(static listing => listing.sold <= Calendar.now),
            club?.id ?? 0,
            club?.nextApplicant ?? 0,
            servers.db.One($"SELECT count(*) FROM shop_offer WHERE account = {account}", static r => r.Int())
        );
    }

    public static void End()
    {
        servers.Dispose();
        content.Dispose();
    }

    sealed class Benefactor : Handlers
    {
        public void SetFortune(bool isRich)
        {
            long money = isRich ? 200_000 : 0;
            (me.gold, me.cash, me.training, me.potential, me.mileage) = (money * 20, money, money, money, money);
            if (!isRich)
                return;
            PlayerData[] players = [.. PlayerTBL.all.Values];
            var own = Cards.All(db, me.id);
            List<NewCard> cards = [];
            // Some are doubles of the team's own, which growth asks for.
            for (int i = 0; i < Math.Min(spareCards, Cards.Room(db, me)); i++)
                cards.Add(new(i % 4 == 0 ? Any(own).cardTID : Any(players).cardTID, i % 3 == 0 ? 10 : 0));
            Give(me, MailKind.Office, ItemTBL.all.Keys.Where(Wallet.IsStoredAsItem).Select(static item => new ItemRow(item, 100)), cards);
            Mail(me.id, MailKind.Office, [new(Any([.. ItemTBL.all.Keys]), 2)], [new(Any(players).cardTID)], Calendar.now + 86400);
        }

        static T Any<T>(IReadOnlyList<T> all) => all[Chance.Show.Int(0, all.Count)];
    }
}
