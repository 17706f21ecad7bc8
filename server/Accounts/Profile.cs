using System.Text;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>
/// Name, nation, team and level of an account. The first change of each kind is free.
/// Requests are idempotent: one that is repeated after a lost answer is answered again, and nothing is paid or given twice.
/// </summary>
sealed class Profile : Handlers
{
    const int minNameLength = 2,
        maxNameLength = 12;

    /// <summary>The fillers of the Korean alphabet. They count as letters, but nobody sees them.</summary>
    const string invisibleLetters = "\u115F\u1160\u3164\uFFA0";

    /// <summary>The letters that every machine shows which can show the game's languages. Of any other, some players would see only a box.</summary>
    static readonly (int first, int last)[] sharedLetters =
    [
        // Latin with its accents, Greek and Cyrillic.
        (0x0030, 0x024F),
        (0x0370, 0x04FF),
        (0x1E00, 0x1EFF),
        // Korean, Japanese and Chinese, also in the widths of each other.
        (0x1100, 0x11FF),
        (0x3000, 0x9FFF),
        (0xAC00, 0xD7A3),
        (0xFF00, 0xFFDC),
    ];

    public A_USER_NAME_CHECK R_USER_NAME_CHECK(R_USER_NAME_CHECK m)
    {
        CheckName(m.accountName);
        return new();
    }

    public A_USER_NAME_UPDATE R_USER_NAME_UPDATE(R_USER_NAME_UPDATE m)
    {
        if (m.accountName != me.name)
        {
            CheckName(m.accountName);
            PayForChange(UserInfoChangeData.Type.TeamName, me.nameChanges++);
            me.name = m.accountName;
        }
        return new()
        {
            accountName = me.name,
            nameChangeCount = me.nameChanges,
            gold = me.gold,
            cash = me.cash,
        };
    }

    public A_TEAMID_UPDATE R_TEAMID_UPDATE(R_TEAMID_UPDATE m)
    {
        if (m.teamTID != me.team)
        {
            if (TeamInfoTBL.Find(m.teamTID) is not { isBase: true })
                throw Refuse(Reason.Wrong);
            PayForChange(UserInfoChangeData.Type.Team, me.teamChanges++);
            me.team = m.teamTID;
        }
        return new()
        {
            teamTID = me.team,
            teamChangeCount = me.teamChanges,
            gold = me.gold,
            cash = me.cash,
        };
    }

    public A_USER_NATION_UPDATE R_USER_NATION_UPDATE(R_USER_NATION_UPDATE m)
    {
        if (m.nationID != me.nation)
        {
            if (UserInfoNationListTBL.Find(n => n.nationID == m.nationID) == null)
                throw Refuse(Reason.Wrong);
            PayForChange(UserInfoChangeData.Type.Nation, me.nationChanges++);
            me.nation = m.nationID;
        }
        return new()
        {
            nationTID = me.nation,
            nationChangeCount = me.nationChanges,
            gold = me.gold,
            cash = me.cash,
        };
    }

    public A_USER_PLAYERINVEN_EXTEND R_USER_PLAYERINVEN_EXTEND(R_USER_PLAYERINVEN_EXTEND m)
    {
        if (ManageInventoryTBL.Find(row => row.currCount == me.inventory) is not { addInvenValue: > 0 } step)
            throw Refuse(Reason.Full);
        me.Pay(db, step.itemUID, step.itemValue);
        me.inventory += step.addInvenValue;
        return new()
        {
            inventorySize = me.inventory,
            gold = me.gold,
            cash = me.cash,
        };
    }

    /// <summary>Advances one level if the experience suffices, and gives the reward for the level passed.</summary>
    public A_USER_LEVELUP_REWARD R_USER_LEVELUP_REWARD(R_USER_LEVELUP_REWARD m)
    {
        if (
            m.level != me.level && m.level != me.level + 1
            || UserLevelTBL.Find(row => row.level == m.level) is not { } next
            || UserLevelTBL.Find(row => row.level == m.level - 1) is not { } row
        )
            throw Refuse(Reason.Wrong);
        if (me.exp < next.startPoint)
            throw Refuse(Reason.NotNow);
        if (m.level != me.level)
        {
            me.level = m.level;
            Give(me, MailKind.LevelUp, Rows(row.rewards));
            Progress.Reach(me, Mission.MissionKind.UserLevel, me.level);
        }
        return new()
        {
            level = m.level - 1,
            expPoint = me.exp,
            items = Rows(row.rewards),
        };
    }

    public A_USER_ROSTER_INFO R_USER_ROSTER_INFO(R_USER_ROSTER_INFO m) => UserData.Roster(db, Who(m.nUserKey));

    void PayForChange(UserInfoChangeData.Type type, int changesBefore)
    {
        if (changesBefore == 0 || UserInfoChangeTBL.Find(row => row.type == type) is not { } cost)
            return;
        me.Pay(db, cost.itemTID, cost.value);
    }

    void CheckName(string name)
    {
        if (name.Length is < minNameLength or > maxNameLength)
            throw Refuse(NameRefusal.length);
        if (!name.EnumerateRunes().All(IsForNames) || name.AsSpan().ContainsAny(invisibleLetters))
            throw Refuse(NameRefusal.characters);
        if (name == me.name)
            throw Refuse(NameRefusal.unchanged);
        string key = Account.KeyOf(name);
        if (UserInfoNameSlangTBL.all.Any(word => word.Length > 0 && key.Contains(Account.KeyOf(word), StringComparison.Ordinal)))
            throw Refuse(NameRefusal.slang);
        // Another case or width of one's own name is free.
        if (key != Account.KeyOf(me.name) && IsTaken(db, name))
            throw Refuse(NameRefusal.taken);
    }

    static bool IsForNames(Rune letter) =>
        Rune.IsLetterOrDigit(letter) && Array.Exists(sharedLetters, range => letter.Value >= range.first && letter.Value <= range.last);

    public static bool IsTaken(Db db, string name) => db.Any($"SELECT 1 FROM account WHERE key = {Account.KeyOf(name)}");
}
