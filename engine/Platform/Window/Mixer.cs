namespace Engine;

/// <summary>Adds up all sounds that play: stereo, each sample a pair. The sound device asks for the sum on a thread of its own.</summary>
sealed class Mixer
{
    sealed class Voice
    {
        public required int handle;
        public required Task<short[]> samples;
        public required bool loops;
        public float volume,
            shown;
        public bool isPaused,
            isStopped;
        public int at;
    }

    /// <summary>The options' sliders begin in the middle, so a game plays louder than its sounds were recorded.</summary>
    public const float gameGain = 2.56f;

    /// <summary>Applies to the sum.</summary>
    public float gain { get; init; } = 1;

    /// <summary>The loudest that the limit still rounds off well.</summary>
    const float loudest = 1.5f;

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    int last;

    /// <summary>What is left of the gain while all sounds together are too loud.</summary>
    float held = 1;

    public int voiceCount
    {
        get
        {
            lock (gate)
                return voices.Count;
        }
    }

    public int Play(short[] samples, float volume, bool loops) => Play(Task.FromResult(samples), volume, loops);

    /// <summary>The sound begins as soon as its samples are there.</summary>
    public int Play(Task<short[]> samples, float volume, bool loops)
    {
        lock (gate)
        {
            voices.Add(
                new()
                {
                    handle = ++last,
                    samples = samples,
                    loops = loops,
                    volume = volume,
                    // A loop's first sample need not be near 0, which would click: it is faded in.
                    shown = loops ? 0 : volume,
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

    /// <summary>The sound fades within the next piece that the device asks for: cut off, it would click.</summary>
    public void Stop(int handle)
    {
        lock (gate)
            if (Find(handle) is { } v)
                v.isStopped = true;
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
                if (!Add(voices[i], into) || voices[i].isStopped)
                    voices.RemoveAt(i);
        HoldBack(into);
        foreach (ref float s in into)
            s = Limit(s);
    }

    /// <summary>Turned up far, the sounds would only rattle: the whole is turned down at once, and slowly comes back.</summary>
    void HoldBack(Span<float> into)
    {
        const float recovery = 0.01f;
        float peak = 0;
        foreach (float s in into)
            peak = MathF.Max(peak, MathF.Abs(s) * gain);
        float wanted = MathF.Min(1, loudest / MathF.Max(peak, loudest)),
            from = held;
        held = wanted < held ? wanted : MathF.Min(wanted, held + recovery);
        for (int i = 0; i < into.Length; i++)
            into[i] *= gain * float.Lerp(from, held, (i + 1f) / into.Length);
    }

    /// <summary>A crowd, a song and a call together are more than the speakers take: loud peaks are rounded off, not cut.</summary>
    static float Limit(float sample)
    {
        const float knee = 0.75f,
            room = 1 - knee;
        float over = Math.Abs(sample) - knee;
        return over <= 0 ? sample : MathF.CopySign(knee + room * MathF.Tanh(over / room), sample);
    }

    /// <summary>False when the sound has ended.</summary>
    static bool Add(Voice voice, Span<float> into)
    {
        if (voice is { isPaused: true, shown: 0 } or { samples.IsCompleted: false })
            return true;
        if (voice.samples is not { IsCompletedSuccessfully: true, Result: { Length: > 0 } samples })
            return false;
        // Ramp the volume to avoid clicks.
        float target = voice.isPaused || voice.isStopped ? 0 : voice.volume,
            step = (target - voice.shown) / into.Length,
            volume = voice.shown;
        for (int i = 0; i < into.Length; i++)
        {
            if (voice.at >= samples.Length)
            {
                if (!voice.loops)
                    return false;
                voice.at = 0;
            }
            into[i] += samples[voice.at++] * (volume += step) / 32768f;
        }
        voice.shown = target;
        return true;
    }
}
