/*
 * Converts a friendly match between its single MatchMode and the separate settings behind it: play
 * style, ball count rule and start inning. GetPlayInning, GetPlayStyle and GetBallCountRule split
 * a mode up, and FindMatchMode joins the parts again, so a new mode has to be added on both sides.
 * The text methods build on the same split. IsAbleFriendlyMatch judges the current scene, and
 * BuildFromMatchData describes the opponent of the loaded match as a friend.
 */
using System.Diagnostics.CodeAnalysis;
using Match;
using AppSceneType = SceneType;

namespace Friend;

/// <summary>The rules of a friendly match.</summary>
public static class Utility
{
    const int inningLiveGameText = 4010103,
        inningFullCountGameText = 4010104,
        inningSimulationText = 4010105;

    /// <summary>A shorter match starts later, so that each one ends with the ninth inning.</summary>
    public const int startPlusInnings = 10;

    /// <summary>
    /// The default covers the three nine-inning modes, and also any undefined value.
    /// </summary>
    public static int GetPlayInning(MatchMode mode) =>
        mode switch
        {
            MatchMode._01_Action => 1,
            MatchMode._03_Action => 3,
            _ => 9,
        };

    /// <summary>
    /// Three innings give 10 - 3 = 7, so innings 7, 8 and 9 are played; nine give 1.
    /// </summary>
    public static int GetStartInning(MatchMode mode) => startPlusInnings - GetPlayInning(mode);

    public static PlayStyle GetPlayStyle(MatchMode mode) => mode == MatchMode._09_Simulation ? PlayStyle.Simul : PlayStyle.PlayAll;

    public static BallCountRule GetBallCountRule(MatchMode mode) =>
        mode == MatchMode._09_FullCount ? BallCountRule.FullCount : BallCountRule.Normal;

    /// <summary>
    /// Simulation has to come before the general arm, which would also accept it. The IsDefined
    /// check keeps an undefined number from being worded as a normal nine-inning game; it gives an
    /// empty text.
    /// </summary>
    public static string GetMatchModeText(MatchMode mode) =>
        mode switch
        {
            MatchMode._09_Simulation => GetSimulationText(GetPlayInning(mode)),
            _ when Enum.IsDefined(mode) => GetActionPlayText(GetBallCountRule(mode), GetPlayInning(mode)),
            _ => "",
        };

    public static string GetActionPlayText(BallCountRule rule, int inning) =>
        rule switch
        {
            BallCountRule.Normal => Manage.Utility.GetStringFormat(inningLiveGameText, inning),
            BallCountRule.FullCount => Manage.Utility.GetStringFormat(inningFullCountGameText, inning),
            _ => "",
        };

    static string GetSimulationText(int inning) => Manage.Utility.GetStringFormat(inningSimulationText, inning);

    /// <summary>The mode that a match against a friend is offered in.</summary>
    public static MatchMode GetMatchMode(bool online) => online ? MatchMode._03_Action : MatchMode._09_Simulation;

    /// <summary>
    /// Reverses GetStartInning: a start in inning 7 gives 10 - 7 = 3 innings. A start in inning 10
    /// or later would give zero or less, so it is raised to 1.
    /// </summary>
    public static MatchMode GetMatchMode(SetInfo setInfo) =>
        GetMatchMode(setInfo.playStyle, setInfo.gameRule, Math.Max(1, startPlusInnings - setInfo.startInning));

    /// <summary>Settings that are no mode's are logged, and give the nearest one.</summary>
    static MatchMode GetMatchMode(PlayStyle style, BallCountRule rule, int playInning)
    {
        if (FindMatchMode(style, rule, playInning) is { } exact)
            return exact;
        // Here the number of innings no longer counts. Normal live play over 5 innings becomes the
        // three-inning mode, and full count over 3 becomes the nine-inning one, so the mode
        // returned can differ in length from the settings.
        var mode = (style, rule) switch
        {
            (PlayStyle.PlayAll, BallCountRule.FullCount) => MatchMode._09_FullCount,
            (PlayStyle.Simul, _) => MatchMode._09_Simulation,
            _ => MatchMode._03_Action,
        };
        Log.Break("!!!--ERROR--!!!, PlayType({0}) << {1}, {2}, {3}", mode, style, rule, playInning);
        return mode;
    }

    /// <summary>
    /// Only exact combinations match; simulation with full count, for one, gives null. Callers that
    /// need a mode in every case go through GetMatchMode.
    /// </summary>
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

    /// <summary>Whether an invitation may interrupt what the user is doing.</summary>
    public static bool IsAbleFriendlyMatch() => IsAbleFriendlyMatch(AppScene.sceneType, AppScene.subSceneType, Season.AutoPlayer.isPlaying);

    /// <summary>
    /// The meaning of subScene depends on scene, so it is cast to a different enum in each arm. The
    /// friend scene is compared by order: its pages that may be interrupted must stay below
    /// MatchStart. Scenes not listed refuse.
    /// </summary>
    public static bool IsAbleFriendlyMatch(AppSceneType scene, int subScene, bool isAutoPlaying) =>
        scene switch
        {
            AppSceneType.MainMenuScene or AppSceneType.TeamManageScene or AppSceneType.InvenScene => true,
            AppSceneType.MissionScene or AppSceneType.MarketScene => true,
            AppSceneType.FriendScene => (SceneType)subScene < SceneType.MatchStart,
            AppSceneType.SeasonScene => !isAutoPlaying && IsAtRest((Season.SceneType)subScene),
            _ => false,
        };

    static bool IsAtRest(Season.SceneType page) =>
        page
            is Season.SceneType.SeasonMain
                or Season.SceneType.SeasonCreate
                or Season.SceneType.AllStarGame
                or Season.SceneType.HRDerbyStart;

    public static bool BuildFromMatchData([NotNullWhen(true)] out MatchInfo? fmInfo) => BuildFromMatchData(Info.matchDataMgr, out fmInfo);

    /// <summary>False when the match has no opponent.</summary>
    static bool BuildFromMatchData(DataManager? dataMgr, [NotNullWhen(true)] out MatchInfo? fmInfo)
    {
        // An out parameter must be set before the early return below.
        fmInfo = null;
        if (dataMgr?.teamMgr.GetAITeam() is not { } team)
            return false;
        // The team carries a level but a friend is built from experience, so the lowest experience
        // of that level is used. It is not the opponent's exact total.
        long expPoint = UserLevelTBL.GetMinExpFromLevel(team.userLevel);
        var friend = new User.Friend(team.userCode, team.teamName, team.countryCode, expPoint, team.teamTID);
        bool isOnline = dataMgr.playStyle != PlayStyle.Simul;
        friend.SetLogoutSec(isOnline, isOnline ? 0 : 1);
        // The host flag is true when the opposing team plays away.
        fmInfo = new(friend, isHost: team.fieldType == FieldType.Away);
        return true;
    }
}
