namespace Match;

/// <summary>How a pitch slips: it hangs in the middle, hits the batter or bounces. Max is a clean pitch.</summary>
public enum CarelessPitchType
{
    CenterPitch,
    HitByPitch,
    WildPitch,
    Max,
}
