/*
 * Hands rewards directly to the client's receive methods and checks the lines they build, the
 * balances they change and the popup that shows them. One list goes through ReceiveItems,
 * ReceiveCard and AddMoneyLine, which join equal rewards, and a second through ReceiveEach, which
 * keeps them apart.
 */
using Inven;
using Net;

namespace Tests.Rewards;

/// <summary>Receives rewards as the readers do, and shows them in both layouts.</summary>
public sealed class RewardTour : Tour
{
    const int gold = 9000001,
        whetstone = 9000201,
        pack = 9001003,
        card = 1240101,
        title = 3100005;

    /// <summary>
    /// The client is given these rewards without a server granting them, so it ends with holdings
    /// that no server has stored.
    /// </summary>
    public override bool endsAsStored => false;

    protected override void Go()
    {
        List<RewardInfo> rewards = [];
        long goldBefore = UserInfo.Inst.gold;
        GProtocol.ReceiveItems(rewards, [new(whetstone, 2), new(gold, 1000), new(whetstone, 3)]);
        GProtocol.ReceiveCard(rewards, 900_001, card, 0);
        GProtocol.ReceiveCard(rewards, 900_002, card, 4);
        GProtocol.ReceiveCard(rewards, 900_003, card, 0);
        GProtocol.ReceiveGatheredCard(rewards, 900_004, card, 0, TradeType.None);
        GProtocol.AddMoneyLine(rewards, MoneyType.Gold, 300);
        GProtocol.AddMoneyLine(rewards, MoneyType.Cash, 0);
        // Whetstones join to 2 + 3 = 5 and gold to 1000 + 300. The two cards with enchant 0 share
        // a line, while the one with enchant 4 and the gathered one stand alone. An amount of 0
        // adds no line.
        Assert.Equal([(whetstone, 5), (gold, 1300), (card, 2), (card, 1), (card, 1)], rewards.Select(r => (r.id, r.item.count)));
        // AddMoneyLine writes a line without paying: the list shows 1,300 gold, but the balance
        // rises by 1,000.
        Assert.Equal((5, goldBefore + 1000), (UserInfo.Inst.items.GetItemByTID(whetstone)!.count, UserInfo.Inst.gold));
        Assert.Equal(4, UserInfo.Inst.team.players.FindCard(900_002)!.enchant);

        // Without a layout no popup opens, and the caller gets null.
        Assert.Null(RewardPopupUI.Open(rewards, RewardPopupUI.ViewType.None, title));
        var popup = RewardPopupUI.Open(rewards, RewardPopupUI.ViewType.Multi, title)!;
        Look("two-columns");
        Assert.Equal(["+5", "+1,300", "+2", "+1", "+1"], Counts(popup));
        user.Press("RewardPopupUI/Ok");
        user.WaitUntilGone("RewardPopupUI");
        RewardPopupUI.Open(rewards[..2], RewardPopupUI.ViewType.Multi, title);
        // The same popup object is read after a shorter list, so cells from the five lines before
        // must no longer show.
        Assert.Equal(["+5", "+1,300"], Counts(popup));

        MainUI.RemoveUI(UI.RewardPopupUI);
        popup = RewardPopupUI.Open(
            GProtocol.ReceiveEach([new(gold, 640), new(pack, 1), new(gold, 400)]),
            RewardPopupUI.ViewType.Single,
            3100008
        )!;
        Look("one-column");
        // The two gold rewards keep their own lines and their order here.
        Assert.Equal(["+640", "+1", "+400"], Counts(popup));
        Back();
        user.WaitUntilGone("RewardPopupUI");
    }

    /// <summary>
    /// Skips inactive cells, which may still hold the text of an earlier list.
    /// </summary>
    static IEnumerable<string> Counts(RewardPopupUI popup) =>
        popup.goRoot.GetAllInChildren<RewardItemUI>().Where(cell => cell.isActiveInHierarchy).Select(cell => cell.itemCountText.text);
}

public sealed class RewardTourTests : TourTest<RewardTour>;

public sealed class RewardPictures : TourPictures<RewardTour>;
