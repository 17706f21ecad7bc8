/*
 * Checks the tables behind the growth, trade and release of players, with a few rows made up for
 * each test. Load takes the rows directly after the table, and the lookups are then compared with
 * sums and bands worked out by hand. Much of the checking is about misses: some return null or 0
 * quietly, others log an error as well. None(errors) stands between the two kinds, so that a quiet
 * miss which begins to log is noticed before TakeErrors clears the list.
 */
namespace Tests.Tables;

public class GrowthTableTests : TableTest
{
    static string Gain(int level, int value, int title = 4) => $"3,{title},{level},{string.Join(',', Enumerable.Repeat(value, 12))},900";

    [Fact]
    public void Enchant_gains_add_up_by_level_for_the_card_s_role()
    {
        // The levels are given out of order, yet level 3 must hold 2 + 4 + 5 = 11. Of the 12 gains
        // the first six count for a pitcher and the last six for a batter. The row with title 5
        // must stay out of the sum.
        Load(EnchantBasicStatTBL.Inst, Gain(3, 5), Gain(0, 0), Gain(1, 2), Gain(2, 4), Gain(0, 0, title: 5));
        var third = EnchantBasicStatTBL.GetData(3, 4, 3)!;
        Assert.Equal([11, 11, 11, 11, 11, 11, 0, 0, 0, 0, 0, 0], third.GetAccrueStats(true));
        Assert.Equal([0, 0, 0, 0, 0, 0, 11, 11, 11, 11, 11, 11], third.GetAccrueStats(false));
        Assert.Equal(2, EnchantBasicStatTBL.GetData(3, 4, 1)!.acc_stats_pitcher[0]);

        Assert.Null(EnchantBasicStatTBL.GetData(-1, 4, 2));
        None(errors);
        Assert.Null(EnchantBasicStatTBL.GetData(3, 4, 4));
        // The 2 counts the pairs of the first two cells, (3, 4) and (3, 5), not the five rows.
        Assert.EndsWith("EnchantBasicStatTBL(2) : EnchantBasicStat(3, 4, 4) is not exists!", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Materials_are_percentages_and_the_first_band_wins()
    {
        // A million in the file is one per cent, so 35500000 reads as 35.5. The 11 probabilities
        // begin at the eighth cell, and the limit of 5 follows them.
        Load(EnchantBasicMaterialTBL.Inst, "3,4,1,0,2,500,3,35500000,0,0,0,0,0,0,0,0,0,100000000,5000000,1");
        var material = EnchantBasicMaterialTBL.GetData(3, 4, 1)!;
        Assert.Equal(35.5, material.probability[0], 9);
        Assert.Equal((100, 5), (material.probability[10], material.addSuccessMax));

        // Both ends of a band belong to it. The bands share 0, where the first one answers with 1;
        // 9 still gets 2, and 10 lies outside and gets 0.
        Load(EnchantAddMaterialTBL.Inst, "3,4,-5,0,1000000", "3,4,0,9,2000000");
        var extra = EnchantAddMaterialTBL.GetData(3, 4)!;
        Assert.Equal([1, 2, 0], new[] { 0, 9, 10 }.Select(extra.GetProbability));

        Load(EnchantRestoreTBL.Inst, "x,1,10", "x,2,20", "x,5,50");
        Assert.Equal((5, 50), (EnchantRestoreTBL.restoreMaxCount, EnchantRestoreTBL.GetNeedCost(5)));
        Assert.Equal(0, EnchantRestoreTBL.GetNeedCost(3));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Potential_steps_add_up_and_grades_gather_by_family()
    {
        // Steps are sorted by the first cell before adding up: 2, then 2 + 4 = 6, then 6 + 5 = 11.
        Load(PotentialStepTBL.Inst, "3,500000,5,30", "1,1000000,2,10", "2,750000,4,20");
        Assert.Equal([2, 6, 11], PotentialStepTBL.all.Select(step => step.accStat));
        Assert.Null(PotentialStepTBL.GetData(1000000));
        None(errors);
        Assert.Null(PotentialStepTBL.GetData(999999));
        Assert.Single(TakeErrors());

        Load(PotentialGradeTBL.Inst, "3,4,1,0,0,a,7", "3,5,1,0,0,a,8", "3,4,2,0,5,b,9");
        Assert.Equal("PotentialGradeTBL(2*4)", PotentialGradeTBL.Inst.ToString());
        var family = PotentialGradeTBL.GetData(3, 4)!;
        // The family takes its cost from its first row, 7, and not from the later 9.
        Assert.Equal((7, 2, PotentialGradeData.Type.B), (family.cost, family.lstGrade.Count, family.lstGrade[1].grade));
    }

    [Fact]
    public void Training_gains_are_found_by_step_and_result()
    {
        // GetStat answers 0 for a missing pair without a log entry, while GetData logs the same
        // miss.
        Load(TrainingStepPerTBL.Inst, "2,3,25,x,x,x,x,x,x,x,x,x,6");
        Assert.Equal((6, 0), (TrainingStepPerTBL.GetStat(2, 3), TrainingStepPerTBL.GetStat(2, 2)));
        None(errors);
        Assert.Null(TrainingStepPerTBL.GetData(2, 2));
        Assert.EndsWith("step(2) Result(2) is not exists!", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Trades_and_releases_answer_by_grade_and_overall()
    {
        // After two cells come five pairs of grade and chance; the three pairs of zeros are not
        // valid and drop out.
        Load(TradeResultPerTBL.Inst, "2,0,3,50,2,50,0,0,0,0,0,0,9");
        Assert.Equal([3, 2], TradeResultPerTBL.GetDataList(2)![0].lstTradeCardProbInfos.Where(p => p.isValid).Select(p => p.cardGrade));

        // The second amount is beyond the range of an int, so it must be kept as a long all the
        // way.
        Load(ManagePlayerReleaseTBL.Inst, "3,4,0,49,100", "3,4,50,100,5000000000");
        Assert.Equal(5000000000, ManagePlayerReleaseTBL.GetDataValue(3, 4, 50));
        Assert.Equal(0, ManagePlayerReleaseTBL.GetDataValue(3, 5, 50));
        None(errors);
        Assert.Equal(0, ManagePlayerReleaseTBL.GetDataValue(3, 4, 101));
        Assert.EndsWith("range(101) does not exist!", Assert.Single(TakeErrors()));

        // An overall of 50 opens the second band, and 101 is above the last one and gives 0.
        Load(ManagePlayerStatColorTBL.Inst, "1,0,49,7", "2,50,100,8");
        Assert.Equal([8, 0], new[] { 50, 101 }.Select(ManagePlayerStatColorTBL.GetColorID));
    }
}
