using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>How a text is set, but for its width and colour.</summary>
readonly record struct TextStyle(float size, bool bold = false, bool italic = false, bool numerals = false, bool markup = true);

/// <summary>A text as a row of glyphs, without a size: it can be broken into lines again and again.</summary>
sealed class ShapedText
{
    enum LineEnd
    {
        Never,

        /// <summary>Perhaps inside a word: only where the line has no better place near its end.</summary>
        AtNeed,
        Good,
    }

    /// <param name="breakBefore">Whether a line may end before this glyph.</param>
    readonly record struct Item(ShapedGlyph glyph, TextLook look, LineEnd breakBefore, bool isSpace, bool isNewLine);

    const int known = 4096,
        blocksKept = 8,
        leastInLastLine = 3;

    /// <summary>How much of its width a line has to fill before it ends early, so that no word is cut.</summary>
    const float leastFull = 0.4f;

    /// <summary>Cached, since lists show the same names and numbers again and again.</summary>
    static readonly Dictionary<(string, TextStyle), ShapedText> all = [];

    readonly List<Item> items = [];
    readonly List<(float size, float width, TextBlock block)> placed = [];
    readonly TextStyle style;
    readonly string plain;

    /// <summary>Someone has asked for it since <see cref="DropUnused"/>.</summary>
    bool isUsed = true;

    public int fontVersion { get; } = Fonts.version;

    public static ShapedText Of(string text, TextStyle style)
    {
        if (all.TryGetValue((text, style), out var found) && found.fontVersion == Fonts.version)
        {
            found.isUsed = true;
            return found;
        }
        if (all.Count >= known)
            all.Clear();
        return all[(text, style)] = new(text, style);
    }

    /// <summary>Drops the texts that nobody has asked for since the last call.</summary>
    public static void DropUnused()
    {
        foreach (var (key, text) in all)
            if (!text.isUsed)
                all.Remove(key);
            else
                text.isUsed = false;
    }

    public ShapedText(string text, TextStyle style)
    {
        this.style = style;
        (plain, var runs) = style.markup ? TextTags.Read(text) : (text, [new(0, text.Length, TextLook.plain)]);
        var glyphs = new List<ShapedGlyph>();
        foreach (var run in runs)
        {
            glyphs.Clear();
            Shape(run, glyphs);
            foreach (var g in glyphs)
            {
                char c = plain[g.at];
                bool sameCluster = items.Count > 0 && items[^1].glyph.at == g.at;
                var lineEnd = sameCluster || g.at == 0 ? LineEnd.Never : Between(plain[g.at - 1], c);
                items.Add(new(g, run.look, lineEnd, c is ' ' or '\u3000', c == '\n'));
            }
        }
    }

    /// <summary>Splits a run where its characters need another font, and shapes each part.</summary>
    void Shape(TextTags.Run run, List<ShapedGlyph> into)
    {
        bool bold = style.bold || run.look.bold;
        FontFace? face = null;
        int start = run.start,
            end = run.start + run.length;
        for (int i = start; i < end; )
        {
            Rune.DecodeFromUtf16(plain.AsSpan(i, end - i), out var rune, out int length);
            bool isFigure = style.numerals && length == 1 && Figures.Has(plain[i]),
                isNewLine = plain[i] == '\n';
            // Marks and blanks stay with the font of what stands before them.
            var next =
                isFigure || isNewLine ? null
                : face != null
                && (
                    rune.Value is ' ' or 0x200D or 0xFE0F
                    || Rune.GetUnicodeCategory(rune) == System.Globalization.UnicodeCategory.NonSpacingMark
                )
                    ? face
                : Fonts.For(rune.Value, bold);
            if (next != face || isFigure || isNewLine)
            {
                if (face != null && i > start)
                    face.Shape(plain, start, i - start, Fonts.shapingLanguage, into);
                (start, face) = (i, next);
            }
            if (isFigure)
                into.Add(Figures.Shape(plain[i], i));
            else if (isNewLine)
                into.Add(new(Figures.face, 0, i, 0, 0, 0));
            i += length;
        }
        if (face != null && end > start)
            face.Shape(plain, start, end - start, Fonts.shapingLanguage, into);
    }

    /// <summary>Breaks the text into lines no wider than the given width; 0 or less: only at its own line breaks.</summary>
    public TextBlock Place(float size, float width)
    {
        foreach (var p in placed)
            if (p.size == size && p.width == width)
                return p.block;
        if (placed.Count >= blocksKept)
            placed.Clear();
        var block = Break(size, width);
        placed.Add((size, width, block));
        return block;
    }

