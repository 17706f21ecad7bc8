/*
 * Shows the season's result panel, from which the only way is forward: Back does nothing, and
 * turning back a page only brings a toast.
 */
namespace Season;

/// <summary>The season's last page.</summary>
public sealed class SeasonResultScene(SeasonScene scene) : PanelSubScene<SeasonResultSceneUI>(scene, SceneType.SeasonResult, isRoot: true)
{
    public override void Enter()
    {
        base.Enter();
        MainTopUI.Hide();
        OpenPanel()?.Apply(seasonMgr, OnMovePage);
    }

    public override bool Back() => true;

    void OnMovePage(bool next)
    {
        if (!next)
        {
            Toast(noWayBackText);
            return;
        }
        // AdjustScene has no page for Ending, so a scene built anew from here loads the season
        // again.
        seasonMgr.OnStatus(Status.Ending);
        protocol.OnSend_R_SEASON_END();
    }
}
