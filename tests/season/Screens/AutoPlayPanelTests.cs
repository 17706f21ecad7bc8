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
            Layouts.text = _ => language;
            SeasonAutoPlayingUI.Active(1, 3, static () => { });
            Assert.Equal(language, user.Read("SeasonAutoPlayingUI/Title"));
            SeasonAutoPlayingUI.Break();
            Frames(1);
        }
    }

    /// <summary>It is drawn over the toasts.</summary>
    [Fact]
    public void It_leaves_the_toast_before_each_game_readable()
    {
        SeasonAutoPlayingUI.Active(1, 3, static () => { });
        ToastPopupUI.Open("Playing the game…", 60);
        Frames(2);
        var box = MainUI.GetUI<SeasonAutoPlayingUI>(UI.AutoPlaying)!.text_PlayCount.transform.parent!;
        Assert.True(Corners(box)[0].Y > Corners(ToastPopupUI.main!.txtMessage.transform.parent!)[1].Y);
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
