/*
 * Plays the shop's screens as a user would and checks what they show when goods have ended, a
 * request is refused, money or room is short, or the servers are silent. The constructor enters
 * the world and opens the draft list, so each test begins with that list filled. Code in player.Do
 * works on the client and code in world.Server on the servers' data, and some tests compare the
 * two. Layout and countdown are tested with invented goods handed to list.Adjust, purchases with
 * goods that the shop itself lists.
 */
using Engine;
using Shop;
using static Manage.Utility;

namespace Tests.ShopRules;

/// <summary>The shop's screens when something is missing, refused or over.</summary>
public sealed class ShopScreenTests : WorldTest
{
    /// <summary>
    /// Text ids, resolved through GetString at the check, so a reworded text does not break a test.
    /// textBackIn is a format that takes the remaining time.
    /// </summary>
    const int textTooExpensive = 3000022,
        textSaleHasEnded = 3000025,
        textNoRoom = 3000030,
        textCantAfford = 3000031,
        textBackIn = 117020013;

    /// <summary>
    /// The tests rely on the prices: legendPack must cost more than the player's first gold, and
    /// scoutPack must be affordable.
    /// </summary>
    const int legendPack = 201,
        scoutPack = 205,
        purse = 301;

    readonly Player player;

    public ShopScreenTests()
    {
        player = world.Enter("Mina", 1);
        player.Do(static () =>
        {
            AppMove.Action(ContentsID._30002_ShopDraft);
            user.WaitForGoods(CategoryType.Draft);
        });
    }

    /// <summary>
    /// Looked up at each use, because a reload of the scene may replace the controller. It throws
    /// when the shop list is not on screen.
    /// </summary>
    static ShopListUIController list => ScreenUser.Shown<ShopListSceneUI>()!.listUiController;

    /// <summary>
    /// Builds a draft goods that is large and runs for 100 seconds unless told otherwise. With
    /// seconds at 0 it has already ended.
    /// </summary>
    static GoodsData Goods(int uid, bool isLarge = true, int seconds = 100) =>
        new()
        {
            goodsUID = uid,
            itemTID = 9001001,
            mainCategory = CategoryType.Draft,
            isLargeSlot = isLarge,
            isTimeLimit = true,
            remainTimer = new(seconds),
        };

    [Fact]
    public void Small_goods_pair_up_between_large_ones_and_what_is_over_is_left_out() =>
        player.Do(static () =>
        {
            // Goods 1 fills a column and 2 and 3 share one. The ended 9 takes no place, and 4
            // stays alone because the large 5 follows it.
            list.Adjust([Goods(1), Goods(2, false), Goods(3, false), Goods(9, seconds: 0), Goods(4, false), Goods(5)]);
            // A large slot is a column of its own, while small ones are grouped by the parent they
            // share. GroupBy keeps the order of first appearance, so the check covers the order of
            // columns too.
            var columns = Shopper.Slots().GroupBy(static slot => slot.data!.isLargeSlot ? slot.transform : slot.transform.parent);
            Assert.Equal(["1", "2 3", "4", "5"], columns.Select(static column => string.Join(' ', column.Select(static slot => slot.uid))));
            Assert.False(user.Sees("NoGoods"));
            // A list with nothing but ended goods has to count as empty, although it holds one
            // entry.
            list.Adjust([Goods(9, seconds: 0)]);
            Assert.Empty(Shopper.Slots());
            Assert.True(user.Sees("NoGoods"));
        });

    [Fact]
    public void A_slot_has_one_countdown_however_often_it_is_filled() =>
        player.Do(static () =>
        {
            var slot = Shopper.Slots()[0];
            int ends = 0;
            // Replaces the slot's own reaction to the end with a counter.
            slot.onExpire = () => ends++;
            // Three countdowns left running would bring the count to 3 within the two seconds
            // below.
            for (int i = 0; i < 3; i++)
                slot.Apply(Goods(1, seconds: 1));
            user.Wait(2);
            Assert.Equal(1, ends);

            // Emptying the list while a countdown runs must stop it, so the count stays at 1.
            slot.Apply(Goods(1, seconds: 1));
            list.Adjust([]);
            user.Wait(2);
            Assert.Equal(1, ends);
        });

