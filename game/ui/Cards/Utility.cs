/*
 * Turns a card's values into texts and sprite names, and tells whether the user can grow it. The
 * naming methods are plain mappings that fall back to "-" or an empty string, apart from the
 * enchant icon, which has a name for any level. The growth tests compare the card's progress with
 * the step tables and with what UserInfo.Inst holds at that moment, so their answers change as the
 * user gains or spends. They only read, and spend nothing.
 */
namespace Manage.Card;

/// <summary>The marks and art of cards, and how they can grow.</summary>
public static partial class Utility
{
    const int leftText = 1100012,
        rightText = 1100013,
        switchText = 1100014,
        throwsLBatsLText = 9001001,
        throwsLBatsRText = 9001002,
        throwsRBatsRText = 9001003,
        throwsRBatsLText = 9001004,
        throwsRSwitchHitterText = 9001054,
        throwsLSwitchHitterText = 9001055;

    /// <summary>
    /// A pitcher is named by his throwing hand, whatever the arm slot. Others are named by the side
    /// they bat from, so RTLH gives the text for left.
    /// </summary>
    public static string GetHandName(PlayerBase? card) =>
        card switch
        {
            null => "-",
            { isPitcher: true } => card.pitcherHand switch
            {
                PlayerPitcherHand.R_Over or PlayerPitcherHand.R_Side or PlayerPitcherHand.R_Under => Manage.Utility.GetString(rightText),
                PlayerPitcherHand.L_Over or PlayerPitcherHand.L_Side or PlayerPitcherHand.L_Under => Manage.Utility.GetString(leftText),
                _ => "-",
            },
            _ => card.batterHand switch
            {
                PlayerHand.RTRH or PlayerHand.LTRH => Manage.Utility.GetString(rightText),
                PlayerHand.RTLH or PlayerHand.LTLH => Manage.Utility.GetString(leftText),
                PlayerHand.RTBH or PlayerHand.LTBH => Manage.Utility.GetString(switchText),
                _ => "-",
            },
        };

    public static string GetHandFullName(PlayerBase? card) =>
        card?.playerHand switch
        {
            PlayerHand.RTRH => Manage.Utility.GetString(throwsRBatsRText),
            PlayerHand.RTLH => Manage.Utility.GetString(throwsRBatsLText),
            PlayerHand.LTRH => Manage.Utility.GetString(throwsLBatsRText),
            PlayerHand.LTLH => Manage.Utility.GetString(throwsLBatsLText),
            PlayerHand.RTBH => Manage.Utility.GetString(throwsRSwitchHitterText),
            PlayerHand.LTBH => Manage.Utility.GetString(throwsLSwitchHitterText),
            _ => "-",
        };

    /// <summary>
    /// The first bound that fits wins and each bound is exclusive: 2 gives lv1, 3 gives lv2, 9
    /// gives lv4, and 10 or more gives lv5.
    /// </summary>
    public static string GetEnchantSpriteName(int enchant) =>
        enchant switch
        {
            < 3 => "icon_upgrade_lv1",
            < 5 => "icon_upgrade_lv2",
            < 7 => "icon_upgrade_lv3",
            < 10 => "icon_upgrade_lv4",
            _ => "icon_upgrade_lv5",
        };

    /// <summary>
    /// Grade 4 gives "S", so the large image is icon_awake_s_l and the small one icon_awake_s.
    /// Grades outside 1 to 4 have no letter and give an empty name.
    /// </summary>
    public static string GetPotentialImageName(int grade, bool isLarge) =>
        GetPotentialGrade(grade) is { Length: > 0 } letter ? $"icon_awake_{letter.ToLowerInvariant()}{(isLarge ? "_l" : "")}" : "";

    public static string GetPotentialGrade(int grade) =>
        grade switch
        {
            1 => "C",
            2 => "B",
            3 => "A",
            4 => "S",
            _ => "",
        };

    /// <summary>
    /// The row is found by kind, title and grade together. Null data or a missing row gives null,
    /// which the callers turn into an empty name.
    /// </summary>
    static PlayerDefineKindData? Kind(PlayerData? data) =>
        data == null ? null : PlayerDefineKindTBL.GetData(data.cardKindTID, data.cardTitleTID, data.cardGradeTID);

    public static string GetCardBGIconSpriteName(PlayerData? data) => Kind(data)?.iconBG ?? "";

    public static string GetCardBGImageSpriteName(PlayerData? data) => Kind(data)?.cardBG ?? "";

    public static string GetCardBorderSpriteName(PlayerData? data) => Kind(data)?.cardBoarder ?? "";

    /// <summary>The user has what the next enchant level takes: enough stones, or another copy of the card.</summary>
    public static bool IsEnchant(PlayerBase? card)
    {
        if (card == null || card.enchant >= EnchantBasicStatData.maxEnchant)
            return false;
        // The row is that of the present level, and names what leaving it costs. Without a row the
        // card cannot be enchanted.
        if (EnchantBasicMaterialTBL.GetData(card.cardKindTID, card.cardTitleTID, card.enchant) is not { } row)
            return false;
        // Stones are counted first, so the search through the players runs only when there are too
        // few.
        if (Item.Utility.GetUserItemCount(ItemTBL.GetData(row.itemTID), false) >= row.itemValue)
            return true;
        var players = UserInfo.Inst.team.players;
        // The same cardTID makes it a copy, and a different cardUID keeps the card from counting
        // as its own material. The copy's enchant must lie from minMtrl to maxMtrl, both included.
        return (card.isPitcher ? players.GetPitchers() : players.GetBatters()).Exists(other =>
            other.cardTID == card.cardTID && other.cardUID != card.cardUID && other.enchant >= row.minMtrl && other.enchant <= row.maxMtrl
        );
    }

    /// <summary>
    /// A null card, finished training or a step without a row gives false. Having exactly needPoint
    /// is enough.
    /// </summary>
    public static bool IsTraining(PlayerBase? card) =>
        card is { training.isComplete: false }
        && TrainingStepTBL.GetData(card.training.minStepNo) is { } row
        && UserInfo.Inst.training >= row.needPoint;

    /// <summary>
    /// Potential starts only at the highest enchant, where IsEnchant is already false, so the two
    /// are never true for a card at once.
    /// </summary>
    public static bool IsPotential(PlayerBase? card) =>
        card is { enchant: >= EnchantBasicStatData.maxEnchant, potential.isComplete: false }
        && NextPotential(card) is { } row
        && UserInfo.Inst.potential >= row.needPoint;

    /// <summary>The card is grown enough, and no step of potential is open.</summary>
    public static bool IsCanOpenPotential(PlayerBase? card) =>
        card is { enchant: >= EnchantBasicStatData.maxEnchant } && NextPotential(card) == null;

    /// <summary>
    /// Reads the step after the lowest one reached: with minStepNo 2, the row of step 3. Null means
    /// there is no such row, which IsPotential answers with false and IsCanOpenPotential, for a
    /// fully enchanted card, with true.
    /// </summary>
    static PotentialStepData? NextPotential(PlayerBase card) => PotentialStepTBL.GetData(card.potential.minStepNo + 1);

    // Nothing in the game uses these.
    public static string GetCardDraftBGTextureName(int kind, int title, int grade) =>
        PlayerDefineKindTBL.GetData(kind, title, grade)?.draftBG ?? "";

    public static string GetCardDraftBGTextureName(PlayerData? data) => Kind(data)?.draftBG ?? "";
}
