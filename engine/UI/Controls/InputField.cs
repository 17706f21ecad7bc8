/*
 * Edits one line of text with keyboard, clipboard and pointer, and draws the part that fits. While
 * the field is focused, OnFrame turns input into Insert, Remove and MoveCaret; the first two end
 * in Edit, which stores the text and raises the change event. Each change passes through Show,
 * which picks the visible part and calls PlaceCaret for the caret and the selection bar. Positions
 * are char indices into the whole content, and only firstShown links them to the shown part. Focus
 * and LoseFocus keep isFocused and the static focused field in step.
 */
using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>A line of text to type into. Part of it can be selected, with Shift and the arrows or by pulling over it.</summary>
public class InputField : Selectable, IPointerClick, IBeginDrag, IDrag
{
    /// <summary>
    /// Times are in seconds; selectedAlpha is a share of the text colour's own alpha.
    /// </summary>
    const float firstRepeat = 0.4f,
        nextRepeat = 0.04f,
        blink = 0.5f,
        doubleClick = 0.4f,
        selectedAlpha = 0.25f;

    /// <summary>
    /// The whole text. The text component may hold only a piece of it, so never read the content
    /// back from there.
    /// </summary>
    string content = "";
    /// <summary>
    /// Both are made by PlaceCaret when the field is first focused, and are null until then.
    /// </summary>
    RectTransform? caret,
        marker;

    // The selection reaches from the caret to the place where it was begun.
    int caretAt,
        heldAt,
        firstShown;
    /// <summary>
    /// Only one key repeats at a time: the one pressed last.
    /// </summary>
    Key repeating;
    /// <summary>
    /// The lowest double makes the first click too far from any earlier one to count as a double
    /// click.
    /// </summary>
    double repeatAt,
        caretSince,
        clickedAt = double.MinValue;
    /// <summary>
    /// The text width that Show last worked with; OnLateFrame compares it to notice a new layout.
    /// </summary>
    float room;
    bool wantsFocus;

    /// <summary>The field that is typed into.</summary>
    public static InputField? focused { get; private set; }

    public Text? textComponent
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public Graphic? placeholder
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>0: no limit.</summary>
    public int characterLimit { get; set; }

    /// <summary>Takes nothing but digits.</summary>
    public bool digitsOnly { get; set; }
    public bool isFocused { get; protected set; }
    public UIEvent<string> onValueChanged { get; } = new();

    /// <summary>Comes once when typing ends: with Enter, or with a press elsewhere.</summary>
    public UIEvent<string> onEndEdit { get; } = new();

    public virtual string text
    {
        get => content;
        set
        {
            value ??= "";
            if (characterLimit > 0)
                value = Cut(value, characterLimit);
            if (content == value)
                return;
            content = value;
            // While typing the caret keeps its place if it can: at 5 it goes to 3 when the new
            // text has three chars. Otherwise it goes to the end. Either way the selection is
            // dropped.
            caretAt = heldAt = isFocused ? Math.Min(caretAt, value.Length) : value.Length;
            Show();
            onValueChanged.Invoke(value);
        }
    }

    /// <summary>The number of characters before the caret.</summary>
    public int caretPosition
    {
        get => caretAt;
        set => MoveCaret(value, false);
    }
    /// <summary>
    /// The caret may stand on either side of the place where the selection began, hence Min and
    /// Max.
    /// </summary>
    public string selectedText => content[Math.Min(caretAt, heldAt)..Math.Max(caretAt, heldAt)];

    public void Select(int from, int to)
    {
        // The first call drops the old selection and sets its fixed end, the second moves the
        // caret alone. Select(5, 2) leaves the caret at 2.
        MoveCaret(from, false);
        MoveCaret(to, true);
    }

    void MoveCaret(int to, bool selects)
    {
        // Callers may pass any number; it ends between 0 and the length.
        caretAt = Math.Clamp(to, 0, content.Length);
        if (!selects)
            heldAt = caretAt;
        Show();
    }

