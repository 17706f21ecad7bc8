/*
 * Follows one drag at a time and reports it to three listeners. After Init the owner calls either
 * OnUpdate, which goes through the touches, or OnMouseEvent once a frame. Both fill the shared
 * inputData with the pointer's position, let SetResult work out the deflection and direction from
 * it, and hand it to the listener for the start or the move. isDragStart spans the time from a
 * press inside the rectangle to the release, which EndDrag reports. A drag may leave the rectangle
 * without ending.
 */
using Match.UI;

public enum InputType
{
    /// <summary>
    /// Below zero, so that touch is 0 and mouse is 1.
    /// </summary>
    None = -1,
    Input_Touch,
    Input_Mouse,
}

/// <summary>A stick for experiments: turns a touch or the mouse inside a rectangle into a deflection and one of eight directions.</summary>
public sealed class Joystick_dev_dev
{
    /// <summary>One object serves all callbacks: a listener must not keep it.</summary>
    public sealed class InputEvent
    {
        public InputType inputType = InputType.None;
        /// <summary>
        /// controlPoint is where the pointer really is, even outside the rectangle; deltaPosition
        /// is confined to the rectangle and scaled by the sensitivity.
        /// </summary>
        public Vector2 controlPoint,
            deltaPosition;
        public StickDirections controllerDir = StickDirections.None;
        public TouchPhase touchPhase;
        public int fingerID = -1;

        /// <summary>
        /// Leaves the deflection and direction of the previous report in place until SetResult
        /// replaces them.
        /// </summary>
        public void Apply(Touch touch) =>
            (inputType, controlPoint, touchPhase, fingerID) = (InputType.Input_Touch, touch.position, touch.phase, touch.fingerId);

        /// <summary>
        /// The phase is not passed on: after Reset it reads Began in each mouse report.
        /// </summary>
        public void Apply(int mouseID, Vector3 position)
        {
            Reset();
            (inputType, controlPoint, fingerID) = (InputType.Input_Mouse, position.AsVector2(), mouseID);
        }

        public void Reset()
        {
            (inputType, controlPoint, touchPhase, fingerID) = (InputType.None, Vector2.Zero, TouchPhase.Began, -1);
            Centre();
        }

        /// <summary>
        /// Keeps the finger, so a touch that may not be dragged is still recognised when it ends.
        /// </summary>
        public void Centre() => (deltaPosition, controllerDir) = (Vector2.Zero, StickDirections.None);
    }

    public delegate void dgOnInputEvent(InputEvent input);

    /// <summary>The share of the rectangle's width within which there is no direction.</summary>
    const float deadZone = 0.05f;

    /// <summary>The one angle, between right and right-down, that belongs to no direction.</summary>
    const float seamDegrees = 337.5f;

    public dgOnInputEvent? onStickBegin,
        onStickMove,
        onStickEnd;
    /// <summary>
    /// Scales the deflection after it has been confined, so above 1 it can reach past the
    /// rectangle. The direction does not depend on it.
    /// </summary>
    public float sensitivity = 1;

    /// <summary>Off: a drag reports no deflection.</summary>
    public bool isDragable = true;

    public InputEvent inputData { get; private set; } = new();
    public Vector2 centerPosition { get; private set; }

    /// <summary>Where a drag can start; it also bounds the deflection.</summary>
    Rect controlRect { get; set; }
    public bool isDragStart { get; private set; }
    GameObject? stickObject { get; set; }

    public Vector3 position
    {
        get => stickObject?.transform.position ?? Vector3.Zero;
        set => OnMoveStick(value);
    }

    /// <summary>
    /// Puts sensitivity and isDragable back to their defaults, so set them afterwards. The
    /// listeners stay.
    /// </summary>
    public void Init(Rect rect, Vector2 center)
    {
        inputData = new();
        OnResize(rect, center);
        (sensitivity, isDragable, isDragStart) = (1, true, false);
    }

    public void Init(GameObject stick, Rect rect, Vector2 center)
    {
        stickObject = stick;
        Init(rect, center);
    }

    /// <summary>
    /// Leaves a running drag alone, so it can be called each frame.
    /// </summary>
    public void OnResize(Rect rect, Vector2 center) => (controlRect, centerPosition) = (rect, center);

