/*
 * Completes the shared batting controls with the buttons of a normal at-bat. Init runs the base
 * set-up, finds the button panel and connects its callbacks, so that a press can change the stick,
 * the bat and the hint. The class also decides in which states the controls are up and which hint
 * is shown, and recenters the aim when the strike zone is resized.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The controls of an at-bat: the stick aims the bat, the buttons do the rest.</summary>
public sealed class BatterUI : BattingGroupUI
{
    const int readyHint = 112000013,
        autoReadyHint = 112000014,
        followHint = 112000015;

    BatterControlUI batterControlUI { get; set; } = null!;

    /// <summary>
    /// The follow tip gives way to the lift tip from the sixth counted pitch on.
    /// </summary>
    protected override int swingHint => hint.isHalfLearned ? liftHint : followHint;

    public override void Init()
    {
        // Has to come first: it sets up the slots that Find uses and the bat that the callbacks
        // reach.
        base.Init();
        batterControlUI = Find<BatterControlUI>((int)MatchUI.ControlButton);
        batterControlUI.onRefreshContact = OnRefreshContact;
        batterControlUI.onSwingJoystickSetEanble = OnSwingJoystickSetEanble;
        batterControlUI.onBuntIndicaterSetActive = OnBuntIndicaterSetActive;
        gameInterface.AttachDelegate("OnResizeStrikeZone", OnCamChange);
    }

    protected override bool IsShownIn(GameStateType state) =>
        state switch
        {
            GameStateType.Ready2Hit or (>= GameStateType.ThrowWait and <= GameStateType.ThrowEnd) => true,
            GameStateType.TurnEnd => gameInfo is { isSteal: true, isHit: false, isFoul: false },
            _ => false,
        };

    protected override void ShowHint(GameStateType state)
    {
        if (state == GameStateType.Ready2Hit)
            hint.Show(gameMgr.isAutoContact ? autoReadyHint : readyHint);
        else
            base.ShowHint(state);
    }

    void OnBuntIndicaterSetActive(GameStateType state) => batterIndicatorUI.SetActive(state);

    void OnCamChange(object?[] args)
    {
        strikeZoneUI.Refresh();
        // Goes before Refresh, which places the bat relative to the zone position that Reposition
        // stores.
        batterIndicatorUI.Reposition();
        batterIndicatorUI.Refresh(Vector2.Zero);
    }
}
