/*
 * Scrolls by changing the content's anchoredPosition under the view. Drags and the wheel place the
 * content at once through SetContentAnchoredPosition, while OnLateFrame measures the velocity of a
 * drag, lets released content glide or spring back, and reports what has moved since the last
 * UpdatePreviousData. Excess and the position arithmetic read contentBounds and viewBounds, so
 * UpdateBounds has to run first whenever something may have moved. A scroll bar is tied in both
 * ways: it sets the position, and ShowBar sets it back without an event.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows a part of a larger content, which follows the finger.</summary>
public class ScrollRect : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>
    /// The part of the velocity left after one second of gliding: 1000 units per second become
    /// about 367 after half a second, since 0.135 to the power 0.5 is about 0.367.
    /// </summary>
    const float slowing = 0.135f,
        springTime = 0.1f,
        wheelStep = 60;

    /// <summary>
    /// Kept in the view's units, like the content's movement, so that the two can be added.
    /// </summary>
    Vector2 pointerStart;
    bool isDragging;
    /// <summary>
    /// The count of World.changes when the content was last found at rest; while it still matches,
    /// late frames are skipped. Setting -1 asks for a new look.
    /// </summary>
    long seenChanges = -1;
    Rect previousView,
        previousContent;
    /// <summary>
    /// The bar that already has the handler, so that ShowBar binds it once and not at every call.
    /// </summary>
    Slider? listenedTo;

    public RectTransform? content { get; set; }

    /// <summary>What the content is seen through; without one, the own rectangle.</summary>
    public RectTransform? viewport { get; set; }
    public bool horizontal { get; set; }
    public bool vertical { get; set; } = true;

    /// <summary>Keeps scrolling for a while after release.</summary>
    public bool inertia { get; set; } = true;

    /// <summary>Can be pulled beyond its ends, and springs back.</summary>
    public bool elastic { get; set; } = true;

    /// <summary>False for endless content, such as looping pages.</summary>
    public bool hasEnds { get; set; } = true;
    public Vector2 velocity { get; set; }

    /// <summary>Hidden while all of the content is seen.</summary>
    public Slider? verticalBar { get; set; }

    /// <summary>Comes at the end of each frame in which the content has moved.</summary>
    public UIEvent<Vector2> onValueChanged { get; } = new();

    protected Vector2 contentDragStart,
        previousContentPosition;

    /// <summary>The content's rectangle in the viewport's units; never smaller than what is seen.</summary>
    protected Rect contentBounds,
        viewBounds;

    protected RectTransform view => viewport ?? rectTransform;

    /// <summary>1 is the top.</summary>
    public virtual float verticalNormalizedPosition
    {
        get => Normalized(1);
        set => SetNormalizedPosition(value, 1);
    }

    /// <summary>0 is the left end.</summary>
    public virtual float horizontalNormalizedPosition
    {
        get => Normalized(0);
        set => SetNormalizedPosition(value, 0);
    }
    public Vector2 normalizedPosition => new(horizontalNormalizedPosition, verticalNormalizedPosition);

    /// <summary>
    /// Divides the part hidden below or left of the view by all that is hidden. Content from -150
    /// to 150 behind a view from -50 to 50 hides 200, which gives (-50 + 150) / 200 = 0.5. If
    /// nothing is hidden, the axis number itself is the answer: 0 for the left end, 1 for the top.
    /// </summary>
    float Normalized(int axis)
    {
        UpdateBounds();
        float hidden = contentBounds.size[axis] - viewBounds.size[axis];
        return hidden <= 0.01f ? axis : (viewBounds.min[axis] - contentBounds.min[axis]) / hidden;
    }

    public virtual void StopMovement() => velocity = Vector2.Zero;

    protected virtual void SetContentAnchoredPosition(Vector2 position)
    {
        if (content == null)
            return;
        // An axis that may not scroll keeps its present position, so callers can pass both axes
        // without checking.
        if (!horizontal)
            position.X = content.anchoredPosition.X;
        if (!vertical)
            position.Y = content.anchoredPosition.Y;
        if (position == content.anchoredPosition)
            return;
        content.anchoredPosition = position;
        // Keeps the bounds in step with the new position for whoever reads them next.
        UpdateBounds();
    }

    /// <summary>
    /// The reverse of Normalized. With content from -150 to 150 and a view from -50 to 50, the
    /// value 1 wants the content's lower edge at -50 - 200 = -250, so it moves by -100 and its top
    /// meets the view's. It writes the position directly, so the horizontal and vertical switches
    /// don't hold it back, and the event follows from OnLateFrame.
    /// </summary>
    protected virtual void SetNormalizedPosition(float value, int axis)
    {
        if (content == null)
            return;
        // Rows that were added a moment ago count.
        Canvas.ForceUpdate();
        UpdateBounds();
        float hidden = contentBounds.size[axis] - viewBounds.size[axis];
        var position = content.anchoredPosition;
        float change = viewBounds.min[axis] - value * hidden - contentBounds.min[axis];
        if (MathF.Abs(change) <= 0.01f)
            return;
        position[axis] += change;
        content.anchoredPosition = position;
        // The velocity is a struct behind a property, so a copy is changed and written back; the
        // other axis keeps gliding.
        var speed = velocity;
        speed[axis] = 0;
        velocity = speed;
        UpdateBounds();
    }

    protected virtual void UpdateBounds()
    {
        viewBounds = view.rect;
        if (content == null)
        {
            contentBounds = default;
            return;
        }
        Span<Vector3> corners = stackalloc Vector3[4];
        // Goes through world corners because the content may be scaled or turned against the view;
        // the smallest upright rectangle around the four is taken.
        content.GetWorldCorners(corners);
        Vector2 min = new(float.MaxValue),
            max = new(float.MinValue);
        foreach (var corner in corners)
        {
            var at = view.WorldToLocal(corner);
            (min, max) = (Vector2.Min(min, new(at.X, at.Y)), Vector2.Max(max, new(at.X, at.Y)));
        }
        // A content smaller than the view counts as large as it, so that it stays at its pivot's end.
        var missing = Vector2.Max(Vector2.Zero, viewBounds.size - (max - min));
        // The pivot shares out the missing size. Content 40 high in a view of 100 lacks 60; with a
        // pivot of 1 all of it goes below, and the top edge stays.
        min -= missing * content.pivot;
        contentBounds = Rect.Between(min, max + missing * (Vector2.One - content.pivot));
    }

    protected virtual void UpdatePreviousData()
    {
        previousContentPosition = content?.anchoredPosition ?? Vector2.Zero;
        (previousView, previousContent) = (viewBounds, contentBounds);
    }

    /// <summary>How far a moved content would have to go back to cover the view.</summary>
    Vector2 Excess(Vector2 moved)
    {
        Vector2 back = default;
        if (!hasEnds)
            return back;
        // Positive when the content's upper or right edge falls short of the view's, negative when
        // the lower or left one does. With a view from 0 to 100 and content from -200 to 100, a
        // move of -30 gives 30 and a move of 210 gives -10. Both can't happen at once, as the
        // bounds are at least as large as the view.
        for (int axis = 0; axis < 2; axis++)
        {
            if (!(axis == 0 ? horizontal : vertical))
                continue;
            float low = viewBounds.min[axis] - (contentBounds.min[axis] + moved[axis]),
                high = viewBounds.max[axis] - (contentBounds.max[axis] + moved[axis]);
            if (high > 0.001f)
                back[axis] = high;
            else if (low < -0.001f)
                back[axis] = low;
        }
        return back;
    }

    /// <summary>The farther it is pulled, the less it follows.</summary>
    static float Pull(float beyond, float length) =>
        length <= 0 ? 0 : (1 - 1 / (MathF.Abs(beyond) * 0.55f / length + 1)) * length * MathF.Sign(beyond);

    public virtual void OnPotentialDrag(PointerEvent e) => velocity = Vector2.Zero;

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (!isActiveAndEnabled || content == null)
            return;
        UpdateBounds();
        // The finger and the content are noted together; OnDrag measures from this pair, so no
        // error adds up from frame to frame.
        pointerStart = InView(e.position);
        contentDragStart = content.anchoredPosition;
        isDragging = true;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!isDragging || !isActiveAndEnabled || content == null)
            return;
        UpdateBounds();
        var position = contentDragStart + InView(e.position) - pointerStart;
        // The bounds belong to the present position, so Excess gets the difference from there and
        // not the new position itself.
        var beyond = Excess(position - content.anchoredPosition);
        position += beyond;
        // The line above has put the content back at its end; this lets it out again by a weakened
        // amount. For 100 units beyond in a view of 200, Pull gives about 43, and it never reaches
        // the full 200.
        if (elastic)
            position -= new Vector2(Pull(beyond.X, viewBounds.width), Pull(beyond.Y, viewBounds.height));
        SetContentAnchoredPosition(position);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        isDragging = false;
        // Content held still beyond its end has no velocity and may already count as resting.
        // Without this the next late frame could be skipped and it would not spring back.
        seenChanges = -1;
    }

    public virtual void OnScroll(PointerEvent e)
    {
        if (content == null)
            return;
        UpdateBounds();
        // One wheel moves a list in the only way it can go.
        var step = vertical ? new Vector2(e.scroll.X, -e.scroll.Y) : new Vector2(e.scroll.X + e.scroll.Y, 0);
        step *= wheelStep;
        // Excess is added in full, even for elastic content, so the wheel stops at the ends.
        SetContentAnchoredPosition(content.anchoredPosition + step + Excess(step));
        velocity = Vector2.Zero;
    }

    Vector2 InView(Vector2 point)
    {
        var at = view.WorldToLocal(new(point, 0));
        return new(at.X, at.Y);
    }

    internal override bool needsRectangle => true;

    protected override void OnEnabled()
    {
        UpdateBounds();
        // Takes the present place as the starting point, so that being enabled isn't reported as a
        // move.
        UpdatePreviousData();
        ShowBar();
    }

    protected override void OnDisabled()
    {
        // A drag cut off here doesn't go on after enabling; it takes a new OnBeginDrag.
        isDragging = false;
        velocity = Vector2.Zero;
    }

    protected override void OnLateFrame()
    {
        if (content == null || seenChanges == World.changes && !isDragging && velocity == default)
            return;
        UpdateBounds();
        // Unscaled time keeps the scrolling independent of the game's time scale.
        float delta = Clock.unscaledDelta;
        if (!isDragging && delta > 0)
            Drift(delta);
        // Blends towards the speed of this frame, so that one jerky frame doesn't decide the
        // throw. Moving 10 units in 0.02 seconds is 500 per second; with a weight of 0.2, a
        // velocity of 0 becomes 100.
        if (isDragging && inertia && delta > 0)
            velocity = Vector2.Lerp(velocity, (content.anchoredPosition - previousContentPosition) / delta, MathF.Min(1, delta * 10));
        if (viewBounds == previousView && contentBounds == previousContent && content.anchoredPosition == previousContentPosition)
        {
            // At rest until something on the screen changes.
            seenChanges = World.changes;
            return;
        }
        ShowBar();
        // Listeners run before the data is saved, so a position they set through this class is
        // saved with it and brings no second event.
        onValueChanged.Invoke(normalizedPosition);
        UpdatePreviousData();
    }

    void Drift(float delta)
    {
        var beyond = Excess(default);
        if (beyond == default && velocity == default)
            return;
        var (position, speed) = (content!.anchoredPosition, velocity);
        for (int axis = 0; axis < 2; axis++)
        {
            // Each axis is handled alone: one can spring back while the other glides.
            if (elastic && beyond[axis] != 0)
            {
                float target = position[axis] + beyond[axis];
                (position[axis], speed[axis]) = Spring(position[axis], target, speed[axis], delta);
                // The spring only comes ever closer to its target, so the last half unit is jumped
                // and the content can come to rest.
                if (MathF.Abs(speed[axis]) < 1 && MathF.Abs(target - position[axis]) < 0.5f)
                    (position[axis], speed[axis]) = (target, 0);
            }
            else if (inertia)
            {
                // A power of the frame time makes the slowing the same at any frame rate: two
                // frames of 0.01 seconds slow as much as one of 0.02.
                speed[axis] *= MathF.Pow(slowing, delta);
                if (MathF.Abs(speed[axis]) < 1)
                    speed[axis] = 0;
                position[axis] += speed[axis] * delta;
            }
            else
                speed[axis] = 0;
        }
        velocity = speed;
        if (!elastic)
            position += Excess(position - content.anchoredPosition);
        SetContentAnchoredPosition(position);
    }

    /// <summary>A critically damped spring: it reaches its target without swinging.</summary>
    static (float at, float speed) Spring(float at, float target, float speed, float delta)
    {
        // An exact solution for the whole step, so a long frame doesn't overshoot from rest. At a
        // distance of 10 with no speed and a step of 0.05, the rate is 20, push is 10 and decay
        // about 0.37, which leaves a distance of about 7.4 and a speed of about -74.
        float rate = 2 / springTime,
            distance = at - target,
            push = (speed + rate * distance) * delta,
            decay = MathF.Exp(-rate * delta);
        return (target + (distance + push) * decay, (speed - rate * push) * decay);
    }

    void ShowBar()
    {
        if (verticalBar == null)
            return;
        if (listenedTo != verticalBar)
        {
            listenedTo = verticalBar;
            listenedTo.vertical = true;
            listenedTo.onValueChanged.Bind(at => SetNormalizedPosition(at, 1));
        }
        // Half a unit of tolerance keeps rounding from showing a bar for content that fits.
        verticalBar.gameObject.SetActive(contentBounds.height > viewBounds.height + 0.5f);
        // The handle takes the share that is seen: a view of 100 over content of 400 gives 0.25.
        verticalBar.handleSize = contentBounds.height > 0 ? viewBounds.height / contentBounds.height : 1;
        // Setting it with an event would call SetNormalizedPosition, which stops the vertical
        // velocity, and so end a glide.
        verticalBar.SetWithoutNotify(verticalNormalizedPosition);
    }
}
