using System.Numerics;

namespace Engine;

/// <summary>Interpolates the drawn position between the last two fixed steps, for smooth motion at any frame rate.</summary>
public sealed class FixedMotion : Component
{
    readonly StepPlaces places = new();

    /// <summary>After a jump, or a change of parent: it is not drawn on its way from the old place.</summary>
    public void Restart()
    {
        if (isActiveAndEnabled)
            places.Follow([transform]);
    }

    protected override void OnEnabled() => places.Follow([transform]);

    protected override void OnDisabled() => places.Rest();
}

/// <summary>The poses of some objects after the last two fixed steps. Only drawing sees the interpolated poses.</summary>
sealed class StepPlaces
{
    // A longer move in one step is a teleport and is not interpolated.
    const float farthest = 2;

    readonly record struct Place(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        public static Place Of(Transform t) => new(t.localPosition, t.localRotation, t.localScale);

        public void Give(Transform t) => (t.localPosition, t.localRotation, t.localScale) = (position, rotation, scale);
    }

    sealed class Follower(Transform what)
    {
        public readonly Transform what = what;
        public Place before = Place.Of(what),
            now = Place.Of(what);
        public bool isBetween;
    }

    static readonly List<StepPlaces> all = [];

    readonly List<Follower> followers = [];

    public void Follow(IEnumerable<Transform> objects)
    {
        Rest();
        foreach (var t in objects)
            followers.Add(new(t));
        all.Add(this);
    }

    public void Rest()
    {
        all.Remove(this);
        followers.Clear();
    }

    /// <summary>After each fixed step, when all have moved.</summary>
    public static void Remember()
    {
        foreach (var one in all)
        foreach (var f in one.followers)
            if (!f.what.isDestroyed)
                (f.before, f.now) = (f.now, Place.Of(f.what));
    }

    /// <summary>Something is being interpolated, so the next frame differs even without a fixed step.</summary>
    public static bool isMoving
    {
        get
        {
            foreach (var one in all)
            foreach (var f in one.followers)
                if (f.before != f.now)
                    return true;
            return false;
        }
    }

    /// <summary>Applies the interpolated poses before drawing.</summary>
    public static void ShowBetween()
    {
        float part = World.partOfStep;
        foreach (var one in all)
        foreach (var f in one.followers)
        {
            // An object that was moved since the last fixed step is not interpolated.
            if (
                f.what.isDestroyed
                || f.before == f.now
                || Place.Of(f.what) != f.now
                || Vector3.DistanceSquared(f.before.position, f.now.position) > farthest * farthest
            )
                continue;
            f.isBetween = true;
            new Place(
                Vector3.Lerp(f.before.position, f.now.position, part),
                Quaternion.Slerp(f.before.rotation, f.now.rotation, part),
                Vector3.Lerp(f.before.scale, f.now.scale, part)
            ).Give(f.what);
        }
    }

    /// <summary>Restores the real poses after drawing.</summary>
    public static void ShowNow()
    {
        foreach (var one in all)
        foreach (var f in one.followers)
            if (f.isBetween)
            {
                f.isBetween = false;
                f.now.Give(f.what);
            }
    }
}
