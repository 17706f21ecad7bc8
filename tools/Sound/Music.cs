namespace Tools;

/// <summary>
/// The music: for each theme its chords, its tune, and the patterns that the instruments repeat in each bar. Notes are
/// names with their octave. In a tune each takes an eighth; a dash holds the note before it, and a point is a rest.
/// </summary>
static class Music
{
    /// <summary>The chords are one for each bar, or two with a slash between them.</summary>
    sealed record Part(string chords, string tune);

    /// <summary>
    /// The patterns have a sign for each eighth. For the bass it is a tone of the chord, or "&gt;" for a half tone below the next note.
    /// For the others it is the loudness from 1 to 9. Swing tells where in a beat its second eighth begins: 0.5 is the middle.
    /// </summary>
    sealed record Band(double beatsAMinute, int beatsABar, double swing, Func<double, double, double, Func<double, double>> lead)
    {
        public required string bass,
            chords,
            kick,
            snare,
            cymbal;
        public string claps = ".",
            answer = ".";
        public double ride = 0.05;
        public bool hasBrushes;

        public double Length(Part part) => Steps(part.tune).Length * 30 / beatsAMinute;
    }

    sealed record Theme(Band band, Part a, Part b);

    static readonly Theme[] lobby =
    [
        // A lively theme with an organ, and with claps of the audience.
        new(
            new(112, 4, 0.62, (note, length, _) => Voices.Organ(note, length))
            {
                bass = "1 . 3 . 5 . 6 .  1 . 5 . 3 . > .",
                chords = ". 7 . . . 6 . .  . 7 . 5 . . 6 .",
                kick = "9 . . . 8 . . 5",
                snare = ". . 9 . . . 9 .  . . 9 . . 2 9 .",
                cymbal = "7 4 8 4 7 4 8 5",
                claps = ". . 8 . . . 8 .",
                answer = "8 . 8 . 7 7 9 .",
            },
            new(
                "C7 F7 C7 C7 F7 Gbdim C7 A7 Dm7 G7 C7 F7/G7",
                """
                . G3 A3 C4 . E4 - D4   - C4 - . . . . .   . G3 A3 C4 . E4 - G4   - E4 - . . . . .
                . A3 C4 D4 . F4 - Eb4   - D4 C4 A3 - . C4 .   . G3 A3 C4 . E4 - D4   - C#4 - E4 - G4 - .
                F4 - D4 A3 - F4 - D4   . F4 - D4 B3 - G3 -   . E4 - D4 C4 - A3 G3   C4 - - . . . . .
                """
            ),
            new(
                "F7 F7 C7 C7 D7 D7 G7 G7 C7 C7 Dm7 G7",
                """
                A3 - C4 - - D4 - F4   - Eb4 - C4 . . . .   G3 - C4 - - D4 - E4   - G4 - E4 . . . .
                F#4 - - E4 - D4 - C4   A3 - . D4 - E4 - F#4   G4 - - F4 - D4 - B3   . G3 . A3 . B3 . D4
                . C4 . C4 E4 - . .   . . . . . . . .   . D4 . D4 F4 - . .   . . . . . . G3 -
                """
            )
        ),
        // A waltz with a piano, and brushes on the drum.
        new(
            new(116, 3, 0.6, Voices.Piano)
            {
                bass = "1 . . . 5 .  1 . 3 . > .",
                chords = ". . 5 . . 6  . . 6 . 5 .",
                kick = "6 . . . . .  6 . . . . 3",
                snare = "4 . 8 . 7 3  3 . 8 3 7 .",
                cymbal = "3 . 2 1 3 .  3 . 2 . 3 1",
                ride = 0.3,
                hasBrushes = true,
            },
            new(
                "Gmaj7 Em7 Am7 D7 Gmaj7 Bm7 Cmaj7 D7 Em7 C6 Am7 D7 G6 C6 Am7/D7 G6",
                """
                B4 - - D5 - -   G4 - - . . D5   E5 - - D5 - C5   A4 - - - . .   B4 - - D5 - -   F#5 - E5 - D5 -   E5 - - G5 - -   F#5 - - - . .
                G5 - - E5 - B4   C5 - - - - E5   A4 - C5 - E5 -   D5 - - - . A4   B4 - - D5 - G5   E5 - - C5 - -   A4 - B4 - F#4 -   G4 - - - . .
                """
            ),
            new(
                "C6 Cmaj7 Bm7 Em7 Am7 D7 Gmaj7 G7 Cmaj7 F7 Bm7 E7 Am7 Am7 D7 D7",
                """
                . G5 - E5 - C5   D5 - - - . .   . F#5 - D5 - B4   G4 - - - . .   . E5 - C5 - A4   F#4 - A4 - C5 -   B4 - - - D5 -   F5 - - D5 - B4
                E5 - - G5 - -   Eb5 - - A5 - -   F#5 - - D5 - -   G#4 - B4 - D5 -   C5 - - E5 - -   G5 - F#5 - E5 -   D5 - - A4 - C5   F#5 - - - . .
                """
            )
        ),
        // A slow theme with an electric piano.
        new(
            new(84, 4, 0.58, (note, _, _) => Voices.Keys(note))
            {
                bass = "1 . . 1 5 . . 3  1 . . 5 1 . > .",
                chords = ". . . 6 . . 5 .  7 . . 5 . . . .",
                kick = "9 . . 5 7 . . .  9 . . 5 . 6 . .",
                snare = ". . 8 . . . 8 .  . . 8 . . . 8 3",
                cymbal = "5 2 4 2 5 2 4 3",
            },
            new(
                "Dm7 Bbmaj7 Fmaj7 C7 Dm7 Gm7 Bbmaj7 C7",
                """
                . . . F5 - E5 - D5   - - A4 - - - . .   . . . C5 - A4 - C5   - G4 - - - - . .
                . . . F5 - G5 - A5   - - F5 - D5 - . .   . D5 - F5 - - D5 -   E5 - - - - . C5 .
                """
            ),
            new(
                "Gm7 C7 Fmaj7 Dm7 Gm7 A7 Bbmaj7 C7",
                """
                Bb4 - - D5 - - F5 -   E5 - - C5 - - . .   A4 - - C5 - - E5 -   F5 - - D5 - - . .
                G5 - - F5 - D5 - Bb4   C#5 - - E5 - - G5 -   F5 - - D5 - - F5 -   G5 - E5 - C5 - . .
                """
            )
        ),
    ];

