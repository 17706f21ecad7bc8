namespace Match;

/// <summary>A panel that follows the states of the match.</summary>
public interface IGameStateUI
{
    bool isActive { get; }

    void OnEnter(GameStateType type);

    void OnUpdate(GameStateType type);

    void OnExit(GameStateType type);
}

/// <summary>Passes state changes on to panels. Hidden panels hear only that a state is entered.</summary>
public sealed class GameStateUI : IGameStateUI
{
    readonly List<IGameStateUI> gsUIs = [];

    public bool isActive => true;

    public void Add(IGameStateUI? panel)
    {
        if (panel != null)
            gsUIs.Add(panel);
    }

    public void Clear() => gsUIs.Clear();

    // By index: a panel may add or remove others while it is being told.
    public void OnEnter(GameStateType type)
    {
        for (int i = 0; i < gsUIs.Count; i++)
            gsUIs[i].OnEnter(type);
    }

    public void OnUpdate(GameStateType type)
    {
        for (int i = 0; i < gsUIs.Count; i++)
            if (gsUIs[i].isActive)
                gsUIs[i].OnUpdate(type);
    }

    public void OnExit(GameStateType type)
    {
        for (int i = 0; i < gsUIs.Count; i++)
            if (gsUIs[i].isActive)
                gsUIs[i].OnExit(type);
    }

    // Nothing in the game uses this.
    public void Del(IGameStateUI? panel)
    {
        if (panel != null)
            gsUIs.Remove(panel);
    }
}
