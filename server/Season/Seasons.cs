/*
 * Carries a season through its stages: R_SEASON_START creates the row, R_SEASON_LOAD and its
 * companions report the state, and the two end requests pay prizes and move the season on. Each of
 * these pays only while the season stands at its own result stage, and the move that follows bars
 * a second payment. R_SEASON_END and R_SEASON_EXIT delete the season, while the counts in
 * season_level outlive it and decide which difficulties are open.
 */
using Mission;
using Net;
using Season;
using static Net.GProtocol;

namespace Server;

/// <summary>A season from its start to its end: loading it, and the prizes of its two parts.</summary>
sealed class Seasons : SeasonHandlers
{
    protected internal override void Summarize(A_MAINMENU_LOAD summary)
    {
        // Looks the season up itself, because the season property refuses the request when there
        // is none, and the main menu must load without one.
        if (StoredSeason.Find(db, me.id) is not { } stored)
            return;
        var line = stored.Standings().teams.FindUserTeam()!.rankInfo;
        summary.container.seasonData = new()
        {
            seasonDifficulty = stored.difficulty,
            seriesType = (int)stored.series,
            roundNo = stored.round,
            teamTID = stored.team,
            rankNo = line.ranking,
            win = line.winCount,
            lose = line.loseCount,
            draw = line.drawCount,
        };
    }

    public A_SEASON_LEVEL R_SEASON_LEVEL(R_SEASON_LEVEL m) => new() { levels = Levels() };

    /// <summary>A difficulty opens with a finished regular season at the one before, and is new until it has been played.</summary>
    List<DifficultyRow> Levels()
    {
        // Holds only difficulties that have a row, that is, those started at least once.
        var history = db.All(
                $"SELECT difficulty, started, finished, titles FROM season_level WHERE account = {me.id}",
                r => (r.Int(), (started: r.Int(), finished: r.Int(), titles: r.Int()))
            )
            .ToDictionary();
        var all = SeasonDifficultyTBL.GetList();
        return [.. all.Select(level => Row(level.difficulty))];

        DifficultyRow Row(int difficulty)
        {
            // The level that leads to this one. The first in the chain has none and is open from
            // the start.
            var before = all.FirstOrDefault(level => level.nextDifficulty == difficulty);
            // A difficulty without a row gives zeros for all three counts.
            var own = history.GetValueOrDefault(difficulty);
            // A finished regular season is enough; a title isn't needed. With finished at 1 on the
            // level before, this one is open, and it is new while its own started is 0.
            bool isOpen = before == null || history.GetValueOrDefault(before.difficulty).finished > 0;
            return new()
            {
                difficulty = difficulty,
                playCount = own.started,
                victoryCount = own.titles,
                isEnable = isOpen,
                isNew = isOpen && before != null && own.started == 0,
            };
        }
    }

    /// <summary>
    /// Adds to the stored counts, or makes the row with the first ones. The names right of each
    /// equals sign are the stored values: a row of 1, 0, 0 becomes 1, 1, 0 with finished: 1. Counts
    /// left out add 0.
    /// </summary>
    void CountLevel(int difficulty, int started = 0, int finished = 0, int titles = 0) =>
        db.Run(
            $"""
            INSERT INTO season_level VALUES ({me.id}, {difficulty}, {started}, {finished}, {titles})
            ON CONFLICT DO UPDATE SET started = started + {started}, finished = finished + {finished}, titles = titles + {titles}
            """
        );

    public A_SEASON_START R_SEASON_START(R_SEASON_START m)
    {
        // One season at a time: the old one must be deleted by its end or exit first.
        Require(StoredSeason.Find(db, me.id) == null);
        // An unknown difficulty is refused like a closed one, since neither is found among the
        // enabled levels.
        Require(Levels().Exists(level => level.difficulty == m.selectLv && level.isEnable), Reason.Wrong);
        Require(Season.Utility.IsVaildSeason(m.selectLv, me.team), Reason.Wrong);
        // The columns not named here take the defaults of the table.
        db.Run($"INSERT INTO season (account, difficulty, team, series) VALUES ({me.id}, {m.selectLv}, {me.team}, {Series.PennantRace})");
        CountLevel(m.selectLv, started: 1);
        return new()
        {
            diff = m.selectLv,
            teamTID = me.team,
            seriesType = Series.PennantRace,
        };
    }

