/*
 * Makes a new home in a temporary folder, lets one account play a little on real servers, thins
 * out the computer's managers and writes the database down as an SQL script. LiveAMorning comes
 * before DropManagers, which keeps the opponents met by then. The servers are closed before Dump
 * reads the file, and the folder is deleted last.
 */
using System.Text;
using Bench.Relay;
using Match;
using Microsoft.Data.Sqlite;
using Net;
using Server;
using static Net.GProtocol;

namespace Bench;

/// <summary>Writes down the database of a small home, so that the tests can open it with all later releases.</summary>
static class KeptHome
{
    /// <summary>
    /// How many are kept whether met or not, counted from the lowest account number.
    /// </summary>
    const int managersKept = 1;

    [Command("home", "FILE: writes a small home as SQL, to be kept in tests/server/Hosting/Homes after a release")]
    static int Run(string[] args)
    {
        string home = Directory.CreateTempSubdirectory("pennant-bench").FullName;
        Engine.Log.enabled = false;
        ServerProcess.LoadTables();
        using (var servers = Servers.Start(home))
        {
            // The servers live on this thread, so the client is given the means to step them while
            // it waits for an answer.
            using var manager = new BareSeat("kept", servers.ports.game, servers.ports.match, () => servers.Step(1));
            LiveAMorning(manager.game, servers, manager.account);
            DropManagers(servers.db);
        }
        File.WriteAllText(args[1], Dump(Path.Combine(home, "server.db")));
        Directory.Delete(home, true);
        return 0;
    }

    /// <summary>Something in most tables, an open season game and an open league game among it.</summary>
    static void LiveAMorning(BareClient game, Servers servers, int account)
    {
        game.Ask(new R_SEASON_START { selectLv = 1 });
        // Read from the database, which the request before has filled, to learn the game and teams
        // that the match start must name.
        var season = StoredSeason.Find(servers.db, account)!;
        var own = season.Fixtures().Find(fixture => fixture.Has(season.team))!;
        game.Ask(
            new R_SEASON_MATCHSTART
            {
                matchNo = own.game,
                awayTeamTID = own.away,
                homeTeamTID = own.home,
                matchStyle = PlayStyle.Simul,
            }
        );
        game.Ask(new R_PVPACTION_LOAD());
        game.Ask(new R_PVPACTION_TICKETREFILL());
        game.Ask(new R_PVPSIMUL_LOAD());
        game.Ask(new R_PVPSIMUL_TICKETREFILL());
        game.Ask(new R_PVPSIMUL_MATCHSTART());
        // A free product, so the purchase doesn't depend on the new account's money.
        game.Ask(new R_SHOPPRODUCT_PURCHASE { uid = ShopGoodsTBL.all.Values.First(static goods => goods.price == 0).goodsUID, count = 1 });
        game.Ask(new R_USER_ATTEND_LOAD());
        game.Ask(new R_FRIEND_REQUEST { nFriendUserKey = Managers.All(servers.db)[0].id });
    }

    /// <summary>All but those whom the account has met, and the first.</summary>
    static void DropManagers(Db db) =>
        db.Run(
            $"""
            DELETE FROM account WHERE computer AND id NOT IN (SELECT opponent FROM league_opponent)
                AND id NOT IN (SELECT account FROM manager ORDER BY account LIMIT {managersKept})
            """
        );

    static string Dump(string file)
    {
        // With pooling the file could stay open after the connection is disposed, and on some
        // systems the folder could then not be deleted.
        using var connection = new SqliteConnection($"Data Source={file};Pooling=false");
        connection.Open();
        var script = new StringBuilder();
        // The order of rowid puts a table before its indexes. Indexes that SQLite makes by itself
        // have no SQL and drop out, and sqlite_sequence can't be created by a script.
        foreach (
            var (name, sql) in Read("SELECT name, sql FROM sqlite_master WHERE sql <> '' AND name <> 'sqlite_sequence' ORDER BY rowid")
        )
        {
            script.Append(sql).Append(";\n");
            if (!sql.StartsWith("CREATE TABLE"))
                continue;
            // SQLite does the quoting: the query becomes quote(a) || ', ' || quote(b), and a row
            // comes back as one text such as 1, 'x', NULL. Without quote a single NULL would make
            // the whole row NULL.
            var columns = Read($"SELECT name, '' FROM pragma_table_info('{name}')").ConvertAll(static column => $"quote({column.Item1})");
            foreach (var (row, _) in Read($"SELECT {string.Join(" || ', ' || ", columns)}, '' FROM {name}"))
                script.Append($"INSERT INTO {name} VALUES ({row});\n");
        }
        return script.ToString();

        // Gives pairs of texts, so queries for one column add an empty second. The rows are read
        // to the end before it returns, so no reader is open while the next query runs.
        List<(string, string)> Read(string query)
        {
            using var command = connection.CreateCommand();
            command.CommandText = query;
            using var reader = command.ExecuteReader();
            List<(string, string)> rows = [];
            while (reader.Read())
                rows.Add((reader.GetString(0), reader.GetString(1)));
            return rows;
        }
    }
}
