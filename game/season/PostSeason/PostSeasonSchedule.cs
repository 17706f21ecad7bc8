/*
 * Runs one best-of series, from its empty slots to its winner's place in the next stage. The
 * constructor takes the rule, ApplyMatchSchedule seats the seeded teams and makes the games, and
 * RefreshSeries recounts the results after a round. Once a side has enough wins, AdjustNextSeries
 * fills the waiting slot of the next series, whose ApplyMatchTeam swaps the placeholder key in its
 * games for the real team. The series of the next stage must therefore be in the bracket, with
 * their games made, before this one ends.
 */
namespace Season;

/// <summary>One series of the post-season.</summary>
public sealed class PostSeasonSchedule
{
    /// <summary>Stands in place of a team's id, in the slot and in its games, until the team is known.</summary>
    public const int firstTeamKey = -1,
        secondTeamKey = -2;

    /// <summary>One of the two slots.</summary>
    public sealed class TEAM(int seedNo, int teamKey)
    {
        /// <summary>Below 1 while it waits for the winner of an earlier series.</summary>
        public int seedNo { get; internal set; } = seedNo;
        /// <summary>
        /// Holds the slot's negative key until SetTeam finds a team, so games made earlier carry
        /// the key too.
        /// </summary>
        public int teamTID { get; private set; } = teamKey;
        public bool isUserTeam { get; private set; }
        public int winCount { get; private set; }
        public int loseCount { get; private set; }
        public int drawCount { get; private set; }

        int gamePoint => winCount;
        public bool isValid => seedNo != 0;

        /// <summary>The team's rotation starts anew.</summary>
        public void SetTeam(Team? team)
        {
            // A team that was not found leaves the slot with its key.
            if (team == null)
                return;
            (teamTID, isUserTeam) = (team.teamTID, team.isUserTeam);
            team.SetGameCount(0);
        }

        /// <summary>
        /// Replaces the counts rather than adding to them, as the caller passes full totals.
        /// </summary>
        public void SetResult(int win, int lose, int draw) => (winCount, loseCount, drawCount) = (win, lose, draw);

        public override string ToString() =>
            $"TEAM : {teamTID}/{(isUserTeam ? "User" : "AI")}, SEED : {seedNo}, RESULT : {winCount}/{loseCount}/{drawCount}, {gamePoint}";
    }

    readonly int leagueType;
    public readonly Series seriesType;

    /// <summary>Its number within the stage, and the game number of all its games.</summary>
    public readonly int seriesMatchNo;

    /// <summary>Where the winner goes: a series of the next stage, and the key of a slot.</summary>
    public readonly int nextSeriesMatchNo,
        nextSeriesSlotNo;
    public readonly int maxWinCount;
    public readonly TEAM firstTeam,
        secondTeam;
    public readonly MatchSchedule matchSchedule = new(0);

    /// <summary>
    /// Null until the series is decided, then one of the two slots above; isSeriesEnding rests on
    /// it.
    /// </summary>
    TEAM? winTeam { get; set; }
    TEAM? loseTeam { get; set; }

    /// <summary>
    /// The most games that a series without draws can take: 3 wins needed gives 2 * 3 - 1 = 5.
    /// </summary>
    int minMatchCount => 2 * maxWinCount - 1;
    public int playedCount => games.Count(static game => game.isMatchEnd);
    public bool isSeriesEnding => winTeam != null;
    public bool isSeriesEnable => secondTeam.seedNo > 0 && games.Count > 0;
    public bool isUserMatch => firstTeam.isUserTeam || secondTeam.isUserTeam;
    /// <summary>
    /// The slot's key, not a team, while the slot waits.
    /// </summary>
    public int firstTeamTID => firstTeam.teamTID;
    public int secondTeamTID => secondTeam.teamTID;
    public int winTeamTID => winTeam?.teamTID ?? 0;

    List<MatchInfo> games => matchSchedule.matchInfos;

    public PostSeasonSchedule(PostSeasonMatchData rule, int allStarWinLeague)
    {
        (leagueType, seriesType, seriesMatchNo) = (rule.leagueType, (Series)rule.seriesType, rule.seriesMatchNo);
        (nextSeriesMatchNo, nextSeriesSlotNo) = (rule.nextSeriesMatchNo, GetNextSlot(rule, allStarWinLeague));
        maxWinCount = rule.victoryPoint;
        firstTeam = new(rule.firstSeedNo, firstTeamKey);
        secondTeam = new(rule.secondSeedNo, secondTeamKey);
    }

