/*
 * Maps each play module to the groups of the scene that it needs. Initialize switches those groups
 * on, the state events go straight to the scene root, and Destroy clears the root again for the
 * next module. The single-player classes hold the choice of groups, and the network ones inherit
 * it and change only the module type. The home run derby has a set of its own.
 */
namespace Match.UI;

/// <summary>Chooses the groups of a play module, and passes the states on to the root.</summary>
public abstract class SceneModuleUI(GamePlaySceneUI sceneUI) : ModuleUI
{
    /// <summary>
    /// Hides the constructor parameter of the same name, so the methods below read this field and
    /// no second copy is captured.
    /// </summary>
    protected readonly GamePlaySceneUI sceneUI = sceneUI;

    /// <summary>
    /// Drops the state panels and hides all groups, so that nothing of this module is left showing.
    /// </summary>
    public override void Destroy()
    {
        sceneUI.ClearStateUIs();
        sceneUI.SetActiveAll(false);
    }

    public override void OnEnter(GameStateType type) => sceneUI.OnEnter(type);

    public override void OnUpdate(GameStateType type) => sceneUI.OnUpdate(type);

    public override void OnExit(GameStateType type) => sceneUI.OnExit(type);
}

/// <summary>
/// The user plays both halves himself, so batting, running, pitching and defence all get their
/// controls. A group added here also appears in network play.
/// </summary>
public class SinglePlayModuleUI(GamePlaySceneUI root) : SceneModuleUI(root)
{
    public override PlayModuleType GetModuleType() => PlayModuleType.SinglePlay;

    public override bool Initialize()
    {
        sceneUI.ActiveDisplayUI();
        sceneUI.ActiveGamePlayUI();
        sceneUI.ActiveBatterControl();
        sceneUI.ActiveRunnerControl();
        sceneUI.ActivePitcherControl();
        sceneUI.ActiveDefenderControl();
        sceneUI.ActiveActionPlayUI();
        return true;
    }
}

/// <summary>
/// A watched match has no batter or pitcher control, and the view group takes the place of the
/// action group. Network viewing inherits the same set.
/// </summary>
public class SingleViewModuleUI(GamePlaySceneUI root) : SceneModuleUI(root)
{
    public override PlayModuleType GetModuleType() => PlayModuleType.SingleView;

    public override bool Initialize()
    {
        sceneUI.ActiveDisplayUI();
        sceneUI.ActiveGamePlayUI();
        sceneUI.ActiveDefenderControl();
        sceneUI.ActiveRunnerControl();
        sceneUI.ActiveViewPlayUI();
        return true;
    }
}

/// <summary>
/// Needs no controls at all, just the display and the simulation group.
/// </summary>
public class SingleSimulationModuleUI(GamePlaySceneUI root) : SceneModuleUI(root)
{
    public override PlayModuleType GetModuleType() => PlayModuleType.SingleSimulation;

    public override bool Initialize()
    {
        sceneUI.ActiveDisplayUI();
        sceneUI.ActiveSimulPlayUI();
        return true;
    }
}

/// <summary>
/// Differs from single play in its type alone, by which code that asks GetModuleType can tell them
/// apart.
/// </summary>
public sealed class NetPlayModuleUI(GamePlaySceneUI root) : SinglePlayModuleUI(root)
{
    public override PlayModuleType GetModuleType() => PlayModuleType.NetPlay;
}

public sealed class NetViewModuleUI(GamePlaySceneUI root) : SingleViewModuleUI(root)
{
    public override PlayModuleType GetModuleType() => PlayModuleType.NetView;
}

public sealed class NetSimulationModuleUI(GamePlaySceneUI root) : SingleSimulationModuleUI(root)
{
    public override PlayModuleType GetModuleType() => PlayModuleType.NetSimulation;
}

public sealed class HomerunDerbyModuleUI(GamePlaySceneUI root) : SceneModuleUI(root)
{
    public override PlayModuleType GetModuleType() => PlayModuleType.HomerunDerby;

    public override bool Initialize()
    {
        sceneUI.ActiveBatterControl_HomerunDerby();
        sceneUI.ActiveDisplayUI();
        sceneUI.ActiveHomerunDerbyPlayUI();
        return true;
    }
}
