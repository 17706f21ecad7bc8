/*
 * Shows the coming game by reading both teams from the season manager's match data and spreading
 * them over a comparison table, the team panels, the starters and a line for the place. Apply does
 * nothing unless both teams are known, so the earlier contents then stay. The visitors come first
 * throughout, in the arguments as on screen. The table's third row depends on the phase:
 * head-to-head results in the regular season, wins in the current series after it.
 */
namespace Season;

/// <summary>The hub on a game day: the two teams, side by side.</summary>
public sealed class SeasonMainMatchUI : Component
{
    const int datedPlaceText = 115140090,
        seriesText = 2102046,
        rankText = 2111007,
        recordText = 2111008,
        headToHeadText = 2111009;

    public MatchCompareUI ui_Compare = null!;
    public TeamCompareUI ui_TeamInfo = null!;
    public Text text_Place = null!;

    /// <summary>The visitors' starter, then the home team's.</summary>
    public List<Text> text_Starters = [];

    public void Apply(SeasonManager sMgr)
    {
        if (sMgr.matchDataMgr is not { awayTeam: { } away, homeTeam: { } home })
            return;
        SetMatchCompare(away.teamTID, home.teamTID);
        SetTeamCompare(away, home);
        SetPlace(sMgr.GetUserMatchPlay()?.matchInfo, home.teamTID);
    }

    void SetTeamCompare(Match.TeamInfo away, Match.TeamInfo home)
    {
        ui_TeamInfo.Apply(away, home);
        ui_TeamInfo.SetActiveLineupBtn(true);
        // The list needs at least two labels. A team without a starter passes null as the name.
        UIUtil.SetText(text_Starters[0], away.startPitcher?.name);
        UIUtil.SetText(text_Starters[1], home.startPitcher?.name);
    }

    /// <summary>Only the regular season has a calendar.</summary>
    void SetPlace(MatchInfo? game, int homeTeamTID)
    {
        // An unknown home team falls back to text number 0.
        string park = Manage.Utility.GetString(TeamInfoTBL.GetData(homeTeamTID)?.stadiumName ?? 0);
        if (game is { matchType: MatchInfo.Type.RS, matchDate: var date })
            UIUtil.SetText(text_Place, datedPlaceText, Manage.Utility.GetString(SeasonScheduleUI.GetMonthStringTID(date)), date.Day, park);
        else
            UIUtil.SetText(text_Place, park);
    }

    void SetMatchCompare(int away, int home)
    {
        ui_Compare.Apply(false, 0, MatchCompareUI.userRows);
        ui_Compare.SetTitle(Utility.GetMatchTitleText());
        ui_Compare.SetCompareLabel(0, false, rankText, Utility.GetTeamRankingText(away), Utility.GetTeamRankingText(home));
        ui_Compare.SetCompareLabel(1, false, recordText, Utility.GetTeamMatchResultText(away), Utility.GetTeamMatchResultText(home));
        SetMeetings(away, home);
    }

    /// <summary>The games between the two: those of the season, or the wins in their series.</summary>
    void SetMeetings(int away, int home)
    {
        var sMgr = SeasonManager.Inst;
        // Outside the regular season this needs a series with the user in it. If none is found,
        // the row falls through to the head-to-head record below.
        if (!sMgr.isPennantRace && sMgr.postSeason.FindScheduleByUserMatch(sMgr.seriesType) is { } series)
        {
            ui_Compare.SetCompareLabel(2, false, seriesText, $"{series.GetTeamWinCount(away)}", $"{series.GetTeamWinCount(home)}");
            return;
        }
        // The result is counted from the visitors' side, so the home team's is the same pair
        // swapped: 5 wins and 3 losses become 3 and 5.
        var (wins, losses) = Utility.GetOpponentMatchResult(away, home);
        ui_Compare.SetCompareLabel(
            2,
            false,
            headToHeadText,
            Utility.GetTeamMatchResultText(wins, losses),
            Utility.GetTeamMatchResultText(losses, wins)
        );
    }
}
