using Match;

namespace Season;

/// <summary>One game of the round in play, with all that came of it.</summary>
public sealed class MatchPlay(MatchInfo info)
{
    public readonly MatchInfo matchInfo = info;
    public readonly GameResult matchResult = new();
    public readonly GameReward matchReward = new();

    public IRecord? mvpRecord { get; private set; }

    /// <summary>Kept only for the user's game and the all-star game.</summary>
    public TeamInfo? awayTeam { get; private set; }
    public TeamInfo? homeTeam { get; private set; }

    /// <summary>It has a result that the server has not confirmed.</summary>
    public bool isUnreported { get; private set; }

    public int gameNo => matchInfo.gameNo;
    public int roundNo => matchInfo.roundNumber;
    public int awayTeamTID => matchInfo.awayTeamTID;
    public int homeTeamTID => matchInfo.homeTeamTID;
    public bool isUserMatch => matchInfo.isUserMatch;
    public bool isHRDerby => matchInfo.isHRDerby;
    public bool isAllStar => matchInfo.isAllStar;

    public void OnTeamInfo(TeamInfo? awayTeam, TeamInfo? homeTeam)
    {
        if (isUserMatch || isAllStar)
            (this.awayTeam, this.homeTeam) = (awayTeam, homeTeam);
    }

    public void OnMatchResult(GameResult result)
    {
        result.CopyTo(matchResult);
        isUnreported = true;
    }

    public void OnMatchReward(GameReward reward) => reward.CopyTo(matchReward);

    public void OnMatchMVP(IRecord? record) => mvpRecord = record;

    public void OnReported() => isUnreported = false;

    public bool IsExitsResult() => matchResult.isValid;

    /// <summary>Writes the result into the schedule.</summary>
    public bool ApplyResult()
    {
        if (!IsExitsResult())
            return false;
        matchInfo.Result(matchResult.awayScore, matchResult.homeScore);
        matchInfo.ResultEx(matchResult.awayPitcherTID, matchResult.homePitcherTID);
        return true;
    }

    public TeamInfo? GetTeamInfo(int teamTID) =>
        teamTID == awayTeamTID ? awayTeam
        : teamTID == homeTeamTID ? homeTeam
        : null;

    public long GetMvpPlayerUID() => mvpRecord?.uniqueID ?? 0;

    // Nothing in the game uses these.

    public int stadiumID => matchInfo.stadiumTID;

    public int userMatchNo => matchInfo.userMatchNo;
}
