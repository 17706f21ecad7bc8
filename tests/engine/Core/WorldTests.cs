/*
 * Drives the engine's world by hand and checks when components, routines, fixed steps, scenes and
 * transforms take effect. Small private components record the hooks they receive, and Frames
 * advances the world by a number of frames, so a test makes objects, steps and compares the
 * record. What happens before the first Frames call happens at once; starts, frame hooks and
 * Destroy wait for a frame. Recorder.seen is static and shared by several tests, which empty it
 * before they rely on it.
 */
using System.Collections;
using System.Numerics;
using Engine;

namespace Tests.EngineTests;

public class WorldTests : EngineTest
{
    sealed class Recorder : Component
    {
        public static readonly List<string> seen = [];

        void Say(string what) => seen.Add($"{name}.{what}");

        protected override void OnWake() => Say("wake");

        protected override void OnEnabled() => Say("on");

        protected override void OnStart() => Say("start");

        protected override void OnFrame() => Say("frame");

        protected override void OnDisabled() => Say("off");

        protected override void OnDestroyed() => Say("end");
    }

    /// <summary>
    /// Empties the list as it reads it, so each check sees only what happened since the last one.
    /// </summary>
    static string Seen()
    {
        string all = string.Join(" ", Recorder.seen);
        Recorder.seen.Clear();
        return all;
    }

    [Fact]
    public void Hooks_run_in_order_and_only_when_something_changes()
    {
        Recorder.seen.Clear();
        var a = new GameObject("a");
        a.AddComponent<Recorder>();
        // Waking and enabling happen inside AddComponent; the start waits for the next frame.
        Assert.Equal("a.wake a.on", Seen());
        a.SetActive(true);
        Assert.Equal("", Seen());
        Frames(1);
        Assert.Equal("a.start a.frame", Seen());

        a.SetActive(false);
        var b = new GameObject("b", a.transform);
        // Added below a hidden parent, the component doesn't even wake until the parent is shown.
        b.AddComponent<Recorder>();
        Frames(1);
        Assert.Equal("a.off", Seen());
        a.SetActive(true);
        Assert.Equal("a.on b.wake b.on", Seen());

        a.Destroy();
        Frames(1);
        // Destroy takes effect only in the next frame, so both objects still get their frame, and
        // b even its start, before they end. Both sides are sorted, as the order is not part of
        // this check.
        Assert.Equal("b.start a.frame b.frame b.off a.off b.end a.end".Split(' ').Order(), Seen().Split(' ').Order());
        Assert.True(b.isDestroyed);
        Assert.Null(b.GetComponent<Recorder>());
    }

    sealed class Counter : Component
    {
        public int fixedSteps;

        protected override void OnFixedStep() => fixedSteps++;
    }

    [StepsInRealTime]
    sealed class RealCounter : Component
    {
        public int fixedSteps;

        protected override void OnFixedStep() => fixedSteps++;
    }

    /// <summary>
    /// 64 frames of 1/64 s are one second, or 50 fixed steps of 0.02 s; at scale 3 the game has 150
    /// and at 0 none, while real time keeps its 50. One step less is allowed, as the last may not
    /// be due yet.
    /// </summary>
    [Theory]
    [InlineData(1, 50, 50)]
    [InlineData(3, 150, 50)]
    [InlineData(0, 0, 50)]
    public void Fixed_steps_follow_the_time_scale_but_for_those_in_real_time(float scale, int game, int real)
    {
        var counter = new GameObject("a").AddComponent<Counter>();
        var realCounter = new GameObject("b").AddComponent<RealCounter>();
        Clock.timeScale = scale;
        Frames(64, 1 / 64f);
        Assert.InRange(counter.fixedSteps, game - 1, game);
        Assert.InRange(realCounter.fixedSteps, real - 1, real);
    }

    [Fact]
    public void A_task_steps_at_once_waits_and_ends_with_its_owner()
    {
        var owner = new GameObject("a").AddComponent<Counter>();
        var seen = new List<string>();
        IEnumerator Steps()
        {
            seen.Add("first");
            yield return null;
            seen.Add("next");
            yield return Inner();
            seen.Add("after");
            yield return Wait.Seconds(1);
            seen.Add("late");
        }
        IEnumerator Inner()
        {
            yield return null;
            seen.Add("inner");
        }
        owner.StartRoutine(Steps());
        Assert.Equal(["first"], seen);
        Frames(2);
        // The first frame adds "next" and runs Inner up to its wait; the second ends Inner and
        // goes on in Steps within the same frame, so "after" needs no third.
        Assert.Equal(["first", "next", "inner", "after"], seen);
        // Hiding the owner ends the routine for good: showing it again doesn't resume the wait.
        owner.gameObject.SetActive(false);
        owner.gameObject.SetActive(true);
        Frames(100);
        Assert.DoesNotContain("late", seen);
    }

