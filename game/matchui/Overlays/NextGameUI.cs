/*
 * Chooses one of three displays after a game: an opponent with a record, the picture of a
 * postseason series, or a line of text. Apply hides all three, then looks up the next match and
 * leaves the postseason to ShowPostSeason; the helpers each turn on just the part they have
 * filled. A case that matches no branch therefore leaves the panel empty.
 */
using Season;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>What follows a season game: the next opponent, the next series, or nothing.</summary>
public sealed class NextGameUI : Component
{
    const int noGameText = 9003005,
        seasonOverText = 9003006,
        headToHeadText = 9000037,
        seriesText = 9003007,
        winsAndLossesText = 9000043;

    public GameObject group_HaveGame = null!;
    public Unit.UnitTeamUI unit_Opponent = null!;
    public Image sprite_NextPostSeason = null!;
    public Text label_RecordTitle = null!,
        label_Record = null!,
        label_Rank = null!,
        label_NoGame = null!;

    public void Apply(bool isWin)
    {
        UIUtil.SetActive(group_HaveGame, false);
        UIUtil.SetActive(sprite_NextPostSeason, false);
        UIUtil.SetActive(label_NoGame, false);
        // Outside season mode next stays null, which makes the opponent null too and leads to the
        // text for no game. Past that check next can't be null.
        var next = Instance.MatchInfo.gameMode == GameMode.Season ? new NextMatchTeam() : null;
        // The opponent in a series stays the same, also when no further game is scheduled.
        if ((next?.series.IsPostSeason() == true ? next.currentOpTeamTID : next?.opTeam?.teamTID) is not { } opponent)
            ShowNoGame(noGameText);
        else if (next!.series == Series.PennantRace)
            ShowOpponent(opponent, headToHeadText, next.GetOpMatchResult(gameMgr.opTeam.teamInfo.teamTID, isWin), next.GetOpTeamRank());
        else if (next.series.IsPostSeason())
            ShowPostSeason(next, opponent, isWin);
    }

    void ShowPostSeason(NextMatchTeam next, int opponent, bool isWin)
    {
        // The result of this game decides what comes: SeasonEnd gives the closing text, None keeps
        // the same opponent with the series record and no rank, and a postseason series gives its
        // picture. On an error only the log is written.
        var series = next.NextSeries(isWin, out bool isError);
        if (isError)
            Tarq.UI.Log.Error("ERORR !!!! ");
        else if (series == Series.SeasonEnd)
            ShowNoGame(seasonOverText);
        else if (series == Series.None)
            ShowOpponent(opponent, seriesText, next.GetPSMatchResult(isWin), "");
        else if (series.IsPostSeason())
        {
            UIUtil.SetImage(
                sprite_NextPostSeason,
                SpriteAtlasType.Season,
                Season.Utility.GetPostSeasonImageNameByTeamTID(series, opponent)
            );
            UIUtil.SetActive(sprite_NextPostSeason, true);
        }
    }

    void ShowNoGame(int stringID) => UIUtil.SetActive(UIUtil.SetText(label_NoGame, stringID), true);

    /// <summary>
    /// The group is turned on last, after its texts are set. A record of 3 wins and 2 losses is
    /// passed to the format in that order.
    /// </summary>
    void ShowOpponent(int teamTID, int titleID, (int wins, int losses) record, string rank)
    {
        unit_Opponent.Apply(teamTID);
        UIUtil.SetText(label_RecordTitle, titleID);
        UIUtil.SetText(label_Record, winsAndLossesText, record.wins, record.losses);
        UIUtil.SetText(label_Rank, rank);
        UIUtil.SetActive(group_HaveGame, true);
    }
}