    [Fact]
    public void A_tab_whose_list_failed_can_be_touched_again() =>
        player.Do(static () =>
        {
            // The server is asked for a category that it refuses.
            var ask = list.onChangeTab!;
            // Sends the refused category whichever tab is pressed. The real handler is kept in ask
            // and put back before the second try.
            list.onChangeTab = _ => ask(CategoryType.Max);
            user.Press("ShopSceneUI/Tabs/Tab3");
            user.Press("MessagePopupUI/Ok");
            list.onChangeTab = ask;
            // Presses the same tab as before, which works only if the failed try did not leave it
            // marked as chosen.
            user.OpenTab(3, CategoryType.Item);
        });

    [Fact]
    public void Too_little_money_and_an_ended_sale_are_told()
    {
        player.Do(static () =>
        {
            user.OpenGoods(legendPack);
            user.Press("ShopGoodsBuyPopupUI/Buy");
            Assert.Equal(GetString(textTooExpensive), user.Read("ToastPopupUI/Message"));
            user.Press("ShopGoodsBuyPopupUI/Close");
            // Swaps the list for one goods with the same uid and a second to live. Its slot
            // remains after the end, so it can still be pressed and must answer with a message
            // instead of the popup.
            list.Adjust([Goods(legendPack, seconds: 1)]);
            user.Wait(1);
            user.OpenGoods(legendPack);
            Assert.Equal(GetString(textSaleHasEnded), user.Read("ToastPopupUI/Message"));
            Assert.False(user.Sees("ShopGoodsBuyPopupUI"));
        });
    }

    /// <summary>
    /// The two silences lie on either side of the 30 seconds at which the expected outcome changes:
    /// after 20 the purchase goes through, after 40 the user has to log in again.
    /// </summary>
    [Theory]
    [InlineData(20)]
    [InlineData(40)]
    public void A_purchase_that_finds_the_servers_silent_is_made_once_and_shown(int seconds)
    {
        // Worked out before the purchase as the gold less one price, so a second charge would show
        // as a lower sum.
        long left = player.Get(static () => UserInfo.Inst.gold - ShopGoodsTBL.Find(scoutPack)!.price);
        player.Do(static () => user.OpenGoods(scoutPack));
        // Comes after the goods are opened and before Buy, so that the purchase is the request
        // that meets the silence.
        world.StopServers(seconds);
        player.Do(() =>
        {
            // Has to outlast the longer silence of 40 seconds, or the test would give up before
            // the servers are back.
            user.timeoutSeconds = 60;
            user.Press("ShopGoodsBuyPopupUI/Buy");
            if (seconds < 30)
                user.WaitFor("DraftOpenFxUI");
            else
            {
                user.Press("MessagePopupUI/Ok");
                user.Press("LoginComplete");
                user.WaitFor("MainMenuSceneUI");
            }
        });
        Assert.Equal(left, player.Get(static () => UserInfo.Inst.gold));
        // Gold alone would not reveal a lost or doubled pack, so what the servers stored is
        // compared with what the client shows.
        Assert.Equal(world.Server(static () => Holdings.Stored(servers, account)), player.Get(static () => Holdings.Shown()));
        // Errors about disorder or a forced unlock belong to such an interruption. Another error
        // fails the test, and having none is fine.
        Assert.All(player.TakeErrors(), static error => Assert.Matches("[Dd]isorder|force unlock", error));
    }

    [Fact]
    public void Return_spends_no_money()
    {
        player.Do(static () =>
        {
            user.OpenGoods(scoutPack);
            long gold = UserInfo.Inst.gold;
            user.Strike(Key.Enter);
            // Gives a mistaken purchase time to show, since a check right after the key could pass
            // too early.
            user.Wait(2);
            Assert.True(user.Sees("ShopGoodsBuyPopupUI"));
            Assert.Equal(gold, UserInfo.Inst.gold);
        });
    }

