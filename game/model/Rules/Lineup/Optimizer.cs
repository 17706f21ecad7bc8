using static Manage.Utility;

namespace Lineup;

/// <summary>Proposes line-ups from the cards that a user owns. The cards given stay as they are: the answers are copies, with their places written in.</summary>
public static class OptimizerUtility
{
    /// <summary>Nine starters and a bench, or null. Without a designated hitter the pitcher bats.</summary>
    public static List<PlayerBase>? BatterOptimize(List<PlayerBase> cards, PlayerBase? pitcher, bool isDH)
    {
        var optimizer = new Optimizer();
        var rest = cards.ConvertAll(static c => c.Clone());
        var starters = optimizer.GetBatterOrders(optimizer.GetMainBatters(rest, pitcher?.Clone(), isDH));
        return optimizer.GetBenchBatters(rest, starters, isDH) is { } bench ? [.. starters!, .. bench] : null;
    }

    /// <summary>A staff of twelve, or null.</summary>
    public static List<PlayerBase>? PitcherOptimize(List<PlayerBase> cards) =>
        new Optimizer().GetPitchers(cards.ConvertAll(static c => c.Clone()));
}

/// <summary>The steps of a proposal.</summary>
public sealed class Optimizer
{
    static readonly int[] reliefSlots = [10, 6, 8, 5, 9, 7],
        orderSlots = [3, 2, 4, 0, 1, 5, 6, 7, 8];
    const int closerSlot = 11;

    /// <summary>The starters in the order in which they were chosen; they leave the list.</summary>
    public List<PlayerBase> GetMainBatters(List<PlayerBase> cards, PlayerBase? pitcher, bool isDH)
    {
        var chosen = new List<PlayerBase>(LineupCountDefine.BatterLineupCount);
        var open = new List<PlayerPosition>();

        // Whoever is the only one at his place has it.
        for (var position = PlayerPosition.C; position <= PlayerPosition.RF; position++)
        {
            if (FilterByPosition(cards, position) is [var only])
                Choose(only, position);
            else
                open.Add(position);
        }
        open.ForEach(ChooseBest);
        if (isDH)
            ChooseBest(PlayerPosition.DH);
        else if (pitcher != null)
            Choose(pitcher, PlayerPosition.DH);
        return chosen;

        void Choose(PlayerBase card, PlayerPosition position)
        {
            card.SetBatterPosition(position);
            chosen.Add(card);
            cards.Remove(card);
        }

        void ChooseBest(PlayerPosition position)
        {
            var candidates = Candidates(cards, position);
            // A card's worth depends on where it plays.
            candidates.ForEach(c => c.SetBatterPosition(position));
            candidates.Sort(CompareForBatterPosition);
            if (candidates.Find(c => !IsCheckSame(chosen, c.uPlayerID)) is { } best)
                Choose(best, position);
        }
    }

    /// <summary>Those at home there, and only without them those who can play there.</summary>
    List<PlayerBase> Candidates(List<PlayerBase> cards, PlayerPosition position) =>
        FilterByPosition(cards, position) is { Count: > 0 } atHome ? atHome : FilterByAvailablePosition(cards, position) ?? [];

    List<PlayerBase> FilterByPosition(List<PlayerBase> cards, PlayerPosition position) => cards.FindAll(c => c.mainPosition == position);

    List<PlayerBase>? FilterByAvailablePosition(List<PlayerBase> cards, PlayerPosition position) =>
        position == PlayerPosition.Max ? null : cards.FindAll(c => c.GetCompetence(position) > 0);

    List<PlayerBase> GetPitchersForPosition(List<PlayerBase> cards, PlayerPosition position) => FilterByPosition(cards, position);

    /// <summary>The person plays already, with this card or another.</summary>
    bool IsCheckSame(List<PlayerBase> cards, int uPlayerID) => cards.Exists(c => c?.uPlayerID == uPlayerID);

    public List<PlayerBase>? GetBatterOrders(List<PlayerBase> starters)
    {
        if (starters.Count < LineupCountDefine.BatterLineupCount)
            return null;
        List<PlayerBase> remaining = [.. starters],
            result = new(starters.Count);
        foreach (int slot in orderSlots)
            SetBatterOrder(slot, remaining, result);
        return result;
    }

    void SetBatterOrder(int slot, List<PlayerBase> remaining, List<PlayerBase> result)
    {
        Comparison<PlayerBase> compare = slot switch
        {
            0 or 1 => CompareSenseX2Contact,
            3 or 4 or 5 => ComparePowerX2Contact,
            _ => CompareContactX2Power,
        };
        remaining.Sort((left, right) => compare(left, right) is not 0 and var order ? order : CompareByCardUID_Descend(left, right));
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
        cards.ForEach(static c => c.SetBatterPosition(PlayerPosition.Max));
        if (!isDH)
        {
            // The designated hitter of the other line-up sits out first.
            var hitters = Candidates(cards, PlayerPosition.DH);
            hitters.Sort(CompareForBatterPosition);
            if (hitters.Find(c => !IsCheckSame(starters, c.uPlayerID)) is { } hitter)
                Sit(hitter);
            cards.RemoveAll(bench.Contains);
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
            card.SetBatterIndex(LineupCountDefine.BatterLineupCount + bench.Count);
            bench.Add(card);
        }
    }

    public List<PlayerBase>? GetPitchers(List<PlayerBase> cards)
    {
        var staff = new List<PlayerBase>(LineupCountDefine.TotalPitcherCount);
        Pick(PlayerPosition.SP, [0, 1, 2, 3, 4]);
        Pick(PlayerPosition.RP, reliefSlots);
        Pick(PlayerPosition.CP, [closerSlot]);
        return staff.Count == LineupCountDefine.TotalPitcherCount ? staff : null;

        void Pick(PlayerPosition position, int[] slots)
        {
            var candidates = GetPitchersForPosition(cards, position);
            candidates.Sort(CompareForPitcherPosition);
            int picked = 0;
            foreach (var card in candidates)
            {
                if (picked == slots.Length)
                    return;
                if (IsCheckSame(staff, card.uPlayerID))
                    continue;
                card.SetPitcherPosition(position);
                card.SetPitcherIndex(slots[picked++]);
                staff.Add(card);
            }
        }
    }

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

    static int CompareForBatterPosition(PlayerBase? left, PlayerBase? right) => Compare(left, right, batterKeys);

    static int CompareForPitcherPosition(PlayerBase? left, PlayerBase? right) => Compare(left, right, pitcherKeys);

    static int ComparePowerX2Contact(PlayerBase? left, PlayerBase? right) => Compare(left, right, PlayerStat.B_Power, PlayerStat.B_Contact);

    static int CompareContactX2Power(PlayerBase? left, PlayerBase? right) => Compare(left, right, PlayerStat.B_Contact, PlayerStat.B_Power);

    static int CompareSenseX2Contact(PlayerBase? left, PlayerBase? right) => Compare(left, right, PlayerStat.R_Steal, PlayerStat.B_Contact);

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
        return Score(right).CompareTo(Score(left));

        int Score(PlayerBase card) => 2 * card.GetStat(twice) + card.GetStat(once) + card.GetStat(PlayerStat.B_BattingEye);
    }
}
