/*
 * Times the loading of all registered tables, once cold and then ten times more, against the bare
 * reading of the same files. The first load runs through a wrapper around CSVReader.source that
 * notes which files are asked for; the later rounds read that list again through the source
 * itself.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>All tables, beside the time that reading their files takes by itself.</summary>
static class TableSpeed
{
    public static void Run()
    {
        TableManager.Inst.Destroy();
        AppTables.OnRegisters();
        var tables = TableManager.Inst.tables.ToArray();
        var source = Table.CSVReader.source;
        var files = new List<(string path, string file, bool res)>();
        Table.CSVReader.source = (path, file, res) =>
        {
            files.Add((path, file, res));
            return source(path, file, res);
        };
        // A program loads them once, with code that never ran before.
        double first = Time(() => TableManager.Inst.Initialize(false));
        // Put back before the repeats, or each of them would add its files to the list again.
        Table.CSVReader.source = source;
        List<double> loads = [],
            reads = [];
        long bytes = 0;
        for (int run = 0; run < 10; run++)
        {
            foreach (var table in tables)
                table.Destroy();
            loads.Add(Time(() => TableManager.Inst.Initialize(false)));
            // Assigned anew in each run, so bytes is the size of one pass. A file without a source
            // counts as 0.
            reads.Add(Time(() => bytes = files.Sum(f => source(f.path, f.file, f.res)?.bytes.LongLength ?? 0)));
        }
        TableManager.Inst.Destroy();
        Program.Report($"{tables.Length} tables at the first start", first, "ms", 400);
        Program.Report("  once more", Program.Median(loads), "ms", 0);
        Program.Report($"  their {files.Count} files of {bytes / 1024} KB, only read", Program.Median(reads), "ms", 0);
    }

    static double Time(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
