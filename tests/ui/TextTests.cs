/*
 * Checks how UIUtil prepares text for labels, and with it prefabs, anchors and byte colours.
 * SetText turns written line breaks and colour ids into real ones and fills in word forms that
 * depend on a number or a Korean ending. Most tests need only a bare label; those in which time or
 * layout matters put their objects on the screen.
 */
using System.Numerics;
using Engine;

namespace Tests.Ui;

public class TextTests : PanelTest
{
    /// <summary>
    /// Counts its Init calls, so that a prefab initialized twice would be noticed.
    /// </summary>
    public sealed class Panel : UIBase
    {
        public int inits;

        public override void Init() => inits++;
    }

    /// <summary>
    /// Registers only colour 3, so id 4 in the cases below is an unknown one.
    /// </summary>
    public TextTests() => ColorRegister.SetColor(3, Color.Parse("#FF0000"));

    /// <summary>
    /// An unknown id keeps its opening tag although the closing tag is rewritten. Without any
    /// closing tag the text stays as it is, and null becomes an empty text.
    /// </summary>
    [Theory]
    [InlineData(@"One\nTwo", "One\nTwo")]
    [InlineData(@"<colorid=#3>Hot</colorid>\n!", "<color=#FF0000>Hot</color>\n!")]
    [InlineData("<colorid=#4>Cold</colorid>", "<colorid=#4>Cold</color>")]
    [InlineData("<colorid=#3>Open", "<colorid=#3>Open")]
    [InlineData(null, "")]
    public void A_text_is_prepared_on_its_way_to_the_label(string? text, string shown)
    {
        var label = new GameObject("Label").AddComponent<Text>();
        Assert.Same(label, UIUtil.SetText(label, text));
        Assert.Equal(shown, label.text);
        Assert.Null(UIUtil.SetText((Text?)null, text));
    }

    [Fact]
    public void A_text_with_a_time_goes_on_until_another_takes_its_place()
    {
        var label = OnScreen("Remaining", static go => go.AddComponent<Text>()).GetComponent<Text>()!;
        int minutes = 5;
        // The function is asked again as time passes, so the later change of minutes reaches the
        // label. After SetText it must not be, or "4 min" would come back over "Over".
        UIUtil.SetLiveText(label, () => $"{minutes} min");
        minutes = 4;
        user.Wait(0.6f);
        Assert.Equal("4 min", label.text);
        UIUtil.SetText(label, "Over");
        user.Wait(0.6f);
        Assert.Equal("Over", label.text);
    }

    /// <summary>
    /// Exactly one takes the first form, as a number or as text; "1,000" begins with 1 too but
    /// takes the second.
    /// </summary>
    [Theory]
    [InlineData(1, "Win 1 game")]
    [InlineData("1", "Win 1 game")]
    [InlineData(2, "Win 2 games")]
    [InlineData("1,000", "Win 1,000 games")]
    public void A_number_chooses_between_one_and_many(object count, string shown)
    {
        var label = new GameObject("Label").AddComponent<Text>();
        Assert.Equal(shown, UIUtil.SetText(label, "Win {0} {0:game/games}", count)!.text);
    }

    /// <summary>
    /// A final consonant asks for 을 and 으로, a vowel for 를 and 로. A final ㄹ is the exception, with 을
    /// but 로, as in 선발. Digits go by their spoken form: 1 is 일 and ends in ㄹ, 10 is 십. The closing
    /// bracket after the 1 is passed over.
    /// </summary>
    [Theory]
    [InlineData("강화석", "을", "으로")]
    [InlineData("이적 열쇠", "를", "로")]
    [InlineData("벤치 멤버 (1)", "을", "로")]
    [InlineData("주전 선발", "을", "로")]
    [InlineData(10, "을", "으로")]
    [InlineData("Ace", "를", "로")]
    public void A_korean_particle_fits_what_stands_before_it(object word, string accusative, string toward)
    {
        var label = new GameObject("Label").AddComponent<Text>();
        string shown = UIUtil.SetText(label, "{0}{0:을/를} {0}{0:으로/로}", word)!.text;
        Assert.Equal($"{word}{accusative} {word}{toward}", shown);
    }

    /// <summary>
    /// The gaps shrink as names grow: five spaces between two letters, three among three, one among
    /// four. One letter or five are left alone.
    /// </summary>
    [Theory]
    [InlineData("K", "K")]
    [InlineData("Li", "L     i")]
    [InlineData("Kim", "K   i   m")]
    [InlineData("Park", "P a r k")]
    [InlineData("Jones", "Jones")]
    public void A_short_name_is_spaced_out(string name, string shown) => Assert.Equal(shown, UIUtil.ConvertName(name));

    [Fact]
    public void A_prefab_is_made_once_unless_forced()
    {
        var root = OnScreen("Root", go => go.AddComponent<RectTransform>().size = new(300, 200));
        var template = CodeTemplate.Make(
            "Panel",
            go =>
            {
                go.AddComponent<RectTransform>().Stretch();
                go.AddComponent<Panel>();
            }
        );
        var made = UIUtil.GetPrefab<Panel>(root.rectTransform, template)!;
        // A second request finds the panel already under the root and returns it without another
        // Init. Only the forced one below makes a new panel.
        Assert.Same(made, UIUtil.GetPrefab<Panel>(root, template));
        Assert.Equal(1, made.inits);
        Assert.Equal(new Vector2(300, 200), made.rectTransform.size);
        Assert.NotSame(made, UIUtil.GetPrefab<Panel>(root, template, true));

        UIUtil.DestroyChildren(root.transform);
        // The children leave the root at once, but are destroyed only by the next frame.
        Assert.Equal(0, root.transform.childCount);
        Frames(1);
        Assert.True(made.isDestroyed);
        Assert.Null(UIUtil.GetPrefab<Panel>(root, (GameObject?)null));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void An_anchor_point_is_counted_from_the_top_left()
    {
        var rt = OnScreen("Corner", go => go.AddComponent<RectTransform>()).rectTransform!;
        // Anchors and pivot move together to the named corner, with y at 0 for the bottom and 1
        // for the top. A value outside the enum, as 9 below, changes nothing.
        UIUtil.SetAnchor(rt, UIUtil.Pivot.RightBottom);
        Assert.Equal((new Vector2(1, 0), new Vector2(1, 0)), (rt.anchorMin, rt.pivot));
        UIUtil.SetAnchor(rt, UIUtil.Pivot.Top);
        Assert.Equal(new Vector2(0.5f, 1), rt.anchorMax);
        UIUtil.SetAnchor(rt, (UIUtil.Pivot)9);
        Assert.Equal(new Vector2(0.5f, 1), rt.anchorMax);
    }

    [Fact]
    public void A_colour_of_bytes_is_cut_and_written()
    {
        // 300 is cut to 255, which gives FF; 20 and 10 are written as 14 and 0A. Alpha is 255 when
        // left out.
        var color = new UIColor(300, 20, 10);
        Assert.Equal(("FF140A", "[FF140A]Hi[-]", (byte)255), (color.ToString(), color.ToString("Hi"), color.a));
        // 0.5 x 255 is 127.5 and becomes 127, or 7F: the fraction is dropped, not rounded up.
        Assert.Equal("7F7F7F", ((UIColor)new Color(0.5f, 0.5f, 0.5f, 1)).ToString());
    }
}
