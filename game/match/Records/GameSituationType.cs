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
    Max,
}
