/// <summary>Runs an action when its time is over, at the first <see cref="Update"/> after that.</summary>
public sealed class ActionTimer
{
    ExpireTimer timer;

    Action? action { get; set; }
    public int timeSec { get; private set; }
    bool isRepeat { get; set; }
    public bool isActive { get; private set; }

    public ActionTimer(int seconds, Action? action, bool repeat)
    {
        (timeSec, this.action, isRepeat) = (seconds, action, repeat);
        if (seconds >= 1)
            Active(seconds);
    }

    /// <summary>A timer without a duration never ends.</summary>
    public bool isExpire => timeSec >= 1 && timer.isExpire;

    void Active(int seconds) => Active(seconds, action, isRepeat);

    public void Active(int seconds, Action? action) => Active(seconds, action, isRepeat);

    public void Active(int seconds, Action? action, bool repeat)
    {
        (timeSec, this.action, isRepeat, isActive) = (seconds, action, repeat, true);
        timer.Active(seconds);
    }

    public void Break()
    {
        (action, timeSec, isActive) = (null, 0, false);
        timer.Active(0);
    }

    public void Update()
    {
        if (!isActive || !isExpire)
            return;
        var run = action;
        // Ended before the action runs: what the action arms must last.
        if (isRepeat)
            timer.Active(timeSec);
        else
            Break();
        run?.Invoke();
    }
}
