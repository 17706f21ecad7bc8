using Season.Auto;

namespace Season;

/// <summary>Plays the user's games one after the other, by watching the season scene and doing what he would.</summary>
public static class AutoPlayer
{
    const int derbyText = 2101133,
        allStarText = 2101134,
        stageOverText = 2101135,
        doneText = 2101136,
        noSeasonText = 2101137,
        seasonOverText = 2101138,
        stoppedText = 2101139,
        noTicketText = 2101140;

    static IControl? autoCtrl;
    static ExpireTimer delayTimer,
        resultTimer;

    public static Auto.Config autoCfg { get; private set; } = new();
    public static Step autoStep { get; private set; }

    /// <summary>The user's games begun in this run.</summary>
    public static int curPlayCount { get; private set; }

    public static bool isPlaying => autoStep != Step.None;
    public static int maxPlayCount => autoCfg.maxPlayCount;

    static SeasonManager seasonMgr => SeasonManager.Inst;
    static SeasonScene? seasonScene => AppScene.scene as SeasonScene;
    static bool hasNewGame => seasonMgr.seasonInfo.isMatchWaiting && seasonMgr.GetUserMatchPlay() != null;

    static bool IsScene(SceneType page) => seasonScene?.IsScene(page) ?? false;

    public static bool IsNonDelay(Step step) =>
        step is Step.Entry or Step.RoundCheck or Step.MatchCheck or Step.MatchDoing or Step.MatchResult;

    static bool IsTimeScaled(Step step) => step is Step.MatchStart or Step.MatchResult or Step.MatchResultEx;

    public static void Play(Auto.Config config, IControl? control)
    {
        (autoCfg, autoCtrl, curPlayCount) = (config, control, 0);
        control?.OnActiveUI(0, maxPlayCount, Break);
        Next(Step.Entry);
    }

    /// <summary>The user ends the run.</summary>
    public static void Break() => Stop(stoppedText);

    static void Stop(int reasonText)
    {
        autoCtrl?.OnLOG(autoStep, Manage.Utility.GetString(reasonText));
        Stop();
    }

    public static void Stop()
    {
        Next(Step.None);
        autoCtrl?.OnBreakUI();
        // The hub has left this out while the run went on.
        if (IsScene(SceneType.SeasonMain))
            UserLevelUp.OnChecking();
    }

    static void Next(Step step)
    {
        if (step == autoStep)
            return;
        if (IsTimeScaled(step) || IsTimeScaled(autoStep))
            Clock.timeScale = IsTimeScaled(step) ? autoCfg.timeScale : 1;
        autoStep = step;
        RestartDelay();
        Enter(step);
    }

    static void RestartDelay() => delayTimer.Active(TimeSpan.FromMilliseconds(autoCfg.delayTicks));

    public static void Update()
    {
        if (!isPlaying || (!delayTimer.isExpire && !IsNonDelay(autoStep)))
            return;
        Execute(autoStep);
        RestartDelay();
    }

    static void Enter(Step step)
    {
        switch (step)
        {
            case Step.Entry when !seasonMgr.isValid:
                Stop(noSeasonText);
                break;
            case Step.Entry:
                Next(Step.RoundCheck);
                break;
            case Step.RoundCheck:
                // Counted first, so that the check after the last game finds one too many.
                if (hasNewGame)
                    autoCtrl?.OnRefreshUI(Math.Min(curPlayCount + 1, maxPlayCount), maxPlayCount);
                curPlayCount += hasNewGame ? 1 : 0;
                StopIfDue();
                break;
            case Step.MatchStart:
                seasonScene?.StartMatch();
                break;
            case Step.MatchResult:
                StopIfDue();
                break;
            case Step.MatchResultEx:
                resultTimer.Active(autoCfg.resultViewTime);
                break;
        }
    }

    /// <summary>A step whose condition doesn't hold yet just waits.</summary>
    static void Execute(Step step)
    {
        bool atHub = IsScene(SceneType.SeasonMain);
        bool atResult = IsScene(SceneType.MatchResult);
        switch (step)
        {
            case Step.RoundCheck when atHub && seasonMgr.seasonInfo.isMatchPlaying:
                Next(Step.MatchStart);
                break;
            case Step.RoundCheck when atHub:
                Next(hasNewGame ? Step.MatchCheck : Step.NextRound);
                break;
            case Step.MatchCheck when atHub && autoCfg.playStyle == Match.PlayStyle.Quick && Utility.GetHoldingQuickTicketCount() < 1:
                Stop(noTicketText);
                break;
            case Step.MatchCheck when atHub:
                Next(Step.MatchStart);
                break;
            case Step.MatchStart when !IsScene(SceneType.MatchStart):
                Next(Step.MatchDoing);
                break;
            case Step.MatchDoing when atResult:
                Next(Step.MatchResult);
                break;
            case Step.MatchResult when !atResult || !autoCfg.isNextRound:
                Next(Step.MatchResultEx);
                break;
            // The round goes on only once the user's game has been answered.
            case Step.MatchResult when seasonMgr.IsStatus(Status.MatchFinish):
                seasonScene!.OnChange(SceneType.MatchFinish);
                Next(Step.NextRound);
                break;
            case Step.MatchResultEx when !atResult:
                Next(Step.NextRound);
                break;
            case Step.MatchResultEx when resultTimer.isExpire:
                seasonScene!.OnNextPage();
                break;
            case Step.NextRound when atHub:
                Next(Step.RoundCheck);
                break;
            case Step.NextRound when IsScene(SceneType.SeasonResult) || IsScene(SceneType.SeasonFinish):
                Stop(seasonOverText);
                break;
        }
    }

    /// <summary>Stops where the user has something to decide, or has what he asked for.</summary>
    static void StopIfDue()
    {
        bool atLastResult = autoCfg.matchResult && curPlayCount == maxPlayCount && IsScene(SceneType.MatchResult);
        if (autoCfg.isPlayHRDerby && seasonMgr.isPlayHRDerby)
            Stop(derbyText);
        else if (autoCfg.isPlayAllStar && seasonMgr.isPlayAllStar)
            Stop(allStarText);
        else if (autoCfg.seriesType < seasonMgr.seriesType)
            Stop(stageOverText);
        else if (curPlayCount > maxPlayCount || atLastResult)
            Stop(doneText);
    }
}
