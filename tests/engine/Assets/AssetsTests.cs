/*
 * Checks how Assets finds files by path and type, and how an atlas turns pieces of an SVG drawing
 * into sprites. Both tests write their files with Put and load them again; the second one paints
 * the sprites and compares single pixels.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests;

public class AssetsTests : AssetTest
{
    [Fact]
    public void Paths_find_files_by_type_whatever_their_case_and_never_leave_the_folder()
    {
        // Two files differ only in their ending, so the type asked for has to choose: TextAsset
        // gets the csv.
        Put("TBL/Some.csv", "1,one");
        Put("TBL/Some.xml", "<x/>");
        // A real file just outside the folder. Without it the paths that lead out would give null
        // anyway and prove nothing.
        File.WriteAllText(folder + ".txt", "outside");
        try
        {
            Assert.Equal("1,one", Assets.Load<TextAsset>("tbl/SOME")!.text);
            foreach (
                string path in new[]
                {
                    $"../{Path.GetFileName(folder)}",
                    folder,
                    $"{folder}/TBL/Some",
                    "TBL/../TBL/Some",
                    "/TBL/Some",
                    "TBL/Some.csv",
                    "TBL",
                    "",
                }
            )
                Assert.Null(Assets.Load<TextAsset>(path));
            Assert.Null(Assets.Load<Texture>("TBL/Some"));
            Assert.Null(Assets.Load<GameObject>("TBL/Missing"));
        }
        finally
        {
            // Lies beside the test's folder and not in it, so it is deleted here even when an
            // assertion fails.
            File.Delete(folder + ".txt");
        }
    }

    [Fact]
    public void An_atlas_cuts_its_sprites_from_drawings_and_stands_for_a_folder()
    {
        Put(
            "Art/things.svg",
            """
            <svg xmlns="http://www.w3.org/2000/svg"><defs>
              <g id="plate" data-box="0 0 24 24" data-border="8 4"><path d="M0 0H24V24H0Z"/></g>
              <g id="sign" data-box="0 0 24 24"><path fill="currentColor" d="M0 0H12V24H0Z"/></g>
            </defs></svg>
            """
        );
        Put(
            "Atlas/Common.xml",
            """
            <Atlas>
              <All from="things"/>
              <Sprite name="badge" from="things" piece="plate sign" size="48" fill="night" color="#FF0000"/>
              <Sprite name="gone" from="things" piece="plate nothing"/>
            </Atlas>
            """
        );
        Put("Texture/Badge.xml", """<Atlas><Sprite name="one" from="things" piece="sign" color="#00FF00"/></Atlas>""");

        var plate = Assets.Load<Sprite>("plate")!;
        // A border with two numbers stands for both pairs of sides: "8 4" becomes 8, 4, 8, 4.
        Assert.Equal((new Vector2(24, 24), new Vector4(8, 4, 8, 4)), (plate.size, plate.border));
        Assert.Equal([255, 255, 255, 255], Pixel(plate.image!, 1));
        // A colour name behind the piece's name tints it: (12, 22, 38) is "night", the same as the
        // badge's fill.
        Assert.Equal([12, 22, 38, 255], Pixel(Assets.Load<Sprite>("Common/plate night")!.image!, 1));

        var badge = Assets.Load<Sprite>("Common/badge")!;
        Assert.Equal(new Vector2(48, 48), badge.size);
        // The sign covers only the left half, x below 12, so x = 2 shows its red and x = 20 the
        // plate behind it.
        Assert.Equal([255, 0, 0, 255], Pixel(badge.image!, 2));
        Assert.Equal([12, 22, 38, 255], Pixel(badge.image!, 20));
        Assert.Equal([0, 255, 0, 255], Pixel(Assets.Load<Texture>("Texture/Badge/one")!.image!, 2));
        Assert.Null(Assets.Load<Sprite>("Common/gone"));
        Assert.Contains("Atlas/Common.xml(4): 'Art/things.svg' has no piece 'nothing'", TakeErrors());
    }

    /// <summary>
    /// Paints at 24 by 24 whatever the sprite's size, so x means the same for the badge of 48.
    /// Takes the four bytes of one pixel in row 12: x = 2 starts at (288 + 2) * 4 = 1160.
    /// </summary>
    static byte[] Pixel(SpriteImage image, int x) => image.Paint(24, 24)[((12 * 24 + x) * 4)..((12 * 24 + x) * 4 + 4)];
}
