/*
 * Turns raw match numbers into what the screens show: a pitch grade with its picture, a home run's
 * distance, an inning's name, and the mood and gesture that close a half-inning. Distance and
 * mid-inning texts read gameMgr.gameInfo, so SetGameManager has to run first. The mood and the
 * gesture work as a pair: GetInningEndEmotionType sorts the score into an INNING_END_EMOTION_TYPE,
 * and GetPSOMotionType takes such a value to choose the pitcher's motion.
 */
using static Manage.Utility;
using static Match.INNING_END_EMOTION_TYPE;

namespace Match;

/// <summary>Grades, texts and moods for the match screens.</summary>
partial class MatchUtility
{
    /// <summary>
    /// The first of four consecutive text ids: inning 1 takes 9000039, inning 3 takes 9000041, and
    /// 4 or later takes 9000042 with the number filled in.
    /// </summary>
    const int firstInningText = 9000039,
        feetText = 9000065,
        metersText = 9000073;

    static string GetPitchGradeName(float statAVG) =>
        PlayerDefinePitchGradeTBL.GetDataByStatValue((int)statAVG) is { } row ? GetString(row.gradeStringID) : "";

    public static void GetPitchGrade(float statAVG, out string grade, out string imageName)
    {
        grade = GetPitchGradeName(statAVG);
        // The picture follows the grade's text, not its table row, so rewording a grade string
        // changes the picture. A missing row gives an empty grade and the last picture.
        imageName = grade switch
        {
            "S" => "in_lv_01",
            "A" => "in_lv_02",
            "B" => "in_lv_03",
            "C" => "in_lv_04",
            _ => "in_lv_05",
        };
    }

    /// <summary>The last batted ball's distance, in the unit that the user has chosen.</summary>
    public static string GetHomerunDistanceForUI(bool doToInt)
    {
        float metres = gameMgr.gameInfo.impactDistance;
        var (text, distance) =
            Option.Match.unitDistance == Option.Match.Distance.Feet ? (feetText, ConvertMeterToFt(metres)) : (metersText, metres);
        // Truncation comes after the conversion: 120.5 metres become 395.34 feet and show as 395.
        return GetStringFormat(text, doToInt ? MathF.Truncate(distance) : distance);
    }

    public static float ConvertMeterToFt(float m) => m * 3.28084f;

    public static string GetMiddleOfInningString() => GetInningString(gameMgr.gameInfo.inning);

    /// <summary>An inning by its number. The first three have ordinals of their own.</summary>
    public static string GetInningString(int inning) => GetStringFormat(firstInningText + Math.Clamp(inning, 1, 4) - 1, inning);

    // Nothing in the game uses these.
    public static string GetPositionGradeName(int rateValue) =>
        PlayerDefinePositionGradeTBL.GetDataByRateValue(rateValue) is { } row ? GetString(row.gradeStringID) : "";

    public static float ConvertFtToMeter(float ft) => ft * 0.3048f;

    public static void GetPitchReleaseUIInfo(
        out float normalAngle,
        out float goodAngle,
        out float perfectAngle,
        out float indicatorSpeedMultiplier
    ) => (normalAngle, goodAngle, perfectAngle, indicatorSpeedMultiplier) = (45, 20, 9, 80);

    /// <summary>The mood of the side that leaves the field, having given up <paramref name="inningScore"/> runs.</summary>
    public static INNING_END_EMOTION_TYPE GetInningEndEmotionType(
        int homeScore,
        int awayScore,
        int inningScore,
        bool isHomeTeam,
        int inning
    )
    {
        int lead = isHomeTeam ? homeScore - awayScore : awayScore - homeScore;
        // Tested first, so a lead from the ninth inning on overrides the moods below.
        if (lead > 0 && inning > 8)
            return inningScore < 1 ? ON_FINAL_WIN_LOSE_POINT_ZERO : ON_FINAL_WIN_LOSE_POINT;
        // Adding the runs back gives the lead before the inning. A side now at -1 that gave up 2
        // had led by 1, so it was not behind and ends in the lead-change mood. A tie counts as not
        // behind.
        bool wasBehind = lead + inningScore < 0;
        // The order of the arms matters: three or more runs given up count as big before the
        // remaining lead is looked at.
        return (wasBehind, inningScore, lead) switch
        {
            (true, > 0, _) => ON_LOSE_LOSE_POINT,
            (true, _, >= -2) => ON_LOSE_SMALL_LEAD_LOSE_POINT_ZERO,
            (true, _, _) => ON_LOSE_BIG_LEAD_LOSE_POINT_ZERO,
            (_, < 1, _) => ON_WIN_LOSE_POINT_ZERO,
            (_, > 2, _) => ON_WIN_LOSE_POINT_BIG,
            (_, _, > 2) => ON_WIN_LOSE_POINT_SMALL_BIG_LEAD,
            (_, _, > 0) => ON_WIN_LOSE_POINT_SMALL_SMALL_LEAD,
            _ => ON_WIN_LOSE_POINT_SMALL_LEAD_CHANGE,
        };
    }

    /// <summary>The pitcher's reaction to an inning-ending strikeout; both 0 for none.</summary>
    public static void GetPSOMotionType(
        INNING_END_EMOTION_TYPE emotionType,
        int homeScore,
        int awayScore,
        bool isHomeTeam,
        out int commonType,
        out int commonDetailType
    )
    {
        const int strikeOutReaction = 3;
        bool isBehind = isHomeTeam ? homeScore < awayScore : awayScore < homeScore;
        // Being behind outranks the mood. The range arm relies on the declaration order of the
        // enum. With 0 candidates nothing is drawn.
        int candidates = emotionType switch
        {
            _ when isBehind => 1,
            >= ON_WIN_LOSE_POINT_ZERO and <= ON_WIN_LOSE_POINT_SMALL_BIG_LEAD => 2,
            ON_WIN_LOSE_POINT_SMALL_LEAD_CHANGE or ON_WIN_LOSE_POINT_BIG => 1,
            _ => 0,
        };
        (commonType, commonDetailType) = candidates > 0 ? (strikeOutReaction, Chance.Show.Int(0, candidates) + 1) : (0, 0);
    }
}
