namespace Unit;

/// <summary>Shows at each end of a scroll view whether there is more beyond it.</summary>
public class UnitScrollArrowUI : UIBase
{
    const float usualLimit = 0.1f,
        turnSeconds = 0.25f;

    /// <summary>The part of the view by which a click moves a sideways list: something of it stays in sight.</summary>
    const float turnedPart = 0.8f;

    public ScrollRect? targetScroll;
    public GameObject? moreMinObject,
        moreMaxObject;
    bool isPlayOnStart = true;

    /// <summary>The content goes round: its place is told by the scroll view alone.</summary>
    public bool isInfiniteScroll;
    bool isInit,
        isMove;
    Routine? turning;
    RectTransform? targetContent,
        minItemRect,
        maxItemRect;

    public bool isValid => targetScroll != null;

    protected override void OnWake() => isInit = false;

    protected override void OnEnabled() => Init();

    protected override void OnStart()
    {
        if (isPlayOnStart)
            Init();
    }

    /// <summary>Measures the first and the last item, once there are any.</summary>
    public override void Init()
    {
        if (isInit || targetScroll?.content is not { childCount: > 0 } content)
            return;
        targetContent = content;
        minItemRect = content[0] as RectTransform;
        maxItemRect = content[content.childCount - 1] as RectTransform;
        isInit = minItemRect != null && maxItemRect != null;
    }

    public void OnDrag()
    {
        isMove = true;
        UIUtil.SetActive(moreMinObject, false);
        UIUtil.SetActive(moreMaxObject, false);
    }

    /// <summary>Goes on towards one end of a sideways list.</summary>
    /// <param name="direction">-1 or 1.</param>
    public void OnClickTurn(int direction)
    {
        if (targetScroll is not { content: { } content } list)
            return;
        float view = (list.viewport ?? list.rectTransform).width,
            hidden = content.width - view,
            from = list.horizontalNormalizedPosition;
        if (hidden <= 0)
            return;
        float to = Math.Clamp(from + direction * turnedPart * view / hidden, 0, 1);
        AppSound.PlayUISound(UIEffectSound.Select);
        turning?.Stop();
        list.StopMovement();
        turning = Tween.Run(this, turnSeconds, t => list.horizontalNormalizedPosition = from + (to - from) * t);
    }

    protected override void OnFixedStep()
    {
        if (!isMove)
            Show();
    }

    void Show()
    {
        if (!isInit)
            return;
        UIUtil.SetActive(moreMinObject, IsMoreMin());
        UIUtil.SetActive(moreMaxObject, IsMoreMax());
    }

    bool MovesOneWay => isInit && targetScroll!.horizontal != targetScroll.vertical;

    bool IsMoreMin() => MovesOneWay && !(targetScroll!.horizontal ? IsMinHorizontal() : IsMinVertical());

    bool IsMoreMax() => MovesOneWay && !(targetScroll!.horizontal ? IsMaxHorizontal() : IsMaxVertical());

    bool IsMinHorizontal() =>
        isInfiniteScroll
            ? FitsIn(0) || targetScroll!.horizontalNormalizedPosition < Limits(0).low
            : Position(0) >= -minItemRect!.width * 0.5f;

    bool IsMaxHorizontal() =>
        isInfiniteScroll
            ? FitsIn(0) || targetScroll!.horizontalNormalizedPosition > Limits(0).high
            : Position(0) <= Hidden(0) + maxItemRect!.width * 0.5f;

    // At the top the scroll view's position is 1, but the content's is 0.
    bool IsMinVertical() =>
        isInfiniteScroll
            ? FitsIn(1) || targetScroll!.verticalNormalizedPosition > Limits(1).high
            : Position(1) <= minItemRect!.height * 0.5f;

    bool IsMaxVertical() =>
        isInfiniteScroll
            ? FitsIn(1) || targetScroll!.verticalNormalizedPosition < Limits(1).low
            : Position(1) >= -(Hidden(1) + maxItemRect!.height * 0.5f);

    float Position(int axis) => targetContent!.anchoredPosition[axis];

    float Hidden(int axis) => targetScroll!.rectTransform.size[axis] - targetContent!.size[axis];

    bool FitsIn(int axis) => Hidden(axis) > 0;

    (float low, float high) Limits(int axis)
    {
        float length = targetContent!.size[axis],
            half = length == 0 ? usualLimit : maxItemRect!.size[axis] * 0.5f / length;
        return half < 0 ? (usualLimit, 1 - usualLimit) : (half, 1 - half);
    }

    // Nothing in the game uses this.
    public void OnDragEnd()
    {
        isMove = false;
        Show();
    }
}
