/*
 * Lays out one canvas of hand-placed samples: text in several sizes and scripts, sprites cut from
 * an SVG sheet, a bar, effects, a mask, a line graph and a large picture. Build does it in a
 * single pass and must load the sheet first, because Piece takes its sprites from that shared
 * field. Box and Write each create an object under a parent and pass it to Place, which turns
 * coordinates counted from the parent's upper left corner into anchors and offsets. They return
 * what they made, so that Build can add an effect or change a setting afterwards.
 */
using System.Numerics;
using Engine;

namespace Bench;

static class Sample
{
    /// <summary>
    /// Null until Build has read system.svg; Piece hands it to each new sprite image, so no piece
    /// can be made before that.
    /// </summary>
    static SvgSheet art = null!;
    /// <summary>
    /// The hex of gold is written out again in the markup of the first text in Build, so change
    /// both together.
    /// </summary>
    static readonly Color night = Color.Parse("#0C1626"), panel = Color.Parse("#16263D"), raised = Color.Parse("#1E3350"), line = Color.Parse("#2C4566"), text = Color.Parse("#EEF3FA"), quiet = Color.Parse("#8DA4C0"), accent = Color.Parse("#FF8A2B"), dark = Color.Parse("#1D1006"), gold = Color.Parse("#FFC94A");

    /// <summary>
    /// The size serves twice, as the sprite's own and as the rectangle from the origin given to the
    /// image, so both stay equal. One border number covers all four sides.
    /// </summary>
    static Sprite Piece(string id, float w, float h, float border = 0, string? fill = null, string? color = null) =>
        new(id, new(w, h), new(border)) { image = new SpriteImage(art, id, new(0, 0, w, h), fill, color) };

