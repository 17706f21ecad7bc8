using Lineup;

namespace Tests.Model;

public class OptimizerTests : ModelTest
{
    static PlayerBase[] All(params int[] tids) => [.. tids.Select(tid => new PlayerBase(tid))];

    /// <summary>One batter for each position, 2 to 9, and what the test adds.</summary>
    List<PlayerBase> Team(params CardRow[] more)
    {
        CardRow[] rows = [.. Enumerable.Range(2, 8).Select(i => new CardRow(i, (PlayerPosition)i)), .. more];
        // A later row takes the place of an earlier one.
        rows = [.. rows.GroupBy(row => row.tid).Select(same => same.Last())];
        Cards(rows);
        return [.. All([.. rows.Select(row => row.tid)])];
    }

    static int[] Batter(int contact = 60, int power = 60, int eye = 60, int steal = 60) =>
        [0, 0, 0, 0, 0, 0, contact, power, eye, steal, 60, 60];

    [Fact]
    public void The_order_follows_what_each_place_wants()
    {
        var cards = Team(
            new CardRow(10, PlayerPosition.DH) { stats = Batter(power: 90) },
            new CardRow(9, PlayerPosition.RF) { stats = Batter(contact: 80) },
            new CardRow(2, PlayerPosition.C) { stats = Batter(steal: 95) }
        );
        var lineup = OptimizerUtility.BatterOptimize(cards, null, true)!;
        Assert.Equal([3, 2, 4, 0, 1, 5, 6, 7, 8], lineup.Select(card => card.batterIndex));
        // The slugger bats fourth, contact third, speed leads off; equals stand by their ids.
        Assert.Equal([10, 9, 8, 2, 7, 6, 5, 4, 3], lineup.Select(card => card.cardUID));
        Assert.Equal(
            [PlayerPosition.DH, PlayerPosition.RF, PlayerPosition.CF, PlayerPosition.C],
            lineup.Take(4).Select(card => card.batterPosition)
        );
        Assert.All(cards, card => Assert.Equal((-1, PlayerPosition.None), (card.batterIndex, card.batterPosition)));
    }

    [Fact]
    public void Each_person_plays_once_and_somebody_fills_every_gap()
    {
        // Two cards of one catcher; nobody is at home at short; the second baseman's place is taken when short is filled.
        var cards = Team(
            new CardRow(6, PlayerPosition.DH, 90) { also = [(PlayerPosition.SS, 50)] },
            new CardRow(20, PlayerPosition.C, 80) { person = 2 },
            new CardRow(21, PlayerPosition.LF, 50),
            new CardRow(22, PlayerPosition.RF, 40) { also = [(PlayerPosition.SS, 90)] }
        );
        var lineup = OptimizerUtility.BatterOptimize(cards, null, true)!;
        Assert.Equal(20, lineup.Single(card => card.batterPosition == PlayerPosition.C).cardUID);
        Assert.Equal(6, lineup.Single(card => card.batterPosition == PlayerPosition.SS).cardUID);
        Assert.Equal(21, lineup.Single(card => card.batterPosition == PlayerPosition.DH).cardUID);
        var bench = Assert.Single(lineup, card => card.batterPosition == PlayerPosition.Max);
        Assert.Equal((22, 9), (bench.cardUID, bench.batterIndex));

        Assert.Null(OptimizerUtility.BatterOptimize(Team(), null, true));
    }

    [Fact]
    public void Without_a_designated_hitter_the_pitcher_bats_and_the_hitter_sits_first()
    {
        var cards = Team(
            new CardRow(10, PlayerPosition.DH, 50),
            new CardRow(11, PlayerPosition.LF, 40),
            new CardRow(12, PlayerPosition.LF, 30),
            new CardRow(13, PlayerPosition.LF, 20),
            new CardRow(14, PlayerPosition.LF, 10),
            new CardRow(15, PlayerPosition.LF, 55),
            new CardRow(16, PlayerPosition.LF, 5),
            new CardRow(30, PlayerPosition.SP, 20)
        );
        var pitcher = cards[^1];
        cards.Remove(pitcher);
        var lineup = OptimizerUtility.BatterOptimize(cards, pitcher, false)!;
        Assert.Equal(
            (PlayerPosition.DH, 8),
            lineup.Where(card => card.cardUID == 30).Select(card => (card.batterPosition, card.batterIndex)).Single()
        );
        Assert.Equal([10, 15, 11, 12, 13, 14], lineup.Skip(9).Select(card => card.cardUID));
        Assert.Equal([9, 10, 11, 12, 13, 14], lineup.Skip(9).Select(card => card.batterIndex));
    }

