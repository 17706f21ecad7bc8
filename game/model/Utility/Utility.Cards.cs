/*
 * Supplies the comparers and sorts for card lists, and helpers for line-up changes and line-up
 * texts. Descending comparers get their order by swapping the two cards or their values. The
 * MultiCompare methods chain keys with Then and end at the card uid, so that ties are settled the
 * same way each time. The MarketSort methods build a new list and put it into the caller's
 * variable. The remaining methods check whether cards can trade places and read line-ups from the
 * team table.
 */
namespace Manage;

/// <summary>Orders of cards for lists, and what line-up changes ask.</summary>
public static partial class Utility
{
    // The lower one stands first.

    static int CompareByName_Ascend(PlayerBase left, PlayerBase right) =>
        string.Compare(left.name, right.name, StringComparison.CurrentCulture);

    static int CompareByCardUID_Ascend(PlayerBase left, PlayerBase right) => left.cardUID.CompareTo(right.cardUID);

    /// <summary>
    /// Swapping the arguments turns the order round: for uids 3 and 8 it compares 8 with 3, gets a
    /// positive result, and 8 stands first.
    /// </summary>
    public static int CompareByCardUID_Descend(PlayerBase left, PlayerBase right) => CompareByCardUID_Ascend(right, left);

    static int CompareByOverall_Ascend(PlayerBase left, PlayerBase right) => left.overall.CompareTo(right.overall);

    /// <summary>
    /// Equal values give 0, so the sort that uses this decides how ties stand.
    /// </summary>
    public static int CompareByOverall_Descend(PlayerBase left, PlayerBase right) => CompareByOverall_Ascend(right, left);

    /// <summary>
    /// The right value is compared with the left, so the higher one stands first: 70 against 90
    /// gives a positive result and puts the 70 behind. Equal stats give 0, with no further key.
    /// </summary>
    static int MoreFirst(PlayerBase left, PlayerBase right, PlayerStat stat) => right.GetStat(stat).CompareTo(left.GetStat(stat));

