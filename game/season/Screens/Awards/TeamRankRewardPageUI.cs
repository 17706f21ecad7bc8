namespace Season;

/// <summary>The final standings, and what the user's place pays.</summary>
public sealed class TeamRankRewardPageUI : DivisionTableUI
{
    public Text label_Msg = null!,
        label_MyTeamRank = null!;
    public SeasonRewardUI unit_Reward = null!;

    public override void Apply(SeasonManager sMgr)
    {
        base.Apply(sMgr);
        if (sMgr.userTeam is not { } team)
            return;
        UIUtil.SetText(label_Msg, sMgr.seasonInfo.isHasPostSeason ? 2102136 : 2102137);
        UIUtil.SetText(label_MyTeamRank, 2102138, SeasonView.Division(team), team.ranking);
        unit_Reward.SetRegularReward(sMgr.difficulty, team.ranking);
    }
}
