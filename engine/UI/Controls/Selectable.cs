namespace Engine;

public enum SelectionState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,
}

/// <summary>What a control looks like in its five states.</summary>
public sealed class StateColors
{
    public Color normal = Color.white,
        highlighted = Color.white,
        pressed = Color.white,
        selected = Color.white,
        disabled = Color.white;
    public float fade = 0.1f;

    public Color this[SelectionState state] =>
        state switch
        {
            SelectionState.Highlighted => highlighted,
            SelectionState.Pressed => pressed,
            SelectionState.Selected => selected,
            SelectionState.Disabled => disabled,
            _ => normal,
        };

    public StateColors Copy() => (StateColors)MemberwiseClone();
}

/// <summary>The base of every control that can be pressed.</summary>
public class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, ISelect, IDeselect
{
    bool isPressed,
        isEntered,
        isAway;
    Routine? fading;

    /// <summary>Return presses it while it stands in the topmost popup (see <see cref="PressGuard"/>).</summary>
    public bool isDefault { get; set; }
    public Graphic? targetGraphic { get; set; }
    public StateColors? colors
    {
        get;
        set
        {
            field = value;
            ShowState(true);
        }
    }

    /// <summary>A label that changes its colour with the state.</summary>
    public Graphic? label { get; set; }
    public StateColors? labelColors
    {
        get;
        set
        {
            field = value;
            ShowState(true);
        }
    }

    /// <summary>Shown only while the control is selected.</summary>
    public Graphic? ring
    {
        get;
        set
        {
            field = value;
            ShowState(true);
        }
    }

    public bool interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!value)
                isPressed = false;
            UpdateState();
        }
    } = true;

    /// <summary>Usable itself and by the canvas groups above it.</summary>
    public bool IsInteractable()
    {
        if (!interactable)
            return false;
        for (var t = transform; t != null; t = t.parent)
            if (t.gameObject.GetComponent<CanvasGroup>() is { enabled: true } group)
            {
                if (!group.interactable)
                    return false;
                if (group.ignoreParentGroups)
                    break;
            }
        return true;
    }

    public SelectionState state { get; protected set; }

    /// <summary>Shown as selected unless it is pressed or disabled: a switch that is on, a field that is typed into.</summary>
    protected virtual bool isChosen => false;

    SelectionState present =>
        !IsInteractable() ? SelectionState.Disabled
        : isPressed && !isAway ? SelectionState.Pressed
        : isChosen ? SelectionState.Selected
        : isEntered ? SelectionState.Highlighted
        : SelectionState.Normal;

    /// <summary>Looks up which state the control is in now, and shows it when it is another one.</summary>
    protected internal void UpdateState(bool instant = false)
    {
        var now = present;
        if (now == state)
            return;
        state = now;
        DoStateTransition(now, instant);
    }

    /// <summary>Forgets press and pointer at once and shows the plain state.</summary>
    public void ClearState()
    {
        isPressed = isEntered = false;
        UpdateState(true);
    }

    /// <summary>Runs at every change of <see cref="state"/>.</summary>
    protected virtual void DoStateTransition(SelectionState state, bool instant) => ShowState(instant);

    void ShowState(bool instant)
    {
        fading?.Stop();
        fading = null;
        if (ring != null)
            ring.enabled = state == SelectionState.Selected;
        if (colors == null && labelColors == null)
            return;
        var (from, to) = (targetGraphic?.stateColor ?? default, colors?[state] ?? Color.white);
        var (labelFrom, labelTo) = (label?.stateColor ?? default, labelColors?[state] ?? Color.white);
        // A press answers at once, or a short one would hardly show.
        float fade = instant || !isActiveAndEnabled || state == SelectionState.Pressed ? 0 : (colors ?? labelColors)!.fade;
        fading = Tween.Run(
            this,
            fade,
            t =>
            {
                if (targetGraphic != null && colors != null)
                    targetGraphic.stateColor = Color.Lerp(from, to, t);
                if (label != null && labelColors != null)
                    label.stateColor = Color.Lerp(labelFrom, labelTo, t);
            },
            realTime: true
        );
    }

    internal override bool needsRectangle => true;

    protected override void OnEnabled()
    {
        state = present;
        DoStateTransition(state, true);
    }

    protected override void OnDisabled()
    {
        isPressed = isEntered = false;
        fading?.Stop();
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (!IsInteractable())
            return;
        (isPressed, isAway) = (true, false);
        EventSystem.current?.Select(gameObject);
        UpdateState();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        isPressed = false;
        isEntered = e.entered == gameObject;
        UpdateState();
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        (isEntered, isAway) = (true, false);
        UpdateState();
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        (isEntered, isAway) = (false, true);
        UpdateState();
    }

    public virtual void OnSelect() { }

    public virtual void OnDeselect() { }
}

public class Button : Selectable, IPointerClick
{
    public UIEvent onClick { get; } = new();

    /// <summary>Shown as the selected one of several.</summary>
    public bool selected
    {
        get;
        set
        {
            field = value;
            UpdateState();
        }
    }
    protected override bool isChosen => selected;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (isActiveAndEnabled && IsInteractable())
            onClick.Invoke();
    }
}