    [Fact]
    public void A_task_that_ends_all_tasks_goes_on_to_its_next_wait_and_no_further()
    {
        var owner = new GameObject("a").AddComponent<Counter>();
        var seen = new List<string>();
        IEnumerator Steps(string word)
        {
            var list = new List<string> { word };
            try
            {
                yield return null;
                // Stops the routine that is running this very line. It still goes on to its next
                // yield with its locals intact, then its finally block runs and "never" is not
                // reached. Next is started after the stop and so survives; it runs at once, which
                // puts "next" before "here".
                owner.StopAllRoutines();
                owner.StartRoutine(Next());
                seen.Add(list[0]);
                yield return null;
                seen.Add("never");
            }
            finally
            {
                seen.Add("left");
            }
        }
        IEnumerator Next()
        {
            seen.Add("next");
            yield return null;
            seen.Add("went on");
        }
        owner.StartRoutine(Steps("here"));
        Frames(3);
        Assert.Equal(["next", "here", "left", "went on"], seen);
    }

    [Fact]
    public void Hiding_ends_the_tasks_of_a_component_that_is_switched_off()
    {
        var owner = new GameObject("a").AddComponent<Counter>();
        bool called = false;
        owner.Delay(0.1f, () => called = true);
        // The component is already off when its object is hidden, so ending its tasks must not
        // depend on it being enabled.
        owner.enabled = false;
        Frames(2);
        owner.gameObject.SetActive(false);
        owner.gameObject.SetActive(true);
        Frames(10);
        Assert.False(called);
    }

    sealed class Timekeeper : Component
    {
        public readonly List<float> times = [];

        protected override void OnFixedStep() => times.Add(Clock.time);
    }

    /// <summary>
    /// The frames are shorter than a step of 0.02 s, longer than one, or 0.03 s of game time by the
    /// scale. Even the shortest give 30 * 0.005 = 0.15 s, enough for the five steps read below.
    /// </summary>
    [Theory]
    [InlineData(0.005f, 1)]
    [InlineData(0.05f, 1)]
    [InlineData(0.01f, 3)]
    public void A_fixed_step_sees_the_same_time_at_every_frame_rate(float frame, float scale)
    {
        Clock.timeScale = scale;
        var keeper = new GameObject("a").AddComponent<Timekeeper>();
        Frames(30, frame);
        for (int i = 0; i < 5; i++)
            Assert.Equal((i + 1) * 0.02f, keeper.times[i], 5f);
    }

    /// <summary>Answers of the servers come in a fixed step, and begin most countdowns and notes.</summary>
    sealed class Waiter : Component
    {
        public bool waits,
            isOver;

