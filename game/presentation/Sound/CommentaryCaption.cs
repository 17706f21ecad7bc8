namespace Match.UI;

/// <summary>Shows the commentary's line for as long as it is spoken. It gives way to a hint.</summary>
public sealed class CommentaryCaption : Component
{
    public RectTransform plate = null!;
    public Text label = null!;

    readonly List<ControlHint> hints = [];
    (string line, PlayModuleType? module) searchedFor;

    protected override void OnLateFrame()
    {
        string line = Instance.gameMgr?.gameSound.caption ?? "";
        if (line != "")
            FindPanels(line);
        bool shows = line != "" && !hints.Exists(static hint => hint.gameObject.activeInHierarchy);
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
        gameObject.GetAllInChildren(into: hints);
    }
}
