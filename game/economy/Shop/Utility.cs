/*
 * Checks whether the user can pay in money or items, and translates between the shop's buy
 * methods, categories, currencies and destinations. IsEnoughMoney and IsEnoughItemCount also open
 * a question when something is short, while IsAffordable answers silently. The question is
 * answered later, in a callback: the check has by then returned false, and a yes moves the user to
 * the place named by the Shortage.
 */
namespace Shop;

/// <summary>What money and items mean in the shop, and the way there for somebody who has too little.</summary>
public static partial class Utility
{
    /// <summary>Closes what is open before the shop opens.</summary>
    public static Action? onCloseAllPopup;

    /// <summary>Asks whether to go where more of it can be had when it is not enough.</summary>
    public static bool IsEnoughMoney(MoneyType type, long needMoney)
    {
        if (Manage.Item.Utility.IsEnoughMoney(type, needMoney))
            return true;
        // The popups are closed through a lambda, so onCloseAllPopup is read when the user
        // answers, not when the question opens.
        Ask(Shortage.Of(type), static () => onCloseAllPopup?.Invoke());
        return false;
    }

    /// <summary>The user has the price, in game money or in pocket money.</summary>
    public static bool IsAffordable(BuyMethod method, int price) =>
        method switch
        {
            BuyMethod.Free => true,
            BuyMethod.IAP => Pylon.Store.ProductOf(price) is { isAffordable: true },
            _ => Manage.Item.Utility.IsEnoughMoney(ConvertBuyMethodToMoneyType(method), price),
        };

    /// <summary>
    /// An id below 1 counts as not enough and opens no question, since there is no item to name.
    /// </summary>
    public static bool IsEnoughItemCount(int itemTID, long needCount) =>
        itemTID >= 1 && IsEnoughItemCount(ItemTBL.GetData(itemTID), needCount);

    static bool IsEnoughItemCount(ItemData? data, long needCount)
    {
        // A missing record, or one that is not of the Item filter, also gives false without a
        // question. Only a real shortage sends the user to the item shop.
        if (data is not { itemFilter: ItemFilterType.Item })
            return false;
        if (Manage.Item.Utility.IsEnoughItemCount(data, needCount))
            return true;
        Ask(new(data.itemName, ContentsID._30003_ShopItem), null);
        return false;
    }

    static void Ask(Shortage shortage, Action? before) =>
        MessagePopupUI.Open(
            MsgType.OkCancel,
            answer =>
            {
                // Must come before OnAnswer, which starts the move: the open popups are closed
                // first. On any other answer they stay as they are.
                if (answer == MsgID.Ok)
                    before?.Invoke();
                shortage.OnAnswer(answer);
            },
            Shortage.title,
            shortage.question
        );

    /// <summary>
    /// Free and IAP have no game money and give Max, which Shortage.Of treats as a currency without
    /// a name.
    /// </summary>
    public static MoneyType ConvertBuyMethodToMoneyType(BuyMethod method) =>
        method switch
        {
            BuyMethod.Gold => MoneyType.Gold,
            BuyMethod.Cash => MoneyType.Cash,
            BuyMethod.Mileage => MoneyType.Mileage,
            _ => MoneyType.Max,
        };

    public static string GetMoneyIconName(BuyMethod method) =>
        method switch
        {
            BuyMethod.Gold => "icon_gold",
            BuyMethod.Cash => "icon_dia",
            BuyMethod.Mileage => "icon_mileage",
            _ => "",
        };

    public static Texture? GetTexture(string name) => AssetManager.LoadAsset<Texture>("Texture/Shop", name, true);

    /// <summary>
    /// The top bar's plus buttons find their shop page here. Anything but cash, gold and exp leads
    /// to the packages.
    /// </summary>
    public static ContentsID ConvertTopItemTypeToContentsID(TopItemType type) =>
        type switch
        {
            TopItemType.Cash or TopItemType.Gold => ContentsID._30005_ShopMoney,
            TopItemType.Exp => ContentsID._30003_ShopItem,
            _ => ContentsID._30001_ShopPackage,
        };

    public static bool IsSpecialCategory(CategoryType category) =>
        category is CategoryType.MonthlyPrice or CategoryType.PVPPassTicket or CategoryType.MonthlyMission;

    // Nothing in the game uses these.
    public static ItemEffectType ConvertTopItemTypeToItemEffectType(TopItemType type) =>
        type switch
        {
            TopItemType.Cash => ItemEffectType.Cash,
            TopItemType.Gold => ItemEffectType.Gold,
            TopItemType.Exp => ItemEffectType.Exp,
            _ => ItemEffectType.None,
        };

    public static CategoryType ConvertItemEffTypeToCategory(ItemEffectType type) =>
        type switch
        {
            ItemEffectType.SeasonTicket or ItemEffectType.PvPSimulTicket or ItemEffectType.PvPActionTicket or ItemEffectType.Exp =>
                CategoryType.Item,
            ItemEffectType.Gold or ItemEffectType.Cash => CategoryType.Money,
            _ => CategoryType.Package,
        };

    /// <summary>
    /// Works by distance from _30000_Shop, so the ids from _30002_ShopDraft to _30005_ShopMoney
    /// must run in step with the numbers of CategoryType. An id outside that range gives Package.
    /// </summary>
    public static CategoryType ConvertContentsIDToCategoryType(ContentsID id) =>
        id is >= ContentsID._30002_ShopDraft and <= ContentsID._30005_ShopMoney
            ? (CategoryType)(id - ContentsID._30000_Shop)
            : CategoryType.Package;
}
