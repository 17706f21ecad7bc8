using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>Opens packs, packages and bags, and deletes items.</summary>
sealed class ItemInventory : Handlers
{
    /// <summary>An answer lists no more cards or item rows than this.</summary>
    const int mostAtOnce = byte.MaxValue;

    public A_ITEM_USE R_ITEM_USE(R_ITEM_USE m)
    {
        if (m.nItemCount is < 1 or > mostAtOnce || ItemTBL.Find(m.nItemID) is not { } item)
            throw Refuse(Reason.Wrong);
        me.Pay(db, item.TID, m.nItemCount);
        var given =
            item.itemEffectType == ItemEffectType.CardDraft
                ? Feature<Packs>().Open(me, item.TID, m.nItemCount)
                : Give(me, MailKind.Shop, Contents(item, m.nItemCount));
        // The player is looking at his items: what came out is not news to him.
        Badge(me.id, GameNotiType.Item_New, 0);
        return new()
        {
            used = new(item.TID, m.nItemCount),
            items = given.RowsBesideMoneyBlock(),
            cards = given.ToGatheredCardRows(),
            money = given.ToMoneyBlock(me),
            over = given.mailed.Count,
        };
    }

    public A_ITEM_DELETE R_ITEM_DELETE(R_ITEM_DELETE m)
    {
        if (ItemTBL.Find(m.nItemID) == null || !Wallet.IsStoredAsItem(m.nItemID))
            throw Refuse(Reason.Wrong);
        long held = me.Held(db, m.nItemID);
        if (held == 0)
            throw Refuse(Reason.NoItem);
        me.Pay(db, m.nItemID, held);
        return new() { nItemID = m.nItemID };
    }

    /// <summary>Refuses an item that holds nothing, such as a ticket.</summary>
    static IEnumerable<ItemRow> Contents(ItemData item, int count) =>
        item.itemEffectType switch
        {
            ItemEffectType.Box => Package(item.itemEffectValue, count),
            ItemEffectType.RandomBox_GameMoney => Enumerable.Range(0, count).Select(_ => DrawGold(item.itemEffectValue)),
            ItemEffectType.RandomBox_Item => Enumerable.Range(0, count).Select(_ => DrawOne(Package(item.TID, 1))),
            _ => throw Refuse(Reason.Wrong),
        };

    static List<ItemRow> Package(int id, int count) => Grants.Unpack(id, count) ?? throw Refuse(Reason.Wrong);

    static ItemRow DrawGold(int most) => new(Wallet.ItemOf(MoneyType.Gold), Chance.Play.Int(1, most + 1));

    static ItemRow DrawOne(List<ItemRow> choices) => choices[Chance.Play.Int(0, choices.Count)];
}
