/*
 * Turns enchant levels, potential grades and card classes into the names of sprites and images.
 * Background and border names go through Kind, which finds the art row by kind, title and grade.
 * Where no art applies the name is empty.
 */
namespace Manage.Card;

/// <summary>The art and marks of cards.</summary>
public static partial class Utility
{
    /// <summary>
    /// The arms are tried from the top and each bound is excluded: 2 gives lv1, 3 gives lv2, 9
    /// gives lv4 and 10 gives lv5.
    /// </summary>
    public static string GetEnchantSpriteName(int enchant) => enchant switch
    {
        < 3 => "icon_upgrade_lv1",
        < 5 => "icon_upgrade_lv2",
        < 7 => "icon_upgrade_lv3",
        < 10 => "icon_upgrade_lv4",
        _ => "icon_upgrade_lv5",
    };

    /// <summary>
    /// Grade 4 in large form gives icon_awake_s_l; a grade outside 1 to 4 has no letter and gives
    /// no name.
    /// </summary>
    public static string GetPotentialImageName(int grade, bool isLarge) => GetPotentialGrade(grade) is { Length: > 0 } letter ? $"icon_awake_{letter.ToLowerInvariant()}{(isLarge ? "_l" : "")}" : "";
    public static string GetPotentialGrade(int grade) => grade switch { 1 => "C", 2 => "B", 3 => "A", 4 => "S", _ => "" };

    static PlayerDefineKindData? Kind(PlayerData? data) => data == null ? null : PlayerDefineKindTBL.GetData(data.cardKindTID, data.cardTitleTID, data.cardGradeTID);

    public static string GetCardBGIconSpriteName(PlayerData? data) => Kind(data)?.iconBG ?? "";
    public static string GetCardBGImageSpriteName(PlayerData? data) => Kind(data)?.cardBG ?? "";
    public static string GetCardBorderSpriteName(PlayerData? data) => Kind(data)?.cardBoarder ?? "";

    // Whether a card can grow depends on the user's goods and points.
    public static bool IsEnchant(PlayerBase? card) => false;
    public static bool IsTraining(PlayerBase? card) => false;
    public static bool IsPotential(PlayerBase? card) => false;
}
