/*
 * Holds the batting side's runner controls and minimap in two slots. Init fills them, SetActive
 * shows the group in play states while the user bats, and OnUpdate passes the state on to both.
 * DefenderUI uses the same test of play states for the other side.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>What the batting side sees while the ball is in play.</summary>
public sealed class RunnerUI : MatchUIs
{
    RunnerControlUI runCtrlUI { get; set; } = null!;
    MiniMapUI minimapUI { get; set; } = null!;

    public override void Init()
    {
        InitSlots(2);
        runCtrlUI = Find<RunnerControlUI>(0);
        minimapUI = ActiveUI<MiniMapUI>(1, "MinimapUI")!;
    }

    /// <summary>
    /// The ranges rely on the order of GameStateType; a state inserted within one of them counts as
    /// play for both sides.
    /// </summary>
    public static bool IsPlayState(GameStateType state) =>
        state
            is GameStateType.Ready2Hit
                or (>= GameStateType.ThrowWait and <= GameStateType.ThrowEnd)
                or (>= GameStateType.Control and <= GameStateType.TurnEnd);

    public override void SetActive(GameStateType state) => SetActive(IsPlayState(state) && isBatting);

    public override void OnUpdate(GameStateType state)
    {
        // Runs before the panels' own update, so that a changed option is taken into account
        // first.
        runCtrlUI.FollowOptions(state);
        base.OnUpdate(state);
    }
}
