/*
 * Checks how a card turns its table stats into the numbers used in play, and how position,
 * condition, stamina and growth change them. A test usually builds one card with Card, from a row
 * whose stats are 60 unless it says otherwise, so a distance from 60 shows what a step added or
 * took. It then changes the card through its setters and reads it again at once, which makes many
 * tests a chain where later numbers rest on earlier calls. Errors logged on the way are read with
 * TakeErrors.
 */
using static PlayerBase;

namespace Tests.Model;

public class PlayerBaseTests : ModelTest
{
    /// <summary>
    /// Fatigue counts under match but not under usual: the same Control gives 58 with one and 64
    /// with the other.
    /// </summary>
    const StatFlags match = StatFlags.MatchPlayStat,
        usual = StatFlags.OverallStat;

    /// <summary>
    /// Control 68 with a penalty of 10 percent: 6.8 is cut to 6, which leaves 62, condition makes
    /// it 64, and 0.9 of that is 57.6, rounded up to 58. Stamina, contact and defence take no
    /// fatigue; contact and throw take no penalty. The lower limit of 1 comes after the condition,
    /// since 90 less 100 percent plus 5 gives 5 and not 6. Nothing caps 134, and growth read alone
    /// may be 0.
    /// </summary>
    [Theory]
    // The penalty is rounded off first, then the condition counts, then stamina, rounded up.
    [InlineData(PlayerStat.P_Control, 68, 10, 2, 0.9f, match, 58)]
    [InlineData(PlayerStat.P_Control, 68, 10, 2, 0.9f, usual, 64)]
    [InlineData(PlayerStat.P_Stamina, 68, 10, 2, 0.9f, match, 64)]
    [InlineData(PlayerStat.B_Contact, 68, 10, 2, 0.9f, match, 70)]
    [InlineData(PlayerStat.D_Defense, 68, 10, 2, 0.9f, match, 64)]
    [InlineData(PlayerStat.D_Throw, 68, 10, 0, 1f, usual, 68)]
    // In single precision ten percent are a little less than a tenth.
    [InlineData(PlayerStat.P_Control, 70, 10, 0, 1f, usual, 64)]
    [InlineData(PlayerStat.P_Control, 80, 15, 0, 1f, usual, 69)]
    [InlineData(PlayerStat.P_Control, 50, 12, 0, 1f, usual, 44)]
    [InlineData(PlayerStat.P_Control, 75, 4, 0, 1f, usual, 72)]
    [InlineData(PlayerStat.P_Movement, 80, 0, 0, 0.85f, match, 68)]
    [InlineData(PlayerStat.P_Control, 90, 100, 0, 1f, usual, 1)]
    [InlineData(PlayerStat.P_Control, 90, 100, 5, 1f, usual, 5)]
    [InlineData(PlayerStat.B_Power, 130, 0, 4, 1f, usual, 134)]
    [InlineData(PlayerStat.B_Power, 68, 0, 0, 1f, StatFlags.AddGrowthStat, 0)]
    public void A_stat_is_rounded_in_its_order(
        PlayerStat type,
        int sum,
        int penalty,
        int condition,
        float stamina,
        StatFlags flags,
        int expected
    )
    {
        var stats = Card(new(1, PlayerPosition.SP, sum)).playerStats;
        Assert.Equal(expected, stats.GetStat(type, flags, penalty, condition, stamina, false));
        // The last argument must not change the result, so each case is read both ways.
        Assert.Equal(expected, stats.GetStat(type, flags, penalty, condition, stamina, true));
    }

    [Fact]
    public void Overall_and_power_are_those_of_the_role()
    {
        var card = Card(new(1, PlayerPosition.SP) { stats = [60, 61, 62, 63, 64, 65, 20, 20, 20, 20, 20, 21] });
        // Power is the sum of the six stats of the role, 375 here, and overall their average
        // without the fraction: 62.5 gives 62. The batting side gives 121 and 20.
        Assert.Equal((62, 375), (card.overall, card.GetPitcherPower(usual)));
        Assert.Equal((20, 121), (card.GetBatterOverall(usual), card.GetBatterPower(usual)));
        Assert.Equal(70, card.GetRunSpeed());
    }

