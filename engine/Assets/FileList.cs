using System.Globalization;

namespace Engine;

/// <summary>The files of a published game with their sizes, so that a copy that is not whole is noticed. A source tree has no such list.</summary>
public static class FileList
{
    const string name = "files.txt";

    public static void Write(string folder)
    {
        string list = Path.Combine(folder, name);
        File.Delete(list);
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
        File.WriteAllLines(
            list,
            files.Select(file => $"{new FileInfo(file).Length} {Path.GetRelativePath(folder, file).Replace('\\', '/')}")
        );
    }

    /// <summary>The first file that is missing or cut short; null when none is.</summary>
    public static string? FindDamaged(string folder)
    {
        string list = Path.Combine(folder, name);
        if (!File.Exists(list))
            return null;
        foreach (string line in File.ReadLines(list))
        {
            int cut = line.IndexOf(' ');
            if (cut < 0 || !long.TryParse(line.AsSpan(0, cut), CultureInfo.InvariantCulture, out long size))
                return name;
            var file = new FileInfo(Path.Combine(folder, line[(cut + 1)..]));
            // Whoever writes more into a text does so on purpose.
            if (!file.Exists || file.Length < size)
                return line[(cut + 1)..];
        }
        return null;
    }
}
