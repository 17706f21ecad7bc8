namespace Season;

// The awards that players win, and those that carry a reward.
partial class Utility
{
    /// <summary>The two enumerations give their awards the same names. One that the other lacks becomes None, or MaxType.</summary>
    public static SeasonAwardRewardData.Type ConvertAwardType(PlayerAwardType type) =>
        Enum.TryParse(type.ToString(), out SeasonAwardRewardData.Type reward) ? reward : SeasonAwardRewardData.Type.None;

    public static PlayerAwardType ConvertAwardType(SeasonAwardRewardData.Type type) =>
        type != SeasonAwardRewardData.Type.None && Enum.TryParse(type.ToString(), out PlayerAwardType award)
            ? award
            : PlayerAwardType.MaxType;
}
