namespace Match;

/// <summary>
/// What a turn at bat, a run or a change came to. SF and SAC are the sacrifice fly and bunt, E an error, SB and CS a steal and a runner caught
/// stealing, OOB a runner out on the bases, PKO one picked off; GO and AO are outs on the ground and in the air, GDP and TP double and triple plays.
/// </summary>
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
