/*
 * Sets up what the club tests share: servers started on a stocked home directory, people with
 * connections to them, and short forms for the usual requests. A person starts on the game server
 * through NewPerson, gets into a club through Found or Join, and gets a club connection from
 * SignInAtClub. Server and clients advance together, as each client steps the servers while it
 * waits.
 */
using System.Net;
using Bench;
using Club;
using Engine;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.ServerSide;

/// <summary>Servers with the real tables, and people who talk to them without a game.</summary>
public abstract class ClubServerTest : EngineTest
{
    /// <summary>A person with gems to spend, signed in on the game server.</summary>
    protected sealed record Person(string player, int id, BareClient game)
    {
        /// <summary>
        /// Null until SignInAtClub sets it, and replaced by each further sign-in, even a refused
        /// one.
        /// </summary>
        public BareClient club { get; set; } = null!;
    }

    readonly List<BareClient> clients = [];
    protected readonly Servers servers;
    int people;

    protected ClubServerTest()
    {
        // The tables have to be there before the servers start.
        ServerProcess.LoadTables();
        servers = Driver.StockedHome.Start(home);
    }

    protected BareClient Connect(SERVER_TYPE server, IPAddress? from = null)
    {
        var client = new BareClient(
            server,
            server == SERVER_TYPE.GSERVER ? servers.ports.game : servers.ports.club,
            () => servers.Step(1),
            from
        );
        // Listed before the greeting is checked, so that it is closed even if that fails.
        clients.Add(client);
        Assert.True(client.Greet());
        return client;
    }

    protected Person NewPerson()
    {
        string player = $"player{++people}";
        var game = Connect(SERVER_TYPE.GSERVER);
        game.Ask(ServerTest.Login(player));
        game.Ask(new R_ACCOUNT_CREATE { teamTID = 1 });
        // The server sends the user data by itself once the account exists; the id is read from
        // there.
        int id = game.Get<E_LOAD_USERDATA>().accountID;
        servers.db.Run($"UPDATE account SET cash = 1000 WHERE id = {id}");
        return new(player, id, game);
    }

    protected byte SignInAtClub(Person who, IPAddress? from = null)
    {
        who.club = Connect(SERVER_TYPE.CSERVER, from);
        return who.club.Ask(new CX.R_ACCOUNT_LOGIN { playerID = who.player, deviceTime = new(2026, 4, 1) }).result;
    }

    protected static R_CLUB_CREATE Creation(string name, JoinType joinType = JoinType.Free, string intro = "") =>
        new()
        {
            clubName = name,
            btJoinType = (byte)joinType,
            clubInfo = intro,
            nFavoriteTeamID = 1,
            nEmblemID = 1,
        };

    protected (Person master, int club) Found(string name, JoinType joinType = JoinType.Free)
    {
        var master = NewPerson();
        Assert.Equal(0, master.game.Ask(Creation(name, joinType)).result);
        int club = master.game.Get<E_CLUB_INFO>().clubUID;
        // Grades are set over the club connection, so the master needs one before anybody can be
        // promoted.
        Assert.Equal(0, SignInAtClub(master));
        return (master, club);
    }

    protected static byte Apply(Person who, int club) => who.game.Ask(new R_CLUB_REQUEST { nClubUID = club }).result;

    /// <summary>A new member of an open club.</summary>
    protected Person Join(int club, Person master, MemberGrade grade = MemberGrade.Bench)
    {
        var who = NewPerson();
        // Membership must follow at once, or the sign-in after it is refused; hence open clubs
        // only. With Exit as the grade the person is expelled while still connected.
        Assert.Equal(0, Apply(who, club));
        Assert.Equal(0, SignInAtClub(who));
        Assert.Equal(0, SetGrade(master, who, grade));
        return who;
    }

    protected static byte SetGrade(Person by, Person of, MemberGrade grade) =>
        by.club.Ask(new CX.R_CLUB_GRADE_UPDATE { nUserKey = of.id, btGrade = grade }).result;

    protected static A_CLUB_LOAD Load(Person who) => who.game.Ask(new R_CLUB_LOAD());

    protected static void Refused(ClubResult expected, byte result) => Assert.Equal(expected, (ClubResult)result);

    protected void Pass(TimeSpan span)
    {
        Clock.Skip(span);
        // Moving the clock alone does nothing; the servers act on the new time only when they
        // step.
        servers.Step();
    }

    public override void Dispose()
    {
        // Clients go first, as they step the servers while they are in use.
        clients.ForEach(static client => client.Dispose());
        servers.Dispose();
        base.Dispose();
    }
}
