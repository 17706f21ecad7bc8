using System.Numerics;
using Bodies;
using Engine;
using Match;

namespace Bench.Matches;

/// <summary>Measures the people whom the camera sees in whole matches, by the state of their animators: gliding feet, sudden turns and jumps.</summary>
public sealed class MotionWatch
{
    /// <summary>In metres: toes lower than this are on the ground. In metres a second: feet glide when even the slower one is faster.</summary>
    const float ground = 0.05f,
        glidingSpeed = 0.8f;

    /// <summary>What a body does not do in one step: degrees of its hips, and metres.</summary>
    const float suddenTurn = 40,
        jump = 0.35f;

    const string jumpsBy = "jumps by";

    /// <summary>Metres between the hips of two people who stand in each other.</summary>
    const float through = 0.45f;

    /// <summary>As he is drawn; the last are his real hips, before a jump is softened.</summary>
    sealed record Sample(Vector3 hips, float yaw, Vector3 left, Vector3 right, Vector3 real);

    sealed class Tally
    {
        public float seconds,
            glidingSeconds,
            glidedMetres;
        public int turns,
            jumps;
    }

    readonly Dictionary<string, Tally> tallies = [];
    readonly Dictionary<Athlete, Transform[]> bones = [];
    Dictionary<Athlete, Sample> last = [];
    HashSet<(Athlete, Athlete)> entangled = [];
    int entangledPairs;
    CameraShot lastShot;

    /// <summary>Who jumped or turned at once, when and where.</summary>
    public List<string> faults { get; } = [];

    /// <summary>A jump counts also when it is drawn as a quick move. In a live match some can't be helped, since news comes late.</summary>
    public bool countsSoftened { get; init; } = true;

    public string[] jumps => [.. faults.Where(static fault => fault.Contains(jumpsBy))];

    // Of the present match.
    public int seed { get; set; }
    float began;

    /// <summary>What the last frame has brought: none or two when the game changes its speed.</summary>
    int steps;
    float lastStep;

    [Command("motions", "[MATCHES] [FIRST-SEED]: the states in which feet glide, or bodies jump or turn at once, in the picture")]
    static int Run(string[] args)
    {
        Engine.Log.enabled = false;
        Bearing.isWantedHeadless = true;
        var watch = new MotionWatch();
        int matches = args.Length > 1 ? int.Parse(args[1]) : 2,
            firstSeed = args.Length > 2 ? int.Parse(args[2]) : 1;
        for (int seed = firstSeed; seed < firstSeed + matches; seed++)
        {
            using var stage = new MatchStage(seed);
            (watch.seed, watch.began) = (seed, Clock.time);
            while (stage.state != GameStateType.GameExit && !stage.watcher.isStuck)
            {
                // One fixed step in a frame, at any speed of the game.
                stage.frameTime = Clock.fixedDelta / Clock.timeScale;
                stage.Frame();
                watch.Step();
            }
        }
        watch.Print();
        return 0;
    }

    /// <summary>After each frame of about one fixed step.</summary>
    public void Step()
    {
        steps = (int)MathF.Round((Clock.fixedTime - lastStep) / Clock.fixedDelta);
        lastStep = Clock.fixedTime;
        if (steps <= 0)
            return;
        // A cut hides whatever happens with it.
        var shot = CameraShot.Of(GameCamera.Inst.camera!);
        var before = shot.IsCutFrom(lastShot) ? [] : last;
        lastShot = shot;
        last = [];
        var people = World.FindAll<Athlete>().ToList();
        var real = people.ToDictionary(person => person, person => Bones(person)[0].position);
        StepPlaces.ShowBetween();
        foreach (var person in people)
        {
            var sample = last[person] = Take(person, real[person]);
            if (before.TryGetValue(person, out var old) && IsSeen(sample.hips))
                Compare(person, old, sample);
        }
        StepPlaces.ShowNow();
        FindEntangled();
    }

