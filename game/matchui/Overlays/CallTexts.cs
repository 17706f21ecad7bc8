/*
 * Builds the words for strikes, balls and the count from the current game info, with checks for
 * whether the numbers can be called.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The umpire's words for a pitch.</summary>
static class CallTexts
{
    const int fullCountText = 9001049,
        strikeText = 9001043,
        strikeCountText = 9001044,
        ballText = 9001045,
        ballCountText = 9001046,
        twoCallsText = 9001048;

    public static bool hasStrikes => gameInfo.strikeCount is >= 0 and <= 3;

    /// <summary>A wild pitch is not called: the play goes on.</summary>
    public static bool hasBalls => gameInfo is { isWildPitch: false, ballCount: >= 0 and <= 4 };
    public static bool isFullCount => gameInfo is { ballCount: 3, strikeCount: 2 };

    /// <summary>
    /// The first strike has a text of its own; Strike(2) takes the counting text with 2 filled in.
    /// </summary>
    public static string Strike(int number) => Manage.Utility.GetStringFormat(number == 1 ? strikeText : strikeCountText, number);

    public static string Ball(int number) => Manage.Utility.GetStringFormat(number == 1 ? ballText : ballCountText, number);

    /// <summary>
    /// Balls come before strikes: two balls and one strike fill in 2, then 1.
    /// </summary>
    public static string Count() =>
        Manage.Utility.GetStringFormat(isFullCount ? fullCountText : twoCallsText, gameInfo.ballCount, gameInfo.strikeCount);
}
