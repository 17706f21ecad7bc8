using Engine;
using Net;
using Season;
using static Net.GProtocol;

namespace Tests.Seasons;

public class SeasonRuleTests : EngineTest
{
    static SeasonManager season => SeasonManager.Inst;

    public SeasonRuleTests()
    {
        Host.platform = new HeadlessPlatform();
        AppMaster.Checking();
        season.Start(1, 1);
        season.Reset(Series.PennantRace, 0, false, false);
    }

    /// <summary>Gives the teams of a division of the first league their wins, out of so many games.</summary>
    static List<Season.Team> SetWins(int division, int games, params int[] wins)
    {
        var teams = season.teamMgr.FindTeams(1, division);
        foreach (var (team, won) in teams.Zip(wins))
            team.rankInfo.ApplyTeamRecord(won, games - won, 0, 0);
        season.teamRanking.ApplyRanking();
        return teams;
    }

    [Fact]
    public void Level_teams_share_a_rank_and_the_next_is_left_out()
    {
        var teams = SetWins(1, 20, 12, 15, 12, 4, 9);
        Assert.Equal([2, 1, 2, 5, 4], teams.Select(static team => team.ranking));
        Assert.Equal([3f, 0, 3, 11, 6], teams.Select(static team => team.rankInfo.gameBehind));
    }

    [Theory]
    [InlineData(10, 9, PostSeason.Tag.None)]
    [InlineData(28, 18, PostSeason.Tag.W)]
    [InlineData(28, 19, PostSeason.Tag.Y)]
    [InlineData(28, 22, PostSeason.Tag.Y)]
    [InlineData(28, 23, PostSeason.Tag.Z)]
    public void A_leader_clinches_what_the_games_left_can_no_longer_take_away(int games, int wins, PostSeason.Tag tag)
    {
        int Scaled(int of28) => of28 * games / 28;
        var leader = SetWins(1, games, wins, Scaled(14), Scaled(13), 1, 1)[0];
        SetWins(2, games, Scaled(20), Scaled(12), Scaled(11), 1, 1);
        SetWins(3, games, Scaled(16), Scaled(10), Scaled(9), 1, 1);
        var race = new PostSeason.EntryTeams(1, Season.Config.divisionCount);
        Assert.True(race.Refresh(season));
        Assert.Equal(tag, race.GetEntryTag(leader.teamTID));
    }

    [Fact]
    public void A_drawn_game_lengthens_its_series_and_the_winner_moves_on_once()
    {
        PostSeason.SeedFromStandings(season);
        season.Reset(Series.PostSeason_C, 0, false, false);
        Assert.True(season.ApplyPostSeason());
        var series = season.postSeason.FindScheduleByMatchNo(Series.PostSeason_C, 1)!;
        foreach (var (round, lead) in ((int[])[0, 1, -1, 1]).Index())
        {
            Assert.False(series.isSeriesEnding);
            var game = series.FindRoundMatch(round + 1)!;
            game.Result(5 + (game.awayTeamTID == series.firstTeamTID ? lead : -lead), 5);
            Assert.True(series.RefreshSeries(season));
        }
        Assert.True(series.RefreshSeries(season));
        var next = season.postSeason.FindScheduleByMatchNo(Series.PostSeason_B, series.nextSeriesMatchNo)!;
        Assert.Equal((series.firstTeamTID, series.firstTeamTID), (series.winTeamTID, next.secondTeamTID));
        Assert.NotEqual(next.firstTeamTID, next.secondTeamTID);
    }

    [Fact]
    public void A_quick_game_of_the_postseason_is_reported_in_these_bytes()
    {
        var report = new GameReport
        {
            matchNo = 1,
            roundNo = 2,
            mvpUID = 3,
            away = new()
            {
                teamTID = 4,
                score = 5,
                pitcherTID = 6,
            },
            home = new()
            {
                teamTID = 7,
                score = 8,
                pitcherTID = 9,
                batters = [new() { uid = 12, counters = [13, .. new int[17]] }],
            },
            stamina = [new() { cardUID = 10, staminaScale = 11 }],
        };
        var writer = new PacketWriter(null, 256);
        new R_POSTSEASON_MATCHEND_Q { report = report }.Fields(new Wire(writer));
        string[] fields =
        [
            "01000000 02000000 0300000000000000",
            "04000000 05000000 06000000 07000000 08000000 09000000",
            "01 0A00000000000000 0B000000",
            "00 00 00 01 0C00000000000000 0D00",
            new('0', 17 * 4),
        ];
        Assert.Equal(string.Concat(fields).Replace(" ", ""), Convert.ToHexString(writer.body.ToArray()));
    }
}
