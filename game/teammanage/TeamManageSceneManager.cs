/*
 * Creates the pages; one growth page serves the four types from PlayerGrowth to PlayerPotential,
 * so the loop relies on these staying next to each other in SceneType.
 */
namespace TeamManage;

public sealed class TeamManageSceneManager : SubSceneManager<TeamManageScene, SceneType, RefreshID, Log>
{
    protected override void AddSubScenes(TeamManageScene scene)
    {
        Add(new BatterLineupScene(scene));
        Add(new PitcherLineupScene(scene));
        Add(new PlayerInvenScene(scene));
        var growth = new PlayerGrowthScene(scene);
        for (var type = SceneType.PlayerGrowth; type <= SceneType.PlayerPotential; type++)
            Add(type, growth);
        Add(new TeamDeckScene(scene));
        Add(new PlayerTradeScene(scene));
    }
}
