using static Season.SeasonView;

namespace Season;

/// <summary>A team's line in the standings.</summary>
public class SeasonRankRewardPageItemUI : UIBase
{
    public Image image_MY = null!;
    public Unit.UnitTeamUI unit_Team = null!;
    public Text label_Rank = null!,
        label_Win = null!,
        label_Lose = null!,
        label_GB = null!;
    public Text? label_WinRate;
    public UIs.TagZYW? unit_tagZYW;

    public virtual void Apply(Team team, PostSeason.Tag tag)
    {
        var line = team.rankInfo;
        unit_Team.Apply(team.teamTID);
        unit_tagZYW?.Apply(tag);
        SetNumber(label_Rank, line.ranking);
        SetNumber(label_Win, line.winCount);
        SetNumber(label_Lose, line.loseCount);
        UIUtil.SetText(label_WinRate, RecordCalc.AverageString(line.winRate));
        UIUtil.SetText(label_GB, line.gameBehind > 0 ? $"{line.gameBehind:F1}" : nothing);
        SetUserMarking(this, image_MY, team.isUserTeam);
    }
}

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
