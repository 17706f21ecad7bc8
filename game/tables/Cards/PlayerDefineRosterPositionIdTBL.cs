/// <summary>The places of a roster: twelve of the staff, nine of the field, six of the bench.</summary>
public enum PlayerRosterPosition
{
    None = -1,
    SP1,
    SP2,
    SP3,
    SP4,
    SP5,
    MR1,
    MR2,
    MR3,
    MR4,
    LR,
    SR,
    CP,
    DH,
    C,
    FB,
    SB,
    TB,
    SS,
    LF,
    CF,
    RF,
    SUB1,
    SUB2,
    SUB3,
    SUB4,
    SUB5,
    SUB6,
    Max,
}

public sealed class PlayerDefineRosterPositionIdData(Cells c) : PositionRow<PlayerRosterPosition>
{
    public override PlayerRosterPosition position { get; } = Parse(c.Text());
    public readonly int shortStrTID = c.Int();
    public readonly int fullStrTID = c.Int();
}

/// <summary>What the places of a roster are called.</summary>
public sealed class PlayerDefineRosterPositionIdTBL
    : PositionTable<PlayerDefineRosterPositionIdTBL, PlayerRosterPosition, PlayerDefineRosterPositionIdData>
{
    PlayerDefineRosterPositionIdTBL() { }

    protected override int maxData => 27;

    protected override PlayerDefineRosterPositionIdData Read(Cells c) => new(c);

    protected override bool AddLine(Cells cells)
    {
        base.AddLine(cells);
        return true;
    }

    /// <summary>The row of a place in a line-up.</summary>
    public static PlayerDefineRosterPositionIdData? GetData(PlayerPosition position, int slotIndex, bool isPitcher) =>
        GetData(
            (isPitcher, position) switch
            {
                (true, _) => slotIndex is >= 0 and <= 11 ? (PlayerRosterPosition)slotIndex : PlayerRosterPosition.Max,
                (_, PlayerPosition.DH) => PlayerRosterPosition.DH,
                (_, >= PlayerPosition.C and <= PlayerPosition.RF) => PlayerRosterPosition.C + (position - PlayerPosition.C),
                (_, PlayerPosition.Max) when slotIndex is >= 9 and <= 14 => PlayerRosterPosition.SUB1 + (slotIndex - 9),
                _ => PlayerRosterPosition.Max,
            }
        );

    // Nothing in the game uses this.
    public static PlayerRosterPosition ParsePosition(int number) => (PlayerRosterPosition)number;
}
