/*
 * Checks the tables of season play, awards, the derby, versus grades and passes, and user
 * settings. Rewards refer to items, so tests that look at them write an item file and load ItemTBL
 * along with the reward table. Schedules are read when a round's date is first asked for and are
 * not registered with the manager here, which leaves that test to empty them itself. Many lookups
 * have a fallback, such as the last round or the current time, and the tests check both the value
 * and the error logged.
 */
using Season;
using Versus;

namespace Tests.Tables;

/// <summary>Tables of the season and of versus play.</summary>
public class SeasonVersusTableTests : TableTest
{
    /// <summary>
    /// An item row with id 9. Rewards that grant gold are expected to come out as this item.
    /// </summary>
    const string gold = "9,10,11,0,2,100,0,a,b,0,0,0,0";

    /// <summary>
    /// The error depends on the side of the miss: 26 cells are counted at the end and found short,
    /// while with 28 the cell at index 27, one past the last constant, already fails. Zero cells
    /// give an empty file, which counts as no data.
    /// </summary>
    [Theory]
    [InlineData(26, "data(26) != max(27)")]
    [InlineData(28, "value(27) add failed!")]
    [InlineData(0, "data(0) != max(27)")]
    public void Season_constants_of_another_number_are_refused(int cells, string error)
    {
        Write("SeasonModeDefine", string.Join(',', Enumerable.Range(0, cells)));
        Assert.False(SeasonModeDefineTBL.Inst.Initialize(false));
        Assert.EndsWith(error, Assert.Single(TakeErrors()));
        // This table was initialized directly and not through Load, so the manager does not hold
        // it and it has to be emptied here.
        SeasonModeDefineTBL.Inst.Destroy();
    }

