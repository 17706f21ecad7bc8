namespace Tools;

/// <summary>Joins the files of texts and the names of the other topics into the tables that the game reads.</summary>
sealed class StringTables : Topic
{
    public override int order => 1;

    public override void Write(Output output)
    {
        JoinTexts(output);
        Table(output, "PlanString", output.allNames.Select(n => (n.Key, n.Value, "a generated name")));
    }

    /// <summary>The tables made from assets/Texts. Every build writes them; they are not committed.</summary>
    public static void JoinTexts(Output output)
    {
        var lines = TextSource
            .ReadAll()
            .ToLookup(l =>
                l.file switch
                {
                    "tips.txt" => "StringTip",
                    "products.txt" => "ProductString",
                    _ => "UIString",
                }
            );
        foreach (string table in new[] { "UIString", "ProductString", "StringTip" })
            Table(output, table, lines[table].OrderBy(l => l.id).Select(l => (l.id, l.text, $"{l.file}, line {l.line}")));
        Builtin(output);
    }

    /// <summary>The texts that the game needs before it has any table, and the two buttons that every popup shows.</summary>
    static void Builtin(Output output)
    {
        var lines = TextSource.ReadAll().Where(l => l.file == "start.txt" || l.id is 1001001 or 1001002).OrderBy(l => l.id);
        output.Text(
            "System/app_string.csv",
            string.Concat(lines.Select(l => $"{l.id},{string.Join(',', l.text.all.Select(t => Cell(t, l.file)))}\n"))
        );
    }

    static void Table(Output output, string name, IEnumerable<(int id, Languages text, string from)> texts)
    {
        var table = output.Table(name, 6);
        int before = 0;
        foreach (var (id, text, from) in texts)
        {
            if (id == before)
                throw new FormatException($"{from}: text {id} is there twice");
            before = id;
            table.Row(id, text.all.Select(t => Cell(t, from)));
        }
    }

    /// <summary>A table holds no commas: the game turns the wide one back into a comma and a blank, and the small one into a wide one.</summary>
    static string Cell(string text, string from)
    {
        string cell = text.Replace('，', '﹐').Replace(", ", "，").Replace(",\\n", "，\\n");
        return cell.Contains(',') ? throw new FormatException($"{from}: a blank must follow the comma in '{text}'") : cell;
    }
}
