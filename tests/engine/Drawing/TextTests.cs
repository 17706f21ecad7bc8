/*
 * Checks how text is broken into lines, measured, shrunk to fit and addressed by its caret. Lines
 * goes straight to ShapedText, while Make sets up a Text component on an object for the tests that
 * need size, markup or caret. Expected widths and sizes are tied to the metrics of the font in
 * use, so another font would move many of them. MachineTests apart from this maps culture names to
 * languages.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests.Drawing;

public class TextTests : EngineTest
{
    static Text Make(string text, float width = 1000, int size = 20)
    {
        var o = new GameObject("text");
        o.AddComponent<RectTransform>().size = new(width, 400);
        var made = o.AddComponent<Text>();
        (made.text, made.fontSize, made.alignment) = (text, size, TextAnchor.UpperLeft);
        return made;
    }

    static string[] Lines(string text, float width, bool numerals = false)
    {
        // Line ranges count in the text without its tags, so they are cut out of the plain text
        // and not out of what was passed in. A line keeps its trailing space or line break.
        var block = new ShapedText(text, new(20, numerals: numerals)).Place(20, width);
        string plain = TextTags.Read(text).plain;
        return [.. block.lines.Select(l => plain[l.firstChar..l.endChar])];
    }

    [Fact]
    public void A_text_that_nobody_asks_for_any_more_is_dropped()
    {
        static ShapedText Ask(string text) => ShapedText.Of(text, new(20));
        ShapedText.DropUnused();
        var (shown, gone) = (Ask("still shown"), Ask("gone"));
        // A text outlives a drop if it was asked for since the drop before. Both survive this one;
        // then "still shown" alone is asked for again, so the next drop takes "gone".
        ShapedText.DropUnused();
        Assert.Same(shown, Ask("still shown"));
        ShapedText.DropUnused();
        Assert.Same(shown, Ask("still shown"));
        Assert.NotSame(gone, Ask("gone"));
    }

    /// <summary>
    /// The bar marks where a new line begins, and a width of 0 sets no limit. A break at the end of
    /// the text opens one more, empty line. Words wider than the line are cut, as WWWWWW is; a
    /// hyphen allows a break in "play-by-play" but not in the score "1-0", and closing marks such
    /// as 。 and 」 don't begin a line.
    /// </summary>
    [Theory]
    [InlineData("two words", 60, "two |words")]
    [InlineData("two words", 0, "two words")]
    [InlineData("no word stands all on its own", 250, "no word stands all on |its own")]
    [InlineData("no word stands all on its own\nhere", 250, "no word stands all on |its own\n|here")]
    [InlineData("three words apart", 130, "three words |apart")]
    [InlineData("a\nb\n", 0, "a\n|b\n|")]
    [InlineData("한국어 단어", 70, "한국어 |단어")]
    [InlineData("日本語です。", 102, "日本語|です。")]
    [InlineData("「日本」語", 62, "「日|本」語")]
    [InlineData("「野球」を見る", 62, "「野|球」を|見る")]
    [InlineData("試合は“延長”へ", 82, "試合は|“延長”へ")]
    [InlineData("打率50％です", 70, "打率|50％で|す")]
    [InlineData("実績達成パーティー", 122, "実績達成|パーティー")]
    [InlineData("実績達成パーティー", 175, "実績達成|パーティー")]
    [InlineData("ボーナスパーティー", 102, "ボーナス|パーティー")]
    [InlineData("比賽在晚上開始。", 62, "比賽在|晚上|開始。")]
    [InlineData("この守備位置では守備が下がります。", 202, "この守備位置では|守備が下がります。")]
    [InlineData("長い説明文も元には戻せません。", 222, "長い説明文も元には|戻せません。")]
    [InlineData("守備の記録を取り消しますか？", 162, "守備の記録を|取り消しますか？")]
    [InlineData("선수의 계약이 끝났습니다", 130, "선수의 계약이 |끝났습니다")]
    [InlineData("play-by-play", 70, "play-|by-play")]
    [InlineData("1-0 win", 40, "1-0 |win")]
    [InlineData("WWWWWW", 40, "WW|WW|WW")]
    [InlineData("<b>two</b> words", 60, "two |words")]
    [InlineData("", 60, "")]
    public void Lines_end_where_the_language_allows(string text, float width, string expected) =>
        Assert.Equal(expected, string.Join('|', Lines(text, width)));

    /// <summary>
    /// In "&lt;b&gt;a&lt;i&gt;b&lt;/b&gt;" the innermost open tag is i, so the closing b doesn't
    /// match and stays as text. The runs are then "a" in bold and "b&lt;/b&gt;" in bold italics.
    /// </summary>
    [Theory]
    [InlineData("a<color=#ff0000>b</color>c", "abc", 3)]
    [InlineData("a < b > c", "a < b > c", 1)]
    [InlineData("<color=none>x</color>", "<color=none>x</color>", 1)]
    [InlineData("<b>a<i>b</b>", "ab</b>", 2)]
    [InlineData("<size=30>a</size>", "a", 1)]
    public void Only_known_tags_are_taken_out(string text, string plain, int runs)
    {
        var read = TextTags.Read(text);
        Assert.Equal((plain, runs), (read.plain, read.runs.Count));
    }

    [Fact]
    public void Sizes_follow_the_text_and_its_tags()
    {
        var text = Make("Play ball");
        float plain = text.preferredWidth,
            height = text.preferredHeight;
        Assert.InRange(plain, 70, 100);
        // A line is 1.25 times as high as its font size: 25 for 20, and 50 for the 40 of the tag
        // below.
        Assert.Equal(25, height);
        text.fontStyle = FontStyle.Bold;
        Assert.True(text.preferredWidth > plain);
        text.text = "<size=40>Play ball</size>";
        Assert.Equal(50, text.preferredHeight);
        text.markup = false;
        Assert.True(text.preferredWidth > 200);

        // Figures stand 46 apart on a height of 60; the last one needs no room after it.
        (text.numerals, text.fontSize, text.text) = (true, 60, "91");
        // The 9 takes its step of 46 and the 1 just its own 40. The height is the font size
        // itself, not 1.25 times as much.
        Assert.Equal(new Vector2(86, 60), text.Measure(0));
    }

    [Fact]
    public void A_text_shrinks_until_it_fits_and_before_a_word_is_cut()
    {
        var text = Make("Entrenamiento", 80);
        (text.bestFit, text.rectTransform.height) = (true, 60);
        Assert.Equal(1, LinesOf(text));
        text.text = "Entrenamiento de pretemporada";
        Assert.Equal(3, LinesOf(text));
        // With the least size equal to the set size of 20 nothing can shrink, so the long words
        // are cut into more lines.
        text.minSize = 20;
        Assert.True(LinesOf(text) > 3);

        static int LinesOf(Text text)
        {
            // Counts lines by how far the last caret stands below the first. The unit is 0.8 × 20
            // = 16, about the height of a shrunk line, as fontSize stays at the size that was set.
            Vector2 first = text.CaretAt(0),
                last = text.CaretAt(text.text.Length);
            return 1 + (int)MathF.Round((first.Y - last.Y) / (text.fontSize * 0.8f));
        }
    }

    /// <summary>
    /// These characters are as wide as the font size. Eight of them fit into 97 at size 12 (96) but
    /// not at 13 (104); thirteen need 143 even at the least size of 11, so that word keeps its 14
    /// and is broken.
    /// </summary>
    [Theory]
    [InlineData("シーズンチケット", 12)]
    [InlineData("スペシャルプレイヤーパック", 14)]
    public void A_text_shrinks_to_keep_a_word_of_katakana_whole_where_that_is_possible(string word, float size)
    {
        var text = Make(word, 97, 14);
        (text.bestFit, text.minSize) = (true, 11);
        Assert.Equal(size, text.Standing().size);
    }

    [Fact]
    public void The_caret_stands_between_the_characters()
    {
        var text = Make("abc def", 45);
        text.fontSize = 20;
        Vector2 start = text.CaretAt(0),
            second = text.CaretAt(4);
        // The line breaks after the space, so character 4, the d, begins the second line, one line
        // height of 25 below the first.
        Assert.Equal(start.X, second.X, 3);
        Assert.Equal(25, start.Y - second.Y, 3);
        for (int i = 0; i < 7; i++)
            Assert.Equal(i, text.IndexAt(text.CaretAt(i) + new Vector2(1, 5)));
        Assert.Equal(7, text.IndexAt(text.CaretAt(7) + new Vector2(50, 5)));
    }
}

public class MachineTests
{
    /// <summary>
    /// For Chinese the script or region decides: Hant and TW count as Chinese, Hans and CN as
    /// Other. A language without an entry of its own, such as French, is Other too.
    /// </summary>
    [Theory]
    [InlineData("ko-KR", DeviceLanguage.Korean)]
    [InlineData("en", DeviceLanguage.English)]
    [InlineData("es-MX", DeviceLanguage.Spanish)]
    [InlineData("zh-Hant-TW", DeviceLanguage.Chinese)]
    [InlineData("zh-TW", DeviceLanguage.Chinese)]
    [InlineData("zh-CN", DeviceLanguage.Other)]
    [InlineData("zh-Hans", DeviceLanguage.Other)]
    [InlineData("fr-FR", DeviceLanguage.Other)]
    [InlineData("", DeviceLanguage.English)]
    public void The_system_names_the_language(string culture, DeviceLanguage expected) =>
        Assert.Equal(expected, Machine.LanguageOf(culture));
}
