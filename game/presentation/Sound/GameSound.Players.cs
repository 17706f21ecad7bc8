using Language = Option.Language.Type;

namespace Match;

/// <summary>The fans' songs. <see cref="Max"/> is the slot of a song that is chosen by its file.</summary>
public enum CheerSoundType
{
    Hit_Home = 1,
    Homerun_Home,
    StrikeOut_Home,
    Hit_Away,
    Homerun_Away,
    StrikeOut_Away,
    Max,
}

/// <summary>The commentary has one slot for all its lines.</summary>
public enum CommentarySoundType
{
    Max,
}

public sealed partial class GameSound
{
    /// <summary>The umpires' calls, bat, ball, glove and crowd.</summary>
    public sealed class SoundPlayer : TSoundManager<EffectSoundType>
    {
        public bool Initialize(GameObject root)
        {
            base.Initialize(root);
            for (var type = EffectSoundType.CallBall; type < EffectSoundType.Max; type++)
                AddSound(type);
            return true;
        }

        void AddSound(EffectSoundType type)
        {
            if (
                AppSound.GetSound(SoundGroupType.Effect, (int)type) is not { } row
                || LoadClip("Sound", row.filepath, false) is not { } clip
            )
                return;
            Add(type, clip, row.adjustVolume / 100f, row.loop);
            // "hit_1" may have a "hit_1_b" and so on.
            List<AudioClip> takes = [clip];
            for (char letter = 'b'; AssetManager.LoadAsset<AudioClip>("Sound", $"{row.filepath}_{letter}", false) is { } other; letter++)
                takes.Add(other);
            if (takes.Count > 1)
                AddTakes(type, takes);
        }
    }

    public sealed class SoundCheer : TSoundManager<CheerSoundType>
    {
        const int batters = 9;

        readonly Dictionary<string, AudioClip> dicClip = [];

        public bool Initialize(GameObject root)
        {
            dicClip.Clear();
            base.Initialize(root);
            for (var type = CheerSoundType.Hit_Home; type < CheerSoundType.Max; type++)
                AddSound(type);
            Add(CheerSoundType.Max, null, 1, false);
            // While the match loads: reading one takes as long as half a frame.
            for (int order = 1; order <= batters; order++)
            {
                FindSong(SongOf(InningType.Top, order));
                FindSong(SongOf(InningType.Bottom, order));
            }
            return true;
        }

        /// <summary>Each place in a batting order has a song of its own.</summary>
        public static string SongOf(InningType half, int order) => $"chant_{(half == InningType.Bottom ? "home" : "away")}_{order}";

        void AddSound(CheerSoundType type)
        {
            if (AppSound.GetSound(SoundGroupType.Cheer, (int)type) is { } row && FindSong(row.filepath) is { } clip)
                Add(type, clip, row.adjustVolume / 100f, row.loop);
        }

        AudioClip? FindSong(string filepath)
        {
            if (!dicClip.TryGetValue(filepath, out var clip) && (clip = LoadClip("sound/cheersong", filepath, true)) != null)
                dicClip[filepath] = clip;
            return clip;
        }

        public void PlayCheer(string filepath)
        {
            if (FindSong(filepath) is not { } clip)
                return;
            ApplyClip(CheerSoundType.Max, clip);
            Play(CheerSoundType.Max, true, 0, 0);
        }

        public void StopCheer(float fadeTime) => StopAll(fadeTime);

        public override void Destroy()
        {
            base.Destroy();
            dicClip.Clear();
        }
    }

    /// <summary>
    /// The commentary has no recordings. A line's file name is the id of its text, and its clip is a silence that is named after that
    /// text and lasts as long as it would be spoken.
    /// </summary>
    sealed class SoundCommentary : TSoundManager<CommentarySoundType>
    {
        /// <summary>Seconds that every line has on top of its length, so that a short one can be read.</summary>
        const float breath = 0.8f;

        /// <summary>Characters spoken in a second: letters, and signs that are a syllable each.</summary>
        const float lettersPerSecond = 17,
            syllablesPerSecond = 8;

        readonly Dictionary<string, AudioClip> dicClip = [];

        /// <summary>The text of the last clip.</summary>
        public string line { get; private set; } = "";

        public bool Initialize(GameObject root)
        {
            dicClip.Clear();
            base.Initialize(root);
            Add(CommentarySoundType.Max, null, 1, false);
            return true;
        }

        /// <summary>Cuts off the line that is being spoken.</summary>
        public void PlayCommentary(string filepath)
        {
            if (!dicClip.TryGetValue(filepath, out var clip))
            {
                var language = CommentatorLanguageTBL.IsExists(Option.Language.system) ? Option.Language.system : Language.ENG;
                if ((clip = LoadSoundByLanguage(filepath, language)) == null)
                    return;
                dicClip[filepath] = clip;
            }
            line = clip.name;
            ApplyClip(CommentarySoundType.Max, clip);
            Play(CommentarySoundType.Max, true, 0, 0);
        }

        static AudioClip? LoadSoundByLanguage(string fileName, Language language)
        {
            if (!int.TryParse(fileName, out int id) || AppString.GetString(id, (int)language) is not { Length: > 0 } text)
            {
                Engine.Log.Warning($"there is no commentary '{fileName}'");
                return null;
            }
            return new(text, breath + text.Length / (language is Language.ENG or Language.SPA ? lettersPerSecond : syllablesPerSecond));
        }

        public void StopCommentary() => Stop(CommentarySoundType.Max, 0);

        public override void Destroy()
        {
            base.Destroy();
            dicClip.Clear();
        }
    }

    static AudioClip? LoadClip(string folder, string file, bool fromBundles)
    {
        var clip = AssetManager.LoadAsset<AudioClip>(folder, file, fromBundles);
        if (clip == null)
            Engine.Log.Warning($"there is no sound '{folder}/{file}'");
        return clip;
    }
}
