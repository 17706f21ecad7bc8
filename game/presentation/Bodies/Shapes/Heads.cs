using Tarq.Model;
using static Bodies.Paints;

namespace Bodies;

/// <summary>
/// What a man has on his shoulders, in the shapes and colours of his looks. The equipment table only says that he has a face, hair, a
/// beard or glasses.
/// </summary>
static class Heads
{
    sealed record Face(Lazy<Mesh> calm, Lazy<Mesh> happy);

    public const string face = "face",
        hair = "hair",
        beard = "beard",
        glasses = "glasses";

    static readonly Color eyeWhite = Color.Parse("#F6F0E8"),
        lipRed = Color.Parse("#8A2A34"),
        paleLip = Color.Parse("#CC7A72"),
        pink = Color.Parse("#F08CA6");

    public static bool Knows(string piece) => piece is face or hair or beard or glasses;

    /// <summary>Gives a part his own shape and colours, if it is one of a head.</summary>
    public static void Fit(BodyPart part, string piece, Looks looks)
    {
        switch (piece)
        {
            case face:
                var own = FaceOf(looks);
                (part.shape, part.happyShape, part.isCheerful) = (own.calm, own.happy, looks.smilesBroadly);
                part.sharedMaterials = [FaceColors(looks)];
                break;
            case hair:
                part.shape = Wardrobe.Shape($"hair {looks.hair}", loft => HeadShapes.Hair(loft, looks.hair[0] - '0', looks.hair[2] - '0'));
                part.sharedMaterials = [Wardrobe.Plain(Paints.hair, HairColor(looks))];
                break;
            case beard:
                part.shape = Wardrobe.Shape($"beard {looks.beard} {looks.head}", loft => HeadShapes.Beard(loft, looks.beard, looks.head));
                // Stubble lets the skin show.
                float share = looks.hasBeard ? 1 : 0.18f;
                part.sharedMaterials = [Wardrobe.Plain(Paints.hair, Color.Lerp(SkinColor(looks.skin), HairColor(looks), share))];
                break;
            case glasses:
                string kind = looks.trinket == Trinket.Shades ? $"shades {looks.hasShadesOnCap}" : glasses;
                part.shape = Wardrobe.Shape(kind, loft => HeadShapes.Glasses(loft, looks));
                part.sharedMaterials = [GlassesColors(looks)];
                break;
        }
    }

    /// <summary>Gives a body another man's head.</summary>
    public static void Fit(GameObject body, Looks looks)
    {
        foreach (var part in body.GetAllInChildren<BodyPart>())
            Fit(part, part.name, looks);
    }

    /// <summary>Nobody else has his face, so it is kept for one match only. Asking for it begins to build it.</summary>
    public static void Prepare(Looks looks) => FaceOf(looks);

    static Face FaceOf(Looks looks)
    {
        var known = Resources.ModelTable.Find<Face>(looks);
        if (known != null)
            return known;
        Lazy<Mesh> Build(bool isHappy) => Wardrobe.Build($"face of {looks.person}", loft => HeadShapes.Face(loft, looks, isHappy));
        var made = new Face(Build(false), Build(true));
        Resources.ModelTable.Add(looks, made, false);
        return made;
    }

    /// <summary>The light of the parks darkens the dark ones, which are lighter here, so that they come out as on cards.</summary>
    /// <param name="tone">From 1, light, to 5.</param>
    public static Color SkinColor(int tone)
    {
        var color = Color.Parse(Looks.skins[Math.Clamp(tone, 1, Looks.skins.Length) - 1]);
        return Color.Lerp(color, Color.Parse(Looks.skins[0]), tone > 3 ? 0.1f : 0);
    }

    static Color HairColor(Looks looks) => Color.Parse(Looks.hairs[looks.hairColor - 1]);

    static BodyMaterial FaceColors(Looks looks)
    {
        Color color = SkinColor(looks.skin),
            browColor = Color.Parse(Looks.browColors[looks.hairColor - 1]),
            irisColor = Color.Parse(Looks.irises[looks.eyeColor - 1]);
        Color Shaded(float share) => Color.Lerp(color, darkColor, share);
        // Far away an eye is a dark spot, and the mouth is gone.
        return Wardrobe.Material(
            (skin, new(color)),
            (white, new(eyeWhite, far: Shaded(0.5f))),
            (iris, new(irisColor, far: Shaded(0.8f))),
            (lip, new(Color.Lerp(color, looks.isDark ? paleLip : lipRed, 0.42f), far: color)),
            (line, new(Shaded(0.72f), far: Shaded(0.15f))),
            (brow, new(browColor, far: Color.Lerp(color, browColor, 0.4f))),
            (gum, new(pink))
        );
    }

    /// <summary>Lower rims are softer than upper ones, or they would be the first thing that one sees in a face.</summary>
    static BodyMaterial GlassesColors(Looks looks)
    {
        if (looks.trinket == Trinket.Shades)
            return Wardrobe.Material((dark, new(darkColor, Wardrobe.gloss)));
        Color Shaded(float share) => Color.Lerp(SkinColor(looks.skin), darkColor, share);
        return Wardrobe.Material((dark, new(Shaded(0.85f), far: Shaded(0.4f))), (line, new(Shaded(0.6f), far: Shaded(0.1f))));
    }
}
