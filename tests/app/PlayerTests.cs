/*
 * Checks that a Player runs a second game in this process with its own world, clock and log. Code
 * enters it through Do and Get, and Step advances it.
 */
using Engine;

namespace Tests.Driver;

public class PlayerTests : EngineTest
{
    [Fact]
    public void Two_games_in_one_process_know_nothing_of_each_other()
    {
        int steps = 0;
        using var other = new Player(Path.Combine(home, "other"), home, () => steps++);
        // A captured string may cross to the other side; the GameObject further down may not.
        string name = "over there";
        other.Do(() => new GameObject(name));
        other.Step();
        Assert.Equal("over there", other.Get(() => World.rootObjects[0].name));
        Assert.Empty(World.rootObjects);
        // Only the other game was stepped, so this clock still stands at 0.
        Assert.Equal((0, 1), (Clock.frame, other.Get(() => Clock.frame)));

        var mine = new GameObject("mine");
        Assert.Contains("these stayed here:", Assert.Throws<InvalidOperationException>(() => other.Do(() => mine.Destroy())).Message);
        other.Do(() => Log.Error("on purpose"));
        Assert.Equal(["on purpose"], other.TakeErrors());
        Assert.Contains(
            "can't press 'Ok'",
            Assert
                .ThrowsAny<Exception>(() =>
                    other.Do(() =>
                    {
                        // No such button exists, so a short limit keeps the wait brief.
                        OtherSide.user.timeoutSeconds = 0.1;
                        OtherSide.user.Press("Ok");
                    })
                )
                .Message
        );
        Assert.True(steps > 0);
    }
}
