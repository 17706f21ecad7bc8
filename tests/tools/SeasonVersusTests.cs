/*
 * Checks the generated tables for seasons, play between managers and user levels. Most tests look
 * for completeness: each difficulty has its rows, bands join without a hole, and numbered steps
 * run on in order. The others replay rules over the rows, such as the bracket and the home games
 * of a schedule. Cells are read by position, and the order of rows often matters too.
 */
using Tools;
using static Tests.Driver.Generated;

namespace Tests.Tools;

public class SeasonVersusTests
{
    /// <summary>
    /// The other tables must have rows for each of these, so a new difficulty fails here until its
    /// rewards and strengths exist.
    /// </summary>
    static readonly int[] difficulties = [.. Rows("SeasonDifficulty").Select(row => row.Int(0))];

    [Fact]
    public void Every_difficulty_has_its_rewards()
    {
        // The number is how many types a difficulty needs. They must be 1, 2, 3 and so on in table
        // order, so a doubled or misplaced row fails too.
        foreach (
            var (table, types) in new[]
            {
                ("SeasonGameReward", 11),
                ("SeasonRegularReward", 15),
                ("SeasonAwardReward", 13),
                ("SeasonPostSeasonReward", 5),
                ("AllStarReward", 2),
            }
        )
            Assert.All(
                difficulties,
                season => Assert.Equal(Enumerable.Range(1, types), Rows(table).Where(row => row.Int(0) == season).Select(row => row.Int(1)))
            );
        // A type may take several rows in this table, so only the types themselves are compared.
        Assert.All(
            difficulties,
            season =>
                Assert.Equal([1, 2], Rows("HomerunDerbyReward").Where(row => row.Int(0) == season).Select(row => row.Int(1)).Distinct())
        );
        // Each entry gives the first item column and the number of pairs. An item is followed by
        // its count, so 3 and 4 pairs mean columns 3, 5, 7 and 9.
        foreach (
            var (table, first, pairs) in new[]
            {
                ("SeasonRegularReward", 3, 1),
                ("SeasonAwardReward", 3, 1),
                ("SeasonPostSeasonReward", 3, 2),
                ("PvPActionWeeklyReward", 3, 4),
                ("PvPSimulRecordMission", 5, 2),
                ("PvPSimulSeasonPassReward", 4, 2),
                ("PvPSimulGameResultReward", 1, 1),
            }
        )
            for (int pair = 0; pair < pairs; pair++)
                Points(table, first + 2 * pair, "Item");
        Points("UserLevel", 4, "Item");
        Points("UserInfoChange", 1, "Item");
    }

    [Fact]
    public void Every_difficulty_strengthens_every_position()
    {
        var places = Rows("SeasonLineup").Select(row => row[2]).ToHashSet();
        // The positions come from the cards that season lineups really use, so a position new to a
        // lineup also needs a strength in each difficulty.
        int[] positions = [.. Rows("Player").Where(card => places.Contains(card[0])).Select(card => card.Int(8)).Distinct().Order()];
        Assert.All(
            difficulties,
            season =>
                Assert.Equal(positions, Rows("SeasonDifficultyUpStat").Where(row => row.Int(0) == season).Select(row => row.Int(1)).Order())
        );
    }

    [Fact]
    public void An_average_game_pays_half_its_worth_in_gold()
    {
        // What a club does in a game: half the wins, nine hits, a home run, four runs...
        double[] often = [0.5, 0.5, 9, 1.1, 4.2, 4.4, 0.7, 3.2, 8, 0.4, 0.5];
        // A row takes its frequency by its place within the difficulty, so the rows must keep the
        // order of the list: 100 gold in the third row counts as 900.
        Assert.All(
            difficulties,
            season =>
                Assert.InRange(
                    Rows("SeasonGameReward").Where(row => row.Int(0) == season).Select((row, i) => row.Int(2) * often[i]).Sum(),
                    Economy.Game(season) * 0.45,
                    Economy.Game(season) * 0.55
                )
        );
    }

    [Fact]
    public void The_bracket_leads_twelve_clubs_to_one_champion()
    {
        var rules = Rows("SeasonPostSeasonRule");
        // Seats come from the seeds and from winners. The winner of a series below stage 6 goes
        // one stage up, to the match and slot in columns 7 and 8.
        var seats = Rows("SeasonPostSeasonSeed")
            .Select(row => (stage: row.Int(0), match: row.Int(2), slot: row.Int(3)))
            .Concat(rules.Where(row => row.Int(0) < 6).Select(row => (stage: row.Int(0) + 1, match: row.Int(7), slot: row.Int(8))))
            .ToArray();
        // Each place in each series is taken once: by a seed or by an earlier winner.
        Assert.Equal(rules.SelectMany(row => new[] { (row.Int(0), row.Int(2), 1), (row.Int(0), row.Int(2), 2) }).Order(), seats.Order());
        // Each rank from 1 to 12 is seeded exactly once.
        Assert.Equal(Enumerable.Range(1, 12), Rows("SeasonPostSeasonSeed").Select(row => row.Int(6)).Order());
        // A stage must have as many scheduled games as its rule says a series can take.
        Assert.All(rules, row => Assert.Equal(row.Int(3), Rows("SeasonPostSeasonSchedule").Count(game => game.Int(0) == row.Int(0))));
        // The two sides are slots 1 and 2 in either order, so they add up to 3.
        Assert.All(Rows("SeasonPostSeasonSchedule"), game => Assert.Equal(3, game.Int(2) + game.Int(3)));
    }

