namespace Season;

/// <summary>Plays the user's season by itself; it lives across scenes.</summary>
public sealed class SeasonAutoTool : Component
{
    const string objectName = "[[_SEASON_AUTO_TOOL_]]";

    public static SeasonAutoTool Active(GameObject parent) =>
        parent.GetInChildren<SeasonAutoTool>() ?? new GameObject(objectName, parent.transform).AddComponent<SeasonAutoTool>();
}
