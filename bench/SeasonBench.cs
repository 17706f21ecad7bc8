/*
 * Simulates seasons game by game without a window and prints rates, with a mark on those outside
 * the expected range. Run prepares the tables and the random seed, then plays each season in a
 * SeasonBench of its own. Play takes the regular games of the schedule in order: Field builds both
 * teams, the match is simulated, and Book adds the outcome to dictionaries keyed by team. Because
 * starters and stamina depend on the games before, the order of the games matters. PrintRates
 * works on all the seasons together, PrintLeaders on the first alone.
 */
using System.Diagnostics;
using Engine;
using Match;
using Season;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Bench;

/// <summary>Simulates whole seasons and prints their figures, to be held against those of a real league.</summary>
sealed class SeasonBench(int difficulty)
{
    /// <summary>What the seasons of a top league lie between, for a team and a game where it isn't a rate or a season's count.</summary>
    internal static readonly Dictionary<string, (double least, double most)> realLeague = new()
    {
        ["runs"] = (4.1, 4.8),
        ["average"] = (0.245, 0.26),
        ["balls-in-play"] = (0.293, 0.303),
        ["doubles"] = (1.6, 1.8),
        ["triples"] = (0.13, 0.19),
        ["home-runs"] = (0.95, 1.4),
        ["strikeouts"] = (0.19, 0.235),
        // A quick game books a hit batter as walked.
        ["walks-and-hit-batters"] = (0.084, 0.104),
        ["steals"] = (0.45, 0.75),
        ["steals-safe"] = (0.7, 0.8),
        ["errors"] = (0.5, 0.65),
        ["double-plays"] = (0.68, 0.87),
        ["best-wins"] = (96, 111),
        ["worst-wins"] = (47, 66),
        ["pitchers-a-game"] = (3.7, 4.4),
        ["complete-games"] = (42, 128),
        ["saves"] = (0.24, 0.27),
        ["busiest-pitcher"] = (74, 88),
        ["pitchers-most-valuable"] = (0.05, 0.5),
    };

    /// <summary>
    /// Season totals of each team so far, made by Book at the team's first game.
    /// </summary>
    readonly Dictionary<int, TeamRecord> records = [];
    readonly Dictionary<int, int> games = [],
        wins = [];
    /// <summary>
    /// Teams are built anew for each game, so what must last from one game to the next is kept
    /// here: Field applies it, Book updates it.
    /// </summary>
    readonly StaffStamina staffs = new();

    /// <summary>Of both leagues, and at each length that a season can have.</summary>
    readonly List<IRecord> mostValuable = [];
    /// <summary>
    /// Errors and double plays count both sides of a game; busiest is the most games by one
    /// pitcher, and refused the games that fail the servers' checks.
    /// </summary>
    int errors,
        doublePlays,
        busiest,
        refused;

    /// <summary>This team gets ten points on every rating.</summary>
    int boostedTeam;

