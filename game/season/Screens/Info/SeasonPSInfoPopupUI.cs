/*
 * Builds the postseason popup from three tabbed pages that share one season manager. Apply fills
 * every page up front, so changing tabs needs no further data, and then opens the first tab. The
 * overview page adds the current series to the part it inherits, and the same series block also
 * heads the page with the single games.
 */
namespace Season;

/// <summary>The postseason: overview, the user's series and the bracket.</summary>
public sealed class SeasonPSInfoPopupUI : SeasonTabPopupUI
{
    const int overviewText = 2102001,
        seriesText = 2102046,
        bracketText = 2102047;

    public SeasonPSInfoViewUI uiInfo = null!;
    public SeasonPSSeriesUI uiSeries = null!;
    public SeasonPSMatchupUI uiMatchup = null!;

    protected override int titleTID => 2102000;
    protected override (int, UIBase)[] pages => [(overviewText, uiInfo), (seriesText, uiSeries), (bracketText, uiMatchup)];

    public void Apply(SeasonManager sMgr, Action? onResetSeason)
    {
        // The popup only passes this on; the overview's reset button invokes it.
        uiInfo.onResetSeason = onResetSeason;
        uiInfo.Apply(sMgr);
        uiSeries.Apply(sMgr);
        uiMatchup.Apply(sMgr);
        uiTabs.SelectTab(firstTab);
    }
}

/// <summary>The overview with the user's current series.</summary>
public sealed class SeasonPSInfoViewUI : SeasonInfoViewUI
{
    public SeriesInfoUI unit_SeriesInfo = null!;

    public void Apply(SeasonManager sMgr)
    {
        // Without a user team the difficulty, rank and rewards are left as they were, but the
        // series block is still filled.
        if (sMgr.userTeam is { } team)
            Apply(sMgr.difficulty, team);
        unit_SeriesInfo.Apply(sMgr);
    }
}

/// <summary>The current stage with its emblem, and the user's wins and losses in it.</summary>
public sealed class SeriesInfoUI : Component
{
    const int winsAndLossesText = 2005003;

    public Text text_Series = null!,
        text_Result = null!;
    public Image sprite_Series = null!;

    public void Apply(SeasonManager sMgr)
    {
        UIUtil.SetText(text_Series, Utility.GetSeriesName(sMgr.seriesType, false));
        UIUtil.SetText(text_Result, SeasonView.SeriesRecord(winsAndLossesText, sMgr.seriesType));
        SeasonView.SetSeriesImage(sprite_Series, sMgr.seriesType, sMgr.userTeamTID);
    }
}
