using static Tools.MatchSounds;
using static Tools.Music;
using static Tools.Throat;
using static Tools.Voices;

namespace Tools;

/// <summary>The sounds of the stands: the crowd's moods by the number that the match asks for, songs and chants by their names.</summary>
static class StandSounds
{
    /// <summary>The seconds of each loop. They are equal, so that one can take over from another.</summary>
    const double loop = 24.3;

    /// <summary>The seconds of a step: in the organ's songs, and in the fans' chants.</summary>
    const double songStep = 0.14, chantStep = 0.19;

    /// <summary>The home team's fans sit everywhere, the visitors' far away on the right.</summary>
    static Seats Home(int people) => new(people);
    static Seats Away(int people) => new(people, 0.5, 0.9, true);

    public static readonly Sound[] effects =
    [
        // The cheer for a home run must stay the loudest.
        Cheer(27, "cheer_hit_home", 5, 4.8, Home(110), 54),
        Cheer(28, "cheer_hit_away", 5, 3.8, Away(25), 38),
        Cheer(29, "cheer_homer_home", 19, 9.7, Home(100), 100),
        Cheer(30, "cheer_homer_away", 9, 5.8, Away(45), 55),
        // Against the home team's pitcher, and against the visitors'.
        Boo(31, "boo_away", 1, Away(25), 24),
        Boo(32, "boo_home", 3, Home(55), 61),
        Murmur(33, "crowd", 6, 55, (s, seed) =>
        {
            Vendor(s, 4, "koult bir hir", 240, -0.6);
            Vendor(s, 16.5, "ais krim", 280, 0.5);
        }),
        // At two strikes and three balls all clap together.
        Murmur(34, "crowd_full_count", 0, 57, (s, seed) =>
        {
            Crowd.Talk(s, Crowd.hope, Home(30), 0, loop, loop, 1, seed);
            Crowd.ClapAt(s, Home(50), Enumerable.Range(0, 54).Select(i => i * 0.45), 0.6, seed);
        }),
        Stands(42, "Crowd/crowd_on_fire", 0, 76, loop, true, (s, seed) =>
        {
            Crowd.Talk(s, Crowd.hope, Home(40), 0, loop, loop, 0.9, seed);
            Crowd.Talk(s, Crowd.cheer, Home(50), 0, loop, loop, 1, seed + 1);
            Crowd.Clap(s, Home(73), 0, loop, 6, 0.6, seed + 2);
        }),
        Stands(43, "Crowd/groan", 8, 55, 3, false, (s, seed) =>
        {
            Crowd.Talk(s, Crowd.sigh, Home(60), 0, 0.7, 1, 1, seed);
            Crowd.Talk(s, Crowd.anger, Home(40), 0.3, 1, 2, 0.7, seed + 1);
        }),
        // When the bat hits the ball, all shout and some clap.
        Stands(44, "Crowd/gasp", 0, 70, 2.8, false, (s, seed) =>
        {
            Crowd.Talk(s, Crowd.cheer with { words = "uo oa ua", syllable = 0.5 }, Home(70), 0, 0.15, 0.3, 1, seed);
            Rejoice(s, Home(70), 0, 2, 0.8, seed + 1);
        }),
        Cheer(45, "cheer_win", 0, 16, Home(100), 75),
    ];

    /// <summary>Tunes of the organ, to which the fans clap and shout.</summary>
    public static readonly Sound[] songs =
    [
        Song(1, "hit_home", "G4 . G4 . B4 D5 . . G4 . G4 . B4 D5 . .", Home(80)),
        Song(2, "homerun_home", "C5 . E5 . G5 - E5 . G5 - - - C5+E5+G5 - - -", Home(120)),
        Song(3, "strikeout_home", "E4 . E4 . E4 . G4 . A4 . A4 . C5 - - -", Home(80)),
        Song(4, "hit_away", "D4 . D4 . F4 A4 . . D4 . D4 . F4 A4 . .", Away(24)),
        Song(5, "homerun_away", "A4 . C5 . E5 - C5 . E5 - - - A4+C5+E5 - - -", Away(36)),
        Song(6, "strikeout_away", "C4 . C4 . C4 . E4 . F4 . F4 . A4 - - -", Away(24)),
    ];

    /// <summary>One for each place in the batting order: the notes, with an x for a clap, and the vowels that are sung.</summary>
    static readonly (string tune, string words)[] chants =
    [
        ("C5 - A4 - C5 - A4 - D5 - C5 A4 x . x x", "eo ou"),
        ("A4 - C5 - A4 - C5 . D5 - C5 - x x x .", "ei ei o"),
        ("F4 - A4 - C5 - - - C5 - A4 - x . x x", "o o ou"),
        ("A4 - D5 - C5 - A4 - x x . x C5 - A4 -", "ei o a ou"),
        ("C5 - - A4 - - F4 - x x . x x . x .", "oe o a"),
        ("A4 - C5 D5 - C5 - x A4 - C5 D5 - C5 - x", "a ie ou"),
        ("F4 F4 - A4 A4 - C5 - x . x . x x x .", "o ei"),
        ("D5 - - - C5 - - - A4 - C5 - x . x .", "oO ie"),
        ("C5 A4 C5 - C5 A4 C5 - D5 - C5 - x x . x", "ei o a"),
    ];

