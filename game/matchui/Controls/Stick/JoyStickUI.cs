/*
 * Turns touches into a stick offset and passes it to the listeners of its group. Init gives the
 * Joystick_N its areas and callbacks; Refresh then feeds it the touches, and it answers within
 * that call. Begin and move shift the knob before the group's event is invoked, and the end
 * springs it back first. On entering a state the stick is enabled or disabled before it is shown,
 * because its visibility depends on that.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Draws the stick, decides when it can be used, and tells its group what it does.</summary>
public sealed class JoyStickUI : StatePanel
{
    /// <summary>The control square against the stick's base.</summary>
    const float inputShare = 0.9f;

    public GameObject go_Joystick = null!;

    /// <summary>Its picture, which only a drag brings up: mouse and keys need none.</summary>
    public GameObject go_Stick = null!;
    public Image sprite_StickMain = null!;
    public RectTransform rt_StickBack = null!,
        rt_InputArea = null!,
        rt_InputArea_Total = null!;
    public LineGraphic? lineRenderer;

    public readonly Joystick_N joystick = new();
    public Action<Joystick_N.Result>? onBeginEvent,
        onMoveEvent,
        onEndEvent;

    /// <summary>The middle stays at <see cref="orgnalPos"/> instead of following the finger.</summary>
    public bool isFixedPosition;

    /// <summary>Knob and panel spring back on release.</summary>
    public bool isReleaseReset;

    Vector2 centerPos;
    /// <summary>
    /// Showing the panel asks for a new measurement late in the frame; hiding it withdraws the
    /// request.
    /// </summary>
    bool isResize;

    public bool isEnable => joystick.options.isAvailable;

    /// <summary>Where the stick rests, on the screen.</summary>
    public Vector2 orgnalPos => transform.parent!.position.AsVector2();

    /// <summary>The largest offset along an axis.</summary>
    public float fullOffset => rt_InputArea.width / 2;

    static bool aimsBat => isBatting && !gameMgr.isAutoContact;

    public override void Init()
    {
        // Sized before the areas are measured, which read it: a base 200 wide gives a square of
        // 180, and offsets from -90 to 90 on each axis.
        rt_InputArea.size = rt_StickBack.size * inputShare;
        MeasureAreas();
        joystick.onInit = OnInitStickEvent;
        joystick.onBegin = OnBeginStickEvent;
        joystick.onMove = OnMoveStickEvent;
        joystick.onEnd = OnEndStickEvent;
    }

    public override void Clear() => joystick.Clear();

    void MeasureAreas() => joystick.Init(CalcInputRect(transform.position.AsVector2(), false), CalcInputRectTotal());

    /// <summary>
    /// The touch area is scaled by the resolution, the control square is not, so that an offset is
    /// confined to fullOffset.
    /// </summary>
    Rect CalcInputRect(Vector2 center, bool ignoreResolution) =>
        Around(center, rt_InputArea.size * (ignoreResolution ? 1 : GameUtil.resolutionMin));

    Rect CalcInputRectTotal() => Around(rt_InputArea_Total.position.AsVector2(), rt_InputArea_Total.size * GameUtil.resolutionMin);

    static Rect Around(Vector2 center, Vector2 size) => Rect.Between(center - size / 2, center + size / 2);

    public override void SetActive(bool value)
    {
        base.SetActive(value);
        isResize = value;
    }

    protected override void OnLateFrame()
    {
        if (isResize)
            MeasureAreas();
        isResize = false;
    }

    /// <summary>A hidden stick would not see its finger leave.</summary>
    protected override void OnDisabled()
    {
        // The drag is dropped without a call to onEnd, so the group hears nothing of it.
        joystick.ResetData();
        joystick.caches.Reset();
    }

    public void Refresh()
    {
        // The pitch's target stays where it is when another control is pressed.
        joystick.reportsOtherTouches = isBatting;
        // The callbacks run inside this call, so the next line already sees a drag that began or
        // ended in it.
        joystick.OnTouchEvent();
        UIUtil.SetActive(go_Stick, joystick.caches.isDragStart && !joystick.IsDraggedBy(StickFinger.finger));
    }

    public void MoveStick(Vector2 offset)
    {
        sprite_StickMain.transform.localPosition = new(offset, 0);
        if (lineRenderer != null)
            lineRenderer.points = [Vector2.Zero, offset];
    }

    void OnInitStickEvent(Vector2 touch)
    {
        // Joystick_N calls this before it checks isAvailable, so the state is applied in time for
        // this very touch.
        SetActive(gameState);
        centerPos = isFixedPosition ? orgnalPos : touch;
        if (joystick.IsContain_TotalArea(touch))
            PlaceAt(this, centerPos);
        // A floating stick starts at offset zero; a fixed one starts at the touch's distance from
        // orgnalPos, confined to the square.
        joystick.OnRePotiion(CalcInputRect(centerPos, true), centerPos);
    }

    void OnBeginStickEvent(Joystick_N.Result result) => Forward(result, onBeginEvent);

    void OnMoveStickEvent(Joystick_N.Result result) => Forward(result, onMoveEvent);

    void Forward(Joystick_N.Result result, Action<Joystick_N.Result>? listener)
    {
        if (!isEnable)
            return;
        MoveStick(result.deltaPosition);
        listener?.Invoke(result);
    }

    void OnEndStickEvent(Joystick_N.Result result)
    {
        if (!isEnable)
            return;
        // With isReleaseReset this also clears the shared result, so the listener gets offset
        // zero; otherwise it gets the last offset.
        ResetBack();
        onEndEvent?.Invoke(result);
    }

    public void ResetBack()
    {
        if (!isReleaseReset)
            return;
        MoveStick(Vector2.Zero);
        joystick.ResetData();
        transform.localPosition = Vector3.Zero;
    }

    public void SetEnable(bool value) => joystick.options.isAvailable = value;

    /// <summary>
    /// A batter who aims keeps the stick through the throw, a fielder has it just in Ready2Hit, and
    /// a batter with auto contact has none.
    /// </summary>
    void SetEnable(GameStateType state) =>
        SetEnable(
            state switch
            {
                GameStateType.Ready2Hit => aimsBat || isFielding,
                >= GameStateType.ThrowRelease and <= GameStateType.Throw => aimsBat,
                _ => false,
            }
        );

    protected override bool IsShownIn(GameStateType state) =>
        state switch
        {
            GameStateType.Ready2Hit => isEnable,
            >= GameStateType.ThrowWait and <= GameStateType.Throw => isEnable && gameInfo.hitResult != HitResult.Balls,
            _ => false,
        };

    public override void SetActive(GameStateType state)
    {
        SetEnable(state);
        base.SetActive(state);
    }

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        // ThrowEnd only arms the reset; knob and panel go back when Ready2Hit is entered.
        if (state == GameStateType.ThrowEnd)
            isReleaseReset = true;
        else if (state == GameStateType.Ready2Hit)
            ResetBack();
    }
}
