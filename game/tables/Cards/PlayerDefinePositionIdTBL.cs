/// <summary>
/// Names the positions of field and staff and sorts them into pitchers and batters. Each row turns
/// its first cell into a PlayerPosition through ParsePosition, and PositionTable then keeps only
/// rows whose position is valid. The pitcher and batter tests need no loaded rows: they look at the
/// enum value alone.
/// </summary>
public sealed class PlayerDefinePositionIdData(Cells c) : PositionRow<PlayerPosition>
{
    public override PlayerPosition position { get; } = ParsePosition(c.Text());
    public readonly int stringTID = c.Int();
    public readonly int commonStrTID = c.Int();

    /// <summary>
    /// "H" and "Max" must be caught here, because Parse knows no "H" and refuses "Max" on purpose.
    /// </summary>
    static PlayerPosition ParsePosition(string text) =>
        text is "H" or "Max" ? PlayerPosition.Max : Parse(text, $", {PlayerDefinePositionIdTBL.Inst}");
}

/// <summary>What positions on the field and in the staff are called.</summary>
public sealed class PlayerDefinePositionIdTBL : PositionTable<PlayerDefinePositionIdTBL, PlayerPosition, PlayerDefinePositionIdData>
{
    PlayerDefinePositionIdTBL() { }

    protected override int maxData => 14;

    protected override PlayerDefinePositionIdData Read(Cells c) => new(c);

    public static bool IsPitcher(PlayerPosition position) =>
        position is PlayerPosition.P or PlayerPosition.SP or PlayerPosition.RP or PlayerPosition.CP;

    /// <summary>
    /// For callers that hold the position as a plain number, as PlayerData does in mainposition.
    /// </summary>
    public static bool IsPitcher(int position) => IsPitcher((PlayerPosition)position);

    /// <summary>
    /// Everything that is not one of the four pitching positions counts, so None and Max are
    /// batters too.
    /// </summary>
    public static bool IsBatter(PlayerPosition position) => !IsPitcher(position);

    public static bool IsBatter(int position) => !IsPitcher(position);

    // Nothing in the game uses this.
    public static PlayerPosition ParsePosition(int number) => (PlayerPosition)number;
}
