/*
 * Runs a trade from the choice of cards to the card received. The panel reports what the user
 * wants, this page sends the requests, and the answers come back through Refresh, which opens or
 * advances TradeFxUI. Locked cards go through a queue of their own: each is unlocked by a request,
 * and its answer both selects the card and lets the next request go. Leaving the page or any
 * refused request ends that queue.
 */
using System.Collections;
using Net;
using static Manage.Utility;

namespace TeamManage;

/// <summary>Several cards of one grade for one card out of an offer. The server keeps an offer until it is taken.</summary>
public sealed class PlayerTradeScene(TeamManageScene scene) : SubScene<PlayerTradeSceneUI>(scene, SceneType.PlayerTrade)
{
    const int unlockOneText = 1930021,
        unlockManyText = 1930022,
        unlockText = 114000004;

    Routine? unlockTask;

    /// <summary>An unlock waits for its answer.</summary>
    bool isSendPacket;

    protected override void OnEnter(PlayerTradeSceneUI panel)
    {
        MainBottomUI.SetTitle(TeamManageSceneUI.tradeText);
        panel.onUnLock = OnUnLock;
        panel.onTrade = OnTrade;
        panel.Apply();
        // Asks for an offer that is still open; the answer comes as TRADE_LOAD and opens the
        // effect if it holds one.
        GProtocol.OnSend_R_PLAYER_TRADE_LOAD();
    }

    public override void Exit()
    {
        StopUnLocks();
        base.Exit();
    }

    public override void OnRequestFailed()
    {
        StopUnLocks();
        TradeFxUI.Get()?.OnRefused();
    }

    /// <summary>
    /// The text names the first card and counts the others: for three cards it gets the first name
    /// and 2. The list is copied into a queue on Ok, and an earlier queue is stopped first.
    /// </summary>
    void OnUnLock(List<PlayerBase> locks) =>
        Confirm(
            unlockText,
            GetStringFormat(locks.Count == 1 ? unlockOneText : unlockManyText, locks[0].name, locks.Count - 1),
            unlockText,
            () =>
            {
                StopUnLocks();
                unlockTask = scene.StartRoutine(CoUnLocks(new(locks)));
            }
        );

    /// <summary>
    /// Sends one unlock at a time and waits until Refresh or StopUnLocks clears isSendPacket. If a
    /// request can't be sent, the remaining cards are dropped.
    /// </summary>
    IEnumerator CoUnLocks(Queue<PlayerBase> queuePb)
    {
        while (queuePb.TryDequeue(out var card))
        {
            isSendPacket = GProtocol.OnSend_R_PLAYER_LOCK(card.cardUID, false).isOK;
            if (!isSendPacket)
                yield break;
            yield return Wait.While(() => isSendPacket);
        }
    }

    void StopUnLocks()
    {
        unlockTask?.Stop();
        // Clearing the flag also keeps a late answer from selecting its card.
        isSendPacket = false;
    }

    /// <summary>
    /// The trade button needs full places, so there is a first card, and its grade stands for all.
    /// </summary>
    static void OnTrade(List<PlayerBase> lstSelPb) => GProtocol.OnSend_R_PLAYER_TRADE_START((byte)lstSelPb[0].cardGradeTID, lstSelPb);

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            case RefreshID.TRADE_LOAD or RefreshID.TRADE_START or RefreshID.TRADE_CHANGE:
                if (args[0] is TradeListInfo info)
                    OnOpenTradeProcess(info, isChangeList: refreshID == RefreshID.TRADE_CHANGE);
                return true;
            case RefreshID.TRADE_RESULT:
                OnConfirmTrade((PlayerBase)args[0]!);
                return true;
            case RefreshID.RefreshLock:
                // Only an unlock from the queue selects its card; the flag is cleared afterwards,
                // since the queue goes on as soon as it is false.
                if (isSendPacket && args[0] is PlayerBase card)
                    subSceneUI?.OnClickItem(card);
                isSendPacket = false;
                return true;
            default:
                return false;
        }
    }

    void OnOpenTradeProcess(TradeListInfo info, bool isChangeList)
    {
        subSceneUI?.ClearSelection();
        if (TradeFxUI.Open(info, isChangeList) is not { } effect)
            return;
        effect.onChangeList = static (id, moneyType, price) => GProtocol.OnSend_R_PLAYER_TRADE_CHANGE(id, moneyType, price).isOK;
        // Bound anew for each offer, because the request needs the id of the offer that is shown.
        effect.onConfirmTrade = () => GProtocol.OnSend_R_PLAYER_TRADE_RESULT(info.id).isOK;
    }

    void OnConfirmTrade(PlayerBase card)
    {
        subSceneUI?.ClearSelection();
        TradeFxUI.Get()?.CofirmTrade(card);
    }
}
