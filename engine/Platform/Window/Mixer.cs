namespace Engine;

/// <summary>Adds up all sounds that play: stereo, each sample a pair. The sound device asks for the sum on a thread of its own.</summary>
sealed class Mixer
{
    sealed class Voice
    {
        public required int handle;
        public required short[] samples;
        public required bool loops;
        public float volume,
            shown;
        public bool isPaused;
        public int at;
    }

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    int last;

    public int Play(short[] samples, float volume, bool loops)
    {
        if (samples.Length == 0)
            return 0;
        lock (gate)
        {
            voices.Add(
                new()
                {
                    handle = ++last,
                    samples = samples,
                    loops = loops,
                    volume = volume,
                    shown = volume,
                }
            );
            return last;
        }
    }

    public void SetVolume(int handle, float volume)
    {
        lock (gate)
            if (Find(handle) is { } v)
                v.volume = volume;
    }

    public void SetPaused(int handle, bool paused)
    {
        lock (gate)
            if (Find(handle) is { } v)
                v.isPaused = paused;
    }

    public void Stop(int handle)
    {
        lock (gate)
            voices.RemoveAll(v => v.handle == handle);
    }

    public void StopAll()
    {
        lock (gate)
            voices.Clear();
    }

    Voice? Find(int handle) => voices.Find(v => v.handle == handle);

    public void Mix(Span<float> into)
    {
        into.Clear();
        lock (gate)
            for (int i = voices.Count - 1; i >= 0; i--)
                if (!voices[i].isPaused && !Add(voices[i], into))
                    voices.RemoveAt(i);
        foreach (ref float s in into)
            s = Math.Clamp(s, -1, 1);
    }

    /// <summary>False when the sound has ended.</summary>
    static bool Add(Voice voice, Span<float> into)
    {
        // Ramp the volume to avoid clicks.
        float step = (voice.volume - voice.shown) / into.Length,
            volume = voice.shown;
        for (int i = 0; i < into.Length; i++)
        {
            if (voice.at >= voice.samples.Length)
            {
                if (!voice.loops)
                    return false;
                voice.at = 0;
            }
            into[i] += voice.samples[voice.at++] * (volume += step) / 32768f;
        }
        voice.shown = voice.volume;
        return true;
    }
}
