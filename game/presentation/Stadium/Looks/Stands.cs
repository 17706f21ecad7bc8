/*
 * Turns the park's plan into the wall, the seats, the roofs and the outer shell, adding quads,
 * strokes and cards to the meshes that it is given. Build goes once round the sections, whose last
 * is the neighbour of the first, and picks the parts by kind, decks and roof. Shapes come from
 * cuts, each a distance back and a height, placed at a section's left and right posts, so parts
 * that name the same cut meet without a gap. The friezes' offsets, the pennant count and the
 * chance source carry over from one section to the next, so the sections must come in order. Build
 * has to finish before the meshes are shown, as ShowOn takes what they hold at that moment.
 */
using static Parks.Section;

namespace Parks;

/// <summary>Builds the wall and the stands, section by section.</summary>
sealed class Stands(ParkPlan plan, ParkMeshes meshes)
{
    const float seatWidth = 0.55f,
        pennantGap = 5.2f;
    /// <summary>
    /// The rows also serve as texture coordinates in Seats, so they set how many rows of people are
    /// seen on a slope, not its size.
    /// </summary>
    const int lowerRows = 16,
        upperRows = 14,
        dugoutRows = 2;

    /// <summary>The underside of the upper deck, at its front and above the last lower row.</summary>
    static readonly Cut soffitFront = upperFoot with { up = 14 },
        soffitBack = lowerTop with { up = 14 };
    static readonly Color concrete = Color.Parse("#7C8094"),
        steel = Color.Parse("#2C3552"),
        rail = Color.Parse("#B9BFD2"),
        homeRunLine = Color.Parse("#FFC94A"),
        ivy = Color.Parse("#2A5C4A");
    static readonly Color[] pennantColors = [Color.Parse("#D9493E"), Color.Parse("#3277CF"), Color.Parse("#F4E9D2")];

    /// <summary>
    /// Read by nearly all the builders for the park's colours.
    /// </summary>
    readonly ParkRecipe recipe = plan.recipe;
    readonly ChanceSource chance = plan.recipe.NewChance();

    /// <summary>How far the picture of each frieze has run.</summary>
    readonly Dictionary<ParkMesh, float> friezeOffsets = [];
    /// <summary>
    /// Counts the pennants that were really placed, so a skipped one leaves no break in the run of
    /// colours.
    /// </summary>
    int pennants;

    public void Build()
    {
        var all = plan.sections;
        // The index serves to find both neighbours; adding Count before the remainder keeps the
        // one before section 0 from being -1.
        foreach (var (i, s) in all.Index())
        {
            if (s.kind != SectionKind.Dugout)
                Wall(s);
            if (s.kind == SectionKind.BattersEye)
                BattersEye(s);
            else if (s.decks == 0)
                Pennant(s.At(0.5f, new(1.5f, 0)), s.left.wallHeight + 6);
            if (s.decks == 0)
                continue;
            LowerDeck(s);
            if (s.decks == 2)
                UpperDeck(s);
            Shell(s);
            // A side is closed only where the crest differs. Between two decked sections with
            // different crests each builds its own end, since either may stand out beyond the
            // other.
            if (all[(i + all.Count - 1) % all.Count].crest != s.crest)
                Gable(s, s.left);
            if (all[(i + 1) % all.Count].crest != s.crest)
                Gable(s, s.right);
        }
    }

    static float Width(Section s, Cut cut) => Vector3.Distance(s.left.At(cut), s.right.At(cut));

    /// <summary>A strip whose picture runs on from the section before, and repeats after so many metres.</summary>
    void Frieze(ParkMesh mesh, Section s, Cut from, Cut to, Finish finish, float period)
    {
        // The offset is in shares of one picture. A strip of 26 m with a period of 11 m shows 2.36
        // repeats, so the next strip on this mesh starts at 0.36. Each mesh has its own entry,
        // which begins at 0.
        float offset = friezeOffsets.GetValueOrDefault(mesh),
            repeats = Width(s, from) / period;
        mesh.Quad(s.Strip(from, to), finish, new(offset, 0, repeats, 1));
        friezeOffsets[mesh] = (offset + repeats) % 1;
    }

