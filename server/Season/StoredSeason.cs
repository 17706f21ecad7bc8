/*
 * Keeps an account's season in the database: one row says where it stands, while games, player
 * lines and pitcher stamina have tables of their own. Find loads that row; changed fields reach it
 * only through Save, which MoveTo calls itself, whereas games, lines and stamina are written at
 * once. Fixtures gives the games of the open round, Add stores a result, and Next works out a
 * place that can be handed to MoveTo. Rounds count from 0 here but from 1 in the schedule.
 */
using Season;
using static Net.GProtocol;

namespace Server;

/// <summary>A game of the season. In the post-season its number is that of its series.</summary>
record Fixture(Series series, int round, int game, int away, int home)
{
    public bool Has(int team) => away == team || home == team;
}

sealed record PlayedGame(Fixture fixture, int awayScore, int homeScore, int awayPitcher, int homePitcher, GameEarnings earnings);

/// <summary>One account's season in the database. Standings and bracket are worked out from its games.</summary>
sealed class StoredSeason(Db db, int account)
{
    /// <summary>
    /// The upper bound for stored stamina; SetStamina clamps to it.
    /// </summary>
    public const int fullStamina = (int)PlayerBase.Stamina.scaleUnit;

    public int difficulty { get; private init; }
    public int team { get; private init; }
    public Series series { get; private set; }

    /// <summary>The index of the open round.</summary>
    public int round { get; private set; }
    public int allStarLeague { get; set; }
    public string derby { get; set; } = "";

    /// <summary>When the user's latest game ended.</summary>
    public long lastGame { get; set; }

    /// <summary>
    /// Looked up again at each use. The difficulty must have schedule data, or the members that
    /// read it fail.
    /// </summary>
    public SeasonScheduleData schedule => SeasonDifficultyTBL.GetScheduleData(difficulty)!;

    /// <summary>None outside the regular season.</summary>
    public SeasonScheduleData.Type day => series == Series.PennantRace ? DayOf(round) : SeasonScheduleData.Type.None;

    /// <summary>
    /// Index 0 is looked up as round 1. A round that the schedule lacks gives the enum's default
    /// rather than an exception.
    /// </summary>
    public SeasonScheduleData.Type DayOf(int roundIndex) => schedule.dicRounds.GetValueOrDefault(roundIndex + 1)?.type ?? default;

    /// <summary>
    /// Null when the account has no season. The initializer runs from top to bottom and reads one
    /// column after another, so its order must match that of the SELECT.
    /// </summary>
    public static StoredSeason? Find(Db db, int account) =>
        db.One(
            $"SELECT difficulty, team, series, round, allStarLeague, derby, lastGame FROM season WHERE account = {account}",
            r => new StoredSeason(db, account)
            {
                difficulty = r.Int(),
                team = r.Int(),
                series = (Series)r.Int(),
                round = r.Int(),
                allStarLeague = r.Int(),
                derby = r.Text(),
                lastGame = r.Long(),
            }
        );

    /// <summary>
    /// Difficulty and team are left out because they are fixed once the object is made.
    /// </summary>
    public void Save() =>
        db.Run(
            $"UPDATE season SET series = {series}, round = {round}, allStarLeague = {allStarLeague}, derby = {derby}, lastGame = {lastGame} WHERE account = {account}"
        );

    /// <summary>The pitchers are rested for a new stage and for the all-star game.</summary>
    public void MoveTo((Series series, int round) place)
    {
        // Compared before the assignment, which would make the two equal. The day below has to be
        // read after it, since it depends on the new series and round.
        bool isNewStage = place.series != series;
        (series, round) = place;
        if (isNewStage || day == SeasonScheduleData.Type.AllStar)
            db.Run($"DELETE FROM season_stamina WHERE account = {account}");
        Save();
    }