    /// <summary>The league that won the all-star game has the first slot of the final.</summary>
    public static int GetNextSlot(PostSeasonMatchData rule, int allStarWinLeague)
    {
        // Outside the stage before the final, or with no all-star winner, the rule's own slot
        // stands. If league 2 won, its champion goes to slot -1 and the other league's to -2, so
        // the two never claim the same slot.
        if ((Series)rule.seriesType != Series.PostSeason_A || allStarWinLeague < 1)
            return rule.nextSeriesSeedNo;
        return rule.leagueType == allStarWinLeague ? firstTeamKey : secondTeamKey;
    }

    TEAM? Slot(int teamKey) =>
        teamKey switch
        {
            firstTeamKey => firstTeam,
            secondTeamKey => secondTeam,
            _ => null,
        };

    TEAM? Find(int teamTID) =>
        teamTID == firstTeamTID ? firstTeam
        : teamTID == secondTeamTID ? secondTeam
        : null;

    /// <summary>Places the seeded teams and makes the games.</summary>
    public bool ApplyMatchSchedule(SeasonManager sMgr)
    {
        var pattern = Utility.GetPostSeasonScheduleList(seriesType);
        // An empty pattern must stop here, or the loop below would add nothing and never end.
        if (pattern.Count == 0)
            return false;
        matchSchedule.Reset(minMatchCount);
        // Teams are seated before the games are made, because each game copies the slot's id at
        // that moment. Unseeded slots are left to ApplyMatchTeam.
        foreach (var slot in (TEAM[])[firstTeam, secondTeam])
            if (slot.seedNo > 0)
                slot.SetTeam(sMgr.teamMgr.FindTeamBySeedNo(slot.seedNo));
        // Each pass adds the whole pattern, so there may be more games than needed: a pattern of 2
        // rows for 5 games makes 6.
        while (games.Count < minMatchCount)
            MakeUpSchedule(games.Count + 1, pattern);
        return games.Count > 0;
    }

    void MakeUpSchedule(int round, List<PostSeasonScheduleData> lstData)
    {
        foreach (var row in lstData)
        {
            // A row names a slot by its key, which becomes the id the slot holds now; any other
            // value goes into the game as it is.
            int away = Slot(row.awayTeam)?.teamTID ?? row.awayTeam;
            int home = Slot(row.homeTeam)?.teamTID ?? row.homeTeam;
            matchSchedule.Add(new(seriesMatchNo, round++, seriesMatchNo, MatchInfo.Type.PS, Clock.now, away, home, isUserMatch, 0));
        }
    }

    /// <summary>Fills a waiting slot, and its place in every game.</summary>
    bool ApplyMatchTeam(TEAM team, int seedNo, SeasonManager sMgr, int teamKey)
    {
        // A slot is filled once; a second team would find no key left in the games to replace.
        if (team.seedNo > 0)
            return Log.Fail("{0}.{1} slot({2}) is taken!", seriesType, seriesMatchNo, teamKey);
        team.seedNo = seedNo;
        if (!team.isValid)
            return Log.Fail("{0} {2}.Team(seed.{1}) find is failed!", seriesType, seedNo, teamKey == firstTeamKey ? "First" : "Second");
        // Comes before the loop, since the games take both the new id and isUserMatch from the
        // slot.
        team.SetTeam(sMgr.teamMgr.FindTeamBySeedNo(seedNo));
        foreach (var game in games)
        {
            if (game.awayTeamTID == teamKey)
                game.ResetAwayTeamTID(team.teamTID, isUserMatch);
            if (game.homeTeamTID == teamKey)
                game.ResetHomeTeamTID(team.teamTID, isUserMatch);
            // A team meeting itself is logged, but the slot still counts as filled.
            if (game.awayTeamTID == game.homeTeamTID)
                Log.Broken();
        }
        return true;
    }

    /// <summary>Counts the played games; moves a winner on, or adds games to make up for draws.</summary>
    public bool RefreshSeries(SeasonManager sMgr)
    {
        // Counted anew from all finished games, from the first team's side; the second team gets
        // the mirror image. Repeated calls therefore do not add up.
        var tally = new OtherRecord();
        foreach (var game in games.Where(static game => game.isMatchEnd))
            tally.Result(game.GetDeltaScore(firstTeamTID));
        firstTeam.SetResult(tally.winCount, tally.loseCount, tally.drawCount);
        secondTeam.SetResult(tally.loseCount, tally.winCount, tally.drawCount);
        // Before the winner moves on, which starts his rotation anew.
        sMgr.teamMgr.FindTeam(firstTeamTID)?.SetGameCount(tally.gameCount);
        sMgr.teamMgr.FindTeam(secondTeamTID)?.SetGameCount(tally.gameCount);

        if (firstTeam.winCount >= maxWinCount)
            (winTeam, loseTeam) = (firstTeam, secondTeam);
        else if (secondTeam.winCount >= maxWinCount)
            (winTeam, loseTeam) = (secondTeam, firstTeam);
        if (isSeriesEnding)
            return AdjustNextSeries(sMgr);
        // Each draw calls for one more game: 5 games and 1 draw need 6. The whole pattern is added
        // again from the next round number, so a later draw may find its game already there.
        if (games.Count < minMatchCount + tally.drawCount)
            MakeUpSchedule(games.Count + 1, Utility.GetPostSeasonScheduleList(seriesType));
        return true;
    }

