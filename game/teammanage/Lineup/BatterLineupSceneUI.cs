/*
 * Shows the batting line-up with or without the designated hitter and proposes a better one. The
 * isDH switch decides which of the two line-ups is drawn. The automatic proposal works out both
 * and shows the one in view, but its request carries the two together.
 */
using Net;

namespace TeamManage;

/// <summary>The nine starters on the field, and the bench.</summary>
public sealed class BatterLineupSceneUI : LineupPageUI
{
    public GameObject go_WithDH = null!;

    protected override bool isBatter => true;

    public override void Init() => go_WithDH.SetActive(Config.isWithoutDH);

    /// <summary>
    /// Drawn by field position, whatever order Read returns.
    /// </summary>
    protected override List<PlayerBase> Cards() => [.. LineupSlots.Read(true, isDH).OrderBy(static card => card.batterPosition)];

    public void OnClickDH()
    {
        isDH = !isDH;
        ApplyUI();
    }

    public void OnClickChangeIdx() => TeamManageScene.GetPopupUI<BatterOrderChangePopupUI>(PopupType.BatterOrderChange)?.Apply(isDH);

    public override void OnClickAutoLineup()
    {
        var staff = userTeam.roster.GetLineupPitchers();
        // The second line-up is built from the cards of the first plus the first pitcher, so staff
        // must not be empty. If either attempt gives null, a toast ends the action.
        if (
            Lineup.OptimizerUtility.BatterOptimize(userTeam.players.GetBatters(), null, true) is not { } withDH
            || Lineup.OptimizerUtility.BatterOptimize(withDH, staff[0], false) is not { } withoutDH
        )
        {
            ToastPopupUI.Open(114000001);
            return;
        }
        // Both line-ups must match the present ones; a change in the one out of view still counts.
        bool isSame =
            LineupSlots.IsSame(withDH, LineupSlots.Read(true, true), true)
            && LineupSlots.IsSame(withoutDH, LineupSlots.Read(true, false), true);
        // Without any change the action is null, so there is no request to send.
        Propose(
            isDH ? withDH : withoutDH,
            [.. withDH, .. staff],
            isSame ? null : () => GProtocol.OnSend_R_LINEUP_OPTIMIZE_BATTER(withDH, withoutDH)
        );
    }
}