    [Command("season", "[seasons] [difficulty]: simulated seasons, their rates and leaders")]
    public static int Run(string[] args)
    {
        // Arguments that aren't whole numbers are dropped before the positions count, so "x 20 3"
        // means 20 seasons at difficulty 3.
        int[] numbers = [.. args.Where(arg => int.TryParse(arg, out _)).Select(int.Parse)];
        Engine.Log.enabled = false;
        Engine.Log.written += (level, text) =>
        {
            if (level == LogLevel.Error)
                Console.Error.WriteLine(text);
        };
        Host.platform = new HeadlessPlatform();
        AppTables.OnRegisters();
        TableManager.Inst.Initialize(false);
        // A fixed seed, so that a change in the figures between two runs doesn't come from another
        // seed.
        Chance.Play.Seed(1);
        var levels = SeasonDifficultyTBL.GetList();
        // Without a second number the middle level is taken: of five the third, of four also the
        // third.
        int difficulty = numbers.Length > 1 ? numbers[1] : levels[levels.Count / 2].difficulty;

        var seasons = new List<SeasonBench>();
        var memory = new List<long>();
        var total = new TeamTotalRecord(0, 0);
        var watch = new Stopwatch();
        for (int i = 0; i < (numbers.Length > 0 ? numbers[0] : 10); i++)
        {
            // The watch runs only during Play, so that adding up and collecting garbage don't
            // count in the time for a game.
            watch.Start();
            seasons.Add(new SeasonBench(difficulty).Play());
            watch.Stop();
            // The records must be added to the total before they are cleared below.
            foreach (var club in seasons[i].records.Values)
                total.Add(club);
            // Only the first season's leaders are shown; other records would hide what the matches leave in memory.
            if (i > 0)
                seasons[i].records.Clear();
            // True forces a collection first, so the figure is of memory still in use.
            memory.Add(GC.GetTotalMemory(true));
        }
        PrintRates(seasons, total, watch.Elapsed);
        // Growth from the end of the first season to the end of the last, divided by the steps
        // between: ten seasons make nine steps, so 90 KB more gives 10. With a single season the
        // divisor is kept at 1 and the result is 0.
        Print("kb-more-a-season", (memory[^1] - memory[0]) / 1024.0 / Math.Max(1, memory.Count - 1));
        // Sorted by wins in the first season only; of 30 teams it is the one at index 15, with 15
        // below it.
        int team = seasons[0].wins.OrderBy(pair => pair.Value).ElementAt(seasons[0].wins.Count / 2).Key;
        Print("middle-team-wins", seasons.Average(season => season.wins[team]));
        // One more season in which only this team is raised, to be held against the average
        // printed just before. It is played after the rates, so it doesn't enter them.
        Print(
            "with-ten-points-more",
            new SeasonBench(difficulty) { boostedTeam = team }
                .Play()
                .wins[team]
        );
        seasons[0].PrintLeaders();
        return 0;
    }

    /// <summary>
    /// Counts add up in the fields and are never reset here, so call it once for each instance. It
    /// returns the instance to allow chaining.
    /// </summary>
    SeasonBench Play()
    {
        var setUp = new DataManager(GameMode.Season);
        // The schedule is that of the longest season, whatever difficulty is simulated; the
        // difficulty given to the class goes into building the teams and the rankings.
        int fullSeason = SeasonDifficultyTBL.GetList().MaxBy(row => row.matchCount)!.difficulty;
        foreach (var game in SeasonDifficultyTBL.GetMatchList(fullSeason)!.Where(game => game.type == SeasonScheduleData.Type.Regular))
        {
            // The one DataManager serves for all games, so it is initialized again before each,
            // and the settings below are made after that.
            setUp.Initialize();
            setUp.setInfo.extendedInning = byte.MaxValue;
            setUp.setInfo.stadiumTID = TeamInfoTBL.GetData(game.homeTeamTID)!.stadiumTID;
            var away = Field(setUp, FieldType.Away, game.awayTeamTID);
            var home = Field(setUp, FieldType.Home, game.homeTeamTID);
            if (!Instance.Simulate(setUp))
                throw new InvalidOperationException($"Game {game.matchNo} failed.");
            var result = setUp.gameResult;
            // A refused game is still booked below; it only raises this count.
            refused += IsTaken(result) ? 0 : 1;
            // The win depends on the side's own score difference, so a tie is a win for neither.
            Book(away, result.awayTeamRecord!, result.awayDeltaScore > 0);
            Book(home, result.homeTeamRecord!, result.homeDeltaScore > 0);
            errors += result.gameScore!.awayRecord.errors + result.gameScore.homeRecord.errors;
            doublePlays += result.gameSituation!.lstInfo.Count(play => play.situation == GameSituationType.GDP);
            // Each game counts for two teams, so with 30 teams a length of 162 is reached when the
            // sum is 4860, after 2430 games. The sum is compared, not each team's own count.
            // FirstOrDefault gives 0 when no length fits, which the pattern rejects, and only one
            // award is made if two levels share a length.
            if (seasonLengths.FirstOrDefault(length => games.Values.Sum() == length * records.Count) is > 0 and var ended)
                AddMostValuable(ended);
        }
        busiest = records.Values.Max(static team => team.pitcherRecords.Max(static pitcher => pitcher[P.Game]));
        staffs.Clear();
        return this;
    }

    /// <summary>The awards must be fair in short and in long seasons.</summary>
    static int[] seasonLengths => [.. SeasonDifficultyTBL.GetList().Select(static row => row.matchCount)];

