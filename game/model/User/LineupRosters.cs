/*
 * Builds a Roster from a line-up's cards and keeps it under the line-up object. Both kinds of
 * line-up end in BuildRoster and differ only in how a card is made: as a new card, or as a season
 * player of the team's difficulty.
 */
using System.Runtime.CompilerServices;
using Roster = User.Team.Roster;

/// <summary>The rosters of the line-ups in the tables. Each is built at its first use, then kept as long as its line-up.</summary>
public static class LineupRosters
{
    /// <summary>
    /// Finds its keys by reference, so two equal line-ups get a roster each. Callers with the same
    /// line-up share one Roster, and a change to it is seen by them all.
    /// </summary>
    static readonly ConditionalWeakTable<object, Roster> built = [];

    extension(TeamCreateLineupData team)
    {
        public Roster roster => team.Get();

        public Roster Get() => built.GetValue(team, _ => BuildRoster(team.players, Factory.Player.BuildNewCard));
    }

    extension(SeasonLineupData.Team team)
    {
        public Roster roster => team.Get();

        public Roster Get() => built.GetValue(team, _ => Build(team));
    }

    static Roster Build(SeasonLineupData.Team team)
    {
        // Looked up once and then used for all the team's cards.
        var row = SeasonDifficultyTBL.GetData(team.difficulty);
        return BuildRoster(team.players, cardTID => Factory.Player.BuildSeasonPlayer(cardTID, row));
    }

    /// <summary>A roster with all the cards that can be built.</summary>
    static Roster BuildRoster(IEnumerable<LineupCard> cards, Func<int, PlayerBase> build)
    {
        const int lastSlot = 14;
        var roster = new Roster(1);
        foreach (var place in cards)
        {
            var card = build(place.cardTID);
            // A card without playerData is logged and left out, and the remaining cards are still
            // placed.
            if (card.playerData == null)
            {
                Table.Log.Break("Player build is failed! : tID({0})", place.cardTID);
                continue;
            }
            roster.ApplyLineup(place.idxDHo, place.posDHo, card, isWithDH: true, log: true);
            // Each card is placed twice, with and without a DH. One marked DH in the second
            // line-up has no place there: null goes to its index, and the card itself to lastSlot
            // with PlayerPosition.Max.
            bool sitsOut = place.posDHx == PlayerPosition.DH;
            roster.ApplyLineup(place.idxDHx, place.posDHx, sitsOut ? null : card, isWithDH: false, log: true);
            if (sitsOut)
                roster.ApplyLineup(lastSlot, PlayerPosition.Max, card, isWithDH: false, log: true);
        }
        return roster;
    }
}
