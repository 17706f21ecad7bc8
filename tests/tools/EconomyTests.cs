/*
 * Checks the rows of the generated tables against each other and against the values in Economy,
 * Growth and Items. Cells are text and are read by their position, so a moved column changes what
 * a test checks. Of narrows a table to one family of players, Covers looks for holes between
 * bands, and Price turns a grade into gold. The last two tests turn rewards into worth through
 * Items.all and allow a small distance from what Economy plans.
 */
using Mission;
using Tools;
using static Tests.Driver.Generated;

namespace Tests.Tools;

public class EconomyTests
{
    /// <summary>
    /// Several rows may share a kind and title, so Distinct keeps each pair once. The tests on
    /// growth run for each pair.
    /// </summary>
    static readonly (int kind, int title)[] families = [.. Rows("PlayerDefineKind").Select(r => (r.Int(0), r.Int(1))).Distinct()];

    static IEnumerable<string[]> Of((int kind, int title) family, string table) =>
        Rows(table).Where(r => r.Int(0) == family.kind && r.Int(1) == family.title);

    /// <summary>
    /// Column min holds the start of a band and the next column its end, both inclusive: after 0 to
    /// 9 the next band must start at 10. Without any rows bands[0] throws, so a family that is
    /// missing from a table fails too.
    /// </summary>
    static void Covers(IEnumerable<string[]> rows, int min, long from, long to)
    {
        // Tuples sort by their start first, so the rows may stand in any order in the table.
        var bands = rows.Select(r => (from: long.Parse(r[min]), to: long.Parse(r[min + 1]))).Order().ToArray();
        Assert.True(bands[0].from <= from && bands[^1].to >= to);
        for (int i = 1; i < bands.Length; i++)
            Assert.Equal(bands[i - 1].to + 1, bands[i].from);
    }

    [Fact]
    public void Every_family_can_grow_be_sold_and_be_released()
    {
        Assert.All(
            families,
            family =>
            {
                // Eleven rows, for the levels 0 to 10 in this order. Level 0 must add nothing, so
                // its twelve cells in columns 3 to 14 are all 0.
                var gains = Of(family, "EnchantBasicStat").ToArray();
                Assert.Equal(Enumerable.Range(0, 11), gains.Select(r => r.Int(2)));
                Assert.All(gains[0][3..15], cell => Assert.Equal("0", cell));
                // One row fewer than the gains: levels 0 to 9 need material for the next step, and
                // level 10 is the end.
                Assert.Equal(Enumerable.Range(0, 10), Of(family, "EnchantBasicMaterial").Select(r => r.Int(2)));
                Assert.Equal([1, 2, 3, 4], Of(family, "PotentialGrade").Select(r => r.Int(2)));
                Covers(Of(family, "EnchantAddMaterial"), 2, -100, 100);
                Covers(Of(family, "ManagePlayerRelease"), 2, 0, 150);
                // The grades must stand in rising order and be complete for each family. The name
                // of the table is the message, as the loop would otherwise hide which one failed.
                foreach (string table in new[] { "MarketPriceEnchantPer", "MarketPriceFloor", "MarketPriceStandard" })
                    Assert.True(Of(family, table).Select(r => r.Int(2)).SequenceEqual(Keys("PlayerDefineCardGrade").Order()), table);
            }
        );
        Assert.Equal(Enumerable.Range(1, 10), Rows("TrainingStep").Select(r => r.Int(0)));
        Assert.Equal(Rows("PotentialGrade").Max(r => r.Int(4)), Rows("PotentialStep").Max(r => r.Int(0)));
        Assert.True(Keys("TradeGrade", 1).SetEquals(Keys("TradeResultPer")));
        Covers(Rows("ManagePlayerStatColor"), 1, 0, 150);
        // The price bands must reach twice the highest standard price after the multiplier in
        // column 13. Zip pairs the two tables by position, so their rows must stand in the same
        // order of families and grades.
        Covers(
            Rows("MarketAtomicPrice"),
            0,
            1,
            2 * Rows("MarketPriceEnchantPer").Zip(Rows("MarketPriceStandard"), (m, p) => (long)(m.Number(13) * p.Int(3))).Max()
        );
    }

