namespace Match;

/// <summary>Where the side's pitchers have thrown, and what.</summary>
partial class Team
{
    /// <summary>The nine cells of the strike zone with a ring around them.</summary>
    const int gridSide = 5;

    /// <summary>Metres by which the ring reaches outward, so that it takes every pitch.</summary>
    const float ringReach = 10;

    /// <summary>Row by row from the top.</summary>
    Rect[]? pitchAnalysisZone { get; set; }
    int[] pitchAnalysis { get; } = new int[gridSide * gridSide];
    int[] pitchTypeAnalysis { get; } = new int[(int)PitchType.Max];

    public void RefreshPitchAnalysisZone()
    {
        var zone = MatchUtility.strikeZoneSize;
        pitchAnalysisZone ??= new Rect[gridSide * gridSide];
        for (int i = 0; i < pitchAnalysisZone.Length; i++)
        {
            int column = i % gridSide;
            int rowFromBottom = gridSide - 1 - i / gridSide;
            pitchAnalysisZone[i] = Rect.Between(Corner(column, rowFromBottom), Corner(column + 1, rowFromBottom + 1));
        }

        Vector2 Corner(int column, int row) => new(GridLine(column, -zone.width / 2, zone.width), GridLine(row, zone.y, zone.height));
    }

    static float GridLine(int line, float zoneStart, float zoneSize)
    {
        float at = zoneStart + zoneSize / 3 * (line - 1);
        return line switch
        {
            0 => at - ringReach,
            gridSide => at + ringReach,
            _ => at,
        };
    }

    public void IncPitchAnalysisData(Vector2 ballPos, PitchType pitchType)
    {
        if (pitchType == PitchType.Max || pitchAnalysisZone == null)
            return;
        int cell = Array.FindIndex(pitchAnalysisZone, rect => rect.Contains(ballPos));
        if (cell < 0)
            return;
        pitchAnalysis[cell]++;
        pitchTypeAnalysis[(int)pitchType]++;
    }
}
