namespace Match.UI;

/// <summary>A floating stick: where a finger lands is its middle, and the finger's offset from there is what it reports.</summary>
public sealed class Joystick_N
{
    /// <summary>One object serves all reports: a listener must not keep it.</summary>
    public sealed class Result
    {
        public Vector2 inputPosition,
            deltaPosition,
            referPosition;
        public StickDirections direction = StickDirections.None;

        public void Reset()
        {
            inputPosition = deltaPosition = referPosition = Vector2.Zero;
            direction = StickDirections.None;
        }
    }

    public sealed class Cache
    {
        public int fingerID = -1;
        public bool isDragStart;
        public Vector2 centerPosition;

        /// <summary>Confines the offset.</summary>
        public Rect controlRect;
        public Rect inputArea;

        /// <summary>Where a touch may start the stick.</summary>
        public Rect inputArea_Total;

        public void Reset() => (fingerID, isDragStart, centerPosition) = (-1, false, Vector2.Zero);
    }

    public sealed class Option
    {
        public bool isAvailable = true;
        public float sensitivity = 1;
    }

    const float sectorDegrees = 45;

    public Action<Vector2>? onInit;
    public Action<Result>? onBegin,
        onMove,
        onEnd;
    readonly Result result = new();
    public readonly Option options = new();
    public readonly Cache caches = new();

    /// <summary>Whether a touch that the stick does not take is reported, as a press without offset.</summary>
    public bool reportsOtherTouches { get; set; }

    public void Init(Rect inputArea, Rect inputArea_Total) => (caches.inputArea, caches.inputArea_Total) = (inputArea, inputArea_Total);

    public void OnRePotiion(Rect controlRect, Vector2 center) => (caches.controlRect, caches.centerPosition) = (controlRect, center);

    public void ResetData()
    {
        result.Reset();
        caches.isDragStart = false;
    }

    public void Clear()
    {
        onInit = null;
        onBegin = onMove = onEnd = null;
    }

    public bool IsDraggedBy(int finger) => caches.isDragStart && caches.fingerID == finger;

    public void OnUpdate() => OnTouchEvent();

    /// <summary>Looks at this frame's touches until it has handled one. The mouse is finger 0.</summary>
    public void OnTouchEvent()
    {
        for (int i = 0; i < Input.touches.Count; i++)
            if (Handle(Input.touches[i]))
                return;
    }

    bool Handle(Touch touch)
    {
        if (touch.phase == TouchPhase.Began)
            return caches.isDragStart || Begin(touch);
        if (!IsDraggedBy(touch.fingerId))
            return false;
        if (touch.phase is TouchPhase.Ended or TouchPhase.Canceled)
        {
            caches.Reset();
            onEnd?.Invoke(result);
        }
        else
            Report(touch, onMove);
        return true;
    }

    bool Begin(Touch touch)
    {
        onInit?.Invoke(touch.position);
        if (EventSystem.current?.IsPointerOverObject(touch.fingerId) == true || !IsContain_TotalArea(touch.position))
        {
            if (reportsOtherTouches)
            {
                result.Reset();
                if (options.isAvailable)
                    onBegin?.Invoke(result);
            }
            return false;
        }
        if (options.isAvailable)
            (caches.isDragStart, caches.fingerID) = (true, touch.fingerId);
        Report(touch, onBegin);
        return true;
    }

    void Report(Touch touch, Action<Result>? listener)
    {
        if (!options.isAvailable)
        {
            result.Reset();
            return;
        }
        result.inputPosition = touch.position;
        result.deltaPosition = GetDeltaPosition();
        result.direction = GetCurrDirection();
        listener?.Invoke(result);
    }

    Vector2 GetDeltaPosition() => ConfineController(result.inputPosition) - caches.centerPosition;

    Vector2 ConfineController(Vector2 position) => Vector2.Clamp(position, caches.controlRect.min, caches.controlRect.max);

    /// <summary>None as long as the finger is within half the control square's width.</summary>
    StickDirections GetCurrDirection()
    {
        if (Vector2.Distance(caches.centerPosition, result.inputPosition) <= caches.controlRect.width / 2)
            return StickDirections.None;
        return ToDirection(Vector2Angle(caches.centerPosition, result.inputPosition));
    }

    /// <summary>Each sector includes its lower bound.</summary>
    public static StickDirections ToDirection(float degrees)
    {
        // Sectors count counter-clockwise from the right, directions clockwise from the top.
        int sector = (int)((degrees + sectorDegrees / 2) / sectorDegrees);
        return (StickDirections)((10 - sector) % 8);
    }

    /// <summary>Counter-clockwise from the x axis, from 0 to 360 degrees.</summary>
    public static float Vector2Angle(Vector2 from, Vector2 to)
    {
        float degrees = MathF.Atan2(to.Y - from.Y, to.X - from.X) / Angles.toRadians;
        return degrees < 0 ? degrees + 360 : degrees;
    }

    public bool IsContain(Vector2 position) => caches.inputArea.Contains(position);

    public bool IsContain_TotalArea(Vector2 position) => caches.inputArea_Total.Contains(position);

    // Nothing in the game uses this.
    public void OnResize(Rect inputArea) => caches.inputArea = inputArea;
}