    /// <summary>Puts the winner into his next series, once.</summary>
    public bool AdjustNextSeries(SeasonManager sMgr)
    {
        if (winTeam == null)
            return false;
        // The final has no next series and only reports the user's place.
        if (seriesType != Series.PostSeason_S)
        {
            if (sMgr.postSeason.FindScheduleByMatchNo(seriesType + 1, nextSeriesMatchNo) is not { } next)
                return Log.Broken("next {0}.{1} is failed!", seriesType + 1, nextSeriesMatchNo);
            // A slot already filled means that the winner moved on earlier. Returning here also
            // keeps the user's place from being reported again, as ApplyNextSeries calls this a
            // second time for each series.
            if (next.Slot(nextSeriesSlotNo) is not { seedNo: < 1 } slot)
                return true;
            // The winner keeps his seed, by which the next series finds the team.
            if (!next.ApplyMatchTeam(slot, winTeam.seedNo, sMgr, nextSeriesSlotNo))
                return Log.Broken();
        }
        AdjustUserSeries(sMgr);
        return true;
    }

    void AdjustUserSeries(SeasonManager sMgr)
    {
        // Only a series of the user's counts. Losing in PostSeason_B gives place 4, winning it 3,
        // the worst he can then end with.
        if (isUserMatch)
            sMgr.Result(Utility.GetPostSeasonSeriesRankNo(seriesType, winTeam is { isUserTeam: true }));
    }

    public MatchInfo? FindRoundMatch(int roundNo, int awayTeamTID, int homeTeamTID) =>
        matchSchedule.Find(roundNo, awayTeamTID, homeTeamTID);

    public MatchInfo? FindRoundMatch(int roundNo) => games.Find(game => game.roundNumber == roundNo);

    public bool GatherRoundMatches(int roundNo, List<MatchInfo> matches) => matchSchedule.GatherRoundMatches(roundNo, matches);

    public bool GatherResultMatches(int startRoundIndex, List<MatchInfo> matches)
    {
        // Adds to the caller's list from startRoundIndex on, that round included. The answer is
        // about the whole list, so entries already there make it true.
        matches.AddRange(games.Where(game => game.isMatchEnd && game.roundIndex >= startRoundIndex));
        return matches.Count > 0;
    }

    /// <summary>The played games, and in an open series also those that may follow.</summary>
    public bool GatherDisplayMatches(List<MatchInfo> matches)
    {
        // Cuts off surplus games from the pattern: an open series for 3 wins with 1 draw shows 5 +
        // 1 = 6. A decided one shows as many as were played, counted from the front, which relies
        // on play in list order.
        matches.AddRange(games.Take(isSeriesEnding ? playedCount : minMatchCount + firstTeam.drawCount));
        return matches.Count > 0;
    }

    /// <summary>
    /// A team outside the series has 0.
    /// </summary>
    public int GetTeamWinCount(int teamTID) => Find(teamTID)?.winCount ?? 0;

    public int GetTeamLoseCount(int teamTID) => Find(teamTID)?.loseCount ?? 0;

    // Nothing in the game uses these.
    public int loseTeamTID => loseTeam?.teamTID ?? 0;
    public int firstTeamSeedNo => firstTeam.seedNo;
    public int secondTeamSeedNo => secondTeam.seedNo;
    public int winTeamSeedNo => winTeam?.seedNo ?? 0;
    public int loseTeamSeedNo => loseTeam?.seedNo ?? 0;

    /// <summary>
    /// Fails, with a log, when the slot already has a seed.
    /// </summary>
    public bool ApplyFirstTeam(int seedNo, SeasonManager sMgr) => ApplyMatchTeam(firstTeam, seedNo, sMgr, firstTeamKey);

    public bool ApplySecondTeam(int seedNo, SeasonManager sMgr) => ApplyMatchTeam(secondTeam, seedNo, sMgr, secondTeamKey);

    public MatchInfo? FindRoundUserMatch(int roundNo) => matchSchedule.GetRoundUserMatch(roundNo, out var game) ? game : null;
}