    /// <summary>A march with trumpets.</summary>
    static readonly Theme title = new(
        new(108, 4, 0.55, Voices.Brass)
        {
            bass = "1 . . 1 5 . 6 .  1 . . 5 3 . > .",
            chords = ". . 7 . . . 7 5  . . 7 . . 6 . 5",
            kick = "9 . . 6 8 . . .  9 . . 6 8 . 5 .",
            snare = ". . 9 . . 3 9 .  . . 9 . 3 . 9 4",
            cymbal = "8 3 6 3 8 3 6 5",
            claps = ". . 8 . . . 8 .",
            answer = "8 . 8 . 7 7 9 .",
        },
        new(
            "D6 D6 Gmaj7 A7 Bm7 Gmaj7 Em7 A7 D6 Bm7 Em7/A7 D6",
            """
            D4 - F#4 A4 - - D5 -   - - B4 - A4 - - .   B4 - - D5 - - B4 -   C#5 - - - . . A4 -
            D5 - C#5 B4 - - F#4 -   G4 - - B4 - - D5 -   E5 - - D5 - B4 - G4   A4 - - - - . E4 -
            F#4 - - A4 - - D5 -   F#5 - - E5 - D5 - B4   G4 - B4 - C#5 - E5 -   D5 - - - . . . .
            """
        ),
        new(
            "Gmaj7 Gmaj7 D6 D6 Em7 A7 F#7 Bm7 Gmaj7 E7 A7 A7",
            """
            . B4 - D5 - B4 D5 -   G5 - - F#5 - D5 - .   . A4 - D5 - A4 D5 -   F#5 - - E5 - D5 - .
            . G4 - B4 - D5 E5 -   C#5 - - B4 - A4 - .   A#4 - - C#5 - - E5 -   D5 - - - - . B4 -
            B4 - - D5 - - G5 -   G#5 - - E5 - - D5 -   C#5 - E5 - G5 - E5 -   A5 - - - . . . .
            """
        )
    );

    public static int themes => lobby.Length;

    /// <summary>The music of the title screen, as a loop.</summary>
    public static byte[] Title() => Perform(title, true);

    /// <summary>A theme of the lobby. It has an end, since another theme follows it.</summary>
    public static byte[] Lobby(int index) => Perform(lobby[index], false);