    /// <summary>The games of the open round, played or not.</summary>
    public List<Fixture> Fixtures()
    {
        if (series.IsPostSeason())
            return new Bracket(this).Fixtures(series, round);
        // Stages outside the regular season and the post-season have no fixtures, and a home run
        // day has none either, whatever matches the schedule lists for it.
        if (series != Series.PennantRace || day == SeasonScheduleData.Type.Homerun)
            return [];
        return schedule
            .lstMatchs.FindAll(game => game.round == round + 1)
            .ConvertAll(game => new Fixture(series, round, game.matchNo, game.awayTeamTID, game.homeTeamTID));
    }

    /// <summary>What follows the open round, as far as its games so far tell.</summary>
    public (Series series, int round) Next()
    {
        if (series.IsPostSeason())
            return new Bracket(this).Next(series, round);
        // The next index is round + 1, and its key in the schedule is round + 2. With index 9
        // open, key 11 is looked up: if it exists, index 10 follows; if not, the regular season is
        // over and the round stays 9.
        return schedule.dicRounds.ContainsKey(round + 2) ? (series, round + 1) : (Series.PennantResult, round);
    }

    /// <summary>In the order in which they were played.</summary>
    public List<PlayedGame> Games(Series first, Series last, int fromRound = 0) =>
        db.All(
            $"""
            SELECT series, round, game, away, home, awayScore, homeScore, awayPitcher, homePitcher, gameGold, recordGold, mvpGold, exp
            FROM season_game WHERE account = {account} AND series BETWEEN {first} AND {last} AND round >= {fromRound}
            ORDER BY series, round, game
            """,
            r => new PlayedGame(
                new((Series)r.Int(), r.Int(), r.Int(), r.Int(), r.Int()),
                r.Int(),
                r.Int(),
                r.Int(),
                r.Int(),
                new()
                {
                    gainMoney = r.Long(),
                    gainRecMoney = r.Long(),
                    gainMvpMoney = r.Long(),
                    gainExpPoint = r.Long(),
                }
            )
        );

    public List<PlayedGame> RegularGames() => Games(Series.PennantRace, Series.PennantRace);

    /// <summary>
    /// The client takes the sides of a game from the schedule. In a newer release that may have turned some games that were played before.
    /// </summary>
    public void FollowSchedule()
    {
        // Each stored game needs its match number in the schedule, exactly once; a missing or
        // duplicate number throws.
        var homes = schedule.lstMatchs.ToDictionary(static game => game.matchNo, static game => game.homeTeamTID);
        // SQL takes the right-hand values from the row as it was, so the pairs swap without a
        // temporary: away 3, home 5 becomes away 5, home 3, and the same team still wins. A second
        // run finds the sides matching and changes nothing.
        foreach (var game in RegularGames().ConvertAll(static played => played.fixture))
            if (game.home != homes[game.game])
                db.Run(
                    $"""
                    UPDATE season_game SET
                        (away, home, awayScore, homeScore, awayPitcher, homePitcher) = (home, away, homeScore, awayScore, homePitcher, awayPitcher)
                    WHERE account = {account} AND series = {game.series} AND round = {game.round} AND game = {game.game}
                    """
                );
    }

    /// <summary>
    /// The query sets only a lowest round, so this holds the open round alone as long as no later
    /// one has games.
    /// </summary>
    public List<PlayedGame> GamesOfRound() => Games(series, series, round);

    /// <summary>
    /// The values go in by position and must keep the order of the table's columns. Standings and
    /// Starter read these rows, so their results change once a game is added.
    /// </summary>
    public void Add(PlayedGame played)
    {
        var (game, earned) = (played.fixture, played.earnings);
        db.Run(
            $"""
            INSERT INTO season_game VALUES ({account}, {game.series}, {game.round}, {game.game}, {game.away}, {game.home},
                {played.awayScore}, {played.homeScore}, {played.awayPitcher}, {played.homePitcher},
                {earned.gainMoney}, {earned.gainRecMoney}, {earned.gainMvpMoney}, {earned.gainExpPoint})
            """
        );
    }

