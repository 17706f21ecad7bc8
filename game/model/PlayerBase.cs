/// <summary>
/// Keeps a card's identity and table row along with its roster, lock, price, trade, enchant and
/// line-up state, most of it changed through plain setters. Properties read from the row fall back
/// to neutral values when it is null. Training results enter through SetTrainingStepValue, which
/// replaces an earlier result. For potential, SetPotentialGrade must come before
/// SetPotentialStatUnit, because setting the grade clears the stats. The main position alone
/// decides whether the card is a pitcher.
/// </summary>
public enum TradeType { None = 0, Lock = 1, Impossible = 2 }

/// <summary>A player card.</summary>
public sealed partial class PlayerBase
{
    public readonly long cardUID;
    public readonly int cardTID;
    public readonly PlayerData? playerData;
    public readonly Training training = new();
    public readonly Potential potential = new();

    public bool isIncludeRoster { get; private set; }
    public bool isLock { get; private set; }
    public int enchant { get; private set; }
    public long price { get; private set; }
    public TradeType tradeType { get; private set; }
    /// <summary>Places in the line-ups, as the latest reading of one left them.</summary>
    public PlayerPosition batterPosition { get; private set; } = PlayerPosition.None;
    public PlayerPosition pitcherPosition { get; private set; } = PlayerPosition.None;
    public int batterIndex { get; private set; } = -1;
    public int pitcherIndex { get; private set; } = -1;

    /// <summary>
    /// Uses the table id as unique id too, so cards of the same cardTID built this way can't be
    /// told apart by cardUID.
    /// </summary>
    public PlayerBase(int cardTID) : this(cardTID, cardTID) { }
    public PlayerBase(long uniqueID, int cardTID) : this(uniqueID, cardTID, PlayerTBL.GetData(cardTID)) { }
    /// <summary>
    /// For callers that already hold the row; a null row is stored as it is.
    /// </summary>
    public PlayerBase(long uniqueID, int cardTID, PlayerData? playerData) => (cardUID, this.cardTID, this.playerData) = (uniqueID, cardTID, playerData);

    public int uPlayerID => playerData?.uPlayerID ?? 0;
    public int teamTID => playerData?.teamTID ?? 0;
    public int cardGradeTID => playerData?.GetGradeTID() ?? 0;
    public string name => playerData?.name ?? "";
    /// <summary>
    /// The nullable cast carries the null of a missing row through to the fallback, Max.
    /// </summary>
    public PlayerPosition mainPosition => (PlayerPosition?)playerData?.mainposition ?? PlayerPosition.Max;
    public bool isPitcher => IsPitcher();
    public bool IsPitcher() => Utility.IsPitcherPosition(mainPosition);
    public bool IsIncludeToRoster() => isIncludeRoster;

    public void OnActiveRoster() => isIncludeRoster = true;

    public void OnRemoveRoster()
    {
        // Line-up indexes and positions keep their values here until their own setters are called.
        isIncludeRoster = false;
        SetTeamDecks(null);
    }

    public void SetBatterIndex(int index) => batterIndex = index;
    public void SetBatterPosition(PlayerPosition position) => batterPosition = position;
    public void SetPitcherIndex(int index) => pitcherIndex = index;
    public void SetPitcherPosition(PlayerPosition position) => pitcherPosition = position;
    public void SetLock(bool isLock) => this.isLock = isLock;
    public void SetPrice(long price) => this.price = price;
    public void SetTradeType(TradeType tradeType) => this.tradeType = tradeType;
    public void SetEnchant(int enchant) => this.enchant = enchant;
    public void SetPotentialGrade(int grade) => potential.SetGrade(grade);
    public void SetPotentialStatUnit(PlayerStat type, int maxStep, int curStep) => potential.SetStat(type, maxStep, curStep);

    /// <summary>The card has no stat layers yet, so a deck changes nothing on it.</summary>
    public void SetTeamDecks(IReadOnlyList<int>? decks) { }

    public void SetTrainingStepValue(int noStep, Training.State state, int[] stats)
    {
        // Asking with true creates a missing step, so the result is never null.
        var step = training.GetStep(noStep, true)!;
        // A step with a result is emptied first; otherwise GetStat would go on finding the old
        // entries ahead of the new ones.
        if (step.isValid)
        {
            LogLine.Break("[TRAINING] It can be set after reset.");
            step.Reset();
        }
        step.SetState(state);
        // The array index is the PlayerStat value: 0, 3, 0, 5 stores 3 for stat 1 and 5 for stat
        // 3. Skipped entries lose nothing, since GetStat gives 0 for a missing type.
        for (int i = 0; i < stats.Length; i++)
            if (stats[i] > 0) step.SetStat((PlayerStat)i, stats[i]);
    }

    public override string ToString() => $"CARD( {cardUID}/{cardTID}/G{cardGradeTID}/E{enchant}/P{potential.grade}/{name} )";

    public static class Utility
    {
        public static bool IsPitcherPosition(PlayerPosition pos) => PlayerDefinePositionIdTBL.IsPitcher(pos);
        public static bool IsBatterPosition(PlayerPosition pos) => !IsPitcherPosition(pos);
    }
}
