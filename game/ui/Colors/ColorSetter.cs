/// <summary>Paints other objects of a panel by state; follows the button or toggle beside it when asked to. No layout uses it yet.</summary>
public partial class ColorSetter : Component, ISelect, IDeselect, IPointerDown, IPointerUp
{
    public enum State
    {
        Normal,
        Highlight,
        Press,
        Disable,
        Custom0,
        Custom1,
        Custom2,
        Custom3,
        Custom4,
        Custom5,
        Custom6,
        Custom7,
        Custom8,
        Custom9,
    }

    public enum Effect
    {
        None,
        Outline,
        Shadow,
    }

    public enum FontStyle
    {
        None = -1,
        Midium = 0,
        Bold = 1,
        Max = 2,
    }

    /// <summary>Reacts to the pointer, the selection and the interactable flag; otherwise it paints only what callers ask for.</summary>
    public bool mIsInteractable;
    /// <summary>
    /// Several units may share a state, and all of them are painted together. A state without units
    /// leaves the objects as they are.
    /// </summary>
    public List<ColorUnit> mList = [];
    /// <summary>
    /// The second flag holds the control's interactable value as last seen, so that OnFrame can
    /// notice a change.
    /// </summary>
    bool mInit,
        mParentEnable = true;
    Button? mButton;
    Toggle? mToggle;

    public List<ColorUnit> colors => mList;

    /// <summary>
    /// Repaints at each enabling, whatever state was shown before, and makes a later Init do
    /// nothing.
    /// </summary>
    protected override void OnEnabled()
    {
        mInit = true;
        StartColor();
    }

    /// <summary>
    /// Lets a caller paint before the first enabling. Only the first call works, and none does once
    /// the component has been enabled.
    /// </summary>
    public void Init()
    {
        if (mInit)
            return;
        mInit = true;
        StartColor();
    }

    void StartColor()
    {
        mButton = GetComponent<Button>();
        mToggle = GetComponent<Toggle>();
        mParentEnable = ControlEnabled;
        // The start goes through Apply, which also reaches colour blocks and canvas groups. Later
        // changes from the pointer, selection or lock go through ApplyGraphic and touch only
        // images and texts.
        SetColor(mIsInteractable && !mParentEnable ? State.Disable : State.Normal);
    }

    /// <summary>
    /// A toggle is asked before a button. With neither, the object counts as enabled.
    /// </summary>
    bool ControlEnabled => mToggle?.interactable ?? mButton?.interactable ?? true;

    protected override void OnFrame()
    {
        if (ControlEnabled == mParentEnable)
            return;
        // The two values differ here, so flipping the flag equals storing the new one. It is
        // tracked even while mIsInteractable is off, so switching that on later doesn't replay an
        // old change.
        mParentEnable = !mParentEnable;
        if (mIsInteractable)
            SetColorGraphics(mParentEnable ? State.Normal : State.Disable);
    }

    public void OnSelect()
    {
        if (mIsInteractable)
            SetColorGraphics(State.Highlight);
    }

    public void OnDeselect() => Follow(State.Normal);

    public void OnPointerDown(PointerEvent e) => Follow(State.Press);

    /// <summary>
    /// Letting go leads to the highlight, not to normal; OnDeselect brings normal back.
    /// </summary>
    public void OnPointerUp(PointerEvent e) => Follow(State.Highlight);

    void Follow(State state)
    {
        // An object without a button passes this test too, because the pattern matches only an
        // existing button that is not interactable.
        if (mIsInteractable && mButton is not { interactable: false })
            SetColorGraphics(state);
    }

    /// <summary>Null when the state has no entry.</summary>
    List<ColorUnit>? FindUnits(State state) => mList.FindAll(u => u.mState == state) is { Count: > 0 } found ? found : null;

    public void SetColor(State state) => SetColor(FindUnits(state));

    void SetColorGraphics(State state) => SetColorGraphics(FindUnits(state));

    void SetColor(List<ColorUnit>? units)
    {
        // A unit with registered data but no target is logged and skipped. One with neither goes
        // to Apply, which finds no component and does nothing.
        foreach (var unit in units ?? [])
            if (unit.target == null && (unit.isRegisterColor || unit.isRegisterEffect))
                Engine.Log.Info($"not exist mTarget : {this}");
            else
                unit.Apply();
    }

    void SetColorGraphics(List<ColorUnit>? units) => units?.ForEach(static u => u.ApplyGraphic());

    /// <summary>
    /// Looks for the setter on the object itself, not on its children. A missing object or setter
    /// is ignored.
    /// </summary>
    public static void SetColor(GameObject? go, State state) => go?.GetComponent<ColorSetter>()?.SetColor(state);

    public static void SetColorGraphics(GameObject? go, State state) => go?.GetComponent<ColorSetter>()?.SetColorGraphics(state);

    // Nothing in the game uses these.
    public bool isInteractable => mIsInteractable;

    public ColorUnit? FindUnit(State state) => mList.Find(u => u.mState == state);

    /// <summary>
    /// Changes only the flags; the new choice shows at the next painting.
    /// </summary>
    public void SetRegistedColorAll(bool isUse) => mList.ForEach(u => u.isRegisterColor = isUse);

    public void SetRegistedEffectAll(bool isUse) => mList.ForEach(u => u.isRegisterEffect = isUse);

    void SetColorSelectable(State state) => FindUnits(state)?.ForEach(static u => u.ApplySelectable());

    void SetColorCanvasGroup(State state) => FindUnits(state)?.ForEach(static u => u.ApplyCanvasGroup());
}

/// <summary>Sets the state of the colour setter on a control's object, if it has one.</summary>
public static class ColorSetterUtil
{
    // Nothing in the game uses these.
    public static void SetColorSetter(GameObject? go, ColorSetter.State state) => ColorSetter.SetColor(go, state);

    public static void SetColorSetter(MaskableGraphic? graphic, ColorSetter.State state) =>
        ColorSetter.SetColor(graphic?.gameObject, state);

    public static void SetColorSetter(Selectable? control, ColorSetter.State state) => ColorSetter.SetColor(control?.gameObject, state);

    /// <summary>
    /// The graphic only leads to the setter beside it. What gets painted are the targets of that
    /// setter's units, which may be other objects.
    /// </summary>
    public static void SetColorSetter_Graphics(MaskableGraphic? graphic, ColorSetter.State state) =>
        ColorSetter.SetColorGraphics(graphic?.gameObject, state);

    public static void SetColorSetter_Graphics(Selectable? control, ColorSetter.State state) =>
        ColorSetter.SetColorGraphics(control?.gameObject, state);
}
