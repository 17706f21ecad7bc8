public enum Headwear
{
    None,
    Cap,
    PushedUp,
    BackToFront,
    Helmet,
    CatcherHelmet,
}

/// <summary>Small things: most people have none, and nobody has two.</summary>
public enum Trinket
{
    None,
    Collar,
    EyeBlack,
    NoseStrip,
    BubbleGum,
    Chain,
    Glasses,
    Shades,
}

/// <summary>
/// What a person looks like, on all his cards and on the field. The name of his photo says some of it, the rest follows from his
/// number. Shapes and colours count from 1.
/// </summary>
/// <param name="photo">
/// f, then digits for skin, cut and colour of the hair, the first letter of where his family comes from, a capital that tells him from
/// clubmates who would look like him, and a b for a beard.
/// </param>
public sealed record Looks(int person, string photo, bodyType build, PlayerPosition position)
{
    /// <summary>Eyes, brows and mouth that belong together. Smooth lids and full lips have shapes of their own.</summary>
    readonly record struct Mood(int eyes, int smoothEyes, int brows, float browsRaised, int mouth, int fullMouth);

    /// <summary>The last hair is that of those who have gone grey; their brows are darker.</summary>
    public static readonly string[] skins = ["#F0BE98", "#E0A27C", "#C98A62", "#8F5B3D", "#6F4836"],
        hairs = ["#140C10", "#3A2418", "#5A3A1E", "#A8703A", "#8A817C"],
        browColors = [.. hairs[..^1], "#4B423F"],
        irises = ["#24130F", "#4A2A18", "#3F5768", "#4E5834"];

    static readonly Mood[] moods =
    [
        new(7, 4, 1, 0.3f, 2, 7),
        new(1, 3, 6, 0, 1, 3),
        new(7, 4, 4, 0.8f, 5, 5),
        new(2, 4, 3, -0.6f, 6, 3),
        new(5, 3, 7, 0, 4, 4),
        new(6, 1, 4, 0.8f, 2, 7),
        new(5, 3, 2, 0, 1, 7),
        new(1, 3, 5, 0.3f, 4, 4),
        new(2, 4, 1, 0, 2, 7),
        new(1, 1, 3, 0, 6, 3),
        new(1, 4, 1, 0.5f, 5, 5),
        new(5, 3, 6, -0.4f, 6, 3),
    ];
    const int slightSmile = 2,
        broadSmile = 5,
        oldEyes = 8;

    const int shortHair = 1,
        curlyHair = 2,
        longHair = 3,
        grey = 5;

    /// <summary>More than all numbers of people, so that a variant draws traits that nobody else has.</summary>
    const int variantStep = 15485;

    static readonly string[] trims = ["short", "full", "goatee", "moustache", "short", "horseshoe", "strap"];

    /// <summary>Whoever is not somebody in particular.</summary>
    public static readonly Looks anybody = WithoutCard(30, 2);

    /// <summary>At the plate, then at first, second and third base.</summary>
    public static readonly Looks[] umpires = [WithoutCard(10, 2), WithoutCard(16, 3, grey), WithoutCard(20, 3), WithoutCard(5, 3, 2)];

    /// <summary>A base coach: two of three have gone grey.</summary>
    public static Looks OfCoach(int club, bool isAtThird)
    {
        int number = 2 * club + (isAtThird ? 1 : 0);
        return WithoutCard(number, 1 + number % skins.Length, number % 3 == 0 ? 1 : grey);
    }

    /// <param name="number">Below those of players.</param>
    static Looks WithoutCard(int number, int skin, int hairColor = 1) =>
        new(number, $"f{skin}1{hairColor}eA", bodyType.normal, PlayerPosition.P);

    /// <returns>Null if the photo's name doesn't say it.</returns>
    public static Looks? Of(PlayerData card) =>
        card.photo is ['f', _, _, _, _, _, ..]
            ? new(
                card.uPlayerID,
                card.photo,
                (bodyType)Math.Clamp((PlayerPartsTBL.GetData(card.partsTID)?.scaleTID ?? 0) - 1, 0, (int)bodyType.slim),
                (PlayerPosition)card.mainposition
            )
            : null;

    public int skin => Digit(1, skins.Length);

    /// <summary>Short, curly or long.</summary>
    public int cut => Digit(2, longHair);
    public int hairColor => Digit(3, hairs.Length);
    char family => photo[4];
    int variant => photo[5] - 'A';
    public bool hasBeard => photo.EndsWith('b');

    public bool isDark => skin > 3;
    public bool isGrey => hairColor == grey;
    public bool isLongHaired => cut == longHair;
    public bool isCatcher => position == PlayerPosition.C;
    bool isPitcher => PlayerDefinePositionIdTBL.IsPitcher(position);
    bool hasSmoothLids => family is 'k' or 'j' or 'c' && Pick(Pace.lids, 8) > 0;
    bool hasFullLips => family is 'a' or 'p' || isDark && Pick(Pace.lips, 4) > 0;

    // A shape that stands twice in one of these lists is twice as frequent.

