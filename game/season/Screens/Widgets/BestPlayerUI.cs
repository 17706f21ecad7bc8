/*
 * Presents the player behind a record with his card, name, team and eight figures. The type of the
 * record chooses the list of figures, and whatever is not a pitcher's is shown as a batter's.
 */
using static UnitS.Record.Type;

namespace Season;

/// <summary>A player who has won something, with his season's figures.</summary>
public sealed class BestPlayerUI : Component
{
    /// <summary>
    /// Both lists fill the same slots and so have the same length. A shorter one would leave the
    /// last slots with the types of the player shown before.
    /// </summary>
    static readonly UnitS.Record.Type[] pitching = [P_ERA, P_Win, P_Lose, P_Save, P_Hold, P_Inning, P_WHIP, P_PStrikeOut],
        batting = [B_AVG, B_HIT, B_Homerun, B_RBI, B_Runs, B_OBP, B_SLG, B_OPS];

    public PlayerCard_Small unit_PlayerCard = null!;
    public Unit.UnitTeamUI unit_Team = null!;
    public Unit.UnitRecordUI unit_Records = null!;
    public Unit.UnitPlayerUI unit_Name = null!;
    public GameObject go_MyTeam = null!;

    /// <summary>What the figures are of: the season, unless the page says otherwise.</summary>
    public Text label_Stage = null!;

    public void Apply(IRecord record)
    {
        // The card has to be set first, since the name below is read from its playerBase.
        SeasonView.SetCard(unit_PlayerCard, record);
        unit_Name.Apply(unit_PlayerCard.playerBase, false);
        UIUtil.SetActive(go_MyTeam, Utility.IsUserSeasonTeam(record.teamTID));
        unit_Team.Apply(record.teamTID);
        foreach (var (index, type) in (record.recordType == RecordType.Pitcher ? pitching : batting).Index())
            unit_Records.SetType(index, type);
        unit_Records.Apply(record);
    }
}