    /// <summary>
    /// Rounds to whole panels, at least one, so that none is cut at a section's end: 10 m with
    /// panels of 3 m gives three of 3.33 m.
    /// </summary>
    void Panels(Section s, Cut from, Cut to, float panelWidth, Finish finish, Finish? upper = null) =>
        meshes.panels.Quad(s.Strip(from, to), finish, new(0, 0, Math.Max(1, MathF.Round(Width(s, from) / panelWidth)), 1), upper);

    void Trim(Section s, Cut cut, float width, Finish finish) => meshes.strokes.Trim(width, finish, s.left.At(cut), s.right.At(cut));

    void Wall(Section s)
    {
        const float padWidth = 2.4f;
        var (l, r) = (s.left, s.right);
        Vector3 backLeft = l.At(wallDepth, l.wallHeight),
            backRight = r.At(wallDepth, r.wallHeight);
        // The lower edge has less open sky than the upper one, which shades the wall towards its
        // foot. Rounding up keeps pads at 2.4 m or less: 10 m gives five of 2 m.
        meshes.panels.Quad(
            [l.foot, r.foot, r.top, l.top],
            new(recipe.padding, 0.72f),
            new(0, 0, MathF.Ceiling(s.length / padWidth), 1),
            recipe.padding
        );
        meshes.plain.Quad([l.top, r.top, backRight, backLeft], recipe.padding);
        // With decks the seats start at this back edge and hide the rear, so only an open wall
        // needs one.
        if (s.decks == 0)
            meshes.plain.Quad([backLeft, backRight, r.At(wallDepth, 0), l.At(wallDepth, 0)], Finish.Outside(recipe.padding));
        if (s.isFence)
            meshes.strokes.Trim(0.14f, new(homeRunLine, glow: 0.3f), l.top, r.top);
        else
            meshes.strokes.Trim(0.09f, Color.Lerp(recipe.padding, rail, 0.45f), l.top, r.top);
    }

    /// <summary>Dark and plain, so that the pitch is seen against it.</summary>
    void BattersEye(Section s)
    {
        const int pines = 4;
        Cut top = s.screenTop,
            foot = top with { up = 0 };
        Panels(s, foot, top, 1.2f, new(ivy, 0.6f), ivy);
        // Going from the rim down reverses the order of the corners, which turns this face
        // outward.
        Panels(s, s.rim, s.rim with { up = 0 }, 1.2f, Finish.Outside(ivy));
        meshes.plain.Quad(s.Strip(top, s.rim), ivy);
        Trim(s, top, 0.25f, steel);
        // Only one upright end gets a trim: the left one where the section's middle has a negative
        // X, otherwise the right.
        var outer = s.middle.X < 0 ? s.left : s.right;
        meshes.strokes.Trim(0.2f, ivy, outer.At(foot), outer.At(top));
        // Height and lift alternate, so neighbouring pines differ in size and depth.
        for (int i = 0; i < pines; i++)
            meshes.trees.Card(
                s.At((i + 0.5f) / pines, new(3, 0)),
                new(-3.6f, 0, 7.2f, s.left.wallHeight + 3.4f + i % 2),
                CutOuts.pine,
                Color.white,
                lift: i % 2
            );
    }

    void LowerDeck(Section s)
    {
        // There is no wall before a dugout, and its seats begin higher: skipping 2 of 16 rows
        // starts them an eighth of the way up the slope. The rows passed on shrink to 14, so each
        // keeps its depth.
        int skipped = s.kind == SectionKind.Dugout ? dugoutRows : 0;
        Vector3 FirstRow(Post post) => Vector3.Lerp(post.At(wallDepth, post.wallHeight), post.At(lowerTop), (float)skipped / lowerRows);
        Seats(s, FirstRow(s.left), FirstRow(s.right), lowerTop, lowerRows - skipped, s.decks == 2 || s.hasRoof ? 0.62f : 0.9f);
        // Under an upper deck the openings must end where its soffit begins; otherwise they stop
        // at 13, and with a roof a plain wall goes on up to the rim.
        var lintel = s.decks == 2 ? soffitBack : lowerTop with { up = 13 };
        Frieze(meshes.concourse, s, lowerTop, lintel, new(Color.white, 0.8f, 0.9f), 10);
        Trim(s, lowerTop, 0.2f, steel);
        if (s is { decks: 1, hasRoof: true })
            meshes.plain.Quad(s.Strip(lintel, lintel with { up = s.rim.up }), new(steel, 0.5f));
    }

