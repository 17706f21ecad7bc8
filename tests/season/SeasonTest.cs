using Net;
using Season;

namespace Tests.Seasons;

/// <summary>A manager at the hub of a new season, on real servers.</summary>
public abstract class SeasonTest : WorldTest
{
    protected const int tickets = 100;
    const string name = "Skipper";
    const int patience = 900;

    protected Driver.Player player { get; private set; }

    private protected static SeasonManagerHands hands => new(user);
    protected static SeasonManager season => SeasonManager.Inst;

    protected SeasonTest()
    {
        player = world.Enter(name, 1);
        int account = player.Get(static () => UserInfo.Inst.accountID);
        world.Server(() => SeasonManagerHands.GiveTickets(servers, account, tickets));
        Restart();
        player.Do(static () => hands.Create());
    }

    /// <summary>Quits the game, starts it again and goes back into the season.</summary>
    protected void Restart()
    {
        world.Leave(player);
        player = world.Enter(name);
        player.Do(static () =>
        {
            Login.SignIn();
            user.Press("LoginComplete");
            hands.Enter();
            user.timeoutSeconds = patience;
        });
    }

    /// <summary>The connection breaks. The player signs in again and goes back into the season.</summary>
    protected void BreakOff()
    {
        int id = player.Get(static () => UserInfo.Inst.accountID);
        world.Server(() => servers.Find(SERVER_TYPE.GSERVER, id)!.Close());
        player.Do(static () =>
        {
            user.Press("MessagePopupUI/Ok");
            hands.Enter();
        });
    }

    protected void AssertSameAfterRestart()
    {
        string before = player.Get(static () => SeasonManagerHands.State());
        Restart();
        Assert.Equal(before, player.Get(static () => SeasonManagerHands.State()));
    }

    protected long storedGames => world.Server(static () => db.One($"SELECT count(*) FROM season_game", static r => r.Long()));
    protected long storedGold => world.Server(static () => db.One($"SELECT gold FROM account WHERE NOT computer", static r => r.Long()));
    protected long shownGold => player.Get(static () => UserInfo.Inst.gold);

    /// <summary>What the network logs when it gives up on an answer, and nothing else.</summary>
    protected void AssertOnlyNetworkErrors() =>
        Assert.All(player.TakeErrors(), static error => Assert.Matches("disorder|Disorder|force unlock", error));
}
