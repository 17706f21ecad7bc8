/*
 * Takes away a table and makes the data folder unusable, then checks that the player's message
 * names the path that failed and the servers' errors name the missing table.
 */
namespace Tests.Missions;

public sealed class FailedServerTests : WorldTest
{
    /// <summary>Most often because the disk is full: then the folder can't be written to.</summary>
    [Fact]
    public void Who_opens_a_page_that_the_servers_fail_to_load_reads_what_keeps_them_from_it()
    {
        var player = world.EnterLobby("one");
        world.Server(static () => db.Run($"DROP TABLE friend_request"));
        player.Do(static () =>
        {
            string folder = Engine.Host.dataFolder,
                full = Path.Combine(folder, "full");
            File.WriteAllText(full, "");
            // The folder is now a plain file, so nothing can be written beneath it.
            Engine.Host.dataFolder = full;
            user.Press("Friends");
            string text = user.WaitFor<MessagePopupUI>().label_Msg.text;
            // Restored before the assertion, so a failing comparison doesn't leave it broken.
            Engine.Host.dataFolder = folder;
            Assert.Contains(full, text);
        });
        Assert.All(
            world.Server(static () => ServerSide.TakeErrors()),
            static error => Assert.Contains("no such table: friend_request", error)
        );
    }
}
