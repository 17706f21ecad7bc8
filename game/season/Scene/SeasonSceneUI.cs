/*
 * Keeps one page panel in sight at a time and tells where the panel of each page and popup is
 * found. PanelSubScene calls Show when its panel is ready, and until then the last one stays.
 */
namespace Season;

public sealed class SeasonSceneUI : ScenePanelManager<SceneType, PopupType>
{
    public const string folder = "UIs/Season";

    protected override int slots => (int)PopupType.Max;

    UIBase? inSight;

    /// <summary>Shows a page's panel in place of the last one.</summary>
    public void Show(UIBase panel)
    {
        if (inSight != panel)
            inSight?.SetActive(false);
        inSight = panel;
        panel.SetActive(true);
    }

    /// <summary>
    /// Names follow the enum: SeasonMain gives SeasonMainSceneUI, while MatchStart needs the prefix
    /// and gives SeasonMatchStartSceneUI.
    /// </summary>
    public override UIResc GetResc(SceneType type) =>
        type switch
        {
            SceneType.MatchStart or SceneType.MatchResult => new(folder, $"Season{type}SceneUI"),
            SceneType.SeasonLoad or SceneType.SeasonFinish or SceneType.SeriesFinish => new("", ""),
            SceneType.MatchSimul or SceneType.MatchFinish or SceneType.HRDerbySimul or SceneType.HRDerbyFinish => new("", ""),
            _ => new(folder, $"{type}SceneUI"),
        };

    public override UIResc GetResc(PopupType type) =>
        type == PopupType.DetailRecord ? new("UIs/MatchResult", "MatchRecordPopupUI") : new(folder, $"{type}PopupUI");
}