    TextBlock Break(float size, float width)
    {
        var block = new TextBlock(plain.Length);
        int first = 0;
        while (first < items.Count)
        {
            int end = EndOfLine(first, size, width, out bool cutsWord);
            block.cutsWord |= cutsWord;
            block.partsKatakana |= PartsKatakana(end);
            AddLine(block, first, end, size);
            first = end;
            if (first == items.Count && items[^1].isNewLine)
                AddLine(block, first, first, size);
        }
        if (items.Count == 0)
            AddLine(block, 0, 0, size);
        return block;
    }

    /// <summary>A line that ends before this item ends within a word of katakana.</summary>
    bool PartsKatakana(int end)
    {
        if (end >= items.Count)
            return false;
        int at = items[end].glyph.at;
        return IsKatakana(plain[at - 1]) && IsKatakana(plain[at]);
    }

    public string TextOf(TextLine line) => plain[line.firstChar..line.endChar];

    float SizeOf(TextLook look, float size) => look.size > 0 ? look.size * size / style.size : size;

    int EndOfLine(int first, float size, float width, out bool cutsWord)
    {
        cutsWord = false;
        float x = 0,
            xGood = 0;
        int good = -1,
            atNeed = -1;
        for (int i = first; i < items.Count; i++)
        {
            var item = items[i];
            if (item.isNewLine)
                return i + 1;
            if (i > first && item.breakBefore == LineEnd.Good)
                (good, xGood) = (i, x);
            else if (i > first && item.breakBefore == LineEnd.AtNeed)
                atNeed = i;
            x += item.glyph.advance * SizeOf(item.look, size);
            float visible = item.glyph.face is Figures ? x - Figures.trailing * size : x;
            // Blanks may hang over the edge; a word without any room of its own is cut.
            if (width <= 0 || visible <= width + 0.01f || item.isSpace || i == first)
                continue;
            if (good > atNeed || good > first && xGood >= width * leastFull)
                return NotBeforeLastWord(first, good, size);
            if (atNeed > first)
                return NotNearlyAtEnd(first, atNeed);
            // The parts of one character stay together.
            while (i > first + 1 && items[i].glyph.at == items[i - 1].glyph.at)
                i--;
            cutsWord = true;
            return i;
        }
        return items.Count;
    }

    /// <summary>Ends a line a little earlier where only one or two characters would be left for the last one.</summary>
    int NotNearlyAtEnd(int first, int end)
    {
        int last = items.FindIndex(end, static i => i.isNewLine);
        if (last < 0)
            last = items.Count;
        if (last - end >= leastInLastLine)
            return end;
        int earlier = last - leastInLastLine;
        while (earlier > first && items[earlier].breakBefore == LineEnd.Never)
            earlier--;
        return earlier > first ? earlier : end;
    }

    /// <summary>
    /// Ends a line a word earlier where the last one would hold a single word, unless that makes the last one the longer. What players
    /// type stays: its words would jump.
    /// </summary>
    int NotBeforeLastWord(int first, int end, float size)
    {
        if (!style.markup)
            return end;
        int last = end + 1;
        for (; last < items.Count && !items[last].isNewLine; last++)
            if (items[last].breakBefore != LineEnd.Never)
                return end;
        int earlier = end - 1;
        while (earlier > first && items[earlier].breakBefore != LineEnd.Good)
            earlier--;
        return WidthOf(first, earlier, size) >= WidthOf(earlier, last, size) ? earlier : end;
    }

    float WidthOf(int first, int end, float size)
    {
        float x = 0;
        for (int i = first; i < end; i++)
            x += items[i].glyph.advance * SizeOf(items[i].look, size);
        return x;
    }

    void AddLine(TextBlock block, int first, int end, float size)
    {
        Face face = style.numerals ? Figures.face : Fonts.For('x', style.bold);
        float ascent = 0,
            descent = 0,
            x = 0,
            width = 0;
        int firstGlyph = block.glyphs.Count;
        for (int i = first; i < end; i++)
        {
            var (glyph, look, _, isSpace, isNewLine) = items[i];
            float s = SizeOf(look, size);
            if (!isNewLine)
            {
                ascent = Math.Max(ascent, glyph.face.ascent * s);
                descent = Math.Max(descent, glyph.face.descent * s);
                block.glyphs.Add(
                    new(
                        glyph.face,
                        glyph.glyph,
                        glyph.at,
                        x + glyph.dx * s,
                        glyph.dy * s,
                        s,
                        look.color,
                        style.italic || look.italic,
                        !isSpace,
                        IsWide(plain[glyph.at])
                    )
                );
            }
            x += glyph.advance * s;
            if (!isSpace && !isNewLine)
                width = glyph.face is Figures ? x - Figures.trailing * s : x;
        }
        if (ascent == 0)
            (ascent, descent) = (face.ascent * size, face.descent * size);
        int from = first < items.Count ? items[first].glyph.at : plain.Length;
        block.Add(
            new(firstGlyph, block.glyphs.Count, from, end < items.Count ? items[end].glyph.at : plain.Length, width, x, ascent, descent)
        );
    }

