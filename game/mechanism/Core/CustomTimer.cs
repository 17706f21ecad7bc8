/// <summary>A stopwatch that its owner advances.</summary>
public sealed class CustomTimer
{
    public bool active;

    /// <summary>In seconds.</summary>
    float time;

    /// <summary>Starting and stopping both set the time back to 0.</summary>
    public bool Active
    {
        get => active;
        set => (active, time) = (value, 0);
    }

    public float Time
    {
        get => time;
        set => time = value;
    }

    /// <summary>Adds the length of the step that is running: a frame's, or a fixed step's.</summary>
    public void AddDeltaTime() => time += Clock.delta;
}
