/*
 * Damages the database file in several ways and checks what opening it again saves. The tests
 * close the servers first, change the bytes, the journal or the schema of server.db, and then open
 * it through Db.Open or Servers.Start, which do the repair. Rows are counted with Count, and
 * TakeErrors shows that a repair was reported. The last test deletes rows instead and checks that
 * the teams are filled up again.
 */
using Server;

namespace Tests.ServerSide;

public sealed class DamagedDbTests : ServerTest
{
    const int pageSize = 4096,
        teams = 12;

    /// <summary>The list of the tables itself: without it nothing can be read.</summary>
    const int mostPagesOfSchema = 8;

    string file => Path.Combine(home, "server.db");

    /// <summary>
    /// Whatever is neither "teams" nor "cards" counts the line-up slots that hold a card.
    /// </summary>
    static int Count(Db db, string what) =>
        what switch
        {
            "teams" => db.One($"SELECT count(*) FROM account", static r => r.Int()),
            "cards" => db.One($"SELECT count(*) FROM card", static r => r.Int()),
            _ => db.One($"SELECT count(*) FROM lineup WHERE card IS NOT NULL", static r => r.Int()),
        };

    [Fact]
    public void A_damaged_page_costs_its_own_rows_and_no_more()
    {
        for (int i = 0; i < teams; i++)
            NewPlayer($"player {i}").Dispose();
        int cards = Count(servers.db, "cards"),
            slots = Count(servers.db, "slots");
        // The file is read as bytes next, so the servers have to close it first; until then
        // changes may stand in the journal alone.
        servers.Dispose();
        byte[] sound = File.ReadAllBytes(file);
        int pages = sound.Length / pageSize,
            unharmed = 0,
            empty = 0;
        for (int page = 0; page < pages; page++)
        {
            // Each round starts from the sound bytes, so that just one page is damaged at a time.
            byte[] damaged = [.. sound];
            damaged.AsSpan(page * pageSize, pageSize).Fill(0x5A);
            File.WriteAllBytes(file, damaged);
            using (var db = Db.Open(file))
            {
                // A page may be lost without a change in these three counts, for instance one that
                // holds an index or another table.
                unharmed += (Count(db, "teams"), Count(db, "cards"), Count(db, "slots")) == (teams, cards, slots) ? 1 : 0;
                empty += Count(db, "teams") == 0 ? 1 : 0;
                // The repaired file has to be whole for SQLite itself, and no row may point to one
                // that was lost.
                Assert.Equal("ok", db.One($"PRAGMA integrity_check", static r => r.Text()));
                Assert.False(db.Any($"PRAGMA foreign_key_check"));
            }
            // The pattern also finds the journal files that were put aside with the database; the
            // filter leaves the database alone.
            string aside = Assert.Single(
                Directory.GetFiles(home, "server.db.damaged-*"),
                static name => !name.EndsWith("-wal") && !name.EndsWith("-shm")
            );
            Assert.Contains(aside, Assert.Single(TakeErrors()));
            // The pattern covers the repaired file and the one put aside. If either stayed, the
            // next round would find two of them or an old journal.
            foreach (string name in Directory.GetFiles(home, "server.db*"))
                File.Delete(name);
        }
        // The teams fill one page, their cards and line-ups a few.
        Assert.InRange(empty, 1, mostPagesOfSchema + 1);
        // At most 18 pages may cost teams, cards or slots: 8 of the schema and 10 with rows.
        Assert.InRange(unharmed, pages - mostPagesOfSchema - 10, pages);
        servers = Servers.Start(home);
    }

    /// <summary>Without its first page a database has lost the list of its tables, without a table's first page that table.</summary>
    [Theory]
    [InlineData("sqlite_master")]
    [InlineData("account")]
    public void What_can_not_be_read_at_all_comes_from_the_last_start(string table)
    {
        NewPlayer("player").Dispose();
        servers.Dispose();
        // This opening comes after the player was made, so the state of the last start has his
        // row. That is the one team counted at the end.
        Db.Open(file).Dispose();
        int page;
        // The list of tables has no row for itself, so max gives NULL and ifnull turns it into
        // page 1, where that list begins. For "account" it is the root page of the table.
        using (var db = Db.Open(file))
            page = db.One($"SELECT ifnull(max(rootpage), 1) FROM sqlite_master WHERE name = {table}", static r => r.Int());
        Damage(page);
        servers = Servers.Start(home);
        Assert.Contains("server.db.damaged-", Assert.Single(TakeErrors()));
        Assert.Equal(1, Count(servers.db, "teams"));
    }

