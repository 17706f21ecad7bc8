/// <summary>A player card: who he is, what he can do and where he plays.</summary>
public sealed partial class PlayerBase
{
    public readonly long cardUID;
    public readonly int cardTID;
    /// <summary>
    /// Null when the player table has no row for the card, so read it through the properties below,
    /// which supply fallbacks.
    /// </summary>
    public readonly PlayerData? playerData;

    /// <summary>The figures of his real season, shared by all cards of the same id.</summary>
    public readonly RealRecord? realRecord;
    public readonly bool isSpecialMotion;
    public readonly Stats playerStats;
    public readonly Competence competence;
    public readonly Stamina stamina = new();
    /// <summary>
    /// The growth parts are created once and never replaced; Clone has to copy their contents, not
    /// the references.
    /// </summary>
    public readonly Training training = new();
    public readonly Potential potential = new();

    public bool isIncludeRoster { get; private set; }
    bool isIngame { get; set; }
    public bool isLock { get; private set; }
    public int enchant { get; private set; }
    public long price { get; private set; }
    public TradeType tradeType { get; private set; }

    /// <summary>Places in the line-ups, as the latest reading of one left them.</summary>
    public PlayerPosition batterPosition { get; private set; } = PlayerPosition.None;
    public PlayerPosition pitcherPosition { get; private set; } = PlayerPosition.None;
    /// <summary>
    /// -1 means no place, and goes together with PlayerPosition.None.
    /// </summary>
    public int batterIndex { get; private set; } = -1;
    public int pitcherIndex { get; private set; } = -1;
    public ConditionState conditionState { get; private set; } = ConditionState.Normal;

    /// <summary>What the condition adds to every stat.</summary>
    public int conditionStat { get; private set; }

    /// <summary>
    /// The table id doubles as the unique id, so two cards built this way from the same cardTID
    /// also have the same cardUID.
    /// </summary>
    public PlayerBase(int cardTID)
        : this(cardTID, cardTID) { }

    public PlayerBase(long uniqueID, int cardTID)
        : this(uniqueID, cardTID, PlayerTBL.GetData(cardTID)) { }

    /// <summary>
    /// Takes a row that is already known, which lets Clone skip the lookup in the player table.
    /// </summary>
    PlayerBase(long uniqueID, int cardTID, PlayerData? playerData)
    {
        if (playerData == null)
            Log.Break("player table not found!!! : {0}, {1}", uniqueID, cardTID);
        (cardUID, this.cardTID, this.playerData) = (uniqueID, cardTID, playerData);
        realRecord = PlayerBaseRecordTBL.GetRealRecord(cardTID);
        // partsTID reads playerData, so this must stay below the assignment of that field; above
        // it the id would be 0.
        isSpecialMotion = PlayerPartsTBL.HasSpecialMotion(partsTID);
        playerStats = new(cardTID);
        // Competence receives the card while it is still being built, so it comes last, when the
        // other fields are set.
        competence = new(this);
    }

    /// <summary>
    /// From here on a missing row gives neutral values instead of an exception: 0 for ids, empty
    /// text for names, and Max or TOTAL for enums.
    /// </summary>
    public int cardKindTID => playerData?.cardKindTID ?? 0;
    public int cardTitleTID => playerData?.cardTitleTID ?? 0;
    public int cardGradeTID => playerData?.GetGradeTID() ?? 0;
    public int uPlayerID => playerData?.uPlayerID ?? 0;
    public int year => playerData?.year ?? 0;
    public int teamTID => playerData?.teamTID ?? 0;
    public int partsTID => playerData?.partsTID ?? 0;
    public bool isNACard => playerData?.isExcluded ?? false;
    public string name => playerData?.name ?? "";
    public string fullName => playerData?.fullName ?? "";
    /// <summary>
    /// The cast to a nullable enum keeps the null of a missing row, so that the fallback to Max can
    /// apply.
    /// </summary>
    public PlayerPosition mainPosition => (PlayerPosition?)playerData?.mainposition ?? PlayerPosition.Max;
    public PlayerHand playerHand => (PlayerHand?)playerData?.hithand ?? PlayerHand.TOTAL;
    public PlayerHand batterHand => playerHand;
    public PlayerPitcherHand pitcherHand => (PlayerPitcherHand?)playerData?.throwhand ?? PlayerPitcherHand.TOTAL;