    /// <summary>The thirty teams with their wins and losses, ranked.</summary>
    public (Season.TeamManager teams, TeamRankingEx ranking) Standings()
    {
        var teams = new Season.TeamManager(Season.Config.maxTeamCount);
        var ranking = new TeamRankingEx(Season.Config.maxRankGroup);
        teams.AddSeasonTeams(difficulty, team, ranking);
        foreach (var game in RegularGames())
        {
            // Each side gets the score difference from its own view: 3 to 5 counts as -2 for the
            // away team and +2 for the home team.
            teams.FindTeam(game.fixture.away)?.rankInfo.ApplyGameResult(game.awayScore - game.homeScore);
            teams.FindTeam(game.fixture.home)?.rankInfo.ApplyGameResult(game.homeScore - game.awayScore);
        }
        // Has to wait until the results of all games are in, as the ranks follow from them.
        ranking.ApplyRanking();
        return (teams, ranking);
    }

    /// <summary>Each team goes through its rotation; a series starts it anew.</summary>
    public int Starter(int teamTID) =>
        db.One(
            $"SELECT count(*) FROM season_game WHERE account = {account} AND series = {series} AND {teamTID} IN (away, home)",
            r => r.Int()
        ) % Season.Team.Value.MaxStarter;

    /// <summary>What each player has done in the regular season, or in the games after it.</summary>
    public List<SeasonBatterRow> Lines(bool pitching, bool postSeason = false) =>
        db.All(
            $"""
            SELECT team, player, counters FROM season_line
            WHERE account = {account} AND postSeason = {postSeason} AND pitching = {pitching} ORDER BY team
            """,
            r => new SeasonBatterRow
            {
                teamTID = r.Int(),
                uid = r.Long(),
                counters = Parse(r.Text()),
            }
        );

    /// <summary>Counts a game of the open stage.</summary>
    public void AddLines(bool pitching, int teamTID, List<PlayerLine> lines)
    {
        // Taken from the open stage, so a game's lines must be added before MoveTo leaves that
        // stage.
        bool postSeason = series.IsPostSeason();
        foreach (var line in lines)
        {
            // Null for a player without a line, whose counters then start from 0.
            var before = db.One(
                $"""
                SELECT counters FROM season_line
                WHERE account = {account} AND postSeason = {postSeason} AND pitching = {pitching} AND team = {teamTID} AND player = {line.uid}
                """,
                r => Parse(r.Text())
            );
            // Sums by position, so a counter must keep its place from game to game. Each sum stops
            // at 65535: 65530 and 10 more give 65535.
            string sums = string.Join(' ', line.counters.Select((count, i) => Math.Min(ushort.MaxValue, count + (before?[i] ?? 0))));
            db.Run($"INSERT OR REPLACE INTO season_line VALUES ({account}, {postSeason}, {pitching}, {teamTID}, {line.uid}, {sums})");
        }
    }

    /// <summary>
    /// Reverses the join in AddLines: numbers parted by single spaces, in the same order.
    /// </summary>
    static List<int> Parse(string counters) => [.. counters.Split(' ').Select(int.Parse)];

    /// <summary>
    /// A card without a row is missing here. MoveTo rests the pitchers by deleting their rows, so a
    /// missing card counts as rested.
    /// </summary>
    public Dictionary<long, int> Stamina() =>
        db.All($"SELECT card, scale FROM season_stamina WHERE account = {account}", r => (r.Long(), r.Int())).ToDictionary();

    /// <summary>
    /// Cards that are not in the rows keep what they had.
    /// </summary>
    public void SetStamina(List<StaminaRow> rows)
    {
        foreach (var row in rows)
            db.Run(
                $"INSERT OR REPLACE INTO season_stamina VALUES ({account}, {row.cardUID}, {Math.Clamp(row.staminaScale, 0, fullStamina)})"
            );
    }
}
