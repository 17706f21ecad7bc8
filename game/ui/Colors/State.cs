namespace Tarq.UI;

/// <summary>The standard states of a control that changes colour.</summary>
public enum State
{
    Normal = 0,
    Pressed = 1,
    Disabled = 2,
}

/// <summary>Takes a colour state, and passes it on below itself when asked to.</summary>
public interface IStateHandler
{
    void UpdateState(State state, bool applyChild);

    /// <summary>A state that the screen has defined for itself.</summary>
    void UpdateState(int state, bool applyChild);
}