    /// <summary>Who walks through somebody.</summary>
    void FindEntangled()
    {
        var now = new HashSet<(Athlete, Athlete)>();
        var seen = last.Where(one => IsSeen(one.Value.hips)).ToArray();
        for (int i = 0; i < seen.Length; i++)
        for (int j = 0; j < i; j++)
            if (Vector3.Distance(seen[i].Value.hips, seen[j].Value.hips) < through)
                now.Add((seen[i].Key, seen[j].Key));
        foreach (var (one, other) in now.Except(entangled))
        {
            entangledPairs++;
            Tell(one, $"is in {other.gameObject.name} {other.GetComponent<Animator>()!.CurrentPath()}");
        }
        entangled = now;
    }

    void Tell(Athlete person, string what) =>
        faults.Add(
            $"seed {seed}, {Clock.time - began:0.0} s, {Match.Instance.match.GetGameState()}, {GameCamera.Inst.cameraType}: {person.gameObject.name} {person.GetComponent<Animator>()!.CurrentPath()} {what}"
        );

    Transform[] Bones(Athlete person)
    {
        int[] watched = [Skeleton.hips, Skeleton.Of(Side.L).toes, Skeleton.Of(Side.R).toes];
        if (!bones.TryGetValue(person, out var own))
            bones[person] = own = [.. watched.Select(bone => person.gameObject.Find(Skeleton.names[bone])!.transform)];
        return own;
    }

    Sample Take(Athlete person, Vector3 real)
    {
        var own = Bones(person);
        var floor = Vector3.UnitY * person.transform.position.Y;
        return new(own[0].position, Tarq.Mechanism.Vec.Yaw(own[0].right), own[1].position - floor, own[2].position - floor, real);
    }

    static bool IsSeen(Vector3 place)
    {
        var (camera, size) = (GameCamera.Inst.camera!, Host.canvasSize);
        var seen = camera.WorldToScreenPoint(place);
        return seen.Z > camera.near && seen.X > 0 && seen.Y > 0 && seen.X < size.X && seen.Y < size.Y;
    }

    void Compare(Athlete person, Sample old, Sample now)
    {
        string state = person.GetComponent<Animator>()!.CurrentPath();
        if (!tallies.TryGetValue(state, out var tally))
            tallies[state] = tally = new();
        tally.seconds += Clock.fixedDelta * steps;
        float moved = Vector3.Distance(old.hips, now.hips);
        if (countsSoftened)
            moved = Math.Max(moved, Vector3.Distance(old.real, now.real));
        if (moved > jump * steps)
        {
            tally.jumps++;
            Tell(person, $"{jumpsBy} {moved:0.00} m");
            return;
        }
        if (MathF.Abs(MathF.IEEERemainder(now.yaw - old.yaw, 360)) > suddenTurn * steps)
        {
            tally.turns++;
            Tell(person, "turns at once");
        }

        static float Slid(Vector3 from, Vector3 to) =>
            Math.Max(from.Y, to.Y) < ground ? Tarq.Mechanism.Vec.FlatDistance(from, to) : float.MaxValue;
        float slid = Math.Min(Slid(old.left, now.left), Slid(old.right, now.right));
        if (slid == float.MaxValue || slid < glidingSpeed * Clock.fixedDelta * steps)
            return;
        tally.glidingSeconds += Clock.fixedDelta * steps;
        tally.glidedMetres += slid;
    }

    void Print()
    {
        const int shown = 30;
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{"seconds", 8}{"gliding", 9}{"metres", 8}{"turns", 7}{"jumps", 7}");
        foreach (var (state, one) in tallies.OrderByDescending(t => t.Value.glidedMetres + t.Value.turns + t.Value.jumps).Take(shown))
            Console.WriteLine(
                $"{one.seconds, 8:0}{one.glidingSeconds / one.seconds, 9:P0}{one.glidedMetres, 8:0}{one.turns, 7}{one.jumps, 7}  {state}"
            );
        var all = tallies.Values;
        Console.WriteLine($"gliding-percent {100 * all.Sum(one => one.glidingSeconds) / all.Sum(one => one.seconds):0.00}");
        Console.WriteLine($"turns {all.Sum(one => one.turns)}\njumps {all.Sum(one => one.jumps)}\nwalks-through {entangledPairs}");
    }
}
