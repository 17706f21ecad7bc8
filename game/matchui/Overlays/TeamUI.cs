/*
 * Shows a team in two tiers: the score and the batting mark are written at each Apply, while name,
 * colors and user mark are redrawn only when the team's TID differs from shownTeamTID.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>One team in a score display. Each layout binds the parts that it shows.</summary>
public sealed class TeamUI : Component
{
    public Unit.UnitTeamUI? unit_Team;
    public Image? sprite_MainColor,
        sprite_ScoreBG;
    public GameObject? go_UserMark,
        go_Attack;
    public Text? label_Score,
        label_UserName;

    /// <summary>How much of the team's color lies behind its score.</summary>
    public float scoreAlpha = 64 / 255f;

    int shownTeamTID;

    static int ScoreOf(Team team) => team == gameMgr.awayTeam ? gameInfo.awayScore : gameInfo.homeScore;

    public void Apply(Team team)
    {
        if (shownTeamTID != team.teamInfo.teamTID)
            SetTeam(team);
        UIUtil.SetActive(go_Attack, team == attackTeam);
        SetNumber(label_Score, ScoreOf(team));
    }

    void SetTeam(Team team)
    {
        if (TeamInfoTBL.GetData(team.teamInfo.teamTID) is not { } row)
            return;
        // Set only once the table row is found, so that a team without one is looked up again at
        // the next Apply.
        shownTeamTID = row.teamTID;
        unit_Team?.Apply(row);
        var color = Manage.Utility.GetTeamColor(row.teamMainColorTID);
        // Takes the hue of the team but keeps the alpha the image already has; the score
        // background gets scoreAlpha instead.
        UIUtil.SetColor(sprite_MainColor, color.WithAlpha(sprite_MainColor?.color.a ?? 1));
        UIUtil.SetColor(sprite_ScoreBG, color.WithAlpha(scoreAlpha));
        UIUtil.SetActive(go_UserMark, team.isMyTeam);
        UIUtil.SetText(label_UserName, UserName(team));
    }
}
