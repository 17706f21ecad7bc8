using System.Numerics;

namespace Engine;

/// <summary>Turns touches into events of the topmost control under them.</summary>
public sealed class EventSystem : Component
{
    public static EventSystem? current { get; private set; }

    /// <summary>Raised after a control has handled a use.</summary>
    public static event Action<GameObject>? used;

    readonly PointerEvent mouse = new();
    readonly List<PointerEvent> fingers = [];
    readonly DoubleClickFilter doubleClicks = new();
    bool isSelecting;

    /// <summary>How far a touch moves, in canvas units, before it drags.</summary>
    public float dragThreshold { get; set; } = 10;
    public GameObject? selected { get; private set; }

    protected override void OnEnabled()
    {
        current = this;
        World.onInput += Process;
    }

    protected override void OnDisabled()
    {
        World.onInput -= Process;
        foreach (var e in fingers.ToArray())
            Cancel(e);
        Enter(mouse, null);
        fingers.Clear();
        if (current == this)
            current = null;
    }

    /// <summary>Whether the mouse, or this finger, is over a graphic that catches touches.</summary>
    public bool IsPointerOverObject(int finger = 0) =>
        (finger == 0 ? mouse : fingers.Find(e => e.pointerId == finger))?.hit is { isDestroyed: false };

    /// <summary>Keeps a double click from using the last clicked control again: it has started something that must not happen twice.</summary>
    public void BlockRepeat() => doubleClicks.BlockRepeat();

    /// <summary>Whether a mouse press on an object would be ignored now, in a popup that is just opening or as part of a double click.</summary>
    public bool IgnoresPress(GameObject? hit, Vector2 at) => PressGuard.Holds(hit) || doubleClicks.Drops(HandlerOf<IPointerClick>(hit), at);

    /// <summary>Makes an object the selected one, or none; both are told.</summary>
    public void Select(GameObject? target)
    {
        if (target == selected || isSelecting)
            return;
        isSelecting = true;
        var old = selected;
        selected = target;
        Send<IDeselect>(old, null, static (c, _) => c.OnDeselect());
        isSelecting = false;
        Send<ISelect>(target, null, static (c, _) => c.OnSelect());
    }

    void Process()
    {
        if (selected is { isDestroyed: true } or { activeInHierarchy: false })
            Select(null);
        bool mouseIsDown = false;
        for (int i = 0; i < Input.touches.Count; i++)
        {
            var touch = Input.touches[i];
            mouseIsDown |= touch.fingerId == 0;
            if (touch.phase == TouchPhase.Began)
                Press(Begin(touch.fingerId), touch.position);
            else if (Finger(touch.fingerId) is { } e)
            {
                if (touch.phase == TouchPhase.Canceled)
                    Cancel(e);
                else
                {
                    Move(e, touch.position, touch.phase == TouchPhase.Ended);
                    if (touch.phase == TouchPhase.Ended)
                        Release(e);
                }
            }
        }
        if (Input.WentDown(Key.Enter) && InputField.focused == null && !Scenes.isReplacing)
            PressDefault();
        if (Input.WentDown(Key.Tab) && InputField.focused is { } typedInto)
            FocusNext(typedInto, isBackwards: Input.IsHeld(Key.Shift));
        if (!mouseIsDown)
            Look(mouse, Input.pointerPosition);
        if (Input.scroll != default)
        {
            mouse.scroll = Input.scroll;
            Send<IScroll>(HandlerOf<IScroll>(mouse.hit), mouse, static (c, e) => c.OnScroll(e!));
        }
    }

    /// <summary>Clicks the default button of the topmost popup: the one that nothing covers.</summary>
    static void PressDefault()
    {
        foreach (var button in World.FindAll<Selectable>())
        {
            if (!button.isDefault || !button.IsInteractable() || button.GetInParents<PressGuard>() == null)
                continue;
            var e = PointAt(button);
            if (HandlerOf<IPointerClick>(e.hit) != button.gameObject || PressGuard.Holds(e.hit))
                continue;
            Send<IPointerClick>(button.gameObject, e, static (c, e) => c.OnPointerClick(e!));
            used?.Invoke(button.gameObject);
            return;
        }
    }

    /// <summary>Goes to the next field as one reads, and from the last to the first. Fields that something covers are left out.</summary>
    static void FocusNext(InputField from, bool isBackwards)
    {
        var fields = World
            .FindAll<InputField>()
            .Where(field => field == from || IsReachable(field))
            .OrderByDescending(static field => MathF.Round(Center(field).Y))
            .ThenBy(static field => Center(field).X)
            .ToList();
        int step = isBackwards ? fields.Count - 1 : 1;
        fields[(fields.IndexOf(from) + step) % fields.Count].Focus();
    }

    /// <summary>Whether a click on its middle would use the control.</summary>
    internal static bool IsReachable(Selectable control) =>
        control.IsInteractable() && HandlerOf<IPointerClick>(PointAt(control).hit) == control.gameObject;

    static Vector2 Center(Selectable control)
    {
        var center = control.rectTransform.LocalToWorld(new(control.rectTransform.rect.center, 0));
        return new(center.X, center.Y);
    }

    /// <summary>The mouse over the middle of a control, or over what covers it.</summary>
    static PointerEvent PointAt(Selectable control)
    {
        var center = Center(control);
        return new() { position = center, hit = HitTest.Find(center)?.gameObject };
    }

    PointerEvent? Finger(int id)
    {
        foreach (var e in fingers)
            if (e.pointerId == id)
                return e;
        return null;
    }

    PointerEvent Begin(int id)
    {
        if (Finger(id) is { } left)
            Cancel(left);
        var e = id == 0 ? mouse : new PointerEvent { pointerId = id };
        fingers.Add(e);
        return e;
    }

