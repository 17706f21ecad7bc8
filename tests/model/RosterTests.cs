/*
 * Checks how a roster seats cards in two batting line-ups, lineupBattersDHo with a designated
 * hitter and lineupBattersDHx without one, and in a pitching staff shared by both. Three tests
 * start from Fill, change a seat or a deck, and read back slots, stats or logged errors. The
 * fourth argument of ApplyLineup picks the batting line-up. TakeErrors hands over the messages
 * logged since its last call, so it has to follow the step it judges.
 */
using Slot = User.Team.Roster.PlayerLineupInfo;

namespace Tests.Model;

public class RosterTests : ModelTest
{
    readonly User.Team team = new();

    /// <summary>Twelve pitchers 1 to 12 and fourteen batters 21 to 34; the one who bats for the pitcher is 29.</summary>
    void Fill()
    {
        // Slots 0 to 4 are SP, 5 to 10 RP and 11 CP; card 7, for example, sits in slot 6 as RP.
        PlayerPosition Staff(int i) =>
            i < 5 ? PlayerPosition.SP
            : i < 11 ? PlayerPosition.RP
            : PlayerPosition.CP;
        PlayerPosition Field(int i) =>
            i < 8 ? PlayerPosition.C + i
            : i == 8 ? PlayerPosition.DH
            : PlayerPosition.Max;
        Cards([
            .. Enumerable.Range(0, 12).Select(i => new CardRow(1 + i, Staff(i))),
            .. Enumerable.Range(0, 14).Select(i => new CardRow(21 + i, i < 8 ? Field(i) : PlayerPosition.LF)),
        ]);
        for (int i = 0; i < 12; i++)
            team.roster.ApplyLineup(i, Staff(i), team.players.BuildCard(1 + i, 1 + i), true, false);
        for (int i = 0; i < 14; i++)
        {
            var card = team.players.BuildCard(21 + i, 21 + i);
            team.roster.ApplyLineup(i, Field(i), card, true, false);
            // In the line-up without a designated hitter, slot 8 stays empty for the pitcher and
            // card 29 goes to the extra slot 14 as Max. Clearing slot 8 with null logs no error.
            if (i == 8)
                team.roster.ApplyLineup(8, PlayerPosition.DH, null, false, false);
            team.roster.ApplyLineup(i == 8 ? 14 : i, i == 8 ? PlayerPosition.Max : Field(i), card, false, false);
        }
    }

    /// <summary>
    /// An emptied slot gives uid 0 but keeps its position.
    /// </summary>
    static (long, PlayerPosition) Seat(Slot slot) => (slot.playerUID, slot.position);

    [Fact]
    public void Without_a_designated_hitter_the_pitcher_of_the_day_bats()
    {
        Fill();
        var roster = team.roster;
        // The argument is the slot of the pitcher: slot 2 holds card 3, who joins the 14 seated
        // batters at index 8 and makes 15.
        var batters = roster.GetLineupBatters(2);
        Assert.Equal(15, batters.Count);
        var pitcher = batters[8];
        Assert.Equal(
            (3, 2, PlayerPosition.SP, 8, PlayerPosition.DH),
            (pitcher.cardUID, pitcher.pitcherIndex, pitcher.pitcherPosition, pitcher.batterIndex, pitcher.batterPosition)
        );

        var all = roster.GetLineupPlayers(2);
        Assert.Equal(26, all.Count);
        // Twelve pitchers and fourteen batters make 26, so the pitcher who bats is not listed a
        // second time. Card 29 comes last because it sits in slot 14.
        Assert.Equal(26, all.Distinct().Count());
        Assert.Equal([1, 12, 21, 34, 29], new[] { all[0], all[11], all[12], all[^2], all[^1] }.Select(card => card.cardUID));

        Assert.Equal(14, roster.GetLineupBatters(-1).Count);
        Assert.Equal(26, roster.GetLineupPlayers().Count);
        // The batter fields live on the card itself, and asking for the line-up without a pitcher
        // resets them. This holds only after the two calls above.
        Assert.Equal((-1, PlayerPosition.None), (pitcher.batterIndex, pitcher.batterPosition));
        Assert.Equal(21, roster.GetLineupBatter(21)!.cardUID);
        Assert.Equal(8, roster.GetLineupBatterByIndex(8)!.batterIndex);
    }