    public bool isPitcher => IsPitcher();

    /// <summary>
    /// The role comes from the main position in the table, not from the line-up he currently stands
    /// in.
    /// </summary>
    bool IsPitcher() => Utility.IsPitcherPosition(mainPosition);

    public bool isLeftThrowHand => IsLeftThrowHand(isPitcher);

    /// <summary>
    /// A pitcher is judged by pitcherHand, anyone else by the LT values of playerHand. LTRH counts
    /// here but not in IsLeftHit, RTLH counts only there, and LTLH counts in both.
    /// </summary>
    public bool IsLeftThrowHand(bool bPitcher) =>
        bPitcher
            ? pitcherHand is PlayerPitcherHand.L_Over or PlayerPitcherHand.L_Side or PlayerPitcherHand.L_Under
            : playerHand is PlayerHand.LTRH or PlayerHand.LTLH or PlayerHand.LTBH;

    public bool isLeftHit => IsLeftHit();

    public bool IsLeftHit() => playerHand is PlayerHand.RTLH or PlayerHand.LTLH;

    /// <summary>
    /// Position and slotIndex both follow the role: a pitcher with batterIndex 3 and pitcherIndex
    /// -1 reports -1 as his slot.
    /// </summary>
    public PlayerPosition position => isPitcher ? pitcherPosition : batterPosition;
    public int slotIndex => isPitcher ? pitcherIndex : batterIndex;

    public void OnActiveRoster() => isIncludeRoster = true;

    /// <summary>In reserve no place costs him anything, and no deck gives him anything.</summary>
    public void OnRemoveRoster()
    {
        // Enchant, lock, price and condition stay as they are; only the ties to roster, decks and
        // line-ups are cut.
        isIncludeRoster = false;
        SetTeamDecks(null);
        (batterPosition, batterIndex) = (PlayerPosition.None, -1);
        (pitcherPosition, pitcherIndex) = (PlayerPosition.None, -1);
    }

    /// <summary>
    /// Index and position are stored separately and unchecked, so the caller has to set both to
    /// keep the pair consistent.
    /// </summary>
    public void SetBatterIndex(int index) => batterIndex = index;

    public void SetBatterPosition(PlayerPosition position) => batterPosition = position;

    public void SetPitcherIndex(int index) => pitcherIndex = index;

    public void SetPitcherPosition(PlayerPosition position) => pitcherPosition = position;

    public void SetLock(bool isLock) => this.isLock = isLock;

    public void SetPrice(long price) => this.price = price;

    public void SetTradeType(TradeType tradeType) => this.tradeType = tradeType;

    /// <summary>In a match stamina counts too.</summary>
    public void SetPlayMatch(bool isIngame) => this.isIngame = isIngame;

    /// <summary>The same card with all that was done to it; only its trade state is that of a new one.</summary>
    public PlayerBase Clone()
    {
        // The private setters can be used here because this is the class itself. A new piece of
        // card state must be added to this list, or copies silently start with its default.
        var copy = new PlayerBase(cardUID, cardTID, playerData)
        {
            isIncludeRoster = isIncludeRoster,
            isIngame = isIngame,
            enchant = enchant,
            isLock = isLock,
            price = price,
            batterPosition = batterPosition,
            batterIndex = batterIndex,
            pitcherPosition = pitcherPosition,
            pitcherIndex = pitcherIndex,
            conditionState = conditionState,
            conditionStat = conditionStat,
            teamDecks = teamDecks,
        };
        // These parts sit in readonly fields, so each one fills its counterpart in the copy.
        // Training clones every step, which keeps later training of one card from showing up on
        // the other.
        copy.playerStats.CopyBy(playerStats);
        copy.competence.CopyBy(competence);
        copy.stamina.CopyBy(stamina);
        copy.training.CopyBy(training);
        copy.potential.CopyBy(potential);
        return copy;
    }

    public override string ToString() => $"CARD( {cardUID}/{cardTID}/G{cardGradeTID}/E{enchant}/P{potential.grade}/{name} )";

    // Nothing in the game uses this.
    public bool IsIncludeToRoster() => isIncludeRoster;
}
