/// <summary>Raises an event of the layout at a moment of its object's clip.</summary>
public sealed class AnimationEventHandler : Component
{
    /// <summary>As a fraction of the clip's length.</summary>
    public float eventTime;

    /// <summary>Copies of an object share their clip; this number keeps the event from being added twice.</summary>
    public int groupNo;

    UIEvent aniEvent { get; } = new();

    protected override void OnWake()
    {
        if (GetComponent<ClipPlayer>()?.clips is [var clip, ..])
            clip.AddEvent(eventTime * clip.length, nameof(OnEvent), groupNo);
    }

    public void OnEvent() => aniEvent.Invoke();
}
