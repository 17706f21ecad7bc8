using Engine;
using Net;

namespace Bench.Hands;

/// <summary>Every wait must end, and every screen must have a way back to the lobby.</summary>
partial class RandomHands
{
    /// <summary>Less than the client's own patience, so that an answer that never comes is found too.</summary>
    const double longestWait = 25;

    /// <summary>
    /// When the servers are silent the client gives up by then, and says so: 30 seconds after its latest request, or at the
    /// fourth heartbeat.
    /// </summary>
    const double longestSilentWait = 42;
    const int errandOdds = 60,
        firstErrandAt = 1500,
        mostStepsHome = 120,
        longestMatchSeconds = 3600;

    /// <summary>What a person who wants to leave presses first.</summary>
    static readonly string[] exits = ["Ok", "Yes", "Exit", "GiveUp", "Home", "Skip", "Next", "LoginComplete", "Option0"];

    Errand? errand;
    int waysHome,
        errands,
        errandEndsAt,
        leavesAt = 200;
    double waitsSince;
    bool wasInMatch;

    static bool isWaiting => WaitingUI.main is { activeCount: > 0 } || Scenes.isReplacing;
    static bool isStarting =>
        AppScene.sceneType == SceneType.LogoScene || AppScene.sceneType == SceneType.LoginScene && Target.FindAll().Count == 0;
    static bool isInMatch => AppScene.sceneType == SceneType.GamePlayScene;
    static bool goesOnByItself => Match.Instance.gameMgr is { isManualGame: false } or { isNetworkGame: true };
    static bool isInLobby => AppScene.sceneType == SceneType.MainMenuScene && !isWaiting;

    /// <summary>In the lobby, and nothing covers it.</summary>
    static bool IsAtHome(List<Target> targets) => isInLobby && targets.Exists(static target => target.name.StartsWith("MainMenuSceneUI"));

    void WatchTheWaiting()
    {
        // Nothing answers a game that its user has just quit.
        if (!isWaiting || Host.isQuitting)
            waitsSince = Clock.preciseRealTime;
        else if (Clock.preciseRealTime - waitsSince > (Clock.preciseRealTime < troubledUntil ? longestSilentWait : longestWait))
        {
            findings.Fault($"the waiting screen does not end in {AppScene.sceneType}");
            WaitingUI.Break();
        }
    }

    /// <summary>The next step of the errand; false when the screen offers none.</summary>
    bool RunErrand(List<Target> targets)
    {
        if (acts > errandEndsAt)
            errand = null;
        if (errand == null && acts > firstErrandAt && isInLobby && random.Next(errandOdds) == 0)
        {
            errand = Errand.all[errands++ % Errand.all.Length];
            leavesAt = errandEndsAt = acts + errand.acts;
            Tell($"he is out for {errand.what}");
        }
        if (errand == null)
            return false;
        if (isInMatch)
            return errand.hurriesGames && HurryGame(targets);
        if (AppScene.sceneType != errand.scene && ContentsScene.IsScene(AppScene.sceneType) && !isInLobby)
            Strike(Key.Escape);
        else if (errand.FindWayOn(targets, random) is { } way)
            Use(way);
        else if (targets.Count < 3)
        {
            // An opponent is being looked for.
            Wait(10);
            return false;
        }
        else
            return false;
        return true;
    }

    /// <summary>A season goes on only when its game has ended.</summary>
    bool HurryGame(List<Target> targets)
    {
        if (Match.Instance.gameMgr is { isSimulationGame: true })
            WatchToTheEnd();
        else if (targets.Find(static target => target.name.EndsWith("/Simulate")) is { } simulate)
        {
            Use(simulate);
            Until(static () => Match.Instance.gameMgr is not { isSimulationGame: false }, longestWait);
        }
        else
            return false;
        return true;
    }

    /// <summary>From time to time, and soon in a match, the player wants to be in the lobby again.</summary>
    void WatchTheWay()
    {
        if (isInMatch && !wasInMatch && errand is not { hurriesGames: true })
            leavesAt = acts + random.Next(10, 200);
        wasInMatch = isInMatch;
        if (acts < leavesAt)
            return;
        if (isInMatch && goesOnByItself && random.Next(3) == 0)
            WatchToTheEnd();
        else
            GoHome();
        leavesAt = Math.Max(errandEndsAt, acts + random.Next(20, 400));
    }

    /// <summary>For the sake of the result pages.</summary>
    void WatchToTheEnd()
    {
        Note("he watches the match to its end");
        for (int second = 0; second < longestMatchSeconds && isInMatch && goesOnByItself; second++)
        {
            // He wants his connection back; all else that keeps the match from going on he sends away.
            if (NetworkManager.Inst.IsReconnect(SERVER_TYPE.GSERVER) && Target.FindAll().Find(static t => t.name.EndsWith("/Ok")) is { } ok)
                Press(ok.name, ok.at);
            else if (Match.Instance.gameInfo is { pause: true } || MessagePopupUI.main is { isActive: true })
                Strike(Key.Escape);
            Wait(1);
            findings.LookAround();
        }
    }

    void GoHome()
    {
        Tell("he looks for the lobby");
        Dictionary<string, int> tried = [];
        bool hasChosenToLeave = false;
        for (int step = 0; step < mostStepsHome; step++)
        {
            StartAgainAfterQuitting();
            Until(static () => !isWaiting && !isStarting, longestWait);
            findings.LookAround();
            var targets = Target.FindAll();
            if (IsAtHome(targets))
            {
                waysHome++;
                return;
            }
            // The back key first; on a screen that it has not left, the control that was tried least.
            string screen = $"{AppScene.sceneType} {targets.FirstOrDefault()?.name}";
            bool goesBack = tried.TryAdd(screen, 0) || random.Next(4) == 0;
            // Who has just pressed "Give up" doesn't take it back when he is asked whether he means it.
            if (hasChosenToLeave && MessagePopupUI.main is { isActive: true })
                goesBack = false;
            hasChosenToLeave = false;
            // Some rows of pages can only be left forwards.
            if (step > mostStepsHome / 2 && targets.Find(static target => target.name.EndsWith("/Next")) is { } next)
                Press(next.name, next.at);
            else if (targets.Count == 0 && !goesBack)
                Press("anywhere", Anywhere());
            else if (targets.Count == 0 || goesBack && AppScene.sceneType is not (SceneType.LoginScene or SceneType.TeamCreateScene))
                Strike(Key.Escape);
            else
            {
                var target = targets.MinBy(t => tried.GetValueOrDefault(t.name) * 2 - (exits.Contains(t.gameObject.name) ? 5 : 0))!;
                tried[target.name] = tried.GetValueOrDefault(target.name) + 1;
                hasChosenToLeave = exits.Contains(target.gameObject.name);
                Press(target.name, target.at);
            }
            // The back key counts once in half a second.
            Wait(0.6f);
        }
        string controls = string.Join(", ", Target.FindAll().Select(static target => target.name).Distinct());
        string panels = string.Join(", ", World.FindAll<UIBase>().Select(static panel => panel.GetType().Name).Distinct());
        findings.Fault($"no way to the lobby from {AppScene.sceneType}\n  controls: {controls}\n  panels: {panels}");
        StartAgain("he is stuck");
    }
}
