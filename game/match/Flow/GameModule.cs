/*
 * Owns the play module, the object that carries out the rules of the current kind of match, and
 * passes state changes and updates on to it. Change only notes the wanted type unless it is
 * forced; GameState calls OnChange when it leaves TurnEnd or ChangeModule, and the switch happens
 * there. OnChangeInning comes before that and brings in a type reserved for the next half-inning.
 */
namespace Match;

/// <summary>Holds the play module and switches it.</summary>
public sealed class GameModule(GameManager gameMgr)
{
    const string tag = "[Module]";

    Module? curModule { get; set; }

    /// <summary>The module that takes over at the end of the play.</summary>
    public PlayModuleType nextModuleType { get; set; }

    /// <summary>The module that takes over with the next half-inning.</summary>
    public PlayModuleType nextInningModuleType { get; set; }

    public PlayModuleType moduleType => curModule?.GetModuleType() ?? PlayModuleType.Max;

    /// <summary>
    /// Overwrites both reservations, so an earlier wish for the next half-inning is lost. When
    /// forced, the module is entered with the current state even if its type was already right and
    /// no switch took place.
    /// </summary>
    public bool Change(PlayModuleType type, bool force, GameStateType state)
    {
        nextModuleType = nextInningModuleType = type;
        if (force)
        {
            OnChange();
            curModule?.OnEnter(state);
        }
        return true;
    }

    public void OnChange()
    {
        // The new module is created before the old one is destroyed. If the type is None, already
        // current or unknown, the old one simply goes on.
        if (!IsOtherModule(nextModuleType) || Create(nextModuleType) is not { } module)
            return;
        curModule?.Destroy();
        curModule = module;
        // curModule is already replaced here, so whatever asks gameMgr for the module type during
        // Initialize gets the new one.
        module.Initialize(gameMgr);
        gameMgr.gameForce.End();
        Instance.OnLinkProtocol();
        gameMgr.gameInfo.ReportPlayStyle();
    }

    /// <summary>
    /// With SinglePlay running and SingleView reserved, leaving TurnEnd for ChangeInning copies
    /// SingleView to nextModuleType, and the OnChange that follows switches in the same transition.
    /// </summary>
    public void OnChangeInning()
    {
        if (IsOtherModule(nextInningModuleType))
            nextModuleType = nextInningModuleType;
    }

    /// <summary>
    /// None means no wish. Without a current module, each other type counts as different.
    /// </summary>
    bool IsOtherModule(PlayModuleType type) => type != PlayModuleType.None && curModule?.GetModuleType() != type;

    static Module? Create(PlayModuleType type)
    {
        switch (type)
        {
            case PlayModuleType.SinglePlay:
                return new SinglePlayModule();
            case PlayModuleType.SingleView:
                return new SingleViewModule();
            case PlayModuleType.SingleSimulation:
                return new SingleSimulationModule();
            case PlayModuleType.HomerunDerby:
                return new HomerunDerbyModule();
            case PlayModuleType.NetSimulation:
                return new NetSimulationModule();
            case PlayModuleType.NetPlay:
                return new NetPlayModule();
            case PlayModuleType.NetView:
                return new NetViewModule();
            default:
                Log.Break("{0} Create Failed! : {1}", tag, type);
                return null;
        }
    }

    public void Enter(GameStateType state) => curModule?.OnEnter(state);

    public void Update(GameStateType state) => curModule?.OnUpdate(state);

    public void Exit(GameStateType state) => curModule?.OnExit(state);
}
