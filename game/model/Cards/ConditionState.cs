/// <summary>How a player feels on the day of a match.</summary>
public enum ConditionState
{
    Worst,
    Bad,
    Normal,
    Good,
    Best,
    Max,
}
