using Season;

namespace Server;

/// <summary>The post-season as the final standings and the played games make it.</summary>
sealed class Bracket
{
    public sealed class Pairing(PostSeasonMatchData rule)
    {
        public readonly PostSeasonMatchData rule = rule;

        /// <summary>The first and the second slot; 0 while one waits for its team.</summary>
        public readonly int[] teams = new int[2],
            wins = new int[2];
        public int played;

        public Series series => (Series)rule.seriesType;
        public int winner => Array.FindIndex(wins, count => count >= rule.victoryPoint) is >= 0 and var slot ? teams[slot] : 0;
        public bool isOpen => winner == 0;
    }

    public readonly List<Pairing> pairings = [.. SeasonPostSeasonTBL.GetMatchDataList().Select(static rule => new Pairing(rule))];
    public readonly List<(PostSeasonSeedData seed, int teamTID)> seeds;
    public readonly List<PlayedGame> games;
    readonly int userTeam;

    public Bracket(StoredSeason season)
    {
        userTeam = season.team;
        seeds = PostSeason.GetSeeds(season.Standings().ranking);
        games = season.Games(Series.PostSeason_C, Series.PostSeason_S);
        foreach (var (seed, teamTID) in seeds)
            Find((Series)seed.seriesType, seed.seriesMatchNo)!.teams[seed.slotNo - 1] = teamTID;
        foreach (var game in games)
        {
            var pairing = Find(game.fixture.series, game.fixture.game)!;
            pairing.played++;
            if (game.awayScore != game.homeScore)
                pairing.wins[Array.IndexOf(pairing.teams, game.awayScore > game.homeScore ? game.fixture.away : game.fixture.home)]++;
            if (!pairing.isOpen && Find(pairing.series + 1, pairing.rule.nextSeriesMatchNo) is { } next)
                next.teams[SlotOf(PostSeasonSchedule.GetNextSlot(pairing.rule, season.allStarLeague))] = pairing.winner;
        }
    }

    static int SlotOf(int teamKey) => teamKey == PostSeasonSchedule.firstTeamKey ? 0 : 1;

    Pairing? Find(Series series, int number) => pairings.Find(pairing => pairing.series == series && pairing.rule.seriesMatchNo == number);

    /// <summary>The last series that the user has reached; null when he has no place.</summary>
    Pairing? userPairing => pairings.Where(pairing => pairing.teams.Contains(userTeam)).MaxBy(static pairing => pairing.series);

    public bool hasUser => userPairing != null;

    /// <summary>1 for the champion to 5; 0 without a place.</summary>
    public int userRank => userPairing is { } last ? Season.Utility.GetPostSeasonSeriesRankNo(last.series, last.winner == userTeam) : 0;

    /// <summary>A game for each series that was open when that round began.</summary>
    public List<Fixture> Fixtures(Series series, int round)
    {
        var pattern = SeasonPostSeasonTBL.GetScheduleDataList((int)series);
        var (away, home) = (SlotOf(pattern[round % pattern.Count].awayTeam), SlotOf(pattern[round % pattern.Count].homeTeam));
        return pairings
            .FindAll(pairing => pairing.series == series && (pairing.isOpen || pairing.played > round))
            .ConvertAll(pairing => new Fixture(series, round, pairing.rule.seriesMatchNo, pairing.teams[away], pairing.teams[home]));
    }

    /// <summary>A winner is in his next series at once, so the user's last series is decided only when his post-season is over.</summary>
    public (Series series, int round) Next(Series series, int round)
    {
        if (userPairing is not { isOpen: true })
            return (Series.SeriesResult, 0);
        return pairings.Exists(pairing => pairing.series == series && pairing.isOpen) ? (series, round + 1) : (series + 1, 0);
    }
}
