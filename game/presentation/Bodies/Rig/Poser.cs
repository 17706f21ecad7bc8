using static Bodies.Skeleton;

namespace Bodies;

/// <summary>Solves all bones of a motion at a time, on its stage. A pose depends on nothing but the time.</summary>
sealed partial class Poser
{
    const float legReach = (thighLength + calfLength) * 0.995f;

    /// <summary>Metres that the hips may sink for a foot to stay down, that a knee stays above the ground, and at which a foot is fully in the air.</summary>
    const float deepestSink = 0.15f,
        kneeClearance = 0.07f,
        airborne = 0.06f;

    /// <summary>Degrees that a neck allows.</summary>
    const float farthestTurn = 88,
        highestLook = 62,
        lowestLook = 40;

    readonly Motion motion;
    readonly Channel gaze = new(Vector4.UnitZ);
    float time;

    public readonly Quaternion[] turns = new Quaternion[count];
    public readonly Vector3[] places = new Vector3[count];

    public Poser(Motion motion)
    {
        this.motion = motion;
        (left, right) = (PathOf(Side.L), PathOf(Side.R));
        foreach (var (at, point) in motion.looks)
        {
            Trunk(at);
            var eyes = places[neck] + new Vector3(0, 0.17f, 0);
            gaze.Key(at, new Vector4((point - eyes).Unit(), 0));
        }
    }

    public void Solve(float at)
    {
        Trunk(at);
        foreach (var side in sides)
            Leg(side);
        Arms();
        Head();
    }

    void Set(int bone, Quaternion turn) => (turns[bone], places[bone]) = (turn, Joint(bone));

    Vector3 Joint(int bone) => places[bones[bone].parent] + bones[bone].offset.Turned(turns[bones[bone].parent]);

    void Trunk(float at)
    {
        time = at;
        Vector4 low = motion.pelvis[time],
            high = motion.chest[time];
        (places[hips], turns[hips]) = (motion.hips[time].AsVector3(), Turns.Of(low.X, low.Y, low.Z));
        Set(pelvis, turns[hips]);
        places[hips].Y -= MathF.Max(0, MathF.Max(TooHigh(Side.L), TooHigh(Side.R)));
        Set(pelvis, turns[hips]);
        Spine(Turns.Of(high.X, high.Y, high.Z));
    }

    /// <summary>By how much the hips are too high for that foot to stay where it stands.</summary>
    float TooHigh(Side side)
    {
        var leg = Joint(Of(side).thigh) - Ankle(side).place;
        float highest = MathF.Sqrt(MathF.Max(0.04f, legReach * legReach - leg.X * leg.X - leg.Z * leg.Z));
        return MathF.Min(leg.Y - highest, deepestSink) * Grounded(side);
    }

    void Spine(Quaternion turn)
    {
        Set(spine, Quaternion.Slerp(turns[pelvis], turn, 0.55f));
        Set(chest, turn);
        places[neck] = Joint(neck);
    }

    void Head()
    {
        var looking = Looking(turns[chest], gaze[time].AsVector3());
        Set(neck, NeckBetween(turns[chest], looking));
        Set(head, looking);
    }

    /// <summary>A head on that chest that looks in a direction as far as it can, with its eyes nearly level.</summary>
    public static Quaternion Looking(Quaternion chest, Vector3 direction)
    {
        var seen = direction.Unit().Turned(Quaternion.Conjugate(chest));
        float turn = MathF.Atan2(seen.X, MathF.Max(seen.Z, -0.2f) + 0.3f * MathF.Abs(seen.Y)) * Angles.toDegrees;
        float nod = -MathF.Asin(Math.Clamp(seen.Y, -1, 1)) * Angles.toDegrees;
        var looking = chest * Turns.Of(Math.Clamp(turn, -farthestTurn, farthestTurn), Math.Clamp(nod, -highestLook, lowestLook));
        return looking * Turns.About(Vector3.UnitZ, -40 * Vector3.UnitX.Turned(looking).Y);
    }

