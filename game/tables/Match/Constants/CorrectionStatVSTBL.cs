/// <summary>Corrections, in hundredths, for each whole step of the difference between two stats.</summary>
public sealed class CorrectionStatVSTBL : TableBase<CorrectionStatVSTBL>
{
    /// <summary>
    /// Kept in the order in which lines were added, so the first line's value has index 0.
    /// </summary>
    readonly List<float> data = [];

    CorrectionStatVSTBL() { }

    protected override string File => "CorrectionStatVs";
    protected override int Rows => data.Count;

    protected override bool AddLine(Cells c)
    {
        AddData(c.Float());
        return true;
    }

    void AddData(float value) => data.Add(value);

    public override void Destroy() => data.Clear();

    public static float GetData(int index)
    {
        // Both ends are checked: with 5 values, 0 to 4 pass, while -1 and 5 are reported and give
        // 0.
        if (index >= 0 && index < Inst.data.Count)
            return Inst.data[index];
        Missing("index({1}) value find failed!", index);
        return 0;
    }
}
