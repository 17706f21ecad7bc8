/*
 * Connects the item panel to the server. On entry it hooks up the panel's use and delete events
 * and fills it from the start. The panel's clicks become requests, and the answers come back
 * through Refresh, which updates the list and opens the popup that fits the result.
 */
using Net;

namespace Inven;

/// <summary>The user's items: using them and deleting them.</summary>
public sealed class ItemInvenScene(InvenScene scene) : SubScene<ItemInvenSceneUI>(scene, SceneType.ItemInven)
{
    public override void Enter()
    {
        base.Enter();
        if (subSceneUI != null)
        {
            subSceneUI.onUseCountBtnClick = OnUseBtnClick;
            subSceneUI.onDeleteBtnClick = OnDeleteBtnClick;
            subSceneUI.Apply(false);
        }
        // Sent on every entry, whether or not the panel exists, with 0 for the new-item notice.
        CProtocol.OnSend_N_NOTIFY_UPDATE(GameNotiType.Item_New, 0);
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            case RefreshID.ITEM_DELETE:
                // The selection is cleared before the refresh, so that the panel picks the first
                // listed item instead of holding on to the deleted one.
                subSceneUI?.SetSelectItem(null);
                subSceneUI?.Refresh();
                sceneUI?.ActiveUI<DeleteItemPopupUI>(PopupType.DeleteItem)?.Refresh(DeleteItemPopupUI.State.Complete);
                return true;
            case RefreshID.ITEM_USE:
                subSceneUI?.Refresh();
                OnOpenRecvPopup(args[0] as DObject);
                return true;
            default:
                return false;
        }
    }

    static void OnOpenRecvPopup(DObject? dObject)
    {
        // Both the used item and its rewards must be in the answer, otherwise no popup opens.
        if (dObject?.Get<User.Item>("useItem") is not { } used || dObject.Get<List<RewardInfo>>("recvInfos") is not { } rewards)
            return;
        if (!used.IsItemEffectType(ItemEffectType.CardDraft))
        {
            ShowRewards(rewards);
            return;
        }
        // OfType drops rewards without a card, so a pack that gave none opens no card effect.
        List<PlayerBase> cards = [.. rewards.Select(static line => line.item.card).OfType<PlayerBase>()];
        if (cards.Count > 0)
            DraftOpenFxUI.Open(cards, 0, false, dObject.Get<int>("over"), packTID: used.tID);
    }

    void OnUseBtnClick(User.Item item, int count) => sceneProtocol?.OnSend_R_ITEM_USE(item.tID, count);

    void OnDeleteBtnClick(User.Item? item)
    {
        if (item == null || sceneUI?.ActiveUI<DeleteItemPopupUI>(PopupType.DeleteItem) is not { } popup)
            return;
        // The callback captures this item, so the request names the one shown in the popup even if
        // the selection changes before the user confirms.
        popup.onDelete = () => sceneProtocol?.OnSend_R_ITEM_DELETE(item.tID);
        popup.Apply(item, DeleteItemPopupUI.State.Confirm);
    }
}
