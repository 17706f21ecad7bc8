namespace Match;

public sealed class PitchUseRateData(PitchType type, int pitchTID)
{
    public readonly PitchType type = type;
    public readonly int pitchTID = pitchTID;
    public int count;
}

/// <summary>How often each of a pitcher's pitches was thrown.</summary>
public class PitchUseRate
{
    List<PitchUseRateData> pitchData { get; } = [];

    PitchUseRateData? Find(PitchType type) => pitchData.Find(data => data.type == type);

    public void AddPitchType(PitchType type, int pitchTID)
    {
        if (Find(type) == null)
            pitchData.Add(new(type, pitchTID));
    }

    int GetPitchUseCount(PitchType type) => Find(type)?.count ?? 0;

    int GetAllPitchCount() => pitchData.Sum(static data => data.count);

    // Nothing in the game uses these.
    public void AddPitchCount(PitchType type)
    {
        if (Find(type) is { } data)
            data.count++;
    }

    /// <summary>In percent.</summary>
    public float GetPitchUseRate(PitchType type) =>
        GetPitchUseCount(type) is > 0 and var count ? (float)count / GetAllPitchCount() * 100 : 0;
}

/// <summary>The tally of a match player, prepared with the pitches that he has.</summary>
public sealed class PlayerPitchUseRate : PitchUseRate
{
    public PlayerPitchUseRate(Player player)
    {
        for (var type = PitchType.Pitch01; type < PitchType.Max; type++)
            if (player.playerAttribute.GetPitch(type) is { isValid: true } pitch)
                AddPitchType(type, pitch.pitchTID);
    }
}
