/*
 * Runs the achievement tab between its panel and the server. Enter connects the panel's claims and
 * asks for the list, and the load answer shows and fills the panel. A claim is sent off, and only
 * its answer changes the unit's level and redraws the panel.
 */
using Net;

namespace Mission;

/// <summary>The tab of achievements.</summary>
public sealed class AchievementScene(MissionScene scene) : SubScene<AchievementSceneUI>(scene, SceneType.Achievement)
{
    const int rewardTitle = 3130013;

    public override void Enter()
    {
        base.Enter();
        if (subSceneUI != null)
            subSceneUI.onReward = OnReward;
        sceneProtocol?.OnSend_R_USER_ACHIEVEMENT_LOAD();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            case RefreshID.ACHIEVEMENT_LOAD:
                subSceneUI?.SetActive(true);
                subSceneUI?.Apply(args[0] as Achievement);
                return true;
            case RefreshID.ACHIEVEMENT_REWARD:
                OnRecvDObject(args[0] as DObject);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Claims the level after the one reached.</summary>
    void OnReward(int tID, int level) => sceneProtocol?.OnSend_R_USER_ACHIEVEMENT_REWARD(tID, level + 1);

    void OnRecvDObject(DObject? dObject)
    {
        if (dObject == null)
            return;
        // The level is taken from the answer, not counted up here, and has to be set before the
        // panel's Refresh, which recounts the totals from it.
        subSceneUI?.achievement?.Get(dObject.Get<int>("RecvAchivementID"))?.SetLevel(dObject.Get<int>("RecvAchivementLv"));
        ShowRewards(dObject, rewardTitle);
        subSceneUI?.Refresh();
    }
}
