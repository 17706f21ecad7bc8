namespace Match;

/// <summary>Shows the states of a match for one play module.</summary>
public abstract class ModuleUI
{
    public override string ToString() => GetModuleType().ToString();

    public abstract PlayModuleType GetModuleType();

    public abstract bool Initialize();

    public abstract void Destroy();

    public abstract void OnEnter(GameStateType type);

    /// <summary>Once in every frame.</summary>
    public abstract void OnUpdate(GameStateType type);

    public abstract void OnExit(GameStateType type);
}
