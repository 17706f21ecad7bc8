/*
 * Lets season code start an auto-play run and forwards the run's progress to the screen. Active
 * puts the component under a parent and keeps it in a static field; AutoPlaying refuses until that
 * has happened, then hands AutoPlayer a config with this component as its control. From then on
 * OnFrame drives AutoPlayer.
 */
namespace Season;

/// <summary>Steps auto-play and shows its progress; it lives across scenes.</summary>
public sealed class SeasonAutoTool : Component, Auto.IControl
{
    const string objectName = "[[_SEASON_AUTO_TOOL_]]";

    static SeasonAutoTool? gcAuto;

    static AutoPlayer autoPlayer => AutoPlayer.Inst;

    public static SeasonAutoTool Active(GameObject parent) =>
        gcAuto = parent.GetInChildren<SeasonAutoTool>() ?? new GameObject(objectName, parent.transform).AddComponent<SeasonAutoTool>();

    /// <summary>Starts a run of this many games, in the season's play style.</summary>
    public static bool AutoPlaying(int maxCount)
    {
        var season = SeasonManager.Inst;
        if (gcAuto == null || !season.isValid)
            return false;
        var autoConfig = new Auto.Config
        {
            seriesType = season.seriesType,
            maxPlayCount = maxCount,
            playStyle = season.playStyle,
            timeScale = 1,
            isNextRound = false,
        };
        autoPlayer.Play(autoConfig, gcAuto);
        return true;
    }

    protected override void OnFrame()
    {
        // Games are played in GamePlayScene, so a run survives in both scenes; anywhere else, or
        // under an open message popup, it is stopped. Update is called afterwards, stopped or not.
        bool hasLeft = AppScene.sceneType is not (global::SceneType.SeasonScene or global::SceneType.GamePlayScene);
        if (AutoPlayer.isPlaying && (hasLeft || MessagePopupUI.main is { isActive: true }))
            autoPlayer.Stop();
        autoPlayer.Update();
    }

    public void OnActiveUI(int playCount, int maxCount, Action onBreak) => SeasonAutoPlayingUI.Active(playCount, maxCount, onBreak);

    public void OnRefreshUI(int playCount, int maxCount) => SeasonAutoPlayingUI.Refresh(playCount, maxCount);

    public void OnBreakUI() => SeasonAutoPlayingUI.Break();

    public void OnLOG(Auto.Step step, string text) => ToastPopupUI.Open(text, 2f, isActiveBlock: true, isSkip: true);
}