    public A_SEASON_LOAD R_SEASON_LOAD(R_SEASON_LOAD m)
    {
        // Having no season is an ordinary answer here, so this must be asked before the season
        // property is used, which would refuse.
        if (StoredSeason.Find(db, me.id) == null)
            return new() { seriesType = Series.Create };
        // Comes before the fixtures are read below, so that the kept match is compared with the
        // schedule as it stands now.
        season.FollowSchedule();
        // A game that was left starts anew if its sides have been turned.
        if (
            KeptMatches.Find(db, me.id, GameMode.Season) is { } left
            && season.Fixtures().Exists(game => game.game == left.matchNo && game.home != left.match.home.teamTID)
        )
            KeptMatches.Close(db, me.id, GameMode.Season);
        return new()
        {
            difficulty = season.difficulty,
            seriesType = season.series,
            myTeamTID = season.team,
            prRoundIndex = season.round,
            allstarGameLeageuNo = season.allStarLeague,
            isMatchPlaying = KeptMatches.Find(db, me.id, GameMode.Season) != null,
            standings = season.Standings().teams.teams.ConvertAll(static team => Row(team.rankInfo)),
            pitching = Totals(season.Lines(pitching: true)),
            batting = Totals(season.Lines(pitching: false)),
        };

        static StandingsRow Row(TeamRankInfo line) =>
            new()
            {
                teamTID = line.teamTID,
                ranking = line.ranking,
                win = line.winCount,
                lose = line.loseCount,
                draw = line.drawCount,
                successive = line.winContinue,
            };
    }

    /// <summary>
    /// Adds up the lines of each team, counter by counter: lines of 3, 1 and 2, 0 give 5, 1. A team
    /// without lines has no row.
    /// </summary>
    static List<TeamTotalsRow> Totals(List<SeasonBatterRow> lines) =>
        lines
            .GroupBy(static line => line.teamTID)
            .Select(static team => new TeamTotalsRow
            {
                teamTID = team.Key,
                counters = [.. Enumerable.Range(0, RecordCounters.count).Select(i => team.Sum(line => line.counters[i]))],
            })
            .ToList();

    public A_SEASON_LOAD_PITCHER R_SEASON_LOAD_PITCHER(R_SEASON_LOAD_PITCHER m)
    {
        var stamina = season.Stamina();
        var answer = new A_SEASON_LOAD_PITCHER();
        foreach (var line in season.Lines(pitching: true))
        {
            // Remove takes the entry out as it reads it, so that only pitchers without a
            // regular-season line are left for the loop below. The team is tested first, so
            // another team's line never takes out an entry of the user's.
            int scale = line.teamTID == season.team && stamina.Remove(line.uid, out int left) ? left : StoredSeason.fullStamina;
            answer.pitchers.Add(
                new()
                {
                    teamTID = line.teamTID,
                    uid = line.uid,
                    counters = line.counters,
                    staminaScale = scale,
                }
            );
        }
        // Those who have pitched only in the post-season.
        foreach (var (uid, scale) in stamina)
            answer.pitchers.Add(
                new()
                {
                    teamTID = season.team,
                    uid = uid,
                    staminaScale = scale,
                }
            );
        return answer;
    }

    public A_SEASON_LOAD_BATTER R_SEASON_LOAD_BATTER(R_SEASON_LOAD_BATTER m) => new() { batters = season.Lines(pitching: false) };

    public A_SEASON_LOAD_ROUND R_SEASON_LOAD_ROUND(R_SEASON_LOAD_ROUND m) =>
        new()
        {
            games = season
                .RegularGames()
                .ConvertAll(static game => new PlayedGameRow
                {
                    gameNo = game.fixture.game,
                    awayScore = game.awayScore,
                    homeScore = game.homeScore,
                    awayPitcherTID = game.awayPitcher,
                    homePitcherTID = game.homePitcher,
                }),
        };

