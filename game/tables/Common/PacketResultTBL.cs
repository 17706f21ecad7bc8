/// <summary>What the user is told about a server's answer, and what follows.</summary>
public sealed class PacketResultData
{
    /// <summary>
    /// EnumByNumber casts the cell's number straight to a member, so these values must match the
    /// table: None is 0 and Select 1, counted on from -1.
    /// </summary>
    public enum Action
    {
        Break = -1,
        None,
        Select,
    }

    /// <summary>0 for an unknown message.</summary>
    public readonly ushort packet;
    public readonly string pkName;
    public readonly short result;
    public readonly int msgTID;
    public readonly Action action;
    public readonly ContentsID moveCode;

    public PacketResultData(Cells c)
    {
        string server = c.Text();
        pkName = c.Text();
        // The server's name picks the enumeration in which pkName is looked up, so both cells are
        // read first. An unknown server or name falls through to 0, which isValid refuses.
        packet = server switch
        {
            "GSERVER" when Enum.TryParse<Net.PROTOCOL_TYPE>(pkName, out var id) => (ushort)id,
            "ASERVER" when Enum.TryParse<Net.PROTOCOL_TYPE_AX>(pkName, out var id) => (ushort)id,
            "CSERVER" when Enum.TryParse<Net.PROTOCOL_TYPE_CX>(pkName, out var id) => (ushort)id,
            _ => 0,
        };
        result = c.Short();
        msgTID = c.Int();
        action = c.EnumByNumber<Action>();
        moveCode = c.EnumByNumber<ContentsID>();
    }

    public bool isValid => packet != 0;
    /// <summary>
    /// Packet 1 with result -1 gives 0x0001FFFF, or 131071: the packet fills the upper 16 bits, the
    /// result the lower.
    /// </summary>
    public int key => MakeKey(packet, result);

    /// <summary>-1 and 65535 are the same result.</summary>
    public static int MakeKey(ushort packet, short result) => packet << 16 | (ushort)result;
}

public sealed class PacketResultTBL : KeyedTable<PacketResultTBL, int, PacketResultData>
{
    PacketResultTBL() { }

    protected override string[] Files => ["PacketResult", "PacketResultAX"];

    protected override PacketResultData Read(Cells c) => new(c);

    protected override int Key(PacketResultData row) => row.key;

    /// <summary>
    /// A row with an unknown message is logged and dropped, and the load goes on. A key that comes
    /// twice, even across the two files, makes the base method throw, which ends the load.
    /// </summary>
    public override void AddData(PacketResultData row)
    {
        if (row.isValid)
            base.AddData(row);
        else
            Table.Log.Error("{0} : Packet({1}) Result({2}) add failed!", this, row.pkName, row.result);
    }

    public static PacketResultData? GetData(ushort packet, short result) =>
        Find(PacketResultData.MakeKey(packet, result)) ?? Missing("Packet({1}) Result({2}) is not exists!", packet, result);
}
