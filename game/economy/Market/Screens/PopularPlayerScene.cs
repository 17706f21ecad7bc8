/*
 * Asks the server for the rankings on entry and opens the panel only when Refresh receives them. A
 * click on a ranked card starts a search in the market manager and then moves on to the result.
 */
namespace Market;

/// <summary>The market's first page: three rankings, asked for at every visit.</summary>
public sealed class PopularPlayerScene(MarketScene scene, bool isRoot, bool isBack)
    : SubScene<PopularPlayerSceneUI>(scene, SceneType.PopularPlayerScene, isRoot, isBack)
{
    public override void Enter()
    {
        base.Enter();
        sceneProtocol?.OnSend_R_TRADE_POPULAR();
    }

    public override void Exit()
    {
        subSceneUI?.Exit();
        base.Exit();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        // Anything but this id with exactly one container counts as not handled, and opens
        // nothing.
        if (refreshID != RefreshID.TRADE_POPULAR || args is not [BestListContainer container])
            return false;
        OpenPanel();
        subSceneUI?.Apply(container);
        subSceneUI?.SetAction(OnPopularPlayerToPurchaseSearch);
        return true;
    }

    void OnPopularPlayerToPurchaseSearch(int playerTID)
    {
        marketManager.search.SearchPlayer(playerTID);
        scene.ShowSearchResult();
    }
}
