namespace Match.UI;

/// <summary>Shows the commentary's line for as long as it is spoken.</summary>
public sealed class CommentaryCaption : Component
{
    public GameObject plate = null!;
    public Text label = null!;

    protected override void OnLateFrame()
    {
        string line = Instance.gameMgr?.gameSound?.caption ?? "";
        plate.SetActive(line != "");
        if (line != "")
            label.text = line;
    }
}
