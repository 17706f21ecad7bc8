namespace Match.UI;

/// <summary>The banner of a home run, while the ball flies.</summary>
public sealed class HRDerbyHomerunUI : DerbyPanel
{
    public Unit.UnitTeamUI teamUnitUI = null!;
    public Text label_Distance = null!;

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.Hit && isHomerun;

    protected override void Apply(HRDerby derby)
    {
        teamUnitUI.Apply(Hud.attackTeam.teamInfo.teamTID);
        UIUtil.SetText(label_Distance, MatchUtility.GetHomerunDistanceForUI(true));
    }
}