    [Fact]
    public void A_card_moves_within_its_line_up_only()
    {
        Fill();
        var roster = team.roster;
        // Slot 5 holds card 26, which then pushes card 24 out of slot 3. Its old slot is emptied,
        // and its seat in the other line-up stays as it was.
        var card = roster.lineupBattersDHo[5].playerBase;
        roster.ApplyLineup(3, PlayerPosition.SS, card, true, false);
        Assert.Equal((0, PlayerPosition.LF), Seat(roster.lineupBattersDHo[5]));
        Assert.Equal((26, PlayerPosition.SS), Seat(roster.lineupBattersDHo[3]));
        Assert.Equal((26, PlayerPosition.LF), Seat(roster.lineupBattersDHx[5]));
        Assert.True(card!.isIncludeRoster);
        Assert.False(team.players.FindCard(24)!.isIncludeRoster);

        Assert.Null(roster.GetLineupBatterByIndex(5));
        Assert.EndsWith("[ROESTER(1)] player isn't exitst! (05, LF, Batter)", Assert.Single(TakeErrors()));
        card.SetPrice(70);
        // Card 26 sits in both line-ups, yet its price of 70 counts once.
        Assert.Equal(70, roster.GetTotalPrice());

        // With a designated hitter Fill uses only slots 0 to 13, and null for slot 14 is reported
        // as an error.
        roster.ApplyLineup(14, PlayerPosition.Max, null, true, false);
        Assert.EndsWith("[ROSTER] player is error! : [14/Max], With.DH, CARD( 0, null )", Assert.Single(TakeErrors()));
        // A pitcher goes to lineupPitchers whatever the fourth argument says, and slot 1 takes the
        // position passed in, RP instead of SP.
        roster.ApplyLineup(1, PlayerPosition.RP, team.players.FindCard(7), false, false);
        Assert.Equal((7, PlayerPosition.RP), Seat(roster.lineupPitchers[1]));
        Assert.Equal((0, PlayerPosition.RP), Seat(roster.lineupPitchers[6]));
    }

    [Fact]
    public void Decks_reach_the_line_up_only()
    {
        Fill();
        // Deck number 0 means no deck and is dropped from the list.
        team.roster.ApplyTeamDecks(0, 11);
        Assert.Equal([11], team.roster.teamDecks);
        team.roster.RefreshStats();
        var card = team.players.FindCard(21)!;
        Assert.Equal(64, card.GetStat(PlayerStat.B_Contact));
        // Clearing the slot takes the deck's 4 points off the card at once, with no refresh call;
        // card 22 keeps its 64.
        team.roster.lineupBattersDHo[0].Clear();
        Assert.Equal(60, card.GetStat(PlayerStat.B_Contact));
        var next = team.players.FindCard(22)!;
        Assert.Equal(64, next.GetStat(PlayerStat.B_Contact));
        team.roster.ApplyTeamDecks();
        team.roster.RefreshTeamDecks();
        Assert.Equal(60, next.GetStat(PlayerStat.B_Contact));
    }

    [Fact]
    public void A_person_is_in_the_line_up_with_any_of_his_cards()
    {
        // Card 2 belongs to the person of card 1, so he counts as present though only card 1 is
        // seated.
        Cards(new CardRow(1, PlayerPosition.C), new CardRow(2, PlayerPosition.C) { person = 1 }, new CardRow(3, PlayerPosition.SP));
        team.roster.ApplyLineup(0, PlayerPosition.C, team.players.BuildCard(1, 1), true, false);
        Assert.True(team.roster.IsDuplicate(new PlayerBase(2).uPlayerID));
        Assert.False(team.roster.IsDuplicate(3));
        team.roster.AdjustLineup(1, team.players.BuildCard(2, 2));
        Assert.Equal((2, PlayerPosition.C), Seat(team.roster.lineupBattersDHo[0]));
    }

    [Fact]
    public void A_card_comes_only_once()
    {
        Cards(new CardRow(1, PlayerPosition.C), new CardRow(2, PlayerPosition.SP));
        team.players.BuildCard(9, 1);
        // A second card with uid 9 replaces the first: the old one is logged as deleted and the
        // add still succeeds.
        Assert.True(team.players.AddCard(new(9, 2)));
        Assert.Contains("[CARD] card is exists! : DELETE CARD( 9/1/", Assert.Single(TakeErrors()));
        Assert.Equal(2, Assert.Single(team.players.GetPitchers()).cardTID);
        Assert.Null(team.players.BuildCard(9, 77));
        Assert.EndsWith("[CARD] build is failed! : uID(9), tID(77)", TakeErrors()[^1]);
        Assert.Equal(0, team.playerCount);
    }
}
