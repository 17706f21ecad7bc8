/*
 * Checks the generated tables against each other as plain rows of cells, without the engine's
 * table classes. Cells are read by column number, so a column that moves in a table has to move
 * here too. Column 0 of Player holds the card's id, by which the stat, pitch, position and record
 * rows are joined; column 3 leads to the person and column 5 to the club. The tests share no state
 * and can run in any order.
 */
using Lineup;
using Tools;
using static Tests.Driver.Generated;

namespace Tests.Tools;

public class WorldTests
{
    /// <summary>
    /// Places as Player column 8 and the line-ups write them; 2 to 9 are the fielders. A card
    /// counts as a pitcher's from sp upwards. Bench would pass that test as well, so line-up rows
    /// are matched against the three pitching places by name.
    /// </summary>
    const int dh = 0,
        sp = 10,
        rp = 11,
        cp = 12,
        bench = 13;

    [Fact]
    public void Every_card_has_its_row_in_every_table()
    {
        var cards = Keys("Player");
        foreach (
            string table in new[]
            {
                "PlayerStat",
                "PlayerBallStat",
                "PlayerBaseRecord",
                "PlayerPosition",
                "PlayerReportBatter",
                "PlayerReportPitcher",
            }
        )
        {
            // The count and the set are both needed: a set alone would hide an id that stands in
            // two rows.
            Assert.Equal(cards.Count, Rows(table).Length);
            Assert.True(cards.SetEquals(Keys(table)), table);
        }
        Points("Player", 5, "TeamInfo");
        Points("Player", 6, "StringPlayer");
        Points("Player", 11, "PlayerSkinResource");
        Points("Player", 14, "PlayerParts");
        Points("PlayerParts", 1, "PlayerScale");
        // Each of the five slots takes seven columns, so the pitch ids stand in columns 1, 8, 15,
        // 22 and 29.
        for (int slot = 0; slot < 5; slot++)
            Points("PlayerBallStat", 1 + 7 * slot, "PlayerDefinePitch");
    }

    [Fact]
    public void A_card_is_what_its_stats_say()
    {
        var stats = Rows("PlayerStat").ToDictionary(r => r[0]);
        var pitches = Rows("PlayerBallStat").ToDictionary(r => r[0]);
        var kinds = Rows("PlayerDefineKind").Select(r => (r[0], r[1], r[4])).ToHashSet();
        var grades = Rows("PlayerDefineCardGrade");
        var counted = new Dictionary<string, int>();
        var thrownByAnyone = new HashSet<int>();
        foreach (var card in Rows("Player"))
        {
            bool isPitcher = card.Int(8) >= sp;
            int[] twelve = [.. stats[card[0]][2..14].Select(int.Parse)];
            Assert.All(twelve, s => Assert.InRange(s, 40, 99));
            // Columns 2 to 7 count for a pitcher, 8 to 13 for a batter. The division drops the
            // remainder, so a sum of 479 gives 79 and always falls on a whole number, as the grade
            // bands do.
            int mean = twelve.Skip(isPitcher ? 0 : 6).Take(6).Sum() / 6;
            var grade = grades.First(g => g.Int(1) <= mean && mean <= g.Int(2));
            // The grade worked out from the stats must stand in one PlayerDefineKind row with the
            // card's columns 1 and 2. A changed stat that crosses a band therefore fails here
            // until the card's kind follows.
            Assert.Contains((card[1], card[2], grade[0]), kinds);
            counted[grade[0]] = counted.GetValueOrDefault(grade[0]) + 1;

            // A slot with id 0 is empty and drops out; the pitches left must all differ.
            int[] thrown = [.. Enumerable.Range(0, 5).Select(s => pitches[card[0]].Int(1 + 7 * s)).Where(p => p > 0)];
            Assert.Equal(thrown.Length, thrown.Distinct().Count());
            thrownByAnyone.UnionWith(thrown);
            if (isPitcher)
                Assert.InRange(thrown.Length, 3, 5);
            else
                Assert.Empty(thrown);
            // The mound itself is no main place, and left-handers catch no balls behind the plate or in the left infield.
            Assert.NotEqual(1, card.Int(8));
            if (card.Int(8) is 2 or 4 or 5 or 6)
                Assert.Contains(card.Int(9), new[] { 0, 1, 4 });
        }
        // Compared as sets: each defined pitch is thrown by some card, and no card throws one that
        // isn't defined.
        Assert.Equal(Keys("PlayerDefinePitch"), thrownByAnyone);
        Assert.Equal(5, counted.Count);
        // The chain covers grades 2 to 5; the fifth grade only has to occur.
        Assert.True(counted["5"] < counted["4"] && counted["4"] < counted["3"] && counted["3"] < counted["2"], "better grades are rarer");
    }

