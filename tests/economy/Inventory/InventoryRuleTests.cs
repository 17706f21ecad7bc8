/*
 * Checks mail and items from both ends: world.Server runs code against the server's handlers and
 * database, and player.Do works the screens of a player who is already in the lobby. A test
 * usually has the server send mail or change the account first, then presses buttons and waits for
 * the client's lists to follow. The scroll helpers drive the paging, since the mailbox loads
 * further mails only as its list is scrolled. Requests that the screens would not send go straight
 * to the handlers.
 */
using Inven;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.Inventory;

/// <summary>Mail and items between the real screens and the real server.</summary>
public sealed class InventoryRuleTests : WorldTest
{
    const int gold = 9000001,
        ticket = 9000101,
        pack = 9001001,
        box = 9002002,
        card = 1240101;

    readonly Player player;

    public InventoryRuleTests() => player = world.EnterLobby("one");

    /// <summary>
    /// Looked up at each use, so it is the list of the user who is signed in at that moment.
    /// </summary>
    static User.Mails mails => UserInfo.Inst.mails;

    /// <summary>Mails of 1, 2, 3... gold.</summary>
    static void SendGold(int count, long? expires = null) =>
        As(p => p.Mail(p.me.id, MailKind.Office, Enumerable.Range(1, count).Select(n => new ItemRow(gold, n)), null, expires));

    /// <summary>
    /// Waits for a mail in the list and not just for the screen, so callers can count on the first
    /// page being there.
    /// </summary>
    static void OpenMailbox()
    {
        user.Press("MainTopUI/Inventory");
        user.WaitFor("Mails/Mail");
    }

    /// <summary>
    /// Each poll moves the list to its end again, because a page that arrives makes the list longer
    /// and the next page is asked for only at the end. The test is "at least", so a page that
    /// overshoots the count also ends the wait.
    /// </summary>
    static void ScrollUntilLoaded(int count)
    {
        var list = user.WaitFor<MailInvenSceneUI>().scroll;
        user.Until(
            $"{count} mails are loaded",
            () =>
            {
                list.VerticalNormalizedPosition = 0;
                return mails.count >= count;
            }
        );
    }

    static void ScrollToTop() => ScrollTo(1);

    static void ScrollToEnd() => ScrollTo(0);

    /// <summary>
    /// Position 1 is the top and 0 the end. The short wait lets the list react before the caller
    /// goes on.
    /// </summary>
    static void ScrollTo(float position)
    {
        user.WaitFor<MailInvenSceneUI>().scroll.VerticalNormalizedPosition = position;
        user.Wait(0.1f);
    }

    /// <summary>
    /// Waits until the popup has gone, so that a following Collect cannot take the old popup for
    /// its own.
    /// </summary>
    static void Collect(string button)
    {
        user.Press(button);
        user.Press("RewardPopupUI/Ok");
        user.WaitUntilGone("RewardPopupUI");
    }

    [Fact]
    public void Three_hundred_mails_page_and_collect()
    {
        // The amounts 1 to 300 are all different, so an amount tells which mail it came from. The
        // newest, 300, stands first in the list.
        world.Server(static () => SendGold(300));
        player.Do(static () =>
        {
            long before = UserInfo.Inst.gold;
            OpenMailbox();
            // One page holds 10 mails, while the total already counts those that are not loaded.
            Assert.Equal((10, 300), (mails.count, mails.totalCount));
            // Taking mail moves the rest up in the server's pages.
            Collect("CollectAll");
            // The first collection took the 10 loaded mails, 300 to 291, and left 290. Three pages
            // are loaded before single mails are taken from the top, so the pages still to come
            // have shifted against those already held.
            ScrollUntilLoaded(30);
            ScrollToTop();
            for (int i = 0; i < 3; i++)
                Collect("Mail/Collect");
            ScrollUntilLoaded(287);
            // 290, 289 and 288 were taken one by one, which leaves 287 down to 1. A mail that was
            // skipped or loaded twice while the pages shifted would break this row.
            Assert.Equal(Enumerable.Range(1, 287).Reverse(), mails.GetMails().Select(mail => mail.data.itemCount));

            Collect("CollectAll");
            // One request takes at most 255 mails, so 32 of the 287 remain for the second press.
            Assert.Equal(287 - 255, mails.count);
            Collect("CollectAll");
            Assert.True(user.Sees("MailInvenSceneUI/Empty"));
            // The sum of 1 to 300 is 45,150, so each mail has paid exactly once.
            Assert.Equal(before + 300 * 301 / 2, UserInfo.Inst.gold);
        });
    }

