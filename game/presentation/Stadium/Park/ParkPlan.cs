namespace Parks;

/// <summary>The ground plan: sections once around the field, clockwise from the left foul pole. What is seen and what is hit both stand on it.</summary>
public sealed class ParkPlan
{
    public const int fenceSections = 20;

    /// <summary>The shaders have the mound's measures too, in common.glsl.</summary>
    public const float moundHeight = 0.23f,
        moundRadius = 2.74f,
        moundTopRadius = 0.95f;
    public static readonly Vector3 mound = new(0, 0, 18.5f),
        centre = new(0, 0, 45);

    /// <summary>From the plate to the backstop, and from the lines to the dugouts.</summary>
    const float foulGround = 18.5f;
    const float lowWall = 1.3f;

    /// <summary>A corner, with the kind of the section that follows it.</summary>
    readonly record struct Corner(Vector3 foot, float wallHeight, Zone zone, SectionKind kind = SectionKind.Seats);

    public ParkRecipe recipe { get; }
    public IReadOnlyList<Section> sections { get; }

    public ParkPlan(ParkRecipe recipe)
    {
        this.recipe = recipe;
        var corners = Corners();
        int count = corners.Count;
        Vector3 Outward(int i) => Vector3.Normalize(Vector3.Cross(corners[(i + 1) % count].foot - corners[i % count].foot, Vector3.UnitY));
        Post PostAt(int i)
        {
            Vector3 before = Outward(i + count - 1),
                after = Outward(i);
            return new(corners[i % count].foot, (before + after) / (1 + Vector3.Dot(before, after)), corners[i % count].wallHeight);
        }
        Section SectionAfter(Corner corner, int i)
        {
            int decks =
                corner.kind == SectionKind.BattersEye ? 0 : Math.Max(recipe.decks[(int)corner.zone], corner.zone == Zone.Home ? 1 : 0);
            return new(PostAt(i), PostAt(i + 1), corner.kind, decks, decks > 0 && recipe.roofs.Contains(corner.zone), i < fenceSections);
        }
        sections = [.. corners.Select(SectionAfter)];
    }

    public static Vector3 Toward(float yaw) => Tarq.Mechanism.CalculateUtility.AngleToXZNormal(yaw);

    List<Corner> Corners()
    {
        List<Corner> corners = [];
        for (int i = 0; i <= fenceSections; i++)
        {
            float height = recipe.wallHeights[
                i <= 6 ? 0
                : i < 14 ? 1
                : 2
            ];
            var zone =
                i == fenceSections ? Zone.Lines
                : i < fenceSections / 2 ? Zone.Left
                : Zone.Right;
            corners.Add(new(FencePost(i), height, zone, i is 9 or 10 ? SectionKind.BattersEye : SectionKind.Seats));
        }
        // The right side is walked towards the plate, so its corners take the kind of the section before them.
        var right = Side(recipe.fence[^1], recipe.wallHeights[^1]);
        for (int i = right.Count - 1; i > 0; i--)
            corners.Add(right[i] with { zone = right[i - 1].zone, kind = right[i - 1].kind });
        foreach (var corner in Side(recipe.fence[0], recipe.wallHeights[0]))
            corners.Add(corner with { foot = corner.foot with { X = -corner.foot.X } });
        return corners;
    }

    Vector3 FencePost(int post)
    {
        const int postsBetween = fenceSections / 4;
        int from = Math.Min(post / postsBetween, 3);
        float share = (float)post / postsBetween - from;
        Vector3 Measured(int i) => Toward(i * 22.5f - 45) * recipe.fence[i];
        return recipe.hasCorners
            ? Vector3.Lerp(Measured(from), Measured(from + 1), share)
            : Toward(post * 90f / fenceSections - 45) * float.Lerp(recipe.fence[from], recipe.fence[from + 1], share);
    }

    /// <summary>The first-base side, from behind the plate to the last corner before the pole. Foul ground narrows and the wall rises towards it.</summary>
    static List<Corner> Side(float lineLength, float fenceHeight)
    {
        const int lineSections = 6;
        const float narrowsFrom = 40,
            besidePole = 3;
        static Vector3 ByLine(float along, float foul) => Toward(45) * along + Toward(135) * foul;
        List<Corner> side =
        [
            new(Toward(180) * foulGround, lowWall, Zone.Home),
            new(Toward(157.5f) * foulGround, lowWall, Zone.Home),
            new(Toward(135) * foulGround, lowWall, Zone.Home),
            new(ByLine(6, foulGround), lowWall, Zone.Home, SectionKind.Dugout),
            new(ByLine(20, foulGround), lowWall, Zone.Home),
            new(ByLine(30, foulGround), lowWall, Zone.Home),
        ];
        for (int i = 0; i <= lineSections; i++)
        {
            float share = (float)i / lineSections;
            var foot = ByLine(float.Lerp(narrowsFrom, lineLength - besidePole, share), float.Lerp(foulGround, besidePole, share));
            side.Add(new(foot, float.Lerp(lowWall, fenceHeight, share * share), Zone.Lines));
        }
        return side;
    }

    /// <summary>The section that lies in a direction from the plate.</summary>
    public Section SectionAt(float yaw) => sections.MaxBy(section => Vector3.Dot(Vector3.Normalize(section.middle), Toward(yaw)))!;

    public float DistanceToWall(Vector3 place) =>
        sections.Min(s =>
            Vector3.Distance(place, s.left.foot + s.along * Math.Clamp(Vector3.Dot(place - s.left.foot, s.along), 0, s.length))
        );
}
