/*
 * Checks which team decks the owned cards can fill, which equipped decks a card change would cost,
 * and how power is summed. Own writes two deck rows and seats one card per tuple in the roster of
 * UserInfo.Inst, the shared user whose cards Utility.Search looks at without being given a team.
 * The power test needs no roster and passes its cards directly.
 */
using Manage.TeamDecks;

namespace Tests.Model;

public class TeamDeckTests : ModelTest
{
    static User.Team team => UserInfo.Inst.team;

    void Own(params (int team, int enchant)[] cards)
    {
        Write("TeamDeck", "11,0,0,0,3,icon,0,0,0,0,0,0,0,0,0,0,0,0", "12,0,1,5,3,icon,0,0,0,0,0,0,0,0,0,0,0,0");
        Cards([.. cards.Select((card, i) => new CardRow(i + 1, PlayerPosition.LF) { team = card.team })]);
        for (int i = 0; i < cards.Length; i++)
        {
            // Card uid and table number are both the index plus one, so the card at index 2 is
            // built from row 3.
            var card = team.players.BuildCard(i + 1, i + 1)!;
            card.SetEnchant(cards[i].enchant);
            team.roster.ApplyLineup(i, PlayerPosition.LF, card, true, false);
        }
    }

    [Fact]
    public void Teams_are_counted_by_their_cards()
    {
        Own((12, 0), (4, 0), (12, 0), (7, 0), (4, 0), (12, 0), (2, 0), (2, 0));
        Assert.True(Utility.Search(TeamDeckTBL.GetData(11)!, out var answer, out var possible));
        Assert.Equal([(12, 3)], answer);
        // Candidates come by falling count, and equal counts by rising team number: 2 stands
        // before 4 although 4 was owned first.
        Assert.Equal([(12, 3), (2, 2), (4, 2), (7, 1)], possible);
    }

    [Fact]
    public void A_change_says_which_decks_it_costs()
    {
        Own((1, 7), (1, 5), (1, 4), (1, 9));
        var deck = TeamDeckTBL.GetData(12)!;
        Assert.True(Utility.Search(deck));
        var weak = new PlayerBase(3);
        // Nothing can be lost while no deck is equipped, so the same swap gives false here and
        // true after ApplyTeamDecks.
        Assert.False(Utility.IsRelease(team.players[3], weak, out _));

        team.roster.ApplyTeamDecks(12);
        Assert.True(Utility.IsEquip(deck, team.roster));
        // Enchants 7, 5 and 9 carry the deck. Swapping out the 9 leaves two cards, while swapping
        // out the 4 at index 2 changes nothing.
        Assert.True(Utility.IsRelease(team.players[3], weak, out var change));
        Assert.Same(deck, Assert.Single(change));
        Assert.False(Utility.IsRelease(team.players[2], weak, out _));
    }

    [Fact]
    public void Power_is_that_of_the_own_role()
    {
        Cards(
            new CardRow(1, PlayerPosition.SP, 50),
            new CardRow(2, PlayerPosition.SS) { stats = [0, 0, 0, 0, 0, 0, 50, 60, 70, 80, 90, 100] }
        );
        // The pitcher gives 6 x 50 = 300 and the batter 50 + 60 + 70 + 80 + 90 + 100 = 450. The
        // null entry is skipped.
        Assert.Equal(750, Manage.Power.Utility.GetTeamPower([new(1), null, new(2)]));
        var sub = new PlayerBase(2);
        sub.SetBatterPosition(PlayerPosition.Max);
        Assert.Equal(750, Manage.Power.Utility.GetTeamPower([new(1), sub]));
        int[] gains = [1, 2, 3, 4, 5, 6, 10, 20, 30, 40, 50, 60];
        // The first six values belong to pitchers and add up to 21; the last six belong to batters
        // and add up to 210.
        Assert.Equal((210, 21), (Manage.Power.Utility.GetBatterStatPower(gains), Manage.Power.Utility.GetPitcherStatPower(gains)));
    }
}
