/*
 * Drives the developer command popup from the keyboard, with a client and a server running.
 * EnterWithPopup switches the tools on at both ends and opens the popup, Send types one command
 * and waits for its answer, and Holdings sums up what the client believes the account owns.
 * Comparing two such summaries shows whether a command changed anything, or whether client and
 * server agree.
 */
using Engine;

namespace Tests.Developer;

public sealed class CommandPopupTests : WorldTest
{
    const string field = "CheatKeyPopupUI/Command";

    Player EnterWithPopup()
    {
        world.Server(static () => DevTools.isOn = true);
        var ann = world.EnterLobby("ann");
        ann.Do(static () =>
        {
            DevTools.isOn = true;
            DevTools.Start(DevTool.Commands);
            user.WaitFor(field);
        });
        return ann;
    }

    /// <summary>Types where the focus is, as the popup promises to keep it.</summary>
    static void Send(string command)
    {
        // The field is never pressed first, so a popup that lost the focus after a command would
        // fail the next one.
        foreach (char c in command)
            Input.Type(c);
        user.Strike(Key.Enter);
        user.WaitUntilGone("WaitingUI");
    }

    /// <summary>
    /// Items and cards are sorted by their ids, so that two summaries differ only in content and
    /// not in the order of loading.
    /// </summary>
    static string Holdings()
    {
        var me = UserInfo.Inst;
        var money = Enumerable.Range(0, (int)MoneyType.Max).Select(type => me.GetMoney((MoneyType)type));
        var items = me.items.all.OrderBy(item => item.tID).Select(item => (item.tID, item.count));
        var cards = me.team.players.GetPlayers().OrderBy(card => card.cardUID).Select(card => (card.cardUID, card.cardTID, card.enchant));
        return $"{me.accountLevelUp.userLevel.value} {me.accountLevelUp.accuLevel} {string.Join(' ', money)} {string.Concat(items)} {string.Concat(cards)}";
    }

    [Fact]
    public void The_client_shows_at_once_what_the_server_has_stored()
    {
        var ann = EnterWithPopup();
        string shown = ann.Get(static () =>
        {
            var me = UserInfo.Inst;
            // Items the account doesn't have yet, so the counts below start from nothing.
            int[] items = [.. ItemTBL.all.Keys.Where(id => id > 9_001_000 && me.items.GetItemByTID(id) == null)];
            var (gold, cards) = (me.GetMoney(MoneyType.Gold), me.team.playerCount);
            Send("  /gold 500 ");
            Assert.Equal(gold + 500, me.GetMoney(MoneyType.Gold));
            Assert.Contains("/gold 500", user.Read("CheatKeyPopupUI/Result"));
            foreach (string command in new[] { "/gold -200", "/cash 1", "/tp 2", "/pp 3", "/mp 4", "/exp 5000" })
                Send(command);
            Send($"/item {items[0]} 9");
            Send($"/item {items[1]} 2");
            // Taking 3 from 2 leaves no entry at all, rather than a count of -1 or 0; the check
            // below expects null.
            Send($"/item {items[1]} -3");
            Send($"/player {PlayerTBL.all.Keys.First()} 7");
            Assert.Equal((9, null), (me.items.GetItemByTID(items[0])!.count, me.items.GetItemByTID(items[1])));
            // The number of cards before the command is the index of the card it added.
            Assert.Equal(7, me.team.players[cards].enchant);
            Assert.True(me.accountLevelUp.userLevel.value > 1);
            return Holdings();
        });
        // A new session has to load everything from the server, so an equal summary proves that
        // the client's own changes match what was stored.
        world.Leave(ann);
        ann = world.Enter("ann");
        ann.Do(Login.SignIn);
        Assert.Equal(shown, ann.Get(Holdings));
    }

    [Fact]
    public void Refusals_history_and_keys() =>
        EnterWithPopup()
            .Do(static () =>
            {
                string before = Holdings();
                // The second has two blanks before its number and the third a letter for a digit;
                // both count as bad numbers, not as unknown commands.
                foreach (var (command, text) in new[] { ("/fly", 119000005), ("/gold  5", 119000006), ("/cash l", 119000006) })
                {
                    Send(command);
                    Assert.Equal(Manage.Utility.GetString(text), user.Read("MessagePopupUI/Message"));
                    user.Wait(0.4f);
                    user.Strike(Key.Enter);
                    user.WaitUntilGone("MessagePopupUI");
                }
                Assert.Equal(before, Holdings());

                // Up goes from the newest command to the oldest and stays there, hence "/fly"
                // twice. Down comes back and stops at the newest in the same way. Refused commands
                // are remembered too.
                Key[] keys = [Key.Up, Key.Up, Key.Up, Key.Up, Key.Down, Key.Down, Key.Down];
                Assert.Equal(["/cash l", "/gold  5", "/fly", "/fly", "/gold  5", "/cash l", "/cash l"], keys.Select(TextAfter).ToArray());

                // Elsewhere these keys switch the frame rate and the log, but while the field has
                // the focus they must do neither.
                user.Strike(Key.L);
                user.Strike(Key.F3);
                Assert.True(FPSDisplay.isShow && !DevLogManager.logTool!.isShown);
                user.GoBack();
                Assert.False(user.Sees(field));
                user.Strike(Key.F2);
                Assert.Equal("", InputField.focused!.text);

                Send("/disconnect");
                user.Until("the connection is lost", () => NetworkManager.Inst.IsReconnect(SERVER_TYPE.GSERVER));

                static string TextAfter(Key key)
                {
                    user.Strike(key);
                    return InputField.focused!.text;
                }
            });

    [Fact]
    public void Without_the_setting_there_is_no_popup() =>
        world
            .EnterLobby("ann")
            .Do(static () =>
            {
                // Three ways to the popup are tried, and none may open it while the setting is
                // off.
                DevTools.Start(DevTool.Commands);
                CheatKeyPopupUI.Open();
                user.Strike(Key.F2);
                Assert.False(user.Sees(field));
                Assert.Empty(World.FindAll<FPSDisplay>());
            });
}
