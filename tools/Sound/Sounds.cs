/*
 * Lists the sounds, each with its table numbers and a delegate that renders it, and hands them to
 * an Output as two tables and a set of named waves. The recipes written here don't run while the
 * list is built: SoundFiles.Update calls the delegates later, several at once, so a recipe must
 * not change shared state. Interface sounds are composed here on a fresh Sheet, which Touch has
 * Sheet.Record make and turn into a wave.
 */
using static Tools.Music;
using static Tools.Voices;

namespace Tools;

/// <summary>Every sound of the interface and the music, with their tables.</summary>
sealed class Sounds : Topic
{
    /// <summary>
    /// The group is also the thousands of a sound's number in SoundList: effect 101 becomes 2 *
    /// 1000 + 101 = 2101. A play number must therefore stay below 1000 and be unique within its
    /// group.
    /// </summary>
    const int music = 1,
        effects = 2,
        cheers = 3,
        commentary = 4;

    /// <summary>
    /// The file has neither the Sound folder nor an extension, as Write adds both. The volume goes
    /// only into the table and doesn't change the rendered wave.
    /// </summary>
    sealed record Sound(int group, int play, string file, int volume, bool loop, Func<byte[]> render);

    /// <summary>
    /// The lobby themes take the play numbers from 1 and the volumes 77, 87, 97. A fourth would
    /// collide with the title's number 4 and get volume 107.
    /// </summary>
    static readonly Sound[] all =
    [
        .. Enumerable.Range(0, themes).Select(i => new Sound(music, i + 1, $"BGM/lobby_{i + 1}", 77 + 10 * i, false, () => Lobby(i))),
        new(music, 4, "BGM/title", 71, true, Title),
        new(music, 10, "BGM/match_start", 95, false, () => Call(126, "C7 F7 Dm7/G7", "G3 A3 C4 E4 - C4 E4 -  F4 - Eb4 C4 - A3 C4 -  D4 E4 F4 D4 G4 - B4 -", "C3 G3 C4 E4 G4 C5")),
        new(music, 11, "BGM/inning_change", 45, false, () => Call(132, "F7/G7", "A3 C4 - D4 - B3 D4 -", "C3 G3 C4 E4")),
        new(music, 12, "BGM/win", 100, false, () => Call(132, "C7 F7 C7/A7 Dm7/G7", "E4 - C4 E4 - G4 - E4  F4 - - A4 - F4 - C4  E4 - G4 - C#4 - E4 -  F4 A4 - F4 - D4 B3 G3", "C3 G3 C4 E4 G4 C5")),
        new(music, 13, "BGM/lose", 70, false, () => Sheet.Record(5.5, 0.16, 0.03, s => Organ(s, "F3+A3+C4+F4 - - - F3+G#3+C4+F4 - - - G3+C4+E4 - - - F3+G3+B3+D4 - - - C3+E3+G3+C4 - - - - - -", 0.22))),
        new(music, 14, "BGM/player_change", 70, false, () => Call(120, "Dm7/G7", "F3 - A3 C4 - B3 - G3", "C3 G3 C4 E4")),
        .. MatchSounds.effects.Concat(StandSounds.effects).Select(one => new Sound(effects, one.play, "Match/" + one.file, one.volume, one.loop, one.render)),
        .. StandSounds.songs.Select(one => new Sound(cheers, one.play, one.file, one.volume, one.loop, one.render)),
        // The interface: taps on wood, cards, and chords of the instruments that play the music.
        Touch(101, "game_start", 2.2, s =>
        {
            s.Add(0, 0.2, 1, Hit(2400, 2500, 0.012, 1));
            s.Add(0, 0.2, 0.6, Knock(62, 55, 0.03));
            Finish(s, 0.16, "C3 G3 C4 E4 G4");
        }),
        Touch(102, "ok", 0.9, s =>
        {
            Tap(s, 0, 900, 0.5);
            Chord(s, 0, "G3 D4", 0.12, Piano);
            // The second chord lies higher than the first, while that of "cancel" falls, which
            // tells the two apart by ear.
            Chord(s, 0.1, "C4 G4", 0.5, Piano);
        }),
        Touch(103, "cancel", 0.8, s =>
        {
            Tap(s, 0, 500, 0.6);
            Chord(s, 0, "A3 E4", 0.12, Piano);
            Chord(s, 0.1, "F3 C4", 0.4, Piano);
        }),
        Touch(104, "select", 0.15, s => Tap(s, 0, 1400, 1)),
        Touch(105, "unselect", 0.15, s => Tap(s, 0, 1000, 1)),
        Touch(106, "tab", 0.25, s => { s.Add(0, 0.1, 0.3, Brush(0.03, 3)); Tap(s, 0.06, 1700, 1); }),
        Touch(110, "contents", 1.1, s =>
        {
            // Six taps climb from 1500 to 2250 Hz, the last at 0.11 s, just before the chord.
            for (int i = 0; i < 6; i++)
                Tap(s, i * 0.022, 1500 + 150 * i, 0.3);
            Chord(s, 0.12, "D3 A3 D4 F#4", 0.7, Guitar, 0.02);
        }),
        Touch(111, "pack_tear", 0.9, Tear, 0, 0.14),
        Touch(112, "card", 0.9, s =>
        {
            s.Add(0, 0.1, 0.4, Brush(0.04, 4));
            Tap(s, 0.08, 1100, 1);
            Chord(s, 0.1, "G3 B3 D4", 0.5, Guitar, 0.03);
        }),
        Touch(113, "card_great", 2.6, s =>
        {
            // The square makes the rustle swell late: 0.01 at first, about 0.33 at 0.46 s, right
            // before the chord.
            for (int i = 0; i < 24; i++)
                s.Add(i * 0.02, 0.2, 0.01 + 0.0006 * i * i, Brush(0.05, (uint)i));
            Chord(s, 0.5, "F3 A3 C4 F4 A4", 1.6, Piano, 0.03);
            Finish(s, 0.5, "F2 C3 F3 A3 C4 F4");
        }),
        Touch(114, "level_up", 2.4, s => { Organ(s, "C4 D4 E4 G4", 0.11); Finish(s, 0.46, "C3 E3 G3 C4 E4"); }),
        Touch(115, "reward", 1.5, s =>
        {
            // Cymbals and guitar notes both step by 0.07 s, so each note follows its cymbal by
            // 0.05 s.
            for (int i = 0; i < 5; i++)
                s.Add(i * 0.07, 0.2, 0.25, Cymbal(0.05, (uint)i));
            Chord(s, 0.05, "G3 B3 D4 G4 B4", 1, Guitar, 0.07);
        }),
    ];

