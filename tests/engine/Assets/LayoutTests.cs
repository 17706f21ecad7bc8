/*
 * Builds objects from small XML layouts and checks the components, fields and handlers that come
 * out. Put writes a layout under its asset path, Open or Assets.Load turns it into objects, and
 * the tests look at the opened panel or at a Copy of what was loaded. PanelForTest and RowForTest
 * are the components those layouts name: their fields are what the field settings fill, and the
 * panel's handlers write to calls, so a test can press a control and read what arrived. Faults in
 * a layout are logged, not thrown, and are read back with TakeErrors.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests;

/// <summary>
/// Adds nothing to Text, but a &lt;Text&gt; tied to a field of this type must be built as this
/// class, or it could not be assigned.
/// </summary>
public class LabelForTest : Text;

/// <summary>
/// A structure in an array: the label and the icon must be set in the array's own element, since a
/// changed copy would be lost.
/// </summary>
public struct PairForTest
{
    public Text label;
    public Image icon;
}

public sealed class PanelForTest : Component
{
    public LabelForTest label_Title = null!;
    public List<Button> buttons = [];
    public PairForTest[] pairs = [];
    public GameObject row = null!;
    public RowForTest prefab = null!;
    public Toggle? toggle;
    public int[] numbers = [];
    public TextAnchor side;
    public GameObject? friend;
    public readonly List<string> calls = [];

    public void OnOk() => calls.Add("ok");

    public void OnHold(int n) => calls.Add($"hold {n}");

    public void OnToggle(bool on) => calls.Add($"toggle {on}");

    public void OnRow(Button used) => calls.Add($"row {used.name}");
}

public sealed class RowForTest : Component
{
    public Text label_Name = null!;
    public Button button = null!;
}

public class LayoutTests : AssetTest
{
    /// <summary>
    /// Holds one of each thing a layout can tie to a panel: single fields, a list, an array of
    /// structures, handlers with and without arguments, and a template. In a repeated element {i}
    /// counts from 0 and {n} from 1, so the second pair fills pairs[1] and reads "pair 2".
    /// </summary>
    const string everything = """
        <Panel component="PanelForTest CanvasGroup" PanelForTest.numbers="3 5" PanelForTest.side="right top" PanelForTest.friend="Far" CanvasGroup.alpha="0.5">
          <Text name="Title" style="title" text="#100001" field="label_Title"/>
          <Object name="Body">
            <Button name="Ok" click="OnOk" field="buttons"/>
            <Button name="Hold" click="OnHold(2)" field="buttons" repeat="2"/>
            <Toggle change="OnToggle" field="toggle" isOn="true"/>
          </Object>
          <Object repeat="2" name="Pair{i}">
            <Text text="pair {n}" field="pairs[{i}].label"/>
            <Image field="pairs[{i}].icon"/>
          </Object>
          <Template field="row prefab">
            <Panel name="Row" size="400 48" component="RowForTest">
              <Text name="Name" field="label_Name" text="row"/>
              <Button name="Use" field="button" click="OnRow"/>
            </Panel>
          </Template>
          <Node name="Far"/>
        </Panel>
        """;

    [Fact]
    public void A_panel_gets_its_controls_values_and_handlers()
    {
        // Set before the layout is opened, so that #100001 finds its text; another number would
        // read "?".
        Layouts.text = id => id == 100001 ? "Hello" : "?";
        var panel = Open<PanelForTest>("UIs/All", everything);
        Assert.Equal("Hello", panel.label_Title.text);
        // Neither the size nor the colour is written at the element: both come from its style
        // "title".
        Assert.Equal(20, panel.label_Title.fontSize);
        Assert.Equal(Color.Parse("#EEF3FA"), panel.label_Title.color);
        // List fields are filled in the order of the layout, and repeat="2" adds the same button
        // twice under one name.
        Assert.Equal(["Ok", "Hold", "Hold"], panel.buttons.Select(b => b.name));
        Assert.Equal(["pair 1", "pair 2"], panel.pairs.Select(p => p.label.text));
        Assert.All(panel.pairs, p => Assert.Equal(p.label.transform.parent, p.icon.transform.parent));
        Assert.Equal([3, 5], panel.numbers);
        Assert.Equal(TextAnchor.UpperRight, panel.side);
        // Far stands last in the layout, after the setting that names it, so names can only be
        // resolved once the objects exist.
        Assert.Equal("Far", panel.friend!.name);
        Assert.Equal(0.5f, panel.GetComponent<CanvasGroup>()!.alpha);
        Assert.Null(panel.gameObject.Find("Row"));
        Assert.True(panel.toggle!.isOn);

        // Handlers written in the layout must outlive RemoveAllListeners, which clears what code
        // has added: the calls expected below are made after it. Only Ok and the first Hold are
        // pressed, hence one "hold 2".
        foreach (var b in panel.buttons)
            b.onClick.RemoveAllListeners();
        foreach (var b in panel.buttons.Take(2))
            b.onClick.Invoke();
        panel.toggle!.onValueChanged.Invoke(true);
        // A single toggle entry also shows that isOn="true" in the layout set the value without
        // calling OnToggle.
        Assert.Equal(["ok", "hold 2", "toggle True"], panel.calls);
    }

    [Fact]
    public void Copies_point_into_themselves_and_call_the_panel_they_come_from()
    {
        var panel = Open<PanelForTest>("UIs/All", everything);
        Assert.False(panel.row.activeInHierarchy);
        var first = panel.row.Copy(panel.transform).GetComponent<RowForTest>()!;
        first.label_Name.text = "changed";
        var second = first.gameObject.Copy(panel.transform).GetComponent<RowForTest>()!;
        // The first copy's label was changed before it was copied, yet the second reads "row": a
        // copy of a copy is made from the template, not from the present state.
        Assert.Equal("row", second.label_Name.text);
        Assert.Equal(second.transform, second.label_Name.transform.parent);
        Assert.Same(panel.prefab.gameObject.template!.GetType(), panel.row.template!.GetType());
        // The row has no OnRow of its own; the click reaches the panel whose layout holds the
        // template, and hands it the pressed button.
        second.button.onClick.Invoke();
        Assert.Equal(["row Use"], panel.calls);

        // A control that is copied alone leaves the field with its original.
        var title = panel.label_Title;
        Assert.NotSame(title, title.gameObject.Copy(panel.transform).GetComponent<Text>());
        Assert.Same(title, panel.label_Title);
    }

    [Fact]
    public void Included_layouts_take_settings_places_parts_and_children()
    {
        // {text|none} falls back to "none" when the user of the layout gives no text, and the Icon
        // is left out when no icon is given. The children of the user land where the Slot stands,
        // here inside Inner.
        Put(
            "Frame/Button.xml",
            """
            <Button size="160 48" if="true">
              <Text name="Label" style="body" text="{text|none}" field="Button.label"/>
              <Image name="Icon" if="{icon}"/>
              <Row name="Inner" gap="8"><Slot/></Row>
            </Button>
            """
        );
        // The named slot lies inside a Button, which is itself built from Frame/Button. What is
        // put into Foot therefore passes through two layouts and ends in that button's Inner.
        Put(
            "Frame/Box.xml",
            """
            <Object name="Box">
              <Button name="Close" style="plain"><Slot name="Foot"/></Button>
              <Object name="Body"><Slot/></Object>
            </Object>
            """
        );
        // A is written as an element of the layout's name and B through Use; both give a
        // Frame/Button. Settings at the place of use win over those inside: 200 56 replaces 160
        // 48, and the Part gives the label font 28 in place of its style's size.
        var panel = Open<PanelForTest>(
            "UIs/Use",
            """
            <Panel component="PanelForTest">
              <Button name="A" style="plain" text="Play" size="200 56" field="buttons" click="OnOk">
                <Part name="Label" field="label_Title" font="28"/>
                <Object name="Badge"/>
              </Button>
              <Use name="B" layout="Frame/Button" icon="x" field="buttons"/>
              <Use layout="Frame/Box"><Object name="Deep"/><Object name="Low" slot="Foot"/></Use>
            </Panel>
            """
        );
        Assert.NotNull(panel.gameObject.FindPath("Box/Body/Deep"));
        Assert.NotNull(panel.gameObject.FindPath("Box/Close/Inner/Low"));
        var (a, b) = (panel.buttons[0], panel.buttons[1]);
        Assert.Equal(new Vector2(200, 56), a.rectTransform.size);
        Assert.Equal("Play", panel.label_Title.text);
        Assert.Equal(28, panel.label_Title.fontSize);
        Assert.Same(panel.label_Title, a.label);
        Assert.Same(a.GetComponent<Image>(), a.targetGraphic);
        Assert.Equal(Color.Parse("#14233A"), a.colors!.pressed);
        Assert.NotNull(a.gameObject.FindPath("Inner/Badge"));
        Assert.Null(a.gameObject.Find("Icon"));
        Assert.NotNull(b.gameObject.Find("Icon"));
        Assert.Equal("none", b.GetInChildren<Text>()!.text);
        a.onClick.Invoke();
        Assert.Equal(["ok"], panel.calls);
    }

    /// <summary>
    /// The parent spans 0 to 1000 and 0 to 600 with Y upwards, but "at" is counted inwards from the
    /// held edge, by default left and top: at="10 20" puts the top at 600 - 20 = 580. With anchor
    /// "right bottom" the right edge is 1000 - 10 = 990 and the bottom 20. From the centre, Y
    /// counts downwards: 300 - 50 - 20 = 230. A pivot doesn't move the rectangle. Margins read
    /// left, top, right, bottom, and without a size the rectangle reaches to the far edges.
    /// </summary>
    [Theory]
    [InlineData("""size="200 100" """, 0, 500, 200, 600)]
    [InlineData("""size="200 100" at="10 20" """, 10, 480, 210, 580)]
    [InlineData("""size="200 100" at="10 20" anchor="right bottom" """, 790, 20, 990, 120)]
    [InlineData("""size="200 100" at="10 20" anchor="center" """, 410, 230, 610, 330)]
    [InlineData("""size="200 100" at="10 20" pivot="0.5 0.5" """, 10, 480, 210, 580)]
    [InlineData("""size="* 56" margin="32 8" """, 32, 536, 968, 592)]
    [InlineData("""margin="1 2 3 4" """, 1, 4, 997, 598)]
    [InlineData("""at="16 8" """, 16, 0, 1000, 592)]
    public void Rectangles_are_written_from_the_edge_they_hold_on_to(string how, float left, float bottom, float right, float top)
    {
        Put("UIs/Place.xml", $"""<Object size="1000 600"><Image {how}/></Object>""");
        // The path is written in other cases than the file on purpose: assets are found regardless
        // of case.
        var root = Assets.Load<GameObject>("uis/PLACE")!.Copy();
        // The root hangs from its top left corner, so lifting it by its height of 600 puts its
        // lower left corner at zero.
        root.transform.localPosition = new(0, 600, 0);
        Span<Vector3> corners = new Vector3[4];
        root.GetInChildren<Image>()!.rectTransform.GetWorldCorners(corners);
        // Corner 0 is the lower left one and corner 2 the upper right.
        Assert.Equal((left, bottom, right, top), (corners[0].X, corners[0].Y, corners[2].X, corners[2].Y));
    }

    /// <summary>
    /// The fault stands on the second line of the layout, hence "(2)". The tag that is never closed
    /// is only noticed on the line after it, hence "(3)".
    /// </summary>
    [Theory]
    [InlineData("""<Txt/>""", "(2): there is no component class 'Txt'")]
    [InlineData("""<Text field="label_Titel"/>""", "(2): PanelForTest has no field 'label_Titel'")]
    [InlineData("""<Image field="label_Title"/>""", "(2): 'label_Title' of PanelForTest is a LabelForTest")]
    [InlineData("""<Button click="OnNo"/>""", "(2): click=\"OnNo\": PanelForTest has no public method 'OnNo'")]
    [InlineData("""<Button click="OnHold(x)"/>""", "PanelForTest.OnHold takes (Int32 n), not (x)")]
    [InlineData("""<Text style="huge"/>""", "(2): there is no style 'huge' in styles.xml")]
    [InlineData("""<Text color="pink"/>""", "(2): color=\"pink\": expected a colour")]
    [InlineData("""<Text colour="text"/>""", "(2): <Text> has no setting 'colour'")]
    [InlineData("""<Use layout="UIs/Nothing"/>""", "(2): there is no layout 'UIs/Nothing'")]
    [InlineData("""<Use layout="UIs/Bad"/>""", "'UIs/Bad' includes itself")]
    [InlineData("""<Image size="4 x"/>""", "(2): size=\"4 x\"")]
    [InlineData("""<Use layout="UIs/Other" anchor="up"/>""", "(2): anchor=\"up\" is none of")]
    [InlineData("""<Template><Text/></Template>""", "(2): a Template needs the field")]
    [InlineData("""<Text""", "UIs/Bad.xml(3): ")]
    public void A_fault_is_logged_with_its_place_and_the_rest_still_works(string fault, string expected)
    {
        Put("UIs/Other.xml", "<Object/>");
        Put(
            "UIs/Bad.xml",
            $"""
            <Panel component="PanelForTest">
              {fault}
              <Text name="Good" text="good" field="label_Title"/>
            </Panel>
            """
        );
        var made = Assets.Load<GameObject>("UIs/Bad")?.Copy();
        Assert.Contains(TakeErrors(), e => e.StartsWith("UIs/Bad.xml(") && e.Contains(expected));
        // A tag left open spoils the whole file, so there is no panel to look at; after the other
        // faults the next element must still be built and tied to its field.
        if (fault != "<Text")
            Assert.Equal("good", made!.GetComponent<PanelForTest>()!.label_Title.text);
    }

    /// <summary>
    /// An unknown component would also leave its size, the field and the handler without a target,
    /// but only the cause may be logged. In the second case the setting comes from the style, yet
    /// the place given is that of the element which uses it.
    /// </summary>
    [Theory]
    [InlineData(
        """<Panel component="NoPanel" NoPanel.size="2"><Text field="label_Title"/><Button click="OnOk"/></Panel>""",
        "UIs/Bad.xml(1): there is no component class 'NoPanel'"
    )]
    [InlineData("""<Panel style="popup"/>""", "UIs/Bad.xml(1): PanelForTest.count: this element has no component 'PanelForTest'")]
    public void One_slip_is_one_fault_where_it_was_made(string layout, string expected)
    {
        Put("styles.xml", """<Styles><Style name="popup" PanelForTest.count="2"/></Styles>""");
        Put("UIs/Bad.xml", layout);
        Assets.Load<GameObject>("UIs/Bad");
        Assert.Equal([expected], TakeErrors());
    }

    [Fact]
    public void A_features_sheet_builds_on_the_shared_one_and_may_not_redefine_it()
    {
        // The style "price" names no font and inherits 20 from "title" of the shared sheet. Its
        // "body" is refused, as the shared sheet has one.
        Put("Styles/shop.xml", """<Styles><Style name="price" base="title" color="night"/><Style name="body" font="99"/></Styles>""");
        var text = Open<Text>("UIs/Price", """<Text style="price"/>""");
        Assert.Equal(20, text.fontSize);
        Assert.Equal(["Styles/shop.xml(1): there is a <Style> 'body' already"], TakeErrors());
    }

    [Fact]
    public void What_a_faulty_layout_lacks_is_there_unseen()
    {
        Put(
            "UIs/Bad.xml",
            """
            <Panel component="PanelForTest">
              <Txt field="label_Title"/>
              <Image sprite="Common/nothing"/>
            </Panel>
            """
        );
        var panel = Assets.Load<GameObject>("UIs/Bad")!.Copy().GetComponent<PanelForTest>()!;
        // The unknown <Txt> still leaves a label in the field, so that a panel's code can write to
        // it without a null check. It is not found among the panel's children.
        panel.label_Title.text = "unseen";
        Assert.Null(panel.GetInChildren<Text>());
        // A missing picture is no white box.
        Assert.Equal("missing", panel.GetInChildren<Image>()!.sprite!.name);
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void A_scene_file_gives_its_objects()
    {
        Put(
            "Scenes/First.xml",
            """
            <Scene>
              <Node name="Main" component="PanelForTest" PanelForTest.friend="Eye"/>
              <Node name="Eye" component="Camera" at="0 2 -18" turn="10 0 0" Camera.fieldOfView="40"/>
            </Scene>
            """
        );
        // The source must be set before the load, as it turns the scene's name into objects; these
        // are there only after some frames.
        Scenes.source = Layouts.Scene;
        Scenes.Load("First");
        Frames(3);
        Assert.Equal(["Main", "Eye"], World.rootObjects.Select(o => o.name));
        Assert.Equal(new Vector3(0, 2, -18), World.rootObjects[1].transform.position);
        // Main names Eye, a root beside it and not a child: names are resolved across the whole
        // scene.
        Assert.Same(World.rootObjects[1], World.rootObjects[0].GetComponent<PanelForTest>()!.friend);
    }
}
