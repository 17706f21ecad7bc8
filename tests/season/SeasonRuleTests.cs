/*
 * Checks the season's rules without screens: standings, clinched places, post-season series, the
 * home run derby, pitchers' stamina and the bytes of a match report. The tests work on the shared
 * SeasonManager.Inst and UserInfo.Inst, which the constructor prepares by starting a season at the
 * first round of the pennant race. Most of them then set wins, records or cards directly, call the
 * rule, and read the result back from the manager. Derby tests also pass packed server messages to
 * the GX receive handlers, so no server is needed.
 */
using Engine;
using Match;
using Net;
using Season;
using static Net.GProtocol;

namespace Tests.Seasons;

public class SeasonRuleTests : EngineTest
{
    static SeasonManager season => SeasonManager.Inst;

    /// <summary>
    /// xUnit builds a new instance for each fact and each theory row, so a test starts from this
    /// state and not from the standings another one left in the singleton.
    /// </summary>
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
        // Wins are handed out in the order of FindTeams, and the list comes back in that order,
        // not by rank, so callers can match results to the wins they passed. Games not won count
        // as losses, without draws. Rankings are only worked out by ApplyRanking, so it has to
        // follow the records.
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
        // By wins the order is 15, 12, 12, 9, 4. The two teams with 12 share rank 2, rank 3 is
        // left out, and 9 wins get rank 4.
        Assert.Equal([2, 1, 2, 5, 4], teams.Select(static team => team.ranking));
        // Games behind is half the sum of the gaps in wins and losses. For 12-8 against 15-5 that
        // is (3 + 3) / 2 = 3, and for 4-16 it is (11 + 11) / 2 = 11.
        Assert.Equal([3f, 0, 3, 11, 6], teams.Select(static team => team.rankInfo.gameBehind));
    }

    [Fact]
    public void At_the_same_rate_more_wins_stand_first_and_without_a_win_fewer_losses()
    {
        var ranking = new TeamRanking(4);
        // Without the draws, teams 1 and 2 both have a rate of one half, and team 2 leads with 10
        // wins to 5. Teams 3 and 4 have no win, so one loss stands above three.
        foreach (var (team, wins, losses, draws) in new[] { (1, 5, 5, 10), (2, 10, 10, 0), (3, 0, 3, 0), (4, 0, 1, 2) })
        {
            var line = new TeamRankInfo(team, team, 1, 1);
            line.ApplyTeamRecord(wins, losses, draws, 0);
            ranking.Add(line);
        }
        ranking.ApplyRanking();
        Assert.Equal([(2, 1), (1, 2), (4, 3), (3, 4)], ranking.teamRanks.Select(static line => (line.teamTID, line.ranking)));
    }

    [Theory]
    [InlineData("WWD", 0)]
    [InlineData("LLD", 0)]
    [InlineData("LWW", 2)]
    [InlineData("WLL", -2)]
    public void Wins_or_losses_in_a_row_end_with_any_other_result(string results, int run)
    {
        var line = new TeamRankInfo(1, 1, 1, 1);
        // The index in "LDW" less one turns L, D and W into -1, 0 and 1. LWW runs -1, 1, 2: a win
        // after a loss starts again at 1 instead of adding to -1.
        foreach (char result in results)
            line.ApplyGameResult("LDW".IndexOf(result) - 1);
        Assert.Equal(run, line.winContinue);
    }

    [Theory]
    [InlineData(10, 9, PostSeason.Tag.None)]
    [InlineData(28, 18, PostSeason.Tag.W)]
    [InlineData(28, 19, PostSeason.Tag.Y)]
    [InlineData(28, 22, PostSeason.Tag.Y)]
    [InlineData(28, 23, PostSeason.Tag.Z)]
    public void A_leader_clinches_what_the_games_left_can_no_longer_take_away(int games, int wins, PostSeason.Tag tag)
    {
        // The rivals' wins are written for 28 games and cut down for shorter seasons, rounding
        // down: 14 wins become 14 * 10 / 28 = 5 after 10 games.
        int Scaled(int of28) => of28 * games / 28;
        // The first team gets the wins under test, so index 0 is the leader. The other division
        // leaders have 20 and 16 wins of 28. The tag changes from W to Y between 18 and 19 wins,
        // and from Y to Z between 22 and 23, just past 16 + 2 and 20 + 2.
        var leader = SetWins(1, games, wins, Scaled(14), Scaled(13), 1, 1)[0];
        SetWins(2, games, Scaled(20), Scaled(12), Scaled(11), 1, 1);
        SetWins(3, games, Scaled(16), Scaled(10), Scaled(9), 1, 1);
        // Built only after the three divisions have their records, because the tag depends on the
        // other divisions as well.
        var race = new PostSeason.EntryTeams(1, Season.Config.divisionCount);
        Assert.True(race.Refresh(season));
        Assert.Equal(tag, race.GetEntryTag(leader.teamTID));
    }

    [Fact]
    public void Nothing_that_a_team_has_clinched_is_lost_again()
    {
        // The fixed seed gives the same 20 seasons on each run, so a failure can be repeated.
        var random = new Random(1);
        for (int i = 0; i < 20; i++)
        {
            // The loop plays into the shared manager, so the season before has to be cleared
            // first.
            season.Start(1, 1);
            season.Reset(Series.PennantRace, 0, false, false);
            // Strengths lie from 0 up to 0.3, which keeps the home team's chance between 0.2 and
            // 0.8. With 0.25 at home against 0.1 it is 0.65.
            var strengths = season.teamMgr.teams.ToDictionary(static team => team.teamTID, _ => 0.3 * random.NextDouble());
            var clinched = new HashSet<(int league, int team, PostSeason.Tag tag)>();
            foreach (var round in season.pennantRace.matchSchedule.matchInfos.GroupBy(static game => game.roundNumber))
            {
                foreach (var game in round.Where(static game => game.matchType == MatchInfo.Type.RS))
                {
                    double chance = 0.5 + strengths[game.homeTeamTID] - strengths[game.awayTeamTID];
                    int lead = random.NextDouble() < chance ? 1 : -1;
                    season.teamMgr.FindTeam(game.homeTeamTID)!.rankInfo.ApplyGameResult(lead);
                    season.teamMgr.FindTeam(game.awayTeamTID)!.rankInfo.ApplyGameResult(-lead);
                }
                // Tags reads the ranking and not the single records, so the ranking must be
                // renewed after the round's games and before the tags are collected.
                season.teamRanking.ApplyRanking();
                clinched.UnionWith(Tags(isFinal: false));
            }
            var final = Tags(isFinal: true).ToDictionary(static entry => entry.team, static entry => entry.tag);
            // A smaller tag value is the stronger claim. A team must end with the tag it was shown
            // or a stronger one, so a shown Z has to stay Z. A team left without a tag gets 99,
            // which lies outside the range and fails.
            Assert.All(
                clinched,
                shown => Assert.InRange(final.GetValueOrDefault(shown.team, (PostSeason.Tag)99), PostSeason.Tag.Z, shown.tag)
            );
        }

        // Runs lazily over the current ranking. Both callers use up the sequence at once, before
        // another round can change what it reads.
        static IEnumerable<(int league, int team, PostSeason.Tag tag)> Tags(bool isFinal)
        {
            foreach (int league in season.teamMgr.leagues)
            {
                var race = new PostSeason.EntryTeams(league, Season.Config.divisionCount);
                race.RefreshRanking(season.teamRanking, isFinal);
                foreach (var team in season.teamMgr.FindTeams(league))
                    if (race.GetEntryTag(team.teamTID) is not PostSeason.Tag.None and var tag)
                        yield return (league, team.teamTID, tag);
            }
        }
    }

    [Fact]
    public void The_match_is_told_which_score_makes_a_champion()
    {
        // The bracket is seeded from the standings before the season is moved on to a post-season
        // series.
        PostSeason.SeedFromStandings(season);
        season.Reset(Series.PostSeason_S, 0, false, false);
        // Fetched once and asked both before and after OnSeriesFinalMatch. The answer to 3-2
        // changes from false to true, so the delegate has to look at the season's state when it is
        // called.
        var isDecidedBy = season.matchDataMgr.isFinalSeriesDecidedBy!;
        Assert.False(isDecidedBy(3, 2));
        season.seasonInfo.OnSeriesFinalMatch(FieldType.Away, true);
        Assert.Equal((true, false), (isDecidedBy(3, 2), isDecidedBy(2, 3)));
    }

    [Fact]
    public void A_drawn_game_lengthens_its_series_and_the_winner_moves_on_once()
    {
        PostSeason.SeedFromStandings(season);
        season.Reset(Series.PostSeason_C, 0, false, false);
        Assert.True(season.ApplyPostSeason());
        var series = season.postSeason.FindScheduleByMatchNo(Series.PostSeason_C, 1)!;
        // Leads are seen from the series' first team: draw, win, loss, win. Without the draw,
        // three games would settle it at 2-1; here the fourth does, and the check at the top of
        // the loop shows that the series was still open before it.
        foreach (var (round, lead) in ((int[])[0, 1, -1, 1]).Index())
        {
            Assert.False(series.isSeriesEnding);
            // Both go through their rotations.
            Assert.Equal((round, round), (GameCount(series.firstTeamTID), GameCount(series.secondTeamTID)));
            var game = series.FindRoundMatch(round + 1)!;
            // The first score is the away team's. A lead of 1 gives 6-5 when the first team is
            // away and 4-5 when it is at home, so it wins either way.
            game.Result(5 + (game.awayTeamTID == series.firstTeamTID ? lead : -lead), 5);
            Assert.True(series.RefreshSeries(season));
        }
        // Refreshing a finished series again must not move the winner on a second time. He belongs
        // in the second place of the next series, and the last check fails if he has filled the
        // first place too.
        Assert.True(series.RefreshSeries(season));
        var next = season.postSeason.FindScheduleByMatchNo(Series.PostSeason_B, series.nextSeriesMatchNo)!;
        Assert.Equal((series.firstTeamTID, series.firstTeamTID), (series.winTeamTID, next.secondTeamTID));
        Assert.NotEqual(next.firstTeamTID, next.secondTeamTID);

        static int GameCount(int teamTID) => season.teamMgr.FindTeam(teamTID)!.gameCount;
    }

    static Season.Team userTeam => season.userTeam!;

    /// <summary>Gives the user a batter, and his record if he has played.</summary>
    static PlayerBase GiveBatter(long uid, int homeRuns)
    {
        // The uid also picks the card, counted from the end of the team's lineup table: 1 is the
        // last player, 2 the one before. It must be at least 1, since ^0 lies past the end. The
        // same number is passed to ApplyLineup.
        int cardTID = SeasonLineupTBL.GetTeam(1, userTeam.teamTID)!.players[^(int)uid].cardTID;
        var card = UserInfo.Inst.team.players.BuildCard(uid, cardTID)!;
        UserInfo.Inst.team.roster.ApplyLineup((int)uid, PlayerPosition.Max, card, true, true);
        // With 0 no record is made at all, which is different from a record with no home runs.
        if (homeRuns > 0)
            userTeam.recordInfo.MakeBatterRecord(uid, cardTID, userTeam.teamTID)[BatterRecord.Type.Homerun] = homeRuns;
        return card;
    }

    /// <summary>
    /// Gives the last player in each computer team's lineup table 10 home runs, chooses the derby's
    /// field and returns the uids of the user's hitters in it. It can be called again after a sale,
    /// because the 10 is set and not added.
    /// </summary>
    static List<long> ChooseSluggers()
    {
        foreach (var team in season.teamMgr.teams.Where(static team => !team.isUserTeam))
        {
            int cardTID = SeasonLineupTBL.GetTeam(1, team.teamTID)!.players[^1].cardTID;
            team.recordInfo.MakeBatterRecord(cardTID, cardTID, team.teamTID)[BatterRecord.Type.Homerun] = 10;
        }
        Assert.True(season.ApplyHomerunRankers());
        return
        [
            .. season
                .hrRankers!.rankers.Where(static record => record.teamTID == userTeam.teamTID)
                .Select(static record => record.uniqueID),
        ];
    }

    [Fact]
    public void The_derby_passes_over_sluggers_who_were_sold()
    {
        // Only one of the user's hitters is chosen at a time. Batter 3 has no record and comes up
        // only when the two with home runs are gone.
        GiveBatter(1, homeRuns: 30);
        GiveBatter(2, homeRuns: 20);
        GiveBatter(3, homeRuns: 0);
        Assert.Equal([1], ChooseSluggers());
        UserInfo.Inst.team.players.RemoveCard(1);
        Assert.Equal([2], ChooseSluggers());
        UserInfo.Inst.team.players.RemoveCard(2);
        Assert.Equal([3], ChooseSluggers());
    }

    [Fact]
    public void A_tie_in_the_derby_stays_a_rematch_until_it_is_decided()
    {
        // The field must be chosen before ApplyHomerunDerby sets up the derby, and ApplyInfo comes
        // before the user's pairing is looked up.
        GiveBatter(1, homeRuns: 1);
        ChooseSluggers();
        Assert.True(season.ApplyHomerunDerby());
        var derby = season.hrDerbyMgr!;
        derby.ApplyInfo(1, false);
        var own = derby.GetUserPlayRound()!;
        Start(1);
        Assert.False(derby.info.isDrawRound);
        own.OnResult();
        // Winner number 0 stands for a tie. No home run has been set for the user's pairing, so
        // nobody is ahead.
        Report(own, winner: 0);
        // The other pairings end with a winner, and their reports must not clear the user's draw.
        foreach (var other in derby.GetPlayRounds(isSkipUserCtrl: true))
        {
            derby.Simulate(other);
            other.OnResult();
            Report(other, other.GetWinner()!.number);
            Assert.True(derby.info.isDrawRound);
        }

        // As after a restart.
        derby.ApplyInfo(1, false);
        // The second start of the same pairing has to leave the draw flag standing; only a report
        // with a winner may clear it.
        Start(2);
        Assert.True(derby.info.isDrawRound);
        // A hundred home runs put the user's hitter ahead, so GetWinner finds a winner this time.
        own.GetUserPlayer()!.SetHomerun(1, 100, 0, 0);
        own.OnResult();
        Report(own, own.GetWinner()!.number);
        Assert.False(derby.info.isDrawRound);

        // Hands the server's answer straight to the client's handler, packed as it would arrive.
        // The count says how often the user's match has been started.
        void Start(int count) =>
            Assert.True(GX.OnRecv_A_HR_MATCHSTART(new GX.A_HR_MATCHSTART { matchNo = own.noMatch, userMatchCount = count }.Packed()).isOK);

        static void Report(Match.HRDerbyRound pairing, int winner) =>
            Assert.True(
                GX.OnRecv_A_HR_MATCHEND(
                    new GX.A_HR_MATCHEND
                    {
                        roundNumber = 1,
                        matchNo = pairing.noMatch,
                        winnerNumber = winner,
                    }.Packed()
                ).isOK
            );
    }

    [Fact]
    public void Decks_count_for_the_users_hitter_when_the_derby_goes_on()
    {
        var card = GiveBatter(1, homeRuns: 1);
        ChooseSluggers();
        var roster = UserInfo.Inst.team.roster;
        // Takes the first team deck that the card satisfies; First throws if there is none. The
        // decks are refreshed before the derby is loaded, so that its hitter can be compared with
        // the card's raised overall.
        roster.ApplyTeamDecks(TeamDeckTBL.GetDatas(TeamDeckType.Team).First(card.IsSatisfyTeamDeck).tID);
        roster.RefreshTeamDecks();
        // The eight seeds use the same card, but only seed 1 carries the user's team, which makes
        // that hitter his.
        var rankers = Enumerable
            .Range(1, 8)
            .Select(seed => new DerbyRankerRow
            {
                seed = seed,
                teamTID = seed == 1 ? userTeam.teamTID : 0,
                cardUID = card.cardUID,
                cardTID = card.cardTID,
            });
        Assert.True(GX.OnRecv_A_HR_LOAD(new GX.A_HR_LOAD { roundNumber = 1, rankers = [.. rankers] }.Packed()).isOK);
        Assert.Equal(card.overall, season.hrDerbyMgr!.GetUserPlayRound()!.GetUserPlayer()!.player.player.overall);
    }

    [Fact]
    public void In_the_post_season_a_player_has_the_figures_of_the_post_season()
    {
        PostSeason.SeedFromStandings(season);
        season.Reset(Series.PostSeason_C, 0, false, false);
        // The calls build on one another, and && stops at the first that fails, so no later step
        // runs on a half-prepared match.
        Assert.True(season.ApplyPostSeason() && season.ApplyNextRound() && season.ApplyMatchStart());
        var host = season.matchDataMgr.homeTeam!;
        var batter = host.players.OfType<PlayerBase>().Last();
        var team = season.teamMgr.FindTeam(host.teamTID)!;
        // The same batter gets 30 home runs in the season's record and 2 in the post-season's. A
        // result of 30 or 32 would show that the wrong record was read or that both were added.
        foreach (var (record, homeRuns) in new[] { (team.recordInfo, 30), (team.recordInfoPS, 2) })
            record.MakeBatterRecord(batter.cardUID, batter.cardTID, team.teamTID)[BatterRecord.Type.Homerun] = homeRuns;
        Assert.True(Season.Utility.BuildSeasonPlayerRecords(season.matchDataMgr, FieldType.Home, isSimul: true, isClone: false));
        Assert.Equal(2, ((BatterRecord)Assert.Single(host.seasonRecords!))[BatterRecord.Type.Homerun]);
    }

    [Fact]
    public void The_computers_pitchers_stay_tired_until_they_sit_a_game_out_also_over_a_restart()
    {
        const int tired = 3000;
        var staffs = new StaffStamina();
        var (team, staff) = NextGame();
        var game = new TeamRecord(team.teamTID, team.teamTID, false);
        // Only the first pitcher has a record in this game. The others are made just as tired but
        // sat it out, which is the difference checked at the end.
        game.MakePitcherRecord(0, staff[0].cardTID, team.teamTID).SetGamePlay(1);
        staff.ForEach(static pitcher => pitcher.SetStaminaScale(tired));
        staffs.Keep(team, game);
        staffs.Save(season.seasonInfo);

        // A new object filled from the season info stands for the restart: what Save did not write
        // there is lost.
        staffs = new();
        staffs.Restore(season.seasonInfo);
        (team, staff) = NextGame();
        staffs.Apply(team);
        // The season is still at the round just played, so the kept tiredness does not show yet
        // and the pitchers are at full scale.
        Assert.All(staff, static pitcher => Assert.Equal(PlayerBase.Stamina.scaleUnit, pitcher.stamina.scale));

        // In the next round the kept values count. The one who pitched comes back at exactly 3000,
        // while those who rested have recovered in part, above 3000 but short of full.
        season.Reset(Series.PennantRace, 1, false, false);
        staffs.Restore(season.seasonInfo);
        staffs.Apply(team);
        Assert.Equal(tired, staff[0].stamina.scale);
        Assert.All(staff[1..], static pitcher => Assert.InRange(pitcher.stamina.scale, tired + 1, PlayerBase.Stamina.scaleUnit - 1));

        // Sets the same computer team up anew, as for another game, so tiredness can only come
        // back through StaffStamina.
        static (TeamInfo, List<PlayerBase>) NextGame()
        {
            var setUp = new DataManager(GameMode.Season);
            setUp.Initialize();
            Assert.True(Factory.Team.BuildSeasonAITeam(setUp, FieldType.Home, 1, 2, 0, false));
            var team = setUp.homeTeam!;
            return (team, [.. team.GetLineupPitchers().OfType<PlayerBase>()]);
        }
    }

    [Fact]
    public void A_quick_game_of_the_postseason_is_reported_in_these_bytes()
    {
        // The numbers 1 to 13 are all different, so two fields written in the wrong order would
        // change the bytes.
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
        // Numbers are little-endian: 4 bytes for the match, round, team, score and pitcher, 8 for
        // uids and 2 for counters. A list starts with a one-byte count, so 01 opens the stamina
        // list, and the 01 after three zero bytes opens the home batters. The counters follow
        // without a count: 13 as 0D00, then 17 zeros of four hex digits each.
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