    /// <summary>Servers keep the claims of a day by these ids.</summary>
    [Fact]
    public void Daily_missions_keep_their_ids()
    {
        // The place in this list is the number of the mission within its season, from 0 for Attend
        // to 12 for Release. A new kind may only go at the end, because one put in between would
        // shift the numbers after it.
        MissionKind[] released =
        [
            MissionKind.Attend,
            MissionKind.SeasonGame,
            MissionKind.SeasonWin,
            MissionKind.Training,
            MissionKind.VersusGame,
            MissionKind.Homerun,
            MissionKind.StrikeOut,
            MissionKind.Enchant,
            MissionKind.CardDraft,
            MissionKind.Hit,
            MissionKind.FriendGame,
            MissionKind.MarketListing,
            MissionKind.Release,
        ];
        // The last two digits of the id are the mission's number, so an id ending in 03 must be
        // Training in whatever season it stands.
        var ids = Rows("MissionDaily").Select(r => (r.Int(0) % 100, (MissionKind)r.Int(4))).ToHashSet();
        // The table may hold more pairs than these, but none of these may be absent. Deck and End
        // have the fixed numbers 50 and 99, outside the run of the list.
        Assert.Superset(released.Index().Append((50, MissionKind.Deck)).Append((99, MissionKind.End)).ToHashSet(), ids);
    }

    [Fact]
    public void Chances_are_chances()
    {
        // Chances are whole numbers out of this total, so 1,000,000 is one percent.
        const int whole = 100_000_000;
        Assert.All(
            Rows("EnchantBasicMaterial"),
            row =>
            {
                int[] chances = [.. row[7..18].Select(int.Parse)];
                Assert.All(chances, chance => Assert.InRange(chance, 1, whole));
                // Columns 3 and 4 are the first and last level of a copy that may be used. The end
                // of a range is exclusive, hence the + 1: 2 and 5 take the chances of levels 2, 3,
                // 4 and 5. Within them a higher copy must not have a lower chance.
                int[] ofCopies = chances[row.Int(3)..(row.Int(4) + 1)];
                Assert.Equal(ofCopies.Order(), ofCopies);
                // Stones are read at the card's own level, and are priced like a fresh copy.
                Assert.Equal(chances[0], chances[row.Int(2)]);
            }
        );
        Assert.All(Rows("PotentialStep"), row => Assert.InRange(row.Int(1), 1, whole));
        Assert.All(Rows("TrainingStepPer").GroupBy(r => r[0]), step => Assert.Equal(whole, step.Sum(r => r.Int(2))));
        Assert.All(families, family => Assert.Equal(whole, Of(family, "PotentialGrade").Sum(r => r.Int(3))));
        // The five outcomes of a trade have their percentages in every second column from 3 to 11.
        // Those not used have 0.
        Assert.All(Rows("TradeResultPer"), row => Assert.Equal(100, row.Int(3) + row.Int(5) + row.Int(7) + row.Int(9) + row.Int(11)));
        // The odds are fractional numbers, so their sum is compared to six decimals.
        Assert.All(Items.packs, pack => Assert.Equal(100, pack.odds.Sum(), 6));
        // A pack promises a better card only if it can hold one.
        Assert.All(
            Items.packs,
            pack => Assert.Equal(pack.odds.Count(static chance => chance > 0) > 1, pack.item.description.english.Contains("or better"))
        );
    }

    [Fact]
    public void Items_that_are_given_or_asked_for_exist()
    {
        var effects = Rows("Item").Select(r => r.Int(5)).ToArray();
        // Each effect from 100 to 106 must belong to exactly one item. Other effects may repeat.
        Assert.All(Enumerable.Range(100, 7), effect => Assert.Single(effects, effect));
        // These are asked for by their numbers.
        Assert.Equal("103", Rows("Item").Single(r => r[0] == "9000004")[5]);
        Assert.Equal("8", Rows("Item").Single(r => r.Int(0) == Items.key.id)[9]);

        Points("EnchantBasicMaterial", 5, "Item");
        Points("ManageInventory", 2, "Item");
        Points("MissionDaily", 6, "Item");
        Points("SpecialMissionList", 7, "Item");
        Points("AttendItem", 3, "Item");
        // The five levels have their items in columns 12, 14, 16, 18 and 20.
        for (int level = 0; level < 5; level++)
            Points("MissionAchievement", 12 + 2 * level, "Item");
        for (int part = 0; part < 10; part++)
            Points("RulePackage", 2 + 2 * part, "Item");
        Points("RulePackage", 0, "Item");
    }

