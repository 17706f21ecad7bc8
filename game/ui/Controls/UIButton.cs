namespace Tarq.UI;

/// <summary>What follows the state of a button or toggle.</summary>
public class StateTarget
{
    public GameObject? mTarget;
    ColorUnit? mNormal = new(State.Normal),
        mPressed = new(State.Pressed),
        mDisable = new(State.Disabled);

    /// <summary>The target holds its own colours: it is only told the state.</summary>
    public void UpdateState(State state) => mTarget?.GetComponent<IStateHandler>()?.UpdateState(state, false);

    // Nothing in the game uses these.
    public void SetNormal() => mNormal?.Set(mTarget);

    public void SetPressed() => mPressed?.Set(mTarget);

    public void SetDisabled() => mDisable?.Set(mTarget);
}

/// <summary>A button that shrinks while it is pressed, and tells other controls its state.</summary>
public class UIButton : Button, IStateHandler
{
    public class ColorOptions : StateTarget
    {
        public void UpdateState(int state) => mTarget?.GetComponent<IStateHandler>()?.UpdateState(state, false);
    }

    public List<ColorOptions>? mColorOptions = [];
    public bool mUseTween = true;
    readonly PressFeedback feedback;

    /// <summary>The screen shows it as pressed, as the chosen one of several: a touch of the user's doesn't end that.</summary>
    bool isMarked;

    public UIButton() => feedback = new(this);

    public void UpdateState(State state, bool applyChild)
    {
        isMarked = state == State.Pressed;
        mColorOptions?.ForEach(o => o.UpdateState(state));
        if (applyChild)
            UIUtil.UpdateChildState(transform, state, true);
    }

    public void UpdateState(int state, bool applyChild)
    {
        mColorOptions?.ForEach(o => o.UpdateState(state));
        if (applyChild)
            UIUtil.UpdateChildState(transform, state, true);
    }

    void ShowMark()
    {
        if (isMarked)
            mColorOptions?.ForEach(static o => o.UpdateState(State.Pressed));
    }

    protected override void OnStart()
    {
        feedback.Begin(SelectionState.Normal, mColorOptions, mUseTween);
        ShowMark();
    }

    protected override void DoStateTransition(SelectionState state, bool instant)
    {
        base.DoStateTransition(state, instant);
        feedback.Change(state, SelectionState.Normal, mColorOptions);
    }

    protected override void OnDisabled()
    {
        feedback.Rest(SelectionState.Normal, mColorOptions);
        ShowMark();
        base.OnDisabled();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        OnEvent(SelectionState.Pressed);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        OnEvent(SelectionState.Normal);
        ShowMark();
    }

    void OnEvent(SelectionState state) => feedback.Show(state, mColorOptions, mUseTween);

    // Nothing in the game uses this.
    public void DoScale(float scale) => feedback.DoScale(scale, mUseTween);
}

/// <summary>A toggle with the same feedback; while it is on it keeps the pressed look.</summary>
public class UIToggle : Toggle
{
    public class ColorOptions : StateTarget;

    public List<ColorOptions>? mColorOptions = [];
    public bool mUseTween;
    readonly PressFeedback feedback;

    public UIToggle() => feedback = new(this);

    SelectionState resting => isOn ? SelectionState.Pressed : SelectionState.Normal;

    protected override void OnWake()
    {
        base.OnWake();
        onValueChanged.AddListener(OnToggle);
    }

    protected override void OnStart() => feedback.Begin(resting, mColorOptions, mUseTween);

    public void OnToggle(bool isOn) => OnEvent(isOn ? SelectionState.Pressed : SelectionState.Normal);

    protected override void DoStateTransition(SelectionState state, bool instant)
    {
        base.DoStateTransition(state, instant);
        feedback.Change(state, resting, mColorOptions);
    }

    protected override void OnDisabled()
    {
        feedback.Rest(resting, mColorOptions);
        base.OnDisabled();
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        OnEvent(SelectionState.Pressed);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        OnEvent(resting);
    }

    void OnEvent(SelectionState state) => feedback.Show(state, mColorOptions, mUseTween);

    // Nothing in the game uses this.
    public void DoScale(float scale) => feedback.DoScale(scale, mUseTween);
}

/// <summary>What buttons and toggles share: they have no base class of their own.</summary>
sealed class PressFeedback(Selectable control)
{
    const float pressedScale = 0.95f;
    bool isLocked,
        isPressed;
    Routine? scaling;

    static float ScaleOf(SelectionState state) => state == SelectionState.Pressed ? pressedScale : 1;

    static void Tell(SelectionState state, IReadOnlyList<StateTarget>? targets)
    {
        State? told = state switch
        {
            SelectionState.Normal => State.Normal,
            SelectionState.Pressed => State.Pressed,
            SelectionState.Disabled => State.Disabled,
            _ => null,
        };
        if (told == null)
            return;
        foreach (var target in targets ?? [])
            target.UpdateState(told.Value);
    }

    /// <summary>Repeats the state once the labels exist: they wake after the button, in their plain colours.</summary>
    public void Begin(SelectionState resting, IReadOnlyList<StateTarget>? targets, bool useTween)
    {
        if (isLocked)
            Tell(SelectionState.Disabled, targets);
        else if (resting == SelectionState.Pressed)
            Show(resting, targets, useTween);
    }

    /// <summary>Answers a press or a change of value.</summary>
    public void Show(SelectionState state, IReadOnlyList<StateTarget>? targets, bool useTween)
    {
        if (!control.IsInteractable() || targets == null)
            return;
        isPressed = state == SelectionState.Pressed;
        Tell(state, targets);
        DoScale(ScaleOf(state), useTween);
    }

    /// <summary>
    /// Follows the lock of the control. A pointer that only passes over it changes nothing: the screen may have given it
    /// another look, as a chosen tab has.
    /// </summary>
    public void Change(SelectionState state, SelectionState resting, IReadOnlyList<StateTarget>? targets)
    {
        bool wasLocked = isLocked;
        isLocked = state == SelectionState.Disabled;
        if (isLocked)
        {
            Tell(state, targets);
            Finish(resting);
        }
        else if (wasLocked)
            Tell(resting, targets);
    }

    /// <summary>A control that is hidden in the middle of a press must not stay small and dark.</summary>
    public void Rest(SelectionState resting, IReadOnlyList<StateTarget>? targets)
    {
        if (isPressed)
            Tell(resting, targets);
        Finish(resting);
    }

    void Finish(SelectionState resting)
    {
        isPressed = false;
        if (scaling == null)
            return;
        scaling.Stop();
        scaling = null;
        control.transform.localScale = new Vector3(ScaleOf(resting), ScaleOf(resting), 1);
    }

    public void DoScale(float scale, bool useTween)
    {
        if (!useTween)
            return;
        scaling?.Stop();
        scaling = Tween.Scale(control, new Vector3(scale, scale, 1), 0.1f, Ease.OutBack);
    }
}
