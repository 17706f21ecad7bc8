/*
 * Fills the park's shared meshes with what lies beyond the wall. Build goes once round the plan's
 * sections, laying ground and then adding a boat over water, or tree sites and lamps on land.
 * Trees wait in a list until the sections are done, because they must be sorted by distance across
 * the whole park. Houses, sky, clouds and stars follow; these are placed by yaw around the park's
 * centre, whereas Behind places things by metres outward from a section.
 */
namespace Parks;

/// <summary>Builds the world outside: land or water, trees and houses, and the sky with its clouds and stars.</summary>
sealed class Surroundings(ParkPlan plan, ParkMeshes meshes)
{
    /// <summary>The sky is a drum as high as the horizon's picture, with a dome on it.</summary>
    const float skyRadius = 400,
        drumHeight = 78;
    const int skySides = 32,
        cloudCount = 26,
        starCount = 180;

    /// <summary>Metres of paving around the wall, and of land that one texture covers.</summary>
    const float plaza = 40,
        landTile = 120;

    /// <summary>
    /// Starts below the ground so that no gap shows at the foot. drumHeight must stay in the list,
    /// since each band goes whole to either the horizon or the sky mesh. The last ring has radius
    /// zero and closes the dome.
    /// </summary>
    static readonly float[] skyRings = [-8, 20, 36, 50, 64, drumHeight, 100, 135, 200, 300, skyRadius];
    static readonly Color[] houseColors = [Color.white, Color.Parse("#F0C8B8"), Color.Parse("#C0C8E8"), Color.Parse("#D8D0C8")];
    static readonly Color paving = Color.Parse("#6C6E7C"),
        lawn = Color.Parse("#356B48"),
        nearWater = Color.Parse("#2C5F8E"),
        farWater = Color.Parse("#8CB4D8"),
        flatRoof = Color.Parse("#8C8CA0"),
        streetLight = Color.Parse("#FFC478");

    /// <summary>
    /// One sequence serves every draw here, so adding, removing or reordering a draw changes all
    /// that is placed after it. Stars come last and can change alone.
    /// </summary>
    readonly ChanceSource chance = plan.recipe.NewChance();
    readonly Backdrop backdrop = plan.recipe.backdrop;

    public void Build()
    {
        List<Vector3> trees = [];
        foreach (var section in plan.sections)
        {
            Ground(section);
            if (IsWater(section))
                Boat(section);
            else
            {
                // AddRange runs the iterator at once, so these draws come before those of the
                // lamps.
                trees.AddRange(TreeSites(section));
                StreetLamps(section);
            }
        }
        // Cut-outs are blended, so the outer ones come first.
        foreach (var site in trees.Where((_, i) => backdrop != Backdrop.Mesas || i % 3 == 0).OrderByDescending(plan.DistanceToWall))
            Tree(site);
        if (backdrop is Backdrop.Skyline or Backdrop.Works)
            Town();
        Sky();
        Clouds();
        Stars();
    }

    /// <summary>
    /// Only the outfield lies on water; behind the foul lines a harbour park has land.
    /// </summary>
    bool IsWater(Section s) => backdrop == Backdrop.Harbour && s.isFence;

    Vector3 Behind(Section s, float nearest, float farthest) => s.At(chance.Float(0, 1), new(chance.Float(nearest, farthest), 0));

    void Ground(Section s)
    {
        // Four metres beyond the sky's radius, so that the ground's corners reach past the foot of
        // the drum.
        static Vector3 Edge(Post post) => ParkPlan.centre + Vector3.Normalize(post.At(plaza, 0) - ParkPlan.centre) * (skyRadius + 4);
        var paved = Finish.Outside(paving) with { open = 0.9f };
        meshes.plain.Quad(s.Strip(new(0.5f, 0), new(plaza, 0)), s.decks == 0 ? Finish.Outside(lawn) : paved, upper: paved);
        Vector3[] far = [s.left.At(plaza, 0), s.right.At(plaza, 0), Edge(s.right), Edge(s.left)];
        if (IsWater(s))
            meshes.plain.Quad(far, Finish.Outside(nearWater), upper: Finish.Outside(farWater, 0.1f));
        else
            meshes.land.Add(
                far.Select(p => Finish.Outside(Color.white, 0.08f).At(p, Vector3.UnitY, new Vector2(p.Z + p.X, p.Z - p.X) / landTile))
            );
    }

    void Boat(Section s)
    {
        // The upper bound is exclusive, so about half of the water sections get a boat.
        if (chance.Int(0, 2) == 0)
            meshes.trees.Card(Behind(s, 70, 220), new(-4, 0, 8, 8), CutOuts.boat, Finish.Outside(Color.white, 0.2f), lift: 3);
    }

    /// <summary>None behind the grandstand: hidden things cost too.</summary>
    IEnumerable<Vector3> TreeSites(Section s)
    {
        if (s is { decks: 0, kind: SectionKind.Seats })
        {
            yield return Behind(s, 8, 16);
            yield return Behind(s, 18, 34);
        }
        if (s is { decks: < 2, middle.Z: > 40 })
        {
            yield return Behind(s, 41, 42);
            yield return Behind(s, 46, 90);
        }
    }

    void Tree(Vector3 site)
    {
        float size = chance.Float(7, 12) * (backdrop == Backdrop.Mesas ? 0.7f : 1),
            tone = chance.Float(0.75f, 1);
        // On Peaks the test stops before the draw; elsewhere about one tree in six is a pine.
        var kind = backdrop == Backdrop.Peaks || chance.Int(0, 5) == 0 ? CutOuts.pine : CutOuts.tree;
        meshes.trees.Card(
            site,
            new(-size / 2, 0, size, size),
            kind,
            new(new(tone, tone, tone), isFloodlit: plan.DistanceToWall(site) < 18),
            lift: 2
        );
    }

