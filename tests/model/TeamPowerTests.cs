/*
 * Checks that the power grade tables reach as high as the strongest team the real card tables
 * allow. Every card that is not excluded is grown to its limit by Grow, then Best adds up the
 * strongest batters and pitchers. Both sums and their total must each find a grade, so new cards
 * or higher growth limits can make this fail until the grades cover them.
 */
using Engine;
using Manage.Power;
using State = PlayerBase.Training.State;

namespace Tests.Model;

/// <summary>The game's own cards and tables.</summary>
public sealed class TeamPowerTests : EngineTest
{
    const int topLevel = 10;

    [Fact]
    public void The_strongest_team_that_can_be_has_a_grade()
    {
        Host.platform = new HeadlessPlatform();
        AppMaster.Checking();
        var cards = PlayerTBL.all.Values.Where(static row => !row.isExcluded).Select(static row => Grow(row.cardTID)).ToList();
        int batting = Best(isPitcher: false, LineupCountDefine.TotalBatterCount),
            pitching = Best(isPitcher: true, LineupCountDefine.TotalPitcherCount);
        Assert.True(Utility.GetGradeStringID(PowerGradeType.Batter, batting) > 0);
        Assert.True(Utility.GetGradeStringID(PowerGradeType.Pitcher, pitching) > 0);
        Assert.True(Utility.GetGradeStringID(PowerGradeType.All, batting + pitching) > 0);

        // Sorting has to come before DistinctBy, which keeps the first card it meets for a person
        // and so his strongest. Taking the count earlier could leave one person in several places.
        int Best(bool isPitcher, int count) =>
            cards
                .FindAll(card => card.isPitcher == isPitcher)
                .OrderByDescending(static card => Utility.GetTeamPower([card]))
                .DistinctBy(static card => card.uPlayerID)
                .Take(count)
                .Sum(static card => Utility.GetTeamPower([card]));
    }

    /// <summary>A card with all that growth and decks can give it.</summary>
    static PlayerBase Grow(int cardTID)
    {
        var card = Factory.Player.BuildNewCard(cardTID);
        card.SetEnchant(topLevel);
        var first = card.isPitcher ? PlayerStat.P_Control : PlayerStat.B_Contact;
        foreach (var row in TrainingStepTBL.GetDatas())
        {
            int[] gains = new int[(int)PlayerStat.Max];
            // The whole gain of a step goes on one stat, since power adds up the stats of the
            // card's role.
            gains[(int)first] = TrainingStepPerTBL.GetStat(row.step, (int)State.Perfect);
            card.SetTrainingStepValue(row.step, State.Perfect, gains);
        }
        // The highest openStep of all grades serves as both current and maximum step, on each of
        // the six stats that start at first.
        int steps = PotentialGradeTBL.GetData(card.cardKindTID, card.cardTitleTID)!.lstGrade.Max(static grade => grade.openStep);
        for (int i = 0; i < 6; i++)
            card.SetPotentialStatUnit(first + i, steps, steps);
        // Only decks this card satisfies are considered, and of each deck type the one with the
        // largest sum of added stats is kept.
        var decks = TeamDeckTBL.all.Where(card.IsSatisfyTeamDeck).GroupBy(static deck => deck.teamDeckType);
        card.SetTeamDecks([.. decks.Select(static kind => kind.MaxBy(static deck => deck.addStat.Sum())!.tID)]);
        return card;
    }
}
