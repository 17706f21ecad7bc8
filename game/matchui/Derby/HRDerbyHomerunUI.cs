/*
 * Shows the batting team and the distance when a hit is a home run.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The banner of a home run. Its distance is always in feet.</summary>
public sealed class HRDerbyHomerunUI : DerbyPanel
{
    const int feetText = 9000065;

    public Unit.UnitTeamUI teamUnitUI = null!;
    public Text label_Distance = null!;

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.Hit && gameInfo.hitResult == HitResult.Homerun;

    protected override void Apply(HRDerby derby)
    {
        teamUnitUI.Apply(attackTeam.teamInfo.teamTID);
        // The cast drops the fraction: 120 meters are 393.7 feet and show as 393.
        UIUtil.SetText(label_Distance, feetText, (int)MatchUtility.ConvertMeterToFt(gameInfo.impactDistance));
    }
}
