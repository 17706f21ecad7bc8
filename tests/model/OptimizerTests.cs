/*
 * Checks how the optimizer builds batting orders, benches and pitching staffs. Team writes card
 * rows to the tables and returns cards built from them; a test passes these to BatterOptimize and
 * reads position, slot and card from the list that comes back. In that list the nine starters come
 * first and the bench follows. The staff test does the same for PitcherOptimize with its own rows.
 */
using Lineup;

namespace Tests.Model;

public class OptimizerTests : ModelTest
{
    static PlayerBase[] All(params int[] tids) => [.. tids.Select(tid => new PlayerBase(tid))];

    /// <summary>One batter for each position, 2 to 9, and what the test adds.</summary>
    List<PlayerBase> Team(params CardRow[] more)
    {
        // The default rows use the position as id, so a row passed with an id from 2 to 9 replaces
        // that fielder instead of adding a card.
        CardRow[] rows = [.. Enumerable.Range(2, 8).Select(i => new CardRow(i, (PlayerPosition)i)), .. more];
        // A later row takes the place of an earlier one.
        rows = [.. rows.GroupBy(row => row.tid).Select(same => same.Last())];
        // The rows must be in the tables before All builds cards by id. Grouping keeps first
        // appearances in order, so added cards stay at the end.
        Cards(rows);
        return [.. All([.. rows.Select(row => row.tid)])];
    }

    /// <summary>
    /// Six pitching stats, left at 0, come before the batting ones; the last two are fixed at 60.
    /// </summary>
    static int[] Batter(int contact = 60, int power = 60, int eye = 60, int steal = 60) =>
        [0, 0, 0, 0, 0, 0, contact, power, eye, steal, 60, 60];

    [Fact]
    public void The_order_follows_what_each_place_wants()
    {
        var cards = Team(
            new CardRow(10, PlayerPosition.DH) { stats = Batter(power: 90) },
            new CardRow(9, PlayerPosition.RF) { stats = Batter(contact: 80) },
            new CardRow(2, PlayerPosition.C) { stats = Batter(power: 50, steal: 95) }
        );
        var lineup = OptimizerUtility.BatterOptimize(cards, null, true)!;
        // Slots count from 0, and the list is not in batting order: it starts with the fourth,
        // third, fifth, first and second batter.
        Assert.Equal([3, 2, 4, 0, 1, 5, 6, 7, 8], lineup.Select(card => card.batterIndex));
        // The slugger bats fourth, contact third, speed leads off.
        Assert.Equal([10, 9, 2], new[] { 3, 2, 0 }.Select(slot => lineup.Single(card => card.batterIndex == slot).cardUID));
        Assert.All(lineup, static card => Assert.Equal(card.mainPosition, card.batterPosition));
        // The slots are set on copies; the cards passed in still have none.
        Assert.All(cards, card => Assert.Equal((-1, PlayerPosition.None), (card.batterIndex, card.batterPosition)));
    }

    [Fact]
    public void Each_person_plays_once_and_somebody_fills_every_gap()
    {
        // Two cards of one catcher, and nobody is at home at short. Who is alone at home plays there, however good another may be.
        var cards = Team(
            new CardRow(4, PlayerPosition.SB, 30),
            new CardRow(6, PlayerPosition.DH, 90) { also = [(PlayerPosition.SS, 50)] },
            new CardRow(20, PlayerPosition.C, 80) { person = 2 },
            new CardRow(21, PlayerPosition.LF, 50),
            new CardRow(22, PlayerPosition.RF, 40) { also = [(PlayerPosition.SS, 90), (PlayerPosition.SB, 100)] }
        );
        var lineup = OptimizerUtility.BatterOptimize(cards, null, true)!;
        Assert.Equal(20, lineup.Single(card => card.batterPosition == PlayerPosition.C).cardUID);
        Assert.Equal(4, lineup.Single(card => card.batterPosition == PlayerPosition.SB).cardUID);
        // Only cards 6 and 22 know short. Card 6 gets it with stats of 90 at competence 50, ahead
        // of stats of 40 at competence 90.
        Assert.Equal(6, lineup.Single(card => card.batterPosition == PlayerPosition.SS).cardUID);
        Assert.Equal(21, lineup.Single(card => card.batterPosition == PlayerPosition.DH).cardUID);
        // Eleven cards of ten persons leave one over. On the bench the position is Max and the
        // slots go on from 9.
        var bench = Assert.Single(lineup, card => card.batterPosition == PlayerPosition.Max);
        Assert.Equal((22, 9), (bench.cardUID, bench.batterIndex));

        // Eight batters cannot fill nine slots, and the answer is null, not a partial lineup.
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
            // The better hitter is the catcher, who starts with another card.
            new CardRow(17, PlayerPosition.DH, 59) { person = 2 },
            new CardRow(30, PlayerPosition.SP, 20)
        );
        // The pitcher was added last; he leaves the list of batters because he is passed on his
        // own.
        var pitcher = cards[^1];
        cards.Remove(pitcher);
        var lineup = OptimizerUtility.BatterOptimize(cards, pitcher, false)!;
        var batting = lineup.Single(card => card.cardUID == 30);
        // The pitcher bats under the position DH, as there is no hitter to hold it.
        Assert.Equal((PlayerPosition.DH, true), (batting.batterPosition, batting.batterIndex < 9));
        // Card 10 comes first with 50 although card 15 has 55; the others follow by strength. Six
        // seats leave out card 16 with 5, and card 17 is the person who already catches.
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
        // Stats are 40 plus the id, so a higher id is a better pitcher. Card 9 is the same person
        // as card 5 and beats him, 49 to 45.
        Cards([.. new[] { 1, 2, 3, 4, 5, 10, 11, 12, 13, 14, 15, 20, 21 }.Select(Pitcher), Pitcher(9) with { person = 5 }]);
        var staff = OptimizerUtility.PitcherOptimize([.. All(1, 2, 3, 4, 5, 9, 10, 11, 12, 13, 14, 15, 20, 21)]);
        Assert.Equal([9, 4, 3, 2, 1, 15, 14, 13, 12, 11, 10, 21], staff!.Select(card => card.cardTID));
        // Starters take 0 to 4 by strength and the closer 11. The best reliever gets 10, next to
        // the closer, and the others are spread over 5 to 9 rather than lined up.
        Assert.Equal([0, 1, 2, 3, 4, 10, 6, 8, 5, 9, 7, 11], staff!.Select(card => card.pitcherIndex));
        // Six relievers and a closer are there, but only four starters, so there is no staff at
        // all.
        Assert.Null(OptimizerUtility.PitcherOptimize([.. All(1, 2, 3, 4, 10, 11, 12, 13, 14, 15, 20)]));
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
        // Cards 30 and 31 are one person, and 31 wins with 55 to 50. Three are left for the bench,
        // which is not padded.
        Assert.Equal([31, 32, 33], OptimizerUtility.BatterOptimize(cards, null, true)!.Skip(9).Select(card => card.cardUID));
    }
}
