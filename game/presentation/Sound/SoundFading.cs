/// <summary>Moves the volume of sounds towards a target, a little every frame.</summary>
public class SoundFading : Component
{
    /// <summary>
    /// A fade ends at value, and slope is the change of volume per second, below 0 for a fall.
    /// Replace alone adds entries and first removes the old one, so a source has at most one.
    /// </summary>
    sealed record FadeInfo(AudioSource audio, float value, float slope);

    readonly List<FadeInfo> fadeInfos = [],
        clearInfos = [];

    /// <summary>Whether there is anything to fade; without a speed the volume is set at once.</summary>
    bool IsValid(AudioSource? audio, float volume, float speed)
    {
        if (audio is not { isPlaying: true } || audio.volume == volume)
            return false;
        if (speed > 0)
            return true;
        audio.volume = volume;
        return false;
    }

    /// <summary>
    /// IsValid has to come first: it rules out null, and without a speed it sets the volume itself.
    /// False means that no fade was begun.
    /// </summary>
    public bool FadeIn(AudioSource? audio, float volume, float speed) =>
        IsValid(audio, volume, speed) && volume >= audio!.volume && Replace(audio, volume, speed);

    public bool FadeOut(AudioSource? audio, float volume, float speed) =>
        IsValid(audio, volume, speed) && volume <= audio!.volume && Replace(audio, volume, -speed);

    public bool Fading(AudioSource? audio, float volume, float speed) =>
        IsValid(audio, volume, speed) && Replace(audio!, volume, volume > audio!.volume ? speed : -speed);

    bool Replace(AudioSource audio, float volume, float slope)
    {
        Remove(audio);
        fadeInfos.Add(new(audio, volume, slope));
        return true;
    }

    public bool Remove(AudioSource? audio)
    {
        int at = fadeInfos.FindIndex(f => f.audio == audio);
        if (at >= 0)
            fadeInfos.RemoveAt(at);
        return at >= 0;
    }

    public bool IsExists(AudioSource? audio) => fadeInfos.Exists(f => f.audio == audio);

    public void Clear()
    {
        fadeInfos.Clear();
        clearInfos.Clear();
    }

    protected override void OnFrame()
    {
        if (fadeInfos.Count == 0)
            return;
        foreach (var fade in fadeInfos)
        {
            // With a slope of -0.5 and a frame of 0.02 seconds, a volume of 0.3 becomes 0.29.
            float next = fade.audio.volume + fade.slope * Clock.delta;
            // A fall that lands exactly on 0 is not over yet: the next frame takes it below 0, and
            // there the source is stopped.
            bool isOver = fade.slope < 0 ? next < fade.value : next > fade.value;
            if (isOver)
                clearInfos.Add(fade);
            if (isOver && next < 0)
                fade.audio.Stop();
            fade.audio.volume = isOver ? fade.value : next;
        }
        // Finished entries go only now, because a list must not change while it is enumerated.
        foreach (var fade in clearInfos)
            fadeInfos.Remove(fade);
        clearInfos.Clear();
    }
}
