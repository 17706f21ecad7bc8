/*
 * Checks the bodies of players, umpires and coaches: their motions, meshes, clothes and faces.
 * `TakeTests` works mostly on a single person or prop, often with a clip put under the name "take"
 * in an override controller and the animator then rebound and advanced. `DressTests` loads a
 * match, runs it to the start of a throw and inspects the parts and painting of the actors. Where
 * a mesh should be reused, the tests compare instances and not contents.
 */
using System.Numerics;
using Bench.Matches;
using Bodies;
using Engine;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using Motion = Bodies.Motion;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Tests.Presentation;

public class TakeTests : EngineTest
{
    static Motion Standing() => new Motion(Outfit.Fielder).Feet(.4).Upright();

    /// <summary>
    /// Measures the general repertoire and the styles. Entries that share a take are measured once
    /// and reported under the first one's name, and a failure lists every excessive flaw.
    /// </summary>
    [Fact]
    public void No_take_slides_sinks_misses_or_jerks() =>
        Assert.Empty(
            from entry in Repertoire
                .all.Concat(Repertoire.styles.SelectMany(style => Repertoire.Style(style)!))
                .DistinctBy(entry => entry.take)
            from flaw in Rehearsal.Measure(entry.take)
            where flaw.isTooMuch
            select $"{entry.name}: {flaw}"
        );

    /// <summary>
    /// Guards the test above, which would also pass if the measuring found nothing.
    /// </summary>
    [Theory]
    [InlineData("slide")]
    [InlineData("sink")]
    [InlineData("miss")]
    public void The_check_finds(string flaw)
    {
        // Each take breaks one rule on purpose: the hips travel 1.5 forward without a new
        // foothold, a hand reaches to a height of -.1, or the glove is to meet a ball 2 away,
        // beyond an arm's length.
        var take = flaw switch
        {
            "slide" => Standing().At(1).Hips(0, .95, 1.5).End(),
            "sink" => Standing().At(1).Hips(0, .5, 0).Chest(0, 80).Reach(Side.L, 0, -.1, .4).End(),
            _ => Standing().At(1).Reach(Side.L, 0, 1, 2).Meets(Contact.Glove, new(0, 1, 2)).End(),
        };
        Assert.Contains(Rehearsal.Measure(take), found => found.name == flaw && found.isTooMuch);
    }

    [Fact]
    public void A_left_hander_catches_as_the_mirror_image_of_a_right_hander()
    {
        Vector3 Glove(bool isLeft)
        {
            var animator = Assets.Load<GameObject>("Player/Model/PlayerCommon")!.Copy().GetComponent<Animator>()!;
            animator.controller = Assets.Load<AnimatorController>("Animators/Animator_DEF");
            // The hand is set before the motion starts, so that the state is entered with it.
            animator.SetBool("LeftHand", isLeft);
            animator.Play("hit_ground_backhand");
            animator.Advance(.4f);
            return animator.gameObject.Find(isLeft ? "R_Hand_catch" : "L_Hand_catch")!.transform.position;
        }
        // The glove must be well off the middle, since a point near X = 0 is almost its own mirror
        // image and would prove nothing below.
        Assert.True(Glove(false).X > .3f);
        Assert.InRange(Vector3.Distance(Glove(false), Glove(true) * new Vector3(-1, 1, 1)), 0, .001f);
    }

    [Fact]
    public void An_arm_bends_to_a_ball_beside_the_one_that_its_motion_expects()
    {
        var animator = Rehearsal.Begin(Catching.Target());
        var glove = animator.gameObject.Find("L_Hand_catch")!.transform;
        // About a quarter of a unit away from the place that the motion gives the glove.
        var ball = glove.position + new Vector3(.15f, -.2f, -.05f);
        // The hand above the glove is what gets shifted; the glove is its child and comes along.
        Arms.Shift(glove.parent!, ball - glove.position);
        Assert.InRange(Vector3.Distance(glove.position, ball), 0, .005f);
    }

