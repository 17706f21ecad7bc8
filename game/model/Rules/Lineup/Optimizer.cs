using static Manage.Utility;

namespace Lineup;

/// <summary>
/// The strongest line-ups from a list of cards: each card is considered for every place that it may take. The cards given stay as they
/// are: the answers are copies, with their places written in.
/// </summary>
public static class OptimizerUtility
{
    /// <summary>Nine starters and a bench, or null. Without a designated hitter the pitcher bats.</summary>
    /// <param name="extra">What a card is worth beyond its own ratings.</param>
    public static List<PlayerBase>? BatterOptimize(
        List<PlayerBase> cards,
        PlayerBase? pitcher,
        bool isDH,
        Func<PlayerBase, int>? extra = null
    )
    {
        var optimizer = new Optimizer(extra);
        var rest = cards.ConvertAll(static c => c.Clone());
        var starters = optimizer.GetBatterOrders(optimizer.GetMainBatters(rest, pitcher?.Clone(), isDH));
        return optimizer.GetBenchBatters(rest, starters, isDH) is { } bench ? [.. starters!, .. bench] : null;
    }

    /// <summary>A staff of twelve, or null.</summary>
    public static List<PlayerBase>? PitcherOptimize(List<PlayerBase> cards, Func<PlayerBase, int>? extra = null) =>
        new Optimizer(extra).GetPitchers(cards.ConvertAll(static c => c.Clone()));
}

/// <summary>The steps of a proposal.</summary>
public sealed class Optimizer(Func<PlayerBase, int>? extra)
{
    /// <summary>Who plays, or plays at this place, already is preferred to an equal: a proposal without a gain changes nobody.</summary>
    const int inTeam = 1,
        inPlace = 2,
        preferences = 4;

    /// <summary>How much more the closer's strength counts: the best one closes, even if another would lose a little in middle relief.</summary>
    const int closerWeight = 8;

    /// <summary>The slots of the staff, each list beginning with that of the best pitcher.</summary>
    public static readonly int[] starterSlots = [0, 1, 2, 3, 4],
        reliefSlots = [10, 6, 8, 5, 9, 7];
    public const int closerSlot = 11;
    static readonly int[] orderSlots = [3, 2, 4, 0, 1, 5, 6, 7, 8];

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
    static readonly PlayerPosition[] staffPlaces =
    [
        .. Enumerable.Repeat(PlayerPosition.SP, starterSlots.Length),
        .. Enumerable.Repeat(PlayerPosition.RP, reliefSlots.Length),
        PlayerPosition.CP,
    ];

    /// <summary>The starters, or too few of them; they leave the list.</summary>
    public List<PlayerBase> GetMainBatters(List<PlayerBase> cards, PlayerBase? pitcher, bool isDH)
    {
        var chosen = Fill(isDH ? [.. fielders, PlayerPosition.DH] : fielders, cards) ?? [];
        cards.RemoveAll(chosen.Contains);
        if (!isDH && pitcher != null)
        {
            pitcher.SetBatterPosition(PlayerPosition.DH);
            chosen.Add(pitcher);
        }
        return chosen;
    }

    /// <summary>The best team for these places, each person once, with his best card for the place. Null when a place stays empty.</summary>
    List<PlayerBase>? Fill(PlayerPosition[] places, List<PlayerBase> cards)
    {
        var now = cards.ToDictionary(static card => card, static card => card.isIncludeRoster ? card.position : PlayerPosition.None);
        var people = cards.GroupBy(static card => card.uPlayerID).Select(static person => person.ToList()).ToArray();
        var worth = new long?[places.Length, people.Length];
        var best = new PlayerBase[places.Length, people.Length];
        for (int place = 0; place < places.Length; place++)
        for (int person = 0; person < people.Length; person++)
            foreach (var card in FilterByAvailablePosition(people[person], places[place]))
            {
                long value = Worth(card, places[place], now[card]);
                if (worth[place, person] is not { } other || value > other)
                    (worth[place, person], best[place, person]) = (value, card);
            }
        if (Assignment.Best(worth) is not { } chosen)
            return null;
        var team = new List<PlayerBase>(places.Length);
        for (int place = 0; place < places.Length; place++)
        {
            team.Add(best[place, chosen[place]]);
            SetPosition(team[place], places[place]);
        }
        return team;
    }

