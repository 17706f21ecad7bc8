/*
 * Holds three pages of statistics behind tabs and fills them for one mode at a time. Init prepares
 * the two player tables and names the tabs. Apply sets the title, goes back to the team tab and
 * fills all three pages, so a tab needs no loading of its own. OnClose clears the team's list of
 * games.
 */
namespace Versus;

/// <summary>The season's statistics of either mode: the team's, its batters' and its pitchers'.</summary>
public sealed class VersusRecordPopupUI : PopupUI
{
    const int leaguePlayStatsText = 2001400,
        teamText = 2001401,
        battersText = 2001402,
        pitchersText = 2001403,
        rankedStatsText = 2001424;

    /// <summary>
    /// The ids of the tabs. They start at 1, while the slots in SetTab start at 0, and SelectTab
    /// takes the id.
    /// </summary>
    const int teamTab = 1,
        batterTab = 2,
        pitcherTab = 3;

    public Unit.UnitTabUI unitTabUI = null!;
    public VersusRecordTeamUI teamUI = null!;
    public VersusRecordBatterUI batterUI = null!;
    public VersusRecordPitcherUI pitcherUI = null!;

    protected override int titleTID => 2001400;

    public override void Init()
    {
        base.Init();
        // The player tables need Init before Apply, because it sets their row callback and first
        // sort column.
        batterUI.Init();
        pitcherUI.Init();
        SetStatic();
    }

    void SetStatic()
    {
        unitTabUI.SetTab(0, teamTab, teamText);
        unitTabUI.SetTab(1, batterTab, battersText);
        unitTabUI.SetTab(2, pitcherTab, pitchersText);
    }

    public void Apply(bool isAction)
    {
        // Replaces the title from titleTID, which is the one for league play, when the mode is
        // ranked.
        uiFrame.SetTitle(isAction ? rankedStatsText : leaguePlayStatsText);
        unitTabUI.SelectTab(teamTab);
        teamUI.Apply(isAction);
        batterUI.Apply(isAction);
        pitcherUI.Apply(isAction);
    }

    public override void OnClose()
    {
        // Gives the rows back to their pool before the popup closes.
        teamUI.ClearList();
        base.OnClose();
    }
}