    [Fact]
    public void A_staff_is_complete_or_none()
    {
        CardRow Pitcher(int tid) =>
            new(
                tid,
                tid < 10 ? PlayerPosition.SP
                    : tid < 20 ? PlayerPosition.RP
                    : PlayerPosition.CP,
                40 + tid
            );
        Cards([.. new[] { 1, 2, 3, 4, 5, 10, 11, 12, 13, 14, 15, 20, 21 }.Select(Pitcher), Pitcher(9) with { person = 5 }]);
        var staff = OptimizerUtility.PitcherOptimize([.. All(1, 2, 3, 4, 5, 9, 10, 11, 12, 13, 14, 15, 20, 21)]);
        Assert.Equal([9, 4, 3, 2, 1, 15, 14, 13, 12, 11, 10, 21], staff!.Select(card => card.cardTID));
        Assert.Equal([0, 1, 2, 3, 4, 10, 6, 8, 5, 9, 7, 11], staff!.Select(card => card.pitcherIndex));
        Assert.Null(OptimizerUtility.PitcherOptimize([.. All(1, 2, 3, 4, 10, 11, 12, 13, 14, 15, 20)]));
    }

    [Fact]
    public void Every_card_is_considered_for_every_place_that_it_may_take()
    {
        // The shortstop can also play second, which makes room for a better one; a spare closer is the best in relief.
        var cards = Team(
            new CardRow(6, PlayerPosition.SS, 70) { also = [(PlayerPosition.SB, 100)] },
            new CardRow(20, PlayerPosition.SS, 90),
            new CardRow(21, PlayerPosition.DH, 50)
        );
        var lineup = OptimizerUtility.BatterOptimize(cards, null, true)!;
        Assert.Equal(20, lineup.Single(card => card.batterPosition == PlayerPosition.SS).cardUID);
        Assert.Equal(6, lineup.Single(card => card.batterPosition == PlayerPosition.SB).cardUID);

        Cards([
            .. Enumerable.Range(1, 5).Select(tid => new CardRow(tid, PlayerPosition.SP)),
            .. Enumerable.Range(10, 6).Select(tid => new CardRow(tid, PlayerPosition.RP)),
            new CardRow(20, PlayerPosition.CP, 90),
            new CardRow(21, PlayerPosition.CP, 85) { also = [(PlayerPosition.RP, 100)] },
        ]);
        var staff = OptimizerUtility.PitcherOptimize([.. All(1, 2, 3, 4, 5, 10, 11, 12, 13, 14, 15, 20, 21)])!;
        Assert.Equal((21, 10), staff.Where(card => card.cardTID == 21).Select(card => (card.cardTID, card.pitcherIndex)).Single());
    }

