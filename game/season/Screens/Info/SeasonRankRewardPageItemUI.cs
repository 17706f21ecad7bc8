/*
 * Writes one team's rank, wins, losses, win rate and games behind into a row, and marks the row if
 * the team is the user's. The figures come ready from the team's rankInfo. Subclasses extend Apply
 * to add columns.
 */
using static Season.SeasonView;

namespace Season;

/// <summary>A team's line in the standings, on whichever page.</summary>
public class SeasonRankRewardPageItemUI : UIBase
{
    public Image image_MY = null!;
    public Unit.UnitTeamUI unit_Team = null!;

    /// <summary>The leader's is lit.</summary>
    public Tarq.UI.UILabel label_Rank = null!;
    public Text label_Win = null!,
        label_Lose = null!,
        label_GB = null!;
    public Text? label_WinRate;
    public UIs.TagZYW? unit_tagZYW;

    public virtual void Apply(Team team, PostSeason.Tag tag)
    {
        var line = team.rankInfo;
        unit_Team.Apply(team.teamTID);
        // Rows whose layout has no tag leave this field null and skip it.
        unit_tagZYW?.Apply(tag);
        SetNumber(label_Rank, line.ranking);
        label_Rank.SetColorOption(line.ranking == 1 ? 1 : 0);
        SetNumber(label_Win, line.winCount);
        SetNumber(label_Lose, line.loseCount);
        UIUtil.SetText(label_WinRate, RecordCalc.AverageString(line.winRate));
        // A team level with the leader shows the blank mark instead of 0.0; one and a half games
        // behind shows 1.5.
        UIUtil.SetText(label_GB, line.gameBehind > 0 ? $"{line.gameBehind:F1}" : nothing);
        SetUserMarking(this, image_MY, team.isUserTeam);
    }
}
