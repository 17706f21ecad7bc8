namespace Engine;

/// <summary>Saved files: written atomically, and a damaged one is set aside rather than overwritten.</summary>
public static class KeptFile
{
    /// <summary>Writes a temporary file and moves it over the old one. I/O errors are thrown.</summary>
    public static void Write(string file, ReadOnlySpan<byte> content)
    {
        string draft = file + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        try
        {
            using (var stream = File.Create(draft))
            {
                stream.Write(content);
                stream.Flush(true);
            }
            File.Move(draft, file, true);
        }
        catch
        {
            if (File.Exists(draft))
                File.Delete(draft);
            throw;
        }
    }

    /// <summary>The system's error text if a folder is not writable; else null.</summary>
    public static string? Problem(string folder)
    {
        string trial = Path.Combine(folder, Path.GetRandomFileName());
        try
        {
            Write(trial, new byte[64 << 10]);
            File.Delete(trial);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e.Message;
        }
    }

    /// <summary>The damaged files of a name that were put aside in a folder or below it, without a database's journal files.</summary>
    public static IEnumerable<string> FindPutAside(string folder, string name = "*") =>
        Directory
            .EnumerateFiles(folder, $"{name}.damaged-*", new EnumerationOptions { RecurseSubdirectories = true })
            .Where(file => !file.EndsWith("-wal") && !file.EndsWith("-shm"))
            .Order();

    /// <summary>Renames a damaged file and returns its new name; null when it can't be moved.</summary>
    public static string? PutAside(string file, string why)
    {
        string name = $"{file}.damaged-{Clock.utcNow:yyyyMMdd-HHmmss}",
            aside = name;
        for (int n = 2; File.Exists(aside); n++)
            aside = $"{name}-{n}";
        try
        {
            File.Move(file, aside);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            aside = file;
        }
        Log.Fault($"{Path.GetFileName(file)} is damaged, and is kept as {aside}: {why}");
        return aside == file ? null : aside;
    }
}
