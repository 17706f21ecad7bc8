/*
 * Puts single UI controls on a screen, drives them with simulated fingers and a pointer, and reads
 * back colours, scale, events and positions. The constructor registers red, green and blue under
 * the ids 1 to 3, Unit ties such an id to a state, and Open builds a control whose label shows by
 * its colour which state has reached it. Down and Up touch one fixed point, where the opened
 * control is expected. Touches are followed by Frames before a result is read, so that the
 * controls get to see them.
 */
using System.Numerics;
using Engine;
using Tarq.UI;
using ColorUnit = Tarq.UI.ColorUnit;
using State = Tarq.UI.State;

namespace Tests.Ui;

public class ControlTests : PanelTest
{
    static readonly Color red = Color.Parse("#FF0000"),
        green = Color.Parse("#00FF00"),
        blue = Color.Parse("#0000FF");

    /// <summary>
    /// xUnit makes a new instance for each test, so the colours are registered afresh even after a
    /// test that has emptied the register.
    /// </summary>
    public ControlTests()
    {
        ColorRegister.SetColor(1, red);
        ColorRegister.SetColor(2, green);
        ColorRegister.SetColor(3, blue);
    }

    static ColorUnit Unit(State state, int color) => new(state) { mID = color };

    /// <summary>A control with a label below it that is red, green when pressed and blue when disabled.</summary>
    static (T control, UILabel label) Open<T>()
        where T : Selectable, new()
    {
        var label = new GameObject("Label").AddComponent<UILabel>();
        label.mColors = [Unit(State.Normal, 1), Unit(State.Pressed, 2), Unit(State.Disabled, 3)];
        var go = OnScreen(
            "Control",
            go =>
            {
                go.AddComponent<RectTransform>().size = new(100, 40);
                go.AddComponent<Image>();
                go.AddComponent<T>();
            }
        );
        label.transform.SetParent(go.transform, false);
        return (go.GetComponent<T>()!, label);
    }

    void Down() => Input.FingerDown(0, new(640, 360));

    void Up() => Input.FingerUp(0, new(640, 360));

    [Fact]
    public void A_button_gives_way_under_the_finger_and_tells_its_label()
    {
        var (button, label) = Open<UIButton>();
        button.mColorOptions!.Add(new() { mTarget = label.gameObject });
        Down();
        // Ten frames let the shrinking come to its end before the scale is compared.
        Frames(10);
        Assert.Equal((0.95f, green), (button.transform.localScale.X, label.color));
        Up();
        Frames(10);
        Assert.Equal((1, red), (button.transform.localScale.X, label.color));

        // The button is hidden two frames into a press and the finger lifts while it is hidden. It
        // must still be back at full size once shown.
        Down();
        Frames(2);
        button.gameObject.SetActive(false);
        Up();
        Frames(1);
        button.gameObject.SetActive(true);
        Assert.Equal(1, button.transform.localScale.X);

        button.interactable = false;
        // Read without a frame in between: disabling has to recolour the label at once.
        Assert.Equal(blue, label.color);
        Down();
        Frames(10);
        Assert.Equal((1, blue), (button.transform.localScale.X, label.color));
        Up();
        Frames(1);
    }

    [Fact]
    public void A_chosen_tab_keeps_its_look_under_the_pointer_and_while_it_is_hidden()
    {
        var (tab, label) = Open<UIButton>();
        tab.mColorOptions!.Add(new() { mTarget = label.gameObject });
        // The click handler sets the pressed look itself. The control's own state returns to
        // Normal, so from here on state and look differ, and the steps below must not bring them
        // together.
        tab.onClick.AddListener(() => tab.UpdateState(State.Pressed, false));
        user.Press("Control");
        Input.PointerMoved(new(640, 360));
        Frames(1);
        Input.PointerMoved(new(640, 600));
        Frames(1);
        Assert.Equal((SelectionState.Normal, green), (tab.state, label.color));
        // A press that is taken back changes nothing either.
        Input.FingerDown(0, new(640, 360));
        Frames(1);
        // The finger slides 240 units away, off the control of height 40, before it lifts, so no
        // click comes of it.
        Input.FingerMoved(0, new(640, 600));
        Frames(1);
        Input.FingerUp(0, new(640, 600));
        Frames(1);
        Assert.Equal(green, label.color);
        tab.gameObject.SetActive(false);
        tab.gameObject.SetActive(true);
        Assert.Equal(green, label.color);
        // Unlike hiding, switching interactable off and on does give the chosen look up.
        tab.interactable = false;
        tab.interactable = true;
        Assert.Equal(red, label.color);
    }

