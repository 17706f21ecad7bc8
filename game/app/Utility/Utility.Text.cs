/*
 * Turns numbers and game values into the words a player reads. Texts are looked up by number in
 * the system language unless the caller names another, and a lookup without a result falls back to
 * the number itself. GetStringFormat fills the placeholders of such a text, and the ordinals and
 * play results build on it. The methods for enum values only choose a text number and leave the
 * lookup to GetString. The only state kept between calls is the set of missing numbers already
 * reported.
 */
using Match;

namespace Manage;

/// <summary>What every screen uses: texts and numbers here, the rest in the other files of this class.</summary>
public static partial class Utility
{
    const int firstText = 1100082,
        secondText = 1100083,
        thirdText = 1100084,
        otherOrdinalText = 1100085,
        openToAllText = 6000004,
        onRequestText = 6000005,
        closedText = 6000006,
        viceCaptainText = 6000107,
        regularText = 6000108,
        benchText = 6000109,
        captainText = 6000110,
        leftText = 6000111;

    /// <summary>Lower numbers are none of texts: some screens want their digits.</summary>
    const int firstStringID = 1000;

    /// <summary>
    /// Holds the numbers already warned about, so a screen that redraws often logs a missing text
    /// once. The language is not part of the key.
    /// </summary>
    static readonly HashSet<int> missingStrings = [];

    public static string GetString(int stringID) => GetString(stringID, (int)Option.Language.system);

    /// <summary>A missing text shows as its number.</summary>
    public static string GetString(int stringID, int language)
    {
        string text = AppString.GetString(stringID, language);
        // An empty string is how a missing text shows itself here.
        if (text.Length > 0)
            return text;
        // The range test comes first, so a low number is neither logged nor remembered. Add
        // returns false for a number already in the set.
        if (stringID >= firstStringID && missingStrings.Add(stringID))
            Engine.Log.Warning($"there is no text {stringID}");
        return stringID.ToString();
    }

    /// <summary>
    /// If the text is missing, its number becomes the format string; that has no placeholders, so
    /// the arguments are dropped. A placeholder beyond the given arguments makes string.Format
    /// throw.
    /// </summary>
    public static string GetStringFormat(int stringID, params object?[] args) => string.Format(WordForm.inst, GetString(stringID), args);

    public static string GetRandomStringTip() => StringTipTBL.GetRandomTip((int)Option.Language.system);

    /// <summary>
    /// Groups the digits by the current culture, without decimals: 1234567 gives 1,234,567 in
    /// English.
    /// </summary>
    public static string GetNumberString(long number) => $"{number:n0}";

    public static string GetOrdinalNumberString(int n) => $"{n}{GetOrdinalNumberShortenString(n)}";

    /// <summary>
    /// The last two digits are tested before the last one, because 11 to 13 don't follow 1 to 3:
    /// 112 leaves 12 and takes the general ending, while 21 leaves 1 and takes the first.
    /// Remainders of negative numbers are negative, so these take the general ending too.
    /// </summary>
    public static string GetOrdinalNumberShortenString(int n) =>
        GetStringFormat(
            (n % 100) switch
            {
                11 or 12 or 13 => otherOrdinalText,
                var m => (m % 10) switch
                {
                    1 => firstText,
                    2 => secondText,
                    3 => thirdText,
                    _ => otherOrdinalText,
                },
            }
        );

    /// <summary>
    /// None and Max have no text and give an empty string.
    /// </summary>
    public static string GetStringJoinType(Club.JoinType type) =>
        type switch
        {
            Club.JoinType.Free => GetString(openToAllText),
            Club.JoinType.Admission => GetString(onRequestText),
            Club.JoinType.Impossible => GetString(closedText),
            _ => "",
        };

    public static string ToText(Club.MemberGrade grade) =>
        grade switch
        {
            Club.MemberGrade.Master => GetString(captainText),
            Club.MemberGrade.ViceMaster => GetString(viceCaptainText),
            Club.MemberGrade.Starting => GetString(regularText),
            Club.MemberGrade.Bench => GetString(benchText),
            Club.MemberGrade.Exit => GetString(leftText),
            _ => "",
        };

    // The short texts of play results follow the long ones at this distance.
    const int longResult = 1111001,
        shortResult = 1111026,
        extraResult = 20,
        longSafe = 1111051,
        shortSafe = 1111053;

    /// <summary>
    /// FC and ROE have texts of their own, so they are matched before the general range. Other
    /// values are added to the base number, which ties the order of the enum to the order of the
    /// texts. A value outside the range gives a dash.
    /// </summary>
    static string GetResultFromSituationType(GameSituationType res, bool isShort) =>
        res switch
        {
            GameSituationType.FC or GameSituationType.ROE => GetString((isShort ? shortSafe : longSafe) + (res - GameSituationType.FC)),
            >= 0 and < GameSituationType.Max => GetString((isShort ? shortResult : longResult) + (int)res),
            _ => "-",
        };

    /// <summary>The long texts of hits and walks name the runs too, those of home runs how many runners came in.</summary>
    public static string GetResultFromSituationType(GameSituationType res, int extraValue, bool isShort)
    {
        string text = GetResultFromSituationType(res, isShort);
        // The extra texts start 20 after the base: 1111021 for long results, 1111046 for short
        // ones.
        int extra = (isShort ? shortResult : longResult) + extraResult;
        switch (res)
        {
            // One to four runners pick one of the four numbers after extra, so a long result with
            // 2 gives 1111023. Other counts keep the plain text.
            case GameSituationType.HR:
                return extraValue is >= 1 and <= 4 ? GetString(extra + extraValue) : text;
            // The guard covers the whole list of cases, so short results fall through to the plain
            // text.
            case GameSituationType.HIT
            or GameSituationType.HIT_2B
            or GameSituationType.HIT_3B
            or GameSituationType.BB
            or GameSituationType.HBP
            or GameSituationType.SF
            or GameSituationType.SAC
            or GameSituationType.GO
            or GameSituationType.FC when !isShort:
                return $"{text} {(extraValue >= 1 ? GetStringFormat(extra, extraValue) : "")}";
            default:
                return text;
        }
    }

    // Nothing in the game uses this.
    /// <summary>Halves go away from zero.</summary>
    public static int RoundToInt(double number) => (int)Math.Round(number, MidpointRounding.AwayFromZero);
}
