namespace Season;

/// <summary>The line with the last ten games, the streak, and the records at home and away.</summary>
public sealed class SeasonTeamRankItemUI : SeasonRankRewardPageItemUI
{
    const int recentGames = 10;

    public Text? label_Recent,
        label_Streak,
        label_HomeRecord,
        label_AwayRecord;

    public override void Apply(Team team, PostSeason.Tag tag)
    {
        base.Apply(team, tag);
        SetRecord(label_Recent, Utility.GetRecentMatchResult(team.teamTID, recentGames));
        SetRecord(label_HomeRecord, Utility.GetHomeMatchResult(team.teamTID));
        SetRecord(label_AwayRecord, Utility.GetAwayMatchResult(team.teamTID));
        int streak = team.rankInfo.winContinue;
        UIUtil.SetText(label_Streak, streak > 0 ? 2103017 : 2103018, Math.Abs(streak));
    }

    static void SetRecord(Text? label, (int wins, int losses) record) => UIUtil.SetText(label, 2103019, record.wins, record.losses);
}