    [Fact]
    public void Every_team_is_at_home_in_half_of_its_games_and_never_away_for_more_than_three_series()
    {
        foreach (int games in new[] { 30, 60, 90, 120, 162 })
        {
            var schedule = Rows($"SeasonSchedule{games}").Where(row => row.Int(2) == (int)SeasonScheduleData.Type.Regular).ToList();
            for (int team = 1; team <= 30; team++)
            {
                // Column 7 is the home team and column 6 the visitor. The list tells for each game
                // of the team, in schedule order, whether it is at home.
                var homes = schedule.Where(row => row.Int(6) == team || row.Int(7) == team).Select(row => row.Int(7) == team).ToList();
                Assert.Equal((games, games / 2), (homes.Count, homes.Count(static isHome => isHome)));
                // Any ten games in a row must contain both kinds, so a run of home or away games
                // ends after nine, which is three series of three.
                for (int i = 9; i < games; i++)
                    Assert.True(homes[(i - 9)..(i + 1)].Distinct().Count() == 2, $"{games} games, team {team}, game {i + 1}");
            }
        }
    }

    [Fact]
    public void Points_and_ratings_leave_no_gap()
    {
        foreach (string role in new[] { "Fielder", "Starter", "Reliefer", "Closer" })
        {
            var rows = Rows("SeasonAwardPoint" + role);
            // Five lists stand side by side with three columns each, a band's start and end first:
            // list 2 begins at column 6.
            for (int list = 0; list < 5; list++)
            {
                // Lists of whole numbers go on one higher, so an end of 4 is followed by 5. The
                // others go on at the same number, 2.5 after 2.5. List 4 is whole only for
                // fielders.
                bool whole = list is 1 or 2 or 3 || role == "Fielder" && list == 4;
                Assert.Equal(0, rows[0].Number(3 * list));
                for (int i = 1; i < rows.Length; i++)
                    Assert.Equal(rows[i - 1].Number(3 * list + 1) + (whole ? 1 : 0), rows[i].Number(3 * list), 4);
            }
        }
        Assert.All(
            Rows("HomerunDerbyAI").GroupBy(row => row[0]),
            bands =>
            {
                var rows = bands.ToArray();
                // The bands run from 0 to 999, and each starts at the very number where the one
                // before it ends.
                Assert.Equal((0, 999), (rows[0].Int(1), rows[^1].Int(2)));
                for (int i = 1; i < rows.Length; i++)
                    Assert.Equal(rows[i - 1][2], rows[i][1]);
            }
        );
        Assert.Equal(Enumerable.Range(1, 11), Rows("SeasonGameMvpPoint").Select(row => row.Int(0)).Order());
        // The value of the enumeration is the column in the only row that is read.
        var constants = Rows("SeasonModeDefine")[0];
        Assert.Contains(constants.Int((int)SeasonModeDefineType.Homerun_PitcherTID), Keys("Player"));
        Assert.Contains(constants.Int((int)SeasonModeDefineType.Homerun_StadiumTID), Keys("Stadium"));
    }

    [Fact]
    public void Ranks_grades_and_passes_go_on_without_a_gap()
    {
        Assert.All(
            Rows("PvPActionWeeklyReward").GroupBy(row => row[0]),
            bands =>
            {
                var rows = bands.ToArray();
                Assert.Equal(1, rows[0].Int(1));
                for (int i = 1; i < rows.Length; i++)
                    Assert.Equal(rows[i - 1].Int(2) + 1, rows[i].Int(1));
            }
        );
        // Both ends of a grade are inclusive, so a hole leaves a number of points with no grade
        // and an overlap gives it two. Rows with 0 or more in column 5 are left out.
        Assert.All(
            Enumerable.Range(0, 3000),
            points => Assert.Single(Rows("PvPActionGrade"), row => row.Int(5) < 0 && row.Int(3) <= points && points <= row.Int(4))
        );
        Assert.All(
            Rows("PvPSimulSeasonPassReward").GroupBy(row => row[0]),
            term =>
            {
                // The thresholds must rise strictly, as Distinct makes a repeated one fail.
                Assert.Equal(term.Select(row => row.Int(3)).Distinct().Order(), term.Select(row => row.Int(3)));
                // The last step is another kind.
                Assert.Equal([.. Enumerable.Repeat("1", term.Count() - 1), "2"], term.Select(row => row[1]));
            }
        );
        // Distinct keeps the order of first appearance, so the six kinds must also first appear in
        // this order.
        Assert.Equal(Enumerable.Range(1, 6), Rows("PvPSimulRecordMission").Select(row => row.Int(2)).Distinct());
        Assert.All(
            Rows("PvPSimulRecordMission").GroupBy(row => row[2]),
            steps => Assert.Equal(Enumerable.Range(1, steps.Count()), steps.Select(row => row.Int(3)))
        );
        // Every text contains an empty word.
        Assert.All(Rows("UserInfoNameSlang").Concat(Rows("CommonSlang")), row => Assert.NotEqual("", row[1]));
        var levels = Rows("UserLevel");
        Assert.Equal(Enumerable.Range(1, levels.Length), levels.Select(row => row.Int(0)));
        // Only the last level may have no positive number in column 1, and it must have none. An
        // earlier one would end the climb too soon.
        Assert.Equal([levels.Length], levels.Where(row => row.Int(1) < 1).Select(row => row.Int(0)));
    }
}
