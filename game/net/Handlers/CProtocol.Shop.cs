/*
 * Lets GProtocol read the shop's answers and events, then updates whichever shop UI they concern.
 * Special-price goods go to their own popup, while market purchases and the offer list adjust the
 * lobby. UI that can't be found is passed over, so these handlers can run in any scene.
 */
using Net;
using Shop;

partial class CProtocol
{
    [GlobalHandlers]
    static void RegisterShop(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.A_SHOPPRODUCT_LIST, OnRecv_A_SHOPPRODUCT_LIST);
        table.Register(PROTOCOL_TYPE.A_SHOPPRODUCT_PURCHASE, OnRecv_A_SHOPPRODUCT_PURCHASE);
        table.Register(PROTOCOL_TYPE.A_IAP_START, static r => Message.Check(GProtocol.OnRecv_A_IAP_START(r)));
        table.Register(PROTOCOL_TYPE.A_IAP_PURCHASE, static r => OnRecv_A_IAP_PURCHASE(r));
        table.Register(PROTOCOL_TYPE.E_USERCRM_LIST, OnRecv_E_USERCRM_LIST);
    }

    /// <summary>
    /// Looked up anew at each use and not kept, so that a popup that has been closed or reopened is
    /// never held; null means that there is none.
    /// </summary>
    static SpecialPriceShopPopupUI? specialPricePopup => MainUI.GetUI<SpecialPriceShopPopupUI>(UI.SpecialPriceShopPopupUI);

    static void AdjustLobbyOffers() => MainUI.GetUI<MainMenu.MainMenuSceneUI>(UI.MainMenuScene)?.AdjustShopUI();

    static void OnRecv_A_SHOPPRODUCT_LIST(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_SHOPPRODUCT_LIST(reader, out var goods)))
            return;
        // Looks only at the first item to tell the list's category. An empty list doesn't match
        // and refreshes nothing.
        if (goods is [{ mainCategory: CategoryType.SpecialPrice }, ..])
            specialPricePopup?.Refresh();
    }

    static void OnRecv_A_SHOPPRODUCT_PURCHASE(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_SHOPPRODUCT_PURCHASE(reader, out int uid, out _, out _)))
            return;
        // The answer names the product only by its uid, so the category comes from ShopManager.
        // Goods that aren't found don't match the pattern.
        if (ShopManager.Inst.GetGoods(uid) is { mainCategory: CategoryType.SpecialPrice })
            specialPricePopup?.CallGoodsList();
    }

    /// <summary>Also for scenes that take this answer themselves; gives the category that was bought, or None after a refusal.</summary>
    public static CategoryType OnRecv_A_IAP_PURCHASE(PacketReader reader)
    {
        var result = GProtocol.OnRecv_A_IAP_PURCHASE(reader, out string marketPID, out _, out var category);
        // Has to come before the check: a spent purchase is a refusal, and the return below would
        // otherwise leave the market's transaction unfinished.
        if (result.server == GProtocol.ShopRefusal.spent)
            PylonManager.IAP.VODA4_TransactionFinish(marketPID, null);
        if (!Message.Check(result))
            return CategoryType.None;
        AdjustLobbyOffers();
        // A popup that exists but isn't active is left alone.
        if (MainUI.GetUI<ConditionShopPopupUI>(UI.ConditionShopPopupUI) is { isActive: true } offer)
            offer.Refresh();
        return category;
    }

    static void OnRecv_E_USERCRM_LIST(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnEvent_A_USERCRM_LIST(reader)))
            AdjustLobbyOffers();
    }
}
