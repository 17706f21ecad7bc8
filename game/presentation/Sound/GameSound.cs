namespace Match;

/// <summary>The effects, cheers and commentary of a match.</summary>
// TODO(later): all bodies.
public sealed class GameSound
{
    public void Initialize() { }

    public void Destroy() { }

    public void Update() { }

    public void Pause() { }

    public void UnPause() { }

    public void PlaySound(EffectSoundType sndType) { }

    public void StopSound(EffectSoundType sndType, float fadeTime = 0) { }

    public void StopCheer(float fadeTime) { }

    public void PlayCommentary(CommentarySituation situation, int playerID = 0) { }
}