    [Fact]
    public void Whatever_changes_a_stat_shows_at_the_next_reading()
    {
        var card = Card(new(1, PlayerPosition.SP) { also = [(PlayerPosition.RP, 60)] });
        card.SetPlayMatch(true);
        // The stat and the control of a pitch are read as a pair after each change, since a pitch
        // must not keep an old value.
        int Control() => card.GetStat(PlayerStat.P_Control);
        int Pitch() => card.GetPitch(PitchType.Pitch01)!.control;
        Assert.Equal((60, 60), (Control(), Pitch()));

        card.SetPitcherPosition(PlayerPosition.RP);
        // Relief, where his competence is 60, costs him 5 points.
        Assert.Equal((55, 55), (Control(), Pitch()));
        card.SetCondition(ConditionState.Good);
        Assert.Equal((57, 57), (Control(), Pitch()));
        card.SetStaminaScale(8000);
        // Condition had added 2, and 57 x 0.9 = 51.3 is rounded up to 52.
        Assert.Equal((52, 52), (Control(), Pitch()));
        card.SetTrainingStepValue(1, Training.State.Good, [10]);
        // Training adds its 10 before the penalty: 70 less 6 plus 2 is 66, and 0.9 of that is
        // 59.4, rounded up to 60.
        Assert.Equal((60, 60), (Control(), Pitch()));
        // Outside a match fatigue drops out, which leaves the 66.
        card.SetPlayMatch(false);
        Assert.Equal((66, 66), (Control(), Pitch()));

        // Growth makes no pitch faster, and the table stays as it is.
        Assert.Equal((80, 90), (card.GetPitch(5)!.velocityMin, card.GetPitch(5)!.velocityMax));
        Assert.Equal(60, PlayerBallStatTBL.GetBallStat(1, 5)!.control);
        // An empty pitch slot stays a gap: Pitch02 is null, and Pitch03 keeps its own pitch
        // instead of moving up.
        Assert.Equal((2, 8), (card.pitchInvalidCount, card.GetPitch(PitchType.Pitch03)!.pitchTID));
        Assert.Null(card.GetPitch(PitchType.Pitch02));
    }

    [Fact]
    public void A_card_knows_his_places()
    {
        var card = Card(new(1, PlayerPosition.SS) { also = [(PlayerPosition.SB, 80), (PlayerPosition.LF, 120)] });
        // The penalty is not simply what is missing to 100: competence 80 costs 10 percent. Values
        // above 100 count as 100, an unlisted position has 0 and costs everything, and batting as
        // DH costs nothing.
        Assert.Equal((80, 10), (card.GetCompetence(PlayerPosition.SB), card.competence.GetPenalty(PlayerPosition.SB)));
        Assert.Equal((100, 0), (card.GetCompetence(PlayerPosition.LF), card.competence.GetPenalty(PlayerPosition.LF)));
        Assert.Equal((0, 100), (card.GetCompetence(PlayerPosition.C), card.competence.GetPenalty(PlayerPosition.C)));
        Assert.Equal((100, 0), (card.GetCompetence(PlayerPosition.DH), card.competence.GetPenalty(PlayerPosition.DH)));

        // 80 plus 30 is held at 100, while the added value itself is still reported as 30.
        card.competence.SetAddValue(PlayerPosition.SB, 30);
        Assert.Equal(
            (30, 100, 0),
            (
                card.competence.GetAddValue(PlayerPosition.SB),
                card.GetCompetence(PlayerPosition.SB),
                card.competence.GetPenalty(PlayerPosition.SB)
            )
        );
        card.SetBatterPosition(PlayerPosition.C);
        // With a penalty of 100 percent defence drops to its minimum of 1, but the throw stays at
        // 60. Overall follows: five stats of 60 and a 1 make 301, and a sixth of that is 50.
        Assert.Equal((1, 60, 50), (card.GetStat(PlayerStat.D_Defense), card.GetStat(PlayerStat.D_Throw), card.overall));
    }

    /// <summary>
    /// The scale counts in ten-thousandths. A limit belongs to the lower band: 8100 still gives the
    /// full rate, 8000 already 0.9.
    /// </summary>
    [Theory]
    [InlineData(10000, 1f)]
    [InlineData(8100, 1f)]
    [InlineData(8000, 0.9f)]
    [InlineData(6000, 0.85f)]
    [InlineData(4000, 0.8f)]
    [InlineData(2000, 0.75f)]
    public void Stamina_falls_in_bands(int scale, float rate)
    {
        var card = Card(new(1, PlayerPosition.SP));
        card.SetStaminaScale(scale);
        Assert.Equal(rate, card.stamina.GetStaminaDecRate());
        Assert.Equal(scale, card.stamina.scale);
    }