    /// <summary>Plays part A, A again with a second voice and more instruments, B, and A once more in the full form.</summary>
    static byte[] Perform(Theme theme, bool isLoop)
    {
        const double end = 4;
        var (band, a, b) = theme;
        Part[] form = [a, a, b, a];
        var sheet = new Sheet(form.Sum(part => band.Length(part)) + (isLoop ? 0 : end), isLoop, isWide: true);
        double at = 0;
        for (int turn = 0; turn < form.Length; turn++)
        {
            Play(sheet, at, band, form[turn], turn % 2 == 1);
            at += band.Length(form[turn]);
            sheet.Add(at, 2.5, 0.28, Voices.Cymbal(0.7, (uint)turn), -0.35);
        }
        if (!isLoop)
            Rest(sheet, at, band, new(Steps(a.chords)[0]), end);
        sheet.Bowl(1, 0.16);
        return sheet.ToWave(0.16);
    }

    /// <summary>The last chord, which fades away.</summary>
    static void Rest(Sheet sheet, double at, Band band, Chord chord, double length)
    {
        sheet.Add(at, length, 0.34, Voices.Bass(chord.Bass('1'), length));
        sheet.Add(at, 0.35, 0.5, Voices.Kick());
        foreach (var (i, note) in chord.voices.Index())
            sheet.Add(at + 0.03 * i, length - 0.2, 0.25, band.lead(note, length * 0.6, 0.5), -0.3);
    }

    static void Play(Sheet sheet, double start, Band band, Part part, bool isFull)
    {
        double eighth = 30 / band.beatsAMinute;
        int bar = band.beatsABar * 2;
        string[] tune = Steps(part.tune);
        Chord[] chords = [.. Steps(part.chords).SelectMany(c => c.Contains('/') ? c.Split('/') : [c, c]).Select(c => new Chord(c))];
        if (tune.Length != chords.Length * bar / 2)
            throw new FormatException($"{tune.Length} eighths of a tune for {chords.Length * bar / 2} of chords");
        Chord ChordAt(int i) => chords[Math.Min(i * 2 / bar, chords.Length - 1)];

        // Small random differences in time and loudness, as with people who play.
        var chance = new Noise((uint)tune.Length + (isFull ? 1u : 0));
        void Add(int i, double length, double loudness, Func<double, double> voice, double place = 0) =>
            sheet.Add(
                start + (i + (i % 2 == 1 ? band.swing * 2 - 1 : 0)) * eighth + 0.004 * (1 + chance.Next()),
                length,
                loudness * (1 + 0.12 * chance.Next()),
                voice,
                place
            );
        void Hit(int i, char digit, double loudness, double length, Func<double, double> voice, double place = 0)
        {
            if (digit != '.')
                Add(i, length, (digit - '0') / 9.0 * loudness, voice, place);
        }

        for (int i = 0; i < tune.Length; i++)
        {
            var chord = ChordAt(i);
            if (tune[i] is not ("-" or "."))
            {
                int held = Held(tune, i);
                // A long note that begins between two beats is accented.
                double hard = i % 2 == 1 && held > 1 ? 0.85 : 0.65,
                    length = held * eighth * 0.92,
                    note = Note(tune[i]);
                Add(i, length + 0.3, 0.55 * hard, band.lead(note, length, hard), -0.1);
                if (isFull)
                    Add(i, length + 0.3, 0.35 * hard, band.lead(chord.Below(note), length, hard * 0.8), -0.4);
            }

            if (At(band.bass, i) is not '.' and var tone)
            {
                int held = Gap(band.bass, i);
                double length = held * eighth * 0.9,
                    note = tone == '>' ? ChordAt(i + held).Bass('1') - 1 : chord.Bass(tone);
                Add(i, length + 0.2, 0.34, Voices.Bass(note, length));
            }
            // The chords: short ones of a guitar, or longer ones of the instrument that plays the tune.
            double stroke = isFull ? Gap(band.chords, i) * eighth * 0.85 : 0.2;
            foreach (double note in chord.voices)
                Hit(
                    i,
                    At(band.chords, i),
                    isFull ? 0.13 : 0.17,
                    stroke + 0.2,
                    isFull ? band.lead(note, stroke, 0.5) : Voices.Guitar(note, stroke),
                    0.45
                );

            uint seed = (uint)i * 8;
            Hit(i, At(band.kick, i), 0.6, 0.35, Voices.Kick());
            bool isFill = i >= tune.Length - bar / 2;
            if (band.hasBrushes)
                Hit(i, At(band.snare, i), 0.2, 0.3, Voices.Brush(0.07, seed), 0.1);
            else
                Hit(i, isFill ? "6579"[i % 4] : At(band.snare, i), 0.6, 0.4, Voices.Snare(seed), 0.1);
            Hit(i, At(band.cymbal, i), 0.35, band.ride * 4, Voices.Cymbal(band.ride, seed + 1), 0.35);
            // Claps answer where the tune rests for the second half of a bar.
            bool isAnswer = tune[(i / bar * bar + bar / 2)..(i / bar * bar + bar)].All(step => step == ".");
            string hands =
                isAnswer ? band.answer
                : isFull ? band.claps
                : ".";
            Hit(i, At(hands, i), 1, 0.15, Voices.Claps(seed + 2), i % 4 < 2 ? -0.6 : 0.6);
        }
    }