    [Fact]
    public void A_refused_page_is_asked_for_again_and_a_mail_that_runs_out_leaves_the_list()
    {
        world.Server(static () =>
        {
            SendGold(14);
            // Sent last, so it tops the list; it runs out in an hour, and the clock later skips
            // two.
            SendGold(1, Calendar.now + 3600);
        });
        player.Do(static () =>
        {
            OpenMailbox();
            var panel = user.WaitFor<MailInvenSceneUI>();
            var requestPage = panel.onNextPage!;
            // Asks for page 0, which the server refuses because pages count from 1. The real
            // callback is kept and put back once the refusal's message is closed.
            panel.onNextPage = (_, sort) => requestPage(0, sort);
            panel.scroll.VerticalNormalizedPosition = 0;
            user.Press("MessagePopupUI/Ok");
            panel.onNextPage = requestPage;
            // Leaves the end of the list, so that the scrolling that follows is a movement again
            // and asks for the page once more.
            ScrollToTop();
            ScrollUntilLoaded(15);
            ScrollToTop();
        });
        world.Skip(TimeSpan.FromHours(2));
        player.Do(static () =>
        {
            // Nothing is pressed here: the list must drop the expired mail by itself, and the
            // shown total must follow.
            user.Until("the mail has gone", () => mails.count == 14);
            Assert.Equal("14", user.Read("MailInvenSceneUI/Total"));
        });
    }

    [Fact]
    public void Sorting_and_scrolling_at_once_ask_for_one_page()
    {
        world.Server(static () =>
        {
            SendGold(14);
            // With 14 newer mails above it, this one is fifteenth and so not on the first page of
            // 10. It can come first only when the server sorts anew.
            SendGold(1, Calendar.now + 3600);
            SendGold(14);
        });
        player.Do(static () =>
        {
            OpenMailbox();
            var panel = user.WaitFor<MailInvenSceneUI>();
            // The new order and the next page are asked for with no wait in between, so the two
            // requests compete.
            panel.OnSortBtnClick();
            panel.scroll.VerticalNormalizedPosition = 0;
            user.Until("the one that runs out is first", static () => mails.GetMails()[0].data.itemCount == 1);
            ScrollUntilLoaded(29);
            // 29 different uIDs among the 29 mails show that no page was added twice or in the old
            // order.
            Assert.Equal((1, 29), (mails.GetMails()[0].data.itemCount, mails.GetMails().DistinctBy(static mail => mail.uID).Count()));
        });
    }

    [Fact]
    public void Cards_without_room_stay_in_the_mail()
    {
        world.Server(static () =>
            As(static p =>
            {
                // Takes away the free room less one, which leaves space for exactly one card.
                p.me.inventory -= Cards.Room(p.db, p.me) - 1;
                p.Mail(p.me.id, MailKind.Shop, null, [new(card, 2), new(card, 2)]);
            })
        );
        player.Do(static () =>
        {
            OpenMailbox();
            user.Press("CollectAll");
            Assert.Equal(2, user.WaitFor<RewardPopupUI>().rewards!.Single().item.card!.enchant);
            // The first collection shows a toast as well. It has to go first, or the wait for the
            // second toast would be met by the old one.
            user.WaitUntilGone("ToastPopupUI");
            user.Press("RewardPopupUI/Ok");
            user.Press("Mail/Collect");
            user.WaitFor("ToastPopupUI");
            // Each card came in a mail of its own. The second one stays, and no reward is shown
            // for it.
            Assert.Equal((1, false), (mails.totalCount, user.Sees("RewardPopupUI")));
        });
    }

