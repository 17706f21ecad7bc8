/*
 * Builds the names, counts, icons and prices that labels show for items and money, and reads how
 * much of them the user has. Money is an item too: the effect type of its row tells which money it
 * is, and Max means that it is none. GetMoneyType and GetItemEffectType translate between the two
 * sides. Amounts come from UserInfo.Inst, either from its money or from its items.
 */
using NameType = UnitS.Item.NameType;

namespace Manage.Item;

/// <summary>How items and money are named, counted and shown.</summary>
public static partial class Utility
{
    /// <summary>
    /// The base of a block of string ids: the value of a NameType is added to it, so the enum and
    /// the string table must stay in step.
    /// </summary>
    const int nameForms = 1102000,
        shortageColor = 19;

    public static Texture? GetTextureItemIcon(string name) => AssetManager.LoadAsset<Texture>("Texture/ItemIcon", name, true);

    public static string GetItemDescString(ItemData? item) => item?.itemDesc ?? "";

    public static string GetItemNameString(ItemData? item, long count) =>
        GetItemNameString(item, count, IsMoneyType(item) ? NameType.Money : NameType.Name_xCount);

    /// <summary>
    /// The range check comes before the sum, so an unknown form can't reach a string outside the
    /// block.
    /// </summary>
    public static string GetItemNameString(ItemData? item, long count, NameType form) =>
        item == null || form is < NameType.Name or > NameType.Name_n_xCount
            ? ""
            : Manage.Utility.GetStringFormat(nameForms + (int)form, item.itemName, count);

    public static string GetItemNameString(int itemTID, long count, NameType form) =>
        GetItemNameString(ItemTBL.GetData(itemTID), count, form);

    /// <summary>
    /// Without an item the bare number is still written, where the name methods return empty text.
    /// </summary>
    public static string GetItemCountString(ItemData? item, long count) =>
        item == null
            ? Manage.Utility.GetNumberString(count)
            : Manage.Utility.GetStringFormat(nameForms + (int)(IsMoneyType(item) ? NameType.Count : NameType.xCount), "", count);

    /// <summary>
    /// Goes from money to effect type for the item lookup. Types without an entry become None.
    /// </summary>
    static ItemEffectType GetItemEffectType(MoneyType type) =>
        type switch
        {
            MoneyType.Gold => ItemEffectType.Gold,
            // An amount of cash is always shown and given as the free one.
            MoneyType.Cash => ItemEffectType.Cash_Free,
            MoneyType.Training => ItemEffectType.Training,
            MoneyType.Potential => ItemEffectType.Potential,
            MoneyType.Mileage => ItemEffectType.Mileage,
            _ => ItemEffectType.None,
        };

    /// <summary>
    /// Both cash types lead to Cash, so going there and back turns Cash into Cash_Free.
    /// </summary>
    static MoneyType GetMoneyType(ItemEffectType type) =>
        type switch
        {
            ItemEffectType.Gold => MoneyType.Gold,
            ItemEffectType.Cash or ItemEffectType.Cash_Free => MoneyType.Cash,
            ItemEffectType.Mileage => MoneyType.Mileage,
            ItemEffectType.Training => MoneyType.Training,
            ItemEffectType.Potential => MoneyType.Potential,
            _ => MoneyType.Max,
        };

    static MoneyType GetMoneyType(ItemData? item) => GetMoneyType(item?.itemEffectType ?? ItemEffectType.None);

    /// <summary>
    /// Ids of 0 or less skip the table and give Max.
    /// </summary>
    public static MoneyType GetMoneyType(int itemTID) => GetMoneyType(itemTID > 0 ? ItemTBL.GetData(itemTID) : null);

    public static bool IsMoneyType(ItemData? item) => GetMoneyType(item) != MoneyType.Max;

    public static bool IsMoneyType(int itemTID) => GetMoneyType(itemTID) != MoneyType.Max;

    public static string GetItemIconName(int itemTID, bool isTexture) => IconOf(ItemTBL.GetData(itemTID), isTexture);

    /// <summary>
    /// Money has no icon of its own here: the item with the matching effect type supplies it.
    /// </summary>
    public static string GetMoneyIconName(MoneyType type, bool isTexture) =>
        IconOf(ItemTBL.GetItemByEffectType(GetItemEffectType(type)), isTexture);

    /// <summary>
    /// A missing item and a missing icon name both end as empty text.
    /// </summary>
    static string IconOf(ItemData? item, bool isTexture) => (isTexture ? item?.itemIcon_L : item?.itemIcon_S) ?? "";

    static long GetUserMoney(MoneyType type) => UserInfo.Inst.GetMoney(type);

    /// <summary>
    /// The user's money is read only if the caller asks for it and the item really is money. In
    /// every other case the entry in the item list counts, and 0 if there is none. A gold item with
    /// isMoney false is thus looked up among the items.
    /// </summary>
    public static long GetUserItemCount(ItemData? item, bool isMoney) =>
        item == null ? 0
        : isMoney && IsMoneyType(item) ? GetUserMoney(GetMoneyType(item))
        : UserInfo.Inst.items.GetItemByTID(item.TID)?.unit.itemCount ?? 0;

    public static long GetUserItemCount(int itemTID, bool isMoney) => GetUserItemCount(ItemTBL.GetData(itemTID), isMoney);

    /// <summary>
    /// Having exactly the needed amount is enough.
    /// </summary>
    public static bool IsEnoughMoney(MoneyType type, long need) => GetUserMoney(type) >= need;

    /// <summary>A price as a label shows it: red when the user can't pay it.</summary>
    public static string GetPriceText(MoneyType type, long price) =>
        MarkPrice(Manage.Utility.GetNumberString(price), IsEnoughMoney(type, price));

    /// <summary>
    /// The text itself stays the same; a price out of reach is only wrapped in a tag with colour id
    /// 19.
    /// </summary>
    public static string MarkPrice(string price, bool isAffordable) =>
        isAffordable ? price : $"<colorid=#{shortageColor}>{price}</colorid>";

    // Of money too, only what lies among the items counts here.
    public static bool IsEnoughItemCount(ItemData? item, long need) => GetUserItemCount(item, false) >= need;

    public static bool IsEnoughItemCount(int itemTID, long need) => GetUserItemCount(itemTID, false) >= need;

    /// <summary>
    /// Gives null when no item carries the effect type of this money, so callers must check before
    /// using the unit.
    /// </summary>
    public static ItemUnit? MakeItemUnit(MoneyType type, long amount) => MakeItemUnit(GetItemEffectType(type), amount);

    static ItemUnit? MakeItemUnit(ItemEffectType type, long count) =>
        ItemTBL.GetItemByEffectType(type) is { } item ? new(item.TID, count) : null;
}
