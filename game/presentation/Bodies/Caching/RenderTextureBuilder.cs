using Bodies;

namespace Tarq;

/// <summary>Sets a text at one place of a jersey. The print is rasterised when a body that wears it is first drawn.</summary>
public class RenderTextureBuilder : Component
{
    /// <summary>Where the text stands, and how large it is at scale 1.</summary>
    public Print.Mark place;
    LetteringFont defaultFont = new("Jersey");

    public Print Build(string text, LetteringFont? font) => Build(text, Vector3.One, font);

    public Print Build(string text, Vector3 scale, LetteringFont? font)
    {
        font ??= defaultFont;
        string shown = font.isCapitals ? text.ToUpperInvariant() : text;
        return new([place with { text = shown, height = place.height * scale.Y, lettering = font.lettering }]);
    }
}
