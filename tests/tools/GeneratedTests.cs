/*
 * Checks what the tools project makes. The assets in the tree must equal a fresh run of
 * Topic.GenerateAll, and FirstChange names the line where a stale one departs. The other tests
 * cover the updating of rendered sounds in a temporary folder, the reading of each wave, the cells
 * that a table refuses and the draw that belongs to a row.
 */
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
    public void A_build_renders_the_sounds_when_their_recipes_have_changed_or_one_is_missing()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        // This local function hides the class of the same name, which is why its body spells out
        // System.IO.
        string Path(string name) => System.IO.Path.Combine(folder, name);
        Dictionary<string, Func<byte[]>> sounds = new() { ["Sound/a.wav"] = () => [1], ["Sound/UI/b.wav"] = () => [2] };
        int Update(string version) => SoundFiles.Update(folder, version, sounds);
        // Update returns how many sounds it rendered. The tuple runs from left to right, so the
        // first call renders both and the second finds nothing to do.
        Assert.Equal((2, 0), (Update("old"), Update("old")));
        Assert.Equal((2, 0), (Update("new"), Update("new")));
        // The version stays the same, yet one missing file has both rendered again.
        File.Delete(Path("Sound/a.wav"));
        Assert.Equal((2, 0), (Update("new"), Update("new")));
        // What no recipe makes any more is gone.
        sounds.Remove("Sound/a.wav");
        Assert.Equal(1, Update("newer"));
        Assert.Equal((false, 2), (File.Exists(Path("Sound/a.wav")), File.ReadAllBytes(Path("Sound/UI/b.wav")).Single()));
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Every_sound_can_be_read()
    {
        foreach (string path in Topic.GenerateAll().allWaves.Keys)
            Assert.NotNull(Engine.AudioClip.FromWave(path, File.ReadAllBytes(Path.Combine(Output.SourceRoot(), "assets", path))));
    }

    static int FirstChange(string a, string b)
    {
        string[] x = a.Split('\n'),
            y = b.Split('\n');
        // The texts must differ, or First throws. A missing end counts as a change: two lines
        // against the same two and a third give 3.
        return 1 + Enumerable.Range(0, Math.Max(x.Length, y.Length)).First(i => i >= x.Length || i >= y.Length || x[i] != y[i]);
    }

    [Fact]
    public void A_table_refuses_what_its_reader_would_misread()
    {
        // The table has two columns. An array of two numbers fills a row, but a comma or line
        // break inside a cell, or a third cell, throws.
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
