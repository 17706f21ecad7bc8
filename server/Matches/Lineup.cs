/*
 * Works out who bats, pitches and fields by taking the team's starters and replaying its stored
 * substitutions in order. Allows builds an instance of its own and tries the wanted changes on it
 * one by one, so each is judged by the state the earlier ones left. The KeptTeam is only read
 * here.
 */
using Net;

namespace Server;

/// <summary>Who plays for a side now: its starters, with all substitutions made.</summary>
sealed class Lineup
{
    readonly KeptTeam team;

    /// <summary>The batting order.</summary>
    public readonly List<KeptPlayer> batters;
    public KeptPlayer pitcher { get; private set; }

    /// <summary>The positions of the batters in the field.</summary>
    readonly Dictionary<KeptPlayer, int> positions;

    public Lineup(KeptTeam team)
    {
        this.team = team;
        batters =
        [
            .. team.players.Where(static p => p.batterIndex < LineupCountDefine.BatterLineupCount).OrderBy(static p => p.batterIndex),
        ];
        positions = batters.ToDictionary(static batter => batter, static batter => batter.batterPosition);
        pitcher = team.players.First(player => player.pitcherIndex == team.starter);
        foreach (var change in team.changes)
            Change(MatchRecord.Find(team, change.outCardTID)!, MatchRecord.Find(team, change.inCardTID)!);
    }

    void Change(KeptPlayer leaving, KeptPlayer entering)
    {
        // The pitcher is kept apart from the batting order, so replacing him leaves batters and
        // positions as they are.
        if (leaving == pitcher)
        {
            pitcher = entering;
            return;
        }
        // Two men already in the order only exchange positions: 4 and 6 become 6 and 4, and each
        // bats where he did. A new man takes over the turn and position of the leaving one, who
        // must be in the order and gets noPlace.
        if (!batters.Contains(entering))
            batters[batters.IndexOf(leaving)] = entering;
        (positions[entering], positions[leaving]) = (positions[leaving], positions.GetValueOrDefault(entering, KeptPlayer.noPlace));
    }

    public KeptPlayer? FielderAt(E_PLAYER_POSITION position) =>
        position == E_PLAYER_POSITION.ePP_P ? pitcher : batters.Find(batter => positions[batter] == (int)position);

    /// <summary>Whether the changes can be made in their order. Nobody comes back who has played.</summary>
    public static bool Allows(KeptTeam team, List<(int outCardTID, int inCardTID)> changes, bool isBatting)
    {
        var lineup = new Lineup(team);
        return changes.Count > 0 && changes.TrueForAll(change => lineup.TryChange(change.outCardTID, change.inCardTID, isBatting));
    }

    bool TryChange(int outCardTID, int inCardTID, bool isBatting)
    {
        if (
            MatchRecord.Find(team, outCardTID) is not { } leaving
            || MatchRecord.Find(team, inCardTID) is not { } entering
            || leaving == entering
        )
            return false;
        // An appearance leaves a Game counter, set in MatchRecord for starters and in Keeper for
        // substitutes.
        bool isFresh = entering.batting.Count == 0 && entering.pitching.Count == 0;
        bool isPitcher = entering.pitcherIndex != KeptPlayer.noPlace;
        // A new pitcher or an exchange needs the side in the field; a new batter may come in
        // during either half.
        bool isAllowed =
            leaving == pitcher ? !isBatting && isPitcher && isFresh
            : batters.Contains(entering) ? !isBatting && batters.Contains(leaving)
            : batters.Contains(leaving) && !isPitcher && isFresh;
        if (isAllowed)
            Change(leaving, entering);
        return isAllowed;
    }
}
