namespace TeamManage;

public sealed class TeamManageSceneManager : SubSceneManager<TeamManageScene, SceneType, RefreshID, Log>
{
    protected override void AddSubScenes(TeamManageScene scene)
    {
        // Growth has no page of its own: it begins with enchanting.
        for (var type = SceneType.BatterLineup; type < SceneType.Max; type++)
            Add(type, new SubScene(scene, type == SceneType.PlayerGrowth ? SceneType.PlayerEnchant : type));
    }
}
