using static Bodies.Skeleton;

namespace Bodies;

sealed partial class Poser
{
    const float armReach = upperArmLength + forearmLength;

    /// <summary>A hand's keys on the stage, and from the shoulder with their distance, which makes its way an arc; then how far it is pinned and holds the bat.</summary>
    sealed record HandPath(Channel onStage, Channel fromShoulder, Channel hold);

    readonly HandPath left,
        right;

    HandPath Path(Side side) => side == Side.L ? left : right;

    HandPath PathOf(Side side)
    {
        var hanging = new Vector4(0.06f * (int)side, -0.62f, 0.06f, 0.625f);
        var path = new HandPath(new(), new(hanging), new());
        foreach (var (at, key) in motion.Of(side).hand)
        {
            Trunk(at);
            var fromShoulder = key.isPinned ? (key.place - Socket(side)).Turned(Quaternion.Conjugate(turns[chest])) : key.place;
            path.onStage.Key(at, new Vector4(Socket(side) + fromShoulder.Turned(turns[chest]), 0));
            path.fromShoulder.Key(at, new Vector4(fromShoulder, fromShoulder.Length()));
            path.hold.Key(at, key.isPinned ? 1 : 0, key.holdsBat ? 1 : 0);
        }
        return path;
    }

    /// <summary>Where the shoulder joint is while the collarbone rests.</summary>
    Vector3 Socket(Side side) => places[chest] + (bones[Of(side).clavicle].offset + bones[Of(side).upperArm].offset).Turned(turns[chest]);

    /// <summary>The point of the hand that goes to a key.</summary>
    Vector3 Grip(Side side) => side == Side.L && motion.outfit is Outfit.Fielder or Outfit.Catcher ? Pocket(side) : Fist(side);

    Vector3 Held(Side side) => places[Of(side).hand] + Grip(side).Turned(turns[Of(side).hand]);

    Vector3 Goal(Side side)
    {
        var (path, arc) = (Path(side), Path(side).fromShoulder[time]);
        var free = Socket(side) + (arc.AsVector3().Unit() * arc.W).Turned(turns[chest]);
        return Vector3.Lerp(free, path.onStage[time].AsVector3(), path.hold[time].X);
    }

    void Arms()
    {
        Vector3 lower = Goal(Side.L),
            upper = Goal(Side.R);
        var keyed = motion.bat[time];
        var bat = Motion.Pointing(keyed.X, keyed.Y);
        float twoHanded = right.hold[time].Y;
        Lean(Side.L, lower);
        Lean(Side.R, upper);
        // The bat is drawn in until the upper hand can hold it too.
        for (int i = 0; i < (twoHanded > 0 ? 5 : 1); i++)
        {
            Arm(Side.L, lower, bat);
            var wanted = Vector3.Lerp(upper, Held(Side.L) + bat * keyed.Z, twoHanded);
            Arm(Side.R, wanted, bat);
            lower = Held(Side.L) + (Held(Side.R) - wanted) * twoHanded;
        }
    }

    /// <summary>Bends the back towards a pinned hand's goal that is out of reach.</summary>
    void Lean(Side side, Vector3 goal)
    {
        float reach = armReach + Grip(side).Length() * MathF.Cos(motion.Of(side).armAngles[time].Z * Angles.toRadians) - 0.01f;
        for (int i = 0; i < 4; i++)
        {
            Vector3 toGoal = goal - Socket(side),
                back = Socket(side) - places[spine];
            float missing = MathF.Min(0.07f, toGoal.Length() - reach) * Path(side).hold[time].X;
            if (missing <= 0)
                return;
            Spine(Turns.Between(back.Unit(), (back + toGoal.Unit() * missing).Unit()) * turns[chest]);
        }
    }

    void Arm(Side side, Vector3 goal, Vector3 bat)
    {
        var (b, angles, x, onBat) = (Of(side), motion.Of(side).armAngles[time], (int)side, Path(side).hold[time].Y);
        var intoChest = Quaternion.Conjugate(turns[chest]);
        var stretch = (goal - Socket(side)).Turned(intoChest) / (armReach + Grip(side).Length());
        Set(b.clavicle, turns[chest] * Turns.Of(-x * 20 * stretch.Z * MathF.Abs(stretch.Z), 0, -x * 22 * MathF.Max(0, stretch.Y + 0.15f)));
        var shoulder = Joint(b.upperArm);

        // With the arm held out aslant the elbow hangs down and a little back; carried from there the shortest way, it never flips.
        Vector3 aslant = new(0.6f * x, 0, 0.8f),
            hanging = new(0.44f * x, -0.83f, -0.33f);
        var wrist = goal - (goal - shoulder).Unit() * Grip(side).Length() * 0.6f;
        for (int i = 0; i < 6; i++)
        {
            var along = (wrist - shoulder).Unit();
            var elbow = hanging
                .Turned(turns[chest] * Turns.Between(aslant, along.Turned(intoChest)))
                .Turned(Turns.About(along, angles.X * x));
            var (upper, lower) = Turns.TwoBones(wrist - shoulder, upperArmLength, forearmLength, elbow, -1);
            var hand = lower * Turns.About(Vector3.UnitY, -x * angles.Y) * Turns.About(Vector3.UnitZ, x * angles.Z);
            if (onBat > 0)
                hand = Quaternion.Slerp(hand, Gripping(lower, (goal - shoulder).Unit(), bat), onBat);
            Set(b.upperArm, upper);
            Set(b.forearm, lower);
            Set(b.hand, hand);
            wrist += (goal - Grip(side).Turned(hand) - wrist) * (i < 3 ? 0.75f : 1);
        }
        Helpers(side, angles.Y, onBat);
        Set(b.fingers, turns[b.hand] * Turns.About(Vector3.UnitZ, -x * 85 * angles.W));
        Set(b.tips, turns[b.fingers] * Turns.About(Vector3.UnitZ, -x * 95 * angles.W));
    }

    /// <summary>The bones that keep forearm, elbow and sleeve full.</summary>
    void Helpers(Side side, float twist, float onBat)
    {
        var (b, x) = (Of(side), (int)side);
        if (onBat > 0)
        {
            var local = Quaternion.Conjugate(turns[b.forearm]) * turns[b.hand];
            twist = float.Lerp(twist, -x * 2 * MathF.Atan(local.Y / local.W) * Angles.toDegrees, onBat);
        }
        Set(b.twist, turns[b.forearm] * Turns.About(Vector3.UnitY, -x * twist * 0.55f));
        Set(b.elbow, Quaternion.Slerp(turns[b.upperArm], turns[b.forearm], 0.5f));
        var asModelled = turns[b.clavicle] * Turns.About(Vector3.UnitZ, x * spread);
        var swung = Turns.Between(-Vector3.UnitY.Turned(asModelled), -Vector3.UnitY.Turned(turns[b.upperArm])) * asModelled;
        Set(b.shoulder, Quaternion.Slerp(swung, turns[b.upperArm], 0.35f));
    }

    /// <summary>A fist around the bat that goes on from the arm as straight as it can. Where bat and arm are in line, it hangs below the bat.</summary>
    Quaternion Gripping(Quaternion forearm, Vector3 arm, Vector3 bat)
    {
        var hand = Turns.Between(batInHand, bat);
        var knuckles = 0.4f * arm - Vector3.UnitY.Turned(forearm) - 0.45f * Vector3.UnitY.Turned(turns[chest]);
        return Turns.About(bat, Turns.Around(bat, -Vector3.UnitY.Turned(hand), knuckles)) * hand;
    }
}
