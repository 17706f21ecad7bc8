namespace Engine;

/// <summary>On the root of a layout that plays as a film.</summary>
public sealed class Film : Component
{
    /// <summary>In seconds.</summary>
    public float length = 2;
    public AudioClip? sound;
}

/// <summary>A film: a short layout that moves by itself.</summary>
public sealed class VideoClip
{
    public string name { get; }

    /// <summary>In seconds.</summary>
    public float length { get; }

    /// <summary>What is shown, to be copied; without it the film is black.</summary>
    public GameObject? layout { get; }
    public AudioClip? sound { get; }

    public VideoClip(string name, float length) => (this.name, this.length) = (name, length);

    public VideoClip(string name, GameObject layout)
    {
        var film = layout.GetComponent<Film>();
        (this.name, length, this.layout, sound) = (name, film?.length ?? 0, layout, film?.sound);
    }
}

/// <summary>Plays a film into a texture, in real time.</summary>
public sealed class VideoPlayer : Component
{
    GameObject? stage;
    AudioSource? speaker;
    float elapsed,
        loudness = 1;

    public VideoClip? clip { get; set; }
    public RenderTexture? targetTexture { get; set; }
    public bool isPlaying { get; private set; }

    /// <summary>Seconds into the film.</summary>
    public float time => elapsed;

    /// <summary>The film has ended. It always comes, also for a clip that can't be shown.</summary>
    public event Action<VideoPlayer>? loopPointReached;

    public void Play()
    {
        Stop();
        (isPlaying, elapsed) = (true, 0);
        if (clip?.layout != null && targetTexture != null)
            Show(clip.layout, targetTexture);
        if (clip?.sound == null)
            return;
        speaker ??= gameObject.AddComponent<AudioSource>();
        (speaker.clip, speaker.volume) = (clip.sound, loudness);
        speaker.Play();
    }

    void Show(GameObject layout, RenderTexture target)
    {
        stage = new GameObject("Film");
        stage.KeepAcrossScenes();
        var rect = stage.AddComponent<RectTransform>();
        stage.AddComponent<Canvas>().target = target;
        try
        {
            layout.Copy(rect);
        }
        catch (InvalidOperationException e)
        {
            Log.Fault($"the film '{clip?.name}' can't be shown: {e.Message}");
        }
    }

    public void Stop()
    {
        isPlaying = false;
        speaker?.Stop();
        stage?.Destroy();
        stage = null;
    }

    /// <summary>How loud a track is, 0 to 1; there is one track.</summary>
    public void SetDirectAudioVolume(int track, float volume)
    {
        loudness = volume;
        if (speaker != null)
            speaker.volume = volume;
    }

    protected override void OnFrame()
    {
        if (!isPlaying)
            return;
        elapsed += Clock.unscaledDelta;
        if (elapsed < (clip?.length ?? 0))
            return;
        // The last picture stays in the texture.
        Stop();
        loopPointReached?.Invoke(this);
    }

    protected override void OnDestroyed() => Stop();
}
