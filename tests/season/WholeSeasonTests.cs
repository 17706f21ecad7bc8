/*
 * Plays seasons and single rounds through the client's panels and compares what the client shows
 * with its own games and with the server's database. One test rigs the results and plays a season
 * to its end, checking tables, awards and sorting on the way. Others interrupt a round at a chosen
 * moment, by a restart or a lost answer, and check that it is completed with each game counted
 * once. The last one needs no played game and looks only at how pitchers recover.
 */
using Match;
using Net;
using Season;
using static Tests.Seasons.SeasonManagerHands;
using static UnitS.Record.Type;
using MissionKind = Mission.MissionKind;
using Page = Season.SceneType;
using TeamColumn = Season.Sort.Teams.SortType;

namespace Tests.Seasons;

/// <summary>Seasons of quick games through the real panels.</summary>
public class WholeSeasonTests : SeasonTest
{
    /// <summary>
    /// The rows are a champion, a team that wins the regular season but loses afterwards, and one
    /// that misses the postseason. finalRank also steers the checks: above 0 means that the
    /// postseason was reached, 1 that the title was won.
    /// </summary>
    [Theory]
    [InlineData(true, true, 1)]
    [InlineData(true, false, 4)]
    [InlineData(false, false, 0)]
    public void A_season_runs_to_its_end_and_into_the_next(bool winsRegularSeason, bool winsPostSeason, int finalRank)
    {
        // No place equals the empty text, so the champion already restarts before his first day.
        string lastPlace = "";
        while (!player.Get(static () => hands.IsAt(Page.SeasonResult)))
        {
            // The champion restarts his game at every stage, and in the middle of the two longest.
            string place = player.Get(static () =>
                $"{season.seriesType} {season.isPlayAllStar} {season.isPlayHRDerby} {season.roundNumber > 2}"
            );
            if (place != lastPlace && finalRank == 1)
                AssertSameAfterRestart();
            lastPlace = place;
            player.Do(() =>
            {
                // Set again before each day, because the wanted outcome changes when the regular
                // season is over.
                Rig(season.isPennantRace ? winsRegularSeason : winsPostSeason);
                if (season.seriesType == Series.PennantResult)
                {
                    AssertAgreesWithItsGames();
                    // The hub has one line for who reached the postseason and another for who did
                    // not.
                    int news = finalRank > 0 ? 2102136 : 2102137;
                    Assert.Equal(Manage.Utility.GetString(news), user.Read("SeasonMainSceneUI/Postseason"));
                }
                hands.PlayDay();
            });
        }
        player.Do(() =>
        {
            var (wins, losses) = Season.Utility.GetUserMatchResult();
            // The rig leaves room for up to three games that go the other way: losses for the
            // rigged winner, wins for the rigged loser.
            Assert.InRange(winsRegularSeason ? losses : wins, 0, 3);
            Assert.Equal(finalRank, season.seasonInfo.seriesRankNo);
            Assert.True(finalRank == 0 || season.postSeason.IsSeriesEnding(Series.PostSeason_S));
            Assert.All(season.teamMgr.teams, static team => Assert.InRange(team.ranking, 1, Season.Config.maxRankCount));
            user.Press("SeasonResultSceneUI/Next");
            user.Until("a new season is offered", static () => hands.IsAt(Page.SeasonCreate));
            hands.Settle();
            user.Press("Difficulty2");
            hands.Create();
            // The new season has the second difficulty and starts from nothing: round 1 and no
            // game played.
            Assert.Equal(
                (2, Series.PennantRace, 1, 0),
                (season.difficulty, season.seriesType, season.roundNumber, season.userTeam!.gameCount)
            );
        });
        long titles = world.Server(static () => db.One($"SELECT sum(titles) FROM season_level", static r => r.Long()));
        // Only the champion has a title. No games are stored any more, because those of the old
        // season do not stay once the next has begun.
        Assert.Equal((finalRank == 1 ? 1 : 0, 0, storedGold), (titles, storedGames, shownGold));
        int account = player.Get(static () => UserInfo.Inst.accountID);
        world.Server(() => AssertMissionsMoved(account, finalRank));
    }

    static void AssertMissionsMoved(int account, int finalRank)
    {
        long Reported(MissionKind kind) => Deeds.Reported(servers, account, kind);

        Assert.Equal(
            (finalRank > 0 ? 1 : 0, finalRank == 1 ? 1 : 0),
            (Reported(MissionKind.PostSeason), Reported(MissionKind.Championship))
        );
        Assert.True(Reported(MissionKind.SeasonGame) > 0);
        // A team rigged to lose may end without a single win, so these kinds are asked for only
        // when it was rigged to win.
        if (finalRank > 0)
            Assert.All(
                [MissionKind.SeasonWin, MissionKind.Hit, MissionKind.Homerun, MissionKind.StrikeOut],
                kind => Assert.True(Reported(kind) > 0)
            );
    }

