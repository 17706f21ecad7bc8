using System.Numerics;

namespace Engine;

/// <summary>The poses of some objects after the last two fixed steps. Only drawing sees the interpolated poses.</summary>
sealed class StepPlaces
{
    // A longer move in one step is a teleport and is not interpolated, unless it was announced.
    const float farthest = 2.5f;

    /// <summary>When the first object moves or turns farther in one step, that is a jump: in metres, and the cosine of half of 35 degrees.</summary>
    const float longestStride = 0.3f,
        sharpestTurn = 0.954f;

    /// <summary>Metres by which a long move differs from the one before it, or it only goes on as fast: that is no jump.</summary>
    const float leastChange = 0.15f;

    /// <summary>How many seconds a softened jump takes, and how many more for each metre of it.</summary>
    const float softSeconds = 0.2f,
        secondsPerMetre = 0.15f;

    readonly record struct Place(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        public static Place Of(Transform t) => new(t.localPosition, t.localRotation, t.localScale);

        public void Give(Transform t) => (t.localPosition, t.localRotation, t.localScale) = (position, rotation, scale);
    }

    sealed class Follower(Transform what)
    {
        public readonly Transform what = what;

        /// <summary>As it is drawn after the last two steps, which is on its way while a jump is softened.</summary>
        public Place before = Place.Of(what),
            now = Place.Of(what);

        /// <summary>What <see cref="now"/> was before <see cref="retouch"/> changed it.</summary>
        public Place softened = Place.Of(what);

        /// <summary>Where it really was after the last step.</summary>
        public Place real = Place.Of(what);

        /// <summary>Where it really is, while another place is being drawn.</summary>
        public Place? kept;

        // From where a jump has put it to where it was drawn before: this shrinks to nothing while the jump is softened.
        public Vector3 wayLeft;
        public Quaternion turnLeft = Quaternion.Identity;
    }

    static readonly List<StepPlaces> all = [];

    /// <summary>Steps in which jumps are still hidden by a cut.</summary>
    static int cutSteps;

    readonly List<Follower> followers = [];
    float softFor,
        softLeft;
    bool hasJumped,
        isAnnounced;

    /// <summary>The way of the first object in the last step.</summary>
    Vector3 lastMove;

    /// <summary>Jumps are drawn as quick moves. The first object carries the others, and tells of them.</summary>
    public bool softensJumps { get; set; }

    /// <summary>May move the objects after a step, for drawing only. It is told whether a cut hides the step.</summary>
    public Action<bool>? retouch { get; set; }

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
        (softLeft, hasJumped, isAnnounced, lastMove) = (0, false, false, default);
    }

    /// <summary>The next step's pose will not follow from this one.</summary>
    public void Jump() => hasJumped = true;

    /// <summary>The next step brings a jump that is softened however far it goes.</summary>
    public void AnnounceJump() => isAnnounced = true;

    public static void Cut() => cutSteps = 2;

    /// <summary>After each fixed step, when all have moved.</summary>
    public static void Remember()
    {
        foreach (var one in all)
            one.Step();
        cutSteps = Math.Max(0, cutSteps - 1);
    }

    void Step()
    {
        if (softensJumps && followers is [{ what.isDestroyed: false } first, ..])
            WatchForJump(first);
        float share = softLeft > 0 ? Ease.InOut(softLeft / softFor) : 0;
        foreach (var f in followers)
        {
            if (f.what.isDestroyed)
                continue;
            var shown = f.real = Place.Of(f.what);
            if (share > 0)
                shown = new(
                    shown.position + f.wayLeft * share,
                    Quaternion.Slerp(Quaternion.Identity, f.turnLeft, share) * shown.rotation,
                    shown.scale
                );
            (f.before, f.now, f.softened) = (f.now, shown, shown);
        }
        if (retouch != null && !followers.Exists(static f => f.what.isDestroyed))
            Retouch(retouch);
        if (softensJumps && cutSteps > 0)
            foreach (var f in followers)
                f.before = f.now;
    }

    void Retouch(Action<bool> change)
    {
        foreach (var f in followers)
            if (f.now != f.real)
                f.now.Give(f.what);
        change(cutSteps > 0);
        foreach (var f in followers)
            if ((f.now = Place.Of(f.what)) != f.real)
                f.real.Give(f.what);
    }

    void WatchForJump(Follower first)
    {
        var move = first.what.localPosition - first.real.position;
        float moved = move.Length();
        bool jumps =
            hasJumped
            || moved > longestStride && Vector3.Distance(move, lastMove) > leastChange
            || MathF.Abs(Quaternion.Dot(first.real.rotation, first.what.localRotation)) < sharpestTurn;
        bool isTeleport = moved > farthest && !isAnnounced;
        (hasJumped, isAnnounced, lastMove) = (false, false, move);
        if (cutSteps > 0 || isTeleport)
            softLeft = 0;
        else if (jumps)
        {
            // An earlier jump may still be on its way.
            float way = Vector3.Distance(first.softened.position, first.what.localPosition);
            softLeft = softFor = softSeconds + way * secondsPerMetre;
            foreach (var f in followers)
                if (!f.what.isDestroyed)
                    (f.wayLeft, f.turnLeft) = (
                        f.softened.position - f.what.localPosition,
                        f.softened.rotation * Quaternion.Inverse(f.what.localRotation)
                    );
        }
        softLeft -= Clock.fixedDelta;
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
        foreach (var one in all)
        {
            // An object that was moved since the last fixed step is drawn where it is, unless the next step is to soften that.
            bool waits = one.softensJumps && cutSteps == 0 && Clock.timeScale > 0;
            foreach (var f in one.followers)
                if (!f.what.isDestroyed && (waits || Place.Of(f.what) == f.real))
                    Show(f, World.partOfStep);
        }
    }

    static void Show(Follower f, float part)
    {
        var real = Place.Of(f.what);
        if (f.before == f.now && f.now == real || Vector3.DistanceSquared(f.before.position, f.now.position) > farthest * farthest)
            return;
        f.kept = real;
        new Place(
            Vector3.Lerp(f.before.position, f.now.position, part),
            Quaternion.Slerp(f.before.rotation, f.now.rotation, part),
            Vector3.Lerp(f.before.scale, f.now.scale, part)
        ).Give(f.what);
    }

    /// <summary>Restores the real poses after drawing.</summary>
    public static void ShowNow()
    {
        foreach (var one in all)
        foreach (var f in one.followers)
        {
            f.kept?.Give(f.what);
            f.kept = null;
        }
    }
}
