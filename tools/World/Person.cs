namespace Tools;

/// <summary>Positions by the numbers that the game uses.</summary>
public enum Place
{
    DH = 0,
    C = 2,
    FB = 3,
    SB = 4,
    TB = 5,
    SS = 6,
    LF = 7,
    CF = 8,
    RF = 9,
    SP = 10,
    RP = 11,
    CP = 12,
}

/// <summary>A player's role on his team.</summary>
public enum Role
{
    Regular,
    Bench,
    Reserve,
}

/// <summary>What a face is made of: skin 1 to 5 from light to dark, hair 1 to 3 by cut and 1 to 5 by colour, the last one grey.</summary>
public readonly record struct Face(int skin, int hair, int hairColor, bool beard);

/// <summary>A ballplayer. All cards of one person share id, name and looks.</summary>
public sealed record Person(Club club, int number, PersonName name, Origin origin, Place place, Role role)
{
    public int id => club.id * 100 + number;
    public bool isPitcher => place >= Place.SP;

    /// <summary>The mean of his six stats this year.</summary>
    public int overall { get; init; }
    public int backNumber { get; init; }
    public bool throwsLeft { get; init; }

    /// <summary>R, L or B.</summary>
    public char bats { get; init; }

    /// <summary>0 over, 1 side, 2 under.</summary>
    public int armSlot { get; init; }
    public Face face { get; init; }

    /// <summary>One of the men that he could be with this face.</summary>
    public int variant { get; init; }

    /// <summary>The name of his photo. The client draws him by it, so it says his looks and, by its first letter, where his family comes from.</summary>
    public string photo =>
        $"f{face.skin}{face.hair}{face.hairColor}{char.ToLowerInvariant(origin.ToString()[0])}{(char)('A' + variant)}{(face.beard ? "b" : "")}";

    /// <summary>0 normal, 1 heavy, 2 strong, 3 slim.</summary>
    public int build { get; init; }

    public Looks looks => new(id, photo, (bodyType)build, (PlayerPosition)place);

    /// <summary>Seasons behind him, this one included.</summary>
    public int seasons { get; init; }

    public int hand => (throwsLeft ? 1 : 0) * 2 + (bats == 'L' ? 1 : 0) is var plain && bats == 'B' ? 4 + (throwsLeft ? 1 : 0) : plain;
    public int throwHand => armSlot + (throwsLeft ? 3 : 0);
}
