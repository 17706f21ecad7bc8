namespace Bodies;

/// <summary>What somebody has in his hands.</summary>
public enum Outfit
{
    Fielder,
    Catcher,
    Batter,
    Runner,
    Plain,
}

/// <summary>What has to be at the ball.</summary>
public enum Contact
{
    Glove,
    ThrowingHand,
    Bat,
}

/// <summary>
/// A right-hander's motion, written as key poses: <c>At(0.4).Hips(..).Chest(..).Step(..).Reach(..)</c>. A key says only what it names;
/// each part goes smoothly between its own keys. Places are metres on a stage: the ground is y = 0, the action goes along +z.
/// Angles are degrees on that stage: turn to the right, lean forwards, tilt to his right.
/// </summary>
public sealed class Motion(Outfit outfit)
{
    /// <param name="place">On the stage for a pinned hand, else from the shoulder.</param>
    internal readonly record struct HandKey(Vector3 place, bool isPinned, bool holdsBat);

    internal sealed class Limbs
    {
        /// <summary>The ball of the foot; its turn, heel, knee and roll; the arm's elbow, twist, wrist and fist.</summary>
        public readonly Channel foot = new(),
            footAngles = new(),
            armAngles = new(new(0, 0, 0, 0.5f));
        public readonly SortedList<float, HandKey> hand = [];

        /// <summary>Foot keys that depend on the hips; they are computed again once all of those are written.</summary>
        public readonly Dictionary<float, Action> legs = [];
    }

    internal readonly Channel hips = new(new(0, Skeleton.hipHeight, 0, 0)),
        pelvis = new(),
        chest = new(),
        bat = new(),
        root = new();
    internal readonly SortedList<float, Vector3> looks = [];
    readonly Limbs left = new(),
        right = new();

    public Outfit outfit { get; } = outfit;
    public List<(float time, Contact contact, Vector3 ball)> contacts { get; } = [];

    /// <summary>The time of the keys that are written next. Keys before 0 and after the end give a motion its speed there.</summary>
    public double now { get; private set; }

    internal Limbs Of(Side side) => side == Side.L ? left : right;

    static Vector3 Point(double x, double y, double z) => new((float)x, (float)y, (float)z);

    public static Vector3 Pointing(double turn, double rise) => Vector3.UnitZ.Turned(Turns.Of((float)turn, (float)-rise));

    Motion Keyed(Channel channel, double x, double y, double z = 0, double w = 0)
    {
        channel.Key(now, x, y, z, w);
        return this;
    }

    public Motion At(double seconds)
    {
        now = seconds;
        return this;
    }

    /// <summary>Between the hip joints: 0.97 high upright, 0.85 ready, 0.55 at a ground ball, 0.16 lying. It sinks rather than pull a foot off the ground.</summary>
    public Motion Hips(double x, double y, double z) => Keyed(hips, x, y, z);

    public Motion Pelvis(double turn, double lean = 0, double tilt = 0) => Keyed(pelvis, turn, lean, tilt);

    public Motion Chest(double turn, double lean = 0, double tilt = 0) => Keyed(chest, turn, lean, tilt);

    /// <summary>The head turns there as far as a neck allows, and keeps that direction whatever the chest does.</summary>
    public Motion Look(double x, double y, double z)
    {
        looks[Channel.Moment(now)] = Point(x, y, z);
        return this;
    }

    /// <summary>Where the object itself has got to: the clip's root motion. The pose on the stage is the same with and without it.</summary>
    public Motion Root(double x, double z, double turn = 0) => Keyed(root, x, 0, z, turn);

    /// <summary>The ball of a foot.</summary>
    /// <param name="heel">Lifts the heel, or below 0 the toes. A stretched leg lifts it by itself.</param>
    /// <param name="knee">Swings the knee outwards.</param>
    /// <param name="roll">Lays the foot on its outer edge.</param>
    public Motion Foot(Side side, double x, double z, double turn = 0, double up = 0, double heel = 0, double knee = 0, double roll = 0)
    {
        Of(side).legs.Remove(Channel.Moment(now));
        return Keyed(Of(side).foot, x, up, z).Keyed(Of(side).footAngles, turn, heel, knee, roll);
    }

    /// <summary>The foot is still where its last key put it, and may have pivoted on its ball.</summary>
    public Motion Plant(Side side, double? turn = null, double heel = 0, double knee = 0)
    {
        var place = Of(side).foot.Last(now);
        return Foot(side, place.X, place.Z, turn ?? Of(side).footAngles.Last(now).X, place.Y, heel, knee);
    }

    /// <summary>The foot lands now, after so many seconds in the air; until then it stayed where it was.</summary>
    public Motion Step(Side side, double seconds, double x, double z, double turn = 0, double high = 0.08, double heel = 0)
    {
        double lands = now,
            lifts = now - seconds;
        Vector4 from = Of(side).foot.Last(lifts),
            angles = Of(side).footAngles.Last(lifts);
        At(lifts).Plant(side, heel: angles.Y, knee: angles.Z);
        At(lands - seconds / 2)
            .Foot(side, (from.X + x) / 2, (from.Z + z) / 2, (angles.X + turn) / 2, from.Y / 2 + high, Math.Max(angles.Y / 2, 15));
        return At(lands).Foot(side, x, z, turn, heel: heel);
    }

