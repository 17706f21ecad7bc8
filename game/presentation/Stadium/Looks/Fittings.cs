/*
 * Adds the shapes of a park's fittings to the shared meshes: solid parts to plain, cables and
 * edges to strokes, pictures from the CutOuts sheet to signs. Build walks through them once,
 * taking places from the plan's sections and colours from its recipe. Most shapes are given by a
 * middle and half extents, so a vector of 0.2 makes a side of 0.4. PlaceBoard stands apart from
 * Build, but uses the same BoardMiddle, so what a match hangs there fits the painted screen.
 */
using Tarq.Mechanism;
using static Parks.ParkMesh;

namespace Parks;

/// <summary>Builds what stands on and around the field: bases, poles, signs, the net, dugouts, light towers and the video board.</summary>
sealed class Fittings(ParkPlan plan, ParkMeshes meshes)
{
    public const float boardWidth = 28,
        boardHeight = 10.5f;

    static readonly float[] towerYaws = [-128, -60, -38, -20, 20, 38, 60, 128];
    static readonly Vector3 up = Vector3.UnitY;
    static readonly Color steel = Color.Parse("#232B45"),
        chalk = Color.Parse("#F4EEE0"),
        yellow = Color.Parse("#FFC94A"),
        lampLight = Color.Parse("#FFE9C4");

    readonly ParkRecipe recipe = plan.recipe;

    public void Build()
    {
        // Runs over the three bases only; home plate is not built here.
        for (var bag = MBaseType.Base1; bag <= MBaseType.Base3; bag++)
            Base(Tarq.Mechanism.Utility.GetBasePos(bag));
        FoulPole(plan.sections[0].left, ParkPlan.Toward(45));
        // The fence takes up sections 0 to fenceSections - 1, so the left post of the next section
        // is its far end.
        FoulPole(plan.sections[ParkPlan.fenceSections].left, ParkPlan.Toward(-45));
        FenceSigns();
        // Two separate tests, as one section may have both a net and a dugout.
        foreach (var section in plan.sections)
        {
            if (section.hasNet)
                Backstop(section);
            if (section.kind == SectionKind.Dugout)
                Dugout(section);
        }
        // Leaves out a tower that would stand in or beside the video board. With the board at 25
        // degrees the tower at 20 goes, while the one at 38 stays.
        foreach (float yaw in towerYaws)
            if (MathF.Abs(yaw - recipe.boardYaw) > 9)
                Tower(plan.SectionAt(yaw));
        Board();
    }

    void Base(Vector3 place)
    {
        // The bag is turned by 45 degrees to lie along the base lines. It is 0.4 wide and 0.07
        // high, and is raised by half its height so that it rests on the ground.
        Vector3 right = ParkPlan.Toward(45) * 0.2f,
            back = ParkPlan.Toward(-45) * 0.2f,
            half = up * 0.035f;
        meshes.plain.Box(place + half, right, half, back, new(chalk, glow: 0.6f));
        meshes.strokes.Frame(0.02f, new(chalk, glow: 0.9f), Rectangle(place + half * 2, right, back));
    }

    void FoulPole(Post post, Vector3 toFair)
    {
        const float height = 21,
            rungGap = 0.8f;
        var finish = new Finish(yellow, glow: 0.7f);
        var wing = toFair * 0.9f;
        meshes.strokes.Trim(0.32f, finish, post.foot, post.At(0, height));
        meshes.strokes.Stroke(post.top + up + wing, post.At(0, height - 1) + wing, 0.08f, finish);
        // Rungs go from the top down and stop one above the wall. Over a wall of 2.5 the first is
        // at 20 and the last near 4.
        for (float y = height - 1; y >= post.wallHeight + 1; y -= rungGap)
            meshes.strokes.Stroke(post.At(0, y), post.At(0, y) + wing, 0.08f, finish);
    }

    void FenceSigns()
    {
        // The figure for centre field stands aside: behind the pitcher's hand the wall stays dark.
        (int section, float share)[] distances = [(0, 0.35f), (4, 0.7f), (11, 0.35f), (15, 0.3f), (19, 0.65f)];
        // The order of the list decides which figure goes where, as i picks the measure on the
        // sheet. Neither this list nor the two below name a section twice, so no two signs cover
        // each other. The plan must have at least 20 sections.
        foreach (var (i, (section, share)) in distances.Index())
            OnWall(plan.sections[section], CutOuts.Distance(i), 1.4f, new(chalk, glow: 0.6f), share);
        foreach (int section in new[] { 2, 8, 17 })
            OnWall(plan.sections[section], CutOuts.emblem, 1.9f, new(Color.white, glow: 0.2f));
        foreach (int section in new[] { 6, 13 })
            OnWall(plan.sections[section], CutOuts.clubName, 1.6f, new(recipe.secondColor, glow: 0.2f));
    }

