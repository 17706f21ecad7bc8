using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A line of text to type into.</summary>
public class InputField : Selectable, IPointerClick
{
    const float firstRepeat = 0.4f, nextRepeat = 0.04f, blink = 0.5f;

    string content = "";
    Text? line;
    Graphic? hint;
    RectTransform? caret;
    int caretAt, firstShown;
    Key repeating;
    double repeatAt, caretSince;
    float room;

    /// <summary>The field that is typed into.</summary>
    public static InputField? focused { get; private set; }

    public Text? textComponent { get => line; set { line = value; Show(); } }
    /// <summary>Shown while the field is empty.</summary>
    public Graphic? placeholder { get => hint; set { hint = value; Show(); } }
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
            value = Cut(value ?? "");
            if (content == value) return;
            content = value;
            caretAt = isFocused ? Math.Min(caretAt, value.Length) : value.Length;
            Show();
            onValueChanged.Invoke(value);
        }
    }

    /// <summary>The number of characters before the caret.</summary>
    public int caretPosition { get => caretAt; set { caretAt = Math.Clamp(value, 0, content.Length); Show(); } }

    protected override bool isChosen => isFocused;

    string Cut(string value)
    {
        if (characterLimit <= 0 || value.Length <= characterLimit) return value;
        int length = characterLimit;
        if (char.IsHighSurrogate(value[length - 1])) length--;
        return value[..length];
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!isActiveAndEnabled || !IsInteractable()) return;
        Focus();
        caretPosition = CharacterAt(e.position);
    }

    /// <summary>Begins typing, at the end of the text.</summary>
    public void Focus()
    {
        if (isFocused || !isActiveAndEnabled || !IsInteractable()) return;
        EventSystem.current?.Select(gameObject);
        isFocused = true;
        focused = this;
        caretAt = content.Length;
        caretSince = Clock.preciseRealTime;
        UpdateState();
        Show();
    }

    /// <summary>Ends typing.</summary>
    public void EndEdit()
    {
        if (!isFocused) return;
        LoseFocus();
        onEndEdit.Invoke(content);
    }

    void LoseFocus()
    {
        isFocused = false;
        if (focused == this) focused = null;
        firstShown = 0;
        UpdateState();
        Show();
    }

    public override void OnDeselect() => EndEdit();

    protected override void OnWake() => Show();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A field that is closed with its panel ends without an event.
        if (isFocused) LoseFocus();
    }

    protected override void OnFrame()
    {
        if (!isFocused) return;
        if (Input.typedText.Count > 0) Insert(string.Concat(Input.typedText));
        if (Input.IsHeld(Key.Control) && Input.WentDown(Key.V)) Insert(Host.platform?.clipboard ?? "");
        if (Strikes(Key.Backspace) && caretAt > 0) Remove(Before(caretAt), caretAt);
        if (Strikes(Key.Delete) && caretAt < content.Length) Remove(caretAt, After(caretAt));
        if (Strikes(Key.Left)) caretPosition = Before(caretAt);
        if (Strikes(Key.Right)) caretPosition = After(caretAt);
        if (Input.WentDown(Key.Home)) caretPosition = 0;
        if (Input.WentDown(Key.End)) caretPosition = content.Length;
        if (Input.WentDown(Key.Enter))
        {
            EndEdit();
            return;
        }
        Blink();
    }

    /// <summary>Went down, or is held long enough to count again.</summary>
    bool Strikes(Key key)
    {
        double now = Clock.preciseRealTime;
        if (Input.WentDown(key)) (repeating, repeatAt) = (key, now + firstRepeat);
        else if (repeating != key || !Input.IsHeld(key) || now < repeatAt) return false;
        else repeatAt = now + nextRepeat;
        return true;
    }

    // One step is one character as a person sees it, whatever it is made of.
    int After(int at) => at >= content.Length ? at : at + StringInfo.GetNextTextElementLength(content.AsSpan(at));

    int Before(int at)
    {
        int before = 0;
        for (int next = 0; next < at; next = After(next)) before = next;
        return before;
    }

    void Insert(string typed)
    {
        typed = string.Concat(typed.Where(c => digitsOnly ? char.IsAsciiDigit(c) : !char.IsControl(c)));
        if (characterLimit > 0 && typed.Length > characterLimit - content.Length) typed = typed[..Math.Max(0, characterLimit - content.Length)];
        if (typed.Length == 0) return;
        Edit(content.Insert(caretAt, typed), caretAt + typed.Length);
    }

    void Remove(int from, int to) => Edit(content.Remove(from, to - from), from);

    void Edit(string value, int caretAfter)
    {
        content = value;
        caretAt = caretAfter;
        Show();
        onValueChanged.Invoke(value);
    }

    // What is seen

    void Show()
    {
        if (hint != null) hint.enabled = content.Length == 0;
        if (line == null) return;
        // What people type is shown as it is, on one line.
        (line.wrap, line.markup, line.text) = (false, false, content);
        firstShown = Math.Min(firstShown, caretAt);
        int end = content.Length;
        room = line.rectTransform.width;
        if (room > 0 && line.preferredWidth > room)
        {
            if (isFocused) while (firstShown < caretAt && Width(firstShown, caretAt) > room) firstShown = After(firstShown);
            while (end > firstShown && Width(firstShown, end) > room) end = Before(end);
            line.text = content[firstShown..end];
        }
        else firstShown = 0;
        PlaceCaret();
    }

    float Width(int from, int to) => line!.CaretAt(to).X - line.CaretAt(from).X;

    int CharacterAt(Vector2 point)
    {
        if (line == null) return content.Length;
        var at = line.rectTransform.WorldToLocal(new(point, 0));
        return firstShown + line.IndexAt(new(at.X, at.Y));
    }

    void PlaceCaret()
    {
        if (!isFocused)
        {
            caret?.gameObject.SetActive(false);
            return;
        }
        if (caret == null)
        {
            caret = new GameObject("Caret", line!.transform).AddComponent<RectTransform>();
            caret.gameObject.AddComponent<Image>().raycastTarget = false;
            caret.anchorMin = caret.anchorMax = line.rectTransform.pivot;
            caret.pivot = new(0.5f, 0);
        }
        caret.GetComponent<Image>()!.color = line!.color;
        caret.sizeDelta = new(2, line.fontSize * 1.2f);
        caret.anchoredPosition = line.CaretAt(caretAt - firstShown);
        caretSince = Clock.preciseRealTime;
        caret.gameObject.SetActive(true);
    }

    /// <summary>Another width holds another part of the text.</summary>
    protected override void OnLateFrame()
    {
        if (line != null && line.rectTransform.width != room) Show();
    }

    void Blink()
    {
        if (caret != null) caret.gameObject.SetActive((Clock.preciseRealTime - caretSince) % (blink * 2) < blink);
    }
}
