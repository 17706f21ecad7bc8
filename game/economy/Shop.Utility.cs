/*
 * Maps a top item type to a shop contents ID, with the package contents for types not named.
 */
namespace Shop;

public static partial class Utility
{
    public static ContentsID ConvertTopItemTypeToContentsID(TopItemType type) => type switch
    {
        TopItemType.Cash or TopItemType.Gold => ContentsID._30005_ShopMoney,
        TopItemType.Exp => ContentsID._30003_ShopItem,
        _ => ContentsID._30001_ShopPackage,
    };
}
