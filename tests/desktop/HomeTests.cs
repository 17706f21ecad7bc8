/*
 * Checks that the program's home folder is made with rights for its owner only, and that bad
 * network settings are refused with the name of their file.
 */
namespace Tests.Start;

public sealed class HomeTests : IDisposable
{
    /// <summary>
    /// Only a path so far: each test has to create the folder, or the deletion in Dispose would
    /// throw.
    /// </summary>
    readonly string home = Path.Combine(Path.GetTempPath(), "pennant-" + Guid.NewGuid().ToString("n"));

    [Fact]
    public void A_new_home_is_for_its_owner_alone()
    {
        Desktop.Program.MakeHome(home);
        Assert.True(Directory.Exists(home));
        // Windows has no Unix file modes, and asking for one there throws.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(home));
    }

    [Theory]
    [InlineData("{ \"identity\": 5 }")]
    [InlineData("{ \"port\": 70000 }")]
    [InlineData("{ \"server\": \"192.168.0.2\" }")]
    [InlineData("{ \"listen\": \"everywhere\" }")]
    public void Settings_that_make_no_sense_are_told_with_their_file(string text)
    {
        Directory.CreateDirectory(home);
        File.WriteAllText(Path.Combine(home, "network.json"), text);
        Assert.Contains("network.json", Assert.Throws<InvalidDataException>(() => NetworkSettings.Load(home)).Message);
    }

    public void Dispose() => Directory.Delete(home, true);
}
