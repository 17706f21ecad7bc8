/*
 * Checks the manager teams stored in the database against a started game server. The constructor
 * loads the tables, starts the servers, then logs in one client and creates its account, kept as
 * `person`, whose new team is the yardstick for strength. The tests read managers and rosters
 * straight from `db`, or send requests through the same `peer` to see how the server treats a
 * manager from outside.
 */
using Bench;
using Server;
using static Net.GProtocol;
using B = BatterRecord.Type;

namespace Tests.ServerSide;

/// <summary>With the game's real tables.</summary>
public sealed class ManagerTests : EngineTest
{
    readonly Servers servers;
    readonly BareClient peer;
    readonly Account person;

    Db db => servers.db;

    public ManagerTests()
    {
        ServerProcess.LoadTables();
        servers = Servers.Start(home);
        peer = new(SERVER_TYPE.GSERVER, servers.ports.game, () => servers.Step(1));
        peer.Greet();
        peer.Ask(ServerTest.Login("1"));
        peer.Ask(new R_ACCOUNT_CREATE { teamTID = 1 });
        person = Account.Load(db, peer.Get<E_LOAD_USERDATA>().accountID)!;
    }

    [Fact]
    public void They_have_full_teams_from_weaker_than_a_new_one_to_the_best_grade()
    {
        var all = Managers.All(db);
        Assert.Equal(Managers.count, all.Count);
        int power = UserData.Power(db, person);
        // At least 15 managers must be weaker than a brand-new team, so a beginner finds beatable
        // opponents.
        Assert.InRange(all.Count(m => m.power < power), 15, 110);
        // Reads `all[^1]` as the strongest team, and `all[0]` below as the weakest, so the list
        // has to be in rising order of power. The strongest must fall into the same grade as a
        // power of 18,000.
        Assert.Equal(ManageTeamPowerTBL.GetData(PowerGradeType.All, 18_000), ManageTeamPowerTBL.GetData(PowerGradeType.All, all[^1].power));
        foreach (var manager in all.Where((_, i) => i % 23 == 0))
        {
            var roster = UserData.Team(db, Account.Load(db, manager.id)!).roster;
            // Counted by `uPlayerID`, so two different cards of one player would leave fewer than
            // 26.
            Assert.Equal(26, roster.GetLineupPlayers().DistinctBy(card => card.uPlayerID).Count());
            Assert.Equal(manager.name, peer.Ask(new R_USER_ROSTER_INFO { nUserKey = manager.id }).accountName);
        }
        Assert.All(
            TeamCreateLineupTBL.all.Values,
            team => Assert.True(all[0].power < Manage.Power.Utility.GetTeamPower(team.roster.GetLineupPlayers()))
        );
        var near = Managers.Near(db, power, 3, Managers.Dice(person.id, "league"));
        Assert.Equal(3, near.Distinct().Count());
        Assert.All(near, m => Assert.InRange(m.power, power - 400, power + 400));
        // The same dice arguments must give the same opponents in the same order, while one more
        // argument, as in the next line, must change the draw.
        Assert.Equal(near, Managers.Near(db, power, 3, Managers.Dice(person.id, "league")));
        Assert.NotEqual(near, Managers.Near(db, power, 3, Managers.Dice(person.id, "league", 1)));
        // Opponents are listed one below the other, and two with the same emblem look like one club.
        for (int draw = 0; draw < 100; draw++)
            Assert.Equal(3, Managers.Near(db, power, 3, Managers.Dice(person.id, "league", draw)).DistinctBy(m => m.team).Count());
        Assert.InRange(all.Count(m => Managers.IsOnline(m.id)), 70, 130);
    }

    /// <summary>After a few games rounding alone would make many of them alike.</summary>
    [Fact]
    public void The_batters_of_a_good_team_have_figures_of_their_own_from_the_first_day_on()
    {
        const int teams = 20;
        int batters = 0,
            different = 0;
        foreach (var manager in Managers.All(db)[^teams..])
        {
            var cards = UserData.Team(db, Account.Load(db, manager.id)!).roster.GetLineupPlayers();
            var lines = ManagerSeason.Records(cards, days: 1).OfType<BatterRecord>().ToList();
            Assert.All(lines, static line => Assert.True(Hits(line) + line[B.StrikeOut] + line[B.Balls] <= line[B.Bat]));
            batters += lines.Count;
            // Likeness is counted within one team, so equal lines in two teams do no harm. With
            // 180 lines in all, at least 120 must differ from their team-mates'.
            different += lines.DistinctBy(static line => (Hits(line), line[B.Homerun], line[B.RBI], line[B.Runs])).Count();
        }
        Assert.InRange(different, batters * 2 / 3, batters);

        static int Hits(BatterRecord line) => line[B.Hit1] + line[B.Hit2] + line[B.Homerun];
    }

    [Fact]
    public void Nobody_signs_in_as_one_or_takes_such_a_name_and_they_get_no_mail()
    {
        var manager = Managers.All(db)[0];
        Assert.Equal(NameRefusal.characters, peer.Ask(new R_USER_NAME_CHECK { accountName = Managers.namePrefix + "Me" }).result);
        string player = db.One($"SELECT player FROM account WHERE id = {manager.id}", r => r.Text())!;
        Assert.NotEqual(0, peer.Ask(ServerTest.Login(player)).result);
        // A refused login must not leave a session behind either.
        Assert.Null(servers.Find(SERVER_TYPE.GSERVER, manager.id));
        servers.Run((Probe p) => p.Mail(manager.id, MailKind.Club, new Net.ItemRow(1, 1)));
        Assert.False(db.Any($"SELECT 1 FROM mail"));
    }

    public override void Dispose()
    {
        peer.Dispose();
        servers.Dispose();
        base.Dispose();
    }
}
