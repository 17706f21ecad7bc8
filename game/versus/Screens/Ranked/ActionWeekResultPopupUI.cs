namespace Versus;

/// <summary>How the last ranked week ended, and what it paid. Closing it begins the new week.</summary>
public sealed class ActionWeekResultPopupUI : PopupUI
{
    static readonly int[] texts = [2005002, 2005110, 2005112, 2005113];

    public Unit.UnitStringUI unitStringUI = null!;
    public ActionRankGradeUI unit_RankGrade = null!;
    public ActionRankPointUI unit_RankPoint = null!;
    public Text label_Week = null!,
        label_WeekDesc = null!,
        label_MatchResultValue = null!,
        label_Streak = null!,
        label_Start = null!;
    public Text label_UserFinalRewardRank = null!,
        label_NoUserFinalReward = null!;
    public Text label_StreakFinalRewardRank = null!,
        label_NoStreakFinalReward = null!;
    public List<RewardSlotUI> userItems = [],
        streakItems = [];
    public System.Action? onClickWeekStart;

    protected override int titleTID => 2005100;
    static ActionInfo actionInfo => VersusManager.Inst.action.actionInfo;

    public override void Init()
    {
        base.Init();
        foreach (var (i, text) in texts.Index())
            unitStringUI.SetString(i, text);
        UIUtil.SetText(label_NoUserFinalReward, 2005108);
        UIUtil.SetText(label_NoStreakFinalReward, 2005109);
    }

    public void Apply(int endSeasonNo, int prevScore, int prevWin, int prevLose, int maxWinStreak)
    {
        if (endSeasonNo < 1)
        {
            Log.Error("EndSeasonNo is Invalid !! EndSeasonNo({0})", endSeasonNo);
            return;
        }
        if (prevScore < 0)
        {
            Log.Error("PrevScore is Invalid !! prevScore({0})", prevScore);
            return;
        }
        if (PvPActionGradeTBL.GetData(prevScore, actionInfo.prevRank) is { } grade)
        {
            unit_RankGrade.Apply(prevScore, isAppendPoint: true, actionInfo.prevRank, isShortPointName: false);
            unit_RankPoint.Apply(endSeasonNo, prevScore, 0, null);
            UIUtil.SetText(label_Week, 2005000, endSeasonNo);
            UIUtil.SetText(label_WeekDesc, 2005102, Manage.Utility.GetString(grade.gradeStringID));
            UIUtil.SetText(label_Streak, 2005111, maxWinStreak);
            UIUtil.SetText(label_MatchResultValue, 2005003, prevWin, prevLose);
        }
        ApplyResult();
        UIUtil.SetText(label_Start, 2005115, actionInfo.season);
    }

    void ApplyResult()
    {
        SetRewards(RankType.User, actionInfo.prevRank, label_UserFinalRewardRank, label_NoUserFinalReward, userItems);
        SetRewards(RankType.StreakWin, actionInfo.prevStreakWinRank, label_StreakFinalRewardRank, label_NoStreakFinalReward, streakItems);
    }

    static void SetRewards(RankType type, int rank, Text rankLabel, Text noReward, List<RewardSlotUI> slots)
    {
        var row = rank > 0 ? PvPActionWeeklyRewardTBL.GetData(type, rank) : null;
        UIUtil.SetText(rankLabel, rank.ToString());
        UIUtil.SetActive(noReward, row == null);
        RewardSlotUI.ShowAll(slots, row?.rewards);
        if (row != null)
            AppSound.PlayUISound(UIEffectSound.Reward);
    }

    public void OnClickWeekStart() => OnClose();

    public override void OnClose()
    {
        base.OnClose();
        onClickWeekStart?.Invoke();
    }
}
