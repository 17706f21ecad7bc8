/// <summary>A pitcher's counters in a running match.</summary>
public interface IPitchingLine
{
    int GetRecord(PitcherRecord.Type type);
    void SetRecord(PitcherRecord.Type type, int value);
}
