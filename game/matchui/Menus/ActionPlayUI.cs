/*
 * Puts together the panels of a played match and connects the player change to the pause. Init
 * makes the slots, finds the panels, and only then sets the callbacks on them. From the pause
 * panel the user opens the player change, which counts as a popup while it is active.
 */
namespace Match.UI;

/// <summary>The display of a match that the user plays.</summary>
public sealed class ActionPlayUI : PlayGroupUI
{
    enum ActionPlayUIs
    {
        Menu,
        Information,
        Score,
        PlayerCompare,
        TurnResult,
        Timer,
        IdleWarning,
        Pause,
        PlayerChange,
        Option,
        Max,
    }

    PlayerChangeUI playerChangeUI { get; set; } = null!;

    protected override bool hasPopup => base.hasPopup || playerChangeUI.isActive;

    public override void Init()
    {
        InitSlots((int)ActionPlayUIs.Max);
        menuUI = Find<GameMenuUI>((int)ActionPlayUIs.Menu);
        informationUI = Find<GameInformationUI>((int)ActionPlayUIs.Information);
        // Panels whose result is dropped need no field: Find has registered them, and the match's
        // states reach them that way.
        Find<GameScoreUI>((int)ActionPlayUIs.Score);
        Find<PlayerCompareUI>((int)ActionPlayUIs.PlayerCompare);
        turnResultUI = Find<TurnResultUI>((int)ActionPlayUIs.TurnResult);
        Find<NetMatchTimerUI>((int)ActionPlayUIs.Timer);
        Find<IdleWarningUI>((int)ActionPlayUIs.IdleWarning);
        pauseUI = Find<GamePauseUI>((int)ActionPlayUIs.Pause);
        playerChangeUI = Find<PlayerChangeUI>((int)ActionPlayUIs.PlayerChange);
        optionUI = Find<GameOptionUI>((int)ActionPlayUIs.Option);
        Wire();
        menuUI.onDescriptionUI = OnDescriptionUI;
        pauseUI.onPlayerChange = OnChangePlayer;
        playerChangeUI.onTime = OnTime;
    }

    void OnChangePlayer()
    {
        playerChangeUI.SetActive(true);
        playerChangeUI.Apply();
    }

    public override void OnPauseClose()
    {
        // The player change is opened from the pause, so it must not outlast it.
        base.OnPauseClose();
        playerChangeUI.SetActive(false);
    }
}
