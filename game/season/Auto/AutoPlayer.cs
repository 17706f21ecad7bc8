using Season.Auto;

namespace Season;

/// <summary>Plays the user's games one after the other, by watching the season scene and doing what he would.</summary>
public sealed class AutoPlayer : Singleton<AutoPlayer>
{
    const int stoppedText = 2101139;

    readonly TStateManager<Step> stepMgr = new();
    IControl? autoCtrl;
    ExpireTimer delayTimer;

    AutoPlayer()
    {
        Base[] steps =
        [
            new _Entry(),
            new _RoundCheck(),
            new _MatchCheck(),
            new _MatchStart(),
            new _MatchDoing(),
            new _MatchResult(),
            new _MatchResultEx(),
            new _NextRound(),
        ];
        foreach (var state in steps)
            stepMgr.Add(state.step, state);
    }

    public Auto.Config autoCfg { get; private set; } = new();

    /// <summary>The user's games begun in this run.</summary>
    public int curPlayCount { get; private set; }

    public static Step autoStep => Inst.stepMgr.currentState;
    public static bool isPlaying => autoStep != Step.None;
    int maxPlayCount => autoCfg.maxPlayCount;
    TimeSpan delayTick => TimeSpan.FromMilliseconds(autoCfg.delayTicks);

    static bool IsNonDelay(Step step) => step is Step.Entry or Step.RoundCheck or Step.MatchCheck or Step.MatchDoing or Step.MatchResult;

    public void Play(Auto.Config config, IControl? control)
    {
        (autoCfg, autoCtrl, curPlayCount) = (config, control, 0);
        control?.OnActiveUI(0, maxPlayCount, Break);
        Next(Step.Entry);
    }

    /// <summary>Counts a game. The one after the last is counted too, and ends the run.</summary>
    public void Start()
    {
        curPlayCount++;
        autoCtrl?.OnRefreshUI(Math.Min(curPlayCount, maxPlayCount), maxPlayCount);
    }

    /// <summary>The user ends the run.</summary>
    void Break() => Stop(stoppedText);

    public void Stop(int reasonText)
    {
        autoCtrl?.OnLOG(autoStep, Manage.Utility.GetString(reasonText));
        Stop();
    }

    public void Stop()
    {
        Next(Step.None);
        autoCtrl?.OnBreakUI();
        OnLevelUp();
    }

    /// <summary>The hub doesn't look for a new level while auto-play runs, so the end of the run does.</summary>
    static void OnLevelUp()
    {
        if (AppScene.scene is SeasonScene scene && scene.IsScene(SceneType.SeasonMain))
            UserLevelUp.OnChecking();
    }

    public void Next(Step step)
    {
        if (stepMgr.ChangeState(step))
            delayTimer.Active(delayTick);
    }

    public void Update()
    {
        if (!isPlaying || (!delayTimer.isExpire && !IsNonDelay(autoStep)))
            return;
        stepMgr.Update();
        delayTimer.Active(delayTick);
    }
}
