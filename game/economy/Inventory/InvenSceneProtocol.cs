/*
 * Carries the requests and answers of both tabs between the scene and GProtocol. A tab sends
 * through the OnSend methods, which pass straight on. An answer is parsed by GProtocol and tested
 * by Message.Check, and after a success the scene is refreshed with the matching RefreshID and any
 * payload.
 */
using Net;

namespace Inven;

/// <summary>The messages of the mailbox and the items.</summary>
public sealed class InvenSceneProtocol() : SceneProtocol<InvenScene>("[MAIL]")
{
    const int noRoomText = 3120017;

    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.A_MAIL_LIST, OnRecv_A_MAIL_LIST);
        table.Register(PROTOCOL_TYPE.A_MAIL_RECV, OnRecv_A_MAIL_RECV);
        table.Register(PROTOCOL_TYPE.A_ITEM_USE, OnRecv_A_ITEM_USE);
        table.Register(PROTOCOL_TYPE.A_ITEM_DELETE, OnRecv_A_ITEM_DELETE);
    }

    public Result OnSend_R_MAIL_LIST(int page, byte sortType) => GProtocol.OnSend_R_MAIL_LIST(page, sortType);

    public void OnSend_R_MAIL_RECV(List<User.Mail> mails) => GProtocol.OnSend_R_MAIL_RECV(mails);

    public void OnSend_R_ITEM_USE(int itemTID, int count) => GProtocol.OnSend_R_ITEM_USE(itemTID, count);

    public void OnSend_R_ITEM_DELETE(int itemTID) => GProtocol.OnSend_R_ITEM_DELETE(itemTID);

    /// <summary>
    /// A failed list answer still has to reach the mail tab, because its panel blocks further page
    /// requests until the pending one is cancelled. If another tab is current, the cast gives null
    /// and nothing is called.
    /// </summary>
    void OnRecv_A_MAIL_LIST(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_A_MAIL_LIST(reader)))
            scene?.OnRefresh(RefreshID.MAIL_LIST);
        else
            (scene?.sceneMgr?.current as MailInvenScene)?.OnListFailed();
    }

    void OnRecv_A_MAIL_RECV(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_MAIL_RECV(reader, out var rewards, out int overCount)))
            return;
        // Mails that did not fit bring up a toast, but the method goes on: whatever was received
        // still has to be shown.
        if (overCount > 0)
            ToastPopupUI.Open(noRoomText, 0, isActiveBlock: true, isSkip: true);
        MainTopUI.Refresh();
        scene?.OnRefresh(RefreshID.MAIL_RECV, rewards);
    }

    void OnRecv_A_ITEM_USE(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_ITEM_USE(reader, out var dObject)))
            return;
        MainTopUI.Refresh();
        // The DObject travels as args[0], which ItemInvenScene unpacks for its reward popup.
        scene?.OnRefresh(RefreshID.ITEM_USE, dObject);
    }

    void OnRecv_A_ITEM_DELETE(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_A_ITEM_DELETE(reader)))
            scene?.OnRefresh(RefreshID.ITEM_DELETE);
    }
}
