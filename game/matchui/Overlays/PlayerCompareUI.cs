/*
 * Fills the score line, the situation display and the blocks of batter and pitcher on entering the
 * compare state, all from the current game info.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The batter against the pitcher, before the first pitch of an at-bat.</summary>
public sealed class PlayerCompareUI : StatePanel
{
    const int winsAndLossesText = 2102023;

    public PlayerBlockUI batterUI = null!,
        pitcherUI = null!;
    public SituationUI situation = null!;
    public Text label_Score = null!;

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.PlayerCompare;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        // While the panel stays hidden, its texts are left as they were.
        if (!isActive)
            return;
        situation.Apply();
        UIUtil.SetText(label_Score, winsAndLossesText, gameInfo.awayScore, gameInfo.homeScore);
        batterUI.Apply();
        pitcherUI.Apply();
    }
}