    /// <summary>Those who can play there.</summary>
    static List<PlayerBase> FilterByAvailablePosition(List<PlayerBase> cards, PlayerPosition position) =>
        cards.FindAll(card => card.GetCompetence(position) > 0);

    /// <summary>Those who are at home there.</summary>
    static List<PlayerBase> FilterByPosition(List<PlayerBase> cards, PlayerPosition position) =>
        cards.FindAll(card => card.mainPosition == position);

    /// <summary>What a card adds to the team's strength at a place.</summary>
    long Worth(PlayerBase card, PlayerPosition place, PlayerPosition now)
    {
        SetPosition(card, place);
        int preference =
            !card.isIncludeRoster ? 0
            : now == place ? inPlace
            : inTeam;
        int weight = place == PlayerPosition.CP && card.competence.GetPenalty(place) == 0 ? closerWeight : 1;
        return preferences * (long)(weight * Power(card) + (extra?.Invoke(card) ?? 0)) + preference;
    }

    static int Power(PlayerBase card) => Manage.Power.Utility.GetPlayerStatPower(UnitS.TotalPower.Type.All, card);

    static void SetPosition(PlayerBase card, PlayerPosition position)
    {
        if (card.isPitcher)
            card.SetPitcherPosition(position);
        else
            card.SetBatterPosition(position);
    }

    /// <summary>The person plays already, with this card or another.</summary>
    static bool IsCheckSame(List<PlayerBase> cards, int uPlayerID) => cards.Exists(c => c.uPlayerID == uPlayerID);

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
        cards.Sort(
            (left, right) => Wanted(right).CompareTo(Wanted(left)) is not 0 and var order ? order : CompareForBatterPosition(left, right)
        );
        // The designated hitter of the other line-up sits out first.
        if (!isDH && FilterByPosition(cards, PlayerPosition.DH).Find(c => !IsCheckSame(starters, c.uPlayerID)) is { } hitter)
            Sit(hitter);
        foreach (var card in cards)
        {
            if (bench.Count >= size)
                break;
            if (!IsCheckSame(starters, card.uPlayerID) && !IsCheckSame(bench, card.uPlayerID))
                Sit(card);
        }
        return bench;

        int Wanted(PlayerBase card) => card.overall + (extra?.Invoke(card) ?? 0);

        void Sit(PlayerBase card)
        {
            card.SetBatterIndex(LineupCountDefine.BatterLineupCount + bench.Count);
            bench.Add(card);
        }
    }

    public List<PlayerBase>? GetPitchers(List<PlayerBase> cards)
    {
        if (Fill(staffPlaces, cards) is not { } staff)
            return null;
        staff.Sort(CompareForPitcherPosition);
        return
        [
            .. BestFirst(PlayerPosition.SP, starterSlots),
            .. BestFirst(PlayerPosition.RP, reliefSlots),
            .. BestFirst(PlayerPosition.CP, [closerSlot]),
        ];

        // Who has one of these slots stands before an equal.
        List<PlayerBase> BestFirst(PlayerPosition position, int[] slots)
        {
            List<PlayerBase> chosen =
            [
                .. GetPitchersForPosition(staff, position)
                    .OrderByDescending(static card => card.overall)
                    .ThenBy(card =>
                        card.isIncludeRoster && Array.IndexOf(slots, card.pitcherIndex) is >= 0 and var held ? held : slots.Length
                    ),
            ];
            foreach (var (card, slot) in chosen.Zip(slots))
                card.SetPitcherIndex(slot);
            return chosen;
        }
    }

    /// <summary>Those who were given this role.</summary>
    static List<PlayerBase> GetPitchersForPosition(List<PlayerBase> staff, PlayerPosition position) =>
        staff.FindAll(card => card.pitcherPosition == position);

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