    [Fact]
    public void The_free_purse_leaves_its_shelf_says_when_it_is_back_and_is_back_a_week_later()
    {
        player.Do(static () =>
        {
            user.OpenTab(3, CategoryType.Item);
            user.OpenGoods(purse);
            user.Press("ShopGoodsBuyPopupUI/Buy");
            user.WaitUntilGone("ShopGoodsBuyPopupUI");
            // In the open list the bought purse disappears at once. Only after a reload is it
            // listed again, marked as complete and with the time of its return.
            Assert.DoesNotContain(Shopper.Slots(), static slot => slot.uid == purse);
            var slot = Reopened();
            Assert.Equal(slot.label_Complete!.text, GetStringFormat(textBackIn, ToTimerString(slot.data!.remainTimer, false)));
        });
        world.Skip(TimeSpan.FromDays(7));
        player.Do(static () => Assert.False(Reopened().data!.IsComplete));

        // Reloading returns the shop to its package tab, so that one must be filled before the
        // third is pressed. Single throws if the purse is missing or listed twice.
        static ShopGoodsUI Reopened()
        {
            AppScene.Reload();
            user.WaitForGoods(CategoryType.Package);
            user.OpenTab(3, CategoryType.Item);
            return Shopper.Slots().Single(static slot => slot.uid == purse);
        }
    }

    [Fact]
    public void A_purchase_turns_the_prices_red_that_are_now_too_high()
    {
        player.Do(static () =>
        {
            // With a million gold the chosen price is affordable and its text is plain, which
            // gives the text to compare with.
            UserInfo.Inst.SetMoney(MoneyType.Gold, 1_000_000);
            list.Refresh(scoutPack);
            var slot = Shopper.Slots().First(static slot => slot.data is { buyMethod: BuyMethod.Gold, price: > 20_000 });
            string black = slot.label_Price.text;
            UserInfo.Inst.SetMoney(MoneyType.Gold, 0);
            // The same slot object is read afterwards, so Refresh must repaint it in place. Its
            // goods need not be the one whose uid is passed.
            list.Refresh(scoutPack);
            Assert.Matches($"<color=.*>{black}</color>", slot.label_Price.text);
        });
    }

    /// <summary>
    /// Recognises a sound by the name of its source, which must equal the name of the enum value.
    /// </summary>
    static bool IsHeard(UIEffectSound sound) =>
        World.FindAll<AudioSource>().Any(source => source.isPlaying && source.name == sound.ToString());

    [Fact]
    public void Buying_again_tells_of_no_room_and_leads_to_the_money_when_that_is_short()
    {
        // An inventory of 27 has to hold the first pack but not the second, which is refused for
        // lack of room.
        world.Server(static () => db.Run($"UPDATE account SET inventory = 27 WHERE NOT computer"));
        player.Do(static () =>
        {
            user.OpenGoods(scoutPack);
            user.Press("ShopGoodsBuyPopupUI/Buy");
            user.Until("the pack tears", static () => IsHeard(UIEffectSound.PackTear));
            user.Until("its best card shows", static () => IsHeard(UIEffectSound.Card) || IsHeard(UIEffectSound.GreatCard));
            user.Press("DraftOpenFxUI/Again");
            user.Press("DraftOpenFxUI/MessagePopupUI/Ok");
            Assert.Equal(GetString(textNoRoom), user.Read("DraftOpenFxUI/ToastPopupUI/Message"));
        });

        // Money that only the client still believes in. The refusal is read in front of the cards, which stay.
        world.Server(static () => db.Run($"UPDATE account SET inventory = 150, gold = 0 WHERE NOT computer"));
        player.Do(static () =>
        {
            user.Press("DraftOpenFxUI/Again");
            user.Press("DraftOpenFxUI/MessagePopupUI/Ok");
            user.Until("the refusal shows", static () => MessagePopupUI.main is { isActiveInHierarchy: true });
            user.Press("DraftOpenFxUI/MessagePopupUI/Ok");
            Assert.True(FxUIBase.IsActive());

            // Now the client knows that the gold is gone, so the message is the one about money
            // and its Ok leads to the money tab, closing the cards and the goods popup on the way.
            UserInfo.Inst.SetMoney(MoneyType.Gold, 0);
            user.Press("DraftOpenFxUI/Again");
            user.Press("DraftOpenFxUI/MessagePopupUI/Ok");
            Assert.Equal(GetString(textCantAfford), user.Read("DraftOpenFxUI/MessagePopupUI/Message"));
            user.Press("DraftOpenFxUI/MessagePopupUI/Ok");
            user.WaitForGoods(CategoryType.Money);
            Assert.False(FxUIBase.IsActive() || user.Sees("ShopGoodsBuyPopupUI"));
        });
    }
}
