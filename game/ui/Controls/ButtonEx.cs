/// <summary>A button that can also be held: a long press never clicks. No layout uses it yet.</summary>
public class ButtonEx : Button
{
    UIEvent mOnLongPress = new();
    float mPressTime = 1;
    bool isHold = true;
    Routine? waiting;

    public UIEvent onLongPress => mOnLongPress;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        isHold = false;
        waiting?.Stop();
        if (IsInteractable())
            waiting = Delay(mPressTime, OnLongPress);
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (isHold)
            ClearState();
        else
        {
            waiting?.Stop();
            base.OnPointerClick(e);
        }
    }

    public override void OnPointerUp(PointerEvent e) => LetGo(e);

    /// <summary>Leaving the button releases it.</summary>
    public override void OnPointerExit(PointerEvent e) => LetGo(e);

    void LetGo(PointerEvent e)
    {
        waiting?.Stop();
        if (isHold)
            ClearState();
        else
            base.OnPointerUp(e);
    }

    void OnLongPress()
    {
        isHold = true;
        waiting?.Stop();
        mOnLongPress.Invoke();
    }

    // Nothing in the game uses this.
    public float pressTime
    {
        get => mPressTime;
        set => mPressTime = value;
    }
}

/// <summary>Tells of a long press on any object; clicks of others go on. No layout uses it yet.</summary>
public class LongPressEventTrigger : Component, IPointerDown, IPointerUp, IPointerExit
{
    UIEvent mOnLongPress = new();
    float mPressTime = 1;
    Routine? waiting;

    public UIEvent onLongPress => mOnLongPress;
    bool isLongPress { get; set; }

    public void OnPointerDown(PointerEvent e)
    {
        isLongPress = false;
        waiting?.Stop();
        waiting = Delay(mPressTime, OnLongPress);
    }

    public void OnPointerUp(PointerEvent e)
    {
        isLongPress = false;
        waiting?.Stop();
    }

    public void OnPointerExit(PointerEvent e) => waiting?.Stop();

    void OnLongPress()
    {
        isLongPress = true;
        mOnLongPress.Invoke();
        waiting?.Stop();
    }

    // Nothing in the game uses this.
    public float pressTime
    {
        get => mPressTime;
        set => mPressTime = value;
    }
}
