/// <summary>One of a pitcher's five pitches.</summary>
public enum PitchType
{
    Pitch01,
    Pitch02,
    Pitch03,
    Pitch04,
    Pitch05,
    Max,
}

public enum PitchStatType
{
    Control,
    Stuff,
    Movement,
    Velocity_Min,
    Velocity_Avg,
    Velocity_Max,
    Max,
}

/// <summary>A pitch and its six values. Without a pitch id the place is empty.</summary>
public sealed class PlayerPitchStat
{
    public int pitchTID;
    /// <summary>
    /// Indexed by PitchStatType, whose order the properties below repeat with fixed numbers; change
    /// both together.
    /// </summary>
    public readonly int[] stats = new int[(int)PitchStatType.Max];

    public int control => stats[0];
    int stuff => stats[1];
    public int movement => stats[2];
    public int velocityMin => stats[3];
    public int velocityAvg => stats[4];
    public int velocityMax => stats[5];
    public bool isValid => pitchTID > 0;

    /// <summary>
    /// Leaves out the slowest and fastest velocity and drops the fraction: 70, 65, 60 and an
    /// average velocity of 90 make 285 / 4 = 71.
    /// </summary>
    public int average
    {
        get
        {
            if (!isValid)
                return 0;
            int sum = control + stuff + movement + velocityAvg;
            return sum > 0 ? sum / 4 : sum;
        }
    }

    /// <summary>
    /// Zeroes the values but keeps pitchTID, so a valid pitch stays valid.
    /// </summary>
    public void Reset() => Array.Clear(stats);

    /// <summary>
    /// Without a source the id becomes 0, which marks the place as empty, and the result is false.
    /// </summary>
    public bool CopyBy(PlayerPitchStat? src)
    {
        pitchTID = src?.pitchTID ?? 0;
        src?.stats.CopyTo(stats, 0);
        return src != null;
    }

    /// <summary>
    /// The copy has an array of its own, so changing its values leaves this pitch alone.
    /// </summary>
    public PlayerPitchStat Clone()
    {
        var copy = new PlayerPitchStat();
        copy.CopyBy(this);
        return copy;
    }
}
