/*
 * Holds the UI that belongs to the play module and passes entering, updating and leaving of states
 * on to it. GameState forces a change right after the module's own switch, so that the two match.
 */
namespace Match;

/// <summary>Holds the module UI and switches it.</summary>
public sealed class GameModuleUI
{
    const string tag = "[ModuleUI]";

    /// <summary>The factory; the match's interface supplies it in the last loading step.</summary>
    public Func<PlayModuleType, ModuleUI?>? onGetModuleUI;

    public ModuleUI? curModuleUI { get; private set; }

    public bool Change(PlayModuleType type, bool force, GameStateType state)
    {
        if (curModuleUI != null)
        {
            // Without force only an empty place is filled; an existing UI stays until a forced
            // change to another type.
            if (curModuleUI.GetModuleType() == type || !force)
                return false;
            curModuleUI.Destroy();
        }
        curModuleUI = Create(type);
        // Comparing with true catches three cases: no factory yet, a factory that returns null,
        // and an Initialize that returns false.
        if (curModuleUI?.Initialize() != true)
        {
            curModuleUI = null;
            Log.Break("{0} Change Failed! : {1}", tag, type);
            return false;
        }
        // Unforced, the new UI hears nothing of the current state and first learns of one at the
        // next entry.
        if (force)
            curModuleUI.OnEnter(state);
        return true;
    }

    ModuleUI? Create(PlayModuleType type) => onGetModuleUI?.Invoke(type);

    public void Enter(GameStateType state) => curModuleUI?.OnEnter(state);

    public void Update(GameStateType state) => curModuleUI?.OnUpdate(state);

    public void Exit(GameStateType state) => curModuleUI?.OnExit(state);
}