    public void Clear()
    {
        onStickBegin = onStickMove = onStickEnd = null;
        inputData = new();
    }

    public void OnUpdate() => OnTouchEvent();

    void OnTouchEvent()
    {
        foreach (var touch in Input.touches)
        {
            // Moves and ends of other fingers are passed over.
            bool isOurs = isDragStart && touch.fingerId == inputData.fingerID;
            switch (touch.phase)
            {
                case TouchPhase.Began when IsContain(touch.position):
                    isDragStart = true;
                    // Also when it can't be dragged, or the end of this touch would be missed.
                    inputData.fingerID = touch.fingerId;
                    Report(touch, onStickBegin);
                    break;
                // A finger that rests is reported too, so a held stick keeps calling onStickMove.
                case TouchPhase.Moved or TouchPhase.Stationary when isOurs:
                    Report(touch, onStickMove);
                    break;
                case TouchPhase.Ended or TouchPhase.Canceled when isOurs:
                    // The listener for the end thus sees finger -1, but still the point,
                    // deflection and direction of the last report.
                    inputData.fingerID = -1;
                    EndDrag();
                    break;
            }
        }
    }

    /// <summary>The mouse variant, which the owner calls instead of <see cref="OnUpdate"/>.</summary>
    public void OnMouseEvent()
    {
        if (Input.mouseTouch is not { } mouse)
            return;
        // Checked before the rectangle, so that a release outside it also ends the drag.
        if (mouse.phase is TouchPhase.Ended or TouchPhase.Canceled)
        {
            EndDrag();
            return;
        }
        if (!isDragStart && !IsContain(mouse.position))
            return;
        // Chosen before isDragStart is set, or the first report would go out as a move.
        var listener = isDragStart ? onStickMove : onStickBegin;
        isDragStart = true;
        // Here the listeners for start and move are not called at all, whereas Report calls them
        // with a centred stick.
        if (!isDragable)
        {
            inputData.Centre();
            return;
        }
        inputData.Apply(0, new(mouse.position, 0));
        SetResult();
        listener?.Invoke(inputData);
    }

    void Report(Touch touch, dgOnInputEvent? listener)
    {
        if (isDragable)
        {
            inputData.Apply(touch);
            SetResult();
        }
        else
            inputData.Centre();
        listener?.Invoke(inputData);
    }

    void EndDrag()
    {
        if (isDragStart)
            onStickEnd?.Invoke(inputData);
        isDragStart = false;
    }

    /// <summary>
    /// Reads controlPoint, so Apply must come first.
    /// </summary>
    void SetResult() => (inputData.deltaPosition, inputData.controllerDir) = (GetDeltaPosition(), GetCurrDirection());

    /// <summary>
    /// With a rectangle from 0 to 200, its centre at 100, 100 and a sensitivity of 0.5, a pointer
    /// at 250, 100 is confined to 200, 100 and gives 50, 0.
    /// </summary>
    Vector2 GetDeltaPosition() => (ConfineController(inputData.controlPoint) - centerPosition) * sensitivity;

    /// <summary>
    /// Uses the unconfined point, because confining each axis by itself would bend the angle: from
    /// a centre at 100, 100, a pointer at 300, 150 lies at 14 degrees, but confined to 200, 150 it
    /// would lie at 27. In a rectangle 200 wide the dead zone has a radius of 10.
    /// </summary>
    StickDirections GetCurrDirection()
    {
        float degrees = Vector2Angle(centerPosition, inputData.controlPoint);
        bool isNearCentre = Vector2.Distance(centerPosition, inputData.controlPoint) <= deadZone * controlRect.width;
        return isNearCentre || degrees == seamDegrees ? StickDirections.None : Joystick_N.ToDirection(degrees);
    }

    Vector2 ConfineController(Vector2 point) => Vector2.Clamp(point, controlRect.min, controlRect.max);

    bool IsContain(Vector2 point) => controlRect.Contains(point);

    /// <summary>Counter-clockwise from the right, from 0 to 360 degrees.</summary>
    static float Vector2Angle(Vector2 from, Vector2 to) => Joystick_N.Vector2Angle(from, to);

    void OnMoveStick(Vector3 to) => stickObject?.transform.position = to;
}
