/// <summary>Lets a developer try the test stick, and shows what it reports.</summary>
public sealed class StickToolUI : Component
{
    public RectTransform area = null!;
    public GameObject knob = null!;
    public ValueList values = null!;
    public Text label_Direction = null!,
        label_Report = null!;

    readonly Joystick_dev_dev stick = new();
    bool usesMouseEvents;

    /// <summary>
    /// Worked out anew at each read, so it follows a change of layout or window.
    /// </summary>
    Rect areaOnScreen => Rect.Between(ToScreen(area.rect.min), ToScreen(area.rect.max));

    protected override void OnStart()
    {
        // Comes before the rest, as Init resets the sensitivity and isDragable that the rows below
        // show.
        stick.Init(knob, areaOnScreen, areaOnScreen.center);
        stick.onStickBegin = input => Show(nameof(stick.onStickBegin), input, input.deltaPosition);
        stick.onStickMove = input => Show(nameof(stick.onStickMove), input, input.deltaPosition);
        // The input still holds the last deflection here, so zero is passed to bring the knob back
        // to the centre.
        stick.onStickEnd = input => Show(nameof(stick.onStickEnd), input, Vector2.Zero);
        values.AddFloat("sensitivity", () => stick.sensitivity, scale => stick.sensitivity = scale, scale => scale > 0);
        values.AddSwitch("isDragable", () => stick.isDragable, isOn => stick.isDragable = isOn);
        values.AddSwitch("OnMouseEvent", () => usesMouseEvents, isOn => usesMouseEvents = isOn);
        values.Refresh();
        Show("", stick.inputData, Vector2.Zero);
    }

    protected override void OnFrame()
    {
        // Before the input is read, so that pointers are measured against the area as it is in
        // this frame.
        stick.OnResize(areaOnScreen, areaOnScreen.center);
        if (usesMouseEvents)
            stick.OnMouseEvent();
        else
            stick.OnUpdate();
    }

    protected override void OnDestroyed() => stick.Clear();

    /// <summary>
    /// Turns the input into text at once, since the stick reuses the same object for its next
    /// report. The knob is placed from the stick's centre, so with a high sensitivity it can leave
    /// the area.
    /// </summary>
    void Show(string callback, Joystick_dev_dev.InputEvent input, Vector2 knobOffset)
    {
        stick.position = new(stick.centerPosition + knobOffset, 0);
        label_Direction.text = input.controllerDir.ToString();
        string[] lines =
        [
            callback,
            $"{input.inputType}",
            $"{input.touchPhase}",
            $"{input.fingerID}",
            Pair(input.controlPoint),
            Pair(input.deltaPosition),
        ];
        label_Report.text = string.Join('\n', lines);

        // In whole units: 12.6 is shown as 13.
        static string Pair(Vector2 v) => $"{v.X:0}, {v.Y:0}";
    }

    Vector2 ToScreen(Vector2 local) => area.LocalToWorld(new(local, 0)).AsVector2();
}