    [Fact]
    public void Stamina_counts_in_points_of_the_stat()
    {
        var card = Card(new(1, PlayerPosition.SP, 50));
        card.AddStaminaValue(-10);
        // The stamina stat is the full measure: 50 less 10 leaves 40, a rate of 0.8.
        Assert.Equal((40, 0.8f), (card.stamina.value, card.stamina.rate));
        card.AddStaminaValue(-100);
        // Taking more than is left stops at 0.
        Assert.Equal((0, 0), (card.stamina.value, card.stamina.rate));
        card.SetCondition(ConditionState.Bad);
        Assert.Equal(-2, card.conditionStat);
        card.SetStaminaFull();
        // Full means the stat with the condition counted in, so 50 - 2 = 48.
        Assert.Equal(48, card.stamina.value);
    }

    [Fact]
    public void Enchanting_adds_up_and_opens_training()
    {
        var card = Card(new(1, PlayerPosition.SP));
        card.SetEnchant(3);
        // Three enchant levels add 3 to a pitcher's pitching stat and nothing to his batting.
        Assert.Equal((63, 60), (card.GetStat(PlayerStat.P_Control), card.GetStat(PlayerStat.B_Contact)));
        Assert.Equal([1, 2], card.training.lstStep.Select(step => step.no));
        Assert.Equal((false, 1), (card.training.isComplete, card.training.minStepNo));

        // The values go by stat order: the first is for Control, the second for P_BallPower. With
        // step 1 done, step 2 is the lowest one open.
        card.SetTrainingStepValue(1, Training.State.Perfect, [0, 3]);
        Assert.Equal(2, card.training.minStepNo);
        card.SetEnchant(0);
        // Back at enchant 0 the untrained step 2 is gone, but the trained step 1 stays and keeps
        // its 3 points. As no step is open, minStepNo is -1.
        Assert.Equal(1, Assert.Single(card.training.lstStep).no);
        Assert.Equal((60, 63), (card.GetStat(PlayerStat.P_Control), card.GetStat(PlayerStat.P_BallPower)));
        Assert.Equal((true, -1), (card.training.isComplete, card.training.minStepNo));

        card.SetTrainingStepValue(1, Training.State.Good, [2, 0]);
        // Setting a trained step again logs an error but still takes effect: the new values
        // replace the old ones and are not added to them.
        Assert.EndsWith("[TRAINING] It can be set after reset.", Assert.Single(TakeErrors()));
        Assert.Equal((62, 60), (card.GetStat(PlayerStat.P_Control), card.GetStat(PlayerStat.P_BallPower)));
        card.SetTrainingStepClear(1);
        Assert.Equal((60, Training.State.None), (card.GetStat(PlayerStat.P_Control), card.training.GetStep(1, false)!.state));
    }

    [Fact]
    public void Potential_adds_the_steps_up_to_its_own()
    {
        var card = Card(new(1, PlayerPosition.SS));
        card.SetPotentialGrade(2);
        // Three steps are opened for power and two of them reached; steal has one opened and none
        // reached.
        card.SetPotentialStatUnit(PlayerStat.B_Power, 3, 2);
        card.SetPotentialStatUnit(PlayerStat.R_Steal, 1, 0);
        Assert.Equal((65, 60), (card.GetStat(PlayerStat.B_Power), card.GetStat(PlayerStat.R_Steal)));
        // stepCount adds up the opened steps, 3 + 1, and minStepNo is the lowest step reached,
        // here that of steal.
        Assert.Equal((4, 0, false), (card.potential.stepCount, card.potential.minStepNo, card.potential.isComplete));
        card.SetPotentialStatStep(PlayerStat.B_Power, 3);
        card.SetPotentialStatStep(PlayerStat.R_Steal, 1);
        Assert.Equal((70, 62), (card.GetStat(PlayerStat.B_Power), card.GetStat(PlayerStat.R_Steal)));
        // When every opened step is reached, minStepNo is 1000000, so callers must not take it for
        // a real step.
        Assert.Equal((1000000, true), (card.potential.minStepNo, card.potential.isComplete));
        card.SetPotentialGrade(3);
        // A new grade takes the points of the earlier steps away, and the potential is no longer
        // valid.
        Assert.Equal((60, false), (card.GetStat(PlayerStat.B_Power), card.potential.isValid));
    }

