namespace Match;

/// <summary>Decides what happens in each state of a match.</summary>
public abstract class Module
{
    protected GameManager gameMgr = null!;

    public override string ToString() => GetModuleType().ToString();

    public abstract PlayModuleType GetModuleType();

    public virtual bool Initialize(GameManager gm)
    {
        gameMgr = gm;
        return true;
    }

    public virtual void Destroy() => gameMgr = null!;

    public virtual float CalcTimeScale(GameStateType type) => 1;

    public virtual void OnEnter(GameStateType type) { }

    /// <summary>Once in every fixed step.</summary>
    public virtual void OnUpdate(GameStateType type) { }

    public virtual void OnExit(GameStateType type) { }
}
