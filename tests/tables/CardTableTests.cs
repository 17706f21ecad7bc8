/*
 * Checks the card tables on a few hand-written rows, so that each expected number can be worked
 * out from the lines above it. The constructor writes and loads two cards of the same person: 1001
 * has stats, pitches and a record, 1002 has none and shows what happens without them. Tests of
 * other tables load their own rows first, which replace what that table held. Expected errors are
 * fetched with TakeErrors, whose count is part of the check.
 */
namespace Tests.Tables;

public class CardTableTests : TableTest
{
    public CardTableTests()
    {
        // The lowest stat is 20 and the other defaults are 100, so a value taken from the wrong
        // default is noticed.
        Write("DefaultCommon", [.. Enumerable.Range(0, 38).Select(i => i == (int)DefaultCommonData.Stat_Min ? "20" : "100")]);
        Write(
            "Player",
            PlayerLine(1001, person: 7, position: 10, isExcluded: 2, isTwoway: 1),
            PlayerLine(1002, person: 7, position: 6, title: 2, year: 2024, month: "May", isExcluded: 1)
        );
        // The six values from 50 to 55 are for pitching, the six from 60 to 65 for batting, and 70
        // is the speed.
        Write("PlayerStat", "1001,x,50,51,52,53,54,55,60,61,62,63,64,65,70");
        // Five places of seven values each, beginning with the kind of pitch. The second has kind
        // 0 but nines behind it, to show that an empty place is not counted. The fourth repeats
        // kind 5 with ones, so a search that did not stop at the first place would find the wrong
        // pitch.
        Write("PlayerBallStat", "1001,5,60,70,50,140,145,150,0,9,9,9,9,9,9,0,0,0,0,0,0,0,5,1,1,1,1,1,1,0,0,0,0,0,0,0");
        Write("PlayerBaseRecord", "1001,-1,0.25," + string.Join(',', Enumerable.Range(0, 18)));
        // Grade 3 goes from 40 to 49 and grade 4 from 50 to 59; nothing covers lower or higher
        // values.
        Write("PlayerDefineCardGrade", "3,40,49,1,1,1,1", "4,50,59,1,1,1,1");
        Load(
            DefaultCommonTBL.Inst,
            PlayerTBL.Inst,
            PlayerStatTBL.Inst,
            PlayerBallStatTBL.Inst,
            PlayerBaseRecordTBL.Inst,
            PlayerDefineCardGradeTBL.Inst
        );
    }

    [Fact]
    public void A_card_reads_its_columns_and_shares_its_person()
    {
        var card = PlayerTBL.GetData(1001)!;
        Assert.Equal("", card.monthly);
        Assert.False(card.isExcluded);
        Assert.True(card.isTwoway);
        Assert.Equal("May", PlayerTBL.GetData(1002)!.monthly);
        Assert.Equal([1001, 1002], PlayerTBL.GetDatasFromUniquePlayerID(7)!.Select(row => row.cardTID));
        Assert.Equal(7, PlayerTBL.GetUniquePlayerID(1002));
        Assert.False(PlayerTBL.IsHasUniqueID(8));
    }

    [Fact]
    public void Averages_give_the_grade_and_a_card_without_stats_has_the_lowest()
    {
        var stats = PlayerStatTBL.GetData(1001)!;
        // The sums are 315 and 375; divided by 6 they give 52.5 and 62.5, and the fraction is
        // dropped. The speed is not part of the batting average, which would otherwise be 63.
        Assert.Equal((52, 62, 70), (stats.avgPitcherStat, stats.avgBatterStat, stats.runSpeed));
        // The pitching average of 52 lies in grade 4, while the batting average of 62 would lie in
        // none.
        Assert.Equal(4, PlayerTBL.GetData(1001)!.cardGradeTID);

        // Without a row in PlayerStat, all twelve stats are the lowest one, and the lack is
        // logged.
        Assert.Equal(Enumerable.Repeat(20, 12), PlayerStatTBL.GetPlayerStats(1002));
        Assert.Single(TakeErrors());
        // No grade begins at 20: the card is of the first, and is not asked again.
        Assert.Equal(1, PlayerTBL.GetData(1002)!.cardGradeTID);
        Assert.Equal(2, TakeErrors().Length);
        Assert.Equal(1, PlayerTBL.GetData(1002)!.cardGradeTID);
    }

    [Fact]
    public void Pitches_are_found_by_kind_and_never_in_an_empty_place()
    {
        var pitch = PlayerBallStatTBL.GetBallStat(1001, 5)!;
        // This fits the values 60, 70, 50 and 145: 325 / 4 is 81.25, and the fraction is dropped.
        Assert.Equal(81, pitch.average);
        Assert.Null(PlayerBallStatTBL.GetBallStat(1001, 0));
        Assert.Equal(0, PlayerBallStatTBL.GetData(1001)!.ballStat[1].average);

        var copy = pitch.Clone();
        Assert.False(copy.CopyBy(null));
        // Copying from null reports false and clears the kind of pitch, but leaves the other
        // values as they were.
        Assert.Equal((0, 60), (copy.pitchTID, copy.control));
        Assert.Equal(5, pitch.pitchTID);
    }

    [Fact]
    public void The_real_record_is_made_once()
    {
        var record = PlayerBaseRecordTBL.GetRealRecord(1001)!;
        Assert.Same(record, PlayerBaseRecordTBL.GetRealRecord(1001));
        // These come from the card's row in Player, not from the record's own line.
        Assert.Equal((3, 10, 2025), (record.teamTID, record.position, record.year));
        // AVG has a column of its own before the run from 0 to 17, of which AB is the first and
        // WHIP the last.
        Assert.Equal(
            (0, 0.25f, 17),
            (record.GetRecord(PlayerBaseRecord.AB), record.GetRecord(PlayerBaseRecord.AVG), record.GetRecord(PlayerBaseRecord.WHIP))
        );
    }