    /// <summary>
    /// Counts each team's table again from the finished games of the schedule. It has to run when
    /// the regular season is over, since it expects each team to have played maxMatchCount games.
    /// </summary>
    static void AssertAgreesWithItsGames()
    {
        foreach (var team in season.teamMgr.teams)
        {
            var games = season.pennantRace.matchSchedule.matchInfos.FindAll(game => game.isMatchEnd && game.HasTeam(team.teamTID));
            // Takes the side that the team played on: of a game that ended 3 to 5, the away team
            // gets 3 and the home team 5.
            int runs = games.Sum(game => game.awayTeamTID == team.teamTID ? game.awayTeamScore : game.homeTeamScore);
            Assert.Equal(season.pennantRace.maxMatchCount, team.rankInfo.gameCount);
            Assert.Equal(games.Count(game => game.GetDeltaScore(team.teamTID) > 0), team.rankInfo.winCount);
            // Each win of the team must be credited to exactly one of its pitchers.
            Assert.Equal(team.rankInfo.winCount, team.recordInfo.pitcherRecords.Sum(static record => record[PitcherRecord.Type.Win]));
            Assert.Equal(runs, team.recordInfo.batterRecords.Sum(static record => record[BatterRecord.Type.Runs]));
        }
        // The awards are read below, so they have to be worked out from the present records first.
        Assert.True(season.RefreshAwardPlayers(true));
        var league = season.teamMgr.FindTeams(season.userTeamLeague);
        var slugger = (BatterRecord)season.playerAwardMgr.GetPlayerAwardInfo(PlayerAwardType.Batter_Homerun, 1)!.record;
        var ace = (PitcherRecord)season.playerAwardMgr.GetPlayerAwardInfo(PlayerAwardType.Pitcher_Win, 1)!.record;
        var batters = league.SelectMany(static team => team.recordInfo.batterRecords);
        var pitchers = league.SelectMany(static team => team.recordInfo.pitcherRecords);
        // Compares figures and not players, since several may share the lead.
        Assert.Equal(batters.Max(static record => record[BatterRecord.Type.Homerun]), slugger[BatterRecord.Type.Homerun]);
        Assert.Equal(pitchers.Max(static record => record[PitcherRecord.Type.Win]), ace[PitcherRecord.Type.Win]);
        var table = new Season.Sort.Players();
        table.Sort(season.playerRecRankingEx.GetRecRanking(season.userTeamLeague)!, UnitS.Record.Type.P_Save, true);
        Assert.Equal(pitchers.Max(static record => record[PitcherRecord.Type.Save]), table.lstUnit[0].GetValue(UnitS.Record.Type.P_Save));
        AssertSortsByEveryColumn(table);
    }

    static void AssertSortsByEveryColumn(Season.Sort.Players players)
    {
        var teams = new Season.Sort.Teams(season.teamMgr, season.userTeamLeague);
        // Goes through the enum by value, so a column put between Win and PStrikeOut is checked
        // too. Games behind and ERA begin ascending because there the lower figure is the better
        // one.
        for (var column = TeamColumn.Win; column <= TeamColumn.PStrikeOut; column++)
            ListOrders.Check(
                $"teams by {column}",
                () => teams.Sort(column, reset: false),
                () => teams.lstTeam,
                (left, right) => left.GetValue(column).CompareTo(right.GetValue(column)),
                beginsAscending: column is TeamColumn.GameBehind or TeamColumn.ERA
            );
        var ranking = season.playerRecRankingEx.GetRecRanking(season.userTeamLeague)!;
        foreach (var column in new[] { B_AVG, B_StrikeOut, P_Win, P_Lose, P_ERA, P_OBA, P_WHIP })
            ListOrders.Check(
                $"players by {column}",
                () => players.Sort(ranking, column, reset: false),
                () => players.lstUnit,
                (left, right) => left.GetValue(column).CompareTo(right.GetValue(column)),
                beginsAscending: column is P_ERA or P_OBA or P_WHIP
            );
    }

    [Fact]
    public void A_round_that_was_left_half_reported_is_finished_after_a_restart()
    {
        player.Do(static () =>
        {
            hands.StartGame("Quick");
            hands.WaitForResult();
            ((SeasonScene)AppScene.scene!).OnChange(Page.MatchFinish);
            // The test leaves while the other games are still being reported, once at least six
            // have a result in the client.
            user.Until(
                "some games are out",
                static () => season.GetMatchPlaying()!.roundMatches.Count(static game => game.IsExitsResult()) > 5
            );
        });
        // The lower bound lets the server be one game behind the client. The upper bound makes
        // sure that the round is really unfinished; otherwise the restart would prove nothing.
        Assert.InRange(storedGames, 5, Season.Config.dayMaxMatchCount - 1);
        Restart();
        player.Do(static () => Assert.All(season.teamMgr.teams, static team => Assert.Equal(1, team.rankInfo.gameCount)));
        Assert.Equal(Season.Config.dayMaxMatchCount, storedGames);
    }

