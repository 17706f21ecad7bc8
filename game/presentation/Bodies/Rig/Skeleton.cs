namespace Bodies;

/// <summary>Also the sign of x on that side of the body.</summary>
public enum Side
{
    L = -1,
    R = 1,
}

/// <summary>
/// The bones that all people share: 1.86 m tall, looking along +z. Unrotated, every limb hangs along -y with the palms inwards,
/// so a pose is mirrored by exchanging sides and signs.
/// </summary>
public static class Skeleton
{
    public const string rootName = "Root_Dummy";
    public const int hips = 0,
        pelvis = 1,
        spine = 2,
        chest = 3,
        neck = 4,
        head = 5;
    const int firstLimb = 6,
        bonesPerSide = 15;
    public const int count = firstLimb + 2 * bonesPerSide;

    public const float hipHeight = 0.98f,
        thighLength = 0.45f,
        calfLength = 0.44f,
        upperArmLength = 0.3f,
        forearmLength = 0.27f;

    /// <summary>Degrees that the arms stand off the body in the meshes: halfway between hanging and throwing.</summary>
    public const float spread = 40;

    /// <summary>Metres along the bat from the lower hand.</summary>
    public const float upperHand = 0.095f,
        sweetSpot = 0.62f;

    /// <summary>The bones of one side. Shoulder, elbow, twist, hip and knee are helpers: they turn part of the way and keep the joints full.</summary>
    public readonly record struct Limbs(int clavicle)
    {
        public int upperArm => clavicle + 1;
        public int forearm => clavicle + 2;
        public int hand => clavicle + 3;
        public int fingers => clavicle + 4;
        public int tips => clavicle + 5;
        public int shoulder => clavicle + 6;
        public int elbow => clavicle + 7;
        public int twist => clavicle + 8;
        public int thigh => clavicle + 9;
        public int calf => clavicle + 10;
        public int foot => clavicle + 11;
        public int toes => clavicle + 12;
        public int hip => clavicle + 13;
        public int knee => clavicle + 14;
    }

    public readonly record struct Bone(string name, int parent, Vector3 offset);

    public static readonly Side[] sides = [Side.L, Side.R];

    /// <summary>A bat leaves the fist on the thumb's side, aslant.</summary>
    public static readonly Vector3 batInHand = Vector3.Normalize(new(0, -0.45f, 1));

    /// <summary>Parents stand before their children. The play zeroes the position of the pelvis, so the bone above it carries the body.</summary>
    public static readonly Bone[] bones =
    [
        new("Bip001", -1, new(0, hipHeight, 0)),
        new("Bip001 Pelvis", hips, default),
        new("Bip001 Spine", pelvis, new(0, 0.1f, 0)),
        new("Bip001 Spine1", spine, new(0, 0.17f, 0)),
        new("Bip001 Neck", chest, new(0, 0.3f, -0.01f)),
        new("Bip001 Head", neck, new(0, 0.09f, 0.015f)),
        .. BonesOf(Side.L),
        .. BonesOf(Side.R),
    ];

    public static readonly string[] names = [.. bones.Select(bone => bone.name)];

    /// <summary>All motions share them.</summary>
    public static readonly BoneTracks tracks = new(names, Twin);

    /// <summary>Where each bone is in the meshes.</summary>
    public static readonly Matrix4x4[] modelled = Modelled();
    public static readonly Matrix4x4[] bindPoses = [.. modelled.Select(m => Matrix4x4.Invert(m, out var inverse) ? inverse : m)];

    public static Limbs Of(Side side) => new(side == Side.L ? firstLimb : firstLimb + bonesPerSide);

    public static Side Other(this Side side) => (Side)(-(int)side);

    /// <summary>The same bone on the other side; a bone in the middle is its own twin.</summary>
    public static int Twin(int bone)
    {
        if (bone < firstLimb)
            return bone;
        return bone < firstLimb + bonesPerSide ? bone + bonesPerSide : bone - bonesPerSide;
    }

    /// <summary>In the hand's own space: the middle of the fist, where ball and bat are held.</summary>
    public static Vector3 Fist(Side side) => new(-0.03f * (int)side, -0.085f, 0);

    /// <summary>In the hand's own space: the pocket of a glove.</summary>
    public static Vector3 Pocket(Side side) => new(-0.045f * (int)side, -0.15f, 0.01f);

    static IEnumerable<Bone> BonesOf(Side side)
    {
        var (b, x) = (Of(side), (int)side);
        Vector3 shoulder = new(0.165f * x, -0.01f, 0),
            elbow = new(0, -upperArmLength, 0),
            hip = new(0.095f * x, 0, 0),
            knee = new(0, -thighLength, 0);
        Bone[] all =
        [
            new("Clavicle", chest, new(0.035f * x, 0.225f, 0)),
            new("UpperArm", b.clavicle, shoulder),
            new("Forearm", b.upperArm, elbow),
            new("Hand", b.forearm, new(0, -forearmLength, 0)),
            new("Finger1", b.hand, new(0, -0.095f, 0)),
            new("Finger11", b.fingers, new(0, -0.048f, 0)),
            new("Shoulder", b.clavicle, shoulder),
            new("Elbow", b.upperArm, elbow),
            new("ForeTwist", b.forearm, default),
            new("Thigh", pelvis, hip),
            new("Calf", b.thigh, knee),
            new("Foot", b.calf, new(0, -calfLength, 0)),
            new("Toe0", b.foot, new(0, -0.065f, 0.14f)),
            new("Hip", pelvis, hip),
            new("Knee", b.thigh, knee),
        ];
        return all.Select(bone => bone with { name = $"Bip001 {side} {bone.name}" });
    }

    static Matrix4x4[] Modelled()
    {
        var spaces = new Matrix4x4[count];
        for (int i = 0; i < count; i++)
        {
            float roll = sides.Where(side => i == Of(side).upperArm || i == Of(side).shoulder).Sum(side => (int)side * spread);
            var local = Matrix4x4.CreateRotationZ(roll * Angles.toRadians) * Matrix4x4.CreateTranslation(bones[i].offset);
            spaces[i] = i == hips ? local : local * spaces[bones[i].parent];
        }
        return spaces;
    }

    /// <summary>Hangs the bones below a body, with the points at which its hands hold and catch a ball.</summary>
    public static Transform[] Build(Transform body)
    {
        var root = new GameObject(rootName, body).transform;
        var made = new Transform[count];
        for (int i = 0; i < count; i++)
        {
            made[i] = new GameObject(bones[i].name, i == hips ? root : made[bones[i].parent]).transform;
            made[i].localPosition = bones[i].offset;
        }
        foreach (var side in sides)
        {
            new GameObject($"{side}_Hand_throw", made[Of(side).hand]).transform.localPosition = Fist(side);
            new GameObject($"{side}_Hand_catch", made[Of(side).hand]).transform.localPosition = Pocket(side);
        }
        return made;
    }
}
