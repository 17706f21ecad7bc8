/*
 * Carries the changes to the user's own account between client and server. An OnSend_ method fills
 * a request and hands it to Send; the matching OnRecv_ method reads the answer with Recv and, once
 * the result is OK, copies the server's figures into userInfo or userTeam. Gold and cash arrive as
 * new totals, not as differences. Fields lists a message's values in wire order, so both ends have
 * to agree on that order. The settings go out as a Notice and have no reader here.
 */
namespace Net;

/// <summary>The user's name, nation and team, the room for his cards, his level rewards and his settings.</summary>
partial class GProtocol
{
    /// <summary>
    /// Overwrites both balances with the server's totals, so no price is worked out on this side.
    /// With 500 gold held and an answer of 420, the balance becomes 420, and the same answer
    /// applied twice still leaves 420.
    /// </summary>
    static void SetGoldCash(long gold, long cash)
    {
        userInfo.SetMoney(MoneyType.Gold, gold);
        userInfo.SetMoney(MoneyType.Cash, cash);
    }

    public sealed class R_USER_PLAYERINVEN_EXTEND : Request<A_USER_PLAYERINVEN_EXTEND>;

    public sealed class A_USER_PLAYERINVEN_EXTEND : Answer
    {
        public int inventorySize;
        public long gold,
            cash;

        public override void Fields(Wire w) => w.Int(ref inventorySize).Long(ref gold).Long(ref cash);
    }

    public static Result OnSend_R_USER_PLAYERINVEN_EXTEND() => Send(new R_USER_PLAYERINVEN_EXTEND());

    public static Result OnRecv_A_USER_PLAYERINVEN_EXTEND(PacketReader reader, out int resultInventorySize)
    {
        var result = Recv(reader, out A_USER_PLAYERINVEN_EXTEND a);
        // Set before the result is tested, because an out parameter needs a value on the failing
        // path too. Callers have to look at the result before they use it.
        resultInventorySize = a.inventorySize;
        if (!result.isOK)
            return result;
        SetGoldCash(a.gold, a.cash);
        userInfo.SetPlayerInvenMaxCount(a.inventorySize);
        return result;
    }

    /// <summary>Why a name won't do.</summary>
    public static class NameRefusal
    {
        /// <summary>
        /// The numbers have gaps: 1 and 4 have no name here, so code that turns a refusal into a
        /// text needs a default case.
        /// </summary>
        public const byte characters = 2;
        public const byte length = 3;
        public const byte unchanged = 5;
        public const byte taken = 6;
        public const byte slang = 7;
    }

    public sealed class R_USER_NAME_CHECK : SafeRequest<A_USER_NAME_CHECK>
    {
        public string accountName = "";

        public override void Fields(Wire w) => w.Text(ref accountName);
    }

    public sealed class A_USER_NAME_CHECK : Answer;

    /// <summary>
    /// Trims just as the rename request does, so the name that is checked is the name that is later
    /// asked for: " Bob " goes out as "Bob" both times. A null name throws here, before anything is
    /// sent.
    /// </summary>
    public static Result OnSend_R_USER_NAME_CHECK(string accountName) => Send(new R_USER_NAME_CHECK { accountName = accountName.Trim() });

    public static Result OnRecv_A_USER_NAME_CHECK(PacketReader reader) => Recv<A_USER_NAME_CHECK>(reader);

    public sealed class R_USER_NAME_UPDATE : Request<A_USER_NAME_UPDATE>
    {
        public string accountName = "";

        public override void Fields(Wire w) => w.Text(ref accountName);
    }

    public sealed class A_USER_NAME_UPDATE : Answer
    {
        public string accountName = "";
        public int nameChangeCount;
        public long gold,
            cash;

        public override void Fields(Wire w) => w.Text(ref accountName).Int(ref nameChangeCount).Long(ref gold).Long(ref cash);
    }

    public static Result OnSend_R_USER_NAME_UPDATE(string accountName) => Send(new R_USER_NAME_UPDATE { accountName = accountName.Trim() });

    public static Result OnRecv_A_USER_NAME_UPDATE(PacketReader reader)
    {
        var result = Recv(reader, out A_USER_NAME_UPDATE a);
        if (!result.isOK)
            return result;
        // The name comes from the answer, not from what was typed, so the client shows what the
        // server has stored.
        userInfo.ChangeName(a.accountName);
        userInfo.SetNameChangeCount(a.nameChangeCount);
        SetGoldCash(a.gold, a.cash);
        // Comes after the name, the count and the money are set, so that the bar is redrawn from
        // the new values.
        MainTopUI.Refresh();
        return result;
    }

    public sealed class R_TEAMID_UPDATE : Request<A_TEAMID_UPDATE>
    {
        public int teamTID;

