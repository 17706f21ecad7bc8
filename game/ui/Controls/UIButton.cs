namespace Tarq.UI;

/// <summary>What follows the state of a button or toggle.</summary>
public class StateTarget
{
    public GameObject? mTarget;
    public ColorUnit? mNormal = new(State.Normal), mPressed = new(State.Pressed), mDisable = new(State.Disabled);

    public void SetNormal() => mNormal?.Set(mTarget);
    public void SetPressed() => mPressed?.Set(mTarget);
    public void SetDisabled() => mDisable?.Set(mTarget);

    /// <summary>The target holds its own colours: it is only told the state.</summary>
    public void UpdateState(State state) => mTarget?.GetComponent<IStateHandler>()?.UpdateState(state, false);
}

/// <summary>A button that gives way under the finger and tells other controls its state.</summary>
public class UIButton : Button, IStateHandler
{
    public class ColorOptions : StateTarget
    {
        public void UpdateState(int state) => mTarget?.GetComponent<IStateHandler>()?.UpdateState(state, false);
    }

    public List<ColorOptions>? mColorOptions = [];
    public bool mUseTween = true;
    Routine? scaling;

    public void UpdateState(State state, bool applyChild)
    {
        mColorOptions?.ForEach(o => o.UpdateState(state));
        if (applyChild) UIUtil.UpdateChildState(transform, state, true);
    }

    public void UpdateState(int state, bool applyChild)
    {
        mColorOptions?.ForEach(o => o.UpdateState(state));
        if (applyChild) UIUtil.UpdateChildState(transform, state, true);
    }

    protected override void DoStateTransition(SelectionState state, bool instant)
    {
        base.DoStateTransition(state, instant);
        if (PressFeedback.Lasting(state) is { } told) mColorOptions?.ForEach(o => o.UpdateState(told));
        if (state == SelectionState.Disabled) PressFeedback.Finish(this, 1, ref scaling);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        PressFeedback.Finish(this, 1, ref scaling);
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
    }

    public void OnEvent(SelectionState state)
    {
        if (!IsInteractable() || mColorOptions == null) return;
        if (PressFeedback.Told(state) is { } told) mColorOptions.ForEach(o => o.UpdateState(told));
        DoScale(state == SelectionState.Pressed ? PressFeedback.pressedScale : 1);
    }

    public void DoScale(float scale)
    {
        if (mUseTween) PressFeedback.Scale(this, scale, ref scaling);
    }
}

/// <summary>A toggle with the same feedback; while it is on it keeps the pressed look.</summary>
public class UIToggle : Toggle
{
    public class ColorOptions : StateTarget;

    public List<ColorOptions>? mColorOptions = [];
    public bool mUseTween;
    Routine? scaling;

    protected override void OnWake()
    {
        base.OnWake();
        onValueChanged.AddListener(OnToggle);
    }

    public void OnToggle(bool isOn) => OnEvent(isOn ? SelectionState.Pressed : SelectionState.Normal);

    protected override void DoStateTransition(SelectionState state, bool instant)
    {
        base.DoStateTransition(state, instant);
        if (PressFeedback.Lasting(state) is { } told) mColorOptions?.ForEach(o => o.UpdateState(told));
        if (state == SelectionState.Disabled) PressFeedback.Finish(this, isOn ? PressFeedback.pressedScale : 1, ref scaling);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        PressFeedback.Finish(this, isOn ? PressFeedback.pressedScale : 1, ref scaling);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        OnEvent(SelectionState.Pressed);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        OnToggle(isOn);
    }

    public void OnEvent(SelectionState state)
    {
        if (!IsInteractable() || mColorOptions == null) return;
        if (PressFeedback.Told(state) is { } told) mColorOptions.ForEach(o => o.UpdateState(told));
        DoScale(state == SelectionState.Pressed ? PressFeedback.pressedScale : 1);
    }

    public void DoScale(float scale)
    {
        if (mUseTween) PressFeedback.Scale(this, scale, ref scaling);
    }
}

/// <summary>What buttons and toggles share: they have no base class of their own.</summary>
static class PressFeedback
{
    public const float pressedScale = 0.95f;

    /// <summary>The colour state that a change of the control's own state brings.</summary>
    public static State? Lasting(SelectionState state) => state switch
    {
        SelectionState.Disabled => State.Disabled,
        SelectionState.Normal => State.Normal,
        _ => null,
    };

    public static State? Told(SelectionState state) => state switch
    {
        SelectionState.Pressed => State.Pressed,
        SelectionState.Normal => State.Normal,
        _ => null,
    };

    public static void Scale(Component control, float scale, ref Routine? running)
    {
        running?.Stop();
        running = Tween.Scale(control, new Vector3(scale, scale, 1), 0.1f, Ease.OutBack);
    }

    /// <summary>A control that is hidden or locked in the middle of a press must not stay small.</summary>
    public static void Finish(Component control, float scale, ref Routine? running)
    {
        if (running == null) return;
        running.Stop();
        running = null;
        control.transform.localScale = new Vector3(scale, scale, 1);
    }
}
