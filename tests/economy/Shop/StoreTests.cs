/*
 * Interrupts store purchases at different moments and checks that the gems arrive once. PayAndStop
 * leaves a paid receipt that nobody has sent, and SendAndLoseTheAnswer goes one step further, so
 * that the servers have answered but the client has not taken it in. A new sign-in or a restore
 * then has to settle the receipt. Tests wait with WaitUntilFinished until the store holds nothing
 * open, then HasGained compares the cash with that at the start.
 */
using Engine;
using Net;
using Pylon;
using Shop;
using Shop.Unit;

namespace Tests.ShopRules;

/// <summary>A purchase through the store is credited exactly once, wherever it is interrupted.</summary>
public sealed class StoreTests : WorldTest
{
    /// <summary>
    /// The checks below expect 2,500 gems for manyGems and 250 for fewGems.
    /// </summary>
    const int manyGems = 501,
        fewGems = 503;

    readonly long startGems;
    /// <summary>
    /// Not readonly, because one test leaves the game and enters again as a new Player.
    /// </summary>
    Player player;

    public StoreTests()
    {
        player = world.Enter("Mina", 1);
        startGems = player.Get(static () => UserInfo.Inst.cash);
        player.Do(static () =>
        {
            // The store declines a payment that the pocket money does not cover, so there must be
            // enough for several purchases.
            PocketMoney.Add(months: 10);
            AppMove.Action(ContentsID._30005_ShopMoney);
            user.WaitForGoods(CategoryType.Money);
        });
    }

    /// <summary>
    /// A goods' price is the key to its store product, so two goods with the same price share one
    /// product and its open receipt.
    /// </summary>
    static string ProductOf(int uid) => InAppPurchaseTBL.GetData(ShopGoodsTBL.Find(uid)!.price)!.androidProd;

    /// <summary>Orders and pays as a game would that stops before it sends the receipt.</summary>
    static StoreReceipt PayAndStop(int uid)
    {
        // The order has to be answered, which the end of WaitingUI shows, before the store is
        // asked for payment.
        GProtocol.OnSend_R_IAP_START(uid);
        user.WaitUntilGone("WaitingUI");
        StoreReceipt? receipt = null;
        // The callback only keeps the receipt. Nothing sends it on, so the store goes on counting
        // the product as unfinished.
        Store.Purchase(ProductOf(uid), "", (_, paid) => receipt = paid);
        user.Press("View/Option0");
        user.Until("it is paid", () => receipt != null);
        return receipt!;
    }

    static void WaitUntilFinished(params int[] uids) =>
        user.Until("the store has nothing open", () => !uids.Any(static uid => Store.IsUnfinished(ProductOf(uid))));

    /// <summary>
    /// Reads both the client and the database, since a credit could be missing or doubled in just
    /// one of them. The query expects a single account that is not a computer's.
    /// </summary>
    void HasGained(long gems)
    {
        Assert.Equal(startGems + gems, player.Get(static () => UserInfo.Inst.cash));
        Assert.Equal(startGems + gems, world.Server(static () => db.One($"SELECT cash FROM account WHERE NOT computer", r => r.Long())));
    }

    [Fact]
    public void Receipts_that_were_never_sent_are_credited_and_finished_at_the_next_start()
    {
        player.Do(static () =>
        {
            PayAndStop(manyGems);
            PayAndStop(fewGems);
            new Walk(user).SignIn(false);
            WaitUntilFinished(manyGems, fewGems);
            Assert.Empty(ShopManager.Inst.lstRestore);
        });
        HasGained(2_750);
    }

    static void SendAndLoseTheAnswer(StoreReceipt receipt)
    {
        bool isAnswered = false;
        NetworkManager.Inst.RegistRecvCallback(
            (tag, _) =>
            {
                // The flag is only ever added to, so packets that follow the awaited answer cannot
                // clear it.
                isAnswered |= tag.packetType == (ushort)PROTOCOL_TYPE.A_IAP_PURCHASE;
                return true;
            }
        );
        // RestoreStart works from this queue, so the receipt has to be in it first.
        ShopManager.Inst.lstRestore.Enqueue(receipt);
        ShopManager.Inst.RestoreStart();
        user.Until("the answer is lost", () => isAnswered);
    }

