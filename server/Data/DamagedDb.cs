using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Saves what can still be read of a damaged database: all rows but those of the damaged pages. A table of which nothing can be read is
/// taken from an older copy. Indexes are made anew.
/// </summary>
sealed class DamagedDb(SqliteConnection damaged, SqliteConnection saved, SqliteConnection? older)
{
    /// <summary>False when not even the list of the tables can be read.</summary>
    /// <param name="steps">Those that count as applied if the list of them is lost.</param>
    public bool TrySave(IEnumerable<(string feature, int number)> steps)
    {
        var tables = Read(damaged, "SELECT name, sql FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'");
        if (tables.Count == 0)
            return false;
        Write("PRAGMA foreign_keys = OFF");
        using var all = saved.BeginTransaction();
        foreach (object[] table in tables)
            Write((string)table[1]);
        // Before the rows, or two that damage has made equal would forbid a unique index.
        foreach (object[] index in Read(damaged, "SELECT sql FROM sqlite_master WHERE type = 'index' AND sql IS NOT NULL"))
            Write((string)index[0]);
        // The highest numbers that were ever given. They come first, since the other tables' rows raise them.
        Copy("sqlite_sequence", "rowid DESC");
        foreach (object[] table in tables)
        {
            var (name, sql) = ((string)table[0], (string)table[1]);
            bool hasRowID = !sql.EndsWith("WITHOUT ROWID", StringComparison.OrdinalIgnoreCase);
            if (!Copy(name, hasRowID ? "rowid DESC" : BackwardsByKey(name)) && name == "step")
                foreach (var (feature, number) in steps)
                    Write("INSERT OR IGNORE INTO step VALUES (@0, @1)", feature, number);
        }
        RemoveOrphans();
        all.Commit();
        return true;
    }

    string BackwardsByKey(string table)
    {
        var keys = Read(saved, $"SELECT name FROM pragma_table_info('{table}') WHERE pk > 0 ORDER BY pk");
        return string.Join(", ", keys.Select(static key => $"{key[0]} DESC"));
    }

    /// <summary>From the first row on and, where a page can't be read, from the last row back to there. False when rows are missing.</summary>
    bool Copy(string table, string backwards)
    {
        string rows = $"SELECT * FROM {table} NOT INDEXED";
        int found = CopyRows(damaged, table, rows, out bool isWhole);
        if (isWhole)
            return true;
        found += CopyRows(damaged, table, $"{rows} ORDER BY {backwards}", out _);
        if (found == 0 && older != null && Definition(older, table) == Definition(damaged, table))
            CopyRows(older, table, rows, out _);
        return false;
    }

    /// <summary>Another version may have had other columns.</summary>
    static string? Definition(SqliteConnection db, string table) =>
        Read(db, $"SELECT sql FROM sqlite_master WHERE name = '{table}'").FirstOrDefault()?[0] as string;

    /// <summary>Returns how many could be read.</summary>
    int CopyRows(SqliteConnection from, string table, string rows, out bool isWhole)
    {
        var found = Read(from, rows, out isWhole);
        foreach (object[] row in found)
            Write($"INSERT OR IGNORE INTO {table} VALUES ({string.Join(", ", row.Select(static (_, i) => $"@{i}"))})", row);
        return found.Count;
    }

    /// <summary>Rows whose owner is lost would go to whoever gets his number.</summary>
    void RemoveOrphans()
    {
        var links = Read(
            saved,
            """
            SELECT child.name, link."from", link."table", (SELECT name FROM pragma_table_info(link."table") WHERE pk = 1), link.on_delete
            FROM sqlite_master child, pragma_foreign_key_list(child.name) link WHERE child.type = 'table'
            """
        );
        int changed;
        do
        {
            changed = 0;
            foreach (object[] link in links)
            {
                string change = (string)link[4] == "SET NULL" ? $"UPDATE {link[0]} SET {link[1]} = NULL" : $"DELETE FROM {link[0]}";
                changed += Write($"{change} WHERE {link[1]} IS NOT NULL AND {link[1]} NOT IN (SELECT {link[3]} FROM {link[2]})");
            }
        } while (changed > 0);
    }

    int Write(string sql, params object[] values)
    {
        using var command = saved.CreateCommand();
        command.CommandText = sql;
        for (int i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"@{i}", values[i]);
        return command.ExecuteNonQuery();
    }

    static List<object[]> Read(SqliteConnection db, string sql) => Read(db, sql, out _);

    /// <summary>All rows up to the first that can't be read.</summary>
    static List<object[]> Read(SqliteConnection db, string sql, out bool isWhole)
    {
        var rows = new List<object[]>();
        isWhole = false;
        try
        {
            using var command = db.CreateCommand();
            command.CommandText = sql;
            using var reader = command.ExecuteReader();
            while (reader.Read())
            {
                object[] row = new object[reader.FieldCount];
                reader.GetValues(row);
                rows.Add(row);
            }
            isWhole = true;
        }
        catch (SqliteException)
        { /* what was read counts */
        }
        return rows;
    }
}
