/*
 * Shows the flag, emblem and name of the user's team, with the score of its final.
 * SeasonResultSceneUI calls Apply for a finalist and tells the champion from the loser through
 * isChampion, which changes just the title. If the team is not in the table, the panel keeps what
 * it had.
 */
using static Manage.Utility;

namespace Season;

/// <summary>The flag of a team that has won its league, or the title, and the score of its final.</summary>
public sealed class SeasonWinnerUI : Component
{
    const int championText = 2112903,
        pennantText = 115141001,
        finalText = 115141002;

    public Image sprite_Flag = null!;
    public Unit.UnitTeamUI unit_Emblem = null!;
    public Text text_Title = null!,
        text_Team = null!,
        text_Series = null!;

    public void Apply(SeasonManager sMgr, bool isChampion)
    {
        if (TeamInfoTBL.GetData(sMgr.userTeamTID) is not { } team)
            return;
        // The sprite is found by the team's two colors, so the atlas needs one of that exact name.
        // Pure red and white give "pennant #FF0000 #FFFFFF".
        UIUtil.SetImage(sprite_Flag, SpriteAtlasType.Season, $"pennant {SeasonView.Colors(team)}");
        unit_Emblem.Apply(team);
        UIUtil.SetText(text_Title, isChampion ? championText : pennantText);
        UIUtil.SetText(text_Team, GetTeamNameString(team.teamTID, false));
        UIUtil.SetText(text_Series, GetFinalText(sMgr));
    }

    static string GetFinalText(SeasonManager sMgr)
    {
        if (sMgr.postSeason.FindScheduleByUserMatch(Series.PostSeason_S) is not { } final)
            return "";
        var (wins, losses) = Utility.GetUserSeriesMatchResult(Series.PostSeason_S);
        // The user's team may stand on either side of the schedule, so the opponent is whichever
        // side is not his.
        int opponent = final.firstTeam.isUserTeam ? final.secondTeamTID : final.firstTeamTID;
        return GetStringFormat(finalText, wins, losses, GetTeamNameString(opponent));
    }
}