    [Fact]
    public void Grades_and_penalties_leave_no_gap()
    {
        // Reads each band from column min and the one after it, and sorts them by their lower end.
        // The first must start exactly at from, the last may reach beyond to, and each must begin
        // one above the end before it: after 0 to 39 comes 40. An overlap fails just as a gap
        // does.
        void Covers(string table, int min, int from, int to)
        {
            var bands = Rows(table).Select(r => (from: r.Int(min), to: r.Int(min + 1))).Order().ToArray();
            Assert.Equal(from, bands[0].from);
            Assert.True(bands[^1].to >= to, table);
            for (int i = 1; i < bands.Length; i++)
                Assert.Equal(bands[i - 1].to + 1, bands[i].from);
        }
        Covers("PlayerDefineCardGrade", 1, 0, 120);
        Covers("PlayerDefinePositionGrade", 1, 0, 100);
        Covers("PlayerDefinePitchGrade", 1, 0, 120);
        // Only these give the same stat however the product is rounded.
        Assert.All(Rows("PlayerDefinePositionGrade"), r => Assert.Contains(r.Int(6), new[] { 0, 4, 8, 12, 16, 24, 32, 50, 100 }));
        Assert.Equal(14, Rows("PlayerDefinePositionId").Length);
        Assert.Equal(14, Rows("PlayerDefineCardPositionId").Length);
        Assert.Equal(27, Rows("PlayerDefineRosterPositionId").Length);
        Assert.All(Keys("PlayerDefinePitch"), id => Assert.True(id > 99999));
    }

    [Fact]
    public void Thirty_clubs_in_six_divisions_agree_everywhere()
    {
        // Column 8 marks the thirty clubs. Checks that read TeamInfo without this filter hold for
        // its other rows too.
        var clubs = Rows("TeamInfo").Where(r => r[8] == "1").ToArray();
        Assert.Equal(Enumerable.Range(1, 30), clubs.Select(r => r.Int(0)));
        // Columns 9 and 10 together name a division. Thirty clubs in groups of five make six
        // groups, and the next two checks allow only 2 × 3 pairs, so each pair is in use.
        Assert.All(clubs.GroupBy(r => (r[9], r[10])), d => Assert.Equal(5, d.Count()));
        Assert.Equal(["1", "2"], clubs.Select(r => r[9]).Distinct());
        Assert.Equal(["1", "2", "3"], clubs.Select(r => r[10]).Distinct());
        Assert.All(Rows("TeamInfo"), r => Assert.Equal("1", r[11]));
        Points("TeamInfo", 0, "TeamResource");
        Points("TeamInfo", 12, "UniformList");
        Points("TeamInfo", 13, "Stadium");
        for (int color = 5; color <= 7; color++)
            Points("TeamInfo", color, "TeamColor");
        Points("UniformList", 3, "TeamParts");
        Points("UniformList", 4, "TeamParts");

        // A default deck stands for one of each club.
        foreach (var deck in Rows("TeamDeck").Where(r => r[2] == "0" && r[3] == "0"))
            Assert.Equal(30, Rows("TeamDeck").Count(r => r[2] == "0" && r[3] != "0" && r[4] == deck[4]));
        // As many keys as rows: no deck id occurs twice.
        Assert.Equal(Rows("TeamDeck").Length, Keys("TeamDeck").Count);
    }