        protected override void OnFixedStep()
        {
            if (waits)
                Delay(0.5f, () => isOver = true);
            // Cleared at once, so that a single fixed step begins the wait and later ones don't
            // begin more.
            waits = false;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_wait_of_a_fixed_step_lasts_no_longer_after_a_match_was_hurried(bool isLeft)
    {
        var waiter = new GameObject("a").AddComponent<Waiter>();
        Frames(5);
        if (isLeft)
        {
            // Either 3 s are run ahead in one go, or one frame of 0.1 s at scale 20 covers 2 s. A
            // wait begun afterwards must not be measured from a clock that is still ahead or
            // behind.
            float end = Clock.fixedTime + 3;
            World.RunAhead(() => Clock.fixedTime < end);
        }
        else
        {
            // Early in a frame, as by a press.
            World.Post(static () => Clock.timeScale = 20);
            Frames(1, 0.1f);
            Clock.timeScale = 1;
        }
        waiter.waits = true;
        // 22 frames are 0.44 s, short of the 0.5 s wait; six more make 0.56 s.
        Frames(22, 0.02f);
        Assert.False(waiter.isOver);
        Frames(6, 0.02f);
        Assert.True(waiter.isOver);
    }

    sealed class Opener : Component
    {
        protected override void OnFrame()
        {
            // Makes the child only once, from within a frame hook.
            if (transform.childCount == 0)
                new GameObject("late", transform).AddComponent<LateRecorder>();
        }
    }

    sealed class LateRecorder : Component
    {
        protected override void OnStart() => Recorder.seen.Add("start");

        protected override void OnLateFrame() => Recorder.seen.Add("late");
    }

    [Fact]
    public void What_a_frame_makes_has_started_before_it_is_drawn()
    {
        Seen();
        new GameObject("a").AddComponent<Opener>();
        Frames(1);
        // The child was made in the middle of the only frame, yet gets its start and then its late
        // hook in that same frame.
        Assert.Equal("start late", Seen());
    }

    [Fact]
    public void A_fault_ends_only_its_own_call()
    {
        var owner = new GameObject("a").AddComponent<Counter>();
        IEnumerator Faulty()
        {
            yield return null;
            throw new InvalidOperationException("on purpose");
        }
        owner.StartRoutine(Faulty());
        Frames(5);
        // Five frames give one error: a routine that has thrown is not resumed. Its owner keeps
        // getting fixed steps.
        Assert.Contains("on purpose", Assert.Single(TakeErrors()));
        Assert.True(owner.fixedSteps > 0);
    }

    [Fact]
    public void A_replacing_load_ends_the_old_scene_before_the_new_one_wakes()
    {
        Recorder.seen.Clear();
        new GameObject("old").AddComponent<Recorder>();
        var kept = new GameObject("kept");
        kept.KeepAcrossScenes();
        Scenes.source = name =>
        {
            // An unborn object doesn't wake when a component is added. This lets the source build
            // the new scene while the old one still lives, and wake it after "old.end". Null means
            // that there is no such scene.
            var made = GameObject.Unborn("new");
            made.AddComponent<Recorder>();
            return name == "Next" ? [made] : null;
        };
        Seen();
        var load = Scenes.Load("Next");
        Frames(3);
        Assert.True(load.isDone);
        Assert.Equal("old.start old.frame old.off old.end new.wake new.on new.start new.frame new.frame", Seen());
        Assert.False(kept.isDestroyed);

        Assert.True(Scenes.Load("Nowhere") is { } missing && Step(missing).failed);
        TakeErrors();
        static SceneLoad Step(SceneLoad load)
        {
            Frames(3);
            return load;
        }
    }

    [Fact]
    public void Rectangles_follow_their_anchors_and_convert_points_when_flat()
    {
        var root = new GameObject("root").AddComponent<RectTransform>();
        root.size = new(1280, 720);
        root.localPosition = new(640, 360, 0);
        var panel = new GameObject("panel", root).AddComponent<RectTransform>();
        // A depth scale of 0 leaves the 3D matrix without an inverse, so Contains has to convert
        // the point some other way.
        panel.localScale = new(1, 1, 0);
        panel.anchorMin = new(0, 0);
        panel.anchorMax = new(1, 0);
        panel.pivot = new(0.5f, 0);
        panel.offsetMin = new(32, 40);
        panel.offsetMax = new(-32, 100);
        // The panel is stretched along the bottom of a 1280 wide root: 1280 - 32 - 32 = 1216 wide
        // and 100 - 40 = 60 high. Its pivot is the middle of its lower edge, at 640, 40. With a
        // root of 1600 the same offsets leave 1536.
        Assert.Equal(new Vector2(1216, 60), panel.size);
        Assert.Equal(new Vector3(640, 40, 0), panel.position);
        Assert.True(panel.Contains(new(33, 41)));
        Assert.False(panel.Contains(new(31, 41)));
        root.size = new(1600, 720);
        root.localPosition = new(800, 360, 0);
        Assert.Equal(1536, panel.width);
        panel.position = new(100, 50, 0);
        Assert.Equal(100, panel.position.X, 3f);
    }

    [Fact]
    public void Angles_turn_forward_as_the_field_does()
    {
        var t = new GameObject("a").transform;
        t.eulerAngles = new(0, 30, 0);
        // The X of forward is the sine of the turn about Y, and sin 30° is 0.5.
        Assert.Equal(0.5f, t.forward.X, 5f);
        t.LookAt(new(1, 0, 1));
        Assert.Equal(45, t.eulerAngles.Y, 3f);
        t.eulerAngles = new(20, 130, 40);
        // The angles are set together and read back, so the order in which they are combined must
        // match the order in which they are taken apart.
        Assert.True(Vector3.Distance(new(20, 130, 40), t.eulerAngles) < 0.01f);
    }

    [Fact]
    public void What_is_destroyed_is_held_no_longer()
    {
        int before = World.FindAll<Transform>().Count();
        var made = new GameObject("made");
        // The RectTransform takes the place of the plain Transform, so neither may be left in the
        // world's list after DestroyNow, which needs no frame.
        made.AddComponent<RectTransform>();
        Assert.Same(made.transform, World.FindAll<Transform>().Last());
        made.DestroyNow();
        Assert.Equal(before, World.FindAll<Transform>().Count());
    }
}
