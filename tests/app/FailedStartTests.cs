/*
 * Starts the game while something is wrong, reads the message at the login, mends the fault and
 * presses OK to see the next try reach the title. `Break` both causes a fault and returns the
 * action that removes it, which has to run before OK is pressed. The last test has a port in the
 * settings that differs from the one in use, which is told without keeping the game from starting.
 */
using Engine;

namespace Tests.App;

/// <summary>What keeps the game from starting is said at the login, and once it is put right, OK leads on.</summary>
public sealed class FailedStartTests : GameTest
{
    readonly TestServers servers;
    readonly ScreenUser user;

    public FailedStartTests()
    {
        // Comes before the user, whose waiting moves these servers on by calling `Step`.
        servers = new TestServers(home);
        user = new ScreenUser(servers.Step);
        LoginScene.asksFirst = false;
    }

    public override void Dispose()
    {
        servers.Dispose();
        base.Dispose();
    }

    void Write(string settings) => File.WriteAllText(Path.Combine(home, "network.json"), settings);

    /// <summary>Breaks something, and returns what puts it right.</summary>
    Action Break(string what)
    {
        // Kept for the returned action, since the default case, used by "servers" and "silence",
        // overwrites the ports.
        var ports = ServerPorts.current;
        switch (what)
        {
            case "settings":
                // The closing brace is missing, so loading fails and the message can name the file
                // and the line.
                Write("{ \"port\": 7777");
                NetworkSettings.TryLoad(home);
                return () => Write("{}");
            default:
                ServerPorts.current = new(0, 0, 0, 0);
                return () => ServerPorts.current = ports;
        }
    }

    [Theory]
    [InlineData("settings", "network.json, line 1")]
    [InlineData("servers", "servers can't start.\nClick OK to restart.\nthe disk is full")]
    [InlineData("silence", "can't be reached")]
    public void It_is_told_and_the_next_try_goes_on(string what, string told)
    {
        var mend = Break(what);
        AppScene.Load(SceneType.LogoScene, true);
        if (what == "servers")
        {
            // With all ports at 0 and no known problem the login goes on waiting, so after a
            // second there is no message yet. Once the problem is set, its text and its reason
            // must both appear.
            user.WaitFor<LoginScene>();
            user.Wait(1);
            Assert.False(user.Sees("Message"));
            StartProblem.current = new(StartProblem.serversCantStart, "the disk is full");
        }
        user.WaitFor("MessagePopupUI");
        Assert.Contains(told, user.Read("Message"));
        TakeErrors();
        mend();
        user.Press("MessagePopupUI/Ok");
        user.WaitFor<LogoScene>();
        user.WaitFor("Click to play");
        Assert.Null(StartProblem.current);
    }

    [Fact]
    public void A_host_is_told_that_his_port_is_taken()
    {
        // Flipping the lowest bit gives a neighbouring port that surely differs, such as 7776 for
        // 7777. The message names this wanted port.
        Write($"{{ \"port\": {ServerPorts.current.game ^ 1} }}");
        NetworkSettings.Load(home);
        AppScene.Load(SceneType.LogoScene, true);
        user.WaitFor("Click to play");
        Assert.Contains($"port {ServerPorts.current.game ^ 1} is taken", user.Read("Message"));
    }
}
