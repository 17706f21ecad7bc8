/*
 * Lets a test write layout files as text and load them through the real asset loader, whose root
 * points at a temporary folder while the test runs.
 */
using System.Numerics;
using Engine;

namespace Tests.Driver;

/// <summary>Layouts written into a folder of the test's own.</summary>
public abstract class AssetTest : EngineTest
{
    /// <summary>
    /// Field initializers run before the constructors, so the folder exists by the time the first
    /// file is put there.
    /// </summary>
    protected readonly string folder = Directory.CreateTempSubdirectory("assets").FullName;

    protected AssetTest()
    {
        Layouts.Register(GetType().Assembly);
        Put(
            "styles.xml",
            """
            <Styles>
              <Color name="night" value="#0C1626"/>
              <Color name="text" value="#EEF3FA"/>
              <States name="raised" normal="night" pressed="#14233A"/>
              <Style name="body" font="16" color="text"/>
              <Style name="title" base="body" font="20"/>
              <Style name="plain" layout="Frame/Button" colors="raised" color="night"/>
            </Styles>
            """
        );
        Assets.root = folder;
    }

    /// <summary>
    /// The file may name a subfolder, which is made when needed. Forgetting the assets afterwards
    /// lets a rewritten file be read anew.
    /// </summary>
    protected void Put(string file, string text)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        Assets.Forget();
    }

    protected T Open<T>(string layout, string text)
        where T : class
    {
        Put(layout + ".xml", text);
        return Assets.Load<GameObject>(layout)!.Copy().GetInChildren<T>()!;
    }

    public override void Dispose()
    {
        // The base goes first: it sets `Assets.root` back before the folder disappears.
        base.Dispose();
        Directory.Delete(folder, true);
    }
}
