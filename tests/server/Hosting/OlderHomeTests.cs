/*
 * Opens databases written by earlier releases and checks that the game goes on in them. The
 * scripts are resources of the test assembly; Write turns one into server.db, and Servers.Start or
 * Db.Open then brings it up to date. Other tests age a current home by hand, or check the copy
 * made before an update and the refusal of a newer home. Write has to come before the first
 * opening, because its script makes the tables itself.
 */
using Bench.Relay;
using Match;
using Microsoft.Data.Sqlite;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.ServerSide;

/// <summary>A home of each release, written by the bench's "home" command. Every later release has to open it.</summary>
public sealed class OlderHomeTests : EngineTest
{
    /// <summary>
    /// Sorted, because the order of resources isn't promised and several tests take files[0].
    /// </summary>
    static readonly string[] files =
    [
        .. typeof(OlderHomeTests).Assembly.GetManifestResourceNames().Where(static name => name.EndsWith(".sql")).Order(),
    ];

    /// <summary>
    /// One case for each script, so a newly added home is tested without a change here.
    /// </summary>
    public static TheoryData<string> homes => [.. files];

    /// <summary>
    /// The text in more runs after the script in the same command, so it can add rows to the tables
    /// just made. Without pooling the file is closed on return and free for the servers.
    /// </summary>
    void Write(string name, string more = "")
    {
        using var script = new StreamReader(typeof(OlderHomeTests).Assembly.GetManifestResourceStream(name)!);
        Directory.CreateDirectory(home);
        using var connection = new SqliteConnection($"Data Source={Path.Combine(home, "server.db")};Pooling=false");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = script.ReadToEnd() + more;
        command.ExecuteNonQuery();
    }

    [Theory]
    [MemberData(nameof(homes))]
    public void Its_manager_finds_his_team_and_goes_on_with_his_game(string name)
    {
        Write(name);
        ServerProcess.LoadTables();
        using var servers = Servers.Start(home);
        // The last argument lets the servers take a step while the seat waits for an answer; they
        // run in this very process and do nothing by themselves.
        using var manager = new BareSeat("kept", servers.ports.game, servers.ports.match, () => servers.Step(1));
        Assert.Equal(26, UserData.Team(servers.db, Account.Load(servers.db, manager.account)!).roster.GetLineupPlayers().Count);

        // The homes were saved in the middle of a season game, which has to be loaded, played to
        // its end and accepted with its score.
        Assert.True(manager.game.Ask(new R_SEASON_LOAD()).isMatchPlaying);
        Assert.Equal(0, manager.game.Ask(new R_SEASON_MATCHLOAD()).result);
        var game = MadeUpGame.Of(manager.game.Get<GX.E_MATCH_DATA>().match);
        game.Tell(
            manager.game,
            game.Play().GetEnumerator(),
            (ushort)PROTOCOL_TYPE.N_MATCH_TURN_END,
            (ushort)PROTOCOL_TYPE.R_MATCH_INNING_CHANGE
        );
        // The first team is the visitor and the second the host.
        var end = new R_SEASON_MATCHEND { awayScore = game.teams[0].score, homeScore = game.teams[1].score };
        Assert.Equal(0, manager.game.Ask(end).result);

        Assert.Equal(3, manager.game.Ask(new R_PVPSIMUL_LOAD()).opponents.Count);
        Assert.Equal(0, manager.game.Ask(new R_PVPACTION_LOAD()).result);
        Assert.Equal(0, manager.game.Ask(new R_MAINMENU_LOAD()).result);
        // The power stored for each manager has to equal the one that is reckoned from his team
        // now, or lists would show an old strength.
        foreach (int computer in servers.db.All($"SELECT account FROM manager", static r => r.Int()))
            Assert.Equal(
                UserData.Power(servers.db, Account.Load(servers.db, computer)!),
                servers.db.One($"SELECT power FROM manager WHERE account = {computer}", static r => r.Int())
            );
    }

