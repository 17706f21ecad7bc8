namespace Engine;

/// <summary>Silence. Sources time their clips by the clock, so nothing waits for a sound that never ends.</summary>
sealed class TimedSound : ISoundOutput
{
    int last;

    public int Play(AudioClip clip, float volume, bool loop) => ++last;

    public void SetVolume(int handle, float volume) { }

    public void SetPaused(int handle, bool paused) { }

    public void Stop(int handle) { }
}
