/*
 * Runs the enchant, training and potential pages as states inside one scene. On entry it picks a
 * page from the type the parent scene has selected, and a tab click later comes back through the
 * panel's onChange. Both ways meet in ApplyPage, which marks the tab and switches the state. Back,
 * refreshes, failed requests and the exit go to whichever page is current.
 */
namespace TeamManage;

/// <summary>Holds the three growth pages under their tabs, and passes everything on to the current one.</summary>
public sealed class PlayerGrowthScene : SubScene<PlayerGrowthSceneUI>
{
    /// <summary>
    /// Keyed by the same SceneType values that the tabs send, so a new tab also needs a page added
    /// in the constructor.
    /// </summary>
    readonly TStateManager<SceneType> subSceneMgr = new();

    public PlayerGrowthScene(TeamManageScene scene)
        : base(scene, SceneType.PlayerGrowth)
    {
        subSceneMgr.Add(SceneType.PlayerEnchant, new PlayerEnchantScene(scene));
        subSceneMgr.Add(SceneType.PlayerTraining, new PlayerTrainingScene(scene));
        subSceneMgr.Add(SceneType.PlayerPotential, new PlayerPotentialScene(scene));
    }

    /// <summary>
    /// Null when the manager has no current SubScene; Back and Refresh then report false, and the
    /// other calls do nothing.
    /// </summary>
    SubScene? page => subSceneMgr.currentObject as SubScene;

    protected override void OnEnter(PlayerGrowthSceneUI panel)
    {
        panel.onChange = ChangePage;
        // PlayerGrowth names no page of its own, so it falls back to PlayerEnchant. A different
        // selected type is passed on as it is and must be a key added in the constructor.
        ApplyPage(scene.selSceneType == SceneType.PlayerGrowth ? SceneType.PlayerEnchant : scene.selSceneType, force: true);
    }

    void ChangePage(SceneType type) => ApplyPage(type, force: false);

    void ApplyPage(SceneType type, bool force)
    {
        subSceneUI?.ApplyTabs(type);
        subSceneMgr.ChangeState(type, force);
    }

    public override void Exit()
    {
        // The inner page is left first, while this scene has not yet run its own exit.
        page?.Exit();
        base.Exit();
    }

    public override bool Back() => page?.Back() ?? false;

    public override bool Refresh(RefreshID refreshID, object?[] args) => page?.Refresh(refreshID, args) ?? false;

    public override void OnRequestFailed() => page?.OnRequestFailed();
}

public sealed class PlayerGrowthSceneUI : UIBase
{
    const int upgradeText = 1910072,
        trainingText = 1910073,
        potentialText = 1910074;

    public Text label_Enchant = null!,
        label_Training = null!,
        label_Potential = null!;
    public Image sprite_Enchant = null!,
        sprite_Training = null!,
        sprite_Potential = null!;
    public Action<SceneType>? onChange;

    public override void Init() =>
        Controls.SetTexts((label_Enchant, upgradeText), (label_Training, trainingText), (label_Potential, potentialText));

    public void ApplyTabs(SceneType type)
    {
        Controls.SetTab(label_Enchant, sprite_Enchant, type == SceneType.PlayerEnchant);
        Controls.SetTab(label_Training, sprite_Training, type == SceneType.PlayerTraining);
        Controls.SetTab(label_Potential, sprite_Potential, type == SceneType.PlayerPotential);
    }

    public void OnClickChangeEnchant() => Change(SceneType.PlayerEnchant);

    public void OnClickChangeTraining() => Change(SceneType.PlayerTraining);

    public void OnClickChangePotential() => Change(SceneType.PlayerPotential);

    /// <summary>
    /// Does not mark the tab itself: the look changes when the scene answers with ApplyTabs. A
    /// click on the open tab is passed on too.
    /// </summary>
    void Change(SceneType type)
    {
        Sounds.Ok();
        onChange?.Invoke(type);
    }
}
