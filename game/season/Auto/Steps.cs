/*
 * Plays a season game by game as a state machine: steps watch the season's state and the page
 * shown, then call AutoPlayer.Next or Stop. A full cycle goes Entry, RoundCheck, MatchCheck,
 * MatchStart, MatchDoing, MatchResult, MatchResultEx, NextRound and back to RoundCheck. A game
 * already in progress skips MatchCheck, and a round without a game of the user's goes straight to
 * NextRound. What the steps share is AutoPlayer, SeasonManager and the current scene, looked up
 * afresh on each access.
 */
namespace Season.Auto;

/// <summary>A step of auto-play. One whose condition doesn't hold yet just waits.</summary>
abstract class Base(Step step) : IState
{
    const int derbyText = 2101133,
        allStarText = 2101134,
        stageOverText = 2101135,
        doneText = 2101136;

    public readonly Step step = step;

    protected static AutoPlayer player => AutoPlayer.Inst;
    protected static SeasonManager seasonMgr => SeasonManager.Inst;
    protected static SeasonScene? seasonScene => AppScene.scene as SeasonScene;
    protected static Match.PlayStyle selPlayStyle => player.autoCfg.playStyle;

    public virtual void Enter() { }

    public virtual void Execute() { }

    public virtual void Exit() { }

    /// <summary>
    /// False outside SeasonScene, where seasonScene is null; so during GamePlayScene a step that
    /// waits for a page keeps waiting.
    /// </summary>
    protected static bool IsScene(SceneType page) => seasonScene?.IsScene(page) ?? false;

    protected static bool GoScene(SceneType page) => IsScene(page) || (seasonScene?.OnChange(page) ?? false);

    /// <summary>Whether the user has something to decide, or has what he asked for.</summary>
    protected static bool IsBreak(out int reasonText)
    {
        var config = player.autoCfg;
        // With a maximum of 3, a run that has matchResult set ends on the result page at count 3;
        // without it, only count 4 ends the run.
        bool atLastResult = config.matchResult && player.curPlayCount == config.maxPlayCount && IsScene(SceneType.MatchResult);
        reasonText = 0;
        // The first reason that holds wins; 0 means that play may go on.
        if (config.isPlayHRDerby && seasonMgr.isPlayHRDerby)
            reasonText = derbyText;
        else if (config.isPlayAllStar && seasonMgr.isPlayAllStar)
            reasonText = allStarText;
        else if (config.seriesType < seasonMgr.seriesType)
            reasonText = stageOverText;
        else if (player.curPlayCount > config.maxPlayCount || atLastResult)
            reasonText = doneText;
        return reasonText != 0;
    }
}

/// <summary>A step that runs at auto-play's own speed.</summary>
abstract class TimeScaledStep(Step step) : Base(step)
{
    public override void Enter() => Clock.timeScale = player.autoCfg.timeScale;

    /// <summary>
    /// Puts back 1, not the scale found on entry. A step that overrides Enter has to call
    /// base.Enter, or the configured speed is not applied.
    /// </summary>
    public override void Exit() => Clock.timeScale = 1;
}

sealed class _Entry() : Base(Step.Entry)
{
    const int noSeasonText = 2101137;

    public override void Enter()
    {
        if (seasonMgr.isValid)
            player.Next(Step.RoundCheck);
        else
            player.Stop(noSeasonText);
    }
}

sealed class _RoundCheck() : Base(Step.RoundCheck)
{
    public override void Enter()
    {
        if (OnStartOneCycle())
            player.Start();
        if (IsBreak(out int reason))
            player.Stop(reason);
    }

    public override void Execute()
    {
        if (IsScene(SceneType.SeasonMain))
            player.Next(OnRoundStart());
    }

    /// <summary>A new game of the user's begins in this round.</summary>
    static bool OnStartOneCycle() => seasonMgr.seasonInfo.isMatchWaiting && seasonMgr.GetUserMatchPlay() != null;

    static Step OnRoundStart()
    {
        // A game in progress goes on without the ticket check in MatchCheck.
        if (seasonMgr.seasonInfo.isMatchPlaying)
            return Step.MatchStart;
        return OnStartOneCycle() ? Step.MatchCheck : Step.NextRound;
    }
}

sealed class _MatchCheck() : Base(Step.MatchCheck)
{
    const int noTicketText = 2101140;

    public override void Execute()
    {
        if (!IsScene(SceneType.SeasonMain))
            return;
        if (selPlayStyle == Match.PlayStyle.Quick && Utility.GetHoldingQuickTicketCount() < 1)
            player.Stop(noTicketText);
        else
            player.Next(Step.MatchStart);
    }
}

sealed class _MatchStart() : TimeScaledStep(Step.MatchStart)
{
    public override void Enter()
    {
        base.Enter();
        seasonScene?.StartMatch();
    }

    public override void Execute()
    {
        // Also true once the season scene has given way to the game's scene, so the step doesn't
        // hang there; MatchDoing then waits for the result page.
        if (!IsScene(SceneType.MatchStart))
            player.Next(Step.MatchDoing);
    }
}

sealed class _MatchDoing() : Base(Step.MatchDoing)
{
    public override void Execute()
    {
        if (IsScene(SceneType.MatchResult))
            player.Next(Step.MatchResult);
    }
}

sealed class _MatchResult() : TimeScaledStep(Step.MatchResult)
{
    public override void Enter()
    {
        base.Enter();
        if (IsBreak(out int reason))
            player.Stop(reason);
    }

    public override void Execute()
    {
        // A run with isNextRound off, such as one from SeasonAutoTool, turns the pages in
        // MatchResultEx. With it on, GoScene is tried only at status MatchFinish, and after a
        // refusal the step stays and tries again.
        if (!IsScene(SceneType.MatchResult) || !player.autoCfg.isNextRound)
            player.Next(Step.MatchResultEx);
        // The round goes on only once the user's game has been answered.
        else if (seasonMgr.IsStatus(Status.MatchFinish) && GoScene(SceneType.MatchFinish))
            player.Next(Step.NextRound);
    }
}

/// <summary>Turns the result's pages.</summary>
sealed class _MatchResultEx() : TimeScaledStep(Step.MatchResultEx)
{
    ExpireTimer delayTimer;

    public override void Enter()
    {
        base.Enter();
        delayTimer.Active(player.autoCfg.resultViewTime);
    }

    public override void Execute()
    {
        // The timer is set in Enter alone and not again between pages. The ! below holds because
        // IsScene is false without a season scene.
        if (!IsScene(SceneType.MatchResult))
            player.Next(Step.NextRound);
        else if (delayTimer.isExpire)
            seasonScene!.OnNextPage();
    }
}

sealed class _NextRound() : Base(Step.NextRound)
{
    const int seasonOverText = 2101138;

    public override void Execute()
    {
        if (IsScene(SceneType.SeasonMain))
            player.Next(Step.RoundCheck);
        else if (IsScene(SceneType.SeasonResult) || IsScene(SceneType.SeasonFinish))
            player.Stop(seasonOverText);
    }
}
