/// <summary>How well a card plays each position, from 0 to 100. The file begins with the catcher.</summary>
public sealed class PlayerPositionData(Cells c)
{
    public readonly int TID = c.Int();
    public readonly int[] position = [0, 0, .. c.Many(11, c.Int)];
}

/// <summary>The positions of every card.</summary>
public sealed class PlayerPositionTBL : KeyedTable<PlayerPositionTBL, int, PlayerPositionData>
{
    PlayerPositionTBL() { }

    protected override PlayerPositionData Read(Cells c) => new(c);

    protected override int Key(PlayerPositionData row) => row.TID;

    public static PlayerPositionData? GetData(int playerTID) => Find(playerTID, "playerTID ({1}) is not exists!");
}
