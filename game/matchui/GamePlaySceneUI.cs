/*
 * Holds the top-level groups of a match and makes them on request. CreateModuleUI picks the module
 * UI for a play module and gives it this root, whose public Active methods each bring up one
 * group. These go through the private ActiveUI, which turns the slot's enum name into a layout
 * path, and on to the inherited overload, which registers the group for the match's states and
 * leaves it hidden. Init has to come first, since it creates the slots.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The root of a match's display. The module UI of the running play module says which groups it holds.</summary>
public sealed class GamePlaySceneUI : MatchUIs
{
    /// <summary>The groups are named after their layouts.</summary>
    enum UIType
    {
        GamePlayUI,
        BatterUI,
        RunnerUI,
        PitcherUI,
        DefenderUI,
        ActionPlayUI,
        SimulPlayUI,
        ViewPlayUI,
        HomerunDerbyPlayUI,
        BatterUI_HomerunDerby,
        /// <summary>
        /// The order matters: the values before this one are loaded from UIs/GamePlay under their
        /// own names, so a new group of that kind belongs above, and renaming a value changes the
        /// layout that is looked up.
        /// </summary>
        StadiumDisplay,
        StadiumTime,
        StadiumHR,
        Max,
    }

    const int reconnectingText = 102000302;
    const float noticeSeconds = 6;

    public override void Init()
    {
        InitSlots((int)UIType.Max);
        MainTopUI.Hide();
        MainBottomUI.Hide();
    }

    public override void OnEnter(GameStateType state)
    {
        base.OnEnter(state);
        // Opens even while this root is hidden, as only the passing on of states depends on
        // isActive.
        if (state == GameStateType.Reconnect)
            ToastPopupUI.Open(reconnectingText, noticeSeconds);
    }

    /// <summary>
    /// Gives null for a module type without a display, so the caller has to check.
    /// </summary>
    public ModuleUI? CreateModuleUI(PlayModuleType type) =>
        type switch
        {
            PlayModuleType.SinglePlay => new SinglePlayModuleUI(this),
            PlayModuleType.SingleView => new SingleViewModuleUI(this),
            PlayModuleType.SingleSimulation => new SingleSimulationModuleUI(this),
            PlayModuleType.NetPlay => new NetPlayModuleUI(this),
            PlayModuleType.NetView => new NetViewModuleUI(this),
            PlayModuleType.NetSimulation => new NetSimulationModuleUI(this),
            PlayModuleType.HomerunDerby => new HomerunDerbyModuleUI(this),
            _ => null,
        };

    T? ActiveUI<T>(UIType type)
        where T : UIBase
    {
        var resource = type < UIType.StadiumDisplay ? new UIResc("UIs/GamePlay", type.ToString()) : new UIResc("", "");
        return ActiveUI<T>((int)type, resource, gameObject, true);
    }

    public void ActiveGamePlayUI() => ActiveUI<GamePlayUI>(UIType.GamePlayUI);

    public void ActiveBatterControl() => ActiveUI<BatterUI>(UIType.BatterUI);

    public void ActiveRunnerControl() => ActiveUI<RunnerUI>(UIType.RunnerUI);

    public void ActivePitcherControl() => ActiveUI<PitcherUI>(UIType.PitcherUI);

    public void ActiveDefenderControl() => ActiveUI<DefenderUI>(UIType.DefenderUI);

    public void ActiveActionPlayUI() => ActiveUI<ActionPlayUI>(UIType.ActionPlayUI);

    public void ActiveSimulPlayUI() => ActiveUI<SimulPlayUI>(UIType.SimulPlayUI);

    public void ActiveViewPlayUI() => ActiveUI<ViewPlayUI>(UIType.ViewPlayUI);

    public void ActiveHomerunDerbyPlayUI() => ActiveUI<HomerunDerbyPlayUI>(UIType.HomerunDerbyPlayUI);

    public void ActiveBatterControl_HomerunDerby() => ActiveUI<BatterUI_HomerunDerby>(UIType.BatterUI_HomerunDerby);

    public void ActiveDisplayUI()
    {
        // Without both the stadium's data and its object there is nothing to hang the display in,
        // and the call does nothing.
        if (gameMgr.stadiumMgr is not { stadiumData: { } row, stadiumObject: { } stadium })
            return;
        var resource = new UIResc("Stadium/UIs", row.display.displayPath);
        ActiveUI<StadiumDisplay>((int)UIType.StadiumDisplay, resource, stadium, true)?.HangIn(stadium);
    }
}
