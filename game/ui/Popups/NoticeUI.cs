using System.Collections;

/// <summary>A server announcement that runs across the screen for a while.</summary>
public class NoticeUI : UIBase
{
    const float defHoldingSec = 10;
    public static NoticeUI? main;

    public UIFlowScroll? uiFlowText;
    /// <summary>The shortest time on screen.</summary>
    public float holdingSec = defHoldingSec;
    Routine? timer;

    public static void Active(string text, float sec) => main?.Apply(text, sec);

    public void Apply(string text, float sec)
    {
        timer?.Stop();
        SetActive(true);
        timer = StartRoutine(Hold(text, Math.Max(sec, holdingSec)));
    }

    IEnumerator Hold(string text, float seconds)
    {
        uiFlowText?.SetMessage(text);
        yield return Wait.Seconds(seconds);
        timer = null;
        SetActive(false);
    }
}
