using System.Numerics;

namespace Engine;

/// <summary>Something drawn in its rectangle.</summary>
public abstract class Graphic : Component
{
    Color tint = Color.white, state = Color.white;

    public Color color { get => tint; set { if (tint != value) { tint = value; World.Touch(); } } }
    /// <summary>The colour of the control's present state. What is drawn is <see cref="shownColor"/>.</summary>
    public Color stateColor { get => state; set { if (state != value) { state = value; World.Touch(); } } }
    public Color shownColor => tint * state;
    public bool raycastTarget { get; set; } = true;

    public virtual float preferredWidth => 0;
    public virtual float preferredHeight => 0;
}

/// <summary>A graphic that masks cut: all but world labels.</summary>
public abstract class MaskableGraphic : Graphic;

public enum TextAnchor { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

public enum FontStyle { Normal, Bold, Italic, BoldAndItalic }

public class Text : MaskableGraphic
{
    string content = "";
    int fontHeight = 16, smallest = 10;
    FontStyle shape;
    TextAnchor anchor = TextAnchor.MiddleLeft;
    bool fits, wraps = true, isNumerals;

    public string text { get => content; set { value ??= ""; if (content != value) { content = value; Changed(); } } }
    public int fontSize { get => fontHeight; set { fontHeight = value; Changed(); } }
    public FontStyle fontStyle { get => shape; set { shape = value; Changed(); } }
    public TextAnchor alignment { get => anchor; set { anchor = value; Changed(); } }
    /// <summary>Shrinks down to <see cref="minSize"/> until the text fits its rectangle.</summary>
    public bool bestFit { get => fits; set { fits = value; Changed(); } }
    public int minSize { get => smallest; set { smallest = value; Changed(); } }
    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool wrap { get => wraps; set { wraps = value; Changed(); } }
    /// <summary>Set in the game's own figures instead of the text face.</summary>
    public bool numerals { get => isNumerals; set { isNumerals = value; Changed(); } }

    public override float preferredWidth => Measure(float.PositiveInfinity).X;
    /// <summary>At the present width, where lines break.</summary>
    public override float preferredHeight => Measure(wraps ? rectTransform.width : float.PositiveInfinity).Y;

    Vector2 Measure(float width) =>
        Host.platform?.text is { } measure ? measure.Measure(this, width)
        : new Vector2(content.Length * fontHeight * 0.5f, fontHeight * 1.2f);

    protected virtual void Changed()
    {
        World.Touch();
        if (gameObject != null) LayoutQueue.Mark(transform);
    }
}

/// <summary>A label of the second kind that panels can hold; it draws as any other.</summary>
public class RichText : Text;

public enum FillMethod { None, Horizontal, Vertical }

public class Image : MaskableGraphic
{
    Sprite? picture;
    float amount = 1;
    FillMethod method;

    public Sprite? sprite
    {
        get => picture;
        set
        {
            if (picture == value) return;
            picture = value;
            World.Touch();
            LayoutQueue.Mark(transform);
        }
    }

    // A stretched picture needs only room for its borders.
    public override float preferredWidth => picture == null ? 0 : picture.border == default ? picture.size.X : picture.border.X + picture.border.Z;
    public override float preferredHeight => picture == null ? 0 : picture.border == default ? picture.size.Y : picture.border.Y + picture.border.W;

    public FillMethod fillMethod { get => method; set { method = value; World.Touch(); } }
    /// <summary>Which part shows, from the left or from below: 0 to 1.</summary>
    public float fillAmount { get => amount; set { value = Math.Clamp(value, 0, 1); if (amount != value) { amount = value; World.Touch(); } } }
    /// <summary>Keeps the sprite's proportions inside the rectangle.</summary>
    public bool preserveAspect { get; set; }

    public void SetNativeSize()
    {
        if (sprite != null) rectTransform.size = sprite.size;
    }
}

public class RawImage : MaskableGraphic
{
    Texture? picture;
    Rect part = new(0, 0, 1, 1);

    public Texture? texture { get => picture; set { if (picture != value) { picture = value; World.Touch(); } } }
    /// <summary>The part of the texture that shows, 0 to 1 from the lower left.</summary>
    public Rect uvRect { get => part; set { part = value; World.Touch(); } }
}

/// <summary>A line through points of the own rectangle.</summary>
public sealed class LineGraphic : MaskableGraphic
{
    Vector2[] path = [];
    float thick = 2;

    public Vector2[] points { get => path; set { path = value; World.Touch(); } }
    public float thickness { get => thick; set { thick = value; World.Touch(); } }
    public bool closed { get; set; }
}
