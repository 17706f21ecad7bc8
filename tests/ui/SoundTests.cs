/*
 * Follows sounds from the general player up to the app's own music, option page and button clicks.
 * TSoundManager keeps one AudioSource per enum value under a root object, and AppSound plays the
 * game's sounds with volumes from Option.Sound. The tests look at those sources, or put a Listener
 * in place of the machine's output to record what is really started. Frames last 1/50 second
 * unless a length is given, so 50 frames are one second of sound.
 */
using Engine;

namespace Tests.Ui;

public class SoundTests : PanelTest
{
    /// <summary>
    /// The manager is generic over an enum; each value's name is also the name of the object that
    /// carries its source, which Source relies on.
    /// </summary>
    enum Horn
    {
        Low,
        High,
    }

    readonly TSoundManager<Horn> player = new();
    readonly GameObject root;

    public SoundTests()
    {
        root = new("Sounds");
        player.Initialize(root);
        // The first clip lasts 60 seconds, so it can't end by itself during a test. Its own volume
        // of 0.8 is multiplied by the player's.
        player.Add(Horn.Low, new AudioClip("low", 60), 0.8f, false);
        player.Add(Horn.High, new AudioClip("high", 2), 1, false);
    }

    AudioSource Source(Horn horn) => root.Find(horn.ToString())!.GetComponent<AudioSource>()!;

    [Fact]
    public void A_sound_fades_in_to_its_share_of_the_players_volume_and_out_by_a_rate()
    {
        player.SetVolume(0.5f);
        player.Play(Horn.Low, false, 2, 0);
        // The goal is 0.5 x 0.8 = 0.4. After one of the two seconds of fading half of that is
        // reached, and after 110 frames all of it.
        Frames(50);
        Assert.Equal(0.2f, Source(Horn.Low).volume, 2);
        Frames(60);
        Assert.Equal(0.4f, Source(Horn.Low).volume, 5);
        // 0.5 is how much is lost in a second.
        player.Stop(Horn.Low, 0.5f);
        // From 0.4 at 0.5 a second silence takes 0.8 seconds, or 40 frames: at 35 it still plays,
        // at 45 it has stopped.
        Frames(35);
        Assert.True(player.IsPlaying(Horn.Low));
        Frames(10);
        Assert.False(player.IsPlaying(Horn.Low));
    }

    [Fact]
    public void A_playing_sound_starts_again_only_by_force_and_a_muted_one_can_still_be_stopped()
    {
        player.Play(Horn.Low, false, 0, 0);
        Frames(50);
        // Without force the running sound goes on from 1 second; with force, below, it begins
        // again at 0.
        player.Play(Horn.Low, false, 0, 0);
        Assert.Equal(1, Source(Horn.Low).time, 1);
        player.Play(Horn.Low, true, 0, 0);
        Assert.Equal(0, Source(Horn.Low).time, 1);
        player.SetVolume(0);
        // At volume 0 there is nothing left to fade, so the sound must stop at once and not wait
        // for a fade to finish.
        player.StopAll(0.5f);
        Assert.False(player.IsPlaying(Horn.Low));
        player.Play(Horn.High, false, 0, 0);
        // Switching the player off ends its sounds, and switching it on again doesn't bring them
        // back.
        player.SetActive(false);
        player.SetActive(true);
        Assert.False(player.IsPlaying(Horn.High));
    }

    [Fact]
    public void The_lobbys_themes_take_turns_and_the_saved_volumes_apply()
    {
        Load(SoundGroupTBL.Inst, SoundListTBL.Inst);
        Option.Sound.volumeMaster = 0.5f;
        Option.Sound.volumeBGM = 0.8f;
        var home = new GameObject("App");
        AppSound.Initialize(home);
        AudioSource[] Playing() => [.. home.GetAllInChildren<AudioSource>().Where(a => a.isPlaying)];

        AppSound.PlayRandomBGM();
        Frames(150);
        var first = Assert.Single(Playing());
        Assert.Contains(first.name, new[] { "Main_2", "Main_3" });
        // 0.5 x 0.8, and the theme's own volume.
        int own = SoundListTBL.GetSound(SoundGroupType.BGM, (int)Enum.Parse<BGMSoundType>(first.name))!.adjustVolume;
        Assert.Equal(0.004f * own, first.volume, 3);
        // The themes go round in the order 1, 2, 3 and back to 1.
        static string After(string theme) =>
            theme == "Main_3" ? "Main_1"
            : theme == "Main_2" ? "Main_3"
            : "Main_2";

        // A theme that is over is followed by the next.
        Frames((int)(first.clip!.length * 10) + 30, 0.1f);
        string second = Assert.Single(Playing()).name;
        Assert.Equal(After(first.name), second);

        AppSound.StopBGMSound();
        // Other music in between doesn't upset the turns: the lobby goes on with the theme after
        // the last one played. Assert.Single also shows that the winning tune has given way.
        AppSound.PlayBGMSound(BGMSoundType.InGame_Win, true, 0, 0);
        Frames(150);
        AppSound.PlayRandomBGM();
        Frames(150);
        Assert.Equal(After(second), Assert.Single(Playing()).name);

        Option.Sound.isPlayMaster = false;
        AppSound.ApplySound();
        // Muting only sets the volume to 0; the theme keeps playing silently.
        Assert.Equal(0, Assert.Single(Playing()).volume);
        AppSound.Destroy();
        Frames(1);
        Assert.Empty(home.GetAllInChildren<AudioSource>());
    }

