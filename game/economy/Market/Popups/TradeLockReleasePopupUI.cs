/// <summary>Asks before keys are spent on a card's trade lock.</summary>
public sealed class TradeLockReleasePopupUI : PopupUI
{
    public PlayerCard_Small playerCard = null!;
    public Text label_CostKeyValue = null!,
        label_HoldKeyValue = null!;
    public Action<PlayerBase>? onClickTradeLockRelease;

    /// <summary>
    /// Set by Apply; until then OnClickOK does nothing.
    /// </summary>
    PlayerBase? playerBase;

    protected override int titleTID => 5000365;

    static int NEED_ITEM_TID => (int)CommonConfigTBL.GetValue(CommonConfigType.REG_MARKET_UNLOCK_ITEM);
    static int NEED_ITEM_COUNT => (int)CommonConfigTBL.GetValue(CommonConfigType.REG_MARKET_UNLOCK_COST);
    /// <summary>
    /// A user who has none of the item gets 0 instead of an error.
    /// </summary>
    static int myKeyItemCount => UserInfo.Inst.items.GetItemByTID(NEED_ITEM_TID)?.count ?? 0;

    public void Apply(PlayerBase card)
    {
        playerBase = card;
        playerCard.SetPlayer(card);
        // Set after SetPlayer, so the lock shows whatever SetPlayer made of it.
        playerCard.SetTradeLock(true);
        UIUtil.SetText(label_CostKeyValue, $"{NEED_ITEM_COUNT:N0}");
        UIUtil.SetText(label_HoldKeyValue, $"{myKeyItemCount:N0}");
    }

    public void OnClickOK()
    {
        // If the keys do not suffice, the popup stays open and no callback runs. The item and its
        // number are read from the configuration again here, not taken from the labels.
        if (playerBase == null || !Shop.Utility.IsEnoughItemCount(NEED_ITEM_TID, NEED_ITEM_COUNT))
            return;
        onClickTradeLockRelease?.Invoke(playerBase);
        OnClose();
    }
}
