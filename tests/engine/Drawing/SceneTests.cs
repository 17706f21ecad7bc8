/*
 * Checks meshes, the camera and the drawn scene. MeshTests need no window: they test the facing of
 * triangles and the way from world to screen and back. SceneTests build a small world, capture the
 * window and read single pixels at places that are computed from the camera, so the camera's
 * arithmetic has to hold for their results to mean anything. They compare captures of one scene
 * under different settings of Quality or PostEffects; Quality is static and has to be set back
 * after use.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tests.EngineTests.Drawing;

public class MeshTests : EngineTest
{
    [Fact]
    public void Shapes_face_outwards()
    {
        // Each shape surrounds the origin, on which the test for outwards below relies.
        foreach (
            var builder in new[]
            {
                new MeshBuilder().Box(-Vector3.One, Vector3.One),
                new MeshBuilder().Ball(default, 1),
                new MeshBuilder().Sweep([-Vector3.UnitX, Vector3.UnitX], [0.5f, 0.3f]),
            }
        )
        {
            var mesh = builder.Build();
            for (int i = 0; i < mesh.indices.Length; i += 3)
            {
                MeshVertex a = mesh.vertices[mesh.indices[i]],
                    b = mesh.vertices[mesh.indices[i + 1]],
                    c = mesh.vertices[mesh.indices[i + 2]];
                // The third corner comes first in the product, which fixes the winding. With a at
                // the origin, b at +X and c at +Y the front is -Z, towards a camera that looks
                // along +Z.
                var front = Vector3.Cross(c.position - a.position, b.position - a.position);
                // A triangle without area, as where corners fall together, has no direction to
                // test.
                if (front.Length() < 1e-5f)
                    continue;
                // Seen from the origin inside the shape, the sum of the corners points outwards.
                // The normals are tested apart, since they are stored and not derived from the
                // winding.
                Assert.True(Vector3.Dot(front, a.position + b.position + c.position) > 0);
                Assert.True(Vector3.Dot(front, a.normal + b.normal + c.normal) > 0);
            }
        }
    }

    /// <summary>
    /// The field of view is 60 degrees from bottom to top. At a distance of 10 half the picture is
    /// 10 * tan 30° = 5.7735 high, so that height lands on the upper edge, 720. The same distance
    /// sideways is also 360 pixels: 640 + 360 = 1000.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, 640, 360)]
    [InlineData(0, 5.7735f, 10, 640, 720)]
    [InlineData(5.7735f, 0, 10, 1000, 360)]
    public void A_camera_knows_where_things_are_seen(float x, float y, float z, float screenX, float screenY)
    {
        Host.platform = null;
        var camera = new GameObject("camera").AddComponent<Camera>();
        camera.transform.position = new(1, 2, 3);
        var place = new Vector3(1 + x, 2 + y, 3 + z);
        var seen = camera.WorldToScreenPoint(place);
        // The third value is the distance along the view. It isn't rounded, and ScreenToWorldPoint
        // needs it to find the way back.
        Assert.Equal((screenX, screenY, z), (MathF.Round(seen.X), MathF.Round(seen.Y), seen.Z));
        Assert.True((camera.ScreenToWorldPoint(seen) - place).Length() < 1e-3f);

        // What is drawn lands at the same place.
        var drawn = Vector4.Transform(new Vector4(place, 1), camera.view * camera.projection);
        // Dividing by W gives -1 to 1, which becomes 0 to 1280 across and 0 to 720 upwards. The
        // last argument compares both values rounded to whole pixels.
        Assert.Equal(seen.X, (drawn.X / drawn.W + 1) * 640, 0);
        Assert.Equal(seen.Y, (drawn.Y / drawn.W + 1) * 360, 0);

        // Turned to the right, the same thing is seen further left.
        camera.transform.eulerAngles = new(0, 10, 0);
        Assert.True(camera.WorldToScreenPoint(place).X < seen.X);
    }
}

public class SceneTests : WindowTest
{
    static readonly Color grass = Color.Parse("#2E6B53"),
        dirt = Color.Parse("#8A5541"),
        skin = Color.Parse("#9B5A3C"),
        shirt = Color.Parse("#C9CCDA"),
        cap = Color.Parse("#C8453B");

    /// <summary>
    /// A shadow height of 0 is the level of the ground on which the figures stand; the ground
    /// itself and the lamp pass null.
    /// </summary>
    static MeshRenderer Show(string name, Mesh mesh, Vector3 at, float? shadow = 0)
    {
        var made = new GameObject(name).AddComponent<MeshRenderer>();
        made.transform.position = at;
        (made.mesh, made.shadowHeight) = (mesh, shadow);
        return made;
    }

    static Mesh Ground()
    {
        var builder = new MeshBuilder { color = grass };
        builder.Quad(new(-40, 0, -20), new(40, 0, -20), new(40, 0, 80), new(-40, 0, 80));
        builder.color = dirt;
        // The dirt lies 0.01 above the grass, because two surfaces at the same depth would flicker
        // through each other. It is a diamond with its near corner at z = -2, and the two places
        // whose brightness is compared later both lie on it.
        return builder.Quad(new(0, 0.01f, -2), new(16, 0.01f, 14), new(0, 0.01f, 30), new(-16, 0.01f, 14)).Build();
    }

    /// <summary>Stands upright; the second bone is his right arm.</summary>
    static Mesh Player()
    {
        // Colour and bone are states of the builder and hold for what is added after them, so the
        // order of these calls matters.
        var b = new MeshBuilder { color = shirt };
        b.Sweep([new(-0.12f, 0, 0), new(-0.12f, 0.5f, 0), new(-0.1f, 0.95f, 0)], [0.07f, 0.09f, 0.12f])
            .Sweep([new(0.12f, 0, 0), new(0.12f, 0.5f, 0), new(0.1f, 0.95f, 0)], [0.07f, 0.09f, 0.12f]);
        b.color = cap;
        b.Sweep([new(0, 0.9f, 0), new(0, 1.2f, 0), new(0, 1.5f, 0), new(0, 1.56f, 0)], [0.17f, 0.2f, 0.23f, 0]);
        b.Sweep([new(-0.26f, 1.48f, 0), new(-0.42f, 1.05f, 0)], [0.07f, 0.05f]);
        b.color = skin;
        b.Ball(new(0, 1.7f, 0), 0.13f);
        // All parts so far belong to bone 0; from here on they follow the arm.
        b.bone = 1;
        b.Sweep([new(0.26f, 1.48f, 0), new(0.42f, 1.05f, 0), new(0.42f, 1, 0)], [0.07f, 0.05f, 0]);
        // The second matrix moves the shoulder at (0.26, 1.48) to the origin, so that the arm
        // turns around the shoulder and not around the feet.
        return b.Build("player", [Matrix4x4.Identity, Matrix4x4.CreateTranslation(-0.26f, -1.48f, 0)]);
    }

    static MeshRenderer Person(Mesh body, Vector3 at, float raised)
    {
        var shown = Show("person", body, at);
        var arm = new GameObject("arm", shown.transform).transform;
        // Has to match the shoulder in Player()'s second matrix. The hand at (0.42, 1.05) becomes
        // (0.16, -0.43) from the shoulder, and with no turn this position brings it back to where
        // it was built.
        arm.localPosition = new(0.26f, 1.48f, 0);
        arm.localEulerAngles = new(0, 0, raised);
        // The order is that of the bone numbers in the mesh: 0 for the body, 1 for the arm.
        shown.bones = [shown.transform, arm];
        return shown;
    }

    [WindowFact]
    public void A_lit_scene_with_shadows_stands_behind_a_panel()
    {
        var camera = new GameObject("camera").AddComponent<Camera>();
        (camera.clearFlags, camera.backgroundColor, camera.fieldOfView) = (CameraClear.SolidColor, Color.Parse("#C9786F"), 40);
        camera.transform.position = new(0, 2.4f, -7);
        camera.transform.LookAt(new(0, 1, 4));
        new GameObject("sun").AddComponent<Light>().transform.eulerAngles = new(35, 60, 0);

        Show("ground", Ground(), default, null);
        var body = Player();
        Person(body, new(-1.2f, 0, 0), 100);
        Person(body, new(1.3f, 0, 1), 0);
        // A row from x = -10 to 11 at depths of 12, 17 and 22 in turn. They share one mesh, and
        // each arm is raised 20 degrees further than the one before.
        for (int i = 0; i < 8; i++)
            Person(body, new(i * 3 - 10, 0, 12 + i % 3 * 5), i * 20);
        // Two shadows that lie over each other.
        Show(
            "box",
            new MeshBuilder { color = shirt }
                .Box(new(-0.3f, 0, -0.3f), new(0.3f, 0.6f, 0.3f))
                .Build(),
            new(-2.4f, 0, -1)
        );
        Show(
            "box",
            new MeshBuilder { color = shirt }
                .Box(new(-0.3f, 0, -0.3f), new(0.3f, 0.6f, 0.3f))
                .Build(),
            new(-1.9f, 0, -0.7f)
        );

        // A name over a head, in the scene.
        var card = new GameObject("card");
        // A canvas of 100 by 24 at a scale of 0.01 is 1 by 0.24 units large. It hangs at 2.2,
        // above the second person, whose head ends at 1.7 + 0.13 = 1.83.
        var place = card.AddComponent<RectTransform>();
        card.AddComponent<Canvas>().inWorld = true;
        (place.sizeDelta, place.localScale, place.position) = (new(100, 24), new(0.01f), new(1.3f, 2.2f, 1));
        Write(place, "Marrow", 20);

        // And a panel over all.
        var panel = new GameObject("panel", Stage.Canvas());
        var rect = panel.AddComponent<RectTransform>();
        // Hung by its upper right corner, the panel covers 928 to 1248 across and 32 to 192 down.
        rect.anchorMin = rect.anchorMax = rect.pivot = new(1, 1);
        (rect.anchoredPosition, rect.sizeDelta) = (new(-32, -32), new(320, 160));
        panel.AddComponent<Image>().color = Color.Parse("#16263D").WithAlpha(0.95f);
        Write(rect, "Over the scene", 28);

        using var picture = Capture("scene");
        Assert.Equal("#ffc9786f", picture.GetPixel(100, 20).ToString());
        // The panel's red is 22 and the sky's 201: 0.95 * 22 + 0.05 * 201 is about 31.
        Assert.InRange(picture.GetPixel(1000, 50).Red, 20, 36);

        // The ground is lit, and where shadows fall it is darker, once.
        SKColor Ground3D(SKBitmap picture, float x, float z)
        {
            // Screen points count y from the bottom, rows of a bitmap from the top.
            var p = camera.WorldToScreenPoint(new(x, 0, z));
            return picture.GetPixel((int)p.X, 720 - (int)p.Y);
        }
        int lit = Ground3D(picture, 0, -1).Red,
            shaded = Ground3D(picture, -1.1f, -0.5f).Red;
        // The second place lies behind the box at (-1.9, -0.7), on the side away from the sun. The
        // lower limit keeps a shadow from being too dark.
        Assert.InRange(shaded, lit * 0.3, lit * 0.75);

        // With fewer pixels everything is where it was; the panel over it is as sharp as before.
        Quality.level = 0;
        using var low = Capture("scene-low");
        // Set before the checks, so that one that fails can't leave level 0 to later tests.
        Quality.level = 2;
        Assert.Equal("#ffc9786f", low.GetPixel(100, 20).ToString());
        Assert.Equal((lit, shaded), (Ground3D(low, 0, -1).Red, Ground3D(low, -1.1f, -0.5f).Red));
        // Counts the pixels that differ by more than 12 over the three channels; i runs through
        // the area row by row.
        int Changed(int left, int top, int width, int height) =>
            Enumerable
                .Range(0, width * height)
                .Count(i =>
                    Difference(picture.GetPixel(left + i % width, top + i / width), low.GetPixel(left + i % width, top + i / width)) > 12
                );
        // This area lies inside the panel, which must not change at all. In the scene at least 500
        // of 240,000 pixels have to differ, or the level would have had no effect.
        Assert.Equal(0, Changed(960, 40, 280, 140));
        Assert.InRange(Changed(300, 200, 600, 400), 500, 20_000);

        // Without shadows the ground is lit everywhere.
        Quality.hasShadows = false;
        using var plain = Capture("scene-plain");
        Quality.hasShadows = true;
        // Both places are equally bright now, so the difference before came from the shadow alone.
        Assert.Equal((lit, lit), (Ground3D(plain, 0, -1).Red, Ground3D(plain, -1.1f, -0.5f).Red));
    }

    [WindowFact]
    public void Effects_change_the_scene_and_nothing_over_it()
    {
        var camera = new GameObject("camera").AddComponent<Camera>();
        (camera.clearFlags, camera.backgroundColor) = (CameraClear.SolidColor, Color.Parse("#405068"));
        var lamp = Show(
            "lamp",
            new MeshBuilder { color = Color.white }
                .Box(-Vector3.One, Vector3.One)
                .Build(),
            new(0, 0, 8),
            null
        );
        // Unlit, the lamp keeps its full white without any light in the scene.
        lamp.material.isLit = false;
        var panel = new GameObject("panel", Stage.Canvas());
        panel.AddComponent<RectTransform>().sizeDelta = new(100, 100);
        panel.AddComponent<Image>().color = Color.Parse("#808890");
        // The lamp's front is 7 away, where one unit is 360 / tan 30° / 7 = 89 pixels. It covers
        // 271 to 449 down the middle, so the rows 262 and 458 are both 9 pixels outside it.
        SKColor[] Look(string name)
        {
            using var picture = Capture(name);
            // Far from the lamp, above its edge, below it, and on the panel.
            return [picture.GetPixel(60, 60), picture.GetPixel(640, 262), picture.GetPixel(640, 458), picture.GetPixel(640, 360)];
        }

        var before = Look("effects-none");
        // Without effects the place beside the lamp shows plain background, so any later gain
        // there is glow.
        Assert.Equal(before[0], before[1]);
        var effects = new GameObject("effects").AddComponent<PostEffects>();
        effects.grading = false;
        // Already the first frame that glows has to look right: a new window would draw more of them.
        effects.gameObject.SetActive(false);
        for (int i = 0; i < 5; i++)
            window.Draw();
        effects.gameObject.SetActive(true);
        var glowing = Look("effects-bloom");
        // Glow reaches neither the far corner nor the panel, which is drawn over the finished
        // scene.
        Assert.Equal((before[0], before[3]), (glowing[0], glowing[3]));
        Assert.InRange(glowing[1].Red - before[1].Red, 10, 100);
        // Above and below are equally far from the lamp, so a glow that is shifted or upside down
        // would show here.
        Assert.InRange(Math.Abs(glowing[1].Red - glowing[2].Red), 0, 6);
        (effects.bloom, effects.grading) = (false, true);
        var graded = Look("effects-grading");
        // Grading, unlike glow, changes the far background as well.
        Assert.NotEqual(before[0], graded[0]);
        Assert.Equal(before[3], graded[3]);
        effects.grading = false;
        // With both effects off, the component alone must leave the picture exactly as it was.
        Assert.Equal(before, Look("effects-off"));
    }

    static int Difference(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);

    static void Write(Transform parent, string text, int size)
    {
        var o = new GameObject("text", parent);
        o.AddComponent<RectTransform>().Stretch();
        var made = o.AddComponent<Text>();
        (made.text, made.fontSize, made.alignment, made.wrap) = (text, size, TextAnchor.MiddleCenter, false);
    }
}