        public override void Fields(Wire w) => w.Int(ref teamTID);
    }

    public sealed class A_TEAMID_UPDATE : Answer
    {
        public int teamTID,
            teamChangeCount;
        public long gold,
            cash;

        /// <summary>
        /// Neighbours of the same type can be swapped without a compile error; the values would
        /// then land in the wrong fields.
        /// </summary>
        public override void Fields(Wire w) => w.Int(ref teamTID).Int(ref teamChangeCount).Long(ref gold).Long(ref cash);
    }

    public static Result OnSend_R_TEAMID_UPDATE(int teamTID) => Send(new R_TEAMID_UPDATE { teamTID = teamTID });

    public static Result OnRecv_A_TEAMID_UPDATE(PacketReader reader)
    {
        var result = Recv(reader, out A_TEAMID_UPDATE a);
        if (!result.isOK)
            return result;
        userInfo.SetTeamChangeCount(a.teamChangeCount);
        // The team belongs to userTeam, while the number of changes is kept in userInfo with the
        // rest of the account.
        userTeam.SetTeamTID(a.teamTID);
        SetGoldCash(a.gold, a.cash);
        MainTopUI.Refresh();
        return result;
    }

    public sealed class R_USER_NATION_UPDATE : Request<A_USER_NATION_UPDATE>
    {
        public int nationID;

        public override void Fields(Wire w) => w.Int(ref nationID);
    }

    public sealed class A_USER_NATION_UPDATE : Answer
    {
        public int nationTID,
            nationChangeCount;
        public long gold,
            cash;

        public override void Fields(Wire w) => w.Int(ref nationTID).Int(ref nationChangeCount).Long(ref gold).Long(ref cash);
    }

    public static Result OnSend_R_USER_NATION_UPDATE(int nationID) => Send(new R_USER_NATION_UPDATE { nationID = nationID });

    public static Result OnRecv_A_USER_NATION_UPDATE(PacketReader reader)
    {
        var result = Recv(reader, out A_USER_NATION_UPDATE a);
        if (!result.isOK)
            return result;
        // Stores the nation that the answer names; the one sent in the request is not remembered.
        userInfo.ChangeNationTID(a.nationTID);
        userInfo.SetNationChangeCount(a.nationChangeCount);
        SetGoldCash(a.gold, a.cash);
        MainTopUI.Refresh();
        return result;
    }

    public sealed class R_USER_LEVELUP_REWARD : Request<A_USER_LEVELUP_REWARD>
    {
        public int level;

        public override void Fields(Wire w) => w.Int(ref level);
    }

    public sealed class A_USER_LEVELUP_REWARD : Answer
    {
        /// <summary>One below the level that was reached.</summary>
        public int level;
        public long expPoint;
        public List<ItemRow> items = [];

        public override void Fields(Wire w) => w.Int(ref level).Long(ref expPoint).List(ref items);
    }

    public static Result OnSend_R_USER_LEVELUP_REWARD(int level) => Send(new R_USER_LEVELUP_REWARD { level = level });

    public static Result OnRecv_A_USER_LEVELUP_REWARD(PacketReader reader, out int lvReward)
    {
        var result = Recv(reader, out A_USER_LEVELUP_REWARD a);
        // Hands out the level as sent, one below the level reached, and does so even when the
        // result is a failure.
        lvReward = a.level;
        if (!result.isOK)
            return result;
        var levelUp = userInfo.accountLevelUp;
        // The server's experience total wins. A difference is logged and then corrected before the
        // level-up is run, so the new level starts from the right total.
        if (levelUp.accuLevel.expPoint != a.expPoint)
        {
            Log.Error("[USER] exp point error : {0:n} != {1:n}", levelUp.accuLevel.expPoint, a.expPoint);
            levelUp.SetExpPoint(a.expPoint, true);
        }
        // The answer counts from the level that was left: a level of 4 means that level 5 was
        // reached, so 5 is passed on.
        levelUp.OnLevelUp(a.level + 1);
        // The items come last because an experience item goes through Receive into the same
        // accountLevelUp; added earlier, it would disturb the comparison with the server's total.
        foreach (var row in a.items)
            Receive(row);
        return result;
    }

    public sealed class N_USER_SETTING_UPDATE : Notice
    {
        public int userSetting,
            language;

        public override void Fields(Wire w) => w.Int(ref userSetting).Int(ref language);
    }

    /// <summary>
    /// The parameters stand in the opposite order to the wire, where userSetting goes first. Both
    /// are int, so the named initialisers are what keeps them apart.
    /// </summary>
    public static Result OnSend_N_USER_SETTING_UPDATE(int language, int userSetting) =>
        Send(new N_USER_SETTING_UPDATE { language = language, userSetting = userSetting });
}