    /// <summary>Even, square, long, heavy, with high cheekbones, short, full, with a strong chin.</summary>
    public int head =>
        Pick(
            Pace.head,
            build switch
            {
                bodyType.fat => [7, 4, 2, 7],
                bodyType.buff => [2, 1, 5, 4],
                bodyType.slim => [3, 6, 5, 8],
                _ => [1, 5, 6, 3, 2, 8],
            }
        );

    /// <summary>All are mixed: most shapes are in several lists.</summary>
    public int nose =>
        hasFullLips ? Pick(Pace.nose, [2, 6, 1, 2, 6, 3])
        : hasSmoothLids ? Pick(Pace.nose, [1, 4, 2, 5, 1, 4])
        : Pick(Pace.nose, [1, 2, 3, 4, 5, 3]);

    Mood mood => moods[Pick(Pace.mood, moods.Length)];
    public int eyes =>
        isGrey ? oldEyes
        : hasSmoothLids ? mood.smoothEyes
        : mood.eyes;
    public int eyeColor => hairColor == 1 || skin > 2 || hasSmoothLids ? 1 : Pick(Pace.eyeColor, [2, 3, 4, 2]);
    public int brows => mood.brows;
    public float browsRaised => mood.browsRaised;

    int plainMouth => hasFullLips ? mood.fullMouth : mood.mouth;

    /// <summary>Under a moustache nobody smiles widely.</summary>
    public int mouth => plainMouth == broadSmile && beard is "moustache" or "horseshoe" ? slightSmile : plainMouth;

    public bool smilesBroadly => mouth == broadSmile;
    public bool hasFreckles => skin == 1 && hairColor is 3 or 4;

    /// <summary>Its trim, or stubble; empty for a shaven man.</summary>
    public string beard =>
        hasBeard ? trims[Pick(Pace.beard, trims.Length)]
        : isLongHaired || Pick(Pace.beard, 4) == 0 ? "stubble"
        : "";

    /// <summary>Long hair in a knot, which no hat would fit.</summary>
    public bool isTied => headwear == Headwear.None && isLongHaired && Pick(Pace.knot, 2) == 0;

    /// <summary>Of long hair: straight, in locks, to the shoulder, a tail, a mane. A mane takes a beard.</summary>
    public int style =>
        Pick(
            Pace.style,
            cut switch
            {
                longHair when isDark => hasBeard ? [2, 5, 2] : [2, 4, 2],
                longHair => hasBeard ? [5, 1, 5, 3] : [4, 3, 1, 4],
                curlyHair when !isDark => [1, 2, 2],
                _ => [1, 2, 3],
            }
        );

    /// <summary>Cut and style of what shows under a hat.</summary>
    public string hair => isTied ? "1-1" : $"{cut}-{style}";

    /// <summary>Of a man without a hat.</summary>
    public int hairOnTop =>
        Pick(
            Pace.hairOnTop,
            cut switch
            {
                _ when isTied => [5],
                shortHair when isGrey => [7, 1, 6],
                shortHair => isDark ? [6, 1, 7, 6] : [1, 2, 7, 6, 2],
                curlyHair => isDark ? [4, 3] : [3, 2],
                _ => [2, 1],
            }
        );

    /// <summary>On his cards.</summary>
    public bool looksLeft => Pick(Pace.side, 2) == 1;

    /// <summary>On his cards. On the field he wears what his task there asks for.</summary>
    public Headwear headwear =>
        Pick(Pace.headwear, 20) switch
        {
            < 11 when isCatcher => Headwear.CatcherHelmet,
            _ when isCatcher => Headwear.BackToFront,
            < 8 => Headwear.Cap,
            < 11 => Headwear.PushedUp,
            < 15 => isPitcher ? Headwear.Cap : Headwear.Helmet,
            < 17 => Headwear.BackToFront,
            _ => Headwear.None,
        };

    public Trinket trinket =>
        Pick(Pace.trinket, 24) switch
        {
            < 4 => Trinket.Collar,
            < 8 when !isPitcher => Trinket.EyeBlack,
            8 => Trinket.NoseStrip,
            9 when !hasBeard && !isGrey => Trinket.BubbleGum,
            > 9 and < 13 => Trinket.Chain,
            13 => Trinket.Glasses,
            14 => Trinket.Shades,
            _ => Trinket.None,
        };

    /// <summary>Others wear them before their eyes.</summary>
    public bool hasShadesOnCap => trinket == Trinket.Shades && headwear == Headwear.Cap;

    int Digit(int at, int most) => Math.Clamp(photo[at] - '0', 1, most);

    /// <summary>A number below the count, always the same for this man.</summary>
    /// <param name="pace">See <see cref="Pace"/>.</param>
    public int Pick(uint pace, int count)
    {
        // Where he stands on the circle, which is 2^32 long.
        uint place = (uint)(person + variant * variantStep) * pace;
        return (int)((ulong)place * (uint)count >> 32);
    }

    public int Pick(uint pace, int[] among) => among[Pick(pace, among.Length)];
}