    /// <summary>Asked again after a lost answer, it says the same and pays nothing.</summary>
    public A_SEASON_PENNENTRACE_END R_SEASON_PENNENTRACE_END(R_SEASON_PENNENTRACE_END m)
    {
        // Later stages are let in as well, since a repeated request finds the season already moved
        // on.
        Require(season.series >= Series.PennantResult);
        var teams = season.Standings().teams;
        // A ranking without a row in the table brings no prize, and awards may still add some.
        List<ItemUnit> prizes = [.. SeasonRegularRewardTBL.GetData(season.difficulty, teams.FindUserTeam()!.ranking)?.items ?? []];
        foreach (var award in AwardsWon(teams, m.awards))
            prizes.AddRange(SeasonAwardRewardTBL.GetRewardData(season.difficulty, award)?.items ?? []);

        // The user goes on only if the difficulty has a post-season and the bracket holds his
        // team; otherwise the season is at its end.
        bool goesOn = SeasonDifficultyTBL.GetData(season.difficulty)!.isPostSeason && new Bracket(season).hasUser;
        var next = goesOn ? Series.PostSeason_C : Series.SeasonEnd;
        // Only the first request finds this stage. MoveTo at the end of the block leaves it, so a
        // repeat skips the prizes, the mission and the count.
        if (season.series == Series.PennantResult)
        {
            Give(me, MailKind.Season, Rows(prizes));
            // A user who misses the post-season adds 0 to the mission.
            Progress.Add(me, MissionKind.PostSeason, goesOn ? 1 : 0);
            CountLevel(season.difficulty, finished: 1);
            season.MoveTo((next, 0));
        }
        return new() { nextSeriesType = next, prizes = ToAnswer(prizes) };
    }

    /// <summary>Of the awards claimed for the user's players, those that the stored records bear out.</summary>
    List<SeasonAwardRewardData.Type> AwardsWon(Season.TeamManager teams, List<AwardRow> claims)
    {
        // The stored lines are put into the team objects handed in, because the ranking reads its
        // players from there. Each call adds them again, so it should see a given set of teams
        // once.
        foreach (var line in season.Lines(pitching: false))
            if (CardOf(line) is { } cardTID)
                teams
                    .FindTeam(line.teamTID)
                    ?.recordInfo.batterRecords.Add(RecordCounters.Fill(new BatterRecord(line.uid, cardTID, line.teamTID), line.counters));
        foreach (var line in season.Lines(pitching: true))
            if (CardOf(line) is { } cardTID)
                teams
                    .FindTeam(line.teamTID)
                    ?.recordInfo.pitcherRecords.Add(RecordCounters.Fill(new PitcherRecord(line.uid, cardTID, line.teamTID), line.counters));
        // Awards are ranked within the user's league only. Init and the refresh must both run
        // before IsWon asks for candidates.
        var ranking = new PlayerPosRanking(teams.FindUserTeam()!.league);
        ranking.Init(teams);
        ranking.RefreshPlayerPosRanking(season.difficulty, true, false);
        // Claims for other teams are dropped, and an award claimed twice is paid once.
        return [.. claims.Where(claim => claim.teamTID == season.team).Select(static claim => claim.type).Distinct().Where(IsWon)];

        // The lines of computer teams carry the cardTID as uid. A user's card is looked up, and
        // gives null if he no longer has it, which keeps its line out of the ranking.
        int? CardOf(SeasonBatterRow line) => line.teamTID == season.team ? ownCards.FindCard(line.uid)?.cardTID : (int)line.uid;

        // Only the first candidate wins. An empty list, or none at all, means that the award isn't
        // won.
        bool IsWon(SeasonAwardRewardData.Type award) =>
            PlayerAwardManager.GetCandidates(ranking, Season.Utility.ConvertAwardType(award))?.players is [{ userTeam: true }, ..];
    }

