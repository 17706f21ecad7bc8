/*
 * Walks the inventory screens in one long pass over a known set of mails. Prepare sends ten mails
 * on the server; Go then collects them, uses and deletes the items they brought and returns to the
 * main menu. The steps depend on each other, since UseItems counts on exactly what CollectMail
 * took in. TourTest and TourPictures both run this same walk.
 */
using Inven;
using Net;
using Server;

namespace Tests.Inventory;

/// <summary>Collects mail, then uses and deletes what it brought.</summary>
public sealed class InventoryTour : Tour
{
    const int gold = 9000001,
        gems = 9000003,
        training = 9000005,
        whetstone = 9000201,
        key = 9000202,
        pack = 9001003,
        box = 9002002,
        purse = 9003001,
        kitbag = 9003002,
        card = 1240101;

    /// <summary>
    /// Each item and each card travels in its own mail: 1 + 5 + 3 + 1 = 10. The gold goes last to
    /// head the list in its first order, and the gems expire soonest, so they head it after
    /// sorting.
    /// </summary>
    public override void Prepare(Servers servers, int account) =>
        servers.Run(
            (Probe p) =>
            {
                p.Mail(account, MailKind.Club, [new(gems, 30)], expires: Calendar.now + 5 * 3600);
                p.Mail(account, MailKind.Shop, new(pack, 3), new(box, 1), new(purse, 7), new(kitbag, 25), new(key, 2));
                p.Mail(account, MailKind.Event, [new(training, 250), new(whetstone, 4)], [new(card, 3)], Calendar.now + 9 * 86400);
                p.Mail(account, MailKind.Office, new ItemRow(gold, 12_000));
            },
            account
        );

    /// <summary>
    /// An item that is used up has no unit any more, which counts as 0.
    /// </summary>
    static int Held(int item) => UserInfo.Inst.items.GetItemByTID(item)?.count ?? 0;

    protected override void Go()
    {
        CollectMail();
        UseItems();
        Back();
        user.WaitFor("MainMenuSceneUI");
        // With the mail collected and the items seen, the menu's button carries neither a number
        // nor a mark.
        Assert.False(user.Sees("Inventory/Mails") || user.Sees("Inventory/New"));
    }

    /// <summary>
    /// Waits for the popup to go, so the next step cannot press a button that still lies beneath
    /// it.
    /// </summary>
    void TakeReward(string screen)
    {
        user.WaitFor("RewardPopupUI");
        Look(screen);
        user.Press("RewardPopupUI/Ok");
        user.WaitUntilGone("RewardPopupUI");
    }

    void CollectMail()
    {
        var me = UserInfo.Inst;
        var (goldBefore, gemsBefore, trainingBefore) = (me.gold, me.GetMoney(MoneyType.Cash), me.GetMoney(MoneyType.Training));
        Assert.Equal("10", user.Read("Inventory/Mails"));
        user.Press("MainTopUI/Inventory");
        user.WaitFor("Mails/Mail");
        Look("mail");
        Assert.Equal(gold, me.mails.GetMails()[0].data.itemID);
        user.Press("MailInvenSceneUI/Sort");
        // The gems expire in 5 hours, the event mails in 9 days and the rest not at all.
        user.Until("the order has changed", () => me.mails.GetMails()[0].data.itemID == gems);
        Look("mail-expiring-first");

        user.Press("Mail/Collect");
        TakeReward("mail-one");
        // The mailbox and the menu button show the total separately, and both must fall from 10 to
        // 9.
        Assert.Equal(("9", "9"), (user.Read("MailInvenSceneUI/Total"), user.Read("Inventory/Mails")));
        user.Press("CollectAll");
        TakeReward("mail-all");
        Look("mail-empty");
        Assert.True(user.Sees("MailInvenSceneUI/Empty"));
        Assert.Equal(
            (goldBefore + 12_000, gemsBefore + 30, trainingBefore + 250),
            (me.gold, me.GetMoney(MoneyType.Cash), me.GetMoney(MoneyType.Training))
        );
        // Gold, gems and training points went to balances and the cards to the team, so six kinds
        // of item remain. They are written in rising order of id to match Order().
        Assert.Equal([whetstone, key, pack, box, purse, kitbag], me.items.all.Select(item => item.tID).Order());
    }

