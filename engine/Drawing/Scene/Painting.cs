using System.Numerics;

namespace Engine;

/// <summary>A flat colour, how much it shines, and the colour of what is printed on it.</summary>
/// <param name="far">What the colour turns to far away: fine lines would flicker there.</param>
public readonly record struct Paint(Color color, float gloss = 0, Color ink = default, Color? far = null);

/// <summary>The look of a mesh from a <see cref="Loft"/>, whose vertices hold only the numbers of their paints.</summary>
public sealed record Painting(Paint[] paints, Print? print = null)
{
    public const int mostPaints = 32;

    /// <summary>The strength of two kinds of stains, from 0 to 1. A vertex's uv says how much it is exposed to each.</summary>
    public Vector2 stains { get; init; }

    /// <summary>The colour of the light, which changes with the time of day. All paints are multiplied by it.</summary>
    public static Color tint
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    } = Color.white;
}
