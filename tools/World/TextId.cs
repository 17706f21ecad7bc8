/*
 * Keeps the number ranges of generated texts apart. Callers add a small offset, such as a club id
 * or list index, to a base, and it must stay below the gap to the next base.
 */
namespace Tools;

/// <summary>Where the ids of generated texts begin. Each is 1, the subsystem in two digits, and six digits of its own.</summary>
public static class TextId
{
    const int cards = 104_000000,
        matches = 105_000000;

    public const int clubFull = cards + 1000,
        clubCode = cards + 1200,
        clubCity = cards + 1400,
        clubNickname = cards + 1600;
    /// <summary>
    /// Pitches add their id modulo 100, so pitch 100005 has its name at 104002005 and its short
    /// form at 104002105.
    /// </summary>
    public const int pitch = cards + 2000,
        pitchShort = cards + 2100;
    public const int position = cards + 2200,
        positionShort = cards + 2300;
    public const int roster = cards + 2400,
        rosterShort = cards + 2500;
    public const int cardGrade = cards + 2600,
        cardKind = cards + 2700,
        competence = cards + 2800,
        pitchGrade = cards + 2900,
        powerGrade = cards + 3000;
    public const int deck = cards + 10000;
    public const int nation = cards + 4000,
        continent = cards + 4900;
    /// <summary>
    /// Weather has only ten ids before hour begins.
    /// </summary>
    public const int park = matches + 1000,
        uniform = matches + 1200,
        formation = matches + 1400,
        weather = matches + 1500,
        hour = matches + 1510;
    public const int difficulty = 115_001000,
        difficultyLocked = 115_001100;
}
