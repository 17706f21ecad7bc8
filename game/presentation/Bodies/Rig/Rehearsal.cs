/*
 * Builds a skeleton at the origin, dresses it for the outfit of a take's motion, plays the take on
 * it and keeps the worst of four kinds of flaw. Measure drives the rest: it calls Begin, then
 * advances the animator in fixed steps and compares the bones with the motion's keys and contacts,
 * with their own earlier rotations, and with the ground at y = 0. The body stays in the scene
 * until Measure destroys it; whoever calls Begin directly has to do that himself.
 */
using static Bodies.Skeleton;

namespace Bodies;

/// <summary>Plays one take on a dressed body with a real animator, and measures the faults that one would see. Needs no tables.</summary>
public static class Rehearsal
{
    /// <summary>The worst of one kind of flaw, with when and where it is.</summary>
    public sealed class Flaw(string name, float limit, string unit = "cm")
    {
        string where = "";

        public string name { get; } = name;
        float size { get; set; }
        /// <summary>
        /// Negated so that a size that is not a number counts as too much; one equal to the limit
        /// still passes.
        /// </summary>
        public bool isTooMuch => !(size <= limit);

        internal void Note(float size, float time, object part)
        {
            if (!(size <= this.size))
                (this.size, where) = (size, $"{part} at {time:0.00} s");
        }

        public override string ToString() => $"{name} {size:0.0} {unit} ({where})";
    }

    const float step = 0.01f;

    static readonly Wardrobe.Club club = new(Color.Parse("#A8322C"), Color.Parse("#FFD98A"), "Lanterns");

    /// <summary>A body at the origin that begins to play the take.</summary>
    public static Animator Begin(Take take)
    {
        var body = new GameObject("rehearsal");
        var bones = Build(body.transform);
        body.AddComponent<Athlete>().fieldShadow = body;
        // A glove takes the place of the left hand: fielder and catcher get no hand_L, while
        // hand_R is in the common list below.
        string[] gear = take.motion.outfit switch
        {
            Outfit.Fielder => ["cap", "glove_infield_brown_L"],
            Outfit.Catcher => ["catcher_helmet", "catcher_chest", "catcher_legs", "glove_catcher_brown_L"],
            Outfit.Batter => ["helmet_R", "bat_ash_L", "hand_L"],
            Outfit.Runner => ["helmet_R", "hand_L"],
            _ => ["cap", "hand_L"],
        };
        foreach (
            string piece in (string[])[Heads.face, Heads.hair, "jersey_away", "pants_away", "arm_L", "arm_R", "hand_R", "spike", .. gear]
        )
            Wardrobe.Wear(new(piece, body.transform), piece, club, Looks.anybody).bones = bones;
        var animator = body.AddComponent<Animator>();
        animator.controller = new OverrideController(Assets.Load<AnimatorController>("Animators/Rehearsal")!)
        {
            ["take"] = take.ToClip("take"),
        };
        animator.Advance(0);
        return animator;
    }

    public static Flaw[] Measure(Take take)
    {
        Flaw slide = new("slide", 1.5f),
            sink = new("sink", 3),
            miss = new("miss", 2),
            jerk = new("jerk", 30, "deg");
        var animator = Begin(take);
        var parts = animator.GetComponent<Athlete>()!.parts;
        Transform[] bones = [.. parts[0].bones.OfType<Transform>()];
        var planted = new Dictionary<Side, Vector3>();
        Quaternion[] turns = [.. bones.Select(bone => bone.localRotation)],
            paces = new Quaternion[count];
        for (int i = 0; i * step <= take.length + 1e-4f; i++, animator.Advance(step))
        {
            float time = i * step,
                onStage = take.from + time;
            foreach (var side in sides)
            {
                var (keys, toes) = (take.motion.Of(side), bones[Of(side).toes].position);
                bool isDown =
                    keys.foot[onStage].Y == 0 && keys.foot[onStage - step] == keys.foot[onStage] && keys.footAngles[onStage].Y >= 0;
                // The first step on the ground records where the toes are and notes nothing. Later
                // steps are measured from that spot, not from the step before, so a slow drift
                // adds up: toes 0.02 m away are 2 cm, over the limit of 1.5.
                if (!isDown)
                    planted.Remove(side);
                else if (!planted.TryAdd(side, toes))
                    slide.Note(100 * Vector3.Distance(planted[side], toes), time, side);
            }
            // Half a step either way finds the nearest step: a contact at 0.304 s is measured at
            // 0.30. FromStart answers relative to the object, which matches world positions
            // because the body begins at the origin.
            foreach (var (_, contact, ball) in take.motion.contacts.Where(one => MathF.Abs(one.time - onStage) < step / 2))
                miss.Note(100 * Vector3.Distance(take.FromStart(ball), PointOf(contact, bones)), time, contact);
            for (int bone = 0; bone < count; bone++)
            {
                var pace = bones[bone].localRotation * Quaternion.Conjugate(turns[bone]);
                // At i = 1 there is no earlier movement to compare with, so jerk counts from i =
                // 2. A bone that turns 5 degrees in one step and 40 about the same axis in the
                // next has a jerk of 35.
                if (i > 1 && !names[bone].EndsWith("Toe0"))
                    jerk.Note(Turns.Apart(pace, paces[bone]), time, names[bone]);
                (turns[bone], paces[bone]) = (bones[bone].localRotation, pace);
            }
            if (i % 4 == 0)
                MeasureSink(parts, bones, sink, time);
        }
        animator.gameObject.DestroyNow();
        return [slide, sink, miss, jerk];
    }

    static Vector3 PointOf(Contact contact, Transform[] bones) =>
        contact switch
        {
            Contact.Glove => bones[Of(Side.L).hand].LocalToWorld(Pocket(Side.L)),
            Contact.Bat => bones[Of(Side.L).hand].LocalToWorld(Fist(Side.L) + batInHand * sweetSpot),
            _ => bones[Of(Side.R).hand].LocalToWorld(Fist(Side.R)),
        };

    static void MeasureSink(IEnumerable<BodyPart> parts, Transform[] bones, Flaw sink, float time)
    {
        Matrix4x4[] moved = [.. bones.Select((bone, i) => bindPoses[i] * bone.localToWorld)];
        foreach (var part in parts)
        foreach (var v in part.mesh!.coarse!.vertices)
        {
            // Two bone indexes share one number: 513 is bone 1 in the low byte and bone 2 in the
            // high one. The high byte of weights is the second bone's share of 255, so 51 with
            // heights of 0 and -0.05 m gives -0.01, a sink of 1 cm.
            float first = Vector3.Transform(v.position, moved[v.bones & 255]).Y,
                second = Vector3.Transform(v.position, moved[v.bones >> 8]).Y;
            float height = float.Lerp(first, second, (v.weights >> 8) / 255f);
            if (!(height >= 0))
                sink.Note(-100 * height, time, names[v.bones & 255]);
        }
    }
}