    [Fact]
    public void Missions_end_and_achievements_form_a_tree()
    {
        // A season has exactly one row of kind 99, and a second one fails as much as none.
        Assert.All(Rows("MissionDaily").GroupBy(r => r[1]), season => Assert.Single(season, r => r[4] == "99"));
        // A repeated id would leave fewer keys than rows.
        Assert.Equal(Rows("MissionDaily").Length, Keys("MissionDaily").Count);

        var achievements = Rows("MissionAchievement");
        Assert.All(
            achievements,
            row =>
            {
                // The five goals must rise strictly: for 5, 10, 10 Distinct leaves two numbers,
                // which no longer equal the three.
                int[] goals = [.. row[7..12].Select(int.Parse)];
                Assert.Equal(goals.Distinct().Order(), goals);
            }
        );
        // A middle group in column 2 may stand under only one group of column 1, or the
        // achievements would not form a tree.
        Assert.All(achievements.GroupBy(r => r[2]), middle => Assert.Single(middle.Select(r => r[1]).Distinct()));
        Assert.Equal(achievements.Length, Keys("MissionAchievement", 3).Count);
    }

    [Fact]
    public void Every_day_of_attendance_has_its_reward()
    {
        var days = Rows("AttendItem").ToLookup(r => r[0]);
        var events = Rows("AttendList").ToDictionary(r => r[0]);
        Assert.Equal(Keys("AttendActive", 1), Keys("AttendList"));
        Assert.All(
            events.Values,
            one =>
                Assert.All(
                    days[one[0]].GroupBy(r => r[1]),
                    term => Assert.Equal(Enumerable.Range(1, one.Int(1)), term.Select(r => r.Int(2)))
                )
        );
        // The check above starts from the listed events, so only this one finds rewards for an
        // event that is not listed. The order of the events counts as well.
        Assert.Equal(events.Keys, days.Select(g => g.Key));
    }

    [Fact]
    public void The_inventory_grows_step_by_step_to_its_end()
    {
        // Column 0 is a size and column 1 what the next step adds: 40 and 5 must be followed by
        // 45. The last row adds 0, which ends the growth.
        foreach (string table in new[] { "ManageInventory", "PlayerInventory" })
        {
            var rows = Rows(table);
            for (int i = 1; i < rows.Length; i++)
                Assert.Equal(rows[i - 1].Int(0) + rows[i - 1].Int(1), rows[i].Int(0));
            Assert.Equal(0, rows[^1].Int(1));
        }
    }

    /// <summary>The gold that a card of a grade costs on the market at the start.</summary>
    static double Price(int grade) => Rows("MarketPriceStandard").First(r => r.Int(2) == grade).Number(3);

    [Fact]
    public void Nothing_can_be_turned_round_for_a_profit()
    {
        Assert.All(
            Rows("TradeResultPer"),
            row =>
            {
                // The average value of what a trade gives: a chance of 30 for a grade that costs
                // 1000 adds 300. Outcomes with chance 0 are dropped first, because Price throws
                // for a grade that has no row.
                double got = Enumerable
                    .Range(0, 5)
                    .Where(i => row.Int(3 + 2 * i) > 0)
                    .Sum(i => row.Int(3 + 2 * i) / 100.0 * Price(row.Int(2 + 2 * i)));
                Assert.True(got < Growth.tradeCards * Price(row.Int(0)), $"a trade of grade {row[0]}");
            }
        );
        // A released card must give less in training points than it costs.
        Assert.All(
            Rows("ManagePlayerRelease").Where(r => r[0] == "1"),
            row => Assert.True(row.Int(4) * Economy.training < Price(CardGrade.all.First(g => g.min == row.Int(2)).id) / 2)
        );
        // A level more is worth more, and never less than a fresh copy saves.
        Assert.All(Rows("MarketPriceEnchantPer"), row => Assert.Equal(row[3..].OrderBy(c => double.Parse(c)), row[3..]));
    }