    void Press(PointerEvent e, Vector2 position)
    {
        Look(e, position, true);
        (e.pressPosition, e.delta) = (position, default);
        (e.pressed, e.clicked, e.dragged, e.dragging, e.eligibleForClick) = (null, null, null, false, false);
        // A scene that is about to end takes no more presses.
        if (Scenes.isReplacing || e == mouse && IgnoresPress(e.hit, position))
        {
            doubleClicks.GoOn();
            return;
        }

        if (selected != null && HandlerOf<ISelect>(e.hit) != selected)
            Select(null);
        var down = HandlerOf<IPointerDown>(e.hit);
        var click = HandlerOf<IPointerClick>(e.hit);
        // A second finger on a control that is already held does nothing, or it would act twice.
        foreach (var other in fingers)
            if (other != e && (down != null && other.pressed == down || click != null && other.clicked == click))
                return;

        (e.pressed, e.clicked, e.eligibleForClick) = (down ?? click, click, true);
        e.dragged = HandlerOf<IDrag>(e.hit);
        Send<IPointerDown>(down, e, static (c, e) => c.OnPointerDown(e!));
        Send<IPotentialDrag>(e.dragged, e, static (c, e) => c.OnPotentialDrag(e!));
    }

    void Move(PointerEvent e, Vector2 position, bool afresh)
    {
        e.delta = position - e.position;
        Look(e, position, afresh);
        if (e.dragged == null || e.delta == default)
            return;
        if (!e.dragging)
        {
            if (Vector2.DistanceSquared(position, e.pressPosition) < dragThreshold * dragThreshold)
                return;
            foreach (var other in fingers)
                if (other != e && other.dragging && other.dragged == e.dragged)
                    return;
            // Starting a drag releases the pressed control without a click.
            if (e.pressed != e.dragged)
            {
                e.clicked = null;
                LetGo(e);
            }
            e.dragging = true;
            Send<IBeginDrag>(e.dragged, e, static (c, e) => c.OnBeginDrag(e!));
        }
        Send<IDrag>(e.dragged, e, static (c, e) => c.OnDrag(e!));
    }

    void LetGo(PointerEvent e)
    {
        var pressed = e.pressed;
        (e.pressed, e.eligibleForClick) = (null, false);
        Send<IPointerUp>(pressed, e, static (c, e) => c.OnPointerUp(e!));
    }

    void Release(PointerEvent e)
    {
        bool clicks = e.eligibleForClick && e.clicked != null && !Scenes.isReplacing && HandlerOf<IPointerClick>(e.hit) == e.clicked;
        var clicked = e.clicked;
        e.clicked = null;
        LetGo(e);
        if (clicks)
        {
            bool works = clicked!.GetComponent<Selectable>()?.IsInteractable() == true;
            if (works && e == mouse)
                doubleClicks.Remember(clicked, e.position);
            Send<IPointerClick>(clicked, e, static (c, e) => c.OnPointerClick(e!));
            if (works)
                used?.Invoke(clicked);
        }
        End(e);
    }

    void Cancel(PointerEvent e)
    {
        e.clicked = null;
        LetGo(e);
        End(e);
    }

    void End(PointerEvent e)
    {
        fingers.Remove(e);
        if (e.dragging)
        {
            e.dragging = false;
            Send<IEndDrag>(e.dragged, e, static (c, e) => c.OnEndDrag(e!));
        }
        e.dragged = null;
        if (e != mouse)
            Enter(e, null);
    }

    /// <summary>Updates the object under the pointer and sends the enter and exit events.</summary>
    void Look(PointerEvent e, Vector2 position, bool afresh = false)
    {
        e.position = position;
        if (!afresh && e.seenAt == position && e.seenChanges == World.changes)
            return;
        (e.seenAt, e.seenChanges) = (position, World.changes);
        e.hit = new Rect(0, 0, Host.canvasSize.X, Host.canvasSize.Y).Contains(position) ? HitTest.Find(position)?.gameObject : null;
        Enter(e, HandlerOf<IPointerEnter>(e.hit, static c => Takes<IPointerExit>(c)));
    }

    static void Enter(PointerEvent e, GameObject? target)
    {
        if (e.entered == target)
            return;
        var old = e.entered;
        e.entered = target;
        Send<IPointerExit>(old, e, static (c, e) => c.OnPointerExit(e!));
        Send<IPointerEnter>(target, e, static (c, e) => c.OnPointerEnter(e!));
    }

    static bool Takes<T>(Component c) => c is T && c.isActiveAndEnabled && (c is not EventTrigger trigger || trigger.Takes(typeof(T)));

    /// <summary>The first object up the tree that takes an event.</summary>
    public static GameObject? HandlerOf<T>(GameObject? from, Func<Component, bool>? orTakes = null)
        where T : class
    {
        if (from is null or { isDestroyed: true })
            return null;
        for (var t = from.transform; t != null; t = t.parent)
        {
            var parts = t.gameObject.allComponents;
            for (int i = 0; i < parts.Count; i++)
                if (Takes<T>(parts[i]) || orTakes?.Invoke(parts[i]) == true)
                    return t.gameObject;
        }
        return null;
    }

    static void Send<T>(GameObject? target, PointerEvent? e, Action<T, PointerEvent?> call)
        where T : class
    {
        if (target is null or { isDestroyed: true })
            return;
        var parts = target.allComponents;
        for (int i = 0; i < parts.Count; i++)
        {
            if (!Takes<T>(parts[i]))
                continue;
            // A fault of one control must not end the others' input.
            try
            {
                call((T)(object)parts[i], e);
            }
            catch (Exception fault)
            {
                Log.Exception(fault);
            }
        }
    }
}
