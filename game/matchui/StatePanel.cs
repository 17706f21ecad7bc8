namespace Match.UI;

/// <summary>A panel that decides by itself, whenever the match enters a state, whether it is seen.</summary>
public abstract class StatePanel : UIBase, IGameStateUI
{
    protected abstract bool IsShownIn(GameStateType state);

    public virtual void SetActive(GameStateType state) => SetActive(IsShownIn(state));

    public virtual void OnEnter(GameStateType state) => SetActive(state);

    public virtual void OnUpdate(GameStateType state) { }

    public virtual void OnExit(GameStateType state) { }

    /// <summary>Comes or goes with what was switched in a pause. The panel's group asks for it, since a hidden panel hears nothing.</summary>
    public void FollowOptions(GameStateType state)
    {
        if (isActive != IsShownIn(state) && !Hud.isPlayDecided)
            OnEnter(state);
    }
}