    void OnWall(Section s, Rect part, float height, Finish finish, float share = 0.5f)
    {
        // The sum of foot and top, halved, is half the wall's height. The share moves the sign
        // from the left post, 0, to the right one, 1.
        var middle = Vector3.Lerp(s.left.foot + s.left.top, s.right.foot + s.right.top, share) / 2;
        // The width follows from the picture's proportion: a figure of 320 by 128 pixels, 1.4
        // high, becomes 3.5 wide.
        meshes.signs.Sign(Rectangle(middle, s.along * height * part.width / part.height / 2, up * height / 2), part, finish);
    }

    /// <summary>Of the net only cables and posts show: its meshes would flicker, and hide the crowd.</summary>
    void Backstop(Section s)
    {
        const float behindWall = 0.3f,
            signHeight = 0.85f;
        meshes.strokes.Stroke(s.left.At(behindWall, Section.netHeight), s.right.At(behindWall, Section.netHeight), 0.03f, steel);
        // Right behind the plate the club's name takes the emblem's place, and no post is drawn.
        if (MathF.Abs(s.middle.X) < 6)
        {
            OnWall(s, CutOuts.clubName, signHeight, recipe.secondColor);
            return;
        }
        OnWall(s, CutOuts.emblem, signHeight, Color.white);
        // Only the post farther from the middle is drawn, so neighbouring sections do not both
        // draw the one they share.
        var outer = s.middle.X > 0 ? s.left : s.right;
        meshes.strokes.Stroke(outer.At(behindWall, outer.wallHeight), outer.At(behindWall, Section.netHeight), 0.12f, steel);
    }

    /// <summary>The home club sits on the first-base side. The bench is an object of its own, which a match dresses, and may hide.</summary>
    void Dugout(Section s)
    {
        // Profile points are given as distance behind the front edge, then height. The bench
        // picture hangs 2 behind the edge, before the back wall at 3, so the wall still closes the
        // dugout when the bench is hidden.
        const float depth = 3,
            benchDepth = 2,
            height = 2.55f,
            lintel = 2.15f,
            railHeight = 0.95f;
        const int railPosts = 7;
        bool isHome = s.middle.X > 0;
        var roof = isHome ? recipe.clubColor : recipe.padding;
        (isHome ? meshes.homeBench : meshes.awayBench).Quad(
            s.Strip(new(benchDepth, 0), new(benchDepth, lintel)),
            new(Color.white, 0.7f, 0.45f),
            whole
        );
        meshes.plain.Quad(s.Strip(new(depth, 0), new(depth, lintel)), new(recipe.padding, 0.4f));
        // The floor rises by 0.3 towards the back, so at the bench it already covers the lowest
        // 0.2 of the picture.
        meshes.plain.Quad(s.Strip(new(0, 0), new(depth, 0.3f)), new(steel, 0.7f));
        // Runs from back to front, the reverse of floor and roof, so that this face looks down
        // into the dugout.
        meshes.plain.Quad(s.Strip(new(depth, lintel), new(0, lintel)), new(steel, 0.3f));
        meshes.plain.Quad(s.Strip(new(0, lintel), new(0, height)), roof);
        meshes.plain.Quad(s.Strip(new(0, height), new(depth, height)), roof);
        meshes.strokes.Frame(0.06f, recipe.secondColor, s.Strip(new(0, height), new(depth, height)));
        meshes.strokes.Trim(0.06f, steel, s.left.At(0, lintel), s.right.At(0, lintel));
        // Lies flat on the roof, 10 by 2, which is the five to one of the name's picture.
        meshes.signs.Sign(Rectangle(s.At(0.5f, new(depth / 2, height)), s.along * 5, s.outward), CutOuts.clubName, recipe.secondColor);
        foreach (var end in new[] { s.left, s.right })
        {
            meshes.plain.TwoSided(new(recipe.padding, 0.7f), end.foot, end.At(depth, 0), end.At(depth, height), end.At(0, height));
            meshes.strokes.Trim(0.1f, recipe.padding, end.foot, end.At(0, height));
        }
        // The divisor is a float, because whole numbers would give 0 for all posts but the last.
        // Posts run from a share of 0.1 to 0.9.
        Vector3 Rail(int post, float y) => s.At(float.Lerp(0.1f, 0.9f, post / (railPosts - 1f)), new(0, y));
        meshes.strokes.Stroke(Rail(0, railHeight), Rail(railPosts - 1, railHeight), 0.12f, recipe.padding);
        // Posts 0, 3 and 6 reach up to hold the roof; the others end at the rail.
        for (int i = 0; i < railPosts; i++)
            meshes.strokes.Stroke(Rail(i, 0), Rail(i, i % 3 == 0 ? lintel : railHeight), 0.07f, recipe.padding);
    }

