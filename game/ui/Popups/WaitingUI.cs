/// <summary>Stays up, and takes every press, while a request is pending; after a second it shows that it waits.</summary>
public class WaitingUI : UIBase
{
    public static WaitingUI? main;

    public Text text_Waiting = null!;
    public GameObject go_Waiting = null!;
    /// <summary>
    /// activeTimer counts the second before go_Waiting appears; timer runs the dots in a cycle of
    /// three seconds.
    /// </summary>
    float activeTimer,
        timer;

    /// <summary>Requests pending.</summary>
    public int activeCount { get; private set; }

    /// <summary>
    /// Calls must come in pairs: each true needs a later false, or the screen stays up until Break
    /// or Clear.
    /// </summary>
    public static void Active(bool value, string? text = null)
    {
        if (main == null)
            return;
        main.SetText(text);
        main.SetActive(value, false);
    }

    /// <summary>Hides it at once, also while requests still wait.</summary>
    public static void Break() => main?.SetActive(value: false, force: true);

    public override void Init()
    {
        base.Init();
        activeCount = 0;
        activeTimer = timer = 0;
        UIUtil.SetActive(go_Waiting, false);
    }

    public override void Clear()
    {
        activeCount = 0;
        base.Clear();
    }

    void SetActive(bool value, bool force)
    {
        // After true, true, false the count is 1 and the screen stays. A false too many stops at
        // 0, so it can't swallow the next request.
        activeCount = force ? 0 : Math.Max(0, activeCount + (value ? 1 : -1));
        // While requests remain, each call restarts the second, a release too. Once go_Waiting
        // shows, it stays until the count is 0.
        if (activeCount > 0)
            activeTimer = 0;
        else
            UIUtil.SetActive(go_Waiting, false);
        SetActive(activeCount > 0);
    }

    void SetText(string? text) => UIUtil.SetText(text_Waiting, text);

    /// <summary>
    /// Claims the call but closes nothing, since a request is still pending.
    /// </summary>
    public override bool Shuts() => true;

    protected override void OnFrame()
    {
        if (activeCount < 1)
            return;
        timer += Clock.delta;
        activeTimer += Clock.delta;
        // Past 3 the text gets its third dot and the timer returns to 0 in the same frame. That
        // text then stands until the timer passes 1 again.
        if (timer > 1)
            SetText(
                timer > 3 ? "Waiting..."
                : timer > 2 ? "Waiting.."
                : "Waiting."
            );
        if (timer > 3)
            timer = 0;
        if (activeTimer <= 1)
            return;
        activeTimer = 0;
        UIUtil.SetActive(go_Waiting, true);
    }
}
