namespace Engine;

/// <summary>Plays clips by their names, without a controller: for panels that open, close and celebrate.</summary>
public sealed class ClipPlayer : Component
{
    readonly List<(AnimationClip clip, double from, double to)> passed = [];
    Pose? pose;
    AnimationClip? playing;
    double time;

    public List<AnimationClip> clips { get; } = [];

    /// <summary>The file whose clips can be played.</summary>
    public string source
    {
        set
        {
            clips.Clear();
            clips.AddRange(ClipReader.LoadAll(value));
            if (clips.Count == 0)
                Log.Fault($"there are no clips in '{value}'");
        }
    }

    /// <summary>Played whenever the object is shown.</summary>
    public string playOnShow { get; set; } = "";
    public float speed { get; set; } = 1;

    /// <summary>Goes on while the game is paused, and no faster when it runs fast.</summary>
    public bool realTime { get; set; }
    public bool isPlaying => playing != null;
    public UIEvent onFinished { get; } = new();

    /// <summary>Starts a clip in place of the current one. An unknown name returns false and raises the end event at once.</summary>
    public bool Play(string name)
    {
        time = 0;
        playing = clips.Find(c => c.name == name);
        if (playing != null && isActiveAndEnabled)
        {
            Show(playing, 0);
            return true;
        }
        if (playing == null)
            Log.Warning($"'{this.name}' has no clip '{name}'");
        else
            Show(playing, 1);
        playing = null;
        onFinished.Invoke();
        return false;
    }

    /// <summary>Leaves everything as it is now, without an end event.</summary>
    public void Stop() => playing = null;

    protected override void OnEnabled()
    {
        pose?.Forget();
        if (playOnShow != "")
            Play(playOnShow);
    }

    protected override void OnDisabled() => playing = null;

    protected override void OnLateFrame()
    {
        if (playing is not { } clip)
            return;
        double before = time;
        float delta = realTime ? MathF.Min(Clock.unscaledDelta, Clock.longestFrame) : Clock.delta;
        time = clip.length > 0 ? time + delta * speed / clip.length : 1;
        Show(clip, time);
        bool ends = !clip.loop && time >= 1;
        if (ends)
            playing = null;
        passed.Clear();
        passed.Add((clip, before, time));
        ClipEvents.Fire(gameObject, passed);
        if (ends)
            onFinished.Invoke();
    }

    void Show(AnimationClip clip, double plays)
    {
        pose ??= new Pose(gameObject);
        pose.Begin();
        pose.Add(clip, clip.TimeAt(plays), 1);
        pose.EndLayer(1);
        pose.Write();
    }
}