    void Tower(Section s)
    {
        const float braceHeight = 2;
        // Stands behind the stand's rim, and at least 11.2 behind the front, even where the stand
        // is shallow.
        var site = s.At(0.5f, new(Math.Max(s.rim.back, 10) + 1.2f, s.rim.up));
        // At least 13 above the site and never below 22, less 2 along the fence: a site at 4 gives
        // 22, one at 12 gives 25.
        var head = site with { Y = Math.Max(site.Y + 13, 22) - (s.isFence ? 2 : 0) };
        // Points away from a spot on the way to ParkPlan.centre, so the lamps on the opposite side
        // face the field.
        Vector3 back = (head - ParkPlan.centre * 0.6f).Flat().Normalized(),
            right = Vector3.Cross(up, back);
        Vector3 wide = right * 4.6f,
            high = up * 2.3f,
            deep = back * 0.4f;
        var finish = Finish.Outside(steel);

        // Legs start at ground level, whatever the height of the site, and lean together: 1.5 from
        // the axis at the foot, narrowing towards 0.7 at the head.
        Vector3 Leg(float side, float y) => head with { Y = y } + right * side * float.Lerp(1.5f, 0.7f, y / head.Y);
        float legTop = head.Y - high.Y;
        meshes.strokes.Stroke(Leg(-1, 0), Leg(-1, legTop), 0.3f, finish);
        meshes.strokes.Stroke(Leg(1, 0), Leg(1, legTop), 0.3f, finish);
        // Changing sides each time makes a zigzag, where each brace starts at the point the last
        // one reached. With the head at 22 it starts at 19.7 and ends at 1.7; the limit keeps it
        // from going underground.
        for (float y = legTop, side = 1; y > braceHeight; y -= braceHeight, side = -side)
            meshes.strokes.Stroke(Leg(side, y), Leg(-side, y - braceHeight), 0.14f, finish);

        var lamps = Rectangle(head - deep, wide, high);
        meshes.plain.Box(head, wide, high, deep, finish);
        meshes.strokes.Frame(0.2f, finish, lamps);
        meshes.strokes.Frame(0.1f, finish, Rectangle(head + deep, wide, high));
        meshes.signs.Sign(lamps, CutOuts.lamps, new(Color.white, glow: 1));
        meshes.glows.Card(head - deep, new(-15, -11, 30, 22), aroundMiddle, new(lampLight, 0.66f), lift: 4);
    }

    static Vector3 BoardMiddle(ParkPlan plan)
    {
        var below = plan.SectionAt(plan.recipe.boardYaw);
        var back = ParkPlan.Toward(plan.recipe.boardYaw);
        // Clears the crest of the stand below by 1.2, but never hangs lower than 8. A crest at 5
        // gives a lower edge of 8, one at 9 gives 10.2.
        float foot = Math.Max(below.At(0.5f, below.crest).Y + 1.2f, 8);
        // Measures the distance along the board's own yaw, so the board stays exactly on that line
        // even if the section's middle lies beside it.
        return back * (Vector3.Dot(below.middle, back) + Math.Max(below.crest.back, 4)) + up * (foot + boardHeight / 2);
    }

    /// <summary>Puts an object just before the middle of the screen, facing as it does: a match hangs its display there.</summary>
    public static void PlaceBoard(ParkPlan plan, Transform anchor)
    {
        // Set 0.3 towards the field, since at the same depth display and screen would flicker
        // through each other.
        anchor.position = BoardMiddle(plan) - ParkPlan.Toward(plan.recipe.boardYaw) * 0.3f;
        anchor.eulerAngles = new(0, plan.recipe.boardYaw, 0);
    }

    void Board()
    {
        Vector3 middle = BoardMiddle(plan),
            back = ParkPlan.Toward(recipe.boardYaw);
        Vector3 wide = Vector3.Cross(up, back) * boardWidth / 2,
            high = up * boardHeight / 2;
        meshes.screen.Quad(Rectangle(middle, wide, high), new(Color.white, glow: 1), whole);
        // The case starts 0.4 behind the screen and ends 2 behind it, so it never covers the
        // picture.
        meshes.plain.Box(middle + back * 1.2f, wide, high, back * 0.8f, Finish.Outside(steel));
        meshes.strokes.Frame(0.45f, steel, Rectangle(middle, wide, high));
        foreach (float share in new[] { -0.8f, -0.3f, 0.3f, 0.8f })
        {
            // Meets the lower edge at the back of the case; Flat then gives the point on the
            // ground beneath. Shares are of half the width, so the outer legs stand 11.2 from the
            // middle.
            var leg = middle + back * 2 + wide * share - high;
            meshes.strokes.Stroke(leg.Flat(), leg, 0.7f, steel);
        }
    }
}
