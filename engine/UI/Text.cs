using System.Numerics;

namespace Engine;

public enum TextAnchor
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

public enum FontStyle
{
    Normal,
    Bold,
    Italic,
    BoldAndItalic,
}

public class Text : MaskableGraphic
{
    string content = "";
    int fontHeight = 16,
        smallest = 10;
    FontStyle shape;
    TextAnchor anchor = TextAnchor.MiddleLeft;
    bool fits,
        wraps = true,
        isNumerals,
        readsMarkup = true;

    ShapedText? shaped;
    TextBlock? block;
    (float size, float width) placedFor;

    public string text
    {
        get => content;
        set
        {
            value ??= "";
            if (content != value)
            {
                content = value;
                Reshape();
            }
        }
    }
    public int fontSize
    {
        get => fontHeight;
        set
        {
            if (fontHeight != value)
            {
                fontHeight = value;
                Reshape();
            }
        }
    }
    public FontStyle fontStyle
    {
        get => shape;
        set
        {
            if (shape != value)
            {
                shape = value;
                Reshape();
            }
        }
    }
    public TextAnchor alignment
    {
        get => anchor;
        set
        {
            if (anchor != value)
            {
                anchor = value;
                Changed();
            }
        }
    }

    /// <summary>Shrinks down to <see cref="minSize"/> until the text fits its rectangle with no word cut.</summary>
    public bool bestFit
    {
        get => fits;
        set
        {
            if (fits != value)
            {
                fits = value;
                block = null;
                Changed();
            }
        }
    }
    public int minSize
    {
        get => smallest;
        set
        {
            if (smallest != value)
            {
                smallest = value;
                block = null;
                Changed();
            }
        }
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool wrap
    {
        get => wraps;
        set
        {
            if (wraps != value)
            {
                wraps = value;
                Changed();
            }
        }
    }

    /// <summary>Set in the game's own figures instead of the text face; its size is then the height of a figure.</summary>
    public bool numerals
    {
        get => isNumerals;
        set
        {
            if (isNumerals != value)
            {
                isNumerals = value;
                Reshape();
            }
        }
    }

    /// <summary>Reads the tags color, size, b and i; off for what players type.</summary>
    public bool markup
    {
        get => readsMarkup;
        set
        {
            if (readsMarkup != value)
            {
                readsMarkup = value;
                Reshape();
            }
        }
    }

    protected virtual void Changed()
    {
        Redraw();
        if (gameObject != null)
            LayoutQueue.Mark(transform);
    }

    void Reshape()
    {
        shaped = null;
        block = null;
        Changed();
    }

    public override float preferredWidth => MathF.Ceiling(Measure(0).X);
    public override float preferredHeight => MathF.Ceiling(Measure(wraps && transform is RectTransform r ? r.width : 0).Y);

    /// <summary>The size of the text when its lines are no wider than this; 0: as wide as they are.</summary>
    public Vector2 Measure(float width) => Shaped().Place(fontHeight, width).size;

    ShapedText Shaped()
    {
        if (shaped != null && shaped.fontVersion == Fonts.version)
            return shaped;
        block = null;
        return shaped = ShapedText.Of(
            content,
            new(fontHeight, shape is FontStyle.Bold or FontStyle.BoldAndItalic, shape >= FontStyle.Italic, isNumerals, readsMarkup)
        );
    }

    TextBlock Placed()
    {
        var source = Shaped();
        var room = rectTransform.size;
        float size = fontHeight,
            width = wraps ? Math.Max(room.X, 1) : 0;
        if (fits)
        {
            // A block fits as it is when it was placed for the same room.
            if (block != null && placedFor == (room.Y, room.X))
                return block;
            block = source.Place(size, width);
            while (size > smallest && (block.cutsWord || block.size.X > room.X + 0.5f || block.size.Y > room.Y + 0.5f))
                block = source.Place(--size, width);
            placedFor = (room.Y, room.X);
            return block;
        }
        if (block != null && placedFor == (size, width))
            return block;
        placedFor = (size, width);
        return block = source.Place(size, width);
    }

    /// <summary>Where a line's first glyph stands on its base line, in units of the rectangle.</summary>
    Vector2 StartOf(TextBlock placed, int line)
    {
        var r = rectTransform.rect;
        int column = (int)anchor % 3,
            row = (int)anchor / 3;
        float y =
            row == 0 ? r.yMax
            : row == 1 ? r.center.Y + placed.size.Y / 2
            : r.y + placed.size.Y;
        for (int i = 0; i < line; i++)
            y -= placed.lines[i].ascent + placed.lines[i].descent;
        return new(r.x + (r.width - placed.lines[line].width) * column / 2, y - placed.lines[line].ascent);
    }

    /// <summary>Where its lines stand, in units of the rectangle, and how large its smallest character is.</summary>
    internal (Rect area, float size) Standing()
    {
        var placed = Placed();
        float left = float.MaxValue,
            right = float.MinValue;
        for (int i = 0; i < placed.lines.Count; i++)
        {
            float x = StartOf(placed, i).X;
            (left, right) = (Math.Min(left, x), Math.Max(right, x + placed.lines[i].width));
        }
        float top = StartOf(placed, 0).Y + placed.lines[0].ascent;
        return (
            new(left, top - placed.size.Y, right - left, placed.size.Y),
            placed.glyphs.Count == 0 ? fontHeight : placed.glyphs.Min(g => g.size)
        );
    }

    /// <summary>The foot of the caret before a character (of the text without its tags), in units of the rectangle.</summary>
    public Vector2 CaretAt(int index)
    {
        var placed = Placed();
        var (line, x) = placed.Caret(index);
        return StartOf(placed, line) + new Vector2(x, -placed.lines[line].descent);
    }

    /// <summary>The character before which the caret comes to stand after a touch here, in units of the rectangle.</summary>
    public int IndexAt(Vector2 point)
    {
        var placed = Placed();
        int line = 0;
        while (line + 1 < placed.lines.Count && point.Y < StartOf(placed, line).Y - placed.lines[line].descent)
            line++;
        return placed.IndexAt(line, point.X - StartOf(placed, line).X);
    }

    internal override void Paint(Brush brush)
    {
        if (content.Length == 0)
            return;
        var placed = Placed();
        for (int i = 0; i < placed.lines.Count; i++)
        {
            var line = placed.lines[i];
            var start = StartOf(placed, i);
            if (!brush.Sees(new(start.X, start.Y - line.descent, line.width, line.ascent + line.descent)))
                continue;
            for (int k = line.firstGlyph; k < line.endGlyph; k++)
            {
                var g = placed.glyphs[k];
                if (!g.isVisible)
                    continue;
                var color = g.color is { } own ? own.WithAlpha(own.a * shownColor.a) : shownColor;
                brush.Glyph(g, start + new Vector2(g.x, g.y), color);
            }
        }
    }
}

/// <summary>A label of the second kind that panels can hold; it draws as any other.</summary>
public class RichText : Text;
