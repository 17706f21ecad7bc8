/*
 * Applies training rows and a potential row to the players of a team with one built card, then
 * reads the card's training steps back to see which rows took effect.
 */
using Net;
using static Net.GProtocol;

namespace Tests.NetLayer;

public class GrowthReaderTests : ModelTest
{
    [Fact]
    public void A_row_with_a_stat_that_does_not_exist_is_skipped_and_the_rest_read()
    {
        Cards(new Driver.CardRow(101, PlayerPosition.SS));
        var players = new UserTeamInfo().team.players;
        var card = players.BuildCard(9, 101)!;
        var state = PlayerBase.Training.State.Good;
        TrainingRow[] trainings =
        [
            new()
            {
                cardUID = 9,
                noStep = 1,
                state = state,
                stats = [(0, 5), (12, 5)],
            },
            new()
            {
                cardUID = 8,
                noStep = 1,
                state = state,
                stats = [(0, 5)],
            },
            new()
            {
                cardUID = 9,
                noStep = 2,
                state = state,
                stats = [(1, 4)],
            },
        ];
        // Stat 12 spoils the first row whole, its sound pair (0, 5) included, and the second names
        // card 8, which was never built. Only step 2 with 4 for stat 1 is left.
        foreach (var row in trainings)
            row.Apply(players);
        // No assertion looks at this row; it must only pass without an exception.
        new PotentialRow
        {
            cardUID = 9,
            type = PlayerStat.Max,
            curStep = 1,
            maxStep = 2,
        }.Apply(players);
        Assert.Equal([(2, 4)], card.training.lstStep.Where(s => s.isValid).Select(s => (s.no, s.GetStat((PlayerStat)1))));
    }
}
