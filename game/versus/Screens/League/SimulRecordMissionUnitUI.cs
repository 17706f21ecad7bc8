using static Manage.Utility;

namespace Versus;

/// <summary>A record mission's counter after a game, with what the game has added.</summary>
public sealed class SimulRecordMissionUnitUI : Component
{
    const int earnedText = 2000217,
        totalText = 2000218;

    public Text label_Title = null!,
        label_Point = null!;
    public GameObject root_RedDot = null!;

    public void Apply(Mission? mission, int gainPoint)
    {
        UIUtil.SetActive(this, mission != null);
        if (mission == null)
            return;
        UIUtil.SetActive(root_RedDot, mission.state == Mission.State.Reward);
        UIUtil.SetText(label_Title, PvPSimulRecordMissionTBL.GetTypeTIDInFirst(mission.missionType));
        UIUtil.SetText(label_Point, GetPointText(mission, gainPoint));
    }

    static string GetPointText(Mission mission, int gainPoint) =>
        $"{(gainPoint > 0 ? GetStringFormat(earnedText, gainPoint) : "")} {GetStringFormat(totalText, mission.recordValue)}";
}

/// <summary>The counters of all record missions.</summary>
public sealed class SimulRecordMissionUnitUIs
{
    public GameObject root_mission = null!;
    public List<SimulRecordMissionUnitUI> unit_Missions = [];

    public void SetActive(bool value) => UIUtil.SetActive(root_mission, value);

    public void SetMission(int index, Mission? mission, int gainPoint) =>
        unit_Missions.ElementAtOrDefault(index)?.Apply(mission, gainPoint);
}
