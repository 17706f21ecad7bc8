/*
 * Reports the ended week in a popup: final grade and score, wins and losses, best streak, and the
 * rewards of both rankings. Init writes the fixed texts. Apply takes the week's results as
 * arguments but reads the final ranks from the shared ActionInfo, which must therefore hold them
 * before the call. ApplyResult then fills one block of rewards for each ranking. The start button
 * and any other call of OnClose end in onClickWeekStart.
 */
namespace Versus;

/// <summary>How the last ranked week ended, and what it paid. Closing it begins the new week.</summary>
public sealed class ActionWeekResultPopupUI : PopupUI
{
    const int weekText = 2005000,
        wonLostText = 2005002,
        winsAndLossesText = 2005003,
        finalGradeText = 2005102,
        noRewardWithoutGameText = 2005108,
        noRewardWithoutWinText = 2005109,
        bestStreakText = 2005110,
        winsInRowText = 2005111,
        rankByPointsText = 2005112,
        rankByStreakText = 2005113,
        beginWeekText = 2005115;

    /// <summary>
    /// The position in this array is the slot in unitStringUI, so the order must follow the layout.
    /// </summary>
    static readonly int[] texts = [wonLostText, bestStreakText, rankByPointsText, rankByStreakText];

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
    /// <summary>
    /// Read anew at each use, so the popup follows the ActionInfo that VersusManager holds at that
    /// moment.
    /// </summary>
    static ActionInfo actionInfo => VersusManager.Inst.action.actionInfo;

    public override void Init()
    {
        base.Init();
        foreach (var (i, text) in texts.Index())
            unitStringUI.SetString(i, text);
        UIUtil.SetText(label_NoUserFinalReward, noRewardWithoutGameText);
        UIUtil.SetText(label_NoStreakFinalReward, noRewardWithoutWinText);
    }

    public void Apply(int endSeasonNo, int prevScore, int prevWin, int prevLose, int maxWinStreak)
    {
        // Weeks count from 1. With a bad week or a negative score the popup logs an error and
        // keeps its former contents.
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
        // Without a grade row the grade, the score and the week's results are skipped, but the
        // rewards and the start button below are still filled.
        if (PvPActionGradeTBL.GetData(prevScore, actionInfo.prevRank) is { } grade)
        {
            unit_RankGrade.Apply(prevScore, isAppendPoint: true, actionInfo.prevRank, isShortPointName: false);
            // A gain of 0 hides the back slider and the tag, which leaves the plain score.
            unit_RankPoint.Apply(endSeasonNo, prevScore, 0, null);
            UIUtil.SetText(label_Week, weekText, endSeasonNo);
            UIUtil.SetText(label_WeekDesc, finalGradeText, Manage.Utility.GetString(grade.gradeStringID));
            UIUtil.SetText(label_Streak, winsInRowText, maxWinStreak);
            UIUtil.SetText(label_MatchResultValue, winsAndLossesText, prevWin, prevLose);
        }
        ApplyResult();
        // The button names the season in ActionInfo, while the heading above names endSeasonNo.
        UIUtil.SetText(label_Start, beginWeekText, actionInfo.season);
    }

    void ApplyResult()
    {
        SetRewards(RankType.User, actionInfo.prevRank, label_UserFinalRewardRank, label_NoUserFinalReward, userItems);
        SetRewards(RankType.StreakWin, actionInfo.prevStreakWinRank, label_StreakFinalRewardRank, label_NoStreakFinalReward, streakItems);
    }

    /// <summary>
    /// Fills one ranking's block. A rank below 1 isn't looked up and counts as no reward, just like
    /// a rank without a row in the table; then the noReward text appears and the slots get null
    /// instead of a list.
    /// </summary>
    static void SetRewards(RankType type, int rank, Text rankLabel, Text noReward, List<RewardSlotUI> slots)
    {
        var row = rank > 0 ? PvPActionWeeklyRewardTBL.GetData(type, rank) : null;
        UIUtil.SetText(rankLabel, rank.ToString());
        UIUtil.SetActive(noReward, row == null);
        RewardSlotUI.ShowAll(slots, row?.rewards);
        // Runs once for each ranking that pays, so a user with both rewards triggers the sound
        // twice.
        if (row != null)
            AppSound.PlayUISound(UIEffectSound.Reward);
    }

    public void OnClickWeekStart() => OnClose();

    /// <summary>
    /// The base closes the popup first, so the callback runs after that and may open the next
    /// screen.
    /// </summary>
    public override void OnClose()
    {
        base.OnClose();
        onClickWeekStart?.Invoke();
    }
}
