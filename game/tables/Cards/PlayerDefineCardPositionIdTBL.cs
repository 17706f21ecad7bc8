/// <summary>The position printed on a card.</summary>
public enum PlayerCardPosition
{
    None = -1,
    P,
    B,
    SP,
    RP,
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
    Max,
}

public sealed class PlayerDefineCardPositionIdData(Cells c) : PositionRow<PlayerCardPosition>
{
    /// <summary>
    /// Initializers run from top to bottom and each takes the next cell, so these members must stay
    /// in the order of the columns.
    /// </summary>
    public override PlayerCardPosition position { get; } = ParsePosition(c.Text());
    public readonly int shortStrTID = c.Int();
    public readonly int fullStrTID = c.Int();

    static PlayerCardPosition ParsePosition(string text) => Parse(text);
}

/// <summary>What card positions are called.</summary>
public sealed class PlayerDefineCardPositionIdTBL
    : PositionTable<PlayerDefineCardPositionIdTBL, PlayerCardPosition, PlayerDefineCardPositionIdData>
{
    PlayerDefineCardPositionIdTBL() { }

    /// <summary>
    /// The number of positions from P (0) to RF (13), so it equals Max.
    /// </summary>
    protected override int maxData => 14;

    protected override PlayerDefineCardPositionIdData Read(Cells c) => new(c);

    /// <summary>
    /// Translates by name and not by number, so each position strictly between None and Max needs a
    /// namesake in PlayerCardPosition, or Enum.Parse throws. None, Max and anything beyond become
    /// None, which no row carries because AddLine refuses rows below 0.
    /// </summary>
    public static PlayerDefineCardPositionIdData? GetData(PlayerPosition position) =>
        GetData(
            position is > PlayerPosition.None and < PlayerPosition.Max
                ? Enum.Parse<PlayerCardPosition>(position.ToString())
                : PlayerCardPosition.None
        );
}
