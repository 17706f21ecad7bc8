/// <summary>Interface sounds and music.</summary>
public static class AppSound
{
    static readonly SoundList lstSound = new("AppSoundTBL");
    static readonly UIBGMManager uiBGMMgr = new();
    static readonly UISoundManager uiSoundMgr = new();
    static int heardAt = -1;

    public static bool Initialize(GameObject goRoot)
    {
        uiBGMMgr.Initialize(goRoot);
        uiSoundMgr.Initialize(goRoot);
        EventSystem.used -= OnUsed;
        EventSystem.used += OnUsed;
        ApplySound();
        return true;
    }

    public static void Destroy()
    {
        EventSystem.used -= OnUsed;
        uiSoundMgr.Destroy();
        uiBGMMgr.Destroy();
        lstSound.Clear();
    }

    public static SoundData? GetSound(SoundGroupType groupType, int playType) =>
        SoundListTBL.GetSound(groupType, playType) ?? lstSound.GetSound(groupType, playType);

    public static void PlayUISound(UIEffectSound type, bool forcePlay = true, float fadeTime = 0, float delayTime = 0)
    {
        heardAt = Clock.frame;
        uiSoundMgr.Play(type, forcePlay, fadeTime, delayTime);
    }

    public static void PlayUISound(UIEffectSound type, float volume, bool forcePlay, float fadeTime, float delayTime)
    {
        heardAt = Clock.frame;
        uiSoundMgr.Play(type, volume, forcePlay, fadeTime, delayTime);
    }

    /// <summary>Plays a sound for every control that is used, unless its screen has just played one.</summary>
    static void OnUsed(GameObject control)
    {
        // A control that acts as soon as it is pressed, such as the swing, has its sound in the match.
        bool isHeardOnField = control.GetComponent<EventTrigger>()?.triggers.Exists(one => one.type == TriggerType.PointerDown) == true;
        if (heardAt != Clock.frame && !isHeardOnField)
            PlayUISound(SoundOf(control.GetComponent<Selectable>()));
    }

    /// <summary>The button that Return presses sounds like an Ok.</summary>
    static UIEffectSound SoundOf(Selectable? control) =>
        control switch
        {
            Toggle { isOn: false } => UIEffectSound.UnSelect,
            { isDefault: true } => UIEffectSound.Ok,
            _ => UIEffectSound.Select,
        };

    public static void PlayBGMSound(BGMSoundType eType, bool forcePlay, float fadeTime, float delayTime) =>
        uiBGMMgr.Play(eType, forcePlay, fadeTime, delayTime);

    public static void StopBGMSound(BGMSoundType eType, float fadeTime) => uiBGMMgr.Stop(eType, fadeTime);

    public static void StopBGMSound() => uiBGMMgr.StopBGM();

    public static void PlayRandomBGM()
    {
        if (uiBGMMgr.IsPlaying(BGMSoundType.Main_1) || uiBGMMgr.IsPlaying(BGMSoundType.Main_2))
            return;
        StopBGMSound();
        uiBGMMgr.PlayRandom();
    }

    static void ApplyBGMVolume(float value) => uiBGMMgr.SetVolume(value);

    static void ApplyUIVolume(float value) => uiSoundMgr.SetVolume(value);

    static void ApplyBGMVolume() => ApplyBGMVolume(Volume(Option.Sound.isPlayBGM, SoundGroupType.BGM, Option.Sound.volumeBGM));

    static void ApplyUIVolume() => ApplyUIVolume(Volume(Option.Sound.isPlayEffect, SoundGroupType.Effect, Option.Sound.volumeEffect));

    /// <summary>The volume of a group of sounds, from the table and the options.</summary>
    public static float Volume(bool isOn, SoundGroupType group, float own) =>
        Option.Sound.isPlayMaster && isOn ? SoundGroupTBL.GetVolume(group) * Option.Sound.volumeMaster * own : 0;

    public static void ApplySound()
    {
        ApplyBGMVolume();
        ApplyUIVolume();
    }

    // Nothing in the game uses this.
    public static void StopUISound(UIEffectSound type, float fadeTime) => uiSoundMgr.Stop(type, fadeTime);
}
