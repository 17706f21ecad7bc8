using System.Numerics;

namespace Engine;

/// <summary>One touch or the mouse, as the controls see it. Positions are canvas units, y up.</summary>
public sealed class PointerEvent
{
    public int pointerId;
    public Vector2 position, delta, pressPosition;
    public GameObject? pressed, entered, dragged;
    public bool dragging;
    public bool eligibleForClick;
}

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
/// <summary>Pressed and released on the same topmost control.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
public interface ISelect { void OnSelect(); }
public interface IDeselect { void OnDeselect(); }

public enum TriggerType { PointerEnter, PointerExit, PointerDown, PointerUp, PointerClick, Drag, Drop, Scroll, UpdateSelected, Select, Deselect, Move, InitializePotentialDrag, BeginDrag, EndDrag, Submit, Cancel }

/// <summary>Passes pointer events on to callbacks.</summary>
public sealed class EventTrigger : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit, IBeginDrag, IDrag, IEndDrag
{
    public sealed record Entry(TriggerType type, Action<PointerEvent> callback);

    public readonly List<Entry> triggers = [];

    void Run(TriggerType type, PointerEvent e)
    {
        foreach (var entry in triggers.ToArray())
            if (entry.type == type) entry.callback(e);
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

/// <summary>Turns touches into events of the topmost control under them.</summary>
public sealed class EventSystem : Component
{
    public static EventSystem? current { get; private set; }

    /// <summary>How far a touch moves, in canvas units, before it drags.</summary>
    public float dragThreshold { get; set; } = 10;
    public GameObject? selected { get; private set; }

    protected override void OnEnabled() => current = this;
    protected override void OnDisabled() { if (current == this) current = null; }

    /// <summary>Whether the pointer is over a graphic that catches touches.</summary>
    public bool IsPointerOverObject() => false;

    public void Select(GameObject? target) => selected = target;
}
