/// <summary>
/// Runs one state at a time out of a dictionary of states by key. ChangeState exits the old state,
/// records it as previous and enters the new one, while Update executes the current one. States
/// must be added before a change to their key, or the machine is left without a current object.
/// </summary>
public interface IState
{
    void Enter();
    void Execute();
    void Exit();
}

/// <summary>A state machine over an enumeration. A state may move on from inside its own Enter.</summary>
public class TStateManager<EState>(IEqualityComparer<EState>? comparer = null)
    where EState : notnull
{
    readonly Dictionary<EState, IState> m_dicState = new(comparer);
    readonly IEqualityComparer<EState> comparer = comparer ?? EqualityComparer<EState>.Default;

    public EState currentState { get; private set; } = default!;
    public IState? currentObject { get; private set; }
    public EState previousState { get; private set; } = default!;
    public IState? previousObject { get; private set; }

    public bool Initialize() => true;

    public void Add(EState key, IState state) => m_dicState.Add(key, state);

    public void Remove(EState key) => m_dicState.Remove(key);

    public IState? Find(EState key) => m_dicState.GetValueOrDefault(key);

    bool IsState(EState key) => comparer.Equals(currentState, key);

    public bool ChangeState(EState key, bool forced = false)
    {
        // currentState starts at the default value, so a first change to an enum's 0 needs forced.
        if (!forced && IsState(key))
            return false;
        currentObject?.Exit();
        (previousState, previousObject) = (currentState, currentObject);
        (currentState, currentObject) = (key, Find(key));
        // Comes after the fields are set, because Enter may change state again: if B's Enter moves
        // on to C, B is exited and becomes the previous state.
        currentObject?.Enter();
        return true;
    }

    public void Update() => currentObject?.Execute();

    public void Destroy()
    {
        var last = currentObject;
        // Cleared before Exit, so the last state already finds no current object there.
        currentObject = previousObject = null;
        last?.Exit();
        m_dicState.Clear();
    }

    // Nothing in the game uses this.
    public IReadOnlyDictionary<EState, IState> dicState => m_dicState;
}