    /// <summary>
    /// The rows vary which report is lost, whether the server stored it before the answer went
    /// missing, and whether the servers go down as well. In the last row only the answer is lost
    /// and the servers keep running.
    /// </summary>
    [Theory]
    [InlineData(PROTOCOL_TYPE.R_SEASON_MATCHEND_Q, false)]
    [InlineData(PROTOCOL_TYPE.R_SEASON_MATCHEND_Q, true)]
    [InlineData(PROTOCOL_TYPE.R_SEASON_MATCHEND_AI, true)]
    [InlineData(PROTOCOL_TYPE.R_SEASON_MATCHEND_Q, true, false)]
    public void A_report_that_is_never_answered_loses_no_game_and_counts_none_twice(
        PROTOCOL_TYPE report,
        bool isStored,
        bool serversEnd = true
    )
    {
        int request = (int)report;
        player.Do(() =>
        {
            hands.StartGame("Quick");
            // The other teams' games are reported only after the user's own, so this case has to
            // go on to the finish of the round.
            if (request == (int)PROTOCOL_TYPE.R_SEASON_MATCHEND_AI)
            {
                hands.WaitForResult();
                ((SeasonScene)AppScene.scene!).OnChange(Page.MatchFinish);
            }
            user.Until("the report is written", () => Packet.IsWaiting((PROTOCOL_TYPE)request));
            // LoseAnswer waits for the stored case, where only the answer is missing; an answer's
            // number is its request's plus one. In the other case a single frame passes before the
            // servers end.
            if (isStored)
                user.LoseAnswer((PROTOCOL_TYPE)request + 1);
            else
                Driver.ScreenUser.Frame();
        });
        if (serversEnd)
            world.RestartServers();
        // Confirms that the interruption hit the intended moment, before or after the game was
        // stored.
        Assert.Equal(isStored, storedGames > 0);
        player.Do(() =>
        {
            user.Press("MessagePopupUI/Ok");
            // His own game may have paid him.
            if (request == (int)PROTOCOL_TYPE.R_SEASON_MATCHEND_Q)
                user.Press("LoginComplete");
            user.WaitFor("MainMenuSceneUI");
        });
        Assert.Equal(storedGold, shownGold);
        player.Do(() =>
        {
            Assert.False(user.Sees("MessagePopupUI"));
            hands.OpenDoor();
            // A stored game is not played again: the season comes back in the middle of finishing
            // the round. One that was not stored has to be played anew.
            if (isStored)
                user.Until("the round goes on", static () => season.IsStatus(Status.MatchFinish));
            else
            {
                // Nobody has seen how it ended.
                hands.Settle();
                hands.StartGame("Quick");
                hands.WaitForResult();
            }
            hands.TurnPages(Page.MatchResult, "SeasonMatchResultSceneUI");
            // One ticket is gone in both cases, so playing the lost game again costs no second
            // one.
            Assert.Equal((2, tickets - 1), (season.roundNumber, Season.Utility.GetHoldingQuickTicketCount()));
        });
        AssertOnlyNetworkErrors();
        Assert.Equal((Season.Config.dayMaxMatchCount, storedGold), (storedGames, shownGold));
        AssertSameAfterRestart();
    }

    /// <summary>The server has a game under way then that the user has never seen.</summary>
    [Fact]
    public void After_a_start_that_is_never_answered_a_quick_game_is_still_to_be_had()
    {
        player.Do(static () =>
        {
            // The server has begun this game, but the client never learns of it, so the two
            // disagree until the player signs in again.
            hands.StartGame("Watch");
            user.LoseAnswer(PROTOCOL_TYPE.A_SEASON_MATCHSTART);
        });
        BreakOff();
        player.Do(static () =>
        {
            // The quick game must be accepted although the server still has the watched one open.
            hands.StartGame("Quick");
            hands.LeaveResult();
            Assert.Equal(2, season.roundNumber);
        });
        AssertOnlyNetworkErrors();
        AssertSameAfterRestart();
    }

    [Fact]
    public void A_game_tires_who_pitches_and_rests_the_others() =>
        player.Do(static () =>
        {
            const int tired = 4000,
                left = 1500;
            var staff = UserInfo.Inst.team.roster.GetLineupPitchers();
            staff.ForEach(static pitcher => pitcher.stamina.SetScale(tired, pitcher));
            var game = new Match.GameResult();
            // Only the pitcher at index 5 is entered as having pitched; the calculation has to add
            // the rows of the others.
            game.SetUserPitcherHPs([new(staff[5].cardUID, left)]);
            Season.Utility.CalcuateRecoveryStamina(game);

            var rows = game.userPitcherHPs!;
            // Both lists are sorted, so the order of the rows is free, but a missing or doubled
            // pitcher fails.
            Assert.Equal(staff.Select(static pitcher => pitcher.cardUID).Order(), rows.Select(static row => row.cardUID).Order());
            // Who pitched keeps exactly his 1500, without any recovery. The others must end above
            // the 4000 that they began with.
            Assert.All(rows, row => Assert.True(row.cardUID == staff[5].cardUID ? row.staminaScale == left : row.staminaScale > tired));
        });
}
