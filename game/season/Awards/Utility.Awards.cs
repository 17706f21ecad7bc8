namespace Season;

/// <summary>Rules of the season.</summary>
public static partial class Utility
{
    /// <summary>The two lists of awards go by the same names; what one lacks has no partner.</summary>
    public static SeasonAwardRewardData.Type ConvertAwardType(PlayerAwardType type) =>
        Enum.TryParse(type.ToString(), out SeasonAwardRewardData.Type reward) ? reward : SeasonAwardRewardData.Type.None;

    public static PlayerAwardType ConvertAwardType(SeasonAwardRewardData.Type type) =>
        type != SeasonAwardRewardData.Type.None && Enum.TryParse(type.ToString(), out PlayerAwardType award)
            ? award
            : PlayerAwardType.MaxType;
}
