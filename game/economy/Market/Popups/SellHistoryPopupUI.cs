/*
 * Shows the user's listings and passes the clicks on them to callbacks. The list itself belongs to
 * MarketManager and is read anew at each access, so another call of Apply brings the popup up to
 * date. Init has to come first for the row pool, and the callbacks must be set before Apply, since
 * SetItems copies them into the rows.
 */
namespace Market;

/// <summary>The user's listings: the sold ones first, then the expired ones, then those on sale.</summary>
public sealed class SellHistoryPopupUI : PopupUI
{
    public ScrollRect scroll = null!;
    public GameObject template = null!;
    public Button button_RecvAll = null!;
    public Action<SellHistoryInfo>? onClickRegistAgainPrepare,
        onClickSellComplete,
        onClickSellFail;
    public Action<List<SellHistoryInfo>>? onClickSellCompleteAll;

    RowPool<SellHistoryListItemUI> goPool = null!;

    protected override int titleTID => 5000312;

    static List<SellHistoryInfo> infos => MarketManager.Inst.sellHistoryInfoList.lstData;
    /// <summary>
    /// FindAll builds a new list, so whoever receives it can remove entries from the market's list
    /// while walking through this one.
    /// </summary>
    static List<SellHistoryInfo> sold => infos.FindAll(static info => info.state == TradeState.FINISH);

    public override void Init()
    {
        base.Init();
        goPool = new(gameObject, template, scroll);
    }

    /// <summary>Without listings the popup closes.</summary>
    public void Apply()
    {
        if (infos.Count == 0)
            OnClose();
        else
            SetItems();
    }

    void SetItems()
    {
        goPool.ClearPool();
        // Relies on the order in which TradeState is declared: FINISH is the highest, then FAIL,
        // then REGIST. The sort is stable, so listings of equal state keep their order.
        foreach (var info in infos.OrderByDescending(static info => info.state))
        {
            var row = goPool.Add();
            row.onClickRegistAgainPrepare = onClickRegistAgainPrepare;
            row.onClickSellComplete = onClickSellComplete;
            row.onClickSellFail = onClickSellFail;
            row.Apply(info);
        }
        UIUtil.SetButtonEnabled(button_RecvAll, sold.Count > 0);
    }

    public void OnClickRecvAll()
    {
        if (sold.Count > 0)
            onClickSellCompleteAll?.Invoke(sold);
    }
}
