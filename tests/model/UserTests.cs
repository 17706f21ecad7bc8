/*
 * Checks the user's own state: money, levels, items, mails and friends. The constructor runs
 * before each test and writes and loads small Item and UserLevel tables, which the item and level
 * tests depend on. Mails are first sent through the packet writer and reader, so that test covers
 * the wire fields of MailData as well. Time comes from Clock, which the mail test moves forward by
 * hand.
 */
using Engine;
using Net;
using User;

namespace Tests.Model;

public class UserTests : ModelTest
{
    static readonly string coin = "1,10,11,0,2,100,0,a,b,0,0,0,0";

    public UserTests()
    {
        Write(
            "Item",
            coin,
            "500,12,13,1,2,1,0,draft,b,1,0,0,0",
            "501,12,13,1,2,2,0,pack,b,2,0,0,0",
            "502,12,13,1,2,8,0,stone,b,8,0,0,0",
            "503,12,13,0,2,102,0,gem,b,0,0,0,0"
        );
        // Each of the nine levels takes 100 points, so level 6 starts at 500 and level 7 at 600.
        Write("UserLevel", [.. Enumerable.Range(1, 9).Select(level => $"{level},100,0,0,0,0,0,0,0,0,0,0")]);
        Load(ItemTBL.Inst, UserLevelTBL.Inst);
    }

    [Fact]
    public void Money_remembers_the_latest_change()
    {
        var money = new GameMoney();
        money.SetValue(MoneyType.Gold, 200);
        // Takes the present 200 as the base, so the later 500 gives a change of 300.
        money.InitPrevExchange(MoneyType.Gold);
        money.SetValue(MoneyType.Gold, 500);
        Assert.Equal(300, money.GetChangedValue(MoneyType.Gold));
        Assert.Equal(0, money.GetValue(MoneyType.Max));
        Assert.EndsWith(" >> Money Type erorr : Max", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Rewards_of_levels_are_taken_one_by_one()
    {
        var account = new Account();
        var levels = new LevelUp(account);
        levels.SetExpPoint(450, true);
        // With true the points set the account level at once: 450 is level 5. With false only
        // accuLevel moves on, to 7 for 650, and the account waits for OnLevelUp.
        levels.SetExpPoint(650, false);
        Assert.Equal((5, 7, true), (account.accountLevel.value, levels.accuLevel.value, levels.isLevelUp));
        levels.OnLevelUp(6);
        // A step on the way shows the points at which its level starts, 500; the last step shows
        // the real 650.
        Assert.Equal((new Level(6, 500), true), (account.accountLevel, levels.isLevelUp));
        levels.OnLevelUp(7);
        Assert.Equal((new Level(7, 650), false, false), (account.accountLevel, levels.isLevelUp, levels.isBuildUp));
        // 680 points are still level 7, so there is progress but no level to take.
        levels.AddExpPoint(30, false);
        Assert.Equal((false, true), (levels.isLevelUp, levels.isBuildUp));
    }

    [Fact]
    public void Items_add_up_and_leave_when_they_are_spent()
    {
        var items = new Items();
        items.AddItem(500, 3);
        items.AddItem(500, 3);
        items.AddItem(502, int.MaxValue);
        items.AddItem(502, int.MaxValue);
        // An amount of 0 still makes an entry, so there are three items until OptimizeValid drops
        // this one.
        items.AddItem(501, 0);
        Assert.Equal((3, 6), (items.count, items.GetItemByTID(500)!.count));
        Assert.Equal([500, 501], items.GetItemsByFilterType(ItemFilterType.Draft | ItemFilterType.Package).Select(item => item.tID));

        // More than messages can say is still there after the next use.
        items.UseItem(502, 1);
        // Counts are held as long: twice int.MaxValue less one is 4294967293, which no int can
        // hold.
        Assert.Equal(2L * int.MaxValue - 1, items.GetFirstItem(ItemEffectType.EnchantItem)!.unit.itemCount);
        items.OptimizeValid();
        Assert.Equal([500, 502], items.all.Select(item => item.tID));
        // Spending 10 of 6 makes the item invalid and takes it out, and SetItem does not bring it
        // back but returns null.
        Assert.False(items.UseItem(500, 10)!.isValid);
        Assert.Null(items.SetItem(500, 4));
        Assert.Equal(1, items.count);
    }

    static Mail Receive(long uID, int place, byte isInfinite = 0, int remainSec = 100, byte type = 0, int item = 500)
    {
        var writer = new PacketWriter(null, 64);
        new MailData
        {
            uID = uID,
            mailType = 1,
            isInfinite = isInfinite,
            remainSec = remainSec,
            mailItemType = type,
            itemID = item,
            itemCount = 4,
        }.Fields(new(writer));
        // The body length is fixed here, so a field added to MailData or made wider shows up
        // before the reading.
        Assert.Equal(26, writer.body.Length);
        var data = new MailData();
        data.Fields(new(new PacketRead(writer.body.ToArray())));
        var mail = new Mail(data);
        mail.SetSortNum(place);
        return mail;
    }

    [Fact]
    public void Pages_of_mail_keep_the_order_of_the_server()
    {
        var mails = new Mails();
        foreach (
            var mail in new[]
            {
                Receive(7, 12),
                Receive(8, 3),
                Receive(9, 5, remainSec: 0),
                Receive(7, 1),
                Receive(10, 4, isInfinite: 1, remainSec: 0),
            }
        )
            mails.AddMail(mail);
        // The second mail 7 replaces the first and brings its place 1, so the places are 1, 3, 4
        // and 5.
        mails.Sort();
        mails.SetTotalCount(20);
        Assert.Equal([7, 8, 10, 9], mails.GetMails().Select(mail => mail.uID));
        // Only mails 7 and 8 arrived with seconds left.
        Assert.Equal([7, 8], mails.GetMails().Where(mail => mail.isValid).Select(mail => mail.uID));
        // One second more than the 100 they were given.
        Clock.Reset(Clock.now.AddSeconds(101));
        Assert.Equal(0, mails.validCount);
        mails.DelMail(7);
        mails.DelMail(7);
        // Deleting mail 7 a second time finds nothing, so the total of 20 falls by one and not by
        // two.
        Assert.Equal((19, 3), (mails.totalCount, mails.count));
    }

    [Fact]
    public void Who_is_here_stands_before_who_left_last()
    {
        User.Friend Made(int id, bool isHere, int seconds)
        {
            var friend = new User.Friend(id, "", 0, 0, 1);
            friend.SetLogoutSec(isHere, seconds);
            return friend;
        }
        // The seconds tell how long ago a friend left: 60 is more recent than 300 and comes first.
        var friends = new List<User.Friend> { Made(1, false, 300), Made(2, false, 60), Made(3, true, 0) };
        friends.Sort(User.Friend.Compare);
        Assert.Equal([3, 2, 1], friends.Select(friend => friend.userKey));
    }
}
