namespace Match.UI;

/// <summary>Shows the commentary's line for as long as it is spoken. It gives way to a hint, and makes room for the timing of a swing.</summary>
public sealed class CommentaryCaption : Component
{
    /// <summary>Canvas units from the bottom.</summary>
    const float usualHeight = 12,
        aboveTiming = 80;

    public RectTransform plate = null!;
    public Text label = null!;

    protected override void OnLateFrame()
    {
        string line = Instance.gameMgr?.gameSound?.caption ?? "";
        bool shows = line != "" && Shown<ControlHint>() == null;
        plate.gameObject.SetActive(shows);
        if (!shows)
            return;
        label.text = line;
        plate.anchoredPosition = new(0, Shown<SwingTimingUI>() is { go_Bar.activeSelf: true } ? aboveTiming : usualHeight);
    }

    T? Shown<T>()
        where T : Component => gameObject.GetInChildren<T>(includeInactive: false);
}