    [Fact]
    public void A_toggle_that_is_on_keeps_the_pressed_look()
    {
        var (toggle, label) = Open<UIToggle>();
        toggle.mColorOptions!.Add(new() { mTarget = label.gameObject });
        // Switched first by code and then by presses. The second press brings red back, so the
        // green belongs to isOn and not to the touch.
        toggle.isOn = true;
        Frames(1);
        Assert.Equal(green, label.color);
        toggle.isOn = false;
        user.Press("Control");
        Assert.Equal((true, green), (toggle.isOn, label.color));
        user.Press("Control");
        Assert.Equal((false, red), (toggle.isOn, label.color));
    }

    [Fact]
    public void A_label_takes_a_new_colour_for_a_state()
    {
        var label = new GameObject("Label").AddComponent<UILabel>();
        // Id 0 must leave the list empty. Id 2 adds one unit and paints the label straight away,
        // although the label had no colours before.
        label.SetColor(0, State.Pressed);
        Assert.Empty(label.mColors!);
        label.SetColor(2, State.Pressed);
        Assert.Equal((1, green), (label.mColors!.Count, label.color));
    }

    [Fact]
    public void A_sprite_takes_the_first_unit_of_a_state_and_a_picture_all_of_them()
    {
        // The sprite and the picture share this list. The unit for Disabled has the id -1 and so
        // leaves the colour as it was, changing only the alpha, 51 / 255 = 0.2, and the grey.
        List<ColorUnit> units =
        [
            Unit(State.Normal, 1),
            Unit(State.Normal, 2),
            new(State.Disabled)
            {
                mID = -1,
                mAlpha = 51,
                mGrayScale = true,
            },
        ];
        var sprite = new GameObject("Sprite").AddComponent<UISprite>();
        var picture = new GameObject("Picture", sprite.transform).AddComponent<UITexture>();
        (sprite.mColors, picture.mColors) = (units, units);
        // Called for the sprite alone, it must reach the picture too, which lies below it. There
        // both Normal units are applied in turn and the last one stays, hence green.
        ColorUnitUtility.SetAllColorUnits(sprite.gameObject, State.Normal);
        Assert.Equal((red, green), (sprite.color, picture.color));

        sprite.UpdateState(State.Disabled, true);
        Assert.Equal((red.WithAlpha(0.2f), green.WithAlpha(0.2f)), (sprite.color, picture.color));
        Assert.True(picture.GetComponent<GrayScale>()!.enabled);
        sprite.UpdateState(State.Normal, true);
        Assert.False(picture.GetComponent<GrayScale>()!.enabled);
    }

    [Fact]
    public void A_setter_follows_its_button()
    {
        var (button, _) = Open<Button>();
        var image = button.GetComponent<Image>()!;
        var setter = button.gameObject.AddComponent<ColorSetter>();
        setter.mIsInteractable = true;
        foreach (var (state, id) in new[] { (ColorSetter.State.Normal, 1), (ColorSetter.State.Press, 2), (ColorSetter.State.Disable, 3) })
            setter.mList.Add(
                new()
                {
                    mTarget = image.gameObject,
                    mState = state,
                    mIsRegColor = true,
                    mID = id,
                    mAlpha = 255,
                }
            );
        // The setter is not called in these steps; after one frame it must have picked up the
        // button's state by itself.
        button.interactable = false;
        Frames(1);
        Assert.Equal(blue, image.color);
        button.interactable = true;
        Frames(1);
        Assert.Equal(red, image.color);
        Down();
        Frames(1);
        Assert.Equal(green, image.color);
        Up();
        Frames(1);

        // The full form paints the button's own colours first, and without registered colours nothing at all.
        setter.SetColor(ColorSetter.State.Press);
        Assert.Equal(green, button.colors!.pressed);
        ColorRegister.Destroy();
        setter.SetColor(ColorSetter.State.Disable);
        Assert.NotEqual(blue, button.colors.disabled);
    }