    /// <summary>
    /// Reads the balances when called, so it must come after the prizes have been given.
    /// </summary>
    SeasonPrizes ToAnswer(List<ItemUnit> prizes) =>
        new()
        {
            gold = me.gold,
            cash = me.cash,
            items = Rows(prizes),
        };

    public A_POSTSEASON_LOAD R_POSTSEASON_LOAD(R_POSTSEASON_LOAD m)
    {
        // The bracket is shown from the first post-season series up to its result stage, and
        // refused before and after.
        Require(season.series is >= Series.PostSeason_C and <= Series.SeriesResult);
        var bracket = new Bracket(season);
        // Rounds leave in two ways: roundIndex is the number of games played in a pairing, while
        // roundNumber counts from 1, so round 0 is sent as 1. A state of 0 is an open pairing, 1 a
        // closed one.
        return new()
        {
            allStarWinLeague = season.allStarLeague,
            series = bracket.pairings.ConvertAll(static pairing => new SeriesStateRow
            {
                seriesType = pairing.series,
                seriesMatchNo = pairing.rule.seriesMatchNo,
                roundIndex = pairing.played,
                state = pairing.isOpen ? 0 : 1,
            }),
            seeds = bracket.seeds.ConvertAll(static entry => new SeedRow
            {
                seriesType = (Series)entry.seed.seriesType,
                seriesMatchNo = entry.seed.seriesMatchNo,
                teamTID = entry.teamTID,
                slotNo = entry.seed.slotNo,
            }),
            games = bracket.games.ConvertAll(static game => new MatchInfoEx
            {
                seriesType = game.fixture.series,
                seriesMatchNo = game.fixture.game,
                roundNumber = game.fixture.round + 1,
                awayTeamScore = game.awayScore,
                homeTeamScore = game.homeScore,
                awayPitcherTID = game.awayPitcher,
                homePitcherTID = game.homePitcher,
            }),
            pitchers = season.Lines(pitching: true, postSeason: true),
            batters = season.Lines(pitching: false, postSeason: true),
        };
    }

    /// <summary>Asked again after a lost answer, it says the same and pays nothing.</summary>
    public A_POSTSEASON_END R_POSTSEASON_END(R_POSTSEASON_END m)
    {
        // The final stage passes too, so that a lost answer can be asked for again.
        Require(season.series >= Series.SeriesResult);
        int rank = new Bracket(season).userRank;
        var type = Season.Utility.GetPostSeasonRewardTypeFromRankNo(rank);
        // A rank of 0 or less brings no prize, whatever type was found for it.
        var prizes = rank > 0 ? SeasonPostSeasonRewardTBL.GetData(season.difficulty, type)?.items ?? [] : [];
        // Works as at the end of the regular season: leaving this stage is what stops a second
        // payment.
        if (season.series == Series.SeriesResult)
        {
            // Only rank 1 is a title; any other rank adds 0 to the mission and to the difficulty's
            // count.
            int titles = rank == 1 ? 1 : 0;
            Give(me, MailKind.Season, Rows(prizes));
            Progress.Add(me, MissionKind.Championship, titles);
            CountLevel(season.difficulty, titles: titles);
            season.MoveTo((Series.SeasonEnd, 0));
        }
        return new() { rankNo = rank, prizes = ToAnswer(prizes) };
    }

    public A_SEASON_END R_SEASON_END(R_SEASON_END m)
    {
        // Having no season passes as well, so the request can be repeated after its answer was
        // lost.
        Require(StoredSeason.Find(db, me.id) is null or { series: Series.SeasonEnd });
        Delete();
        return new();
    }

    /// <summary>
    /// Gives the season up at any stage, without prizes; what season_level has counted stays.
    /// </summary>
    public A_SEASON_EXIT R_SEASON_EXIT(R_SEASON_EXIT m)
    {
        Delete();
        return new();
    }

    void Delete()
    {
        // The kept match goes with the season; otherwise the next season would find it and take it
        // for a game of its own.
        KeptMatches.Close(db, me.id, GameMode.Season);
        db.Run($"DELETE FROM season WHERE account = {me.id}");
    }
}
