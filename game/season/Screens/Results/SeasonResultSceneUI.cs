/*
 * Sums up a finished season on one page: the difficulty, the user's team or its flag, the regular
 * record, and the last postseason stage with its reward. Apply fills it all from the SeasonManager
 * and keeps the callback that OnClickNextPage calls with true. The number in seriesRankNo decides
 * the postseason half, from the stage and reward to the flag and confetti. Apply also plays the
 * champion's sounds, so calling it again repeats them.
 */
using static Manage.Utility;
using static Season.SeasonView;

namespace Season;

/// <summary>A finished season, summed up.</summary>
public sealed class SeasonResultSceneUI : UIBase
{
    const int titleText = 2112902,
        rankText = 2112910,
        recordText = 2112911,
        noStageText = 2112912,
        missedText = 2112913;

    public MatchTitleUI unit_title = null!;
    public SeasonDifficultyUI unit_diff = null!;
    public Unit.UnitTeamUI unit_team = null!;
    public UIs.InfoBox unit_RS_result = null!,
        unit_PS_result = null!;
    public SeasonRewardUI unit_PS_reward = null!;
    public SeasonWinnerUI unit_Winner = null!;
    public ConfettiUI unit_Confetti = null!;
    Action<bool>? onMovePage;

    public void Apply(SeasonManager sMgr, Action<bool>? onMovePage)
    {
        this.onMovePage = onMovePage;
        var info = sMgr.seasonInfo;
        unit_title.SetTitles(titleText, GetLeftTitle(info), info.difficulty);
        unit_diff.SetDifficulty(info.difficulty);
        SetTeam(sMgr, info);

        var (wins, losses) = Utility.GetUserMatchResult();
        // Without a user's team the line for the rank stays empty, but wins and losses are still
        // shown.
        unit_RS_result.Apply(
            sMgr.userTeam is { } team ? GetStringFormat(rankText, team.ranking) : "",
            GetStringFormat(recordText, wins, losses)
        );
        // The stage is worked out from the final rank. Series.None stands for no stage reached,
        // and both lines then have a text of their own.
        var series = Utility.GetPostSeasonSeriesFromRankNo(info.seriesRankNo);
        unit_PS_result.Apply(GetSereisRanking(series), GetSeriesMatchResult(series));
        unit_PS_reward.SetSeriesReward(info.difficulty, info.seriesRankNo);
    }

    /// <summary>Both finalists have won their league and get its flag. The champion also gets confetti and cheers.</summary>
    void SetTeam(SeasonManager sMgr, Info info)
    {
        // Rank 1 gives flag, confetti and sounds, rank 2 the flag alone, and any other rank the
        // plain team emblem.
        bool isChampion = info.seriesRankNo == 1,
            hasFlag = info.seriesRankNo is 1 or 2;
        unit_team.Apply(info.userTeamTID);
        UIUtil.SetActive(unit_team, !hasFlag);
        UIUtil.SetActive(unit_Winner, hasFlag);
        // Switching it on starts the fall, because ConfettiUI sets its clock to 0 when it is
        // enabled.
        UIUtil.SetActive(unit_Confetti, isChampion);
        if (hasFlag)
            unit_Winner.Apply(sMgr, isChampion);
        if (!isChampion)
            return;
        AppSound.PlayUISound(UIEffectSound.LevelUp);
        AppSound.PlayUISound(UIEffectSound.CrowdCheers);
    }

    /// <summary>
    /// Goes by whether the season has a postseason, not by how far the user came in it.
    /// </summary>
    static int GetLeftTitle(Info info) => info.isHasPostSeason ? postSeasonText : regularSeasonText;

    /// <summary>The last stage that the user has reached.</summary>
    static string GetSereisRanking(Series series) => series == Series.None ? GetString(noStageText) : Utility.GetSeriesName(series, true);

    static string GetSeriesMatchResult(Series series) => series == Series.None ? GetString(missedText) : SeriesRecord(recordText, series);

    public void OnClickNextPage() => OnMovePage(true);

    void OnMovePage(bool next) => onMovePage?.Invoke(next);
}
