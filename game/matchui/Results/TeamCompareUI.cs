/*
 * Sets the two teams of a match side by side, each with a TeamCompareInfoUI box and a power
 * display. Apply stores both teams, writes the captions, fills the sides and hides the lineup
 * buttons. Refresh later reads the stored teams again, so it needs an earlier Apply to have
 * something to show.
 */
using Match;

/// <summary>The two teams of a coming match with their starters and their strength: the visitors left, the home team right.</summary>
public sealed class TeamCompareUI : UIBase
{
    const int awayText = 1600002,
        homeText = 1600003,
        starterText = 1600004,
        teamStrengthText = 1600008;

    static readonly UIResc uiResc = new("UIs/MatchStart", "TeamCompareUI");
    /// <summary>
    /// The position is the index in unit_Strings, so the order here must match the layout.
    /// </summary>
    static readonly int[] captions = [awayText, starterText, homeText, starterText, teamStrengthText, teamStrengthText];

    public Unit.UnitStringUI unit_Strings = null!;
    public TeamCompareInfoUI left_TeamCompareUI = null!,
        right_TeamCompareUI = null!;
    public Unit.UnitPowerUI left_TeamPowerUI = null!,
        right_TeamPowerUI = null!;

    TeamInfo? leftTeamInfo,
        rightTeamInfo;

    public static TeamCompareUI? Load(GameObject? parents) => parents == null ? null : MakeUI<TeamCompareUI>(parents, uiResc);

    public void Apply(TeamInfo? leftTeamInfo, TeamInfo? rightTeamInfo)
    {
        (this.leftTeamInfo, this.rightTeamInfo) = (leftTeamInfo, rightTeamInfo);
        SetString();
        SetMatchData();
        // Comes with each Apply, so a caller who wants the button must ask for it afterwards.
        SetActiveLineupBtn(false);
    }

    void SetString()
    {
        for (int i = 0; i < captions.Length; i++)
            unit_Strings.SetString(i, captions[i]);
    }

    void SetMatchData()
    {
        SetSide(left_TeamCompareUI, left_TeamPowerUI, leftTeamInfo);
        SetSide(right_TeamCompareUI, right_TeamPowerUI, rightTeamInfo);
    }

    static void SetSide(TeamCompareInfoUI box, Unit.UnitPowerUI power, TeamInfo? team)
    {
        // A missing team leaves its side as it was.
        if (team == null)
            return;
        box.Apply(team);
        // OfType drops nulls and entries that are not PlayerBase. If none remain, the power
        // display is not updated.
        if (team.players.OfType<PlayerBase>().ToList() is { Count: > 0 } cards)
            power.Apply(cards);
    }

    public void SetActiveLineupBtn(bool isActive)
    {
        left_TeamCompareUI.SetActiveLineupBtn(isActive);
        right_TeamCompareUI.SetActiveLineupBtn(isActive);
    }

    /// <summary>
    /// The short way replaces just the starters. The full one also fills the boxes and power again,
    /// but leaves captions and lineup buttons alone.
    /// </summary>
    public void Refresh(bool isOnlyStarter)
    {
        if (!isOnlyStarter)
        {
            SetMatchData();
            return;
        }
        left_TeamCompareUI.SetStarter(leftTeamInfo?.startPitcher);
        right_TeamCompareUI.SetStarter(rightTeamInfo?.startPitcher);
    }
}
