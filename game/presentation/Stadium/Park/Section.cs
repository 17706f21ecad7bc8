namespace Parks;

/// <summary>A point of the stands' profile: metres behind the wall and above the ground.</summary>
public readonly record struct Cut(float back, float up);

/// <summary>A corner of the wall around the field.</summary>
/// <param name="outward">The step that leads one metre away from the walls on both sides.</param>
public sealed record Post(Vector3 foot, Vector3 outward, float wallHeight)
{
    /// <summary>A higher wall lifts the stands behind it.</summary>
    const float usualWall = 3;

    public Vector3 top => At(0, wallHeight);

    public Vector3 At(float back, float up) => foot + outward * back + Vector3.UnitY * up;

    public Vector3 At(Cut cut) => At(cut.back, cut.up > 0 ? cut.up + Math.Max(0, wallHeight - usualWall) : 0);
}

public enum SectionKind
{
    Seats,
    Dugout,
    BattersEye,
}

/// <summary>A straight piece of the wall with all that stands behind it. Left and right are as seen from the field.</summary>
public sealed record Section(Post left, Post right, SectionKind kind, int decks, bool hasRoof, bool isFence)
{
    public const float netHeight = 7,
        wallDepth = 0.6f;
    public static readonly Cut lowerTop = new(16, 11),
        upperFoot = new(12.5f, 15.4f),
        upperTop = new(25, 24);

    public Vector3 middle => (left.foot + right.foot) / 2;
    public float length => Vector3.Distance(left.foot, right.foot);
    public Vector3 along => (right.foot - left.foot) / length;
    public Vector3 outward => new(-along.Z, 0, along.X);

    /// <summary>It is part of the backstop.</summary>
    public bool hasNet => middle.Z < -12;

    /// <summary>The top of the outer wall.</summary>
    public Cut rim =>
        decks switch
        {
            2 => new(27, 26.5f),
            1 => new(18, hasRoof ? 15 : 13),
            _ => kind == SectionKind.BattersEye ? new(6, 10.5f) : new(0.6f, 2),
        };

    /// <summary>The highest edge as seen from the field.</summary>
    public Cut crest
    {
        get
        {
            if (hasRoof)
                return new(rim.back - (decks == 2 ? 12 : 9), rim.up + 2.6f);
            return decks > 0 ? rim with { back = rim.back - 2 } : rim;
        }
    }

    /// <summary>The top of the batter's eye on its side towards the field.</summary>
    public Cut screenTop => rim with { back = rim.back - 1 };

    public Vector3 At(float share, Cut cut) => Vector3.Lerp(left.At(cut), right.At(cut), share);

    /// <summary>The strip between two points of the profile, counter-clockwise from its lower left corner.</summary>
    public Vector3[] Strip(Cut from, Cut to) => [left.At(from), right.At(from), right.At(to), left.At(to)];
}
