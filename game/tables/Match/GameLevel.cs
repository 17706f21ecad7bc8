namespace Match;

/// <summary>How well the computer plays; User is the column for the user's own side.</summary>
public enum GameLevel
{
    User,
    VeryEasy,
    Easy,
    Normal,
    Hard,
    VeryHard,
    VeryHard_2,
    VeryHard_3,
    VeryHard_4,
    VeryHard_5,
    VeryHard_6,
    VeryHard_7,
    VeryHard_8,
    Max,
}
