/*
 * Checks the tables of teams, power bands, decks, starting line-ups and items. Lines are written
 * and loaded through the base class, then rows are asked for and the log is compared. The roster
 * test joins the most tables: line-up rows name cards of the player table, and the season's
 * line-ups also draw on the difficulty. Because rosters are built from those rows, their tables
 * are loaded together.
 */
namespace Tests.Tables;

public class TeamTableTests : TableTest
{
    /// <summary>
    /// The cells a test does not vary hold small fixed numbers. Only a team with isBase 1 is
    /// counted as a base team below.
    /// </summary>
    static string Team(int tid, int isBase, int league, int division, int dh = 1) =>
        $"{tid},1,2,3,4,5,6,7,{isBase},{league},{division},{dh},8,9,0,0";

    [Fact]
    public void Teams_are_found_by_league_and_division()
    {
        // Team 1 has isBase 2, so the first team of league 3 is team 2, and of its division 1 team
        // 4. Passing false to GetTeamListByLeagueInfo lets team 1 in again. The leagues come back
        // sorted, though the file begins with 3.
        Load(TeamInfoTBL.Inst, Team(1, 2, 3, 1), Team(2, 1, 3, 2), Team(3, 1, 1, 1), Team(4, 1, 3, 1), Team(5, 1, 2, 1));
        Assert.Equal([1, 2, 3], TeamInfoTBL.GetLeagueIDs());
        Assert.Equal(2, TeamInfoTBL.GetFirstTeamByLeagueID(3)!.teamTID);
        Assert.Equal(4, TeamInfoTBL.GetFirstTeamByLeagueInfo(3, 1)!.teamTID);
        Assert.Equal([1, 4], TeamInfoTBL.GetTeamListByLeagueInfo(3, 1, false).Select(t => t.teamTID));
        Assert.Equal([2, 3, 4, 5], TeamInfoTBL.GetBaseTeamList().Select(t => t.teamTID));
        // Team 0 is taken as no team and gives null without an error, unlike the unknown 999.
        Assert.Null(TeamInfoTBL.GetData(0));
        None(errors);
        Assert.Null(TeamInfoTBL.GetData(999));
        Assert.EndsWith("TeamInfoTBL(5,3) : team(999) is not exists!", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData(false, true, 1)]
    [InlineData(true, false, 0)]
    public void Every_team_has_a_designated_hitter_unless_the_build_allows_none(bool without, bool hasOne, int logged)
    {
        // The switch is static and would carry over to other tests. It is put back before the
        // assertions, so what they see was settled while loading: a 0 in the row is overruled and
        // logged, unless the switch is on.
        Config.OnWithoutDH(without);
        Load(TeamInfoTBL.Inst, Team(1, 1, 1, 1, dh: 0));
        Config.OnWithoutDH(false);
        Assert.Equal(hasOne, TeamInfoTBL.GetData(1)!.isWithDH);
        Assert.Equal(logged, TakeErrors().Length);
    }

    [Fact]
    public void A_power_band_knows_the_highest_of_its_type()
    {
        // 150 lies in the second band. 200 is above the bands and Batter has none, so both give
        // -1. Each band also carries the highest value of its type, which is why the first shows
        // 199 and not 99. A type without bands has 1 as its highest value.
        Load(ManageTeamPowerTBL.Inst, "1,0,99,1,10", "1,100,199,2,11");
        Assert.Equal(2, ManageTeamPowerTBL.GetGrade(PowerGradeType.All, 150));
        Assert.Equal(-1, ManageTeamPowerTBL.GetGrade(PowerGradeType.All, 200));
        Assert.Equal(-1, ManageTeamPowerTBL.GetGrade(PowerGradeType.Batter, 50));
        Assert.Equal([199, 199], ManageTeamPowerTBL.all.Select(band => band.gradeMaxValue));
        Assert.Equal(1, TeamPowerData.GetMaxGradeValue(PowerGradeType.None));
    }

    [Fact]
    public void A_missing_deck_is_logged_and_an_empty_list_is_no_null()
    {
        // The rows differ in the fourth cell: 3 ties the first to that team, while 0 makes the
        // second a default deck.
        Load(TeamDeckTBL.Inst, "1,5,0,3,5,icon,1,2,3,4,5,6,7,8,9,10,11,12", "2,5,0,0,5,icon,1,2,3,4,5,6,7,8,9,10,11,12");
        Assert.Equal(2, Assert.Single(TeamDeckTBL.GetDefaultTeamTypeDatas()).tID);
        Assert.Equal(1, TeamDeckTBL.GetData(TeamDeckType.Team, 3, 5)!.tID);
        Assert.Empty(TeamDeckTBL.GetDatas(TeamDeckType.Enchant));
        Assert.False(TeamDeckTBL.TryGetData(9, out _));
        Assert.Equal(2, TakeErrors().Length);
    }

    [Fact]
    public void A_starting_line_up_counts_from_zero_and_may_lie_apart()
    {
        // After the card come order and position with a designated hitter, the same pair without
        // one, and the enchant. Orders are stored one lower, so 3 becomes 02 and 1 becomes 00.
        // Team 7 gets both its players although a row of team 8 stands between them.
        Load(TeamCreateLineupTBL.Inst, "7,1001,3,6,1,0,0", "8,1001,1,10,1,10,0", "7,1002,4,5,2,5,2");
        var team = TeamCreateLineupTBL.GetData(7)!;
        Assert.Equal("TeamCreateLineupData : team(07), players(02)", team.ToString());
        Assert.Equal("player : team(07), card(1001, +0), DHo(02, SS), DHx(00, DH)", team.players[0].ToString());
        Assert.Null(TeamCreateLineupTBL.GetData(9));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_starting_roster_seats_everybody_and_leaves_the_pitcher_his_place_at_bat()
    {
        Write("Player", PlayerLine(1001, 1, 6, team: 7), PlayerLine(1002, 2, 0, team: 7), PlayerLine(1003, 3, 10, team: 7));
        // Card 1004 is missing from the player table, so it cannot be built and is logged while
        // the rest are seated.
        Write("TeamCreateLineup", "7,1001,3,6,1,6,0", "7,1002,4,0,9,0,0", "7,1003,1,10,1,10,0", "7,1004,5,4,5,4,0");
        Write("SeasonLineup", "1,8,1001,3,6,1,6", "1,7,1002,4,0,9,0", "1,8,1003,1,10,1,10");
        Write("SeasonDifficulty", "1,Schedule,1,icon,30,1,0,2,5,100,4,2,0,999,2");
        Load(PlayerTBL.Inst, TeamCreateLineupTBL.Inst, SeasonLineupTBL.Inst, SeasonDifficultyTBL.Inst);

        var roster = TeamCreateLineupTBL.GetData(7)!.roster;
        // The roster is kept, so asking again gives the same object and changes to it are seen by
        // whoever holds it.
        Assert.Same(roster, TeamCreateLineupTBL.GetData(7)!.Get());
        Assert.Contains("Player build is failed! : tID(1004)", TakeErrors()[^1]);
        // Reduces a slot to card and position, with null for a slot that has no player.
        static (int?, PlayerPosition) Seat(User.Team.Roster.PlayerLineupInfo slot) => (slot.playerBase?.cardTID, slot.position);
        Assert.Equal((1001, PlayerPosition.SS), Seat(roster.lineupBattersDHo[2]));
        Assert.Equal((1001, PlayerPosition.SS), Seat(roster.lineupBattersDHx[0]));
        // Card 1002 is listed ninth as DH. Without a designated hitter that place is held for the
        // pitcher, so it has no player, and 1002 is moved to slot 14 with the position Max.
        Assert.Equal((null, PlayerPosition.DH), Seat(roster.lineupBattersDHx[8]));
        Assert.Equal((1002, PlayerPosition.Max), Seat(roster.lineupBattersDHx[14]));
        Assert.Equal((1003, PlayerPosition.SP), Seat(roster.lineupPitchers[0]));

        // Teams stand in the order of their first row, and the third row joins team 8.
        Assert.Equal([8, 7], SeasonLineupTBL.GetData(1)!.teams.Select(team => team.teamTID));
        // The season's rows have no enchant cell; the 4 agrees with the one in the row of
        // difficulty 1.
        Assert.Equal(4, SeasonLineupTBL.GetTeam(1, 8)!.roster.lineupPitchers[0].playerBase!.enchant);
        // The cards missed their other tables.
        TakeErrors();
        Assert.Null(SeasonLineupTBL.GetTeam(1, 9));
        Assert.EndsWith("difficulty(1) team(9) is not exists!", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Units_of_items_never_fall_below_zero_and_share_the_row()
    {
        Load(ItemTBL.Inst, "1,10,11,0,2,100,0,a,b,0,0,0,0", "2,10,11,0,2,100,0,a,b,0,0,0,0");
        Assert.Equal(1, ItemTBL.GetItemByEffectType(ItemEffectType.Gold)!.TID);
        Assert.Equal([1, 2], ItemTBL.GetData(ItemEffectType.Gold).Select(row => row.TID));

        // A clone has its own count but shares the item row. Adding 0 reports false, as nothing
        // changes. Taking 10 from 4 reports true and stops at 0, and the first unit keeps its 4.
        var unit = new ItemUnit(1, 4);
        var copy = unit.Clone();
        Assert.False(copy.AddCount(0));
        Assert.True(copy.SubCount(10));
        Assert.Equal((0, 4), (copy.itemCount, unit.itemCount));
        Assert.Same(unit.itemData, copy.itemData);

        // A negative id is invalid without a lookup error, whereas 3 is searched for and logged as
        // missing.
        Assert.False(new ItemUnit(-3, 5).isValid);
        Assert.Equal("0, 0, null", new ItemUnit().ToString());
        None(errors);
        Assert.False(new ItemUnit(3, 5).isValid);
        Assert.EndsWith("[TBL] ItemTBL(2) : data(3) is not exists!", Assert.Single(TakeErrors()));
    }
}
