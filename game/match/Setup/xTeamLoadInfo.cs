namespace Match;

/// <summary>One side's state of a match in progress, as received from a server.</summary>
public sealed class xTeamLoadInfo
{
    public int userID;
    public int teamTID;
    public List<xInningScore> inningScore = new(12);

    /// <summary>Pitches thrown by the current pitcher.</summary>
    public int pitchCount;

    /// <summary>The next batter's place in the order.</summary>
    public int batterIndex;
    public int holdCondition;
    public List<xPlayerData>? players;
    public List<xPlayerRecord>? batterRecords;
    public List<xPlayerRecord>? pitcherRecords;

    /// <summary>The streaks of the user's players at the start of the game.</summary>
    public List<xStreakRecord>? streakRecords;

    /// <summary>The substitutions so far, in their order.</summary>
    public List<xChangeData>? changeDatas;
    public List<IRecord>? seasonRecords;

    public int score => inningScore.Sum(static inning => inning.score);

    public override string ToString() =>
        $"TEAM( {userID}, {teamTID:D2} )"
        + (players != null ? $", PLAYER({players.Count})" : "")
        + $", SCORE({score}), B.IDx({batterIndex}), B.REC({batterRecords?.Count ?? 0})"
        + $", P.C({pitchCount}), P.REC({pitcherRecords?.Count ?? 0}), H.C({holdCondition}), CHG.C({changeDatas?.Count ?? 0})"
        + (streakRecords != null ? $", S.REC({streakRecords.Count})" : "")
        + (seasonRecords != null ? $", SEASON.REC({seasonRecords.Count})" : "");
}
