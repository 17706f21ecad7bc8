/*
 * Lists the games of the user's current series, one row of four columns each: number, venue, score
 * and result. Apply looks the series up by the season's current stage and gives each game to
 * SetDayResult, along with whether the user's team is the visitor.
 */
namespace Season;

/// <summary>The user's series, game by game.</summary>
public sealed class SeasonPSSeriesUI : UIBase
{
    const int columns = 4;
    const int winText = 2102048,
        lossText = 2102049,
        drawText = 115114001,
        gameNumberText = 2102044,
        awayText = 1100031,
        homeText = 1100032,
        scoreText = 2102045;
    const int userColor = 1,
        opponentColor = 8;

    public SeriesInfoUI unit_SeriesInfo = null!;
    public Text text_League = null!;
    public List<Unit.UnitStringUI> unit_StringResultUI = [];

    public void Apply(SeasonManager sMgr)
    {
        unit_SeriesInfo.Apply(sMgr);
        if (sMgr.userTeam is { } team)
            UIUtil.SetText(text_League, SeasonView.Division(team));
        // A missing series or schedule counts as one without games, so the rows are filled from an
        // empty list.
        var games = sMgr.postSeason.FindScheduleByUserMatch(sMgr.seriesType)?.matchSchedule?.matchInfos ?? [];
        unit_StringResultUI.Fill(games, (row, game) => SetDayResult(row, game, game.awayTeamTID == sMgr.userTeamTID));
    }

    static void SetDayResult(Unit.UnitStringUI row, MatchInfo game, bool isAway)
    {
        // Rows are reused, so a game not yet over must overwrite all four columns.
        if (!game.isMatchEnd)
        {
            for (int column = 0; column < columns; column++)
                row.SetString(column, SeasonView.nothing);
            return;
        }
        var (awayColor, homeColor) = isAway ? (userColor, opponentColor) : (opponentColor, userColor);
        row.SetString(0, gameNumberText, game.roundNumber);
        row.SetString(1, isAway ? awayText : homeText);
        // The visitors' score stands first, whoever the user is. For a user at home the colors are
        // 8, then 1.
        row.SetString(2, scoreText, awayColor, game.awayTeamScore, homeColor, game.homeTeamScore);
        // Whatever is neither a win nor a loss shows as a draw.
        row.SetString(
            3,
            ScheduleDayInfo.GetResult(game, isAway) switch
            {
                ScheduleDayInfo.Result.W => winText,
                ScheduleDayInfo.Result.L => lossText,
                _ => drawText,
            }
        );
    }
}
