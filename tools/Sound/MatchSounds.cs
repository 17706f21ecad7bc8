using static Tools.Music;
using static Tools.Throat;
using static Tools.Voices;

namespace Tools;

/// <summary>What is heard in a ballpark, by the number that the match asks for.</summary>
static class MatchSounds
{
    public readonly record struct Sound(int play, string file, int volume, bool loop, Func<byte[]> render);

    public static readonly Sound[] effects =
    [
        // The umpires. On a count they call more than the word.
        Call(1, "ball", "bOl", 190), Call(2, "ball_2", "bOl", 205), Call(3, "ball_3", "bOl", 180), Call(4, "walk", "bOl fOr", 195), Call(5, "fair", "feir", 210), Call(6, "foul", "faul", 215), Call(7, "hit_by_pitch", "taim", 200),
        Call(8, "home_run", "houm rVn", 220), Call(9, "out", "aut", 240, 1.3), Call(10, "out_home", "hi iz aut", 250, 1.4), Call(11, "safe", "seif", 225, 1.3), Call(12, "safe_home", "seif", 245, 1.6),
        Call(13, "strike", "straik", 215, 1.3), Call(14, "strike_2", "straik tuu", 215, 1.2), Call(15, "strike_out", "straik trii", 245, 1.5), Call(16, "time", "taim", 205, 1.3),

        new(17, "catch_mitt", 90, false, () => Make(0.4, 0.9, 0.12, s => { s.Add(0, 0.2, 1, Knock(55, 43, 0.035)); s.Add(0, 0.12, 0.9, Slap(1400, 0.012)); })),
        new(18, "catch_glove", 80, false, () => Make(0.35, 0.8, 0.1, s => { s.Add(0, 0.15, 0.8, Knock(58, 48, 0.03)); s.Add(0, 0.1, 0.9, Slap(1900, 0.01)); })),
        new(19, "catch_miss", 70, false, () => Make(0.4, 0.6, 0.1, s => { s.Add(0, 0.15, 0.6, Knock(52, 45, 0.03)); s.Add(0.09, 0.15, 0.4, Knock(50, 43, 0.04)); s.Add(0, 0.1, 0.4, Slap(900, 0.02)); })),
        // Wood on leather: the harder, the shorter and higher.
        Bat(20, "hit_1", 79, 0.04, 0.7), Bat(21, "hit_2", 84, 0.05, 0.9), Bat(22, "hit_3", 88, 0.065, 0.97), Bat(23, "bunt", 70, 0.02, 0.5),
        new(24, "fence", 50, false, () => Make(0.8, 0.9, 0.2, s => { s.Add(0, 0.5, 1, Knock(43, 36, 0.12)); s.Add(0, 0.3, 0.5, Slap(700, 0.05)); })),
        new(25, "swing_miss", 55, false, () => Make(0.4, 0.5, 0, s => s.Add(0, 0.35, 1, Wind(500, 1500, 0.35)))),
        new(26, "score", 80, false, () => Make(1.2, 0.6, 0, s => { string[] notes = ["C5", "E5", "G5", "C6"]; for (int i = 0; i < notes.Length; i++) s.Add(i * 0.09, 0.9, 0.4, Keys(Note(notes[i]))); })),

        // The home crowd is louder.
        Roar(27, "cheer_hit_home", 3, Crowd.cheer, 0.3, 90, 0.8), Roar(28, "cheer_hit_away", 2.4, Crowd.cheer, 0.4, 25, 0.45), Roar(29, "cheer_homer_home", 6, Crowd.cheer, 0.5, 150, 0.95), Roar(30, "cheer_homer_away", 4, Crowd.cheer, 0.6, 40, 0.55),
        Roar(31, "boo_home", 3, Crowd.boo, 0.6, 0, 0.7), Roar(32, "boo_away", 2.4, Crowd.boo, 0.6, 0, 0.4),
        Idle(33, "crowd", 0.35, 6), Idle(34, "crowd_full_count", 0.55, 60),
        new(35, "throw", 60, false, () => Make(0.25, 0.4, 0, s => s.Add(0, 0.2, 1, Wind(900, 2200, 0.2)))),
        new(36, "slide_runner", 55, false, () => Make(0.9, 0.6, 0, s => s.Add(0, 0.85, 1, Wind(2600, 900, 0.85)))),
        new(37, "slide_fielder", 70, false, () => Make(0.7, 0.5, 0, s => { s.Add(0, 0.12, 0.8, Knock(45, 38, 0.05)); s.Add(0.04, 0.6, 0.8, Wind(2000, 800, 0.6)); })),
        new(38, "pitch", 60, false, () => Make(0.45, 0.4, 0, s => s.Add(0, 0.42, 1, Wind(700, 2600, 0.42)))),
        new(39, "hit_body", 75, false, () => Make(0.35, 0.9, 0, s => { s.Add(0, 0.3, 1, Knock(48, 36, 0.05)); s.Add(0, 0.06, 0.4, Slap(600, 0.02)); })),
        new(40, "bump", 70, false, () => Make(0.3, 0.7, 0, s => s.Add(0, 0.25, 1, Knock(50, 41, 0.04)))),
        new(41, "ball_appears", 60, false, () => Make(0.5, 0.5, 0, s => { s.Add(0, 0.3, 0.5, Wind(500, 3000, 0.25)); s.Add(0.12, 0.35, 0.5, Keys(Note("A5"))); })),
        Idle(42, "crowd_on_fire", 0.8, 160),
    ];