    /// <summary>
    /// With false the servers never saw the receipt and must credit it after the restart. With true
    /// they have already done so and must not do it again.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_is_credited_once_when_game_and_servers_both_stop(bool isCredited)
    {
        player.Do(() =>
        {
            var receipt = PayAndStop(manyGems);
            if (isCredited)
                SendAndLoseTheAnswer(receipt);
        });
        world.Leave(player);
        world.RestartServers();
        player = world.Enter("Mina");
        player.Do(static () =>
        {
            new Walk(user).SignIn(false);
            WaitUntilFinished(manyGems);
        });
        HasGained(2_500);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_purchase_is_credited_once_when_the_servers_stop_under_the_running_game(bool isCredited)
    {
        player.Do(() =>
        {
            if (isCredited)
                SendAndLoseTheAnswer(PayAndStop(fewGems));
            else
            {
                // Here the payment dialog is still open when the servers restart, and the user
                // pays only afterwards. In the other case the receipt was credited before.
                user.OpenGoods(fewGems);
                user.Press("ShopGoodsBuyPopupUI/Buy");
                user.WaitFor("View/Option0");
            }
        });
        world.RestartServers();
        player.Do(() =>
        {
            if (!isCredited)
                user.Press("View/Option0");
            user.Press("MessagePopupUI/Ok");
            user.WaitFor("LoginComplete");
            new Walk(user).SignIn(false);
            WaitUntilFinished(fewGems);
            Assert.Empty(ShopManager.Inst.lstRestore);
        });
        Assert.All(player.TakeErrors(), static error => Assert.Matches("[Dd]isorder|force unlock", error));
        HasGained(250);
    }

    [Fact]
    public void A_receipt_does_not_name_its_player_and_waits_for_him()
    {
        player.Do(static () =>
        {
            long id = Auth.playerInfo!.playerId;
            Assert.DoesNotContain(id.ToString(), PayAndStop(manyGems).receiptText);

            // Signs in as somebody else, who must neither see the receipt as open nor be able to
            // finish it. Back as the guest, the player restores it and gets his gems.
            Auth.SignIn(Provider.Account, static (_, _) => { });
            Assert.False(Store.IsUnfinished(ProductOf(manyGems)));
            Store.TransactionFinish(ProductOf(manyGems), null);
            Auth.SignIn(Provider.Guest, static (_, _) => { });
            PylonManager.IAP.VODA4_Restore();
            WaitUntilFinished(manyGems);
        });
        HasGained(2_500);
    }

    [Fact]
    public void A_receipt_whose_answer_was_lost_is_finished_without_a_second_credit()
    {
        player.Do(static () =>
        {
            SendAndLoseTheAnswer(PayAndStop(manyGems));
            // The lost answer would have released the request and closed the waiting screen, so
            // both are done by hand before the next sign-in.
            Packet.Unlock(new(PROTOCOL_TYPE.R_IAP_PURCHASE));
            WaitingUI.Break();

            new Walk(user).SignIn(false);
            WaitUntilFinished(manyGems);
            Assert.Equal(Manage.Utility.GetString(117020007), user.Read("MessagePopupUI/Message"));
        });
        HasGained(2_500);
    }

    [Fact]
    public void A_restored_receipt_neither_completes_nor_drops_a_new_purchase()
    {
        player.Do(static () =>
        {
            var old = PayAndStop(manyGems);
            List<long> gemsWhenComplete = [];
            long before = UserInfo.Inst.cash;
            // Notes the gain at the moment of completion. A single entry of 2,750 shows that the
            // unit completed once, and only when both the old 2,500 and its own 250 were credited.
            var unit = new IAPUnit(fewGems, ShopGoodsTBL.Find(fewGems)!.price, () => gemsWhenComplete.Add(UserInfo.Inst.cash - before));
            var fresh = PayAndStop(fewGems);
            ShopManager.Inst.SetIAP(unit);

            // The new receipt comes while the old one is on its way.
            ShopManager.Inst.lstRestore.Enqueue(old);
            ShopManager.Inst.RestoreStart();
            unit.onVODA4PurchaseCB(Pylon.Result.OK, fresh);
            WaitUntilFinished(manyGems, fewGems);
            Assert.Equal([2_750], gemsWhenComplete);
        });
        HasGained(2_750);
    }

    [Fact]
    public void A_purchase_that_cannot_begin_says_so_and_leaves_no_order()
    {
        player.Do(static () =>
        {
            // A price of 999 is one with which the purchase cannot begin, so a toast is expected.
            new IAPUnit(fewGems, 999, null).TryPurchase();
            Assert.Equal(Manage.Utility.GetString(117020005), user.Read("ToastPopupUI/Message"));
            user.WaitUntilGone("ToastPopupUI");

            // The rookie package has the price of gems that are paid for and not yet credited.
            PayAndStop(502);
            // Goods 101 and 502 share a product, so this attempt meets the open receipt of 502.
            // That one is settled with its 1,200 gems, and no order for the package may remain.
            new IAPUnit(101, ShopGoodsTBL.Find(101)!.price, null).TryPurchase();
            WaitUntilFinished(502);
        });
        Assert.False(world.Server(static () => db.Any($"SELECT 1 FROM store_order")));
        HasGained(1_200);
    }

    [Fact]
    public void A_canceled_purchase_gives_nothing_and_can_be_made_again()
    {
        player.Do(static () =>
        {
            user.OpenGoods(fewGems);
            user.Press("ShopGoodsBuyPopupUI/Buy");
            user.Press("View/Option1");
            Assert.Equal("CANCELED", user.Read("ToastPopupUI/Message"));
        });
        HasGained(0);
        player.Do(static () =>
        {
            // The goods popup stays open after the cancel, so Buy can be pressed again without
            // opening the goods anew.
            user.Press("ShopGoodsBuyPopupUI/Buy");
            user.Press("View/Option0");
            user.WaitUntilGone("ShopGoodsBuyPopupUI");
        });
        HasGained(250);
    }
}