    [Fact]
    public void A_day_of_play_is_worth_what_the_sheet_says()
    {
        // The keys are text here because they are looked up with the raw cells of the tables.
        var worth = Items.all.ToDictionary(item => item.id.ToString(), item => item.worth);
        // The mission about decks comes only once.
        Assert.All(
            Rows("MissionDaily").Where(r => r.Int(4) != (int)Mission.MissionKind.Deck).GroupBy(r => r[1]),
            season => Assert.InRange(season.Sum(r => worth[r[6]] * r.Int(7)), Economy.missionsADay * 0.9, Economy.missionsADay * 1.1)
        );
        // Only the days before 28 of the first event count, so a larger reward from day 28 on does
        // not lift the average.
        Assert.InRange(
            Rows("AttendItem").Where(r => r[0] == "1" && r.Int(2) < 28).Average(r => worth[r[3]] * r.Int(4)),
            Economy.attendanceADay * 0.9,
            Economy.attendanceADay * 1.1
        );

        // The average number of tries until a success is 100 divided by the percentage: at 25
        // percent it is 4.
        double tries = 100.0 / Growth.trainPerfect;
        Assert.InRange(
            Rows("TrainingStep").Sum(r => r.Int(2) * tries) / Economy.trainingADay,
            Economy.trainingDays * 0.95,
            Economy.trainingDays * 1.05
        );
        // Each step costs its points once per try, and the average number of tries is the total
        // divided by the chance: half a chance at 10 points costs 20.
        double points = Rows("PotentialStep").Sum(r => r.Int(3) * 100_000_000.0 / r.Int(1)) * 6;
        Assert.InRange(points / Economy.potentialADay, Economy.potentialDays * 0.95, Economy.potentialDays * 1.05);
    }

    [Fact]
    public void Seasons_and_versus_play_pay_what_the_sheet_says()
    {
        var worth = Items.all.ToDictionary(item => item.id, item => item.worth);
        // Adds up the worth of item and count pairs, with the end exclusive: from 3 to 7 reads the
        // pairs at 3 and 5. Item 0 is an empty place and adds nothing, while an id unknown to
        // Items throws.
        double Pairs(string[] row, int from, int to) =>
            Enumerable
                .Range(0, (to - from) / 2)
                .Select(pair => from + 2 * pair)
                .Sum(at => row.Int(at) == 0 ? 0 : worth[row.Int(at)] * row.Int(at + 1));
        // Allows ten percent either way: for a wanted 200, from 180 to 220 passes.
        static void Near(double wanted, double found) => Assert.InRange(found / wanted, 0.9, 1.1);

        foreach (var season in Rows("SeasonDifficulty"))
        {
            double game = Economy.Game(season.Int(0)),
                all = game * season.Int(4);
            // Single throws when a difficulty has no row of this type or two of them.
            string[] Row(string table, int type) => Rows(table).Single(row => row[0] == season[0] && row.Int(1) == type);
            // The second of the table and the loser of the last series: above them there is a pack.
            Near(all * Economy.firstShare * 0.8, Row("SeasonRegularReward", 2).Int(2) + Pairs(Row("SeasonRegularReward", 2), 3, 5));
            Near(
                all * Economy.championShare * 0.8,
                Row("SeasonPostSeasonReward", 4).Int(2) + Pairs(Row("SeasonPostSeasonReward", 4), 3, 7)
            );
            Near(all * Economy.awardShare, Row("SeasonAwardReward", 5).Int(2) + Pairs(Row("SeasonAwardReward", 5), 3, 5));
            Near(game * 5, Row("AllStarReward", 1).Int(3));
            Near(game * 5, Rows("HomerunDerbyReward").Single(row => row[0] == season[0] && row[1] == "1").Int(4));
        }

        // The weekly reward is measured at the middle of the ranking: the band that holds this
        // rank must pay about a week of play.
        const int middleRank = Server.Managers.count / 2;
        var middle = Rows("PvPActionWeeklyReward").Where(row => row.Int(1) <= middleRank && middleRank <= row.Int(2));
        Near(Economy.day * Economy.weekDays, middle.Sum(row => Pairs(row, 3, 11)));
        Near(
            Economy.passDays * Economy.leagueGamesADay * Economy.leagueGame * Economy.recordShare,
            Rows("PvPSimulRecordMission").Sum(row => Pairs(row, 5, 9))
        );
        // Only the steps of kind 1 count. The final step is of another kind, so n steps here
        // should pay n / (n + 1) of the share: nine of them pay nine tenths.
        var steps = Rows("PvPSimulSeasonPassReward").Where(row => row[0] == "1" && row[1] == "1").ToArray();
        Near(Economy.day * Economy.passDays * Economy.passShare * steps.Length / (steps.Length + 1), steps.Sum(row => Pairs(row, 4, 6)));
        // What is bought together must be worth opening: each offer holds some days of play.
        var packages = Rows("RulePackage").Where(row => row.Int(0) != Items.kitbag.id);
        Assert.All(packages, package => Assert.InRange(Pairs(package, 2, 22) / Economy.day, 0.5, 60));
        // A kit bag gives only one of its six entries.
        Near(6 * Items.kitbag.worth, Pairs(Rows("RulePackage").Single(row => row.Int(0) == Items.kitbag.id), 2, 22));
    }
}
