using Umpire = Tarq.Mechanism.JudgementFormationBehaviour;

namespace Bodies;

/// <summary>
/// Corrects where a person is drawn: he makes room for others, and his feet stay where they stand. The play sends runner and baseman to the
/// same spot and knows nothing of this.
/// </summary>
public sealed class Bearing : Component
{
    /// <summary>Metres between the hips of two people who just don't touch, and the most that one of them gives.</summary>
    const float room = 0.8f,
        mostAside = 0.5f;

    /// <summary>Seconds for which he sees somebody coming.</summary>
    const float foresight = 0.6f;

    /// <summary>In metres a second. Who only sways on his feet isn't coming.</summary>
    const float swaying = 1.2f;

    /// <summary>In metres a second. A body that moves faster than the last has been put somewhere else.</summary>
    const float sidestepSpeed = 1.8f,
        returnSpeed = 0.7f,
        fastest = 15;

    /// <summary>
    /// An umpire's spots that look wrong, each with the way to where he is drawn instead: the one before second base hides the bag and
    /// is in the runner's way, the one at third is beside the coach.
    /// </summary>
    static readonly (Vector3 spot, Vector3 away)[] umpireShifts =
    [
        ((Umpire.secondInsideAtPitch + Umpire.secondInsideAtPlay) / 2, new(3, 0, -3.6f)),
        (Umpire.thirdInside, new(-2.5f, 0, 1.5f)),
    ];

    /// <summary>Metres from such a spot within which the shift is whole, and at which it has ended.</summary>
    const float wholeShift = 1,
        noShift = 5;

    static readonly List<Bearing> shown = [];

    /// <summary>When the last cut began.</summary>
    static float lastCut;

    public bool isUmpire;
    Transform hips = null!;
    Footing left = null!,
        right = null!;

    // On the ground: where his hips are before he steps aside, and how fast they go.
    Vector3 place,
        velocity,
        aside;

    /// <summary>Without a window nobody sees it, except a tool that measures the drawn poses.</summary>
    public static bool isWantedHeadless { get; set; }

    protected override void OnWake()
    {
        hips = gameObject.Find(Skeleton.names[Skeleton.hips])!.transform;
        (left, right) = (new(transform, Side.L), new(transform, Side.R));
        if (Host.hasWindow || isWantedHeadless)
            GetComponent<Animator>()!.retouch = Retouch;
    }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled()
    {
        shown.Remove(this);
        place = velocity = aside = default;
    }

    void Retouch(bool isCut)
    {
        if (isCut)
            BeginAnew();
        var now = placeNow;
        velocity = (now - place) / Clock.fixedDelta;
        place = now;
        bool wasPut = isCut || velocity.Length() > fastest;
        if (wasPut)
            velocity = aside = default;

        var wanted = WayAside();
        float speed = wanted.Length() < aside.Length() ? returnSpeed : sidestepSpeed;
        var shift = umpireShift;
        aside = isCut ? wanted : aside + AtMost(wanted - aside, speed * Clock.fixedDelta);
        if (shift + aside != default)
            transform.position += shift + aside;
        left.Step(right, wasPut);
        right.Step(left, wasPut);
    }

    /// <summary>A cut may have moved everybody: where people were before, and who made room for whom, no longer counts.</summary>
    static void BeginAnew()
    {
        // A cut lasts for two steps.
        if (MathF.Abs(Clock.fixedTime - lastCut) < 1.5f * Clock.fixedDelta)
            return;
        lastCut = Clock.fixedTime;
        foreach (var one in shown)
            (one.place, one.velocity, one.aside) = (one.placeNow, default, default);
    }

    Vector3 placeNow => (hips.position + umpireShift) with { Y = 0 };

    Vector3 umpireShift
    {
        get
        {
            Vector3 shift = default;
            if (isUmpire)
                foreach (var (spot, away) in umpireShifts)
                    shift += away * Math.Clamp((noShift - Vector3.Distance(transform.position, spot)) / (noShift - wholeShift), 0, 1);
            return shift;
        }
    }

    /// <summary>His half of the room that is missing where he will come nearest to each of the others.</summary>
    Vector3 WayAside()
    {
        Vector3 way = default;
        foreach (var other in shown)
        {
            if (other == this || other.place == default)
                continue;
            Vector3 apart = place - other.place,
                parting = velocity - other.velocity;
            float seconds =
                parting.Length() < swaying ? 0 : Math.Clamp(-Vector3.Dot(apart, parting) / (parting.LengthSquared() + 0.01f), 0, foresight);
            var nearest = apart + parting * seconds;
            if (nearest.Length() >= room)
                continue;
            // Each keeps to the side that he has begun to take.
            var side = (nearest + aside - other.aside).Unit();
            way += side * (room - Vector3.Dot(nearest, side)) / 2;
        }
        return AtMost(way, mostAside);
    }

    static Vector3 AtMost(Vector3 way, float length) => way.Length() > length ? way.Unit() * length : way;
}
