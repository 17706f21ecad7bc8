using static GameObjectLayer;
using static MeshAttribute;

namespace Parks;

/// <summary>The simple shapes of a park that the ball and the floor tests are cast against: one tagged object for each kind of surface.</summary>
sealed class ParkColliders
{
    const float outsideReach = 300,
        highestFly = 150;

    /// <summary>A lid this high lies under all that is outside, so that a ray down from any height finds that it is.</summary>
    const float lidHeight = 0.05f;
    const int moundSides = 12;

    readonly Dictionary<(GameObjectLayer layer, MeshAttribute surface), List<Vector3>> triangles = [];

    public static void Build(ParkPlan plan, Transform parent)
    {
        var shapes = new ParkColliders();
        foreach (var section in plan.sections)
        {
            shapes.AddWall(section);
            shapes.AddStands(section);
        }
        // The ball looks for the mound on the floor; the fielders' feet look on a layer of its own.
        shapes.AddMound(Floor);
        shapes.AddMound(Floor_Mound);
        foreach (var ((layer, surface), corners) in shapes.triangles)
        {
            var collider = new GameObject($"{layer}_{surface}", parent) { layer = (int)layer };
            collider.AddComponent<Collider>().mesh = new(corners);
            collider.AddComponent<Attribute>().m_MeshAttrib = surface;
        }
    }

    /// <summary>A convex piece, counter-clockwise as seen from the side that is hit.</summary>
    void Add(GameObjectLayer layer, MeshAttribute surface, params ReadOnlySpan<Vector3> piece)
    {
        if (!triangles.TryGetValue((layer, surface), out var corners))
            triangles[(layer, surface)] = corners = [];
        for (int i = 2; i < piece.Length; i++)
            corners.AddRange(piece[0], piece[i - 1], piece[i]);
    }

    /// <summary>A dugout is closed like the wall beside it.</summary>
    void AddWall(Section s)
    {
        const float depth = Section.wallDepth;
        var (l, r) = (s.left, s.right);
        Add(Floor, NN_Normal, ParkPlan.mound, r.foot, l.foot);
        Add(VisCollision, FS_Fence, l.foot, r.foot, r.top, l.top);
        Add(VisCollision, OT_Stadium, l.At(0, lidHeight), r.At(0, lidHeight), r.At(outsideReach, lidHeight), l.At(outsideReach, lidHeight));
        // From behind too: a ball that has left the park does not roll back in.
        Add(VisCollision, OT_Stadium, r.At(depth, 0), l.At(depth, 0), l.At(depth, l.wallHeight), r.At(depth, r.wallHeight));
        if (s.isFence)
            Add(InvCollision, HR_HomerunChecker, l.top, r.top, r.At(0, highestFly), l.At(0, highestFly));
        if (s.hasNet)
            Add(VisCollision, WB_Web, l.top, r.top, r.At(0, Section.netHeight), l.At(0, Section.netHeight));
    }

    void AddStands(Section s)
    {
        if (s.kind == SectionKind.BattersEye)
            Add(VisCollision, HD_Cement, s.Strip(s.screenTop with { up = 0 }, s.screenTop));
        if (s.decks == 0)
            return;
        Add(VisCollision, HD_Stand, s.left.top, s.right.top, s.right.At(Section.lowerTop), s.left.At(Section.lowerTop));
        if (s.decks == 2)
        {
            Add(VisCollision, HD_Cement, s.Strip(Section.lowerTop, Section.upperFoot));
            Add(VisCollision, HD_Stand, s.Strip(Section.upperFoot, Section.upperTop));
        }
        var lastRow = s.decks == 2 ? Section.upperTop : Section.lowerTop;
        Add(VisCollision, HD_Cement, s.Strip(lastRow, lastRow with { up = s.rim.up }));
        if (!s.hasRoof)
            return;
        Add(VisCollision, HD_Cement, s.Strip(s.crest, s.rim));
        Add(VisCollision, HD_Cement, s.Strip(s.rim, s.crest));
    }

    void AddMound(GameObjectLayer layer)
    {
        static Vector3 Foot(int side) => ParkPlan.mound + ParkPlan.Toward(side * 360f / moundSides) * ParkPlan.moundRadius;
        static Vector3 Top(int side) =>
            (ParkPlan.mound + ParkPlan.Toward(side * 360f / moundSides) * ParkPlan.moundTopRadius) with
            {
                Y = ParkPlan.moundHeight,
            };
        for (int i = 0; i < moundSides; i++)
        {
            Add(layer, MD_Mound, Top(i), Top(i + 1), Foot(i + 1), Foot(i));
            Add(layer, MD_Mound, ParkPlan.mound with { Y = ParkPlan.moundHeight }, Top(i + 1), Top(i));
        }
    }
}
