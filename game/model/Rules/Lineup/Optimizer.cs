/*
 * Builds a batting line-up or a pitching staff by greedy choice: each place in turn takes the best
 * card still free, and an earlier pick is not undone. For batters the steps must run in order:
 * GetMainBatters picks starters and takes them out of the shared list, GetBatterOrders numbers
 * them, and GetBenchBatters fills the bench from what is left. GetPitchers does the same for a
 * staff in one call. The steps write positions and indexes into the cards they are given, so the
 * entry points pass in clones. A person may own several cards, so choices are also checked by
 * uPlayerID.
 */
using static Manage.Utility;

namespace Lineup;

/// <summary>Proposes line-ups from a list of cards. The cards given stay as they are: the answers are copies, with their places written in.</summary>
public static class OptimizerUtility
{
    /// <summary>Nine starters and a bench, or null. Without a designated hitter the pitcher bats.</summary>
    public static List<PlayerBase>? BatterOptimize(List<PlayerBase> cards, PlayerBase? pitcher, bool isDH)
    {
        var optimizer = new Optimizer();
        var rest = cards.ConvertAll(static card => card.Clone());
        var starters = optimizer.GetBatterOrders(optimizer.GetMainBatters(ref rest, pitcher?.Clone(), isDH));
        // Only missing starters make the bench null, so starters is not null where it is spread. A
        // bench with too few cards is still returned.
        return optimizer.GetBenchBatters(rest, starters, isDH) is { } bench ? [.. starters!, .. bench] : null;
    }

    /// <summary>A staff of twelve, or null.</summary>
    public static List<PlayerBase>? PitcherOptimize(List<PlayerBase> cards) =>
        new Optimizer().GetPitchers(cards.ConvertAll(static card => card.Clone()));
}

/// <summary>The steps of a proposal.</summary>
public sealed class Optimizer
{
    /// <summary>The slots of the staff, each list beginning with that of the best pitcher.</summary>
    public static readonly int[] starterSlots = [0, 1, 2, 3, 4],
        reliefSlots = [10, 6, 8, 5, 9, 7];
    /// <summary>
    /// With the starters on 0 to 4 and the relievers on 5 to 10, this completes the twelve slots 0
    /// to 11 of TotalPitcherCount.
    /// </summary>
    public const int closerSlot = 11;

    /// <summary>The places of the batting order, the one that chooses first at the beginning.</summary>
    static readonly int[] orderSlots = [3, 2, 4, 0, 1, 5, 6, 7, 8];

    /// <summary>
    /// The order matters: where several positions stay open, the earlier one picks first from the
    /// shared list.
    /// </summary>
    static readonly PlayerPosition[] fielders =
    [
        PlayerPosition.C,
        PlayerPosition.FB,
        PlayerPosition.SB,
        PlayerPosition.TB,
        PlayerPosition.SS,
        PlayerPosition.LF,
        PlayerPosition.CF,
        PlayerPosition.RF,
    ];

    /// <summary>The starters, or fewer than nine; they leave the list.</summary>
    public List<PlayerBase> GetMainBatters(ref List<PlayerBase> cards, PlayerBase? pitcher, bool isDH)
    {
        var chosen = new List<PlayerBase>(LineupCountDefine.BatterLineupCount);
        var open = new List<PlayerPosition>();
        // Where only one is at home he plays.
        foreach (var position in fielders)
        {
            if (FilterByPosition(cards, position) is [var only])
                Choose(only, position, cards, chosen);
            else
                open.Add(position);
        }
        // Added last, so the fielders have their pick before the designated hitter.
        if (isDH)
            open.Add(PlayerPosition.DH);
        foreach (var position in open)
        {
            var candidates = GetCandidates(cards, position);
            // Set before the sort, so that anything the keys take from the position belongs to the
            // place being filled. Those who are not chosen keep it until a later step sets
            // another.
            candidates.ForEach(card => card.SetBatterPosition(position));
            candidates.Sort(CompareForBatterPosition);
            // If everybody here has a place already, the position stays empty and the list comes
            // out short, which GetBatterOrders answers with null.
            if (candidates.Find(card => !IsCheckSame(chosen, card.uPlayerID)) is { } best)
                Choose(best, position, cards, chosen);
        }
        // The pitcher takes the ninth place. Without him at most eight are chosen, too few for a
        // batting order.
        if (!isDH && pitcher != null)
            Choose(pitcher, PlayerPosition.DH, cards, chosen);
        return chosen;
    }

