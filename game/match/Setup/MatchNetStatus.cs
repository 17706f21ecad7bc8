namespace Match;

/// <summary>The relay server's status of a match.</summary>
public enum MatchNetStatus
{
    Init,
    Start,
    Ready,
    Intro,
    PitcherAdmission,
    BatterAdmission,
    ChangePlayer,
    Prepare2Throw,
    InPlay,
    Score,
    TurnEnd,
    ChangeInning,
    Pause,
    Wait,
    NetSimul,
    SingleSimul,
    SinglePlay,
    End,
    Exit,
}