    [Fact]
    public void The_best_starter_pitches_first_and_the_better_relievers_have_the_later_innings()
    {
        PlayerPosition[] places =
        [
            .. Enumerable.Repeat(PlayerPosition.SP, 5),
            .. Enumerable.Repeat(PlayerPosition.RP, 6),
            PlayerPosition.CP,
        ];
        // The ace is fourth, behind equals. The one in slot 7 is outdone by one of the reserve, and a better closer pitches in the middle.
        int[] ratings = [50, 50, 50, 60, 50, 45, 49, 20, 48, 49, 80, 51];
        Cards([
            .. places.Select((place, slot) => new CardRow(slot + 1, place, ratings[slot]) { also = Relieves(slot) }),
            new(20, PlayerPosition.RP, 70),
        ]);
        var team = UserInfo.Inst.team;
        for (int slot = 0; slot < places.Length; slot++)
        {
            team.players.BuildCard(slot + 1, slot + 1);
            team.roster.ApplyLineup(slot, places[slot], team.players.FindCard(slot + 1), true, false);
        }
        team.players.BuildCard(20, 20);
        Assert.Equal(12, team.roster.GetLineupPitchers().Count);
        Assert.Equal(
            [4, 1, 2, 3, 5, 9, 7, 6, 10, 12, 20, 11],
            OptimizerUtility.PitcherOptimize(team.players.GetPitchers())!.OrderBy(card => card.pitcherIndex).Select(card => card.cardUID)
        );

        static (PlayerPosition, int)[] Relieves(int slot) =>
            slot switch
            {
                10 => [(PlayerPosition.CP, 100)],
                // He loses a little in middle relief.
                11 => [(PlayerPosition.RP, 85)],
                _ => [],
            };
    }

    [Fact]
    public void The_bench_has_a_person_once_with_his_better_card()
    {
        var cards = Team(
            new CardRow(10, PlayerPosition.DH, 90),
            new CardRow(30, PlayerPosition.LF, 50),
            new CardRow(31, PlayerPosition.LF, 55) { person = 30 },
            new CardRow(32, PlayerPosition.CF, 40),
            new CardRow(33, PlayerPosition.CF, 30)
        );
        Assert.Equal([31, 32, 33], OptimizerUtility.BatterOptimize(cards, null, true)!.Skip(9).Select(card => card.cardUID));
    }

    [Fact]
    public void A_proposal_keeps_a_deck_that_is_worth_more_than_the_better_cards()
    {
        // Twenty of a team give each of them 4 points a rating. Two newcomers are a little better than two of them.
        Write("TeamDeck", "11,0,0,1,20,icon,4,4,4,4,4,4,4,4,4,4,4,4");
        PlayerPosition[] staff =
        [
            .. Enumerable.Repeat(PlayerPosition.SP, 5),
            .. Enumerable.Repeat(PlayerPosition.RP, 6),
            PlayerPosition.CP,
        ];
        PlayerPosition[] hitters = [.. Enumerable.Range(2, 8).Select(i => (PlayerPosition)i), PlayerPosition.DH];
        CardRow[] rows =
        [
            .. staff.Select((position, i) => new CardRow(i + 1, position) { team = i < 11 ? 1 : 2 }),
            .. hitters.Select((position, i) => new CardRow(i + 21, position) { team = 1 }),
            .. Enumerable.Range(41, 5).Select(tid => new CardRow(tid, PlayerPosition.LF, 20) { team = 2 }),
            new CardRow(51, PlayerPosition.SS, 66) { team = 2 },
            new CardRow(52, PlayerPosition.CF, 66) { team = 2 },
        ];
        Cards(rows);
        var team = UserInfo.Inst.team;
        foreach (var row in rows)
            team.players.BuildCard(row.tid, row.tid);
        foreach (var (i, position) in staff.Index())
            team.roster.ApplyLineup(i, position, team.players.FindCard(i + 1), true, false);
        foreach (var (i, position) in hitters.Index())
            team.roster.ApplyLineup(i, position, team.players.FindCard(i + 21), true, false);
        foreach (int i in Enumerable.Range(0, 5))
            team.roster.ApplyLineup(9 + i, PlayerPosition.Max, team.players.FindCard(41 + i), true, false);
        team.roster.ApplyTeamDecks(11);
        team.roster.RefreshTeamDecks();

        var proposed = Proposals.Batters(team)!;
        Assert.Equal(9, proposed.Count(card => card.teamTID == 1));
        // Both newcomers start, and two of the nine hold the deck from the bench.
        Assert.Equal([51, 52], proposed.Take(9).Where(card => card.teamTID == 2).Select(card => card.cardUID).Order());
        Assert.Equal(64, proposed.First(card => card.teamTID == 1).GetStat(PlayerStat.B_Contact));
    }
}
