/*
 * Fills lists of settings with a player's positions, pitches or statistics. Apply walks the data
 * and writes names, grades and values into the elements of each setting, while methods that take
 * an index change one entry through At. Positions and statistics keep the entries set up in the
 * list, each with its own type; pitches are packed into the entries from the front.
 */
namespace Unit;

/// <summary>Shows how well a player knows positions.</summary>
public class UnitPositionUI : UnitUI
{
    public List<UnitS.Position> mPositions = [];
    public List<UnitS.Position> positions => mPositions;

    /// <summary>
    /// Without a player every position gets the value 0, and its grade is looked up with that, so
    /// no old grade is kept on purpose.
    /// </summary>
    public void Apply(PlayerBase? pBase, bool skipName = false) =>
        mPositions.ForEach(p => Fill(p, pBase?.GetCompetence(p.type) ?? 0, skipName));

    public void ApplyNames() => mPositions.ForEach(SetName);

    public void SetActive(int index, bool bActive) => At(mPositions, index, p => UIUtil.SetActive(p.root, bActive));

    static void SetName(UnitS.Position p) => UIUtil.SetText(p.text_Name, Manage.Utility.GetPositionName(p.type, p.isShortName));

    static void Fill(UnitS.Position p, int value, bool skipName)
    {
        if (!skipName)
            SetName(p);
        // The row is only looked up when there is an element to show it. If no row fits the value,
        // the elements keep what they showed before.
        if (p.grade.IsValid && PlayerDefinePositionGradeTBL.GetDataByRateValue(value) is { } row)
            p.grade.Set(row.gradeStringID, row.gradeColorID, row.gradeBGImage);
    }

    // Nothing in the game uses this.
    public void SetPosCompetence(int index, PlayerPosition type, int value) =>
        At(
            mPositions,
            index,
            p =>
            {
                // The type must change before Fill, which takes the name from it.
                p.type = type;
                Fill(p, value, false);
            }
        );
}

/// <summary>Shows a pitcher's pitches, without gaps.</summary>
public class UnitPitchUI : UnitUI
{
    public List<UnitS.Pitch> mPitches = [];
    public List<UnitS.Pitch> pitches => mPitches;

    /// <summary>
    /// Without a player the entries stay as they were, also those of an earlier player.
    /// </summary>
    public void Apply(PlayerBase? pBase)
    {
        if (pBase == null)
            return;
        // All entries are hidden first, so those that this player doesn't fill can't show an
        // earlier pitcher's pitch.
        for (int i = 0; i < mPitches.Count; i++)
            SetActive(i, false);
        int slot = 0;
        // slot moves on only for a valid pitch. With Pitch01 and Pitch03 valid and three entries,
        // they go into entries 0 and 1, and entry 2 stays hidden. Max itself is not a pitch and
        // ends the loop.
        for (var type = PitchType.Pitch01; type < PitchType.Max; type++)
        {
            if (pBase.GetPitch(type) is not { isValid: true } stat)
                continue;
            SetActive(slot, true);
            SetPitch(slot++, stat);
        }
    }

    void SetActive(int index, bool bActive) => At(mPitches, index, p => UIUtil.SetActive(p.root, bActive));

    void SetPitch(int index, PlayerPitchStat? stat) =>
        At(
            mPitches,
            index,
            p =>
            {
                if (stat == null)
                    return;
                // The grade comes from the stat's average, while the speed below comes from its
                // velocity.
                if (p.grade.IsValid && Manage.Pitch.Utility.GetPitchGradeData(stat.average) is { } row)
                    p.grade.Set(row.gradeStringID, row.gradeColorID, row.gradeBGImage);
                UIUtil.SetText(p.text_Name, Manage.Pitch.Utility.GetPitchTypeStringID(stat.pitchTID, p.isShortName));
                // The check spares the table lookups behind the speed text when there is no
                // element for it.
                if (p.text_Speed != null)
                    UIUtil.SetText(p.text_Speed, Manage.Pitch.Utility.GetPitchSpeedString(stat));
            }
        );
}

/// <summary>Shows statistics.</summary>
public class UnitRecordUI : UnitUI
{
    public List<UnitS.Record> mRecords = [];
    public List<UnitS.Record> records => mRecords;

    public void Apply(IRecord? data, bool skipName = false) =>
        mRecords.ForEach(r =>
        {
            string text = Manage.Record.Utility.GetRecordValueString(r.type, data);
            // An empty text, for a value that can't be shown, becomes a dash.
            UIUtil.SetText(r.text_Value, text.Length > 0 ? text : "-");
            if (!skipName)
                SetName(r);
        });

    /// <summary>
    /// For a list without data: names and the zero form of each value, where Apply would take the
    /// values from a record.
    /// </summary>
    public void ApplyNames() =>
        mRecords.ForEach(r =>
        {
            SetName(r);
            UIUtil.SetText(r.text_Value, Manage.Record.Utility.GetRecordValueStringZero(r.type));
        });

    static void SetName(UnitS.Record r) => UIUtil.SetText(r.text_Name, Manage.Record.Utility.GetRecordName(r.type));

    public void SetActive(int index, bool bActive) => At(mRecords, index, r => UIUtil.SetActive(r.root, bActive));

    /// <summary>
    /// Changes only what the entry stands for. Its texts follow at the next Apply or ApplyNames,
    /// and an Apply with skipName leaves the old name.
    /// </summary>
    public void SetType(int index, UnitS.Record.Type type) => At(mRecords, index, r => r.type = type);
}