    void StreetLamps(Section s)
    {
        // The first lamp stands exactly 36 m out, still on the paving; the other three are
        // scattered beyond it. Sections with their middle at Z 50 or less get none.
        for (int i = 0; i < 4 && s.middle.Z > 50; i++)
            meshes.farLights.Card(
                (i == 0 ? Behind(s, 36, 36) : Behind(s, 50, 260)) with
                {
                    Y = 4,
                },
                new(-3, -3, 6, 6),
                ParkMesh.aroundMiddle,
                streetLight
            );
    }

    /// <summary>Only beyond the outfield, where cameras look; the farther, the higher.</summary>
    void Town()
    {
        // Four rows, at 175, 233, 291 and 349 m. Dividing by the distance turns a gap of 30 to 52
        // m into degrees, so far rows are as dense as near ones. Houses have 2 to 4 floors in the
        // first row and 2 to 8 in the last.
        for (float distance = 175; distance < 370; distance += 58)
        for (float yaw = -66; yaw < 66; yaw += chance.Float(30, 52) / distance * Angles.toDegrees)
            House(ParkPlan.centre + ParkPlan.Toward(yaw) * (distance + chance.Float(-8, 8)), chance.Int(2, (int)distance / 45 + 2));
    }

    void House(Vector3 site, int floors)
    {
        const float storey = 3,
            windowsInTexture = 8;
        var ground = ParkMesh.Rectangle(site, ParkPlan.Toward(45) * chance.Float(7, 13), ParkPlan.Toward(-45) * chance.Float(7, 13));
        var top = Array.ConvertAll(ground, corner => corner with { Y = floors * storey });
        var finish = Finish.Outside(houseColors[chance.Int(0, houseColors.Length)], 0.2f);
        for (int i = 0; i < 4; i++)
        {
            int next = (i + 1) % 4;
            float windows = MathF.Round(Vector3.Distance(ground[i], ground[next]) / storey);
            // One window for each 3 m: a wall of 20 m gets 7, which is 7/8 of the texture's width.
            // The start is a whole window, so none is cut, but the part can run past 1 and needs a
            // texture that repeats sideways.
            var part = new Rect(chance.Int(0, 8) / windowsInTexture, 0, windows / windowsInTexture, floors / windowsInTexture);
            meshes.houses.Quad([ground[i], ground[next], top[next], top[i]], finish with { open = i % 2 == 0 ? 1 : 0.6f }, part);
        }
        meshes.plain.Quad(top, finish with { color = finish.color * flatRoof });
    }

    static Vector3 OnSky(float yaw, float height, float share = 1)
    {
        // Zero up to the drum's top, then 1 at the crown. At height 200 it is 122 / 322 = 0.38,
        // which leaves a radius of about 370 m. A share below 1 pulls the point towards the
        // centre, in front of the sky.
        float rise = Math.Max(0, height - drumHeight) / (skyRadius - drumHeight);
        return ParkPlan.centre
            + (ParkPlan.Toward(yaw) * skyRadius * MathF.Sqrt(Math.Max(0, 1 - rise * rise)) + Vector3.UnitY * height) * share;
    }

    void Sky()
    {
        // The horizon's picture goes round twice, with its middle beyond centre field.
        static MeshVertex At(int side, float height)
        {
            // Runs from -180 to 180 without wrapping, so the picture's coordinate rises steadily
            // from -0.5 to 1.5. Wrapping the last side would squeeze the picture backwards into
            // one strip.
            float yaw = side * 360f / skySides - 180;
            return new(
                OnSky(yaw, height),
                ParkPlan.Toward(yaw) with
                {
                    Y = height / skyRadius,
                },
                new(yaw / 180 + 0.5f, 1 - height / drumHeight),
                Color.white
            );
        }
        for (int side = 0; side < skySides; side++)
            foreach (var (low, high) in skyRings.Zip(skyRings[1..]))
                (high <= drumHeight ? meshes.horizon : meshes.sky).Add(
                    At(side, low),
                    At(side + 1, low),
                    At(side + 1, high),
                    At(side, high)
                );
    }

    void Clouds()
    {
        for (int i = 0; i < cloudCount; i++)
        {
            float width = chance.Float(70, 130);
            // Clouds are about 14 degrees apart, so a shift of 6 keeps their order. Every second
            // one stays low.
            var place = OnSky(i * 360f / cloudCount + chance.Float(-6, 6), chance.Float(drumHeight + 4, i % 2 == 0 ? 130 : 230), 0.9f);
            var part = CutOuts.Cloud(i % CutOuts.cloudKinds);
            meshes.clouds.Card(
                place,
                new(-width / 2, 0, width, width * part.height / part.width),
                part,
                new(Color.white, chance.Float(0.35f, 0.7f))
            );
        }
    }

    void Stars()
    {
        for (int i = 0; i < starCount; i++)
        {
            float pixels = chance.Float(1.8f, 3.2f);
            var place = OnSky(chance.Float(0, 360), chance.Float(drumHeight + 6, 340), 0.92f);
            // The rectangle is in pixels here, not metres, so a star is 3.6 to 6.4 pixels wide.
            meshes.farLights.Card(
                place,
                new(-pixels, -pixels, pixels * 2, pixels * 2),
                ParkMesh.aroundMiddle,
                new(Color.white, chance.Float(0.4f, 1)),
                keepsPixels: true
            );
        }
    }
}
