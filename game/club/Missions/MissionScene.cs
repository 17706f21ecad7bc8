/*
 * Puts together the mission scene: its UI, its protocol and a manager that adds the daily and
 * achievement tabs. Both tabs derive from the SubScene here, which hides the panel on entering and
 * shows the rewards of a claim. MissionSceneUI finds the panels and popups by name and sets up the
 * tab buttons with their notification marks.
 */
using Inven;
using Net;

namespace Mission;

/// <summary>Daily missions and achievements, on two tabs.</summary>
[Scene(global::SceneType.MissionScene)]
public sealed class MissionScene : LobbyScene<MissionSceneUI, MissionSceneProtocol, MissionSceneManager, SceneType, RefreshID>
{
    protected override UI uiSlot => UI.MissionScene;
    protected override UIResc uiSceneRC => Define.uiSceneRC;
}

public sealed class MissionSceneManager : SubSceneManager<MissionScene, SceneType, RefreshID, Log>
{
    protected override void AddSubScenes(MissionScene scene)
    {
        Add(new DailyMissionScene(scene));
        Add(new AchievementScene(scene));
    }
}

/// <summary>A tab of the mission scene. Its panel stays hidden until the server has answered.</summary>
public abstract class SubScene<TPanel>(MissionScene scene, SceneType type)
    : SubScene<MissionScene, MissionSceneUI, MissionSceneProtocol, SceneType, RefreshID, TPanel>(scene, type, isRoot: true, isBack: false)
    where TPanel : UIBase
{
    public override void Enter()
    {
        base.Enter();
        // The derived tab sends its load request after this, and shows the panel when the answer
        // arrives.
        OpenPanel(false);
    }

    protected static void ShowRewards(DObject dObject, int titleID)
    {
        MainTopUI.Refresh();
        RewardPopupUI.Open(dObject.Get<List<RewardInfo>>("RecvInfos"), RewardPopupUI.ViewType.Single, titleID);
    }
}

public sealed class MissionSceneUI : ScenePanelManager<SceneType, PopupType>
{
    const int dailyTabText = 3130007,
        achievementTabText = 3130008;

    protected override int slots => (int)PopupType.Max;

    /// <summary>
    /// The enum member's name is part of the resource's name: DailyMission leads to
    /// DailyMissionSceneUI. Renaming a member means renaming its resource too.
    /// </summary>
    public override UIResc GetResc(SceneType type) => new(Define.uiPath, $"{type}SceneUI");

    public override UIResc GetResc(PopupType type) => new(Define.uiPath, $"{type}PopupUI");

    public override void Init()
    {
        base.Init();
        InitTabUIs((SceneType.DailyMission, dailyTabText), (SceneType.Achievement, achievementTabText));
        // Each mark is attached by the same SceneType number that its tab was created with, so the
        // tabs have to be set up first.
        leftTabUIs?.SetNotiIconUI((int)SceneType.DailyMission, GameNotiType.Mission_Daily);
        leftTabUIs?.SetNotiIconUI((int)SceneType.Achievement, GameNotiType.Achievement);
    }
}
