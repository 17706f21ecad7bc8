/*
 * Runs the selling page: requests go out through sceneProtocol, and the answers come back through
 * Refresh or OnRefused. What an answer was wanted for is stored before sending, in loadType when
 * the listings are loaded and in registType when a listing is prepared. Popups open on clicks and
 * answers, and their callbacks lead back into this class. Collecting all sales is a routine that
 * sends one request, waits for isSendPacket to fall, and goes on only if lstSellComplete has
 * grown. Exit stops that routine and resets the shared fields.
 */
using System.Collections;

namespace Market;

/// <summary>The page on which cards are listed, and from which listings are followed, collected and taken back.</summary>
public sealed class SellScene(MarketScene scene, bool isRoot, bool isBack)
    : SubScene<SellSceneUI>(scene, SceneType.SellScene, isRoot, isBack)
{
    const int listedText = 5000301,
        returnedText = 5000302;

    /// <summary>Why the listings are being loaded.</summary>
    enum LoadType
    {
        ENTER,
        OPEN,
        REFRESH,
        /// <summary>
        /// Held at the start and after Exit. OnRecv_TRADE_LOAD_REGIST has no case for it, so an
        /// answer met in this state changes nothing.
        /// </summary>
        Max,
    }

    /// <summary>What is being listed: one of the user's cards for the first time, or again one that is on the market already.</summary>
    public abstract record RegistType
    {
        public sealed record FIRST(PlayerBase registPlayer) : RegistType;

        public sealed record AGAIN(SellHistoryInfo registInfo) : RegistType;
    }

    LoadType loadType = LoadType.Max;
    RegistType? registType;

    // Collecting all sales, one request at a time.
    readonly List<SellHistoryInfo> lstSellComplete = [];
    Routine? receiveAll;
    bool isSendPacket;

    bool isAllRecv => receiveAll is { isDone: false };

    public override void Enter()
    {
        base.Enter();
        if (OpenPanel(isActive: false) is not { } panel)
            return;
        panel.onClickTradeLockRelease = OnOpenTradeLockRelease;
        panel.onClickSellHistory = () => OnSend_R_TRADE_LOAD_REGIST(LoadType.OPEN);
        panel.onClickRegistPrepare = OnRegistNewPrepare;
        panel.onClickTradeReport = SendReport;
        // The request names only the catalogue id, so the price that returns is that of a fresh
        // card; the panel adjusts it for the upgrade level.
        panel.onClickItem = card => sceneProtocol?.OnSend_R_TRADE_ST_PRICE([card.cardTID]);
        panel.onClickWish = SendWish;
        OnSend_R_TRADE_LOAD_REGIST(LoadType.ENTER);
    }

    public override void Exit()
    {
        // The routine has to stop before isSendPacket is cleared, or the end of its wait would let
        // it send again or open popups over a page that was left.
        receiveAll?.Stop();
        lstSellComplete.Clear();
        isSendPacket = false;
        (loadType, registType) = (LoadType.Max, null);
        base.Exit();
    }

    public override bool Back() => isAllRecv;

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (subSceneUI == null)
            return false;
        // A case that names a type matches only if the first argument has it; otherwise the answer
        // falls to the default and counts as not handled.
        switch (refreshID, args.FirstOrDefault())
        {
            case (RefreshID.TRADE_ST_PRICE, List<DefaultInfo> infos):
                OnRecvPriceInfo(infos);
                return true;
            case (RefreshID.TRADE_REGIST_PREPARE, SellRegistInfo info):
                OnOpenPlayerSellRegistPopup(info);
                return true;
            case (RefreshID.TRADE_RETURN_PURCHASED, SellHistoryInfo proceeds):
                OnCollected(proceeds);
                return true;
            case (RefreshID.TRADE_REGIST, _):
                MainTopUI.Refresh();
                Toast(listedText);
                OnSend_R_TRADE_LOAD_REGIST(LoadType.REFRESH);
                return true;
            case (RefreshID.TRADE_REGIST_AGAIN, _):
                MainTopUI.Refresh();
                Toast(listedText);
                // Unlike a first listing, this sends no load request, and the page keeps its
                // selection.
                OnOpenSellHistoryPopup();
                return true;
            case (RefreshID.TRADE_RETURN_FAILED, _):
                Toast(returnedText);
                subSceneUI.RefreshScroll();
                OnOpenSellHistoryPopup();
                return true;
            case (RefreshID.TRADE_REPORT, var report):
                subSceneUI.OnGraph(report as SearchInfo);
                return true;
            case (RefreshID.TRADE_WISH_PLAYER or RefreshID.TRADE_LOCK_RELEASE, _):
                subSceneUI.RefreshScroll();
                return true;
            case (RefreshID.TRADE_LOAD_REGIST, _):
                OnRecv_TRADE_LOAD_REGIST(subSceneUI);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Only the wait is ended here. Nothing is added to lstSellComplete, and by that CoSellComplete
    /// knows the refusal from a success.
    /// </summary>
    public override void OnRefused(RefreshID refreshID)
    {
        if (refreshID == RefreshID.TRADE_RETURN_PURCHASED)
            isSendPacket = false;
    }

    void OnSend_R_TRADE_LOAD_REGIST(LoadType type)
    {
        loadType = type;
        sceneProtocol?.OnSend_R_TRADE_LOAD_REGIST();
    }

    void OnRecv_TRADE_LOAD_REGIST(SellSceneUI page)
    {
        switch (loadType)
        {
            case LoadType.ENTER:
                page.SetActive(true);
                page.Apply();
                page.RePosScroll();
                // Comes after Apply, which drops any selection and would undo the choice of the
                // default card.
                page.OnClickItem(page.GetDefaultPb());
                break;
            case LoadType.OPEN:
                OnOpenSellHistoryPopup();
                // Renews the listing count and the notice behind the popup, while the card shown
                // stays.
                page.RefreshView();
                break;
            case LoadType.REFRESH:
                page.SetActive(true);
                page.ApplyByRegist();
                break;
        }
    }

    void OnRecvPriceInfo(List<DefaultInfo> infos) => subSceneUI?.Apply(infos);

    void OnRegistNewPrepare(PlayerBase card)
    {
        // The answer brings a SellRegistInfo without this card, so it is kept here for the popup.
        registType = new RegistType.FIRST(card);
        sceneProtocol?.OnSend_R_TRADE_REGIST_PREPARE(card.cardTID, card.enchant);
    }

    void OnRegistAgainPrepare(SellHistoryInfo sale)
    {
        registType = new RegistType.AGAIN(sale);
        sceneProtocol?.OnSend_R_TRADE_REGIST_PREPARE(sale.playerTID, sale.playerEnchant);
    }

    void OnOpenPlayerSellRegistPopup(SellRegistInfo info)
    {
        if (registType == null || sceneUI?.ActiveUI<PlayerSellRegistPopupUI>(PopupType.PlayerSellRegist) is not { } popup)
            return;
        popup.onClickSellRegistConfirm = OnClickSellRegistConfirm;
        popup.Apply(info, registType);
    }

    void OnClickSellRegistConfirm(PlayerBase card, long price, SellRegistInfo info, RegistType type)
    {
        if (sceneProtocol == null || sceneUI?.ActiveUI<PlayerSellRegistConfirmPopupUI>(PopupType.PlayerSellRegistConfirm) is not { } popup)
            return;
        // These method groups bind to sceneProtocol at once, hence the null check above; the
        // lambdas of the other popups look it up at each click.
        popup.onClickRegistAgain = sceneProtocol.OnSend_R_TRADE_REGIST_AGAIN;
        popup.onClickRegist = sceneProtocol.OnSend_R_TRADE_REGIST;
        // Closing leads back to the previous popup, which reads registType again. The field must
        // therefore outlive the opening of that popup.
        popup.onClickClose = OnOpenPlayerSellRegistPopup;
        popup.Apply(card, price, info, type);
    }

    void OnOpenTradeLockRelease(PlayerBase card)
    {
        if (sceneUI?.ActiveUI<TradeLockReleasePopupUI>(PopupType.TradeLockRelease) is not { } popup)
            return;
        popup.onClickTradeLockRelease = locked => sceneProtocol?.OnSend_R_TRADE_LOCK_REALESE(locked.cardUID);
        popup.Apply(card);
    }

    void OnOpenSellHistoryPopup()
    {
        if (sceneUI?.ActiveUI<SellHistoryPopupUI>(PopupType.SellHistory) is not { } popup)
            return;
        popup.onClickSellCompleteAll = OnClickSellCompleteAll;
        popup.onClickSellFail = OnClickSellFail;
        popup.onClickSellComplete = sale => sceneProtocol?.OnSend_R_TRADE_RETURN_PURCHASED(sale.tradeNo);
        popup.onClickRegistAgainPrepare = OnRegistAgainPrepare;
        popup.Apply();
    }

    void OnClickSellFail(SellHistoryInfo sale)
    {
        if (sceneUI?.ActiveUI<PlayerSellFailPopupUI>(PopupType.PlayerSellFail) is not { } popup)
            return;
        popup.onClickPlayerRecall = unsold => sceneProtocol?.OnSend_R_TRADE_RETURN_FAILED(unsold.tradeNo);
        popup.onClickRegistAgainPrepare = OnRegistAgainPrepare;
        popup.Apply(sale);
    }

    void OnCollected(SellHistoryInfo proceeds)
    {
        MainTopUI.Refresh();
        isSendPacket = false;
        // During a collect-all run the sale is only noted, and one popup shows them together at
        // the end; a single sale is shown at once.
        if (isAllRecv)
            lstSellComplete.Add(proceeds);
        else
            OnOpenSellCompletePopup([proceeds]);
    }

    /// <summary>Shows what was collected, in front of the listings that are left.</summary>
    void OnOpenSellCompletePopup(List<SellHistoryInfo> collected)
    {
        subSceneUI?.RefreshScroll();
        // Opened before the popup of collected sales, so that the latter lies in front. If nothing
        // was collected, only the listings appear.
        OnOpenSellHistoryPopup();
        if (collected.Count > 0)
            sceneUI?.ActiveUI<PlayerSellCompletePopupUI>(PopupType.PlayerSellComplete)?.Apply(collected);
    }

    void OnClickSellCompleteAll(List<SellHistoryInfo> sold)
    {
        // A second click during a run is ignored. The queue is a copy, so changes to the caller's
        // list don't disturb the loop.
        if (!isAllRecv)
            receiveAll = scene.StartRoutine(CoSellComplete(new(sold)));
    }

    /// <summary>Ends at the first request that can't be sent or is refused.</summary>
    IEnumerator CoSellComplete(Queue<SellHistoryInfo> sold)
    {
        lstSellComplete.Clear();
        while (sold.TryDequeue(out var sale))
        {
            // The count before sending tells success from failure. With sales A, B and C and B
            // refused, the count is 1 before B and still 1 after it, so the loop ends, C is never
            // requested, and the popup shows A alone.
            int collected = lstSellComplete.Count;
            // False if there is no protocol or the request wasn't sent; then there is nothing to
            // wait for, and the unchanged count ends the loop.
            isSendPacket = sceneProtocol?.OnSend_R_TRADE_RETURN_PURCHASED(sale.tradeNo) ?? false;
            yield return Wait.While(() => isSendPacket);
            if (lstSellComplete.Count == collected)
                break;
        }
        // The popup gets its own copy, since the next run and Exit clear this list.
        OnOpenSellCompletePopup([.. lstSellComplete]);
    }
}
