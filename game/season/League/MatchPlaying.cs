/*
 * Carries one round from the schedule's open games to the teams' standings. ApplyNextRound wraps
 * those games, ApplyMatchStart loads one into the DataManager, ApplyMatchResult takes it back, and
 * once IsRoundEnd holds, ApplyRoundResult and then ApplyRoundRanking settle the round. No counter
 * tracks progress: a game is open as long as its MatchPlay has no valid result. The staff stamina
 * is the one piece of state that carries over from round to round.
 */
using Match;

namespace Season;

/// <summary>The round in play: hands out its games one at a time and takes their results back.</summary>
public sealed class MatchPlaying(int roundMatchCount)
{
    /// <summary>
    /// Outlives the round: Reset and ApplyNextRound leave it alone, so tiredness carries over until
    /// RestStaffs or Clear empties it.
    /// </summary>
    readonly StaffStamina staffs = new();

    public List<MatchPlay> roundMatches { get; private set; } = new(Math.Max(0, roundMatchCount));
    public bool isAllStar { get; private set; }
    public bool isHRDerby { get; private set; }
    public int roundNumber { get; private set; }

    public bool isValid => roundMatches.Count > 0;

    /// <summary>
    /// Puts a new list in place, whereas ApplyNextRound empties and refills the current one. The
    /// stamina stays as it is; Clear is the call that drops both.
    /// </summary>
    public void Reset(int roundMatchCount) => (isAllStar, isHRDerby, roundNumber, roundMatches) = (false, false, 0, new(roundMatchCount));

    public void Clear()
    {
        Reset(0);
        RestStaffs();
    }

    /// <summary>For a new stage.</summary>
    public void RestStaffs() => staffs.Clear();

    public void SaveStaffs(Info sInfo) => staffs.Save(sInfo);

    /// <summary>Takes those games of the round that are still to be played.</summary>
    public bool ApplyNextRound(int round, List<MatchInfo> matches)
    {
        roundNumber = round;
        // Results of the previous round go with its MatchPlay objects, so they must have been
        // applied and reported before this point.
        roundMatches.Clear();
        foreach (var game in matches)
        {
            // A game that has ended is logged and left out, so a round resumed halfway holds just
            // its open games. Games of another round are skipped without a word.
            if (game.isMatchEnd)
                Log.Warning(
                    "[WARNING] {0}, ([A]{1}) {2} : {4} ({3}[H])",
                    "<color=yellow>match has already ended</color>",
                    game.awayTeamTID,
                    game.awayTeamScore,
                    game.homeTeamTID,
                    game.homeTeamScore
                );
            else if (game.roundNumber == round)
                roundMatches.Add(new(game));
        }
        // Both flags are read off the refilled list, so they must come after the loop. A derby or
        // all-star game has to be alone in its round; ApplyRoundResult relies on that when it
        // stops after the all-star game.
        isHRDerby = FindHomerunDerbyPlay() != null;
        isAllStar = FindAllStarMatchPlay() != null;
        if ((isHRDerby || isAllStar) && roundMatches.Count != 1)
            return Log.Broken("!!!--ERROR--!!! : AllStar/HRDerby schedule checking!!");
        // False when the round has no open game left.
        return isValid;
    }

    /// <summary>
    /// An empty round does not count as ended: before ApplyNextRound has found games, this is
    /// false.
    /// </summary>
    public bool IsRoundEnd() => isValid && NextMatchPlay() == null;

