/*
 * Runs the inventory screen as one scene with a mail tab and an item tab. The manager adds a
 * sub-scene per tab, and SubScene opens that tab's panel on entry. InvenSceneUI finds the panel
 * and popup resources from enum names and puts both tabs in the left menu with their notification
 * marks. Server answers come in through InvenSceneProtocol and reach the tabs as a RefreshID.
 */
namespace Inven;

/// <summary>The mailbox and the items, on two tabs.</summary>
[Scene(global::SceneType.InvenScene)]
public sealed class InvenScene : LobbyScene<InvenSceneUI, InvenSceneProtocol, InvenSceneManager, SceneType, RefreshID>
{
    protected override UI uiSlot => UI.InvenScene;
    protected override UIResc uiSceneRC => Define.uiSceneRC;

    protected override void OnInitialized()
    {
        // The top bar passes its own sub-scene value, which is cast straight to SceneType, so the
        // numbers must match that enum. Without a top bar the hook is skipped.
        if (MainTopUI.instance is { } topBar)
            topBar.onClickInven = subScene => OnChange((SceneType)subScene);
        base.OnInitialized();
    }
}

public sealed class InvenSceneManager : SubSceneManager<InvenScene, SceneType, RefreshID, Log>
{
    protected override void AddSubScenes(InvenScene scene)
    {
        Add(new MailInvenScene(scene));
        Add(new ItemInvenScene(scene));
    }
}

/// <summary>A tab of the inventory.</summary>
public abstract class SubScene<TPanel>(InvenScene scene, SceneType type)
    : SubScene<InvenScene, InvenSceneUI, InvenSceneProtocol, SceneType, RefreshID, TPanel>(scene, type, isRoot: true, isBack: false)
    where TPanel : UIBase
{
    const int rewardTitle = 3100005;

    public override void Enter()
    {
        base.Enter();
        OpenPanel(true);
    }

    /// <summary>The list is empty when only cards were asked for and none had room.</summary>
    protected static void ShowRewards(List<RewardInfo>? rewards)
    {
        if (rewards is { Count: > 0 })
            RewardPopupUI.Open(rewards, RewardPopupUI.ViewType.Multi, rewardTitle);
    }
}

public sealed class InvenSceneUI : ScenePanelManager<SceneType, PopupType>
{
    const int mailTabText = 3100001,
        itemTabText = 3100002;

    /// <summary>
    /// PopupType carries on from SceneType.Max, so its Max counts tabs and popups together: 2 + 2 =
    /// 4.
    /// </summary>
    protected override int slots => (int)PopupType.Max;

    /// <summary>
    /// The enum name is part of the resource name: MailInven gives MailInvenSceneUI. Renaming a
    /// member changes what is loaded.
    /// </summary>
    public override UIResc GetResc(SceneType type) => new(Define.uiPath, $"{type}SceneUI");

    public override UIResc GetResc(PopupType type) => new(Define.uiPath, $"{type}PopupUI");

    public override void Init()
    {
        base.Init();
        InitTabUIs((SceneType.MailInven, mailTabText), (SceneType.ItemInven, itemTabText));
        leftTabUIs?.SetNotiIconUI((int)SceneType.MailInven, GameNotiType.Mail_New);
        leftTabUIs?.SetNotiIconUI((int)SceneType.ItemInven, GameNotiType.Item_New);
    }
}
