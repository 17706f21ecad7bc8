/*
 * Checks where assets are loaded from and how the model table keeps them. The constructor writes
 * two built-in files and adds a bundle in memory that has only Both, with another text, so the
 * text that comes back tells its source.
 */
using System.IO.Compression;
using System.Text;
using Engine;
using Tarq.Asset;
using Bundle = Engine.Bundle;
using Parts = Tarq.Model.Resources;

namespace Tests.App;

public sealed class AssetTests : EngineTest
{
    public AssetTests()
    {
        Directory.CreateDirectory(Path.Combine(home, "Data"));
        File.WriteAllText(Path.Combine(home, "Data/Both.txt"), "built in");
        File.WriteAllText(Path.Combine(home, "Data/Old.txt"), "built in");
        Assets.root = home;
        var zip = new MemoryStream();
        // The zip is complete only once the archive is disposed, so its bytes are taken after this
        // block.
        using (var archive = new ZipArchive(zip, ZipArchiveMode.Create, true))
        using (var entry = archive.CreateEntry("Both.txt").Open())
            entry.Write(Encoding.UTF8.GetBytes("downloaded"));
        Bundles.Add("data", new Bundle("data", zip.ToArray()));
    }

    /// <summary>
    /// Old is not in the bundle and falls back to the file, found despite the backslash and small
    /// letters.
    /// </summary>
    [Theory]
    [InlineData("Data/Both", true, "downloaded")]
    [InlineData("Data/Both", false, "built in")]
    [InlineData("data\\old", true, "built in")]
    [InlineData("../Data/Old", true, null)]
    [InlineData("Data/None", true, null)]
    public void A_downloaded_asset_goes_before_the_built_in_one(string path, bool fromBundles, string? text) =>
        Assert.Equal(text, AssetManager.LoadAsset<TextAsset>(path, fromBundles)?.text);

    [Fact]
    public void The_model_layer_keeps_what_it_loaded_under_the_callers_key()
    {
        var table = Parts.ModelTable;
        var loaded = table.Load<TextAsset>("key", "Data", "Both", true);
        Assert.Equal("downloaded", loaded!.text);
        // The key alone decides: None exists nowhere, yet the first asset comes back.
        Assert.Same(loaded, table.Load<TextAsset>("key", "Data", "None", true));
        // Of another kind there is none under this key, and nothing is loaded for it.
        Assert.Null(table.Load<Texture>("key", "Data", "Both", true));
        None(errors);
        Assert.Null(table.Load<TextAsset>("Data", "None", true));
        Assert.Equal(2, TakeErrors().Length);
        // The failed loads have added nothing, and a key in use is not overwritten.
        Assert.Equal((1, false), (table.Count(), table.Add("key", "x", true)));
    }
}
