/*
 * Fills the current world with a camera, a light and a scene of fixed size that gives the renderer
 * work. Build gets its meshes from Stands and Body and passes them to Show, which adds one
 * renderer for each call; Crowd supplies the texture of the stands. The fifteen people share one
 * body mesh, but each has bones of its own. Nothing here clears the world or draws a frame: that
 * is left to the caller. No chance is involved, so the scene is the same on each run.
 */
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>A ball park as large as a match needs: stands, a textured crowd, and fifteen people with bones and shadows.</summary>
static class Park
{
    public static void Build()
    {
        var camera = new GameObject("Camera").AddComponent<Camera>();
        (camera.clearFlags, camera.backgroundColor, camera.fieldOfView) = (CameraClear.SolidColor, Color.Parse("#6B4A78"), 45);
        camera.transform.position = new(0, 12, -45);
        camera.transform.LookAt(new(0, 0, 40));
        new GameObject("Sun").AddComponent<Light>().transform.eulerAngles = new(50, 40, 0);

        Show(
            new MeshBuilder { color = Color.Parse("#2E6B53") }
                .Quad(new(-120, 0, -40), new(120, 0, -40), new(120, 0, 140), new(-120, 0, 140))
                .Build(),
            default,
            null
        );
        var stands = Show(Stands(), default, null);
        stands.material.texture = Crowd();
        var body = Body();
        for (int i = 0; i < 15; i++)
        {
            // Five people to a row, three rows deep: i = 7 is column 2 of row 1, which gives x = 0
            // and z = -2.
            var person = Show(body, new(i % 5 * 12 - 24, 0, i / 5 * 18 - 20), 0);
            // The count must match the bone numbers 0 to 19 and the twenty matrices in Body.
            person.bones = [.. Enumerable.Range(0, 20).Select(_ => new GameObject("Bone", person.transform).transform)];
        }
    }

    static MeshRenderer Show(Mesh mesh, Vector3 at, float? shadow)
    {
        var made = new GameObject("Mesh").AddComponent<MeshRenderer>();
        made.transform.position = at;
        (made.mesh, made.shadowHeight) = (mesh, shadow);
        return made;
    }

    /// <summary>Rows of seats around the outfield: some 3,000 triangles.</summary>
    static Mesh Stands()
    {
        var builder = new MeshBuilder { color = Color.Parse("#9AA0C8") };
        const int parts = 75,
            rows = 10;
        for (int i = 0; i < parts; i++)
        for (int row = 0; row < rows; row++)
        {
            // A point on an arc about (0, 0, -10). Part 0 lies at -37.5 * 0.035 = -1.31 radians
            // and part 75 at +1.31, so both wings are equally long.
            Vector3 At(int part, float back, float up)
            {
                float angle = (part - parts / 2f) * 0.035f;
                return new(MathF.Sin(angle) * (110 + back), up, MathF.Cos(angle) * (110 + back) - 10);
            }
            builder.Quad(At(i, row * 2, row), At(i + 1, row * 2, row), At(i + 1, row * 2, row + 1), At(i, row * 2, row + 1));
            // The tread ends where the riser of the next row starts, 2 further back and 1 higher,
            // so the rows join without gaps.
            builder.Quad(
                At(i, row * 2, row + 1),
                At(i + 1, row * 2, row + 1),
                At(i + 1, row * 2 + 2, row + 1),
                At(i, row * 2 + 2, row + 1)
            );
        }
        return builder.Build();
    }

    static Texture Crowd()
    {
        var pixels = new byte[256 * 64 * 4];
        // Each fourth byte is alpha and stays opaque. The others lie between 60 and 239: i = 1
        // leaves 7919 % 180 = 179 and gives 239.
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = (byte)(i % 4 == 3 ? 255 : 60 + i * 7919 % 180);
        return new Texture(256, 64, pixels);
    }

    /// <summary>Some 1,500 triangles on twenty bones.</summary>
    static Mesh Body()
    {
        var builder = new MeshBuilder { color = Color.Parse("#C9CCDA") };
        // The builder's own bone is the counter, so each column is swept while its number is set.
        for (builder.bone = 0; builder.bone < 20; builder.bone++)
        {
            float x = builder.bone % 4 * 0.15f - 0.2f,
                y = builder.bone / 4 * 0.35f;
            builder.Sweep(
                [new(x, y, 0), new(x, y + 0.12f, 0), new(x, y + 0.25f, 0), new(x, y + 0.35f, 0)],
                [0.05f, 0.08f, 0.08f, 0.05f],
                12
            );
        }
        return builder.Build("body", [.. Enumerable.Repeat(Matrix4x4.Identity, 20)]);
    }
}
