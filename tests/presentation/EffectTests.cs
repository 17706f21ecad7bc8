/*
 * Runs texture effects for a few frames and reads back the offsets and material values that they
 * produce.
 */
using System.Numerics;
using Engine;

namespace Tests;

public sealed class EffectTests : EngineTest
{
    static T OnMesh<T>()
        where T : Component, new()
    {
        var sign = new GameObject("Sign");
        // A quarter in both directions shows one cell of a sheet of 4 by 4.
        sign.AddComponent<MeshRenderer>().material.Set("_MainTex_ST", new(0.25f, 0.25f, 0, 0));
        return sign.AddComponent<T>();
    }

    [Fact]
    public void Textures_scroll_by_real_time_and_sheets_play_their_frames()
    {
        var scroll = OnMesh<UVanimator>();
        scroll.speed = 0.5f;
        var sheet = OnMesh<TileUVAnimator>();
        (sheet.tile_x, sheet.tile_y, sheet.fps) = (4, 4, 10);
        Clock.timeScale = 0.5f;
        Frames(11, 0.1f);
        Clock.timeScale = 0;
        Frames(5, 0.1f);
        // The scroll ignores the half speed but stops at scale 0: 11 frames of 0.1 s at speed 0.5
        // make 0.55. The sheet follows scaled time: 0.55 s at 10 fps is frame 5, in column 1 and
        // row 1.
        Assert.Equal(0.55f, scroll.textureOffset.X, 0.001f);
        Assert.Equal((5, new Vector2(0.25f, 0.75f)), (sheet.currIndex, sheet.textureOffset));
    }

    [Fact]
    public void A_driver_writes_its_fields_into_the_material_and_reads_defaults_without_one()
    {
        var picture = new GameObject("Picture").AddComponent<Image>();
        picture.material = new();
        var driver = picture.gameObject.AddComponent<GUFX_Simple>();
        var idle = new GameObject("Bare").AddComponent<GUFX_Simple>();
        // Both fields are set to 3, so the 0 read from the bare one is due to its missing
        // material.
        driver.TailBrightness = idle.TailBrightness = 3;
        Frames(1);
        Assert.Equal(3, picture.material.Get("_TailBrighten").X);
        Assert.Equal((0, new Vector4(1, 1, 0, 0)), (idle.TailBrighten, idle.TailCoords));
    }
}