    static char At(string pattern, int eighth)
    {
        string[] steps = Steps(pattern);
        return steps[eighth % steps.Length][0];
    }

    /// <summary>The eighths from one stroke to the next.</summary>
    static int Gap(string pattern, int from)
    {
        int to = from + 1;
        while (At(pattern, to) == '.')
            to++;
        return to - from;
    }

    /// <summary>The eighths for which a note sounds.</summary>
    public static int Held(string[] tune, int from)
    {
        int to = from + 1;
        while (to < tune.Length && tune[to] == "-")
            to++;
        return to - from;
    }

    /// <summary>A chord by its name, such as "F#m7". Its root is played by the bass only.</summary>
    sealed class Chord
    {
        readonly int root;
        readonly int[] tones;

        public Chord(string name)
        {
            int letters = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
            root = (int)Note(name[..letters] + "0") % 12;
            // Third, fifth, sixth or seventh, ninth.
            tones = name[letters..] switch
            {
                "7" => [4, 7, 10, 14],
                "maj7" => [4, 7, 11, 14],
                "6" => [4, 7, 9, 14],
                "m7" => [3, 7, 10, 14],
                "dim" => [3, 6, 9, 12],
                _ => throw new FormatException($"'{name}' is no chord"),
            };
        }

        public IEnumerable<double> voices => tones.Select(tone => Near(root + tone, 50));

        /// <summary>The next tone of the chord that lies at least a third below.</summary>
        public double Below(double note) => tones.Append(0).Max(tone => Near(root + tone, note - 14));

        /// <summary>A tone for the bass, whose lowest note is an E (28).</summary>
        public double Bass(char tone) =>
            Near(root, 28)
            + tone switch
            {
                '1' => 0,
                '3' => tones[0],
                '5' => tones[1],
                '6' => 9,
                _ => throw new FormatException($"a bass has no '{tone}'"),
            };

        /// <summary>The tone in the octave that begins with the lowest.</summary>
        static double Near(double tone, double lowest) => lowest + ((tone - lowest) % 12 + 12) % 12;
    }

    // Short pieces for a match

    /// <summary>The band of the first theme plays some bars, and a chord to end on.</summary>
    public static byte[] Call(double beatsAMinute, string chords, string tune, string end)
    {
        var band = lobby[0].band with { beatsAMinute = beatsAMinute };
        var part = new Part(chords, tune);
        double length = band.Length(part);
        var sheet = new Sheet(length + 2, isWide: true);
        Play(sheet, 0, band, part, true);
        Finish(sheet, length, end);
        sheet.Bowl(1, 0.16);
        return sheet.ToWave(0.16);
    }

    /// <summary>A long chord of the organ with drums, for a start or a success.</summary>
    public static void Finish(Sheet sheet, double at, string notes)
    {
        foreach (string note in Steps(notes))
            sheet.Add(at, 1.2, 0.2, Voices.Organ(Note(note), 1.2));
        sheet.Add(at, 0.4, 0.6, Voices.Kick());
        sheet.Add(at, 1.9, 0.28, Voices.Cymbal(0.5, 1));
        sheet.Add(at, 0.15, 0.8, Voices.Claps(1));
    }

    public static string[] Steps(string tune) => tune.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    public static void Organ(Sheet sheet, string tune, double eighth)
    {
        string[] steps = Steps(tune);
        for (int i = 0; i < steps.Length; i++)
        {
            if (steps[i] is "-" or ".")
                continue;
            double length = Held(steps, i) * eighth;
            foreach (string note in steps[i].Split('+'))
                sheet.Add(i * eighth, length, 0.3, Voices.Organ(Note(note), length));
        }
    }

    /// <summary>"F#4" is 66, "Bb1" 34.</summary>
    public static double Note(string name)
    {
        int tone = name[0] switch
        {
            'C' => 0,
            'D' => 2,
            'E' => 4,
            'F' => 5,
            'G' => 7,
            'A' => 9,
            'B' => 11,
            _ => throw new FormatException($"'{name}' is no note"),
        };
        int shift = name[1] switch
        {
            '#' => 1,
            'b' => -1,
            _ => 0,
        };
        return tone + shift + 12 * (int.Parse(name.AsSpan(shift == 0 ? 1 : 2)) + 1);
    }
}