    [Fact]
    public void Only_decks_whose_condition_the_card_meets_count()
    {
        var card = Card(new(1, PlayerPosition.SS));
        card.SetTeamDecks([11, 12]);
        Assert.Equal((64, 60), (card.GetStat(PlayerStat.B_Contact), card.GetStat(PlayerStat.B_Power)));
        // The decks are judged again without another SetTeamDecks: at enchant 5 their share of
        // contact grows from 4 to 6, and power gets 1.
        card.SetEnchant(5);
        Assert.Equal(
            (6, 1),
            (
                card.playerStats.Get(StatCategory.TeamDeck)!.Get(PlayerStat.B_Contact),
                card.playerStats.Get(StatCategory.TeamDeck)!.Get(PlayerStat.B_Power)
            )
        );
        card.OnRemoveRoster();
        // Leaving the roster removes the deck share; 60 plus 5 from enchanting remains.
        Assert.Equal(65, card.GetStat(PlayerStat.B_Contact));
    }

    [Fact]
    public void A_copy_keeps_all_but_the_trade_state_and_goes_its_own_way()
    {
        var card = Card(new(1, PlayerPosition.SP));
        card.SetEnchant(5);
        card.SetTrainingStepValue(1, Training.State.Good, [4]);
        card.SetPotentialGrade(1);
        card.SetPotentialStatUnit(PlayerStat.P_Mental, 2, 1);
        card.SetTradeType(TradeType.Lock);
        card.SetPitcherIndex(2);
        card.SetPitcherPosition(PlayerPosition.SP);
        card.AddStaminaValue(-30);

        var copy = card.Clone();
        Assert.Equal(TradeType.None, copy.tradeType);
        Assert.Equal(
            (card.ToString(), 2, PlayerPosition.SP, card.stamina.value),
            (copy.ToString(), copy.slotIndex, copy.position, copy.stamina.value)
        );
        // Both must agree on every stat before either is changed, or the differences below would
        // prove nothing.
        for (var type = PlayerStat.P_Control; type < PlayerStat.Max; type++)
            Assert.Equal(card.GetStat(type), copy.GetStat(type));

        copy.SetTrainingStepClear(1);
        copy.SetPotentialStatStep(PlayerStat.P_Mental, 2);
        // Control was 60 + 5 + 4; clearing the copy's training takes off only its own 4. Likewise
        // the higher potential step lifts the copy alone, so neither training nor potential may be
        // shared between them.
        Assert.Equal((69, 65), (card.GetStat(PlayerStat.P_Control), copy.GetStat(PlayerStat.P_Control)));
        Assert.Equal((67, 70), (card.GetStat(PlayerStat.P_Mental), copy.GetStat(PlayerStat.P_Mental)));
    }

    [Fact]
    public void A_card_that_no_table_knows_is_still_a_card()
    {
        Cards(new CardRow(1, PlayerPosition.SS));
        var card = new PlayerBase(7, 99);
        // The missing row is logged, not thrown, and the constructor still yields a usable card.
        Assert.Contains(TakeErrors(), error => error.EndsWith("[PLAYER]</color> player table not found!!! : 7, 99"));
        // The fallbacks that callers get: position Max, not a pitcher, an empty name and the
        // lowest overall, 1.
        Assert.Equal(
            (PlayerPosition.Max, false, PlayerHand.TOTAL, "", 1),
            (card.mainPosition, card.isPitcher, card.playerHand, card.name, card.overall)
        );

        // Max is the end mark and no stat, so reading it logs an error and gives 0, below the
        // usual minimum of 1.
        Assert.Equal(0, card.GetStat(PlayerStat.Max));
        Assert.Contains("range error", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Cards_of_the_season_are_as_strong_as_its_difficulty()
    {
        Cards(new CardRow(1, PlayerPosition.SS), new CardRow(2, PlayerPosition.C));
        var shortstop = Factory.Player.BuildSeasonPlayer(1, 1);
        Assert.Equal((4, 2), (shortstop.enchant, shortstop.potential.grade));
        // The throw shows the enchant alone, 60 + 4; contact has 7 points more from other growth.
        Assert.Equal((71, 64), (shortstop.GetStat(PlayerStat.B_Contact), shortstop.GetStat(PlayerStat.D_Throw)));

        // At the same difficulty the catcher has no training share at all.
        Assert.False(Factory.Player.BuildSeasonPlayer(2, 1).playerStats.Exits(StatCategory.Training));
        // Difficulty 9 yields a card without enchant instead of failing.
        Assert.Equal(0, Factory.Player.BuildSeasonPlayer(2, 9).enchant);
        Assert.Equal(2, TakeErrors().Length);
    }
}
