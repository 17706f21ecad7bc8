/*
 * Holds a pitcher's pitches in slots numbered by PitchType and draws his next pitch, its course
 * and its target point. RefreshAttributes fills the slots from the card and Init sets the scouting
 * report, so both come before a draw. Pitch and course are drawn apart, each through DrawWeighted
 * with the report's weights. The course then becomes a position through MatchUtility.
 */
namespace Match;

/// <summary>A pitcher's pitches, and what and where he throws by his scouting report. Without one: his first pitch, down the middle.</summary>
partial class PlayerAttribute
{
    PlayerPitchStat[] pitchValue = [new(), new(), new(), new(), new()];

    PlayerReportPitcherData? reportPitcher { get; set; }

    public int GetPitchTID(PitchType type) => GetPitch(type)?.pitchTID ?? 0;

    /// <summary>
    /// The cast to uint turns a negative type into a huge number, so one comparison rejects both
    /// ends of the range.
    /// </summary>
    public PlayerPitchStat? GetPitch(PitchType type) => (uint)type < pitchValue.Length ? pitchValue[(int)type] : null;

    public PlayerPitchStat? GetPitch(int pitchTID)
    {
        var pitch = GetPitch(GetPitchTypeByID(pitchTID));
        if (pitch == null)
            Log.Error("Not Exist Pitch : {0}", pitchTID);
        return pitch;
    }

    /// <summary>
    /// The first slot with this ID wins, whether or not that slot is valid.
    /// </summary>
    public PitchType GetPitchTypeByID(int pitchTID) => FindPitch(pitch => pitch.pitchTID == pitchTID);

    PitchType GetFirstPitchType() => FindPitch(static pitch => pitch.isValid);

    public int GetFirstPitchTID() => GetPitchTID(GetFirstPitchType());

    /// <summary>
    /// The slot index is itself the PitchType, so reordering the slots would change what each type
    /// means. Max stands for no match.
    /// </summary>
    PitchType FindPitch(Predicate<PlayerPitchStat> match) =>
        Array.FindIndex(pitchValue, match) is >= 0 and var slot ? (PitchType)slot : PitchType.Max;

    public int GetRandomPitchTID()
    {
        if (reportPitcher == null)
            return GetFirstPitchTID();
        Span<int> weights = stackalloc int[pitchValue.Length];
        // An invalid slot gets weight 0 instead of being left out, so the drawn index still fits
        // pitchValue.
        for (int slot = 0; slot < weights.Length; slot++)
            weights[slot] = pitchValue[slot].isValid ? reportPitcher.pitchWeight[slot] : 0;
        return DrawWeighted(weights) is { } drawn ? pitchValue[drawn].pitchTID : GetFirstPitchTID();
    }

    public PitchType GetRandomPitchType() => GetPitchTypeByID(GetRandomPitchTID());

    public float GetPitchStat(int pitchTID, PitchStatType type) =>
        type == PitchStatType.Max
            ? GameGlobal.minStatusLimit
            : card.GetPitch(pitchTID, PlayerBase.StatFlags.MatchPlayStat)?.stats[(int)type] ?? 0;

    public strikezoneArea GetRandomPitchCourse(bool isStrike)
    {
        // Both ends belong to the range, hence the + 1 in the length below. The drawn index counts
        // from first, so 0 means first itself.
        var (first, last) = isStrike
            ? (strikezoneArea.top_left, strikezoneArea.bottom_right)
            : (strikezoneArea.out_top_left, strikezoneArea.out_bottom_right);
        if (reportPitcher != null && DrawWeighted(reportPitcher.courseWeight.AsSpan((int)first, last - first + 1)) is { } drawn)
            return first + drawn;
        return strikezoneArea.mid_center;
    }

    public Vector2 GetRandomPitchPos(float P_Control) =>
        GetRandomPitchPos(GetRandomPitchCourse(MatchUtility.IsAIStrikePitching()), P_Control);

    Vector2 GetRandomPitchPos(strikezoneArea course, float P_Control) => MatchUtility.GetPitchPos(course, P_Control);

    /// <summary>An index by its weight; null when nothing has any.</summary>
    static int? DrawWeighted(ReadOnlySpan<int> weights)
    {
        int total = 0;
        foreach (int weight in weights)
            total += weight;
        // With weights 20, 0, 30 the total is 50. A roll of 25 passes the first (5 left), passes
        // the 0, and is below 30, so index 2 is drawn.
        int roll = Chance.Play.Int(0, total);
        for (int i = 0; i < weights.Length; i++)
        {
            if (roll < weights[i])
                return i;
            roll -= Math.Max(weights[i], 0);
        }
        return null;
    }

    // Nothing in the game uses these.
    /// <summary>Copies of the card's pitches as of the last refresh.</summary>
    public PlayerPitchStat[] PitchStat
    {
        get => pitchValue;
        set => pitchValue = value;
    }

    /// <summary>The card's pitch values include his condition already.</summary>
    public float GetConditionPitchStatValue(PitchStatType type) => 0;

    /// <summary>Anywhere in one ninth of the zone; as a penalty, in the middle one.</summary>
    public Vector2 GetRandomPitchPos(bool penalty)
    {
        var zone = MatchUtility.strikeZoneSize;
        int course = (int)(penalty ? PitchCourse.Center : GetRandomPitchCourse());
        var cell = zone.size / 3;
        // Courses run row by row from the top left. Course 5 is column 2, row 1: left is two
        // thirds of the width minus half of it, and bottom is one cell above zone.y.
        float left = cell.X * (course % 3) - zone.width / 2;
        float bottom = zone.y + cell.Y * (2 - course / 3);
        return new(Chance.Play.Float(left, left + cell.X), Chance.Play.Float(bottom, bottom + cell.Y));
    }

    PitchCourse GetRandomPitchCourse() => (PitchCourse)(GetRandomPitchCourse(true) - strikezoneArea.top_left);
}