    public static int CompareBatterContact_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.B_Contact);

    public static int CompareBatterPower_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.B_Power);

    /// <summary>By the batting eye, whatever the name says.</summary>
    public static int CompareBatterThrow_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.B_BattingEye);

    /// <summary>
    /// The speed order goes by the steal stat.
    /// </summary>
    public static int CompareBatterSpeed_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.R_Steal);

    public static int CompareBatterDefense_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.D_Defense);

    public static int ComparePitcherBallPower_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.P_BallPower);

    public static int ComparePitcherControl_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.P_Control);

    public static int ComparePitcherMovement_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.P_Movement);

    public static int ComparePitcherMental_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.P_Mental);

    public static int ComparePitcherStamina_Descend(PlayerBase left, PlayerBase right) => MoreFirst(left, right, PlayerStat.P_Stamina);

    /// <summary>Goes on to the next key while both are equal.</summary>
    static int Then(this int result, int next) => result != 0 ? result : next;

    /// <summary>
    /// With overall 80 on both sides and uids 5 and 9, the first key gives 0 and the uid puts 5
    /// first. Both comparisons are worked out before Then runs, even when the first decides.
    /// </summary>
    public static int MultiCompareByOverall_Ascend(PlayerBase left, PlayerBase right) =>
        CompareByOverall_Ascend(left, right).Then(CompareByCardUID_Ascend(left, right));

    /// <summary>
    /// The keys are name, overall and uid, the last two through the method above.
    /// </summary>
    public static int MultiCompareByName_Ascend(PlayerBase left, PlayerBase right) =>
        CompareByName_Ascend(left, right).Then(MultiCompareByOverall_Ascend(left, right));

    /// <summary>
    /// Compares the names of the teams and not their ids, by the rules of the current culture, so
    /// the order can differ between languages.
    /// </summary>
    public static int MultiCompareByTeam_Ascend(PlayerBase left, PlayerBase right) =>
        string.Compare(GetTeamNameString(left.teamTID), GetTeamNameString(right.teamTID), StringComparison.CurrentCulture)
            .Then(MultiCompareByOverall_Ascend(left, right));

    public static int MultiCompareByPosition_Ascend(PlayerBase left, PlayerBase right) =>
        left.mainPosition.CompareTo(right.mainPosition).Then(MultiCompareByOverall_Ascend(left, right));

    public static int MultiCompareByGrade_Ascend(PlayerBase left, PlayerBase right) =>
        left.cardGradeTID.CompareTo(right.cardGradeTID).Then(MultiCompareByOverall_Ascend(left, right));

    /// <summary>
    /// The potential grade outweighs the enchant level: grade 1 with enchant 9 still stands before
    /// grade 2 with enchant 0. Overall and uid settle the rest.
    /// </summary>
    public static int MultiCompareByEnchant_Ascend(PlayerBase left, PlayerBase right) =>
        left
            .potential.gradeTID.CompareTo(right.potential.gradeTID)
            .Then(left.enchant.CompareTo(right.enchant))
            .Then(MultiCompareByOverall_Ascend(left, right));

    // A market list turned round is the whole list turned round, ties too; by position only the positions turn.

    public static List<PlayerBase> MarketSortByOverAll(ref List<PlayerBase> cards, bool isAcsending) =>
        cards = Ordered(
            cards
                .OrderBy(static c => c.overall)
                .ThenBy(static c => c.potential.gradeTID)
                .ThenBy(static c => c.enchant)
                .ThenBy(static c => c.name)
                .ThenBy(static c => c.cardUID),
            isAcsending
        );

    /// <summary>
    /// The list that was passed in keeps its order; only the caller's variable moves to the new
    /// one. Other holders of the old list do not see the sort.
    /// </summary>
    public static List<PlayerBase> MarketSortByEnchant(ref List<PlayerBase> cards, bool isAcsending) =>
        cards = Ordered(
            cards
                .OrderBy(static c => c.potential.gradeTID)
                .ThenBy(static c => c.enchant)
                .ThenBy(static c => c.overall)
                .ThenBy(static c => c.name)
                .ThenBy(static c => c.cardUID),
            isAcsending
        );

    /// <summary>
    /// Descending reverses the lower keys as well: of two cards with the same name and overall 70
    /// and 80, the 70 comes first when ascending and the 80 when descending.
    /// </summary>
    public static List<PlayerBase> MarketSortByName(ref List<PlayerBase> cards, bool isAcsending) =>
        cards = Ordered(
            cards
                .OrderBy(static c => c.name)
                .ThenBy(static c => c.overall)
                .ThenBy(static c => c.potential.gradeTID)
                .ThenBy(static c => c.enchant)
                .ThenBy(static c => c.cardUID),
            isAcsending
        );

    /// <summary>
    /// Only the first key follows the flag. Within a position the better card leads both ways: 85
    /// stands before 70 whether the positions rise or fall. Reversing through Ordered would lose
    /// that.
    /// </summary>
    public static List<PlayerBase> MarketSortByPosition(ref List<PlayerBase> cards, bool isAcsending) =>
        cards = [
            .. (isAcsending ? cards.OrderBy(static c => c.mainPosition) : cards.OrderByDescending(static c => c.mainPosition))
                .ThenByDescending(static c => c.overall)
                .ThenByDescending(static c => c.potential.gradeTID)
                .ThenByDescending(static c => c.enchant)
                .ThenByDescending(static c => c.name)
                .ThenByDescending(static c => c.cardUID),
        ];

    static List<T> Ordered<T>(IEnumerable<T> items, bool isAcsending)
    {
        List<T> sorted = [.. items];
        // On a List, Reverse works in place. The list was made just above, so the caller's items
        // are not disturbed.
        if (!isAcsending)
            sorted.Reverse();
        return sorted;
    }

    /// <summary>Two cards may change places when each that comes into the line-up can play there.</summary>
    public static bool IsSatisfyByBatterPosition(PlayerBase card1, PlayerBase card2) =>
        CanFollow(card1, card2, card1.batterPosition) && CanFollow(card2, card1, card2.batterPosition);

    /// <summary>
    /// Both directions are asked, each with the position that the other card would leave free.
    /// </summary>
    public static bool IsSatisfyByPitcherPosition(PlayerBase card1, PlayerBase card2) =>
        CanFollow(card1, card2, card1.pitcherPosition) && CanFollow(card2, card1, card2.pitcherPosition);

    /// <summary>
    /// A card outside the roster has no place to hand over, so it sets no condition. When card1
    /// plays and card2 does not, only card2's competence at card1's position counts; when neither
    /// plays, the exchange passes.
    /// </summary>
    static bool CanFollow(PlayerBase now, PlayerBase next, PlayerPosition position) =>
        !now.isIncludeRoster || next.GetCompetence(position) > 0;

    /// <summary>
    /// Without a card, or without a row for its place, TextOf receives null.
    /// </summary>
    public static string GetPlayerRosterPositionText(PlayerBase? card, bool isShort)
    {
        var row = card == null ? null : PlayerDefineRosterPositionIdTBL.GetData(card.position, card.slotIndex, card.isPitcher);
        return TextOf(isShort ? row?.shortStrTID : row?.fullStrTID);
    }

    public static string GetKindNameKor(PlayerBase card) => GetKindNameKor(card.cardKindTID, card.cardTitleTID, card.cardGradeTID);

    /// <summary>
    /// Null when the team has no row. Reading the staff also writes into the cards: each gets its
    /// pitching place and loses its batting place.
    /// </summary>
    public static List<PlayerBase>? GetPitchersByTeamTID(int teamTID) => TeamCreateLineupTBL.GetData(teamTID)?.roster.GetLineupPitchers();

    /// <summary>
    /// For a team without a designated hitter, the pitcher in staff slot 0 fills an empty DH slot.
    /// With one, such a slot is left out and the list is shorter.
    /// </summary>
    public static List<PlayerBase>? GetBattersByTeamTID(int teamTID) =>
        TeamCreateLineupTBL.GetData(teamTID)?.roster is { } roster
            ? IsWithDHFromTeamTID(teamTID)
                ? roster.GetLineupBatters()
                : roster.GetLineupBatters(0)
            : null;

    /// <summary>
    /// The last arm gives 0 for any other state, where a switch expression without it would throw.
    /// </summary>
    public static int GetTrainingColorID(PlayerBase.Training.State state) =>
        state switch
        {
            PlayerBase.Training.State.None => 22,
            PlayerBase.Training.State.Good => 24,
            PlayerBase.Training.State.Perfect => 2,
            _ => 0,
        };

    // Nothing in the game uses these.
    public static int CompareByName_Descend(PlayerBase left, PlayerBase right) => CompareByName_Ascend(right, left);

    /// <summary>
    /// Swapping the cards turns the lower keys too, so within a grade the higher overall, and then
    /// the higher uid, stands first.
    /// </summary>
    public static int MultiCompareByGrade_Descend(PlayerBase left, PlayerBase right) => MultiCompareByGrade_Ascend(right, left);

    /// <summary>Potential does not count here.</summary>
    public static int MultiCompareByEnchant_Descend(PlayerBase left, PlayerBase right) =>
        right.enchant.CompareTo(left.enchant).Then(MultiCompareByOverall_Ascend(right, left));

    /// <summary>
    /// An empty sequence gives 0.
    /// </summary>
    public static long GetPrice(IEnumerable<PlayerBase> cards) => cards.Sum(static c => c.price);

    /// <summary>The nine who bat, or the others.</summary>
    public static List<PlayerBase>? GetMainBatters(List<PlayerBase>? cards, bool isMain) =>
        isMain ? cards?[..LineupCountDefine.BatterLineupCount] : cards?[LineupCountDefine.BatterLineupCount..];
}
