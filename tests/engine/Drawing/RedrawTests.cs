/*
 * Checks that after a change only the altered areas are drawn again, and that the outcome equals a
 * full drawing. ChangedAreaTests work without a window and read the areas and quads that Redraw
 * picks; RedrawTests draw in a window and compare pixels. In both, every step is measured against
 * what was drawn before it, so the order of the steps matters and a step can't be moved or left
 * out alone. Same() lets the window settle first, so whatever is set up between two calls is not
 * part of the change.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tests.EngineTests.Drawing;

public class ChangedAreaTests : EngineTest
{
    readonly Painter painter = new();
    readonly Redraw redraw;

    public ChangedAreaTests()
    {
        Host.platform = new HeadlessPlatform();
        // Shares the painter's atlas, since the list it compares refers to pictures in there.
        redraw = new(painter.atlas);
    }

    /// <summary>
    /// Paints, compares with the previous call and gives each changed area as
    /// "left,top-right,bottom quads". The call also sets what the next one is compared with, so
    /// calling it without a check moves the starting point.
    /// </summary>
    string Changed(uint background = 0xFF000000)
    {
        painter.Paint(new(1280, 720));
        redraw.Begin();
        redraw.Find(painter.list, painter.list.pictures[^1], new(1280, 720), background);
        return string.Join(
            "|",
            redraw.list.pictures.Select(p =>
                $"{p.area.left},{p.area.top}-{p.area.right},{p.area.bottom} {redraw.list.batches[p.firstBatch..p.endBatch].Sum(b => b.count) / 4}"
            )
        );
    }

    [Fact]
    public void Only_what_looks_different_is_drawn_and_only_what_shows_there()
    {
        var canvas = Stage.Canvas();
        var below = Stage.Box(canvas, 100, 100, 40, 40, "#f00");
        var panel = Stage.Box(canvas, 64, 64, 256, 256, "#0f08");
        var far = Stage.Box(canvas, 1000, 600, 20, 20, "#00f");
        // Nothing was drawn before, so the first call asks for the whole screen with its three
        // boxes. The second finds no difference.
        Assert.Equal("0,0-1280,720 3", Changed());
        Assert.Equal("", Changed());

        // Where it was and where it is.
        far.rectTransform.anchoredPosition += new Vector2(16, 0);
        // The box covered 1000 to 1020 and now covers 1016 to 1036. Areas grow outwards to
        // multiples of 16: 1000 to 1036 becomes 992 to 1040, and 600 to 620 becomes 592 to 624.
        Assert.Equal("992,592-1040,624 2", Changed());
        below.color = Color.white;
        Assert.Equal("96,96-144,144 3", Changed());
        far.rectTransform.anchoredPosition -= new Vector2(16, 0);
        below.color = Color.black;
        // Two changes far from each other stay two areas, instead of one that spans the screen
        // between them.
        Assert.Equal("96,96-144,144 3|992,592-1040,624 2", Changed());

        // Another order of the same things looks different only where they meet.
        panel.transform.siblingIndex = 0;
        // The panel reaches from 64 to 320, but it meets the small box only from 100 to 140, which
        // widens to 96 to 144.
        Assert.Equal("96,96-144,144 2", Changed());
        panel.transform.siblingIndex = 1;
        // Takes the restored order as the new starting point.
        Changed();

        // What a solid panel hides may change as it likes.
        panel.color = Color.Parse("#0f0");
        // The panel is solid now, so it is the only quad needed; the box below it is left out.
        Assert.Equal("64,64-320,320 1", Changed());
        below.color = Color.Parse("#f00");
        Assert.Equal("", Changed());
        // A new background changes the screen around the panel, but no area may start at the
        // panel's corner.
        Assert.DoesNotContain("64,64", Changed(0xFFFFFFFF));

        below.rectTransform.anchoredPosition = new(310, -100);
        // The box now reaches from 310 to 350 and the panel ends at 320, so only 320 to 352 is
        // drawn. Its old place lies wholly below the panel and is not listed.
        Assert.Equal("320,96-352,144 2", Changed(0xFFFFFFFF));
    }
}

public class RedrawTests : WindowTest
{
    sealed class Labels : Component
    {
        public string text = "";

        protected override void OnImmediate() => ImmediateLabels.Label(new(500, 20, 300, 40), text);
    }

    /// <summary>Draws what a change asks for, then everything, and compares the two. Both pictures stay in artifacts/.</summary>
    void Same(string what, Action change, bool isWhole = false)
    {
        // Work that takes several frames, such as a picture rendered for a lasting size, is given
        // time to finish, so that the next draw shows the change alone.
        for (int i = 0; i < 5; i++)
            window.Draw();
        change();
        window.Draw();
        // Read right after the draw, before the captures and Forget() can alter it.
        long? drawn = window.drawnPixels;
        using var part = Capture("redraw-part");
        // Drops what the window remembers, so the second picture comes from a complete drawing.
        window.Forget();
        using var whole = Capture("redraw-whole");
        Assert.True(part.GetPixelSpan().SequenceEqual(whole.GetPixelSpan()), $"{what}: a part drawn anew does not fit the rest");
        // The comparison with half the picture is made first, then held against isWhole. At 1280
        // by 720 half is 460,800 pixels: a partial drawing must stay below it and a whole one must
        // not. A null count skips this check.
        if (drawn != null)
            Assert.True(drawn > 0 && drawn < part.Width * part.Height / 2 != isWhole, $"{what}: {drawn} pixels were drawn");
    }

    [WindowFact]
    public void A_part_drawn_anew_fits_the_rest()
    {
        var sprite = Assets.Load<Sprite>("Common/round-8");
        var canvas = Stage.Canvas();
        Stage.Box(canvas, 0, 0, 1280, 720, "#16263d");
        for (int i = 0; i < 60; i++)
        {
            // Odd fractions put edges between pixels, where a part that is rounded differently
            // from the whole would show. Every third button is translucent, so what lies below it
            // has to be drawn again too.
            var button = Stage.Box(canvas, 20 + i % 10 * 123.4f, 60 + i / 10 * 101.7f, 111.1f, 80.3f, i % 3 == 0 ? "#2b8aff80" : "#f3a241");
            button.sprite = sprite;
            Stage.Write(button.transform, 8, 20, $"Player {i}", 17);
        }
        var turned = Stage.Box(canvas, 900, 500, 240, 130, "#ff000090");
        turned.transform.localEulerAngles = new(0, 0, 30);
        var box = Stage.Box(canvas, 200, 200, 150, 130, "#ffffff");
        var group = box.gameObject.AddComponent<CanvasGroup>();
        Same("moving", () => box.rectTransform.anchoredPosition += new Vector2(33.3f, 7.7f));
        Same(
            "moving twice",
            () =>
            {
                box.rectTransform.anchoredPosition += new Vector2(-120, 90);
                // Leaves a picture in between, so the last draw builds on one that was itself
                // drawn in part.
                window.Draw();
                box.rectTransform.anchoredPosition += new Vector2(5.5f, 0);
            }
        );
        Same("fading", () => group.alpha = 0.4f);
        Same("turning", () => turned.transform.localEulerAngles = new(0, 0, 33));
        Same("losing colour", () => box.gameObject.AddComponent<GrayScale>());

        var view = Stage.Place(canvas, 700.5f, 80.5f, 200, 150);
        view.gameObject.AddComponent<Mask>();
        var list = Stage.Place(view, 0, 0, 200, 400);
        for (int i = 0; i < 10; i++)
            Stage.Write(list, 0, i * 40, "Row " + i, 24);
        Same("moving under a mask", () => list.anchoredPosition += new Vector2(0, 21.3f));
        // Turned before Same(), whose first draws take it in; only the movement of the list is
        // measured.
        view.localEulerAngles = new(0, 0, 10);
        Same("moving under a turned mask", () => list.anchoredPosition += new Vector2(0, 33.3f));

        // Larger than the atlas takes, and blended.
        var shade = Stage.Box(canvas, 300, 0, 700, 300, "#ffffff80");
        shade.sprite = sprite;
        // The box goes to 600 to 750 across and 200 to 330 down. The shade ends at 300, so one
        // part of the box is seen through it and the other is not.
        Same("moving under a shade", () => box.rectTransform.anchoredPosition = new(600, -200));

        var labels = new GameObject("labels").AddComponent<Labels>();
        Same("labels", () => labels.text = "Ready");
        Same("other labels", () => labels.text = "Steady");

        var film = new RenderTexture(160, 90);
        var actor = Stage.Box(Stage.Canvas(film), 10, 10, 30, 30, "#c8453b");
        var screen = Stage.Place(canvas, 40, 500, 320, 180).gameObject.AddComponent<RawImage>();
        screen.texture = film;
        // Only the content of the texture changes. The quad that shows it stays as it was, and
        // must be drawn again all the same.
        Same("a film", () => actor.rectTransform.anchoredPosition += new Vector2(40, -20));

        var popup = Stage.Box(canvas, 400, 200, 480, 320, "#0b1422");
        popup.sprite = sprite;
        Stage.Write(popup.transform, 20, 20, "Do you want to buy it?", 24);
        Same(
            "a popup that opens",
            () =>
            {
                // Each size gets a draw of its own, as in an animation, so the final picture
                // follows two partial ones.
                foreach (float size in new[] { 0.8f, 0.93f })
                {
                    popup.transform.localScale = new(size);
                    window.Draw();
                }
            }
        );
        Same("a popup that is open", () => popup.transform.localScale = Vector3.One);
        Same("a popup that closes", () => popup.gameObject.SetActive(false));

        Host.resolution = new(1000, 562);
        Same("fewer pixels", () => box.rectTransform.anchoredPosition = new(333, -222));
        Host.resolution = null;
        window.Resize(900, 600);
        Same("another size", () => box.rectTransform.anchoredPosition = new(222, -333));
        // After a resize nothing of the old picture can be kept, hence the whole is expected.
        Same("a resize", () => window.Resize(1280, 720), true);

        World.Clear();
        canvas = Stage.Canvas();
        // The first draws of Same() show the empty canvas, so the text is the whole change.
        Same("another scene", () => Stage.Write(canvas, 500, 300, "Nothing else", 30));
        Stage.Box(canvas, 0, 0, 1280, 720, "#2b8aff40").transform.siblingIndex = 0;
        // The shade was moved to index 0, so canvas[1] is the text.
        Same("moving over a shade alone", () => canvas[1].GetComponent<RectTransform>()!.anchoredPosition += new Vector2(20, 0));
    }

    [WindowFact]
    public void A_scene_shows_around_panels()
    {
        var camera = new GameObject("camera").AddComponent<Camera>();
        (camera.clearFlags, camera.backgroundColor) = (CameraClear.SolidColor, Color.Parse("#405068"));
        new GameObject("sun").AddComponent<Light>().transform.eulerAngles = new(50, 40, 0);
        var cube = new GameObject("cube").AddComponent<MeshRenderer>();
        (cube.mesh, cube.shadowHeight, cube.transform.position) = (
            new MeshBuilder().Box(-Vector3.One, Vector3.One).Build(),
            -1,
            new(0, 0, 6)
        );
        var canvas = Stage.Canvas();
        // Covers the upper 500 of 720 rows. The scene shows in the other 220, which are 281,600
        // pixels and less than half of the screen.
        var panel = Stage.Box(canvas, 0, 0, 1280, 500, "#16263d");
        var box = Stage.Box(canvas, 100, 100, 50, 50, "#ffffff");
        void Turn() => cube.transform.eulerAngles += new Vector3(0, 20, 0);

        // The scene is drawn only where it can be seen.
        Same("a scene below a panel", Turn);
        panel.color = panel.color.WithAlpha(0.8f);
        // The panel lets the scene through now, so a turn of the cube changes what is seen
        // everywhere.
        Same("a scene behind a panel", Turn, true);
        var effects = new GameObject("effects").AddComponent<PostEffects>();
        Same("a scene with effects", Turn, true);
        effects.gameObject.SetActive(false);
        panel.color = panel.color.WithAlpha(1);
        // Glow is rounded differently in a part, so nothing bright shows here.
        cube.gameObject.SetActive(false);
        Same("the first effects in a scene below a panel", () => effects.gameObject.SetActive(true));
        effects.gameObject.SetActive(false);
        cube.gameObject.SetActive(true);
        // Now the panel hides the scene completely. The cube still turns, but the small box's new
        // colour is the only visible change, and it keeps the count of drawn pixels above zero.
        panel.rectTransform.sizeDelta = new(1280, 720);
        Same(
            "a scene that can't be seen",
            () =>
            {
                Turn();
                box.color = Color.Parse("#f00");
            }
        );

        // A camera that takes its picture into a texture.
        (camera.targetTexture, camera.clearFlags) = (new(200, 200), CameraClear.SolidColor);
        var screen = Stage.Place(canvas, 800, 100, 200, 200).gameObject.AddComponent<RawImage>();
        screen.texture = camera.targetTexture;
        // The panel hides the place where the scene was, but the texture lies over it, so the
        // turning cube is seen again in 200 by 200 pixels.
        Same("a scene in a frame", Turn);
    }
}