    void UpperDeck(Section s)
    {
        // Runs from back to front, so that it faces down on the seats below.
        meshes.plain.Quad(s.Strip(soffitBack, soffitFront), new(steel, 0.4f));
        Frieze(meshes.ribbon, s, soffitFront, upperFoot, new(Color.white, glow: 0.8f), 11);
        Seats(s, s.left.At(upperFoot), s.right.At(upperFoot), upperTop, upperRows, s.hasRoof ? 0.6f : 0.95f);
        Panels(s, upperTop, upperTop with { up = s.rim.up }, 3, new(recipe.stone, s.hasRoof ? 0.4f : 0.9f));
        Trim(s, soffitBack, 0.1f, new(steel, 0.4f));
        Trim(s, soffitFront, 0.16f, steel);
        Trim(s, upperFoot, 0.14f, rail);
        Trim(s, upperTop, 0.15f, new(steel, 0.7f));
    }

    /// <summary>A slope of people between two aisles. Each shows another part of the crowd's texture.</summary>
    void Seats(Section s, Vector3 firstLeft, Vector3 firstRight, Cut last, int rows, float openAtLast)
    {
        // The shader takes the distances to the aisles as shares of this.
        const float widest = 40;
        // Leans from straight up towards the field, against outward, so the whole slope takes
        // light as one surface.
        var normal = Vector3.Normalize(Vector3.UnitY * 1.2f - s.outward);
        // Whole numbers shift the picture by full seats and keep the grid of people in line with
        // the rows.
        var firstSeat = new Vector2(chance.Int(0, CrowdTexture.seats), chance.Int(0, CrowdTexture.seats));
        MeshVertex End(Vector3 place, Vector3 left, Vector3 right, int row, float open)
        {
            // Texture coordinates count seats and rows, not shares: a place 11 m along from the
            // middle is 20 seats away. One quad thus carries the whole slope.
            var seat = firstSeat + new Vector2(Vector3.Dot(place - s.middle, s.along) / seatWidth, row);
            // Each corner is at distance 0 from its own aisle and a row's full width from the
            // other. Rows wider than 40 m would give shares above 1.
            uint aisles = MeshVertex.Pack(Vector3.Distance(place, left) / widest, Vector3.Distance(place, right) / widest, 0, 0);
            return new Finish(Color.white, open, 0.15f).At(place, normal, seat) with { weights = aisles };
        }
        Vector3 lastLeft = s.left.At(last),
            lastRight = s.right.At(last);
        meshes.crowd.Add(
            End(firstLeft, firstLeft, firstRight, 0, 1),
            End(firstRight, firstLeft, firstRight, 0, 1),
            End(lastRight, lastLeft, lastRight, rows, openAtLast),
            End(lastLeft, lastLeft, lastRight, rows, openAtLast)
        );
    }

    /// <summary>The roof or the rim with its pennants, and the outer wall.</summary>
    void Shell(Section s)
    {
        const float archWidth = 7;
        if (s.hasRoof)
            Roof(s);
        else
            meshes.plain.Quad(s.Strip(s.crest, s.rim), Finish.Outside(concrete));
        Trim(s, s.crest, 0.2f, steel);
        Trim(s, s.rim, 0.2f, Finish.Outside(steel));
        // Left and right are swapped because the facade is seen from outside.
        Vector3 left = s.right.At(s.rim),
            right = s.left.At(s.rim);
        // Repeats whole arches across, each 7 m wide or less, and one storey for each deck.
        meshes.facade.Quad(
            [left with { Y = 0 }, right with { Y = 0 }, right, left],
            Finish.Outside(Color.white, 0.2f),
            new(0, 0, MathF.Ceiling(Width(s, s.rim) / archWidth), s.decks)
        );

        // At least one pennant, spaced evenly with half a gap at each end, so the spacing carries
        // on over the border between sections: 22 m gives four, at 1/8, 3/8, 5/8 and 7/8.
        int count = Math.Max(1, (int)MathF.Round(Width(s, s.crest) / pennantGap));
        for (int i = 0; i < count; i++)
            Pennant(s.At((i + 0.5f) / count, s.crest), 3.4f);
    }

