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
    ShapedText? shaped;
    TextBlock? block;
    (float size, float width) placedFor;

    public string text
    {
        get;
        set
        {
            value ??= "";
            if (field != value)
            {
                field = value;
                Reshape();
            }
        }
    } = "";
    public int fontSize
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Reshape();
            }
        }
    } = 16;
    public FontStyle fontStyle
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Reshape();
            }
        }
    }
    public TextAnchor alignment
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    } = TextAnchor.MiddleLeft;

    /// <summary>Shrinks down to <see cref="minSize"/> until the text fits its rectangle with no word cut.</summary>
    public bool bestFit
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                block = null;
                Changed();
            }
        }
    }
    public int minSize
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                block = null;
                Changed();
            }
        }
    } = 10;

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool wrap
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Changed();
            }
        }
    } = true;

    /// <summary>Set in the game's own figures instead of the text face; its size is then the height of a figure.</summary>
    public bool numerals
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Reshape();
            }
        }
    }

    /// <summary>Reads the tags color, size, b and i; off for what players type.</summary>
    public bool markup
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Reshape();
            }
        }
    } = true;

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
    public override float preferredHeight => MathF.Ceiling(Measure(wrap && transform is RectTransform r ? r.width : 0).Y);

    /// <summary>The size of the text when its lines are no wider than this; 0: as wide as they are.</summary>
    public Vector2 Measure(float width) => Shaped().Place(fontSize, width).size;

    ShapedText Shaped()
    {
        if (shaped != null && shaped.fontVersion == Fonts.version)
            return shaped;
        block = null;
        return shaped = ShapedText.Of(
            text,
            new(fontSize, fontStyle is FontStyle.Bold or FontStyle.BoldAndItalic, fontStyle >= FontStyle.Italic, numerals, markup)
        );
    }

    TextBlock Placed()
    {
        var source = Shaped();
        var room = rectTransform.size;
        float size = fontSize,
            width = wrap ? Math.Max(room.X, 1) : 0;
        if (bestFit)
        {
            // A block that was placed for the same room still fits.
            if (block != null && placedFor == (room.Y, room.X))
                return block;
            block = source.Place(size, width);
            while (size > minSize && (block.cutsWord || block.size.X > room.X + 0.5f || block.size.Y > room.Y + 0.5f))
                block = source.Place(--size, width);
            // Such a word may be parted, but not where smaller letters keep it whole.
            for (float smaller = size - 1; block.partsKatakana && smaller >= minSize; smaller--)
                if (source.Place(smaller, width) is { partsKatakana: false } whole)
                    block = whole;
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
        int column = (int)alignment % 3,
            row = (int)alignment / 3;
        float y =
            row == 0 ? r.yMax
            : row == 1 ? r.center.Y + placed.size.Y / 2
            : r.y + placed.size.Y;
        for (int i = 0; i < line; i++)
            y -= placed.lines[i].ascent + placed.lines[i].descent;
        return new(r.x + (r.width - placed.lines[line].width) * column / 2, y - placed.lines[line].ascent);
    }

    /// <summary>As its lines are broken now, without tags.</summary>
    internal IEnumerable<string> Lines() => Placed().lines.Select(Shaped().TextOf);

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
            placed.glyphs.Count == 0 ? fontSize : placed.glyphs.Min(g => g.size)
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
        if (text.Length == 0)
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
