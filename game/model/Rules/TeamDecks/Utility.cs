/*
 * Counts the cards that satisfy a team deck and takes the deck as held when they reach its
 * teamDeckValue. Search asks this of the cards now in the roster, while IsRelease asks it of a
 * changed line-up for each deck equipped in roster 0 and collects those that fall short. The
 * GetDesc methods turn such a list into the text for the user. Nothing here equips or removes a
 * deck.
 */
namespace Manage.TeamDecks;

/// <summary>Whether the user's roster holds a team deck, and what a change of the line-up would cost him.</summary>
public static class Utility
{
    const int nameAndGradeText = 1920010,
        decksLostWithoutHimText = 1920011,
        decksLostByLineupText = 1920012,
        listLineText = 1920014;

    /// <summary>
    /// Fetched anew at each call, as are players and roster, so nothing is kept from an earlier
    /// UserInfo.
    /// </summary>
    static UserInfo userInfo => UserInfo.Inst;
    static User.Team.Players players => userInfo.team.players;
    static User.Team.Roster roster => userInfo.GetRoster(0);

    /// <summary>
    /// At least the value, not exactly: with a teamDeckValue of 5, five or six fitting cards hold
    /// the deck and four do not.
    /// </summary>
    public static bool IsHeld(TeamDeckData deck, IEnumerable<PlayerBase> cards) =>
        cards.Count(c => c.IsSatisfyTeamDeck(deck)) >= deck.teamDeckValue;

    public static bool Search(TeamDeckData deck) => IsHeld(deck, players.GetRosterPlayers());

    /// <summary>How many roster cards each team has, and which teams have enough for the deck.</summary>
    public static bool Search(TeamDeckData deck, out List<(int teamTID, int count)> answer, out List<(int teamTID, int count)> possible)
    {
        // Counts by team alone and keeps teams with too few cards as well. Cards of teams 3, 3, 3
        // and 7 give (3, 3) and (7, 1); with a teamDeckValue of 3 only team 3 gets into answer.
        possible = [.. players.GetRosterPlayers().CountBy(static c => c.teamTID).Select(static team => (team.Key, team.Value))];
        // Sorted before FindAll, which keeps the order, so answer also starts with the team that
        // has the most cards.
        possible.Sort(Compare);
        answer = possible.FindAll(team => team.count >= deck.teamDeckValue);
        return answer.Count > 0;
    }

    /// <summary>More cards first, then the smaller team id.</summary>
    static int Compare((int teamTID, int count) left, (int teamTID, int count) right) =>
        left.count != right.count ? right.count.CompareTo(left.count) : left.teamTID.CompareTo(right.teamTID);

    /// <summary>
    /// Looks at the roster that is passed in, whereas IsRelease uses roster 0.
    /// </summary>
    public static bool IsEquip(TeamDeckData deck, User.Team.Roster roster) => Find(roster.teamDecks, deck.tID);

    static bool Find(List<int> list, int value) => list.Contains(value);

    public static bool IsRelease(PlayerBase outCard, PlayerBase inCard, out List<TeamDeckData> change)
    {
        var lineup = players.GetRosterPlayers();
        lineup.Remove(outCard);
        // The new card may go to the end, because IsHeld only counts cards and does not look at
        // their places.
        lineup.Add(inCard);
        return IsRelease(lineup, out change);
    }

    /// <summary>The equipped decks that this line-up would no longer hold.</summary>
    public static bool IsRelease(List<PlayerBase> lineup, out List<TeamDeckData> change)
    {
        // Set before the loop, so the caller gets a list even when the answer is false; it is then
        // empty.
        change = [];
        // An equipped id that the table does not know is skipped and not reported as lost.
        foreach (int tID in roster.teamDecks)
            if (TeamDeckTBL.TryGetData(tID, out var deck) && !IsHeld(deck, lineup))
                change.Add(deck);
        return change.Count > 0;
    }

    public static string GetDescByChangeLineup(PlayerBase card, List<TeamDeckData> decks) =>
        Manage.Utility.GetStringFormat(decksLostWithoutHimText, card.name, MakeTeamDecksString(decks));

    public static string GetDescByAutoLineup(List<TeamDeckData> decks) =>
        Manage.Utility.GetStringFormat(decksLostByLineupText, MakeTeamDecksString(decks));

    /// <summary>
    /// Nothing is put between the lines, so a break between two decks has to come from
    /// listLineText. A Team deck is written by its team's name and the number of cards, since its
    /// teamDeckCondition is a team id; others go by their own name.
    /// </summary>
    static string MakeTeamDecksString(List<TeamDeckData> decks) =>
        "\n"
        + string.Concat(
            decks.Select(static deck =>
                Manage.Utility.GetStringFormat(
                    listLineText,
                    deck.teamDeckType == TeamDeckType.Team
                        ? Manage.Utility.GetStringFormat(
                            nameAndGradeText,
                            Manage.Utility.GetTeamNameString(deck.teamDeckCondition, true),
                            deck.teamDeckValue
                        )
                        : deck.name
                )
            )
        );
}
