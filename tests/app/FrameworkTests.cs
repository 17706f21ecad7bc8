using Engine;

namespace Tests.App;

/// <summary>Singletons, state machines and the way back, which all of the game stands on.</summary>
public sealed class FrameworkTests : EngineTest
{
    enum Place
    {
        None,
        Root,
        A,
        B,
        Match,
        Nowhere,
    }

    /// <summary>
    /// Writes "+name" on entering, the bare name on running and "-name" on leaving. `onEnter` runs
    /// after the entry is written, so whatever it sets off comes later in the list.
    /// </summary>
    sealed class Scene(string name, List<string> seen, bool isRoot, bool isBack, Action? onEnter = null) : TSceneManager<Place>.IScene
    {
        public bool isRootScene => isRoot;
        public bool isBackScene => isBack;

        public void Enter()
        {
            seen.Add("+" + name);
            onEnter?.Invoke();
        }

        public void Execute() => seen.Add(name);

        public void Exit() => seen.Add("-" + name);
    }

    readonly List<string> seen = [];
    readonly TSceneManager<Place> scenes = new(null, 8);

    /// <summary>
    /// `Nowhere` gets no scene here, and two tests rely on that.
    /// </summary>
    public FrameworkTests()
    {
        scenes.Add(Place.Root, new Scene("Root", seen, true, true));
        scenes.Add(Place.A, new Scene("A", seen, false, true));
        scenes.Add(Place.B, new Scene("B", seen, false, true));
        scenes.Add(Place.Match, new Scene("Match", seen, false, false));
    }

    /// <summary>The scenes that the back key leads through, until there is no way back.</summary>
    string WayBack()
    {
        var way = new List<Place>();
        // `Return` changes the scene itself, so the loop uses up the history and reads each scene
        // it arrives at.
        while (scenes.Return())
            way.Add(scenes.currentScene);
        return string.Join(' ', way);
    }

    /// <summary>
    /// In "Root A B A" the earlier A is dropped from the history, which leaves B and Root. Coming
    /// to Root empties it, and `Match`, which is no back scene, is left out. Entering A twice puts
    /// A itself on the way back.
    /// </summary>
    [Theory]
    [InlineData("Root A B A", "B Root")]
    [InlineData("Root A B Root", "")]
    [InlineData("Root A Match B", "A Root")]
    [InlineData("Root A A", "A Root")]
    [InlineData("Root A Nowhere B", "Root")]
    public void The_way_back_holds_each_scene_once_and_no_match(string visited, string back)
    {
        // Forced, because "A A" would otherwise be refused at the second A.
        foreach (string name in visited.Split(' '))
            scenes.Change(Enum.Parse<Place>(name), true);
        Assert.Equal(back, WayBack());
    }

    [Fact]
    public void The_open_scene_is_left_and_entered_again_only_by_force()
    {
        Assert.False(scenes.Change(Place.None));
        Assert.True(scenes.Change(Place.A));
        Assert.False(scenes.Change(Place.A));
        Assert.True(scenes.Change(Place.A, true));
        // The change happens, though nobody is there.
        Assert.False(scenes.Change(Place.Nowhere));
        Assert.Equal((Place.Nowhere, Place.A, null), (scenes.currentScene, scenes.previousScene, scenes.currentObject));
        // There is no current object, so nothing may run: the list ends with the "-A" from
        // leaving.
        scenes.Update();
        Assert.Equal(["+A", "-A", "+A", "-A"], seen);
    }

    [Fact]
    public void A_state_may_move_on_while_it_is_entered()
    {
        var states = new TStateManager<Place>();
        // The inner change happens while the outer one is still in `Enter`. The outer call must
        // not set the state back to `None` when it goes on, hence the order "+None", "-None",
        // "+A".
        states.Add(Place.None, new Scene("None", seen, false, false, () => states.ChangeState(Place.A)));
        states.Add(Place.A, new Scene("A", seen, false, false));
        Assert.Throws<ArgumentException>(() => states.Add(Place.A, new Scene("other", seen, false, false)));
        // A new manager already stands at `None`, so it takes force to enter it.
        Assert.False(states.ChangeState(Place.None));
        Assert.True(states.ChangeState(Place.None, true));
        Assert.Equal((Place.A, Place.None), (states.currentState, states.previousState));
        states.Update();
        // Leaves the current state, and the update after it must find nothing to run.
        states.Destroy();
        states.Update();
        Assert.Equal(["+None", "-None", "+A", "A", "-A"], seen);
    }

    /// <summary>
    /// Has the public constructor that the language adds by default, and this is what the singleton
    /// base refuses.
    /// </summary>
    sealed class Open : Singleton<Open>;

    [Fact]
    public void What_anybody_can_make_is_no_singleton()
    {
        // The second try must fail with the same exception, neither wrapped in another one nor
        // replaced by a half-made instance.
        for (int i = 0; i < 2; i++)
            Assert.Equal("Open constructor exception.", Assert.Throws<InvalidOperationException>(() => Open.Inst).Message);
        Assert.Same(AppScene.Inst, AppScene.Inst);
    }

    /// <summary>
    /// Keeps the callback it is given, so that the test decides when the event is over and can even
    /// call it too late.
    /// </summary>
    sealed class Event(string name, List<string> seen) : IEvent
    {
        public dgEventFinish? finish;

        public bool Active(dgEventFinish onFinish)
        {
            seen.Add(name);
            finish = onFinish;
            return true;
        }

        public void Break() => seen.Add("-" + name);
    }

    [Fact]
    public void Events_run_one_after_the_other()
    {
        var events = new EventCache(3);
        Event first = new("1", seen),
            second = new("2", seen),
            third = new("3", seen);
        foreach (var e in new[] { first, null, second, third })
            events.Add(e);
        events.Update();
        events.Update();
        // The second update starts nothing, as the first event is still running. Two are left
        // waiting: null was not taken in, and the running one no longer counts.
        Assert.Equal((2, "1"), (events.count, string.Join(' ', seen)));
        first.finish!(first);
        events.Update();
        // One that is long over: an error, but the next may begin.
        first.finish(first);
        Assert.Equal("[EVENT.CACHE] event finish error!", Assert.Single(TakeErrors()));
        // The late callback has freed the place though the second event never finished, so the
        // third one starts here.
        events.Update();
        // Breaks the third event, which is the running one; the list shows no "-2".
        events.Break(true);
        events.Update();
        Assert.Equal(["1", "2", "3", "-3"], seen);
    }
}
