/*
 * Decides which money an item stands for and loads item icons. The GetMoneyType overloads lead
 * from an id to its table row and from the row to its effect type, where the switch decides.
 */
namespace Manage.Item;

/// <summary>How items are named, counted and shown.</summary>
public static partial class Utility
{
    public static string GetMoneyIconName(MoneyType type, bool isTexture) => "";
    /// <summary>The money that an item stands for; Max for any other item.</summary>
    public static MoneyType GetMoneyType(int itemTID) => GetMoneyType(itemTID > 0 ? ItemTBL.GetData(itemTID) : null);
    /// <summary>
    /// A null item is treated as effect type None, which ends up as Max.
    /// </summary>
    public static MoneyType GetMoneyType(ItemData? item) => GetMoneyType(item?.itemEffectType ?? ItemEffectType.None);

    /// <summary>
    /// Both cash types fold into one money, so the way back from Cash is not unique.
    /// </summary>
    public static MoneyType GetMoneyType(ItemEffectType type) => type switch
    {
        ItemEffectType.Gold => MoneyType.Gold,
        ItemEffectType.Cash or ItemEffectType.Cash_Free => MoneyType.Cash,
        ItemEffectType.Mileage => MoneyType.Mileage,
        ItemEffectType.Training => MoneyType.Training,
        ItemEffectType.Potential => MoneyType.Potential,
        _ => MoneyType.Max,
    };

    public static long GetUserItemCount(int itemTID, bool isMoney) => 0;
    public static Texture? GetTextureItemIcon(string name) => AssetManager.LoadAsset<Texture>("Texture/ItemIcon", name, true);
}
