/// <summary>Where a player plays: on the field, in the staff, or (Max) on the bench.</summary>
public enum PlayerPosition
{
    None = -1,
    DH,
    P,
    C,
    FB,
    SB,
    TB,
    SS,
    LF,
    CF,
    RF,
    SP,
    RP,
    CP,
    Max,
}
