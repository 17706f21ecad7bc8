/*
 * Packed messages are handed straight to the OnRecv handlers, and the tests then read the returned
 * result and the client's singletons, such as UserInfo.Inst and ShopManager.Inst. The constructor
 * writes small tables and loads them first, because the handlers look up items, teams and levels
 * there.
 */
using Net;
using static Net.GProtocol;

namespace Tests.NetLayer;

/// <summary>What the answers and events of the login and the profile leave behind in the client.</summary>
public class ProfileReaderTests : TableTest
{
    static UserInfo user => UserInfo.Inst;

    public ProfileReaderTests()
    {
        // Rows must be written before Load reads them. The level test relies on item 1 being paid
        // out as gold and item 3 going into the inventory.
        Write("Item", "1,1,1,0,0,100,0,icon,icon,0,0,0,0", "3,1,1,0,0,5,0,icon,icon,0,0,0,0");
        Write("TeamInfo", "1,1,2,3,4,5,6,7,1,1,1,1,8,9,0,0");
        Write("UserLevel", "1,100,0,0,0,0,0,0,0,0,0,0", "2,200,0,0,0,0,0,0,0,0,0,0", "3,0,0,0,0,0,0,0,0,0,0,0");
        Load(ItemTBL.Inst, TeamInfoTBL.Inst, UserLevelTBL.Inst);
        AppTimer.Initialize();
    }

    [Fact]
    public void A_platform_account_without_a_game_account_is_a_refusal_that_says_so()
    {
        var result = OnRecv_A_ACCOUNT_LOGIN(new A_ACCOUNT_LOGIN { result = newAccount }.Packed());
        Assert.Equal((4, 7001, true), (result.server, result.packet, result.isFailed));
        Assert.True(user.isAccountCreate);
    }

    [Fact]
    public void Levels_are_shown_one_reward_at_a_time()
    {
        // Level 0 from the server is shown as level 1, while 350 points already reach level 3, the
        // last row of the table. The gap between the two is what the rewards then close.
        OnRecv_E_LOAD_USERDATA(
            new E_LOAD_USERDATA
            {
                accountID = 5,
                accountName = "Mina",
                teamTID = 1,
                expPoint = 350,
                accountLevel = 0,
                gold = 7,
                userSetting = 1,
            }.Packed()
        );
        Assert.Equal(
            (1, 3, 7L, false),
            (user.accountLevel.value, user.accountLevelUp.accuLevel.value, user.gold, Option.Push.isSendAuction)
        );
        Assert.Equal(1, AppTimer.GetTimer(AppTimer.Type.Daily)!.timeSec);

        OnRecv_A_USER_LEVELUP_REWARD(
            new A_USER_LEVELUP_REWARD
            {
                level = 1,
                expPoint = 350,
                items = [new(1, 10), new(3, 2)],
            }.Packed(),
            out int shown
        );
        // The first reward raises the shown level from 1 to 2. Ten of item 1 turn 7 gold into 17,
        // so only item 3 is left among the items, with a count of 2.
        Assert.Equal((1, 2, 17L, 2), (shown, user.accountLevel.value, user.gold, user.items.all.Single().count));
        OnRecv_A_USER_LEVELUP_REWARD(new A_USER_LEVELUP_REWARD { level = 2, expPoint = 350 }.Packed(), out _);
        // The shown level has caught up with the accumulated one, so no level-up is pending.
        Assert.Equal((3, 350L, false), (user.accountLevel.value, user.accountLevel.expPoint, user.accountLevelUp.isLevelUp));

        // The server knows better.
        OnRecv_A_USER_LEVELUP_REWARD(new A_USER_LEVELUP_REWARD { level = 2, expPoint = 360 }.Packed(), out _);
        // The client takes over the server's 360 in place of its own 350 and logs the difference
        // as one error.
        Assert.Equal(360, user.accountLevel.expPoint);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void The_overview_is_there_also_after_a_refusal()
    {
        // The shop must be initialized before the second answer, whose special offer is registered
        // there as goods 8.
        ShopManager.Inst.Initialize();
        Assert.True(OnRecv_A_MAINMENU_LOAD(new A_MAINMENU_LOAD { result = 9 }.Packed(), out var container).isFailed);
        Assert.NotNull(container.seasonData);
        OnRecv_A_MAINMENU_LOAD(
            new A_MAINMENU_LOAD
            {
                hasSpecial = true,
                goodsUID = 8,
                buyLimit = 2,
                remainSec = 60,
            }.Packed(),
            out _
        );
        Assert.Equal(Shop.CategoryType.SpecialPrice, ShopManager.Inst.GetGoods(8)!.mainCategory);
    }

    [Fact]
    public void A_logout_without_a_reason_is_no_failure() =>
        Assert.Equal(
            [0, 3],
            new byte[] { 0, 3 }.Select(type => (int)OnRecv_E_USER_LOGOUT(new E_USER_LOGOUT { logoutType = type }.Packed(), out _).server)
        );
}
