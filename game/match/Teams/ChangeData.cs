namespace Match;

/// <summary>One change to apply: who comes in, or takes the position, and for whom.</summary>
public sealed class ChangeData(int inning, int inID, int outID)
{
    public ushort inning = (ushort)inning;
    public int inCardTID = inID;
    public int outCardTID = outID;
}
