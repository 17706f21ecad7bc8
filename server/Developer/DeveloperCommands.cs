using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>Carries out the commands of the developers' popup. Without the developer setting every one is refused.</summary>
sealed class DeveloperCommands : Handlers
{
    /// <summary>Lets the answer reach the client before the connection is closed.</summary>
    const double disconnectDelaySeconds = 0.5;

    public A_CHEAT_KEY R_CHEAT_KEY(R_CHEAT_KEY m)
    {
        if (!DevTools.isOn)
            throw Refuse(CommandRefusal.switchedOff);
        var command = new CheatParser(m.strCheat);
        long uid = 0;
        switch (command.readCommand)
        {
            case var _ when command.moneyType is { } money:
                AddMoney(money, Numbers(command, 1)[0]);
                break;
            case "/exp":
                AddExperience(Numbers(command, 1)[0]);
                break;
            case "/item":
                AddItem(ReadItem(command));
                break;
            case "/player":
                uid = Cards.Add(db, me, ReadCard(command))[0].uid;
                break;
            case "/mailItem":
                MailItem(ReadItem(command));
                break;
            case "/mailPlayer":
                Mail(me.id, MailKind.Office, null, [ReadCard(command)]);
                break;
            case "/disconnect":
                var link = connection;
                Later(disconnectDelaySeconds, (DeveloperCommands _) => link.Close());
                break;
            default:
                throw Refuse(CommandRefusal.unknownCommand);
        }
        return new() { cheat = m.strCheat, uid = uid };
    }

    /// <summary>The words after the command, which must be exactly this count of numbers.</summary>
    static int[] Numbers(CheatParser command, int count)
    {
        Require(command.aryText.Length == count + 1);
        return [.. Enumerable.Range(1, count).Select(i => command.readInt(i) ?? throw Refuse(CommandRefusal.badNumber))];
    }

    static ItemRow ReadItem(CheatParser command)
    {
        int[] numbers = Numbers(command, 2);
        Require(ItemTBL.Find(numbers[0]) != null);
        return new(numbers[0], numbers[1]);
    }

    static NewCard ReadCard(CheatParser command)
    {
        int[] numbers = Numbers(command, 2);
        Require(PlayerTBL.Find(numbers[0]) != null && numbers[1] is >= 0 and <= EnchantBasicStatData.maxEnchant);
        return new(numbers[0], numbers[1]);
    }

    static void Require(bool holds)
    {
        if (!holds)
            throw Refuse(CommandRefusal.badNumber);
    }

    void AddMoney(MoneyType money, long amount)
    {
        if (me.Money(money) + amount < 0)
            throw Refuse(Reason.NoMoney);
        me.AddMoney(money, amount);
    }

    /// <summary>The level follows at once, as on the client. The rewards of the levels passed are not given.</summary>
    void AddExperience(int points)
    {
        Require(me.exp + points >= 0);
        me.exp += points;
        me.level = UserLevelTBL.GetLevelFromExp(me.exp);
        Progress.Reach(me, Mission.MissionKind.UserLevel, me.level);
    }

    /// <summary>A negative count takes away at most what is held. Money and experience have their own commands.</summary>
    void AddItem(ItemRow item)
    {
        Require(Wallet.IsStoredAsItem(item.itemTID));
        long held = me.Held(db, item.itemTID);
        // Messages carry counts as 32-bit numbers, and the client negates this one.
        Require(held + item.count <= int.MaxValue && item.count != int.MinValue);
        if (item.count >= 0)
            Give(me, MailKind.Office, [item]);
        else
            me.Pay(db, item.itemTID, Math.Min(held, -item.count));
    }

    void MailItem(ItemRow item)
    {
        Require(item.count > 0);
        Mail(me.id, MailKind.Office, [item]);
    }
}
