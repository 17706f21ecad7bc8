using Match;

namespace Friend;

/// <summary>The rules of a friendly match.</summary>
public static class Utility
{
    /// <summary>A shorter match starts later, so that each one ends with the ninth inning.</summary>
    public const int startPlusInnings = 10;

    public static MatchMode GetMatchMode(SetInfo setInfo) =>
        GetMatchMode(setInfo.playStyle, setInfo.gameRule, Math.Max(1, startPlusInnings - setInfo.startInning));

    /// <summary>Settings that are no mode's are logged, and give the nearest one.</summary>
    public static MatchMode GetMatchMode(PlayStyle style, BallCountRule rule, int playInning)
    {
        if (FindMatchMode(style, rule, playInning) is { } exact)
            return exact;
        var mode = (style, rule) switch
        {
            (PlayStyle.PlayAll, BallCountRule.FullCount) => MatchMode._09_FullCount,
            (PlayStyle.Simul, _) => MatchMode._09_Simulation,
            _ => MatchMode._03_Action,
        };
        Log.Break("!!!--ERROR--!!!, PlayType({0}) << {1}, {2}, {3}", mode, style, rule, playInning);
        return mode;
    }

    public static MatchMode? FindMatchMode(PlayStyle style, BallCountRule rule, int playInning) =>
        (style, rule, playInning) switch
        {
            (PlayStyle.PlayAll, BallCountRule.Normal, 1) => MatchMode._01_Action,
            (PlayStyle.PlayAll, BallCountRule.Normal, 3) => MatchMode._03_Action,
            (PlayStyle.PlayAll, BallCountRule.Normal, 9) => MatchMode._09_Action,
            (PlayStyle.PlayAll, BallCountRule.FullCount, 9) => MatchMode._09_FullCount,
            (PlayStyle.Simul, BallCountRule.Normal, 9) => MatchMode._09_Simulation,
            _ => null,
        };
}
