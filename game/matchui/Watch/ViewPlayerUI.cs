/*
 * Shows both player cards at Ready2Hit and during the throw states, unless the turn is a strikeout
 * or walk, and refills them on entry.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Pitcher and batter in the corners of a watched match.</summary>
public sealed class ViewPlayerUI : StatePanel
{
    public PlayerBlockUI pitcherBlock = null!,
        batterBlock = null!;

    protected override bool IsShownIn(GameStateType state) =>
        state is GameStateType.Ready2Hit or (>= GameStateType.ThrowWait and <= GameStateType.ThrowEnd) && !isStrikeoutOrWalk;

    public override void OnEnter(GameStateType state)
    {
        bool wasShown = isActive;
        SetActive(state);
        // A panel that was hidden is filled in whatever state shows it; one already up, only at
        // the states listed.
        if (!isActive || wasShown && state is not (GameStateType.Ready2Hit or GameStateType.Throw or GameStateType.Hit))
            return;
        pitcherBlock.Apply();
        batterBlock.Apply();
    }
}