    /// <summary>What the first use of a motion makes stays for the match: it would take time then, and again in the next collection.</summary>
    [Fact]
    public void A_person_has_all_that_he_needs_for_a_motion_that_he_has_not_done_yet()
    {
        const int bytesOfEnteringAState = 200;
        var animator = Rehearsal.Begin(Catching.Target());
        var motions = (OverrideController)animator.controller!;
        var clips = new[] { Stances.HandsOnHips(), Signals.Safe(), Signals.Clap() }.Select(take =>
        {
            // Done ahead of the measurement, as the preparation of the samples is part of what
            // must not fall into the first use.
            take.samples.Prepare();
            return take.ToClip("take");
        });
        // Overwritten in each round, so the assertion judges the last of the three clips. The
        // first two rounds absorb what is allocated once for any motion.
        long made = 0;
        foreach (var clip in clips.ToList())
        {
            motions["take"] = clip;
            animator.Rebind();
            // Read after the clip is set and the animator rebound, which leaves `Advance` alone in
            // the measured span.
            long before = GC.GetAllocatedBytesForCurrentThread();
            animator.Advance(.1f);
            made = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Assert.InRange(made, 0, bytesOfEnteringAState);
    }

    /// <summary>Making one takes a millisecond. All nine fielders are hidden and shown again between two cuts, and change clothes to bat.</summary>
    [Fact]
    public void A_person_gets_a_new_mesh_only_with_clothes_that_he_has_not_worn_yet()
    {
        var athlete = Rehearsal.Begin(Catching.Target()).GetComponent<Athlete>()!;
        Mesh Shown()
        {
            athlete.Refresh();
            return athlete.renderer.mesh!;
        }
        var first = Shown();
        athlete.gameObject.SetActive(false);
        athlete.gameObject.SetActive(true);
        // Hiding and showing must give back the very same mesh.
        Assert.Same(first, Shown());
        var cap = athlete.gameObject.Find("cap")!;
        // Without the cap the set of clothes is new and gets its own mesh. Putting it on again has
        // to bring the first instance back, so earlier meshes must be kept.
        cap.SetActive(false);
        Assert.NotSame(first, Shown());
        cap.SetActive(true);
        Assert.Same(first, Shown());
    }

    [Fact]
    public void A_person_smiles_only_while_he_celebrates()
    {
        var animator = Rehearsal.Begin(Catching.Target());
        var motions = (OverrideController)animator.controller!;
        // Plays a clip under the fixed name "take" and returns the mesh shown a tenth of a second
        // into it. Apart from the leap the motion is the same each time, so differences come from
        // the clip's own name.
        Mesh During(AnimationClip clip)
        {
            World.Step(.01f);
            motions["take"] = clip;
            animator.Rebind();
            animator.Advance(.1f);
            animator.GetComponent<Athlete>()!.Refresh();
            return animator.GetComponent<Athlete>()!.renderer.mesh!;
        }
        var calm = During(Catching.Target().ToClip("take"));
        Assert.NotSame(calm, During(Celebrations.Leap(1, true).ToClip("leap_1")));
        Assert.Same(calm, During(Catching.Target().ToClip("take")));

        // Some also smile when nothing is at stake.
        Assert.Same(calm, During(Catching.Target().ToClip("admission")));
        // This trait lets the face smile at "admission" but not at "struck_out", which is why both
        // are tried again after it is set.
        animator.GetComponent<Athlete>()!.parts.Single(part => part.name == "face").isCheerful = true;
        Assert.Same(calm, During(Catching.Target().ToClip("struck_out")));
        Assert.NotSame(calm, During(Catching.Target().ToClip("admission")));
    }

    /// <summary>
    /// The bound is a limit and not a promise: from a height of 1 the helmet uses up a limit of 4,
    /// but from .3 it comes to rest before its first counted bounce.
    /// </summary>
    [Theory]
    [InlineData(1, 4, 3)]
    [InlineData(1, 1, 0)]
    [InlineData(.3f, 4, 0)]
    public void A_dropped_helmet_bounces_and_lies(float height, int bound, int bounces)
    {
        var prop = Assets.Load<GameObject>("HelmBouncePrefab")!.Copy().GetComponent<MovingPartsObject>()!;
        prop.SetBoundCount(bound);
        prop.DirectDetach(new(0, height, 0), Vector3.UnitZ);
        // Two seconds in all, enough for the helmet to come to rest.
        for (int i = 0; i < 200; i++)
            World.Step(.01f);
        // `BounceCount` runs one ahead of the bounces expected here: a limit of 4 ends with a
        // count of 4 and 3 bounces.
        Assert.Equal((MovingPartsState.Ground, bounces, .1f), (prop.State!.state, prop.BounceCount - 1, prop.transform.position.Y));
        Assert.InRange(prop.transform.position.Z, 1, 2);
    }
}

/// <summary>The people of a loaded match.</summary>
public class DressTests : EngineTest
{
    static string[] Worn(Actor actor) => [.. actor.model!.gameObject!.GetComponent<Athlete>()!.parts.Select(part => part.name)];

    /// <summary>
    /// The refresh comes first so that the painting reflects the parts and stains of this moment.
    /// </summary>
    static Painting Drawn(Actor actor)
    {
        var athlete = actor.model!.gameObject!.GetComponent<Athlete>()!;
        athlete.Refresh();
        return athlete.renderer.material.painting!;
    }

    /// <summary>
    /// The caller owns the stage and must dispose of it. The first base is occupied because several
    /// tests need a runner.
    /// </summary>
    static MatchStage BeforeAPitch()
    {
        var stage = new MatchStage(1);
        stage.Begin(new() { bases = "1" });
        Assert.True(stage.RunUntil(() => stage.state == Match.GameStateType.ThrowStart));
        return stage;
    }

