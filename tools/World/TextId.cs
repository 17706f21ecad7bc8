namespace Tools;

/// <summary>Where the ids of generated texts begin. Each is 1, the subsystem in two digits, and six digits of its own.</summary>
public static class TextId
{
    const int cards = 104_000000,
        matches = 105_000000;

    public const int ClubFull = cards + 1000,
        ClubCode = cards + 1200,
        ClubCity = cards + 1400,
        ClubNickname = cards + 1600;
    public const int Pitch = cards + 2000,
        PitchShort = cards + 2100;
    public const int Position = cards + 2200,
        PositionShort = cards + 2300;
    public const int Roster = cards + 2400,
        RosterShort = cards + 2500;
    public const int CardGrade = cards + 2600,
        CardKind = cards + 2700,
        Competence = cards + 2800,
        PitchGrade = cards + 2900,
        PowerGrade = cards + 3000;
    public const int Deck = cards + 10000;
    public const int Nation = cards + 4000,
        Continent = cards + 4900;
    public const int Park = matches + 1000,
        Uniform = matches + 1200,
        Formation = matches + 1400,
        Weather = matches + 1500,
        Hour = matches + 1510;
    public const int Difficulty = 115_001000,
        DifficultyLocked = 115_001100;
}
