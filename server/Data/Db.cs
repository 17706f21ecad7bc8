using System.Reflection;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>One row of a query's result; its columns are read from left to right.</summary>
public sealed class Row(SqliteDataReader reader)
{
    int at;

    internal Row Begin()
    {
        at = 0;
        return this;
    }

    public bool Bool() => reader.GetInt64(at++) != 0;

    public int Int() => reader.GetInt32(at++);

    public long Long() => reader.GetInt64(at++);

    public string Text() => reader.GetString(at++);

    public byte[] Bytes() => reader.GetFieldValue<byte[]>(at++);
}

/// <summary>The servers' database. Only the thread that handles messages uses it.</summary>
public sealed partial class Db : IDisposable
{
    /// <summary>The endings of the copies that are kept beside the database.</summary>
    const string beforeUpdate = ".before-update",
        lastStart = ".last-start";

    /// <summary>The endings of what SQLite keeps beside an open database.</summary>
    static readonly string[] journals = ["-wal", "-shm"];

    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];

    /// <summary>Rows were lost with damaged pages, so that others may lack what belongs to them.</summary>
    public bool hasLostRows { get; private init; }

    /// <summary>Opens the database. A damaged file is renamed and replaced by a new one with all that can still be read.</summary>
    public static Db Open(string file)
    {
        FinishReplacing(file);
        bool isNew = !File.Exists(file);
        var db = new Db(file);
        try
        {
            db.Prepare();
            if (!isNew)
                db.KeepSoundCopy();
            return db;
        }
        catch (SqliteException e) when (e.SqliteErrorCode is SQLitePCL.raw.SQLITE_NOTADB or SQLitePCL.raw.SQLITE_CORRUPT)
        {
            db.Dispose();
            Replace(file, e.Message);
        }
        catch
        {
            db.Dispose();
            throw;
        }
        db = new Db(file) { hasLostRows = true };
        db.Prepare();
        return db;
    }

    static void Replace(string file, string why)
    {
        string saved = NameOfSaved(file),
            older = file + lastStart;
        File.Delete(saved);
        bool isSaved;
        using (
            SqliteConnection from = Connect(file),
                to = Connect(saved)
        )
        using (var copy = File.Exists(older) ? Connect(older) : null)
            isSaved = new DamagedDb(from, to, copy).TrySave(steps.Select(static s => s.step));
        if (!isSaved)
            File.Delete(saved);
        if (!isSaved && File.Exists(older))
            File.Copy(older, saved);
        if (KeptFile.PutAside(file, why) is not { } aside)
            throw new StartProblemException(StartProblem.serversCantStart, $"{file} : {why}");
        foreach (string journal in journals)
            if (File.Exists(file + journal))
                File.Move(file + journal, aside + journal);
        FinishReplacing(file);
    }

    static string NameOfSaved(string file) => file + ".saved";

    /// <summary>Also at the next start, if the program ended just before.</summary>
    static void FinishReplacing(string file)
    {
        if (File.Exists(file) || !File.Exists(NameOfSaved(file)))
            return;
        // The damaged file's journals, if they weren't put aside any more. SQLite would write them into this one.
        foreach (string journal in journals)
            File.Delete(file + journal);
        File.Move(NameOfSaved(file), file);
    }

    Db(string file) => connection = Connect(file);

    static SqliteConnection Connect(string file)
    {
        var made = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        made.Open();
        return made;
    }

    void Prepare()
    {
        // A program crash loses no commit; a power failure may lose the last few.
        Run($"PRAGMA journal_mode = WAL");
        Run($"PRAGMA synchronous = NORMAL");
        Run($"PRAGMA foreign_keys = ON");
        Migrate();
    }

    /// <summary>Returns the number of rows changed.</summary>
    public int Run(Sql sql) => Command(sql).ExecuteNonQuery();

    /// <summary>Inserts a row and returns its id.</summary>
    public long Insert(Sql sql)
    {
        Run(sql);
        return One($"SELECT last_insert_rowid()", r => r.Long());
    }

    public List<T> All<T>(Sql sql, Func<Row, T> read)
    {
        var found = new List<T>();
        using var reader = Command(sql).ExecuteReader();
        var row = new Row(reader);
        while (reader.Read())
            found.Add(read(row.Begin()));
        return found;
    }

    /// <summary>The first row; the default when there is none.</summary>
    public T? One<T>(Sql sql, Func<Row, T> read)
    {
        using var reader = Command(sql).ExecuteReader();
        return reader.Read() ? read(new Row(reader)) : default;
    }

    public bool Any(Sql sql)
    {
        using var reader = Command(sql).ExecuteReader();
        return reader.Read();
    }

    /// <summary>Commits when the work returns, rolls back when it throws.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        Begin();
        try
        {
            var result = work();
            Commit();
            return result;
        }
        catch
        {
            Rollback();
            throw;
        }
    }

    /// <summary>Rows inserted, updated or deleted since the file was opened.</summary>
    internal int totalChanges => SQLitePCL.raw.sqlite3_total_changes(connection.Handle);

    internal void Begin() => Run($"BEGIN");

    internal void Commit() => Run($"COMMIT");

    internal void Rollback()
    {
        // After some errors, such as a full disk, SQLite has rolled back by itself.
        if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0)
            Run($"ROLLBACK");
    }

    SqliteCommand Command(Sql sql)
    {
        string text = sql.ToString();
        if (!commands.TryGetValue(text, out var command))
        {
            commands[text] = command = connection.CreateCommand();
            command.CommandText = text;
            for (int i = 0; i < sql.parameters.Count; i++)
                command.Parameters.Add(new SqliteParameter { ParameterName = "@" + i });
        }
        for (int i = 0; i < sql.parameters.Count; i++)
            command.Parameters[i].Value = sql.parameters[i];
        return command;
    }

    /// <summary>All steps, FEATURE.NUMBER.sql, by their numbers over all features.</summary>
    static readonly (string name, (string feature, int number) step)[] steps =
    [
        .. from name in Assembly.GetExecutingAssembly().GetManifestResourceNames()
        let parts = StepName().Match(name)
        where parts.Success
        let number = int.Parse(parts.Groups[2].Value)
        orderby number, parts.Groups[1].Value
        select (name, (parts.Groups[1].Value, number)),
    ];

    /// <summary>
    /// Applies the missing steps. A step may use the tables of any step with a lower number. It is applied once and never changed. A file
    /// with steps that this version does not know is left alone.
    /// </summary>
    void Migrate()
    {
        Run($"CREATE TABLE IF NOT EXISTS step (feature TEXT, number INTEGER, PRIMARY KEY (feature, number))");
        var applied = All($"SELECT feature, number FROM step", static r => (r.Text(), r.Int()));
        if (applied.Except(steps.Select(static s => s.step)).Any())
            throw new StartProblemException(StartProblem.newerSave, $"{connection.DataSource} was saved by a newer version");
        CheckPages();
        var missing = steps.ExceptBy(applied, static s => s.step).ToList();
        if (missing.Count == 0)
            return;
        if (applied.Count > 0)
            KeepCopy(beforeUpdate);
        // All or none, so that the copy is never taken of a file that is half way.
        InTransaction(() =>
        {
            foreach (var (name, (feature, number)) in missing)
            {
                using var text = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream(name)!);
                using var command = connection.CreateCommand();
                command.CommandText = text.ReadToEnd();
                command.ExecuteNonQuery();
                Run($"INSERT INTO step VALUES ({feature}, {number})");
            }
            return missing.Count;
        });
    }

    /// <summary>Else a damaged page may lie unseen for weeks, and then fail every login.</summary>
    void CheckPages()
    {
        string found = One($"PRAGMA quick_check(1)", static r => r.Text())!;
        if (found != "ok")
            throw new SqliteException(found, SQLitePCL.raw.SQLITE_CORRUPT);
    }

    /// <summary>For what a damaged database loses. The game also starts without such a copy, as on a full disk.</summary>
    void KeepSoundCopy()
    {
        try
        {
            KeepCopy(lastStart);
        }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"no copy of the database can be kept: {e.Message}");
        }
    }

    /// <summary>Copies the whole database, in the place of the last such copy.</summary>
    void KeepCopy(string ending)
    {
        string copy = connection.DataSource + ending,
            draft = copy + ".new";
        File.Delete(draft);
        try
        {
            using (var to = Connect(draft))
                connection.BackupDatabase(to);
            File.Move(draft, copy, true);
        }
        catch
        {
            File.Delete(draft);
            throw;
        }
    }

    [GeneratedRegex(@"(\w+)\.(\d+)\.sql$")]
    private static partial Regex StepName();

    public void Dispose()
    {
        foreach (var command in commands.Values)
            command.Dispose();
        connection.Dispose();
    }
}
