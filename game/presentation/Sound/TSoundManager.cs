/// <summary>Plays one sound for each value of an enumeration, below one object, with a common volume.</summary>
public class TSoundManager<ESound>
    where ESound : struct, Enum
{
    public sealed class SoundInfo(GameObject sound, AudioSource audio, float volume)
    {
        public readonly GameObject sound = sound;
        public readonly AudioSource audio = audio;

        /// <summary>The sound's own share of the player's volume.</summary>
        public readonly float volume = volume;

        /// <summary>Recordings of the same, of which each time one is played; none where there is only one.</summary>
        public readonly List<AudioClip> takes = [];
    }

    /// <summary>
    /// Null before Initialize and after Destroy; the methods then do nothing instead of failing.
    /// </summary>
    protected Dictionary<ESound, SoundInfo>? sounds;
    protected SoundFading? fading;
    protected GameObject? goRoot;

    /// <summary>
    /// Multiplied by a sound's own share: 0.8 here and a share of 0.5 make it play at 0.4.
    /// </summary>
    float volume { get; set; }
    /// <summary>
    /// While this is false nothing can be started, and IsPlaying answers false.
    /// </summary>
    protected bool active;
    protected bool isValid => sounds != null;
    bool isActive => active && isValid;

    public bool Initialize(GameObject? root, IEqualityComparer<ESound>? comparer = null)
    {
        sounds = new(comparer);
        goRoot = root ?? new GameObject("Sound(s)");
        fading = goRoot.GetOrAdd<SoundFading>();
        volume = 1;
        active = true;
        return true;
    }

    public virtual void Destroy()
    {
        goRoot = null;
        // StopAll needs the dictionary, so it has to run before sounds is set to null.
        StopAll(0);
        sounds = null;
        fading?.Clear();
        fading = null;
    }

    SoundInfo? Find(ESound key) => sounds?.GetValueOrDefault(key);

    /// <summary>A sound may come without a clip and get one later.</summary>
    public void Add(ESound key, AudioClip? clip, float volume, bool IsLoop)
    {
        if (sounds == null)
            return;
        var sound = new GameObject(key.ToString());
        var audio = sound.AddComponent<AudioSource>();
        // The loop flag is taken only together with a clip.
        if (clip != null)
            (audio.clip, audio.loop) = (clip, IsLoop);
        Attach(sound, goRoot);
        // Throws if the key is already there, so a sound must be removed before it is added again.
        sounds.Add(key, new(sound, audio, volume));
    }

    public void AddTakes(ESound key, IEnumerable<AudioClip> takes) => Find(key)?.takes.AddRange(takes);

    public void Remove(ESound key) => sounds?.Remove(key);

    public void Attach(GameObject? sound, GameObject? attach)
    {
        if (sound == null || attach == null)
            return;
        // The parent comes first, as the local values below are relative to it.
        sound.transform.SetParent(attach.transform);
        sound.transform.localPosition = Vector3.Zero;
        sound.transform.localRotation = Quaternion.Identity;
        sound.transform.localScale = Vector3.One;
        sound.layer = attach.layer;
    }

    void Attach(ESound key, GameObject? attach) => Attach(Find(key)?.sound, attach);

    /// <summary>
    /// The sound stays in the dictionary either way, so it can still be played and stopped by its
    /// key.
    /// </summary>
    public void Detach(ESound key, bool attachRoot)
    {
        if (attachRoot)
            Attach(key, goRoot);
        else
            Find(key)?.sound.transform.SetParent(null);
    }

    public void ApplyClip(ESound key, AudioClip? clip)
    {
        if (Find(key) is { } found)
            found.audio.clip = clip;
    }

    public bool IsPlaying(ESound key) => isActive && Find(key) is { audio.isPlaying: true };

    public void Play(ESound key, bool forcePlay, float fadeTime, float delayTime) => Play(key, volume, forcePlay, fadeTime, delayTime);

    /// <summary>With a volume of its own instead of the player's.</summary>
    public void Play(ESound key, float volume, bool forcePlay, float fadeTime, float delayTime)
    {
        // Takes alone are not enough: the source needs a clip before one of them can replace it.
        if (!isActive || Find(key) is not { audio.clip: not null } found)
            return;
        var audio = found.audio;
        if (audio.isPlaying && !forcePlay)
            return;
        float target = volume * found.volume;
        // A fade left from the last time would go on moving the volume, and a fall to 0 would stop
        // the sound that starts here.
        fading!.Remove(audio);
        if (found.takes.Count > 0)
            audio.clip = found.takes[Chance.Show.Int(0, found.takes.Count)];
        audio.volume = fadeTime > 0 ? 0 : target;
        if (delayTime > 0)
            audio.PlayDelayed(delayTime);
        else
            audio.Play();
        // Has to follow the start, since SoundFading refuses a source that is not playing. A
        // target of 0.4 and 2 seconds give a speed of 0.2 per second.
        if (fadeTime > 0)
            fading.FadeIn(audio, target, target / fadeTime);
    }

    public void PlayShare(ESound key, float share) => Play(key, volume * share, true, 0, 0);

    /// <summary>Brings a sound from where it is to its volume, or to silence and its end.</summary>
    public void Fade(ESound key, bool isOn, float seconds)
    {
        if (!isActive || Find(key) is not { audio.clip: not null } found)
            return;
        // The speed is always that of the whole way. With a full volume of 0.6 and 3 seconds it is
        // 0.2 per second, so a sound at 0.3 needs only 1.5 seconds to either end.
        float full = volume * found.volume;
        if (isOn && !found.audio.isPlaying)
        {
            // A sound that already plays keeps its volume and rises from there; only one that
            // starts here begins in silence.
            found.audio.volume = 0;
            found.audio.Play();
        }
        // With a full volume of 0 the speed would be 0 as well, and SoundFading would set the
        // volume without ending the sound. Switching off therefore stops it directly.
        if (isOn || full > 0)
            fading!.Fading(found.audio, isOn ? full : 0, full / seconds);
        else
            found.audio.Stop();
    }

    /// <summary>The fade time is taken as the volume's fall in a second.</summary>
    public void Stop(ESound key, float fadeTime) => Stop(Find(key), fadeTime);

    /// <summary>
    /// A fadeTime of 0.5 takes a sound at 0.4 to silence in 0.8 seconds; SoundFading stops the
    /// source once the volume falls below 0.
    /// </summary>
    void Stop(SoundInfo? found, float fadeTime)
    {
        if (found == null)
            return;
        // A silent sound has nothing to fade: it would go on unheard for good.
        if (fadeTime > 0 && found.audio.volume > 0)
            fading?.FadeOut(found.audio, 0, fadeTime);
        else
            found.audio.Stop();
    }

    public void StopAll(float fadeTime)
    {
        if (!isActive)
            return;
        foreach (var found in sounds!.Values)
            Stop(found, fadeTime);
    }

    public void Pause()
    {
        if (!isActive)
            return;
        foreach (var found in sounds!.Values)
            found.audio.Pause();
    }

    public void UnPause()
    {
        if (!isActive)
            return;
        foreach (var found in sounds!.Values)
            found.audio.UnPause();
    }

    /// <summary>
    /// Cuts everything off at once. GameSound calls it before each cheer, so that the last one does
    /// not sound on beneath it.
    /// </summary>
    public void Break()
    {
        if (!isActive)
            return;
        fading?.Clear();
        foreach (var found in sounds!.Values)
            found.audio.Stop();
    }

    /// <summary>
    /// Sounds that are not playing need no change, because Play works out their volume from the new
    /// value.
    /// </summary>
    public void SetVolume(float value)
    {
        if (value == volume)
            return;
        volume = value;
        foreach (var found in sounds?.Values ?? Enumerable.Empty<SoundInfo>())
            if (found.audio.isPlaying)
                found.audio.volume = value * found.volume;
    }

    public void SetActive(bool value)
    {
        // Has to come before the change: once active is false, Break returns without stopping
        // anything.
        Break();
        active = value;
    }

    // Nothing in the game uses this.
    public void ApplyLoop(ESound key, bool loop)
    {
        if (Find(key) is { } found)
            found.audio.loop = loop;
    }
}