    /// <summary>With room for none of them, and for some.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void Packs_show_the_cards_that_have_room_and_the_rest_goes_by_mail(int room)
    {
        const int packs = 10;
        world.Server(() =>
            As(p =>
            {
                // Leaves exactly as many free places as the case asks for.
                p.me.inventory -= Cards.Room(p.db, p.me) - room;
                p.Mail(p.me.id, MailKind.Office, new ItemRow(pack, packs));
            })
        );
        player.Do(() =>
        {
            OpenMailbox();
            user.Press("CollectAll");
            user.Press("RewardPopupUI/Ok");
            // Read after the mail is collected and before the packs are opened, so the later
            // difference comes from the packs alone.
            int owned = UserInfo.Inst.team.players.cardCount;
            user.Press("LeftTabFrameUI/Tab[1]");
            // The third amount button stands for 10 here, so the ten packs are opened with one
            // request.
            user.Press("Amount3");
            user.Press("Selected/Use");
            if (room > 0)
            {
                user.Press("DraftOpenFxUI/Skip");
                var others = user.WaitFor<DraftOpenFxUI>().scroll_OtherCards.content!.gameObject.GetAllInChildren<DraftSmallCardUI>();
                // One of the cards that had room is shown large, so with room for 3 the list holds
                // the other 2.
                Assert.Equal(room - 1, others.Count());
                user.Press("DraftOpenFxUI/Ok");
                user.WaitFor("ToastPopupUI");
            }
            user.Until("the packs are open", () => UserInfo.Inst.team.players.cardCount == owned + room);
            Assert.False(user.Sees("DraftOpenFxUI"));

            user.Press("LeftTabFrameUI/Tab[0]");
            // Ten packs give ten cards, and each card without room gets its own mail: 10 mails for
            // room 0 and 7 for room 3.
            ScrollUntilLoaded(packs - room);
            Assert.Equal(packs - room, mails.GetMails().Count);
            Assert.Equal(CommonMailTypeTBL.GetName((int)MailKind.Pack), mails.GetMails()[0].mailName);
        });
    }

    [Fact]
    public void Every_kind_of_mail_has_a_title()
    {
        AppMaster.Checking();
        Assert.All(
            Enum.GetValues<MailKind>(),
            static kind => Assert.False(string.IsNullOrEmpty(CommonMailTypeTBL.GetName((int)kind)), $"{kind}")
        );
    }

