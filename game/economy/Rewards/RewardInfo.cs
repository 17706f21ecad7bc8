/*
 * Turns a grant into values that a popup row can show directly. Each constructor passes an item
 * with its count, or a card, to the nested Item, which looks up the name and icon at that moment.
 * Later steps read these stored values, and AddCount lets a caller merge a further grant into the
 * same line.
 */
namespace Inven;

/// <summary>One line of what the user was given: an item, money or a card.</summary>
public sealed class RewardInfo
{
    public sealed class Item
    {
        const int cardNameTID = 3100007;

        public long id { get; private set; }
        public string name { get; private set; } = "";
        /// <summary>
        /// Stays 1 for a card, as SetCard leaves it alone; SetItem replaces it.
        /// </summary>
        public long count { get; private set; } = 1;
        public Texture? texture { get; private set; }

        /// <summary>One of the two is set.</summary>
        ItemUnit? itemUnit { get; set; }
        public PlayerBase? card { get; private set; }

        public void SetItem(ItemUnit unit)
        {
            itemUnit = unit;
            id = unit.itemTID;
            name = unit.itemData?.itemName ?? "";
            count = unit.itemCount;
            texture = Manage.Item.Utility.GetTextureItemIcon(unit.itemData?.itemIcon_L ?? "");
        }

        public void SetCard(PlayerBase card)
        {
            this.card = card;
            id = card.cardTID;
            name = Manage.Utility.GetStringFormat(cardNameTID, card.playerData?.name ?? "", card.enchant);
            texture = Manage.Item.Utility.GetTextureItemIcon("icon_player");
        }

        /// <summary>
        /// Raises the shown count and leaves itemUnit as it was: a line of 3 given 2 more shows 5.
        /// </summary>
        public void AddCount(long value) => count += value;
    }

    public readonly Item item = new();

    public RewardInfo(int itemTID, long count) => item.SetItem(new(itemTID, count));

    public RewardInfo(PlayerBase card) => item.SetCard(card);

    public long id => item.id;

    public void AddCount(long value) => item.AddCount(value);
}
