/*
 * Checks that settings survive a restart and that an unreadable file costs neither the program nor
 * the file. Restart assigns the path to itself, which makes Prefs forget what it holds in memory,
 * so later reads have to come from the disk.
 */
using Engine;

namespace Tests.EngineTests;

public class PrefsTests : EngineTest
{
    /// <summary>As if the program had ended and started again.</summary>
    static void Restart() => Prefs.file = Prefs.file;

    [Fact]
    public void Settings_last_without_being_saved_and_keep_their_kind()
    {
        Prefs.SetInt("volume", 7);
        Prefs.SetFloat("speed", 1);
        Prefs.SetString("name", "홍길동 \"A\"\n");
        Prefs.SetString("gone", "x");
        Prefs.DeleteKey("gone");
        Restart();
        Assert.Equal((7, 1f, "홍길동 \"A\"\n"), (Prefs.GetInt("volume"), Prefs.GetFloat("speed"), Prefs.GetString("name")));
        // A number stored as a float isn't handed out as an int; the caller gets the default, 3.
        Assert.Equal((3, false), (Prefs.GetInt("speed", 3), Prefs.HasKey("gone")));
    }

    [Theory]
    [InlineData("{ \"volume\": \"i7\"")]
    [InlineData("{ \"volume\": \"x7\" }")]
    [InlineData("")]
    public void A_damaged_file_is_kept_aside(string content)
    {
        Directory.CreateDirectory(home);
        File.WriteAllText(Prefs.file, content);
        Assert.Equal(5, Prefs.GetInt("volume", 5));
        // The unreadable file is reported exactly once, and the read before it falls back to its
        // default of 5.
        Assert.Contains("damaged", Assert.Single(TakeErrors()));
        Prefs.SetInt("volume", 1);
        Restart();
        Assert.Equal(1, Prefs.GetInt("volume"));
        // The new setting went into a fresh file, while the old content stays unchanged under
        // another name.
        Assert.Equal(content, File.ReadAllText(Directory.GetFiles(home, "*.damaged-*").Single()));
    }
}
