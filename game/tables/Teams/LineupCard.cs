/// <summary>A card of a given line-up and its places with and without a designated hitter, counted from 0, in the file from 1.</summary>
public class LineupCard
{
    public readonly int teamTID;
    public readonly int cardTID;
    public readonly int idxDHo;
    public readonly PlayerPosition posDHo;
    public readonly int idxDHx;

    /// <summary>DH: does not play without one.</summary>
    public readonly PlayerPosition posDHx;

    public LineupCard(Cells c)
    {
        teamTID = c.Int();
        cardTID = c.Int();
        idxDHo = c.Int() - 1;
        posDHo = c.EnumByNumber<PlayerPosition>();
        idxDHx = c.Int() - 1;
        posDHx = c.EnumByNumber<PlayerPosition>();
    }
}
