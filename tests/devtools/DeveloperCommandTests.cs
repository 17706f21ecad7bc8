/*
 * Sends developer commands straight to the server, without the popup, and checks the answer as
 * well as the database. Holdings takes the account and the totals of items, cards and mails, so a
 * test can compare the state before and after.
 */
using Bench;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.Developer;

/// <summary>The server's half of the command popup.</summary>
public sealed class DeveloperCommandTests : ServerTest
{
    readonly BareClient client;

    public DeveloperCommandTests() => client = NewPlayer("ann");

    A_CHEAT_KEY Send(string command) => client.Ask(new R_CHEAT_KEY { strCheat = command });

    /// <summary>
    /// Holdings also finds its account through this, which works because the constructor's player
    /// is the one account not run by the computer.
    /// </summary>
    long Number(Sql query) => servers.db.One(query, r => r.Long());

    (Account?, long, long, long) Holdings() =>
        (
            Account.Load(servers.db, (int)Number($"SELECT id FROM account WHERE NOT computer")),
            Number($"SELECT coalesce(sum(count), 0) FROM item"),
            Number($"SELECT count(*) FROM card"),
            Number($"SELECT count(*) FROM mail")
        );

    [Fact]
    public void Without_the_setting_every_command_is_refused()
    {
        var before = Holdings();
        Assert.Equal(CommandRefusal.switchedOff, Send("/gold 500").result);
        Assert.Equal(before, Holdings());
    }

    [Fact]
    public void A_bad_command_changes_nothing()
    {
        // The limits matter here: 2147483648 is one more than an int holds, while -2147483648 just
        // fits and is refused all the same. "/gold -2000000000" is a proper number, but more than
        // the account can pay.
        DevTools.isOn = true;
        (byte result, string[] commands)[] cases =
        [
            (CommandRefusal.unknownCommand, ["", "/Gold 5", "gold 5", "/fly"]),
            (CommandRefusal.badNumber, ["/gold", "/gold  5", "/gold five", "/gold 5 5", "/gold 2147483648", "/exp -1"]),
            (CommandRefusal.badNumber, ["/item 3", "/item 99 1", $"/item {gold} 1", "/item 3 -2147483648", "/mailItem 3 0"]),
            (CommandRefusal.badNumber, ["/player 99 0", "/player 101 11", "/player 101 -1", "/mailPlayer 99 0"]),
            (Reason.NoMoney, ["/gold -2000000000"]),
        ];
        var before = Holdings();
        // The command is part of both tuples only so that a failure names it.
        foreach (var (result, commands) in cases)
        foreach (string command in commands)
            Assert.Equal((command, result), (command, Send(command).result));
        Assert.Equal(before, Holdings());
    }

    [Fact]
    public void Mail_commands_fill_the_mailbox()
    {
        DevTools.isOn = true;
        var (account, items, cards, mails) = Holdings();
        Assert.Equal("/mailItem 3 7", Send("/mailItem 3 7").cheat);
        Assert.Equal(0, Send("/mailPlayer 101 4").uid);
        // Only the mails grow, by one for each command; items and cards stay as they were.
        Assert.Equal((account, items, cards, mails + 2), Holdings());
    }
}
