using Tarq.UI;

namespace Season;

/// <summary>The bracket. Its boxes are listed in the order of the postseason's series.</summary>
public sealed class SeasonPSMatchupUI : UIBase
{
    public List<SeasonPSSeriesBoxUI> boxes = [];
    public GameObject go_ChampionTeam = null!;
    public Unit.UnitTeamUI unit_ChampionTeam = null!;
    public UISprite sprite_ChampLine = null!;

    public void Apply(SeasonManager sMgr)
    {
        foreach (var (box, series) in boxes.Zip(sMgr.postSeason.schedules))
        {
            box.Apply(series, sMgr);
            if (series.seriesType == Series.PostSeason_S)
                SetChampionTeam(series);
        }
    }

    void SetChampionTeam(PostSeasonSchedule final)
    {
        var champion = final.isSeriesEnding ? TeamInfoTBL.GetData(final.winTeamTID) : null;
        sprite_ChampLine.SetColorOption(champion?.leagueID ?? 0);
        UIUtil.SetActive(go_ChampionTeam, champion != null);
        unit_ChampionTeam.Apply(champion);
    }
}

/// <summary>A series in the bracket, with the line on which its winner goes on.</summary>
public sealed class SeasonPSSeriesBoxUI : Component
{
    /// <summary>Upper and lower; in the final, left and right.</summary>
    public List<SeasonPSMatchupTeamUI> unit_MatchupTeam = [];
    public List<UISprite> sprite_Line = [];

    /// <summary>Between the finalists' wins.</summary>
    public Image? sprite_Dash;

    public void Apply(PostSeasonSchedule series, SeasonManager sMgr)
    {
        // In the final the two leagues stand side by side: on top means on the left there.
        bool isSecondOnTop = series.seriesType switch
        {
            Series.PostSeason_S => LeagueOf(series.firstTeam) == 2 || LeagueOf(series.secondTeam) == 1,
            Series.PostSeason_A => false,
            _ => true,
        };
        unit_MatchupTeam[isSecondOnTop ? 1 : 0].Apply(series.firstTeam, series, sMgr);
        unit_MatchupTeam[isSecondOnTop ? 0 : 1].Apply(series.secondTeam, series, sMgr);
        UIUtil.SetActive(sprite_Dash, series.isSeriesEnable);
        SetLine(series.isSeriesEnding);
    }

    /// <summary>A decided series lights its line.</summary>
    void SetLine(bool isDecided) => sprite_Line.ForEach(line => line.SetColorOption(isDecided ? 1 : 0));

    static int LeagueOf(PostSeasonSchedule.TEAM slot) => slot.teamTID > 0 ? TeamInfoTBL.GetData(slot.teamTID)?.leagueID ?? 0 : 0;
}

/// <summary>A team of a series with its wins. The loser fades.</summary>
public sealed class SeasonPSMatchupTeamUI : Component
{
    const float loserAlpha = 0.3f;

    public CanvasGroup canvasGroup_Team = null!;
    public Unit.UnitTeamUI unit_Team = null!;
    public UILabel label_WinRecord = null!;
    public GameObject sprite_MY = null!;

    public void Apply(PostSeasonSchedule.TEAM slot, PostSeasonSchedule series, SeasonManager sMgr)
    {
        // A slot that waits for a winner has a key below 0 in place of a team.
        bool hasTeam = slot.teamTID > 0;
        bool isWinner = series.isSeriesEnding && series.winTeamTID == slot.teamTID;
        UIUtil.SetActive(unit_Team, hasTeam);
        if (hasTeam)
            unit_Team.Apply(slot.teamTID);
        UIUtil.SetActive(sprite_MY, slot.teamTID == sMgr.userTeamTID && series.seriesType == sMgr.seriesType);
        SetWinRecord(series.isSeriesEnable || series.isSeriesEnding ? slot.winCount.ToString() : "", isWinner);
        SetWinTeam(isWinner || !series.isSeriesEnding);
    }

    void SetWinRecord(string wins, bool isWinner)
    {
        UIUtil.SetText(label_WinRecord, wins);
        label_WinRecord.SetColorOption(isWinner ? 1 : 0);
    }

    void SetWinTeam(bool isStillIn) => UIUtil.SetAlpha(canvasGroup_Team, isStillIn ? 1 : loserAlpha);
}

/// <summary>The bracket alone.</summary>
public sealed class SeasonPSMatchupPopupUI : PopupUI
{
    public SeasonPSMatchupUI uiMatchup = null!;

    protected override int titleTID => 2103026;

    public void Apply(SeasonManager sMgr) => uiMatchup.Apply(sMgr);
}
