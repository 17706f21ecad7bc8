namespace Engine;

/// <summary>Files that a running copy keeps: there is a whole one at every moment, and a damaged one is never lost.</summary>
public static class KeptFile
{
    /// <summary>Writes a new file and then puts it in the old one's place. Throws what the disk says.</summary>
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

    /// <summary>Why nothing can be kept in a folder, in the system's words; null when all is well.</summary>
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

    /// <summary>Gives a damaged file a name of its own and answers that; null when it can't be moved.</summary>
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
        Log.Fault($"{Path.GetFileName(file)} is damaged and starts afresh; the old one is kept as {aside}: {why}");
        return aside == file ? null : aside;
    }
}
