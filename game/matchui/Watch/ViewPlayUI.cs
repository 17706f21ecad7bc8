using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The display of a match that the user watches.</summary>
public sealed class ViewPlayUI : PlayGroupUI
{
    enum ViewPlayUIs
    {
        Menu,
        Information,
        Score,
        TurnResult,
        Timer,
        Players,
        Pause,
        Option,
        Max,
    }

    /// <summary>A live match is paused between two pitches. The computer needs no time there, so a request waits for the next one.</summary>
    bool isPauseDue;

    /// <summary>Any other match is paused whenever the menu shows its button.</summary>
    protected override bool canPause => (!gameMgr.isNetworkGame && menuUI.isActive) || base.canPause;

    public override void Init()
    {
        isPauseDue = false;
        InitSlots((int)ViewPlayUIs.Max);
        menuUI = Find<GameMenuUI>((int)ViewPlayUIs.Menu);
        informationUI = Find<GameInformationUI>((int)ViewPlayUIs.Information);
        Find<GameScoreUI>((int)ViewPlayUIs.Score);
        turnResultUI = Find<TurnResultUI>((int)ViewPlayUIs.TurnResult);
        Find<NetMatchTimerUI>((int)ViewPlayUIs.Timer);
        Find<ViewPlayerUI>((int)ViewPlayUIs.Players);
        pauseUI = Find<GamePauseUI>((int)ViewPlayUIs.Pause);
        optionUI = Find<GameOptionUI>((int)ViewPlayUIs.Option);
        Wire();
        menuUI.onTime = _ => gameInterface.OnGamePause();
        menuUI.onDescriptionUI = OnDescriptionUI;
    }

    protected override void AskForPause()
    {
        isPauseDue = !canPause;
        base.AskForPause();
    }

    public override void OnEnter(GameStateType state)
    {
        base.OnEnter(state);
        if (isPauseDue && canPause)
            AskForPause();
    }
}