    /// <summary>
    /// Fills a fresh set of teams with the records up to now, ranks each league and keeps the
    /// record of the first candidate. It needs a record for every team in that set, or the lookup
    /// throws.
    /// </summary>
    void AddMostValuable(int length)
    {
        var teams = new Season.TeamManager(Season.Config.maxTeamCount);
        teams.AddSeasonTeams(difficulty, 0, new(Season.Config.maxRankGroup));
        foreach (var team in teams.teams)
        {
            // Records have to be in place before the ranking is initialized from these teams.
            team.recordInfo.ApplyGameRecord(records[team.teamTID]);
            team.rankInfo.ApplyTeamRecord(length, 0, 0, 0);
        }
        foreach (int league in teams.leagues)
        {
            var ranking = new PlayerPosRanking(league);
            ranking.Init(teams);
            ranking.RefreshPlayerPosRanking(difficulty, isForce: true, isAllStar: false);
            var winner = PlayerAwardManager.GetCandidates(ranking, PlayerAwardType.Season_MVP)!.GetFirstPlayer()!;
            // The type of the record is what counts later: PrintRates takes the share of
            // PitcherRecord among them.
            mostValuable.Add(winner.record);
        }
    }

    /// <summary>Whether the servers believe the report of this game.</summary>
    static bool IsTaken(GameResult result)
    {
        // Each record is checked together with its side's score. The faults are looked for only if
        // the records are whole.
        var (away, home) = (result.awayTeamRecord!, result.homeTeamRecord!);
        return Server.BoxScore.IsWhole(away, result.awayScore, home, result.homeScore)
            && !Server.BoxScore.FindFaults(away, result.awayScore, home, result.homeScore).Any();
    }

    TeamInfo Field(DataManager setUp, FieldType side, int teamTID)
    {
        // The games booked so far choose the starter in turn: with five in the rotation, games 0
        // and 5 get the same one. Book raises the count, so this must run before the game is
        // booked.
        int starter = games.GetValueOrDefault(teamTID) % LineupCountDefine.PitcherLineupCount;
        Factory.Team.BuildSeasonAITeam(setUp, side, difficulty, teamTID, starter, false);
        var team = setUp.teamMgr.GetTeam(side)!;
        // The field stays 0 in ordinary seasons and is set only for the extra one in Run.
        if (teamTID == boostedTeam)
            foreach (var card in team.players.OfType<PlayerBase>())
                for (PlayerStat stat = 0; stat < PlayerStat.Max; stat++)
                    card.playerStats.Need(PlayerBase.StatCategory.Buff).Set(stat, 10);
        // Has to follow the building of the team, which makes the players it applies to.
        staffs.Apply(team);
        return team;
    }

    /// <summary>
    /// The caller passes the same team that Field returned, since the stamina is kept from it
    /// together with the game's record.
    /// </summary>
    void Book(TeamInfo team, TeamRecord game, bool hasWon)
    {
        int id = team.teamTID;
        games[id] = games.GetValueOrDefault(id) + 1;
        wins[id] = wins.GetValueOrDefault(id) + (hasWon ? 1 : 0);
        // The season's record is created at the first game, so the number of records is the number
        // of teams that have played.
        if (!records.TryGetValue(id, out var season))
            records[id] = season = new(id, id, false);
        game.batterRecords.ForEach(record => season.AddBatterRecord(record));
        game.pitcherRecords.ForEach(record => season.AddPitcherRecord(record));
        staffs.Keep(team, game);
    }

    static void Print(string name, double value)
    {
        // The name is also the key of the range. A name without one is printed bare and never
        // marked.
        string range = realLeague.TryGetValue(name, out var real) ? FormattableString.Invariant($" ({real.least} to {real.most})") : "";
        // Both ends belong to the range: 4.8 runs pass, while 5 prints "runs 5 (4.1 to 4.8)
        // OUTSIDE".
        bool isOutside = range != "" && (value < real.least || value > real.most);
        Console.WriteLine(FormattableString.Invariant($"{name} {value:0.###}{range}{(isOutside ? " OUTSIDE" : "")}"));
    }

