using Tarq.Sound;
using SoundOption = Option.Sound;

namespace Match;

/// <summary>Takes over the music of a match. Without one the application's player has it.</summary>
public interface ISoundBGM
{
    void PlayBGMSound(BGMSoundType eType, bool forcePlay, float fadeTime, float delayTime);

    void StopBGMSound(BGMSoundType eType, float fadeTime);

    void StopBGMSound();
}

/// <summary>The effects, cheers and commentary of a match.</summary>
public sealed partial class GameSound
{
    const string rootName = "[SOUND]";

    /// <summary>Seconds from what an umpire sees to his call.</summary>
    const float callDelay = 0.35f;

    static ISoundBGM? objBGMSound;
    EffectSoundType lastCall;

    public SoundPlayer? sndEffect { get; private set; }
    public SoundCheer? sndCheer { get; private set; }
    SoundCommentary? sndCommentary { get; set; }
    public CommentaryManager? commentaryMgr { get; private set; }
    public readonly CrowdSound crowd;

    public GameSound() => crowd = new(this);

    public bool isPlayingCheer => sndCheer?.IsPlaying(CheerSoundType.Max) == true;

    /// <summary>An organ's call or a chant can be heard.</summary>
    public bool isCheering => Enum.GetValues<CheerSoundType>().Any(song => sndCheer?.IsPlaying(song) == true);
    public bool isPlayingCommentary => sndCommentary?.IsPlaying(CommentarySoundType.Max) == true;

    /// <summary>The line that is being spoken; empty when there is none, or the commentary is switched off.</summary>
    public string caption => isPlayingCommentary && SoundOption.isPlayCommentary ? sndCommentary!.line : "";

    static bool playsEffects => SoundOption.isPlayMaster && SoundOption.isPlayEffect;
    static bool playsCheers => SoundOption.isPlayMaster && SoundOption.isPlayCheerSong;

    public void Initialize()
    {
        var root = (World.Find(rootName) ?? new GameObject(rootName)).transform;
        (sndEffect, sndCheer, sndCommentary) = (new(), new(), new());
        sndEffect.Initialize(new GameObject("Effect", root));
        sndCheer.Initialize(new GameObject("Cheer", root));
        sndCommentary.Initialize(new GameObject("Commentary", root));
        ApplyVolumes();
        commentaryMgr = new(this);
    }

    /// <summary>The players' objects go with the scene.</summary>
    public void Destroy() => (sndEffect, sndCheer, sndCommentary, commentaryMgr) = (null, null, null, null);

    public void Update() => commentaryMgr?.Update();

    public void Pause()
    {
        sndEffect?.Pause();
        sndCheer?.Pause();
        sndCommentary?.Pause();
    }

    /// <summary>The options may have been changed during the pause.</summary>
    public void UnPause()
    {
        sndEffect?.UnPause();
        sndCheer?.UnPause();
        sndCommentary?.UnPause();
        ApplyVolumes();
    }

    void ApplyVolumes()
    {
        SetEffectVolume();
        SetCheerVolume();
        SetCommentaryVolume();
    }

    void SetEffectVolume() =>
        sndEffect?.SetVolume(AppSound.Volume(SoundOption.isPlayEffect, SoundGroupType.Effect, SoundOption.volumeEffect));

    void SetCheerVolume() =>
        sndCheer?.SetVolume(AppSound.Volume(SoundOption.isPlayCheerSong, SoundGroupType.Cheer, SoundOption.volumeCheerSong));

    void SetCommentaryVolume() =>
        sndCommentary?.SetVolume(AppSound.Volume(SoundOption.isPlayCommentary, SoundGroupType.Commentary, SoundOption.volumeCommentary));

    public void PlaySound(EffectSoundType sndType)
    {
        if (!playsEffects)
            return;
        if (sndType <= EffectSoundType.CallTime)
            Call(sndType);
        else
            sndEffect?.Play(sndType, true, 0, 0);
    }

    /// <summary>Two calls never overlap: a new one takes the place of the last. A user who only watches hears just those for outs and walks.</summary>
    void Call(EffectSoundType call)
    {
        bool isOutOrWalk =
            call
            is EffectSoundType.CallStrikeOut
                or EffectSoundType.CallBaseOnBalls
                or EffectSoundType.CallOut
                or EffectSoundType.CallHomeOut;
        if (!isOutOrWalk && !Instance.match.isManualGame)
            return;
        StopSound(lastCall);
        sndEffect?.Play(call, true, 0, callDelay);
        lastCall = call;
    }

    /// <summary>Softer than usual, by a share of its volume.</summary>
    public void PlaySound(EffectSoundType sndType, float share)
    {
        if (playsEffects)
            sndEffect?.PlayShare(sndType, share);
    }

    public void StopSound(EffectSoundType sndType, float fadeTime = 0) => sndEffect?.Stop(sndType, fadeTime);

    public bool IsPlaying(EffectSoundType sndType) => sndEffect?.IsPlaying(sndType) == true;

    /// <summary>A loop comes or goes within so many seconds.</summary>
    public void Fade(EffectSoundType loop, bool isOn, float seconds) => sndEffect?.Fade(loop, isOn && playsEffects, seconds);

    /// <summary>Two cheers never overlap.</summary>
    public void PlayCheer(CheerSoundType sndType)
    {
        if (!playsCheers)
            return;
        sndCheer?.Break();
        sndCheer?.Play(sndType, true, 0, 0);
    }

    /// <summary>A song by the name of its file.</summary>
    public void PlayCheer(string cheer)
    {
        if (!playsCheers)
            return;
        sndCheer?.Break();
        sndCheer?.PlayCheer(cheer);
    }

    public void StopCheer(float fadeTime) => sndCheer?.StopCheer(fadeTime);

    public void PlayCommentary(CommentarySituation situation, int playerID = 0) => commentaryMgr?.PlayCommentary(situation, playerID);

    public void PlayCommentary(string fileName) => sndCommentary?.PlayCommentary(fileName);

    public void StopCommentary() => sndCommentary?.StopCommentary();

    public static void PlayBGMSound(BGMSoundType eType, bool forcePlay, float fadeTime, float delayTime) =>
        objBGMSound?.PlayBGMSound(eType, forcePlay, fadeTime, delayTime);

    public static void StopBGMSound(BGMSoundType eType, float fadeTime) => objBGMSound?.StopBGMSound(eType, fadeTime);

    public static void StopBGMSound() => objBGMSound?.StopBGMSound();

    // Nothing in the game uses these.
    public static void RegisterBGMSound(ISoundBGM sBGM) => objBGMSound = sBGM;

    public static void RemoveBGMSound() => objBGMSound = null;
}
