/*
 * Opens its panel inactive and asks the server for the difficulties. The answer comes through
 * Refresh, which shows the panel and fills it, and a choice opens the popup that sends the start
 * request.
 */
namespace Season;

/// <summary>The choice of a difficulty for a new season.</summary>
public sealed class SeasonCreateScene(SeasonScene scene) : PanelSubScene<SeasonCreateSceneUI>(scene, SceneType.SeasonCreate, isRoot: true)
{
    public override void Enter()
    {
        base.Enter();
        OpenPanel(isActive: false);
        protocol.OnSend_R_SEASON_LEVEL();
        UserLevelUp.OnChecking();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        // The list is checked by type as well, so an answer without a DifficultyList leaves the
        // panel hidden.
        if (refreshID != RefreshID.SeasonCreate || args is not [DifficultyList list] || subSceneUI == null)
            return false;
        ShowPanel();
        subSceneUI.Apply(list, difficulty => OnCreateSeason(difficulty, list));
        return true;
    }

    void OnCreateSeason(int difficulty, DifficultyList list) =>
        sceneUI?.ActiveUI<SeasonCreatePopupUI>(PopupType.SeasonCreate)?.Apply(difficulty, list, protocol.OnSend_R_SEASON_START);
}
