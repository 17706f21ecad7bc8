/*
 * Sends the shop's list and purchase requests and hands the answers to the scene. A send returns
 * its own Result; the goods or bought cards come later, through the handlers set up in
 * RegisterRecvActions. Those pass them on with OnRefresh, which is skipped while there is no
 * scene.
 */
using Net;

namespace Shop;

/// <summary>The shop's lists and purchases with game money. The store's answers go to the global table.</summary>
public sealed class ShopSceneProtocol() : SceneProtocol<ShopScene>("[SHOP]")
{
    const int noRoomTID = 3000030;

    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.A_SHOPPRODUCT_LIST, OnRecv_A_SHOPPRODUCT_LIST);
        table.Register(PROTOCOL_TYPE.A_SHOPPRODUCT_PURCHASE, OnRecv_A_SHOPPRODUCT_PURCHASE);
    }

    public Result OnSend_R_SHOPPRODUCT_LIST(CategoryType category) => GProtocol.OnSend_R_SHOPPRODUCT_LIST(category);

    public Result OnSend_R_SHOPPRODUCT_PURCHASE(int uid, int buyCount) => GProtocol.OnSend_R_SHOPPRODUCT_PURCHASE(uid, buyCount);

    void OnRecv_A_SHOPPRODUCT_LIST(PacketReader reader)
    {
        bool isOK = Message.Check(GProtocol.OnRecv_A_SHOPPRODUCT_LIST(reader, out var goods));
        // Runs after a failed answer too: the list is then null, which tells the scene that no
        // goods came.
        scene?.OnRefresh(RefreshID.RefreshList, [isOK ? goods : null]);
    }

    void OnRecv_A_SHOPPRODUCT_PURCHASE(PacketReader reader)
    {
        var result = GProtocol.OnRecv_A_SHOPPRODUCT_PURCHASE(reader, out int uid, out var cards, out int overflow);
        // Cards and overflow go on only after a success; a lack of room gets its own toast, other
        // refusals the general alert.
        if (result.isOK)
            scene?.OnRefresh(RefreshID.BuyGoods, uid, cards, overflow);
        else if (result.server == GProtocol.ShopRefusal.noRoom)
            ToastPopupUI.Open(noRoomTID);
        else
            Message.OnAlert(result);
    }
}