    /// <summary>
    /// The time for a long press lies between the two values. Each case expects one event and the
    /// absence of the other.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0, 1)]
    [InlineData(1.2f, 1, 0)]
    public void A_held_button_does_not_click(float seconds, int holds, int clicks)
    {
        var (button, _) = Open<ButtonEx>();
        int held = 0,
            clicked = 0;
        button.onLongPress.AddListener(() => held++);
        button.onClick.AddListener(() => clicked++);
        user.Hold("Control", seconds);
        Assert.Equal((holds, clicks), (held, clicked));
    }

    [Fact]
    public void A_finger_that_leaves_ends_a_long_press()
    {
        var (button, _) = Open<ButtonEx>();
        int held = 0;
        button.onLongPress.AddListener(() => held++);
        // The button and the trigger raise the same counter, so 0 at the end speaks for both.
        button.gameObject.AddComponent<LongPressEventTrigger>().onLongPress.AddListener(() => held++);
        Down();
        Frames(10);
        Input.FingerMoved(0, new(640, 500));
        Frames(10);
        // The finger comes back and rests for 100 frames: returning must not start the long press
        // again.
        Input.FingerMoved(0, new(640, 360));
        Frames(100);
        Up();
        Frames(1);
        Assert.Equal(0, held);
    }

    [Fact]
    public void A_toggle_shows_what_belongs_to_it()
    {
        var (toggle, label) = Open<ToggleEx>();
        toggle.mObject = label.gameObject;
        Frames(1);
        Assert.False(label.gameObject.activeSelf);
        toggle.isOn = true;
        // The label is hidden behind the toggle's back. Setting isOn to the value it already has
        // must still show it again.
        label.gameObject.SetActive(false);
        toggle.isOn = true;
        Assert.True(label.gameObject.activeSelf);
    }

    [Fact]
    public void A_reversed_row_stands_the_other_way_round_and_is_drawn_as_before()
    {
        var row = OnScreen(
            "Row",
            go =>
            {
                go.AddComponent<RectTransform>().size = new(300, 40);
                go.AddComponent<ReverseHorizontalLayoutGroup>();
            }
        );
        foreach (string name in new[] { "A", "B", "C" })
            new GameObject(name, row.transform).AddComponent<RectTransform>().size = new(100, 40);
        Frames(2);
        var children = Enumerable.Range(0, 3).Select(i => row.transform[i]).ToArray();
        // The order among siblings, which decides what is drawn on top, stays A, B, C. Only the
        // positions are reversed, with C leftmost.
        Assert.Equal("ABC", string.Concat(children.Select(c => c.name)));
        Assert.Equal("CBA", string.Concat(children.OrderBy(c => c.position.X).Select(c => c.name)));
    }

    [Fact]
    public void A_bar_shows_its_number()
    {
        var bar = new GameObject("Bar").AddComponent<BarGraphEx>();
        bar.SetValue(0, 100, 1);
        // With both the slider and the label missing, exactly one error is reported and nothing is
        // thrown.
        Assert.Single(TakeErrors());
        bar.slider = bar.gameObject.AddComponent<Slider>();
        bar.label_Value = bar.gameObject.AddComponent<UILabel>();
        // The label shows the rounded 43, while the value keeps its fraction.
        bar.SetValue(0, 100, 42.6f);
        Assert.Equal(("43", 42.6f), (bar.label_Value.text, bar.value));
    }
}
