/// <summary>The throwing arm, then the batting side: right, left or both.</summary>
public enum PlayerHand
{
    RTRH,
    RTLH,
    LTRH,
    LTLH,
    RTBH,
    LTBH,
    TOTAL,
}

/// <summary>The throwing arm and its slot: overhand, sidearm or underhand.</summary>
public enum PlayerPitcherHand
{
    R_Over,
    R_Side,
    R_Under,
    L_Over,
    L_Side,
    L_Under,
    TOTAL,
}

/// <summary>A player card: who, when, for which team, where, and what he looks like.</summary>
public sealed class PlayerData(Cells c)
{
    /// <summary>
    /// The initializers below read the cells in the order written, including the name number inside
    /// nameData and the text behind monthly. A new column needs its field at the matching place.
    /// </summary>
    public readonly int cardTID = c.Int();
    public readonly int cardKindTID = c.Int();
    public readonly int cardTitleTID = c.Int();

    /// <summary>The person, whom all his cards share.</summary>
    public readonly int uPlayerID = c.Int();
    public readonly int year = c.Int();
    public readonly int teamTID = c.Int();
    /// <summary>
    /// Takes one cell, the number of the name. Short name is the form given when name asks for
    /// none; fullName and uniformBackName ask for theirs.
    /// </summary>
    readonly PlayerName nameData = new(c.Int(), StringPlayerType.ShortName);
    public readonly int backNO = c.Int();
    public readonly int mainposition = c.Int();
    public readonly int hithand = c.Int();
    public readonly int throwhand = c.Int();
    public readonly int skin = c.Int();
    public readonly string photo = c.Text();
    public readonly string photoPath = c.Text();
    public readonly int partsTID = c.Int();
    /// <summary>
    /// The table writes "0" or "-" for no month; both become empty text, so callers have one case
    /// to test.
    /// </summary>
    public readonly string monthly = c.Text() is var text && text is "0" or "-" ? "" : text;
    public readonly bool isExcluded = c.Byte() == 1;
    public readonly bool isTwoway = c.Byte() == 1;
    public readonly int twowayPosition = c.Int();
    /// <summary>
    /// The grade once found; below 1 means that it is still to be looked up.
    /// </summary>
    int cardGrade;

    public string name => nameData.GetString();
    public string fullName => nameData.GetString(StringPlayerType.FullName);
    public string uniformBackName => nameData.GetString(StringPlayerType.BackName);
    public int cardGradeTID => GetGradeTID();

    /// <summary>The card's grade by its average stat, found once.</summary>
    public int GetGradeTID()
    {
        // The grade is worked out at the first request and not while reading, because it needs the
        // rows of PlayerStatTBL and PlayerDefineCardGradeTBL. The main position decides whether
        // the pitcher or the batter average counts. A result below 1 is not kept as final and is
        // looked up again next time.
        if (cardGrade < 1)
            cardGrade = PlayerDefineCardGradeTBL.GetGradeTID(
                PlayerStatTBL.GetPlayerAvgStat(cardTID, PlayerDefinePositionIdTBL.IsPitcher(mainposition))
            );
        return cardGrade;
    }
}

/// <summary>Every player card there is.</summary>
public sealed class PlayerTBL : KeyedTable<PlayerTBL, int, PlayerData>
{
    /// <summary>
    /// A second index over the same rows, from uPlayerID to the cards of that person. AddData and
    /// Destroy keep it in step with the main table.
    /// </summary>
    readonly Dictionary<int, List<PlayerData>> dicUnique = [];

    PlayerTBL() { }

    protected override PlayerData Read(Cells c) => new(c);

    protected override int Key(PlayerData row) => row.cardTID;

    /// <summary>
    /// Rows must come in through here to be found by person. The first card of a person starts a
    /// list and later ones join it in the order of loading.
    /// </summary>
    public override void AddData(PlayerData row)
    {
        base.AddData(row);
        if (dicUnique.TryGetValue(row.uPlayerID, out var cards))
            cards.Add(row);
        else
            dicUnique.Add(row.uPlayerID, [row]);
    }

    /// <summary>
    /// Both indexes must be emptied together, or a reload would list the old cards beside the new
    /// ones.
    /// </summary>
    public override void Destroy()
    {
        base.Destroy();
        dicUnique.Clear();
    }

    public static PlayerData? GetData(int cardTID) => Find(cardTID, "player({1}) is not exists!");

    public static IReadOnlyDictionary<int, PlayerData> GetDicData() => Inst.datas;

    public static bool IsHasUniqueID(int uPlayerID) => Inst.dicUnique.ContainsKey(uPlayerID);

    /// <summary>
    /// Answers 0 for an unknown card.
    /// </summary>
    public static int GetUniquePlayerID(int playerTID) => GetData(playerTID)?.uPlayerID ?? 0;

    /// <summary>
    /// Hands out the index's own list, so a caller who changes it changes the table. An unknown
    /// person is logged and gives null, not an empty list.
    /// </summary>
    public static List<PlayerData>? GetDatasFromUniquePlayerID(int uPlayerID)
    {
        if (Inst.dicUnique.TryGetValue(uPlayerID, out var cards))
            return cards;
        Missing("UniquePlayerID({1}) is not exists!", uPlayerID);
        return null;
    }

    // Nothing in the game uses this.
    public static int GetCount() => Inst.datas.Count;
}
