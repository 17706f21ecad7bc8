/*
 * Builds the regular season's popup: Apply fills the overview, the standings and the calendar from
 * one season manager, then opens the first tab. The overview's common part lives in a base class
 * that the postseason's overview extends too, so a change there reaches both popups. Giving up the
 * season is not done here; the button only invokes the delegate that Apply was given.
 */
namespace Season;

/// <summary>The regular season: overview, standings and calendar.</summary>
public sealed class SeasonRSInfoPopupUI : SeasonTabPopupUI
{
    const int overviewText = 2102001,
        standingsText = 2102002,
        calendarText = 2102003;

    public SeasonRSInfoViewUI uiInfo = null!;
    public SeasonTeamRankingUI uiRanking = null!;
    public SeasonScheduleUI uiSchedule = null!;

    protected override int titleTID => 2102000;
    protected override (int, UIBase)[] pages => [(overviewText, uiInfo), (standingsText, uiRanking), (calendarText, uiSchedule)];

    public void Apply(SeasonManager sMgr, Action? onResetSeason)
    {
        uiInfo.onResetSeason = onResetSeason;
        uiInfo.Apply(sMgr);
        uiRanking.Apply(sMgr);
        uiSchedule.Apply(sMgr);
        uiTabs.SelectTab(firstTab);
    }
}

/// <summary>What both overviews show: difficulty, rank, rewards, and the button that gives the season up.</summary>
public abstract class SeasonInfoViewUI : UIBase
{
    public SeasonDifficultyUI unit_Difficulty = null!;
    public SeasonTopRewardsUI unit_RewardInfo = null!;
    public Text text_Ranking = null!,
        text_League = null!;
    public Action? onResetSeason;

    /// <summary>
    /// Takes a team that is not null, so the derived pages check for the user's team before they
    /// call it.
    /// </summary>
    protected void Apply(int difficulty, Team team)
    {
        unit_Difficulty.SetDifficulty(difficulty);
        unit_RewardInfo.SetReward(difficulty);
        UIUtil.SetText(text_Ranking, SeasonView.Standing(team));
        UIUtil.SetText(text_League, SeasonView.Division(team));
    }

    public void OnClickReset()
    {
        SeasonView.Play(UIEffectSound.Ok);
        // With no delegate set, the click makes its sound and nothing else.
        onResetSeason?.Invoke();
    }
}

/// <summary>The overview with the regular season's progress.</summary>
public sealed class SeasonRSInfoViewUI : SeasonInfoViewUI
{
    const int gamesPlayedText = 2102010;

    public Text text_MaxMatchCount = null!,
        text_MatchCount = null!;
    public Image image_Progress = null!;

    public void Apply(SeasonManager sMgr)
    {
        // This page is valid only during the regular season and with a user team. Otherwise it
        // logs and leaves its widgets untouched, while the popup goes on to fill its other pages.
        if (!sMgr.isPennantRace || sMgr.userTeam is not { } team)
        {
            Log.Break("!!!--ERROR--!!!");
            return;
        }
        Apply(sMgr.difficulty, team);
        var (played, all) = (team.rankInfo.gameCount, sMgr.pennantRace.maxUserMatchCount);
        SeasonView.SetNumber(text_MaxMatchCount, all);
        UIUtil.SetText(text_MatchCount, gamesPlayedText, played, all);
        image_Progress.fillAmount = GetProgress(played, all);
    }

    /// <summary>
    /// The cast comes before the division, since whole numbers would give 0 until the last game: 36
    /// of 144 must give 0.25. A season without games gives 0 instead of dividing by zero.
    /// </summary>
    static float GetProgress(int played, int all) => all < 1 ? 0 : (float)played / all;
}
