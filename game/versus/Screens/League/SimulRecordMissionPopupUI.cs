using static Manage.Utility;

namespace Versus;

/// <summary>The six record missions; those with a reward to claim come first.</summary>
public sealed class SimulRecordMissionPopupUI : SimulSeasonPopupUI
{
    const int seasonText = 2001301;

    /// <summary>Takes the mission and the class to claim.</summary>
    public Action<Mission.Type, int>? onClickMissionReward;

    protected override int titleTID => 2001300;

    public void Apply()
    {
        if (!Begin(seasonText))
            return;
        foreach (var (i, mission) in simul.missions.lstMission.OrderBy(static mission => mission.state != Mission.State.Reward).Index())
        {
            var row = AddRow<SimulRecordMissionItemUI>();
            row.Apply(mission);
            row.SetAccent(i == 0);
            row.onClickMissionReward = OnClickMissionReward;
        }
    }

    void OnClickMissionReward(Mission.Type type, int missionClass) => onClickMissionReward?.Invoke(type, missionClass);
}

/// <summary>A record mission's current goal; its last one when all are done.</summary>
public sealed class SimulRecordMissionItemUI : UIBase
{
    const int percentText = 2001302,
        fullPercentText = 2001303,
        underWayText = 2001304,
        reachedText = 2001305,
        claimText = 2001314,
        progressText = 2001315;

    public Text label_Percent = null!,
        label_Clear = null!,
        label_Mission = null!,
        label_Desc = null!,
        label_Get = null!;
    public Slider slider_Progress = null!;
    public RewardSlotUI item_L = null!,
        item_R = null!;
    public Button btn_Get = null!;
    public StateColors? accentColors,
        accentLabelColors,
        plainColors,
        plainLabelColors;
    public Action<Mission.Type, int>? onClickMissionReward;

    Mission? mission { get; set; }

    public override void Init() => UIUtil.SetText(label_Get, claimText);

    public void Apply(Mission mission)
    {
        this.mission = mission;
        bool isComplete = mission.state == Mission.State.Complete;
        int shownClass = isComplete ? mission.missionRewardClass : mission.curRewardClass;
        if (PvPSimulRecordMissionTBL.GetData(mission.missionType, shownClass) is not { } row)
            return;
        SetRewardItem(item_L, row.rewards[0]);
        SetRewardItem(item_R, row.rewards[1]);
        bool isReached = mission.recordValue >= row.recordGoal;
        int percent = (int)((float)mission.recordValue / row.recordGoal * 100);
        UIUtil.SetText(label_Percent, isReached ? GetString(fullPercentText) : GetStringFormat(percentText, percent));
        UIUtil.SetText(label_Clear, isReached ? reachedText : underWayText);
        UIUtil.SetSlider(slider_Progress, mission.recordValue, 0, row.recordGoal);
        UIUtil.SetButtonEnabled(btn_Get, isReached && !isComplete);
        UIUtil.SetText(label_Mission, GetString(row.stringTypeID) + GetStringFormat(progressText, mission.recordValue, row.recordGoal));
        UIUtil.SetText(label_Desc, row.stringDescID, row.recordGoal);
    }

    /// <summary>Only the first reward to take has the accent.</summary>
    public void SetAccent(bool isAccent) =>
        (btn_Get.colors, btn_Get.labelColors) = isAccent ? (accentColors, accentLabelColors) : (plainColors, plainLabelColors);

    void SetRewardItem(RewardSlotUI slot, ItemUnit item) => slot.Show(item, isComplete: mission?.state == Mission.State.Complete);

    public void OnClickMissionReward()
    {
        if (mission is { state: Mission.State.Reward })
            onClickMissionReward?.Invoke(mission.missionType, mission.curRewardClass);
    }
}
