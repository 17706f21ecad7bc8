/*
 * Shows one division's standings and lets two tab rows change the league and the division. Init
 * must run before Apply, because it connects the tabs to the handlers through which the list is
 * filled. Apply stores the user's league and division and then selects the matching tabs; each
 * handler replaces one of the two numbers, keeps the other and fills the list again. The clinch
 * tags are worked out per league and kept until the next Apply.
 */
namespace Season;

/// <summary>The standings of one division, chosen by two rows of tabs.</summary>
public abstract class DivisionTableUI : UIBase
{
    const int kestrelText = 2103000,
        ospreyText = 2103001,
        eastText = 2103002,
        centralText = 2103003,
        westText = 2103004;

    public Unit.UnitTabUI unit_LeagueTab = null!,
        unit_DivisionTab = null!;
    public List<SeasonRankRewardPageItemUI> lstItems = [];
    public List<UIs.TagZYW> list_Tag_Explain = [];

    readonly PostSeason.EntryTeamsEx entryTeams = new(1);
    SeasonManager seasonMgr = null!;
    int leagueID,
        divisionID;

    /// <summary>The user's team comes first among equals.</summary>
    public static List<Team> Ranked(SeasonManager sMgr, int league, int division) =>
        [.. sMgr.teamMgr.FindTeams(league, division).OrderBy(team => team.ranking).ThenByDescending(team => team.isUserTeam)];

    public override void Init()
    {
        InitTabs();
        InitTags();
    }

    void InitTabs()
    {
        unit_LeagueTab.SetTabs(kestrelText, ospreyText);
        unit_DivisionTab.SetTabs(eastText, centralText, westText);
        unit_LeagueTab.onSelect = OnSelectLeague;
        unit_DivisionTab.onSelect = OnSelectDivision;
    }

    void InitTags()
    {
        // The legends take consecutive tags from Z on, so their order in the list must follow that
        // of the enum.
        foreach (var (index, legend) in list_Tag_Explain.Index())
            legend.Apply(PostSeason.Tag.Z + index);
    }

    /// <summary>Starts with the user's division.</summary>
    public virtual void Apply(SeasonManager sMgr)
    {
        if (sMgr.userTeam is not { } team)
            return;
        (seasonMgr, leagueID, divisionID) = (sMgr, team.league, team.division);
        // Drops the tags of the last visit, as the standings may have moved since.
        entryTeams.Cleanup();
        unit_LeagueTab.SelectTab(leagueID);
        unit_DivisionTab.SelectTab(divisionID);
    }

    void OnSelectLeague(int league) => SetTeamRankItems(league, divisionID);

    void OnSelectDivision(int division) => SetTeamRankItems(leagueID, division);

    void SetTeamRankItems(int league, int division)
    {
        (leagueID, divisionID) = (league, division);
        // Leagues and divisions count from 1; a 0 in either means there is no table to show.
        if (league == 0 || division == 0)
            return;
        // Changing only the division reuses the league's tags.
        if (!entryTeams.IsValid(league))
            entryTeams.Refresh(seasonMgr, league);
        lstItems.Fill(Ranked(seasonMgr, league, division), (row, team) => row.Apply(team, entryTeams.GetEntryTag(team.teamTID, league)));
    }
}

/// <summary>The standings with each team's recent form.</summary>
public sealed class SeasonTeamRankingUI : DivisionTableUI;