    /// <summary>Sets up the next game without a result, the user's first.</summary>
    public bool ApplyMatchStart(DataManager matchMgr, Info sInfo, TeamManager teamMgr)
    {
        // The user's game jumps the queue while it is open. When it has a result, or he has none
        // this round, the first open game in list order follows. With games A, B (user) and C the
        // order is B, A, C.
        var game = FindMatchPlayByTeamTID(sInfo.userTeamTID);
        if (game == null || game.IsExitsResult())
            game = NextMatchPlay();
        if (game == null)
            return Log.Broken("!!!--ERROR--!!! : ApplyMatchStart is Non-MatchPlay!!");

        // Initialize comes before the rules and teams are filled in, as they are written into the
        // same DataManager.
        matchMgr.Initialize();
        var rules = matchMgr.setInfo;
        rules.gameNo = game.gameNo;
        rules.stadiumTID = Utility.GetSeasonMatchStadiumTID(game.homeTeamTID, game.matchInfo);
        rules.isWithDH = Manage.Utility.IsWithDHFromTeamTID(game.homeTeamTID);
        (rules.startInning, rules.endInning, rules.extendedInning) = (1, Config.gamePlayInning, Config.gameExtendedInning);
        rules.isTieBreak = false;
        // Away is built first, and home is not tried if that fails. The stamina waits for both,
        // because ApplyStaffs reads the finished teams from the DataManager.
        if (Build(FieldType.Away, game.awayTeamTID) && Build(FieldType.Home, game.homeTeamTID))
        {
            staffs.Restore(sInfo);
            ApplyStaffs(matchMgr);
            return true;
        }
        return Log.Broken("!!!--ERROR--!!! : ApplyMatchStart is failed : Team Build!!");

        bool Build(FieldType side, int teamTID)
        {
            // A team that the manager does not know gets starter 0.
            int starter = teamMgr.FindTeam(teamTID)?.starter ?? 0;
            return sInfo.IsUserSeasonTeam(teamTID)
                ? Factory.Team.BuildSeasonMyTeam(matchMgr, side, teamTID, starter, true)
                : Factory.Team.BuildSeasonAITeam(matchMgr, side, sInfo.difficulty, teamTID, starter, false);
        }
    }

    /// <summary>The computer's pitchers come as tired as their last games have left them.</summary>
    public void ApplyStaffs(DataManager matchMgr)
    {
        // Either side may be null, and the pattern skips it. The user's own team and the all-star
        // game are left out, just as in KeepStaff, so nothing is applied that was not kept.
        foreach (var team in (TeamInfo?[])[matchMgr.awayTeam, matchMgr.homeTeam])
            if (team is { isUserTeam: false } && !isAllStar)
                staffs.Apply(team);
    }

    /// <summary>Takes the finished game back and empties the set-up.</summary>
    public bool ApplyMatchResult(DataManager matchMgr, bool isPickMVP)
    {
        var result = matchMgr.gameResult;
        // The three checks come before the first write, so a rejected game leaves both the round
        // and the DataManager untouched. The game is matched by number, then by both teams.
        if (!result.isValid)
            return Log.Fail("match({0}) result not valid!", matchMgr.gameNo);
        if (FindMatchPlayByGameNo(matchMgr.gameNo) is not { } game)
            return Log.Fail("match({0}) result - match find failed!", matchMgr.gameNo);
        if (game.awayTeamTID != matchMgr.awayTeamTID || game.homeTeamTID != matchMgr.homeTeamTID)
            return Log.Fail(
                "match({0}) result - match team error! : A.({1} != {2}), H.({3} != {4})",
                game.gameNo,
                game.awayTeamTID,
                matchMgr.awayTeamTID,
                game.homeTeamTID,
                matchMgr.homeTeamTID
            );

        // The user's game needs isPickMVP, while the all-star game needs a win and ignores that
        // flag. A player is stored only if the ranking puts him on the user's team; otherwise
        // mvpRecord stays null.
        bool hasMvp = (isPickMVP && game.isUserMatch) || (game.isAllStar && result.matchResult == MatchResult.Win);
        if (hasMvp && matchMgr.userTeamInfo is { } user && PlayerPosRanking.GetMatchMVP(result, user.fieldType) is { userTeam: true } mvp)
            game.OnMatchMVP(mvp.record);
        game.OnTeamInfo(matchMgr.awayTeam, matchMgr.homeTeam);
        // From here on the game counts as played, so NextMatchPlay passes over it, and as
        // unreported until OnReported is called.
        game.OnMatchResult(result);
        game.OnMatchReward(matchMgr.gameReward);
        KeepStaff(matchMgr.awayTeam, result.awayTeamRecord);
        KeepStaff(matchMgr.homeTeam, result.homeTeamRecord);
        // Must stay last: the teams, result and reward above are all read from the DataManager.
        matchMgr.Destroy();
        return true;
    }

    void KeepStaff(TeamInfo? team, TeamRecord? game)
    {
        // A missing team or record is skipped, and the all-star game tires nobody.
        if (team is { isUserTeam: false } && game != null && !isAllStar)
            staffs.Keep(team, game);
    }

