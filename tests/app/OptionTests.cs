/*
 * Checks the game's settings: units that keep a value under a key in Prefs, and the choices of
 * language, match speed, window and drawing size. The tests that depend on a device put a
 * HeadlessPlatform into Host.platform and set it back to null as their last step. Stored values
 * are mostly read through a new unit on the same key, so what is checked is the stored value and
 * not the memory of an instance.
 */
using Engine;
using Option.Units;

namespace Tests.App;

public sealed class OptionTests : EngineTest
{
    [Fact]
    public void A_setting_is_written_and_acted_on_only_when_it_changes()
    {
        var acted = new List<int>();
        var unit = new Integer("Test.Number", 3, acted.Add);
        unit.Set(3);
        Assert.False(Prefs.HasKey("Test.Number"));
        unit.val = 4;
        // The 3 comes just once, though it is both the default and the argument of Set; the 4
        // comes through the setter of val.
        Assert.Equal([3, 4], acted);
        Assert.Equal(4, new Integer("Test.Number", 3).val);
        Assert.Equal("<color=white>Test.Number</color> (<color=yellow>4</color>)", unit.ToString());
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(0, false)]
    [InlineData(-1, false)]
    public void A_switch_is_on_above_zero(int stored, bool isOn)
    {
        Prefs.SetInt("Test.Switch", stored);
        // The default is true, so the false for 0 and -1 can only come from the stored number.
        Assert.Equal(isOn, new Option.Units.Boolean("Test.Switch", true).val);
    }

    /// <summary>
    /// Texts and names are chosen apart: a Japanese device gets Japanese texts but English names, a
    /// Korean one gets Korean for both.
    /// </summary>
    [Theory]
    [InlineData(DeviceLanguage.Korean, Option.Language.Type.KOR, Option.Language.Type.KOR)]
    [InlineData(DeviceLanguage.Japanese, Option.Language.Type.JPN, Option.Language.Type.ENG)]
    [InlineData(DeviceLanguage.Other, Option.Language.Type.ENG, Option.Language.Type.ENG)]
    public void The_devices_language_is_the_first_choice(DeviceLanguage device, Option.Language.Type texts, Option.Language.Type names)
    {
        Host.platform = new HeadlessPlatform { language = device };
        Assert.Equal((texts, names), (Option.Language.GetSystemLanguage(), Option.Language.GetPlayerLanguage()));
        Host.platform = null;
    }

    /// <summary>No screen has a switch for it any more.</summary>
    [Fact]
    public void A_start_ends_the_fast_matches_of_an_older_version()
    {
        Host.platform = new HeadlessPlatform();
        Option.Match.isSpeed3X = true;
        AppMaster.Initialize();
        // Read with true as the default: false proves that the start has written it.
        Assert.False(new Option.Units.Boolean("Match.IsSpeed3X", true).val);
        Host.platform = null;
    }

    [Fact]
    public void The_next_start_opens_the_window_as_F11_has_left_it()
    {
        Host.platform = new HeadlessPlatform();
        var app = AppMaster.appMgr;
        foreach (bool fills in new[] { true, false })
        {
            // The key tells only the window.
            Host.platform.isFullScreen = fills;
            World.Quit();
            // The platform is turned round after quitting and the default is the opposite too, so
            // only what was stored on quitting can give the expected value.
            Host.platform.isFullScreen = !fills;
            Assert.Equal(fills, new Option.Units.Boolean("Graphic.FullScreen", !fills).val);
        }
        app.gameObject.Destroy();
        Host.platform = null;
    }

    [Fact]
    public void The_drawing_follows_the_window_or_keeps_to_720_lines()
    {
        Host.platform = new HeadlessPlatform { windowSize = new(2400, 1080) };
        Option.Graphic.isFixedResolution = true;
        Option.Graphic.OnAdjustResoultion();
        // 1080 lines shrink to 720 by 1.5, and the width with them: 2400 / 1.5 = 1600. Without the
        // fixed resolution it is null.
        Assert.Equal(new(1600, 720), Host.resolution);
        Option.Graphic.isFixedResolution = false;
        Option.Graphic.OnAdjustResoultion();
        Assert.Null(Host.resolution);
        Host.platform = null;
    }
}
