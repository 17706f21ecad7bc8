/*
 * Adds the market's four pages to the scene's page manager, with only the popular players page
 * marked as root.
 */
namespace Market;

public sealed class MarketSceneManager : SubSceneManager<MarketScene, SceneType, RefreshID, Log>
{
    protected override void AddSubScenes(MarketScene scene)
    {
        Add(new PopularPlayerScene(scene, isRoot: true, isBack: false));
        Add(new PurchaseScene(scene, isRoot: false, isBack: false));
        Add(new SellScene(scene, isRoot: false, isBack: false));
        Add(new WishListScene(scene, isRoot: false, isBack: false));
    }
}