    /// <summary>Carries the results into the schedule and the teams' records.</summary>
    public bool ApplyRoundResult(TeamManager teamMgr, bool isPennatRace)
    {
        foreach (var game in roundMatches)
        {
            // Writes the score into the schedule first, which ApplyOtherResult below reads back. A
            // game without a result ends the loop with false, so call this when IsRoundEnd holds.
            if (!game.ApplyResult())
                return false;
            // The all-star score reaches the schedule, but no team's standing or record.
            if (isPennatRace && isAllStar)
                return true;
            var result = game.matchResult;
            var (away, home) = (teamMgr.FindTeam(game.awayTeamTID), teamMgr.FindTeam(game.homeTeamTID));
            // Post-season games go to the separate recordInfoPS and touch neither ranking nor
            // head-to-head tally.
            if (!isPennatRace)
            {
                away?.recordInfoPS.ApplyGameRecord(result.awayTeamRecord);
                home?.recordInfoPS.ApplyGameRecord(result.homeTeamRecord);
                continue;
            }
            ApplyTeamResult(away, result.awayDeltaScore, result.awayTeamRecord);
            ApplyTeamResult(home, result.homeDeltaScore, result.homeTeamRecord);
            ApplyOtherResult(teamMgr, game.matchInfo);
        }
        return true;
    }

    /// <summary>
    /// deltaScore is seen from this team: a 5:3 away win is meant to arrive as 2 for the away side
    /// and -2 for the home side. A team that was not found is passed over.
    /// </summary>
    static void ApplyTeamResult(Team? team, int deltaScore, TeamRecord? record)
    {
        if (team == null)
            return;
        team.rankInfo.ApplyGameResult(deltaScore);
        team.recordInfo.ApplyGameRecord(record);
        // Follows the rankInfo update, since the game count is taken from there.
        team.SetGameCountFromRankInfo();
        if (record != null)
            team.totalRecord?.Add(record);
        team.totalResult?.Result(deltaScore);
    }

    /// <summary>Counts a played game of the user in his opponent's head-to-head tally.</summary>
    public static void ApplyOtherResult(TeamManager teamMgr, MatchInfo game)
    {
        // Games between computer teams, and anything but the regular season, have no place in this
        // tally.
        if (!game.isUserMatch || game.matchType != MatchInfo.Type.RS)
            return;
        var (away, home) = (teamMgr.FindTeam(game.awayTeamTID), teamMgr.FindTeam(game.homeTeamTID));
        // The user's score is passed first on either side. If he wins 5:3 away, the home team gets
        // (5, 3); if he wins 5:3 at home, the away team gets (5, 3) as well.
        if (away is { isUserTeam: true })
            home?.recordInfo.ApplyOtherResult(game.awayTeamScore, game.homeTeamScore);
        else
            away?.recordInfo.ApplyOtherResult(game.homeTeamScore, game.awayTeamScore);
    }

    public bool ApplyRoundRanking(TeamRankingEx ranking)
    {
        ranking.ApplyRanking();
        return true;
    }

    public MatchPlay? FindMatchPlayByGameNo(int gameNo) => roundMatches.Find(game => game.gameNo == gameNo);

    public MatchPlay? FindMatchPlayByTeamTID(int teamTID) => roundMatches.Find(game => game.matchInfo.HasTeam(teamTID));

    public MatchPlay? FindAllStarMatchPlay() => roundMatches.Find(static game => game.isAllStar);

    MatchPlay? FindHomerunDerbyPlay() => roundMatches.Find(static game => game.isHRDerby);

    public MatchPlay? FindUnreported() => roundMatches.Find(static game => game.isUnreported);

    /// <summary>
    /// Takes the first open game in list order, which is the order ApplyNextRound was given.
    /// </summary>
    MatchPlay? NextMatchPlay() => roundMatches.Find(static game => !game.IsExitsResult());

    // Nothing in the game uses these.

    /// <summary>The players' lines from the computer's games at parks of a league; a league below 1 stands for all.</summary>
    public bool GatherAIPlayerRecords(out List<BatterRecord> batterRecords, out List<PitcherRecord> pitcherRecords, int league)
    {
        // The league is that of the home team, and a team without a table row passes the filter.
        // Both teams' records are taken, so a visitor from another league is included.
        var teams = roundMatches
            .Where(game => !game.isUserMatch && game.IsExitsResult())
            .Where(game => league < 1 || (TeamInfoTBL.GetData(game.homeTeamTID)?.leagueID ?? league) == league)
            .SelectMany(static game => new[] { game.matchResult.homeTeamRecord, game.matchResult.awayTeamRecord })
            .OfType<TeamRecord>()
            .ToList();
        batterRecords = [.. teams.SelectMany(static team => team.batterRecords)];
        pitcherRecords = [.. teams.SelectMany(static team => team.pitcherRecords)];
        // Both lists are filled in either case; false means that at least one is empty.
        return batterRecords.Count > 0 && pitcherRecords.Count > 0;
    }

    public int roundIndex => roundNumber - 1;
}
