using static Season.SeasonView;

namespace Season;

/// <summary>A team's line in the standings. A wide one also has its last ten games, its streak, and its records at home and away.</summary>
public sealed class SeasonTeamRankItemUI : UIBase
{
    const int recentGames = 10;

    public Image image_MY = null!;
    public Unit.UnitTeamUI unit_Team = null!;
    public Text label_Rank = null!,
        label_Win = null!,
        label_Lose = null!,
        label_GB = null!;
    public Text? label_WinRate,
        label_Recent,
        label_Streak,
        label_HomeRecord,
        label_AwayRecord;
    public UIs.TagZYW? unit_tagZYW;

    public void Apply(Team team, PostSeason.Tag tag)
    {
        var line = team.rankInfo;
        unit_Team.Apply(team.teamTID);
        unit_tagZYW?.Apply(tag);
        SetNumber(label_Rank, line.ranking);
        SetNumber(label_Win, line.winCount);
        SetNumber(label_Lose, line.loseCount);
        UIUtil.SetText(label_WinRate, RecordCalc.AverageString(line.winRate));
        UIUtil.SetText(label_GB, line.gameBehind > 0 ? $"{line.gameBehind:F1}" : nothing);
        SetRecord(label_Recent, Utility.GetRecentMatchResult(team.teamTID, recentGames));
        SetRecord(label_HomeRecord, Utility.GetHomeMatchResult(team.teamTID));
        SetRecord(label_AwayRecord, Utility.GetAwayMatchResult(team.teamTID));
        UIUtil.SetText(label_Streak, line.winContinue > 0 ? 2103017 : 2103018, Math.Abs(line.winContinue));
        SetUserMarking(this, image_MY, team.isUserTeam);
    }

    static void SetRecord(Text? label, (int wins, int losses) record) => UIUtil.SetText(label, 2103019, record.wins, record.losses);
}
