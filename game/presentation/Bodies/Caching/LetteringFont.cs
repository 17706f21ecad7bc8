using SkiaSharp;

namespace Bodies;

/// <summary>How a team letters its jerseys. A name that is not listed here means plain type and the game's own figures.</summary>
public sealed record LetteringFont(string name, bool isCapitals = true)
{
    static readonly Dictionary<string, Lettering> drawn = new()
    {
        ["Block"] = new(0.21f, SKStrokeJoin.Miter, width: 0.7f),
        ["Round"] = new(0.17f, SKStrokeJoin.Round, width: 0.6f),
        ["Slant"] = new(0.18f, SKStrokeJoin.Bevel, lean: 0.24f),
        ["Outline"] = new(0.15f, SKStrokeJoin.Miter, width: 0.62f, hasOutline: true),
    };

    public Lettering? lettering => drawn.GetValueOrDefault(name);
}
