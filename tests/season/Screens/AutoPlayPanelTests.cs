/*
 * Checks the panel that is shown while several games are played in a row: its texts must follow
 * the language, and it must not cover what the user wants to read. Both tests open it with Active
 * and close it with Break.
 */
using System.Numerics;
using Engine;
using Season;

namespace Tests.Seasons;

public sealed class AutoPlayPanelTests : PanelTest
{
    /// <summary>The panel outlives its scenes, so a change of language doesn't build it again by itself.</summary>
    [Fact]
    public void It_speaks_the_language_of_the_next_games()
    {
        foreach (string language in new[] { "English", "Korean" })
        {
            // Each text is now the name of its language, so the title tells which one the panel
            // was filled with.
            Layouts.text = _ => language;
            SeasonAutoPlayingUI.Active(1, 3, static () => { });
            Assert.Equal(language, user.Read("SeasonAutoPlayingUI/Title"));
            SeasonAutoPlayingUI.Break();
            // The closing gets a frame before the panel is opened again.
            Frames(1);
        }
    }

    /// <summary>It is drawn over the pages and the toasts.</summary>
    [Theory]
    [InlineData(720)]
    [InlineData(800)]
    [InlineData(960)]
    public void It_leaves_the_last_results_and_the_toast_before_each_game_readable(int height)
    {
        // The width stays the same, so each height is another shape of screen.
        machine.windowSize = new(1280, height);
        var hub = Layouts.Load("UIs/Season/SeasonMainSceneUI")!.Copy();
        GameObjectUtil.AttachObject_UI(MainUI.Layer((int)UIDepth.SceneUI), hub);
        SeasonAutoPlayingUI.Active(1, 3, static () => { });
        ToastPopupUI.Open("Playing the game…", 60);
        Frames(2);
        var box = MainUI.GetUI<SeasonAutoPlayingUI>(UI.AutoPlaying)!.text_PlayCount.transform.parent!;
        var results = hub.GetInChildren<SeasonDaysUI>()!.flags.Select(static flag => flag.text_Result.transform);
        Assert.All(
            results.Append(ToastPopupUI.main!.txtMessage.transform.parent!),
            read => Assert.True(Corners(box)[0].Y >= Corners(read)[1].Y)
        );
        SeasonAutoPlayingUI.Break();
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    static Vector3[] Corners(Transform panel)
    {
        var corners = new Vector3[4];
        ((RectTransform)panel).GetWorldCorners(corners);
        return corners;
    }
}
