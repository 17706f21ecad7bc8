/*
 * Extends the common standings line with form and venue records, which it asks Utility for by team
 * number. The streak comes from the team's rankInfo as one signed number.
 */
namespace Season;

/// <summary>The line with the last ten games, the streak, and the records at home and away.</summary>
public sealed class SeasonTeamRankItemUI : SeasonRankRewardPageItemUI
{
    const int recentGames = 10;

    const int winsInRowText = 2103017,
        lossesInRowText = 2103018,
        recordText = 2103019;

    public Text? label_Recent,
        label_Streak,
        label_HomeRecord,
        label_AwayRecord;

    public override void Apply(Team team, PostSeason.Tag tag)
    {
        // The base fills the shared columns and the user's marking.
        base.Apply(team, tag);
        SetRecord(label_Recent, Utility.GetRecentMatchResult(team.teamTID, recentGames));
        SetRecord(label_HomeRecord, Utility.GetHomeMatchResult(team.teamTID));
        SetRecord(label_AwayRecord, Utility.GetAwayMatchResult(team.teamTID));
        int streak = team.rankInfo.winContinue;
        // The sign picks the text and the number is shown without it: -3 becomes three losses in a
        // row.
        UIUtil.SetText(label_Streak, streak > 0 ? winsInRowText : lossesInRowText, Math.Abs(streak));
    }

    static void SetRecord(Text? label, (int wins, int losses) record) => UIUtil.SetText(label, recordText, record.wins, record.losses);
}
