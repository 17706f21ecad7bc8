/// <summary>A kind of pitch: its names, its motion and how its break is shown.</summary>
public sealed class PlayerDefinePitchData(Cells c)
{
    const int statSectionCount = 6;

    public readonly int TID = c.Int();
    public readonly bool isFastBall = c.Byte() == 0;
    public readonly string korName = c.Text();
    public readonly int stringTID = c.Int();
    public readonly int commonStrTID = c.Int();
    public readonly string animation = c.Text();

    /// <summary>Where it breaks to, in steps of 45 degrees.</summary>
    public readonly byte pitchTurn = c.Byte();

    /// <summary>The averages from which one more mark is shown.</summary>
    public readonly byte[] pitchStatSection = c.Many(statSectionCount, c.Byte);
    public readonly float pitchStartX100 = c.Float();
    public readonly float pitchStartX40 = c.Float();
    public readonly float pitchStartY100 = c.Float();
    public readonly float pitchStartY40 = c.Float();
    public readonly float pitchDistanceOffset = c.Float();
}

/// <summary>Every kind of pitch.</summary>
public sealed class PlayerDefinePitchTBL : KeyedTable<PlayerDefinePitchTBL, int, PlayerDefinePitchData>
{
    PlayerDefinePitchTBL() { }

    protected override PlayerDefinePitchData Read(Cells c) => new(c);

    protected override int Key(PlayerDefinePitchData row) => row.TID;

    public static PlayerDefinePitchData? GetData(int tID) => tID < 1 ? null : Find(tID, "player({1}) is not exists!");
}
