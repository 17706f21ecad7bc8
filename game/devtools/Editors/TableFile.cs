/// <summary>The files in assets/TBL, as the editors read and write them.</summary>
static class TableFile
{
    /// <summary>The file itself, never the copy in a downloaded bundle.</summary>
    public static TextAsset Read(string name) =>
        Assets.Load<TextAsset>($"TBL/{name}") ?? throw new FileNotFoundException($"TBL/{name} is missing");

    /// <summary>Replaces the file as a whole, or not at all.</summary>
    public static void Write(string fileName, IEnumerable<string> lines)
    {
        string file = Path.Combine(Assets.root, "TBL", Path.GetFileName(fileName));
        File.WriteAllText(file + ".new", string.Concat(lines.Select(line => line + '\n')));
        File.Move(file + ".new", file, true);
    }
}