    public static Quaternion NeckBetween(Quaternion chest, Quaternion head) => Quaternion.Slerp(chest, head, 0.45f);

    float Grounded(Side side) => Math.Clamp(1 - motion.Of(side).foot[time].Y / airborne, 0, 1);

    /// <summary>For a foot that points along +z. It rolls over its ball with the heel up, over its heel with the toes up.</summary>
    public static Vector3 AnkleFromBall(float heel, float roll)
    {
        var pivot = heel >= 0 ? new Vector3(0, 0.025f, 0) : new Vector3(0, 0.01f, -0.195f);
        return pivot + (new Vector3(0, 0.09f, -0.14f) - pivot).Turned(Turns.Of(0, heel, roll));
    }

    /// <summary>The heel rises for as long as that helps a stretched leg to reach its foot.</summary>
    (Vector3 place, float heel) Ankle(Side side)
    {
        var (ball, angles, hip) = (motion.Of(side).foot[time].AsVector3(), motion.Of(side).footAngles[time], Joint(Of(side).thigh));
        Vector3 With(float heel) => ball + AnkleFromBall(heel, angles.W * (int)side).Turned(Turns.Of(angles.X));
        float heel = angles.Y,
            grounded = Grounded(side);
        for (int i = 0; i < 8 && heel is >= 0 and < 60; i++)
        {
            float distance = (With(heel) - hip).Length(),
                missing = distance - legReach + 0.004f;
            if (missing <= 0)
                break;
            float gainPerDegree = (distance - (With(heel + 10) - hip).Length()) / 10;
            heel += MathF.Min(missing * 400, 8) * Math.Clamp(gainPerDegree / 0.0015f, 0, 1) * grounded;
        }
        return (With(heel), heel);
    }

    void Leg(Side side)
    {
        var (b, angles, x) = (Of(side), motion.Of(side).footAngles[time], (int)side);
        var (ankle, heel) = Ankle(side);
        var target = ankle - Joint(b.thigh);
        // The knee points the way the foot does, and a little the way the pelvis does.
        var hinge = Vector3.Lerp(Vector3.UnitX.Turned(Turns.Of(angles.X)), Vector3.UnitX.Turned(turns[pelvis]), 0.3f);
        var knee = Vector3.Cross(target, hinge).Turned(Turns.About(target.Unit(), -angles.Z * x));
        var (thigh, calf) = Turns.TwoBones(target, thighLength, calfLength, AboveGround(Joint(b.thigh), target, knee, x), 1);
        Set(b.thigh, thigh);
        Set(b.calf, calf);
        Set(b.foot, Turns.Of(angles.X, heel, angles.W * x));
        Set(b.toes, turns[b.foot] * Turns.Of(0, -Math.Clamp(heel, 0, 80) * Grounded(side)));
        Set(b.hip, Quaternion.Slerp(turns[pelvis], thigh, 0.5f));
        Set(b.knee, Quaternion.Slerp(thigh, calf, 0.5f));
    }

    /// <summary>A knee that would go into the ground swings outwards along it instead.</summary>
    static Vector3 AboveGround(Vector3 hip, Vector3 target, Vector3 knee, int outwards)
    {
        Vector3 along = target.Unit(),
            up = Vector3.UnitY.Across(along);
        float half = MathF.Min(target.Length(), legReach) / 2,
            radius = MathF.Sqrt(thighLength * thighLength - half * half);
        float leastCosine = (kneeClearance - hip.Y - along.Y * half) / (radius * up.Y + 1e-4f);
        if (leastCosine <= -1)
            return knee;
        float limit = MathF.Acos(MathF.Min(leastCosine, 1)) * Angles.toDegrees;
        // From -120 to 240, so that a knee pointing straight down goes outwards.
        float swung = (Turns.Around(along, up, knee) * -outwards + 480) % 360 - 120;
        return up.Turned(Turns.About(along, Math.Clamp(swung, -limit, limit) * -outwards));
    }
}