    /// <summary>A sound of the interface. All are equally loud, except those without a pitch, which would not be heard over the music.</summary>
    static Sound Touch(int play, string file, double seconds, Action<Sheet> write, double room = 0.03, double level = 0.095) => new(effects, play, "UI/" + file, 100, false, () => Sheet.Record(seconds, level, room, write));

    static void Tap(Sheet sheet, double at, double hertz, double loudness)
    {
        // Loudness only counts relative to the rest of the same sound, since ToWave scales the
        // whole sheet to its level.
        sheet.Add(at, 0.15, loudness, Hit(hertz, hertz * 0.4, 0.025, (uint)hertz));
        sheet.Add(at, 0.15, loudness * 0.25, Knock(62, 57, 0.02));
    }

    static void Chord(Sheet sheet, double at, string notes, double length, Func<double, double, Func<double, double>> instrument, double spread = 0)
    {
        // Hides the static list of the same name within this method.
        string[] all = Steps(notes);
        for (int i = 0; i < all.Length; i++)
            sheet.Add(at + i * spread, length + 0.4, 0.3, instrument(Note(all[i]), length));
    }

    /// <summary>Foil that is torn: many short cracks. They need no reflections, with which they would be like gunshots.</summary>
    static void Tear(Sheet sheet)
    {
        const double length = 0.8;
        // Zero at both ends and highest at about 0.5 s; it needs a t from 0 to length.
        static double Swell(double t) => Math.Sin(Math.PI * Math.Pow(t / length, 1.5));
        var chance = new Noise(5);
        uint seed = 5000;
        // While Next stays within -1 and 1, the gaps are 0.7 to 13.3 ms, never zero, so the loop
        // ends.
        for (double at = 0; at < length; at += 0.007 * (1 + 0.9 * chance.Next()))
        {
            double hertz = 3600 * (1 + at / length) * (1 + 0.4 * chance.Next());
            // The cube leaves few cracks loud: 0.5 becomes 0.125.
            sheet.Add(at, 0.03, (0.3 + 0.7 * Swell(at)) * Math.Pow(Math.Abs(chance.Next()), 3), Hit(hertz, 3600, 0.002, seed++));
        }
        // Made once outside the lambda, which runs for every sample.
        var foil = Hit(5800, 6700, 10, seed);
        sheet.Add(0, length, 0.07, t => foil(t) * Swell(t));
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
            // The game looks for songs by name in their own folder.
            output.Wave($"Sound/{(s.group == cheers ? "CheerSong/" : "")}{s.file}.wav", s.render);
        }
        // Chants, like the variants below, become waves without a row in SoundList.
        foreach (var (file, render) in StandSounds.allChants)
            output.Wave($"Sound/CheerSong/{file}.wav", render);
        // The match finds the variants by their letter: hit_1, hit_1_b, hit_1_c.
        foreach (var s in MatchSounds.effects)
            for (int i = 0; i < s.others.Length; i++)
                output.Wave($"Sound/Match/{s.file}_{(char)('b' + i)}.wav", s.others[i]);
    }
}
