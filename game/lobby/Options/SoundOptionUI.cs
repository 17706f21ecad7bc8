/*
 * Ties one row with a switch and a slider to each channel in Sound.channels. A press or a moved
 * slider reaches OnPlay or OnVolume, and both end in Store, which brings the master channel into
 * line with the others, redraws the rows and applies the sound. Switch and volume go together:
 * switching off sets the volume to 0, and a volume of 0 switches off.
 */
namespace Option;

/// <summary>What is heard, and how loud.</summary>
public sealed class SoundOptionUI : OptionPageUI
{
    const int aboutSoundsText = 4100009,
        masterText = 4100010,
        aboutMasterText = 4100011,
        musicText = 4100012,
        aboutMusicText = 4100013,
        effectsText = 4100014,
        aboutEffectsText = 4100015,
        commentaryText = 4100016,
        aboutCommentaryText = 4100017,
        cheersText = 4100018,
        aboutCheersText = 4100019;

    /// <summary>The volume of a sound that is switched on.</summary>
    const float defaultVolume = Sound.defVolume;

    /// <summary>
    /// The values index Sound.channels. Master has to stay first and BGM to CheerSong together
    /// after it, since Store loops over that range and takes channels[1..] as the others.
    /// </summary>
    public enum Type
    {
        Master,
        BGM,
        Effect,
        Commentary,
        CheerSong,
        Max,
    }

    public Text text_Desc = null!;
    public List<SoundSetupUI> uiSounds = [];

    protected override int[] strings => [];

    public override void Init()
    {
        base.Init();
        // The callbacks are set after Init, which works because the row's listeners look them up
        // only when they fire.
        foreach (var row in uiSounds)
        {
            row.Init();
            row.onPlay = OnPlay;
            row.onVolume = OnVolume;
            row.onRelease = PlaySample;
        }
    }

    static (int title, int about) TextsOf(Type type) =>
        type switch
        {
            Type.Master => (masterText, aboutMasterText),
            Type.BGM => (musicText, aboutMusicText),
            Type.Effect => (effectsText, aboutEffectsText),
            Type.Commentary => (commentaryText, aboutCommentaryText),
            Type.CheerSong => (cheersText, aboutCheersText),
            _ => (0, 0),
        };

    static (Units.Boolean isPlay, Units.Single volume) Of(Type type) => Sound.channels[(int)type];

    protected override void SetStrings() => UIUtil.SetText(text_Desc, aboutSoundsText);

    public override void Apply()
    {
        foreach (var row in uiSounds)
            row.Apply(Of(row.sound_Type).isPlay.val, Of(row.sound_Type).volume.val);
    }

    void OnPlay(Type type, bool isOn)
    {
        // Only a real change goes through Switch, which would otherwise put the default volume in
        // place of the one the user chose.
        if (isOn != Of(type).isPlay.val)
            Switch(type, isOn);
        Store(type, isOn);
        PlaySample(type);
    }

    void OnVolume(Type type, float value)
    {
        Of(type).volume.Set(Math.Clamp(value, 0, 1));
        // Dragging to 0 switches the channel off, and dragging up from 0 switches it on with the
        // dragged volume instead of the default.
        Store(type, Of(type).volume.val > 0);
    }

    static void Switch(Type type, bool isOn)
    {
        Of(type).isPlay.Set(isOn);
        Of(type).volume.Set(isOn ? defaultVolume : 0);
    }

    void Store(Type type, bool isOn)
    {
        Of(type).isPlay.Set(isOn);
        // Turning the master off turns the four others off too and sets their volumes to 0.
        if (type == Type.Master && !isOn)
            for (var channel = Type.BGM; channel <= Type.CheerSong; channel++)
                Switch(channel, false);
        // The master switch is on while any other one is.
        bool isAnyOn = Sound.channels[1..].Any(static channel => channel.isPlay.val);
        // With only music on, dragging it to 0 makes isAnyOn false and switches the master off;
        // turning music on again brings the master back at the default volume. Turning the master
        // on while the others are all off is undone here for the same reason.
        if (Of(Type.Master).isPlay.val != isAnyOn)
            Switch(Type.Master, isAnyOn);
        Apply();
        AppSound.ApplySound();
    }

    /// <summary>Lets the user hear how loud it is now. Music plays anyway, and the commentary is read.</summary>
    static void PlaySample(Type type)
    {
        if (type is Type.BGM or Type.Commentary)
            return;
        // The master has no sound of its own, so the effects are played, with their own switch and
        // volume.
        var heard = type == Type.Master ? Type.Effect : type;
        AppSound.PlayUISound(
            UIEffectSound.Cancel,
            AppSound.Volume(Of(heard).isPlay.val, SoundGroupType.Effect, Of(heard).volume.val),
            true,
            0,
            0
        );
    }

    /// <summary>The row of one kind of sound.</summary>
    public sealed class SoundSetupUI : UIs.SwitchUI
    {
        public Type sound_Type = Type.Max;

        /// <summary>None for the commentary, which is read and not heard.</summary>
        public Slider? slider;
        public Action<Type, bool>? onPlay;
        public Action<Type, float>? onVolume;
        public Action<Type>? onRelease;
        bool isApplying;

        public void Init()
        {
            // sound_Type must be set by now. Max gives 0 for both texts, so the title stays and
            // the tooltip is hidden.
            var (title, about) = TextsOf(sound_Type);
            InitTitle(title);
            InitToolTip(about);
            InitSwitch(on => onPlay?.Invoke(sound_Type, on));
            if (slider == null)
                return;
            (slider.minValue, slider.maxValue, slider.value) = (0, 1, 0);
            // The sample waits for the release; onValueChanged fires again and again during a
            // drag.
            slider.onRelease.AddListener(() => onRelease?.Invoke(sound_Type));
            slider.onValueChanged.AddListener(value =>
            {
                // Showing the stored value must not count as a change by the user.
                if (!isApplying)
                    onVolume?.Invoke(sound_Type, value);
            });
        }

        public void Apply(bool isOn, float volume)
        {
            SetSwitch(isOn);
            // Store calls this while a slider is being moved. Without the flag, setting the value
            // would lead back into OnVolume and Store.
            isApplying = true;
            slider?.value = volume;
            isApplying = false;
        }
    }
}
