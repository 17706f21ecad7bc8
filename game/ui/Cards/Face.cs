using System.Numerics;

/// <summary>
/// How a man is drawn on his cards: pieces of Art/people.svg from the lowest to the highest, some moved a little. What the tables
/// don't say follows from his number, so he looks the same on all his cards.
/// </summary>
sealed class Face
{
    public readonly record struct Layer(string sprite, Matrix3x2 place);

    /// <summary>The neck and shoulders of each build (normal, heavy, strong, slim), and his size.</summary>
    static readonly (int neck, float size)[] bodies = [(2, 1), (3, 1.04f), (3, 1.01f), (1, 0.99f)];

    static readonly Vector2 collar = new(57, 106),
        nape = new(33, 48);

    /// <summary>Where a cap bears the mark of its club, and how large.</summary>
    static readonly Vector2 markAt = new(66.5f, 27.5f),
        markSize = new(0.306f, 0.34f);

    readonly Looks looks;
    readonly string team,
        skin,
        hair,
        lit;
    readonly Headwear wears;
    readonly int neck;

    /// <summary>Where the whole picture lies; then, before that, the head on its neck, the features on the head, and a hat.</summary>
    readonly Matrix3x2 whole,
        head,
        features,
        hat;

    public readonly List<Layer> layers = [];

    bool looksLeft => looks.looksLeft;

    float Between(uint pace, float least, float most) => least + (most - least) * looks.Pick(pace, 64) / 63;

    /// <param name="team">The two colours of his club.</param>
    /// <param name="mark">What his club wears on its caps.</param>
    public Face(Looks looks, string team, string mark)
    {
        (this.looks, this.team, wears) = (looks, team, looks.headwear);
        (skin, hair) = (Looks.skins[looks.skin - 1], Looks.hairs[looks.hairColor - 1]);
        (neck, float size) = bodies[(int)looks.build];

        // All pieces look right. Who looks left is mirrored, in pieces that are lit from the other side.
        lit = looksLeft ? "-left" : "";
        size *= 1 + (looks.Pick(0x9159015B, 11) - 5) * 0.003f;
        whole = Matrix3x2.CreateScale(looksLeft ? -size : size, size, new Vector2(looksLeft ? 61.5f : 60, 120));
        // A chin up or down, and a head turned more or less: then the features move on it, and a hat does, too.
        head = Matrix3x2.CreateRotation(Between(0x85EBCA6B, -0.08f, 0.08f), collar);
        float turn = Between(0xC2B2AE35, -2, 0.6f),
            nod = Between(0x165667B1, -1.2f, 1.2f);
        features = Matrix3x2.CreateTranslation(turn, nod) * head;
        hat = Matrix3x2.CreateTranslation(turn * 0.5f, nod * 1.2f - 1.2f) * head;
        if (wears == Headwear.PushedUp)
            hat = Matrix3x2.CreateRotation(-0.15f, nape) * hat;

        AddBody();
        AddFeatures();
        AddHair();
        AddHeadwear(mark);
    }

    void AddBody()
    {
        if (looks.hair is "3-2" or "3-5")
            Add($"back-hair-{looks.style}", hair, head);
        Add($"neck-{neck}", skin, head);
        Add($"chin-{looks.head}-{neck}{lit}", "", head);
        AddLit($"head-{looks.head}", skin, head);
        if (looks.trinket == Trinket.Chain)
            Add($"chain-{neck}", "", head);
        if (looks.trinket == Trinket.Collar)
            Add($"collar-{neck}", team.Split(' ')[0], Matrix3x2.Identity);
        AddLit($"jersey-{neck}", team, Matrix3x2.Identity);
        if (looks.isCatcher)
            Add("pads", team, Matrix3x2.Identity);
        if (wears is Headwear.None or Headwear.PushedUp)
            AddLit("skull", skin, head);
    }

    void AddFeatures()
    {
        if (looks.hasFreckles)
            Add("freckles", "", features);
        Add($"nose-{looks.nose}{lit}", looksLeft ? "" : skin, features);
        Add($"eyes-{looks.eyes}", Looks.irises[looks.eyeColor - 1], features);
        Add($"brows-{looks.brows}", Looks.browColors[looks.hairColor - 1], Matrix3x2.CreateTranslation(0, -looks.browsRaised) * features);
        if (looks.isGrey)
            Add("folds", "", features);
        if (looks.trinket == Trinket.EyeBlack)
            Add("eyeblack", "", features);
        if (looks.trinket == Trinket.NoseStrip)
            Add("nose-strip", "", features);
        AddBeard();
        if (looks.trinket == Trinket.BubbleGum)
            Add("bubble", "", features);
        else
            Add($"mouth-{looks.mouth}", skin, features);
        if (looks.trinket == Trinket.Glasses)
            Add("glasses", "", features);
        if (looks.trinket == Trinket.Shades && !looks.hasShadesOnCap)
            Add("shades", "", features);
    }

    /// <summary>What shows beside and under a hat, and for those without one the rest.</summary>
    void AddHair()
    {
        Add($"hair-{looks.hair}", hair, wears is Headwear.None or Headwear.PushedUp ? head : hat);
        if (wears == Headwear.PushedUp)
            Add("fringe", hair, head);
        if (wears != Headwear.None)
            return;
        int[] tops = looks.cut switch
        {
            _ when looks.isTied => [5],
            1 when looks.isGrey => [7, 1, 6],
            1 => looks.isDark ? [6, 1, 7, 6] : [1, 2, 7, 6, 2],
            2 => looks.isDark ? [4, 3] : [3, 2],
            _ => [2, 1],
        };
        Add($"top-{looks.Pick(0x3243F6A9, tops)}", hair, head);
    }

    void AddHeadwear(string mark)
    {
        string? piece = wears switch
        {
            Headwear.Cap or Headwear.PushedUp => $"cap-{(looks.Pick(0x5BE0CD19, 3) == 0 ? 2 : 1)}",
            Headwear.BackToFront => "cap-back",
            Headwear.Helmet => "helmet",
            Headwear.CatcherHelmet => "catcher",
            _ => null,
        };
        if (piece != null)
            AddLit(piece, team, hat);
        if (wears is Headwear.Cap or Headwear.PushedUp or Headwear.Helmet)
            AddMark(mark);
        if (looks.hasShadesOnCap)
            Add("shades-on-cap", "", hat);
    }

    /// <summary>It is never mirrored.</summary>
    void AddMark(string mark)
    {
        var onCap =
            Matrix3x2.CreateTranslation(-32, -32)
            * Matrix3x2.CreateScale(markSize * new Vector2(looksLeft ? -1 : 1, 1))
            * Matrix3x2.CreateTranslation(markAt);
        layers.Add(new($"{mark} {team}", onCap * hat * whole));
    }

    void AddBeard()
    {
        if (looks.beard == "stubble")
            Add($"stubble-{looks.head}", hair, head);
        else if (looks.beard is "short" or "strap")
            Add($"beard-{looks.beard}-{looks.head}", hair, head);
        else if (looks.hasBeard)
            Add($"beard-{looks.beard}", hair, features);
    }

    /// <summary>A piece and its light, which is the same for all colours.</summary>
    void AddLit(string piece, string colors, Matrix3x2 place)
    {
        Add(piece, colors, place);
        Add($"{piece}-light{lit}", "", place);
    }

    void Add(string piece, string colors, Matrix3x2 place) => layers.Add(new($"portrait-{piece} {colors}".TrimEnd(), place * whole));
}
