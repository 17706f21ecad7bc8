/*
 * Tries the controls the way a person would use them: buttons, toggles, sliders, dropdowns and
 * text fields get presses and keys through Input, and what they report is read with Seen. The Make
 * methods build a control with its parts and listeners; Type and Strike stand for the keyboard.
 * Time is counted in frames, and a click takes two of them. This matters wherever a fade, a double
 * click or a blocked repeat is tested.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests;

public class ControlTests : CanvasTest
{
    [Fact]
    public void A_button_shows_its_five_states()
    {
        var button = Clicking(Box("a", canvas, 0, 0, 100, 100), () => seen.Add("click"));
        var image = button.targetGraphic!;
        image.color = new(1, 1, 1, 0.5f);
        // Every state has its own share of red, so the red value alone tells which state is shown
        // or how far a fade has come.
        button.colors = new()
        {
            normal = new(0.1f, 0, 0),
            highlighted = new(0.2f, 0, 0),
            pressed = new(0.3f, 0, 0),
            selected = new(0.4f, 0, 0),
            disabled = new(0.5f, 0, 0),
            fade = 0.1f,
        };
        button.ring = Box("ring", button.transform, 0, 0, 10, 10).GetComponent<Image>()!;
        Assert.Equal(0.1f, image.stateColor.r);
        Press(50, 50);
        Frames(1);
        // The state colour is multiplied with the image's own: white at alpha 0.5 gives the red of
        // the pressed state at half strength.
        Assert.Equal(new Color(0.3f, 0, 0, 0.5f), image.shownColor);
        Release(50, 50);
        Frames(2);
        // Three frames after the release the colour is still on its way from 0.3 to 0.2, the
        // highlighted state, since the pointer stays over the button.
        Assert.InRange(image.stateColor.r, 0.21f, 0.29f);
        Frames(10);
        Assert.Equal((0.2f, false), (image.stateColor.r, button.ring.enabled));
        button.selected = true;
        Frames(10);
        Assert.Equal((0.4f, true), (image.stateColor.r, button.ring.enabled));
        button.selected = false;
        button.interactable = false;
        Click(50, 50);
        Frames(10);
        Assert.Equal(0.5f, image.stateColor.r);
        // The second click met a button that wasn't interactable, so one entry is left from the
        // first.
        Assert.Equal("click", Seen());

        // Hidden in the middle of a change, it comes back in its true state.
        button.interactable = true;
        button.gameObject.SetActive(false);
        // The pointer leaves while the button is hidden. When shown again it has to stand at 0.1,
        // the normal state, at once and without a fade.
        Input.PointerMoved(new(500, 500));
        Frames(1);
        button.gameObject.SetActive(true);
        Assert.Equal(0.1f, image.stateColor.r);
    }

    [Fact]
    public void Of_a_group_one_toggle_is_on()
    {
        var group = Box("group", canvas, 0, 0, 300, 100).AddComponent<ToggleGroup>();
        Toggle Make(string name, float x)
        {
            var toggle = Box(name, group.transform, x, 0, 100, 100).AddComponent<Toggle>();
            toggle.graphic = Box("mark", toggle.transform, 0, 0, 10, 10).GetComponent<Image>();
            toggle.onValueChanged.AddListener(on => seen.Add($"{name}:{on}"));
            return toggle;
        }
        var (a, b) = (Make("a", 0), Make("b", 100));
        Click(50, 50);
        Click(150, 50);
        Click(150, 50);
        // The third click changes nothing, because the group doesn't let its last toggle be
        // switched off. The toggle that loses reports before the one that wins.
        Assert.Equal("a:True a:False b:True", Seen());
        Assert.True(b.graphic!.gameObject.activeSelf);
        Assert.False(a.graphic!.gameObject.activeSelf);
        Assert.Equal(SelectionState.Normal, a.state);

        a.isOn = true;
        a.isOn = true;
        // The second assignment finds the toggle on already and reports nothing.
        Assert.Equal("b:False a:True", Seen());
        group.allowSwitchOff = true;
        Click(50, 50);
        Assert.Equal("a:False", Seen());
    }

    Slider MakeSlider()
    {
        var slider = Box("slider", canvas, 100, 0, 200, 20).AddComponent<Slider>();
        var area = Box("area", slider.transform, 0, 0, 200, 20).GetComponent<RectTransform>()!;
        slider.handleRect = Box("handle", area, 0, 0, 20, 20).GetComponent<RectTransform>();
        // The handle's own middle is put on its anchor, so that its position is the place of the
        // value and not that of its left edge.
        slider.handleRect!.pivot = new(0.5f, 0);
        slider.handleRect.anchoredPosition = default;
        slider.onValueChanged.AddListener(value => seen.Add($"{value:0.##}"));
        return slider;
    }

    [Fact]
    public void A_slider_follows_the_finger_and_keeps_to_its_range()
    {
        var slider = MakeSlider();
        Press(200, 10);
        Move(250, 300);
        Move(900, 10);
        Release(900, 10);
        // The slider runs from 100 to 300, so 200 gives (200 − 100) / 200 = 0.5 and 250 gives
        // 0.75. Leaving it upwards doesn't matter once it is held, and 900 is kept to 1.
        Assert.Equal("0.5 0.75 1", Seen());
        Assert.Equal(300, slider.handleRect!.position.X);

        slider.maxValue = 10;
        slider.wholeNumbers = true;
        slider.value = 3.4f;
        slider.value = 3;
        slider.value = -5;
        slider.minValue = 2;
        // 3.4 is rounded to 3, so setting 3 next reports nothing. -5 is raised to 0, and the new
        // minimum then lifts the value to 2 and reports that too.
        Assert.Equal("3 0 2", Seen());
        slider.interactable = false;
        Click(300, 10);
        Assert.Equal("", Seen());
    }

    Dropdown MakeDropdown(float y)
    {
        var dropdown = Box("drop", canvas, 0, y, 100, 20).AddComponent<Dropdown>();
        dropdown.captionText = new GameObject("caption", dropdown.transform).AddComponent<Text>();
        var list = Box("list", dropdown.transform, 0, 0, 100, 500).GetComponent<RectTransform>()!;
        // Hung by its upper left corner from the lower edge of the dropdown, the list grows
        // downwards.
        list.pivot = new(0, 1);
        list.anchoredPosition = default;
        CodeTemplate
            .Make(
                "pattern",
                item =>
                {
                    item.AddComponent<RectTransform>().Stretch();
                    // The row hangs from the top of the list at full width and is 20 high; Stretch
                    // alone would make it as high as the list.
                    item.rectTransform!.anchorMin = Vector2.UnitY;
                    item.rectTransform.sizeDelta = new(0, 20);
                    item.AddComponent<Image>();
                    item.AddComponent<Toggle>();
                    new GameObject("label").transform.SetParent(item.transform, false);
                    item.transform[0].gameObject.AddComponent<Text>().rectTransform.Stretch();
                }
            )
            .BringToLife(list);
        dropdown.template = list;
        // The template is the list itself, so it stays hidden until the dropdown opens.
        list.gameObject.SetActive(false);
        dropdown.onValueChanged.AddListener(value => seen.Add($"{value}"));
        dropdown.AddOptions(["one", "two", "three"]);
        return dropdown;
    }

    [Fact]
    public void A_dropdown_opens_its_list_and_takes_the_choice_once()
    {
        var dropdown = MakeDropdown(300);
        Click(50, 310);
        Assert.True(dropdown.isOpen);
        // The list was built 500 high and is cut down to three rows of 20.
        Assert.Equal(60, dropdown.template!.height);
        // The list hangs from y = 300, so its second row lies between 260 and 280.
        Click(50, 270);
        Frames(1);
        Assert.False(dropdown.isOpen);
        Assert.Equal("1", Seen());
        Assert.Equal("two", dropdown.captionText!.text);

        // A press elsewhere only closes the list, whatever lies there.
        Clicking(Box("under", canvas, 500, 500, 100, 100), () => seen.Add("under"));
        Click(50, 310);
        Click(550, 550);
        Frames(1);
        Assert.False(dropdown.isOpen);
        // So does the second half of a double click.
        Click(550, 550);
        Assert.Equal("", Seen());
        // After a short wait a press counts again and reaches the button.
        Frames(20);
        Click(550, 550);
        Assert.Equal("under", Seen());

        dropdown.ClearOptions();
        dropdown.AddOptions(["four", "five"]);
        // New options begin at the first one, and the caption follows without a report.
        Assert.Equal("four", dropdown.captionText.text);
        dropdown.value = 0;
        dropdown.value = 9;
        // Setting 0 changes nothing; 9 is brought down to the last option, 1.
        Assert.Equal("1", Seen());

        Click(50, 310);
        dropdown.gameObject.SetActive(false);
        Frames(1);
        Assert.False(dropdown.isOpen);
        // Hiding an open dropdown must also take away the object that catches presses elsewhere,
        // or the whole canvas would stay dead.
        Assert.Null(canvas.gameObject.Find("Blocker"));
    }

    [Fact]
    public void Quick_clicks_use_a_button_once_that_has_sent_a_request()
    {
        Clicking(
            Box("buy", canvas, 0, 0, 100, 100),
            () =>
            {
                seen.Add("buy");
                EventSystem.current!.BlockRepeat();
            }
        );
        // A round takes 12 frames, so the fifth click ends 48 frames after the first and must
        // still be refused. The one after the loop comes 80 frames after the first and counts.
        for (int i = 0; i < 5; i++)
        {
            Click(50, 50);
            Frames(10);
        }
        Assert.Equal("buy", Seen());
        Frames(20);
        Click(50, 50);
        Assert.Equal("buy", Seen());
    }

    [Fact]
    public void A_dropdown_at_the_bottom_opens_upwards()
    {
        var dropdown = MakeDropdown(10);
        Click(50, 20);
        // The dropdown stands from 10 to 30, with no room for 60 below it, so the list sits on its
        // upper edge and reaches up to 90.
        Assert.Equal(30, dropdown.template!.position.Y);
        Assert.Equal(1, dropdown.template.anchorMax.Y);
        // This is the top row, "one", which is chosen already, so the list closes without a
        // report.
        Click(50, 80);
        Assert.Equal("", Seen());
        Frames(1);
        // Opening upwards changed the template's anchors; they have to be back for the next
        // opening.
        Assert.Equal(0, dropdown.template.anchorMax.Y);
    }

    InputField MakeField()
    {
        var field = Box("field", canvas, 0, 0, 200, 40).AddComponent<InputField>();
        field.textComponent = new GameObject("text", field.transform).AddComponent<Text>();
        field.textComponent.rectTransform.Stretch();
        field.placeholder = new GameObject("hint", field.transform).AddComponent<Text>();
        field.onValueChanged.AddListener(text => seen.Add(text));
        field.onEndEdit.AddListener(text => seen.Add($"end:{text}"));
        return field;
    }

    static void Type(string text)
    {
        // The characters arrive within one frame, so the field reports one change for them
        // together.
        foreach (char c in text)
            Input.Type(c);
        Frames(1);
    }

    static void Strike(Key key)
    {
        Input.KeyDown(key);
        Input.KeyUp(key);
        Frames(1);
    }

    [Fact]
    public void A_field_takes_text_up_to_its_limit_and_ends_once()
    {
        var field = MakeField();
        field.characterLimit = 5;
        // No field has the focus yet, so these characters go nowhere and the hint stays.
        Type("lost");
        Assert.True(field.placeholder!.enabled);
        Click(100, 20);
        Type("ab");
        Strike(Key.Left);
        Type("1");
        Strike(Key.Home);
        Strike(Key.Delete);
        Strike(Key.End);
        Strike(Key.Backspace);
        // Left puts the 1 between a and b, Home and Delete take the a, and End and Backspace take
        // the b.
        Assert.Equal("ab a1b 1b 1", Seen());
        // One character is there already, so four of these six fit within the limit of 5.
        Type("234567");
        Assert.Equal("12345", field.textComponent!.text);
        Assert.False(field.placeholder.enabled);
        Strike(Key.Enter);
        Assert.Equal("12345 end:12345", Seen());
        Type("x");
        Assert.Equal("", Seen());

        // A press elsewhere ends it too; a character of two halves goes as one.
        Click(100, 20);
        Strike(Key.End);
        Strike(Key.Backspace);
        Strike(Key.Backspace);
        // The limit counts UTF-16 units: "123" and the ball make 4, and the cap needs two more, so
        // it is left out whole and not cut in half.
        Type("⚾🧢");
        Assert.Equal("123⚾", field.text);
        Strike(Key.Backspace);
        // Now 3 + 2 fit exactly, and a single Backspace has to take both halves again.
        Type("🧢");
        Strike(Key.Backspace);
        seen.Clear();
        Click(600, 600);
        Assert.Equal("end:123", Seen());
        field.text = "123";
        field.text = "abcdefgh";
        // Setting the same text reports nothing, and text set by the program is cut to the limit
        // like typed text.
        Assert.Equal("abcde", Seen());
    }

    [Fact]
    public void A_field_scrolls_to_its_caret_and_is_closed_quietly_with_its_panel()
    {
        var field = MakeField();
        field.text = new string('a', 60) + "end";
        Click(100, 20);
        Strike(Key.End);
        Assert.EndsWith("end", field.textComponent!.text);
        // The text component holds just the part that fits the field, while field.text keeps all
        // 63 characters.
        Assert.InRange(field.textComponent.text.Length, 10, 30);
        Strike(Key.Home);
        Assert.StartsWith("aaa", field.textComponent.text);
        // At rest it shows the beginning, as much as there is room for.
        Click(600, 600);
        field.GetComponent<Image>()!.rectTransform.width = 100;
        Frames(1);
        Assert.InRange(field.textComponent.preferredWidth, 80, 100);
        Click(50, 20);
        seen.Clear();
        field.gameObject.SetActive(false);
        Assert.Null(InputField.focused);
        // Hiding a field takes its focus without an "end:" entry, unlike a press elsewhere.
        Assert.Equal("", Seen());
    }

    [Fact]
    public void After_a_refusal_typing_goes_on_once_its_message_is_closed()
    {
        var field = MakeField();
        Click(100, 20);
        Type("Ace");
        Strike(Key.Enter);
        var message = Box("message", canvas, 0, 0, 400, 400);
        // The message lies over the field, so the wish for focus has to wait until nothing covers
        // it.
        field.FocusAgain();
        Frames(5);
        Assert.Null(InputField.focused);
        // The Return that closes the message doesn't end the typing that it begins.
        World.onInput += Close;
        Strike(Key.Enter);
        // Taken off again at once, since the event belongs to World and not to this test.
        World.onInput -= Close;
        // The caret stands at the end when typing goes on, so the letter is added to "Ace".
        Type("s");
        Assert.Equal(("Aces", true), (field.text, field.isFocused));

        // A field that was closed meanwhile no longer waits.
        Strike(Key.Enter);
        field.FocusAgain();
        field.gameObject.SetActive(false);
        field.gameObject.SetActive(true);
        Frames(5);
        Assert.Null(InputField.focused);

        void Close() => message.SetActive(false);
    }

    [Fact]
    public void Tab_goes_through_the_fields_of_a_form_from_the_top_and_leaves_out_what_is_covered()
    {
        InputField At(float x, float y)
        {
            var field = MakeField();
            field.rectTransform.anchoredPosition = new(x, y);
            return field;
        }
        // Made in another order than they stand in, so that the order of Tab must come from their
        // places: higher first, then further left.
        InputField right = At(300, 200),
            bottom = At(0, 100),
            covered = At(0, 0),
            left = At(0, 200);
        Box("cover", canvas, 0, 0, 200, 40);
        Click(100, 220);
        // After the bottom field Tab starts again at the top, and Shift reverses the direction,
        // from the first field back to the last.
        foreach (var expected in new[] { right, bottom, left })
        {
            Strike(Key.Tab);
            Assert.Same(expected, InputField.focused);
        }
        Input.KeyDown(Key.Shift);
        Strike(Key.Tab);
        Assert.Same(bottom, InputField.focused);
        Assert.False(covered.isFocused);
    }

    [Fact]
    public void Part_of_a_field_is_selected_copied_and_replaced()
    {
        // The test keeps its own reference to the platform so that it can read the clipboard.
        var platform = new HeadlessPlatform();
        Host.platform = platform;
        var field = MakeField();
        field.characterLimit = 12;
        field.text = "Port Calder";
        // A press to the right of the last character puts the caret at the end. Six steps to the
        // left then cover "Calder", from 11 back to 5.
        Click(190, 20);
        Input.KeyDown(Key.Shift);
        for (int i = 0; i < 6; i++)
            Strike(Key.Left);
        Input.KeyUp(Key.Shift);
        Assert.Equal("Calder", field.selectedText);
        Command(Key.C);
        Strike(Key.Left);
        // Without Shift, Left drops the selection and stays at its left end, 5, instead of moving
        // on to 4.
        Assert.Equal((5, "", "Calder"), (field.caretPosition, field.selectedText, platform.clipboard));

        // Pulled over with the mouse, from the first character on.
        Press(1, 20);
        Move(30, 20);
        Move(199, 20);
        Release(199, 20);
        Assert.Equal("Port Calder", field.selectedText);
        Type("A");
        Command(Key.V);
        Command(Key.V);
        // The typed A replaces the selection. Two pastes would make 13 characters, so the second
        // loses its last one to the limit of 12.
        Assert.Equal("ACalderCalde", field.text);

        // Long enough that the next press doesn't count as a double click with the drag before it.
        // The two clicks that follow do, and select the word.
        Frames(50);
        Click(100, 20);
        Assert.Equal("", field.selectedText);
        Click(100, 20);
        Command(Key.X);
        Assert.Equal(("", "ACalderCalde"), (field.text, platform.clipboard));
        Command(Key.V);
        Command(Key.A);
        Strike(Key.Backspace);
        Assert.Equal("", field.text);

        // All in one frame, as programs do it that type for people.
        static void Command(Key key)
        {
            // Control is up again before the frame runs, so the field must go by what was held
            // when the key went down.
            Input.KeyDown(Key.Control);
            Input.KeyDown(key);
            Input.KeyUp(key);
            Input.KeyUp(Key.Control);
            Frames(1);
        }
    }

    [Fact]
    public void A_key_presses_as_a_second_finger()
    {
        var stick = Clicking(Box("stick", canvas, 0, 0, 100, 100), () => { });
        var swing = Clicking(Box("swing", canvas, 200, 0, 100, 100), () => seen.Add("swing"));
        swing.gameObject.AddComponent<KeyFinger>();
        // Finger 0 stays on the stick to the end, so the key has to come as a touch of its own and
        // must not let go of the stick.
        Press(50, 50);
        Input.KeyDown(Key.Space);
        Frames(1);
        Assert.Equal(2, Input.touches.Count);
        Assert.Equal((SelectionState.Pressed, SelectionState.Pressed), (stick.state, swing.state));
        Input.KeyUp(Key.Space);
        Frames(1);
        Assert.Equal("swing", Seen());
        Assert.Equal(SelectionState.Pressed, stick.state);

        // A stroke shorter than a frame.
        Input.KeyDown(Key.Space);
        Input.KeyUp(Key.Space);
        // Press and release arrive together and must still make a full click, for which a few
        // frames are allowed.
        Frames(3);
        Assert.Equal("swing", Seen());
    }
}
