/*
 * Creates the season's pages and adds them to the manager, which the scene uses to change between
 * them. All of them get the same SeasonScene and reach the shared season state through it or
 * SeasonManager. A new page needs an entry here besides its SceneType.
 */
namespace Season;

public sealed class SeasonSceneManager : SubSceneManager<SeasonScene, SceneType, RefreshID, Log>
{
    protected override void AddSubScenes(SeasonScene scene)
    {
        Add(new SeasonLoadScene(scene));
        Add(new SeasonMainScene(scene));
        Add(new SeasonCreateScene(scene));
        Add(new SeasonFinishScene(scene));
        Add(new SeasonAwardsScene(scene));
        Add(new SeasonResultScene(scene));
        Add(new SeriesFinishScene(scene));
        Add(new SeasonMatchStartScene(scene));
        Add(new SeasonMatchSimulScene(scene));
        Add(new SeasonMatchResultScene(scene));
        Add(new SeasonMatchFinishScene(scene));
        Add(new AllStarGameScene(scene));
        Add(new AllStarLineupScene(scene));
        Add(new HRDerbyStartScene(scene));
        Add(new HRDerbySimulScene(scene));
        Add(new HRDerbyFinishScene(scene));
        Add(new HRDerbyResultScene(scene));
    }
}