    [Fact]
    public void Rewards_begin_with_gold_and_leave_out_what_is_empty()
    {
        // Item 5 differs from gold in its id and in the sixth cell, 0 in place of 100, which keeps
        // it from being taken for gold.
        Write("Item", gold, "5,10,11,0,2,0,0,a,b,0,0,0,0");
        // The third cell is an amount of gold, followed by pairs of item and count. 500 becomes
        // the first entry, item 9, though the row never names it. The pair 0,3 names no item and
        // is left out, so 5,2 comes second.
        Write("SeasonPostSeasonReward", "1,5,500,0,3,5,2", "1,4,0,5,1,0,0");
        Write("SeasonAwardReward", "1,13,0,5,7", "1,0,0,5,1");
        Load(ItemTBL.Inst, SeasonPostSeasonRewardTBL.Inst, SeasonAwardRewardTBL.Inst);
        Assert.Equal(
            [(9, 500L), (5, 2L)],
            SeasonPostSeasonRewardTBL.GetWorldChampionReward(1)!.items.Select(item => (item.itemTID, item.itemCount))
        );
        // The gold of this row is 0, so no gold entry is made and item 5 moves up to index 0.
        Assert.Equal(
            (5, 7L),
            (
                SeasonAwardRewardTBL.GetRewardData(1, PlayerAwardType.Golden_P)!.items[0].itemTID,
                SeasonAwardRewardTBL.GetRewardData(1, PlayerAwardType.Golden_P)!.items[0].itemCount
            )
        );
        // What has no reward of its own is looked up as none.
        Assert.Equal(SeasonAwardRewardData.Type.None, SeasonAwardRewardTBL.GetRewardData(1, PlayerAwardType.Golden_DH)!.type);
        // The way back from None gives MaxType and not Golden_DH, so converting there and back
        // does not return the award one started from.
        Assert.Equal(PlayerAwardType.MaxType, Season.Utility.ConvertAwardType(SeasonAwardRewardData.Type.None));
        None(errors);
        Assert.Null(SeasonPostSeasonRewardTBL.GetWorldChampionReward(2));
        Assert.EndsWith("(2) reward(WorldChampion) is not exists!", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void The_bracket_knows_its_seeds_and_sides()
    {
        // The two seed rows fill the two sides of match 1: the first ends in 4, the second in 0.
        // The rule's last cell, 2, comes back as -2.
        Write("SeasonPostSeasonSeed", "3,1,2,1,4,0,4", "3,1,2,2,5,0,0");
        Write("SeasonPostSeasonRule", "3,1,2,3,2,0,0,1,2");
        Load([SeasonPostSeasonTBL.Inst]);
        var match = Assert.Single(SeasonPostSeasonTBL.GetMatchDataList());
        Assert.Equal(
            (2, 1, -2, 4, 0),
            (match.victoryPoint, match.nextSeriesMatchNo, match.nextSeriesSeedNo, match.firstSeedNo, match.secondSeedNo)
        );
        Assert.Equal(2, TakeErrors().Length);
        // No schedule has been written yet, so series 4 gives an empty list and an error. The last
        // number in the message is still 0.
        Assert.Empty(SeasonPostSeasonTBL.GetScheduleDataList(4));
        Assert.EndsWith("SeasonPostSeasonTBL(1,1,0) : series.type(4) is not exists!", Assert.Single(TakeErrors()));

        // Here too the numbers come back negative: away 1 as -1, home 2 as -2. The seed and rule
        // files written above are still there for this second load.
        Write("SeasonPostSeasonSchedule", "4,1,1,2");
        Load([SeasonPostSeasonTBL.Inst]);
        Assert.Equal(
            (-1, -2),
            (SeasonPostSeasonTBL.GetScheduleDataList(4)[0].awayTeam, SeasonPostSeasonTBL.GetScheduleDataList(4)[0].homeTeam)
        );
    }

    [Fact]
    public void A_game_s_points_count_an_extra_base_hit_twice()
    {
        // Index n is worth n * 10 points, so a sum shows which entries it used. The extra row with
        // index 12 passes without an error, whereas index 0 in the load below is counted as a
        // twelfth entry and reported.
        Load(SeasonGameMvpPointTBL.Inst, "12,9", [.. Enumerable.Range(1, 11).Select(index => $"{index},{index * 10}")]);
        None(errors);
        var batter = new BatterRecord();
        batter.SetRecord(BatterRecord.Type.Hit1, 1);
        batter.SetRecord(BatterRecord.Type.Hit2, 1);
        // The single and the double both count as a hit at 60, and the double earns 70 more, so it
        // is worth 130 in all.
        Assert.Equal(2 * 60 + 70, SeasonGameMvpPointTBL.GetGamePlayPoint(batter));
        var pitcher = new PitcherRecord();
        pitcher.SetRecord(PitcherRecord.Type.Outs, 9);
        pitcher.SetRecord(PitcherRecord.Type.Hold, 1);
        Assert.Equal(9 * 40 + 30, SeasonGameMvpPointTBL.GetGamePlayPoint(pitcher));

        Load(SeasonGameMvpPointTBL.Inst, "0,9", [.. Enumerable.Range(1, 11).Select(index => $"{index},{index * 10}")]);
        Assert.Contains("data(12) != max(11)", TakeErrors()[0]);
    }

    [Fact]
    public void Each_pitcher_s_role_has_its_own_main_count()
    {
        // Five bands of lower end, upper end and points. The pitcher's 7 holds fall in the second
        // band, 5 to 10, for the reliefer: 1 + 100 + 1000 = 1101. The closer does not count holds
        // there and gets 1001 from the same row.
        const string bands = "0,3,1,5,10,100,0,999,1000,0,999,0,0,1,0";
        Write("SeasonAwardPointReliefer", bands);
        Write("SeasonAwardPointCloser", bands);
        // An empty batting record misses the first band, 0.3 to 0.4, and scores 10 + 100. A
        // pitcher's record gives 0 in this table.
        Write("SeasonAwardPointFielder", "0.3,0.4,1,0,999,10,0,9,100,0,9,0,0,9,0");
        Load(SeasonAwardPointRelieferTBL.Inst, SeasonAwardPointCloserTBL.Inst, SeasonAwardPointFielderTBL.Inst);
        var pitcher = new PitcherRecord();
        pitcher.SetRecord(PitcherRecord.Type.Hold, 7);
        Assert.Equal((1101, 1001), (SeasonAwardPointRelieferTBL.GetPoint(pitcher), SeasonAwardPointCloserTBL.GetPoint(pitcher)));
        Assert.Equal(0, SeasonAwardPointFielderTBL.GetPoint(pitcher));
        Assert.Equal(110, SeasonAwardPointFielderTBL.GetPoint(new BatterRecord()));
        Assert.Equal(
            ("SeasonAwardPointCloserTBL(1,1,1,1,1)", "SeasonAwardPointFielderTBL(1,1,1,1,1)"),
            (SeasonAwardPointCloserTBL.Inst.ToString(), SeasonAwardPointFielderTBL.Inst.ToString())
        );
    }

    [Fact]
    public void Derby_bands_are_sorted_and_rewards_told_apart()
    {
        // The rows of key 1 are apart and out of order, yet its bands come back sorted by lower
        // end.
        Load(HomerunDerbyAITBL.Inst, "1,60,80,30", "2,0,99,1", "1,0,60,10");
        Assert.Equal([0, 60], HomerunDerbyAITBL.GetData(1)!.randoms.Select(band => band.min));
        // Both rows have the same key and type, and the first, 500, is the one returned.
        Load(HomerunDerbyRewardTBL.Inst, "1,1,0,0,500", "1,1,0,0,600");
        Assert.Equal(500, HomerunDerbyRewardTBL.GetWinReward(1)!.value);
        Assert.Null(HomerunDerbyRewardTBL.GetDistanceRewardData(1));
        Assert.EndsWith("(1) type(HRCount) reward is not exists!", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData(50, 1)]
    [InlineData(150, 2)]
    [InlineData(0, 1)]
    public void A_grade_may_be_kept_for_the_best(int rank, int grade)
    {
        // All of grades 1 to 3 span 200 to 299, and the sixth cell decides between them. Grade 1
        // has 100 there: rank 50 is within it and 150 is not, so 150 falls to grade 2. Rank 0 also
        // gets grade 1. Grade 3 stands first in the file but does not win, so file order is not
        // what counts.
        Load(
            PvPActionGradeTBL.Inst,
            "3,0,c,200,299,0,0,0,200,300,0",
            "1,0,a,200,299,100,0,0,200,900,0",
            "2,0,b,200,299,-1,0,0,200,300,0",
            "4,0,d,300,399,0,0,0,300,400,0"
        );
        Assert.Equal(grade, PvPActionGradeTBL.GetData(250, rank)!.grade);
        Assert.Equal(4, PvPActionGradeTBL.GetData(300, rank)!.grade);
        // The highest value of the tenth column, found in the row of grade 1 and not in the last
        // one.
        Assert.Equal(900, PvPActionGradeTBL.MaxPoint);
        Assert.Null(PvPActionGradeTBL.GetData(400, rank));
        Assert.Single(TakeErrors());
    }

    [Theory]
    [InlineData(0, 100, 0, 200)]
    [InlineData(150, 200, 100, 200)]
    [InlineData(250, 200, 100, 200)]
    public void The_season_pass_steps_by_points(int exp, int step, int before, int after)
    {
        // The current step is the first whose points are above exp: 0 has already passed the step
        // at 0 and gives 100. Beyond the last step the answer stays at 200, and the next step is
        // then the last one again.
        Load(PvPSimulSeasonPassRewardTBL.Inst, "1,300,1,0,0,0,0,0", "1,1,2,100,0,0,0,0", "1,1,3,200,0,0,0,0");
        Assert.Equal(
            (step, before, after),
            (
                PvPSimulSeasonPassRewardTBL.GetData(1, exp)!.point,
                PvPSimulSeasonPassRewardTBL.GetPrevData(1, exp)!.point,
                PvPSimulSeasonPassRewardTBL.GetNextData(1, exp)!.point
            )
        );
        // 300 - 256 = 44: of the type in the first row, only the low eight bits are kept.
        Assert.Equal(44, PvPSimulSeasonPassRewardTBL.GetListDataBySeason(1)![0].rewardType);
        Assert.Equal(-1, PvPSimulSeasonPassRewardTBL.GetRank(2, exp));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Versus_rows_are_found_by_their_kind()
    {
        Write("Item", gold);
        // The four pairs after the rank remain four entries, the empty ones marked as not valid,
        // so a position in the list still matches its place in the row.
        Write("PvPActionWeeklyReward", "2,1,10,9,5,0,0,0,0,0,0");
        Write("PvPSimulRecordMission", "0,1,3,1,10,9,1,0,0", "0,1,3,2,20,9,1,0,0");
        Load(ItemTBL.Inst, PvPActionWeeklyRewardTBL.Inst, PvPSimulRecordMissionTBL.Inst);
        Assert.Equal(
            [true, false, false, false],
            PvPActionWeeklyRewardTBL.GetData(RankType.StreakWin, 10)!.rewards.Select(item => item.isValid)
        );
        Assert.Equal(20, PvPSimulRecordMissionTBL.GetData(Versus.Mission.Type.Homerun, 2)!.recordGoal);
        // 0 is a real id in these rows, so a type that is missing is reported as -1.
        Assert.Equal(0, PvPSimulRecordMissionTBL.GetTypeTIDInFirst(Versus.Mission.Type.Homerun));
        None(errors);
        Assert.Null(PvPActionWeeklyRewardTBL.GetData(RankType.StreakWin, 11));
        Assert.Equal(-1, PvPSimulRecordMissionTBL.GetTypeTIDInFirst(Versus.Mission.Type.Save));
        Assert.Equal(3, TakeErrors().Length);

        Load(PvPSimulDefineTBL.Inst, "0,1,2,3,4,5,6,7,8,9,10,11");
        Assert.Equal(10, PvPSimulDefineTBL.GetData(PvPSimulDefineType.eVersusDefine_SeasonPassChargeCode));
        // Ten values are too few and none is kept: the message below counts 0, and the lookup
        // falls back to 0.
        Load(PvPSimulDefineTBL.Inst, "0,1,2,3,4,5,6,7,8,9");
        Assert.Equal(0, PvPSimulDefineTBL.GetData(PvPSimulDefineType.eVersusDefine_TicketCount));
        Assert.EndsWith("PvPSimulDefineTBL(0) : PvPSimulDefineType(eVersusDefine_TicketCount) is not exists!", TakeErrors()[^1]);
    }

    [Fact]
    public void A_round_without_a_day_is_held_on_the_last_one()
    {
        // Difficulty 1 has two rows. The list keeps both, but its dates come from the first, whose
        // schedule is Year. The last cell decides on the post season: 2 turns it on, 0 and -1 do
        // not.
        Write("Year", "1,1,1,2026,4,1,3,4", "2,2,1,2026,4,2,5,6");
        Load(
            SeasonDifficultyTBL.Inst,
            "1,Year,1,icon,30,1,0,2,5,100,4,2,0,999,2",
            "1,Other,1,icon,30,1,0,2,5,100,4,2,0,999,0",
            "2,Empty,1,icon,30,1,0,2,5,100,4,2,0,999,-1"
        );
        Assert.Equal([true, false, false], SeasonDifficultyTBL.GetList().Select(row => row.isPostSeason));
        Assert.Equal([new(2026, 4, 1), new(2026, 4, 2)], new[] { 1, 2 }.Select(round => SeasonDifficultyTBL.GetRoundDate(1, round)));
        None(errors);
        // Round 9 is not in the schedule, so the date of its last round is given and an error
        // logged.
        Assert.Equal(new(2026, 4, 2), SeasonDifficultyTBL.GetRoundDate(1, 9));
        Assert.EndsWith("Year( R(2) / M(2) ) : round(9) is not exists!", Assert.Single(TakeErrors()));
        // Difficulty 2 has a schedule without rounds and difficulty 3 does not exist. With no last
        // round to fall back on, both give the present time. The comparison relies on the clock
        // reading the same on both sides.
        Write("Empty", "");
        Assert.Equal(
            [Engine.Clock.now, Engine.Clock.now],
            new[] { 2, 3 }.Select(difficulty => SeasonDifficultyTBL.GetRoundDate(difficulty, 1))
        );
        Assert.EndsWith("season difficulty(3) is not exists!", TakeErrors()[^1]);
        // The schedules were read on demand and that table was not passed to Load, so its stored
        // files are dropped by hand before another test asks for them.
        SeasonScheduleTBL.Inst.Destroy();
    }

    [Fact]
    public void Users_pay_by_name_or_number_and_belong_to_a_region()
    {
        // The type may be given as a name or a number, and 1 is TeamName. The name must match in
        // case, so nation is refused and 100 stays the value of Nation.
        Load(UserInfoChangeTBL.Inst, "Nation,5,100", "nation,5,200", "1,5,300");
        Assert.EndsWith("UserInfoChangeData.Type parsing failed! : nation", Assert.Single(TakeErrors()));
        Assert.Equal(
            [100, 300],
            new[] { UserInfoChangeData.Type.Nation, UserInfoChangeData.Type.TeamName }.Select(type =>
                UserInfoChangeTBL.GetData(type)!.value
            )
        );

        Load(UserInfoNationListTBL.Inst, "4,1,2,icon,ES", "5,1,2,icon,ES");
        // Region names are compared with their case. Of two rows for ES the first counts, and a
        // miss gives 0.
        Assert.Equal([4, 0], new[] { "ES", "es" }.Select(UserInfoNationListTBL.GetNationTIDByRegionName));
        Assert.EndsWith("RegionName(es) is not exists!", Assert.Single(TakeErrors()));

        Load(UserInfoNameSlangTBL.Inst, "1,foul");
        // A slang word is found inside a longer one, but its case must match.
        Assert.Equal([true, false], new[] { "a fouled name", "FOUL" }.Select(UserInfoNameSlangTBL.IsContain));
        Load(ClubTeamPowerGradeTBL.Inst, "0,99,1,5", "100,199,2,6");
        // The second cell, 199, still belongs to the band, and 200 lies outside.
        Assert.True(ClubTeamPowerGradeTBL.TryGetData(199, out var grade) && grade.teamPowerGrade == 2);
        Assert.False(ClubTeamPowerGradeTBL.TryGetData(200, out _));
        Assert.Single(TakeErrors());
    }
}
