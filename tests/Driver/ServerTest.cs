/*
 * Writes a few rows for each table the tests need, loads them and starts the servers on the home
 * folder, all in the constructor, so a derived test begins with running servers. NewClient
 * connects a bare client whose callback steps the servers, NewPlayer also signs in and founds a
 * team, and As runs server code directly for an account. UseRealTables and Restart put new servers
 * into the same field.
 */
using Bench;
using Server;
using static Net.GProtocol;

namespace Tests.Driver;

/// <summary>Servers in a home of their own, with a small world: team 1 and 2, the items 1 gold, 2 cash, 3 a ticket and 4 experience.</summary>
public abstract class ServerTest : TableTest
{
    /// <summary>
    /// These are the item ids in the rows below, so prices and rewards there can be given by name.
    /// </summary>
    protected const int gold = 1,
        cash = 2,
        ticket = 3,
        experience = 4;

    protected Servers servers;

    protected ServerTest()
    {
        // Besides its id, team 31 differs from the others only in the ninth column, which is 0.
        Write("TeamInfo", "1,1,2,3,4,5,6,7,1,1,1,1,8,9,0,0", "2,1,2,3,4,5,6,7,1,1,1,1,8,9,0,0", "31,1,2,3,4,5,6,7,0,1,1,1,8,9,0,0");
        Write("Item", Item(gold, 100), Item(cash, 101), Item(ticket, 5), Item(experience, 106));
        Write("ManageInventory", $"50,10,{cash},100", $"60,0,{cash},0");
        Write("UserLevel", $"1,100,0,0,{gold},5000,{ticket},2,0,0,0,0", $"2,200,0,0,{cash},10,0,0,0,0,0,0", "3,0,0,0,0,0,0,0,0,0,0,0");
        Write("UserInfoChange", $"TeamName,{cash},100", $"Team,{cash},200", $"Nation,{gold},300");
        Write("CommonConfig", "0,7,7,30,0,0,0,10000,500,0,0,0,0,0,0,0,0,0,0,0,0");
        Write("PvPSimulDefine", $"{ticket},1,5,5,120,60,{gold},100,28,12,4");
        Write("UserInfoNameSlang", "1,rude");
        Write("UserInfoNationList", "1,1,1,kr,KR", "2,1,1,us,US");
        // Cards 101 to 126, all of team 1. The lineup below refers to the same ids, so both ranges
        // must change together: its entry 13, for example, is the row "1,113,1,2,1,2,0".
        Write("Player", [.. Enumerable.Range(1, 26).Select(i => PlayerLine(100 + i, person: i, position: i <= 12 ? 10 : 2, team: 1))]);
        // 12 pitchers; 9 batters, of whom the designated hitter sits on the bench without one; 5 more on the bench.
        Write(
            "TeamCreateLineup",
            [
                .. Enumerable
                    .Range(1, 26)
                    .Select(i =>
                        i switch
                        {
                            <= 12 => $"1,{100 + i},{i},{(i <= 5 ? 10 : i <= 11 ? 11 : 12)},{i},{(i <= 5 ? 10 : i <= 11 ? 11 : 12)},0",
                            <= 20 => $"1,{100 + i},{i - 12},{i - 11},{i - 12},{i - 11},0",
                            21 => $"1,{100 + i},9,0,9,0,0",
                            _ => $"1,{100 + i},{i - 12},13,{i - 12},13,0",
                        }
                    ),
            ]
        );
        Load(
            ItemTBL.Inst,
            TeamInfoTBL.Inst,
            ManageInventoryTBL.Inst,
            UserLevelTBL.Inst,
            UserInfoChangeTBL.Inst,
            UserInfoNameSlangTBL.Inst,
            UserInfoNationListTBL.Inst,
            CommonConfigTBL.Inst,
            PvPSimulDefineTBL.Inst,
            PlayerTBL.Inst,
            TeamCreateLineupTBL.Inst
        );
        // Comes last, when the tables are loaded.
        servers = Servers.Start(home);

        static string Item(int id, int effect) => $"{id},1,1,0,0,{effect},0,icon,icon,0,0,0,0";
    }

    internal static R_ACCOUNT_LOGIN Login(string player) =>
        new()
        {
            playerID = player,
            clientVersion = Engine.Host.version,
            deviceTime = new(2026, 4, 1),
        };

    protected BareClient NewClient(SERVER_TYPE server = SERVER_TYPE.GSERVER)
    {
        int port = server switch
        {
            SERVER_TYPE.GSERVER => servers.ports.game,
            SERVER_TYPE.ASERVER => servers.ports.match,
            _ => servers.ports.club,
        };
        // The callback reads the field each time it runs, so after a Restart it steps the new
        // servers, while the port is still the one read here.
        var client = new BareClient(server, port, () => servers.Step(1));
        Assert.True(client.Greet());
        return client;
    }

    /// <summary>A client who has just founded his team.</summary>
    protected BareClient NewPlayer(string player, int team = 1)
    {
        // The name must be new to this home, as the login has to answer newAccount. Nation 1 is a
        // row of the small world.
        var peer = NewClient();
        Assert.Equal(newAccount, peer.Ask(Login(player)).result);
        Assert.Equal(0, peer.Ask(new R_ACCOUNT_CREATE { teamTID = team, nationTID = 1 }).result);
        return peer;
    }

    /// <summary>Runs server code as a message of this account would.</summary>
    protected void As(int account, Action<Probe> work) => servers.Run(work, account);

    /// <summary>Replaces the small world, before anybody has signed in.</summary>
    protected void UseRealTables()
    {
        DropFiles();
        ServerProcess.LoadTables();
        // The old servers are closed before others start on the same home.
        servers.Dispose();
        servers = StockedHome.Start(home);
    }

    protected void Restart()
    {
        // The home is kept and the tables stay loaded, so a test can check what the servers still
        // know after a restart.
        servers.Dispose();
        servers = Servers.Start(home);
    }

    public override void Dispose()
    {
        // The servers work in the home that comes from the base class, so they end before it does.
        servers.Dispose();
        base.Dispose();
    }
}
