namespace Tools;

/// <summary>
/// The themes of the lobby, as sheets: a chord a bar with its bass, and a tune over them. Notes are names with their octave;
/// in a tune each stands for an eighth, a dash holds the one before, a point is silence.
/// </summary>
static class Music
{
    sealed record Theme(double beatsAMinute, int beatsABar, string[] chords, string tune, bool plucks);

    static readonly Theme[] lobby =
    [
        // Lights come on
        new(
            78,
            4,
            [
                "F2 A3 C4 E4",
                "E2 G3 B3 D4",
                "D2 F3 A3 C4",
                "C2 G3 B3 E4",
                "F2 A3 C4 E4",
                "E2 G3 B3 D4",
                "D2 F3 A3 E4",
                "G2 F3 B3 D4",
                "A2 G3 C4 E4",
                "F2 A3 C4 G4",
                "D2 F3 A3 C4",
                "G2 F3 A3 D4",
            ],
            """
            . . C5 - E5 - D5 -   - - - . B4 - . .   . . A4 - C5 - E5 -   - D5 - B4 G4 - - .
            . . C5 - E5 - G5 -   - - E5 - D5 - . .   A4 - C5 - D5 - E5 -   D5 - - - - . . .
            E5 - - - G5 - E5 -   C5 - - - A4 - . .   F4 - A4 - C5 - D5 -   B4 - - - - . . .
            """,
            false
        ),
        // The long way home
        new(
            92,
            3,
            [
                "G2 D4 G4 B4",
                "E2 B3 E4 G4",
                "C2 G3 C4 E4",
                "D2 A3 D4 F#4",
                "G2 D4 G4 B4",
                "B2 D4 F#4 B4",
                "C2 G3 E4 G4",
                "D2 A3 D4 F#4",
                "E2 B3 E4 G4",
                "C2 G3 C4 E4",
                "A2 C4 E4 A4",
                "D2 A3 D4 F#4",
                "G2 D4 G4 B4",
                "C2 G3 E4 G4",
                "D2 A3 D4 F#4",
                "G2 D4 G4 B4",
            ],
            """
            B4 - - - D5 -   G4 - - - . .   E5 - - - D5 -   A4 - - - . .   B4 - - - D5 -   F#5 - - - D5 -   E5 - - - G5 -   F#5 - - - . .
            G5 - - - E5 -   C5 - - - E5 -   A4 - - - C5 -   D5 - - - . .   B4 - D5 - G5 -   E5 - - - C5 -   A4 - - - F#4 -   G4 - - - . .
            """,
            true
        ),
        // An empty park
        new(
            70,
            4,
            ["D2 A3 C4 F4", "Bb1 A3 D4 F4", "F2 A3 C4 E4", "C2 G3 Bb3 E4", "D2 A3 C4 F4", "G2 Bb3 D4 F4", "Bb1 A3 D4 F4", "C2 G3 C4 E4"],
            """
            . . F5 - - - E5 -   D5 - - - A4 - - -   . . C5 - - - A4 -   G4 - - - - - . .
            . . F5 - - - G5 -   F5 - - - D5 - - -   . . A4 - C5 - D5 -   E5 - - - - - . .
            """,
            false
        ),
    ];

    public static int themes => lobby.Length;

    public static byte[] Lobby(int index)
    {
        var theme = lobby[index];
        double beat = 60 / theme.beatsAMinute,
            bar = beat * theme.beatsABar;
        var sheet = new Sheet(theme.chords.Length * bar, true);
        for (int b = 0; b < theme.chords.Length; b++)
        {
            double[] notes = [.. theme.chords[b].Split(' ').Select(Note)];
            sheet.Add(b * bar, bar * 1.1, 0.42, Voices.Bass(notes[0] + 12));
            for (int i = 1; i < notes.Length; i++)
            {
                sheet.Add(b * bar, bar + 1.2, 0.10, Voices.Pad(notes[i], bar + 1.2));
                if (!theme.plucks)
                    sheet.Add(b * bar + i * 0.018, bar, 0.17, Voices.Keys(notes[i]));
            }
            for (int half = 0; half < theme.beatsABar * 2; half++)
            {
                // Broken chords: up and down again.
                int step = half % 4 == 3 ? 2 : half % 4 + 1;
                if (theme.plucks)
                    sheet.Add(b * bar + half * beat / 2, 1.6, half == 0 ? 0.3 : 0.2, Voices.String(notes[step]));
                if (half % 2 == 1)
                    sheet.Add(b * bar + half * beat / 2, 0.12, 0.022, Voices.Brush(0.03, (uint)(b * 16 + half)));
            }
        }
        Play(sheet, theme.tune, beat / 2, 0.26, theme.plucks ? Voices.Keys : Voices.String);
        sheet.Echo(beat * 1.5, 0.28);
        return sheet.ToWave(0.7);
    }

    static void Play(Sheet sheet, string tune, double eighth, double loudness, Func<double, Func<double, double>> instrument)
    {
        string[] steps = Steps(tune);
        for (int i = 0; i < steps.Length; i++)
            if (steps[i] is not ("-" or "."))
                sheet.Add(i * eighth, 2.4, loudness, instrument(Note(steps[i])));
    }

    // The organ's calls in a match

    public static byte[] Call(string tune, double eighth)
    {
        var sheet = new Sheet(Steps(tune).Length * eighth + 0.8);
        Organ(sheet, tune, eighth);
        sheet.Echo(0.11, 0.3);
        return sheet.ToWave(0.7);
    }

    public static string[] Steps(string tune) => tune.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    public static void Organ(Sheet sheet, string tune, double eighth)
    {
        string[] steps = Steps(tune);
        for (int i = 0; i < steps.Length; i++)
        {
            if (steps[i] is "-" or ".")
                continue;
            int held = 1;
            while (i + held < steps.Length && steps[i + held] == "-")
                held++;
            foreach (string note in steps[i].Split('+'))
                sheet.Add(i * eighth, held * eighth, 0.3, Voices.Organ(Note(note), held * eighth));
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
