/*
 * Runs the daily mission tab between its panel and the server. Enter connects the panel's
 * callbacks and asks for the missions, and the load answer shows and fills the panel. A claim's
 * answer updates the units already loaded, while an expired timer asks for the whole list again.
 */
using Net;

namespace Mission;

/// <summary>The tab of the day's missions.</summary>
public sealed class DailyMissionScene(MissionScene scene) : SubScene<DailyMissionSceneUI>(scene, SceneType.DailyMission)
{
    const int rewardTitle = 3100008;

    public override void Enter()
    {
        base.Enter();
        if (subSceneUI != null)
        {
            subSceneUI.onExpire = OnExpire;
            subSceneUI.onRecvBtnClick = OnRecvBtnClick;
        }
        sceneProtocol?.OnSend_R_USER_MISSION_LOAD();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            case RefreshID.MISSION_LOAD:
                subSceneUI?.SetActive(true);
                subSceneUI?.Apply(args[0] as Daily);
                return true;
            case RefreshID.MISSION_REWARD:
                OnRecvDObject(args[0] as DObject);
                return true;
            default:
                return false;
        }
    }

    void OnRecvDObject(DObject? dObject)
    {
        if (dObject == null)
            return;
        var daily = subSceneUI?.daily;
        daily?.Get(dObject.Get<int>("RecvMissionID"))?.SetRecv(true);
        // A claim also moves the mission for finishing the others, so the answer brings that one's
        // new count. Both units change before Refresh, which sorts by state and draws them anew.
        daily?.Get(dObject.Get<int>("EndMissionID"))?.SetCurValue(dObject.Get<int>("EndMissionCount"));
        ShowRewards(dObject, rewardTitle);
        subSceneUI?.Refresh();
    }

    void OnRecvBtnClick(Daily.Unit unit) => sceneProtocol?.OnSend_R_MISSION_RECV_REWARD(unit.data.tID);

    void OnExpire() => sceneProtocol?.OnSend_R_USER_MISSION_LOAD();
}
