namespace Market;

/// <summary>The market on which users buy and sell cards.</summary>
[Scene(global::SceneType.MarketScene)]
public sealed class MarketScene : LobbyScene<MarketSceneUI, MarketSceneProtocol, MarketSceneManager, SceneType, RefreshID>
{
    protected override UI uiSlot => UI.MarketScene;
    protected override UIResc uiSceneRC => new("UIs/Market/SceneUIs", nameof(MarketSceneUI));

    protected override void OnInitialized()
    {
        if (sceneUI != null)
        {
            sceneUI.onChange = type => OnChange(type, MarketManager.Inst._isSearchType);
            sceneUI.onClickSearch = OnClickDetailSearch;
        }
        // The wish list asks for the same whenever it is entered.
        if (AppScene.subSceneType != (int)SceneType.WishListScene)
            sceneProtocol?.OnSend_R_TRADE_LOAD();
        base.OnInitialized();
    }

    void OnClickDetailSearch() => sceneUI?.ActiveUI<DetailSearchPopupUI>(PopupType.DetailSearch)?.Apply(this);

    /// <summary>Opens the purchase page on the result of the last search, also when it is the current page.</summary>
    public void ShowSearchResult()
    {
        MarketManager.Inst._isSearchType = true;
        OnChange(SceneType.PurchaseScene, true);
    }

    public void OnRefused(RefreshID refreshID) => (sceneMgr?.current as SubScene)?.OnRefused(refreshID);
}
