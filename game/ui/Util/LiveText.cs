/// <summary>A text that tells a time, written anew while it is seen. <see cref="UIUtil.SetLiveText"/> begins it, any other text ends it.</summary>
public sealed class LiveText : Component
{
    const float interval = 0.5f;

    Func<string>? read;
    Text? label;
    double next;

    public void Begin(Text label, Func<string> read) => (this.label, this.read) = (label, read);

    public void End() => read = null;

    protected override void OnFrame()
    {
        if (read == null || Clock.preciseRealTime < next)
            return;
        next = Clock.preciseRealTime + interval;
        UIUtil.Write(label!, read());
    }
}