    /// <summary>The match finds these by their names.</summary>
    public static IEnumerable<(string file, Func<byte[]> render)> allChants =>
        chants.SelectMany((chant, i) => new (string, Func<byte[]>)[]
        {
            ($"chant_home_{i + 1}", () => Chant(chant.tune, chant.words, Home(60), 0.08, (uint)i)),
            ($"chant_away_{i + 1}", () => Chant(chant.tune, chant.words, Away(20), 0.04, (uint)i)),
        });

    static byte[] Chant(string tune, string words, Seats seats, double loudness, uint seed)
    {
        string[] steps = [.. Steps(tune), .. Steps(tune)],
            vowels = Steps(words);
        List<(double, double, double, string)> notes = [];
        List<double> claps = [];
        for (int i = 0; i < steps.Length; i++)
            if (steps[i] == "x") claps.Add(i * chantStep);
            else if (steps[i] is not ("-" or ".")) notes.Add((i * chantStep, Held(steps, i) * chantStep, Hertz(Note(steps[i])), vowels[notes.Count % vowels.Length]));
        return Record(steps.Length * chantStep + 2.4, false, loudness, s =>
        {
            Crowd.Sing(s, seats, notes, 0.8, seed);
            // Others shout during the chant, and all cheer after it.
            Crowd.Talk(s, Crowd.cheer with { pause = 0.3 }, seats, 0, 0.5, steps.Length * chantStep, 4, seed + 1);
            Crowd.ClapAt(s, seats, claps, 0.4, seed);
            Rejoice(s, seats, steps.Length * chantStep - 0.2, 1.6, 3, seed + 2);
        });
    }

    static Sound Cheer(int play, string file, int take, double seconds, Seats seats, int volume) =>
        Stands(play, "Crowd/" + file, take, volume, seconds, false, (s, seed) => Rejoice(s, seats, 0, seconds - 0.5, 1, seed));

    /// <summary>People shout and clap.</summary>
    static void Rejoice(Sheet sheet, Seats seats, double at, double length, double loudness, uint seed)
    {
        Crowd.Talk(sheet, Crowd.cheer, seats, at, 0.6, length, loudness, seed);
        // Single voices are heard over the others now and then.
        Crowd.Talk(sheet, Crowd.cheer with { pause = 1.5 }, seats with { people = seats.people / 8 }, at, 0.6, length, loudness, seed + 1);
        Crowd.Clap(sheet, seats with { people = seats.people / 2 }, at + 0.2, 0.8, length, loudness * 0.8, seed + 2);
    }

    /// <summary>People boo and shout angrily.</summary>
    static Sound Boo(int play, string file, int take, Seats seats, int volume) => Stands(play, "Crowd/" + file, take, volume, 4.2, false, (s, seed) =>
    {
        Crowd.Talk(s, Crowd.boo, seats, 0, 0.8, 3.2, 1, seed);
        Crowd.Talk(s, Crowd.anger, seats, 0, 0.8, 3.2, 1.2, seed + 1);
    });

    /// <summary>The background of a match: talk, shouts, some claps, and a whistle every six seconds.</summary>
    static Sound Murmur(int play, string file, int take, int volume, Action<Sheet, uint> more) => Stands(play, "Crowd/" + file, take, volume, loop, true, (s, seed) =>
    {
        Crowd.Talk(s, Crowd.chat, Home(30), 0, loop, loop, 0.8, seed);
        Crowd.Talk(s, Crowd.cheer with { pause = 0.8 }, Home(50), 0, loop, loop, 1, seed + 1);
        Crowd.Clap(s, Home(73), 0, loop, 6, 0.6, seed + 2);
        for (uint i = 0; i < 4; i++) s.Add(2 + i * 6.1, 0.6, 0.05, Crowd.Whistle(2700 + i * 200, 0.6, i), i % 2 - 0.5);
        more(s, seed + 3);
    });

    /// <summary>
    /// A sound of many people. They are random, and <paramref name="take"/> is the seed whose result was the best to hear. Every change to
    /// the code of Crowd, Fan or Sheet.Bowl gives other results. That's why fans don't share the voice and the claps of umpires and music.
    /// </summary>
    static Sound Stands(int play, string file, int take, int volume, double seconds, bool isLoop, Action<Sheet, uint> write) =>
        new(play, file, volume, isLoop, () => Record(seconds, isLoop, level, s => write(s, (uint)(play * 100 + take * 10))));

    static byte[] Record(double seconds, bool isLoop, double loudness, Action<Sheet> write)
    {
        var sheet = new Sheet(seconds, isLoop, isWide: true);
        write(sheet);
        sheet.Bowl(1.3, 0.3);
        sheet.Squeeze(1.5);
        if (!isLoop) sheet.Fade(seconds / 8);
        return sheet.ToWave(loudness);
    }

    static void Vendor(Sheet sheet, double at, string cry, double pitch, double place) => sheet.Add(at, Length(cry, 1.6) + 0.1, 0.4, Shout(cry, pitch, 1.6, 0.5), place);

    static Sound Song(int play, string file, string tune, Seats seats) => Stands(play, file, 7, seats.isFar ? 18 : 36, Steps(tune).Length * songStep + 2.4, false, (s, seed) =>
    {
        string[] steps = Steps(tune);
        Organ(s, tune, songStep);
        for (int i = 0; i < steps.Length; i++)
            if (steps[i] is not ("-" or ".")) s.Add(i * songStep, 0.15, seats.people / 120.0, Claps(seed + (uint)i));
        Rejoice(s, seats, 0, steps.Length * songStep + 1.5, 5, seed);
    });
}
