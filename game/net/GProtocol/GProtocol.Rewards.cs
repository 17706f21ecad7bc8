using Inven;

namespace Net;

/// <summary>For the readers of answers that give something: each applies a grant to the user's data and adds its reward lines.</summary>
partial class GProtocol
{
    /// <summary>Adds a reward: money to the balance, experience to the level, all else to the items.</summary>
    static void Receive(ItemRow row)
    {
        if (Manage.Item.Utility.GetMoneyType(row.itemTID) is var money and < MoneyType.Max)
            userInfo.AddMoney(money, row.count);
        else if (ItemTBL.Find(row.itemTID)?.itemEffectType == ItemEffectType.Exp)
            userInfo.accountLevelUp.AddExpPoint(row.count, false);
        else
            userItems.AddItem(row.itemTID, row.count);
    }

    /// <summary>Rows of the same item share a line.</summary>
    internal static void ReceiveItems(List<RewardInfo> rewards, IEnumerable<ItemRow> rows)
    {
        foreach (var row in rows)
        {
            Receive(row);
            MergeItem(rewards, row.itemTID, row.count);
        }
    }

    /// <summary>For missions and achievements: a line for each row.</summary>
    internal static List<RewardInfo> ReceiveEach(IEnumerable<ItemRow> rows)
    {
        List<RewardInfo> rewards = [];
        foreach (var row in rows)
        {
            if (row.itemTID > 0 && row.count > 0)
                Receive(row);
            rewards.Add(new(row.itemTID, row.count));
        }
        return rewards;
    }

    /// <summary>A card from the mail. Equal cards of equal enchant share a line.</summary>
    internal static void ReceiveCard(List<RewardInfo> rewards, long cardUID, int cardTID, int enchant)
    {
        if (BuildReceivedCard(cardUID, cardTID, enchant, TradeType.None) is not { } card)
            return;
        if (rewards.Find(line => line.id == cardTID && line.item.card?.enchant == enchant) is { } same)
            same.AddCount(1);
        else
            rewards.Add(new(card));
    }

    /// <summary>A card from a pack, always on a line of its own.</summary>
    internal static void ReceiveGatheredCard(List<RewardInfo> rewards, long cardUID, int cardTID, int enchant, TradeType tradeType)
    {
        if (BuildReceivedCard(cardUID, cardTID, enchant, tradeType) is { } card)
            rewards.Add(new(card));
    }

    /// <summary>Only the line: the reader sets the new total itself.</summary>
    internal static void AddMoneyLine(List<RewardInfo> rewards, MoneyType type, long gained)
    {
        if (gained >= 1 && Manage.Item.Utility.MakeItemUnit(type, gained) is { } unit)
            MergeItem(rewards, unit.itemTID, gained);
    }

    static void MergeItem(List<RewardInfo> rewards, int itemTID, long count)
    {
        if (rewards.Find(line => line.id == itemTID && line.item.card == null) is { } same)
            same.AddCount(count);
        else
            rewards.Add(new(itemTID, count));
    }

    static PlayerBase? BuildReceivedCard(long cardUID, int cardTID, int enchant, TradeType tradeType)
    {
        if (userTeam.players.BuildCard(cardUID, cardTID) is not { } card)
            return null;
        card.SetEnchant(enchant);
        card.SetLock(false);
        card.SetPotentialGrade(0);
        card.SetTradeType(tradeType);
        return card;
    }
}