    /// <summary>Characters that may not begin a line, and those that may not end one.</summary>
    const string notFirst =
            "、。，．・：；？！）」』】〕〉》］｝ー…‥々ゝゞヽヾ〜～％゛゜ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ,.:;?!)]}%’”",
        notLast = "（「『【〔〈《［｛￥＄([{‘“";

    /// <summary>Hiragana on which the first half of a compound ends, as in 取り消し. A particle or a whole word rarely ends so.</summary>
    const string stemEnds = "いきしちみりぎじびえけせねめれげぜべ";

    /// <summary>Japanese and Chinese have no blanks: a change of script or a mark tells where a word is likely to begin.</summary>
    static LineEnd Between(char before, char c)
    {
        if (!MayBreak(before, c))
            return LineEnd.Never;
        if (!IsWordCharacter(before) || !IsWordCharacter(c))
            return LineEnd.Good;
        if (IsHiragana(c))
            return LineEnd.AtNeed;
        if (IsHiragana(before))
            return IsKanji(c) && stemEnds.Contains(before) ? LineEnd.AtNeed : LineEnd.Good;
        bool changesScript = IsKatakana(c) ? !IsKatakana(before) : char.IsAscii(c) && before != '第';
        return changesScript ? LineEnd.Good : LineEnd.AtNeed;
    }

    static bool IsWordCharacter(char c) => char.IsLetterOrDigit(c) || c is '々' or '%' or '％';

    static bool MayBreak(char before, char c)
    {
        if (c is ' ' or '\n')
            return false;
        if (before is ' ' or '\u3000' or '\n')
            return true;
        if (before == '-')
            return char.IsLetter(c);
        return (IsIdeographic(before) || IsIdeographic(c)) && !notFirst.Contains(c) && !notLast.Contains(before);
    }

    static bool IsHiragana(char c) => c is >= '\u3041' and <= '\u309F';

    static bool IsKatakana(char c) => c is >= '\u30A1' and <= '\u30FA' or 'ー';

    static bool IsKanji(char c) => c is >= '\u3400' and <= '\u9FFF' or '々';

    /// <summary>Texts in these characters have no blanks: a line may end after each. Korean breaks at its blanks.</summary>
    static bool IsIdeographic(char c) => c is >= '\u2E80' and < '\uAC00' or >= '\uF900' and < '\uFB00' or >= '\uFF00' and < '\uFF66';

    internal static bool IsWide(char c) => c >= '\u2E80';
}

/// <summary>A glyph in its line: x from the line's start, y above the base line.</summary>
readonly record struct PlacedGlyph(
    Face face,
    ushort glyph,
    int at,
    float x,
    float y,
    float size,
    Color? color,
    bool italic,
    bool isVisible,
    bool isWide
);

/// <summary>A line with its ranges of glyphs and characters; the ends are exclusive.</summary>
readonly record struct TextLine(
    int firstGlyph,
    int endGlyph,
    int firstChar,
    int endChar,
    float width,
    float fullWidth,
    float ascent,
    float descent
);

/// <summary>A text broken into lines.</summary>
sealed class TextBlock(int length)
{
    public readonly List<PlacedGlyph> glyphs = [];
    public readonly List<TextLine> lines = [];
    public Vector2 size { get; private set; }

    /// <summary>A word was longer than the width.</summary>
    public bool cutsWord { get; set; }

    /// <summary>A word of katakana, which has no blanks to break at, stands on two lines.</summary>
    public bool partsKatakana { get; set; }

    public void Add(TextLine line)
    {
        lines.Add(line);
        size = new(Math.Max(size.X, line.width), size.Y + line.ascent + line.descent);
    }

    /// <summary>The line and the distance from its start at which the caret stands before a character.</summary>
    public (int line, float x) Caret(int index)
    {
        index = Math.Clamp(index, 0, length);
        int at = lines.Count - 1;
        while (at > 0 && lines[at].firstChar > index)
            at--;
        var line = lines[at];
        for (int i = line.firstGlyph; i < line.endGlyph; i++)
            if (glyphs[i].at >= index)
                return (at, glyphs[i].x);
        return (at, line.fullWidth);
    }

    /// <summary>The character before which the caret stands after a touch at this distance from the line's start.</summary>
    public int IndexAt(int line, float x)
    {
        var l = lines[line];
        for (int i = l.firstGlyph; i < l.endGlyph; i++)
        {
            float next = i + 1 < l.endGlyph ? glyphs[i + 1].x : l.fullWidth;
            if (x < (glyphs[i].x + next) / 2)
                return glyphs[i].at;
        }
        return line + 1 < lines.Count ? Math.Max(l.firstChar, l.endChar - 1) : l.endChar;
    }
}
