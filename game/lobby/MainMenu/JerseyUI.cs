namespace MainMenu;

/// <summary>Name and number on the back of the lobby's player: those of the best starting batter.</summary>
public sealed class JerseyUI : Component
{
    public Text text_Name = null!, text_Number = null!;

    public void Apply(User.Team team)
    {
        var star = team.roster.GetLineupBatters().Take(LineupCountDefine.BatterLineupCount).MaxBy(static p => p.overall)?.playerData;
        UIUtil.SetText(text_Name, star?.uniformBackName ?? "");
        UIUtil.SetText(text_Number, star?.backNO.ToString() ?? "");
        if (team.team is not { } row) return;
        var color = Manage.Utility.GetTeamColor(row.teamSubColorTID);
        UIUtil.SetColor(text_Name, color);
        UIUtil.SetColor(text_Number, color);
    }
}
