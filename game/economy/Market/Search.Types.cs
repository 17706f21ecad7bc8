/*
 * Gives the card filters their codes: FilterData keeps both enums as plain ints, with leagues
 * beside team ids in one list.
 */
namespace Market;

/// <summary>Finds cards for the market on this device.</summary>
public sealed partial class Search
{
    public enum LeagueType
    {
        None = 0,
        Kestrel = 1000,
        Osprey = 1001,
    }

    public enum PositionType
    {
        None = -1,
        /// <summary>
        /// Counting on from -1 makes this 0 and All 14. Filters compare these numbers with a card's
        /// mainposition, so their order matters.
        /// </summary>
        DH,
        PITCHER,
        C,
        FB,
        SB,
        TB,
        SS,
        LF,
        CF,
        RF,
        SP,
        RP,
        CP,
        BATTER,
        All,
    }
}