    /// <summary>
    /// The folder must hold system.svg, read at the start, and lobby.svg, read only near the end;
    /// if the second is missing, the exception comes after everything else has been built.
    /// </summary>
    public static void Build(string folder)
    {
        art = new(File.ReadAllText(Path.Combine(folder, "system.svg")));
        var root = new GameObject("Canvas");
        root.AddComponent<RectTransform>();
        root.AddComponent<Canvas>();
        // It gets no size here because Stretch fits it to the canvas straight after. As the first
        // child it is drawn behind all that follows.
        var back = Box(root.transform, 0, 0, 0, 0, night);
        back.Stretch();
        // With a border of 8 on a side of 24, a middle of 8 is left to stretch, so one sprite
        // serves for panels and buttons of different sizes.
        var round8 = Piece("round-8", 24, 24, 8, "#fff");
        Box(root.transform, 32, 32, 368, 240, panel, round8);
        Write(root.transform, 56, 48, 300, 30, "Play ball <color=#FFC94A>gold</color> <b>bold</b> <i>italic</i>", 20, text);
        Write(root.transform, 56, 80, 300, 30, "Lanterns", 28, text, true);
        Write(root.transform, 56, 120, 300, 30, "Buttons and rows are set in 16", 16, text);
        Write(root.transform, 56, 140, 300, 30, "Labels and side notes are set in 14, quiet", 14, quiet);
        Write(root.transform, 56, 170, 320, 80, "This long sentence is broken into several lines because it is wider than its panel.", 16, text);
        var n = Write(root.transform, 432, 40, 400, 60, "0123456789", 60, text); n.numerals = true;
        n = Write(root.transform, 432, 110, 400, 20, ".312 4-2 +7 8,795 91", 20, gold); n.numerals = true;
        n = Write(root.transform, 432, 140, 400, 13, "8,795 .312 1234567890", 13, text); n.numerals = true;
        string[] langs = ["한국어 텍스트: 라인업을 저장했습니다. 경기를 시작할까요?", "English: The line-up was saved. Start the game?", "Español: ¿Quieres empezar el partido de béisbol? Añade ñ.", "日本語：打順を保存しました。試合を始めますか？直骨海", "中文：打线已保存。要开始比赛吗？直骨海"];
        // The count must match the number of texts in langs. Rows start at 170 and lie 26 apart,
        // the last at 274; the second column starts at 870, clear of the first, which ends at 852.
        for (int i = 0; i < 5; i++)
        {
            Write(root.transform, 432, 170 + i * 26, 420, 24, langs[i], 16, text);
            Write(root.transform, 870, 170 + i * 26, 420, 24, langs[i], 14, quiet, true);
        }
        // Each step of 72 is an emblem of 64 and a gap of 8. The sixth starts at 392 and ends at
        // 456, before the icons that begin at 480.
        int x = 32;
        foreach (string id in new[] { "emblem-lanterns", "emblem-foxes", "emblem-anvils", "emblem-owls", "emblem-bells", "emblem-whales" })
        {
            Box(root.transform, x, 290, 64, 64, Color.white, Piece(id, 64, 64));
            Box(root.transform, x + 8, 362, 24, 24, Color.white, Piece(id, 64, 64));
            x += 72;
        }
        x = 480;
        foreach (string id in new[] { "icon-home", "icon-bat", "icon-ball", "icon-cap", "icon-market", "icon-shop", "icon-bell", "icon-gear", "coin", "gem" })
        {
            // Names that begin with "i" are tinted with the text colour; coin and gem get white
            // instead. A new id that begins with "i" would be tinted too.
            Box(root.transform, x, 320, 24, 24, id[0] == 'i' ? text : Color.white, Piece(id, 24, 24, 0, null, "#fff"));
            x += 36;
        }
        Box(root.transform, 480, 360, 130, 48, accent, round8);
        Write(root.transform, 480, 360, 130, 48, "Play", 16, dark, true).alignment = TextAnchor.MiddleCenter;
        Box(root.transform, 626, 360, 130, 48, raised, round8);
        Write(root.transform, 626, 360, 130, 48, "Details", 16, text, true).alignment = TextAnchor.MiddleCenter;
        Box(root.transform, 480, 424, 200, 4, line, Piece("round-8", 24, 24, 8, "#fff"));
        // This lies exactly over the bar just made and comes later, so it covers it. With a fill
        // of 0.6, 120 of its 200 units show and the rest lets the bar beneath appear.
        var fill = Box(root.transform, 480, 424, 200, 4, text, Piece("round-8", 24, 24, 8, "#fff"));
        // Box returns the RectTransform, so the Image has to be fetched from its object again.
        fill.gameObject.GetComponent<Image>()!.fillMethod = FillMethod.Horizontal;
        fill.gameObject.GetComponent<Image>()!.fillAmount = 0.6f;

        // effects
        var shadow = Write(root.transform, 32, 400, 200, 40, "Shadow", 28, text, true); shadow.gameObject.AddComponent<Shadow>().distance = new(2, -2);
        var outline = Write(root.transform, 160, 400, 200, 40, "Outline", 28, text, true); outline.gameObject.AddComponent<Outline>().color = Color.Parse("#C8453B");
        var grad = Write(root.transform, 300, 400, 200, 40, "Gradient", 28, Color.white, true); var g = grad.gameObject.AddComponent<Gradient>(); g.color1 = gold; g.color2 = accent;
        var gray = Box(root.transform, 32, 450, 64, 64, Color.white, Piece("emblem-lanterns", 64, 64)); gray.gameObject.AddComponent<GrayScale>();
        var radial = Box(root.transform, 110, 450, 64, 64, Color.white, round8); var rg = radial.gameObject.AddComponent<Gradient>(); rg.type = GradientType.Radial; rg.color1 = gold; rg.color2 = raised;
        var turned = Box(root.transform, 200, 450, 64, 64, Color.white, Piece("emblem-foxes", 64, 64)); turned.localEulerAngles = new(0, 0, 20);
        var half = Box(root.transform, 290, 450, 64, 64, Color.white, Piece("emblem-owls", 64, 64)); half.gameObject.AddComponent<CanvasGroup>().alpha = 0.4f;
        // mask
        var window = Box(root.transform, 380, 450, 80, 64, raised); window.gameObject.AddComponent<Mask>();
        // Its place is relative to the window, whose size is 80 by 64. It starts 20 to the left
        // and 10 above, and the text below runs from 30 to 130, so both cross an edge and show
        // whether the mask cuts.
        var inner = Box(window, -20, -10, 64, 64, Color.white, Piece("emblem-bolts", 64, 64));
        Write(window, 30, 40, 100, 30, "Cut here", 20, text, true);
        // line
        var lines = Box(root.transform, 480, 450, 300, 80, panel, round8);
        var l = new GameObject("line", lines); l.AddComponent<RectTransform>().Stretch();
        // The points span 280 across and 60 up, which is less than the 300 by 80 of the panel.
        var lg = l.AddComponent<LineGraphic>(); lg.color = gold; lg.points = [new(-140, -20), new(-80, 20), new(-20, 0), new(40, 30), new(100, -30), new(140, 10)];
        // best fit
        Box(root.transform, 800, 360, 100, 24, raised);
        // The text is too wide for 100 units at size 16, so bestFit has something to shrink.
        Write(root.transform, 800, 360, 100, 24, "A text too long for it", 16, text).bestFit = true;
        // a large picture
        var big = new SvgSheet(File.ReadAllText(Path.Combine(folder, "lobby.svg")));
        var picture = new GameObject("big", root.transform); Place(picture.AddComponent<RectTransform>(), 800, 400, 448, 252);
        picture.AddComponent<RawImage>().texture = new Texture(SpriteImage.Whole(big));
    }

    /// <summary>
    /// Anchors and pivot all sit in the upper left corner, and y is negated because the engine
    /// counts upwards. A call with 32, 290 gives the position (32, -290), which is 290 below the
    /// parent's top.
    /// </summary>
    static void Place(RectTransform r, float x, float y, float w, float h)
    {
        (r.anchorMin, r.anchorMax, r.pivot) = (new(0, 1), new(0, 1), new(0, 1));
        (r.anchoredPosition, r.sizeDelta) = (new(x, -y), new(w, h));
    }

    /// <summary>
    /// Without a sprite the image has only its colour, as for the background.
    /// </summary>
    static RectTransform Box(Transform parent, float x, float y, float w, float h, Color color, Sprite? sprite = null)
    {
        var o = new GameObject("box", parent);
        var r = o.AddComponent<RectTransform>();
        Place(r, x, y, w, h);
        var image = o.AddComponent<Image>();
        (image.color, image.sprite) = (color, sprite);
        return r;
    }

    /// <summary>
    /// The Text is returned rather than its transform, since callers go on to set numerals,
    /// alignment or bestFit.
    /// </summary>
    static Text Write(Transform parent, float x, float y, float w, float h, string what, int size, Color color, bool bold = false)
    {
        var o = new GameObject("text", parent);
        Place(o.AddComponent<RectTransform>(), x, y, w, h);
        var t = o.AddComponent<Text>();
        (t.text, t.fontSize, t.color, t.fontStyle) = (what, size, color, bold ? FontStyle.Bold : FontStyle.Normal);
        return t;
    }
}
