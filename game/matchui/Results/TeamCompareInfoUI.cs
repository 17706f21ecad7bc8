/*
 * Shows one team's name box, its starter and the mark of the user's own team. Apply stores
 * isMyTeam before anything else, as the mark and SetActiveLineupBtn depend on it. SetStarter can
 * also be called alone to change just the pitcher.
 */
using Match;

/// <summary>One team of a coming match, with its starter.</summary>
public sealed class TeamCompareInfoUI : UIBase
{
    public PlayerCard_Small cardPrefeb = null!;
    public Unit.UnitTeamUI unit_Team = null!;
    public GameObject obj_isMyTeam = null!,
        obj_LineupBtn = null!;

    bool isMyTeam;

    public void Apply(TeamInfo team)
    {
        isMyTeam = team.myTeam;
        SetTeamInfo(team);
        unit_Team.Apply(team.teamTID);
    }

    void SetTeamInfo(TeamInfo team)
    {
        SetStarter(team.startPitcher);
        UIUtil.SetActive(obj_isMyTeam, isMyTeam);
    }

    public void SetStarter(PlayerBase? card)
    {
        // Null leaves the card that is already shown.
        if (card != null)
            cardPrefeb.SetPlayer(card);
    }

    public void SetActiveLineupBtn(bool isActive) => UIUtil.SetActive(obj_LineupBtn, isActive && isMyTeam);

    public void OnClickLineupBtn() => User.UserLineupPopupUI.Open(UserInfo.Inst.team);
}