    [Fact]
    public void Club_colours_carry_white_text_and_are_never_orange()
    {
        // Turns an sRGB channel between 0 and 1 into linear light, which the contrast formula
        // needs; 0.5 becomes about 0.21.
        static double Light(double part) => part <= 0.03928 ? part / 12.92 : Math.Pow((part + 0.055) / 1.055, 2.4);
        foreach (var color in Rows("TeamColor").Where(r => r[1].EndsWith(" main")))
        {
            double red = color.Number(2),
                green = color.Number(3),
                blue = color.Number(4);
            // Contrast of white text on this colour. White's own light is 1, hence 1.05 above the
            // line; black would give 1.05 / 0.05 = 21. To reach 4.5 the colour's light may be
            // about 0.183 at most.
            double contrast = 1.05 / (0.2126 * Light(red) + 0.7152 * Light(green) + 0.0722 * Light(blue) + 0.05);
            Assert.True(contrast >= 4.5, $"{color[1]}: {contrast:0.0}");
            Assert.False(red > 0.7 && green is > 0.35 and < 0.65 && blue < 0.3, color[1]);
        }
    }

    [Fact]
    public void Every_piece_of_gear_is_listed()
    {
        var pieces = Keys("PartsItem");
        // Columns 5 to 63 of a club's row must each name a piece, while columns 12 to 48 of a
        // player's row may also hold 0.
        foreach (var row in Rows("TeamParts"))
            Assert.All(row[5..64], id => Assert.Contains(int.Parse(id), pieces));
        foreach (var row in Rows("PlayerParts"))
            Assert.All(row[12..49], id => Assert.True(id == "0" || pieces.Contains(int.Parse(id)), $"{row[0]}: {id}"));
        // Two ids that share the value in column 4 would make this count fall short.
        Assert.Equal(pieces.Count, Rows("PartsItem").Select(r => r[4]).Distinct().Count());
    }

    [Fact]
    public void Every_line_up_can_take_the_field()
    {
        var person = Rows("Player").ToDictionary(r => r[0], r => r[3]);
        var place = Rows("Player").ToDictionary(r => r[0], r => r.Int(8));
        var competence = Rows("PlayerPosition").ToDictionary(r => r[0]);
        // The same six columns that make a pitcher's mean. The sum is used only to rank the staff,
        // so it needs no division.
        var rating = Rows("PlayerStat").ToDictionary(r => r[0], r => r[2..8].Sum(int.Parse));
        // Both tables hold card, slot and place with the designated hitter, slot and place without him.
        var all = Rows("TeamCreateLineup")
            .Select(r => (team: $"new {r[0]}", cells: r[1..6]))
            .Concat(Rows("SeasonLineup").Select(r => (team: $"season {r[0]}/{r[1]}", cells: r[2..7])))
            .GroupBy(r => r.team, r => r.cells)
            .ToArray();
        // One line-up for each new team and one for each club in each difficulty: two difficulties
        // would make 30 + 60 = 90. The words new and season keep equal club numbers in separate
        // groups.
        Assert.Equal(30 + 30 * Rows("SeasonDifficulty").Length, all.Length);
        foreach (var team in all)
        {
            var rows = team.ToArray();
            Assert.Equal(26, rows.Length);
            // Counts people, not cards: two cards of one person can't stand in the same line-up.
            Assert.Equal(26, rows.Select(r => person[r[0]]).Distinct().Count());
            var staff = rows.Where(r => r.Int(2) is sp or rp or cp).ToArray();
            // Ordered by slot, the staff are five starters in 1 to 5, six relievers in 6 to 11 and
            // the closer in 12. Batters count their slots from 1 again, so the two groups have to
            // be parted before slots are compared.
            Assert.Equal([sp, sp, sp, sp, sp, rp, rp, rp, rp, rp, rp, cp], staff.OrderBy(r => r.Int(1)).Select(r => r.Int(2)));
            Assert.Equal(Enumerable.Range(1, 12), staff.Select(r => r.Int(1)).Order());
            // A pitcher keeps slot and place with or without the designated hitter, and his place
            // is the one on his card.
            Assert.All(staff, r => Assert.Equal((r[1], r[2], place[r[0]]), (r[3], r[4], r.Int(2))));
            // As the automatic line-up has them: it would find nothing to change.
            foreach (int[] slots in new[] { Optimizer.starterSlots, Optimizer.reliefSlots })
            {
                // The optimizer counts slots from 0, the tables from 1. Along its slots the
                // ratings may stay equal but not rise.
                int[] ratings = [.. slots.Select(slot => rating[staff.Single(r => r.Int(1) == slot + 1)[0]])];
                Assert.Equal(ratings.OrderDescending(), ratings);
            }

            // Except compares arrays by reference, which works because staff holds the very arrays
            // that are in rows.
            var batters = rows.Except(staff).ToArray();
            Assert.Equal(Enumerable.Range(1, 14), batters.Select(r => r.Int(1)).Order());
            // The first nine slots hold the designated hitter and the places 2 to 9 once each.
            // Place 1 is absent, since the pitcher is among the staff.
            Assert.Equal([dh, 2, 3, 4, 5, 6, 7, 8, 9], batters.Where(r => r.Int(1) <= 9).Select(r => r.Int(2)).Order());
            Assert.All(batters.Where(r => r.Int(1) > 9), r => Assert.Equal(bench, r.Int(2)));
            // Without him his slot is the pitcher's, and all fourteen slots are still taken once.
            Assert.Single(batters, r => r.Int(4) == dh);
            Assert.Equal(Enumerable.Range(1, 14), batters.Select(r => r.Int(3)).Order());
            // Competence for place 2 stands in column 1, for place 9 in column 8. It is asked for
            // the place he takes in this line-up, which may differ from the one on his card.
            foreach (var fielder in batters.Where(r => r.Int(2) is >= 2 and <= 9))
                Assert.True(competence[fielder[0]].Int(fielder.Int(2) - 1) >= 90, $"{team.Key}: {fielder[0]}");
        }
    }

