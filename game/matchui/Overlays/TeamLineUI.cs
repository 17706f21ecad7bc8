/*
 * Fills one team's row: the team block and totals first, then a window of inning cells that begins
 * at the inning LineColumns.First gives. RunsOf decides whether a cell has a score to show.
 * lst_Scores and lst_IsAttacks run in parallel, with one batting mark for each score cell.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>A team's row of a line score: its runs by inning, where the layout has cells for them, and its totals.</summary>
public sealed class TeamLineUI : Component
{
    public const float inningsWidth = 624;
    const int runsColor = 1,
        noRunsColor = 9,
        battingColor = 30;

    public TeamUI side = null!;
    public Text label_Hits = null!,
        label_Errors = null!;
    public Text? label_Balls;
    public List<Text> lst_Scores = [];
    public List<GameObject> lst_IsAttacks = [];

    public void Apply(Team team)
    {
        var board = gameInfo.gameScore;
        // A team that isn't the away team is taken for the home team.
        bool isAway = team == gameMgr.awayTeam;
        var record = isAway ? board.awayRecord : board.homeRecord;
        side.Apply(team);
        SetNumber(label_Hits, record.hits);
        SetNumber(label_Errors, record.errors);
        SetNumber(label_Balls, record.balls);
        LineColumns.Share(
            inningsWidth,
            LineColumns.Count(board.inning),
            lst_Scores.Select(static cell => cell.transform.parent!.gameObject)
        );
        int first = LineColumns.First(board.inning);
        for (int i = 0; i < lst_Scores.Count; i++)
        {
            // Cell i stands for inning first + i: if first is 4, cell 2 is inning 6.
            int runs = RunsOf(board, first + i, isAway);
            bool isBatting = first + i == board.inning && team == attackTeam;
            // A half-inning that has begun without runs shows 0, not a dash.
            UIUtil.SetText(lst_Scores[i], runs < 0 ? "-" : runs.ToString());
            UIUtil.SetColor(
                lst_Scores[i],
                isBatting ? battingColor
                    : runs > 0 ? runsColor
                    : noRunsColor
            );
            UIUtil.SetActive(lst_IsAttacks[i], isBatting);
        }
    }

    /// <summary>-1 for a half-inning that has not begun, or that a short game leaves out.</summary>
    public static int RunsOf(GameScoreboard board, int inning, bool isAway)
    {
        // The visitors bat first, so their half of the current inning has begun at once, while the
        // home half waits for the bottom. In the top of the 5th, inning 5 gives the away score but
        // -1 for the home team.
        bool hasBegun = inning < board.inning || inning == board.inning && (isAway || board.inningType == InningType.Bottom);
        return hasBegun && inning >= board.firstInning ? board.GetInningScore(inning, isAway) : -1;
    }
}
