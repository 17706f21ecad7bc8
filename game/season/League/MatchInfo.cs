namespace Season;

/// <summary>A scheduled game, and its score once it has been played.</summary>
public sealed class MatchInfo(
    int gameNo,
    int round,
    int match,
    MatchInfo.Type type,
    DateTime date,
    int awayTID,
    int homeTID,
    bool userMatch,
    int stadiumTID
)
{
    /// <summary>Regular season, home-run derby, all-star game, post-season.</summary>
    public enum Type
    {
        None,
        RS,
        HR,
        AS,
        PS,
        Max,
    }

    /// <summary>In the post-season, the number of its series.</summary>
    public readonly int gameNo = gameNo;
    public readonly int roundNumber = round;
    public readonly int roundMatch = match;
    public readonly Type matchType = type;
    public readonly DateTime matchDate = date;

    /// <summary>0 for the home team's.</summary>
    public readonly int stadiumTID = stadiumTID;

    public int awayTeamTID { get; private set; } = awayTID;
    public int homeTeamTID { get; private set; } = homeTID;
    public int awayTeamScore { get; private set; }
    public int homeTeamScore { get; private set; }

    /// <summary>The card of each side's pitcher of decision.</summary>
    int awayPitcherUID { get; set; }
    int homePitcherUID { get; set; }

    /// <summary>Counts the user's games from 1; 0 for any other game.</summary>
    public int userMatchNo { get; private set; }
    public bool isUserMatch { get; private set; } = userMatch;
    public bool isMatchEnd { get; private set; }
    bool isMatchBreak { get; set; }

    public int roundIndex => roundNumber - 1;
    public bool isHRDerby => matchType == Type.HR;
    public bool isAllStar => matchType == Type.AS;

    public bool HasTeam(int teamTID) => awayTeamTID == teamTID || homeTeamTID == teamTID;

    public int GetOpponent(int teamTID) => awayTeamTID == teamTID ? homeTeamTID : awayTeamTID;

    /// <summary>That team's runs less its opponent's.</summary>
    public int GetDeltaScore(int teamTID) => awayTeamTID == teamTID ? awayTeamScore - homeTeamScore : homeTeamScore - awayTeamScore;

    public void ResetMatchNo(int matchNo) => userMatchNo = matchNo;

    public void ResetAwayTeamTID(int awayTID, bool userMatch) => (awayTeamTID, isUserMatch) = (awayTID, userMatch);

    public void ResetHomeTeamTID(int homeTID, bool userMatch) => (homeTeamTID, isUserMatch) = (homeTID, userMatch);

    public void Result(int awayScore, int homeScore) => (awayTeamScore, homeTeamScore, isMatchEnd) = (awayScore, homeScore, true);

    public void ResultEx(int awayPUID, int homePUID) => (awayPitcherUID, homePitcherUID) = (awayPUID, homePUID);

    public void Break() => isMatchEnd = isMatchBreak = true;

    public static int Compare(MatchInfo left, MatchInfo right) => left.gameNo.CompareTo(right.gameNo);
}
