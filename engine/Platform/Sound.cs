namespace Engine;

/// <summary>Plays one sound at a time. Without a sound device it still takes as long as the clip lasts.</summary>
public sealed class AudioSource : Component
{
    AudioClip? current;
    double startAt,
        heldAt = -1;
    int handle;
    bool isDelayed;

    static double Now => Clock.preciseRealTime;

    public AudioClip? clip { get; set; }
    public bool loop { get; set; }
    public float volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            TellVolume();
        }
    } = 1;
    public bool mute
    {
        get;
        set
        {
            field = value;
            TellVolume();
        }
    }

    /// <summary>True from the call of Play, its delay included, until the clip has ended; not while it is paused.</summary>
    public bool isPlaying => current != null && heldAt < 0 && (loop || Now < startAt + current.length);

    /// <summary>Seconds into the clip.</summary>
    public float time
    {
        get
        {
            if (current == null)
                return 0;
            double t = Math.Max(0, (heldAt >= 0 ? heldAt : Now) - startAt);
            return (float)(loop && current.length > 0 ? t % current.length : Math.Min(t, current.length));
        }
    }

    public void Play() => PlayDelayed(0);

    /// <summary>Starts the clip from its beginning after a delay in seconds of real time; what was playing ends now.</summary>
    public void PlayDelayed(float seconds)
    {
        Stop();
        if (clip == null || !isActiveAndEnabled)
            return;
        (current, startAt, isDelayed) = (clip, Now + Math.Max(0, seconds), seconds > 0);
        if (!isDelayed)
            Sound(clip);
    }

    void Sound(AudioClip clip) => handle = Host.platform?.sound.Play(clip, mute ? 0 : volume, loop) ?? 0;

    public void Pause()
    {
        if (!isPlaying)
            return;
        heldAt = Now;
        if (handle != 0)
            Host.platform?.sound.SetPaused(handle, true);
    }

    public void UnPause()
    {
        if (heldAt < 0)
            return;
        startAt += Now - heldAt;
        heldAt = -1;
        if (handle != 0)
            Host.platform?.sound.SetPaused(handle, false);
    }

    public void Stop()
    {
        if (handle != 0)
            Host.platform?.sound.Stop(handle);
        (current, handle, heldAt) = (null, 0, -1);
    }

    void TellVolume()
    {
        if (handle != 0)
            Host.platform?.sound.SetVolume(handle, mute ? 0 : volume);
    }

    protected override void OnFrame()
    {
        if (current == null || heldAt >= 0)
            return;
        if (!isPlaying)
            Stop();
        else if (isDelayed && Now >= startAt)
        {
            isDelayed = false;
            Sound(current);
        }
    }

    protected override void OnDisabled() => Stop();
}

/// <summary>Hears the scene; one is enough.</summary>
public sealed class AudioListener : Component;
