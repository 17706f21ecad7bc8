namespace Match;

/// <summary>The state machine of a match. States are requested through <see cref="GameManager.SetGameState"/>.</summary>
public sealed class GameState(GameManager gameMgr)
{
    const string tag = "[GameState]";

    public GameStateType state { get; private set; }

    /// <summary>None while no change is pending.</summary>
    public GameStateType nextState { get; private set; }

    /// <summary>A forced change happens at once, any other at the end of the next fixed step.</summary>
    public void SetState(GameStateType type, bool force)
    {
        if (nextState != GameStateType.None)
            Log.Warning("{0} Already Changed State : {1} << {2}, {3}", tag, nextState, type, force);
        nextState = type;
        if (force)
            OnNextState();
    }

    void OnNextState()
    {
        if (nextState == GameStateType.None)
            return;
        if (nextState == state)
            Log.Warning("{0} Same State : {1}", tag, state);
        else
            LeaveState();
        nextState = GameStateType.None;
        gameMgr.gameModule.Enter(state);
        gameMgr.gameModuleUI.Enter(state);
    }

    void LeaveState()
    {
        var module = gameMgr.gameModule;
        module.Exit(state);
        gameMgr.gameModuleUI.Exit(state);
        if (nextState == GameStateType.ChangeInning)
            module.OnChangeInning();
        // Modules switch only between two plays.
        if (state is GameStateType.TurnEnd or GameStateType.ChangeModule)
        {
            module.OnChange();
            gameMgr.gameModuleUI.Change(module.nextModuleType, true, nextState);
        }
        state = nextState;
    }

    public void Update() => gameMgr.gameModuleUI.Update(state);

    public void FixedUpdate()
    {
        gameMgr.gameModule.Update(state);
        OnNextState();
        // A substitution follows in the same step. A step later, one would see the players being placed.
        if (state == GameStateType.BatterAdmission && nextState == GameStateType.ChangePlayer)
            OnNextState();
    }
}
