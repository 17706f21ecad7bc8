using static Tools.MatchSounds;
using static Tools.Music;
using static Tools.Throat;
using static Tools.Voices;

namespace Tools;

/// <summary>What is heard from the stands, by the number that the match asks for.</summary>
static class StandSounds
{
    /// <summary>The seconds of a step in the fans' songs.</summary>
    const double eighth = 0.14;

    public static readonly Sound[] effects =
    [
        // The visitors brought few, and nothing is louder than a home run.
        Cheer(27, "cheer_hit_home", 10, 4.8, 110, 50, 26), Cheer(28, "cheer_hit_away", 5, 3.8, 25, 15, 17), Cheer(29, "cheer_homer_home", 19, 9.7, 140, 50, 69), Cheer(30, "cheer_homer_away", 9, 5.8, 45, 25, 30),
        Boo(31, "boo_home", 22, 60, 27), Boo(32, "boo_away", 25, 25, 15),
        Murmur(33, "crowd", 2, 14, (s, seed) => { Vendor(s, 4, "koult bir hir", 240, -0.6); Vendor(s, 16.5, "ais krim", 280, 0.5); }),
        Murmur(34, "crowd_full_count", 9, 22, (s, seed) => Crowd.Talk(s, Crowd.hope, 30, 0, loop, loop, 1, seed)),
        Murmur(42, "crowd_on_fire", 9, 30, (s, seed) => { Crowd.Talk(s, Crowd.hope, 60, 0, loop, loop, 0.8, seed); Crowd.Talk(s, Crowd.cheer, 30, 0, loop, loop, 1, seed + 1); }),
    ];

    /// <summary>The fans' songs: an organ, hands in its time, and those who join in.</summary>
    public static readonly Sound[] songs =
    [
        Song(1, "hit_home", "G4 . G4 . B4 D5 . . G4 . G4 . B4 D5 . .", 80), Song(2, "homerun_home", "C5 . E5 . G5 - E5 . G5 - - - C5+E5+G5 - - -", 120), Song(3, "strikeout_home", "E4 . E4 . E4 . G4 . A4 . A4 . C5 - - -", 80),
        Song(4, "hit_away", "D4 . D4 . F4 A4 . . D4 . D4 . F4 A4 . .", 24), Song(5, "homerun_away", "A4 . C5 . E5 - C5 . E5 - - - A4+C5+E5 - - -", 36), Song(6, "strikeout_away", "C4 . C4 . C4 . E4 . F4 . F4 . A4 - - -", 24),
    ];

    static Sound Cheer(int play, string file, int take, double seconds, int people, int hands, int volume) =>
        Stands(play, "Crowd/" + file, take, volume, seconds, false, (s, seed) => Rejoice(s, people, hands, 0, seconds - 0.5, 1, seed));

    /// <summary>People shout and clap.</summary>
    static void Rejoice(Sheet sheet, int people, int hands, double at, double length, double loudness, uint seed)
    {
        Crowd.Talk(sheet, Crowd.cheer, people, at, 0.6, length, loudness, seed);
        // A few voices rise above the others, now and then.
        Crowd.Talk(sheet, Crowd.cheer with { pause = 1.5 }, people / 8, at, 0.6, length, loudness, seed + 1);
        Crowd.Clap(sheet, hands, at + 0.2, 0.8, length, loudness * 0.8, seed + 2);
    }

    /// <summary>Some only boo, some say what they think.</summary>
    static Sound Boo(int play, string file, int take, int people, int volume) => Stands(play, "Crowd/" + file, take, volume, 3.8, false, (s, seed) =>
    {
        Crowd.Talk(s, Crowd.boo, people, 0, 0.5, 3.2, 0.7, seed);
        Crowd.Talk(s, Crowd.cheer, people * 4 / 5, 0, 0.5, 3, 1, seed + 1);
    });

    /// <summary>The loops are equally long, so that one can take over from another.</summary>
    const double loop = 24.3;

    /// <summary>What is always heard: talk, shouts, a few hands, and a whistle every six seconds.</summary>
    static Sound Murmur(int play, string file, int take, int volume, Action<Sheet, uint> more) => Stands(play, "Crowd/" + file, take, volume, loop, true, (s, seed) =>
    {
        Crowd.Talk(s, Crowd.chat, 63, 0, loop, loop, 0.85, seed);
        Crowd.Talk(s, Crowd.cheer with { pause = 0.8 }, 50, 0, loop, loop, 1, seed + 1);
        Crowd.Clap(s, 40, 0, loop, 6, 0.5, seed + 2);
        for (uint i = 0; i < 4; i++) s.Add(2 + i * 6.1, 0.6, 0.05, Crowd.Whistle(2700 + i * 200, 0.6, i), i % 2 - 0.5);
        more(s, seed + 3);
    });

    /// <summary>People are chance: of several takes the best one is kept. Any change to Crowd, Fan or Sheet.Bowl makes others, so fans have a mouth and hands of their own, not those of the umpire and the band.</summary>
    static Sound Stands(int play, string file, int take, int volume, double seconds, bool isLoop, Action<Sheet, uint> write) => new(play, file, volume, isLoop, () =>
    {
        var sheet = new Sheet(seconds, isLoop, isWide: true);
        write(sheet, (uint)(play * 100 + take * 10));
        sheet.Bowl(1.2, 0.27);
        sheet.Squeeze(1.5);
        if (!isLoop) sheet.Fade(seconds / 8);
        return sheet.ToWave(level);
    });

    static void Vendor(Sheet sheet, double at, string cry, double pitch, double place) => sheet.Add(at, Length(cry, 1.6) + 0.1, 0.5, Shout(cry, pitch, 1.6), place);

    /// <summary>The few visitors are the quieter ones.</summary>
    static Sound Song(int play, string file, string tune, int people) => Stands(play, file, 7, people > 50 ? 55 : 28, Steps(tune).Length * eighth + 2.4, false, (s, seed) =>
    {
        string[] steps = Steps(tune);
        Organ(s, tune, eighth);
        for (int i = 0; i < steps.Length; i++)
            if (steps[i] is not ("-" or ".")) s.Add(i * eighth, 0.15, people / 120.0, Claps(seed + (uint)i));
        Rejoice(s, people, people / 2, (steps.Length - 3) * eighth, 2.3, 3, seed);
    });
}
