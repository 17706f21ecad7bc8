/*
 * Checks what the result screens of a match derive from its records: runs by half inning,
 * pitchers' lines, and the lists of strikeouts and plays. Most tests build a scoreboard or small
 * records by hand, pass them to static helpers and compare the text or numbers that come back. The
 * last one needs no match data and drives two widgets, a pager and a column head, through their
 * click methods. In a line score, -1 stands for the dash.
 */
using System.Text;
using Engine;
using Match;
using Match.UIs;
using P = PitcherRecord.Type;

namespace Tests.MatchUI;

public sealed class ResultTests : EngineTest
{
    [Theory]
    [InlineData(2, 3, 0, 9, -1)] // Home won without batting.
    [InlineData(2, 1, 2, 9, 2)] // A walk-off.
    [InlineData(2, 1, 0, 9, 0)]
    [InlineData(2, 1, 1, 9, 1)] // A tie adds up too.
    [InlineData(2, 1, 1, 10, -1)]
    public void The_line_score_has_a_dash_only_for_a_half_that_was_not_played(int away, int homeEarly, int homeLast, int inning, int shown)
    {
        var board = new GameScoreboard();
        board.Reset(1, 9, 12);
        board.AddScore(away, InningType.Top);
        board.AddScore(homeEarly, InningType.Bottom);
        // The early runs lie in the first inning and the late ones in the ninth, because runs are
        // booked to the current inning. Leading 3 to 2 after eight, the home side shows -1 in the
        // ninth; trailing 1 to 2 it has to bat, so a scoreless half shows 0.
        board.SetInning(9);
        board.AddScore(homeLast, InningType.Bottom);
        Assert.Equal(shown, ResultScoreBoard.RunsOf(board, inning).home);
    }

    [Fact]
    public void The_line_score_of_a_short_game_has_dashes_before_its_first_inning()
    {
        var board = new GameScoreboard();
        board.Reset(9, 9, 12);
        board.AddScore(3, InningType.Top);
        board.SetInningType(InningType.Bottom);
        Assert.Equal([(-1, -1), (3, 0)], new[] { 8, 9 }.Select(inning => ResultScoreBoard.RunsOf(board, inning)));
        Assert.Equal([-1, 3], new[] { 8, 9 }.Select(inning => Match.UI.TeamLineUI.RunsOf(board, inning, isAway: true)));
    }

    [Fact]
    public void A_pitchers_line_adds_the_season_only_when_asked()
    {
        AppMaster.Checking();
        Option.Language.system = Option.Language.Type.ENG;
        // Seven outs print as 2 1/3 innings. The win of this match is added to the season before
        // it, 8-2 becoming 9-2, and stands alone as 1-0 when no season is given.
        PitcherRecord match = new(0, 1, 0) { [P.Outs] = 7, [P.Win] = 1 },
            season = new(0, 1, 0) { [P.Win] = 8, [P.Lose] = 2 };
        string Line(PitcherRecord? before, bool isPutSeason)
        {
            var text = new StringBuilder();
            Util.AppendMainPitcherRecordEx(text, match, before, isPutSeason);
            return text.ToString();
        }
        Assert.Equal(["-- (2 1/3 IP · 0 ER)", "-- (W, 9-2)", "-- (W, 1-0)"], [Line(season, false), Line(season, true), Line(null, true)]);
        Assert.All(TakeErrors(), error => Assert.Contains("player(1)", error));
        Assert.Null(Util.GetHoldPitchersRec(new(0, 1, false) { pitcherRecords = { match } }, null));
    }

    [Fact]
    public void Strikeouts_are_listed_in_the_order_in_which_the_pitchers_came_in()
    {
        var team = new TeamRecord(0, 1, false);
        foreach (var (card, order) in new[] { (1, 3), (2, 1), (3, 2) })
        {
            var record = team.MakePitcherRecord(card, card, 1);
            record[P.PStrikeOut] = 1;
            record.SetGamePlay(order);
        }
        // With one strikeout each, the order of entry decides: card 2 came in first, then 3, then
        // 1.
        Assert.Equal([2, 3, 1], Util.GetPSOutPitchersRec(team, null)!.Select(static line => line.mRec.cardTID));
    }

    [Fact]
    public void Plays_are_numbered_for_each_player_and_listed_in_the_order_of_the_game()
    {
        var log = new GameSituation();
        foreach (var (card, half) in new[] { (7, InningType.Top), (5, InningType.Top), (9, InningType.Bottom), (7, InningType.Top) })
            log.Happend(
                new()
                {
                    cardTID = card,
                    inningType = half,
                    situation = GameSituationType.SB,
                    sequence = log.count,
                }
            );
        var result = new GameResult();
        result.SetGameSituation(log);
        // Card 9 played in the bottom half and so drops out of the away list. Card 7 gets number 2
        // for his second play although card 5 comes between.
        Assert.Equal(
            [(7, 1), (5, 1), (7, 2)],
            Util.GetSituationRec(GameSituationType.SB, result, null, isAway: true)!.Select(play => (play.gsInfo.cardTID, play.psNum))
        );
        Assert.Null(Util.GetSituationRec(GameSituationType.HR, result, null, isAway: true));
    }

    [Fact]
    public void Pages_of_statistics_wrap_and_a_head_sorts_down_first()
    {
        var pages = new GameObject("Pages").AddComponent<RecordMovePageUI>();
        List<int> turned = [];
        pages.onClickMovePage = turned.Add;
        pages.Init(3);
        pages.OnClickPrevPage();
        pages.OnClickNextPage();
        // Pages count from 1, so going back from the first of three reports 3, and going on from
        // there reports 1.
        Assert.Equal([3, 1], turned);

        var head = new GameObject("Head").AddComponent<RecordPlayerTitleUI>();
        head.sprite_Arrow = new GameObject("Arrow").AddComponent<Image>();
        Assert.Equal([false, true, false], [head.SetArrowImage(), head.SetArrowImage(), head.SetArrowImage()]);
    }
}
