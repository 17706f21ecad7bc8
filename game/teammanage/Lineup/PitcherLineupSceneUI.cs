/*
 * Shows the user's pitchers and proposes an optimized staff, which reaches the server only through
 * the callback given to Propose.
 */
using Net;

namespace TeamManage;

/// <summary>The rotation and the bullpen.</summary>
public sealed class PitcherLineupSceneUI : LineupPageUI
{
    protected override bool isBatter => false;

    protected override List<PlayerBase> Cards() => userTeam.roster.GetLineupPitchers();

    public override void OnClickAutoLineup()
    {
        if (Lineup.OptimizerUtility.PitcherOptimize(userTeam.players.GetPitchers()) is not { } staff)
        {
            ToastPopupUI.Open(114000001);
            return;
        }
        // The lists are compared as sets of card, index and position, so their order is
        // irrelevant; an equal staff passes null instead of a request.
        bool isSame = LineupSlots.IsSame(staff, Cards(), false);
        Propose(
            staff,
            [.. staff, .. userTeam.players.GetRosterBatters()],
            isSame ? null : () => GProtocol.OnSend_R_LINEUP_OPTIMIZE_PITCHER(staff)
        );
    }
}
