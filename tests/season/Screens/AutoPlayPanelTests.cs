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
}
