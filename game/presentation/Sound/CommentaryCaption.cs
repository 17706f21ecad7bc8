namespace Match.UI;

/// <summary>Shows the commentary's line for as long as it is spoken. It gives way to a hint, and to the details of fast motion.</summary>
public sealed class CommentaryCaption : Component
{
    public RectTransform plate = null!;
    public Text label = null!;

    readonly List<ControlHint> hints = [];
    readonly List<SimulDetailViewUI> details = [];
    (string line, PlayModuleType? module) searchedFor;

    protected override void OnLateFrame()
    {
        string line = Instance.gameMgr?.gameSound.caption ?? "";
        if (line != "")
            FindPanels(line);
        bool isCovered =
            hints.Exists(static hint => hint.gameObject.activeInHierarchy)
            || details.Exists(static view => view.go_Details.activeInHierarchy);
        bool shows = line != "" && !isCovered;
        plate.gameObject.SetActive(shows);
        if (shows)
            label.text = line;
    }

    /// <summary>Searching the whole display is too slow for every frame. A play module makes its panels when it takes over.</summary>
    void FindPanels(string line)
    {
        var wanted = (line, Instance.gameMgr?.curModuleType);
        if (wanted == searchedFor)
            return;
        searchedFor = wanted;
        hints.Clear();
        details.Clear();
        gameObject.GetAllInChildren(into: hints);
        gameObject.GetAllInChildren(into: details);
    }
}
