/// <summary>A card's pitches, one for each of its five places.</summary>
public sealed class PlayerBallStatData
{
    public readonly int cardTID;
    public readonly PlayerPitchStat[] ballStat;

    public PlayerBallStatData(Cells c)
    {
        cardTID = c.Int();
        ballStat = c.Many((int)PitchType.Max, () => ReadPitch(c));
    }

    static PlayerPitchStat ReadPitch(Cells c)
    {
        var pitch = new PlayerPitchStat { pitchTID = c.Int() };
        for (int i = 0; i < pitch.stats.Length; i++)
            pitch.stats[i] = c.Int();
        return pitch;
    }

    // Nothing in the game uses this.
    /// <summary>Logs a card with a pitch whose flight is missing.</summary>
    public static void CheckBallData(int cardTID, int index, int pitchTID)
    {
        if (pitchTID > 0 && BallDataTBL.GetBallData(pitchTID, false) == null)
            Table.Log.Error(">>>>>>> BallData({0}) is not exists!! : CardTID({1},{2}) <<<<<<<", pitchTID, cardTID, (PitchType)index);
    }
}

/// <summary>The pitches of every card.</summary>
public sealed class PlayerBallStatTBL : KeyedTable<PlayerBallStatTBL, int, PlayerBallStatData>
{
    PlayerBallStatTBL() { }

    protected override PlayerBallStatData Read(Cells c) => new(c);

    protected override int Key(PlayerBallStatData row) => row.cardTID;

    public static PlayerBallStatData? GetData(int cardTID) => Find(cardTID, "player({1}) is not exists!");

    public static PlayerPitchStat? GetBallStat(int cardTID, int pitchTID) =>
        GetData(cardTID)?.ballStat.FirstOrDefault(pitch => pitch.isValid && pitch.pitchTID == pitchTID);

    // Nothing in the game uses these.
    public static IReadOnlyDictionary<int, PlayerBallStatData> GetPlayerDataList() => Inst.datas;

    public static int GetCount() => Inst.datas.Count;
}