    static readonly string[] places = ["P", "C", "1B", "2B", "3B", "SS", "LF", "CF", "RF", "DH", "SP", "RP", "CP", "H"];

    [Fact]
    public void Positions_are_named_by_their_own_texts()
    {
        // The first row is written out, so i starts again at 0 for C: the rows are "C,1,101",
        // "1B,2,102" and so on to "H,13,113".
        Load(PlayerDefinePositionIdTBL.Inst, "P,0,100", [.. places.Skip(1).Select((p, i) => $"{p},{i + 1},{101 + i}")]);
        // The texts differ from the names in the code: FB is written 1B, and Max is written H.
        Assert.Equal(2, PlayerDefinePositionIdTBL.GetData(PlayerPosition.FB)!.stringTID);
        Assert.Equal(13, PlayerDefinePositionIdTBL.GetData(PlayerPosition.Max)!.stringTID);
        Assert.Null(PlayerDefinePositionIdTBL.GetData(PlayerPosition.None));
        Assert.EndsWith("pos(-1, None) is not exists!", Assert.Single(TakeErrors()));

        // The small b is meant: names are matched by case, so this row gets no position.
        Load(PlayerDefinePositionIdTBL.Inst, "C,1,1", "1b,1,1", "SS,1,1");
        var errors = TakeErrors();
        Assert.EndsWith("PlayerPosition is parsing failed! : 1b, PlayerDefinePositionIdTBL(1)", errors[0]);
        Assert.EndsWith("PlayerDefinePositionIdTBL(1) : data(-1, None) add failed!", errors[1]);
        Assert.Equal(3, errors.Length);
        // Of three rows only one is left, so a bad row costs more than itself.
        Assert.Single(PlayerDefinePositionIdTBL.all);
    }

    /// <summary>
    /// The order matters, as slots count along it: pitcher slot 11 is CP. The bench begins at slot
    /// 9, so 9 is SUB1 and 14 is SUB6.
    /// </summary>
    static readonly string[] roster =
    [
        "SP1",
        "SP2",
        "SP3",
        "SP4",
        "SP5",
        "MR1",
        "MR2",
        "MR3",
        "MR4",
        "LR",
        "SR",
        "CP",
        "DH",
        "C",
        "1B",
        "2B",
        "3B",
        "SS",
        "LF",
        "CF",
        "RF",
        "SUB1",
        "SUB2",
        "SUB3",
        "SUB4",
        "SUB5",
        "SUB6",
    ];

    [Theory]
    [InlineData(PlayerPosition.None, 11, true, PlayerRosterPosition.CP)]
    [InlineData(PlayerPosition.None, 12, true, null)]
    [InlineData(PlayerPosition.SB, 3, false, PlayerRosterPosition.SB)]
    [InlineData(PlayerPosition.Max, 8, false, null)]
    [InlineData(PlayerPosition.Max, 9, false, PlayerRosterPosition.SUB1)]
    [InlineData(PlayerPosition.Max, 14, false, PlayerRosterPosition.SUB6)]
    [InlineData(PlayerPosition.SP, 3, false, null)]
    public void A_place_in_a_line_up_is_a_place_of_the_roster(
        PlayerPosition position,
        int slot,
        bool isPitcher,
        PlayerRosterPosition? place
    )
    {
        Load(PlayerDefineRosterPositionIdTBL.Inst, "SP1,0,100", [.. roster.Skip(1).Select((p, i) => $"{p},{i + 1},{101 + i}")]);
        var row = PlayerDefineRosterPositionIdTBL.GetData(position, slot, isPitcher);
        Assert.Equal(place, row?.position);
        // A place that is not found gives null and exactly one error; one that is found logs
        // nothing.
        Assert.Equal(place == null ? 1 : 0, TakeErrors().Length);
    }

    [Fact]
    public void A_grade_is_the_first_range_that_holds_the_value()
    {
        Load(PlayerDefinePositionGradeTBL.Inst, "0,0,49,1,1,bg,-1", "0,50,100,2,1,bg,12");
        // The upper end belongs to the range, so 100 still has a grade and 101 has none.
        Assert.Equal(2, PlayerDefinePositionGradeTBL.GetDataByRateValue(100)!.gradeStringID);
        // The row with a penalty of -1 is left out of this list, though a search by value still
        // covers it.
        Assert.Equal(12, Assert.Single(PlayerDefinePositionGradeTBL.GetData()).gradePenalty);
        Assert.Null(PlayerDefinePositionGradeTBL.GetDataByRateValue(101));
        Assert.EndsWith("grade(101) find failed!", Assert.Single(TakeErrors()));
        // 258 is 256 + 2, and both give the same key: the second part must fit in a byte to be
        // told apart.
        Assert.Equal(PlayerDefineKindData.MakeKey(3, 2, 5), PlayerDefineKindData.MakeKey(3, 258, 5));
    }

    [Fact]
    public void Unread_first_columns_do_not_shift_a_card_position()
    {
        Load(PlayerPositionTBL.Inst, "7,90,80,0,0,0,0,0,0,0,0,30");
        var places = PlayerPositionTBL.GetData(7)!.position;
        // Eleven values follow the card number. The first belongs to C, the last to CP, and places
        // 0 and 1 have no column and stay 0.
        Assert.Equal(
            (0, 0, 90, 80, 30),
            (places[0], places[1], places[(int)PlayerPosition.C], places[(int)PlayerPosition.FB], places[(int)PlayerPosition.CP])
        );
    }
}
