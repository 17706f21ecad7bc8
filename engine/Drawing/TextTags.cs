/*
 * Turns tagged text into plain text and a list of runs, which ShapedText shapes one by one. Read
 * scans once from left to right and asks Apply about each possible tag. A stack keeps the look
 * from before each open tag, so that closing it brings that look back.
 */
using System.Text;

namespace Engine;

/// <summary>How a stretch of text differs from the rest: only what a tag has set.</summary>
sealed record TextLook(Color? color, float size, bool bold, bool italic)
{
    /// <summary>
    /// Null and 0 mean that no tag has set a colour or size.
    /// </summary>
    public static readonly TextLook plain = new(null, 0, false, false);
}

/// <summary>Splits a text at its tags: color=#rrggbb, size=20, b and i. Whatever is no such tag stays text.</summary>
static class TextTags
{
    /// <summary>
    /// Positions count in the plain text: "a&lt;b&gt;c&lt;/b&gt;" gives "ac" with runs (0, 1) and
    /// (1, 1).
    /// </summary>
    public readonly record struct Run(int start, int length, TextLook look);

    public static (string plain, List<Run> runs) Read(string text)
    {
        var runs = new List<Run>();
        if (!text.Contains('<'))
            return (text, [new(0, text.Length, TextLook.plain)]);
        var plain = new StringBuilder(text.Length);
        var open = new Stack<(string tag, TextLook before)>();
        var look = TextLook.plain;
        int runStart = 0;
        for (int i = 0; i < text.Length; i++)
        {
            // If Apply refuses, only the '<' is kept as text and the scan moves on by one, so
            // "<<b>" still finds its tag.
            if (text[i] == '<' && text.IndexOf('>', i) is var end && end > 0 && Apply(text[(i + 1)..end], open, look) is { } changed)
            {
                if (plain.Length > runStart)
                    runs.Add(new(runStart, plain.Length - runStart, look));
                runStart = plain.Length;
                look = changed;
                i = end;
            }
            else
                plain.Append(text[i]);
        }
        // Text made only of tags still gets one empty run.
        if (plain.Length > runStart || runs.Count == 0)
            runs.Add(new(runStart, plain.Length - runStart, look));
        return (plain.ToString(), runs);
    }

    static TextLook? Apply(string tag, Stack<(string tag, TextLook before)> open, TextLook look)
    {
        if (tag.StartsWith('/'))
        {
            // Only the innermost open tag can be closed: in "<b><i>x</b>" the "</b>" stays text.
            if (open.Count == 0 || open.Peek().tag != tag[1..])
                return null;
            return open.Pop().before;
        }
        int equals = tag.IndexOf('=');
        string name = equals < 0 ? tag : tag[..equals],
            value = equals < 0 ? "" : tag[(equals + 1)..].Trim('"');
        var changed = name switch
        {
            "b" when equals < 0 => look with { bold = true },
            "i" when equals < 0 => look with { italic = true },
            "color" when Color.TryParse(value, out var color) => look with { color = color },
            "size" when int.TryParse(value, out int size) && size is > 0 and < 1000 => look with { size = size },
            _ => null,
        };
        // Pushed without its value, so "</size>" closes "<size=20>".
        if (changed != null)
            open.Push((name, look));
        return changed;
    }
}
