/*
 * Drives a UIManager with four slots through filling, showing, the back key, removal and failed
 * loads. Panels come from code templates, and every Panel writes its calls under its object's name
 * into one shared static list, which the tests compare in full and in order. The constructor and
 * Make empty that list, so what a test compares starts after its own preparation.
 */
using Engine;

namespace Tests.Ui;

public class UIManagerTests : EngineTest
{
    public class Panel : UIBase
    {
        /// <summary>
        /// Static because the manager creates the panels itself: their first calls come before a
        /// test holds an instance.
        /// </summary>
        public static readonly List<string> calls = [];
        public bool answer;

        /// <summary>
        /// The parent's name proves that the panel already hangs under Root when Init runs.
        /// </summary>
        public override void Init() => calls.Add($"{name}.Init {transform.parent?.name}");

        public override void Clear() => calls.Add($"{name}.Clear");

        public override bool Shuts()
        {
            calls.Add($"{name}.Shuts");
            return answer;
        }

        public override void SetActive(bool value)
        {
            calls.Add($"{name}.SetActive {value}");
            base.SetActive(value);
        }

        public override void SetStatic(bool value)
        {
            calls.Add($"{name}.SetStatic {value}");
            base.SetStatic(value);
        }
    }

    readonly UIManager manager;

    public UIManagerTests()
    {
        Panel.calls.Clear();
        var root = new GameObject("Root");
        root.AddComponent<RectTransform>();
        manager = root.AddComponent<UIManager>();
        manager.NewBases(4);
    }

    /// <summary>
    /// With withPanel false the object carries only a RectTransform, so asking it for a Panel
    /// fails.
    /// </summary>
    static UIResc Template(string name, bool withPanel = true) =>
        new(
            CodeTemplate.Make(
                name,
                go =>
                {
                    go.AddComponent<RectTransform>();
                    if (withPanel)
                        go.AddComponent<Panel>();
                }
            )
        );

    Panel Make(int slot, string name)
    {
        var made = manager.AddByMake<Panel>(slot, Template(name))!;
        Panel.calls.Clear();
        return made;
    }

    [Fact]
    public void A_panel_is_in_its_slot_and_place_before_it_is_initialised()
    {
        var made = manager.Active<Panel>(1, Template("A"), null, false, true);
        Assert.Equal(["A.Init Root", "A.SetActive True", "A.SetStatic False"], Panel.calls);
        Assert.Same(made, manager[1]);
        Panel.calls.Clear();
        // The slot is taken, so template B goes unused: panel A comes back and is only switched
        // on, without a second Init.
        Assert.Same(made, manager.Active<Panel>(1, Template("B")));
        Assert.Equal(["A.SetActive True"], Panel.calls);
    }

    [Fact]
    public void The_back_key_asks_active_panels_in_order_until_one_takes_it()
    {
        Make(0, "A");
        Make(1, "Hidden").SetActive(false);
        // C and D would both take the key. The list ends at C, so D is not asked after it.
        Make(2, "C").answer = true;
        Make(3, "D").answer = true;
        Panel.calls.Clear();
        Assert.True(manager.Shuts());
        Assert.Equal(["A.Shuts", "C.Shuts"], Panel.calls);
    }

    [Fact]
    public void Removed_panels_are_cleared_then_gone()
    {
        var panel = Make(2, "A");
        manager.Remove(2);
        Assert.Equal(["A.Clear"], Panel.calls);
        Assert.Null(manager[2]);
        // The slot is empty at once, but the object is only gone a frame later.
        Frames(1);
        Assert.True(panel.isDestroyed);
    }

    [Fact]
    public void Failures_name_what_was_asked_for_and_give_null()
    {
        Assert.Null(manager[-1]);
        Assert.Null(manager[4]);
        // This one call logs two errors, first for the load and then for the activation. The call
        // after it adds the third.
        Assert.Null(manager.Active<Panel>(0, new UIResc("UIs/In_Mains", "Nothing"), null, false, true));
        Assert.Null(UIBase.MakeUI<Panel>(manager.gameObject, Template("Bare", false)));
        Assert.Collection(
            TakeErrors(),
            e => Assert.EndsWith("object load failed! : 0, Tests.Ui.UIManagerTests+Panel, RC(0, Nothing, UIs/In_Mains)", e),
            e => Assert.EndsWith("object active failed! : 0, Tests.Ui.UIManagerTests+Panel, RC(0, Nothing, UIs/In_Mains)", e),
            e => Assert.EndsWith("component isn't exists! : Tests.Ui.UIManagerTests+Panel, RC(0, Bare, )", e)
        );
    }
}
