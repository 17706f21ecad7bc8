/*
 * Checks the rules that decide whether a card can grow, and how pitch speeds and stat gauges are
 * worked out. For the growth tests the constructor writes table rows, and Own builds the cards,
 * loads those tables and returns a card at the wanted enchant level. A test then changes items,
 * points or steps of the shared user and asks the same question again, so its steps build on one
 * another.
 */
using Manage.Card;

namespace Tests.Model;

/// <summary>What marks on cards say, and how stats and pitches are written.</summary>
public sealed class CardRuleTests : ModelTest
{
    static UserInfo user => UserInfo.Inst;

    public CardRuleTests()
    {
        Write("Item", "800,12,13,1,2,8,0,stone,b,8,0,0,0");
        // One row for each enchant level from 0 to 9, asking for five of item 800; there is none
        // for level 10.
        Write(
            "EnchantBasicMaterial",
            [.. Enumerable.Range(0, 10).Select(level => $"1,1,{level},0,3,800,5{string.Concat(Enumerable.Repeat(",0", 13))}")]
        );
    }

    /// <summary>The user's card 1, in need of growth.</summary>
    PlayerBase Own(int enchant)
    {
        Cards(new CardRow(1, PlayerPosition.SS), new CardRow(2, PlayerPosition.SS));
        foreach (ITable table in new ITable[] { ItemTBL.Inst, EnchantBasicMaterialTBL.Inst })
        {
            TableManager.Inst.Register(table);
            table.Initialize(false);
        }
        var card = user.team.players.BuildCard(1, 1)!;
        card.SetEnchant(enchant);
        return card;
    }

    [Fact]
    public void A_card_can_be_enchanted_with_stones_or_with_its_copy()
    {
        var card = Own(4);
        user.team.players.BuildCard(2, 2);
        // Four stones are one short of the five, and card 2 is no copy of card 1.
        user.items.AddItem(800, 4);
        Assert.False(Utility.IsEnchant(card));
        var copy = user.team.players.BuildCard(3, 1)!;
        Assert.True(Utility.IsEnchant(card));
        // Once the copy is enchanted itself, it no longer serves as material.
        copy.SetEnchant(4);
        Assert.False(Utility.IsEnchant(card));
        user.items.AddItem(800, 1);
        Assert.True(Utility.IsEnchant(card));
        card.SetEnchant(10);
        Assert.False(Utility.IsEnchant(card));
    }

    [Fact]
    public void Training_and_potential_take_their_points()
    {
        var card = Own(9);
        card.SetPotentialStatUnit(PlayerStat.B_Power, 3, 1);
        user.SetMoney(MoneyType.Training, 9);
        // These 20 points stay untouched, so it is not their amount that later turns IsPotential
        // true.
        user.SetMoney(MoneyType.Potential, 20);
        Assert.Equal((false, false), (Utility.IsTraining(card), Utility.IsPotential(card)));
        user.SetMoney(MoneyType.Training, 10);
        card.SetEnchant(10);
        Assert.Equal((true, true, false), (Utility.IsTraining(card), Utility.IsPotential(card), Utility.IsCanOpenPotential(card)));
        // Step 3 is the last one opened, so nothing is left to raise.
        card.SetPotentialStatStep(PlayerStat.B_Power, 3);
        Assert.Equal((false, true), (Utility.IsPotential(card), Utility.IsCanOpenPotential(card)));
    }

    /// <summary>
    /// Kilometres lose their fraction, 150.9 to 150, but 150.9 km/h is about 93.8 mph and gives 94.
    /// </summary>
    [Theory]
    [InlineData(Option.Match.Speed.KPH, 150.9f, 1110500, 150)]
    [InlineData(Option.Match.Speed.MPH, 150.9f, 1110501, 94)]
    public void A_speed_is_written_in_the_unit_that_the_user_wants(Option.Match.Speed unit, float km, int text, int value)
    {
        Option.Match.unitSpeed = unit;
        Assert.Equal(Manage.Utility.GetStringFormat(text, value), Manage.Pitch.Utility.GetPitchSpeedString(km));
    }

    [Fact]
    public void Gauges_run_from_the_lowest_stat_to_the_highest()
    {
        Cards(new CardRow(1, PlayerPosition.SS));
        Assert.Equal((1 / 120f, 0.75f), (Manage.Stat.Utility.GetStatRate(-4), Manage.Stat.Utility.GetStatRate(90)));
        // The scale runs from 1 to 120, so its middle is 60.5: (60.5 - 1) / 119 = 0.5. Stats
        // beyond either end count as that end.
        Assert.Equal(
            (100, 150, 200),
            (
                Match.MatchUtility.LerpByStat(100, 200, 0),
                Match.MatchUtility.LerpByStat(100, 200, 60.5f),
                Match.MatchUtility.LerpByStat(100, 200, 130)
            )
        );
    }
}
