namespace Match;

public sealed class PitchHitRateData(PitchType type)
{
    public readonly PitchType type = type;
    public float rate;
}

/// <summary>How well each of a pitcher's pitches is hit. Nothing in the game uses it.</summary>
public sealed class PitchHitRate
{
    List<PitchHitRateData> pitchData { get; } = [];

    PitchHitRateData? Find(PitchType type) => pitchData.Find(data => data.type == type);

    public void AddPitchType(PitchType type)
    {
        if (Find(type) == null)
            pitchData.Add(new(type));
    }

    public void SetHitRate(PitchType type, float rate) => Find(type)?.rate = rate;

    /// <summary>-1 for a pitch that was never added.</summary>
    public float GetPitchHitRate(PitchType type) => Find(type)?.rate ?? -1;
}
