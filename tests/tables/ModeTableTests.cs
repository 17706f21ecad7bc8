/*
 * Checks the club, mission, attendance, schedule, point-range, market and package tables against
 * lines written in the tests. A test either hands lines to Load, which files them under the
 * table's type name without its last three letters, or writes several files first and loads their
 * tables together through the manager. The static getters are then asked for rows. TakeErrors
 * returns what was logged and empties the log, so a count covers what happened since the call
 * before it. Tables are single shared instances, and Load empties one before filling it again.
 */
using Club;

namespace Tests.Tables;

public class ModeTableTests : TableTest
{
    /// <summary>
    /// The numbers count up from the second argument, so by default a cell's value equals its
    /// position: Numbers(15) ends in 14, Numbers(15, 100) in 114.
    /// </summary>
    static string Numbers(int n, int from = 0) => string.Join(',', Enumerable.Range(from, n));

    [Fact]
    public void A_second_line_of_club_constants_is_refused()
    {
        // The second line offers the fifteen constants again and is refused cell by cell, hence
        // fifteen errors. The last constant still reads 14 and not 114. Type 15 lies one past the
        // end and yields 0 with an error.
        Load(ClubDefineTBL.Inst, Numbers(15), Numbers(15, 100));
        Assert.Equal(15, TakeErrors().Length);
        Assert.Equal(14, ClubDefineTBL.GetValue(ClubDefineType.eCD_LIMIT_CLUB_NOTICE_MAX));
        Assert.Equal(0, ClubDefineTBL.GetValue((ClubDefineType)15));
        Assert.EndsWith("ClubDefineTBL - type is Not exists!!!  [type: 15]", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Club_rights_are_those_of_the_first_row_of_a_grade()
    {
        // The second row has 1 in its last ten cells, so the False for Join_Condition below can
        // come from the first row alone.
        Load(ClubAuthorityTBL.Inst, "1,5,icon,1,2,0,0,0,0,0,0,0,1", "1,5,icon,1,1,1,1,1,1,1,1,1,1");
        Assert.EndsWith("ClubAuthorityData - type is Not exists!!!  [level: Master]", Assert.Single(TakeErrors()));
        var master = ClubAuthorityTBL.GetData(MemberGrade.Master)!;
        Assert.True(master.GetAuthority(Authority.Edit_Buff));
        Assert.False(master.GetAuthority(Authority.Join_Condition));
        // The two lookups above must leave the log empty, so that the two errors counted below
        // belong to None and Max.
        None(errors);
        Assert.False(master.GetAuthority(Authority.None));
        Assert.False(master.GetAuthority(Authority.Max));
        Assert.Equal(2, TakeErrors().Length);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(99, 1)]
    [InlineData(100, 2)]
    [InlineData(599, 3)]
    [InlineData(600, 3)]
    public void A_club_level_ends_at_its_experience(int exp, int level)
    {
        // The level is that of the first row whose experience is above exp: 99 is below 100 and
        // gives 1, while 100 is not and gives 2. At 600 no row is left and the last level, 3,
        // stands.
        Load(ClubLevelUpTBL.Inst, "1,100,0", "2,300,0", "3,600,0");
        Assert.Equal(level, ClubLevelUpTBL.GetLevel(exp));
    }

    [Fact]
    public void Missions_have_their_end_marker_and_achievements_five_levels()
    {
        Write("Item", "1,10,11,0,2,100,0,a,b,0,0,0,0");
        // Both rows of group 7 are kept, and the second, with 99 and 0 where the first has 3 and
        // 5, is the one marked as the end. An unknown group gives an empty list, not null.
        Write("MissionDaily", "1,7,0,0,3,5,1,100,icon,10000,0", "2,7,0,0,99,0,1,100,icon,0,0", "3,8,0,0,3,5,1,100,icon,0,0");
        // The first row has 26 cells: an id, three groups, three numbers, five conditions, five
        // pairs of item and count, and four cells for names. The second has 24, with "a" where the
        // fifth count belongs, and is dropped.
        Write("MissionAchievement", "1,10,20,30,5,6,7,1,2,3,4,5,1,10,1,20,1,30,1,40,1,50,large,8,middle,9", Numbers(21) + ",a,1,b");
        Load(ItemTBL.Inst, MissionDailyTBL.Inst, MissionAchievementTBL.Inst);
        Assert.Equal([false, true], MissionDailyTBL.GetDatas(7).Select(row => row.isEnd));
        Assert.Empty(MissionDailyTBL.GetDatas(9));
        var row = Assert.Single(MissionAchievementTBL.GetDatas());
        Assert.Equal((30, 5, 50, 9), (row.groups[2], row.conditions[4], row.rewards[4].itemCount, row.middleName));
        TakeErrors();
    }

    [Fact]
    public void A_bad_special_mission_keeps_what_was_read()
    {
        // The x in column 4 stops the first row there: the cells before it are kept, duration and
        // title stay 0, and the row remains in the table. Reading goes on with the next line, so
        // two rows are found.
        Load(SpecialMissionTBL.Inst, "1,2,3,x,5,6,7,8", "2,2,2,2,2,2,2,2");
        var row = SpecialMissionTBL.GetData(1)!;
        Assert.Equal((1, 3, 0, 0), (row.tID, row.term, row.duration, row.title));
        Assert.Equal(2, SpecialMissionTBL.GetDatas().Count);
        Assert.Contains("line 1, column 4", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Attendance_rewards_are_found_by_event_term_and_day()
    {
        // The three null lookups fail one level deeper each time: unknown event 6, unknown term 3
        // of event 5, unknown day 2 of term 2. The slice below cuts the log's prefix up to " : "
        // before comparing.
        Load(AttendItemTBL.Inst, "5,1,1,0,0,0,0", "5,1,2,0,0,0,0", "5,2,1,0,0,0,0");
        Assert.Equal(2, AttendItemTBL.GetData(5, 1, 2)!.attendDay);
        Assert.Null(AttendItemTBL.GetDatas(6, 1));
        Assert.Null(AttendItemTBL.GetDatas(5, 3));
        Assert.Null(AttendItemTBL.GetData(5, 2, 2));
        Assert.Equal(
            ["attendID(6) Dic does not exist", "attendID(5) term(3) list does not exist", "Term(5) UserType(2) Sequence(2) does not exist"],
            TakeErrors().Select(e => e[(e.IndexOf(" : ") + 3)..])
        );

        // The rows with 1 and 2 in the third cell are listed, the one with 4 is left out.
        Load(AttendActiveTBL.Inst, "1,5,1,0,0", "1,6,4,0,0", "1,7,2,0,0");
        Assert.Equal([5, 7], AttendActiveTBL.GetDatas().Select(row => row.attendID));
        Load(AttendListTBL.Inst, "5,7,0,1,2,first", "5,7,0,1,2,second");
        Assert.Equal("first", AttendListTBL.GetData(5)!.bannerImgName);
    }

    [Fact]
    public void A_schedule_is_read_once_and_a_round_is_as_its_first_line()
    {
        // Loading the table reads no schedule yet; GetData reads the named file when first asked
        // and keeps the result. That is why Year1 can be written after the load, and why emptying
        // it later changes nothing.
        Load(SeasonScheduleTBL.Inst);
        Write("Year1", "1,5,1,2026,4,1,3,4", "2,5,3,2026,4,2,5,6", "3,4,1,2026,4,3,7,8");
        var schedule = SeasonScheduleTBL.GetData("Year1")!;
        Write("Year1");
        Assert.Same(schedule, SeasonScheduleTBL.GetData("Year1"));
        // Round 5 has two lines with different types and dates, and the first decides both. The
        // last round is 4, from the last line, although 5 is the higher number.
        Assert.Equal((SeasonScheduleData.Type.Regular, new DateTime(2026, 4, 1)), (schedule.GetRound(5)!.type, schedule.GetRound(5)!.date));
        Assert.Equal(4, schedule.GetLastRound()!.round);
        Assert.Equal("Year1( R(2) / M(3) )", schedule.ToString());

        // 30 February makes the date's constructor throw. The file is read inside GetData and not
        // under the manager, so the exception reaches the caller, and Year2 is not counted among
        // the schedules.
        Write("Year2", "1,1,1,2026,2,30,3,4");
        Assert.Throws<ArgumentOutOfRangeException>(() => SeasonScheduleTBL.GetData("Year2"));
        Assert.Null(SeasonScheduleTBL.GetData("year1"));
        Assert.Equal("SeasonScheduleTBL(1)", SeasonScheduleTBL.Inst.ToString());
        Assert.Equal(2, TakeErrors().Length);
    }

    [Fact]
    public void Points_of_a_range_include_a_count_s_upper_end_only()
    {
        // Each new(line) takes the next three cells as lower end, upper end and points, so the
        // order of the Add calls matters. 1.5 falls in the second range and 3 in none: the lower
        // end belongs to a range, the upper does not.
        var line = new Cells("0,1.5,10,1.5,3,20");
        var rates = new FloatRecordPointList();
        rates.Add(new(line));
        rates.Add(new(line));
        Assert.Equal([20, 0], new[] { 1.5f, 3 }.Select(rates.GetPoint));

        // For whole numbers the upper end counts too. 10 lies in both ranges and the first one
        // added wins.
        line = new Cells("0,10,1,10,20,2");
        var counts = new Int32RecordPointList();
        counts.Add(new(line));
        counts.Add(new(line));
        Assert.Equal([1, 2, 0], new[] { 10, 20, 21 }.Select(counts.GetPoint));
    }

    [Theory]
    [InlineData("AB", "Abe Dunn", "Bo Cabal", "Carl Stone")]
    [InlineData("e d", "Abe Dunn")]
    [InlineData("b s")]
    public void The_market_finds_full_names_first_then_those_on_the_back(string typed, params string[] found)
    {
        static string Names(int id, string full, string back) => $"{id},{full},{full},{full},x,x,x,{back}";
        // "AB" is inside "Abe" and "Cabal" whatever the case, and inside Carl Stone's back name
        // "TAB S", which therefore comes last. "b s" finds nothing, although that back name holds
        // it in capitals.
        Write("StringPlayer", Names(1, "Carl Stone", "TAB S"), Names(2, "Bo Cabal", "AB"), Names(3, "Abe Dunn", "DUNN"));
        // Two players share name 3, yet Abe Dunn is expected once.
        Write("Player", [.. new[] { 1, 2, 3, 3 }.Select((name, i) => PlayerLine(i + 1, person: name, position: 10, name: name))]);
        Load(StringPlayerTBL.Inst, PlayerTBL.Inst);
        Assert.Equal(found, Market.Utility.SearchNameListByString(typed));
    }

    [Fact]
    public void Market_prices_move_in_steps_and_the_first_of_a_class_holds()
    {
        Load(MarketAtomicPriceTBL.Inst, "1,9999,10", "10000,99999,100");
        Assert.Equal([10, 100, 0], new long[] { 9999, 10000, 0 }.Select(MarketAtomicPriceTBL.GetPriceUnitValue));

        // 258 is 256 + 2, and the second row is refused as having the same key as 1,2,3. The
        // eleven multipliers follow the three key cells, so index 10 is the last cell.
        Load(MarketPriceEnchantPerTBL.Inst, "1,2,3,1,2,3,4,5,6,7,8,9,10,11.5", "1,258,3,0,0,0,0,0,0,0,0,0,0,0");
        Assert.EndsWith("[Error] MarketPriceEnchantPerTBL - key is already exist!!!", Assert.Single(TakeErrors()));
        Assert.Equal(11.5, MarketPriceEnchantPerTBL.GetData(1, 2, 3)!.lstEnchantMultiple[10]);
        Assert.Null(MarketPriceEnchantPerTBL.GetData(1, 2, 4));
        Assert.EndsWith("[Error] MarketPriceEnchantPerTBL - data not exist!!!", Assert.Single(TakeErrors()));

        Load(MarketConfigTBL.Inst, Numbers(11), Numbers(11));
        Assert.Equal(11, TakeErrors().Length);
        Assert.Equal(10, MarketConfigTBL.GetValue(MarketConfigType.MARKET_MAX_WISHPLAYER));
    }

    [Fact]
    public void A_package_holds_the_pairs_that_name_an_item()
    {
        // After the note come ten pairs of item and count. Pairs with item 0 are left out, even
        // the one with count 9, and a count may exceed 32 bits. The short row 8 accounts for the
        // single error.
        Load(RulePackageTBL.Inst, "7,note,1,5000000000,2,2,3,3,0,9,0,0,0,0,0,0,0,0,0,0,0,0", "8,note,1,1");
        Assert.Equal([5000000000, 2, 3], RulePackageTBL.GetData(7)!.lstItem.Select(item => item.packageCount));
        Assert.Single(TakeErrors());
        Load(SpecialPriceShopTBL.Inst, "3,note,resc,11,12");
        Assert.Equal(("resc", 11), (SpecialPriceShopTBL.GetData(3)!.popupResc, SpecialPriceShopTBL.GetData(3)!.titleStringID));
    }
}
