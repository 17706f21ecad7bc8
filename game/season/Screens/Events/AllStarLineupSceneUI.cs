/*
 * Lists all pitchers and batters of one all-star team, each with a role, and grades the team's
 * strength. Apply stores the season and lets the base class pick the league; the base then calls
 * SetLineup, at the start and again on each league button. SetLineup fills both lists and sums the
 * power of the same players, so the cards and the figures describe the same team.
 */
using Power = Manage.Power.Utility;

namespace Season;

/// <summary>A league's whole all-star roster, with roles and strength.</summary>
public sealed class AllStarLineupSceneUI : AllStarSceneUI
{
    const int rosterText = 2104002,
        strengthText = 2104003,
        pitchingText = 2104004,
        battingText = 2104005;

    public List<MarkedCardUI> pitchers = [],
        batters = [];
    public Text label_pitcher = null!,
        label_batter = null!;

    public void Apply(SeasonManager sMgr)
    {
        // Must come before ShowLeague, which reads the user's league from it.
        this.sMgr = sMgr;
        unit_title.SetLeftTitle(rosterText);
        ShowLeague();
    }

    protected override void SetLineup(AllStarTeam team, string leagueName)
    {
        var (staff, hitters) = (team.GetLineupPitchers(), team.GetLineupBatters());
        pitchers.Fill(staff, SetPitcherLinup);
        batters.Fill(hitters, SetBatterLinup);
        // Sums the whole staff, not just the starter; the batters' sum likewise includes the
        // reserves.
        int pitching = staff.Sum(player => Power.GetPitcherStatPower(player.pBase));
        int batting = hitters.Sum(player => Power.GetBatterStatPower(player.pBase));
        unit_title.SetTitle(leagueName);
        // The total is graded on a scale of its own and is not derived from the two partial
        // grades.
        unit_title.SetRightTitle(strengthText, GetGradeString(PowerGradeType.All, pitching + batting), pitching + batting);
        UIUtil.SetText(label_pitcher, pitchingText, GetGradeString(PowerGradeType.Pitcher, pitching), pitching);
        UIUtil.SetText(label_batter, battingText, GetGradeString(PowerGradeType.Batter, batting), batting);
    }

    void SetPitcherLinup(MarkedCardUI slot, AllStarPlayer player)
    {
        slot.Apply(player.pBase, sMgr.IsUserSeasonTeam(player.ownTeamTID));
        // For a relief pitcher the lineup number is read as a roster role, which tells relievers
        // apart; others show their position.
        string role =
            player.position == PlayerPosition.RP
                ? Manage.Utility.GetPlayerRosterPositionText((PlayerRosterPosition)player.lineup, true)
                : Manage.Utility.GetPlayerPositionText(player.position, true);
        slot.unit_PlayerCard.SetTags(true, player.position == PlayerPosition.SP, player.lineup, role);
    }

    void SetBatterLinup(MarkedCardUI slot, AllStarPlayer player)
    {
        slot.Apply(player.pBase, sMgr.IsUserSeasonTeam(player.ownTeamTID));
        // Lineup numbers below the limit are starters. A batter whose number equals the limit is
        // already a reserve and gets no position text.
        bool starts = player.lineup < LineupCountDefine.BatterLineupCount;
        slot.unit_PlayerCard.SetTags(
            starts,
            true,
            player.lineup,
            starts ? Manage.Utility.GetPlayerPositionText(player.position, true) : ""
        );
    }

    static string GetGradeString(PowerGradeType type, int power) => Manage.Utility.GetString(Power.GetGradeStringID(type, power));
}
