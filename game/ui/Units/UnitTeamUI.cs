/*
 * Fills slots with a team's names, colours and emblems, each slot choosing by its type which field
 * it shows. Names and colours come from TeamInfoData and emblems from TeamResourceData, both found
 * by the team's TID. Apply fetches the two and runs the three setters; SetTeamName and SetTeamMark
 * can also be called alone with a TID. Each setter does nothing on null data.
 */
using Type = UnitS.TeamMark.Type;

namespace Unit;

/// <summary>Shows a team: names, emblems, colours. What its rows don't have stays as it was.</summary>
public class UnitTeamUI : UnitUI
{
    public List<UnitS.TeamName> mNames = [];
    public List<UnitS.TeamMark> mMarks = [];
    public List<UnitS.TeamColor> mColors = [];
    public List<UnitS.TeamName> teamNames => mNames;

    public void Apply(int teamTID) => Apply(TeamInfoTBL.GetData(teamTID));

    public void Apply(TeamInfoData? teamData)
    {
        // The team info is the condition for all of it: without it the emblems stay too.
        // SetTeamMark asks only the resource table.
        if (teamData != null)
            Apply(teamData, TeamResourceTBL.GetData(teamData.teamTID));
    }

    void Apply(TeamInfoData? teamData, TeamResourceData? rescData)
    {
        SetTeamName(teamData);
        SetTeamColor(teamData);
        // The resource may be null even when the team is known; names and colours then change and
        // the emblems stay.
        SetTeamMark(rescData);
    }

    public void SetTeamName(int teamTID) => SetTeamName(TeamInfoTBL.GetData(teamTID));

    public void SetTeamMark(int teamTID) => SetTeamMark(TeamResourceTBL.GetData(teamTID));

    void SetTeamName(TeamInfoData? data)
    {
        if (data == null)
            return;
        foreach (var n in mNames)
        {
            int id = n.type switch
            {
                UnitS.TeamName.Type.Full => data.teamNameFullNo,
                UnitS.TeamName.Type.Short => data.teamNameShortNo,
                UnitS.TeamName.Type.Middle => data.teamTeamNameNo,
                UnitS.TeamName.Type.Hometown => data.teamHometownNo,
                _ => 0,
            };
            // An id of 0 or less means there is no text to show, and 0 is also the result for a
            // type not listed above. The label then keeps its text.
            if (id > 0)
                UIUtil.SetText(n.text, id);
        }
    }

    void SetTeamColor(TeamInfoData? data)
    {
        if (data == null)
            return;
        foreach (var c in mColors)
        {
            int id = c.type switch
            {
                UnitS.TeamColor.Type.Main => data.teamMainColorTID,
                UnitS.TeamColor.Type.Sub => data.teamSubColorTID,
                UnitS.TeamColor.Type.Symbol => data.teamSymbolColorTID,
                _ => 0,
            };
            // The same rule as for names: from 1 on the id is a colour, and 0 leaves the graphic
            // as it is.
            if (id >= 1)
                UIUtil.SetColor(c.color, Manage.Utility.GetTeamColor(id));
        }
    }

    void SetTeamMark(TeamResourceData? data)
    {
        if (data == null)
            return;
        foreach (var m in mMarks)
            switch (m.type)
            {
                // The two small sizes are sprites out of an atlas for that size; the 256 ones are
                // textures of their own and need a RawImage.
                case Type._32:
                    UIUtil.SetImage(m.sprite, SpriteAtlasType.TeamMark32, data.emblem_32);
                    break;
                case Type._64:
                    UIUtil.SetImage(m.sprite, SpriteAtlasType.TeamMark64, data.emblem_64);
                    break;
                // The check stands in the case so that no texture is fetched for a slot that can't
                // show it.
                case Type._256 when m.rawImage != null:
                    UIUtil.SetRawImage(m.rawImage, Manage.Utility.GetTextureTeamMark256(data.emblem_256));
                    break;
                case Type._256P when m.rawImage != null:
                    UIUtil.SetRawImage(m.rawImage, Manage.Utility.GetTextureTeamMark256Primary(data.emblem_256_P));
                    break;
            }
    }

    // Nothing in the game uses these.
    public List<UnitS.TeamMark> teamMarks => mMarks;
    public List<UnitS.TeamColor> teamColors => mColors;
}
