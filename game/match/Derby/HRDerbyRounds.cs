/*
 * Keeps the pairings of a knock-out in one flat list and moves winners through it. AddRound lays
 * the pairings out, and Seat fills a side by looking for its index within one round. A pairing
 * must be closed before its winner can move on, either singly through SetPlayer or a whole round
 * at a time through RoundFinish.
 */
namespace Match;

/// <summary>The bracket of a derby.</summary>
public sealed class HRDerbyRounds(int noMaxRound)
{
    public readonly int noMaxRound = noMaxRound;
    /// <summary>
    /// A knock-out of n rounds has 2^n - 1 pairings, so 3 rounds need 4 + 2 + 1 = 7. This is only
    /// the starting capacity.
    /// </summary>
    public readonly List<HRDerbyRound> rounds = new((1 << noMaxRound) - 1);

    public HRDerbyRound AddRound(int noRound, int noMatch, int awayIndex, int homeIndex)
    {
        // Round and match number together name one pairing. A second request is logged and gets
        // the first one back, its indexes unchanged.
        if (GetRound(noRound, noMatch) is { } existing)
        {
            Log.Break("[HR] Round({0},{1}) : round is exists", noRound, noMatch);
            return existing;
        }
        rounds.Add(new(noRound, noMatch, awayIndex, homeIndex));
        return rounds[^1];
    }

    public HRDerbyRound? GetRound(int noRound, int noMatch) => rounds.Find(round => round.noRound == noRound && round.noMatch == noMatch);

    public List<HRDerbyRound> GetRounds(int noRound, bool isSkipUserCtrl = false) =>
        rounds.FindAll(round => round.noRound == noRound && !(isSkipUserCtrl && round.isUserCtrl));

    /// <summary>Seeds an entrant into the first round.</summary>
    public bool SetPlayer(HRDerbyPlayer player) => Seat(1, player.number, player);

    /// <summary>Moves the winner of a pairing on to the next round.</summary>
    public bool SetPlayer(HRDerbyRound decided) =>
        decided.GetWinner() is { } winner && Seat(decided.noRound + 1, decided.noMatch, winner.player);

    bool Seat(int noRound, int index, HRDerbyPlayer player)
    {
        // No pairing takes this index when the winner comes from the final, and the answer is then
        // false.
        if (GetRounds(noRound).Find(round => round.awayIndex == index || round.homeIndex == index) is not { } round)
            return false;
        if (round.awayIndex == index)
            round.SetAwayPlayer(player);
        else
            round.SetHomePlayer(player);
        return true;
    }

    /// <summary>
    /// A round without pairings counts as ended, since TrueForAll is true for an empty list.
    /// </summary>
    public bool IsRoundEnd(int noRound) => GetRounds(noRound).TrueForAll(round => round.isResult);

    /// <summary>Closes the pairings of a round and seats their winners. It stops at a tie or a missing side.</summary>
    public bool RoundFinish(int noRound)
    {
        // Stops at the first false, so pairings after a tie stay open. Those before it are closed
        // already, and calling again does not add their totals twice.
        if (!GetRounds(noRound).TrueForAll(round => round.OnResult()))
            return false;
        // After the final the list is empty, the loop does nothing and the result is true.
        foreach (var next in GetRounds(noRound + 1))
        {
            next.SetAwayPlayer(GetRoundWinner(noRound, next.awayIndex));
            next.SetHomePlayer(GetRoundWinner(noRound, next.homeIndex));
            if (!next.isValid)
                return false;
        }
        return true;
    }

    HRDerbyPlayer? GetRoundWinner(int noRound, int noMatch)
    {
        if (GetRound(noRound, noMatch) is not { } round)
        {
            Log.Break("[HR] Round({0},{1}) : round find failed!", noRound, noMatch);
            return null;
        }
        // Null for a pairing that is still open as well as for a tie, because neither side then
        // has a lead above 0.
        var winner = round.GetWinner();
        if (winner == null)
            Log.Break("[HR] Round({0},{1}) : round winner error!", noRound, noMatch);
        return winner?.player;
    }

    // Nothing in the game uses this.

    /// <summary>By the entry numbers of its two sides.</summary>
    public HRDerbyRound? FindRound(int noRound, int awayNumber, int homeNumber) =>
        rounds.Find(round => round.noRound == noRound && round.awayPlayer?.number == awayNumber && round.homePlayer?.number == homeNumber);
}
