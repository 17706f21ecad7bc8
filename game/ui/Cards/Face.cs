using System.Numerics;

/// <summary>How a man is drawn on his cards: pieces of Art/people.svg from the lowest to the highest, some moved a little.</summary>
sealed class Face
{
    /// <param name="sprite">The name of a piece, and its colours.</param>
    public readonly record struct Layer(string sprite, Matrix3x2 place);

    // Points of the drawing.
    static readonly Vector2 bottom = new(60, 120),
        collar = new(57, 106),
        nape = new(33, 48),
        middleOfMark = new(32, 32);

    /// <summary>Where a cap bears the mark of its club, and how large.</summary>
    static readonly Vector2 markAt = new(66.5f, 27.5f),
        markSize = new(0.306f, 0.34f);

    readonly Looks looks;
    readonly string team,
        skin,
        hair;

    /// <summary>Ends the names of pieces that are lit from the other side. All pieces look right, and who looks left is mirrored.</summary>
    readonly string side;

    /// <summary>1 to 3, from slim to broad.</summary>
    readonly int neck;

    /// <summary>The shoulders stay where they are drawn. The head moves on them, the features on the head, and so does a hat.</summary>
    static readonly Matrix3x2 body = Matrix3x2.Identity;
    readonly Matrix3x2 head,
        features,
        hat;

    /// <summary>What then happens to all pieces.</summary>
    readonly Matrix3x2 whole;

    public readonly List<Layer> layers = [];

    /// <summary>A cap that is pushed up shows the forehead.</summary>
    bool showsForehead => looks.headwear is Headwear.None or Headwear.PushedUp;

    /// <param name="team">The two colours of his club.</param>
    /// <param name="mark">What his club wears on its caps.</param>
    public Face(Looks looks, string team, string mark)
    {
        (this.looks, this.team) = (looks, team);
        (skin, hair) = (Looks.skins[looks.skin - 1], Looks.hairs[looks.hairColor - 1]);
        side = looks.looksLeft ? "-left" : "";
        (neck, float size) = looks.build switch
        {
            bodyType.fat => (3, 1.04f),
            bodyType.buff => (3, 1.01f),
            bodyType.slim => (1, 0.99f),
            _ => (2, 1),
        };

        size *= 1 + (looks.Pick(Pace.size, 11) - 5) * 0.003f;
        whole = looks.looksLeft ? Matrix3x2.CreateScale(-size, size, bottom + new Vector2(1.5f, 0)) : Matrix3x2.CreateScale(size, bottom);
        // The chin is up or down. A head that is turned or nods moves its features, and a hat goes with them.
        head = Matrix3x2.CreateRotation(Between(Pace.chin, -0.08f, 0.08f), collar);
        float turn = Between(Pace.turn, -2, 0.6f),
            nod = Between(Pace.nod, -1.2f, 1.2f);
        features = Matrix3x2.CreateTranslation(turn, nod) * head;
        hat = Matrix3x2.CreateTranslation(turn * 0.5f, nod * 1.2f - 1.2f) * head;
        if (looks.headwear == Headwear.PushedUp)
            hat = Matrix3x2.CreateRotation(-0.15f, nape) * hat;

        AddBody();
        AddFeatures();
        AddHair();
        AddHeadwear(mark);
    }

    float Between(uint pace, float least, float most) => least + (most - least) * looks.Pick(pace, 64) / 63;

    void AddBody()
    {
        // Locks and a mane also fall behind the neck.
        if (looks.hair is "3-2" or "3-5")
            Add($"back-hair-{looks.style}", head, hair);
        Add($"neck-{neck}", head, skin);
        Add($"chin-{looks.head}-{neck}{side}", head);
        AddLit($"head-{looks.head}", head, skin);
        if (looks.trinket == Trinket.Chain)
            Add($"chain-{neck}", head);
        if (looks.trinket == Trinket.Collar)
            Add($"collar-{neck}", body, team.Split(' ')[0]);
        AddLit($"jersey-{neck}", body, team);
        if (looks.isCatcher)
            Add("pads", body, team);
        if (showsForehead)
            AddLit("skull", head, skin);
    }

    void AddFeatures()
    {
        if (looks.hasFreckles)
            Add("freckles", features);
        Add($"nose-{looks.nose}{side}", features, looks.looksLeft ? "" : skin);
        Add($"eyes-{looks.eyes}", features, Looks.irises[looks.eyeColor - 1]);
        Add($"brows-{looks.brows}", Matrix3x2.CreateTranslation(0, -looks.browsRaised) * features, Looks.browColors[looks.hairColor - 1]);
        if (looks.isGrey)
            Add("folds", features);
        if (looks.trinket == Trinket.EyeBlack)
            Add("eyeblack", features);
        if (looks.trinket == Trinket.NoseStrip)
            Add("nose-strip", features);
        AddBeard();
        if (looks.trinket == Trinket.BubbleGum)
            Add("bubble", features);
        else
            Add($"mouth-{looks.mouth}", features, skin);
        if (looks.trinket == Trinket.Glasses)
            Add("glasses", features);
        if (looks.trinket == Trinket.Shades && !looks.hasShadesOnCap)
            Add("shades", features);
    }

    /// <summary>What covers the cheeks has the shape of the head.</summary>
    void AddBeard()
    {
        if (looks.beard == "stubble")
            Add($"stubble-{looks.head}", head, hair);
        else if (looks.beard is "short" or "strap")
            Add($"beard-{looks.beard}-{looks.head}", head, hair);
        else if (looks.hasBeard)
            Add($"beard-{looks.beard}", features, hair);
    }

    /// <summary>What shows beside and under a hat, and for those without one the rest.</summary>
    void AddHair()
    {
        Add($"hair-{looks.hair}", showsForehead ? head : hat, hair);
        if (looks.headwear == Headwear.PushedUp)
            Add("fringe", head, hair);
        if (looks.headwear == Headwear.None)
            Add($"top-{looks.hairOnTop}", head, hair);
    }

    void AddHeadwear(string mark)
    {
        string piece = looks.headwear switch
        {
            Headwear.None => "",
            Headwear.BackToFront => "cap-back",
            Headwear.Helmet => "helmet",
            Headwear.CatcherHelmet => "catcher",
            _ => looks.Pick(Pace.headwear, 3) == 0 ? "cap-2" : "cap-1",
        };
        if (piece != "")
            AddLit(piece, hat, team);
        if (looks.headwear is Headwear.Cap or Headwear.PushedUp or Headwear.Helmet)
            AddMark(mark);
        if (looks.hasShadesOnCap)
            Add("shades-on-cap", hat);
    }

    /// <summary>It is never mirrored.</summary>
    void AddMark(string mark)
    {
        var size = looks.looksLeft ? markSize * new Vector2(-1, 1) : markSize;
        var onCap = Matrix3x2.CreateTranslation(-middleOfMark) * Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(markAt);
        layers.Add(new($"{mark} {team}", onCap * hat * whole));
    }

    /// <summary>A piece and its light, which is the same for all colours.</summary>
    void AddLit(string piece, Matrix3x2 place, string colors)
    {
        Add(piece, place, colors);
        Add($"{piece}-light{side}", place);
    }

    void Add(string piece, Matrix3x2 place, string colors = "") => layers.Add(new($"portrait-{piece} {colors}".TrimEnd(), place * whole));
}
