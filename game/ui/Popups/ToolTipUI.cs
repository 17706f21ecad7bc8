/// <summary>A text box beside a control. It hides on any touch, after a while, and with the control.</summary>
public class ToolTipUI : UIBase
{
    public enum AlignType
    {
        Right = 0,
        Left = 1,
        Up = 2,
    }

    /// <summary>
    /// The shift is the sideways gap to the control, edge the margin kept to the screen's border,
    /// and the other two are the widest the box may get.
    /// </summary>
    const float shiftSizeFromRoot = 50,
        edge = 8,
        narrow = 320,
        wide = 560;
    const int holdingSec = 5;
    public static ToolTipUI? main;

    public RectTransform? rt_Block;
    public Image sprite_Desc = null!;
    public Text label_Desc = null!;
    AlignType align;
    ExpireTimer timer;
    /// <summary>
    /// The control that the box belongs to. OnFrame watches it, so the box also goes when a parent
    /// of the control is hidden.
    /// </summary>
    GameObject? go_Prev;
    /// <summary>
    /// The frame of the last opening, compared in OnFrame.
    /// </summary>
    int openedAt;

    public static void Active(RectTransform? rootRT, int stringTID, AlignType align = AlignType.Right, bool isDefault = true) =>
        main?.Apply(rootRT, Manage.Utility.GetString(stringTID), align);

    public static void Active(RectTransform? rootRT, string text, AlignType align = AlignType.Right, bool isDefault = true) =>
        main?.Apply(rootRT, text, align);

    public override void Init()
    {
        timer = default;
        SetActiveDesc(false);
    }

    /// <summary>
    /// Without a control nothing changes, and a box that is already open stays as it is. Otherwise
    /// the text, the anchor and the place are set before OnOpen shows the box and starts its time.
    /// </summary>
    void Apply(RectTransform? rt, string text, AlignType type)
    {
        if (rt == null)
            return;
        // Rows are used again for other items: the same anchor may mean another text.
        SetString(text);
        align = type;
        go_Prev = rt.gameObject;
        Place(rt);
        OnOpen();
    }

    /// <summary>
    /// The pivot decides which point of the box lies on the shifted position, and so the side to
    /// which it grows. For a control at x 400, Right puts the left edge at 450, Left puts the right
    /// edge at 350, and Up centres the box on 400.
    /// </summary>
    void Place(RectTransform rt)
    {
        var (pivot, shift) = align switch
        {
            AlignType.Right => (new Vector2(0, 1), shiftSizeFromRoot),
            AlignType.Left => (new Vector2(1, 1), -shiftSizeFromRoot),
            AlignType.Up => (new Vector2(0.5f, 0), 0),
            _ => (new Vector2(0, 1), 0),
        };
        // A value outside the enum is logged, and the last case above still gives it a place,
        // without a shift.
        if (align is < AlignType.Right or > AlignType.Up)
            Tarq.UI.Log.Error("DescDir is Default");
        var box = sprite_Desc.rectTransform;
        box.pivot = pivot;
        box.position = rt.position + new Vector3(shift, 0, 0);
    }

    void SetActiveDesc(bool value)
    {
        UIUtil.SetActive(rt_Block, value);
        UIUtil.SetActive(sprite_Desc, value);
        SetActive(value);
    }

    /// <summary>
    /// Opening again restarts the five seconds.
    /// </summary>
    public void OnOpen()
    {
        SetActiveDesc(true);
        timer.Active(holdingSec);
        openedAt = Clock.frame;
    }

    void OnClose() => SetActiveDesc(false);

    void SetString(string str)
    {
        UIUtil.SetText(label_Desc, str);
        // Lines that were broken by hand stay whole.
        if (sprite_Desc.GetComponent<ContentFitter>() is { } fitter)
            fitter.maxWidth = label_Desc.text.Contains('\n') ? wide : narrow;
    }

    /// <summary>The box stays on the screen, also beside a control at its edge.</summary>
    protected override void OnLateFrame()
    {
        // low and high are two opposite corners of the box. On a canvas 1000 wide, a box from 900
        // to 1100 gets a shift of 1000 - 8 - 1100 = -108 and then ends at 992. It runs each late
        // frame, so a box that changes its size after opening is moved too.
        var box = sprite_Desc.rectTransform;
        Vector2 low = new(box.position.X + box.rect.x, box.position.Y + box.rect.y),
            high = low + box.rect.size,
            margin = new(edge);
        var shift = Vector2.Max(margin - low, Vector2.Zero) + Vector2.Min(Host.canvasSize - margin - high, Vector2.Zero);
        if (shift != Vector2.Zero)
            box.position += new Vector3(shift, 0);
    }

    protected override void OnFrame()
    {
        // The touch that opened it does not close it.
        if (openedAt != Clock.frame)
            Manage.UI.Utility.ActionByInputEvent(OnClose);
        // The pattern also matches null, so a box without a control closes as well.
        if (timer.isExpire || go_Prev is not { activeInHierarchy: true })
            OnClose();
    }
}
