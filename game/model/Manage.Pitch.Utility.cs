namespace Manage.Pitch;

/// <summary>How pitches are named and graded.</summary>
public static class Utility
{
    public static PlayerDefinePitchGradeData? GetPitchGradeData(int statValue) => PlayerDefinePitchGradeTBL.GetDataByStatValue(statValue);

    public static int GetPitchTypeStringID(int pitchTID, bool isShort) =>
        pitchTID < 1 || PlayerDefinePitchTBL.GetData(pitchTID) is not { } row ? 0 : isShort ? row.commonStrTID : row.stringTID;

    /// <summary>The speeds of pitches are match data.</summary>
    public static string GetPitchSpeedString(PlayerPitchStat? stat) => "";
}
