using static Tools.Music;
using static Tools.Throat;
using static Tools.Voices;

namespace Tools;

/// <summary>The sounds of umpires, ball and players, by the number that the match asks for.</summary>
static class MatchSounds
{
    public readonly record struct Sound(int play, string file, int volume, bool loop, Func<byte[]> render)
    {
        /// <summary>Variants of the same sound.</summary>
        public Func<byte[]>[] others { get; init; } = [];
    }

    /// <summary>The loudness of all files, as far as their peaks allow it. The volumes set how loud they are played.</summary>
    public const double level = 0.25;

    public static readonly Sound[] effects =
    [
        // The umpires' calls: the last number is 0 for a calm voice and 1 for a roar.
        Call(1, "ball", "boool", 170, 1.15, 0.2),
        Call(2, "ball_2", "bool tuuu", 170, 1.15, 0.2),
        Call(3, "ball_3", "bool Triii", 170, 1.15, 0.2),
        Call(4, "walk", "bool foor", 175, 1.15, 0.4),
        Call(5, "fair", "feeer", 190, 1.3, 0.7),
        Call(6, "foul", "faaoUl", 195, 1.3, 0.7),
        Call(7, "hit_by_pitch", "taaeIm", 180, 1.3, 0.5),
        Call(8, "home_run", "hOOUm rVVn", 200, 1.6, 1),
        Call(9, "out", "hiiz aaoUt", 190, 1.4, 0.8),
        Call(10, "out_home", "hiiz aaaaoUt", 205, 1.75, 1),
        Call(11, "safe", "seeIIf", 200, 1.8, 1),
        Call(12, "safe_home", "seeIIf", 220, 2.1, 1),
        Call(13, "strike", "straaeIk", 195, 1.8, 0.8),
        Call(14, "strike_2", "straaeIk tuuu", 195, 1.6, 0.8),
        Call(15, "strike_out", "straaeIk Triii", 220, 2, 1),
        Call(16, "time", "taaeIm", 185, 1.5, 0.7),

        // Balls that are caught or dropped.
        Takes(17, "catch_mitt", 80, 0.4, 0.05, (s, seed) => Smack(s, 0, 1700, 0.8, seed)),
        Takes(18, "catch_glove", 66, 0.35, 0.05, (s, seed) => Smack(s, 0, 2000, 0.4, seed)),
        Takes(19, "catch_miss", 43, 0.45, 0.05, (s, seed) =>
        {
            s.Add(0, 0.2, 1, Blow(seed, 0.008, (700, 500, 0.7), (1400, 1000, 0.5)));
            s.Add(0.11, 0.25, 0.6, Blow(seed + 9, 0.01, (260, 150, 0.3), (650, 400, 0.6), (1500, 1000, 0.4)));
            s.Squeeze(2);
        }),
        Bat(20, "hit_1", 72, 0.2),
        Bat(21, "hit_2", 93, 0.6),
        Bat(22, "hit_3", 100, 1),
        Bat(23, "bunt", 52, 0),
        // The padded fence, which goes on shaking for a moment.
        Takes(24, "fence", 46, 0.9, 0.12, (s, seed) =>
        {
            s.Add(0, 0.5, 1, Blow(seed, 0.012, (140, 60, 0.05), (420, 110, 0.6), (650, 180, 0.7), (1300, 700, 0.6)));
            for (uint i = 1; i < 4; i++)
                s.Add(0.045 * i + 0.01 * i * i, 0.2, 0.3 / i, Blow(seed + i * 9, 0.006, (480, 150, 0.6), (1500, 800, 0.6)));
        }),
        Takes(25, "swing_miss", 28, 0.4, 0, (s, seed) => s.Add(0, 0.35, 1, Rush(seed, 350, 1300, 0.32))),
        new(26, "score", 65, false, () => Sheet.Record(1.6, level, 0.05, s =>
        {
            Organ(s, "G3 C4 E4 G3+C4+E4+G4 - - - -", 0.1);
            s.Add(0.3, 0.15, 0.8, Claps(26));
        })),

        Takes(35, "throw", 25, 0.3, 0, (s, seed) => s.Add(0, 0.25, 1, Rush(seed, 700, 2200, 0.22))),
        Takes(36, "slide_runner", 41, 0.95, 0.03, (s, seed) =>
        {
            s.Add(0, 0.2, 0.25, Blow(seed, 0.015, (300, 150, 0.5), (700, 400, 0.7)));
            s.Add(0.02, 0.9, 1, Dirt(seed, 0.85));
        }),
        Takes(37, "slide_fielder", 38, 0.75, 0.03, (s, seed) =>
        {
            s.Add(0, 0.25, 0.8, Blow(seed, 0.015, (250, 120, 0.5), (500, 250, 0.8), (1300, 700, 0.3)));
            s.Add(0.04, 0.65, 1, Dirt(seed, 0.6));
        }),
        Takes(38, "pitch", 25, 0.45, 0, (s, seed) => s.Add(0, 0.42, 1, Rush(seed, 500, 2600, 0.42))),
        Takes(39, "hit_body", 70, 0.4, 0.04, (s, seed) => s.Add(0, 0.3, 1, Blow(seed, 0.012, (170, 100, 0.1), (500, 250, 0.9), (900, 500, 0.6), (1700, 1200, 0.3)))),
        Takes(40, "bump", 51, 0.35, 0.04, (s, seed) => s.Add(0, 0.3, 1, Blow(seed, 0.018, (180, 100, 0.08), (440, 220, 0.9), (800, 500, 0.5)))),
        // The pitcher claps a new ball into his glove, twice.
        Takes(41, "ball_appears", 70, 0.6, 0.05, (s, seed) =>
        {
            Smack(s, 0, 1900, 0.4, seed);
            Smack(s, 0.21, 2000, 0.4, seed + 50);
        }),
    ];