    /// <summary>The program ended when the damaged file was put aside, but not yet its journal.</summary>
    [Fact]
    public void A_repair_that_broke_off_is_finished_without_the_damaged_journal()
    {
        NewPlayer("player").Dispose();
        // Read while the servers still run: when the last connection closes, SQLite moves the
        // journal into the database and deletes it.
        byte[] journal = File.ReadAllBytes(file + "-wal");
        servers.Dispose();
        // The database now has no team, while the journal read above still belongs to the time
        // when it had one. If the start took up that journal, the count at the end could not be
        // relied on to be 0.
        using (var db = Db.Open(file))
            db.Run($"DELETE FROM account");
        File.Move(file, file + ".saved");
        File.WriteAllBytes(file + "-wal", journal);
        servers = Servers.Start(home);
        Assert.Equal(0, Count(servers.db, "teams"));
    }

    /// <summary>Damaged rows may break a rule that the others keep.</summary>
    [Fact]
    public void Two_rows_that_damage_has_made_equal_become_one()
    {
        NewPlayer("player").Dispose();
        servers.Dispose();
        int page;
        using (var db = Db.Open(file))
        {
            // The unique index would refuse the second equal row, so a plain one of the same name
            // takes its place while both are inserted.
            db.Run($"DROP INDEX purchase_offer");
            db.Run($"CREATE INDEX purchase_offer ON purchase (card, enchant, day, slot)");
            for (int i = 0; i < 2; i++)
                db.Run($"INSERT INTO purchase SELECT NULL, id, 101, 0, 1, 1, 1, 1 FROM account");
            // Writing to sqlite_master changes just the text of the index and checks no rows. The
            // schema now asks for unique rows and the table has two equal ones, which a repair
            // meets when it builds the tables anew.
            db.Run($"PRAGMA writable_schema = ON");
            db.Run($"UPDATE sqlite_master SET sql = replace(sql, 'CREATE INDEX', 'CREATE UNIQUE INDEX') WHERE name = 'purchase_offer'");
            // The damage falls on another table, so both purchases can still be read and the
            // repair has to choose between them.
            page = db.One($"SELECT rootpage FROM sqlite_master WHERE name = 'wish'", static r => r.Int());
        }
        Damage(page);
        servers = Servers.Start(home);
        Assert.Single(TakeErrors());
        Assert.Equal(1, servers.db.One($"SELECT count(*) FROM purchase", static r => r.Int()));
    }

    /// <summary>
    /// SQLite counts pages from 1, so page 3 begins at byte 8192. OpenWrite keeps the rest of the
    /// file, and the page is filled with zeros. The database must be closed.
    /// </summary>
    void Damage(int page)
    {
        using var stream = File.OpenWrite(file);
        stream.Position = (page - 1) * pageSize;
        stream.Write(new byte[pageSize]);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(20)]
    public void Who_has_lost_cards_with_a_page_can_still_play(int lost)
    {
        UseRealTables();
        using var player = NewPlayer("player");
        int id = player.Get<Net.GProtocol.E_LOAD_USERDATA>().accountID,
            manager = Managers.All(servers.db)[0].id;
        // The player and a computer's manager lose the same number of cards, so one call of Mend
        // has to serve both kinds of team.
        foreach (int owner in new[] { id, manager })
            servers.db.Run($"DELETE FROM card WHERE uid IN (SELECT uid FROM card WHERE account = {owner} LIMIT {lost})");
        // Just the manager's row goes here, as if a page of that table alone had been lost; his
        // account is not deleted with it.
        servers.db.Run($"DELETE FROM manager WHERE account = {Managers.All(servers.db)[1].id}");
        Managers.Mend(servers.db);
        Managers.CreateIfMissing(servers.db);
        foreach (int owner in new[] { id, manager })
            Assert.Equal(26, UserData.Team(servers.db, Account.Load(servers.db, owner)!).roster.GetLineupPlayers().Count);
        Assert.Equal(Managers.count, 1 + servers.db.One($"SELECT count(*) FROM account WHERE computer", static r => r.Int()));
    }
}