    static void PrintRates(List<SeasonBench> seasons, TeamTotalRecord total, TimeSpan time)
    {
        var batting = total.batterRecords;
        // Counts each game once for each team, so a division by it gives a figure for one team and
        // one game. As a double it also keeps whole counts from being cut off when divided.
        double games = seasons.Sum(season => season.games.Values.Sum());
        Print("runs", batting[B.Runs] / games);
        Print("average", batting.AVG);
        // At-bats leave out sacrifices, so these are added; strikeouts and home runs never reach a
        // fielder. With 34 at-bats, 1 sacrifice, 8 strikeouts and 1 home run 26 remain, and 9 hits
        // give 8 / 26, about 0.308.
        int inPlay = batting.AB + batting[B.SacrificeHit] - batting[B.StrikeOut] - batting[B.Homerun];
        Print("balls-in-play", (double)(batting.HIT - batting[B.Homerun]) / inPlay);
        Print("doubles", batting[B.Hit2] / games);
        Print("triples", batting[B.Hit3] / games);
        Print("home-runs", batting[B.Homerun] / games);
        Print("strikeouts", (double)batting[B.StrikeOut] / batting[B.Bat]);
        Print("walks-and-hit-batters", (double)(batting[B.Balls] + batting[B.BallD]) / batting[B.Bat]);
        Print("steals", batting[B.StealSuccess] / games);
        Print("steals-safe", (double)batting[B.StealSuccess] / batting[B.StealTry]);
        Print("errors", seasons.Sum(season => season.errors) / games);
        Print("double-plays", seasons.Sum(season => season.doublePlays) / games);
        Print("best-wins", seasons.Average(season => season.wins.Values.Max()));
        Print("worst-wins", seasons.Average(season => season.wins.Values.Min()));
        Print("refused-by-the-servers", seasons.Sum(season => season.refused));
        Print("pitchers-a-game", total.pitcherRecords[P.Game] / games);
        // For a season of all teams together, unlike the figures around it.
        Print("complete-games", (double)total.pitcherRecords[P.CG] / seasons.Count);
        Print("saves", total.pitcherRecords[P.Save] / games);
        Print("busiest-pitcher", seasons.Average(season => season.busiest));
        Print(
            "pitchers-most-valuable",
            seasons.SelectMany(static season => season.mostValuable).Average(static player => player is PitcherRecord ? 1.0 : 0)
        );
        // Halved, because two team games are one simulated game.
        Print("ms-a-game", time.TotalMilliseconds / (games / 2));
    }

    /// <summary>
    /// Needs the records of its season, which Run clears for all but the first.
    /// </summary>
    void PrintLeaders()
    {
        int played = games.Values.Max();
        var batters = records.Values.SelectMany(team => team.batterRecords).ToList();
        var pitchers = records.Values.SelectMany(team => team.pitcherRecords).ToList();
        // Leaves out batters with few turns, whose average means little: after 162 games at least
        // 503 are needed, as 162 * 3.1 is 502.2.
        Leaders("average", batters.Where(r => r[B.Bat] >= played * 3.1), r => r.AVG);
        Leaders("home runs", batters, r => r[B.Homerun]);
        Leaders("wins", pitchers, r => r[P.Win]);
        // At least one inning for each game played. The ERA is negated because Leaders puts the
        // highest first and here the lowest is best.
        Leaders("ERA", pitchers.Where(r => r.Inning >= played), r => -r.ERA);
        Leaders("saves", pitchers, r => r[P.Save]);
        Leaders("innings", pitchers, r => MathF.Floor(r.Inning));
        Leaders("games pitched", pitchers, r => r[P.Game]);
    }

    /// <summary>
    /// Takes the five with the highest merit; Abs removes the sign that ERA was given for sorting.
    /// </summary>
    static void Leaders<T>(string title, IEnumerable<T> players, Func<T, float> merit)
        where T : IRecord
    {
        var best = players.OrderByDescending(merit).Take(5);
        Console.WriteLine(
            $"{title}: {string.Join(", ", best.Select(r => $"{PlayerTBL.GetData(r.cardTID)?.name} {Math.Abs(merit(r)):0.###}"))}"
        );
    }
}
