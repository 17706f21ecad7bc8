/// <summary>
/// Plays the interface sounds and the music of the application through two players built on
/// TSoundManager. Initialize makes a root that is kept across scenes, then looks up each
/// enumeration value except Max by its number in the player's sound group, so the numbers must
/// match the tables. A value without data or clip gets no sound, and playing it does nothing. For
/// the lobby, PlayRandom starts a theme and sets playsThemes; from then on ThemeWatch calls it
/// again whenever the current theme is silent, until StopBGM or Destroy clears the flag.
/// </summary>
public enum UIEffectSound
{
    /// <summary>The park's own, for a title that is celebrated after the last game.</summary>
    CrowdCheers = (int)EffectSoundType.CrowdWin,
    GameStart = 101,
    Ok = 102,
    Cancel = 103,
    Select = 104,
    UnSelect = 105,
    TabSelect = 106,
    Contents = 110,
    PackTear = 111,
    Card = 112,
    GreatCard = 113,
    LevelUp = 114,
    Reward = 115,
    Max = 116,
}

/// <summary>
/// PlayRandom counts through the three Main values, so they must stay consecutive and in this
/// order.
/// </summary>
public enum BGMSoundType
{
    Main_1 = 1,
    Main_2 = 2,
    Main_3 = 3,
    Title = 4,
    InGame_Start = 10,
    InGame_InningChange = 11,
    InGame_Win = 12,
    InGame_Lose = 13,
    InGamePlayerChange = 14,
    Max = 15,
}

/// <summary>A player that lives as long as the application and knows its sounds from the tables.</summary>
public abstract class AppSoundManager<ESound>(string rootName, SoundGroupType group) : TSoundManager<ESound>
    where ESound : struct, Enum
{
    GameObject? root;

    /// <summary>What plays already goes on.</summary>
    public virtual bool Initialize(GameObject? goParent)
    {
        // A root that was destroyed from elsewhere does not count, and everything is built anew.
        if (isValid && root is { isDestroyed: false })
            return true;
        root = new GameObject(rootName);
        if (goParent != null)
            Attach(root, goParent);
        root.KeepAcrossScenes();
        if (!base.Initialize(root))
            return false;
        foreach (var type in Enum.GetValues<ESound>())
            if (Enum.GetName(type) != "Max")
                AddSound(type);
        return true;
    }

    void AddSound(ESound type)
    {
        if (AppSound.GetSound(group, Convert.ToInt32(type)) is not { } data)
            return;
        // The table gives the volume in percent: 80 becomes a share of 0.8.
        if (AssetManager.LoadAsset<AudioClip>($"Sound/{data.filepath}", false) is { } clip)
            Add(type, clip, data.adjustVolume / 100f, data.loop);
        else
            Log.Fault($"there is no sound 'Sound/{data.filepath}'");
    }

    public override void Destroy()
    {
        // The sounds are stopped while their sources still exist; only then does the root go.
        base.Destroy();
        if (root == null)
            return;
        root.transform.SetParent(null);
        root.Destroy();
        root = null;
    }
}

/// <summary>Interface sounds.</summary>
public sealed class UISoundManager() : AppSoundManager<UIEffectSound>("UISound", SoundGroupType.Effect);

/// <summary>Music. The lobby's themes take turns: when one is over, the next begins.</summary>
public sealed class UIBGMManager() : AppSoundManager<BGMSoundType>("UIBGM", SoundGroupType.BGM)
{
    /// <summary>Tells when a theme is over.</summary>
    sealed class ThemeWatch : Component
    {
        public UIBGMManager? music;

        protected override void OnFrame()
        {
            if (music is { playsThemes: true } && !music.IsPlaying(music.eCurPlayType))
                music.PlayRandom();
        }
    }

    BGMSoundType eCurPlayType = BGMSoundType.Max;

    /// <summary>From the first theme until the music is stopped.</summary>
    public bool playsThemes { get; private set; }

    public override bool Initialize(GameObject? goParent)
    {
        if (!base.Initialize(goParent))
            return false;
        goRoot!.GetOrAdd<ThemeWatch>().music = this;
        // Only the place from which PlayRandom moves on, not the first theme itself. While themes
        // play it must stay, or ThemeWatch would take the current one for finished.
        if (!playsThemes)
            eCurPlayType = (BGMSoundType)Chance.Show.Int(1, 3);
        return true;
    }

    public override void Destroy()
    {
        playsThemes = false;
        base.Destroy();
    }

    public void PlayRandom()
    {
        var next = eCurPlayType;
        // Skips themes that were not loaded: after Main_2 without a Main_3 comes Main_1. Three
        // steps lead back to the start, so a lone theme follows itself.
        for (int i = 0; i < 3; i++)
        {
            next = next >= BGMSoundType.Main_3 ? BGMSoundType.Main_1 : next + 1;
            if (sounds?.ContainsKey(next) == true)
                break;
        }
        // The two 0.5 differ: here it is the fall per second, so a volume of 1 takes 2 seconds,
        // while Play below rises within half a second.
        if (next != eCurPlayType && IsPlaying(eCurPlayType))
            Stop(eCurPlayType, 0.5f);
        eCurPlayType = next;
        if (!IsPlaying(next))
            Play(next, false, 0.5f, 0);
        playsThemes = true;
    }

    public void StopBGM()
    {
        // Otherwise ThemeWatch would begin the next theme as soon as this one had faded out.
        playsThemes = false;
        StopAll(0.5f);
    }
}
