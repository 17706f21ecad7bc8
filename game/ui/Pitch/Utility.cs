/*
 * Turns pitch ids and stat values into texts for the screen, by way of table rows. A name goes
 * from pitch id to row to string id to text. A speed starts from the average velocity stat, which
 * picks a point between the ball's lowest and highest speed; that is scaled to kilometres and
 * printed in the unit the user chose. Where a row or a stat is missing, the result is null, 0 or
 * an empty text.
 */
namespace Manage.Pitch;

/// <summary>How pitches are named, graded and clocked.</summary>
public static class Utility
{
    const int kilometersText = 1110500,
        milesText = 1110501;

    const float kmOfMetres = 0.001f,
        kmOfMile = 1.6f;

    static PlayerDefinePitchData? GetPitchData(int pitchTID) => PlayerDefinePitchTBL.GetData(pitchTID);

    public static PlayerDefinePitchGradeData? GetPitchGradeData(int statValue) => PlayerDefinePitchGradeTBL.GetDataByStatValue(statValue);

    /// <summary>
    /// An id below 1 gives 0 without a table lookup, as does an id that has no row.
    /// </summary>
    public static int GetPitchTypeStringID(int pitchTID, bool isShort) =>
        pitchTID < 1 || GetPitchData(pitchTID) is not { } row ? 0
        : isShort ? row.commonStrTID
        : row.stringTID;

    public static string GetPitchTypeString(int pitchTID, bool isShort) =>
        Manage.Utility.GetString(GetPitchTypeStringID(pitchTID, isShort));

    public static string GetPitchSpeedString(PlayerPitchStat? stat) =>
        stat == null ? "" : GetPitchSpeedString(stat.pitchTID, stat.velocityAvg);

    /// <summary>The speed that a velocity stat gives a pitch of this kind.</summary>
    static string GetPitchSpeedString(int pitchTID, int statValue) =>
        BallDataTBL.GetBallData(pitchTID, true) is { } ball
            ? GetPitchSpeedString(Match.MatchUtility.LerpByStat(ball.minSpeed, ball.maxSpeed, statValue) * kmOfMetres)
            : "";

    /// <summary>
    /// The casts cut the fraction off and don't round: 150 is shown as 150 in kilometres, and as 93
    /// in miles, from 150 / 1.6 = 93.75.
    /// </summary>
    public static string GetPitchSpeedString(float kmValue) =>
        Option.Match.unitSpeed == Option.Match.Speed.MPH
            ? Manage.Utility.GetStringFormat(milesText, (int)(kmValue / kmOfMile))
            : Manage.Utility.GetStringFormat(kilometersText, (int)kmValue);

    // Nothing in the game uses these.
    public static int GetPitchGradeStringID(int statValue) => GetPitchGradeData(statValue)?.gradeStringID ?? 0;

    public static int GetPitchGradeColorID(int statValue) => GetPitchGradeData(statValue)?.gradeColorID ?? 0;
}
