/*
 * Fills the line score from a GameScoreboard: the teams, a column for each inning, and the totals
 * of runs, hits, errors and walks. Init must run first, since Apply takes its inning columns from
 * the pool made there. RunsOf works out the two numbers of an inning, and ScoreBoardInningUI turns
 * its -1 into a dash. MarkUser stands apart from Apply and needs its own call.
 */
using Match;
using Match.UI;

/// <summary>The line score of a finished game. It scrolls only after an endless game.</summary>
public sealed class ResultScoreBoard : Component
{
    const int runsText = 1700001,
        hitsText = 1700002,
        errorsText = 1700003,
        walksText = 1700004;

    const float inningsWidth = 768;
    static readonly UIResc inningResc = new("UIs/MatchResult", "ScoreBoardInningUI");

    public Unit.UnitTeamUI unit_AwayTeam = null!,
        unit_HomeTeam = null!;
    public GameObject go_AwayIsUser = null!,
        go_HomeIsUser = null!,
        go_Inning = null!;
    public ScoreBoardInningUI ui_Runs = null!,
        ui_Hits = null!,
        ui_Errors = null!,
        ui_Balls = null!;
    public ScrollRect scroll_Inning = null!;

    GameObjectPool go_Pool_Inning = null!;

    /// <summary>
    /// Later calls keep the first pool.
    /// </summary>
    public void Init() => go_Pool_Inning ??= GameObjectPool.MakeComponent(gameObject, inningResc.GetObject(), LineColumns.fewest, 1)!;

    public void Apply(int awayTeamTID, int homeTeamTID, GameScoreboard board)
    {
        unit_AwayTeam.Apply(awayTeamTID);
        unit_HomeTeam.Apply(homeTeamTID);
        go_Pool_Inning.Remove(go_Inning);
        List<GameObject> columns = [];
        // A short game is padded up to LineColumns.fewest; the columns past board.inning get -1
        // twice from RunsOf and show dashes.
        for (int inning = 1; inning <= Math.Max(LineColumns.fewest, board.inning); inning++)
        {
            var (away, home) = RunsOf(board, inning);
            var column = go_Pool_Inning.AddChild<ScoreBoardInningUI>(go_Inning)!;
            column.Apply_Score(inning, away, home);
            columns.Add(column.gameObject);
        }
        // The total width grows with the number of columns: 768 for the fewest, 1536 for twice as
        // many. The share of one column therefore stays the same, and a longer game needs the
        // scrolling enabled below.
        LineColumns.Share(inningsWidth / LineColumns.fewest * columns.Count, columns.Count, columns);
        scroll_Inning.horizontal = columns.Count > LineColumns.fewest;
        ui_Runs.Apply_Runs(runsText, board.awayRecord.runs, board.homeRecord.runs);
        ui_Hits.Apply_RHEB(hitsText, board.awayRecord.hits, board.homeRecord.hits);
        ui_Errors.Apply_RHEB(errorsText, board.awayRecord.errors, board.homeRecord.errors);
        ui_Balls.Apply_RHEB(walksText, board.awayRecord.balls, board.homeRecord.balls);
    }

    /// <summary>-1 for a half-inning that was not played. A home team that won without a run in the last inning did not bat in it.</summary>
    public static (int away, int home) RunsOf(GameScoreboard board, int inning)
    {
        if (inning < board.firstInning || inning > board.inning)
            return (-1, -1);
        int home = board.GetInningScore(inning, away: false);
        // Worked out from the score: a home team that leads without scoring in the last inning was
        // already ahead before its half. Leading 5 to 3 with 0 in the last inning gives -1;
        // trailing 3 to 5 keeps the 0.
        bool didNotBat = inning == board.inning && home == 0 && board.homeScore > board.awayScore;
        return (board.GetInningScore(inning, away: true), didNotBat ? -1 : home);
    }

    /// <summary>
    /// A side that is neither Away nor Home hides both marks.
    /// </summary>
    public void MarkUser(FieldType side)
    {
        UIUtil.SetActive(go_AwayIsUser, side == FieldType.Away);
        UIUtil.SetActive(go_HomeIsUser, side == FieldType.Home);
    }
}
