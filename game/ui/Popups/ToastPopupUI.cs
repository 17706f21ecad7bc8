/// <summary>A short text that hides itself.</summary>
public class ToastPopupUI : UIBase
{
    /// <summary>
    /// Seconds on screen when the caller gives no time, or one that isn't above 0.
    /// </summary>
    const float skipTime = 2;

    /// <summary>The second half of a double click must not end the toast that the first half opened.</summary>
    const float minShownSeconds = 0.3f;
    public static ToastPopupUI? main;

    public GameObject? go_Block;
    public Text txtMessage = null!;
    /// <summary>
    /// isSkip tells whether a press or an unforced Close may end the toast early. The timer and
    /// Shuts end it either way.
    /// </summary>
    bool isSkip = true,
        endsWithAnyPress;
    double shownAt;
    ExpireTimer hideTimer;
    Action? onAction;

    public static ToastPopupUI? Open(int msgNo, float activeTime = 0, bool isActiveBlock = false, bool isSkip = true) =>
        Open(msgNo, null, activeTime, isActiveBlock, isSkip);

    public static ToastPopupUI? Open(string msg, float activeTime = 0, bool isActiveBlock = false, bool isSkip = true) =>
        Open(msg, null, activeTime, isActiveBlock, isSkip);

    public static ToastPopupUI? Open(int msgNo, Action? onAction, float activeTime = 0, bool isActiveBlock = false, bool isSkip = true) =>
        Open(Manage.Utility.GetString(msgNo), onAction, activeTime, isActiveBlock, isSkip);

    /// <summary>
    /// The other overloads end here. While main is null the text is dropped and the caller gets
    /// null.
    /// </summary>
    public static ToastPopupUI? Open(string msg, Action? onAction, float activeTime = 0, bool isActiveBlock = false, bool isSkip = true)
    {
        main?.Apply(msg, activeTime, isActiveBlock, isSkip, onAction);
        return main;
    }

    /// <summary>
    /// One toast exists at a time: a new one takes over the text, the timer and the action. The
    /// action of a toast that was still open is overwritten and doesn't run.
    /// </summary>
    public void Apply(string msg, float activeTime, bool isActiveBlock, bool isSkip, Action? onAction)
    {
        this.onAction = onAction;
        shownAt = Clock.preciseRealTime;
        SetActive(true);
        SetMessage(msg);
        SetActiveTime(activeTime, isSkip);
        SetActiveBlock(isActiveBlock);
    }

    void SetMessage(string msg) => UIUtil.SetText(txtMessage, msg);

    void SetActiveTime(float activeTime, bool isSkip)
    {
        this.isSkip = isSkip;
        hideTimer.Active(activeTime > 0 ? activeTime : skipTime);
    }

    /// <summary>A toast that keeps presses from the screen takes them all for its own.</summary>
    void SetActiveBlock(bool value)
    {
        endsWithAnyPress = value;
        UIUtil.SetActive(go_Block, value);
    }

    /// <summary>
    /// The action is taken out of its field before it is called, so it runs once at most, and the
    /// action of a toast that it opens isn't erased here.
    /// </summary>
    public void Close()
    {
        var action = onAction;
        onAction = null;
        // Hidden first: the action may open the next toast.
        SetActive(false);
        action?.Invoke();
    }

    /// <summary>By force it hides without its action.</summary>
    public static void Close(bool isForce)
    {
        // Unforced, a toast opened with isSkip false stays up and keeps its action.
        if (isForce)
            main?.SetActive(false);
        else if (main is { isSkip: true })
            main.Close();
    }

    void OnClose()
    {
        if (isSkip)
            Close();
    }

    /// <summary>
    /// Closes whatever isSkip says, and the action runs as it does when the time is over.
    /// </summary>
    public override bool Shuts()
    {
        AppSound.PlayUISound(UIEffectSound.Cancel);
        Close();
        return true;
    }

    protected override void OnFrame()
    {
        // The time is checked first, so a toast whose time is over closes even when isSkip is
        // false. Presses count only 0.3 seconds after opening: for a toast shown at 10.0, one at
        // 10.2 is ignored and one at 10.4 can close it.
        if (hideTimer.isExpire)
            Close();
        else if (Clock.preciseRealTime >= shownAt + minShownSeconds && Input.touches.Any(EndsIt))
            OnClose();
    }

    /// <summary>
    /// Only a touch that begins in this frame counts, not a finger that was already down. Without
    /// the block it must land in the rectangle of the text's parent.
    /// </summary>
    bool EndsIt(Touch touch) =>
        touch.phase == TouchPhase.Began && (endsWithAnyPress || ((RectTransform)txtMessage.transform.parent!).Contains(touch.position));
}
