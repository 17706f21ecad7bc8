/*
 * Checks how sounds and films keep time and what reaches the speakers, with no real sound device.
 * The constructor sets a headless platform with a Listener as its sound output before it adds the
 * AudioSource; Listener writes down the calls it gets, and Heard returns them as one string and
 * clears the list. The mixer tests compare the sample values that Mix writes, and the film test
 * counts frames until the player reports its end.
 */
using Engine;

namespace Tests.EngineTests.Drawing;

public class SoundTests : EngineTest
{
    sealed class Listener : ISoundOutput
    {
        public readonly List<string> heard = [];
        public bool isDeaf;
        int last;

        /// <summary>
        /// Handles count up from 1, so the first sound of a test is 1 and the next one 2. A deaf
        /// listener answers 0 and uses up no number.
        /// </summary>
        public int Play(AudioClip clip, float volume, bool loop)
        {
            heard.Add($"play {clip.name} {volume}{(loop ? " loop" : "")}");
            return isDeaf ? 0 : ++last;
        }

        public void SetVolume(int handle, float volume) => heard.Add($"{handle} volume {volume}");

        public void SetPaused(int handle, bool paused) => heard.Add($"{handle} {(paused ? "pause" : "go on")}");

        public void Stop(int handle) => heard.Add($"{handle} stop");
    }

    readonly HeadlessPlatform platform = new();
    readonly Listener listener = new();
    readonly AudioSource source;

    public SoundTests()
    {
        Host.platform = platform;
        platform.sound = listener;
        source = new GameObject("a").AddComponent<AudioSource>();
        source.clip = new AudioClip("cheer", 0.5f);
    }

    string Heard()
    {
        string all = string.Join(", ", listener.heard);
        listener.heard.Clear();
        return all;
    }

    [Fact]
    public void A_sound_lasts_its_length_whatever_the_time_scale()
    {
        Clock.timeScale = 0;
        source.Play();
        // The clip lasts 0.5 s, so its end has to fall between the 24th and the 26th frame
        // although the time scale is 0.
        Frames(24);
        Assert.True(source.isPlaying);
        Frames(2);
        Assert.False(source.isPlaying);
        Assert.Equal("play cheer 1, 1 stop", Heard());
        // What has nothing to be heard is asked for only once.
        listener.isDeaf = true;
        source.Play();
        Frames(10);
        Assert.Equal("play cheer 1", Heard());
    }

    [Fact]
    public void Delay_pause_volume_and_loops_reach_the_speakers()
    {
        source.volume = 0.5f;
        source.PlayDelayed(0.1f);
        Frames(2);
        Assert.Equal((true, ""), (source.isPlaying, Heard()));
        Frames(5);
        Assert.Equal("play cheer 0.5", Heard());
        source.Pause();
        Frames(100);
        Assert.False(source.isPlaying);
        source.UnPause();
        Assert.InRange(source.time, 0.01f, 0.1f);
        source.mute = true;
        source.loop = true;
        source.Play();
        Frames(100);
        Assert.True(source.isPlaying);
        source.gameObject.SetActive(false);
        Assert.False(source.isPlaying);
        // Muting turns the running sound down to 0, Play then ends handle 1 and begins handle 2,
        // and hiding the object stops that one.
        Assert.Equal("1 pause, 1 go on, 1 volume 0, 1 stop, play cheer 0 loop, 2 stop", Heard());
    }

    [Fact]
    public void The_mixer_adds_sounds_and_repeats_loops()
    {
        const short half = 16384;
        var mixer = new Mixer();
        var heard = new float[4];
        int loop = mixer.Play([half, 0], 1, true);
        mixer.Mix(heard);
        int once = mixer.Play([half, half], 0.5f, false);
        mixer.Mix(heard);
        // A sample of 16384 is heard as 0.5. The loop, faded in by the first Mix, gives 0.5, 0,
        // 0.5, 0, and the single sound adds 0.5 × 0.5 = 0.25 to the first two values.
        Assert.Equal([0.75f, 0.25f, 0.5f, 0], heard);
        mixer.SetPaused(loop, true);
        // The first Mix after the pause carries the fade down, so silence is expected from the
        // second.
        mixer.Mix(heard);
        mixer.Mix(heard);
        Assert.Equal([0, 0, 0, 0], heard);
        mixer.SetPaused(loop, false);
        mixer.Mix(heard);
        mixer.Play([half, half, half, half], 1, false);
        mixer.Play([half, half, half, half], 1, false);
        mixer.Mix(heard);
        // Too loud together: rounded off, and still apart.
        Assert.True(heard[1] < heard[0] && heard[0] <= 1);
        mixer.StopAll();
        mixer.Mix(heard);
        Assert.Equal([0, 0, 0, 0], heard);
        Assert.NotEqual(loop, once);
    }

    [Fact]
    public void A_loop_comes_and_goes_without_a_click()
    {
        var mixer = new Mixer();
        var heard = new float[4];
        int loop = mixer.Play([16384], 1, true);
        mixer.Mix(heard);
        // The fade takes these four samples: 0.5 times 1/4, 2/4, 3/4 and 1, and the same steps
        // back to 0 after Stop.
        Assert.Equal([0.125f, 0.25f, 0.375f, 0.5f], heard);
        mixer.Stop(loop);
        mixer.Mix(heard);
        Assert.Equal([0.375f, 0.25f, 0.125f, 0], heard);
        mixer.SetVolume(loop, 1);
        mixer.Mix(heard);
        Assert.Equal([0, 0, 0, 0], heard);
    }

    [Fact]
    public void A_film_fills_its_texture_and_always_ends()
    {
        var player = new GameObject("player").AddComponent<VideoPlayer>();
        var ended = new List<string>();
        player.loopPointReached += p => ended.Add(p.clip?.name ?? "none");
        player.Play();
        Frames(1);
        // Without a clip the end is still reported within a frame, so whoever waits for it goes
        // on.
        Assert.Equal(["none"], ended);

        player.targetTexture = new RenderTexture(320, 180);
        player.clip = new VideoClip("logo", CodeTemplate.Make("Logo", o => o.AddComponent<Film>().length = 0.2f));
        player.Play();
        // The film lasts 0.2 s: after 5 frames it still stands under a canvas that draws into the
        // texture, and after 11 its objects are gone.
        Frames(5);
        Assert.Contains(World.rootObjects, o => o.Find("Logo") != null && o.GetComponent<Canvas>()!.target == player.targetTexture);
        Frames(6);
        Assert.Equal(["none", "logo"], ended);
        Assert.DoesNotContain(World.rootObjects, o => o.Find("Logo") != null);
    }
}
