/*
 * Collects one card's raw server values through setters and turns them into a playable card.
 * Condition, line-up places and positions are checked as they come in and replaced by Normal, -1
 * or None when out of range; ids, orders, enchant, potential and stamina scale are stored as
 * given. BuildPlayer puts what has been collected so far onto a new card, so the setters have to
 * run before it.
 */
namespace Match;

/// <summary>One card of a side as received from a server. Values out of range are replaced, never refused.</summary>
public sealed class xPlayerData
{
    /// <summary>255 on the wire stands for no place.</summary>
    const int maxIndex = 254;

    public long uniqueID { get; private set; }
    public int cardTID { get; private set; }
    public int enchant { get; private set; }
    public int potential { get; private set; }
    int staminaScale { get; set; }
    ConditionState condition { get; set; }
    public PlayerPosition batter_pos { get; private set; } = PlayerPosition.None;
    public int batter_idx { get; private set; } = -1;

    /// <summary>0: did not play; 1: started; n: the n-th player in his slot.</summary>
    public int batter_order { get; private set; }
    public PlayerPosition pitcher_pos { get; private set; } = PlayerPosition.None;
    public int pitcher_idx { get; private set; } = -1;
    public int pitcher_order { get; private set; }

    /// <summary>What training and potential add to each stat.</summary>
    int[]? addStats { get; set; }

    public void SetUID(long value) => uniqueID = value;

    public void SetCardTID(int value) => cardTID = value;

    public void SetEnchant(int value) => enchant = value;

    public void SetPotential(int value) => potential = value;

    public void SetStaminaScale(int value) => staminaScale = value;

    public void SetBatterOrder(int value) => batter_order = value;

    public void SetPitcherOrder(int value) => pitcher_order = value;

    public void SetCondition(int value) => condition = (ConditionState)AdjustCondition(value);

    public void SetBatterIndex(int value) => batter_idx = AdjustIndex(value);

    public void SetPitcherIndex(int value) => pitcher_idx = AdjustIndex(value);

    public void SetBatterPosition(int value) => batter_pos = (PlayerPosition)AdjustPosition(value);

    public void SetPitcherPosition(int value) => pitcher_pos = (PlayerPosition)AdjustPosition(value);

    static int AdjustCondition(int value) => value is >= 0 and < (int)ConditionState.Max ? value : (int)ConditionState.Normal;

    /// <summary>
    /// 0 and 254 pass; 255 and -5 become -1, which is also the value of a place never set.
    /// </summary>
    static int AdjustIndex(int value) => value is >= 0 and <= maxIndex ? value : -1;

    static int AdjustPosition(int value) => value is >= 0 and <= (int)PlayerPosition.Max ? value : (int)PlayerPosition.None;

    /// <summary>
    /// The array comes into being with the first call; until then BuildPlayer leaves the card's
    /// training stats alone. The cast turns a negative type into a huge number, so one comparison
    /// drops both ends: -1 and Max are ignored.
    /// </summary>
    void SetAddStat(int type, int value)
    {
        addStats ??= new int[(int)PlayerStat.Max];
        if ((uint)type < addStats.Length)
            addStats[type] = value;
    }

    /// <summary>
    /// Adds to what is there: 3 and then 4 for the same type give 7. An unknown type reads as 0 and
    /// is then dropped by SetAddStat.
    /// </summary>
    public void AddAddStat(int type, int value) => SetAddStat(type, (addStats?.ElementAtOrDefault(type) ?? 0) + value);

    /// <summary>
    /// Zeroes the values but keeps the array, so BuildPlayer still writes training stats, all 0.
    /// With no array yet the span is empty and nothing happens.
    /// </summary>
    public void ClearAddStats() => addStats.AsSpan().Clear();

    /// <summary>The card for the match; null when the tables don't know it.</summary>
    public PlayerBase? BuildPlayer()
    {
        // A card without an id of its own, 0 or less, goes by its table id.
        var card = Factory.Player.BuildNewCard(uniqueID < 1 ? cardTID : uniqueID, cardTID);
        if (card.playerData == null)
            return null;
        card.SetEnchant(enchant);
        card.SetPotentialGrade(potential);
        card.SetBatterIndex(batter_idx);
        card.SetBatterPosition(batter_pos);
        card.SetPitcherIndex(pitcher_idx);
        card.SetPitcherPosition(pitcher_pos);
        card.SetCondition(condition);
        if (addStats != null)
        {
            card.playerStats.Need(PlayerBase.StatCategory.Training);
            card.playerStats.Set(PlayerBase.StatCategory.Training, addStats);
        }
        card.SetStaminaScale(staminaScale);
        card.SetPlayMatch(true);
        return card;
    }

    public override string ToString() =>
        $"PLAYER( {uniqueID}/{cardTID} ),\tB( {batter_idx:D2}/{batter_pos}/{batter_order:D2} ),\t"
        + $"P( {pitcher_idx:D2}/{pitcher_pos}/{pitcher_order:D2} ),\tINF( {condition}, {staminaScale} )";
}
