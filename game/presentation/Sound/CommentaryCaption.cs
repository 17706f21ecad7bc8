namespace Match.UI;

/// <summary>Shows the commentary's line for as long as it is spoken. It gives way to a hint, and makes room for the timing of a swing.</summary>
public sealed class CommentaryCaption : Component
{
    /// <summary>Canvas units from the bottom.</summary>
    const float usualHeight = 12,
        aboveTiming = 80;

    public RectTransform plate = null!;
    public Text label = null!;

    readonly List<ControlHint> hints = [];
    readonly List<SwingTimingUI> timings = [];
    (string line, PlayModuleType? module) searchedFor;

    protected override void OnLateFrame()
    {
        string line = Instance.gameMgr?.gameSound.caption ?? "";
        if (line != "")
            FindPanels(line);
        bool shows = line != "" && !hints.Exists(static hint => hint.gameObject.activeInHierarchy);
        plate.gameObject.SetActive(shows);
        if (!shows)
            return;
        label.text = line;
        bool showsTiming = timings.Exists(static timing => timing.go_Bar.activeInHierarchy);
        plate.anchoredPosition = new(0, showsTiming ? aboveTiming : usualHeight);
    }

    /// <summary>Searching the whole display is too slow for every frame. A play module makes its panels when it takes over.</summary>
    void FindPanels(string line)
    {
        var wanted = (line, Instance.gameMgr?.curModuleType);
        if (wanted == searchedFor)
            return;
        searchedFor = wanted;
        hints.Clear();
        timings.Clear();
        gameObject.GetAllInChildren(into: hints);
        gameObject.GetAllInChildren(into: timings);
    }
}
