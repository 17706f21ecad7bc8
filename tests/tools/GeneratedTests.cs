using Tools;

namespace Tests.Tools;

public class GeneratedTests
{
    [Fact]
    public void The_generated_assets_are_those_in_the_tree()
    {
        string assets = Path.Combine(Output.SourceRoot(), "assets");
        var stale = new List<string>();
        foreach (var (path, text) in Topic.GenerateAll().files)
        {
            string file = Path.Combine(assets, path);
            if (!File.Exists(file))
                stale.Add($"{path} is missing");
            else if (File.ReadAllText(file) is var old && old != text)
                stale.Add($"{path}, line {FirstChange(old, text)} differs");
        }
        Assert.True(stale.Count == 0, "Run the tools project again: " + string.Join("; ", stale.Take(10)));
    }

    [Fact]
    public void The_sounds_in_the_tree_are_those_of_their_recipes()
    {
        foreach (var (path, render) in Topic.GenerateAll().allWaves)
        {
            byte[] old = File.ReadAllBytes(Path.Combine(Output.SourceRoot(), "assets", path));
            Assert.NotNull(Engine.AudioClip.FromWave(path, old));
            // The music takes long to render; machines may round a sample differently.
            if (old.Length > 100_000)
                continue;
            byte[] made = render();
            Assert.Equal(made.Length, old.Length);
            for (int i = 44; i < old.Length; i += 2)
                if (Math.Abs(BitConverter.ToInt16(old, i) - BitConverter.ToInt16(made, i)) > 2)
                    Assert.Fail($"{path}: run the tools project again");
        }
    }

    static int FirstChange(string a, string b)
    {
        string[] x = a.Split('\n'),
            y = b.Split('\n');
        return 1 + Enumerable.Range(0, Math.Max(x.Length, y.Length)).First(i => i >= x.Length || i >= y.Length || x[i] != y[i]);
    }

    [Fact]
    public void A_table_refuses_what_its_reader_would_misread()
    {
        var table = new Output().Table("Some", 2);
        table.Row(1, 0.5f);
        table.Row(new[] { 1, 2 });
        Assert.Throws<InvalidOperationException>(() => table.Row("a,b", 1));
        Assert.Throws<InvalidOperationException>(() => table.Row("a\nb", 1));
        Assert.Throws<InvalidOperationException>(() => table.Row(""));
        Assert.Throws<InvalidOperationException>(() => table.Row(1, 2, 3));
    }

    [Fact]
    public void A_row_draws_by_its_own_key()
    {
        Assert.Equal(RowChance.Of("Some", 7).value, RowChance.Of("Some", 7).value);
        Assert.NotEqual(RowChance.Of("Some", 7).value, RowChance.Of("Some", 8).value);
        Assert.NotEqual(RowChance.Of("Some", 7).value, RowChance.Of("Other", 7).value);
    }
}
