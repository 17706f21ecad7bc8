using static Tools.Music;
using static Tools.Voices;

namespace Tools;

/// <summary>Every sound of the interface and the music, with their tables.</summary>
sealed class Sounds : Topic
{
    const int music = 1,
        effects = 2,
        cheers = 3,
        commentary = 4;

    sealed record Sound(int group, int play, string file, int volume, bool loop, Func<byte[]> render);

    static readonly Sound[] all =
    [
        .. Enumerable.Range(0, themes).Select(i => new Sound(music, i + 1, $"BGM/lobby_{i + 1}", 60, true, () => Lobby(i))),
        new(music, 10, "BGM/match_start", 80, false, () => Call("E4 . A4 . G4 - C5 . D5 . B4 - D5+G5 - - - C5+E5+A5 - - - - -", 0.12)),
        new(music, 11, "BGM/inning_change", 70, false, () => Call("G4 A4 B4 D5 - . B4 . D5+G5 - - -", 0.12)),
        new(music, 12, "BGM/win", 80, false, () => Call("C5 . C5 D5 E5 - G5 - E5 - G5 - C5+E5+A5 - - - C5+E5+G5 - - - - -", 0.13)),
        new(music, 13, "BGM/lose", 70, false, () => Call("E4+G4 - - - D4+F4 - - - C4+E4 - - - A3+C4+E4 - - - - -", 0.16)),
        new(music, 14, "BGM/player_change", 70, false, () => Call("E4 . G4 . A4 - G4 . C5+E5 - - -", 0.12)),
        .. MatchSounds.effects.Select(one => new Sound(effects, one.play, "Match/" + one.file, one.volume, one.loop, one.render)),
        .. MatchSounds.cheers.Select(one => new Sound(cheers, one.play, one.file, one.volume, one.loop, one.render)),
        new(
            effects,
            101,
            "UI/game_start",
            90,
            false,
            () =>
                Make(
                    1.5,
                    0.8,
                    s =>
                    {
                        // The bat first, then the lights.
                        s.Add(0, 0.12, 0.9, Knock(88, 70, 0.03));
                        s.Add(0, 0.08, 0.5, Brush(0.015, 5));
                        string[] chord = ["C4", "G4", "C5", "E5", "G5"];
                        for (int i = 0; i < chord.Length; i++)
                            s.Add(0.1 + i * 0.05, 1.2, 0.35, Keys(Note(chord[i])));
                    }
                )
        ),
        new(
            effects,
            102,
            "UI/ok",
            70,
            false,
            () =>
                Make(
                    0.45,
                    0.6,
                    s =>
                    {
                        s.Add(0, 0.3, 0.5, Keys(Note("G5")));
                        s.Add(0.07, 0.36, 0.6, Keys(Note("C6")));
                    }
                )
        ),
        new(
            effects,
            103,
            "UI/cancel",
            70,
            false,
            () =>
                Make(
                    0.4,
                    0.5,
                    s =>
                    {
                        s.Add(0, 0.3, 0.5, Keys(Note("E5")));
                        s.Add(0.07, 0.3, 0.5, Keys(Note("B4")));
                    }
                )
        ),
        new(effects, 104, "UI/select", 60, false, () => Make(0.14, 0.5, s => s.Add(0, 0.12, 1, Knock(91, 84, 0.03)))),
        new(effects, 105, "UI/unselect", 60, false, () => Make(0.14, 0.4, s => s.Add(0, 0.12, 1, Knock(79, 74, 0.03)))),
        new(
            effects,
            106,
            "UI/tab",
            60,
            false,
            () =>
                Make(
                    0.16,
                    0.45,
                    s =>
                    {
                        s.Add(0, 0.1, 1, Knock(86, 79, 0.025));
                        s.Add(0, 0.06, 0.2, Brush(0.012, 3));
                    }
                )
        ),
        new(
            effects,
            110,
            "UI/contents",
            70,
            false,
            () =>
                Make(
                    0.6,
                    0.55,
                    s =>
                    {
                        s.Add(0, 0.25, 0.15, Brush(0.09, 9));
                        s.Add(0.03, 0.5, 0.5, Keys(Note("D5")));
                        s.Add(0.09, 0.5, 0.5, Keys(Note("A5")));
                    }
                )
        ),
    ];

    static byte[] Make(double seconds, double peak, Action<Sheet> write)
    {
        var sheet = new Sheet(seconds);
        write(sheet);
        return sheet.ToWave(peak);
    }

    public override void Write(Output output)
    {
        var groups = output.Table("SoundGroup", 2);
        foreach (int group in new[] { music, effects, cheers, commentary })
            groups.Row(group, 100);
        var list = output.Table("SoundList", 6);
        foreach (var s in all)
        {
            list.Row(s.group * 1000 + s.play, s.group, s.play, s.file, s.volume, s.loop);
            // Songs are found by their names in a folder of their own.
            output.Wave($"Sound/{(s.group == cheers ? "CheerSong/" : "")}{s.file}.wav", s.render);
        }
    }
}
