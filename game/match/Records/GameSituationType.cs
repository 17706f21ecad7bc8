namespace Match;

/// <summary>What a turn at bat, a run or a change came to.</summary>
public enum GameSituationType
{
    HIT,
    HIT_2B,
    HIT_3B,
    HR,
    BB,
    HBP,
    SF,
    SAC,
    E,
    SB,
    CS,
    OOB,
    PKO,
    SO,
    GO,
    AO,
    GDP,
    TP,
    CHANGE_IN,
    CHANGE_OUT,

    /// <summary>Fielder's choice: the batter is safe because they put out another.</summary>
    FC,

    /// <summary>The batter has reached base on an error, which stands beside it as the fielder's.</summary>
    ROE,
    Max,
}