    /// <summary>
    /// Records the name of each clip that is started and ignores the rest. The count serves as
    /// handle, so each sound gets a different one.
    /// </summary>
    sealed class Listener : ISoundOutput
    {
        public readonly List<string> heard = [];

        public int Play(AudioClip clip, float volume, bool loop)
        {
            heard.Add(clip.name);
            return heard.Count;
        }

        public void SetVolume(int handle, float volume) { }

        public void SetPaused(int handle, bool paused) { }

        public void Stop(int handle) { }
    }

    [Fact]
    public void A_volume_is_heard_once_its_slider_is_let_go()
    {
        Load(SoundGroupTBL.Inst, SoundListTBL.Inst);
        AppSound.Initialize(new GameObject("App"));
        var listener = new Listener();
        machine.sound = listener;
        var page = Layouts.Load("UIs/Option/SoundPage")!.Copy();
        GameObjectUtil.AttachObject_UI(MainUI.Layer((int)UIDepth.SceneUI), page);
        var options = page.GetComponent<Option.SoundOptionUI>()!;
        options.Init();
        options.Apply();
        // Dragging left lowers the effect volume. The sample sound comes once for the whole drag,
        // not for each step of the slider.
        user.Drag("Effect/Handle", -80, 0);
        Assert.Equal(["cancel"], listener.heard);
        Assert.True(Option.Sound.volumeEffect < Option.Sound.defVolume);
        // Music is heard all the time, and nobody speaks the commentary.
        user.Drag("BGM/Handle", -80, 0);
        Assert.Equal(["cancel"], listener.heard);
        Assert.False(user.Sees("Commentary/Volume"));
        AppSound.Destroy();
    }

    [Fact]
    public void Whatever_is_used_is_heard_once()
    {
        Load(SoundGroupTBL.Inst, SoundListTBL.Inst);
        var home = new GameObject("App");
        AppSound.Initialize(home);
        // Names all sources that play at the moment, so a second sound for the same press would
        // show up as a second word.
        string Heard() => string.Join(" ", home.GetAllInChildren<AudioSource>().Where(a => a.isPlaying).Select(a => a.name));
        T Show<T>(string name)
            where T : Component, new() =>
            OnScreen(
                    name,
                    go =>
                    {
                        go.AddComponent<RectTransform>().size = new(100, 40);
                        go.AddComponent<Image>();
                        go.AddComponent<T>();
                    }
                )
                .GetComponent<T>()!;
        var toggle = Show<Toggle>("Toggle");
        // Starts switched off, so the first press turns it on and the second off, each with its
        // own sound.
        toggle.isOn = false;
        foreach (string sound in new[] { "Select", "UnSelect" })
        {
            user.Press("Toggle");
            Assert.Equal(sound, Heard());
            Frames(100);
        }
        // Show puts everything in the same place; the toggle would otherwise lie together with the
        // button.
        toggle.gameObject.SetActive(false);
        var button = Show<Button>("Button");

        user.Press("Button");
        Assert.Equal("Select", Heard());
        Frames(100);
        // A screen that has a sound for it keeps its own.
        button.onClick.AddListener(() => AppSound.PlayUISound(UIEffectSound.Ok));
        user.Press("Button");
        Assert.Equal("Ok", Heard());
        Frames(100);
        // What acts on the press, as a swing does, makes its own noise.
        button.gameObject.AddComponent<EventTrigger>().triggers.Add(new(TriggerType.PointerDown, static _ => { }));
        // Takes away the Ok sound from above, so only the trigger is left to explain the silence.
        button.onClick.RemoveAllListeners();
        user.Press("Button");
        Assert.Equal("", Heard());
        button.interactable = false;
        // Uses a raw finger because a press by name fails on a disabled button.
        Input.FingerDown(0, new(640, 360));
        Frames(1);
        Input.FingerUp(0, new(640, 360));
        Frames(1);
        Assert.Equal("", Heard());
        AppSound.Destroy();
    }
}