    /// <summary>A leg in the air, by angles: the thigh forwards from straight down, the bend of the knee, the foot's stretch.</summary>
    public Motion Leg(Side side, double thigh, double knee, double ankle = 20, double aside = 0)
    {
        static Vector3 Down(double angle, float length) => new Vector3(0, -length, 0).Turned(Turns.Of(0, (float)-angle));
        double time = now;
        float facing = pelvis[(float)now].X,
            heel = (float)(knee - thigh + ankle);
        var toAnkle =
            Point((int)side * (0.095 + aside), 0, 0) + Down(thigh, Skeleton.thighLength) + Down(thigh - knee, Skeleton.calfLength);
        var ball = hips[(float)now].AsVector3() + (toAnkle - Poser.AnkleFromBall(heel, 0)).Turned(Turns.Of(facing));
        double toeClearance = 0.02 + Math.Clamp(heel - 40, 0, 40) * 0.0015;
        Foot(side, ball.X, ball.Z, facing, Math.Max(ball.Y, toeClearance), heel);
        Of(side).legs[Channel.Moment(time)] = () => At(time).Leg(side, thigh, knee, ankle, aside);
        return this;
    }

    /// <summary>A hand that goes with the chest, from its own shoulder: the fist reaches 0.65, the pocket 0.72; -0.2 outwards is before the breastbone.</summary>
    /// <param name="elbow">Lifts the elbow outwards from where it would hang.</param>
    /// <param name="twist">With the forearm held forwards, 0 is thumb up, 90 palm down, -90 palm up.</param>
    /// <param name="wrist">Bends the hand back.</param>
    /// <param name="fist">From 0, open, to 1.</param>
    public Motion Hand(
        Side side,
        double outwards,
        double up,
        double ahead,
        double elbow = 0,
        double twist = 0,
        double wrist = 0,
        double fist = 0.6
    ) => Arm(side, new(Point(outwards * (int)side, up, ahead), false, false), elbow, twist, wrist, fist);

    /// <summary>The same key for both hands.</summary>
    public Motion Hands(
        double outwards,
        double up,
        double ahead,
        double elbow = 0,
        double twist = 0,
        double wrist = 0,
        double fist = 0.2
    ) => Hand(Side.L, outwards, up, ahead, elbow, twist, wrist, fist).Hand(Side.R, outwards, up, ahead, elbow, twist, wrist, fist);

    /// <summary>A hand at a place on the stage. Shoulder and trunk follow when the arm is too short.</summary>
    public Motion Reach(Side side, double x, double y, double z, double elbow = 0, double twist = 0, double wrist = 0, double fist = 0.2) =>
        Arm(side, new(Point(x, y, z), true, false), elbow, twist, wrist, fist);

    /// <summary>Both hands on the bat, the lower one at that place. A later key of the right hand takes it off.</summary>
    /// <param name="turn">Where the bat points; count on beyond 180 rather than jump.</param>
    /// <param name="apart">Metres between the hands.</param>
    public Motion Bat(
        double x,
        double y,
        double z,
        double turn,
        double rise,
        double leftElbow = 0,
        double rightElbow = 0,
        double apart = Skeleton.upperHand
    )
    {
        Keyed(bat, turn, rise, apart).Arm(Side.L, new(Point(x, y, z), true, true), leftElbow, 0, 0, 1);
        return Arm(Side.R, new(Point(x, y, z) + Pointing(turn, rise) * (float)apart, true, true), rightElbow, 0, 0, 1);
    }

    Motion Arm(Side side, HandKey key, double elbow, double twist, double wrist, double fist)
    {
        Of(side).hand[Channel.Moment(now)] = key;
        return Keyed(Of(side).armAngles, elbow, twist, wrist, fist);
    }

    /// <summary>Forgets what an arm, the chest and the head were to do between two times: for those who catch or throw while their legs run on.</summary>
    public Motion Free(Side side, double from, double to)
    {
        Of(side).hand.RemoveBetween(from, to);
        Of(side).armAngles.Clear(from, to);
        looks.RemoveBetween(from, to);
        chest.Clear(from, to);
        return this;
    }

    public Motion FreeArms(double from, double to) => Free(Side.L, from, to).Free(Side.R, from, to);

    /// <summary>Says that the ball is there now.</summary>
    public Motion Meets(Contact contact, Vector3 ball)
    {
        contacts.Add(((float)now, contact, ball));
        return this;
    }

    /// <summary>The motion from 0 until now.</summary>
    public Take End(bool loop = false)
    {
        var take = new Take(this, 0, (float)now, loop);
        foreach (var again in left.legs.Values.Concat(right.legs.Values).ToArray())
            again();
        return take;
    }
}