    [Fact]
    public void A_season_treats_all_clubs_alike()
    {
        foreach (var difficulty in Rows("SeasonDifficulty"))
        {
            // Column 1 of a difficulty names its table of games. There, column 1 is the round, 2
            // its kind, 3 to 5 the date, 6 the away club and 7 the home club.
            var games = Rows(difficulty[1]);
            Assert.Equal(Enumerable.Range(1, games.Length), games.Select(g => g.Int(0)));
            var rounds = games.GroupBy(g => g.Int(1)).ToArray();
            Assert.Equal(Enumerable.Range(1, rounds.Length), rounds.Select(r => r.Key));
            // A round's date is read from its first game, and each must be later than the one
            // before.
            var dates = rounds.Select(r => new DateOnly(r.First().Int(3), r.First().Int(4), r.First().Int(5))).ToArray();
            Assert.True(dates.Zip(dates.Skip(1)).All(d => d.First < d.Second), "a day has one round");
            foreach (var round in rounds)
            {
                // A round of kind 1 names all thirty clubs. Any other has a single game between
                // 101 and 102, ids outside the clubs' 1 to 30.
                if (round.First()[2] == "1")
                    Assert.Equal(30, round.SelectMany(g => new[] { g[6], g[7] }).Distinct().Count());
                else
                    Assert.Equal(["101", "102"], round.Single()[6..8]);
            }
            Assert.Single(rounds, r => r.First()[2] == "2");
            Assert.Single(rounds, r => r.First()[2] == "3");

            var regular = games.Where(g => g[2] == "1").ToArray();
            // Column 4 is the number of regular games for one club, half away and half at home: 60
            // would ask for 30 of each.
            Assert.All(regular.GroupBy(g => g[6]), away => Assert.Equal(difficulty.Int(4) / 2, away.Count()));
            Assert.All(regular.GroupBy(g => g[7]), home => Assert.Equal(difficulty.Int(4) / 2, home.Count()));
        }
        // These bands are not sorted first, so the difficulties themselves must stand in rising
        // order.
        var bands = Rows("SeasonDifficulty").Select(r => (from: r.Int(12), to: r.Int(13))).ToArray();
        for (int i = 1; i < bands.Length; i++)
            Assert.Equal(bands[i - 1].to + 1, bands[i].from);
    }

