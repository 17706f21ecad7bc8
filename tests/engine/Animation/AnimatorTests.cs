/*
 * Runs animators on small controllers written as XML text and checks their poses, state changes,
 * events, root motion and drawing between steps. The constructor builds one body with the pitcher
 * controller for each test; the tests then set parameters or call Play, let frames run and read
 * the outcome. What the animator calls is recorded in two ways: state behaviours write into the
 * static HeardForTest.all, and clip events call methods on CalledForTest or HitForTest. Expected
 * times count 0.02 s for a default frame, so 50 frames are one second.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests;

/// <summary>Says what an animator tells it.</summary>
public sealed class HeardForTest : StateBehaviour
{
    /// <summary>
    /// Static, so one list holds the calls of several behaviours in the order they came. It
    /// outlives a test and has to be emptied between uses.
    /// </summary>
    public static readonly List<string> all = [];
    /// <summary>
    /// Filled from the attribute of the same name in the controller's XML; it tells apart the
    /// behaviours that write into the one list.
    /// </summary>
    public string called = "";
    /// <summary>
    /// Read at each call, so a test can silence one animator's behaviours while another's go on
    /// writing.
    /// </summary>
    public bool says = true;

    void Say(string what)
    {
        if (says)
            all.Add($"{called}.{what}");
    }

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => Say("enter");

    public override void OnStateExit(Animator animator, StateInfo state, int layer) => Say("exit");

    public override void OnStateMachineEnter(Animator animator, int pathHash) => Say("in");

    public override void OnStateMachineExit(Animator animator, int pathHash) => Say("out");
}

/// <summary>Places the object itself, so root motion leaves it alone.</summary>
public sealed class StandsForTest : StateBehaviour
{
    public override void OnStateMove(Animator animator, StateInfo state, int layer) { }
}

/// <summary>
/// Adds to bodyPosition instead of setting it, so a lift that carried over from one step to the
/// next would pile up and be seen.
/// </summary>
public sealed class LiftsForTest : StateBehaviour
{
    public override void OnStateIK(Animator animator, StateInfo state, int layer) => animator.bodyPosition += new Vector3(0, 1, 0);
}

/// <summary>
/// Clip events find these methods by the name in "call". The "value" becomes the argument: "1"
/// reaches OnStep as an int, "done" reaches OnEnd as text, and OnThrow is called without one.
/// </summary>
public sealed class CalledForTest : Component
{
    public readonly List<string> calls = [];

    public void OnThrow() => calls.Add("throw");

    public void OnStep(int foot) => calls.Add($"step {foot}");

    public void OnEnd(string what) => calls.Add(what);
}

public sealed class HitForTest : Component
{
    public int hits;
    public Action? onHit;

    public void OnHit()
    {
        // Counted before the handler runs, so a hit also counts when the handler throws.
        hits++;
        onHit?.Invoke();
    }
}

public class AnimatorTests : AssetTest
{
    /// <summary>
    /// A name attribute of a parameter may hold several names: "Speed Blend" declares two floats,
    /// both 1. The state "run" names no clip and plays the one with its own name. The tests rely on
    /// the numbers here, such as 5 m in 1 s for "run" and 4 m in 2 s for "jog", so a change to a
    /// clip changes what they must expect.
    /// </summary>
    const string pitcher = """
        <Controller>
          <Clip name="wait" length="1" loop="true"><Move target="Arm" turn="0: 0 0 0; 0.5: 0 0 10; 1: 0 0 0"/></Clip>
          <Clip name="throw" length="0.5">
            <Root position="0: 0 0 0; 0.5: 0 0 1"/>
            <Move target="Arm" turn="0: 0 0 0; 0.5: 90 0 0"/>
            <Event at="0.3" call="OnThrow"/>
            <Event at="0.5" call="OnEnd" value="done"/>
          </Clip>
          <Clip name="run" length="1" loop="true">
            <Root position="0: 0 0 0; 1: 0 0 5"/>
            <Event at="0.25" call="OnStep" value="1"/><Event at="0.75" call="OnStep" value="2"/>
          </Clip>
          <Clip name="jog" length="2" loop="true"><Root position="0: 0 0 0; 2: 0 0 4"/></Clip>
          <Trigger name="Throw Idle"/><Bool name="bHold"/><Int name="nType"/><Float name="Speed Blend" value="1"/>
          <Layer name="DEFENDER">
            <Machine name="WAIT">
              <State name="wait_1" clip="wait">
                <Behaviour class="HeardForTest" called="wait"/>
                <To state="THROW" when="Throw, !bHold" fade="0.1"/>
              </State>
            </Machine>
            <Machine name="THROW">
              <Behaviour class="HeardForTest" called="machine"/>
              <Entry state="throw_2" when="nType = 2"/>
              <State name="throw_1" clip="throw" speedBy="Speed"><To state="throw_end"/></State>
              <State name="throw_2" clip="throw" speed="0.5"/>
              <State name="throw_end" length="0.2"><To state="wait_1" after="1"/></State>
            </Machine>
            <State name="run"><Behaviour class="StandsForTest"/></State>
            <State name="move"><Blend by="Blend"><Part at="0" clip="jog"/><Part at="1" clip="run"/></Blend></State>
            <Any state="WAIT" when="Idle" fade="0.2"/>
          </Layer>
        </Controller>
        """;

    readonly Animator animator;
    readonly CalledForTest called;
    readonly Transform arm;

    public AnimatorTests()
    {
        HeardForTest.all.Clear();
        Put("Animators/Pitcher.xml", pitcher);
        var body = new GameObject("body");
        // Arm hangs below Spine and not directly below the body, so a clip's target has to be
        // found deeper in the tree.
        arm = new GameObject("Arm", new GameObject("Spine", body.transform).transform).transform;
        called = body.AddComponent<CalledForTest>();
        animator = body.AddComponent<Animator>();
        animator.controller = Assets.Load<AnimatorController>("Animators/Pitcher");
        // Steps counts fixed steps, so the animator must advance with them for the timings to
        // hold.
        animator.clock = AnimatorClock.FixedSteps;
    }

    /// <summary>
    /// Empties the list as it reads it, so each call returns only what came since the last one.
    /// </summary>
    static string Heard()
    {
        string all = string.Join(" ", HeardForTest.all);
        HeardForTest.all.Clear();
        return all;
    }

    /// <summary>
    /// Compares the hash of the whole path, layer included. During a fade CurrentState is already
    /// the state being entered.
    /// </summary>
    bool IsIn(string path) => animator.CurrentState().fullPathHash == Animator.Hash("DEFENDER." + path);

    /// <summary>Frames until so many fixed steps have run.</summary>
    static void Steps(int n)
    {
        // The end lies half a step early, so rounding in fixedTime can neither add nor drop a
        // step: for n = 5 it is 0.09 s ahead, which the fifth step passes at 0.10 s. Dividing the
        // frame by timeScale keeps it at 0.02 s of scaled time, one fixed step.
        for (float end = Clock.fixedTime + (n - 0.5f) * Clock.fixedDelta; Clock.fixedTime < end; )
            Frames(1, 0.02f / Clock.timeScale);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_trigger_is_taken_by_the_way_it_opens_and_the_throw_happens_on_time(float timeScale)
    {
        Clock.timeScale = timeScale;
        Steps(1);
        Assert.True(IsIn("WAIT.wait_1"));
        animator.SetBool("bHold", true);
        animator.SetTrigger("Throw");
        Steps(5);
        // The way out of wait_1 needs "Throw, !bHold". While bHold blocks it the trigger stays
        // set; it is used up only when the way is taken.
        Assert.True(animator.GetBool("Throw"));
        animator.SetBool("bHold", false);
        Steps(1);
        Assert.False(animator.GetBool("Throw"));
        Assert.True(IsIn("THROW.throw_1") && animator.IsInTransition());
        // No wait.exit yet: the state that is left hears its exit when the fade is over. The
        // machine's behaviour hears the machine being entered and also the state inside it.
        Assert.Equal("wait.enter machine.in machine.enter", Heard());
        // The fade of 0.1 s takes five steps, so six leave one to spare.
        Steps(6);
        Assert.False(animator.IsInTransition());
        Assert.Equal("wait.exit", Heard());

        // Goes back the six steps just run, to the step in which throw_1 was entered.
        float start = Clock.fixedTime - 6 * 0.02f;
        while (called.calls.Count == 0)
            Steps(1);
        // The clip's time runs from the start of the fade, not from its end. The tolerance is one
        // and a half steps.
        Assert.Equal(0.3f, Clock.fixedTime - start, 0.03f);
        while (!IsIn("THROW.throw_end"))
            Steps(1);
        Assert.Equal(["throw", "done"], called.calls);
        Assert.Equal(1, animator.transform.position.Z, 0.15f);
        while (!IsIn("WAIT.wait_1"))
            Steps(1);
        // 0.5 s of throw_1 and 0.2 s of throw_end; neither of the two ways out has a fade.
        Assert.Equal(0.7f, Clock.fixedTime - start, 0.05f);
        // Sorted on both sides, so only the set of calls is checked and not their order.
        // machine.exit comes twice, for throw_1 and for throw_end.
        Assert.Equal("machine.exit machine.enter machine.exit machine.out wait.enter".Split(' ').Order(), Heard().Split(' ').Order());
    }

    [Fact]
    public void States_are_played_by_path_hash_or_name_at_any_time()
    {
        animator.Play("DEFENDER.THROW.throw_1", 0, 0.5f);
        Frames(1);
        // Half of the clip is 0.25 s, where the turn is 45 degrees. A frame of 0.02 s more would
        // make it 48.6, still within the tolerance.
        Assert.Equal(45, arm.localEulerAngles.X, 4f);
        var kept = animator.CurrentState();
        animator.CrossFade("wait_1", 0.1f);
        Frames(10);
        // Puts back the state and its time in one call. The next line compares without a frame
        // between, so Play must take effect at once.
        Assert.True(animator.Play(kept.fullPathHash, 0, kept.normalizedTime));
        Assert.Equal(kept, animator.CurrentState());
        animator.speed = 0;
        Frames(10);
        Assert.Equal(kept, animator.CurrentState());
        Assert.False(animator.Play(Animator.Hash("nowhere")));

        animator.speed = 1;
        animator.SetInt("nType", 2);
        animator.Play("wait_1");
        animator.SetTrigger("Throw");
        Frames(1);
        // The way leads to the machine THROW, whose Entry picks throw_2 because nType is 2.
        Assert.True(IsIn("THROW.throw_2"));
        animator.SetTrigger("Idle");
        Frames(1);
        // The Any way names the machine WAIT, which has no Entry, so its one state is taken.
        Assert.True(IsIn("WAIT.wait_1"));
        animator.Advance(0.001f);
        Assert.Equal(0.5f, animator.ClipLength("throw"));
    }

    [Fact]
    public void Root_motion_moves_the_object_unless_a_behaviour_does()
    {
        // Turned by 90 degrees, the clip's forward motion along Z must come out along X.
        animator.transform.eulerAngles = new(0, 90, 0);
        animator.Play("move");
        animator.SetFloat("Blend", 1);
        Frames(50);
        Assert.Equal(5, animator.transform.position.X, 0.1f);
        Assert.Equal(0, animator.transform.position.Z, 0.01f);
        // Half a run and half a jog: lengths and ways are mixed.
        animator.SetFloat("Blend", 0.5f);
        // Read before any frame has run: the length follows the parameter at once, (1 + 2) / 2 =
        // 1.5 s.
        Assert.Equal(1.5f, animator.CurrentState().length);
        animator.transform.position = default;
        Frames(75);
        // 75 frames are 1.5 s, one round of the mixed clip, and its way is (5 + 4) / 2 = 4.5 m.
        Assert.Equal(4.5f, animator.transform.position.X, 0.15f);

        animator.Play("run");
        animator.transform.position = default;
        // The blend has already fired steps of the run clip, which would spoil the count below.
        called.calls.Clear();
        Frames(1);
        // rootPosition tells where root motion would lead, 5 m/s for 0.02 s, though StandsForTest
        // keeps the object where it is.
        Assert.Equal(0.1f, animator.rootPosition.X, 0.01f);
        Frames(99);
        Assert.Equal(default, animator.transform.position);
        Assert.Equal(["step 1", "step 2", "step 1", "step 2"], called.calls);
        Assert.Equal(2, animator.CurrentState().normalizedTime, 0.01f);
    }

    [Fact]
    public void Behaviours_are_the_animators_own_and_a_hidden_animator_begins_anew()
    {
        var twin = new GameObject("twin").AddComponent<Animator>();
        twin.controller = animator.controller;
        // If both animators shared the behaviours of their common controller, this would silence
        // the first one too and "wait.enter" would be missing below.
        foreach (var b in twin.GetBehaviours<HeardForTest>())
            b.says = false;
        Assert.Equal(["machine", "wait"], animator.GetBehaviours<HeardForTest>().Select(b => b.called).Order());
        Frames(1);
        Assert.Equal("wait.enter", Heard());

        animator.SetInt("nType", 2);
        animator.SetTrigger("Throw");
        Frames(3);
        animator.gameObject.SetActive(false);
        // throw_2 runs at half speed, so OnThrow would be due after 0.6 s. One second passes while
        // the object is hidden, and no event may come.
        Frames(50);
        Assert.Empty(called.calls);
        animator.gameObject.SetActive(true);
        Frames(1);
        Assert.True(IsIn("WAIT.wait_1"));
        // Showing the object again restarts the states but keeps the parameters.
        Assert.Equal(2, animator.GetInt("nType"));
    }

    [Fact]
    public void Handlers_may_hide_show_and_replay_without_anything_happening_twice()
    {
        // Each play begins with the event; its handler goes back to the start, hides the others, or fails.
        Put(
            "Animators/Loop.xml",
            """
            <Controller><Clip name="a" length="0.1"><Event at="0.05" call="OnHit"/></Clip><Layer name="L"><State name="a"/></Layer></Controller>
            """
        );
        var made = new List<HitForTest>();
        for (int i = 0; i < 4; i++)
        {
            var one = new GameObject($"{i}").AddComponent<HitForTest>();
            one.gameObject.AddComponent<Animator>().controller = Assets.Load<AnimatorController>("Animators/Loop");
            made.Add(one);
        }
        // Object 1 is hidden before its own event has been called, so it must stay at 0 although
        // its event was due.
        made[0].onHit = () => made[1].gameObject.SetActive(false);
        made[2].onHit = () =>
        {
            // Play comes before the throw, so the clip starts again although its handler fails.
            made[2].GetComponent<Animator>()!.Play("a");
            throw new InvalidOperationException("on purpose");
        };
        Frames(5);
        Assert.Equal([1, 0, 1, 1], made.Select(m => m.hits));
        Frames(3);
        // Only object 2 was replayed, so only it is hit again, about three frames after its first
        // hit. Each of its two hits logs one error.
        Assert.Equal([1, 0, 2, 1], made.Select(m => m.hits));
        Assert.Equal(2, TakeErrors().Length);
    }

    [Fact]
    public void An_override_replaces_clips_by_the_names_of_those_that_stand_there()
    {
        Put("Animators/Side.xml", "<Clips><Clip name=\"side\" length=\"2\"><Event at=\"1\" call=\"OnEnd\" value=\"side\"/></Clip></Clips>");
        var source = Assets.Load<AnimatorController>("Animators/Pitcher")!;
        // The key is the name of the clip to replace; the new clip is loaded by the path of its
        // file followed by its own name.
        var changed = new OverrideController(source) { ["throw"] = Assets.Load<AnimationClip>("Animators/Side/side") };
        animator.controller = changed;
        animator.Play("throw_1");
        Assert.Equal(2, animator.CurrentState().length);
        // 1.2 s pass the event at 1 s but not the clip's end at 2 s. "throw" and "done" belong to
        // the replaced clip and must not be heard.
        Frames(60);
        Assert.Equal(["side"], called.calls);
        Assert.Same(source, changed.source);
        Assert.Equal("side", changed["throw"]!.name);
        Assert.Contains("side", animator.clips.Select(c => c.name));
    }

    [Fact]
    public void Between_two_fixed_steps_it_is_drawn_on_its_way()
    {
        animator.Play("move");
        animator.SetFloat("Blend", 1);
        Frames(10);
        var place = animator.transform.position;
        Frames(1, 0.01f);
        Assert.True(StepPlaces.isMoving);
        StepPlaces.ShowBetween();
        // The short frame is half a fixed step and brings no new one. The last step went 0.1 m, so
        // the object is drawn halfway, 0.05 m back.
        Assert.Equal(place.Z - 0.05f, animator.transform.position.Z, 0.001f);
        // ShowBetween writes the drawn place into the transform itself, so ShowNow must follow
        // before the real place is read.
        StepPlaces.ShowNow();
        Assert.Equal(place, animator.transform.position);
        animator.speed = 0;
        Frames(3);
        Assert.False(StepPlaces.isMoving);
    }

    /// <param name="longest">Metres that he is drawn to go in one step.</param>
    /// <param name="moves">Metres that he really goes in each.</param>
    [Theory]
    [InlineData(0.12f, new[] { 1f })]
    [InlineData(4, new[] { 4f })]
    [InlineData(0.2f, new[] { 4f }, true)]
    [InlineData(0.37f, new[] { 0.25f, 0.36f, 0.36f, 0.36f, 0.36f, 0.36f, 0.36f, 0.36f })]
    public void A_jump_is_drawn_as_a_quick_move_and_a_hurried_run_as_it_is(float longest, float[] moves, bool isAnnounced = false)
    {
        animator.softensJumps = true;
        var body = animator.transform;
        Frames(5);
        if (isAnnounced)
            animator.AnnounceJump();
        float drawn = 0,
            farthest = 0;
        // The 50 steps without a move give a softened jump time to end; only then can the drawn
        // place meet the real one.
        foreach (float move in (float[])[.. moves, .. new float[50]])
        {
            body.position += new Vector3(move, 0, 0);
            Frames(1);
            StepPlaces.ShowBetween();
            farthest = MathF.Max(farthest, body.position.X - drawn);
            drawn = body.position.X;
            StepPlaces.ShowNow();
        }
        // The lower bound proves that something moved, the upper one that no single drawn step was
        // too long.
        Assert.InRange(farthest, 0.05f, longest);
        Assert.Equal(body.position.X, drawn, 0.001f);
    }

    [Fact]
    public void The_body_can_be_placed_for_one_step()
    {
        Put(
            "Animators/Lift.xml",
            """
            <Controller><Layer name="L"><State name="a" length="1"><Behaviour class="LiftsForTest"/></State></Layer></Controller>
            """
        );
        animator.bodyBone = "Spine";
        animator.controller = Assets.Load<AnimatorController>("Animators/Lift");
        Frames(10);
        // After ten frames the height is 1 and not 10: each step starts again from the pose
        // without the lift.
        Assert.Equal(1, arm.parent!.position.Y, 0.001f);
    }

    [Theory]
    [InlineData("<Layer name='L'><State name='a'><To state='b'/></State></Layer>", "(1): there is no state or machine 'b'")]
    [InlineData("<Layer name='L'><State name='a' clip='x'/></Layer>", "there is no clip 'x'")]
    [InlineData("<Layer name='L'><State name='a'><To state='a' when='Go'/></State></Layer>", "there is no parameter 'Go'")]
    [InlineData("<Clip name='c'><Move target='x' Image.colour='0: white'/></Clip>", "Image has no field 'colour'")]
    [InlineData("<Clip name='c'><Move position='0: 1 2 3; 0: 1 2 3'/></Clip>", "does not begin with a time after the one before it")]
    public void A_fault_in_a_file_names_its_place(string text, string expected)
    {
        Put("Animators/Bad.xml", $"<Controller>{text.Replace('\'', '"')}</Controller>");
        // A faulty file still gives a controller; the fault is only logged, and exactly once.
        Assert.NotNull(Assets.Load<AnimatorController>("Animators/Bad"));
        Assert.Contains(expected, Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_panel_plays_clips_by_name_and_is_told_of_the_end()
    {
        // Only the panel should be running here, as the end of the test compares World.changes.
        animator.gameObject.DestroyNow();
        Put(
            "Motions/Popup.xml",
            """
            <Clips>
              <Clip name="open"><Move alpha="0: 0; 0.2: 1" ease="out"/><Move target="Box" scale="0: 0.5; 0.2: 1" active="0: false; 0.1: true" Image.color="0: #000000; 0.2: #ffffff"/></Clip>
              <Clip name="shake" length="0.1"><Move target="Box" at="0: 0 0; 0.05: 5 0; 0.1: 0 0"/></Clip>
            </Clips>
            """
        );
        var panel = Open<ClipPlayer>(
            "UIs/P",
            """
            <Panel component="CanvasGroup ClipPlayer" ClipPlayer.source="Motions/Popup" ClipPlayer.playOnShow="open"><Image name="Box" color="night"/></Panel>
            """
        );
        int ends = 0;
        panel.onFinished.AddListener(() => ends++);
        var group = panel.GetComponent<CanvasGroup>()!;
        var box = panel.gameObject.Find("Box")!;
        // The clip's first pose must be in place as soon as the panel opens, before any frame.
        Assert.Equal((0, false), (group.alpha, box.activeSelf));
        Frames(6);
        // 0.12 s of 0.2 s have passed, so the fade is still under way, while the box has been
        // active since 0.1 s.
        Assert.InRange(group.alpha, 0.5f, 0.95f);
        Assert.True(box.activeSelf);
        Frames(6);
        Assert.Equal((1, 1, Color.white), (group.alpha, box.transform.localScale.X, box.GetComponent<Image>()!.color));
        Assert.Equal(1, ends);
        Assert.True(panel.Play("shake"));
        Frames(10);
        Assert.False(panel.Play("nothing"));
        // One end each for "open" and "shake", and one for the unknown name: Play returns false
        // there but still reports an end.
        Assert.Equal(3, ends);
        long changes = World.changes;
        Frames(5);
        // A player that has finished must not go on writing its last pose.
        Assert.Equal(changes, World.changes);
    }

    [Fact]
    public void A_running_animator_makes_no_garbage()
    {
        animator.Play("wait_1");
        // Lets allocations that happen only at the beginning pass before measuring. The measured
        // 100 frames are 2 s, so the looping clip starts over within them.
        Frames(200);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
