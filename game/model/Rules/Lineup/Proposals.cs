namespace Lineup;

/// <summary>Line-ups for a user's team that never cost him strength, not even by the loss of a team deck.</summary>
public static class Proposals
{
    /// <summary>
    /// A deck needs a number of cards, wherever they play. So its cards are tried with a growing bonus, up to one that nobody else can
    /// outweigh.
    /// </summary>
    static readonly int[] deckBonuses = [0, 10, 20, 40, 80, 160, 100_000];

    /// <summary>Null when he has too few pitchers.</summary>
    public static List<PlayerBase>? Pitchers(User.Team team)
    {
        var present = team.roster.GetLineupPitchers();
        return Best(team, team.players.GetPitchers(), present, team.roster.GetLineupBatters(), OptimizerUtility.PitcherOptimize);
    }

    /// <summary>With a designated hitter; null when he has too few batters.</summary>
    public static List<PlayerBase>? Batters(User.Team team)
    {
        var present = team.roster.GetLineupBatters();
        return Best(
            team,
            team.players.GetBatters(),
            present,
            team.roster.GetLineupPitchers(),
            static (cards, extra) => OptimizerUtility.BatterOptimize(cards, null, true, extra)
        );
    }

    static List<PlayerBase>? Best(
        User.Team team,
        List<PlayerBase> all,
        List<PlayerBase> present,
        List<PlayerBase> others,
        Func<List<PlayerBase>, Func<PlayerBase, int>, List<PlayerBase>?> propose
    )
    {
        var decks = team.roster.teamDecks.Select(TeamDeckTBL.GetData).OfType<TeamDeckData>().ToList();
        var proposals = deckBonuses
            .Take(decks.Count == 0 ? 1 : deckBonuses.Length)
            .Select(bonus => propose(all, card => bonus * decks.Count(card.IsSatisfyTeamDeck)))
            // With the same cards no deck is lost.
            .Append(propose(present, static _ => 0))
            .OfType<List<PlayerBase>>();
        var best = proposals.MaxBy(Strength);
        var unchanged = present.ConvertAll(static card => card.Clone());
        // A better closer may cost more in middle relief than all else gains.
        return best != null && Strength(best) < Strength(unchanged) ? unchanged : best;

        // That of the whole team, with the decks that it would still hold.
        int Strength(List<PlayerBase> proposed)
        {
            List<PlayerBase> roster = [.. proposed, .. others.Select(static card => card.Clone())];
            int[] held = [.. decks.Where(deck => Manage.TeamDecks.Utility.IsHeld(deck, roster)).Select(static deck => deck.tID)];
            roster.ForEach(card => card.SetTeamDecks(held));
            return Manage.Power.Utility.GetTeamPower(roster);
        }
    }
}
