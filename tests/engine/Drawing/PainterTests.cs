/*
 * Checks what Painter makes of a tree of game objects: quads of four vertices each, listed in
 * drawing order, so that later ones cover earlier ones. No window is needed: a test builds boxes
 * below a shared root canvas, paints through Painted() and compares the quads as text. Painter
 * carries pictures and their sizes over from one paint to the next, so in several tests the number
 * of Painted() calls between two changes decides the result. The atlas tests also read the atlas's
 * size, count and uploads.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests.Drawing;

public class PainterTests : EngineTest
{
    readonly Painter painter = new();
    readonly GameObject root;

    public PainterTests()
    {
        Host.platform = new HeadlessPlatform();
        root = Stage.Canvas().gameObject;
    }

    static Image Box(GameObject parent, float x, float y, float width, float height, string color) =>
        Stage.Box(parent.transform, x, y, width, height, color);

    /// <summary>Each quad as "left,top-right,bottom colour".</summary>
    string Painted(float width = 1280, float height = 720)
    {
        // Only the bounds of a quad and the colour of its first corner reach the text, so a turned
        // quad or a gradient needs another check. Red is the lowest byte of a stored colour:
        // opaque green is 0xFF00FF00 and reads 00ff00ff once its bytes are reversed. Colours are
        // already multiplied by their alpha, so half transparent white reads 80808080.
        painter.Paint(new(width, height));
        var quads = painter
            .list.vertices[..painter.list.count]
            .Chunk(4)
            .Select(q =>
                $"{q.Min(v => v.position.X):0.#},{q.Min(v => v.position.Y):0.#}-{q.Max(v => v.position.X):0.#},{q.Max(v => v.position.Y):0.#} {System.Buffers.Binary.BinaryPrimitives.ReverseEndianness(q[0].color):x8}"
            );
        return string.Join("|", quads);
    }

    [Fact]
    public void Later_siblings_and_higher_layers_lie_on_top()
    {
        var layer = new GameObject("layer", root.transform);
        layer.AddComponent<RectTransform>().Stretch();
        var canvas = layer.AddComponent<Canvas>();
        Box(layer, 0, 0, 10, 10, "#f00");
        Box(root, 1, 0, 10, 10, "#0f0");
        // The layer is the older sibling, so its red box is painted first and lies below. With its
        // own sorting order of 5 it comes last, although the tree stays the same.
        Assert.Equal("0,0-10,10 ff0000ff|1,0-11,10 00ff00ff", Painted());
        (canvas.overrideSorting, canvas.sortingOrder) = (true, 5);
        Assert.Equal("1,0-11,10 00ff00ff|0,0-10,10 ff0000ff", Painted());
        layer.SetActive(false);
        Assert.Equal("1,0-11,10 00ff00ff", Painted());
    }

    [Fact]
    public void Masks_cut_and_groups_fade_what_is_below_them()
    {
        var window = Box(root, 100, 100, 50, 50, "#00000000");
        window.gameObject.AddComponent<Mask>();
        // Reaches from 90 to 110 on both axes; the mask begins at 100 and leaves 100 to 110. The
        // next box starts 60 to the right in a mask 50 wide, so it leaves no quad, and neither
        // does the transparent mask itself.
        Box(window.gameObject, -10, -10, 20, 20, "#fff");
        Box(window.gameObject, 60, 0, 20, 20, "#fff");
        window.gameObject.AddComponent<CanvasGroup>().alpha = 0.5f;
        Assert.Equal("100,100-110,110 80808080", Painted());
        // One canvas unit is one and a half pixels here, and the edges lie on whole ones.
        ((HeadlessPlatform)Host.platform!).windowSize = new(1920, 1080);
        Frames(1);
        Assert.Equal("150,150-165,165 80808080", Painted(1920, 1080));
    }

    [Fact]
    public void A_turned_mask_cuts_along_its_edges()
    {
        // A square of 100 turned by 45 degrees is a diamond whose corners lie 100 / √2 = 70.7 from
        // its centre at 200,200. On its edges the distances in x and y add up to that same 70.7,
        // which is what the last check measures for each corner of the cut picture.
        var window = Box(root, 100, 100, 100, 100, "#00000000");
        window.rectTransform.pivot = new(0.5f, 0.5f);
        window.rectTransform.anchoredPosition = new(200, -200);
        window.transform.localEulerAngles = new(0, 0, 45);
        window.gameObject.AddComponent<Mask>();
        var inner = Box(window.gameObject, 0, 0, 400, 400, "#fff");
        inner.rectTransform.pivot = inner.rectTransform.anchorMin = inner.rectTransform.anchorMax = new(0.5f, 0.5f);
        inner.rectTransform.anchoredPosition = default;
        // Sets the world angle, which undoes the turn inherited from the mask. The upright square
        // of 400 covers the whole diamond, so only the mask shapes the result.
        inner.transform.eulerAngles = default;
        Painted();
        var corners = painter.list.vertices[..painter.list.count];
        Assert.NotEmpty(corners);
        Assert.All(corners, v => Assert.InRange(MathF.Abs(v.position.X - 200) + MathF.Abs(v.position.Y - 200), 70, 71));
    }

    [Fact]
    public void Effects_add_copies_and_change_colours()
    {
        var box = Box(root, 100, 100, 10, 10, "#ffffff80");
        var shadow = box.gameObject.AddComponent<Shadow>();
        (shadow.distance, shadow.color) = (new(2, -3), Color.black);
        // Distances count y upwards and painted positions count it downwards, so (2, -3) moves the
        // copy 2 right and 3 down. The copy comes first, to lie below, and takes over the box's
        // alpha of 80.
        Assert.Equal("102,103-112,113 00000080|100,100-110,110 80808080", Painted());
        shadow.useGraphicAlpha = false;
        shadow.style = ShadowStyle.Three;
        // Without the graphic's alpha the black is solid. The three copies are moved diagonally,
        // only right and only down.
        Assert.Equal("102,103-112,113 000000ff|102,100-112,110 000000ff|100,103-110,113 000000ff|100,100-110,110 80808080", Painted());
        shadow.RemoveComponent();
        var outline = box.gameObject.AddComponent<Outline>();
        // Four copies and the box itself.
        Assert.Equal(5, Painted().Split('|').Length);
        outline.enabled = false;

        box.color = Color.white;
        var gradient = box.gameObject.AddComponent<Gradient>();
        (gradient.color1, gradient.color2) = (Color.black, Color.white);
        // Corners go round the quad: the first two share a horizontal edge, the first and the last
        // a vertical one. A horizontal gradient therefore gives the same colour to corners 0 and
        // 3.
        Assert.Equal("000000ff 000000ff ffffffff ffffffff", Corners());
        gradient.type = GradientType.Horizontal;
        Assert.Equal("000000ff ffffffff ffffffff 000000ff", Corners());
        gradient.type = GradientType.Radial;
        // Four corner colours can't describe a circle, so the box is split into 64 quads.
        Assert.Equal(64, Painted().Split('|').Length);
        gradient.enabled = false;
        box.gameObject.AddComponent<GrayScale>().effectFactor = 0.5f;
        Painted();
        // Grey is a value of the batch and not of the vertices, so it can't be seen in Painted().
        Assert.Equal(0.5f, Assert.Single(painter.list.batches).grey);

        string Corners()
        {
            Painted();
            return string.Join(
                ' ',
                painter
                    .list.vertices[..painter.list.count]
                    .Select(v => $"{System.Buffers.Binary.BinaryPrimitives.ReverseEndianness(v.color):x8}")
            );
        }
    }

    [Fact]
    public void A_bar_shows_the_filled_part()
    {
        var bar = Box(root, 0, 0, 100, 10, "#fff");
        (bar.fillMethod, bar.fillAmount) = (FillMethod.Horizontal, 0.25f);
        // A quarter of 100 is 25, from the left. Upright it is a quarter of 10, measured from the
        // bottom: 7.5 to 10. At zero no quad is left, and the text is empty.
        Assert.Equal("0,0-25,10 ffffffff", Painted());
        bar.fillMethod = FillMethod.Vertical;
        Assert.Equal("0,7.5-100,10 ffffffff", Painted());
        bar.fillAmount = 0;
        Assert.Equal("", Painted());
    }

    [Fact]
    public void A_borderless_sprite_is_one_quad_and_a_bordered_one_keeps_its_corners()
    {
        var art = new SvgSheet("<svg xmlns='http://www.w3.org/2000/svg'><path id='p' d='M0 0H24V24H0Z'/></svg>");
        var image = Box(root, 0, 0, 100, 50, "#fff");
        image.sprite = new Sprite("p", new(24, 24)) { image = new SpriteImage(art, "p", new(0, 0, 24, 24)) };
        Assert.Equal("0,0-100,50 ffffffff", Painted());
        // A border of 8 on every side cuts the picture into three rows of three cells. Corners
        // keep their 8 by 8 at any size, so the last cell starts at 100 - 8 = 92 and 50 - 8 = 42.
        image.sprite = new Sprite("p", new(24, 24), new(8)) { image = new SpriteImage(art, "p", new(0, 0, 24, 24)) };
        var cells = Painted().Split('|');
        // A size that lasts is painted as one piece.
        Assert.Equal("0,0-100,50 ffffffff", Painted());
        image.rectTransform.width = 101;
        Painted();
        image.rectTransform.width = 100;
        Assert.Equal(9, cells.Length);
        Assert.Equal(("0,0-8,8 ffffffff", "92,42-100,50 ffffffff"), (cells[0], cells[8]));
        // The middle of a white one is plain: one piece does for it.
        image.rectTransform.width = 101;
        // One paint at 101 makes 100 a size that has just changed, so the next paint shows cells
        // again and not one lasting piece.
        Painted();
        image.rectTransform.width = 100;
        image.sprite = new Sprite("p", new(24, 24), new(8)) { image = new SpriteImage(art, "p", new(0, 0, 24, 24), "#fff") };
        cells = Painted().Split('|');
        // The three cells of the middle row become one: 9 - 3 + 1 = 7. It follows the three cells
        // of the top row, hence index 3.
        Assert.Equal((7, "0,8-100,42 ffffffff"), (cells.Length, cells[3]));
    }

    [Fact]
    public void A_large_picture_is_painted_anew_only_for_a_size_that_lasts()
    {
        var art = new SvgSheet("<svg xmlns='http://www.w3.org/2000/svg'><path id='p' d='M0 0H24V24H0Z'/></svg>");
        var image = Box(root, 0, 0, 700, 100, "#fff");
        image.sprite = new Sprite("p", new(24, 24)) { image = new SpriteImage(art, "p", new(0, 0, 24, 24)) };
        // Gives the width at which the picture was last rendered, not the width at which it is
        // shown. Each call is one paint, so calls count as frames.
        int Width()
        {
            Painted();
            return painter.list.batches[0].texture!.width;
        }
        Assert.Equal(700, Width());
        foreach (int width in new[] { 710, 720, 730 })
        {
            image.rectTransform.width = width;
            // The picture of 700 is stretched for as long as the size keeps changing, and the
            // painter asks for another frame so that the sharp one can follow.
            Assert.Equal(700, Width());
            Assert.True(painter.wantsAnotherFrame);
        }
        // It is painted during one more frame.
        Assert.Equal(700, Width());
        Assert.True(painter.wantsAnotherFrame);
        Assert.Equal(730, Width());
        Assert.False(painter.wantsAnotherFrame);
    }

    sealed class Overlay : Component
    {
        protected override void OnImmediate() => ImmediateLabels.Label(new(0, 0, 300, 50), "I");
    }

    [Fact]
    public void Immediate_labels_lie_above_all_and_last_one_frame()
    {
        Box(root, 0, 0, 5, 5, "#f00");
        var overlay = new GameObject("overlay").AddComponent<Overlay>();
        var painted = Painted().Split('|');
        // One quad for the box and one for the single letter. The label comes last because
        // immediate labels are painted after the canvases.
        Assert.Equal((2, "0,0-5,5 ff0000ff"), (painted.Length, painted[0]));
        Assert.EndsWith("ffffffff", painted[1]);
        overlay.enabled = false;
        Assert.Single(Painted().Split('|'));
    }

    [Fact]
    public void A_full_atlas_starts_afresh_and_the_frame_still_shows_everything()
    {
        var art = new SvgSheet("<svg xmlns='http://www.w3.org/2000/svg'><path id='p' d='M0 0H24V24H0Z'/></svg>");
        // The heights run from 600 to 613, so no two boxes can share a picture. Together they
        // cover 5,094,600 texels, more than the 4,194,304 of a 2048 atlas, which therefore has to
        // grow within this one paint.
        for (int i = 0; i < 14; i++)
            Box(root, 0, i, 600, 600 + i, "#fff").sprite = new Sprite("p", new(24, 24))
            {
                image = new SpriteImage(art, "p", new(0, 0, 24, 24)),
            };
        Assert.Equal(14, Painted().Split('|').Length);
        Assert.True(painter.atlas.size > 2048);
    }

    [Fact]
    public void A_long_list_of_pictures_needs_no_larger_atlas_and_shows_the_right_ones()
    {
        const int all = 300,
            shown = 5,
            side = 200;
        var art = new SvgSheet("<svg xmlns='http://www.w3.org/2000/svg'><path id='p' d='M0 0H24V24H0Z'/></svg>");
        // Each sprite has a colour of its own, by which its picture is recognised later. The
        // largest, 299 * 50000 = 14,950,000, still fits into six hex digits.
        var sprites = Enumerable
            .Range(0, all)
            .Select(i => new Sprite("p", new(24, 24)) { image = new SpriteImage(art, "p", new(0, 0, 24, 24), $"#{i * 50000:X6}") })
            .ToArray();
        // Heights from 200 to 204 give each place its own picture size.
        var images = Enumerable.Range(0, shown).Select(i => Box(root, i * side, 0, side, side + i, "#fff")).ToArray();
        var atlas = painter.atlas;
        int size = atlas.size;
        var texels = new byte[size * size * 4];
        // Each frame brings in four sprites, so 150 frames go through the 300 twice. On the second
        // round pictures that were dropped have to be made again.
        for (int frame = 0; frame < 2 * all / (shown - 1); frame++)
        {
            // The first one stays while the others go by.
            int[] at = [0, .. Enumerable.Range(frame * (shown - 1), shown - 1).Select(static i => i % all)];
            for (int i = 0; i < shown; i++)
                images[i].sprite = sprites[at[i]];
            Painted();
            Assert.Equal(size, atlas.size);
            // Copies the uploads row by row into a plain array, as a graphics card would take
            // them, four bytes a texel. Clearing them afterwards keeps old uploads from being
            // written again over newer ones.
            foreach (var u in atlas.uploads)
                for (int row = 0; row < u.height; row++)
                    Buffer.BlockCopy(u.pixels, row * u.width * 4, texels, ((u.y + row) * size + u.x) * 4, u.width * 4);
            atlas.uploads.Clear();
            for (int i = 0; i < shown; i++)
            {
                // Vertices 0 and 2 of a quad are opposite corners, so their mean is the middle of
                // its picture in the atlas. This needs one quad for each image, in the order of
                // the images.
                var middle = (painter.list.vertices[i * 4].uv + painter.list.vertices[i * 4 + 2].uv) / 2 * size;
                Assert.Equal($"{at[i] * 50000:X6}FF", Convert.ToHexString(texels, ((int)middle.Y * size + (int)middle.X) * 4, 4));
            }
        }
        // Allows twice as many pictures as would fill the atlas by area. For a width of 2048 that
        // is 209, fewer than the 300 sprites, so old ones must have been forgotten.
        Assert.InRange(atlas.count, shown, 2 * size * size / (side * side));
    }

    [Fact]
    public void A_picture_of_many_pieces_holds_up_no_frame_and_stays_while_it_changes_its_size()
    {
        // A static switch that other tests see too, so finally turns it off even if a check fails.
        SpriteImage.readsAhead = true;
        try
        {
            var art = new SvgSheet("<svg xmlns='http://www.w3.org/2000/svg'><rect id='p' width='24' height='24'/></svg>");
            var piece = new SpriteImage(art, "p", new(0, 0, 24, 24));
            // Every call makes a new texture, so a picture finished for an earlier one does not
            // answer for it.
            Texture Composed() => new(SpriteImage.Stack((piece, Matrix3x2.Identity)));
            var image = Stage.Box(root.transform, 0, 0, 24, 24, "#fff").gameObject.AddComponent<RawImage>();
            // The box brings its own Image, which would add a second quad.
            image.gameObject.GetComponent<Image>()!.enabled = false;
            image.texture = Composed();
            do Painted();
            while (painter.wantsAnotherFrame);
            Assert.Equal("0,0-24,24 ffffffff", Painted());
            image.rectTransform.size = new(48, 48);
            // From the first paint on, the quad has the new size: the old picture fills it until
            // the new one is ready.
            do Assert.Equal("0,0-48,48 ffffffff", Painted());
            while (painter.wantsAnotherFrame);
            // A screenshot waits for it.
            image.texture = Composed();
            painter.atlas.isPatient = true;
            // One paint has to be enough here, where the first picture was given a loop.
            Assert.Equal("0,0-48,48 ffffffff", Painted());
        }
        finally
        {
            SpriteImage.readsAhead = false;
        }
    }
}
