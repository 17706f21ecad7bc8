/// <summary>A server announcement that runs across the screen for a while.</summary>
public class NoticeUI : UIBase
{
    const float defHoldingSec = 10;
    public static NoticeUI? main;

    public UIFlowScroll? uiFlowText;

    /// <summary>The shortest time on screen.</summary>
    float holdingSec = defHoldingSec;

    /// <summary>Seconds left; they stand still while all panels are hidden.</summary>
    float timer;

    public static void Active(string text, float sec) => main?.Apply(text, sec);

    void Apply(string text, float sec)
    {
        SetActive(true);
        uiFlowText?.SetMessage(text);
        timer = Math.Max(sec, holdingSec);
    }

    protected override void OnFrame()
    {
        if ((timer -= Clock.delta) <= 0)
            SetActive(false);
    }
}