    void UseItems()
    {
        user.Press("LeftTabFrameUI/Tab[1]");
        var panel = user.WaitFor<ItemInvenSceneUI>();
        var buttons = panel.itemViewUI.inventoryUseBtnUIs;
        Look("items");
        // The amount of 10 is offered but cannot be used, as fewer are held of the item that is
        // selected first.
        Assert.Equal([(1, true), (3, true), (10, false)], buttons.Select(button => (button.useCount, button.isUse)));

        Select(panel, purse);
        // With 7 purses the third amount is the whole holding, not 10.
        Assert.Equal([(1, true), (5, true), (7, true)], buttons.Select(button => (button.useCount, button.isUse)));
        long goldBefore = UserInfo.Inst.gold;
        user.Press("Amount2");
        user.Press("Selected/Use");
        TakeReward("purses");
        Assert.InRange(UserInfo.Inst.gold - goldBefore, 5, 100_000);
        // 5 of 7 purses are used. The purse stays selected, and the chosen amount of 5 falls to
        // the 2 that are left.
        Assert.Equal((purse, 2, 2), (panel.curSelectedItem!.tID, Held(purse), panel.curUseItemCount));
        Assert.Equal([2], buttons.FindAll(static button => button.button.selected).ConvertAll(static button => button.useCount));

        Select(panel, box);
        user.Press("Selected/Use");
        TakeReward("package");
        // The only box is used up, so the selection moves on to another item by itself.
        Assert.Equal((0, pack), (Held(box), panel.curSelectedItem!.tID));

        Select(panel, key);
        Look("item-used-elsewhere");
        user.Press("Selected/Use");
        Look("item-go-there");
        // Using a key opens nothing here. It offers to go to the market's selling screen, so the
        // message must contain that screen's title.
        string screen = Manage.Utility.GetString(CommonSceneConfigTBL.GetData(ContentsID._50003_MarketSell)!.bottomTitle);
        Assert.Contains(screen, user.Read("Normal/Message"));
        user.Press("MessagePopupUI/Cancel");
        user.Press("Selected/Delete");
        Look("delete");
        user.Press("DeleteItemPopupUI/Delete");
        user.WaitUntilGone("DeleteItemPopupUI/Delete");
        Look("deleted");
        // Deleting removes both keys at once.
        Assert.Equal(0, Held(key));
        Back();

        // The filters start switched on and each press switches one off. With the four off, the
        // list is empty and offers the way to the shop.
        foreach (string filter in new[] { "Draft", "Package", "RandomBox", "Item" })
            user.Press($"Filters/{filter}");
        Look("items-empty");
        Assert.True(user.Sees("ToShop"));
        user.Press("Filters/Draft");
        int packs = Held(panel.curSelectedItem!.tID);
        // Kept before the use, because the check below reads the count from this same unit after
        // the pack is opened.
        var opened = panel.curSelectedItem;
        user.Press("Selected/Use");
        user.Press("DraftOpenFxUI/Skip");
        Look("pack");
        user.Press("DraftOpenFxUI/Ok");
        user.WaitUntilGone("DraftOpenFxUI");
        Assert.Equal(packs - 1, opened.count);

        // The top bar's button changes the tab without loading the scene again.
        var sceneUI = user.WaitFor<InvenSceneUI>();
        user.Press("MainTopUI/Inventory");
        user.WaitFor("MailInvenSceneUI");
        Assert.Same(sceneUI, user.WaitFor<InvenSceneUI>());
    }

    /// <summary>
    /// Pressing goes by the shown name; the check makes sure that the name led to the intended
    /// item.
    /// </summary>
    void Select(ItemInvenSceneUI panel, int item)
    {
        user.Press(ItemTBL.Find(item)!.itemName);
        Assert.Equal(item, panel.curSelectedItem!.tID);
    }
}

public sealed class InventoryTourTests : TourTest<InventoryTour>;

public sealed class InventoryPictures : TourPictures<InventoryTour>;