    protected override bool isChosen => isFocused;

    /// <summary>No longer than the limit, and never half a character.</summary>
    static string Cut(string value, int length)
    {
        if (value.Length <= length)
            return value;
        // In "ab" followed by an emoji, the emoji takes indices 2 and 3. A cut to 3 would keep its
        // first half, so it becomes 2.
        if (length > 0 && char.IsHighSurrogate(value[length - 1]))
            length--;
        // Insert passes a negative length when the text is already over the limit; nothing is left
        // then.
        return value[..Math.Max(0, length)];
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        // A press only moves the caret of a field already in use. With Shift the fixed end stays
        // and the selection grows.
        if (isFocused)
            MoveCaret(CharacterAt(e.position), With(Key.Shift));
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!isActiveAndEnabled || !IsInteractable())
            return;
        if (!isFocused)
        {
            Focus();
            // After Focus, which puts the caret at the end.
            caretPosition = CharacterAt(e.position);
        }
        if (Clock.preciseRealTime - clickedAt < doubleClick)
            Select(0, content.Length);
        clickedAt = Clock.preciseRealTime;
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (isFocused)
            return;
        Focus();
        // The selection starts where the press was, not where the pointer has got to by now. In a
        // focused field OnPointerDown has already set that end.
        caretPosition = CharacterAt(e.pressPosition);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (isFocused)
            MoveCaret(CharacterAt(e.position), true);
    }

    /// <summary>Begins typing, at the end of the text.</summary>
    public void Focus()
    {
        if (isFocused || !isActiveAndEnabled || !IsInteractable())
            return;
        // Makes this the selected object; when it is deselected, OnDeselect ends the typing.
        EventSystem.current?.Select(gameObject);
        isFocused = true;
        focused = this;
        caretAt = heldAt = content.Length;
        caretSince = Clock.preciseRealTime;
        UpdateState();
        Show();
    }

    /// <summary>For another try after a refusal: typing goes on as soon as nothing covers the field, such as the message that tells of it.</summary>
    public void FocusAgain() => wantsFocus = !isFocused;

    /// <summary>Ends typing.</summary>
    public void EndEdit()
    {
        if (!isFocused)
            return;
        // Focus is given up before the event, so a listener can call FocusAgain, which does
        // nothing for a field that still has focus.
        LoseFocus();
        onEndEdit.Invoke(content);
    }

    void LoseFocus()
    {
        // The view also goes back to the start of the text, and the selection is dropped.
        isFocused = false;
        if (focused == this)
            focused = null;
        (firstShown, heldAt) = (0, caretAt);
        UpdateState();
        Show();
    }

    public override void OnDeselect() => EndEdit();

    protected override void OnWake() => Show();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A pending wish for focus must not come true when the field is shown again.
        wantsFocus = false;
        // A field that is closed with its panel ends without an event.
        if (isFocused)
            LoseFocus();
    }

    protected override void OnFrame()
    {
        if (!isFocused)
            return;
        // Joined first, so the two halves of a surrogate pair meet again before Insert goes
        // through the runes.
        if (Input.typedText.Count > 0)
            Insert(string.Concat(Input.typedText));
        // AltGr is reported as Control, and types characters.
        else if (With(Key.Control))
            Command();
        // At the start of the text Before gives 0, the range is empty, and nothing happens.
        if (Strikes(Key.Backspace))
            Remove(Before(caretAt), caretAt);
        if (Strikes(Key.Delete))
            Remove(caretAt, After(caretAt));
        // Without Shift an arrow first leaves the selection: with 2 to 6 selected, Left goes to 2
        // and Right to 6.
        bool selects = With(Key.Shift),
            leaves = !selects && caretAt != heldAt;
        if (Strikes(Key.Left))
            MoveCaret(leaves ? Math.Min(caretAt, heldAt) : Before(caretAt), selects);
        if (Strikes(Key.Right))
            MoveCaret(leaves ? Math.Max(caretAt, heldAt) : After(caretAt), selects);
        if (Input.WentDown(Key.Home))
            MoveCaret(0, selects);
        if (Input.WentDown(Key.End))
            MoveCaret(content.Length, selects);
        if (Input.WentDown(Key.Enter))
        {
            EndEdit();
            // Blink would switch the caret on again, which EndEdit has just hidden.
            return;
        }
        Blink();
    }

    /// <summary>Also count a key pressed in this frame: scripted input releases it at once.</summary>
    static bool With(Key key) => Input.IsHeld(key) || Input.WentUp(key);

    void Command()
    {
        if (Input.WentDown(Key.A))
            Select(0, content.Length);
        if (Input.WentDown(Key.V))
            Insert(Host.platform?.clipboard ?? "");
        // Copying and cutting need a selection; without one the clipboard stays as it was.
        if (!Input.WentDown(Key.C) && !Input.WentDown(Key.X) || caretAt == heldAt)
            return;
        if (Host.platform != null)
            Host.platform.clipboard = selectedText;
        // The empty range does not matter, since Remove takes the selection, and there is one
        // here.
        if (Input.WentDown(Key.X))
            Remove(caretAt, caretAt);
    }

    /// <summary>Just pressed, or held long enough to repeat.</summary>
    bool Strikes(Key key)
    {
        // A key pressed at 10.0 strikes at once, again from 10.4, and then every 0.04 seconds at
        // most. It strikes no more than once a frame, since the next time counts from now.
        double now = Clock.preciseRealTime;
        if (Input.WentDown(key))
            (repeating, repeatAt) = (key, now + firstRepeat);
        else if (repeating != key || !Input.IsHeld(key) || now < repeatAt)
            return false;
        else
            repeatAt = now + nextRepeat;
        return true;
    }

    // The caret moves by grapheme clusters.
    int After(int at) => at >= content.Length ? at : at + StringInfo.GetNextTextElementLength(content.AsSpan(at));

    int Before(int at)
    {
        // Clusters can only be measured forwards, so this walks from the start. With a, e plus a
        // combining accent, and b, the clusters begin at 0, 1 and 3: Before(3) gives 1, and
        // Before(0) gives 0.
        int before = 0;
        for (int next = 0; next < at; next = After(next))
            before = next;
        return before;
    }

    /// <summary>Puts a text in place of the selection.</summary>
    void Insert(string typed)
    {
        // Applies to typed and pasted text alike; text set from code does not come through here.
        typed = string.Concat(typed.EnumerateRunes().Where(r => digitsOnly ? r.IsAscii && Rune.IsDigit(r) : Fonts.CanShow(r)));
        int from = Math.Min(caretAt, heldAt),
            to = Math.Max(caretAt, heldAt);
        // The selection makes room, as it is replaced: limit 10, nine chars and three selected
        // leave 4.
        if (characterLimit > 0)
            typed = Cut(typed, characterLimit - content.Length + to - from);
        // When nothing is left to insert, the selection stays too.
        if (typed.Length > 0)
            Edit(content[..from] + typed + content[to..], from + typed.Length);
    }

    /// <summary>Takes out the selection, or without one these characters.</summary>
    void Remove(int from, int to)
    {
        if (caretAt != heldAt)
            (from, to) = (Math.Min(caretAt, heldAt), Math.Max(caretAt, heldAt));
        if (from < to)
            Edit(content.Remove(from, to - from), from);
    }

    void Edit(string value, int caretAfter)
    {
        // Goes past the text property, which would choose the caret's place itself.
        content = value;
        caretAt = heldAt = caretAfter;
        Show();
        onValueChanged.Invoke(value);
    }

    // What is seen

    void Show()
    {
        if (placeholder != null)
            placeholder.enabled = content.Length == 0;
        if (textComponent == null)
            return;
        // What people type is shown as it is, on one line.
        (textComponent.wrap, textComponent.markup, textComponent.text) = (false, false, content);
        // The whole text has to be in the component up to here and during the loops below, because
        // Width measures by indices into the whole. A caret left of the view pulls the view back
        // to it.
        firstShown = Math.Min(firstShown, caretAt);
        int end = content.Length;
        room = textComponent.rectTransform.width;
        if (room > 0 && textComponent.preferredWidth > room)
        {
            // Moves the start on, one cluster at a time, until the caret fits. With 30 characters
            // of width 10, room for 200 and the caret at the end, characters 10 to 30 are shown.
            if (isFocused)
                while (firstShown < caretAt && Width(firstShown, caretAt) > room)
                    firstShown = After(firstShown);
            // Then takes clusters off the end until the rest fits; the caret is already inside.
            while (end > firstShown && Width(firstShown, end) > room)
                end = Before(end);
            textComponent.text = content[firstShown..end];
        }
        else
            firstShown = 0;
        PlaceCaret();
    }

    float Width(int from, int to) => textComponent!.CaretAt(to).X - textComponent.CaretAt(from).X;

    int CharacterAt(Vector2 point)
    {
        if (textComponent == null)
            return content.Length;
        var at = textComponent.rectTransform.WorldToLocal(new(point, 0));
        // IndexAt counts within the shown part, so the hidden start is added.
        return firstShown + textComponent.IndexAt(new(at.X, at.Y));
    }

    void PlaceCaret()
    {
        if (!isFocused)
        {
            caret?.gameObject.SetActive(false);
            marker?.gameObject.SetActive(false);
            return;
        }
        caret ??= Bar("Caret", 0.5f);
        marker ??= Bar("Selection", 0);
        // Show has brought the caret into view, but the other end may lie outside. With firstShown
        // 10 and heldAt 3, -7 becomes 0, and the bar starts at the left edge of the view.
        Vector2 at = textComponent!.CaretAt(caretAt - firstShown),
            held = textComponent.CaretAt(Math.Clamp(heldAt - firstShown, 0, textComponent.text.Length));
        float height = textComponent.fontSize * 1.2f;
        (caret.anchoredPosition, caret.sizeDelta) = (at, new(2, height));
        (marker.anchoredPosition, marker.sizeDelta) = (Vector2.Min(at, held), new(MathF.Abs(at.X - held.X), height));
        caret.GetComponent<Image>()!.color = textComponent.color;
        marker.GetComponent<Image>()!.color = textComponent.color.WithAlpha(textComponent.color.a * selectedAlpha);
        // Starts the blinking anew, so the caret is visible after each move.
        caretSince = Clock.preciseRealTime;
        caret.gameObject.SetActive(true);
        marker.gameObject.SetActive(caretAt != heldAt);
    }

    RectTransform Bar(string name, float pivot)
    {
        var made = new GameObject(name, textComponent!.transform).AddComponent<RectTransform>();
        // Otherwise the bars could catch presses meant for the field.
        made.gameObject.AddComponent<Image>().raycastTarget = false;
        // Anchored at the text's pivot, so that positions from CaretAt can be used as they are.
        made.anchorMin = made.anchorMax = textComponent.rectTransform.pivot;
        // The caret is centred on its place, the selection bar starts at it, and both reach
        // upwards from there.
        made.pivot = new(pivot, 0);
        return made;
    }

    protected override void OnLateFrame()
    {
        // Late, or the Return that closed the message would also end the typing.
        if (wantsFocus && (focused != null || EventSystem.IsReachable(this)))
        {
            // The wish also ends when another field has taken the focus meanwhile; that one keeps
            // it.
            wantsFocus = false;
            if (focused == null)
                Focus();
        }
        // Another width holds another part of the text.
        if (textComponent != null && textComponent.rectTransform.width != room)
            Show();
    }

    void Blink()
    {
        // On for the first half of each second: 0.3 after the last move it shows, at 0.7 it is
        // hidden, at 1.2 it shows again.
        if (caret != null)
            caret.gameObject.SetActive((Clock.preciseRealTime - caretSince) % (blink * 2) < blink);
    }
}
