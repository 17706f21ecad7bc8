/*
 * Tests what surrounds the handling of a request: the transaction, timers, pushed events, the
 * hooks of a feature, and the resuming of a session. As runs a piece of work for an account inside
 * the server, and the tests compare the database with what a client receives. Listener is a
 * feature made for these tests that writes what it hears into the static list heard. One test
 * builds a database by hand from the first steps of two features and lets the servers bring it up
 * to date.
 */
using Engine;
using Mission;
using Server;
using static Net.GProtocol;

namespace Tests.ServerSide;

public class CallTests : ServerTest
{
    /// <summary>
    /// Static because the test doesn't create the Listener itself and has no instance to ask. The
    /// constructor therefore empties it before each test.
    /// </summary>
    static readonly List<string> heard = [];

    public CallTests() => heard.Clear();

    sealed class Listener : Handlers
    {
        protected internal override void CatchUp(Account who) => heard.Add($"catch up {who.name}");

        protected internal override void CountBadges(Account who) =>
            Badge(who.id, GameNotiType.Achievement, (int)Progress.Total(who, MissionKind.Trade));

        /// <summary>
        /// A value that the test can recognise in the answer, which shows that the hook ran before
        /// the summary was sent.
        /// </summary>
        protected internal override void Summarize(A_MAINMENU_LOAD summary) => summary.container.marketData.sellCount = 7;

        protected internal override void OnDisconnected() => heard.Add($"gone {me.name} {connection.isClosed}");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Accounts_memory_timers_and_events_change_together_or_not_at_all(bool refuses)
    {
        using var peer = NewPlayer("1");
        int id = peer.Get<E_LOAD_USERDATA>().accountID;
        int changes = 0;
        // The refusal is caught here, so the same checks run in both cases.
        var error = Record.Exception(() =>
            As(
                0,
                p =>
                {
                    p.Who(id).gold += 1;
                    // Asked for twice, the account has to keep the first change: 10000 + 1 + 2
                    // gives 10003.
                    p.Who(id).gold += 2;
                    p.AfterCommit(() => changes++);
                    p.Later(3, timer => timer.Who(id).gold += 10);
                    p.Push(id, new E_USER_LOGOUT { logoutType = 9 });
                    if (refuses)
                        throw new Refusal(Reason.NotNow);
                }
            )
        );
        Assert.Equal(refuses, error is Refusal);
        Assert.Equal(refuses ? 0 : 1, changes);
        Assert.Equal(refuses ? 10000 : 10003, GoldAfter(2));
        // The two waits add up to 3.5 seconds, so the timer of 3 seconds is due now and was not at
        // 2. After a refusal it must not exist at all.
        Assert.Equal(refuses ? 10000 : 10013, GoldAfter(1.5));
        // A mark sent after the first event. If the client reads 2 first, the 9 was never sent,
        // and the test needs no waiting to know it.
        As(0, p => p.Push(id, new E_USER_LOGOUT { logoutType = 2 }));
        Assert.Equal(refuses ? 2 : 9, peer.Get<E_USER_LOGOUT>().logoutType);

        // Moves the clock on with each call, so the order of the calls counts. The step runs the
        // timers that are due, and the account is read from the database, not from memory.
        long GoldAfter(double seconds)
        {
            Clock.Skip(TimeSpan.FromSeconds(seconds));
            servers.Step();
            return Account.Load(servers.db, id)!.gold;
        }
    }

    [Fact]
    public void Work_that_leaves_the_database_alone_opens_no_transaction() =>
        // A second BEGIN would fail.
        Assert.Equal(
            1,
            servers.db.InTransaction(() =>
            {
                // The work after the commit has to run even though there is nothing to commit, so
                // 1 comes back.
                int ran = 0;
                As(0, p => p.AfterCommit(() => ran++));
                return ran;
            })
        );

    [Fact]
    public void A_feature_hears_of_logins_the_lobby_changes_and_lost_connections()
    {
        // Included before the first login, so that this one is heard too.
        using var listening = Features.Include<Listener>();
        using var first = NewPlayer("1");
        int id = first.Get<E_LOAD_USERDATA>().accountID;
        Assert.Equal(7, first.Ask(new R_MAINMENU_LOAD()).container.marketData.sellCount);
        As(id, p => p.Progress.Add(p.me, MissionKind.Trade, 2));
        var badge = Assert.Single(first.Get<E_NOTIFY_UPDATE>().rows);
        Assert.Equal((GameNotiType.Achievement, 2), (badge.type, badge.count));

        using (var second = NewClient())
            second.Ask(Login("1"));
        // The first client stays connected until the method ends, so the loop waits for one
        // connection and not for none.
        Until(() => !servers.Step() && servers.connectionCount == 1);
        Assert.Equal(["catch up Manager1", "catch up Manager1", "catch up Manager1", "gone Manager1 False", "gone Manager1 True"], heard);
    }

    [Theory]
    [InlineData(SERVER_TYPE.ASERVER)]
    [InlineData(SERVER_TYPE.CSERVER)]
    public void A_ticket_resumes_a_session_on_the_game_server_only(SERVER_TYPE server)
    {
        using var peer = NewPlayer("1");
        var login = peer.Ask(Login("1"));
        using var other = NewClient(server);
        // The ticket comes from a login just made, so it is the kind of server that makes the
        // answer 1 instead of 0.
        Assert.Equal(1, other.Resume(peer.token, login.accountID, login.loginToken).ReadByte());
        Assert.Null(servers.Find(server, login.accountID));
    }

    [Fact]
    public void A_home_of_the_first_version_opens_with_its_account_and_its_first_day()
    {
        servers.Dispose();
        string file = Path.Combine(home, "server.db");
        File.Delete(file);
        // Without pooling the file is closed with the connection, and the servers can open it
        // afterwards.
        using (var old = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={file};Pooling=false"))
        {
            old.Open();
            using var command = old.CreateCommand();
            // The table step names what has already been done, so the start runs just the later
            // steps. The account was created three days ago and the calendar counts from there,
            // which makes today day 3.
            command.CommandText = $"""
                {Step("Accounts.1.sql")} {Step("Notices.1.sql")}
                CREATE TABLE step (feature TEXT, number INTEGER, PRIMARY KEY (feature, number));
                INSERT INTO step VALUES ('Accounts', 1), ('Notices', 1);
                INSERT INTO account (player, name, key, nation, team, gold, inventory, created, seen)
                VALUES ('7', 'Old', 'OLD', 1, 1, 123, 50, {Calendar.now - 3 * Calendar.secondsPerDay}, 0);
                """;
            command.ExecuteNonQuery();
        }
        servers = Servers.Start(home);
        using var peer = NewClient();
        Assert.Equal(1, peer.Ask(Login("7")).accountID);
        Assert.Equal((123, 3), (peer.Get<E_LOAD_USERDATA>().gold, Calendar.day));

        static string Step(string name) => new StreamReader(typeof(Servers).Assembly.GetManifestResourceStream(name)!).ReadToEnd();
    }
}
