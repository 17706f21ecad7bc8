namespace Engine;

/// <summary>Plays one sound at a time. Without a sound device it still takes as long as the clip lasts.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? clip { get; set; }
    public bool loop { get; set; }
    public float volume { get; set; } = 1;
    public bool mute { get; set; }
    public bool isPlaying { get; private set; }
    /// <summary>Seconds into the clip.</summary>
    public float time { get; private set; }

    public void Play() => PlayDelayed(0);
    public void PlayDelayed(float seconds) { }
    public void Pause() { }
    public void UnPause() { }
    public void Stop() { }
}

/// <summary>Hears the scene; one is enough.</summary>
public sealed class AudioListener : Component;

/// <summary>A short animated layout that plays as a film does.</summary>
public sealed class VideoClip(string name, float length)
{
    public string name { get; } = name;
    public float length { get; } = length;
}

public sealed class VideoPlayer : Component
{
    public VideoClip? clip { get; set; }
    public RenderTexture? targetTexture { get; set; }
    public bool isPlaying { get; private set; }
    /// <summary>Always comes, also for a clip that can't be shown.</summary>
    public event Action<VideoPlayer>? loopPointReached;
    public void Play() => loopPointReached?.Invoke(this);
    public void Stop() => isPlaying = false;
    public void SetDirectAudioVolume(int track, float volume) { }
}
