namespace Season;

/// <summary>What follows the running game in the user's season. The end of a match shows it.</summary>
public sealed class NextMatchTeam
{
    readonly SeasonManager sMgr = SeasonManager.Inst;
    public readonly Series series;
    readonly int noRound;

    /// <summary>The next opponent; null when there is none.</summary>
    public readonly Team? opTeam;

    public NextMatchTeam()
    {
        series = sMgr.seriesType;
        opTeam = GetOpTeam(sMgr, out noRound);
    }

    PostSeasonSchedule? userSeries => sMgr.postSeason.FindScheduleByUserMatch(series);

    /// <summary>The other team of the user's running game.</summary>
    public int? currentOpTeamTID => sMgr.GetUserMatchPlay()?.matchInfo.GetOpponent(sMgr.userTeamTID);

    static Team? GetOpTeam(SeasonManager sMgr, out int nextRound)
    {
        nextRound = 0;
        if (sMgr.GetUserMatchPlay() is not { } current)
            return null;
        var schedule = sMgr.GetMatchSchedule(current.gameNo) ?? sMgr.postSeason.FindScheduleByUserMatch(sMgr.seriesType)?.matchSchedule;
        if (schedule?.matchInfos.Find(game => game.isUserMatch && game.roundNumber > current.roundNo) is not { } next)
            return null;
        nextRound = next.roundNumber;
        return sMgr.teamMgr.FindTeam(next.GetOpponent(sMgr.userTeamTID));
    }

    public string GetOpTeamRank() => Utility.GetTeamRankingText(opTeam);

    /// <summary>None while the series goes on, the next stage when the user wins it, the season's end when he loses it.</summary>
    public Series NextSeries(bool isWin, out bool isError)
    {
        isError = sMgr.GetUserMatchPlay() == null || userSeries == null;
        var (wins, losses) = GetPSMatchResult(isWin);
        if (isError || (isWin ? wins : losses) < userSeries!.maxWinCount)
            return Series.None;
        return isWin ? series + 1 : Series.SeasonEnd;
    }

    /// <summary>The user's record in this series, with this game.</summary>
    public (int x, int y) GetPSMatchResult(bool isWin) => WithThisGame(Utility.GetUserSeriesMatchResult(series), isWin);

    /// <summary>The user's record against the next opponent, with this game if it is against the same team.</summary>
    public (int x, int y) GetOpMatchResult(int opTeamTID, bool isWin)
    {
        if (opTeam == null)
            return default;
        var record = Utility.GetOpponentMatchResult(sMgr.userTeamTID, opTeam.teamTID);
        return series == Series.PennantRace && opTeamTID == opTeam.teamTID ? WithThisGame(record, isWin) : record;
    }

    static (int x, int y) WithThisGame((int x, int y) record, bool isWin) => isWin ? (record.x + 1, record.y) : (record.x, record.y + 1);

    public override string ToString() => $"[Next.Match] {series}, {noRound}, {opTeam}";
}
