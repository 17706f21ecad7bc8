/*
 * Fills the division table through the base class, then adds whether the user's team has reached
 * the postseason, its place in its division and the reward for that place; without a user team it
 * stops after the table.
 */
namespace Season;

/// <summary>The final standings, and what the user's place pays.</summary>
public sealed class TeamRankRewardPageUI : DivisionTableUI
{
    const int qualifiedText = 2102136,
        missedText = 2102137,
        rankText = 2102138;

    public Text label_Msg = null!,
        label_MyTeamRank = null!;
    public SeasonRewardUI unit_Reward = null!;

    public override void Apply(SeasonManager sMgr)
    {
        base.Apply(sMgr);
        if (sMgr.userTeam is not { } team)
            return;
        UIUtil.SetText(label_Msg, sMgr.seasonInfo.isHasPostSeason ? qualifiedText : missedText);
        UIUtil.SetText(label_MyTeamRank, rankText, SeasonView.Division(team), team.ranking);
        unit_Reward.SetRegularReward(sMgr.difficulty, team.ranking);
    }
}
