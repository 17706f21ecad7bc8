namespace Match;

/// <summary>One entry of the play log.</summary>
public sealed class GameSituationInfo
{
    /// <summary>Its number in the log, from 1; 0 until the log has given it one.</summary>
    public int sequence;
    public int inning;
    public InningType inningType;
    public int cardTID;
    public GameSituationType situation;
    public PlayerPosition position;

    /// <summary>The player's batting or pitching slot.</summary>
    public int index;
    public int overall;

    /// <summary>The runs scored on the play; for an error, the fielder's errors.</summary>
    public int extraValue;

    public bool isPlateAppearance =>
        situation
            is <= GameSituationType.SAC
                or (>= GameSituationType.SO and <= GameSituationType.TP)
                or GameSituationType.FC
                or GameSituationType.ROE;

    public GameSituationInfo Clone() => (GameSituationInfo)MemberwiseClone();

    public static int CompareBySequence(GameSituationInfo left, GameSituationInfo right) => left.sequence.CompareTo(right.sequence);

    public override string ToString() =>
        $"{sequence} : {inning}, {inningType}, {cardTID}, {situation}, {position}, {index}, {overall}, {extraValue}";

    // Nothing in the game uses this.

    public static int CompareByCardTID(GameSituationInfo left, GameSituationInfo right) => left.cardTID.CompareTo(right.cardTID);
}