    /// <summary>An umpire's call. A roar is higher and has more reverberation.</summary>
    static Sound Call(int play, string file, string letters, double pitch, double slow, double roar) => new(play, "Umpire/" + file, 60, false, () =>
    {
        double seconds = Length(letters, slow);
        var sheet = new Sheet(seconds + 0.5);
        sheet.Add(0.01, seconds + 0.05, 1, Shout(letters, pitch * (1 + 0.8 * roar), slow, roar));
        sheet.Squeeze(1);
        sheet.Bowl(0.9, 0.18 * roar);
        return sheet.ToWave(level);
    });

    /// <summary>A ball in leather: a short pop with some low sound, but too much of that would be like a bouncing ball.</summary>
    static void Smack(Sheet sheet, double at, double hertz, double weight, uint seed)
    {
        sheet.Add(at, 0.3, 1, Blow(seed, 0.025, (hertz, 800, 1)));
        sheet.Add(at, 0.3, weight, Blow(seed + 9, 0.02, (180, 115, 0.1)));
    }

    /// <summary>A bat that hits a ball. A harder hit is brighter and hums less. With more reflections it would be like a firecracker.</summary>
    static Sound Bat(int play, string file, int volume, double hard) => Takes(play, file, volume, 0.5, 0.012 + 0.012 * hard, (s, seed) =>
    {
        s.Add(0, 0.4, 1, Blow(seed, 0.0015,
            (190, 160, 0.04 - 0.03 * hard),
            (650 + 150 * hard, 200, 0.18 - 0.05 * hard),
            (1400 + 300 * hard, 450, 0.7),
            (2700 + 300 * hard, 1000, 0.45 + 0.1 * hard),
            (5200, 3700, 0.15 + 0.08 * hard)));
        s.Squeeze(2.5);
    });

    /// <summary>Four recordings, of which the match plays one by chance.</summary>
    static Sound Takes(int play, string file, int volume, double seconds, double room, Action<Sheet, uint> write)
    {
        Func<byte[]> Take(uint seed) => () => Sheet.Record(seconds, level, room, s => write(s, (uint)play * 100 + seed));
        return new(play, file, volume, false, Take(0)) { others = [Take(1), Take(2), Take(3)] };
    }

    /// <summary>A blow: a short noise through some resonances. Narrow ones ring, wide ones crack; a shorter touch is brighter.</summary>
    static Func<double, double> Blow(uint seed, double touch, params (double hertz, double width, double loudness)[] parts)
    {
        var noise = new Noise(seed);
        var bodies = parts.Select(part => new Resonance().Tune(part.hertz * (1 + 0.04 * noise.Next()), part.width)).ToArray();
        return t =>
        {
            double push = noise.Next() * Math.Exp(-t / touch),
                sound = 0;
            for (int i = 0; i < parts.Length; i++)
                sound += bodies[i].Next(push) * parts[i].loudness * Math.Sqrt(2000 / parts[i].width);
            return sound;
        };
    }

    /// <summary>Something that flies or swings through the air: higher and louder where it is faster.</summary>
    static Func<double, double> Rush(uint seed, double slow, double fast, double length)
    {
        var noise = new Noise(seed);
        var air = new Resonance();
        return t =>
        {
            double speed = Math.Pow(Math.Sin(Math.PI * Math.Sqrt(Math.Min(1, t / length))), 2),
                hertz = slow + (fast - slow) * speed;
            return air.Tune(hertz, hertz * 0.6).Next(noise.Next()) * speed;
        };
    }

    /// <summary>A slide: the noise of cloth, which gets deeper and softer, and that of dirt.</summary>
    static Func<double, double> Dirt(uint seed, double length)
    {
        var noise = new Noise(seed);
        Resonance cloth = new(),
            grains = new Resonance().Tune(2800, 2000);
        double grain = 0;
        return t =>
        {
            double left = Math.Max(0, 1 - t / length),
                rub = noise.Next();
            if (Math.Abs(noise.Next()) < 900.0 / Sheet.rate)
                grain = 1;
            grain *= 1 - 600.0 / Sheet.rate;
            return left * Math.Min(1, t / 0.1) * (0.4 * grains.Next(rub * grain) + cloth.Tune(700 + 1700 * left, 600).Next(rub));
        };
    }
}