    [Fact]
    public void Bad_requests_are_refused_and_change_nothing() =>
        world.Server(static () =>
        {
            SendGold(2);
            // Expires at the very moment it is sent, so it can no longer be collected.
            SendGold(1, Calendar.now);
            int stranger = Managers.All(db)[0].id;
            // A mail for another account, written straight to the table because SendGold writes
            // only to this one.
            db.Run($"INSERT INTO mail VALUES (NULL, {stranger}, 1, 1, {gold}, 5, 0, NULL)");
            // The order of uid is the order of sending, which is what gives the four names below
            // their meaning.
            var uids = db.All($"SELECT uid FROM mail ORDER BY uid", r => r.Long());
            var (mine, taken, expired, foreign) = (uids[0], uids[1], uids[2], uids[3]);
            servers.Run((Mailbox h) => h.R_MAIL_RECV(new() { mails = [(taken, 1)] }), account);
            As(p => p.Give(p.me, MailKind.Office, [new(pack, 2), new(ticket, 1)]));
            // Taken after the setup, so that only the refused requests lie between it and the
            // comparison at the end.
            var before = Account.Load(db, account)!;

            // Apart from the empty list, each request also names a mail that could be collected.
            // One bad entry must refuse the whole request, and that mail must still be there at
            // the end.
            foreach (long[] asked in new long[][] { [], [mine, mine], [mine, taken], [mine, expired], [mine, foreign] })
                Refused(Reason.Wrong, (Mailbox h) => h.R_MAIL_RECV(new() { mails = [.. asked.Select(uid => (uid, (byte)1))] }));
            Refused(Reason.Wrong, (Mailbox h) => h.R_MAIL_LIST(new() { nPageNo = 0 }));
            Refused(Reason.Wrong, (Mailbox h) => h.R_MAIL_LIST(new() { nPageNo = 1, btSortType = 2 }));
            (int item, int count, byte reason)[] uses =
            [
                (pack, 0, Reason.Wrong),
                (pack, -1, Reason.Wrong),
                (pack, 3, Reason.NoItem),
                (box, 1, Reason.NoItem),
                (ticket, 1, Reason.Wrong),
                (gold, 1, Reason.Wrong),
                (77, 1, Reason.Wrong),
            ];
            foreach (var (item, count, reason) in uses)
                Refused(reason, (ItemInventory h) => h.R_ITEM_USE(new() { nItemID = item, nItemCount = count }));
            Refused(Reason.Wrong, (ItemInventory h) => h.R_ITEM_DELETE(new() { nItemID = gold }));
            Refused(Reason.NoItem, (ItemInventory h) => h.R_ITEM_DELETE(new() { nItemID = box }));

            Assert.Equal(before, Account.Load(db, account));
            Assert.Equal((2, 1), (before.Held(db, pack), before.Held(db, ticket)));
            Assert.True(db.Any($"SELECT 1 FROM mail WHERE uid = {mine}"));

            // The handler class is inferred from the lambda's parameter. The request must throw a
            // Refusal; one that goes through fails the test.
            static void Refused<T>(byte reason, Action<T> request)
                where T : Handlers => Assert.Equal(reason, Assert.Throws<Refusal>(() => servers.Run(request, account)).result);
        });

    [Fact]
    public void Every_item_that_opens_gives_what_the_server_then_holds()
    {
        world.Server(static () => As(static p => p.Give(p.me, MailKind.Office, Openable().Select(static id => new ItemRow(id, 2)))));
        player.Do(static () =>
        {
            // The server's gift does not reach a client that is already signed in, so the same
            // items are added here by hand. Both sides must start equal for the comparison at the
            // end.
            foreach (int id in Openable())
                UserInfo.Inst.items.AddItem(id, 2);
            AppMove.Action(ContentsID._31002_ItemInven);
            user.WaitFor("ItemInvenSceneUI");
            foreach (int id in Openable())
            {
                // Read anew for each item, because something opened earlier may have brought more
                // of it. The unit may disappear at zero, which the wait counts as 0.
                int held = UserInfo.Inst.items.GetItemByTID(id)!.count;
                OnSend_R_ITEM_USE(id, 2);
                user.Until($"item {id} is used", () => (UserInfo.Inst.items.GetItemByTID(id)?.count ?? 0) == held - 2);
            }
        });
        string shown = player.Get(static () => Holdings(id => Manage.Item.Utility.GetUserItemCount(id, true)));
        Assert.Equal(world.Server(static () => Holdings(id => Account.Load(db, account)!.Held(db, id))), shown);

        // Leaves out items whose use leads to another screen, since those are not opened in the
        // inventory.
        static IEnumerable<int> Openable() =>
            ItemTBL
                .all.Values.Where(item => item is { useType: ItemUseType.InvenUsable, moveAction.isValid: false })
                .Select(item => item.TID);

        // Lists each item of the table as id:count, so a failed comparison shows which item
        // differs between client and server.
        static string Holdings(Func<int, long> count) => string.Join(' ', ItemTBL.all.Keys.Select(id => $"{id}:{count(id)}"));
    }
}