    static void Choose(PlayerBase card, PlayerPosition position, List<PlayerBase> cards, List<PlayerBase> chosen)
    {
        card.SetBatterPosition(position);
        chosen.Add(card);
        // Keeps the card from being picked for a later position or for the bench.
        cards.Remove(card);
    }

    /// <summary>Those who are at home there; if nobody is, those who can play there.</summary>
    List<PlayerBase> GetCandidates(List<PlayerBase> cards, PlayerPosition position) =>
        FilterByPosition(cards, position) is { Count: > 0 } atHome ? atHome : FilterByAvailablePosition(cards, position) ?? [];

    /// <summary>
    /// FindAll gives a new list, so callers may sort it or remove cards from the source meanwhile;
    /// the cards in it are the same objects.
    /// </summary>
    public List<PlayerBase> FilterByPosition(List<PlayerBase> cards, PlayerPosition position) =>
        cards.FindAll(card => card.mainPosition == position);

    /// <summary>
    /// Max is the position given to the bench, not one to be filled; GetCandidates turns its null
    /// into an empty list.
    /// </summary>
    public List<PlayerBase>? FilterByAvailablePosition(List<PlayerBase> cards, PlayerPosition position) =>
        position == PlayerPosition.Max ? null : cards.FindAll(card => card.GetCompetence(position) > 0);

    /// <summary>The person has a place already, with this card or another.</summary>
    public static bool IsCheckSame(List<PlayerBase> cards, int uPlayerID) => cards.Exists(card => card?.uPlayerID == uPlayerID);

    /// <summary>
    /// The result is in the order of choosing, not of batting: its first card has index 3, its
    /// second index 2. Read the batting place from the card.
    /// </summary>
    public List<PlayerBase>? GetBatterOrders(List<PlayerBase> starters)
    {
        if (starters.Count < LineupCountDefine.BatterLineupCount)
            return null;
        List<PlayerBase> remaining = [.. starters],
            result = new(starters.Count);
        foreach (int slot in orderSlots)
            SetBatterOrder(slot, ref remaining, ref result);
        return result;
    }

    /// <summary>
    /// Sorts anew for each slot, since the weights change with it, and takes the first. The list
    /// must not be empty.
    /// </summary>
    public void SetBatterOrder(int slot, ref List<PlayerBase> remaining, ref List<PlayerBase> result)
    {
        remaining.Sort(
            slot switch
            {
                0 or 1 => CompareSenseX2Contact,
                3 or 4 or 5 => ComparePowerX2Contact,
                _ => CompareContactX2Power,
            }
        );
        var next = remaining[0];
        next.SetBatterIndex(slot);
        result.Add(next);
        remaining.RemoveAt(0);
    }

    public List<PlayerBase>? GetBenchBatters(List<PlayerBase> cards, List<PlayerBase>? starters, bool isDH)
    {
        if (starters == null)
            return null;
        int size = isDH ? LineupCountDefine.SubBatterLineupCount : LineupCountDefine.SubBatterLineupCountEx;
        var bench = new List<PlayerBase>(size);
        // Clears the positions left over from the search for starters, so that the bench is
        // compared on equal terms.
        cards.ForEach(static card => card.SetBatterPosition(PlayerPosition.Max));
        // The designated hitter of the other line-up sits out first.
        if (!isDH)
        {
            var hitters = GetCandidates(cards, PlayerPosition.DH);
            hitters.Sort(CompareForBatterPosition);
            if (hitters.Find(card => !IsCheckSame(starters, card.uPlayerID)) is { } hitter)
            {
                Sit(hitter);
                // He has his seat, so the general pass below need not meet him again.
                cards.Remove(hitter);
            }
        }
        cards.Sort(CompareForBatterPosition);
        foreach (var card in cards)
        {
            if (bench.Count >= size)
                break;
            if (!IsCheckSame(starters, card.uPlayerID) && !IsCheckSame(bench, card.uPlayerID))
                Sit(card);
        }
        return bench;

        void Sit(PlayerBase card)
        {
            // The count is read before the card is added, so the bench follows the nine starters:
            // 9 to 13 with a designated hitter, 9 to 14 without.
            card.SetBatterIndex(LineupCountDefine.BatterLineupCount + bench.Count);
            bench.Add(card);
        }
    }

