/// <summary>A card of a given line-up and its places with and without a designated hitter, counted from 0, in the file from 1.</summary>
public class LineupCard
{
    public readonly int teamTID;
    public readonly int cardTID;
    public readonly int idxDHo;
    public readonly PlayerPosition posDHo;
    public readonly int idxDHx;

    /// <summary>DH: does not play without one.</summary>
    public readonly PlayerPosition posDHx;

    public LineupCard(Cells c)
    {
        teamTID = c.Int();
        cardTID = c.Int();
        idxDHo = c.Int() - 1;
        posDHo = c.EnumByNumber<PlayerPosition>();
        idxDHx = c.Int() - 1;
        posDHx = c.EnumByNumber<PlayerPosition>();
    }

    /// <summary>A roster with all the cards that can be built.</summary>
    public static User.Team.Roster BuildRoster(IEnumerable<LineupCard> cards, Func<int, PlayerBase> build)
    {
        const int lastSlot = 14;
        var roster = new User.Team.Roster(1);
        foreach (var place in cards)
        {
            var card = build(place.cardTID);
            if (card.playerData == null)
            {
                Table.Log.Break("Player build is failed! : tID({0})", place.cardTID);
                continue;
            }
            roster.ApplyLineup(place.idxDHo, place.posDHo, card, isWithDH: true, log: true);
            bool sitsOut = place.posDHx == PlayerPosition.DH;
            roster.ApplyLineup(place.idxDHx, place.posDHx, sitsOut ? null : card, isWithDH: false, log: true);
            if (sitsOut)
                roster.ApplyLineup(lastSlot, PlayerPosition.Max, card, isWithDH: false, log: true);
        }
        return roster;
    }
}