    [Fact]
    public void Everybody_wears_the_gear_of_his_role_and_hand_and_his_own_number()
    {
        using var stage = BeforeAPitch();
        (E_PLAYER_POSITION role, string held, string head)[] roles =
        [
            (ePP_P, "glove_pitcher", "cap_"),
            (ePP_C, "glove_catcher", "catcher_helmet"),
            (ePP_1B, "glove_first", "cap_"),
            (ePP_SS, "glove_infield", "cap_"),
            (ePP_RF, "glove_outfield", "cap_"),
            (ePP_BATTER, "bat_", "helmet_"),
        ];
        foreach (var (role, held, head) in roles)
        {
            var actor = PlayEngine.GetActor(role)!;
            actor.SwitchPartsRole();
            // A left-hander has his piece on the right, so its name ends in _R. `Assert.Single`
            // also fails if a second piece of the kind has been left on.
            Assert.EndsWith(actor.isLeftHand ? "_R" : "_L", Assert.Single(Worn(actor), name => name.StartsWith(held)));
            Assert.StartsWith(head, Assert.Single(Worn(actor), name => name.StartsWith("cap_") || name.Contains("helmet")));
            Assert.Single(Worn(actor), name => name.StartsWith("pants"));
            // The number from the player's card has to be printed in two places.
            Assert.Equal(2, Drawn(actor).print!.marks.Count(mark => mark.text == PlayerTBL.GetData(actor.cardTID)!.backNO.ToString()));
            Assert.InRange(Drawn(actor).paints.Length, 1, Painting.mostPaints - 1);
        }
        Assert.DoesNotContain(Worn(PlayEngine.GetActor(ePP_RUNNER_1B)!), name => name.StartsWith("bat_"));
    }

    [Fact]
    public void Everybody_has_the_head_of_his_card()
    {
        using var stage = BeforeAPitch();
        // Walks the enum by value, so it depends on the roles from pitcher to batter being
        // consecutive and each having an actor.
        for (var role = ePP_P; role <= ePP_BATTER; role++)
        {
            var actor = PlayEngine.GetActor(role)!;
            var looks = Looks.Of(PlayerTBL.GetData(actor.cardTID)!)!;
            var parts = actor.model!.gameObject!.GetComponent<Athlete>()!.parts;
            // Gives null for a part that is not worn and throws if two parts bear the same name,
            // so doubled parts fail as well.
            BodyPart? Find(string name) => parts.SingleOrDefault(part => part.name == name);
            Assert.Equal($"face of {looks.person}", Find("face")!.mesh!.name);
            // Hair colours on a card count from 1, the array from 0.
            Assert.Equal(Color.Parse(Looks.hairs[looks.hairColor - 1]), Find("hair")!.PaintOf(Paints.hair).color);
            // An empty beard means that no such part may exist, not that it has an empty mesh.
            Assert.Equal(looks.beard == "" ? null : $"beard {looks.beard} {looks.head}", Find("beard")?.mesh!.name);
            string? glasses = looks.trinket switch
            {
                Trinket.Glasses => "glasses",
                Trinket.Shades => $"shades {looks.hasShadesOnCap}",
                _ => null,
            };
            Assert.Equal(glasses, Find("glasses")?.mesh!.name);
            Assert.Equal(looks.trinket == Trinket.Chain, Find("chain") != null);
        }
    }

    [Fact]
    public void Umpires_and_coaches_have_faces_of_their_own()
    {
        using var stage = BeforeAPitch();
        var others = World.FindAll<Athlete>().SelectMany(man => man.parts).Where(part => part.name == "face").ToList();
        // Nine fielders, the batter, a runner, four umpires and two coaches.
        Assert.Equal(17, others.Count);
        // Equal shapes would collapse into one, so 17 must remain if no two people share a face.
        Assert.Equal(17, others.DistinctBy(part => part.shape).Count());
    }

    [Fact]
    public void Dirt_stays_on_him_who_slid_and_a_broken_bat_is_whole_again_after_the_play()
    {
        using var stage = BeforeAPitch();
        Actor runner = PlayEngine.GetActor(ePP_RUNNER_1B)!,
            batter = PlayEngine.GetActor(ePP_BATTER)!;
        runner.actorGraphic!.ActiveHeadFirstDirty();
        runner.actorGraphic.ActiveLegFirstDirty();
        // Head first and leg first each fill one component of the stains, which gives (1, 1) for
        // the runner. The batter's zero shows that painting is not shared.
        Assert.Equal((Vector2.One, Vector2.Zero), (Drawn(runner).stains, Drawn(batter).stains));

        var bat = batter.actorGraphic!.GetBat()!.GetComponent<BodyPart>()!;
        // Kept so that the end of the test can ask for this same mesh and not merely a similar
        // one.
        var whole = bat.mesh!;
        PlayEngine.ADDITIONAL_OBJECT_MANAGER.CreateBrokenBat();
        Assert.True(bat.mesh!.vertices.Length < whole.vertices.Length);
        PlayEngine.ADDITIONAL_OBJECT_MANAGER.Flush();
        Assert.Same(whole, bat.mesh);
    }
}
