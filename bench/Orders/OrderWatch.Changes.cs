using Match;
using static E_PLAYER_POSITION;

namespace Bench.Orders;

// Who is to come in, and for whom.
partial class OrderWatch
{
    const int battersInOrder = 9;

    /// <summary>The card that must be at each changed place when the next pitch is due.</summary>
    readonly Dictionary<E_PLAYER_POSITION, int> onField = [];
    readonly Dictionary<int, int> inOrder = [];

    Team usersTeam => stage.match.attackTeam.isMyTeam ? stage.match.attackTeam : stage.match.defenseTeam;

    /// <summary>Called before the changes are made. Two men who are both in the game trade their places in the field.</summary>
    public void OnChange(List<ChangeData> changes)
    {
        for (var role = ePP_P; role <= ePP_RUNNER_3B; role++)
            onField[role] = CardAt(role);
        for (int place = 0; place < battersInOrder; place++)
            inOrder[place] = CardInOrder(place);
        foreach (var change in changes)
        {
            Exchange(onField, change);
            if (!inOrder.ContainsValue(change.inCardTID))
                Exchange(inOrder, change);
        }
        // The other team may make changes of its own.
        foreach (var role in onField.Keys.Where(role => onField[role] == CardAt(role)).ToList())
            onField.Remove(role);
    }

    int CardAt(E_PLAYER_POSITION role) => stage.match.playerMgr.GetPlayer(role)?.cardTID ?? 0;

    int CardInOrder(int place) => usersTeam.FindBatterByIndex(place)?.cardTID ?? 0;

    static void Exchange<TPlace>(Dictionary<TPlace, int> cards, ChangeData change)
        where TPlace : notnull
    {
        foreach (var (place, card) in cards.ToList())
            if (card == change.outCardTID)
                cards[place] = change.inCardTID;
            else if (card == change.inCardTID)
                cards[place] = change.outCardTID;
    }

    void CheckChanges()
    {
        foreach (var (role, card) in onField)
            if (CardAt(role) != card)
                fail("somebody else than ordered is on the field", $"{role}: {CardAt(role)} instead of {card}");
        foreach (var (place, card) in inOrder)
            if (CardInOrder(place) != card)
                fail("somebody else than ordered is in the batting order", $"{place + 1}: {CardInOrder(place)} instead of {card}");
        onField.Clear();
        inOrder.Clear();
    }
}
