/// <summary>Hands the events of an effect's motion on to code.</summary>
public sealed class EventTriggerFx : UIBase
{
    Action?[]? actions;

    public Action? onStart,
        onFinish;

    public void SetUp(int size) => actions ??= new Action?[size];

    public void AddEvent(int eventID, Action? onAction)
    {
        if (onAction != null && eventID >= 0 && eventID < actions?.Length)
            actions[eventID] = onAction;
    }

    /// <summary>The event of the motion, not the component's own start.</summary>
    public new void OnStart() => onStart?.Invoke();

    public void OnFinish() => onFinish?.Invoke();

    public void OnEvent(int eventID) => actions?.ElementAtOrDefault(eventID)?.Invoke();
}
