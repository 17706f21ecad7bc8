/*
 * Checks how tables are registered and read: which rows outlive a bad line, what ends the reading
 * of a file, and how tables of constants match their enumerations. The tests put files down with
 * Write, read them with Load and then ask the tables through their static members. TakeErrors
 * hands over the logged errors and leaves only newer ones for the next call, so the errors of one
 * step must be taken before the next step is judged.
 */
namespace Tests.Tables;

public class FrameworkTests : TableTest
{
    /// <summary>
    /// Both rows have 13 cells with the key in the first. The shortest bad line below ends after 9,
    /// so its error names column 10.
    /// </summary>
    const string gold = "1,10,11,0,2,100,0,gold_L,gold_S,0,0,0,0";
    const string box = "2,12,13,1,2,2,5,box_L,box_S,2,30001,1,2";

    [Theory]
    [InlineData("2,12,13,1,2,2,5,box_L,box_S", "Item, line 2, column 10: a cell was expected, not the end of the line")]
    [InlineData("2,12,13,1,2,2,5.5,box_L,box_S,2,0,0,0", "Item, line 2, column 7: a whole number was expected, not '5.5'")]
    [InlineData("2,12,1 300,1,2,2,5,box_L,box_S,2,0,0,0", "Item, line 2, column 3: a whole number was expected, not '1 300'")]
    [InlineData(gold, "Item, line 2, column 1: An item with the same key has already been added. Key: 1")]
    public void A_bad_line_keeps_the_rows_above_it_and_the_other_tables(string bad, string message)
    {
        // The good row with key 2 stands behind the bad line and must be missing afterwards, since
        // reading stops there. TeamInfo is not written at all, yet TeamDeck, loaded after it, must
        // still get its row.
        Write("Item", gold, bad, box);
        Write("TeamDeck", "1,5,0,3,5,icon,1,2,3,4,5,6,7,8,9,10,11,12");
        Load(ItemTBL.Inst, TeamInfoTBL.Inst, TeamDeckTBL.Inst);

        Assert.Equal([1], ItemTBL.all.Keys);
        Assert.Single(TeamDeckTBL.all);
        var errors = TakeErrors();
        Assert.Contains("Table read failed!! : ItemTBL(1)\n" + message, errors[0]);
        Assert.EndsWith("Table open falied! >> file : TBL/TeamInfo, True", errors[1]);
        Assert.EndsWith("Table initialize failed! : TeamInfoTBL(0,0)", errors[2]);
        Assert.Equal(3, errors.Length);
    }

    [Fact]
    public void Reading_takes_any_line_end_skips_the_mark_and_stops_at_an_empty_line()
    {
        // The row with key 3 has nothing wrong with it; it is left out only because an empty line
        // comes before it.
        Write("Item", "\uFEFF" + gold + "\r", box + "\r", "", "3" + gold[1..]);
        Load(ItemTBL.Inst);
        Assert.Equal([1, 2], ItemTBL.all.Keys);
        Assert.Equal("box_S", ItemTBL.GetData(2)!.itemIcon_S);
        Assert.Equal(ContentsID._30001_ShopPackage, ItemTBL.GetData(2)!.moveAction.contentsID);
    }

    [Fact]
    public void A_table_is_registered_once()
    {
        Load();
        Assert.False(TableManager.Inst.isValid);
        Assert.True(TableManager.Inst.Register(ItemTBL.Inst));
        Assert.False(TableManager.Inst.Register(ItemTBL.Inst));
        // Null is refused without a log entry, so the single error below belongs to the second
        // registration.
        Assert.False(TableManager.Inst.Register(null));
        Assert.EndsWith("Table is exists! : ItemTBL(0)", Assert.Single(TakeErrors()));
        Assert.Single(TableManager.Inst.tables);
    }

    [Theory]
    [InlineData(12, 12, "check the table! - data(12) != max(13)")]
    [InlineData(13, 13, null)]
    [InlineData(14, 13, "value(13.5) add failed!")]
    public void Constants_are_as_many_as_their_enumeration(int lines, int kept, string? message)
    {
        // Lines are matched to members by position: the second line, 1.5, becomes
        // Stat_Variation_Min. With 14 lines the last, 13.5, has no member left and is refused.
        Write("CorrectionStatValue", [.. Enumerable.Range(0, lines).Select(i => $"{i}.5,a note")]);
        Write("DefaultRunnerConst", [.. Enumerable.Range(0, 31).Select(i => $"name,note,{i}")]);
        // All 128 values stand in the first line, and the 7 in the second neither replaces one nor
        // logs an error.
        Write("AIDefenseConst", string.Join(',', Enumerable.Range(0, 128)), "7");
        Load(CorrectionStatValueTBL.Inst, DefaultRunnerConstTBL.Inst, AIDefenseConstTBL.Inst);

        Assert.Equal($"CorrectionStatValueTBL({kept})", CorrectionStatValueTBL.Inst.ToString());
        Assert.Equal(1.5f, CorrectionStatValueTBL.GetData(CorrectionStatValueData.Stat_Variation_Min));
        Assert.Equal(30, DefaultRunnerConstTBL.GetData(DefaultRunnerConstType.OverLeadHoldOutReturnTime));
        Assert.Equal(127, AIDefenseConstTBL.GetData(AIDefenseConstantsType.INFIELDFLY_CALL_TIME));
        var errors = TakeErrors();
        Assert.Equal(message == null ? 0 : 2, errors.Length);
        if (message != null)
            Assert.Contains(message, errors[0]);

        Assert.Equal(0, CorrectionStatValueTBL.GetData(CorrectionStatValueData.Max));
        Assert.EndsWith("Max value find failed!", Assert.Single(TakeErrors()));
    }
}
