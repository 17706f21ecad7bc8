/*
 * Fills name, grade and badge from one pitch stat; a type id or an average below 1 gives an empty
 * text instead of a looked-up one.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The name and the grade of a pitch.</summary>
public sealed class PitchLabel : Component
{
    public Text label_Name = null!,
        label_Rank = null!;
    public Image sprite_Grade = null!;

    public void Show(PlayerPitchStat pitch)
    {
        SetName(pitch.pitchTID);
        SetRank(pitch.average);
    }

    void SetName(int pitchTID) => UIUtil.SetText(label_Name, pitchTID < 1 ? "" : Manage.Pitch.Utility.GetPitchTypeString(pitchTID, false));

    void SetRank(int average)
    {
        // One lookup gives both, and the badge is set even when the grade text stays blank.
        MatchUtility.GetPitchGrade(average, out string grade, out string badge);
        UIUtil.SetText(label_Rank, average < 1 ? "" : grade);
        SetFace(sprite_Grade, badge);
    }
}
