using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The umpire's words for a pitch.</summary>
static class CallTexts
{
    const int fullCountText = 9001049;

    public static bool hasStrikes => gameInfo.strikeCount is >= 0 and <= 3;

    /// <summary>A wild pitch is not called: the play goes on.</summary>
    public static bool hasBalls => gameInfo is { isWildPitch: false, ballCount: >= 0 and <= 4 };
    public static bool isFullCount => gameInfo is { ballCount: 3, strikeCount: 2 };

    public static string Strike(int number) => Manage.Utility.GetStringFormat(number == 1 ? 9001043 : 9001044, number);

    public static string Ball(int number) => Manage.Utility.GetStringFormat(number == 1 ? 9001045 : 9001046, number);

    public static string Count() =>
        Manage.Utility.GetStringFormat(isFullCount ? fullCountText : 9001048, gameInfo.ballCount, gameInfo.strikeCount);
}
