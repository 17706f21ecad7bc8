using Match;

namespace Season;

/// <summary>The stage and round of the user's season.</summary>
public sealed class Info
{
    /// <summary>0 without a season.</summary>
    public int difficulty { get; private set; }
    public int userTeamTID { get; private set; }
    public Series seriesType { get; private set; } = Series.None;
    public int roundNumber { get; private set; } = 1;

    /// <summary>The user's game has been started on the server and not yet reported.</summary>
    public bool isMatchPlaying { get; private set; }

    /// <summary>What the server has announced for after this round.</summary>
    public Series nextSeriesType { get; private set; } = Series.None;
    public int nextRoundIndex { get; private set; }

    /// <summary>1 champion to 5 out in the first series, 0 not in the post-season. During a series, the place for losing it.</summary>
    public int seriesRankNo { get; private set; }
    public bool isSeasonChampMatch { get; private set; }
    bool isSeriesFinalMatch { get; set; }

    /// <summary>The side that takes the series by winning the next game; Max for either.</summary>
    FieldType seriesFinalTeam { get; set; } = FieldType.Max;

    int roundIndex
    {
        get => roundNumber - 1;
        set => roundNumber = value + 1;
    }
    public bool isValid => difficulty > 0;
    public bool isMatchWaiting => !isMatchPlaying;
    public bool isPennantRace => seriesType < Series.PostSeason_C;
    public bool isPennantRaceResult => seriesType == Series.PennantResult;
    public bool isHasPostSeason => seriesRankNo > 0;

    public void Start(int difficulty, int selTeamTID)
    {
        (this.difficulty, userTeamTID, seriesRankNo) = (difficulty, selTeamTID, 0);
        Reset(Series.None, 0, false);
    }

    public void Clear()
    {
        (difficulty, userTeamTID, seriesRankNo) = (0, 0, 0);
        Reset(Series.SeasonEnd, 0, false);
    }

    public void Next(Series type, int round) => (nextSeriesType, nextRoundIndex, isMatchPlaying) = (type, round, false);

    public void Reset(Series type, int round, bool matchPlaying)
    {
        nextSeriesType = seriesType = type;
        isMatchPlaying = matchPlaying;
        Reset(round);
    }

    /// <summary>Keeps the stage, and a game that is under way.</summary>
    public void Reset(int round)
    {
        nextRoundIndex = roundIndex = round;
        isSeasonChampMatch = isSeriesFinalMatch = false;
        seriesFinalTeam = FieldType.Max;
    }

    public void Result(int psRankNo) => seriesRankNo = psRankNo;

    public void OnMatchStatus(bool playing) => isMatchPlaying = playing;

    public bool IsUserSeasonTeam(int teamTID) => teamTID == userTeamTID;

    public void OnSeriesFinalMatch(FieldType team, bool isChampMatch) =>
        (isSeasonChampMatch, isSeriesFinalMatch, seriesFinalTeam) = (isChampMatch, true, team);

    /// <summary>Whether the user's game, ending with this score, decides its series.</summary>
    public bool IsSeriesFinalMatch(int awayScore, int homeScore) =>
        isSeriesFinalMatch
        && seriesFinalTeam switch
        {
            FieldType.Away => awayScore > homeScore,
            FieldType.Home => homeScore > awayScore,
            _ => awayScore != homeScore,
        };
}
