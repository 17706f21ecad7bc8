namespace Match;

// Nothing in the game uses these, and no message carries them.

public enum E_MATCH_ACTION_TYPE
{
    NORMAL,
    TIE_BREAKING,
    MAX,
}

/// <summary>How long a live match is, in innings.</summary>
public enum E_MATCH_GAME_INNNING_TYPE
{
    TIE_BREAKING,
    INNING_1 = 1,
    INNING_3 = 3,
    INNING_9 = 9,
    MAX,
}
