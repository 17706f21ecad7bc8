/*
 * Two pages that open their panel on entry and hide the top bar. The first leads either to the
 * line-up page or, once the match is configured, to scene.StartMatch, with isAllStar passed along
 * to the configuration.
 */
namespace Season;

/// <summary>The two all-star teams before their game.</summary>
public sealed class AllStarGameScene(SeasonScene scene) : PanelSubScene<AllStarGameSceneUI>(scene, SceneType.AllStarGame, isBack: true)
{
    public override void Enter()
    {
        base.Enter();
        MainTopUI.Hide();
        OpenPanel()?.Apply(seasonMgr, OnPlayBall, OnViewLineup);
    }

    void OnViewLineup() => scene.OnChange(SceneType.AllStarLineup, true);

    void OnPlayBall() => ConfigureMatch(scene.StartMatch, isAllStar: true);
}

public sealed class AllStarLineupScene(SeasonScene scene) : PanelSubScene<AllStarLineupSceneUI>(scene, SceneType.AllStarLineup)
{
    public override void Enter()
    {
        base.Enter();
        MainTopUI.Hide();
        OpenPanel()?.Apply(seasonMgr);
    }
}
