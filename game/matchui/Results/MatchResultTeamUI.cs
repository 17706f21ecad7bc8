/*
 * Apply draws the team and SetUser the person behind it. Neither calls the other, so the owner has
 * to call both.
 */
using Match;

/// <summary>A team beside the final score, with the user who manages it.</summary>
public sealed class MatchResultTeamUI : Component
{
    public Unit.UnitTeamUI unit_Team = null!;
    public GameObject go_MyTeam = null!,
        go_AwayHome = null!,
        go_User = null!;
    public Image image_Flag = null!;
    public Text uiLabel_Level = null!,
        uiLabel_Name = null!;

    public void Apply(TeamInfo team, bool isAllStar)
    {
        unit_Team.Apply(team.teamTID);
        // In an all-star game the user's mark stays off even for the user's own team, as does the
        // away or home mark.
        UIUtil.SetActive(go_MyTeam, team.isUserTeam && !isAllStar);
        UIUtil.SetActive(go_AwayHome, !isAllStar);
    }

    public void SetUser(TeamInfo? team)
    {
        UIUtil.SetActive(go_User, team != null);
        // Null only hides the group, whose flag, level and name stay as they were.
        if (team == null)
            return;
        UIUtil.SetImage(image_Flag, Manage.Utility.GetSpriteAtlas("Flag"), Manage.Utility.GetNationIconName(team.countryCode));
        UIUtil.SetText(uiLabel_Level, Manage.Utility.GetUserLevel(team.userLevel));
        UIUtil.SetText(uiLabel_Name, team.teamName);
    }
}
