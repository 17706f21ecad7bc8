/*
 * Steps through the pages after the user's game in the order of the pages array. Apply fills them
 * beforehand, and answers false before it touches any of them if the game is missing or has no
 * result. In the postseason the result page also gets the score of the series. The page of the
 * best player is shown just when its own Apply found one.
 */
namespace Season;

/// <summary>The pages after a game: box score, player of the game, rewards.</summary>
public sealed class SeasonMatchResultSceneUI : MatchResultPagesUI
{
    const int seriesText = 115141003,
        wonSeriesText = 115141010;

    public SeasonMatchMvpInfoPageUI uiMvpInfo = null!;

    protected override Func<bool>[] pages => [ActiveResultUI, ActiveMvpInfoUI, ActiveRewardUI];

    public override void Init()
    {
        base.Init();
        uiMvpInfo.InitUIs(OnClickNextPage);
    }

    public bool Apply(SeasonManager sMgr)
    {
        if (sMgr.GetUserMatchPlay() is not { matchResult: not null } game)
            return false;
        uiResult?.Apply(game, Utility.GetMatchTitleText(), Utility.GetMatchSubTitleText());
        if (!sMgr.isPennantRace && sMgr.postSeason.FindScheduleByUserMatch(sMgr.seriesType) is { } series)
            SetSeries(series, game, sMgr.userTeamTID);
        uiReward.Apply(game.matchReward);
        uiMvpInfo.Apply(game, sMgr.seasonInfo);
        return true;
    }

    void SetSeries(PostSeasonSchedule series, MatchPlay game, int userTeamTID)
    {
        int wins = series.GetTeamWinCount(userTeamTID),
            losses = series.GetTeamLoseCount(userTeamTID);
        // The series counts a game only when its whole round is over.
        if (!game.matchInfo.isMatchEnd)
        {
            // The difference is read from the side the user played on, so above 0 is his win. A
            // series at 2-1 with a lead of 3 is shown as 3-1, and a draw adds to neither count.
            int lead = game.awayTeamTID == userTeamTID ? game.matchResult.awayDeltaScore : game.matchResult.homeDeltaScore;
            wins += lead > 0 ? 1 : 0;
            losses += lead < 0 ? 1 : 0;
        }
        // Announced once the wins reach maxWinCount. The texts follow the order of the stages:
        // PostSeason_C takes wonSeriesText itself, the next stage the number after it.
        string? announcement =
            wins < series.maxWinCount ? null : Manage.Utility.GetString(wonSeriesText + (series.seriesType - Series.PostSeason_C));
        uiResult?.SetSeries(Manage.Utility.GetStringFormat(seriesText, wins, losses), announcement);
    }

    public bool ActiveMvpInfoUI() => uiMvpInfo.isValid && Show(uiMvpInfo);

    public override void InactiveAll()
    {
        base.InactiveAll();
        UIUtil.SetActive(uiMvpInfo, false);
    }
}
