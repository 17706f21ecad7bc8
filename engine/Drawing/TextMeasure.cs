using System.Numerics;

namespace Engine;

/// <summary>Texts are measured without a window, so both platforms share this.</summary>
sealed class TextMeasure : ITextMeasure
{
    public Vector2 Measure(Text text, float width) => text.Measure(width);
}
