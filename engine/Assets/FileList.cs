using System.Globalization;

namespace Engine;

/// <summary>The files of a published game with their sizes, so that a copy that is not whole is noticed. A source tree has no such list.</summary>
public static class FileList
{
    const string listName = "files.txt";

    public static void Write(string folder)
    {
        string list = Path.Combine(folder, listName);
        File.Delete(list);
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
        File.WriteAllLines(
            list,
            files.Select(file => $"{new FileInfo(file).Length} {Path.GetRelativePath(folder, file).Replace('\\', '/')}")
        );
    }

    /// <summary>The first file that is missing or cut short; null when none is.</summary>
    /// <param name="only">Beginnings of names, to look for no others.</param>
    public static string? FindDamaged(string folder, params string[] only)
    {
        string list = Path.Combine(folder, listName);
        if (!File.Exists(list))
            return null;
        foreach (string line in File.ReadLines(list))
        {
            int cut = line.IndexOf(' ');
            if (cut < 0 || !long.TryParse(line.AsSpan(0, cut), CultureInfo.InvariantCulture, out long size))
                return listName;
            string name = line[(cut + 1)..];
            if (only.Length > 0 && !only.Any(name.StartsWith))
                continue;
            var file = new FileInfo(Path.Combine(folder, name));
            // Whoever writes more into a text does so on purpose.
            if (!file.Exists || file.Length < size)
                return name;
        }
        return null;
    }
}
