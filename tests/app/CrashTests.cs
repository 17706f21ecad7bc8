namespace Tests.App;

public sealed class CrashTests : GameTest
{
    static void Deep(int n)
    {
        if (n == 0) throw new InvalidOperationException("lost ball");
        Deep(n - 1);
    }

    [Fact]
    public void ACrashIsShownLoggedAndWritten()
    {
        MainUI.SettingUI();
        var e = Assert.Throws<InvalidOperationException>(() => Deep(10));
        AppCrash.CrashProcess(null);
        AppCrash.CrashProcess(e);
        string text = Assert.Single(TakeErrors());
        // The whole trace, then its first six calls in short.
        Assert.Equal(6, text[text.IndexOf("]\n")..].Split("( CrashTests.cs").Length - 1);
        Assert.Contains("( CrashTests.cs", MessagePopupUI.main!.label_Msg.text);
        GameGlobal.LogFile("second");
        string[] lines = File.ReadAllLines(Path.Combine(home, "GameLog.txt"));
        Assert.StartsWith("2026-04-01", lines[0]);
        Assert.EndsWith(", second", lines[^1]);
    }
}