    [Fact]
    public void Career_figures_fit_together()
    {
        var place = Rows("Player").ToDictionary(r => r[0], r => r.Int(8));
        foreach (var row in Rows("PlayerBaseRecord"))
        {
            // Drops the id, so r[0] is column 1 of the row and each index below is one less than
            // its column.
            double[] r = [.. row.Skip(1).Select((_, i) => row.Number(i + 1))];
            if (place[row[0]] >= sp)
            {
                // Pitchers' figures have their own meaning by column, so the loop goes on before
                // the batting checks.
                Assert.InRange(r[10], 0, 9.99);
                Assert.InRange(r[19], 0.5, 2.5);
                Assert.True(r[13] + r[14] + r[15] + r[17] <= r[11], $"{row[0]}: more decisions than games");
                continue;
            }
            // The average must match hits divided by at-bats. The tolerance leaves room for three
            // decimals: 50 / 180 is 0.2778, written as 0.278. A row without at-bats would fail.
            Assert.Equal(r[2] / r[0], r[1], 0.0006);
            Assert.InRange(r[1], 0.1, 0.42);
            Assert.True(r[4] <= r[2] && r[7] >= r[4] && r[3] >= r[4], $"{row[0]}: a home run is a hit, a run and a run batted in");
            Assert.True(r[8] >= r[1] && r[9] >= r[1], row[0]);
        }
    }

    [Fact]
    public void Nations_count_from_one()
    {
        var rows = Rows("UserInfoNationList");
        // Compared in row order, so the numbers must rise without a gap and the rows may not be
        // shuffled.
        Assert.Equal(Enumerable.Range(1, rows.Length), rows.Select(r => r.Int(0)));
        Assert.Equal(rows.Length, rows.Select(r => r[4]).Distinct().Count());
        Assert.All(rows, r => Assert.Matches("^[A-Z]{2}$", r[4]));
    }

    [Fact]
    public void Names_are_written_in_their_own_script()
    {
        foreach (var row in Rows("StringPlayer"))
        {
            // Columns 1 to 3 and 4 to 6 each hold a name in Korean, English and Japanese, the
            // second group being the short form. The patterns also refuse an empty name.
            Assert.All(new[] { row[1], row[4] }, korean => Assert.Matches("^[가-힣 ]+$", korean));
            Assert.All(new[] { row[2], row[5] }, english => Assert.Matches("^[A-Za-z ]+$", english));
            Assert.All(new[] { row[3], row[6] }, japanese => Assert.Matches(@"^[\u3040-\u30FF\u3400-\u9FFF ]+$", japanese));
            Assert.Matches("^[A-Z]{2,14}$", row[7]);
        }
        Assert.Equal(Rows("StringPlayer").Length, Rows("StringPlayer").Select(r => r[2]).Distinct().Count());
        // Two people of one club can be told apart on a card.
        var shortNames = Rows("StringPlayer").ToDictionary(r => r[0], r => r[5]);
        // Compares the number of people with the number of short names, since one person may have
        // several cards.
        foreach (var club in Rows("Player").GroupBy(r => r[5]))
            Assert.Equal(club.Select(r => r[3]).Distinct().Count(), club.Select(r => shortNames[r[3]]).Distinct().Count());
    }

    /// <summary>
    /// Comparing the numbers with a strict less-than takes each pair once and never sets a player
    /// against himself. Reserves are left out on both sides, and a difference of exactly
    /// leastDifference is enough.
    /// </summary>
    [Fact]
    public void No_two_players_of_a_club_look_alike() =>
        Assert.Empty(
            from one in People.all
            from other in People.Of(one.club)
            where one.role != Role.Reserve && other.role != Role.Reserve && one.number < other.number
            where Likeness.Difference(one.looks, other.looks) < Likeness.leastDifference
            select $"{one.name.full.english} ({one.looks}) and {other.name.full.english} ({other.looks})"
        );
}