    /// <summary>
    /// One metre below the crest; the strip between them is the roof's front edge.
    /// </summary>
    static Cut Eaves(Section s) => s.crest with { up = s.crest.up - 1 };

    /// <summary>Where the wall behind the last row meets the rim.</summary>
    static Cut InnerRim(Section s) => s.rim with { back = s.rim.back - 2 };

    void Roof(Section s)
    {
        // The underside goes from the inner rim forward to the eaves and brightens towards the
        // open edge.
        Panels(s, InnerRim(s), Eaves(s), 3, new(steel, 0.5f), steel);
        meshes.plain.Quad(s.Strip(Eaves(s), s.crest), recipe.clubColor);
        Panels(s, s.crest, s.rim, 3, Finish.Outside(Color.Lerp(recipe.clubColor, rail, 0.3f), 0.12f));
        Trim(s, InnerRim(s), 0.15f, new(steel, 0.5f));
        Trim(s, Eaves(s), 0.14f, new(recipe.secondColor, glow: 0.55f));
    }

    void Pennant(Vector3 foot, float height)
    {
        // The dot product is the sideways distance from the line that leads from the origin
        // towards the board. Pennants within half the board's width plus 3 m are left out; the
        // test on Z spares those on the opposite side of the park.
        bool hidesBoard = foot.Z > 0 && MathF.Abs(Vector3.Dot(foot, ParkPlan.Toward(recipe.boardYaw + 90))) < Fittings.boardWidth / 2 + 3;
        if (hidesBoard)
            return;
        var top = foot + Vector3.UnitY * height;
        meshes.strokes.Stroke(foot, top, 0.12f, new(concrete, 0.6f, 0.3f));
        // The flag hangs from the pole's top, and only its free end sways.
        meshes.signs.Card(
            top,
            new(0, -1.3f, 3, 1.3f),
            CutOuts.pennant,
            new(pennantColors[pennants++ % pennantColors.Length], glow: 0.8f),
            sway: 1
        );
    }

    /// <summary>Closes the stands where the next section is another kind of building.</summary>
    void Gable(Section s, Post post)
    {
        // Turns cuts into places at this one post, so each shape below is a flat profile of the
        // stand.
        Vector3[] At(params Cut[] cuts) => Array.ConvertAll(cuts, post.At);
        var stone = new Finish(recipe.stone, 0.8f);
        Cut rim = s.rim,
            inner = InnerRim(s),
            parapet = lowerTop with { up = lowerTop.up + 0.9f };
        var front = post.At(wallDepth, post.wallHeight + 0.5f);
        // The profile is put together from pieces of four corners, since Quad has texture places
        // for no more and pieces must be convex. They are two-sided, as an end can be seen from
        // either side.
        meshes.plain.TwoSided(stone, post.At(wallDepth, 0), post.At(parapet.back, 0), post.At(parapet), front);
        meshes.plain.TwoSided(stone, At(inner with { up = 0 }, rim with { up = 0 }, rim, inner));
        meshes.strokes.Trim(0.16f, rail, front, post.At(parapet));
        meshes.strokes.Trim(0.2f, steel, At(rim with { up = 0 }, rim, inner, s.decks == 2 ? upperTop : parapet));
        if (s.decks == 2)
        {
            // A helper corner at the soffit's height, in line with the wall behind the last row.
            // It divides the side into a part below the upper deck and the deck itself.
            var underLastRow = inner with { up = soffitBack.up };
            meshes.plain.TwoSided(stone, At(lowerTop with { up = 0 }, inner with { up = 0 }, underLastRow, soffitBack));
            meshes.plain.TwoSided(stone, At(soffitFront, underLastRow, upperTop, upperFoot));
            meshes.strokes.Trim(0.16f, steel, At(parapet, soffitBack, soffitFront, upperFoot));
            meshes.strokes.Trim(0.16f, rail, At(upperFoot, upperTop));
        }
        if (!s.hasRoof)
            return;
        // The roof's end uses the same four cuts as Roof, so that it fits its surfaces exactly.
        var roof = At(inner, Eaves(s), s.crest, rim);
        meshes.plain.TwoSided(steel, roof);
        meshes.strokes.Trim(0.2f, steel, roof);
    }
}