    /// <summary>
    /// The groups are filled in this order, so someone with both a starter's and a closer's card is
    /// used as a starter if he makes the first five, and his other card is passed over. One
    /// unfilled slot makes the whole result null.
    /// </summary>
    public List<PlayerBase>? GetPitchers(List<PlayerBase> cards)
    {
        var staff = new List<PlayerBase>(LineupCountDefine.TotalPitcherCount);
        Add(PlayerPosition.SP, starterSlots);
        Add(PlayerPosition.RP, reliefSlots);
        Add(PlayerPosition.CP, [closerSlot]);
        return staff.Count == LineupCountDefine.TotalPitcherCount ? staff : null;

        void Add(PlayerPosition position, int[] slots)
        {
            var candidates = GetPitchersForPosition(cards, position);
            candidates.Sort(CompareForPitcherPosition);
            int taken = 0;
            foreach (var card in candidates)
            {
                if (taken == slots.Length)
                    return;
                // A skipped card uses up no slot, because taken grows only when a card is seated.
                if (IsCheckSame(staff, card.uPlayerID))
                    continue;
                card.SetPitcherPosition(position);
                // The best reliever gets slot 10, the second 6, the third 8, as reliefSlots lists
                // them.
                card.SetPitcherIndex(slots[taken++]);
                staff.Add(card);
            }
        }
    }

    public List<PlayerBase> GetPitchersForPosition(List<PlayerBase> cards, PlayerPosition position) => FilterByPosition(cards, position);

    /// <summary>
    /// The first key that differs decides. The card UID stands last to settle ties, since List.Sort
    /// does not keep equal cards in order.
    /// </summary>
    static readonly Comparison<PlayerBase>[] batterKeys =
    [
        CompareByOverall_Descend,
        CompareBatterContact_Descend,
        CompareBatterPower_Descend,
        CompareBatterThrow_Descend,
        CompareBatterSpeed_Descend,
        CompareBatterDefense_Descend,
        CompareByCardUID_Descend,
    ];
    static readonly Comparison<PlayerBase>[] pitcherKeys =
    [
        CompareByOverall_Descend,
        ComparePitcherBallPower_Descend,
        ComparePitcherControl_Descend,
        ComparePitcherMovement_Descend,
        ComparePitcherMental_Descend,
        ComparePitcherStamina_Descend,
        CompareByCardUID_Descend,
    ];

    public static int CompareForBatterPosition(PlayerBase? left, PlayerBase? right) => Compare(left, right, batterKeys);

    public static int CompareForPitcherPosition(PlayerBase? left, PlayerBase? right) => Compare(left, right, pitcherKeys);

    public static int ComparePowerX2Contact(PlayerBase? left, PlayerBase? right) =>
        Compare(left, right, PlayerStat.B_Power, PlayerStat.B_Contact);

    public static int CompareContactX2Power(PlayerBase? left, PlayerBase? right) =>
        Compare(left, right, PlayerStat.B_Contact, PlayerStat.B_Power);

    /// <summary>
    /// What the name calls sense is the stat R_Steal.
    /// </summary>
    public static int CompareSenseX2Contact(PlayerBase? left, PlayerBase? right) =>
        Compare(left, right, PlayerStat.R_Steal, PlayerStat.B_Contact);

    static int Compare(PlayerBase? left, PlayerBase? right, Comparison<PlayerBase>[] keys)
    {
        if (left == null)
            return 1;
        if (right == null)
            return -1;
        foreach (var key in keys)
            if (key(left, right) is not 0 and var order)
                return order;
        return 0;
    }

    static int Compare(PlayerBase? left, PlayerBase? right, PlayerStat twice, PlayerStat once)
    {
        if (left == null)
            return 1;
        if (right == null)
            return -1;
        // Right against left, so the higher score comes first. By power, 80 power, 60 contact and
        // 50 eye make 160 + 60 + 50 = 270, behind 70, 90 and 50 with 280.
        return Score(right).CompareTo(Score(left));

        int Score(PlayerBase card) => 2 * card.GetStat(twice) + card.GetStat(once) + card.GetStat(PlayerStat.B_BattingEye);
    }
}
