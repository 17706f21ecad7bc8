namespace Bodies;

/// <summary>A stretch of a motion: what a state of an animator plays.</summary>
/// <param name="turn">Degrees that the whole stage is turned to the right of the object's forward axis.</param>
public sealed class Take(Motion motion, float from, float to, bool loop = false, float turn = 0)
{
    /// <summary>Samples a second: two in each fixed step for a short, quick take, and one for a longer one.</summary>
    const int quickRate = 100,
        calmRate = 50;
    const float calmFrom = 1.5f;

    public Motion motion { get; } = motion;
    public float from { get; } = from;
    public float length => to - from;
    public bool loop { get; } = loop;
    public BoneSamples samples => field ??= new(Skeleton.tracks, length, length < calmFrom ? quickRate : calmRate, MakeSolver);

    /// <summary>Cut takes follow each other without a seam: the play learns of a release by the change of state.</summary>
    public Take Until(double time) => new(motion, from, (float)time, false, turn);

    public Take From(double time) => new(motion, (float)time, to, false, turn);

    public Take Turned(float degrees) => new(motion, from, to, loop, turn + degrees);

    /// <summary>Lays more keys over a take that has just been made, and that nobody else has yet.</summary>
    public Take With(Action<Motion> keys)
    {
        keys(motion);
        return this;
    }

    /// <summary>A place on the stage, as seen from the object when the take begins.</summary>
    public Vector3 FromStart(Vector3 place) => (place - RootAt(from).AsVector3()).Turned(Turns.Of(turn - RootAt(from).W));

    /// <summary>A right-hander's clip carries the left-hander's as its mirrored twin.</summary>
    public AnimationClip ToClip(string name, Side strong = Side.R)
    {
        var clip = samples.ToClip(name, loop, strong == Side.L, []);
        if (strong == Side.R)
            clip.mirrored = ToClip(name, Side.L);
        return clip;
    }

    Vector4 RootAt(float time) => motion.root[time];

    Action<float, BonePose> MakeSolver()
    {
        var poser = new Poser(motion);
        return (time, pose) => Pose(poser, from + time, pose);
    }

    void Pose(Poser poser, float time, BonePose pose)
    {
        poser.Solve(time);
        var root = RootAt(time);
        var toObject = Turns.Of(turn - root.W);
        for (int i = 0; i < Skeleton.count; i++)
            pose.turns[i] = (i == Skeleton.hips ? toObject : Quaternion.Conjugate(poser.turns[Skeleton.bones[i].parent])) * poser.turns[i];
        pose.place = (poser.places[Skeleton.hips] - root.AsVector3()).Turned(toObject);
        (pose.rootPosition, pose.rootTurn) = (FromStart(root.AsVector3()), root.W - RootAt(from).W);
    }
}