    [Fact]
    public void Clubs_and_the_league_show_the_managers_strength_of_today_after_the_next_login()
    {
        ServerProcess.LoadTables();
        // The first servers must be closed before the others open the same home, hence the block.
        using (var before = Driver.StockedHome.Start(home))
        {
            using var player = Enter(before);
            player.game.Ask(new R_PVPSIMUL_LOAD());
            player.game.Ask(new R_CLUB_LIST());
            // As a version left them that didn't count the bench.
            before.db.Run($"UPDATE manager SET power = power * 3 / 4");
            before.db.Run($"UPDATE clubMember SET power = power * 3 / 4");
            before.db.Run($"UPDATE league_opponent SET power = power * 3 / 4");
            // With its record gone, step 43 counts as not yet done, and the next start runs it
            // again on the lowered values.
            before.db.Run($"DELETE FROM step WHERE feature = 'Managers' AND number = 43");
        }
        using var servers = Servers.Start(home);
        using var back = Enter(servers);
        Assert.All(back.game.Ask(new R_PVPSIMUL_LOAD()).opponents, row => Assert.Equal(PowerOf(row.accountID), row.power));
        var clubs = back.game.Ask(new R_CLUB_LIST()).clubs;
        Assert.NotEmpty(clubs);
        // The power of a club is compared with the sum over its members, each reckoned anew, so
        // neither an old member's value nor an old total can pass.
        Assert.All(
            clubs,
            club => Assert.Equal(StoredClub.Load(servers.db, club.nClubUID)!.members.Sum(member => PowerOf(member.id)), club.nClubPower)
        );

        int PowerOf(int account) => UserData.Power(servers.db, Account.Load(servers.db, account)!);

        static BareSeat Enter(Servers servers) => new("player", servers.ports.game, servers.ports.match, () => servers.Step(1));
    }

    [Fact]
    public void The_computers_clubs_get_blanks_in_their_names()
    {
        // The capital inside the name shows where the blank belongs. The key is in capitals
        // throughout, so its blank has to follow from the name: NIGHTOWLS becomes NIGHT OWLS.
        Write(files[0], "INSERT INTO club (name, key, joinType, team, emblem, intro) VALUES ('NightOwls', 'NIGHTOWLS', 0, 1, 1, '');");
        using var servers = Servers.Start(home);
        Assert.Equal("Night Owls NIGHT OWLS", servers.db.One($"SELECT name || ' ' || key FROM club", static r => r.Text()));
    }

    [Fact]
    public void Before_a_home_is_brought_up_to_date_its_database_is_copied()
    {
        string file = Path.Combine(home, "server.db"),
            copy = file + ".before-update";
        Write(files[0]);
        // Counted before the first opening, as this one adds the missing steps. The copy has to
        // keep the old number.
        int before = Steps(file);
        Db.Open(file).Dispose();
        Assert.True(Steps(file) > before);
        Assert.Equal(before, Steps(copy));

        // There was nothing more to do, so the copy is still the old one.
        Db.Open(file).Dispose();
        Assert.Equal(before, Steps(copy));

        // A database that didn't exist before has nothing worth a copy.
        string fresh = Path.Combine(home, "fresh.db");
        Db.Open(fresh).Dispose();
        Assert.False(File.Exists(fresh + ".before-update"));
    }

    [Fact]
    public void A_newer_version_s_home_is_refused_and_left_as_it_is()
    {
        string file = Path.Combine(home, "server.db");
        // A step that this version doesn't know marks the home as newer.
        Write(files[0], "INSERT INTO step VALUES ('Umpires', 99);");
        int before = Steps(file);
        var refusal = Assert.Throws<StartProblemException>(() => Db.Open(file));
        Assert.Equal(StartProblem.newerSave, refusal.problem.text);
        Assert.Equal(before, Steps(file));
        // The refusal has to come before the copy, so the home gets no new file either.
        Assert.False(File.Exists(file + ".before-update"));
    }

    /// <summary>
    /// Goes past Db.Open, which would run the missing steps and change the number. SQLite returns a
    /// count as a boxed long, which has to be unboxed as such before it becomes an int. If the file
    /// is missing, the query fails for want of the table, and so does the test.
    /// </summary>
    static int Steps(string file)
    {
        using var connection = new SqliteConnection($"Data Source={file};Pooling=false");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT count(*) FROM step";
        return (int)(long)command.ExecuteScalar()!;
    }
}