    /// <summary>The fans' songs: an organ, hands in its time, and those who join in.</summary>
    public static readonly Sound[] cheers =
    [
        Song(1, "hit_home", "G4 . G4 . B4 D5 . . G4 . G4 . B4 D5 . .", 40), Song(2, "homerun_home", "C5 . E5 . G5 - E5 . G5 - - - C5+E5+G5 - - -", 60), Song(3, "strikeout_home", "E4 . E4 . E4 . G4 . A4 . A4 . C5 - - -", 40),
        Song(4, "hit_away", "D4 . D4 . F4 A4 . . D4 . D4 . F4 A4 . .", 12), Song(5, "homerun_away", "A4 . C5 . E5 - C5 . E5 - - - A4+C5+E5 - - -", 18), Song(6, "strikeout_away", "C4 . C4 . C4 . E4 . F4 . F4 . A4 - - -", 12),
    ];

    static Sound Call(int play, string file, string letters, double pitch, double slow = 1.15) =>
        new(play, "Umpire/" + file, 65, false, () => Make(Length(letters, slow) + 0.3, 0.85, 0.1, s => s.Add(0.01, Length(letters, slow) + 0.05, 1, Shout(letters, pitch, slow))));

    static Sound Bat(int play, string file, double note, double ring, double peak) => new(play, file, 100, false, () => Make(0.5, peak, 0.15, s =>
    {
        s.Add(0, 0.2, 0.8, Knock(note + 4, note, ring / 2));
        s.Add(0, 0.25, 0.6, Knock(note - 14, note - 17, ring / 2));
        s.Add(0, 0.12, 1, Slap(2400, 0.016));
        s.Add(0, 0.03, 1, Slap(5200, 0.004));
        s.Squeeze(3);
    }));

    static Sound Roar(int play, string file, double seconds, Crowd.Cry cry, double wave, int hands, double peak) => new(play, "Crowd/" + file, 80, false, () => Make(seconds, peak, 0.2, s =>
    {
        s.Add(0, seconds, 1, Crowd.Shout(cry, seconds, wave, (uint)play));
        if (hands > 0) Crowd.Clap(s, wave, seconds * 0.6, hands, 0.25, (uint)play * 1000);
    }));

    /// <summary>A loop: two waves of murmuring, each fading while the other comes.</summary>
    static Sound Idle(int play, string file, double peak, int hands) => new(play, "Crowd/" + file, 60, true, () =>
    {
        const double seconds = 5;
        var sheet = new Sheet(seconds, true);
        for (uint i = 0; i < 2; i++) sheet.Add(i * seconds / 2, seconds, 1, Crowd.Shout(hands > 20 ? Crowd.cheer : Crowd.murmur, seconds, seconds * 0.4, (uint)play + i));
        Crowd.Clap(sheet, 0, seconds, hands, 0.12, (uint)play * 1000);
        return sheet.ToWave(peak);
    });

    /// <summary>The few visitors are the quieter ones.</summary>
    static Sound Song(int play, string file, string tune, int hands) => new(play, file, hands > 20 ? 70 : 32, false, () =>
    {
        const double eighth = 0.14;
        string[] steps = Steps(tune);
        return Make(steps.Length * eighth + 1.4, 0.75, 0.3, s =>
        {
            Organ(s, tune, eighth);
            for (int i = 0; i < steps.Length; i++)
                for (uint hand = 0; steps[i] is not ("-" or ".") && hand < hands / 4; hand++) s.Add(i * eighth + hand * 0.0011, 0.05, 0.05, Crowd.Palm((uint)(i * 100) + hand));
            s.Add(steps.Length * eighth - 0.2, 1.5, hands / 60.0, Crowd.Shout(Crowd.cheer, 1.5, 0.2, (uint)play));
        });
    });

    static byte[] Make(double seconds, double peak, double echo, Action<Sheet> write)
    {
        var sheet = new Sheet(seconds);
        write(sheet);
        if (echo > 0) sheet.Echo(0.13, echo);
        return sheet.ToWave(peak);
    }

    /// <summary>Leather or a palm: noise around a pitch, gone at once.</summary>
    static Func<double, double> Slap(double hertz, double life)
    {
        var noise = new Noise((uint)hertz);
        var skin = new Resonance().Tune(hertz, hertz * 0.8);
        return t => skin.Next(noise.Next()) * Math.Exp(-t / life) * 2;
    }

    /// <summary>Air or dirt that rushes past and changes its pitch.</summary>
    static Func<double, double> Wind(double from, double to, double length)
    {
        var noise = new Noise((uint)(from + to));
        var rush = new Resonance();
        return t => rush.Tune(from + (to - from) * t / length, 600).Next(noise.Next()) * Math.Pow(Math.Sin(Math.PI * Math.Min(1, t / length)), 2) * 2;
    }
}
