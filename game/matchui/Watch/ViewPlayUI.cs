/*
 * Sets up the panels of a watched match: Init prepares the slots, finds each panel by its index,
 * and calls Wire after the shared fields are filled.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The display of a match that the user watches.</summary>
public sealed class ViewPlayUI : PlayGroupUI
{
    /// <summary>
    /// The order gives the slot indexes, 0 to 7, and Max their number, so a new panel has to stand
    /// before Max.
    /// </summary>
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

    public override void Init()
    {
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
        menuUI.onDescriptionUI = OnDescriptionUI;
    }
}
