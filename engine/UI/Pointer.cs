using System.Numerics;

namespace Engine;

/// <summary>One touch or the mouse, as the controls see it. Positions are canvas units, y up.</summary>
public sealed class PointerEvent
{
    public int pointerId;
    public Vector2 position,
        delta,
        pressPosition;

    /// <summary>Turns of the mouse wheel.</summary>
    public Vector2 scroll;

    /// <summary>The topmost object under the pointer that catches touches.</summary>
    public GameObject? hit;
    public GameObject? pressed,
        entered,
        dragged;

    /// <summary>Who gets the click when the pointer is released on it.</summary>
    public GameObject? clicked;
    public bool dragging;
    public bool eligibleForClick;

    // Where and when the pointer was last looked at: nothing changes while both stay.
    internal Vector2 seenAt = new(float.NaN);
    internal long seenChanges;
}

// Each event goes to the first object up the tree that takes it, and there to every component that does.
public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Pressed and released on the same topmost control.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}

/// <summary>A press on something that can be dragged, before it moves.</summary>
public interface IPotentialDrag
{
    void OnPotentialDrag(PointerEvent e);
}

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}

public interface IDrag
{
    void OnDrag(PointerEvent e);
}

public interface IEndDrag
{
    void OnEndDrag(PointerEvent e);
}

/// <summary>The mouse wheel.</summary>
public interface IScroll
{
    void OnScroll(PointerEvent e);
}

public interface ISelect
{
    void OnSelect();
}

public interface IDeselect
{
    void OnDeselect();
}

public enum TriggerType
{
    PointerEnter,
    PointerExit,
    PointerDown,
    PointerUp,
    PointerClick,
    Drag,
    Drop,
    Scroll,
    UpdateSelected,
    Select,
    Deselect,
    Move,
    InitializePotentialDrag,
    BeginDrag,
    EndDrag,
    Submit,
    Cancel,
}

/// <summary>Passes pointer events on to callbacks.</summary>
public sealed class EventTrigger
    : Component,
        IPointerDown,
        IPointerUp,
        IPointerClick,
        IPointerEnter,
        IPointerExit,
        IBeginDrag,
        IDrag,
        IEndDrag
{
    public sealed record Entry(TriggerType type, Action<PointerEvent> callback);

    public readonly List<Entry> triggers = [];

    /// <summary>Events that no callback waits for go on up the tree, so that a list still scrolls under a trigger that only hears clicks.</summary>
    internal bool Takes(Type kind)
    {
        foreach (var entry in triggers)
            if (
                entry.type switch
                {
                    TriggerType.PointerDown => kind == typeof(IPointerDown),
                    TriggerType.PointerUp => kind == typeof(IPointerUp) || kind == typeof(IPointerDown),
                    TriggerType.PointerClick => kind == typeof(IPointerClick),
                    TriggerType.PointerEnter => kind == typeof(IPointerEnter),
                    TriggerType.PointerExit => kind == typeof(IPointerExit),
                    TriggerType.Drag or TriggerType.BeginDrag or TriggerType.EndDrag => kind == typeof(IDrag)
                        || kind == typeof(IBeginDrag)
                        || kind == typeof(IEndDrag),
                    _ => false,
                }
            )
                return true;
        return false;
    }

    void Run(TriggerType type, PointerEvent e)
    {
        foreach (var entry in triggers.ToArray())
            if (entry.type == type)
                entry.callback(e);
    }

    public void OnPointerDown(PointerEvent e) => Run(TriggerType.PointerDown, e);

    public void OnPointerUp(PointerEvent e) => Run(TriggerType.PointerUp, e);

    public void OnPointerClick(PointerEvent e) => Run(TriggerType.PointerClick, e);

    public void OnPointerEnter(PointerEvent e) => Run(TriggerType.PointerEnter, e);

    public void OnPointerExit(PointerEvent e) => Run(TriggerType.PointerExit, e);

    public void OnBeginDrag(PointerEvent e) => Run(TriggerType.BeginDrag, e);

    public void OnDrag(PointerEvent e) => Run(TriggerType.Drag, e);

    public void OnEndDrag(PointerEvent e) => Run(TriggerType.EndDrag, e);
}
